import { observer } from 'mobx-react';
import { useState } from 'react';
import { Row } from '@/components/lists/Row';
import { Icon } from '@/components/look/Icon';
import { Spinner } from '@/components/look/Spinner';
import { Tile } from '@/components/look/Tile';
import type { Navigation } from '@/components/pages/navigation';
import { useAnnounceChanges } from '@/components/look/useAnnounceChanges';
import translations from '@/i18n/translations';
import { appHooks } from '@/services/data';
import GlobalStore from '@/store/GlobalStore';
import { SyncNow } from './SyncNow';

/** The row to send and fetch everything now. Shows the result as its second line. */
export const SyncRow = observer(function SyncRow({ navigation }: { navigation: Navigation }) {
  const [sync] = useState(() => new SyncNow());
  useAnnounceChanges(sync.ending ? sync.text : '');
  /** Syncs. If the login has expired, asks whether to sign in again, and then opens the login. */
  const start = async () => {
    await sync.start();
    if (!sync.mustSignIn) return;
    const words = { title: translations.session_expired, yes: translations.signin, no: translations.not_now };
    if (await appHooks.ask(translations.sign_in_again, words))
      await GlobalStore.performLogout({ navigation });
  };
  return (
    <Row
      whole
      tile={
        <Tile>
          {sync.isRunning ? <Spinner delay={0} /> : <Icon name="refresh" size={22} color="accent" />}
        </Tile>
      }
      name={translations.sync_app_server}
      state={sync.text}
      onPress={() => void start()}
    />
  );
});
