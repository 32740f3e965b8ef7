import { runInThisContext } from 'node:vm';

/** Where the tests began. */
export const home = process.env.TZ!;

/** Takes the clocks of this process to another place, such as "Asia/Tokyo". What tests see of its environment is a copy. */
export function goTo(place: string): void {
  (runInThisContext('process.env') as NodeJS.ProcessEnv).TZ = place;
}
