import Tooltip from '@mui/material/Tooltip';

/** Tooltip with the name of a button. Hidden from screen readers, which read the name from the button itself. */
export function ButtonNameView({ button }: { button: Element }) {
  return (
    <Tooltip open title={button.getAttribute('aria-label')} slotProps={{ popper: { anchorEl: button } }}>
      <span aria-hidden />
    </Tooltip>
  );
}
