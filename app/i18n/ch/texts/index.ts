/**
 * Chinese, simplified, as people write it in mainland China.
 *
 * How it speaks: “你” and “我们” for the app, short and friendly, without officialese. Buttons begin with the verb:
 * “添加提醒”. To touch something is “点”.
 *
 * The app's own words are in `words`. A care plan is a “计划”, a check-in “打卡”, to log “记录”, a tracker “记录项目”,
 * a refill “续药”, what may affect how somebody feels an “影响因素”. Medication is “药物” as a thing and “用药” as what
 * somebody does. One time of taking is “一次用药”, what is in the box is counted in “剂”.
 *
 * Marks: “ ”, full-width ones, “…” while something goes on. Numbers and Latin letters have a blank on either side,
 * names that somebody may have written in Chinese have none.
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
