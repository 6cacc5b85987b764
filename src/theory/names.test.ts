import { expect, test } from 'vitest';
import { localeFromStr, supportedLanguages } from '../l10n/locale';
import { lookupAppLocalizations } from '../l10n/texts';
import { ChordType } from './chords/chord_type';
import { ChordInterval } from './notes/chord_interval';
import { ScaleType } from './scales/scale_type';

// If two of these names were equal, two answers of a quiz question could look the same.
test.each(supportedLanguages)(
  'in the language %s, all intervals have different names, and so have the chords and scales of each family',
  async language => {
    const texts = await lookupAppLocalizations(localeFromStr(language));
    const families = [...ChordType.values, ...ScaleType.values].map(({ subTypes }) => subTypes);
    for (const members of [ChordInterval.values, ...families]) {
      const names = members.map(member => member.str(texts));
      expect(names).toEqual([...new Set(names)]);
    }
  },
);
