import { doseAmount } from '../basics/doses';
import { own } from '../basics/own';
import type { ActivityLogItem } from '../records/records';

/** How far somebody went, in its unit. */
export type Way = Partial<Pick<ActivityLogItem, 'quantity' | 'distance_unit'>>;

/** How many metres each unit has. */
export const metres: Record<string, number> = { m: 1, km: 1000, ft: 0.3048, yd: 0.9144, mi: 1609.344 };

/** The same way in another unit, as people say it. What is counted in steps or minutes keeps its number. */
export function inUnit({ quantity, distance_unit }: Way, unit: string): number {
  const [before, now] = [distance_unit ?? '', unit].map((one) => own(metres, one));
  const way = doseAmount(quantity);
  return before && now ? Number(((way * before) / now).toFixed(2)) : way;
}

/** Nothing for what was counted in steps or minutes. */
const metresIn = ({ quantity, distance_unit }: Way): number =>
  doseAmount(quantity) * (own(metres, distance_unit ?? '') ?? 0);

/** Of one way, a treadmill and a watch tell up to a fifth more or less. */
const tolerance = 0.2;

/** Whether both may tell of the same way. Who says none may mean any. */
export function mayBeSameWay(...both: [Way, Way]): boolean {
  const [way, other] = both.filter(({ quantity }) => doseAmount(quantity) > 0).map(metresIn);
  return other === undefined || Math.abs(way - other) <= tolerance * Math.max(way, other);
}
