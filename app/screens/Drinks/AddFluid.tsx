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
import { Amount } from './Amount';
import { Calories } from './Calories';
import { drinks, newDrink } from './catalogue';
import { drunkText } from './HowMuch';

interface DrinkProps {
  params: ItemParams;
}

/** Drinks of a plan: several new ones at once, or a known one to change. */
const AddFluid = ({ route: { params } }: ScreenProps<'AddFluid'>) =>
  params.tracker_id === undefined ? <NewDrinks params={params} /> : <KnownDrink params={params} />;
export default AddFluid;

const names = (): ItemNames => ({
  catalogue: drinks(),
  source: 'Fluid',
  placeholder: translations.fluidsearchplaceholder,
  getFields: newDrink,
});

const NewDrinks = observer(({ params }: DrinkProps) => {
  const [items] = useState(() => new NewItems('fluid', params));
  return (
    <NewItemsEditor items={items} title={translations.addfluid} names={names()}>
      {(draft) => <DrinkFields draft={draft} />}
    </NewItemsEditor>
  );
});

const sayLast = (drink: LoggedRow) => ({ text: drunkText(drink) || translations.drink_drunk });

const KnownDrink = observer(({ params }: DrinkProps) => {
  const [draft] = useState(() => new ItemDraft('fluid', params));
  const { fluid_added: added, drink_saved: saved, fluid_deleted: deleted } = translations;
  return (
    <ItemEditor
      draft={draft}
      title={translations.editfluid}
      names={names()}
      shareSource="add_fluid"
      texts={{ added, saved, deleted }}
      formatLastEntry={sayLast}
      fromTracker={params.fromTracker}
    >
      <DrinkFields draft={draft} />
    </ItemEditor>
  );
});

/** All that can be said of a drink. */
export const DrinkFields = observer(({ draft }: { draft: ItemDraft }) => {
  const styles = useStyles();
  const { dose_q1, dose_u1, calories } = draft.item;
  return (
    <ItemFields draft={draft} countedAs="fluid">
      <View style={styles.part}>
        <Amount
          name={itemTitle('fluid', draft.name)}
          amount={dose_q1}
          unit={dose_u1}
          inOunces={GlobalStore.mesurementUnit !== 'kg'}
          onAmount={(amount) => draft.change({ dose_q1: amount })}
          onUnit={(unit) => draft.change({ dose_u1: unit })}
          missing={draft.isNew ? translations.drink_needs_amount : undefined}
        />
        <Calories value={calories} onChange={(value) => draft.change({ calories: value })} />
      </View>
      <UsualTimeRow draft={draft} />
    </ItemFields>
  );
});

const useStyles = themedStyles(({ space }) => ({
  part: { paddingHorizontal: space.l, paddingBottom: space.m, gap: space.m },
}));
