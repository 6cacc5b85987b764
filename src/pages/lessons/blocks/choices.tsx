/**
 * Choices that the learner makes in a lesson or recap, such as the musical key. After each change, the app draws the
 * blocks that depend on these choices again.
 */

import { useStore } from '@nanostores/react';
import { createContext, type ReactNode, use, useCallback, useState } from 'react';
import { MusicNote } from '../../../theory/notes/music_note';
import { ValueNotifier } from '../../../utils/value_notifier';
import { KeyScope, type SharedKey } from '../../../widgets/diagrams/key_scope';

type ChoicesStore = ValueNotifier<{ key?: MusicNote }>;

const ChoicesContext = createContext<ChoicesStore>(new ValueNotifier({}));

/** Stores the learner's choices in a lesson, such as the musical key, for all blocks inside this component. */
export function ChoicesScope({ start, children }: { start: object; children: ReactNode }) {
  const [choices] = useState<ChoicesStore>(() => new ValueNotifier(start));
  const [key] = useState(() => sharedKeyOf(choices));
  return (
    <ChoicesContext value={choices}>
      <KeyScope value={key}>{children}</KeyScope>
    </ChoicesContext>
  );
}

const sharedKeyOf = (choices: ChoicesStore): SharedKey => ({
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
