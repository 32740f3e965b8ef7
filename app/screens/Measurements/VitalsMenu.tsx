import { observer } from 'mobx-react';
import { Component } from 'react';
import type { ItemLook } from '@/components/checkIn/ItemCard';
import { ItemsFrame } from '@/components/checkIn/ItemsFrame';
import type { InfoOptions } from '@/components/choices/InfoSheet';
import { OtherReadings } from '@/components/fields/OtherReadings';
import type { TrackerStepProps } from '@/components/checkIn/TrackerStep';
import translations from '@/i18n/translations';
import { MeasurementInput } from './MeasurementInput';
import { MeasurementStep } from './MeasurementStep';
import { ValueDetails } from './ValueDetails';

const info: InfoOptions = { topic: 'measurement', setting: 'info_pop_checkin_vitals' };

/** The check-in screen for measurements. */
class VitalsMenu extends Component<TrackerStepProps> {
  step = new MeasurementStep(this.props.route.params);

  look: ItemLook<'measurement'> = {
    describe: () => '',
    describeLast: () => '',
    valueInRow: {
      renderValue: (line) => <MeasurementInput step={this.step} line={line} />,
      describe: (line) => this.step.describeLine(line),
      findProblem: (line) => this.step.shownProblem(line),
      editText: (line) =>
        this.step.canChooseUnit(line) ? translations.measured_settings_unit : translations.measured_settings,
    },
    renderBelow: (line) => {
      const interpretations = this.step.interpretationsOf(line);
      return (
        interpretations.length > 0 && (
          <OtherReadings
            readings={interpretations}
            onPress={(interpretation) => this.step.applyInterpretation(line, interpretation)}
          />
        )
      );
    },
    renderFields: (line) => <ValueDetails step={this.step} line={line} />,
    notesHint: translations.measured_notes,
    findNotesHint: (line) => (this.step.isBloodSugar(line) ? translations.measured_glucose_notes : undefined),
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
