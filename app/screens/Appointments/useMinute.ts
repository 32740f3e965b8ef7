import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { timeText } from '@/domain/basics/dates';

const thisMinute = (): string => `${timeText().slice(0, 16)}:00`;

/** The minute that has begun last, "YYYY-MM-DD HH:mm:00", for as long as the screen is in sight. */
export function useMinute(): string {
  const isFocused = useIsFocused();
  const [minute, setMinute] = useState(thisMinute);
  useEffect(() => {
    if (!isFocused) return;
    const look = () => setMinute(thisMinute());
    look();
    const timer = setInterval(look, 5000);
    return () => clearInterval(timer);
  }, [isFocused]);
  return minute;
}
