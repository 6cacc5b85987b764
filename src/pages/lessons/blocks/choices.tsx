/**
 * Choices that the learner makes in a lesson or recap, such as the musical key. After each change, the app draws the
 * blocks that depend on these choices again.
 */

import { useStore } from '@nanostores/react';
import { computed } from 'nanostores';
import { createContext, type ReactNode, use, useCallback, useMemo, useState } from 'react';
import { type Block, type Shared, sharedAtStart } from '../../../blocks/block';
import { namedKey } from '../../../blocks/named_key';
import { ValueNotifier } from '../../../utils/value_notifier';
import type { SharedKey } from '../../../widgets/diagrams/key_scope';
import { useDisplay } from './use_display';

const ChoicesContext = createContext(new ValueNotifier<Shared>(sharedAtStart));

/** Stores the learner's choices in a lesson, such as the musical key, for all blocks inside this component. */
export function ChoicesScope({ start, children }: { start?: object | undefined; children: ReactNode }) {
  const [choices] = useState(() => new ValueNotifier<Shared>({ ...sharedAtStart, ...start }));
  return <ChoicesContext value={choices}>{children}</ChoicesContext>;
}

/** Returns the selected musical key as an observable value. All `blocks` use the same name for the key. */
export function useNamedKey(blocks: readonly Block[]): SharedKey {
  const choices = use(ChoicesContext);
  const display = useDisplay();
  return useMemo(() => {
    const named = computed(choices, choices => namedKey(blocks, choices, display));
    return {
      get value() {
        return named.get();
      },
      set value(key) {
        choices.value = { ...choices.value, key };
      },
      listen: named.listen,
    };
  }, [blocks, choices, display]);
}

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
