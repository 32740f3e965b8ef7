import { observer } from 'mobx-react';
import { useState } from 'react';
import { ItemDraft } from '@/components/planItem/ItemDraft';
import type { ScreenProps } from '@/components/pages/navigation';
import { ItemEditor } from '@/components/planItem/ItemEditor';
import type { LoggedRow } from '@/domain/logs/loggedLists';
import { convertValue } from '@/domain/catalogues/measurementUnits';
import { valueText } from '@/domain/catalogues/measurementValues';
import type { MeasurementValue } from '@/domain/records/records';
import translations from '@/i18n/translations';
import { unitsOf } from '@/store/units';
import { measurementCatalogue } from './measurementCatalogue';
import { MeasurementFields } from './MeasurementFields';

/** Screen of a plan's measurement, with its unit, goal, reminders and last value. */
export default observer(function MeasurementReminders({ route }: ScreenProps<'MeasurementReminders'>) {
  const { params } = route;
  const [draft] = useState(() => new ItemDraft('measurement', params));
  const [catalogue] = useState(() => measurementCatalogue(draft.plan?.key));
  const { measurement_added: added, measurement_updated: saved, measurement_deleted: deleted } = translations;
  const formatLastEntry = (entry: LoggedRow) => {
    const { value, unit } = convertValue(entry as MeasurementValue, unitsOf(), draft.item.unit);
    return { text: valueText(value, unit || draft.item.unit) };
  };
  return (
    <ItemEditor
      draft={draft}
      title={translations.measurement}
      names={{ catalogue, source: 'Measurement', placeholder: translations.search_measurement }}
      shareSource="edit_measurement"
      texts={{ added, saved, deleted }}
      formatLastEntry={formatLastEntry}
      fromTracker={params.fromTracker}
    >
      <MeasurementFields draft={draft} />
    </ItemEditor>
  );
});
