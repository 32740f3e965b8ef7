import { Fragment, useState } from 'react';
import { AmountPicker } from '@/components/times/AmountPicker';
import { Row } from '@/components/lists/Row';
import { getMaxLutealLength, type CycleLengths } from '@/domain/logs/cycles';
import { plural } from '@/i18n/plural';
import translations, { type TextKey } from '@/i18n/translations';

type Length = keyof CycleLengths;

/** What can be chosen of each, in days. */
const rows: Record<Length, { name: TextKey; info: TextKey; least: number; most: number }> = {
  cycle: { name: 'cycle_length', info: 'cycle_length_info', least: 15, most: 44 },
  period: { name: 'cycle_period_length', info: 'cycle_period_length_info', least: 1, most: 10 },
  luteal: { name: 'cycle_luteal_length', info: 'cycle_luteal_length_info', least: 6, most: 29 },
};

interface LengthRowsProps {
  lengths: CycleLengths;
  onChange: (changes: Partial<CycleLengths>) => void;
}

/**
 * How long cycle, period and luteal phase are. A luteal phase that leaves no fertile day is not taken. Where a shorter cycle
 * or a longer period leaves none, the row says so.
 */
export function LengthRows({ lengths, onChange }: LengthRowsProps) {
  const [open, setOpen] = useState<Length | null>(null);
  const [isRefused, setRefused] = useState(false);
  const isTooLong = (luteal: number) => luteal > getMaxLutealLength(lengths);
  const problem = isRefused || isTooLong(lengths.luteal) ? noRoomText(lengths) : undefined;
  const choose = (length: Length, days: number) => {
    setOpen(null);
    const refuses = length === 'luteal' && isTooLong(days);
    setRefused(refuses);
    if (!refuses) onChange({ [length]: days });
  };
  return (Object.keys(rows) as Length[]).map((length) => {
    const { name, info, least, most } = rows[length];
    const options = Array.from({ length: most - least + 1 }, (_, place) =>
      plural('count_days', least + place),
    );
    return (
      <Fragment key={length}>
        <Row
          name={translations[name]}
          problem={length === 'luteal' ? problem : undefined}
          value={plural('count_days', lengths[length])}
          onPress={() => setOpen(length)}
        />
        <AmountPicker
          visible={open === length}
          onClose={() => setOpen(null)}
          title={translations[name]}
          text={translations[info]}
          options={options}
          value={lengths[length] - least}
          onComplete={(place) => choose(length, least + place)}
        />
      </Fragment>
    );
  });
}

/** "Your luteal phase must be shorter than 21 days for a cycle length of 28" */
const noRoomText = (lengths: CycleLengths): string =>
  plural('cycle_tracker_alert_1', getMaxLutealLength(lengths) + 1, { cycle: lengths.cycle });
