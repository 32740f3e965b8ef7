import { makeAutoObservable } from 'mobx';
import { allowSending } from '@/services/sendSoon';

/** Whether this window is the one that may write the journal. */
class Ownership {
  isLost = false;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  lose() {
    this.isLost = true;
    allowSending(false);
  }
}

export const ownership = new Ownership();
