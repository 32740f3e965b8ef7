import { useState } from 'react';
import { Row } from '@/components/lists/Row';
import { Sheet } from '@/components/sheets/Sheet';
import { sheetFlow } from '@/components/sheets/SheetFlow';
import type { Navigate } from '@/domain/catalogues/route';
import translations from '@/i18n/translations';
import { contacts } from '@/platform/contacts';
import { ContactChoice, ContactSheets } from './ContactChoice';
import { inviteCaregiver } from './ways';

interface AddSheetProps {
  visible: boolean;
  onClose: () => void;
  navigation: { navigate: Navigate };
}

/** How somebody comes to the care team. */
export function AddSheet({ visible, onClose, navigation }: AddSheetProps) {
  const [choice] = useState(
    () =>
      new ContactChoice((selectedContact, selectedPhone) =>
        navigation.navigate('AddCaregiver', { selectedContact, selectedPhone }),
      ),
  );
  const goOn = (act: () => unknown) => () => {
    onClose();
    sheetFlow.afterwards(() => void act());
  };
  return (
    <>
      <Sheet visible={visible} onClose={onClose} title={translations.tovalune_username_or_email} flush>
        <Row
          icon="edit"
          name={translations.careteam_enter}
          state={translations.careteam_enter_about}
          onPress={goOn(() => navigation.navigate('AddCaregiver'))}
        />
        {contacts.isAvailable && (
          <Row icon="users" name={translations.careteam_pick_contact} onPress={goOn(choice.begin)} />
        )}
        <Row
          icon="share"
          name={translations.careteam_share_invitation}
          state={translations.careteam_share_about}
          onPress={goOn(inviteCaregiver)}
        />
      </Sheet>
      <ContactSheets choice={choice} />
    </>
  );
}
