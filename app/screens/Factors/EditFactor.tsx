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
import { Draft } from './Draft';
import { EditPage, Gone } from './EditPage';
import { longestName, nameProblem } from './names';

const factorsOf = (categoryId: Id | string): CatalogueFactor[] =>
  factorGroup(records, Number(categoryId)).data.filter(({ isDeleted }) => !isDeleted);

/** A factor's name and emoji, and whether it is offered. */
export default observer(function EditFactor({ route: { params } }: ScreenProps<'EditFactor'>) {
  const find = () => factorsOf(params.category_id).find(({ id }) => sameId(id, params.factor_id));
  // One that is deleted here stays on the page until that has gone.
  const [opened] = useState(find);
  const factor = find() ?? opened;
  return factor ? <Fields factor={factor} /> : <Gone title={translations.factor_edit} />;
});

const Fields = observer(({ factor }: { factor: CatalogueFactor }) => {
  const [choosesEmoji, setChoosesEmoji] = useState(false);
  const [draft] = useState(() => newDraft(factor));
  const { name, enable, icon_single_unicode: code } = draft.row;
  return (
    <EditPage draft={draft} title={translations.factor_edit} name={displayName(factor.name)}>
      <Card padded>
        <Field
          label={translations.factors_3}
          placeholder={translations.factor_placeholder}
          value={displayName(name)}
          onChangeText={(next) => draft.change({ name: next })}
          error={draft.problem}
          maxLength={longestName}
          returnKeyType="done"
        />
      </Card>
      <Card>
        <Row
          name={translations.factors_2}
          tile={<Tile tracker="factors" emoji={factorEmoji(draft.row) || '🧩'} />}
          onPress={() => setChoosesEmoji(true)}
        />
        <Row
          name={translations.factor_offered}
          on={enable}
          onPress={() => draft.change({ enable: !enable })}
        />
      </Card>
      <EmojiSheet
        visible={choosesEmoji}
        onClose={() => setChoosesEmoji(false)}
        chosen={code}
        onChoose={(next) => {
          setChoosesEmoji(false);
          draft.change({ icon_single_unicode: next });
        }}
      />
    </EditPage>
  );
});

function newDraft(factor: CatalogueFactor): Draft<CatalogueFactor> {
  const { id, category_id } = factor;
  const find = () => factorsOf(category_id).find((one) => one.id === id) ?? factor;
  const others = () => factorsOf(category_id).filter((one) => one.id !== id);
  return new Draft<CatalogueFactor>({
    saved: find,
    problemOf: ({ name }) =>
      nameProblem(
        name,
        others().map((one) => displayName(one.name)),
      ),
    write: (saved, { name, ...changes }) =>
      changedFactorWrite(saved, name === undefined ? changes : { ...changes, name: name.trim() }),
  });
}
