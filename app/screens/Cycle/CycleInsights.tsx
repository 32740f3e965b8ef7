import { observer } from 'mobx-react';
import { IconButton } from '@/components/buttons/Button';
import { Card } from '@/components/look/Card';
import type { ScreenProps } from '@/components/pages/navigation';
import { Screen } from '@/components/pages/Screen';
import { Section } from '@/components/lists/Section';
import { AppText } from '@/components/look/texts';
import { cycleSettings } from '@/domain/logs/cycles';
import translations from '@/i18n/translations';
import { records } from '@/store/records';
import { CycleCalendar } from './CycleCalendar';
import { cyclesOf } from './CycleEditor';

/** The cycles of the past, and what is expected in any month. */
export default observer(function CycleInsights({ navigation, route }: ScreenProps<'CycleInsights'>) {
  const stack_id = Number(route.params.plan_id);
  const cycles = cyclesOf(cycleSettings(records, stack_id) ?? { stack_id });
  return (
    <Screen
      back
      title={translations.cycle_insights}
      actions={
        <IconButton
          icon="plus"
          label={translations.past_periods}
          onPress={() => navigation.navigate('PastPeriods', { plan_id: stack_id })}
        />
      }
    >
      <Section title={translations.cycle_preview} />
      <Card padded>
        <CycleCalendar cycles={cycles} />
      </Card>
      <AppText type="note">{translations.cycle_estimate_note}</AppText>
    </Screen>
  );
});
