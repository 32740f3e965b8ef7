import { useState } from 'react';
import { View } from 'react-native';
import { DropdownPicker } from '@/components/sheets/DropdownPicker';
import { PlusMinus } from '@/components/buttons/PlusMinus';
import { NumberField } from '@/components/fields/NumberField';
import { themedStyles } from '@/components/look/theme';
import { parseAmount, plainAmount, unitText } from '@/domain/basics/doses';
import { millilitresIn, shortUnit, waterAmount } from '@/domain/catalogues/drinkUnits';
import { createUnitChoices } from '@/domain/catalogues/typedMeasurement';
import { convertDrink, findPossibleUnits } from '@/domain/logs/water';
import { pickerFluidUnit_imperial, pickerFluidUnit_metric } from '@/domain/basics/sharedConstants';
import translations from '@/i18n/translations';
import { displayUnit } from '@/i18n/units';

/** Returns how much the plus button adds in this unit: about a sip. */
function incrementOf(unit: string): number {
  const millilitres = millilitresIn(unit);
  if (millilitres <= 1) return 50;
  if (millilitres <= 10) return 5;
  return millilitres < 100 ? 1 : 0.25;
}

interface DrinkAmountProps {
  /** The name of the drink, for screen readers. */
  name: string;
  amount: string | number | null | undefined;
  unit: unknown;
  inOunces: boolean;
  onAmountChange: (amount: string) => void;
  onUnitChange: (unit: string) => void;
  /** The error that is shown while the amount is missing. If undefined, the amount is optional. */
  requiredError?: string;
}

/** The fields for the amount of a drink and its unit. */
export function DrinkAmountFields(props: DrinkAmountProps) {
  const { name, amount, unit, inOunces, onAmountChange, onUnitChange, requiredError } = props;
  const styles = useStyles();
  const units = inOunces ? pickerFluidUnit_imperial : pickerFluidUnit_metric;
  const currentAmount = parseAmount(amount);
  const [isUnitChosen, setUnitChosen] = useState(currentAmount > 0);
  /**
   * True without an amount, as long as the user hasn't chosen a unit. The user's usual unit is then
   * shown instead of the stored one.
   */
  const usesDefaultUnit = currentAmount === 0 && !isUnitChosen;
  const shownUnit = usesDefaultUnit ? waterAmount(0, inOunces).dose_unit : shortUnit(unit);
  const isShownUnit = (option: string) => shortUnit(option).toLowerCase() === shownUnit.toLowerCase();
  const unitOptions = units.some(isShownUnit) ? units : [shownUnit, ...units];
  const increment = incrementOf(shownUnit);
  /**
   * The last typed amount with its unit, and what it was converted to since. Returning to the first unit
   * restores the typed amount without rounding errors.
   */
  const [typed, setTyped] = useState<{ amount: number; unit: string; converted: number } | null>(null);
  const rememberTyped = (newAmount: string, typedUnit: string) => {
    const number = parseAmount(newAmount);
    setTyped({ amount: number, unit: typedUnit, converted: number });
  };
  const changeUnit = (newUnit: string) => {
    setUnitChosen(true);
    onUnitChange(newUnit);
  };
  /** Passes on an amount from the buttons or the field. The first amount also sets the shown unit. */
  const changeAmount = (newAmount: string) => {
    if (usesDefaultUnit) changeUnit(shownUnit);
    onAmountChange(newAmount);
  };
  // A typed amount isn't stored while its unit is unclear. The buttons add to it all the same.
  const shownAmount = currentAmount || (typed?.converted ?? 0);
  const handleMove = (direction: 1 | -1) => {
    setTyped(null);
    changeAmount(plainAmount(Math.max(0, shownAmount + direction * increment)));
  };
  const handleUnitChange = (chosen: string) => {
    const newUnit = shortUnit(chosen);
    const lastTyped = typed?.converted === currentAmount ? typed : null;
    const convertedAmount =
      lastTyped?.unit === newUnit
        ? lastTyped.amount
        : convertDrink(shownUnit, newUnit, currentAmount, lastTyped !== null);
    setTyped(lastTyped && { ...lastTyped, converted: convertedAmount });
    changeUnit(chosen);
    if (currentAmount > 0) onAmountChange(plainAmount(convertedAmount));
  };
  return (
    <NumberField
      hidesLabel
      label={`${translations.quantity}: ${name}`}
      placeholder="0"
      unit={displayUnit(shownUnit)}
      hidesUnit
      value={currentAmount > 0 ? plainAmount(amount) : ''}
      onChange={changeAmount}
      onTextChange={(text) => rememberTyped(text, shownUnit)}
      limits={[0, Infinity]}
      requiredError={requiredError}
      findReadings={(text) => createUnitChoices(text, findPossibleUnits(Number(text), shownUnit))}
      onReading={({ value, unit: chosen }) => {
        rememberTyped(value, shortUnit(chosen));
        changeUnit(chosen);
        onAmountChange(value);
      }}
      renderBeside={(input) => (
        <View style={styles.row}>
          <View style={styles.amount}>
            <PlusMinus
              minusLabel={translations.serving_less}
              plusLabel={translations.serving_more}
              isAtMin={shownAmount <= 0}
              onMove={handleMove}
            >
              <View style={styles.field}>{input}</View>
            </PlusMinus>
          </View>
          <View style={styles.unit}>
            <DropdownPicker
              quietLabel
              label={translations.unit}
              data={unitOptions.map((option) => unitText(option))}
              value={unitOptions.findIndex(isShownUnit)}
              onValueChange={(index) => handleUnitChange(unitOptions[index])}
            />
          </View>
        </View>
      )}
    />
  );
}

const useStyles = themedStyles(({ space }) => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', gap: space.s },
  amount: { flexGrow: 2, flexShrink: 1, flexBasis: 180 },
  field: { flex: 1 },
  unit: { flexGrow: 1, flexBasis: 104 },
}));
