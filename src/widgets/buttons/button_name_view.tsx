import Tooltip from '@mui/material/Tooltip';

/** Says beside a button what it is called. Screen readers know that already. */
export function ButtonNameView({ button }: { button: Element }) {
  return (
    <Tooltip open title={button.getAttribute('aria-label')} slotProps={{ popper: { anchorEl: button } }}>
      <span aria-hidden />
    </Tooltip>
  );
}
