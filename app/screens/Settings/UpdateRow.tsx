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

/** Looks for a newer version of the app. A browser always shows the newest. */
export const UpdateRow = observer(function UpdateRow({ navigation }: { navigation: Navigation }) {
  const [isLooking, setLooking] = useState(false);
  const [isOpen, setOpen] = useState(false);
  const [found, setFound] = useState<NewVersion | null>(null);
  if (deviceInfo.platform === 'web' || !storeVersions) return null;
  const look = async () => {
    setLooking(true);
    const newer = await checkForUpdate().catch(() => undefined);
    setLooking(false);
    if (newer) {
      setFound(newer);
      setOpen(true);
    } else if (newer === null) showToast(translations.check_for_update_message);
    else showToast(translations.check_for_update_failed, { kind: 'error' });
  };
  const goOn = (act: () => unknown) => () => {
    setOpen(false);
    act();
  };
  return (
    <>
      <Row
        emoji="✨"
        name={translations.check_for_update}
        state={fill(translations.version_now, { version: appVersion })}
        control={isLooking && <Spinner />}
        onPress={() => void (!isLooking && look())}
      />
      <AppUpdateModal
        visible={isOpen}
        appVersion={found?.version ?? ''}
        forcedUpgrade={false}
        onUpgrade={goOn(openStore)}
        onSuccess={goOn(() => pages.website && openPage(navigation, translations.whats_new, pages.website))}
        onCancel={() => setOpen(false)}
      />
    </>
  );
});
