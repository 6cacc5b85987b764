import { expect, test } from 'vitest';
import { englishTexts } from '../../l10n/texts';
import { ProgressionElementDuration } from './progression_element_duration';
import { ProgressionElementQuality } from './progression_element_quality';
import { ProgressionGenre } from './progression_genre';
import { ChordProgressions } from './progression_table';

const progressions = ChordProgressions.flatMap(entry => [...entry.progressions]);
const elements = progressions.flatMap(progression => progression.elements);

test('the table is complete', () => {
  expect([ChordProgressions.length, progressions.length, elements.length]).toEqual([80, 198, 1168]);
  const sizes = ProgressionGenre.values.map(
    genre => ChordProgressions.filter(entry => entry.genre === genre).length,
  );
  expect(sizes).toEqual([15, 12, 11, 14, 23, 5, 0, 0]);

  const { majorAdd9, fifth, dominantSus4 } = ProgressionElementQuality;
  const unused = ProgressionElementQuality.values.filter(
    quality => !elements.some(element => element.quality === quality),
  );
  expect(unused).toEqual([majorAdd9, fifth, dominantSus4]);
});

test('two halves always share a bar', () => {
  const { full, firstHalf, secondHalf } = ProgressionElementDuration;
  for (const { elements } of progressions) {
    const durations = elements.map(element => element.duration);
    durations.forEach((duration, i) => {
      if (duration === firstHalf) expect(durations[i + 1]).toBe(secondHalf);
      else if (duration === secondHalf) expect(durations[i - 1]).toBe(firstHalf);
      else expect(duration).toBe(full);
    });
  }
});

test('chords are read with degree, quality, inversion and length', () => {
  const describe = (index: number, count: number) =>
    [...(ChordProgressions[index]?.progressions ?? [])][0]?.elements
      .slice(0, count)
      .map(it => [it.function, it.quality, it.inversion, it.duration].map(part => part.memberName).join(' '));
  expect(describe(73, 2)).toEqual(['one major7 root firstHalf', 'six minor7 root secondHalf']);
  expect(describe(33, 8)?.slice(4)).toEqual([
    'flatSix major root full',
    'flatTwo major first full',
    'five dominant root firstHalf',
    'one minor second secondHalf',
  ]);
});

test.each([
  [7, 'Suspended Cadences'],
  [8, 'Suspended Cadences (Minor)'],
  [19, 'Classic Rock (Mixolydian)'],
  [74, 'Rhythm Changes\nB Section Variations'],
  [76, 'Minor Funk'],
  [79, 'Mixolydian Funk'],
])('entry %i is called %j', (index, title) => {
  expect(ChordProgressions[index]?.title(englishTexts)).toBe(title);
});
