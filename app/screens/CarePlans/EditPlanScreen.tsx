/*
 * Lets the user change a plan's settings through a PlanEditor, which holds the values, the
 * mistakes and the saving. The screen itself keeps only which sheet is open. Fields, rows and the
 * date sheet all write through the editor's change, and the new settings come back by rendering
 * again. Saving and deleting both end by popping this screen, and deleting may pop the plan's page
 * as well.
 */
import { observer } from 'mobx-react';
import { Component } from 'react';
import { Button, IconButton } from '@/components/buttons/Button';
import { Card } from '@/components/look/Card';
import { EmptyState } from '@/components/lists/EmptyState';
import { Field } from '@/components/fields/Field';
import type { ScreenProps, StackNavigation } from '@/components/pages/navigation';
import { PlanPersonRow } from '@/components/choices/PlanPersonRow';
import { Row } from '@/components/lists/Row';
import { Screen } from '@/components/pages/Screen';
import { AppText } from '@/components/look/texts';
import { TimeRangeSheet } from '@/components/times/TimeRangeSheet';
import { UnsavedChanges } from '@/components/sheets/UnsavedChanges';
import { dayText } from '@/domain/basics/dates';
import type { PlanSettings } from '@/domain/plans/planSettings';
import { dateText } from '@/i18n/dates';
import translations from '@/i18n/translations';
import { ConditionsSection } from './ConditionsSection';
import { DeletePlanQuestion } from './DeletePlanQuestion';
import { PlanEditor } from './PlanEditor';

interface Props extends ScreenProps<'EditPlanScreen'> {
  /**
   * Saving pops one screen and deleting one or two, so a navigation without pop would not do here.
   */
  navigation: StackNavigation & { pop(count: number): unknown };
}

/**
 * One value names the open sheet, so the dates and the question about deleting are never open
 * together.
 */
type Sheet = 'dates' | 'delete';

/** Edits a plan's name, description, dates, person and visibility. The plan can be deleted here, too. */
class EditPlanScreen extends Component<Props, { sheet: Sheet | null }> {
  state = { sheet: null };
  /**
   * The editor is made once, when the screen is created, and keeps the plan id from the route at
   * that moment. A changed route parameter does not lead to another editor.
   */
  editor = new PlanEditor(this.props.route.params.plan_id);

  close = () => this.setState({ sheet: null });

  save = async () => {
    // A save that gives no true result leaves the screen open, so the user can correct the entries
    // and try again.
    if (await this.editor.save()) this.props.navigation.pop(1);
  };

  /** Deletes the plan, and leaves this screen and the plan's page, if that is below it. */
  deletePlan = async () => {
    const { navigation } = this.props;
    // The last route is this screen, so the one at -2 lies directly below it. With a list,
    // CarePlanView and EditPlanScreen on the stack, two screens are popped and the list shows;
    // with the list directly below, only one is. The check comes before the deletion, so that it
    // sees the stack as it was when the user confirmed.
    const isPlanPageBelow = navigation.getState().routes.at(-2)?.name === 'CarePlanView';
    await this.editor.deletePlan();
    navigation.pop(isPlanPageBelow ? 2 : 1);
  };

  render() {
    const { editor } = this;
    // These functions are passed on and called without the editor in front of them, so they must
    // work without relying on the caller for their "this".
    const { settings, canSave, change, publicLink, shareLink } = editor;
    const sheet: Sheet | null = this.state.sheet;
    // No settings can mean that the plan is not there or that it was just deleted. After a
    // deletion the page stays blank until it is popped, instead of briefly saying that the plan is
    // missing.
    if (!settings) {
      return (
        <Screen back title={translations.edit_care_plan}>
          {!editor.isDeleted && <EmptyState emoji="🌱" title={translations.plan_not_there} />}
        </Screen>
      );
    }
    // The date sheet reports times, which are turned into day texts before they reach the editor.
    // A range without an end is stored with an empty string as its end, which the form below
    // treats as no end.
    return (
      <Screen
        back
        title={translations.edit_care_plan}
        actions={
          publicLink && <IconButton icon="share" label={translations.store_share} onPress={shareLink} />
        }
        action={<Button text={translations.save} disabled={!canSave} onPress={this.save} />}
      >
        <SettingsForm
          editor={editor}
          settings={settings}
          onOpen={(opened) => this.setState({ sheet: opened })}
        />
        <ConditionsSection editor={editor} navigation={this.props.navigation} />
        <Card>
          <Row
            icon="trash"
            color="danger"
            name={translations.plan_delete}
            onPress={() => this.setState({ sheet: 'delete' })}
          />
        </Card>
        <TimeRangeSheet
          allowsNoEnd
          mode="date"
          visible={sheet === 'dates'}
          text={translations.plan_dates}
          start={settings.start}
          end={settings.end}
          update={({ startTime, endTime, isNull }) =>
            change({ start: dayText(startTime), end: isNull ? '' : dayText(endTime) })
          }
          onClose={this.close}
        />
        <DeletePlanQuestion
          visible={sheet === 'delete'}
          editor={editor}
          onDelete={this.deletePlan}
          onClose={this.close}
        />
        <UnsavedChanges of={editor} />
      </Screen>
    );
  }
}
export default observer(EditPlanScreen);

interface FormProps {
  editor: PlanEditor;
  /**
   * Passed separately from the editor because the screen has already checked that the settings
   * exist, so the form needs no check of its own.
   */
  settings: PlanSettings;
  onOpen: (sheet: Sheet) => void;
}

/**
 * The class above uses this constant before its declaration. That works because the class only
 * renders after the whole module has been evaluated.
 */
const SettingsForm = observer(({ editor, settings, onOpen }: FormProps) => {
  const { mistakes, change } = editor;
  const { name, description, start, end, isPublic, dependentId } = settings;
  // New plans are stored with their first day as their last one. They are extended as long as they are in
  // use, so the page shows no end.
  const hasEnd = Boolean(end) && end !== start;
  // If start and end are both the 1st, only that day is listed; with the 5th as the end, both are,
  // joined by a dash. A start that is empty shows as a dash of its own.
  const days = hasEnd ? [start, end] : [start];
  const dates = days.map((day) => (day ? dateText(day) : '–')).join(' – ');
  return (
    <>
      <Card padded>
        <Field
          label={translations.plan_name_label}
          value={name}
          onChangeText={(text) => change({ name: text })}
          error={mistakes.name && translations[mistakes.name]}
          autoCorrect={false}
          returnKeyType="done"
        />
        <Field
          label={translations.plan_description}
          value={description}
          onChangeText={(text) => change({ description: text })}
          placeholder={translations.enter_details_such_as_who}
          multiline
        />
      </Card>
      <Card>
        <Row
          icon="calendar"
          name={translations.plan_dates}
          state={dates}
          detail={hasEnd ? translations.plan_dates_hint : undefined}
          onPress={() => onOpen('dates')}
        />
        {mistakes.dates && (
          <AppText type="note" color="danger" role="alert" style={{ padding: 14, paddingTop: 0 }}>
            {translations[mistakes.dates]}
          </AppText>
        )}
        <PlanPersonRow
          chosen={dependentId}
          isPublic={isPublic}
          onChoose={(chosen) => change({ dependentId: chosen })}
        />
        <Row
          icon="globe"
          name={translations.plan_public}
          state={translations.plan_public_hint}
          on={isPublic}
          onPress={() => change({ isPublic: !isPublic })}
        />
      </Card>
    </>
  );
});
