/*
 * Offers a group of radio rows, the user first and then the people from lookedAfter. The choice is
 * kept by the caller: it comes in as chosen and goes out through onChoose, with null standing for
 * the user.
 */
import { observer } from 'mobx-react';
import { View } from 'react-native';
import { Avatar } from '@/components/pictures/Avatar';
import { PersonPicture } from '@/components/pictures/PersonPicture';
import { Row } from '@/components/lists/Row';
import { AppText } from '@/components/look/texts';
import { Sheet } from '@/components/sheets/Sheet';
import { dependentName } from '@/domain/records/careTeam';
import type { Id } from '@/domain/records/records';
import { sameId } from '@/domain/basics/same';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { lookedAfter } from './people';

interface PersonSheetProps {
  visible: boolean;
  /** Null for the person themselves. */
  chosen: Id | null;
  /**
   * A press on a row calls only this and not onClose, so the caller decides whether a choice also
   * closes the sheet.
   */
  onChoose: (dependentId: Id | null) => void;
  onClose: () => void;
}

/** Asks whom a care plan is for: the person, or somebody whom they look after. */
export const PersonSheet = observer(({ visible, chosen, onChoose, onClose }: PersonSheetProps) => {
  const { userAvatar, user_id, user_name } = GlobalStore;
  // If this is empty, the user's own row is the only choice. With 7 as chosen, the own row is
  // unmarked and the person with id 7 is marked; an id that is not among these people leaves every
  // row unmarked.
  const others = lookedAfter();
  return (
    <Sheet visible={visible} onClose={onClose} title={translations.selectdependent} flush>
      <View role="radiogroup">
        <Row
          name={translations.my_self}
          tile={<Avatar picture={userAvatar} userId={user_id} userName={user_name} />}
          choice={!chosen}
          onPress={() => onChoose(null)}
        />
        {others.map((person) => (
          <Row
            key={person.id}
            name={dependentName(person)}
            tile={<PersonPicture person={person} />}
            choice={sameId(person.id, chosen)}
            onPress={() => onChoose(person.id)}
          />
        ))}
      </View>
      <AppText type="note" style={{ padding: 16 }}>
        {translations.plan_person_missing}
      </AppText>
    </Sheet>
  );
});
