import { observer } from 'mobx-react';
import { ChipRow } from '@/components/buttons/Chip';
import { trackerOfItemType } from '@/domain/catalogues/trackers';
import { recordOfType } from '@/domain/records/dayReminders';
import { recordForm } from '@/domain/records/healthRecords';
import translations from '@/i18n/translations';
import type { TodayDay } from './TodayDay';

function kindName(type: string): string {
  const tracker = trackerOfItemType(type);
  return translations[tracker ? tracker.title : recordForm(recordOfType(type)!).words!.title];
}

/** Narrows the list to some kinds of reminders, of those that the day has. */
export const KindFilter = observer(({ day }: { day: TodayDay }) => {
  const { types } = day;
  if (types.length < 2) return null;
  return (
    <ChipRow
      label={translations.today_filter}
      options={[
        { key: '', label: translations.all },
        ...types.map((type) => ({ key: type, label: kindName(type) })),
      ]}
      value={day.chosenTypes.length > 0 ? day.chosenTypes : ['']}
      onPress={day.filter}
    />
  );
});
