import { observer } from 'mobx-react';
import { Component } from 'react';
import { DeletedPage } from '@/components/pages/DeletedPage';
import type { ScreenProps } from '@/components/pages/navigation';
import { Question } from '@/components/sheets/Question';
import { ScheduleEditor } from '@/components/schedule/ScheduleEditor';
import { SaveActions } from '@/components/pages/SaveActions';
import { Screen } from '@/components/pages/Screen';
import { UnsavedChanges } from '@/components/sheets/UnsavedChanges';
import { itemScheduleKinds } from '@/domain/reminders/scheduleDraft';
import translations, { fill } from '@/i18n/translations';
import { TrackerReminders } from './TrackerReminders';

/**
 * Edits the reminders of a built-in tracker: the journal, sleep, stool, mood, the weather, a factor, a
 * self-assessment.
 */
class TrackersReminder extends Component<ScreenProps<'TrackersReminder'>, { isDeleting: boolean }> {
  state = { isDeleting: false };
  reminders = new TrackerReminders(this.props.route.params);

  save = async () => {
    await this.reminders.save();
    this.props.navigation.goBack();
  };

  deleteAll = async () => {
    await this.reminders.deleteAll();
    this.props.navigation.goBack();
  };

  render() {
    const { name, planId, planName, saved, rows, canSave, change } = this.reminders;
    if (planName === undefined)
      return <DeletedPage title={name} icon="plan" text={translations.plan_not_there} />;
    return (
      <Screen
        back
        title={name}
        subtitle={planName}
        action={
          <SaveActions
            canSave={canSave}
            onSave={this.save}
            onDelete={saved && (() => this.setState({ isDeleting: true }))}
          />
        }
      >
        <ScheduleEditor
          rows={rows}
          onChange={change}
          kinds={itemScheduleKinds}
          timeField="plan_time"
          planId={planId}
        />
        <Question
          isDanger
          mustAnswer
          visible={this.state.isDeleting}
          title={translations.tracker_reminders}
          text={fill(translations.removedrugmsg, { name })}
          yes={translations.delete}
          onYes={this.deleteAll}
          onClose={() => this.setState({ isDeleting: false })}
        />
        <UnsavedChanges of={this.reminders} />
      </Screen>
    );
  }
}
export default observer(TrackersReminder);
