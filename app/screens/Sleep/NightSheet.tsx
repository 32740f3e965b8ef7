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

const msPerMinute = 60_000;

/** Asks for bedtime and wake-up time. Only times of day: the dates follow from the day of the check-in. */
export function NightSheet({ step, visible, onClose }: NightSheetProps) {
  const styles = useStyles();
  const [times, setSheetTimes] = useState(step.suggestedTimes);
  const [side, setSide] = useState<Side>('start');
  const [errorText, setErrorText] = useState('');
  useOpening(visible, () => {
    setSheetTimes(step.suggestedTimes);
    setSide('start');
    setErrorText('');
  });
  const { bedtime, waking } = times;
  const changeTime = (time: Date) => {
    setSheetTimes(step.withTime(times, side === 'start' ? 'bedtime' : 'waking', time));
    setErrorText('');
  };
  const addToWaking = (minutes: number) => new Date(waking.getTime() + minutes * msPerMinute);
  const wakeLater = (minutes: number) => {
    setSide('end');
    setSheetTimes({ bedtime, waking: addToWaking(minutes) });
    setErrorText('');
  };
  const save = () => {
    if (step.setNightTimes(bedtime, waking)) onClose();
    else setErrorText(fill(translations.sleep_not_yet, { time: clockText(waking) }));
  };
  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      title={translations.sleep_times}
      action={<Button text={translations.done} onPress={save} />}
    >
      <FigureText aria-live="polite" style={{ textAlign: 'center' }}>
        {shortDuration(step.minutesAsleepBetween(bedtime, waking)) || plural('short_hours', 0)}
      </FigureText>
      <SideTabs
        labels={{ start: translations.sleep_bedtime, end: translations.sleep_waking }}
        values={{ start: clockText(bedtime), end: clockText(waking) }}
        chosen={side}
        onChoose={setSide}
        isWrong={errorText}
      />
      <TimeWheels key={side} value={side === 'start' ? bedtime : waking} onChange={changeTime} />
      <View style={styles.later}>
        {[10, 20, 30, 60].map((count) => (
          <Chip
            key={count}
            role="button"
            label={fill(translations.add_minutes, { count })}
            name={`${fill(translations.add_minutes, { count })}, ${translations.sleep_waking}`}
            // Hiding the chip would move the wheels while the user turns them.
            disabled={step.endsInFuture(bedtime, addToWaking(count))}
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
