/*
 * Shows the check-in page for symptoms by handing a `SymptomStep` and an `ItemLook` to
 * `ItemsFrame`. The step holds the entries, and the controls change them through it; the look only
 * decides how they are worded and which controls a line gets. Both are created once per mounted
 * screen, so the step keeps the route params it was built with.
 */
import { observer } from 'mobx-react';
import { Component } from 'react';
import type { ItemLook } from '@/components/checkIn/ItemCard';
import type { InfoOptions } from '@/components/choices/InfoSheet';
import { Hint } from '@/components/lists/Hint';
import { SelfHarmHelp } from '@/components/lists/SelfHarmHelp';
import { ItemsFrame } from '@/components/checkIn/ItemsFrame';
import type { TrackerStepProps } from '@/components/checkIn/TrackerStep';
import { MarkCircle } from '@/components/buttons/MarkCircle';
import { displayName } from '@/domain/catalogues/displayName';
import { indicatesSelfHarm, notFelt } from '@/domain/logKinds/symptom';
import translations, { fill } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { SeverityInput } from './SeverityInput';
import { SymptomStep } from './SymptomStep';

const info: InfoOptions = { topic: 'symptom', setting: 'info_pop_symptoms', isDelayed: true };

/** The check-in screen for symptoms. */
class SymptomMenu extends Component<TrackerStepProps> {
  step = new SymptomStep(this.props.route.params);

  look: ItemLook<'symptom'> = {
    // `notFelt` is tested first because it isn't above 0 and would otherwise read as merely
    // tracked. A scale of 7 gives "7/10", and 0 gives the text for tracking.
    describe: ({ scale }) =>
      scale === notFelt ? translations.none_felt : scale > 0 ? `${scale}/10` : translations.tracking,
    describeLast: ({ scale }) => fill(translations.checkin_last_time, { value: scale }),
    // The check for `entry` covers lines that have none, for which nothing is shown.
    renderBelow: (_, entry) => entry && indicatesSelfHarm(entry) && <SelfHarmHelp />,
    renderFields: (line) => <SeverityInput step={this.step} line={line} />,
    // The cross is offered while a line has no entry (`place` below 0), and stays while the
    // symptom is marked as not felt, so that the mark can be removed. It is hidden for other
    // entries, so pressing it can't overwrite a severity.
    renderControl: (line) =>
      (line.place < 0 || this.step.isNotFelt(line)) && (
        <MarkCircle
          icon="close"
          color="accent"
          on={this.step.isNotFelt(line)}
          label={fill(translations.mark_none_felt, { name: displayName(line.name) })}
          onPress={() => this.step.toggleNotFelt(line)}
        />
      ),
    // A symptom marked as not felt already shows its cross as switched on, so a tick beside it
    // would contradict it.
    hidesTick: ({ scale }) => scale === notFelt,
    notesHint: translations.symptom_notes,
    repeatText: translations.symptom_again,
  };

  render() {
    return (
      <ItemsFrame
        step={this.step}
        look={this.look}
        info={info}
        source="Symptoms"
        placeholder={translations.symptom_add}
        header={<MarksHint step={this.step} />}
        empty={{ title: translations.symptom_none, subTitle: translations.symptom_none_hint }}
      />
    );
  }
}
export default observer(SymptomMenu);

/** Explains the circle and the cross in each row, as a cross may look like "delete". */
const MarksHint = observer(({ step }: { step: SymptomStep }) =>
  GlobalStore.lbl_symp && step.lines.length > 0 ? (
    <Hint
      text={translations.symptom_header}
      onClose={() => void GlobalStore.updateEnableModule('lbl_symp', false)}
    />
  ) : null,
);
