import { useStore } from '@nanostores/react';
import { atom } from 'nanostores';
import type { ValueNotifier } from '../../../utils/value_notifier';

const closed = atom(false);

/** What a menu's title needs to open and close its groups; nothing without a setting to keep it in. */
export function useExpansion(setting: ValueNotifier<boolean> | undefined) {
  const expanded = useStore(setting ?? closed);
  if (!setting) return {};
  return {
    expanded,
    onToggleExpanded: () => {
      setting.value = !expanded;
    },
  };
}
