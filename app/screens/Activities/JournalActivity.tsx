import { observer } from 'mobx-react';
import { Component } from 'react';
import type { ItemLook } from '@/components/checkIn/ItemCard';
import type { TrackerStepProps } from '@/components/checkIn/TrackerStep';
import type { InfoOptions } from '@/components/choices/InfoSheet';
import { formatActivity, formatDuration } from '@/domain/logs/activities';
import translations, { fill } from '@/i18n/translations';
import { ActivityStep } from './ActivityStep';
import { FromHealth } from './FromHealth';
import { HowMuch } from './HowMuch';
import { readsMiles } from './kinds';
import { MoveFrame } from './MoveFrame';
import { ToExercises } from './ToExercises';

const info: InfoOptions = { topic: 'activity', setting: 'info_pop_checkin_activity', isDelayed: true };

/** What the person did to move: a tick, and how much if they like. */
class JournalActivity extends Component<TrackerStepProps> {
  step = new ActivityStep(this.props.route.params);

  look: ItemLook<'activity'> = {
    describe: (entry) =>
      [formatDuration(entry), formatActivity(entry, readsMiles())].filter(Boolean).join(' · ') ||
      translations.completed,
    describeLast: (entry) =>
      fill(translations.checkin_last_time, { value: formatActivity(entry, readsMiles()) }),
    renderFields: (line) => (
      <>
        <HowMuch step={this.step} line={line} />
        <FromHealth step={this.step} line={line} />
      </>
    ),
    showsMinutes: true,
    notesHint: translations.activity_notes,
    repeatText: translations.activity_again,
  };

  render() {
    return (
      <MoveFrame
        step={this.step}
        look={this.look}
        info={info}
        placeholder={translations.activitysearchplaceholder}
        control={<ToExercises planId={this.step.planId} opener="JournalActivity" />}
        empty={{ title: translations.checkin_ask_activity, subTitle: translations.activity_none_hint }}
      />
    );
  }
}
export default observer(JournalActivity);
