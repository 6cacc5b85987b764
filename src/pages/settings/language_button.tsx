import { LanguageSetting } from './language_setting';

/** Opens the list of languages, where the learner has no settings page yet. */
export const LanguageButton = () => <LanguageSetting compact />;
