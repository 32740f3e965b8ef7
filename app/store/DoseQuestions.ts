// What is asked about the doses of a check-in. Somebody ticks tonight's Ramipril at 7:50 PM, and types 12.5 for their zinc.
// At 8:02 PM their wife marks the Ramipril on her phone, and at 8:10 PM they press "Save check-in":
//   `look`         They are asked first: "Which unit?"
//   `takeUnit`     mg. What they were about to do goes on, which looks again: "One more dose?"
//   `leaveOut`     No, it's the same one: it is in the journal already. Had they taken one more, `takeFurther` would keep both.
// Then the check-in is saved. Whoever closes a question has saved nothing, and said nothing.
import { makeAutoObservable } from 'mobx';
import { doseAmount } from '@/domain/basics/doses';
import { copyNotesToJournal } from '@/domain/changes/checkInChanges';
import { entriesOf, type CheckIn } from '@/domain/checkIn/checkIn';
import {
  doseInUnit,
  withDose,
  withDosesFollowing,
  type CheckInDose,
  type KnownDoses,
} from '@/domain/checkIn/doseFor';
import { takenSince, withFurther, withoutTaken, type TakenSince } from '@/domain/checkIn/takenSince';
import { offlineWrite } from '@/services/offlineWrite';

export class DoseQuestions {
  /** Which question is open. What it is about stays while it goes down. */
  asked: 'unit' | 'taken' | null = null;
  /** The dose of which the person says what its amount is of. */
  ofWhichUnit: CheckInDose | null = null;
  /** Doses that were taken since they were ticked. */
  takenSince: readonly TakenSince[] = [];
  /** What the person was about to do when they were asked. */
  private goOn: (() => unknown) | null = null;

  constructor(private readonly checkIn: { readonly state: CheckIn; change: (state: CheckIn) => void }) {
    makeAutoObservable(this, {}, { autoBind: true, deep: false });
  }

  /** Whether the person has to say first how much a dose was, or whether it is a further one. Then they go on. */
  look(known: KnownDoses, goOn: () => unknown): boolean {
    const { state } = this.checkIn;
    const ofNoUnit = entriesOf(state, 'medication').find(({ typed }) => typed);
    if (ofNoUnit) {
      this.askForUnit(ofNoUnit, goOn);
      return true;
    }
    const found = takenSince(state, known);
    if (found.length === 0) return false;
    this.takenSince = found;
    this.goOn = goOn;
    this.asked = 'taken';
    return true;
  }

  /** In which unit an amount was typed, or in which one a saved dose was meant. */
  askForUnit(dose: CheckInDose, goOn: (() => unknown) | null = null) {
    this.ofWhichUnit = dose;
    this.goOn = goOn;
    this.asked = 'unit';
  }

  /** What the dose is for follows its amount. */
  takeUnit(unit: string, known: KnownDoses): unknown {
    const { state } = this.checkIn;
    const dose = this.ofWhichUnit!;
    this.close();
    const place = entriesOf(state, 'medication').indexOf(dose);
    const said = withDose(state, place, doseInUnit(dose.typed ?? doseAmount(dose.dose), unit));
    this.checkIn.change(withDosesFollowing(state, said, known));
    return this.goOn?.();
  }

  /** Those doses were taken besides. */
  takeFurther(): unknown {
    this.checkIn.change(withFurther(this.checkIn.state, this.takenSince));
    return this.goOn?.();
  }

  /** They are in the journal already: only what was noted for them is still to be kept. */
  async leaveOut(): Promise<unknown> {
    const { checkIn, takenSince: doses } = this;
    const { state } = checkIn;
    await offlineWrite({ patches: (tap) => copyNotesToJournal(tap, doses) });
    if (checkIn.state === state) checkIn.change(withoutTaken(state, doses));
    return this.goOn?.();
  }

  close() {
    this.asked = null;
  }
}
