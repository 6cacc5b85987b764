/** How scale lessons show a scale on the neck: along single strings, in its five positions, on the whole neck. */

import type { SubChordType } from '../../theory/chords/chord_type';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import type { FretLists } from '../../theory/neck/frets';
import type { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import { CAGEDScalePosition, FullScalePosition } from '../../theory/scales/scale_system_type';
import type { SubScaleType } from '../../theory/scales/scale_type';
import { type Box, box } from '../blocks/block';
import {
  chord,
  type DiagramOptions,
  diagram,
  type LessonDiagram,
  type LessonDiagramRow,
  row,
  scale as scaleDiagram,
} from '../blocks/diagram_blocks';
import type { PositionLetter } from '../blocks/position_blocks';
import { type LessonParagraph, p } from '../blocks/text_blocks';

const { a } = MusicNote;
const { intervals: intervalHints } = DiagramHint;

/** In the order in which they follow each other up the neck. */
const cycle: readonly PositionLetter[] = ['E', 'D', 'C', 'A', 'G'];

const positions: Record<PositionLetter, CAGEDScalePosition> = {
  E: CAGEDScalePosition.ePosition,
  D: CAGEDScalePosition.dPosition,
  C: CAGEDScalePosition.cPosition,
  A: CAGEDScalePosition.aPosition,
  G: CAGEDScalePosition.gPosition,
};

/** One position of a scale, named after the scale. */
export const position = (
  scale: SubScaleType,
  letter: PositionLetter,
  options: DiagramOptions = {},
): LessonDiagram =>
  scaleDiagram(scale, positions[letter].frets(scale.intervals, options.rootKey ?? a), {
    hint: intervalHints,
    ...options,
  });

/** One position of a scale, named by its letter. */
export const namedPosition = (scale: SubScaleType, letter: PositionLetter, options: DiagramOptions = {}) =>
  position(scale, letter, { legend: texts => positions[letter].str(texts), ...options });

/** The open chord that a position is named after. */
export const openChord = (type: SubChordType, frets: string, rootKey: MusicNote): LessonDiagram =>
  chord(type, frets, { rootKey, named: true, hint: intervalHints, showOpenStrings: false, length: 5 });

/** Two positions that follow each other. The second starts at a fret of its own, so that their notes line up. */
export const neighbours = (
  scale: SubScaleType,
  letters: readonly [PositionLetter, PositionLetter],
  { startFret, ...options }: DiagramOptions & { startFret: number },
): LessonDiagramRow =>
  row([
    namedPosition(scale, letters[0], options),
    namedPosition(scale, letters[1], { ...options, startFret }),
  ]);

/** "Next is the D position or Position 2." */
export const nextPosition = (letter: PositionLetter): LessonParagraph =>
  p(texts => texts.lessonScaleNextPosition(positions[letter].str(texts), `${cycle.indexOf(letter) + 1}`));

/** "Side by side with the E position." */
export const sideBySideWith = (letter: PositionLetter): LessonParagraph =>
  p(texts => texts.lessonScaleSideBySide(positions[letter].str(texts)));

/** Where an interval of so many semitones above A is played on each string. */
const stringFrets = {
  E: (semitones: number) => semitones + 5,
  A: (semitones: number) => (semitones >= 5 ? semitones : semitones + 12),
  G: (semitones: number) => semitones + 2,
  B: (semitones: number) => (semitones >= 4 ? semitones - 2 : semitones + 10),
};
const stringNames = ['E', 'A', 'D', 'G', 'B', 'e'];

/** A scale along some strings, with one more interval on each than the scale has, or none. */
export function alongStrings(
  { intervals }: { intervals: ReadonlySet<ChordInterval> },
  strings: Partial<Record<keyof typeof stringFrets, ChordInterval | undefined>>,
): Box {
  const frets = stringNames.map(name => {
    if (!(name in strings)) return null;
    const string = name as keyof typeof stringFrets;
    const further = strings[string];
    return [...intervals, ...(further ? [further] : [])].map(interval =>
      stringFrets[string](interval.realIndexOctave),
    );
  });
  return strip(frets, intervals);
}

/** A scale on the whole neck from the fifth fret up. */
export const wholeNeck = (scale: SubScaleType, rootKey: MusicNote = a): Box => {
  const fifthLower = MusicNote.aboveA(rootKey.realIndex - 5);
  const frets = FullScalePosition.full.frets(scale.intervals, fifthLower);
  return strip(frets?.map(string => string.map(fret => fret + 5)) ?? [], scale.intervals, rootKey);
};

/** A long neck. It lies flat however the learner likes diagrams. */
export const strip = (frets: FretLists, intervals: ReadonlySet<ChordInterval>, rootKey: MusicNote = a): Box =>
  box(
    { size: 'medium', padding: 24 },
    diagram(frets, intervals, { rootKey, length: 13, hint: intervalHints, vertical: false }),
  );
