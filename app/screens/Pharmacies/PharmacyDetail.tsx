/*
 * Shows one pharmacy with its picture and address, rows for ordering, and a button that saves or
 * removes it. The record comes with the navigation or is looked up by id among the stored
 * pharmacies; if neither gives one, an empty page appears. Whether the pharmacy is saved is read
 * from GlobalStore, which this page asks to update when it opens.
 */
import { observer } from 'mobx-react';
import { useEffect } from 'react';
import { View } from 'react-native';
import { Avatar } from '@/components/pictures/Avatar';
import { TextButton } from '@/components/buttons/Button';
import { Card } from '@/components/look/Card';
import { EmptyState } from '@/components/lists/EmptyState';
import type { IconName } from '@/components/look/Icon';
import type { ScreenProps } from '@/components/pages/navigation';
import { openPage } from '@/components/pages/openPage';
import { Row } from '@/components/lists/Row';
import { Screen } from '@/components/pages/Screen';
import { AppText, HeaderText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { outsideServices } from '@/config/outsideServices';
import type { PharmacyRecord } from '@/domain/records/catalogueRecords';
import { sameId } from '@/domain/basics/same';
import translations, { fill, type TextKey } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { isSavedPharmacy, findStoredPharmacies } from './pharmacies';

const { pages } = outsideServices;

/**
 * The three rows differ only in icon and label, and all open the same order page. The text key is
 * also the React key, so it must not occur twice.
 */
const orderActions: [icon: IconName, text: TextKey][] = [
  ['note', 'pharmacy_fill'],
  ['refresh', 'pharmacy_refill'],
  ['forward', 'pharmacy_transfer'],
];

/** The page of a pharmacy, to order there or to save it as the user's own. */
function PharmacyDetail({ navigation, route }: ScreenProps<'PharmacyDetail'>) {
  const styles = useStyles();
  const { id, item } = route.params;
  // The record from the list wins. The lookup serves a page opened with an id alone, and gives
  // undefined if no list was ever stored or the id isn't in it.
  const pharmacy = item ?? findStoredPharmacies()?.find((candidate) => sameId(candidate.id, id));
  // The void matters: React would take a returned value for the cleanup function. The hook also
  // has to stay above the early return, so that every render calls the same hooks.
  useEffect(() => void GlobalStore.updatepharmaInfo(), []);
  if (!pharmacy) {
    return (
      <Screen back title={translations.mypharmacy}>
        <EmptyState emoji="⚕️" title={translations.placeholder_pharmacy_title} />
      </Screen>
    );
  }
  const { name, c_address, provider_img } = pharmacy;
  return (
    <Screen
      back
      title={name}
      actions={!GlobalStore.referral_code && <SavePharmacyButton pharmacy={pharmacy} />}
    >
      <Card padded style={styles.card}>
        <View style={styles.head}>
          <Avatar picture={provider_img} userId={pharmacy.id} userName={name} size={120} />
          <HeaderText type="sheetTitle" style={styles.words}>
            {fill(translations.pharmacy, { name })}
          </HeaderText>
          <AppText type="body" color="label" style={styles.words}>
            {c_address}
          </AppText>
        </View>
      </Card>
      {pages.pharmacyOrders !== '' && (
        <Card>
          {orderActions.map(([icon, text]) => (
            <Row
              key={text}
              icon={icon}
              name={translations[text]}
              onPress={() => openPage(navigation, name, pages.pharmacyOrders)}
            />
          ))}
        </Card>
      )}
    </Screen>
  );
}
export default observer(PharmacyDetail);

/** Saves the pharmacy as the user's own, in place of any other, or removes it. */
const SavePharmacyButton = observer(({ pharmacy }: { pharmacy: PharmacyRecord }) => {
  // The match is by name and address, not by id: of two branches with the same name, only the one
  // with the saved address offers to unsave. Passing null to savePharmacy stands for removing.
  const isSaved = isSavedPharmacy(pharmacy, GlobalStore.isPharmacySaved);
  return (
    <TextButton
      text={isSaved ? translations.unsave : translations.save}
      onPress={() => void GlobalStore.savePharmacy(isSaved ? null : pharmacy)}
    />
  );
});

const useStyles = themedStyles(({ space }) => ({
  card: { marginTop: space.xs },
  head: { alignItems: 'center', gap: space.s, paddingVertical: space.s },
  words: { textAlign: 'center' },
}));
