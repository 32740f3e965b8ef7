import { observer } from 'mobx-react';
import { ChipRow } from '@/components/buttons/Chip';
import { trackerOfItemType } from '@/domain/catalogues/trackers';
import { recordKindOfType } from '@/domain/records/dayReminders';
import { recordForm } from '@/domain/records/healthRecords';
import translations from '@/i18n/translations';
import type { TodayModel } from './TodayModel';

/**
 * Returns the name of a tracker or of a kind of health records. `type` is the number of the item type, as
 * text.
 */
function kindName(type: string): string {
  const tracker = trackerOfItemType(type);
  return translations[tracker ? tracker.title : recordForm(recordKindOfType(type)!).display!.title];
}

/** Chips that filter the list by tracker. Hidden if the day's reminders are all of one kind. */
export const KindFilter = observer(({ model }: { model: TodayModel }) => {
  const { reminderTypes } = model;
  if (reminderTypes.length < 2) return null;
  return (
    <ChipRow
      label={translations.today_filter}
      options={[
        { key: '', label: translations.all },
        ...reminderTypes.map((type) => ({ key: type, label: kindName(type) })),
      ]}
      value={model.selectedTypes.length > 0 ? model.selectedTypes : ['']}
      onPress={model.toggleTypeFilter}
    />
  );
});
