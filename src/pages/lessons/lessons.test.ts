import { expect, test } from 'vitest';
import type { Block, Display, Live } from '../../blocks/block';
import type { Text } from '../../blocks/text_blocks';
import { addLessonTexts, englishTexts } from '../../l10n/texts';
import { Lesson } from '../../lessons/lesson';
import type { LessonRecap } from '../../lessons/lesson_content';
import { loadLesson } from '../../lessons/load_lesson';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import { MusicNote } from '../../theory/notes/music_note';
import { contradictoryNames, diagramFaults, everyText, falseRelations, unseenTones } from './lesson_checks';

const texts = await addLessonTexts(englishTexts);
/** Returns settings for diagrams. `displayOf(true)` and `displayOf(false)` differ in every setting. */
const displayOf = (first: boolean): Display => ({
  hint: first ? DiagramHint.notes : DiagramHint.intervals,
  rootHighlight: first ? DiagramRootHighlight.all : DiagramRootHighlight.none,
  vertical: first,
  lefty: !first,
  rightToLeft: !first,
});

/** Returns the chord that a picture shows: "amajor_barre" → "Amajor". */
const chordOfHand = (picture: string) =>
  picture.charAt(0).toUpperCase() + picture.slice(1).replace(/_.*/, '');

/**
 * Yields all blocks of a lesson page (texts, diagrams, buttons and so on), including nested blocks. Blocks that depend
 * on the musical key appear once for every key.
 */
function* everyBlock(
  blocks: readonly Block[],
  key?: MusicNote,
): Generator<[block: Exclude<Block, Live>, key?: MusicNote]> {
  for (const block of blocks) {
    if (block.kind === 'live') {
      for (const key of MusicNote.values)
        yield* everyBlock(block.blocks({ key, string: key.index % 4 }, displayOf(key.isNatural)), key);
      continue;
    }
    if ('blocks' in block) {
      yield* everyBlock(block.blocks, key);
      continue;
    }
    yield [block, key];
    if (block.kind === 'hand') yield [{ legend: chordOfHand(block.picture), ...block.diagram }, key];
    else if (block.kind === 'row') for (const diagram of block.diagrams) yield [diagram, key];
    else if (block.kind === 'formulas') for (const formula of block.formulas) yield [formula, key];
  }
}

interface Page {
  id: string;
  title: Text;
  blocks: readonly Block[];
  key?: MusicNote;
}

/** Returns versions of a recap page: in each musical key, and after a tap on each button of the page. */
function everyRecap({ start, blocks }: LessonRecap): Page[] {
  const pageOf = (choices: object, key: MusicNote): Page => ({
    id: `recap in ${key}`,
    title: '',
    blocks: blocks({ ...start, key, string: key.index % 6, ...choices }, displayOf(key.isNatural)),
    key,
  });
  const pages = MusicNote.values.map(key => pageOf({}, key));
  const taps = [...everyBlock(pages[0]?.blocks ?? [])].flatMap(([block]) =>
    block.kind === 'segments'
      ? block.options.map(({ value, also }) => ({ [block.choice]: value, ...also }))
      : block.kind === 'switch' || block.kind === 'iconToggle'
        ? { [block.choice]: !block.value }
        : [],
  );
  return [...pages, ...taps.map(choices => pageOf(choices, MusicNote.c))];
}

const say = (text: Text) => (typeof text === 'function' ? text(texts) : text);

test.each(Lesson.values)(
  '%s has unchanged chapter ids, no missing texts and no wrong diagrams',
  async lesson => {
    const { chapters, recap } = await loadLesson(lesson);
    expect(chapters.map(({ id }) => id)).toEqual(lesson.chapterIds(texts));

    for (const { id, title, blocks, key } of [...chapters, ...everyRecap(recap)] as Page[]) {
      const all = [...everyBlock(blocks, key)];
      for (const text of everyText([title, all]))
        expect(say(text), `${id}: ${text}`).toEqual(expect.any(String));
      expect(unseenTones(all.map(([block]) => block)), `played or named but not shown in ${id}`).toEqual([]);
      for (const key of MusicNote.values) {
        const inKey = all.flatMap(([block, blockKey]) => (blockKey === key ? block : []));
        expect(contradictoryNames(inKey, key), `two names of a note in ${id} in ${key}`).toEqual([]);
      }
      const hasSlider = all.some(([{ kind }]) => kind === 'keySlider');
      for (const [block, key] of all) {
        if (block.kind === 'notes') expect(falseRelations(block)).toEqual([]);
        if (block.kind !== 'diagram') continue;
        const found = diagramFaults(block, say(block.legend ?? ''), hasSlider ? key : undefined);
        if (found.length > 0)
          expect.fail(`${found} in ${id}: ${JSON.stringify(block.frets)} ${block.rootKey}`);
      }
    }
  },
);
