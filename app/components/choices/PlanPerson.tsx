import { observer } from 'mobx-react';
import { useState } from 'react';
import { View } from 'react-native';
import { withoutAccount } from '@/domain/plans/persons';
import { dependentName } from '@/domain/records/careTeam';
import type { Id } from '@/domain/records/records';
import { sameId } from '@/domain/basics/same';
import translations, { fill } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { Row } from '../lists/Row';
import { Avatar } from '../pictures/Avatar';
import { PersonPicture } from '../pictures/PersonPicture';
import { PersonSign } from '../pictures/PersonSign';
import { Sheet } from '../sheets/Sheet';
import { lookedAfter, personOf } from './planPeople';

interface PlanPersonProps {
  /** As a plan's `dependent_id`; null for the person themselves. */
  chosen: Id | null;
  onChoose: (dependentId: Id | null) => void;
  isPublic?: boolean;
}

/** Whom a care plan is for: the person, somebody whom they look after, or anybody else, such as their baby. A row of a card. */
export const PlanPerson = observer(({ chosen, onChoose, isPublic }: PlanPersonProps) => {
  const [isOpen, setOpen] = useState(false);
  const person = personOf(chosen);
  return (
    <>
      <Row
        icon="user"
        name={translations.selectdependent}
        state={whomText(chosen)}
        detail={
          person && !isPublic
            ? fill(translations.record_only_yours, { name: dependentName(person) })
            : undefined
        }
        onPress={() => setOpen(true)}
      />
      <Sheet visible={isOpen} onClose={() => setOpen(false)} title={translations.selectdependent} flush>
        <PlanPersons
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
  /** Without it, nobody has answered yet. */
  chosen?: Id | null;
  onChoose: (dependentId: Id | null) => void;
}

/** All whom a care plan can be for. One touch answers. */
export const PlanPersons = observer(({ chosen, onChoose }: PlanPersonsProps) => {
  const { userAvatar, user_id, user_name } = GlobalStore;
  return (
    <View role="radiogroup" aria-label={translations.selectdependent}>
      <Row
        name={translations.my_self}
        tile={<Avatar picture={userAvatar} userId={user_id} userName={user_name} />}
        choice={chosen !== undefined && !chosen}
        onPress={() => onChoose(null)}
      />
      {lookedAfter().map((one) => (
        <Row
          key={one.id}
          name={dependentName(one)}
          tile={<PersonPicture person={one} />}
          choice={sameId(one.id, chosen)}
          onPress={() => onChoose(one.id)}
        />
      ))}
      <Row
        name={translations.person_other}
        tile={<PersonSign icon="user" />}
        choice={sameId(chosen, withoutAccount)}
        onPress={() => onChoose(withoutAccount)}
      />
    </View>
  );
});

/** Somebody who has left the care team has no name here; the plan is theirs all the same. */
export function whomText(dependentId: Id | null): string {
  if (!dependentId) return translations.my_self;
  if (sameId(dependentId, withoutAccount)) return translations.person_other;
  const person = personOf(dependentId);
  return person ? dependentName(person) : translations.somebody;
}
