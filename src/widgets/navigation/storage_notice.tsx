import { useStore } from '@nanostores/react';
import { type ReactNode, useEffect, useState } from 'react';
import { BackendType } from '../../backend/backend_type';
import { LocalSettings } from '../../backend/settings/local_settings';
import {
  isDialog,
  type StorageNotice as Notice,
  storageNotice,
  storageNoticeTexts,
} from '../../backend/storage_notice';
import { useTexts } from '../../l10n/use_texts';
import { lazyView, Optional } from './lazy_view';
import { pageStack } from './page_handle';
import { showSnackBar } from './snack_bar';
import { useInstallAdvice } from './use_install_advice';

const StorageDialog = lazyView(() => import('./storage_dialog').then(it => it.StorageDialog));

const READING_TIME = 10_000;

/** Tells the learner of trouble with saving: in passing, or with a dialog that stays until it is answered. */
export function StorageNotice() {
  const notice = useStore(storageNotice);
  const texts = useTexts();
  // A dialog that closes shows to its end what it said.
  const [dialog, setDialog] = useState<Notice>();
  if (notice && notice !== dialog && isDialog(notice)) setDialog(notice);

  // A newcomer has nothing to lose yet, and is welcomed first.
  const backend = useStore(LocalSettings.backend);
  const isNew = backend === BackendType.unset;
  // An account holds what this device can't.
  const isSavedElsewhere = notice?.kind === 'unavailable' && backend === BackendType.pocketBase;
  const isSetUp = useStore(LocalSettings.setupDone);
  const isHome = useStore(pageStack.entries).length === 0;
  const canWait = isNew || isSavedElsewhere || !(isSetUp || isHome);
  useEffect(() => {
    if (!notice || isDialog(notice) || canWait) return;
    const { title, message, action } = storageNoticeTexts(notice, texts);
    const run = () => void notice.action?.();
    showSnackBar({
      text: titled(title, message),
      action: action && notice.action ? { label: action, run } : undefined,
      duration: READING_TIME,
    });
    storageNotice.set(undefined);
  }, [notice, texts, canWait]);

  useInstallAdvice();
  return (
    <Optional attempt={dialog}>
      {dialog && <StorageDialog notice={dialog} open={notice === dialog} />}
    </Optional>
  );
}

const titled = (title: string, message: string): ReactNode => (
  <>
    <b>{title}</b>
    {`\n${message}`}
  </>
);
