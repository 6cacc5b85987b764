import { expect, test } from 'vitest';
import { englishTexts } from '../../l10n/texts';
import { ProgressionElementDuration } from './progression_element_duration';
import { ProgressionElementQuality } from './progression_element_quality';
import { ChordProgressions } from './progression_table';

const progressions = ChordProgressions.flatMap(entry => [...entry.progressions]);
const elements = progressions.flatMap(progression => progression.elements);

test('the notation writes every quality but three that no progression needs', () => {
  const { majorAdd9, fifth, dominantSus4 } = ProgressionElementQuality;
  const used = new Set([majorAdd9, fifth, dominantSus4, ...elements.map(element => element.quality)]);
  expect(used).toEqual(new Set(ProgressionElementQuality.values));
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
  expect(describe('Moonlight Sonata (Minor)', 8)?.slice(4)).toEqual([
    'flatSix major root full',
    'flatTwo major first full',
    'five dominant root firstHalf',
    'one minor second secondHalf',
  ]);
});

test('a title tells the scale, unless that is major or the name tells it', () => {
  const titles = ChordProgressions.map(entry => entry.title(englishTexts));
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
