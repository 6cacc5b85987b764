/** Functions that create the chapters which chord lessons have in common. */

import { type Block, type Live, live } from '../../blocks/block';
import { chord, row } from '../../blocks/diagram_blocks';
import { chordFormulas } from '../../blocks/formula_blocks';
import { stringPositions } from '../../blocks/position_blocks';
import { gap, p, type Text } from '../../blocks/text_blocks';
import { ChordInversion } from '../../theory/chords/chord_inversion';
import { MajorChordType, MinorChordType, type SubChordType } from '../../theory/chords/chord_type';
import type { CAGEDChordVoicing } from '../../theory/chords/chord_voicing_type';
import {
  cagedVoicings,
  closedShellVoicings,
  drop2Voicings,
  drop3Voicings,
  spreadShellVoicings,
  type TaughtVoicings,
  triadVoicings,
} from '../../theory/chords/taught_voicings';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { shiftKey } from '../../theory/neck/frets';
import { allToggles, chapter, type LessonChapter } from '../lesson_content';
import { chordGrid, chordPositions } from './chord_blocks';

const { maj } = MajorChordType;
const { min } = MinorChordType;
const { root, first, second } = ChordInversion;

/** Title of a chapter about one type of chord: "Major seventh chords". */
export const chordTitle =
  (type: SubChordType): Text =>
  texts =>
    texts.lessonChordsCAGEDTitle(type);

const inversionTitle =
  (type: SubChordType, inversion: ChordInversion): Text =>
  texts =>
    texts.lessonChordsInversionChapterTitle(type, inversion);

interface Extras {
  /** Additional blocks at the end of the chapter. */
  extras?: readonly Block[];
}

/** Chapter that shows a chord in its CAGED positions. */
export const chordChapterCAGED = (
  type: SubChordType,
  {
    intro = texts => texts.lessonChordsCAGEDIntro(type, type.ext),
    introBonus = [],
    inversion,
    specifyVoicings = false,
    extras = [],
  }: Extras & {
    intro?: Text;
    introBonus?: readonly Text[];
    inversion?: ChordInversion;
    /** True to use the title "Major chord voicings" instead of "Major chords". */
    specifyVoicings?: boolean;
  } = {},
): LessonChapter => {
  const title: Text = specifyVoicings
    ? texts => texts.lessonChordsCAGEDTitleVoicings(type)
    : inversion
      ? inversionTitle(type, inversion)
      : chordTitle(type);
  return chapter(
    inversion ? `${type.ext}_${inversion.index}` : type.ext,
    title,
    allToggles,
    p(intro),
    ...introBonus.map(p),
    live(({ key }) => [chordPositions(type, key, inversion)]),
    ...extras,
  );
};

/** Chapter that compares two chord types with the major and minor chords, all in the same CAGED position. */
export const chordChapterCAGEDPosition = (
  types: readonly [SubChordType, SubChordType],
  shape: CAGEDChordVoicing,
  text: Text,
  { introBonus, inBetween, extras = [] }: Extras & { introBonus?: Text; inBetween?: Text } = {},
): LessonChapter => {
  const letter = shape.openKey.symbol as keyof TaughtVoicings;
  const chords = (types: readonly SubChordType[]) =>
    row(
      types.map(type => {
        const frets = shiftKey(cagedVoicings(type)[letter] ?? [], shape.openKey);
        return chord(type, frets, { rootKey: shape.openKey, named: true });
      }),
      { padding: inBetween !== undefined },
    );
  return chapter(
    shape.memberName,
    texts => shape.str(texts),
    allToggles,
    p(text),
    ...(introBonus ? [p(introBonus)] : []),
    ...(inBetween
      ? [chords([maj, min]), p(inBetween), chords(types)]
      : [gap(), chords([maj, min]), chords(types), gap()]),
    ...extras,
  );
};

