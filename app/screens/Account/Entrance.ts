import { makeAutoObservable, runInAction } from 'mobx';
import { deviceInfo } from '@/platform/deviceInfo';
import { notifications } from '@/platform/notifications';
import GlobalStore from '@/store/GlobalStore';
import type { AccountNavigation } from './navigation';

/** The way from a sign-in into the app, with the question whether we may remind the person. */
export class Entrance {
  isAsking = false;
  private isFromSignUp = false;

  constructor(private readonly navigation: AccountNavigation) {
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

  async askForPermission(): Promise<void> {
    const permission = await notifications.requestPermission().catch(() => 'denied');
    GlobalStore.changeneNotificationSetting(permission === 'granted');
    runInAction(() => (this.isAsking = false));
    this.goOn();
  }

  private goOn() {
    const { isFromSignUp } = this;
    this.navigation.navigate('LoadData', { isFromSignUp, isDark: GlobalStore.isDark });
  }
}
