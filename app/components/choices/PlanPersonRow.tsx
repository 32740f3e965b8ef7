import { observer } from 'mobx-react';
import { useState } from 'react';
import { View } from 'react-native';
import { noAccountId } from '@/domain/plans/persons';
import { dependentName } from '@/domain/records/careTeam';
import type { Id } from '@/domain/records/records';
import { sameId } from '@/domain/basics/same';
import translations, { fill } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { Row } from '../lists/Row';
import { Avatar } from '../pictures/Avatar';
import { PersonPicture } from '../pictures/PersonPicture';
import { PersonIcon } from '../pictures/PersonIcon';
import { Sheet } from '../sheets/Sheet';
import { peopleCaredFor, findPersonCaredFor } from './planPeople';

interface PlanPersonProps {
  /** The plan's `dependent_id`. Null for the user themselves. */
  chosen: Id | null;
  onChoose: (dependentId: Id | null) => void;
  isPublic?: boolean;
}

/**
 * A row to choose for whom a care plan is: the user, a person they care for, or somebody without an account,
 * such as a baby.
 */
export const PlanPersonRow = observer(({ chosen, onChoose, isPublic }: PlanPersonProps) => {
  const [isOpen, setOpen] = useState(false);
  const person = findPersonCaredFor(chosen);
  return (
    <>
      <Row
        icon="user"
        name={translations.selectdependent}
        state={planPersonName(chosen)}
        detail={
          person && !isPublic
            ? fill(translations.record_only_yours, { name: dependentName(person) })
            : undefined
        }
        onPress={() => setOpen(true)}
      />
      <Sheet visible={isOpen} onClose={() => setOpen(false)} title={translations.selectdependent} flush>
        <PlanPersonList
          chosen={chosen}
          onChoose={(dependentId) => {
            setOpen(false);
            onChoose(dependentId);
          }}
        />
      </Sheet>
    </>
  );
});

interface PlanPersonsProps {
  /** Undefined while nothing is chosen. */
  chosen?: Id | null;
  onChoose: (dependentId: Id | null) => void;
}

/** The list of people for whom a care plan can be. */
export const PlanPersonList = observer(({ chosen, onChoose }: PlanPersonsProps) => {
  const { userAvatar, user_id, user_name } = GlobalStore;
  return (
    <View role="radiogroup" aria-label={translations.selectdependent}>
      <Row
        name={translations.my_self}
        tile={<Avatar picture={userAvatar} userId={user_id} userName={user_name} />}
        choice={chosen !== undefined && !chosen}
        onPress={() => onChoose(null)}
      />
      {peopleCaredFor().map((person) => (
        <Row
          key={person.id}
          name={dependentName(person)}
          tile={<PersonPicture person={person} />}
          choice={sameId(person.id, chosen)}
          onPress={() => onChoose(person.id)}
        />
      ))}
      <Row
        name={translations.person_other}
        tile={<PersonIcon icon="user" />}
        choice={sameId(chosen, noAccountId)}
        onPress={() => onChoose(noAccountId)}
      />
    </View>
  );
});

/** Returns the person's name. People who have left the care team have none here, but their plans remain. */
export function planPersonName(dependentId: Id | null): string {
  if (!dependentId) return translations.my_self;
  if (sameId(dependentId, noAccountId)) return translations.person_other;
  const person = findPersonCaredFor(dependentId);
  return person ? dependentName(person) : translations.somebody;
}
