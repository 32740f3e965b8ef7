import { dayOf } from '@/domain/basics/dates';
import type { UserDetail } from '@/domain/records/records';

/** The signed-in user, and the state of their setup. */
export class Session {
  user_id: number | '' = '';
  user: Partial<UserDetail> = {};
  user_name = '';
  user_email = '';
  gender: number | string | null = null;
  /** The name from the sign-in provider. */
  social_user_name = '';
  /** The number of a built-in avatar, or a picture. */
  userAvatar: number | string = '';
  /** True if the login was renewed since the start. */
  reLogin = false;
  isTutorial = false;
  /** The code of the care provider to whom the user is linked. */
  referral_code: string | null = null;

  // The last opened referral or share link, and the plan that it offers.
  referral_link = '';
  referral_source = '';
  referral_id: number | string = '';
  referral_careplan_id: number | string = '';
  provider_name = '';
  refcode = '';
  rcode = '';

  /** The kind of the last added plan item, such as "medicine" or "therapy". */
  lastAdded = '';
  /** The time that was last set for all entries of a step, or empty for now. */
  lastCheckInDate = '';
  /** The last completed step of the setup. */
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

  /** Stores who has shared the opened link, and on which screen. */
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

  /**
   * Returns the default time for all entries of a step: the one that was set in another step on the same day,
   * or else now.
   */
  timeForAll(now: string): string {
    return dayOf(this.lastCheckInDate) === dayOf(now) ? this.lastCheckInDate : now;
  }
}
