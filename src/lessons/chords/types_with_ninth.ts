import {
  AlteredChordType,
  DominantChordType,
  MajorChordType,
  MinorChordType,
  MinorMajor7ChordType,
} from '../../theory/chords/chord_type';

/** Types of chords that contain a ninth. Quizzes offer them as answers because they are easy to confuse. */
export const typesWithNinth = [
  MajorChordType.maj9,
  MinorChordType.min9,
  DominantChordType.dom9,
  MajorChordType.add9,
  MinorChordType.minAdd9,
  MajorChordType.maj69,
  MinorChordType.min69,
  MinorMajor7ChordType.minMaj9,
  DominantChordType.dom9Sus4,
  AlteredChordType.dom7Sharp9,
  AlteredChordType.dom7Flat9,
  AlteredChordType.dom7Flat5Flat9,
  AlteredChordType.dom7Flat5Sharp9,
  AlteredChordType.dom7Sharp5Flat9,
  AlteredChordType.dom7Sharp5Sharp9,
];
