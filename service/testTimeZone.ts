import { runInThisContext } from 'node:vm';

/** The time zone in which the tests started. */
export const initialTimeZone = process.env.TZ!;

/**
 * Changes the time zone of this process, for example to "Asia/Tokyo". Jest gives tests only a copy of
 * `process.env`, so this changes the real one.
 */
export function setTimeZone(timeZone: string): void {
  (runInThisContext('process.env') as NodeJS.ProcessEnv).TZ = timeZone;
}
