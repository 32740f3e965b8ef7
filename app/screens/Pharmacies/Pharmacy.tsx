/*
 * Shows the partner pharmacies with a search, and leads from each to its own page. A PharmacyList
 * made for this page holds the search text and the loading state, while the pharmacies come from
 * the stored records or, until these exist, from the previous screen. Loading only refreshes the
 * store; the observer then renders what the list's getters find there. Inviting a pharmacy goes
 * through the mail app, with a page or a message as the way out.
 */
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
import { isSavedPharmacy, PharmacyList } from './pharmacies';

const { pages } = outsideServices;

/** The list of partner pharmacies, with a button to invite another one. */
function Pharmacy({ navigation, route }: ScreenProps<'Pharmacy'>) {
  // The initializer runs on the first render only, so the search text survives later renders.
  // Route data that changes afterwards is not picked up.
  const [list] = useState(() => new PharmacyList(route.params?.data));
  const { pharmacies, found, searchText, isLoading } = list;
  // Passes a count only while there is search text, so the full list gives null instead of its
  // length.
  useAnnounceCount(searchText ? found.length : null);
  // The saved pharmacy is needed for the badge, the list for the rows. Neither is awaited, and a
  // failed first load shows no message; only a retry by the user does.
  useEffect(() => {
    void GlobalStore.updatepharmaInfo();
    void list.load();
  }, [list]);

  // Belongs to the button of the empty page. An answer needs no further step, since the list reads
  // the stored records itself. Being offline gets its own message, and any other outcome the
  // general one.
  const retry = async () => {
    const outcome = await list.load();
    if (outcome === 'answered') return;
    const isOffline = outcome === 'offline';
    const problem = isOffline ? translations.connect_to_the_internet : translations.retrieving_pharmacy;
    showToast(problem, { kind: 'error' });
  };

  // The search bar depends on all pharmacies, not on those found: with 12 pharmacies and no match
  // it must stay, so that the user can change the text. Without any pharmacies, the page shows
  // either the skeleton or the empty state with the retry button, depending on isLoading.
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
      {pharmacies.length > 0 && (
        <SearchBar
          value={searchText}
          placeHolder={translations.search_pharmacy}
          onChangeText={list.setSearchText}
        />
      )}
      {found.length > 0 && (
        <Card>
          {found.map((pharmacy) => (
            <PharmacyRow key={pharmacy.id} pharmacy={pharmacy} navigation={navigation} />
          ))}
        </Card>
      )}
      {pharmacies.length > 0 && found.length === 0 && (
        <EmptyState
          emoji="🔎"
          title={fill(translations.nothing_found, { text: searchText.trim() })}
          subTitle={translations.nothing_found_hint}
        />
      )}
      {pharmacies.length === 0 && isLoading && <SkeletonRows count={4} />}
      {pharmacies.length === 0 && !isLoading && (
        <EmptyState
          emoji="⚕️"
          title={translations.placeholder_pharmacy_title}
          subTitle={translations.placeholder_pharmacy_subtitle}
          btnText={translations.placeholder_pharmacy_btnText}
          btnPress={() => void retry()}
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

/**
 * An observer of its own, because it reads the saved pharmacy itself to set the badge. It passes
 * the whole record along with the id, so the next page can show it without a lookup.
 */
const PharmacyRow = observer(({ pharmacy, navigation }: PharmacyRowProps) => {
  const { id, name, c_address, provider_img } = pharmacy;
  return (
    <Row
      tile={<Avatar picture={provider_img} userId={id} userName={name} />}
      name={name}
      state={c_address}
      badge={isSavedPharmacy(pharmacy, GlobalStore.isPharmacySaved) ? translations.pharmacy_own : undefined}
      onPress={() => navigation.navigate('PharmacyDetail', { id, item: pharmacy })}
    />
  );
});

/**
 * Opens a mail that invites the user's pharmacy, which they send themselves. Without a mail app, opens
 * the community page.
 */
async function invitePharmacy(navigation: Navigation): Promise<void> {
  const mailLink = createMailLink({
    to: translations.pharmacy_email_to,
    cc: pages.partnershipMailbox,
    subject: translations.pharmacy_email_subject,
    body: fill(translations.pharmacy_email_body, { link: pages.pharmacyPartners }),
  });
  // A truthy result means that the mail link was opened, and ends the function here. Otherwise
  // exactly one of the two ways below is taken: the community page if the config has one, else the
  // error message.
  if (await openAddress(mailLink)) return;
  if (pages.community) openPage(navigation, translations.community, pages.community);
  else showToast(translations.no_mail_app, { kind: 'error' });
}
