import { observer } from 'mobx-react';
import { Fragment, useState } from 'react';
import { Button, IconButton } from '@/components/buttons/Button';
import { Typeahead } from '@/components/choices/Typeahead';
import { Row } from '@/components/lists/Row';
import { Card } from '@/components/look/Card';
import { AppText } from '@/components/look/texts';
import type { ScreenProps, StackNavigation } from '@/components/pages/navigation';
import { Screen } from '@/components/pages/Screen';
import { showToast } from '@/components/sheets/Toast';
import { UnsavedChanges } from '@/components/sheets/UnsavedChanges';
import { displayName } from '@/domain/catalogues/displayName';
import { patientName, peopleText } from '@/domain/records/recordPeople';
import { dateText } from '@/i18n/dates';
import { VaccineListProvider } from '@/i18n/lists/providers';
import translations, { fill } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import type { DoseDraft } from './DoseDraft';
import { DoseFields } from './DoseFields';
import { NewDoses } from './NewDoses';

interface Props extends ScreenProps<'addImmunization'> {
  navigation: StackNavigation;
}

/** Returns the vaccines to choose from, in the user's language. */
const createVaccineItems = () =>
  VaccineListProvider.getData().map(({ name }, id) => ({ id, name: displayName(name) }));

/** Adds doses of several vaccines at once. */
function AddImmunization({ navigation, route }: Props) {
  const [newDoses] = useState(() => new NewDoses(createVaccineItems(), route.params?.after));
  const { drafts, problem } = newDoses;
  /** Saves all doses and closes the page. It stays open if something has to be corrected. */
  const save = async () => {
    if (!(await newDoses.save())) return;
    showToast(translations.immunization_added);
    navigation.goBack();
  };
  return (
    <Screen
      back
      title={translations.Add_Immunization}
      action={<Button text={translations.save} disabled={newDoses.isEmpty} onPress={save} />}
    >
      <Typeahead
        clearField
        autoFocus={drafts.length === 0}
        items={newDoses.vaccines}
        source="Vaccine"
        placeholder={translations.Search_Immunization}
        onTextChange={newDoses.setSearchText}
        onItemSelect={({ name }) => newDoses.addVaccine(name)}
        onSubmitEditing={newDoses.addVaccine}
      />
      {problem && (
        <AppText type="note" color="danger" role="alert">
          {problem}
        </AppText>
      )}
      {drafts.map((draft) => (
        <Fragment key={draft.record.immun_name}>
          {draft === newDoses.openDraft ? (
            <DoseFields draft={draft} navigation={navigation}>
              <DraftHeader newDoses={newDoses} draft={draft} />
            </DoseFields>
          ) : (
            <Card>
              <DraftHeader newDoses={newDoses} draft={draft} />
            </Card>
          )}
        </Fragment>
      ))}
      <UnsavedChanges of={newDoses} />
    </Screen>
  );
}
export default observer(AddImmunization);

/**
 * The header of a dose, which opens and closes its fields. While closed, it shows the day and the
 * patient.
 */
const DraftHeader = observer(({ newDoses, draft }: { newDoses: NewDoses; draft: DoseDraft }) => {
  const { record, problems } = draft;
  const isOpen = draft === newDoses.openDraft;
  const name = displayName(record.immun_name);
  const patient = patientName(record, GlobalStore.user_id, GlobalStore);
  const state = [dateText(record.date_admin!), peopleText(patient)].filter(Boolean).join(' · ');
  return (
    <Row
      emoji="💉"
      tracker="immunizations"
      name={name}
      state={isOpen ? undefined : state}
      problem={isOpen ? undefined : problems.date_admin}
      expanded={isOpen}
      onPress={() => newDoses.setOpen(isOpen ? undefined : draft)}
      control={
        <IconButton
          on="bare"
          icon="trash"
          color="label"
          label={fill(translations.delete_named, { name })}
          onPress={() => newDoses.remove(draft)}
        />
      }
    />
  );
});
