import { observer } from 'mobx-react';
import { Button } from '@/components/buttons/Button';
import { dayIn, daysBetween } from '@/domain/basics/dates';
import { hasFlow } from '@/domain/logKinds/cycle';
import { findCycleSettings, isTooNearToPeriod, findPregnancyOfPlan } from '@/domain/logs/cycles';
import type { Factor, Id } from '@/domain/records/records';
import translations from '@/i18n/translations';
import { records } from '@/store/records';
import { CycleEditor, recordedCyclesOf } from './CycleEditor';

/** The days after which a pregnancy counts as over, because users rarely enter its end. */
const maxPregnancyDays = 300;

interface FirstDayButtonProps {
  planId: Id | undefined;
  day: string;
  /** The factors that were chosen for the day. */
  factors?: readonly Factor[];
}

/**
 * Offers to save the day as the first of a new period, if the user has logged bleeding and no period has
 * started shortly before. Days before the last period or in a pregnancy have no button. Only the user
 * can tell, because many bleed between periods.
 */
export const FirstDayButton = observer(function FirstDayButton({
  planId,
  day,
  factors = [],
}: FirstDayButtonProps) {
  const settings = findCycleSettings(records, planId);
  const lastFirstDay = dayIn(settings?.start_date);
  if (!hasFlow({ factorsArray: factors }) || !settings || !lastFirstDay) return null;
  if (day < lastFirstDay || isTooNearToPeriod(day, recordedCyclesOf(settings))) return null;
  const pregnancy = findPregnancyOfPlan(records, settings);
  if (pregnancy && pregnancy <= day && daysBetween(pregnancy, day) < maxPregnancyDays) return null;
  const saveFirstDay = () => {
    const editor = new CycleEditor(settings.stack_id);
    editor.change({ start_date: day });
    void editor.save();
  };
  return <Button kind="quiet" icon="drop" text={translations.cycle_first_day} onPress={saveFirstDay} />;
});
