import { expect, test } from 'vitest';
import { LibraryPreset } from '../../../backend/model/library_preset';
import { lookupAppLocalizations } from '../../../l10n/texts';
import { chordLibrary } from './library_kind';
import { startupPresets } from './startup_presets';

const { presets } = chordLibrary;

test('the setting for the initial library preset offers each preset name only once', async () => {
  const german = await lookupAppLocalizations({ language: 'de' });
  const saved = ['Mine', 'All', '', undefined].map(name =>
    LibraryPreset.from(presets.builtIn.values[1] as never, name),
  );
  presets.saved.value = saved as never;
  const choices = startupPresets(presets, german);
  presets.saved.value = [];

  expect([...choices.keys()].slice(0, 4)).toEqual(['Mine', 'All', 'Unnamed', 'Default']);
  expect(choices.size).toBe(2 + presets.builtIn.values.length);
  expect(choices.get('All')).toEqual({ label: german.presetAll });
  expect(choices.get('Unnamed')?.label).toBe(german.presetUnnamed);
});
