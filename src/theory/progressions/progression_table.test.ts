/*
 * Guards the hand-written progression table: its coverage of qualities, its bar structure, its
 * titles and its chords. Importing the table already parses every row, so a chord that cannot be
 * read fails the whole file before a test runs.
 */
import { expect, test } from 'vitest';
import { localeFromStr, supportedLanguages } from '../../l10n/locale';
import { englishTexts, lookupAppLocalizations } from '../../l10n/texts';
import { MusicNote } from '../notes/music_note';
import { ProgressionElementDuration } from './progression_element_duration';
import { ProgressionElementQuality } from './progression_element_quality';
import { ChordProgressions } from './progression_table';

const progressions = ChordProgressions.flatMap(entry => [...entry.progressions]);
const elements = progressions.flatMap(progression => progression.elements);

test('the progression library uses every chord quality except add9, power chords and dominant sus4', () => {
  const { majorAdd9, fifth, dominantSus4 } = ProgressionElementQuality;
  // The three exceptions are added to the used qualities, so the comparison fails for any other
  // quality that no progression contains.
  const used = new Set([majorAdd9, fifth, dominantSus4, ...elements.map(element => element.quality)]);
  expect(used).toEqual(new Set(ProgressionElementQuality.values));
});

test('every chord that lasts half a bar shares the bar with another chord', () => {
  const { full, firstHalf, secondHalf } = ProgressionElementDuration;
  for (const { elements } of progressions) {
    const durations = elements.map(element => element.duration);
    durations.forEach((duration, i) => {
      // Both directions are checked because the reader looks at one chord at a time and does not
      // pair brackets. An unclosed "[I" at the end has undefined as its neighbor and fails.
      if (duration === firstHalf) expect(durations[i + 1]).toBe(secondHalf);
      else if (duration === secondHalf) expect(durations[i - 1]).toBe(firstHalf);
      else expect(duration).toBe(full);
    });
  }
});

test('each chord of a progression has the right degree, quality, inversion and duration', () => {
  // Describes the first variant of an entry by member names. An unknown title gives undefined,
  // which fails the comparison instead of passing silently.
  const describe = (title: string, count: number) =>
    [
      ...(ChordProgressions.find(entry => entry.title(englishTexts) === title)?.progressions ?? []),
    ][0]?.elements
      .slice(0, count)
      .map(it => [it.function, it.quality, it.inversion, it.duration].map(part => part.memberName).join(' '));
  expect(describe('Rhythm Changes\nA Section Variations', 2)).toEqual([
    'one major7 root firstHalf',
    'six minor7 root secondHalf',
  ]);
  // Chords five to eight, "♭VI ♭II/1 [V7 i/2]", cover a root position, two inversions and both
  // halves of a bar.
  expect(describe('Moonlight Sonata (Minor)', 8)?.slice(4)).toEqual([
    'flatSix major root full',
    'flatTwo major first full',
    'five dominant root firstHalf',
    'one minor second secondHalf',
  ]);
});

test.each(supportedLanguages)('in the language %s, no progression names its scale twice', async language => {
  const texts = await lookupAppLocalizations(localeFromStr(language));
  const twice = ChordProgressions.filter(entry => {
    // Normalizes like the title method does, so a soft hyphen inside a word cannot hide a repeated
    // scale name.
    const [title, scale] = [entry.title(texts), entry.baseScale.str(texts)].map(text =>
      text.replaceAll('\u00ad', '').toLowerCase(),
    );
    // Splitting gives one part more than there are matches: "minor funk (minor)" yields three
    // parts for "minor" and is reported, "minor funk" yields two and passes.
    return scale && title && title.split(scale).length > 2;
  });
  expect(twice.map(entry => entry.title(texts))).toEqual([]);
});

/**
 * Chords of well-known progressions as songbooks print them. Each row has a title, a key, and the chords of each
 * variant of the progression.
 */
const songbook: readonly (readonly [title: string, key: MusicNote, variants: readonly string[]])[] = [
  ['Canon', MusicNote.d, ['D A Bmin F♯min G D G A']],
  ['Funeral March (Minor)', MusicNote.bFlat, ['B♭min G♭ B♭min G♭ B♭sus2 G♭ B♭min G♭']],
  [
    '12 Bar Blues',
    MusicNote.a,
    [
      'A A A A D D A A E E A A',
      'A A A A D D A A E D A A',
      'A A A A D D A A E D A E',
      'A D A A D D A A E D A E',
    ],
  ],
  ['The Thrill Is Gone (Minor)', MusicNote.b, ['Bmin Bmin Bmin Bmin Emin Emin Bmin Bmin G F♯7 Bmin Bmin']],
  ['Major Scale Harmonization', MusicNote.c, ['Cmaj7 Dmin7 Emin7 Fmaj7 G7 Amin7 Bmin7♭5']],
  ['Minor Scale Harmonization', MusicNote.a, ['Amin7 Bmin7♭5 Cmaj7 Dmin7 Emin7 Fmaj7 G7']],
];

test.each(songbook)(
  'the progression "%s" in %s has the same chords as in songbooks',
  (title, key, variants) => {
    const entry = ChordProgressions.find(entry => entry.title(englishTexts) === title);
    // Variants are compared in order, so this relies on the set of progressions keeping the order
    // of the table.
    const played = [...(entry?.progressions ?? [])].map(({ elements }) =>
      elements.map(({ function: degree, quality }) => {
        // The first chord type stands for the quality, which is why "I(7)" appears as "A" in the
        // 12 bar blues and not as "A7".
        const [plainest] = quality.subChordTypes;
        return plainest?.title(englishTexts, degree.note(key));
      }),
    );
    expect(played.map(chords => chords.join(' '))).toEqual(variants);
  },
);

test('the title of a progression includes its scale, unless the scale is major or part of the name', () => {
  const titles = ChordProgressions.map(entry => entry.title(englishTexts));
  // Checks only that these titles occur, so adding entries to the library does not break the test.
  expect(titles).toEqual(
    expect.arrayContaining([
      'Suspended Cadences',
      'Suspended Cadences (Minor)',
      'Classic Rock (Mixolydian)',
      'Minor Funk',
      'Mixolydian Funk',
    ]),
  );
});
