import { expect, test } from 'vitest';
import type { Block, Display, Live } from '../../blocks/block';
import { addLessonTexts, englishTexts } from '../../l10n/texts';
import { Lesson } from '../../lessons/lesson';
import { LessonTheme } from '../../lessons/lesson_theme';
import { loadLesson } from '../../lessons/load_lesson';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import { MusicNote } from '../../theory/notes/music_note';
import { everyText, strayFrets, strayTones } from './lesson_checks';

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
    if ('blocks' in block) {
      yield* everyBlock(block.blocks);
      continue;
    }
    yield block;
    if (block.kind === 'hand') yield block.diagram;
    else if (block.kind === 'row') yield* block.diagrams;
    else if (block.kind === 'formulas') yield* block.formulas;
  }
}

test.each(Lesson.values)('%s keeps its chapters, texts and dots in place', async lesson => {
  const { chapters, recap } = await loadLesson(lesson);
  expect(chapters.map(({ id }) => id)).toEqual(lesson.chapterIds(texts));

  const recaps = MusicNote.values.map(key => ({
    id: `recap in ${key}`,
    title: '',
    blocks: recap.blocks({ ...recap.start, key, string: key.index % 6 }, displayOf(key.isNatural)),
  }));
  for (const { id, title, blocks } of [...chapters, ...recaps]) {
    for (const text of everyText([title, [...everyBlock(blocks)]]))
      expect(typeof text === 'function' ? text(texts) : text, `${id}: ${text}`).toEqual(expect.any(String));
    for (const block of everyBlock(blocks))
      if (block.kind === 'diagram')
        expect(strayFrets(block), `stray dots in ${id}: ${JSON.stringify(block.frets)}`).toEqual([]);
  }
});

test.each(Lesson.values.filter(lesson => lesson.theme === LessonTheme.chords))(
  '%s shows the tones of its chords and no others',
  async lesson => {
    const { chapters, recap } = await loadLesson(lesson);
    for (const { blocks } of [...chapters, { blocks: recap.blocks(recap.start, displayOf(true)) }])
      for (const block of everyBlock(blocks))
        if (block.kind === 'diagram' && block.intervals.size > 0)
          expect(
            strayTones(block),
            `stray tones in ${block.rootKey}: ${JSON.stringify(block.frets)}`,
          ).toEqual([]);
  },
);
