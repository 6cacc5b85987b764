interface MenuTitleProps {
  text: string;
  /** Whether the groups are open; absent: there is nothing to open. */
  expanded?: boolean | undefined;
  onToggle?: () => void;
}

export function MenuTitle(_props: MenuTitleProps) {
  return null;
}
