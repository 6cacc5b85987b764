/** Test page with buttons that open a copy of the page, a dialog or a message. The page is long enough to scroll. */
import Button from '@mui/material/Button';
import DialogTitle from '@mui/material/DialogTitle';
import { openDialog, openPage } from '../../src/widgets/navigation/navigator';
import { PageDialog } from '../../src/widgets/navigation/page_dialog';
import { showSnackBar } from '../../src/widgets/navigation/snack_bar';
import { show } from './show';

const SamplePage = () => (
  <div style={{ height: '100%', overflow: 'auto', paddingTop: 40 }} data-scrolls>
    <Button onClick={() => openPage(<SamplePage />, 'swipe')}>page</Button>
    <Button onClick={() => showSnackBar({ text: 'A short message' })}>message</Button>
    <Button onClick={() => openDialog(<SampleDialog />)}>dialog</Button>
    <div style={{ height: 1000 }} />
  </div>
);

const SampleDialog = () => (
  <PageDialog>
    <DialogTitle>A dialog</DialogTitle>
  </PageDialog>
);

show(<SamplePage />);
