import { isOfOneDose, nextStep } from '@/domain/planItems/steps';
import { beginOf, endOf, withDays } from '@/domain/planItems/scheduleRows';
import type { ReminderTime } from '@/domain/records/records';
import type { Change } from '@/domain/reminders/saidStep';
import { atStart, inLine } from '@/i18n/dates';
import { titled } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import { showToast } from '../sheets/Toast';
import { toldApart } from './toldApart';

/**
 * "100 mg, from Feb 22: instead of 50 mg". Whoever takes its last day off a dose in whose place another one comes hears why it still ends:
 * somebody may have touched "Instead" by mistake.
 */
export function sayNext({ former, said, dosed }: Change, times: readonly ReminderTime[]): void {
  if (!dosed || !former || !said || !endOf(former) || endOf(said)) return;
  const now = times.find((one) => isOfOneDose(one, former) && beginOf(one) === beginOf(said));
  const next = now && endOf(now) && nextStep(now, times);
  if (!next) return;
  const nameOf = toldApart(next, [now], dosed);
  const instead = fill(translations.dose_instead, { other: nameOf(now) });
  showToast(titled(atStart(withDays(nameOf(next), next)), inLine(instead)), { kind: 'info' });
}
