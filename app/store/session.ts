import { dayOf } from '@/domain/basics/dates';
import type { UserDetail } from '@/domain/records/records';

/** Who is signed in, and what the app remembers of their way through it. */
export class Session {
  user_id: number | '' = '';
  user: Partial<UserDetail> = {};
  user_name = '';
  user_email = '';
  gender: number | string | null = null;
  /** The name that a provider gave at the sign-in. */
  social_user_name = '';
  /** A built-in avatar's number, or a picture. */
  userAvatar: number | string = '';
  /** Whether the login was renewed since the start. */
  reLogin = false;
  isTutorial = false;
  /** The provider code that the person is linked to. */
  referral_code: string | null = null;

  // The last opened referral or share link, and the plan that it offers.
  referral_link = '';
  referral_source = '';
  referral_id: number | string = '';
  referral_careplan_id: number | string = '';
  provider_name = '';
  refcode = '';
  rcode = '';

  /** Kind of the last plan item added: "medicine", "therapy" and so on. */
  lastAdded = '';
  /** When it was, as last said for all entries of a step; empty for now. */
  lastCheckInDate = '';
  /** The last step reached of the first-run guidance. */
  lastWizard = '';
  upgradeUserAppOpens = 0;

  setUserName(name: string) {
    this.social_user_name = name;
  }

  updateTutorial(isTutorial: boolean) {
    this.isTutorial = isTutorial;
  }

  updateLastWizard(step: string) {
    this.lastWizard = step;
  }

  set_referal_id_source(id: number | string, source: string) {
    this.referral_id = id;
    this.referral_source = source;
  }

  setLastAdded(kind: string) {
    this.lastAdded = kind;
  }

  setlastCheckInDate(time: string) {
    this.lastCheckInDate = time;
  }

  /** The time that a step offers for all its entries: what was said in another step of the same day, or else now. */
  timeForAll(now: string): string {
    return dayOf(this.lastCheckInDate) === dayOf(now) ? this.lastCheckInDate : now;
  }
}