/** Chapter that compares the formulas of two types of chord. */
export const chordChapterFormula = (
  [from, type]: readonly [SubChordType, SubChordType],
  text: Text,
  after: Text,
  { introBonus = [] }: { introBonus?: readonly Block[] } = {},
): LessonChapter =>
  chapter(
    `${type.ext}_formula`,
    chordTitle(type),
    ['rootHighlight'],
    p(text),
    ...introBonus,
    formulas([from, type]),
    p(after),
  );

/** Chapter about shell voicings, which contain only the root, the third and the seventh of a chord. */
export const chordChapterShell = (
  type: SubChordType,
  kind: 'closed' | 'spread',
  { intro, introBonus, extras = [] }: Extras & { intro?: Text; introBonus?: Text } = {},
): LessonChapter => {
  const isClosed = kind === 'closed';
  const next: Text = texts =>
    isClosed ? texts.lessonShellVoicingsNextClosed(type) : texts.lessonShellVoicingsNextSpread(type);
  return chapter(
    `${type.ext}_shell_${kind}`,
    texts =>
      isClosed ? texts.lessonShellVoicingsClosedTitle(type) : texts.lessonShellVoicingsSpreadTitle(type),
    allToggles,
    p(intro ?? next),
    ...(introBonus ? [p(introBonus)] : []),
    strings(type, isClosed ? closedShellVoicings(type) : spreadShellVoicings(type)),
    ...extras,
  );
};

/** Chapter that shows all inversions of a triad on all strings. */
export const chordChapterTriadGrid = (
  type: SubChordType,
  text: Text,
  { introBonus = [], extras = [] }: Extras & { introBonus?: readonly Text[] } = {},
): LessonChapter =>
  chapter(
    `${type.ext}_triad`,
    texts => texts.lessonChordsTriadTitle(type),
    ['rootHighlight', 'hints'],
    p(text),
    formulas([type], [root, first, second]),
    ...introBonus.map(p),
    live(({ key }) => [chordGrid(type, key, 'triad')]),
    ...extras,
  );

/** Chapter that shows one inversion of a triad on several groups of strings. */
export const chordChapterTriad = (
  type: SubChordType,
  inversion: ChordInversion,
  text: Text,
  { introBonus = [] }: { introBonus?: readonly Text[] } = {},
): LessonChapter =>
  chapter(
    `${type.ext}_${inversion.index}_triad`,
    inversionTitle(type, inversion),
    allToggles,
    p(text),
    formulas([type], [inversion]),
    ...introBonus.map(p),
    strings(type, triadVoicings(type, inversion)),
  );

/** Chapter that shows all inversions of a drop voicing on all strings. */
export const chordChapterDropGrid = (
  type: SubChordType,
  text: Text,
  drop: 2 | 3,
  { extras = [] }: Extras = {},
): LessonChapter =>
  chapter(
    `${type.ext}_drop${drop}`,
    texts => texts.lessonChordsDropTitle(type, drop),
    ['rootHighlight', 'hints'],
    p(text),
    live(({ key }) => [chordGrid(type, key, `drop${drop}`)]),
    ...extras,
  );

/** Chapter that shows one inversion of a drop voicing on several groups of strings. */
export const chordChapterDrop = (
  type: SubChordType,
  inversion: ChordInversion,
  drop: 2 | 3,
  {
    intro = texts => texts.lessonDropVoicingsPosition(inversion, type, drop),
    extras = [],
  }: Extras & { intro?: Text } = {},
): LessonChapter =>
  chapter(
    `${type.ext}_${inversion.index}_drop${drop}`,
    inversionTitle(type, inversion),
    allToggles,
    p(intro),
    strings(type, drop === 2 ? drop2Voicings(type, inversion) : drop3Voicings(type, inversion)),
    ...extras,
  );

const formulas = (types: readonly SubChordType[], inversions: readonly ChordInversion[] = [root]) =>
  chordFormulas(types, { inversions, hint: DiagramHint.intervals });

const strings = (type: SubChordType, voicings: TaughtVoicings): Live =>
  live(({ key }) => [stringPositions(voicings, { type, key })]);
