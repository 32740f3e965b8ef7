/*
 * Offers the ways to add a caregiver, and starts the chosen one after the sheet has closed.
 * Picking a contact goes through a `ContactChoice`, which ends by opening the form with the
 * contact and phone number. Its sheets are drawn beside this one, not inside it, so they can show
 * after this sheet has closed.
 */
import { useState } from 'react';
import { Row } from '@/components/lists/Row';
import { Sheet } from '@/components/sheets/Sheet';
import { sheetFlow } from '@/components/sheets/SheetFlow';
import type { Navigate } from '@/domain/catalogues/route';
import translations from '@/i18n/translations';
import { contacts } from '@/platform/contacts';
import { ContactChoice, ContactSheets } from './ContactChoice';
import { inviteCaregiver } from './memberActions';

interface AddCaregiverSheetProps {
  visible: boolean;
  onClose: () => void;
  navigation: { navigate: Navigate };
}

/** The sheet to add a caregiver: by a form, from the phone's contacts, or by sharing an invitation. */
export function AddCaregiverSheet({ visible, onClose, navigation }: AddCaregiverSheetProps) {
  // Kept in state, so that the row's `pickContact` and `ContactSheets` work on the same choice
  // across renders. It keeps the `navigation` of the first render.
  const [choice] = useState(
    () =>
      new ContactChoice((selectedContact, selectedPhone) =>
        navigation.navigate('AddCaregiver', { selectedContact, selectedPhone }),
      ),
  );
  /** Returns a handler that closes the sheet, and calls `act` once it has closed. */
  const closeAnd = (act: () => unknown) => () => {
    // Nothing waits for the result of `act`, so an action has to deal with its own errors.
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
          onPress={closeAnd(() => navigation.navigate('AddCaregiver'))}
        />
        {contacts.isAvailable && (
          <Row
            icon="users"
            name={translations.careteam_pick_contact}
            onPress={closeAnd(choice.pickContact)}
          />
        )}
        <Row
          icon="share"
          name={translations.careteam_share_invitation}
          state={translations.careteam_share_about}
          onPress={closeAnd(inviteCaregiver)}
        />
      </Sheet>
      <ContactSheets choice={choice} />
    </>
  );
}
