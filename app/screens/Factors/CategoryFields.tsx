import { observer } from 'mobx-react';
import { Card } from '@/components/look/Card';
import { Field } from '@/components/fields/Field';
import type { FactorCategory } from '@/domain/catalogues/factors/catalogue';
import translations from '@/i18n/translations';
import { allCategories } from './categories';
import type { Draft } from './Draft';
import { longestName } from './names';
import { PictureGrid } from './PictureGrid';

/** The pictures that other categories have. */
export const takenPictures = (id?: number): ReadonlySet<string> =>
  new Set(
    allCategories()
      .filter((category) => category.id !== id && !category.isDeleted)
      .map(({ icon }) => icon),
  );

/** What a category is called, and its picture. */
export const CategoryFields = observer(({ draft }: { draft: Draft<FactorCategory> }) => {
  const { id, title, icon } = draft.row;
  return (
    <Card padded>
      <Field
        label={translations.factor_categories_label}
        placeholder={translations.factor_categories_placeholder}
        value={title}
        onChangeText={(next) => draft.change({ title: next })}
        error={draft.problem}
        maxLength={longestName}
        returnKeyType="done"
      />
      <PictureGrid
        chosen={icon}
        taken={takenPictures(id)}
        onChoose={(next) => draft.change({ icon: next })}
      />
    </Card>
  );
});
