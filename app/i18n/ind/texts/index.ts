/**
 * Indonesian. What holds for every language stands at this place in English.
 *
 * How it speaks: "kamu", as to a friend who may be ill or worried, and "kami" for the app. What the person says stands
 * with "aku" and "-ku". Buttons say what happens, with the plain verb: "Tambah obat". Everyday words: "kalau", "pakai",
 * "haid", "BAB".
 *
 * The app's own words are in `words`. A check-in is a "cek harian", to log is "catat", a refill "isi ulang", and whom
 * somebody looks after is "didampingi". Medication is "digunakan" where it may be an injection or a patch.
 *
 * Marks: “ ”, a comma in numbers.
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
