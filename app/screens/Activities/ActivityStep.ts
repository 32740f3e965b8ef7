import type { ItemRules } from '@/components/checkIn/itemRules';
import type { ItemLine } from '@/domain/checkIn/itemLines';
import type { TrackerParams } from '@/domain/catalogues/route';
import {
  hasMeasurements,
  copyMeasurements,
  defaultUnitOf,
  addSet,
  findLikelyUnits,
} from '@/domain/logs/activities';
import type { LoggedRow } from '@/domain/logs/loggedLists';
import { msBetween, parseTime, timeText } from '@/domain/basics/dates';
import { getTimeFields } from '@/domain/logs/itemEntries';
import { toShownDistance } from '@/domain/logKinds/activity';
import { convertDistance, type Distance } from '@/domain/logKinds/distances';
import { isReadingId } from '@/domain/records/localIds';
import { toLatinDigits } from '@/i18n/numbers';
import { AnalyticsService } from '@/services/analytics';
import { logBook } from '@/services/logBook';
import { usesMiles } from './activityOrTherapy';
import { createItemRules, ActivityOrTherapyStep } from './ActivityOrTherapyStep';

/**
 * Matches the duration that the user has typed with a name: "yoga 30 min", "1 hour and 30 minutes yoga", "Yoga 1 Std. 30
 * min", "ヨガ1時間30分".
 */
const typedDuration =
  /(?:(\d)\s*(?:h|hrs?|hours?|heures?|horas?|std|stunden?|timer?|or[ae]|jam|час(?:а|ов)?|घंट[ाे]|時間|个?小时|시간)(?!\p{L})[.,]?\s*(?:\p{L}{1,3}\s)?)?(?<![\d.,])(\d{1,3})[\s-]*(?:min|мин|मिनट|分|분)/iu;

const activityRules: ItemRules<'activity'> = {
  ...createItemRules('activity'),
  findTypedFields({ typedText = '' }, { entry: { end_time } }) {
    const [, hours = 0, minutes = 0] = typedDuration.exec(toLatinDigits(typedText)) ?? [];
    const milliseconds = (Number(hours) * 60 + Number(minutes)) * 60_000;
    const start = new Date(parseTime(end_time).getTime() - milliseconds);
    return milliseconds > 0 ? getTimeFields('activity', timeText(start), end_time) : undefined;
  },
  // A new tick gets the typed duration. If it has one, or in a saved log, that is a further entry: a second walk.
  isCorrection: ({ start_time, end_time }, typed, { checkIn, now }) =>
    !checkIn.isEdit &&
    start_time === end_time &&
    msBetween(typed.start_time!, end_time) > msBetween(end_time, now),
  isShownAsLastTime: hasMeasurements,
  createRepeat: (base, entry) => ({ ...base, notes: entry.notes, ...copyMeasurements(entry) }),
};

/** The check-in step of activities, with their sets, distances and calories. */
export class ActivityStep extends ActivityOrTherapyStep<'activity'> {
  constructor(params?: TrackerParams) {
    super('activity', params, activityRules);
  }

  /** Returns the last logged entry, to offer its values as long as this entry has none. */
  findEntryToCopy(line: ItemLine): LoggedRow | undefined {
    return this.checkIn.isEdit || hasMeasurements(this.entries[line.place])
      ? undefined
      : this.findLastLogged(line);
  }

  copyLastMeasurements(line: ItemLine) {
    AnalyticsService.trackSingleEvent('a_last_activity');
    this.change(line.place, { ...copyMeasurements(this.findLastLogged(line)!), hasUnit: undefined });
  }

  addSet({ place }: ItemLine) {
    this.change(place, { sets: addSet(this.entries[place].sets, timeText(new Date())) });
  }

  changeSet({ place }: ItemLine, index: number, numbers: { val_1?: string; val_2?: string }) {
    const sets = this.entries[place].sets.map((set, i) => (i === index ? { ...set, ...numbers } : set));
    this.change(place, { sets });
  }

  removeSet({ place }: ItemLine, index: number) {
    this.change(place, { sets: this.entries[place].sets.filter((_, i) => i !== index) });
  }

  /**
   * Returns the distance in the unit that the user reads. A distance that was typed in this step, or
   * whose unit was chosen here, stays as it is.
   */
  distanceOf({ place }: ItemLine): Distance {
    const entry = this.entries[place];
    if (entry.hasUnit) return entry;
    if (entry.quantity == null) return {};
    const { distance, unit } = toShownDistance(entry, usesMiles());
    return { quantity: distance, distance_unit: unit };
  }

  /**
   * Returns the unit for the distance: that of the entry, else that of the last entry, else the usual
   * one.
   */
  unitOf(line: ItemLine): string {
    return (
      this.distanceOf(line).distance_unit || this.lastUnitOf(line) || defaultUnitOf(line.name, usesMiles())
    );
  }

  /**
   * Returns the unit of the last entry. Metres from a watch don't count, because the user hasn't chosen
   * them.
   */
  private lastUnitOf(line: ItemLine): string | null | undefined {
    const last = this.findEntryToCopy(line);
    const unit = last && toShownDistance(last, usesMiles()).unit;
    const isFromWatch = unit === 'm' && isReadingId(logBook.find(last!.user_entry_id)?.cache_log_id);
    return isFromWatch ? undefined : unit;
  }

  /**
   * Returns the units among which the user has to choose, because the number is unlikely in the current one,
   * which comes last. Empty if the number is clear, or if the last entry was as unlikely.
   */
  findPossibleUnits(line: ItemLine, amount: number, units: readonly string[]): readonly string[] {
    const unit = this.unitOf(line);
    const last = toShownDistance(this.findLastLogged(line) ?? {}, usesMiles());
    const isLikeLast =
      last.unit === unit && findLikelyUnits(line.name, last.distance, unit, units).length > 0;
    const likely = isLikeLast ? [] : findLikelyUnits(line.name, amount, unit, units);
    return likely.length > 0 ? [...likely, unit] : [];
  }

  setDistance(line: ItemLine, amount: string) {
    const quantity = amount === '' ? null : Number(amount);
    this.change(line.place, { quantity, distance_unit: this.unitOf(line), hasUnit: true });
  }

  /**
   * Changes the unit. A typed number stays: 5 km become 5 mi. A distance that was only shown in another
   * unit than it is stored in is converted.
   */
  setUnit(line: ItemLine, distance_unit: string) {
    const { quantity, distance_unit: unit } = this.entries[line.place];
    const isShownConverted = quantity != null && this.distanceOf(line).distance_unit !== unit;
    const newQuantity = isShownConverted
      ? convertDistance({ quantity, distance_unit: unit }, distance_unit)
      : quantity;
    this.change(line.place, { quantity: newQuantity, distance_unit, hasUnit: true });
  }
}
