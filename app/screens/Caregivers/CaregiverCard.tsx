import { observer } from 'mobx-react';
import { View } from 'react-native';
import { SmallButton } from '@/components/buttons/SmallButton';
import { Row } from '@/components/lists/Row';
import { AppText } from '@/components/look/texts';
import { CaregiverAvatar } from '@/components/pictures/CaregiverAvatar';
import { call, showDirections } from '@/components/sheets/contact';
import {
  caregiverLabel,
  caregiverName,
  hasAccount,
  inviteState,
  phoneNumbersOf,
  describeSharing,
} from '@/domain/records/careTeam';
import type { CaregiverRecord } from '@/domain/records/records';
import translations, { fill } from '@/i18n/translations';
import { isAccessWaiting } from '@/store/careTeam';
import { RowFooter } from './RowFooter';
import { useShowsWaiting } from './useShowsWaiting';

interface CaregiverCardProps {
  caregiver: CaregiverRecord;
  onPress: () => void;
}

/** Returns what the caregiver can see. `isWaiting` is true if changed permissions aren't sent yet. */
function accessText(caregiver: CaregiverRecord, isWaiting: boolean): string {
  if (!hasAccount(caregiver)) return fill(translations.caregiver_sees, { what: translations.shared_nothing });
  if (isWaiting) return fill(translations.access_waits, { name: caregiverName(caregiver) });
  return fill(translations.caregiver_sees, { what: describeSharing(caregiver) });
}

/** The card of a caregiver: what they may see, and buttons to call or visit them. */
export const CaregiverCard = observer(({ caregiver, onPress }: CaregiverCardProps) => {
  const isWaiting = useShowsWaiting(isAccessWaiting(caregiver));
  const isApproved = inviteState(caregiver) === 'approved';
  const address = String(caregiver.address ?? '').trim();
  const phones = phoneNumbersOf(caregiver);
  return (
    <View>
      <Row
        tile={<CaregiverAvatar id={caregiver.avatar} />}
        name={caregiverName(caregiver)}
        nameLines={2}
        state={caregiverLabel(caregiver)}
        detail={isApproved ? accessText(caregiver, isWaiting) : undefined}
        onPress={onPress}
      />
      {isApproved && (
        <RowFooter>
          {phones.map(({ field, name, number }) => (
            <SmallButton
              key={field}
              icon="phone"
              text={number}
              label={`${translations.profile_call}: ${number}, ${translations[name]}`}
              onPress={() => void call(number)}
            />
          ))}
          {address !== '' && (
            <SmallButton
              icon="place"
              text={address}
              label={`${translations.profile_map}: ${address}`}
              onPress={() => void showDirections(address)}
            />
          )}
          {phones.length === 0 && address === '' && (
            <AppText type="note">{translations.no_contact_information}</AppText>
          )}
        </RowFooter>
      )}
    </View>
  );
});
