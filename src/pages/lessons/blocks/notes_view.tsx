import { useStore } from '@nanostores/react';
import { LocalSettings } from '../../../backend/settings/local_settings';
import type { NoteBox, NoteBoxes } from '../../../blocks/note_blocks';
import {
  type BoxColours,
  faded,
  otherColours,
  rightColours,
  rootColours,
  toneColours,
  wrongColours,
} from '../../../widgets/formulas/formula_colours';
import { IntervalFormulaRow } from '../formulas/interval_formula_row';
import { useTranslate } from './use_translate';

const colours: Record<Exclude<NoteBox['look'], 'root' | 'octave' | undefined>, BoxColours> = {
  tone: toneColours,
  other: otherColours,
  faint: faded(toneColours, 30),
  marked: rightColours,
  asked: rightColours,
  right: rightColours,
  wrong: wrongColours,
  sign: { color: 'transparent', onColor: toneColours.color },
};

export function NotesView({ block }: { block: NoteBoxes }) {
  const translate = useTranslate();
  const root = rootColours(useStore(LocalSettings.diagramRootHighlight));
  const looks = { ...colours, root, octave: faded(root, 30) };
  return (
    <IntervalFormulaRow
      boxes={block.boxes.map(({ text, midiKey, look = 'tone', label }) => ({
        ...looks[look],
        txt: translate(text),
        label: translate(label),
        midiKeyOnTap: midiKey,
        verdict: look === 'right' || (look === 'wrong' ? false : undefined),
        skipped: look === 'other',
        big: block.big,
      }))}
      compound={block.compound || block.boxes.length > 13}
      spacing={block.spacing}
      verticalPadding={block.padding ?? 24}
      forceLTR={block.forceLTR}
    />
  );
}
