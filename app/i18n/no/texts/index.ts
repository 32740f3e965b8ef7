/**
 * Norwegian, bokmål.
 *
 * How it speaks: «du», «vi» for the app, short and friendly, in the words that people use at the kitchen table. Buttons
 * begin with the verb: «Legg til påminnelse». To touch something is «trykke».
 *
 * The app's own words are in `words`. A care plan is a «plan», a check-in the «dagslogg», to log «logge», a tracker a
 * «tema», what may affect how somebody feels a «faktor», a refill «påfyll». Medication is «medisiner», also where a
 * leaflet would say «legemidler». Who looks after the person is a «hjelper»; whom the person looks after is one
 * they «hjelper».
 *
 * Marks: « », a blank before the percent sign, a capital after a colon that begins a sentence. Names stay as they are:
 * «Planen til Anna».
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
