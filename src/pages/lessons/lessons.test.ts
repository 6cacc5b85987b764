import { expect, test } from 'vitest';
import { addLessonTexts, englishTexts } from '../../l10n/texts';
import type { Block, Display, Live } from '../../lessons/blocks/block';
import type { LessonDiagram } from '../../lessons/blocks/diagram_blocks';
import type { Text } from '../../lessons/blocks/text_blocks';
import { hasContent, loadLesson } from '../../lessons/contents';
import { Lesson } from '../../lessons/lesson';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { DiagramHintCondition } from '../../theory/neck/diagram_hint_condition';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import { MusicNote } from '../../theory/notes/music_note';
import { layoutDiagram } from '../../widgets/diagrams/diagram_layout';

const texts = await addLessonTexts(englishTexts);
/** Two ways of seeing diagrams that differ in everything that a block could depend on. */
const displayOf = (first: boolean): Display => ({
  hint: first ? DiagramHint.notes : DiagramHint.intervals,
  rootHighlight: first ? DiagramRootHighlight.all : DiagramRootHighlight.none,
  vertical: first,
  lefty: !first,
  rightToLeft: !first,
});

/** Every block among these, in any key if it depends on the key. */
function* everyBlock(blocks: readonly Block[]): Generator<Exclude<Block, Live>> {
  for (const block of blocks) {
    if (block.kind === 'live') {
      for (const key of MusicNote.values)
        yield* everyBlock(block.blocks({ key, string: key.index % 4 }, displayOf(key.isNatural)));
      continue;
    }
    yield block;
    if (block.kind === 'hand') yield block.diagram;
    else if (block.kind === 'row') yield* block.diagrams;
    else if (block.kind === 'formulas') yield* block.formulas;
    else if ('blocks' in block) yield* everyBlock(block.blocks);
  }
}

/** Every text that a value holds, wherever it lies in it. */
function* everyText(value: unknown): Generator<Text> {
  if (typeof value === 'function') yield value as Text;
  else if (Array.isArray(value)) for (const part of value) yield* everyText(part);
  else if (value && Object.getPrototypeOf(value) === Object.prototype)
    for (const part of Object.values(value)) yield* everyText(part);
}

/** The frets whose dots lie beside the neck that the diagram shows. */
function strayFrets({ frets, length = 6, rootKey = MusicNote.a, ...options }: LessonDiagram): number[] {
  const { size, dots } = layoutDiagram({
    hintCondition: DiagramHintCondition.always,
    showOpenStrings: false,
    startAtLowestFret: true,
    defaultStartFret: 1,
    ...displayOf(true),
    ...options,
    notes: frets,
    length,
    rootKey,
  });
  return dots
    .filter(({ x, y }) => x < 0 || y < 0 || x > size.width || y > size.height)
    .map(({ fret }) => fret);
}

test.each(Lesson.values.filter(hasContent))(
  '%s keeps its chapters, texts and dots in place',
  async lesson => {
    const { chapters, recap } = await loadLesson(lesson);
    expect(chapters.map(({ id }) => id)).toEqual(lesson.chapterIds(texts));

    const recaps = MusicNote.values.map(key => ({
      id: `recap in ${key}`,
      title: '',
      blocks: recap.blocks({ ...recap.start, key }, displayOf(key.isNatural)),
    }));
    for (const { id, title, blocks } of [...chapters, ...recaps]) {
      for (const text of everyText([title, [...everyBlock(blocks)]]))
        expect(typeof text === 'function' ? text(texts) : text, `${id}: ${text}`).toEqual(expect.any(String));
      for (const block of everyBlock(blocks))
        if (block.kind === 'diagram')
          expect(strayFrets(block), `${id}: ${JSON.stringify(block.frets)}`).toEqual([]);
    }
  },
);
