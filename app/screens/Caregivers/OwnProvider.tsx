import { observer } from 'mobx-react';
import { useEffect } from 'react';
import { Row } from '@/components/lists/Row';
import { Card } from '@/components/look/Card';
import type { StackNavigation } from '@/components/pages/navigation';
import { openAccountPage } from '@/components/pages/openPage';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';

/** Who gave the person a care plan sees their journal, too, and is on no list of the care team. */
export const OwnProvider = observer(({ navigation }: { navigation: StackNavigation }) => {
  const provider = GlobalStore.referral_code;
  // The person may come back from ending it.
  useEffect(() => {
    if (!provider) return;
    return navigation.addListener('focus', () => void GlobalStore.performAutoLogin());
  }, [navigation, provider]);
  if (!provider) return null;
  return (
    <Card>
      <Row
        whole
        icon="heart"
        name={provider}
        state={translations.provider_follows}
        onPress={() => openAccountPage(navigation)}
      />
    </Card>
  );
});
