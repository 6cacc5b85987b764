/** Converts the content of lessons and questions to lines of text, in reading order. */
import { type Block, type Display, type Shared, sharedAtStart } from '../../src/blocks/block';
import type { DiagramBlock } from '../../src/blocks/diagram_blocks';
import type { Formula } from '../../src/blocks/formula_blocks';
import type { Text } from '../../src/blocks/text_blocks';
import type { AppLocalizations } from '../../src/l10n/app_localizations';
import { chordCaption, formulasOf, scaleCaption } from '../../src/pages/lessons/formulas/captions';
import { chordFormulaBoxes, spelledChord } from '../../src/pages/lessons/formulas/chord_formula_boxes';
import { intervalFormulaBoxes } from '../../src/pages/lessons/formulas/interval_formula_boxes';
import { scaleFormulaBoxes } from '../../src/pages/lessons/formulas/scale_formula_boxes';
import type { QuizExample } from '../../src/quizzes/question';
import { droppedIntervals, undroppedIntervals } from '../../src/theory/chords/dropped_intervals';
import { DiagramHint } from '../../src/theory/neck/diagram_hint';
import { DiagramHintCondition } from '../../src/theory/neck/diagram_hint_condition';
import { DiagramRootHighlight } from '../../src/theory/neck/diagram_root_highlight';
import { ChordInterval } from '../../src/theory/notes/chord_interval';
import { MusicNote } from '../../src/theory/notes/music_note';
import { diagramDots } from '../../src/widgets/diagrams/diagram_dots';

/** Translates a text into one language: `texts => texts.play` → "Play". */
export type ToWords = (text: Text) => string;

export const usualDisplay: Display = {
  hint: DiagramHint.intervals,
  rootHighlight: DiagramRootHighlight.all,
  vertical: true,
  lefty: false,
  rightToLeft: false,
};

export function writeBlocks(
  blocks: readonly (Block | QuizExample)[],
  toWords: ToWords,
  shared = sharedAtStart,
  display = usualDisplay,
): string[] {
  const inner = (blocks: readonly (Block | QuizExample)[]) => writeBlocks(blocks, toWords, shared, display);
  return blocks.flatMap((block): string[] => {
    switch (block.kind) {
      case 'paragraph':
        return [toWords(block.text)];
      case 'subtitle':
        return [`### ${toWords(block.text)}`];
      case 'bullets':
        return block.items.map(item => `- ${toWords(item)}`);
      case 'table':
        return block.lines.map(
          ([name, words]) => `| ${toWords(name)} | ${toWords(words).replaceAll(', ', ' | ')}`,
        );
      case 'sums':
        return block.lines.map(
          ([signs, result]) => `${signs} ${block.isEqual ? '=' : '→'} ${toWords(result)}`,
        );
      case 'legend':
        return block.lines.map(({ sign, text }) => `(${sign}) ${toWords(text)}`);
      case 'words':
        return [`“${toWords(block.text)}”`];
      case 'box':
        return block.hidden ? [] : inner(block.blocks);
      case 'sideBySide':
        return inner(block.blocks);
      case 'live':
        return inner(block.blocks(shared, display));
      case 'row':
        return inner(block.diagrams);
      case 'hand':
        return inner([block.diagram]);
      case 'formulas':
        return inner(block.formulas);
      case 'diagram':
        return [writeDiagram(block, toWords, display)];
      case 'scaleFormula':
      case 'intervalFormula':
      case 'chordFormula':
      case 'chordFormulas':
      case 'dropFormula':
        return writeFormula(block, toWords, shared, display);
      case 'notes':
        return [
          signed(
            '▭',
            block.boxes
              .map(({ text = '·', label }) => toWords(text) + (label ? ` (${toWords(label)})` : ''))
              .join(' '),
          ),
        ];
      case 'steps':
        return [signed('▭', block.notes.map(({ text }) => text).join(' '))];
      case 'melody':
        return [
          signed(
            '♪',
            block.melody.map(({ interval }, i) => (i === block.askedIndex ? '?' : interval.symbol)).join(' '),
          ),
        ];
      case 'scaleDrone':
        return [
          signed(
            '♪',
            toWords(texts => block.scale.str(texts)),
          ),
        ];
      case 'arpeggioDrones':
        return block.types.map(type =>
          signed(
            '♪',
            toWords(texts => type.str(texts)),
          ),
        );
      case 'segments':
        return [`[ ${block.options.map(({ label }) => toWords(label)).join(' | ')} ]`];
      case 'switch':
        return [`[ ${toWords(block.offLabel)} | ${toWords(block.onLabel)} ]`];
      case 'iconToggle':
        return [`[ ${toWords(block.label)} ]`];
      case 'break':
      case 'intervalDrone':
      case 'keySlider':
      case 'questionMark':
      case 'sound':
      case 'stringSlider':
        return [];
      default:
        // Makes TypeScript report each new kind of block that has no case above.
        return block satisfies never;
    }
  });
}

