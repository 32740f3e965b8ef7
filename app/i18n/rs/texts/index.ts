/**
 * Russian. What holds for every language stands at this place in English.
 *
 * How it speaks: "вы", written small, and "мы" for the app; a child is asked with "ты". Buttons are verbs: "Добавить
 * лекарство". Nothing shows the sex of the person who reads or answers: self-assessments say "мне удавалось", not a
 * past tense with "я".
 *
 * Names never bend: they stand behind a colon or in quotation marks. What is counted has three forms (день, дня, дней).
 *
 * The app's own words are in `words`. A check-in is a "запись дня", a caregiver a "помощник", a dependent a
 * "подопечный", a self-assessment an "опросник", and what goes together "взаимосвязи".
 *
 * Marks: «», an em dash, a comma in numbers, a blank before units and %.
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
