/*
 * Shows the factors of one category and has two modes. Normally it offers a field for a new
 * factor, and the rows open a factor for editing; while sorting, the field gives way to a button
 * that resets the order. The factors come from the records, while the name being typed lives in a
 * NewFactorForm. Order changes and removals are turned into writes here and handed to EditableRows
 * or saveOrder. Deleted factors stay in the category's data and are only hidden from the list.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react';
import { useState } from 'react';
import { View } from 'react-native';
import { IconButton, TextButton } from '@/components/buttons/Button';
import { Field } from '@/components/fields/Field';
import { Row } from '@/components/lists/Row';
import { Card } from '@/components/look/Card';
import type { Navigation, ScreenProps } from '@/components/pages/navigation';
import { Screen } from '@/components/pages/Screen';
import { saveGroupEnabled } from '@/components/planItem/FactorChips';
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
import { DeletedFactorPage } from './EditPage';
import { saveOrder } from './saveOrder';
import { maxNameLength } from './names';
import { NewFactorForm } from './NewFactorForm';

/** The two categories of the mood have the same name, so their titles add for which moods they are. */
const moodRanges: Record<Id, string> = { 100: '6–10', 101: '0–5' };

/**
 * The puzzle piece stands in when a factor has no emoji. Only factors that are switched off get a
 * value, so the usual case stays without a label.
 */
const describeFactor = (factor: CatalogueFactor) => ({
  name: displayName(factor.name),
  tile: <Tile tracker="factors" emoji={factorEmoji(factor) || '🧩'} />,
  value: factor.enable ? undefined : ('factor_is_off' as const),
});

/** The screen with a category's factors. They can be added, edited, sorted and deleted. */
export default observer(function AddEditFactors({ route: { params } }: ScreenProps<'AddEditFactors'>) {
  const styles = useStyles();
  const navigation = useNavigation<Navigation>();
  const [isEditing, setEditing] = useState(false);
  // Created once, so the typed name survives later renders. The form keeps the category it was
  // created with. The route's id is converted to a number here and for the lookup below.
  const [newFactor] = useState(() => new NewFactorForm(Number(params.category_id)));
  const group = factorGroup(records, Number(params.category_id));
  const { id, data, isDeleted, enable } = group;
  // Category 101 gets the mood's text followed by "0–5". Ids without a range find undefined and
  // show their own title.
  const title = moodRanges[id] ? `${translations.mood_1} ${moodRanges[id]}` : displayName(group.title);
  // Deleted built-in categories still open, because check-in steps of other trackers offer their factors.
  if (isDeleted && !isBuiltInCategory(id)) return <DeletedFactorPage title={translations.jfactor} />;
  // Hides deleted factors from the list, but data must still hold them for the order. With A,
  // deleted B and C, sorting C before A writes the order C, A, B: the visible ones first, then the
  // deleted ones.
  const factors = data.filter((factor) => !factor.isDeleted);
  // Deleting the last factor leaves isEditing true, while the button that ends editing disappears.
  // Asking for at least one factor brings the name field back in that case. Once a factor is
  // added, sorting resumes, because isEditing was never reset.
  const isSorting = isEditing && factors.length > 0;
  // Restores the order of the whole data, deleted factors included. Nothing waits for the result,
  // so a failure is caught here and reported.
  const resetOrder = () => void saveOrder(factorOrderWrite(restoreFactorOrder(data))).catch(reportError);
  // The row that switches the whole category on or off appears only when the opener passed
  // canHide, and not while sorting. It saves at once, without a draft.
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
      {params.canHide && !isSorting && (
        <View style={styles.whole}>
          <Card>
            <Row
              name={translations.factor_offered}
              on={enable}
              onPress={() => void saveGroupEnabled(group, !enable)}
            />
          </Card>
        </View>
      )}
      {!isSorting && <NameField newFactor={newFactor} />}
      <EditableRows
        items={factors}
        describe={describeFactor}
        isEditing={isSorting}
        onOpen={(factor) => navigation.navigate('EditFactor', { category_id: id, factor_id: factor.id })}
        createOrderWrite={(sorted) =>
          factorOrderWrite([...sorted, ...data.filter((factor) => factor.isDeleted)])
        }
        createRemovalWrite={(factor) => changedFactorWrite(factor, { isDeleted: 1 })}
        header={isSorting && <TextButton icon="undo" text={translations.reset} onPress={resetOrder} />}
      />
      <UnsavedChanges of={newFactor} />
    </Screen>
  );
});

/** The field for the name of a new factor. */
const NameField = observer(({ newFactor }: { newFactor: NewFactorForm }) => {
  const styles = useStyles();
  // The keyboard's done key and the plus button both call save. The "submit" behaviour keeps the
  // field focused, so several factors can be entered in a row. setName and save are passed as bare
  // functions, so they must work without being called on the form.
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
            value={newFactor.name}
            onChangeText={newFactor.setName}
            error={newFactor.problem}
            maxLength={maxNameLength}
            autoCapitalize="words"
            returnKeyType="done"
            submitBehavior="submit"
            onSubmitEditing={newFactor.save}
          />
        </View>
        <IconButton icon="plus" label={translations.factor_add_first} onPress={newFactor.save} />
      </View>
    </View>
  );
});

/**
 * Aligning to the start keeps the plus button at the top of the line when the field grows taller.
 */
const useStyles = themedStyles(({ space }) => ({
  whole: { gap: space.m, paddingHorizontal: space.l, paddingTop: space.xs, paddingBottom: space.cards },
  line: { flexDirection: 'row', alignItems: 'flex-start', gap: space.s },
  field: { flex: 1 },
}));
