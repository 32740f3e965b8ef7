/*
 * Holds the name and picture fields shared by the pages that add and edit a category. Both fields
 * read the draft's row and send their changes back to the draft, so nothing is stored from here.
 * The pictures of other categories are passed to the grid as taken.
 */
import { observer } from 'mobx-react';
import { Card } from '@/components/look/Card';
import { Field } from '@/components/fields/Field';
import type { FactorCategory } from '@/domain/catalogues/factors/catalogue';
import translations from '@/i18n/translations';
import { listAllCategories } from './factorCategories';
import type { FactorDraft } from './FactorDraft';
import { maxNameLength } from './names';
import { PictureGrid } from './PictureGrid';

/** Returns the pictures of the other categories. */
export const usedPictures = (exceptId?: number): ReadonlySet<string> =>
  new Set(
    listAllCategories()
      .filter((category) => category.id !== exceptId && !category.isDeleted)
      .map(({ icon }) => icon),
  );

/** The fields for a category's name and picture. */
export const CategoryFields = observer(({ draft }: { draft: FactorDraft<FactorCategory> }) => {
  // The id keeps the category's own picture from counting as taken. A deleted category gives its
  // picture free again.
  const { id, title, icon } = draft.row;
  return (
    <Card padded>
      <Field
        label={translations.factor_categories_label}
        placeholder={translations.factor_categories_placeholder}
        value={title}
        onChangeText={(newTitle) => draft.change({ title: newTitle })}
        error={draft.problem}
        maxLength={maxNameLength}
        returnKeyType="done"
      />
      <PictureGrid
        chosen={icon}
        taken={usedPictures(id)}
        onChoose={(newIcon) => draft.change({ icon: newIcon })}
      />
    </Card>
  );
});
