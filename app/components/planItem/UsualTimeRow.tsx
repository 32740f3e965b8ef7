/*
 * Shows the usual time and opens a sheet to change it. The draft holds the time, and only the
 * sheet's open state is local, so a chosen time returns to the row through the observed draft.
 */
import { observer } from 'mobx-react';
import { useState } from 'react';
import { parseTime, timeText } from '@/domain/basics/dates';
import { parseClock } from '@/domain/logs/foods';
import { clockText } from '@/i18n/clock';
import translations from '@/i18n/translations';
import { DateTimeSheet } from '../times/DateTimeSheet';
import { Row } from '../lists/Row';
import type { ItemDraft } from './ItemDraft';

/** The time of day at which the user usually has a food or a drink. */
export const UsualTimeRow = observer(({ draft }: { draft: ItemDraft }) => {
  const [isOpen, setOpen] = useState(false);
  // Without a usable time, the row shows no state and the sheet gets null.
  const time = parseClock(draft.item.time_start);
  return (
    <>
      <Row
        icon="clock"
        name={translations.food_time}
        state={time ? clockText(time) : undefined}
        onPress={() => setOpen(true)}
      />
      <DateTimeSheet
        mode="time"
        visible={isOpen}
        close={() => setOpen(false)}
        text={translations.food_time}
        date={time ? parseTime(`${timeText().slice(0, 10)} ${time}`) : null}
        onComplete={(chosen) => {
          setOpen(false);
          // The date takes ten characters and a separator follows, so the time starts at index 11.
          // Start and end get the same value.
          const clock = timeText(chosen).slice(11);
          draft.change({ time_start: clock, time_end: clock });
        }}
      />
    </>
  );
});
