/*
 * Renders the page on which a symptom of a plan is added or edited. A single `ItemDraft`, created
 * on the first render and held in state, is shared by the whole page. The rows for the condition
 * and the dates read from `draft.item` and write back through `draft.change`, so the only state of
 * their own is whether their sheet is open. The section with medications hangs on `draft.saved`,
 * and so is left out for a symptom that has no saved row yet.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { useState } from 'react';
import type { Navigation } from '@/components/pages/navigation';
import { Card } from '@/components/look/Card';
import { hasScreen } from '@/components/pages/hasScreen';
import { PlanPicker, type PickedPlan } from '@/components/choices/PlanPicker';
import { ItemDraft } from '@/components/planItem/ItemDraft';
import { ItemEditor } from '@/components/planItem/ItemEditor';
import { ItemFields } from '@/components/planItem/ItemFields';
import { ItemTile } from '@/components/pictures/ItemTile';
import { Row } from '@/components/lists/Row';
import { Section } from '@/components/lists/Section';
import { TimeRangeSheet } from '@/components/times/TimeRangeSheet';
import type { ItemParams } from '@/domain/catalogues/route';
import { dayIn, dayText } from '@/domain/basics/dates';
import { displayName } from '@/domain/catalogues/displayName';
import type { ItemRow } from '@/domain/planItems/itemForms';
import { recordName, listedItems } from '@/domain/planItems/listedItems';
import { healthRecordsIn } from '@/domain/records/healthRecords';
import type { Id } from '@/domain/records/records';
import type { LoggedRow } from '@/domain/logs/loggedLists';
import { sameId } from '@/domain/basics/same';
import { severityTone } from '@/domain/basics/severity';
import { dateText } from '@/i18n/dates';
import { notFelt } from '@/domain/logKinds/symptom';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { records } from '@/store/records';
import { symptomCatalogue } from './SymptomStep';

interface SymptomEditorProps {
  title: string;
  params: ItemParams;
}

/**
 * Fills gaps step by step: without a start the period begins today, and without an end it ends on
 * its start. An item with no dates thus gives today twice, and `DatesRow` shows equal values as a
 * single date.
 */
const periodOf = ({ med_time, med_time_end }: ItemRow) => {
  const start = dayIn(med_time) ?? GlobalStore.today;
  return { start, end: dayIn(med_time_end) ?? start };
};

/**
 * `Number(scale) || 0` turns a missing or non-numeric severity into 0. `notFelt` has to be tested
 * first, as it isn't above 0 and would otherwise get the text for 0. A scale of 7 gives "7" with
 * its tone, while the two texts without a number have no tone.
 */
const formatLastEntry = ({ scale }: LoggedRow) => {
  const severity = Number(scale) || 0;
  if (severity === notFelt) return { text: translations.none_felt };
  return severity > 0
    ? { text: String(severity), tone: severityTone(severity) }
    : { text: translations.tracking };
};

/** Adds or edits a symptom of a plan. */
export const SymptomEditor = observer(function SymptomEditor({ title, params }: SymptomEditorProps) {
  // The initializer runs on the first render only, so re-renders keep the user's edits, and later
  // changes of `params` don't replace the draft.
  const [draft] = useState(() => new ItemDraft('symptom', params, { planSpecificFields: { cond_id: '' } }));
  // Passes the function itself, so that React calls it once instead of building the list on each
  // render.
  const [catalogue] = useState(symptomCatalogue);
  const { symptom_added: added, symptom_updated: saved, symptom_deleted: deleted } = translations;
  return (
    <ItemEditor
      draft={draft}
      title={title}
      names={{ catalogue, source: 'Symptoms', placeholder: translations.symptom_add }}
      shareSource="edit_symptom"
      texts={{ added, saved, deleted }}
      formatLastEntry={formatLastEntry}
      fromTracker={params.fromTracker}
    >
      <ItemFields
        draft={draft}
        countedAs="symptoms"
        sectionsBelow={draft.saved && <MedicationsForSymptom symptom={draft.saved} />}
      >
        <ConditionRow draft={draft} />
        <DatesRow draft={draft} />
      </ItemFields>
    </ItemEditor>
  );
});

