/*
 * Lists the factor categories and lets the user open, sort, delete or add them. EditableRows does
 * the sorting and deleting, and this page supplies the rows' texts and the writes to store. The
 * page shows only listed categories, but an order is written for all of them, so the sorted rows
 * are merged with the unlisted ones first. Deleting marks a category instead of dropping it.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { useState } from 'react';
import type { Navigation } from '@/components/pages/navigation';
import { Button, TextButton } from '@/components/buttons/Button';
import { CategoryTile } from '@/components/pictures/CategoryPicture';
import { Screen } from '@/components/pages/Screen';
import { displayName } from '@/domain/catalogues/displayName';
import type { FactorCategory } from '@/domain/catalogues/factors/catalogue';
import { changedCategoryWrite, categoryOrderWrite } from '@/domain/catalogues/factors/saving';
import { joinWithCommas } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import { listAllCategories, isListedCategory, trackerTitleOf } from './factorCategories';
import { EditableRows } from './EditableRows';

const maxShownNames = 4;

function describeCategory(category: FactorCategory) {
  const { title, icon, enable, data } = category;
  const tracker = trackerTitleOf(category);
  // Deleted factors are dropped before the cut, so they don't use up places: of six factors with
  // the first two deleted, the other four are still shown.
  const factors = data.filter(({ isDeleted }) => !isDeleted).slice(0, maxShownNames);
  // The detail names the tracker a category belongs to, and only while the category is on. A
  // category that is off has neither detail nor value.
  return {
    name: displayName(title),
    state: joinWithCommas(factors.map(({ name }) => displayName(name))),
    detail: enable && tracker ? fill(translations.factors_1, { name: translations[tracker] }) : undefined,
    tile: <CategoryTile icon={icon} />,
    value: enable ? ('factor_is_on' as const) : undefined,
  };
}

/** Returns all categories in the new order. Those that aren't listed keep their positions. */
function mergeWithUnlisted(sorted: readonly FactorCategory[]): FactorCategory[] {
  // One iterator serves the whole map, so each listed place takes the next sorted category. With
  // A, unlisted X and B, sorting to B, A gives B, X, A. The sorted rows must hold exactly as many
  // categories as are listed, or next() runs out and puts undefined into the order.
  const nextSorted = sorted.values();
  return listAllCategories().map((category) =>
    isListedCategory(category) ? nextSorted.next().value! : category,
  );
}

/** Lists the categories of factors. They can be sorted, edited and deleted. */
export default observer(function Categories() {
  const navigation = useNavigation<Navigation>();
  const [isEditing, setEditing] = useState(false);
  return (
    <Screen
      back
      scroll={false}
      title={translations.factor_categories1}
      actions={
        <TextButton
          text={isEditing ? translations.done : translations.edit}
          onPress={() => setEditing(!isEditing)}
        />
      }
      action={
        !isEditing && (
          <Button
            icon="plus"
            text={translations.factor_categories_add}
            onPress={() => navigation.navigate('AddCategory')}
          />
        )
      }
    >
      <EditableRows
        items={listAllCategories().filter(isListedCategory)}
        describe={describeCategory}
        isEditing={isEditing}
        onOpen={({ id }) => navigation.navigate('EditCategory', { category_id: id })}
        createOrderWrite={(sorted) => categoryOrderWrite(mergeWithUnlisted(sorted))}
        createRemovalWrite={(category) => changedCategoryWrite(category, { isDeleted: 1 })}
      />
    </Screen>
  );
});
