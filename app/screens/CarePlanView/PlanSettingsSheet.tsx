import { observer } from 'mobx-react';
import { Row } from '@/components/lists/Row';
import { Sheet } from '@/components/sheets/Sheet';
import translations from '@/i18n/translations';
import type { PlanPage } from './PlanPage';

/** Whether the plan counts where none is named, whether it rings, and the way to all else about it. */
export const PlanSettingsSheet = observer(({ page }: { page: PlanPage }) => (
  <Sheet visible={page.isSettingsOpen} onClose={page.closeSettings} title={translations.edit_care_plan} flush>
    <Row
      name={translations.current_default}
      state={translations.infopop_planlist_description2}
      on={page.isCurrent}
      disabled={page.isCurrent && page.isOnlyPlan}
      onPress={() => void page.makeCurrent(!page.isCurrent)}
    />
    <Row
      name={translations.remind_noti}
      on={!page.page.send_reminders}
      onPress={() => void page.switchReminders(page.page.send_reminders)}
    />
    {page.has('EditPlanScreen') && <Row icon="edit" name={translations.edit_plan} onPress={page.edit} />}
  </Sheet>
));
