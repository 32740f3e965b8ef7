/*
 * Puts together the check-in of therapies from a general step, a description of the cards and the
 * shared frame. Unlike an activity, a therapy has no sets, distance or calories to enter here, so
 * an open card adds just the health switch. The frame and that switch share one step, which is
 * created with the screen from the route's parameters.
 */
import { observer } from 'mobx-react';
import { Component } from 'react';
import type { ItemLook } from '@/components/checkIn/ItemCard';
import type { TrackerStepProps } from '@/components/checkIn/TrackerStep';
import type { InfoOptions } from '@/components/choices/InfoSheet';
import { formatDuration } from '@/domain/logs/activities';
import translations from '@/i18n/translations';
import { HealthImportRow } from './HealthImportRow';
import { ActivityOrTherapyFrame } from './ActivityOrTherapyFrame';
import { ActivityOrTherapyStep } from './ActivityOrTherapyStep';

const info: InfoOptions = { topic: 'therapy', setting: 'info_pop_checkin_therapy', isDelayed: true };

/** The check-in screen of therapies. */
class JournalTherapy extends Component<TrackerStepProps> {
  step = new ActivityOrTherapyStep('therapy', this.props.route.params);

  look: ItemLook<'therapy'> = {
    describe: (entry) => formatDuration(entry) || translations.completed,
    describeOpen: formatDuration,
    // No amounts are described for therapies, so there is nothing to tell of the last time.
    describeLast: () => '',
    renderFields: (line) => <HealthImportRow step={this.step} line={line} />,
    showsMinutes: true,
    notesHint: translations.therapy_notes,
    repeatText: translations.activity_again,
  };

  render() {
    return (
      <ActivityOrTherapyFrame
        step={this.step}
        look={this.look}
        info={info}
        placeholder={translations.therapysearchplaceholder}
        empty={{ title: translations.checkin_ask_therapy, subTitle: translations.therapy_none_hint }}
      />
    );
  }
}
export default observer(JournalTherapy);
