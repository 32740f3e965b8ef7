import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { Chip } from '@/components/buttons/Chip';
import { Sheet, useOpening } from '@/components/sheets/Sheet';
import { SideTabs, type Side } from '@/components/buttons/SideTabs';
import { FigureText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { TimeWheels } from '@/components/times/TimeWheels';
import { shortDuration } from '@/domain/basics/durations';
import { clockText } from '@/i18n/clock';
import { plural } from '@/i18n/plural';
import translations, { fill } from '@/i18n/translations';
import type { SleepStep } from './SleepStep';

interface NightSheetProps {
  step: SleepStep;
  visible: boolean;
  onClose: () => void;
}

const minute = 60_000;

/** Asks for two times of day. Their dates follow: the night ends on the day of the check-in. */
export function NightSheet({ step, visible, onClose }: NightSheetProps) {
  const styles = useStyles();
  const [clocks, setClocks] = useState(step.clocks);
  const [side, setSide] = useState<Side>('start');
  const [mistake, setMistake] = useState('');
  useOpening(visible, () => {
    setClocks(step.clocks);
    setSide('start');
    setMistake('');
  });
  const { bedtime, waking } = clocks;
  const turn = (time: Date) => {
    setClocks(step.withClock(clocks, side === 'start' ? 'bedtime' : 'waking', time));
    setMistake('');
  };
  const wakeLater = (minutes: number) => {
    setSide('end');
    setClocks({ bedtime, waking: new Date(waking.getTime() + minutes * minute) });
    setMistake('');
  };
  const complete = () => {
    if (step.setClocks(bedtime, waking)) onClose();
    else setMistake(fill(translations.sleep_not_yet, { time: clockText(waking) }));
  };
  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      title={translations.sleep_times}
      action={<Button text={translations.done} onPress={complete} />}
    >
      <FigureText aria-live="polite" style={{ textAlign: 'center' }}>
        {shortDuration(step.sleptBetween(bedtime, waking)) || plural('short_hours', 0)}
      </FigureText>
      <SideTabs
        labels={{ start: translations.sleep_bedtime, end: translations.sleep_waking }}
        values={{ start: clockText(bedtime), end: clockText(waking) }}
        chosen={side}
        onChoose={setSide}
        isWrong={mistake}
      />
      <TimeWheels key={side} value={side === 'start' ? bedtime : waking} onChange={turn} />
      <View style={styles.later}>
        {[10, 20, 30, 60].map((count) => (
          <Chip
            key={count}
            role="button"
            label={fill(translations.add_minutes, { count })}
            name={`${fill(translations.add_minutes, { count })}, ${translations.sleep_waking}`}
            onPress={() => wakeLater(count)}
          />
        ))}
      </View>
    </Sheet>
  );
}

const useStyles = themedStyles(({ space }) => ({
  later: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: space.s },
}));
