/*
 * Lists a doctor page for all users and partner pages for users in certain countries. The entries
 * are fixed when the module loads, while the country and the texts are read during render, so the
 * observer can follow a change of country. Each row opens its address through `openPage`.
 */
import { observer } from 'mobx-react';
import { Row } from '@/components/lists/Row';
import { Card } from '@/components/look/Card';
import type { ScreenProps } from '@/components/pages/navigation';
import { openPage } from '@/components/pages/openPage';
import { Screen } from '@/components/pages/Screen';
import { buildConstants } from '@/config/buildConstants';
import { outsideServices } from '@/config/outsideServices';
import translations, { type TextKey } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';

interface Provider {
  /**
   * A key instead of the text, because the entries are built once at import; the row looks up the
   * words at render.
   */
  name: TextKey;
  emoji: string;
  page: string;
}

const doctor: Provider = {
  name: 'speackwithadoctor',
  emoji: '🩺',
  page: `${buildConstants.BASE_API_URL}pages/visit-doc`,
};

const { therapist, counsellor, couples } = outsideServices.pages;

/** Partners pay for referred users, which their rows disclose. No data about the user is sent to them. */
const partners: Provider[] = [
  { name: 'speackwithatherapist', emoji: '🛋️', page: therapist },
  { name: 'speackwithacounsellor', emoji: '💬', page: counsellor },
  { name: 'couple_counselling', emoji: '💞', page: couples },
];
/**
 * Compared with the `country` field of the stored country. While no country is known, the partner
 * rows stay hidden.
 */
const partnerCountries = ['PK', 'US', 'CA'];

/** True if the partners accept users from this country. */
const hasPartners = (): boolean => partnerCountries.includes(GlobalStore.country?.country ?? '');

/** Links to doctors, therapists and counsellors. */
export default observer(function SpeakToScreen({ navigation }: ScreenProps<'SpeakToScreen'>) {
  // The doctor's row passes no `state`, so only the partners' rows carry the disclosure.
  const renderRow = ({ name, emoji, page }: Provider, state?: string) => (
    <Row
      key={name}
      emoji={emoji}
      name={translations[name]}
      state={state}
      onPress={() => openPage(navigation, translations[name], page)}
    />
  );
  return (
    <Screen back title={translations.find_provider}>
      <Card>
        {renderRow(doctor)}
        {hasPartners() &&
          partners
            .filter(({ page }) => page)
            .map((partner) => renderRow(partner, translations.partner_offer))}
      </Card>
    </Screen>
  );
});
