import { useStore } from '@nanostores/react';
import { atom } from 'nanostores';
import type { Setting } from '../../../backend/settings/setting';

const closed = atom(false);

/** Returns the props that let a `MenuDialog` expand and collapse its groups. Without a setting, returns no props. */
export function useExpansion(setting: Setting<boolean> | undefined) {
  const expanded = useStore(setting ?? closed);
  if (!setting) return {};
  return {
    expanded,
    onToggleExpanded: () => setting.change(!expanded),
  };
}
