/*
 * Adds a factor category through a draft that starts from a blank category with an id, a picture
 * and a position already chosen. CategoryFields changes the draft, and the save button checks and
 * writes it. After a successful save the page closes, and a toast offers to open the new
 * category's factors.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { useState } from 'react';
import type { Navigation } from '@/components/pages/navigation';
import { Button } from '@/components/buttons/Button';
import { Screen } from '@/components/pages/Screen';
import { showToast } from '@/components/sheets/Toast';
import { UnsavedChanges } from '@/components/sheets/UnsavedChanges';
import type { FactorCategory } from '@/domain/catalogues/factors/catalogue';
import { newCategoryWrite, createCustomId } from '@/domain/catalogues/factors/saving';
import translations, { fill } from '@/i18n/translations';
import { records } from '@/store/records';
import { listAllCategories, titlesOfOthers } from './factorCategories';
import { CategoryFields, usedPictures } from './CategoryFields';
import { FactorDraft } from './FactorDraft';
import { findNameProblem } from './names';
import { categoryPictures } from './PictureGrid';

function createDraft(): FactorDraft<FactorCategory> {
  const used = usedPictures();
  const positions = listAllCategories().map(({ position }) => position);
  // The position puts the category last: with positions 1, 2 and 5 it becomes 5 + 1 = 6. This
  // needs at least one category, as Math.max without arguments gives -Infinity. The icon is the
  // first picture that isn't used yet, or empty when all are taken.
  const newCategory: FactorCategory = {
    id: createCustomId(records),
    title: '',
    icon: categoryPictures.find((icon) => !used.has(icon)) ?? '',
    enable: true,
    isDeleted: 0,
    position: Math.max(...positions) + 1,
    data: [],
  };
  return new FactorDraft({
    getSaved: () => newCategory,
    findProblem: ({ id, title }) => findNameProblem(title, titlesOfOthers(id)),
    // Builds the write from the blank category, with the changes laid over it. The default title
    // keeps trim from failing when the changes contain no title.
    createWrite: (_, { title = '', ...changes }) =>
      newCategoryWrite({ ...newCategory, ...changes, title: title.trim() }),
  });
}

/** The screen that adds a category. Afterwards, the user can add factors to it. */
export default observer(function AddCategory() {
  const navigation = useNavigation<Navigation>();
  // Passing the function itself creates the draft on the first render only, so the id and the
  // suggested picture stay the same while the user types.
  const [draft] = useState(createDraft);
  const save = async () => {
    // Read before the await, so that the toast and its action use the id and title as they were
    // when saving began.
    const { id, title } = draft.row;
    if (!(await draft.save())) return;
    navigation.goBack();
    showToast(fill(translations.factor_add_category_toast, { name: title.trim() }), {
      action: {
        text: translations.factor_add_first,
        onPress: () => navigation.navigate('AddEditFactors', { category_id: id }),
      },
    });
  };
  return (
    <Screen
      back
      title={translations.factor_categories_add}
      action={<Button text={translations.save} onPress={save} />}
    >
      <CategoryFields draft={draft} />
      <UnsavedChanges of={draft} />
    </Screen>
  );
});
