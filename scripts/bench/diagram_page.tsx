/** Page for the diagram benchmark, which draws many diagrams at once. */

import { ThemeProvider } from '@mui/material/styles';
import { flushSync } from 'react-dom';
import { createRoot } from 'react-dom/client';
import { LocalSettings } from '../../src/backend/settings/local_settings';
import { createAppTheme } from '../../src/theme/theme';
import { MajorChordType } from '../../src/theory/chords/chord_type';
import { DiagramHint } from '../../src/theory/neck/diagram_hint';
import { DiagramHintCondition } from '../../src/theory/neck/diagram_hint_condition';
import { readShape, shiftKey } from '../../src/theory/neck/frets';
import { MusicNote } from '../../src/theory/notes/music_note';
import { Diagram } from '../../src/widgets/diagrams/diagram';

/**
 * A major as a barre chord at the fifth fret, which `draw` shifts to each key.
 */
const shape = readShape('5 7 7 6 5 5');
const theme = createAppTheme({ smallScreen: false, language: 'en' });
const root = createRoot(document.body.appendChild(document.createElement('main')));

/**
 * Renders `count` diagrams in one React root. `flushSync` updates the DOM before `draw` returns,
 * so the caller can time the call. Since indexes are the keys, `draw(3)` after `draw(2)` keeps two
 * diagrams mounted and adds a third.
 */
function draw(count: number): void {
  const keys = Array.from({ length: count }, (_, index) => MusicNote.aboveA(index));
  flushSync(() =>
    root.render(
      <ThemeProvider theme={theme}>
        <div style={{ display: 'grid', gridTemplateColumns: 'repeat(3, 1fr)', gap: 24 }}>
          {keys.map((key, index) => (
            <Diagram
              key={index}
              rootKey={key}
              notes={shiftKey(shape, key)}
              intervals={MajorChordType.maj.intervals}
              hintCondition={DiagramHintCondition.matchInterval}
              fretNumbers={false}
              playOnDrag
            />
          ))}
        </div>
      </ThemeProvider>,
    ),
  );
}

function toggleHints(): void {
  const { diagramHints } = LocalSettings;
  // Any value except `notes` changes to `notes`, so repeated calls alternate between the two
  // hints.
  const next = diagramHints.value === DiagramHint.notes ? DiagramHint.intervals : DiagramHint.notes;
  flushSync(() => diagramHints.change(next));
}

/**
 * Flips the orientation, so a second call restores the first one.
 */
function turn(): void {
  flushSync(() => LocalSettings.diagramOrientation.change(!LocalSettings.diagramOrientation.value));
}

// Names inside an `iife` bundle are local, so code evaluated in the page reaches these functions
// through `window.diagramBench`.
Object.assign(window, { diagramBench: { draw, toggleHints, turn } });
