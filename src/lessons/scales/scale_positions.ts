/** Diagrams of a scale in the five positions of the CAGED system. */

import {
  chord,
  type DiagramBlock,
  type DiagramOptions,
  type DiagramRow,
  diagram,
  row,
} from '../../blocks/diagram_blocks';
import type { PositionLetter } from '../../blocks/position_blocks';
import { type Paragraph, p } from '../../blocks/text_blocks';
import type { AppLocalizations } from '../../l10n/app_localizations';
import type { Name } from '../../l10n/name';
import type { SubChordType } from '../../theory/chords/chord_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import type { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import { CAGEDScalePosition } from '../../theory/scales/scale_system_type';

const { a, e } = MusicNote;
const { intervals: hint } = DiagramHint;

/** Scale or chord that a diagram can show in a position of the CAGED system. */
export interface Tones extends Name {
  intervals: ReadonlySet<ChordInterval>;
  str(texts: AppLocalizations): string;
}

/** Letters of the positions, in the order from lower to higher frets. */
const positionOrder: readonly PositionLetter[] = ['E', 'D', 'C', 'A', 'G'];

const positions: Record<PositionLetter, CAGEDScalePosition> = {
  E: CAGEDScalePosition.ePosition,
  D: CAGEDScalePosition.dPosition,
  C: CAGEDScalePosition.cPosition,
  A: CAGEDScalePosition.aPosition,
  G: CAGEDScalePosition.gPosition,
};

/** Returns the key of an example. Most examples are in A, but the A position is in E to avoid open strings. */
const exampleKey = (...letters: PositionLetter[]): MusicNote => (letters.includes('A') ? e : a);

/** Diagram of a scale in one position. The legend is the name of the scale. */
export function position(tones: Tones, letter: PositionLetter, options: DiagramOptions = {}): DiagramBlock {
  const { rootKey = exampleKey(letter) } = options;
  return diagram(positions[letter].frets(tones.intervals, rootKey), tones.intervals, {
    rootKey,
    hint,
    legend: texts => tones.str(texts),
    ...options,
  });
}

/** Diagram of a scale in one position. The legend is the name of the position: "E position". */
export const namedPosition = (tones: Tones, letter: PositionLetter, options: DiagramOptions = {}) =>
  position(tones, letter, { legend: texts => positions[letter].str(texts), ...options });

/** Diagram of a scale in one position, without legend, interval names or highlighted roots. */
export const pattern = (tones: Tones, letter: PositionLetter, options: DiagramOptions = {}) =>
  position(tones, letter, {
    hint: DiagramHint.none,
    rootHighlight: DiagramRootHighlight.none,
    legend: '',
    ...options,
  });

/** Diagram of the open chord that gives a position its name: the C chord for the C position. */
export const openChord = (type: SubChordType, frets: string, rootKey: MusicNote): DiagramBlock =>
  chord(type, frets, { rootKey, named: true, hint, showOpenStrings: false, length: 5 });

/** Diagrams that compare a scale with another scale or chord in the same position. */
export const compared = (scale: Tones, letter: PositionLetter, reference?: Tones): DiagramRow =>
  row(withSameFrets([scale, ...(reference ? [reference] : [])].map(tones => position(tones, letter))));

/** Diagrams of a scale in two neighbouring positions. */
export const neighbours = (
  scale: Tones,
  lower: PositionLetter,
  upper: PositionLetter,
  options: DiagramOptions = {},
): DiagramRow => {
  const rootKey = exampleKey(lower, upper);
  return row(
    withSameFrets([lower, upper].map(letter => namedPosition(scale, letter, { rootKey, ...options }))),
  );
};

/** Makes all diagrams show the same range of frets, so that learners can compare them side by side. */
function withSameFrets(diagrams: readonly DiagramBlock[]): DiagramBlock[] {
  const frets = diagrams.flatMap(({ frets }) => frets.flatMap(onString => onString ?? []));
  const startFret = Math.min(...frets);
  const length = Math.max(...frets) - startFret + 1;
  return diagrams.map(diagram => ({
    ...diagram,
    startFret,
    length: Math.max(length, diagram.length ?? 0),
  }));
}

/** Paragraph that introduces the next scale position by both of its names, such as "D position" and "Position 2". */
export const nextPosition = (letter: PositionLetter): Paragraph =>
  p(texts => texts.lessonScaleNextPosition(positions[letter], positionOrder.indexOf(letter) + 1));

/** Paragraph that introduces two diagrams: a scale in the current position, and the same scale in another position. */
export const sideBySideWith = (letter: PositionLetter): Paragraph =>
  p(texts => texts.lessonScaleSideBySide(positions[letter]));
