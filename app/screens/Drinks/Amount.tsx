/*
 * Lets the user enter an amount of a drink by typing or with plus and minus, and choose its unit.
 * The parent owns the amount and unit, and this component reports changes through onAmount and
 * onUnit. It keeps two things itself: whether the unit is settled, and the last typed number,
 * which choosing another unit uses to avoid piling up rounding.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { DropdownPicker } from '@/components/sheets/DropdownPicker';
import { PlusMinus } from '@/components/buttons/PlusMinus';
import { NumberField } from '@/components/fields/NumberField';
import { themedStyles } from '@/components/look/theme';
import { parseAmount, plainAmount, unitText } from '@/domain/basics/doses';
import { millilitresIn, shortUnit, waterAmount } from '@/domain/catalogues/drinkUnits';
import { convertDrink } from '@/domain/logs/water';
import { pickerFluidUnit_imperial, pickerFluidUnit_metric } from '@/domain/basics/sharedConstants';
import translations from '@/i18n/translations';
import { displayUnit } from '@/i18n/units';

/** What one touch adds: a sip more, in any unit. */
function stepOf(unit: string): number {
  // The larger the unit, the smaller the step: a unit of 1 ml moves by 50, one of about 30 ml by
  // 1, and one of 240 ml by 0.25.
  const size = millilitresIn(unit);
  if (size <= 1) return 50;
  if (size <= 10) return 5;
  return size < 100 ? 1 : 0.25;
}

interface AmountProps {
  /** What is drunk, for a screen reader. */
  name: string;
  amount: string | number | null | undefined;
  unit: unknown;
  inOunces: boolean;
  onAmount: (amount: string) => void;
  onUnit: (unit: string) => void;
  /** Said while there is none, when there must be one. */
  missing?: string;
}

/** How much of a drink: typed, or by touch. */
export function Amount(props: AmountProps) {
  const { name, amount, unit, inOunces, onAmount, onUnit, missing } = props;
  const styles = useStyles();
  const units = inOunces ? pickerFluidUnit_imperial : pickerFluidUnit_metric;
  // From here on, 0 stands for a missing amount.
  const count = parseAmount(amount);
  const [isUnitSaid, setUnitSaid] = useState(count > 0);
  /** Where no amount stands, nobody has said the unit either: it is the person's own. */
  const isOpen = count === 0 && !isUnitSaid;
  const shown = isOpen ? waterAmount(0, inOunces).dose_unit : shortUnit(unit);
  const isIt = (one: string) => shortUnit(one).toLowerCase() === shown.toLowerCase();
  // A stored unit that isn't in the list is put in front, so the picker can still find and show
  // it.
  const offered = units.some(isIt) ? units : [shown, ...units];
  const step = stepOf(shown);
  /** What was typed, the unit that stood beside it, and what has become of it since by choosing others. */
  const [typed, setTyped] = useState<{ count: number; unit: string; now: number } | null>(null);
  const sayUnit = (said: string) => {
    setUnitSaid(true);
    onUnit(said);
  };
  // While the unit is open, the first amount also reports the shown unit. Otherwise the parent
  // would keep a stored unit that the user never saw.
  const give = (next: string) => {
    if (isOpen) sayUnit(shown);
    onAmount(next);
  };
  const type = (next: string) => {
    const number = parseAmount(next);
    setTyped({ count: number, unit: shown, now: number });
    give(next);
  };
  const chooseUnit = (chosen: string) => {
    const next = shortUnit(chosen);
    // The typed number counts only while its latest conversion equals the current amount. After a
    // press of plus they differ, and the conversion starts from the current amount instead.
    const typedNow = typed?.now === count ? typed : null;
    // Typing 12 fl oz and switching to ml converts the 12; switching back returns exactly 12
    // instead of converting the rounded millilitres.
    const now =
      typedNow?.unit === next ? typedNow.count : convertDrink(shown, next, count, typedNow !== null);
    setTyped(typedNow && { ...typedNow, now });
    sayUnit(chosen);
    // Without an amount there is nothing to convert, so just the unit is reported.
    if (count > 0) onAmount(plainAmount(now));
  };
  return (
    <View style={styles.row}>
      <View style={styles.amount}>
        <PlusMinus
          minusLabel={translations.serving_less}
          plusLabel={translations.serving_more}
          isAtMin={count <= 0}
          onMove={(by) => give(plainAmount(Math.max(0, count + by * step)))}
        >
          <View style={styles.field}>
            <NumberField
              hidesLabel
              label={`${translations.quantity}: ${name}`}
              placeholder="0"
              unit={displayUnit(shown)}
              hidesUnit
              value={count > 0 ? plainAmount(amount) : ''}
              onChange={type}
              limits={[0, Infinity]}
              requiredError={missing}
            />
          </View>
        </PlusMinus>
      </View>
      <View style={styles.unit}>
        <DropdownPicker
          quietLabel
          label={translations.unit}
          data={offered.map((one) => unitText(one))}
          value={offered.findIndex(isIt)}
          onValueChange={(place) => chooseUnit(offered[place])}
        />
      </View>
    </View>
  );
}

const useStyles = themedStyles(({ space }) => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', gap: space.s },
  amount: { flexGrow: 2, flexShrink: 1, flexBasis: 180 },
  field: { flex: 1 },
  unit: { flexGrow: 1, flexBasis: 104 },
}));
