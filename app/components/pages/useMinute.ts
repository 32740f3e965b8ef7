import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { timeText } from '@/domain/basics/dates';
import { timeAt } from '@/store/clocks';

const minuteAt = (place?: string): string => `${(timeAt(place) ?? timeText()).slice(0, 16)}:00`;

/**
 * Returns the start of the current minute as "YYYY-MM-DD HH:mm:00", updated while the screen has the focus.
 * In the time zone `place`, or in the phone's.
 */
export function useMinute(place?: string): string {
  const isFocused = useIsFocused();
  const [minute, setMinute] = useState(() => minuteAt(place));
  useEffect(() => {
    if (!isFocused) return;
    const update = () => setMinute(minuteAt(place));
    update();
    const timer = setInterval(update, 5000);
    return () => clearInterval(timer);
  }, [isFocused, place]);
  return minute;
}
