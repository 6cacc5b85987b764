import type { ReactNode } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test } from 'vitest';
import { MajorChordType } from '../../theory/chords/chord_type';
import { readFrets, to2D } from '../../theory/neck/frets';
import { MusicNote } from '../../theory/notes/music_note';
import { ValueNotifier } from '../../utils/value_notifier';
import { Diagram, type DiagramProps } from './diagram';
import { KeyScope } from './key_scope';

const chord: DiagramProps = {
  notes: to2D(readFrets('x 0 2 2 2 0')),
  intervals: MajorChordType.maj.intervals,
};
const key = new ValueNotifier(MusicNote.c);
const inC = (diagram: ReactNode) => <KeyScope value={key}>{diagram}</KeyScope>;

test.each([
  ['is transposed to the shared key', inC(<Diagram {...chord} />), 'C: C G C E G'],
  ['keeps its own key', inC(<Diagram {...chord} rootKey={MusicNote.a} />), 'A: A E A C♯ E'],
  ['is in A without a shared key', <Diagram key="a" {...chord} />, 'A: A E A C♯ E'],
  [
    'without notes is described by its root',
    inC(<Diagram {...chord} notes={[null, []]} />),
    'aria-label="C"',
  ],
])('a diagram %s', (_, diagram, expected) => {
  expect(renderToStaticMarkup(diagram)).toContain(expected);
});
