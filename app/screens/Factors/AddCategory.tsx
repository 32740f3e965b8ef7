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
import { allCategories, otherTitles } from './categories';
import { CategoryFields, takenPictures } from './CategoryFields';
import { Draft } from './Draft';
import { nameProblem } from './names';
import { pictures } from './PictureGrid';

function newDraft(): Draft<FactorCategory> {
  const taken = takenPictures();
  const places = allCategories().map(({ position }) => position);
  const blank: FactorCategory = {
    id: createCustomId(records),
    title: '',
    icon: pictures.find((icon) => !taken.has(icon)) ?? '',
    enable: true,
    isDeleted: 0,
    position: Math.max(...places) + 1,
    data: [],
  };
  return new Draft({
    saved: () => blank,
    problemOf: ({ id, title }) => nameProblem(title, otherTitles(id)),
    write: (_, { title = '', ...changes }) => newCategoryWrite({ ...blank, ...changes, title: title.trim() }),
  });
}

/** A category of the person's own. Its factors come next. */
export default observer(function AddCategory() {
  const navigation = useNavigation<Navigation>();
  const [draft] = useState(newDraft);
  const save = async () => {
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
