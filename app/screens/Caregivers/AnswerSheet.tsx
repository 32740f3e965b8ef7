import { useState } from 'react';
import { Button } from '@/components/buttons/Button';
import { storeOrRestore } from '@/components/sheets/storeOrRestore';
import { Sheet } from '@/components/sheets/Sheet';
import { caregiverLabel, caregiverName, dependentName } from '@/domain/records/careTeam';
import type { CaregiverRecord } from '@/domain/records/records';
import translations from '@/i18n/translations';
import { removeCaregiver } from '@/store/careTeam';
import { accept } from './DependentCard';
import { sendAgain } from './ways';

interface AnswerSheetProps {
  member: CaregiverRecord | null;
  /** They were asked by the person; otherwise the person has declined them. */
  isCaregiver: boolean;
  onClose: () => void;
}

/** What can be done after a no: ask again, or let them go. */
export function AnswerSheet({ member, isCaregiver, onClose }: AnswerSheetProps) {
  // Its words stay while it goes down.
  const [last, setLast] = useState(member);
  if (member && member !== last) setLast(member);
  if (!last) return null;
  const once = (act: (member: CaregiverRecord) => Promise<void>) => async () => {
    await act(last);
    onClose();
  };
  return (
    <Sheet
      visible={member !== null}
      onClose={onClose}
      title={isCaregiver ? caregiverName(last) : dependentName(last)}
      text={isCaregiver ? caregiverLabel(last) : translations.you_declined}
      action={
        <>
          {isCaregiver ? (
            <Button text={translations.careteam_send_again} onPress={once(sendAgain)} />
          ) : (
            <Button text={translations.careteam_accept} onPress={once(accept)} />
          )}
          <Button kind="danger" text={translations.careteam_remove} onPress={once(remove)} />
        </>
      }
    />
  );
}

const remove = async (member: CaregiverRecord): Promise<void> =>
  void (await storeOrRestore(removeCaregiver(member)));
