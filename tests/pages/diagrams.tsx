/** Test page with a playable diagram of an open C chord, and buttons that change the diagram. */
import Button from '@mui/material/Button';
import { LocalSettings } from '../../src/backend/settings/local_settings';
import { MajorChordType } from '../../src/theory/chords/chord_type';
import { readShape } from '../../src/theory/neck/frets';
import { MusicNote } from '../../src/theory/notes/music_note';
import { HintsToggle, OrientationToggle } from '../../src/widgets/buttons/display_toggles';
import { Diagram } from '../../src/widgets/diagrams/diagram';
import { DiagramController } from '../../src/widgets/diagrams/diagram_controller';
import { show } from './show';

const controller = new DiagramController();

const mirrorDiagram = () => LocalSettings.diagramLefty.change(!LocalSettings.diagramLefty.value);

show(
  <div style={{ width: 110, margin: 40 }}>
    <HintsToggle />
    <OrientationToggle />
    <Button onClick={mirrorDiagram}>Left-handed</Button>
    <Button onClick={() => controller.play()}>Play</Button>
    <Diagram
      rootKey={MusicNote.c}
      notes={readShape('x 3 2 0 1 0')}
      intervals={MajorChordType.maj.intervals}
      showOpenStrings
      length={6}
      controller={controller}
      playOnDrag
      interactive
    />
  </div>,
);
