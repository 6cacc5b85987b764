/*
 * Feeds `wrongImports` short source texts under paths relative to src/, so the rules are tested
 * without reading any files, and expects one message for each forbidden import.
 */
import { expect, test } from 'vitest';
import { wrongImports } from './check_imports';

test('files in src/ must not import code or types from a higher layer', () => {
  const source = `
    import { useTexts } from '../l10n/use_texts';
    import type { MusicNote } from '../theory/notes/music_note';
    import { Diagram } from '../widgets/diagrams/diagram';`;
  // The import of another widget passes, because only src/backend/ has rules within a layer.
  expect(wrongImports('widgets/toggle.tsx', source)).toEqual([]);
  expect(wrongImports('audio/player.ts', source)).toEqual(['audio/player.ts: audio must not import widgets']);
  expect(
    wrongImports('widgets/a/b.ts', "import type { HomePage } from '../../pages/home_page';"),
  ).toHaveLength(1);
  // Covers the second half of the import pattern, which finds dynamic imports without a `from`.
  expect(wrongImports('widgets/a/b.ts', "const page = import('../../pages/home_page')")).toHaveLength(1);
});

test('files in src/backend/ must not import from higher layers of src/backend/', () => {
  const source = "import { LocalStorage } from '../storage/local_storage';";
  expect(wrongImports('backend/sync/plan.ts', source)).toEqual([]);
  expect(wrongImports('backend/model/record.ts', source)).toEqual([
    'backend/model/record.ts: model must not import storage',
  ]);
  // `notice.ts` isn't in the list of backend folders, so it ranks below `model`.
  expect(wrongImports('backend/notice.ts', "import type { Model } from './model/model';")).toHaveLength(1);
  expect(wrongImports('backend/model/record.ts', "import { tell } from '../notice';")).toEqual([]);
});
