import { observer } from 'mobx-react';
import { Component } from 'react';
import type { ItemLook } from '@/components/checkIn/ItemCard';
import type { TrackerStepProps } from '@/components/checkIn/TrackerStep';
import type { InfoOptions } from '@/components/choices/InfoSheet';
import { formatDuration } from '@/domain/logs/activities';
import translations from '@/i18n/translations';
import { FromHealth } from './FromHealth';
import { MoveFrame } from './MoveFrame';
import { MoveStep } from './MoveStep';

const info: InfoOptions = { topic: 'therapy', setting: 'info_pop_checkin_therapy', isDelayed: true };

/** What the person did to feel better: a tick, and from when to when. */
class JournalTherapy extends Component<TrackerStepProps> {
  step = new MoveStep('therapy', this.props.route.params);

  look: ItemLook<'therapy'> = {
    describe: (entry) => formatDuration(entry) || translations.completed,
    describeLast: () => '',
    renderFields: (line) => <FromHealth step={this.step} line={line} />,
    showsMinutes: true,
    notesHint: translations.therapy_notes,
    repeatText: translations.activity_again,
  };

  render() {
    return (
      <MoveFrame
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
