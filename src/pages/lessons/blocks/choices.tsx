/** What the learner has chosen on an opened lesson or recap. Controls change it, and blocks that depend on it follow. */

import { useStore } from '@nanostores/react';
import { createContext, type ReactNode, use, useCallback, useState } from 'react';
import { ValueNotifier } from '../../../utils/value_notifier';

const ChoicesContext = createContext(new ValueNotifier<object>({}));

/** Keeps the choices as long as it is shown. */
export function ChoicesScope({ start, children }: { start: object; children: ReactNode }) {
  const [choices] = useState(() => new ValueNotifier(start));
  return <ChoicesContext value={choices}>{children}</ChoicesContext>;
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
