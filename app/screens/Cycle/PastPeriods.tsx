import { observer } from 'mobx-react';
import { Component } from 'react';
import { Button } from '@/components/buttons/Button';
import { Card } from '@/components/look/Card';
import type { ScreenProps } from '@/components/pages/navigation';
import { Question } from '@/components/sheets/Question';
import { Screen } from '@/components/pages/Screen';
import { AppText } from '@/components/look/texts';
import { UnsavedChanges } from '@/components/sheets/UnsavedChanges';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { CycleCalendar } from './CycleCalendar';
import { CycleLengthRows } from './CycleLengthRows';
import { PeriodForm } from './PeriodForm';

/** The screen on which users add earlier periods, one after the other. */
class PastPeriods extends Component<ScreenProps<'PastPeriods'>, { isSaved: boolean }> {
  state = { isSaved: false };
  form = new PeriodForm(Number(this.props.route.params.plan_id));

  save = async () => {
    if (await this.form.save()) this.setState({ isSaved: true });
  };

  render() {
    const { cycles, pregnancy, firstDay, lengths, problem, canSave, setFirstDay, changeLengths } = this.form;
    return (
      <Screen
        back
        title={translations.past_periods}
        action={<Button text={translations.save} disabled={!canSave} onPress={this.save} />}
      >
        <Card padded>
          <AppText type="body">{translations.cycle_tracker_alert_10}</AppText>
          <CycleCalendar
            cycles={cycles}
            pregnancy={pregnancy}
            value={firstDay}
            onChange={setFirstDay}
            maximum={GlobalStore.today}
          />
          {problem && (
            <AppText type="note" color="danger" role="alert">
              {problem}
            </AppText>
          )}
        </Card>
        <Card>
          <CycleLengthRows lengths={lengths} onChange={changeLengths} />
        </Card>
        <Question
          mustAnswer
          visible={this.state.isSaved}
          title={translations.cycle_tracker_alert_8}
          text={translations.cycle_tracker_alert_7}
          yes={translations.add}
          no={translations.done}
          onNo={() => this.props.navigation.goBack()}
          onYes={() => undefined}
          onClose={() => this.setState({ isSaved: false })}
        />
        <UnsavedChanges of={this.form} />
      </Screen>
    );
  }
}
export default observer(PastPeriods);
