// The questions about doses that have to be answered before a check-in is saved.
//
// Example: the user ticks tonight's Ramipril at 7:50 PM, and types 12.5 for zinc. At 8:02 PM, his wife marks the Ramipril as taken on her
// phone. At 8:10 PM, he presses "Save check-in".
//   `askIfNeeded`       Asks "Which unit?" about the zinc.
//   `answerUnit`        He chooses mg. Saving continues, and calls `askIfNeeded` again, which asks about the Ramipril: "One more dose?"
//   `dropLoggedDoses`   He answers that it is the same dose: it is in the journal already, and leaves the check-in. If he had taken
//                       another one, `keepAsFurtherDoses` would keep both.
// Then the check-in is saved. Closing a question saves nothing.
import { makeAutoObservable } from 'mobx';
import { parseAmount } from '@/domain/basics/doses';
import { correctLoggedDoses } from '@/domain/changes/checkInChanges';
import { entriesOf, type CheckIn } from '@/domain/checkIn/checkIn';
import {
  getAmountFields,
  withChangedDose,
  reassignDoses,
  type CheckInDose,
  type KnownDoses,
} from '@/domain/checkIn/assignDoses';
import {
  findDuplicateDoses,
  keepAsExtraDoses,
  withoutDuplicateDoses,
  type DuplicateDose,
} from '@/domain/checkIn/duplicateDoses';
import { offlineWrite } from '@/services/offlineWrite';

export class DoseQuestions {
  /** The open question. The fields below keep their values while its sheet closes. */
  openQuestion: 'unit' | 'taken' | null = null;
  /** The dose whose unit is asked for. */
  doseWithoutUnit: CheckInDose | null = null;
  /** Ticked doses that may be in the journal already. */
  duplicates: readonly DuplicateDose[] = [];
  /**
   * Entries that were ticked by unfolding their row, with the time that they got then. A changed entry is a new object,
   * which isn't in this map, unless only its time or its notes were changed.
   */
  readonly unfolded = new WeakMap<object, string>();
  /** Continues what the user was doing when the question came. */
  private goOn: (() => unknown) | null = null;

  constructor(private readonly checkIn: { readonly state: CheckIn; change: (state: CheckIn) => void }) {
    makeAutoObservable(this, {}, { autoBind: true, deep: false });
  }

  /**
   * Asks for the unit of a typed amount, or about doses that may be in the journal already. Returns true if
   * it asked: `goOn` is then called after the answer. Returns false if the caller can go on at once.
   */
  askIfNeeded(known: KnownDoses, goOn: () => unknown): boolean {
    const { state } = this.checkIn;
    const withoutUnit = entriesOf(state, 'medication').find(({ typed }) => typed);
    if (withoutUnit) {
      this.askForUnit(withoutUnit, goOn);
      return true;
    }
    const found = findDuplicateDoses(state, known, this.unfolded);
    if (found.length === 0) return false;
    this.duplicates = found;
    this.goOn = goOn;
    this.openQuestion = 'taken';
    return true;
  }

  /**
   * Asks for the unit of a typed amount or of a saved dose. Without `goOn`, the answer only sets the unit.
   */
  askForUnit(dose: CheckInDose, goOn: (() => unknown) | null = null) {
    this.doseWithoutUnit = dose;
    this.goOn = goOn;
    this.openQuestion = 'unit';
  }

  /**
   * Sets the unit, assigns the dose to the reminder that matches its amount, and continues what the
   * question has interrupted.
   */
  answerUnit(unit: string, known: KnownDoses): unknown {
    const { state } = this.checkIn;
    const dose = this.doseWithoutUnit!;
    this.close();
    const place = entriesOf(state, 'medication').indexOf(dose);
    const changed = withChangedDose(
      state,
      place,
      getAmountFields(dose.typed ?? parseAmount(dose.dose), unit),
    );
    this.checkIn.change(reassignDoses(state, changed, known));
    return this.goOn?.();
  }

  /**
   * Keeps the ticked doses as extra ones, which were taken besides the logged ones, and continues what the
   * question has interrupted. The question is closed already.
   */
  keepAsFurtherDoses(): unknown {
    this.checkIn.change(keepAsExtraDoses(this.checkIn.state, this.duplicates));
    return this.goOn?.();
  }

  /**
   * Removes the ticked doses from the check-in, as they are in the journal already, and copies their notes and
   * corrected times to the logged doses. Then continues what the question has interrupted.
   */
  async dropLoggedDoses(): Promise<unknown> {
    const { checkIn, duplicates: doses } = this;
    const { state } = checkIn;
    await offlineWrite({ patches: (tx) => correctLoggedDoses(tx, doses) });
    if (checkIn.state === state) checkIn.change(withoutDuplicateDoses(state, doses));
    return this.goOn?.();
  }

  close() {
    this.openQuestion = null;
  }
}