interface DraftProps {
  draft: ItemDraft;
}

/**
 * The id 0 stands for "no condition". The name is filled in while rendering, so that it follows
 * the current language.
 */
const noCondition = { id: 0, name: '' };

/**
 * Chooses the condition that causes the symptom, from those of the plan. A chosen one is still offered
 * after it has left the plan.
 */
const ConditionRow = observer(({ draft }: DraftProps) => {
  const [isOpen, setOpen] = useState(false);
  // Records without an id, or with 0, are dropped, so that 0 stays free for the choice "no
  // condition".
  const conditions = healthRecordsIn(records, 'condition').filter(
    ({ id, stack_id }) => id && (sameId(stack_id, draft.plan?.key) || sameId(id, draft.item.cond_id)),
  );
  // "No condition" alone would be no choice, so the whole row is left out. This return has to stay
  // below the hook, which must run on every render.
  if (conditions.length === 0) return null;
  const choices: PickedPlan[] = [{ ...noCondition, name: translations.no_condition }, ...conditions];
  // The first choice is "no condition", so a `cond_id` that matches none of the records still
  // gives the row a name to show.
  const chosen = choices.find(({ id }) => sameId(id, draft.item.cond_id)) ?? choices[0];
  return (
    <>
      <Row
        icon="pulse"
        name={translations.symptom_condition}
        state={displayName(chosen.display_name ?? chosen.name)}
        onPress={() => setOpen(true)}
      />
      <PlanPicker
        isCondition
        visible={isOpen}
        close={() => setOpen(false)}
        data={choices}
        selectedPlan={chosen}
        onValueChange={({ id }) => {
          setOpen(false);
          // 0 is falsy, so choosing "no condition" clears the field instead of storing 0, while a
          // condition with id 12 is stored as the number 12.
          draft.change({ cond_id: Number(id) || '' });
        }}
      />
    </>
  );
});

const DatesRow = observer(({ draft }: DraftProps) => {
  const [isOpen, setOpen] = useState(false);
  const { start, end } = periodOf(draft.item);
  return (
    <>
      <Row
        icon="calendar"
        name={translations.symptom_dates}
        state={start === end ? dateText(start) : `${dateText(start)} – ${dateText(end)}`}
        onPress={() => setOpen(true)}
      />
      <TimeRangeSheet
        mode="date"
        visible={isOpen}
        onClose={() => setOpen(false)}
        update={({ startTime, endTime, isNull }) => {
          const med_time = dayText(startTime);
          // Start and end are written in one change, so that the draft never holds a new start
          // with an old end. With `isNull` the end repeats the start, which makes the period a
          // single day.
          draft.change({ med_time, med_time_end: isNull ? med_time : dayText(endTime) });
        }}
        text={translations.symptom_dates}
        start={start}
        end={end}
      />
    </>
  );
});

/**
 * Serves both the check that the screen exists and the navigation to it, so the two can't drift
 * apart.
 */
const medicationScreen = 'AddSupplement';

/** Lists the medications that are taken for the symptom. */
const MedicationsForSymptom = observer(({ symptom }: { symptom: ItemRow }) => {
  const navigation = useNavigation<Navigation>();
  const { stack_id: plan_id, users_med_symptoms_id: id } = symptom;
  // The `symp_id` of a medication refers to the symptom's `users_med_symptoms_id`, not to the
  // symptom's own `symp_id`. Comparing the two fields of the same name would link the wrong rows.
  const medications = listedItems(records, 'medication', plan_id).filter(({ symp_id }) =>
    sameId(symp_id, id),
  );
  // Avoids a section title above an empty card.
  if (medications.length === 0) return null;
  const open = (tracker_id: Id) => navigation.navigate(medicationScreen, { plan_id, tracker_id });
  return (
    <>
      <Section title={translations.symptom_taken_for} />
      <Card>
        {medications.map((medication) => (
          <Row
            key={medication.id}
            name={displayName(recordName(medication))}
            tile={<ItemTile kind="medication" item={medication} />}
            onPress={hasScreen(medicationScreen) ? () => open(medication.id!) : undefined}
          />
        ))}
      </Card>
    </>
  );
});
