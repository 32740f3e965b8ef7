import { observer } from 'mobx-react';
import { Component } from 'react';
import { Button, ButtonRow } from '@/components/Button';
import { ScheduleEditor } from '@/components/schedule/ScheduleEditor';
import { Screen } from '@/components/Screen';
import { Sheet } from '@/components/Sheet';
import { AppText } from '@/components/texts';
import { UnsavedChanges } from '@/components/UnsavedChanges';
import { itemKinds } from '@/domain/reminders/scheduleDraft';
import translations, { fill } from '@/i18n/translations';
import { TrackerReminders, type TrackerReminderParams } from './TrackerReminders';

interface Props {
  navigation: { goBack(): unknown };
  route: { params: TrackerReminderParams };
}

/** The reminders of a built-in tracker: the journal, sleep, stool, mood, the weather, a factor, a self-assessment. */
class TrackersReminder extends Component<Props, { isDeleting: boolean }> {
  state = { isDeleting: false };
  reminders = new TrackerReminders(this.props.route.params);

  save = async () => {
    await this.reminders.save();
    this.props.navigation.goBack();
  };

  remove = async () => {
    this.setState({ isDeleting: false });
    await this.reminders.remove();
    this.props.navigation.goBack();
  };

  render() {
    const { name, planId, planName, saved, rows, canSave, change } = this.reminders;
    return (
      <Screen
        back
        title={name}
        subtitle={planName}
        action={
          <ButtonRow>
            {saved && (
              <Button
                kind="danger"
                text={translations.delete}
                onPress={() => this.setState({ isDeleting: true })}
                style={{ flex: 1 }}
              />
            )}
            <Button text={translations.save} disabled={!canSave} onPress={this.save} style={{ flex: 2 }} />
          </ButtonRow>
        }
      >
        <ScheduleEditor
          rows={rows}
          onChange={change}
          kinds={itemKinds}
          timeField="plan_time"
          planId={planId}
        />
        <DeleteQuestion
          name={name}
          visible={this.state.isDeleting}
          onNo={() => this.setState({ isDeleting: false })}
          onYes={this.remove}
        />
        <UnsavedChanges of={this.reminders} />
      </Screen>
    );
  }
}
export default observer(TrackersReminder);

interface DeleteQuestionProps {
  name: string;
  visible: boolean;
  onNo: () => void;
  onYes: () => void;
}

const DeleteQuestion = ({ name, visible, onNo, onYes }: DeleteQuestionProps) => (
  <Sheet
    visible={visible}
    onClose={onNo}
    title={translations.tracker_reminders}
    action={
      <ButtonRow>
        <Button kind="quiet" text={translations.will_intake_no} onPress={onNo} style={{ flex: 1 }} />
        <Button kind="danger" text={translations.will_intake_yes} onPress={onYes} style={{ flex: 1 }} />
      </ButtonRow>
    }
  >
    <AppText type="body" style={{ textAlign: 'center' }}>
      {fill(translations.removedrugmsg, { name })}
    </AppText>
  </Sheet>
);
