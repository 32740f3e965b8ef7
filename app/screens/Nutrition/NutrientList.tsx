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
import { isWhole, type NutrientForm } from './NutrientForm';

interface NutrientListProps {
  form: NutrientForm;
  /** Shows what is known, and nothing to fill in. */
  isReadOnly?: boolean;
}

/** All nutrients of a food, the person's own first. */
export const NutrientList = observer(({ form, isReadOnly }: NutrientListProps) => {
  if (isReadOnly) return <Known form={form} />;
  return (
    <>
      {form.custom.length > 0 && (
        <>
          <Section title={translations.nutrients_own} />
          <Card>
            {form.custom.map(({ place }) => (
              <Own key={place} form={form} place={place} />
            ))}
          </Card>
        </>
      )}
      {nutrientSections.map(({ title, data }) => (
        <View key={title}>
          <Section title={nutrientName(title)} />
          <Card>
            {data.map(({ key, label, unit }) => (
              <Amount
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

const Known = observer(({ form }: { form: NutrientForm }) => (
  <Card>
    {Object.entries(form.map).map(([key, { label, quantity, unit }]) => (
      <Row key={key} name={nutrientName(label)} value={amountText(quantity, unit)} />
    ))}
  </Card>
));

interface AmountProps {
  label: string;
  unit: string;
  value: string;
  onChange: (quantity: string) => void;
}

function Amount({ label, unit: stored, value, onChange }: AmountProps) {
  const styles = useStyles();
  const [name, unit] = [nutrientName(label), displayUnit(stored)];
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

interface OwnProps {
  form: NutrientForm;
  place: number;
}

/** One that the catalogue lacks. Once it is kept, only its amount changes. */
const Own = observer(({ form, place }: OwnProps) => {
  const styles = useStyles();
  const own = form.custom.find((one) => one.place === place)!;
  const change = (changes: Partial<typeof own>) => form.changeCustom(place, changes);
  if (own.key) {
    const { label, unit, quantity } = own;
    return (
      <Amount label={label} unit={unit} value={quantity} onChange={(typed) => change({ quantity: typed })} />
    );
  }
  const isMissing = form.isTried && !isWhole(own);
  return (
    <View style={styles.own}>
      <View style={styles.name}>
        <View style={styles.label}>
          <Field
            autoFocus
            label={translations.nutrient_name}
            value={own.label}
            onChangeText={(label) => change({ label })}
            error={isMissing ? translations.nutrient_missing : undefined}
          />
        </View>
        <IconButton
          on="bare"
          icon="trash"
          color="label"
          label={fill(translations.delete_named, { name: own.label || translations.nutrient_add })}
          onPress={() => form.removeCustom(place)}
        />
      </View>
      <View style={styles.name}>
        <View style={styles.label}>
          <NumberField
            label={translations.nutrient_amount}
            value={own.quantity}
            onChange={(quantity) => change({ quantity })}
            limits={[0, Infinity]}
          />
        </View>
        <View style={styles.label}>
          <Field
            label={translations.nutrient_unit}
            value={displayUnit(own.unit)}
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
