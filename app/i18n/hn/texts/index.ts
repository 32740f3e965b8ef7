/**
 * Hindi. What holds for every language stands at this place in English.
 *
 * How it speaks: everyday Hindustani, as people talk at home and at the doctor’s: दवा, डॉक्टर, रिमाइंडर, and no word
 * that one would have to look up. "आप" for the person, "हम" for the app. Buttons ask for something: "जोड़ें", "सेव करें".
 * Sentences about the person avoid verbs that would tell their sex: "आपने क्या खाया?", "कैसा लग रहा है?".
 * Names never bend: they stand before "को" and "के", in quotation marks or in front of a colon.
 *
 * The app's own words are in `words`. To log is "दर्ज करना", an entry "एंट्री", the journal "डायरी", a trend "ट्रेंड",
 * and an insight "एक नज़र में".
 *
 * Marks: । at the end of a sentence, “ ” and ’, a point in numbers, digits 0 to 9. Of the dots below letters only those
 * in ज़, फ़, ड़ and ढ़ are written.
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
