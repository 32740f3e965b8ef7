import { observer } from 'mobx-react';
import { Row } from '@/components/lists/Row';
import { Sheet } from '@/components/sheets/Sheet';
import { AppText } from '@/components/look/texts';
import translations from '@/i18n/translations';
import type { PlanPage } from './PlanPage';

/** Asks which kind of item to add to the plan. */
export const AddTreatmentSheet = observer(({ page }: { page: PlanPage }) => (
  <Sheet
    visible={page.isAdding && page.trackers.some(page.canAdd)}
    onClose={() => page.setAdding(false)}
    title={translations.add_treatment}
    flush
  >
    <AppText type="note" style={{ textAlign: 'center', paddingHorizontal: 16, paddingBottom: 12 }}>
      {`👆🏻 ${translations.add_treatment_header}`}
    </AppText>
    {page.trackers.filter(page.canAdd).map((tracker) => (
      <Row
        key={tracker.id}
        name={translations[tracker.title]}
        state={translations[tracker.subTitle]}
        emoji={tracker.icon}
        tracker={tracker.color}
        onPress={() => page.addFromSheet(tracker)}
      />
    ))}
    {page.canChooseTrackers && (
      <Row icon="settings" name={translations.edit_trackers} onPress={page.openTrackerSettings} />
    )}
  </Sheet>
));
