import { parseAmount } from '../basics/doses';
import { lookUp } from '../basics/lookUp';
import type { ActivityLogItem } from '../records/records';

/** A distance and its unit. */
export type Distance = Partial<Pick<ActivityLogItem, 'quantity' | 'distance_unit'>>;

export const metresPerUnit: Record<string, number> = { m: 1, km: 1000, ft: 0.3048, yd: 0.9144, mi: 1609.344 };

/** Converts a distance to another unit. Steps, minutes and distances without a unit stay as they are. */
export function convertDistance({ quantity, distance_unit }: Distance, unit: string): number {
  const [oldUnit, newUnit] = [distance_unit ?? '', unit].map((name) => lookUp(metresPerUnit, name));
  const distance = parseAmount(quantity);
  return oldUnit && newUnit ? Number(((distance * oldUnit) / newUnit).toFixed(2)) : distance;
}

/** Returns 0 for steps and minutes. */
const toMetres = ({ quantity, distance_unit }: Distance): number =>
  parseAmount(quantity) * (lookUp(metresPerUnit, distance_unit ?? '') ?? 0);

/** A treadmill and a watch may differ by a fifth. */
const maxDifference = 0.2;

/** True if both distances are similar, or one of them is missing or was counted in steps or minutes. */
export function mayBeSameDistance(...distances: [Distance, Distance]): boolean {
  const [distance, other] = distances.map(toMetres).filter((metres) => metres > 0);
  return other === undefined || Math.abs(distance - other) <= maxDifference * Math.max(distance, other);
}
