/** Computes the look and label of each dot in a diagram. */

import type { DiagramLook } from '../../blocks/diagram_blocks';
import { DiagramHint } from '../../theory/neck/diagram_hint';
import { noteAt } from '../../theory/neck/diagram_hint_condition';
import { DiagramRootHighlight } from '../../theory/neck/diagram_root_highlight';
import type { FretLists } from '../../theory/neck/frets';
import { ChordInterval } from '../../theory/notes/chord_interval';
import type { MusicNote } from '../../theory/notes/music_note';

export interface DiagramNotes
  extends Pick<DiagramLook, 'highlightedIntervals' | 'questionIntervals' | 'useFlats'>,
    Required<Pick<DiagramLook, 'rootHighlight' | 'hint' | 'hintCondition'>> {
  rootKey: MusicNote;
  notes: FretLists;
  /** Intervals of the chord or scale. They determine the labels of the dots. */
  intervals: ReadonlySet<ChordInterval>;
}

type DotLook = 'fretted' | 'open' | 'root' | 'highlighted';

export interface DiagramDot {
  string: number;
  fret: number;
  look: DotLook;
  /** Text on the dot: a note name, an interval or "?". Empty for a dot without text. */
  label: string;
}

interface Place {
  string: number;
  fret: number;
}

/** Returns the root to highlight if the setting highlights only one root, otherwise undefined. */
function pickRoot(roots: readonly Place[], highlight: DiagramRootHighlight): Place | undefined {
  if (highlight === DiagramRootHighlight.first) return roots[0];
  if (highlight === DiagramRootHighlight.last) return roots.at(-1);
  if (highlight === DiagramRootHighlight.middle) return roots[roots.length < 3 ? 0 : roots.length >> 1];
  return undefined;
}

/** True if a note is at least an octave above the first root. */
function isHigherOctave({ string, fret }: Place, first: Place | undefined): boolean {
  if (first === undefined) return false;
  const distance = (string - first.string) * 5 + fret - first.fret;
  return distance > (string >= 4 ? 12 : 11);
}

export function diagramDots(diagram: DiagramNotes): DiagramDot[] {
  const { rootKey, intervals, highlightedIntervals, questionIntervals, rootHighlight, hint, useFlats } =
    diagram;
  const places = diagram.notes.flatMap((frets, string) => (frets ?? []).map(fret => ({ string, fret })));
  const root = rootKey.source;
  const roots = places.filter(({ string, fret }) => noteAt(string, fret) === root);
  const pickedRoot = pickRoot(roots, rootHighlight);
  const flats = useFlats || rootKey !== root;
  const names = questionIntervals ? new Set([...intervals, ...questionIntervals]) : intervals;

  return places.map(place => {
    const { string, fret } = place;
    const sharp = noteAt(string, fret);
    const note = (flats && sharp.flat) || sharp;
    const isRoot = sharp === root;
    const higher = isHigherOctave(place, roots[0]);
    const interval = ChordInterval.value(rootKey, note, names, { isOctave: higher });

    const isHighlighted =
      highlightedIntervals !== undefined &&
      (highlightedIntervals.has(interval) ||
        (isRoot && higher && highlightedIntervals.has(ChordInterval.octave)));
    const standsOut = isRoot && (rootHighlight === DiagramRootHighlight.all || isSame(place, pickedRoot));

    const label = (): string => {
      if (hint === DiagramHint.none) return '';
      const condition = { rootKey, string, fret, intervals, mainRoot: isRoot && !higher };
      if (!diagram.hintCondition.isValid(condition)) {
        return questionIntervals === undefined || questionIntervals.has(interval) ? '?' : '';
      }
      if (hint === DiagramHint.intervals) return interval.symbol;
      const byOwnName = interval === ChordInterval.unknown || useFlats !== undefined;
      return byOwnName ? note.symbol : interval.theoreticalNoteName(rootKey);
    };

    return {
      string,
      fret,
      look: isHighlighted ? 'highlighted' : standsOut ? 'root' : fret === 0 ? 'open' : 'fretted',
      label: label(),
    };
  });
}

function isSame(place: Place, other: Place | undefined): boolean {
  return place.string === other?.string && place.fret === other.fret;
}
