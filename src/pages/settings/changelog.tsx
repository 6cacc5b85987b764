/*
 * Shows what is planned for the app and what each release changed. The planned changes come first,
 * in a card with a button that contacts support, and then one card follows for each entry of
 * `releases`, in the order of that array. Both kinds of card pass their list to `Changes`, which
 * turns pairs of change type and text key into rows with an icon and a translated text.
 */
import AddRounded from '@mui/icons-material/AddRounded';
import BugReportRounded from '@mui/icons-material/BugReportRounded';
import HourglassBottomRounded from '@mui/icons-material/HourglassBottomRounded';
import { dateFormat } from '../../l10n/dates';
import { useLessonTexts } from '../../l10n/use_texts';
import { dayFromText } from '../../utils/calendar';
import { RoundButton } from '../../widgets/buttons/round_button';
import { ConstrainedSingleChildScrollView } from '../../widgets/layout/constrained';
import { ConstraintSize } from '../../widgets/layout/constraint_size';
import { GroupCard } from '../../widgets/layout/group_card';
import { PageBar } from '../../widgets/layout/page_bar';
import styles from './changelog.module.css';
import { contactSupport } from './contact_support';
import { type ChangeType, type Release, releases, upcoming } from './releases';

/**
 * The `Record` type requires an entry for each `ChangeType`, so a new type doesn't compile until
 * it has an icon here and a colour below.
 */
const icons: Readonly<Record<ChangeType, typeof AddRounded>> = {
  added: AddRounded,
  fixed: BugReportRounded,
  upcoming: HourglassBottomRounded,
};

const colours: Readonly<Record<ChangeType, string>> = {
  added: 'var(--mui-palette-correct)',
  fixed: 'var(--mui-palette-primary-main)',
  upcoming: 'var(--mui-palette-onSurface)',
};

/** Page that lists the planned changes, and the changes in each released version. */
export function Changelog() {
  const texts = useLessonTexts();
  // Formats the release dates in the cards below. The loop renames each release's own `date` to
  // `day`, because it would otherwise hide this formatter.
  const date = dateFormat(texts, { dateStyle: 'long' });
  return (
    <>
      <PageBar title={texts.pageSettingsChangelog} />
      <ConstrainedSingleChildScrollView size={ConstraintSize.large} verticalPadding={16}>
        <div className={styles.cards}>
          <GroupCard padded>
            <h2 className={styles.heading}>{texts.changelogUpcoming}</h2>
            <Changes changes={upcoming} />
            <div className={styles.request}>
              <RoundButton size={48} text={texts.changelogRequest} onPressed={() => contactSupport(texts)} />
            </div>
          </GroupCard>
          {releases.map(({ version, date: day, changes }) => (
            <GroupCard key={version} padded>
              <h2 className={styles.version}>{version}</h2>
              <p className={styles.date}>{date.format(dayFromText(day))}</p>
              <Changes changes={changes} />
            </GroupCard>
          ))}
        </div>
      </ConstrainedSingleChildScrollView>
    </>
  );
}

/**
 * Takes only the `changes` field of a release, so that the planned changes, which have no version
 * or date, can use the same list.
 */
function Changes({ changes }: Pick<Release, 'changes'>) {
  const texts = useLessonTexts();
  return (
    <ul className={styles.changes}>
      {changes.map(([type, text]) => {
        // JSX treats lowercase tags as HTML elements, so the looked-up component needs a
        // capitalised variable. For example, `['fixed', 'changelog10800AudioFixes']` gives
        // `BugReportRounded` in the primary colour.
        const Icon = icons[type];
        // The text key also identifies the row for React, so a key may appear only once in a list.
        return (
          <li key={text} className={styles.change}>
            <Icon style={{ color: colours[type] }} />
            <span>{texts[text]}</span>
          </li>
        );
      })}
    </ul>
  );
}
