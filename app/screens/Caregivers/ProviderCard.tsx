import { observer } from 'mobx-react';
import { useEffect } from 'react';
import { Row } from '@/components/lists/Row';
import { Card } from '@/components/look/Card';
import type { StackNavigation } from '@/components/pages/navigation';
import { openAccountPage } from '@/components/pages/openPage';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';

/**
 * The healthcare provider who gave the user a care plan. They see the journal, too, but aren't in the
 * list of the care team.
 */
export const ProviderCard = observer(({ navigation }: { navigation: StackNavigation }) => {
  const provider = GlobalStore.referral_code;
  // The user may have removed the provider on the account page.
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
