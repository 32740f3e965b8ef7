/*
 * Edits one category through a draft. EditCategory finds the category and decides between the form
 * and the page for a deleted one; CategoryForm creates the draft and shows its fields. Changes to
 * the name, the picture and the switch collect in the draft, while the factors are edited on a
 * page of their own.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { useState } from 'react';
import { Card } from '@/components/look/Card';
import type { Navigation, ScreenProps } from '@/components/pages/navigation';
import { Row } from '@/components/lists/Row';
import { displayName } from '@/domain/catalogues/displayName';
import type { FactorCategory } from '@/domain/catalogues/factors/catalogue';
import { changedCategoryWrite } from '@/domain/catalogues/factors/saving';
import { joinWithCommas } from '@/i18n/punctuation';
import translations from '@/i18n/translations';
import { findCategory, titlesOfOthers } from './factorCategories';
import { CategoryFields } from './CategoryFields';
import { FactorDraft } from './FactorDraft';
import { EditPage, DeletedFactorPage } from './EditPage';
import { findNameProblem } from './names';

/** The screen that edits a category: its name, its picture, and whether the check-in offers it. */
export default observer(function EditCategory({ route: { params } }: ScreenProps<'EditCategory'>) {
  // Keeps showing a category that was just deleted, until the page has closed.
  const [initialCategory] = useState(() => findCategory(params.category_id));
  // The current category comes first, so that changes to it show up; the one from the first render
  // only fills in once the lookup finds nothing. If there was none at the start either, the page
  // for deleted ones appears.
  const category = findCategory(params.category_id) ?? initialCategory;
  if (!category) return <DeletedFactorPage title={translations.factor_category_edit} />;
  return <CategoryForm category={category} />;
});

/**
 * An undefined title means the name wasn't changed, so it is left out of the write. Otherwise "
 * Garden " becomes "Garden".
 */
const withTrimmedTitle = ({ title, ...changes }: Partial<FactorCategory>): Partial<FactorCategory> =>
  title === undefined ? changes : { ...changes, title: title.trim() };

const CategoryForm = observer(({ category }: { category: FactorCategory }) => {
  const navigation = useNavigation<Navigation>();
  const { id, data } = category;
  const [draft] = useState(
    () =>
      new FactorDraft<FactorCategory>({
        // Looked up again on each call, so the draft compares with the category as it is now
        // rather than as it was when the page opened. The fallback gives it a row even after the
        // category is gone.
        getSaved: () => findCategory(id) ?? category,
        findProblem: ({ title }) => findNameProblem(title, titlesOfOthers(id)),
        createWrite: (saved, changes) => changedCategoryWrite(saved, withTrimmedTitle(changes)),
      }),
  );
  // The switch shows the draft's value, which may not be saved yet. The page's name and the
  // factors come from the category itself.
  const { enable } = draft.row;
  // The row names at most four of these, but its badge counts them all. A count of 0 becomes
  // undefined, so no zero is shown.
  const factors = data.filter(({ isDeleted }) => !isDeleted);
  return (
    <EditPage draft={draft} title={translations.factor_category_edit} name={displayName(category.title)}>
      <Card>
        <Row
          name={translations.factor_offered}
          on={enable}
          onPress={() => draft.change({ enable: !enable })}
        />
        <Row
          name={translations.factor_category_factors}
          state={joinWithCommas(factors.slice(0, 4).map(({ name }) => displayName(name)))}
          badge={factors.length || undefined}
          onPress={() => navigation.navigate('AddEditFactors', { category_id: id })}
        />
      </Card>
      <CategoryFields draft={draft} />
    </EditPage>
  );
});
