/**
 * Portuguese, as in Brazil. What holds for every language stands at this place in English.
 *
 * How it speaks: "você", "seu" and "sua", and "nós" for the app, as to a friend who may be ill or worried. Buttons have
 * the verb first: "Adicionar um lembrete". Sentences ask directly: "Escolha …", "Digite …", "Toque em …". Where there is a
 * choice, the word that people in Portugal understand as well: "telefone", "apagar", "pressão arterial". Feelings are
 * nouns, "Tristeza", so that they fit everybody; neither slashes nor "(a)".
 *
 * The app's own words are in `words`. A care plan is a "plano", a check-in the day's "balanço", to log is "registrar", a
 * tracker a "módulo", a refill a "reposição", the care team the "rede de apoio" with its "pessoas de apoio", a condition a
 * "condição de saúde", an appointment a "consulta" and an insight an "análise".
 *
 * Marks: “ ”, … and –, a comma in numbers, a blank before units and none before %. The first of two counted forms is also
 * for 0 and 1.5, so it says {count}.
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
