import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { Avatar } from '@/components/pictures/Avatar';
import { Button } from '@/components/buttons/Button';
import { Card } from '@/components/look/Card';
import { EmptyState } from '@/components/lists/EmptyState';
import type { Navigation, ScreenProps } from '@/components/pages/navigation';
import { openPage } from '@/components/pages/openPage';
import { Row } from '@/components/lists/Row';
import { Screen } from '@/components/pages/Screen';
import { SearchBar } from '@/components/fields/SearchBar';
import { SkeletonRows } from '@/components/look/Skeleton';
import { showToast } from '@/components/sheets/Toast';
import { useAnnounceCount } from '@/components/fields/useAnnounceCount';
import { outsideServices } from '@/config/outsideServices';
import type { PharmacyRecord } from '@/domain/records/catalogueRecords';
import { createMailLink } from '@/domain/catalogues/pharmacies';
import translations, { fill } from '@/i18n/translations';
import { openAddress } from '@/platform/openAddress';
import GlobalStore from '@/store/GlobalStore';
import { isOwn, PharmacyList } from './pharmacies';

const { pages } = outsideServices;

/** The partner pharmacies: to find one's own, or to invite it. */
function Pharmacy({ navigation, route }: ScreenProps<'Pharmacy'>) {
  const [list] = useState(() => new PharmacyList(route.params?.data));
  const { all, found, text, isLoading } = list;
  useAnnounceCount(text ? found.length : null);
  useEffect(() => {
    void GlobalStore.updatepharmaInfo();
    void list.load();
  }, [list]);

  const load = async () => {
    const outcome = await list.load();
    if (outcome === 'answered') return;
    const isOffline = outcome === 'offline';
    const why = isOffline ? translations.connect_to_the_internet : translations.retrieving_pharmacy;
    showToast(why, { kind: 'error' });
  };

  return (
    <Screen
      back
      title={translations.mypharmacy}
      action={
        pages.pharmacyPartners !== '' && (
          <Button
            kind="quiet"
            icon="mail"
            text={translations.requestPharmacy}
            onPress={() => invitePharmacy(navigation)}
          />
        )
      }
    >
      {all.length > 0 && (
        <SearchBar value={text} placeHolder={translations.search_pharmacy} onChangeText={list.search} />
      )}
      {found.length > 0 && (
        <Card>
          {found.map((pharmacy) => (
            <PharmacyRow key={pharmacy.id} pharmacy={pharmacy} navigation={navigation} />
          ))}
        </Card>
      )}
      {all.length > 0 && found.length === 0 && (
        <EmptyState
          emoji="🔎"
          title={fill(translations.nothing_found, { text: text.trim() })}
          subTitle={translations.nothing_found_hint}
        />
      )}
      {all.length === 0 && isLoading && <SkeletonRows count={4} />}
      {all.length === 0 && !isLoading && (
        <EmptyState
          emoji="⚕️"
          title={translations.placeholder_pharmacy_title}
          subTitle={translations.placeholder_pharmacy_subtitle}
          btnText={translations.placeholder_pharmacy_btnText}
          btnPress={() => void load()}
        />
      )}
    </Screen>
  );
}
export default observer(Pharmacy);

interface PharmacyRowProps {
  pharmacy: PharmacyRecord;
  navigation: Navigation;
}

const PharmacyRow = observer(({ pharmacy, navigation }: PharmacyRowProps) => {
  const { id, name, c_address, provider_img } = pharmacy;
  return (
    <Row
      tile={<Avatar picture={provider_img} userId={id} userName={name} />}
      name={name}
      state={c_address}
      badge={isOwn(pharmacy, GlobalStore.isPharmacySaved) ? translations.pharmacy_own : undefined}
      onPress={() => navigation.navigate('PharmacyDetail', { id, item: pharmacy })}
    />
  );
});

/** Opens a letter to the person's pharmacy, which they send themselves. Without a mail app, the community may help. */
async function invitePharmacy(navigation: Navigation): Promise<void> {
  const letter = createMailLink({
    to: translations.pharmacy_email_to,
    cc: pages.partnershipMailbox,
    subject: translations.pharmacy_email_subject,
    body: fill(translations.pharmacy_email_body, { link: pages.pharmacyPartners }),
  });
  if (await openAddress(letter)) return;
  if (pages.community) openPage(navigation, translations.community, pages.community);
  else showToast(translations.no_mail_app, { kind: 'error' });
}
