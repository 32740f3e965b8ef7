import { makeAutoObservable } from 'mobx';
import { allowSending } from '@/services/sendSoon';

/** Tells whether another browser window has taken over the journal. Only one window may write it. */
class Ownership {
  isLost = false;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  /** Called when another window takes over. Stops sending from this one. */
  lose() {
    this.isLost = true;
    allowSending(false);
  }
}

export const ownership = new Ownership();
