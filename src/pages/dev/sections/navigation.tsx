/*
 * Exercises the navigator by opening pages and dialogs that can open further ones without end.
 * Openers starts a page, SamplePage contains Openers again one level deeper, and the value a page
 * closes with comes back to the Openers that opened it and is shown there. The dialog returns its
 * result the same way. The guarded page wraps the same content in an alert on leaving.
 */
import CheckRounded from '@mui/icons-material/CheckRounded';
import CloseRounded from '@mui/icons-material/CloseRounded';
import Button from '@mui/material/Button';
import DialogActions from '@mui/material/DialogActions';
import DialogContent from '@mui/material/DialogContent';
import DialogTitle from '@mui/material/DialogTitle';
import Slider from '@mui/material/Slider';
import { useState } from 'react';
import { RoundedAppBar } from '../../../widgets/layout/rounded_app_bar';
import {
  openDialog,
  openPage,
  type RouteKind,
  replacePage,
  usePage,
} from '../../../widgets/navigation/navigator';
import { PageDialog } from '../../../widgets/navigation/page_dialog';
import { PopButton } from '../../../widgets/navigation/pop_button';
import { PopScopeAlert } from '../../../widgets/navigation/pop_scope_alert';
import { showSnackBar } from '../../../widgets/navigation/snack_bar';
import { Exhibit } from '../exhibit';

const kinds: readonly RouteKind[] = ['swipe', 'page', 'popup'];

function Openers({ depth }: { depth: number }) {
  // Holds the last result as text. String() makes values visible that React would render as
  // nothing, such as false or undefined.
  const [answer, setAnswer] = useState('');
  // Each handler waits until the opened page or dialog has closed before it writes the answer.
  // Opening goes one deeper, so Page 1 leads to Page 2, while replace passes its own depth and
  // keeps the number. The guarded page is not awaited, so closing it leaves the answer as it was.
  return (
    <Exhibit name="Open">
      {kinds.map(kind => (
        <Button
          key={kind}
          variant="contained"
          onClick={async () => setAnswer(String(await openPage(<SamplePage depth={depth + 1} />, kind)))}
        >
          {kind}
        </Button>
      ))}
      <Button variant="outlined" onClick={() => replacePage(<SamplePage depth={depth} />)}>
        replace
      </Button>
      <Button
        variant="contained"
        color="tonal"
        onClick={async () => setAnswer(String(await openDialog(<SampleDialog />)))}
      >
        dialog
      </Button>
      <Button variant="outlined" onClick={() => openPage(<GuardedPage />)}>
        guarded
      </Button>
      <Button onClick={() => showSnackBar({ text: 'A short message', action: { label: 'Undo', run() {} } })}>
        message
      </Button>
      <output>{answer}</output>
    </Exhibit>
  );
}

function SamplePage({ depth }: { depth: number }) {
  // The handle of the page this component is rendered in; closing it with a row number hands that
  // number to the opener.
  const page = usePage();
  // Thirty buttons overflow the flexible area, so there is something to scroll. They close with 0
  // to 29, and 0 shows as "0" since it is turned into text. The close button in the bar gives
  // "closed" instead.
  return (
    <>
      <RoundedAppBar
        title={`Page ${depth}`}
        leading={<PopButton icon={<CloseRounded />} result="closed" />}
      />
      <div style={{ flex: 1, overflow: 'auto' }} data-scrolls>
        <Openers depth={depth} />
        <Exhibit name="Drags of its own">
          <Slider defaultValue={40} />
          <div style={{ touchAction: 'pan-y' }}>This doesn't swipe the page.</div>
        </Exhibit>
        {Array.from({ length: 30 }, (_, row) => (
          <Button key={row} onClick={() => page.close(row)}>
            Close with {row}
          </Button>
        ))}
      </div>
    </>
  );
}

/**
 * Has three outcomes that the opener can tell apart: true, false, and "dismissed" when it is left
 * without choosing a button.
 */
function SampleDialog() {
  return (
    <PageDialog dismissed={() => 'dismissed'}>
      <DialogTitle>Save this preset?</DialogTitle>
      <DialogContent>It takes the place of the one with the same name.</DialogContent>
      <DialogActions>
        <PopButton icon={<CheckRounded />} result={true} filled />
        <PopButton icon={<CloseRounded />} result={false} />
      </DialogActions>
    </PageDialog>
  );
}

/**
 * popWithoutAlert answers false every time, so no state of the page lets it skip the alert. Pages
 * opened from inside are numbered 100.
 */
const GuardedPage = () => (
  <PopScopeAlert title="Leave?" message="It starts over." popWithoutAlert={() => false} onPop={() => {}}>
    <SamplePage depth={99} />
  </PopScopeAlert>
);

export default function Navigation() {
  return <Openers depth={0} />;
}
