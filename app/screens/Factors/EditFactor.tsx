/*
 * Edits one factor: its name, its emoji and whether it is offered. EditFactor looks the factor up
 * in its category and passes it to FactorForm, which creates a draft for it once. The fields, the
 * switch and the emoji sheet all write to that draft, and createDraft supplies the rules by which
 * it is compared, checked and written. The lookups go back to the records each time, so they don't
 * rely on the factor as first opened.
 */
import { observer } from 'mobx-react';
import { useState } from 'react';
import { Card } from '@/components/look/Card';
import { EmojiSheet } from '@/components/choices/EmojiSheet';
import { Field } from '@/components/fields/Field';
import type { ScreenProps } from '@/components/pages/navigation';
import { Row } from '@/components/lists/Row';
import { Tile } from '@/components/look/Tile';
import { displayName } from '@/domain/catalogues/displayName';
import { factorEmoji, factorGroup, type CatalogueFactor } from '@/domain/catalogues/factors/catalogue';
import { changedFactorWrite } from '@/domain/catalogues/factors/saving';
import type { Id } from '@/domain/records/records';
import { sameId } from '@/domain/basics/same';
import translations from '@/i18n/translations';
import { records } from '@/store/records';
import { FactorDraft } from './FactorDraft';
import { EditPage, DeletedFactorPage } from './EditPage';
import { maxNameLength, findNameProblem } from './names';

/**
 * Accepts the id as text too and converts it for the lookup. Deleted factors are left out, so a
 * factor that is deleted while its page is open is no longer found, and its name no longer blocks
 * others.
 */
const factorsOf = (categoryId: Id | string): CatalogueFactor[] =>
  factorGroup(records, Number(categoryId)).data.filter(({ isDeleted }) => !isDeleted);

/** The screen that edits a factor: its name, its emoji, and whether the check-in offers it. */
export default observer(function EditFactor({ route: { params } }: ScreenProps<'EditFactor'>) {
  const findCurrent = () => factorsOf(params.category_id).find(({ id }) => sameId(id, params.factor_id));
  // Keeps showing a factor that was just deleted, until the page has closed.
  const [initialFactor] = useState(findCurrent);
  // The fallback keeps the form mounted while the page closes. Without it, the page for deleted
  // factors would flash up after each removal.
  const factor = findCurrent() ?? initialFactor;
  return factor ? <FactorForm factor={factor} /> : <DeletedFactorPage title={translations.factor_edit} />;
});

const FactorForm = observer(({ factor }: { factor: CatalogueFactor }) => {
  const [isEmojiSheetOpen, setEmojiSheetOpen] = useState(false);
  // The draft belongs to the factor of the first render. When the records change, a new factor
  // object arrives here, but the draft and what was typed stay.
  const [draft] = useState(() => createDraft(factor));
  // The name, switch and emoji come from the draft, so a choice is visible before it is saved. The
  // page's own name stays that of the saved factor.
  const { name, enable, icon_single_unicode: code } = draft.row;
  return (
    <EditPage draft={draft} title={translations.factor_edit} name={displayName(factor.name)}>
      <Card padded>
        <Field
          label={translations.factors_3}
          placeholder={translations.factor_placeholder}
          value={displayName(name)}
          onChangeText={(newName) => draft.change({ name: newName })}
          error={draft.problem}
          maxLength={maxNameLength}
          returnKeyType="done"
        />
      </Card>
      <Card>
        <Row
          name={translations.factors_2}
          tile={<Tile tracker="factors" emoji={factorEmoji(draft.row) || '🧩'} />}
          onPress={() => setEmojiSheetOpen(true)}
        />
        <Row
          name={translations.factor_offered}
          on={enable}
          onPress={() => draft.change({ enable: !enable })}
        />
      </Card>
      <EmojiSheet
        visible={isEmojiSheetOpen}
        onClose={() => setEmojiSheetOpen(false)}
        chosen={code}
        onChoose={(newEmoji) => {
          // Choosing an emoji closes the sheet and changes only the draft; the records stay as
          // they are until the draft is saved.
          setEmojiSheetOpen(false);
          draft.change({ icon_single_unicode: newEmoji });
        }}
      />
    </EditPage>
  );
});

function createDraft(factor: CatalogueFactor): FactorDraft<CatalogueFactor> {
  const { id, category_id } = factor;
  // Falls back on the factor the draft was made for, so there is a row to compare with even after
  // it was deleted.
  const findCurrent = () => factorsOf(category_id).find((other) => other.id === id) ?? factor;
  // Leaves out the factor itself, or its own unchanged name would count as a duplicate. Only
  // factors of the same category are compared.
  const findOthers = () => factorsOf(category_id).filter((other) => other.id !== id);
  return new FactorDraft<CatalogueFactor>({
    getSaved: findCurrent,
    // The others are compared by the names the user sees, and are read anew for each check, so a
    // factor added meanwhile counts too.
    findProblem: ({ name }) =>
      findNameProblem(
        name,
        findOthers().map((other) => displayName(other.name)),
      ),
    // An untouched name stays out of the write, so changing only the emoji doesn't write the name.
    // A changed one is trimmed first.
    createWrite: (saved, { name, ...changes }) =>
      changedFactorWrite(saved, name === undefined ? changes : { ...changes, name: name.trim() }),
  });
}
