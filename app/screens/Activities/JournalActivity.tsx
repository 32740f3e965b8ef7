/*
 * Puts together the check-in of activities: one `ActivityStep` holds the entries, `look` says how
 * they are described and which fields an open card has, and the shared frame draws the list. The
 * value fields and the health switch get the same step as the frame, so a change in one shows in
 * the others. The exercise library is offered as an extra control for the step's plan.
 */
import { observer } from 'mobx-react';
import { Component } from 'react';
import type { ItemLook } from '@/components/checkIn/ItemCard';
import type { TrackerStepProps } from '@/components/checkIn/TrackerStep';
import type { InfoOptions } from '@/components/choices/InfoSheet';
import { formatActivity, formatDuration } from '@/domain/logs/activities';
import translations, { fill } from '@/i18n/translations';
import { ActivityStep } from './ActivityStep';
import { HealthImportRow } from './HealthImportRow';
import { ActivityValueFields } from './ActivityValueFields';
import { usesMiles } from './activityOrTherapy';
import { ActivityOrTherapyFrame } from './ActivityOrTherapyFrame';
import { ExerciseLibraryButton } from './ExerciseLibraryButton';

const info: InfoOptions = { topic: 'activity', setting: 'info_pop_checkin_activity', isDelayed: true };

/** The check-in screen of activities. */
class JournalActivity extends Component<TrackerStepProps> {
  step = new ActivityStep(this.props.route.params);

  look: ItemLook<'activity'> = {
    // Empty parts are dropped before joining, so a lone duration has no stray dot. With neither a
    // duration nor an amount, the entry is just called completed.
    describe: (entry) =>
      [formatDuration(entry), formatActivity(entry, usesMiles())].filter(Boolean).join(' · ') ||
      translations.completed,
    describeOpen: formatDuration,
    describeLast: (entry) =>
      fill(translations.checkin_last_time, { value: formatActivity(entry, usesMiles()) }),
    renderFields: (line) => (
      <>
        <ActivityValueFields step={this.step} line={line} />
        <HealthImportRow step={this.step} line={line} />
      </>
    ),
    showsMinutes: true,
    notesHint: translations.activity_notes,
    repeatText: translations.activity_again,
  };

  render() {
    return (
      <ActivityOrTherapyFrame
        step={this.step}
        look={this.look}
        info={info}
        placeholder={translations.activitysearchplaceholder}
        control={<ExerciseLibraryButton planId={this.step.planId} opener="JournalActivity" />}
        empty={{ title: translations.checkin_ask_activity, subTitle: translations.activity_none_hint }}
      />
    );
  }
}
export default observer(JournalActivity);
