/**
 * Collects all names under which the code stores learners' data, on the device or on the account server. If the code
 * renames a setting, a column or a member of an enumeration, learners lose the data stored under the old name.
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

/** Enumerations whose members are never stored. */
const notStored = [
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

/** Modules to search for enumerations whose members are stored in settings or records. */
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
    .filter(({ typeName }) => !notStored.includes(typeName))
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

/** Returns the English names of the built-in presets. Settings such as `chordStartupPreset` contain these names. */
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
