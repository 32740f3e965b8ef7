// A person who logs about nine things a day, and nothing else about them.
import { apiEndpoints } from '@/config/apiEndpoints';
import { addDays, dayText } from '@/domain/dates';
import { emptyLog, logFromRequest } from '@/domain/logKinds/logs';
import type { CreateLogRequest, LogEntry, OfflineData } from '@/domain/records';

const planId = 1_000_001;
const today = dayText();
let lastId = 2_000_000;

const times = ['07:10', '08:00', '08:20', '10:30', '12:45', '15:00', '18:30', '20:00', '22:15'];

/** A log of the kind that its place in the day has. */
export function newLog(id: number, day: string, place = id % times.length): CreateLogRequest {
  const time = `${day} ${times[place]}:00`;
  const log = emptyLog({ stackId: planId, id, time });
  const sides = { notes: '', reminder_id: 1_000_100 + place, reminder_id_index: 0 };
  if (place % 3 === 0) {
    const dose = {
      med_id: 7,
      med_name: 'Mesalazine',
      el_id: null,
      ele_name: null,
      dose: 800,
      unit: 1,
      dose_from: 1,
    };
    return { ...log, adherence: [{ ...dose, ...sides, doseTakenTime: time }] };
  }
  if (place % 3 === 1) {
    const symptom = { symptom_id: 12, symptom_value: 4, name: 'Abdominal pain' };
    return { ...log, symptoms: [{ ...symptom, ...sides, symptom_start_date: time, symptom_end_date: time }] };
  }
  return {
    ...log,
    fluids: [{ name: 'backend_water', dose_quant: 250, unit: 'ml', start_time: time, ...sides }],
  };
}

/** The service's form of a log. */
export const entryFor = (log: CreateLogRequest): LogEntry => ({
  ...logFromRequest(log),
  log_id: log.log_id ?? ++lastId,
});

/** Everything the service knows of a person with that many days of logs. */
export function heavyUser(days: number, firstId = 1_000_001): OfflineData {
  let id = firstId;
  const logDays = Array.from({ length: days }, (_, back) => {
    const day = addDays(today, -back);
    const entries = times.map((_time, place) => {
      const request = newLog(((id * 7919) % 10_000) + 1, day, place);
      return { ...logFromRequest(request), log_id: id++ };
    });
    return { entries: entries.reverse() };
  });
  const plan = { id: planId, name: 'Digestive health', desc: '', type: 9, time: `${today} 08:00:00` };
  const lists = {
    trackers: [],
    activities: [],
    therapies: [],
    nutritions: [],
    user_symptoms: [],
    custom_fields: [],
  };
  return {
    [apiEndpoints.GET_LOG_DATA]: logDays,
    [apiEndpoints.GET_PLAN_LIST_STACK]: [plan],
    [apiEndpoints.GET_CREATE_LOG_ENDPOINT]: { stacks: [{ ...plan, ...lists }] },
    [apiEndpoints.GET_USER_SETTINGS]: [{}],
    complete_offline_date: 'now',
  };
}
