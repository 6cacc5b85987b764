/** SoundFont file and preview chord of each guitar sound. */

import { GuitarSynthType } from '../backend/settings/guitar_synth_type';

export function assetPath(type: GuitarSynthType): string {
  const name = type.memberName.replace(/(?<=[a-z])(?=[A-Z])/g, '_').toLowerCase();
  return `assets/soundfonts/${name}.sf2`;
}

const previewChords: ReadonlyMap<GuitarSynthType, readonly number[]> = new Map([
  [GuitarSynthType.classical, [40, 47, 52, 55, 59, 64]],
  [GuitarSynthType.folk, [40, 47, 52, 56, 59, 64]],
  [GuitarSynthType.electricClean, [48, 55, 59, 64]],
  [GuitarSynthType.electricJazz, [50, 53, 60, 64]],
  [GuitarSynthType.electricOverdrive, [45, 52, 57]],
  [GuitarSynthType.electricDistorsion, [45, 52, 57]],
  [GuitarSynthType.muted, [48, 52, 55]],
]);

/** Returns the chord that previews a guitar sound, as MIDI keys. */
export function previewChord(type: GuitarSynthType): readonly number[] {
  return previewChords.get(type) ?? [];
}
