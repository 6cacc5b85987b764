import { afterEach, expect, test, vi } from 'vitest';
import { ChordPreset } from '../../../backend/model/chord_preset';
import { LibraryPreset } from '../../../backend/model/library_preset';
import { MajorChordType } from '../../../theory/chords/chord_type';
import { chordLibrary } from './library_kind';
import { LibraryMemory } from './library_memory';
import { LibraryVisit } from './library_visit';

const { presets } = chordLibrary;
const [first, second] = presets.builtIn.values as [ChordPreset, ChordPreset];
const mine = LibraryPreset.from(second, 'Mine');
const sevenths = ChordPreset.noname(new Set([MajorChordType.maj7]), first.chordFilter, first.chordSort);

/** Simulates a learner who has saved the preset `mine`. */
const addSavedPreset = () =>
  vi.spyOn(presets.saved, 'reload').mockImplementation(async () => {
    presets.saved.value = [mine];
  });

afterEach(() => {
  vi.restoreAllMocks();
  presets.saved.value = [];
  presets.startup.change('Default');
});

test('a startup preset saved on the device is selected without waiting for the account server', async () => {
  presets.startup.change('Mine');
  const visit = new LibraryVisit(chordLibrary);
  expect(visit.preset.value.equals(first)).toBe(true);
  vi.spyOn(presets.saved, 'reload').mockImplementation(async ({ cacheOnly } = {}) => {
    // Simulates an account server that never responds.
    if (!cacheOnly) await new Promise(() => {});
    presets.saved.value = [mine];
  });
  void visit.loadPresets();
  await expect.poll(() => visit.preset.value.equals(mine)).toBe(true);
});

test('a startup preset that loads late does not replace what the learner has selected', async () => {
  presets.startup.change('Mine');
  const changed = new LibraryVisit(chordLibrary);
  const returned = new LibraryVisit(chordLibrary, sevenths);
  addSavedPreset();
  const loading = Promise.all([changed.loadPresets(), returned.loadPresets()]);
  changed.preset.value = sevenths;
  await loading;
  expect(changed.preset.value).toBe(sevenths);
  expect(returned.preset.value).toBe(sevenths);
});

test('a library page keeps its selection if the presets fail to load', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(presets.saved, 'reload').mockRejectedValue(new Error('disk'));
  const visit = new LibraryVisit(chordLibrary);
  await visit.loadPresets();
  expect(visit.preset.value.equals(first)).toBe(true);
});

test('a library page reopens with its last selection', () => {
  const memory = new LibraryMemory();
  const visit = memory.visit(chordLibrary);
  visit.preset.value = sevenths;
  memory.remember(visit);
  expect(memory.visit(chordLibrary).preset.value).toBe(sevenths);
});
