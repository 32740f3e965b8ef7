/**
 * Korean. What holds for every language stands at this place in English.
 *
 * How it speaks: friendly 해요체, with "-세요" for what somebody may do, and no "you". Buttons are nouns or short
 * verbs: "저장", "약 추가", "알림 받기". People are called "{name} 님".
 *
 * Names never carry a particle that depends on their last letter (은/는, 이/가, 을/를, 와/과, 으로/로): they stand behind
 * a colon, in front of 님, 의 or 에, or beside a noun of ours that bears the particle: "{name} 값이".
 *
 * The app's own words are in `words`. A check-in is a "상태 체크" (체크인 is what one does at a hotel), a tracker an
 * "항목", a refill a "리필", and what goes together "연관성".
 *
 * Marks: “ ” for names and texts, ‘ ’ for places of the app, ~ between two numbers.
 */

import common from './common';
import shell from './shell';
import deviceSearch from './deviceSearch';
import reminders from './reminders';
import today from './today';
import plans from './plans';
import store from './store';
import account from './account';
import checkin from './checkin';
import trackers from './trackers';
import factors from './factors';
import pictures from './pictures';
import symptoms from './symptoms';
import medication from './medication';
import pills from './pills';
import measurements from './measurements';
import assessments from './assessments';
import nutrition from './nutrition';
import activity from './activity';
import journal from './journal';
import cycle from './cycle';
import reports from './reports';
import charts from './charts';
import insights from './insights';
import careteam from './careteam';
import health from './health';
import settings from './settings';
import help from './help';
import sounds from './sounds';
import type { Texts } from '@/i18n/en/texts';
import { mergeTexts } from '@/i18n/mergeTexts';

const texts = mergeTexts(
  common,
  shell,
  deviceSearch,
  reminders,
  today,
  plans,
  store,
  account,
  checkin,
  trackers,
  factors,
  pictures,
  symptoms,
  medication,
  pills,
  measurements,
  assessments,
  nutrition,
  activity,
  journal,
  cycle,
  reports,
  charts,
  insights,
  careteam,
  health,
  settings,
  help,
  sounds,
) satisfies Partial<Texts>;

export default texts;
