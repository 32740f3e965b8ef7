import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { useState } from 'react';
import { View } from 'react-native';
import { IconButton, TextButton } from '@/components/buttons/Button';
import { Field } from '@/components/fields/Field';
import type { Navigation, ScreenProps } from '@/components/pages/navigation';
import { Screen } from '@/components/pages/Screen';
import { UnsavedChanges } from '@/components/sheets/UnsavedChanges';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { Tile } from '@/components/look/Tile';
import { displayName } from '@/domain/catalogues/displayName';
import {
  factorEmoji,
  factorGroup,
  isBuiltInCategory,
  type CatalogueFactor,
} from '@/domain/catalogues/factors/catalogue';
import { changedFactorWrite, restoreFactorOrder, factorOrderWrite } from '@/domain/catalogues/factors/saving';
import type { Id } from '@/domain/records/records';
import translations from '@/i18n/translations';
import { reportError } from '@/services/analytics';
import { records } from '@/store/records';
import { EditableRows } from './EditableRows';
import { Gone } from './EditPage';
import { keepOrder } from './keepOrder';
import { longestName } from './names';
import { NewFactor } from './NewFactor';

/** The mood's two groups share a name: they say for which moods they are. */
const moodsOf: Record<Id, string> = { 100: '6–10', 101: '0–5' };

const wordsOf = (factor: CatalogueFactor) => ({
  name: displayName(factor.name),
  tile: <Tile tracker="factors" emoji={factorEmoji(factor) || '🧩'} />,
  value: factor.enable ? undefined : ('factor_is_off' as const),
});

/** The factors of a category: new ones by their name, the others to change, sort and remove. */
export default observer(function AddEditFactors({ route: { params } }: ScreenProps<'AddEditFactors'>) {
  const navigation = useNavigation<Navigation>();
  const [isEditing, setEditing] = useState(false);
  const [added] = useState(() => new NewFactor(Number(params.category_id)));
  const group = factorGroup(records, Number(params.category_id));
  const { id, data, isDeleted } = group;
  const title = moodsOf[id] ? `${translations.mood_1} ${moodsOf[id]}` : displayName(group.title);
  // A tracker goes on asking for its own, whatever became of the category in the list.
  if (isDeleted && !isBuiltInCategory(id)) return <Gone title={translations.jfactor} />;
  const factors = data.filter((factor) => !factor.isDeleted);
  const isSorting = isEditing && factors.length > 0;
  const reset = () => void keepOrder(factorOrderWrite(restoreFactorOrder(data))).catch(reportError);
  return (
    <Screen
      back
      scroll={false}
      title={title}
      actions={
        factors.length > 0 && (
          <TextButton
            text={isEditing ? translations.done : translations.edit}
            onPress={() => setEditing(!isEditing)}
          />
        )
      }
    >
      {!isSorting && <NameField of={added} />}
      <EditableRows
        items={factors}
        wordsOf={wordsOf}
        isEditing={isSorting}
        onOpen={(factor) => navigation.navigate('EditFactor', { category_id: id, factor_id: factor.id })}
        order={(sorted) => factorOrderWrite([...sorted, ...data.filter((factor) => factor.isDeleted)])}
        remove={(factor) => changedFactorWrite(factor, { isDeleted: 1 })}
        header={isSorting && <TextButton icon="undo" text={translations.reset} onPress={reset} />}
      />
      <UnsavedChanges of={added} />
    </Screen>
  );
});

/** A name makes a factor. */
const NameField = observer(({ of }: { of: NewFactor }) => {
  const styles = useStyles();
  return (
    <View style={styles.whole}>
      <AppText type="note">{translations.factors_add_edit_header}</AppText>
      <View style={styles.line}>
        <View style={styles.field}>
          <Field
            hidesLabel
            on="ground"
            label={translations.factor_placeholder}
            placeholder={translations.factor_placeholder}
            value={of.name}
            onChangeText={of.type}
            error={of.problem}
            maxLength={longestName}
            autoCapitalize="words"
            returnKeyType="done"
            submitBehavior="submit"
            onSubmitEditing={of.save}
          />
        </View>
        <IconButton icon="plus" label={translations.factor_add_first} onPress={of.save} />
      </View>
    </View>
  );
});

const useStyles = themedStyles(({ space }) => ({
  whole: { gap: space.m, paddingHorizontal: space.l, paddingTop: space.xs, paddingBottom: space.cards },
  line: { flexDirection: 'row', alignItems: 'flex-start', gap: space.s },
  field: { flex: 1 },
}));
