import { useStore } from '@nanostores/react';
import { atom } from 'nanostores';
import type { ValueNotifier } from '../../../utils/value_notifier';

const closed = atom(false);

/** Returns the props with which a `MenuDialog` expands its groups, or no props if `setting` is undefined. */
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
