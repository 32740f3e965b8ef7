/*
 * Adds drinks to a plan or edits a planned one, depending on whether the route has a tracker_id.
 * Both pages create their draft from the route parameters and render the same DrinkFields inside a
 * different editor. The fields read the draft's item and write each edit back through
 * draft.change, and being observers they follow the draft as it changes.
 */
import { observer } from 'mobx-react';
import { useState } from 'react';
import { View } from 'react-native';
import { ItemDraft } from '@/components/planItem/ItemDraft';
import type { ScreenProps } from '@/components/pages/navigation';
import { ItemEditor } from '@/components/planItem/ItemEditor';
import { ItemFields } from '@/components/planItem/ItemFields';
import type { ItemNames } from '@/components/planItem/NameField';
import { NewItems } from '@/components/planItem/NewItems';
import { NewItemsEditor } from '@/components/planItem/NewItemsEditor';
import { UsualTimeRow } from '@/components/planItem/UsualTimeRow';
import { themedStyles } from '@/components/look/theme';
import { itemTitle } from '@/domain/catalogues/displayName';
import type { ItemParams } from '@/domain/catalogues/route';
import type { LoggedRow } from '@/domain/logs/loggedLists';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { DrinkAmountFields } from './DrinkAmountFields';
import { CaloriesField } from './CaloriesField';
import { listDrinks, createDrink } from './drinkCatalogue';
import { formatDrink } from './DrinkEntryFields';

interface EditorProps {
  params: ItemParams;
}

/** The screen that adds several drinks to a plan, or edits one. */
const AddFluid = ({ route: { params } }: ScreenProps<'AddFluid'>) =>
  params.tracker_id === undefined ? <NewDrinksPage params={params} /> : <EditDrinkPage params={params} />;
export default AddFluid;

/**
 * Both pages use these options, so a drink is found and filled in the same way whether it is being
 * added or edited. createDrink supplies the fields for the name.
 */
const createNameOptions = (): ItemNames => ({
  catalogue: listDrinks(),
  source: 'Fluid',
  placeholder: translations.fluidsearchplaceholder,
  getFields: createDrink,
});

const NewDrinksPage = observer(({ params }: EditorProps) => {
  // The initializer runs on the first render only, so the drinks being entered survive later
  // renders. New params on a mounted page don't replace them.
  const [items] = useState(() => new NewItems('fluid', params));
  return (
    <NewItemsEditor items={items} title={translations.addfluid} names={createNameOptions()}>
      {(draft) => <DrinkFields draft={draft} />}
    </NewItemsEditor>
  );
});

/**
 * An entry whose amount formats to an empty text still gets a line, saying that the drink was
 * drunk.
 */
const formatLastEntry = (drink: LoggedRow) => ({ text: formatDrink(drink) || translations.drink_drunk });

const EditDrinkPage = observer(({ params }: EditorProps) => {
  // Kept in state for the same reason as the new items: a draft created during each render would
  // lose the user's changes.
  const [draft] = useState(() => new ItemDraft('fluid', params));
  const { fluid_added: added, drink_saved: saved, fluid_deleted: deleted } = translations;
  return (
    <ItemEditor
      draft={draft}
      title={translations.editfluid}
      names={createNameOptions()}
      shareSource="add_fluid"
      texts={{ added, saved, deleted }}
      formatLastEntry={formatLastEntry}
      fromTracker={params.fromTracker}
    >
      <DrinkFields draft={draft} />
    </ItemEditor>
  );
});

/** The fields of a drink in a plan. */
export const DrinkFields = observer(({ draft }: { draft: ItemDraft }) => {
  const styles = useStyles();
  const { dose_q1, dose_u1, calories } = draft.item;
  // Each handler passes just its own field to the draft, so typing 300 over a planned 250 ml
  // records dose_q1 and leaves dose_u1 out of the changes. The amount is required for a new drink
  // only; an existing one may be left without it.
  return (
    <ItemFields draft={draft} countedAs="fluid">
      <View style={styles.part}>
        <DrinkAmountFields
          name={itemTitle('fluid', draft.name)}
          amount={dose_q1}
          unit={dose_u1}
          inOunces={GlobalStore.mesurementUnit !== 'kg'}
          onAmountChange={(amount) => draft.change({ dose_q1: amount })}
          onUnitChange={(unit) => draft.change({ dose_u1: unit })}
          requiredError={draft.isNew ? translations.drink_needs_amount : undefined}
        />
        <CaloriesField value={calories} onChange={(value) => draft.change({ calories: value })} />
      </View>
      <UsualTimeRow draft={draft} />
    </ItemFields>
  );
});

const useStyles = themedStyles(({ space }) => ({
  part: { paddingHorizontal: space.l, paddingBottom: space.m, gap: space.m },
}));
