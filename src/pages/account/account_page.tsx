import BackupRounded from '@mui/icons-material/BackupRounded';
import BugReportRounded from '@mui/icons-material/BugReportRounded';
import CloudUploadRounded from '@mui/icons-material/CloudUploadRounded';
import DeleteRounded from '@mui/icons-material/DeleteRounded';
import RestartAltRounded from '@mui/icons-material/RestartAltRounded';
import { useStore } from '@nanostores/react';
import { Fragment, useCallback, useEffect, useState } from 'react';
import { BackendType } from '../../backend/backend_type';
import { accountClient, hasAccounts } from '../../backend/client/account';
import { isAccountClient } from '../../backend/client/account_client';
import { BackendClient } from '../../backend/client/backend_client';
import { LocalClient, LocalDataStatus } from '../../backend/client/local_client';
import { LocalSettings } from '../../backend/settings/local_settings';
import { useTexts } from '../../l10n/use_texts';
import { GroupCard } from '../../widgets/layout/group_card';
import { openDialog, usePage } from '../../widgets/navigation/navigator';
import { SettingButton } from '../../widgets/settings/setting_button';
import { SettingInfo } from '../../widgets/settings/setting_info';
import { SettingSwitch } from '../../widgets/settings/setting_switch';
import { SettingsListPage } from '../../widgets/settings/settings_list_page';
import styles from './account.module.css';
import { AccountWarningDialog } from './account_warning_dialog';
import { SignInIcon } from './sign_in_icon';
import { signOut } from './sign_out';
import { TransferResult, transferLocalData } from './transfer';
import { countDelayedChanges, useUnsent } from './unsent';

/** Page with the learner's email address and the actions for their account and data. */
export function AccountPage() {
  const texts = useTexts();
  const client = useStore(BackendClient.instance);
  const email = client?.getEmailOrApple();
  const unsent = useUnsent(isAccountClient(client) ? client : undefined);
  const crashReports = (
    <SettingSwitch
      icon={<BugReportRounded />}
      title={texts.pageSettingsConsentCrash}
      setting={LocalSettings.consentCrashReport}
    />
  );
  return (
    <SettingsListPage title={texts.pageSettingsAccount}>
      {email === undefined ? (
        <GroupCard dividers>
          {hasAccounts && <SignInRow />}
          {crashReports}
        </GroupCard>
      ) : (
        <>
          <GroupCard title={texts.pageSettingsAccount} dividers>
            <SettingInfo text={<Address>{email}</Address>} />
            {unsent > 0 && (
              <SettingInfo icon={<CloudUploadRounded />} text={texts.pageSettingsUnsent(unsent)} />
            )}
            <SignInRow />
          </GroupCard>
          <GroupCard title={texts.pageSettingsData} dividers>
            {crashReports}
            <DataRows />
          </GroupCard>
        </>
      )}
    </SettingsListPage>
  );
}

/** Email address that can wrap after "@" and after each dot. */
const Address = ({ children }: { children: string }) => (
  <bdi className={styles.address}>
    {children.match(/[^@.]*[@.]?/g)?.map((part, index) => (
      <Fragment key={index}>
        {part}
        <wbr />
      </Fragment>
    ))}
  </bdi>
);

/** Settings row "Login" or "Logout". Both open the login page. */
function SignInRow() {
  const texts = useTexts();
  const isSignedIn = useStore(LocalSettings.backend) === BackendType.pocketBase;
  return (
    <SettingButton
      icon={<SignInIcon isSignedIn={isSignedIn} />}
      title={isSignedIn ? texts.pageSettingsLogout : texts.pageSettingsLogin}
      chevron
      onTap={signOut}
    />
  );
}

function DataRows() {
  const texts = useTexts();
  const page = usePage();
  const [hasLocalData, setHasLocalData] = useState(false);
  const look = useCallback(async () => {
    setHasLocalData((await LocalClient.instance.dataStatus()) !== LocalDataStatus.noData);
  }, []);
  useEffect(() => void look(), [look]);

  const transfer = async () => {
    if (!(await openDialog(<AccountWarningDialog type="transfer" />))) return;
    const client = await accountClient();
    const succeeded = await transferLocalData(client);
    const isSent = (await countDelayedChanges(client)) === 0;
    if (!page.isOpen) return;
    await look();
    void openDialog(<TransferResult succeeded={succeeded} isSent={isSent} />);
  };
  const leave = async (type: 'reset' | 'delete') => {
    if (!(await openDialog(<AccountWarningDialog type={type} />))) return;
    BackendClient.instance.value?.logout({ isDelete: type === 'delete', isReset: type === 'reset' });
  };
  return (
    <>
      {hasLocalData && (
        <SettingButton
          icon={<BackupRounded />}
          title={texts.pageSettingsTransferLocal}
          chevron
          onTap={() => void transfer()}
        />
      )}
      <SettingButton
        icon={<RestartAltRounded />}
        title={texts.pageSettingsResetAccount}
        textColor="var(--mui-palette-error-main)"
        chevron
        onTap={() => void leave('reset')}
      />
      <SettingButton
        icon={<DeleteRounded />}
        title={texts.pageSettingsDeleteAccount}
        textColor="var(--mui-palette-error-contrastText)"
        background="var(--mui-palette-error-main)"
        chevron
        onTap={() => void leave('delete')}
      />
    </>
  );
}
