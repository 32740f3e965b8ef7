/*
 * Draws a row that names the treated symptom and opens a sheet with one radio row for each
 * symptom, after one for none. The choice isn't kept here: it is looked up from the draft's
 * symp_id in each render, and a tap writes the new id back through the draft. Only whether the
 * sheet is open is local state.
 */
import { observer } from 'mobx-react';
import { useState } from 'react';
import { View } from 'react-native';
import type { ItemDraft } from '@/components/planItem/ItemDraft';
import { ItemTile } from '@/components/pictures/ItemTile';
import { Row } from '@/components/lists/Row';
import { Sheet } from '@/components/sheets/Sheet';
import { displayName } from '@/domain/catalogues/displayName';
import type { ItemRow } from '@/domain/planItems/itemForms';
import { listedItems, recordName } from '@/domain/planItems/listedItems';
import { sameId } from '@/domain/basics/same';
import translations from '@/i18n/translations';
import { records } from '@/store/records';

/**
 * The symptom that the medication treats: one of the plan's, or none. Hidden if the plan has no
 * symptoms.
 */
export const TreatedSymptomRow = observer(({ draft }: { draft: ItemDraft }) => {
  const [isOpen, setOpen] = useState(false);
  const symptoms = listedItems(records, 'symptom', draft.plan?.key);
  // This return has to stay below useState, as hooks must run in the same order in each render.
  if (symptoms.length === 0) return null;
  // An id that matches no listed symptom leaves this undefined, and then the row and the radio
  // group both show "for nothing".
  const chosen = symptoms.find(({ users_med_symptoms_id: id }) => sameId(id, draft.item.symp_id));
  // Takes a symptom's id, or 0 for none, and closes the sheet with the same tap.
  const choose = (symp_id: ItemRow['symp_id']) => {
    setOpen(false);
    draft.change({ symp_id });
  };
  return (
    <>
      <Row
        icon="pulse"
        name={translations.medication_eases}
        state={chosen ? displayName(recordName(chosen)) : translations.medication_for_nothing}
        onPress={() => setOpen(true)}
      />
      <Sheet visible={isOpen} onClose={() => setOpen(false)} title={translations.select_symptom} flush>
        <View role="radiogroup" aria-label={translations.select_symptom}>
          <Row name={translations.medication_for_nothing} choice={!chosen} onPress={() => choose(0)} />
          {symptoms.map((symptom) => (
            <Row
              key={symptom.users_med_symptoms_id}
              name={displayName(recordName(symptom))}
              tile={<ItemTile kind="symptom" item={symptom} />}
              choice={symptom === chosen}
              onPress={() => choose(symptom.users_med_symptoms_id)}
            />
          ))}
        </View>
      </Sheet>
    </>
  );
});
