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
import { categoryWith, otherTitles } from './categories';
import { CategoryFields } from './CategoryFields';
import { Draft } from './Draft';
import { EditPage, Gone } from './EditPage';
import { nameProblem } from './names';

/** A category's name and picture, whether it is offered, and the way to its factors. */
export default observer(function EditCategory({ route: { params } }: ScreenProps<'EditCategory'>) {
  // One that is deleted here stays on the page until that has gone.
  const [opened] = useState(() => categoryWith(params.category_id));
  const category = categoryWith(params.category_id) ?? opened;
  if (!category) return <Gone title={translations.factor_category_edit} />;
  return <Fields category={category} />;
});

const trimmed = ({ title, ...changes }: Partial<FactorCategory>): Partial<FactorCategory> =>
  title === undefined ? changes : { ...changes, title: title.trim() };

const Fields = observer(({ category }: { category: FactorCategory }) => {
  const navigation = useNavigation<Navigation>();
  const { id, data } = category;
  const [draft] = useState(
    () =>
      new Draft<FactorCategory>({
        saved: () => categoryWith(id) ?? category,
        problemOf: ({ title }) => nameProblem(title, otherTitles(id)),
        write: (saved, changes) => changedCategoryWrite(saved, trimmed(changes)),
      }),
  );
  const { enable } = draft.row;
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
