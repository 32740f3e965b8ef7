import { makeAutoObservable, runInAction } from 'mobx';
import type { Navigation } from '@/components/pages/navigation';
import { deviceInfo } from '@/platform/deviceInfo';
import { notifications } from '@/platform/notifications';
import GlobalStore from '@/store/GlobalStore';

/** Opens the app after a sign-in. First asks whether it may send notifications. */
export class AppOpener {
  isAsking = false;
  private isFromSignUp = false;

  constructor(private readonly navigation: Navigation) {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  /**
   * Opens the app after a sign-in. Asks first whether it may send notifications, unless they are allowed
   * already or a browser has refused them.
   */
  async open({ isFromSignUp }: { isFromSignUp: boolean }): Promise<void> {
    this.isFromSignUp = isFromSignUp;
    const permission = await notifications.permission();
    // Don't ask again in a browser that has refused.
    const mayAsk =
      permission === 'undetermined' || (permission === 'denied' && deviceInfo.platform !== 'web');
    if (mayAsk) runInAction(() => (this.isAsking = true));
    else this.enterApp();
  }

  close() {
    this.isAsking = false;
  }

  /**
   * Asks the phone for permission to send notifications, and enters the app without waiting for the
   * answer: browsers may ask where the user doesn't notice.
   */
  askForPermission() {
    void notifications
      .requestPermission()
      .catch(() => 'denied')
      .then((permission) => GlobalStore.changeneNotificationSetting(permission === 'granted'));
    this.enterApp();
  }

  /**
   * Loads the user's records and opens the app. Also called after "Not now", without asking the phone
   * for permission: its refusal would be permanent.
   */
  enterApp() {
    const { isFromSignUp } = this;
    this.navigation.navigate('LoadData', { isFromSignUp, isDark: GlobalStore.isDark });
  }
}
