/** How scale lessons show the five positions of a scale: alone, beside what they resemble, and beside each other. */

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

/** What a position can hold: a scale, or the tones of a chord. */
export interface Tones extends Name {
  intervals: ReadonlySet<ChordInterval>;
  str(texts: AppLocalizations): string;
}

/** In the order in which they follow each other up the neck. */
const cycle: readonly PositionLetter[] = ['E', 'D', 'C', 'A', 'G'];

const positions: Record<PositionLetter, CAGEDScalePosition> = {
  E: CAGEDScalePosition.ePosition,
  D: CAGEDScalePosition.dPosition,
  C: CAGEDScalePosition.cPosition,
  A: CAGEDScalePosition.aPosition,
  G: CAGEDScalePosition.gPosition,
};

/** Positions are shown in A. The A position would lie at the nut there, so what it appears in is in E. */
const keyOf = (...letters: PositionLetter[]): MusicNote => (letters.includes('A') ? e : a);

/** One position of a scale, named after the scale. */
export function position(tones: Tones, letter: PositionLetter, options: DiagramOptions = {}): DiagramBlock {
  const { rootKey = keyOf(letter) } = options;
  return diagram(positions[letter].frets(tones.intervals, rootKey), tones.intervals, {
    rootKey,
    hint,
    legend: texts => tones.str(texts),
    ...options,
  });
}

/** One position of a scale, named by its letter. */
export const namedPosition = (tones: Tones, letter: PositionLetter, options: DiagramOptions = {}) =>
  position(tones, letter, { legend: texts => positions[letter].str(texts), ...options });

/** The bare shape of a position, whatever the learner likes to see in it. */
export const pattern = (tones: Tones, letter: PositionLetter, options: DiagramOptions = {}) =>
  position(tones, letter, {
    hint: DiagramHint.none,
    rootHighlight: DiagramRootHighlight.none,
    legend: '',
    ...options,
  });

/** The open chord that a position is named after. */
export const openChord = (type: SubChordType, frets: string, rootKey: MusicNote): DiagramBlock =>
  chord(type, frets, { rootKey, named: true, hint, showOpenStrings: false, length: 5 });

/** A scale beside another scale or chord in the same position, if there is one to compare it with. */
export const compared = (scale: Tones, letter: PositionLetter, reference?: Tones): DiagramRow =>
  row(alike([scale, ...(reference ? [reference] : [])].map(tones => position(tones, letter))));

/** Two positions that follow each other. */
export const neighbours = (
  scale: Tones,
  lower: PositionLetter,
  upper: PositionLetter,
  options: DiagramOptions = {},
): DiagramRow => {
  const rootKey = keyOf(lower, upper);
  return row(alike([lower, upper].map(letter => namedPosition(scale, letter, { rootKey, ...options }))));
};

/** Diagrams of the same part of the neck, so that each fret of one lies beside the same fret of the other. */
function alike(diagrams: readonly DiagramBlock[]): DiagramBlock[] {
  const frets = diagrams.flatMap(({ frets }) => frets.flatMap(onString => onString ?? []));
  const startFret = Math.min(...frets);
  const length = Math.max(...frets) - startFret + 1;
  return diagrams.map(diagram => ({
    ...diagram,
    startFret,
    length: Math.max(length, diagram.length ?? 0),
  }));
}

/** "Next is the D position or Position 2." */
export const nextPosition = (letter: PositionLetter): Paragraph =>
  p(texts => texts.lessonScaleNextPosition(positions[letter], cycle.indexOf(letter) + 1));

/** "Together with the E position." */
export const sideBySideWith = (letter: PositionLetter): Paragraph =>
  p(texts => texts.lessonScaleSideBySide(positions[letter]));
