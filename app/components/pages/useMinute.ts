import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { timeText } from '@/domain/basics/dates';
import { timeAt } from '@/store/clocks';

const minuteAt = (place?: string): string => `${(timeAt(place) ?? timeText()).slice(0, 16)}:00`;

/**
 * The minute that has begun last, "YYYY-MM-DD HH:mm:00", for as long as the screen is in sight: by the clocks of that
 * place, or by this phone's own.
 */
export function useMinute(place?: string): string {
  const isFocused = useIsFocused();
  const [minute, setMinute] = useState(() => minuteAt(place));
  useEffect(() => {
    if (!isFocused) return;
    const look = () => setMinute(minuteAt(place));
    look();
    const timer = setInterval(look, 5000);
    return () => clearInterval(timer);
  }, [isFocused, place]);
  return minute;
}
