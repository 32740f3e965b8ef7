import { observer } from 'mobx-react';
import { useState } from 'react';
import { Row } from '@/components/lists/Row';
import { Spinner } from '@/components/look/Spinner';
import type { Navigation } from '@/components/pages/navigation';
import { openPage } from '@/components/pages/openPage';
import { AppUpdateModal } from '@/components/sheets/notices';
import { showToast } from '@/components/sheets/Toast';
import { outsideServices } from '@/config/outsideServices';
import translations, { fill } from '@/i18n/translations';
import { deviceInfo } from '@/platform/deviceInfo';
import { appVersion } from '@/store/outside';
import { checkForUpdate, openStore, type NewVersion } from '@/store/ownApp';

const { pages, storeVersions } = outsideServices;

/** True on phones, if a service knows the newest version. Browsers always show the newest. */
export const canCheckForUpdate = (): boolean => deviceInfo.platform !== 'web' && !!storeVersions;

/** The row to look for a newer version of the app. */
export const UpdateRow = observer(function UpdateRow({ navigation }: { navigation: Navigation }) {
  const [isChecking, setChecking] = useState(false);
  const [isOpen, setOpen] = useState(false);
  const [newVersion, setNewVersion] = useState<NewVersion | null>(null);
  if (!canCheckForUpdate()) return null;
  /** Looks for a newer version in the app store, and offers it. Without one, shows a toast. */
  const check = async () => {
    setChecking(true);
    const newer = await checkForUpdate().catch(() => undefined);
    setChecking(false);
    if (newer) {
      setNewVersion(newer);
      setOpen(true);
    } else if (newer === null) showToast(translations.check_for_update_message);
    else showToast(translations.check_for_update_failed, { kind: 'error' });
  };
  const closeAnd = (act: () => unknown) => () => {
    setOpen(false);
    act();
  };
  return (
    <>
      <Row
        emoji="✨"
        name={translations.check_for_update}
        state={fill(translations.version_now, { version: appVersion })}
        control={isChecking && <Spinner />}
        onPress={() => void (!isChecking && check())}
      />
      <AppUpdateModal
        visible={isOpen}
        appVersion={newVersion?.version ?? ''}
        forcedUpgrade={false}
        onUpgrade={closeAnd(openStore)}
        onSuccess={closeAnd(
          () => pages.website && openPage(navigation, translations.whats_new, pages.website),
        )}
        onCancel={() => setOpen(false)}
      />
    </>
  );
});
