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
import { BelowWords } from './BelowWords';
import { useUnsent } from './useUnsent';

interface CaregiverCardProps {
  caregiver: CaregiverRecord;
  onPress: () => void;
}

/** `waits`: the service doesn't know yet what the person has changed. */
function seesText(caregiver: CaregiverRecord, waits: boolean): string {
  if (!hasAccount(caregiver)) return fill(translations.caregiver_sees, { what: translations.shared_nothing });
  if (waits) return fill(translations.access_waits, { name: caregiverName(caregiver) });
  return fill(translations.caregiver_sees, { what: describeSharing(caregiver) });
}

/** Somebody who looks after the person: what they may see, and how they are reached. */
export const CaregiverCard = observer(({ caregiver, onPress }: CaregiverCardProps) => {
  const waits = useUnsent(isAccessWaiting(caregiver));
  const isIn = inviteState(caregiver) === 'approved';
  const address = String(caregiver.address ?? '').trim();
  const phones = phoneNumbersOf(caregiver);
  return (
    <View>
      <Row
        tile={<CaregiverAvatar id={caregiver.avatar} />}
        name={caregiverName(caregiver)}
        nameLines={2}
        state={caregiverLabel(caregiver)}
        detail={isIn ? seesText(caregiver, waits) : undefined}
        onPress={onPress}
      />
      {isIn && (
        <BelowWords>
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
        </BelowWords>
      )}
    </View>
  );
});
