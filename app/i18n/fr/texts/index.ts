/**
 * French, as in France, Belgium and Switzerland; `fr_ca` says a few things its own way. What holds for every language
 * stands at the top of the English texts.
 *
 * We say "vous", in short, plain sentences, and in forms that fit everybody: "Sans aide", not "Seul"; "Tristesse" for
 * "Sad". A name that would bend stands behind a colon: "Modifier : {name}".
 *
 * `words` has the app's own words. Besides: to log is "noter", an entry "entrée", medication "médicament", a condition
 * "maladie", insights "aperçu", a trend "tendance", a goal "objectif", the timeline "historique".
 *
 * Marks are « », ’, … and –. A blank that never breaks stands before : and », and behind «, a narrow one before ? ! and ;.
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
