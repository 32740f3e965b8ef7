import { observer } from 'mobx-react';
import { useState } from 'react';
import { Hint } from '@/components/lists/Hint';
import type { ScreenProps } from '@/components/pages/navigation';
import type { ChosenName } from '@/components/planItem/NameField';
import { NewItems } from '@/components/planItem/NewItems';
import { NewItemsEditor } from '@/components/planItem/NewItemsEditor';
import { showToast } from '@/components/sheets/Toast';
import { displayName } from '@/domain/catalogues/displayName';
import translations, { fill } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import {
  findVitalByName,
  splitNameAndUnit,
  isVitalInUse,
  measurementCatalogue,
  switchVital,
} from './measurementCatalogue';
import { MeasurementFields } from './MeasurementFields';

/** Screen that adds one or several measurements to a plan. */
export default observer(function AddMeasurement({ route: { params } }: ScreenProps<'AddMeasurement'>) {
  const [items] = useState(() => new NewItems('measurement', params));
  const planId = items.plan?.key;
  const [catalogue] = useState(() => measurementCatalogue(planId));
  /**
   * Returns the fields of the new item. If a built-in measurement isn't in use, switches it on instead,
   * and returns null.
   */
  const getFields = ({ name, unit }: ChosenName) => {
    const vital = planId && findVitalByName(planId, name);
    if (!vital) return splitNameAndUnit(name) ?? { unit: unit ?? '' };
    if (isVitalInUse(planId, vital)) return { name: vital.name };
    showToast(fill(translations.vital_on, { name: displayName(vital.name) }));
    void switchVital(vital, true, planId);
    return null;
  };
  return (
    <NewItemsEditor
      items={items}
      title={translations.add_measure}
      names={{ catalogue, source: 'Measurement', placeholder: translations.search_measurement, getFields }}
      belowName={
        GlobalStore.lbl_add_edit_mod &&
        items.drafts.length === 0 && (
          <Hint
            text={translations.add_measurement_txt}
            onClose={() => void GlobalStore.updateEnableModule('lbl_add_edit_mod', false)}
          />
        )
      }
    >
      {(draft) => <MeasurementFields draft={draft} />}
    </NewItemsEditor>
  );
});
