import ArrowBackRounded from '@mui/icons-material/ArrowBackRounded';
import IconButton from '@mui/material/IconButton';
import { useTexts } from '../../l10n/use_texts';
import icons from '../icons/mirrored.module.css';
import { usePage } from './page_handle';

/** Button that goes back from the page that contains the button. */
export function BackButton() {
  const page = usePage();
  return (
    <IconButton color="inherit" aria-label={useTexts().back} data-back onClick={() => page.leave()}>
      <ArrowBackRounded className={icons.mirrored} />
    </IconButton>
  );
}
