import { observer } from 'mobx-react';
import { Component } from 'react';
import type { ItemLook } from '@/components/checkIn/ItemCard';
import { ItemsFrame } from '@/components/checkIn/ItemsFrame';
import type { InfoOptions } from '@/components/choices/InfoSheet';
import { OtherReadings } from '@/components/fields/OtherReadings';
import type { TrackerStepProps } from '@/components/checkIn/TrackerStep';
import translations from '@/i18n/translations';
import { MeasuredValue } from './MeasuredValue';
import { MeasurementStep } from './MeasurementStep';
import { ValueDetails } from './ValueDetails';

const info: InfoOptions = { topic: 'measurement', setting: 'info_pop_checkin_vitals' };

/** What was measured: a row for each measurement, with its value in it. */
class VitalsMenu extends Component<TrackerStepProps> {
  step = new MeasurementStep(this.props.route.params);

  look: ItemLook<'measurement'> = {
    describe: () => '',
    describeLast: () => '',
    valueInRow: {
      renderValue: (line) => <MeasuredValue step={this.step} line={line} />,
      describe: (line) => this.step.stateOf(line),
      findProblem: (line) => this.step.shownProblem(line),
    },
    renderBelow: (line) => {
      const readings = this.step.otherReadings(line);
      return (
        readings.length > 0 && (
          <OtherReadings readings={readings} onPress={(one) => this.step.mean(line, one)} />
        )
      );
    },
    renderFields: (line, onEdit) => <ValueDetails step={this.step} line={line} onEdit={onEdit} />,
    notesHint: translations.measured_notes,
    repeatText: translations.measured_again,
  };

  componentDidMount() {
    void this.step.open();
  }

  componentWillUnmount() {
    this.step.close();
  }

  render() {
    return (
      <ItemsFrame
        step={this.step}
        look={this.look}
        info={info}
        source="Measurement"
        placeholder={translations.add_measure}
        relatedScreens={[
          { icon: 'target', text: translations.mygoals, screen: 'MyGoals' },
          { icon: 'settings', text: translations.vital_settings, screen: 'VitalSettings' },
        ]}
        empty={{ title: translations.measured_none, subTitle: translations.measured_none_hint }}
      />
    );
  }
}
export default observer(VitalsMenu);
