/**
 * Japanese. What holds for every language stands at this place in English.
 *
 * How it speaks: です・ます, gentle and plain, without honorific stiffness. It never says あなた: "your" is left out, or
 * 自分 where it is needed. It asks with 〜してください or 〜してみましょう. Buttons and labels are nouns or short verbs: 保存,
 * プランに追加. Other people are {name}さん.
 *
 * The app's own words are in `words`. A check-in is a 体調チェック (チェックイン would be an arrival), to log is 記録する, and
 * a tracker a 項目 or 記録項目. The journal as a whole is 記録, what somebody writes about their day 日記. To tick is
 * 済みにする.
 *
 * Marks: 、 。 「」 （） ： ？ full width, digits and % half width, no blanks between words.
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
