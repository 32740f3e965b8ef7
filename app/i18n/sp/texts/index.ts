/**
 * Spanish. What holds for every language stands at this place in English.
 *
 * How it speaks: "tú" and "nosotros" for the app, in words that are known in Madrid, Bogotá and Mexico City alike:
 * "teléfono", "correo", "tomar", "anotar"; several people are "ustedes". Buttons say what happens, with the verb in front:
 * "Añadir recordatorio". People are named so that everybody is meant: "persona de confianza", "cansancio".
 *
 * The app's own words are in `words`. A care plan is a "plan", a check-in a "registro", to log is "anotar" and what was
 * logged an "anotación"; a tracker is a "sección", a refill a "reposición", stool "heces" and the menstrual period "regla".
 *
 * Marks: “ ”, ¿ ? and ¡ !, a comma in numbers, a blank before units and %.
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
