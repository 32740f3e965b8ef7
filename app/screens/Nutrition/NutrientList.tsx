import { observer } from 'mobx-react';
import { View } from 'react-native';
import { IconButton } from '@/components/buttons/Button';
import { Card } from '@/components/look/Card';
import { Field } from '@/components/fields/Field';
import { NumberField } from '@/components/fields/NumberField';
import { Row } from '@/components/lists/Row';
import { Section } from '@/components/lists/Section';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { amountText } from '@/domain/basics/doses';
import { nutrientSections } from '@/domain/catalogues/nutrients';
import { nutrientName } from '@/i18n/lists/nutrients';
import translations, { fill } from '@/i18n/translations';
import { displayUnit, storedUnit } from '@/i18n/units';
import { isComplete, type NutrientForm } from './NutrientForm';

interface NutrientListProps {
  form: NutrientForm;
  /** Shows only the nutrients that have an amount, as text. */
  isReadOnly?: boolean;
}

/** The amounts of all nutrients of a food, those that the user has added first. */
export const NutrientList = observer(({ form, isReadOnly }: NutrientListProps) => {
  if (isReadOnly) return <ReadOnlyNutrients form={form} />;
  return (
    <>
      {form.custom.length > 0 && (
        <>
          <Section title={translations.nutrients_own} />
          <Card>
            {form.custom.map(({ rowId }) => (
              <CustomNutrientRow key={rowId} form={form} rowId={rowId} />
            ))}
          </Card>
        </>
      )}
      {nutrientSections.map(({ title, data }) => (
        <View key={title}>
          <Section title={nutrientName(title)} />
          <Card>
            {data.map(({ key, label, unit }) => (
              <NutrientAmountRow
                key={key}
                label={label}
                unit={unit}
                value={form.quantities[key] ?? ''}
                onChange={(quantity) => form.setQuantity(key, quantity)}
              />
            ))}
          </Card>
        </View>
      ))}
    </>
  );
});

const ReadOnlyNutrients = observer(({ form }: { form: NutrientForm }) => (
  <Card>
    {Object.entries(form.nutrientMap).map(([key, { label, quantity, unit }]) => (
      <Row key={key} name={nutrientName(label)} value={amountText(quantity, unit)} />
    ))}
  </Card>
));

interface NutrientAmountProps {
  label: string;
  unit: string;
  value: string;
  onChange: (quantity: string) => void;
}

function NutrientAmountRow({ label, unit: englishUnit, value, onChange }: NutrientAmountProps) {
  const styles = useStyles();
  const [name, unit] = [nutrientName(label), displayUnit(englishUnit)];
  return (
    <View style={styles.row}>
      <View style={styles.label} aria-hidden>
        <AppText type="row">{name}</AppText>
        <AppText type="note">{unit}</AppText>
      </View>
      <View style={styles.amount}>
        <NumberField
          hidesLabel
          label={`${name}, ${unit}`}
          unit={unit}
          hidesUnit
          value={value}
          onChange={onChange}
          limits={[0, Infinity]}
        />
      </View>
    </View>
  );
}

interface CustomNutrientProps {
  form: NutrientForm;
  rowId: number;
}

/** A nutrient that the user has added. Once it is saved, only its amount can be changed. */
const CustomNutrientRow = observer(({ form, rowId }: CustomNutrientProps) => {
  const styles = useStyles();
  const nutrient = form.custom.find((candidate) => candidate.rowId === rowId)!;
  const change = (changes: Partial<typeof nutrient>) => form.changeCustom(rowId, changes);
  if (nutrient.key) {
    const { label, unit, quantity } = nutrient;
    return (
      <NutrientAmountRow
        label={label}
        unit={unit}
        value={quantity}
        onChange={(typed) => change({ quantity: typed })}
      />
    );
  }
  const isMissing = form.hasTriedToSave && !isComplete(nutrient);
  return (
    <View style={styles.own}>
      <View style={styles.name}>
        <View style={styles.label}>
          <Field
            autoFocus
            label={translations.nutrient_name}
            value={nutrient.label}
            onChangeText={(label) => change({ label })}
            error={isMissing ? translations.nutrient_missing : undefined}
          />
        </View>
        <IconButton
          on="bare"
          icon="trash"
          color="label"
          label={fill(translations.delete_named, { name: nutrient.label || translations.nutrient_add })}
          onPress={() => form.removeCustom(rowId)}
        />
      </View>
      <View style={styles.name}>
        <View style={styles.label}>
          <NumberField
            label={translations.nutrient_amount}
            value={nutrient.quantity}
            onChange={(quantity) => change({ quantity })}
            limits={[0, Infinity]}
          />
        </View>
        <View style={styles.label}>
          <Field
            label={translations.nutrient_unit}
            value={displayUnit(nutrient.unit)}
            maxLength={10}
            autoCapitalize="none"
            onChangeText={(unit) => change({ unit: storedUnit(unit) })}
          />
        </View>
      </View>
    </View>
  );
});

const useStyles = themedStyles(({ colors, space }) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  label: { flex: 1 },
  amount: { width: 136 },
  own: { padding: space.l, gap: space.s, borderBottomWidth: 1, borderBottomColor: colors.line },
  name: { flexDirection: 'row', alignItems: 'flex-end', gap: space.s },
}));