const signed = (sign: string, text: string, caption = '') => `${sign} ${text}${caption && ` · ${caption}`}`;

/** Converts a diagram to its frets and the labels of its dots, from the low E: "▦ x 0 2 2 1 0 (x R 5 R ♭3 5)". */
function writeDiagram(block: DiagramBlock, toWords: ToWords, display: Display): string {
  const { frets, intervals, legend = '', subtitle = '', hint = display.hint } = block;
  const dots = diagramDots({
    ...block,
    rootKey: block.rootKey ?? MusicNote.a,
    notes: frets,
    hint,
    rootHighlight: display.rootHighlight,
    hintCondition: block.hintCondition ?? DiagramHintCondition.always,
  }).toSorted((dot, other) => dot.fret - other.fret);
  const eachString = (write: (dot: (typeof dots)[number]) => string | number) =>
    frets
      .map((notes, string) =>
        notes
          ? dots
              .filter(dot => dot.string === string)
              .map(write)
              .join() || '–'
          : 'x',
      )
      .join(' ');
  const labels = intervals.size ? ` (${eachString(({ label }) => label || '·')})` : '';
  const caption = [legend, subtitle].filter(Boolean).map(toWords).join(' / ');
  return signed('▦', eachString(({ fret }) => fret) + labels, caption);
}

/** Converts the formula of a chord or scale to text: "▭ A C♯ E". The sign ▭ marks formulas, and ▦ marks diagrams. */
function writeFormula(formula: Formula, toWords: ToWords, shared: Shared, display: Display): string[] {
  if (formula.kind === 'chordFormulas') {
    return formulasOf(formula).flatMap(block => writeFormula(block, toWords, shared, display));
  }
  if (formula.kind === 'dropFormula') {
    const { type, inversion, drop, undropped, shownIntervals, label } = formula;
    const voices = [...(undropped ? undroppedIntervals : droppedIntervals)(type, inversion, drop).intervals];
    const names = voices.map(voice => (!shownIntervals || shownIntervals.has(voice) ? voice.symbol : '·'));
    return [signed('▭', names.join(' '), toWords(label ?? (texts => inversion.str(texts))))];
  }
  const look = {
    rootKey: formula.rootKey ?? shared.key,
    hint: formula.hint ?? display.hint,
    rootHighlight: formula.rootHighlight ?? display.rootHighlight,
  };
  const { label } = formula;
  const own = typeof label === 'function' ? label : () => label;
  const captioned = (
    boxes: readonly { txt?: string; midiKeyOnTap?: number }[],
    caption: (texts: AppLocalizations, label?: string) => string | undefined,
  ) => {
    const tones = boxes.filter(({ midiKeyOnTap }) => midiKeyOnTap !== undefined);
    return [
      signed(
        '▭',
        tones.map(({ txt }) => txt ?? '·').join(' '),
        toWords(texts => caption(texts, own(texts)) ?? ''),
      ),
    ];
  };
  if (formula.kind === 'intervalFormula') {
    return captioned(intervalFormulaBoxes(formula, look), (_, label) => label);
  }
  if (formula.kind === 'scaleFormula') {
    const { scale, startInterval = ChordInterval.root } = formula;
    const intervals = 'intervals' in scale ? scale.intervals : scale;
    return captioned(
      scaleFormulaBoxes({ ...formula, intervals, startInterval }, look),
      (texts, label) => label ?? scaleCaption(formula, look, texts),
    );
  }
  return captioned(
    chordFormulaBoxes(spelledChord(formula), { ...look, rootHint: formula.rootHint ?? look.hint }),
    (texts, label) => chordCaption(formula, look.rootKey, texts, label),
  );
}
