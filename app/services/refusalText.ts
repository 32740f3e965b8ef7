import { apiEndpoints } from '@/config/apiEndpoints';
import { timeOfLogDate } from '@/domain/logs/logs';
import type { Write } from '@/domain/records/writes';
import { dateText } from '@/i18n/dates';
import { displayName } from '@/domain/catalogues/displayName';
import translations, { fill } from '@/i18n/translations';

const namesShown = 3;

/** Where requests name what they are about. */
const nameFields =
  /"(?:plan_name|ele_name|med_name|symptom|cond|name|new_name|appt_title|i_name|label|title)":"([^"\\]+)"/;

function nameOf({ path, data }: Write): string {
  if (path === apiEndpoints.CREATE_LOG_ENDPOINT) return dateText(timeOfLogDate(data.log_date));
  if (path === 'api/user/settings') return translations.settings;
  const name = nameFields.exec(JSON.stringify(data) ?? '')?.[1];
  return name ? displayName(name) : translations.not_accepted_change;
}

/** Tells the person what the service refused. */
export function refusalText(writes: readonly Write[]): string {
  const names = [...new Set(writes.map(nameOf))];
  const shown = names.slice(0, namesShown).join(', ');
  return fill(translations.not_accepted, { names: names.length > namesShown ? `${shown} …` : shown });
}
