import { observer } from 'mobx-react';
import { Row } from '@/components/lists/Row';
import { Sheet } from '@/components/sheets/Sheet';
import translations from '@/i18n/translations';
import type { PlanPage } from './PlanPage';

/** Makes the plan the default one, switches its reminders, and leads to its other settings. */
export const PlanSettingsSheet = observer(({ page }: { page: PlanPage }) => (
  <Sheet visible={page.isSettingsOpen} onClose={page.closeSettings} title={translations.edit_care_plan} flush>
    <Row
      name={translations.current_default}
      state={translations.infopop_planlist_description2}
      on={page.isDefault}
      disabled={page.isDefault && page.isOnlyPlan}
      onPress={() => void page.setDefault(!page.isDefault)}
    />
    <Row
      name={translations.remind_noti}
      on={!page.view.send_reminders}
      onPress={() => void page.switchReminders(page.view.send_reminders)}
    />
    {page.hasRoute('EditPlanScreen') && (
      <Row icon="edit" name={translations.edit_plan} onPress={page.openPlanEditor} />
    )}
  </Sheet>
));
