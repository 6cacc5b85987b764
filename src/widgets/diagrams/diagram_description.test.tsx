import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test } from 'vitest';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { readShape } from '../../theory/neck/frets';
import { ChordInterval } from '../../theory/notes/chord_interval';
import { MusicNote } from '../../theory/notes/music_note';
import { Diagram, type DiagramProps } from './diagram';

const { formula } = ChordInterval;

test.each<[string, Pick<DiagramProps, 'notes' | 'intervals' | 'hint'>, string]>([
  [
    'a chord with its name, notes and frets',
    { notes: readShape('x 0 2 2 1 0'), intervals: formula('R ♭3 5') },
    'Amin: A E A C E, x 0 2 2 1 0',
  ],
  [
    'a scale with the fret of each note',
    { notes: readShape('8,5 5,7 x x x x'), intervals: formula('R ♭3 4 5 ♭7') },
    'A minor pentatonic: Low E string, fret 5: A, fret 8: C, A string, fret 5: D, fret 7: E',
  ],
  [
    'a diagram with fixed labels without its name, but with its root',
    { notes: readShape('5,8 x x x x x'), intervals: formula('R ♭3'), hint: DiagramHint.none },
    'Low E string, fret 5: R, fret 8',
  ],
])('screen readers describe %s', (_, diagram, description) => {
  const markup = renderToStaticMarkup(<Diagram {...diagram} rootKey={MusicNote.a} />);
  expect(/aria-label="(.*?)"/.exec(markup)?.[1]).toBe(description);
});
