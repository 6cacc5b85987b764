/**
 * Stored format of selected chord types, scales, positions and genres. Except for genres, the selected items are
 * stored as a list for each group, such as a chord family.
 */

import { ArpeggioSystemType } from '../theory/arpeggios/arpeggio_system_type';
import { ChordType, type SubChordType } from '../theory/chords/chord_type';
import { ChordVoicingType } from '../theory/chords/chord_voicing_type';
import { ProgressionGenre } from '../theory/progressions/progression_genre';
import { ScaleSystemType } from '../theory/scales/scale_system_type';
import { ScaleType } from '../theory/scales/scale_type';
import { type Enumeration, memberFromText } from '../utils/enumeration';
import { type JsonObject, readList } from '../utils/json';

function groupedForm<Group extends Enumeration, Member extends object>(
  groups: readonly Group[],
  membersOf: (group: Group) => readonly Member[],
) {
  return {
    /**
     * Returns the selected items of each group, such as the selected chord types of each family. Groups without a
     * selected item get an empty list.
     */
    toJson(selected: ReadonlySet<Member>): Record<string, string[]> {
      return Object.fromEntries(
        groups.map(group => {
          const members = membersOf(group);
          return [String(group), [...selected].filter(member => members.includes(member)).map(String)];
        }),
      );
    },

    /** Reads the selected items from JSON, and ignores unknown groups and items. */
    fromJson(json: JsonObject): Set<Member> {
      const selected = new Set<Member>();
      for (const [key, value] of Object.entries(json)) {
        const group = memberFromText(groups, key);
        if (!group) continue;
        const texts = readList(value);
        for (const member of membersOf(group)) if (texts.includes(String(member))) selected.add(member);
      }
      return selected;
    },
  };
}

export const { toJson: subChordTypesToJson, fromJson: subChordTypesFromJson } = groupedForm(
  ChordType.values,
  (family): readonly SubChordType[] => family.subTypes,
);

export const { toJson: subScaleTypesToJson, fromJson: subScaleTypesFromJson } = groupedForm(
  ScaleType.values,
  family => family.subTypes,
);

export const { toJson: chordPositionsToJson, fromJson: chordPositionsFromJson } = groupedForm(
  ChordVoicingType.values,
  kind => kind.positions,
);

export const { toJson: scalePositionTypesToJson, fromJson: scalePositionTypesFromJson } = groupedForm(
  ScaleSystemType.values,
  system => system.positions,
);

export const { toJson: arpeggioPositionTypesToJson, fromJson: arpeggioPositionTypesFromJson } = groupedForm(
  ArpeggioSystemType.values,
  system => system.positions,
);

export function progressionGenresToJson(genres: ReadonlySet<ProgressionGenre>): string[] {
  return Array.from(genres, String);
}

export function progressionGenresFromJson(texts: readonly unknown[]): Set<ProgressionGenre> {
  const genres = texts.map(text => ProgressionGenre.values.find(genre => String(genre) === text));
  return new Set(genres.filter(genre => genre !== undefined));
}
