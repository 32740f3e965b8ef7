import dayjs from 'dayjs';
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { AmountPicker } from '@/components/times/AmountPicker';
import { Calendar, type DayMark } from '@/components/times/Calendar';
import { Card } from '@/components/look/Card';
import { DateTimeSheet } from '@/components/times/DateTimeSheet';
import { EmojiSheet } from '@/components/choices/EmojiSheet';
import { MedicationPicture } from '@/components/pictures/MedicationPicture';
import { QuickTimes } from '@/components/times/QuickTimes';
import { Row } from '@/components/lists/Row';
import { Section } from '@/components/lists/Section';
import { shareScreen } from '@/components/pages/shareScreen';
import { AppText } from '@/components/look/texts';
import { Tile } from '@/components/look/Tile';
import { TimeRangeSheet } from '@/components/times/TimeRangeSheet';
import { TimeWheels } from '@/components/times/TimeWheels';
import { Wheel, Wheels } from '@/components/times/Wheel';
import { addDays, dayText } from '@/domain/basics/dates';
import { doseFormNames } from '@/domain/basics/doses';
import { emoji } from '@/domain/basics/emoji';
import { colors } from '@/domain/basics/sharedConstants';
import { clockText } from '@/i18n/clock';

const cycleMarks: Record<number, DayMark> = {
  1: { fill: 'period', color: 'onPhase', label: 'Period' },
  2: { fill: 'period', color: 'onPhase', label: 'Period' },
  3: { fill: 'period', color: 'onPhase', label: 'Period' },
  12: { fill: 'fertile', color: 'onPhase', label: 'Fertile' },
  13: { fill: 'ovulation', color: 'onPhase', label: 'Ovulation' },
  26: { fill: 'periodExpected', color: 'onExpected', label: 'Period, expected' },
  27: { fill: 'periodExpected', color: 'onExpected', label: 'Period, expected' },
  28: { fill: 'fertileExpected', color: 'onExpected', label: 'Fertile, expected' },
  29: { fill: 'ovulationExpected', color: 'onExpected', label: 'Ovulation, expected' },
  20: { dots: ['accent', 'attention'], label: '2 appointments' },
};
const findMark = (day: string) => cycleMarks[Number(day.slice(8))];

type PickerName = 'emoji' | 'time' | 'datetime' | 'date' | 'range' | 'dates' | 'amount' | null;

/** Samples of all pickers for times, days and amounts. */
export function TimePickerSamples() {
  const [time, setTime] = useState(() => new Date());
  const [day, setDay] = useState(dayText());
  const [days, setDays] = useState(6);
  const [code, setCode] = useState('2615');
  const [open, setOpen] = useState<PickerName>(null);
  const card = useRef<View>(null);
  const close = () => setOpen(null);
  const handleTime = (chosen: Date) => {
    setTime(chosen);
    close();
  };
  return (
    <>
      <Section title="Times and days" note={clockText(time)} />
      <Card padded>
        <QuickTimes value={time} onChange={setTime} />
        <TimeWheels value={time} onChange={setTime} />
        <Wheels>
          <Wheel
            label="Every"
            count={1000}
            textOf={(row) => `Every ${row + 1} days`}
            value={days}
            onChange={setDays}
          />
        </Wheels>
      </Card>
      <Card padded>
        <Calendar value={day} end={addDays(day, 4)} onChange={setDay} markOf={findMark} />
      </Card>
      <View ref={card} collapsable={false}>
        <Card>
          <Row name="Remind me at" value={clockText(time)} onPress={() => setOpen('time')} />
          <Row name="When was it?" value={dayjs(time).format('D MMMM')} onPress={() => setOpen('datetime')} />
          <Row name="Date of birth" onPress={() => setOpen('date')} />
          <Row name="From and to" onPress={() => setOpen('range')} />
          <Row name="First and last day" onPress={() => setOpen('dates')} />
          <Row name="Share these" onPress={() => void shareScreen(card, 'gallery')} />
          <Row name="A picture" value={emoji(code)} onPress={() => setOpen('emoji')} />
          <Row name="Cycle length" value={`${days + 1} days`} onPress={() => setOpen('amount')} />
        </Card>
      </View>
      <EmojiSheet
        visible={open === 'emoji'}
        onClose={close}
        chosen={code}
        onChoose={(chosen) => {
          setCode(chosen);
          close();
        }}
      />
      <DateTimeSheet
        visible={open === 'time'}
        close={close}
        onComplete={handleTime}
        text="Remind me at"
        date={time}
        mode="time"
        showButton
      />
      <DateTimeSheet
        visible={open === 'datetime'}
        close={close}
        onComplete={handleTime}
        text="When was it?"
        date={time}
        maximumDate={new Date()}
        showButton
        showToday
      />
      <DateTimeSheet
        visible={open === 'date'}
        close={close}
        onComplete={handleTime}
        text="Date of birth"
        date={new Date(1990, 0, 1)}
        mode="date"
        maximumDate={new Date()}
      />
      <TimeRangeSheet
        visible={open === 'range'}
        onClose={close}
        update={(range) => setTime(range.endTime)}
        text="How long did it take?"
        mode="time"
        start="09:32:00"
        end="09:38:00"
        showMinutes
      />
      <TimeRangeSheet
        visible={open === 'dates'}
        onClose={close}
        update={(range) => setTime(range.startTime)}
        text="First and last day"
        mode="date"
        start={dayText()}
      />
      <AmountPicker
        visible={open === 'amount'}
        onClose={close}
        title="Cycle length"
        options={Array.from({ length: 30 }, (_, index) => `${index + 15} days`)}
        value={13}
        onComplete={close}
      />
    </>
  );
}

export function MedicationPictureSamples() {
  return (
    <>
      <Section title="Medication, in its form and colour" />
      <Card padded>
        <View style={{ flexDirection: 'row', flexWrap: 'wrap', rowGap: 12 }}>
          {doseFormNames.map((name, index) => (
            <View key={name} style={{ width: '25%', alignItems: 'center', gap: 4 }}>
              <Tile tracker="adherence">
                <MedicationPicture form={index + 1} color={colors[index % colors.length].colorcode} />
              </Tile>
              <AppText type="caption">{name}</AppText>
            </View>
          ))}
        </View>
      </Card>
    </>
  );
}
