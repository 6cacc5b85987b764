import { keyName } from '../theory/notes/key_name';
import { MusicNote } from '../theory/notes/music_note';
import type { Block, Display, Shared } from './block';
import { hasAccidentalSwitch } from './control_blocks';
import { tonesIn } from './shown_tones';

/**
 * Returns the selected musical key with the name that all blocks of a chapter or recap use, such as A♯ or B♭. If the
 * blocks contain a switch between ♯ and ♭, the learner's choice decides. Otherwise, the notes that the blocks show in
 * this key decide: a major chord is in B♭, because it needs fewer accidentals than in A♯.
 */
export function namedKey(blocks: readonly Block[], shared: Shared, display: Display): MusicNote {
  const key = shared.key.source;
  if (!key.flat) return key;
  const shown = flatten(blocks, { ...shared, key }, display);
  const hasSwitch = shown.some(block => block.kind === 'keySlider' && hasAccidentalSwitch(block, display));
  if (hasSwitch && shared.useFlats !== undefined) return shared.useFlats ? key.flat : key;
  const inKey = shown.filter(block => isInKey(block, key));
  const tones = inKey.flatMap(tonesIn).map(intervals => ({ intervals }));
  return keyName(key, tones);
}

/** True if a block is in the selected key. Without a `rootKey`, a diagram is in A, and any other block in this key. */
export function isInKey(block: Block, selected: MusicNote): boolean {
  const defaultKey = block.kind === 'diagram' ? MusicNote.a : selected;
  const { rootKey = defaultKey } = 'rootKey' in block ? block : {};
  return rootKey === selected;
}

/** Replaces rows, boxes and other containers by the blocks inside them. */
function flatten(blocks: readonly Block[], shared: Shared, display: Display): Block[] {
  return blocks.flatMap((block): Block | readonly Block[] => {
    switch (block.kind) {
      case 'live':
        return flatten(block.blocks(shared, display), shared, display);
      case 'box':
      case 'sideBySide':
        return flatten(block.blocks, shared, display);
      case 'row':
        return block.diagrams;
      case 'formulas':
        return block.formulas;
      default:
        return block;
    }
  });
}
