import { observer } from 'mobx-react';
import { useState } from 'react';
import { ItemDraft } from '@/components/planItem/ItemDraft';
import type { ScreenProps } from '@/components/pages/navigation';
import { ItemEditor } from '@/components/planItem/ItemEditor';
import type { ItemNames } from '@/components/planItem/NameField';
import { NewItems } from '@/components/planItem/NewItems';
import { NewItemsEditor } from '@/components/planItem/NewItemsEditor';
import type { ItemParams } from '@/domain/catalogues/route';
import { amountText, parseAmount, parseDose } from '@/domain/basics/doses';
import type { LoggedRow } from '@/domain/logs/loggedLists';
import type { CatalogueMedication } from '@/domain/records/catalogueRecords';
import { createPlanMedication } from '@/domain/catalogues/createPlanMedication';
import translations from '@/i18n/translations';
import { medicationCatalogue, searchMedications } from './medicationCatalogue';
import { MedicationFields } from './MedicationFields';
import { PackageScan } from './PackageScan';
import { ScanPackageButton, FoundMedicationsSheet } from './FoundMedicationsSheet';

interface MedicationProps {
  params: ItemParams;
}

/** The page to add several medications to a plan, or to edit one. */
const AddSupplement = ({ route: { params } }: ScreenProps<'AddSupplement'>) =>
  params.tracker_id === undefined ? <NewMedications params={params} /> : <KnownMedication params={params} />;
export default AddSupplement;

/** Configures the name field: where it searches, and which fields a chosen medication fills in. */
const getItemNames = (): ItemNames => ({
  catalogue: medicationCatalogue(),
  source: 'Supplement',
  placeholder: translations.searchformedication,
  search: searchMedications,
  getFields: (chosen) => createPlanMedication(chosen as CatalogueMedication),
});

/** The treated symptom belongs to one plan, so it is reset when the medication moves. */
const planSpecificFields = { symp_id: 0 };

const NewMedications = observer(({ params }: MedicationProps) => {
  const [items] = useState(() => new NewItems('medication', params));
  const [scan] = useState(() => new PackageScan({ name: 'AddSupplement', params }));
  // New items are added on top, so add the last one first to keep the package's order.
  const addScanned = (rows: CatalogueMedication[]) => {
    for (const row of rows.reverse()) items.chooseName(createPlanMedication(row));
  };
  return (
    <>
      <NewItemsEditor
        items={items}
        title={translations.addmedication}
        names={{ ...getItemNames(), control: <ScanPackageButton scan={scan} /> }}
      >
        {(draft) => <MedicationFields draft={draft} />}
      </NewItemsEditor>
      <FoundMedicationsSheet scan={scan} isPlanned={items.hasName} onChoose={addScanned} />
    </>
  );
});

/** "400 mg", or "Taken" if the entry has no amount. */
const formatLastEntry = ({ dose, unit, dose_from }: LoggedRow) => ({
  text: parseAmount(dose) > 0 ? amountText(dose, unit, dose_from) : translations.taken,
});

/**
 * Creates the page's draft. `params.dose` is an amount from the check-in: it is filled in, but not saved yet.
 */
function createDraft(params: ItemParams): ItemDraft {
  const draft = new ItemDraft('medication', params, { planSpecificFields });
  const typed = params.unsaved ? undefined : parseDose(params.dose);
  if (typed) draft.change({ dose_q1: typed.amount, dose_u1: typed.unit });
  return draft;
}

const KnownMedication = observer(({ params }: MedicationProps) => {
  const [draft] = useState(() => createDraft(params));
  const {
    medicine_added: added,
    medication_updated: saved,
    medication_deleted: deleted,
    editmeds: title,
  } = translations;
  return (
    <ItemEditor
      draft={draft}
      title={title}
      names={getItemNames()}
      shareSource="add_medication"
      texts={{ added, saved, deleted }}
      formatLastEntry={formatLastEntry}
      fromTracker={params.fromTracker}
    >
      <MedicationFields draft={draft} forRefill={params.forRefill} />
    </ItemEditor>
  );
});
