import { Fragment, useState } from 'react';
import { AmountPicker } from '@/components/times/AmountPicker';
import { Row } from '@/components/lists/Row';
import { getMaxLutealLength, type CycleLengths } from '@/domain/logs/cycles';
import { plural } from '@/i18n/plural';
import translations, { type TextKey } from '@/i18n/translations';

type Length = keyof CycleLengths;

/** The shortest and the longest length that can be chosen, in days. */
const lengthInfos: Record<Length, { name: TextKey; info: TextKey; min: number; max: number }> = {
  cycle: { name: 'cycle_length', info: 'cycle_length_info', min: 15, max: 44 },
  period: { name: 'cycle_period_length', info: 'cycle_period_length_info', min: 1, max: 10 },
  luteal: { name: 'cycle_luteal_length', info: 'cycle_luteal_length_info', min: 6, max: 29 },
};

interface CycleLengthRowsProps {
  lengths: CycleLengths;
  onChange: (changes: Partial<CycleLengths>) => void;
}

/**
 * The rows for the lengths of the cycle, the period and the luteal phase. A luteal phase that leaves no
 * fertile day is rejected; if a shorter cycle or a longer period leaves none, the row shows the problem.
 */
export function CycleLengthRows({ lengths, onChange }: CycleLengthRowsProps) {
  const [openLength, setOpenLength] = useState<Length | null>(null);
  const [wasRejected, setRejected] = useState(false);
  const isTooLong = (luteal: number) => luteal > getMaxLutealLength(lengths);
  const problem = wasRejected || isTooLong(lengths.luteal) ? lutealTooLongText(lengths) : undefined;
  const changeLength = (length: Length, days: number) => {
    setOpenLength(null);
    const isRejected = length === 'luteal' && isTooLong(days);
    setRejected(isRejected);
    if (!isRejected) onChange({ [length]: days });
  };
  return (Object.keys(lengthInfos) as Length[]).map((length) => {
    const { name, info, min, max } = lengthInfos[length];
    const options = Array.from({ length: max - min + 1 }, (_, index) => plural('count_days', min + index));
    return (
      <Fragment key={length}>
        <Row
          name={translations[name]}
          problem={length === 'luteal' ? problem : undefined}
          value={plural('count_days', lengths[length])}
          onPress={() => setOpenLength(length)}
        />
        <AmountPicker
          visible={openLength === length}
          onClose={() => setOpenLength(null)}
          title={translations[name]}
          text={translations[info]}
          options={options}
          value={lengths[length] - min}
          onComplete={(index) => changeLength(length, min + index)}
        />
      </Fragment>
    );
  });
}

/** "Your luteal phase must be shorter than 21 days for a cycle length of 28" */
const lutealTooLongText = (lengths: CycleLengths): string =>
  plural('cycle_tracker_alert_1', getMaxLutealLength(lengths) + 1, { cycle: lengths.cycle });
