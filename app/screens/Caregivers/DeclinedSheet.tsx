import { useState } from 'react';
import { Button } from '@/components/buttons/Button';
import { storeOrRestore } from '@/components/sheets/storeOrRestore';
import { Sheet } from '@/components/sheets/Sheet';
import { caregiverLabel, caregiverName, dependentName } from '@/domain/records/careTeam';
import type { CaregiverRecord } from '@/domain/records/records';
import translations from '@/i18n/translations';
import { removeCaregiver } from '@/store/careTeam';
import { acceptWithToast } from './DependentCard';
import { resendInvitation } from './memberActions';

interface DeclinedSheetProps {
  member: CaregiverRecord | null;
  /** True if the member has declined the user's invitation. False if the user has declined the member's. */
  isCaregiver: boolean;
  onClose: () => void;
}

/** The sheet for a declined invitation: invite the member again or accept them after all, or remove them. */
export function DeclinedSheet({ member, isCaregiver, onClose }: DeclinedSheetProps) {
  // Keep the texts while the sheet closes.
  const [shownMember, setShownMember] = useState(member);
  if (member && member !== shownMember) setShownMember(member);
  if (!shownMember) return null;
  const createHandler = (act: (member: CaregiverRecord) => Promise<void>) => async () => {
    await act(shownMember);
    onClose();
  };
  return (
    <Sheet
      visible={member !== null}
      onClose={onClose}
      title={isCaregiver ? caregiverName(shownMember) : dependentName(shownMember)}
      text={isCaregiver ? caregiverLabel(shownMember) : translations.you_declined}
      action={
        <>
          {isCaregiver ? (
            <Button text={translations.careteam_send_again} onPress={createHandler(resendInvitation)} />
          ) : (
            <Button text={translations.careteam_accept} onPress={createHandler(acceptWithToast)} />
          )}
          <Button kind="danger" text={translations.careteam_remove} onPress={createHandler(remove)} />
        </>
      }
    />
  );
}

const remove = async (member: CaregiverRecord): Promise<void> =>
  void (await storeOrRestore(removeCaregiver(member)));
