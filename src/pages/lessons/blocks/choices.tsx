/** What the learner has chosen on an opened lesson or recap. Controls change it, and blocks that depend on it follow. */

import { useStore } from '@nanostores/react';
import { createContext, type ReactNode, use, useCallback, useState } from 'react';
import { MusicNote } from '../../../theory/notes/music_note';
import { ValueNotifier } from '../../../utils/value_notifier';
import { KeyScope, type SharedKey } from '../../../widgets/diagrams/key_scope';

type ChoicesStore = ValueNotifier<{ key?: MusicNote }>;

const ChoicesContext = createContext<ChoicesStore>(new ValueNotifier({}));

/** Keeps the choices as long as it is shown. The one called `key` is what diagrams, formulas and sliders share. */
export function ChoicesScope({ start, children }: { start: object; children: ReactNode }) {
  const [choices] = useState<ChoicesStore>(() => new ValueNotifier(start));
  const [key] = useState(() => keyOf(choices));
  return (
    <ChoicesContext value={choices}>
      <KeyScope value={key}>{children}</KeyScope>
    </ChoicesContext>
  );
}

const keyOf = (choices: ChoicesStore): SharedKey => ({
  get value() {
    return choices.value.key ?? MusicNote.a;
  },
  set value(key) {
    choices.value = { ...choices.value, key };
  },
  listen: choices.listen,
});

export function useChoices<Choices extends object>(): Choices {
  return useStore(use(ChoicesContext)) as Choices;
}

export function useChange(): (changes: object) => void {
  const choices = use(ChoicesContext);
  return useCallback(
    changes => {
      choices.value = { ...choices.value, ...changes };
    },
    [choices],
  );
}
