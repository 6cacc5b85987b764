/**
 * Every name under which something of a learner's is stored, on a device or on the account server, as the code has it
 * now. Whatever the code no longer knows by its name is lost to who has saved it.
 */
import { JsonKey } from '../../src/backend/model/json_key';
import { LocalSettings, Setting } from '../../src/backend/settings/local_settings';
import {
  arpeggioCollection,
  chordCollection,
  progressionCollection,
  scaleCollection,
} from '../../src/backend/state/preset_collections';
import { schemas } from '../../src/backend/storage/schemas';
import { supportedLanguages } from '../../src/l10n/locale';
import { englishTexts } from '../../src/l10n/texts';
import { Lesson } from '../../src/lessons/lesson';
import { Enumeration } from '../../src/utils/enumeration';

/** Enumerations of which nothing is stored. */
const passing = [
  'CAGEDPosition',
  'ChordInterval',
  'DiagramHintCondition',
  'KeyMenuType',
  'LessonTier',
  'LibraryPageType',
  'MusicNote',
  'ProgressionElementDuration',
  'ProgressionElementFunction',
  'ProgressionElementQuality',
];

/** All that may hold an enumeration which settings or records store. */
const modules: Record<string, object> = import.meta.glob(
  [
    '/src/{library,quizzes,theory}/**/*.ts',
    '/src/lessons/*.ts',
    '/src/backend/settings/*.ts',
    '/src/backend/*.ts',
    '!**/*.test.ts',
  ],
  { eager: true },
);

function members(): string[] {
  const types = Object.values(modules).flatMap(module => Object.values(module));
  const enumerations = types.filter(type => type?.prototype instanceof Enumeration && type.values);
  return enumerations
    .flatMap((type): Enumeration[] => type.values)
    .filter(({ typeName }) => !passing.includes(typeName))
    .map(member => `member ${member}`);
}

const settings = () =>
  Object.values(LocalSettings)
    .filter(setting => setting instanceof Setting)
    .map(({ key }) => `setting ${key}`);

const columns = () =>
  schemas.flatMap(({ collection, keys }) =>
    keys.flatMap(key => {
      const column = `column ${collection}.${key.name}`;
      if (!(key instanceof JsonKey)) return column;
      const parts = Object.keys(JSON.parse(key.defaultValue)).filter(part => !part.includes('.'));
      return [column, ...parts.map(part => `${column} ${part}`)];
    }),
  );

const chapters = () =>
  Lesson.values.flatMap(lesson => lesson.chapterIds(englishTexts).map(id => `chapter ${lesson} ${id}`));

/** The settings hold the English name of the preset with which a page opens. */
const presets = () =>
  [chordCollection, scaleCollection, arpeggioCollection, progressionCollection].flatMap(
    ({ startup, builtIn }) =>
      builtIn.values.map(({ nameBuilder }) => `preset ${startup.key} ${nameBuilder?.(englishTexts)}`),
  );

const languages = () => supportedLanguages.map(language => `language ${language}`);

export function namesInCode(): readonly string[] {
  const names = [settings, columns, members, chapters, presets, languages].flatMap(list => list());
  return [...new Set(names)].sort();
}
