import { makeAutoObservable, runInAction } from 'mobx';
import type { Navigation } from '@/components/pages/navigation';
import { deviceInfo } from '@/platform/deviceInfo';
import { notifications } from '@/platform/notifications';
import GlobalStore from '@/store/GlobalStore';

/** The way from a sign-in into the app, with the question whether we may remind the person. */
export class Entrance {
  isAsking = false;
  private isFromSignUp = false;

  constructor(private readonly navigation: Navigation) {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  async open({ isFromSignUp }: { isFromSignUp: boolean }): Promise<void> {
    this.isFromSignUp = isFromSignUp;
    const permission = await notifications.permission();
    // A browser that was told no is not to be asked again.
    const mayAsk =
      permission === 'undetermined' || (permission === 'denied' && deviceInfo.platform !== 'web');
    if (mayAsk) runInAction(() => (this.isAsking = true));
    else this.goOn();
  }

  close() {
    this.isAsking = false;
  }

  /** The app doesn't wait for the answer: a browser may ask where nobody looks. */
  askForPermission() {
    void notifications
      .requestPermission()
      .catch(() => 'denied')
      .then((permission) => GlobalStore.changeneNotificationSetting(permission === 'granted'));
    this.goOn();
  }

  /** "Not now" asks the phone nothing: a no that it hears there is for good. */
  goOn() {
    const { isFromSignUp } = this;
    this.navigation.navigate('LoadData', { isFromSignUp, isDark: GlobalStore.isDark });
  }
}
