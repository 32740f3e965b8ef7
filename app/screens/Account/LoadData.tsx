/*
 * Starts an `InitialLoad` when the screen mounts, and shows an animation until that returns a
 * route or sets `failure`. A route replaces this screen through `resetTo`; a failure shows a page
 * from which the user can retry or sign out. As an observer, the screen switches between the two
 * by itself when `failure` changes.
 */
import { observer } from 'mobx-react';
import { Component } from 'react';
import { Button } from '@/components/buttons/Button';
import { EmptyState } from '@/components/lists/EmptyState';
import { resetTo, type ScreenProps } from '@/components/pages/navigation';
import { Screen } from '@/components/pages/Screen';
import { SyncLoader } from '@/components/pages/SyncLoader';
import type { Route } from '@/domain/catalogues/route';
import translations from '@/i18n/translations';
import { BackHandling } from '@/screens/Wizard/BackHandling';
import GlobalStore from '@/store/GlobalStore';
import { InitialLoad } from './InitialLoad';

/** Loads the user's records after each sign-in, then opens the app. */
class LoadData extends Component<ScreenProps<'LoadData'>> {
  initialLoad = new InitialLoad(this.props.route.params.isFromSignUp);

  componentDidMount() {
    void this.initialLoad.load().then(this.openRoute);
  }

  openRoute = (route: Route | null) => {
    // Null means that loading has failed. Nothing is to be done then, because `failure` is already
    // set and has changed what is shown.
    if (route) resetTo(this.props.navigation, route);
  };

  /**
   * `InitialLoad.tryAgain` clears `failure` before it waits for anything, so the animation is back
   * at once and the retry button is gone.
   */
  tryAgain = () => void this.initialLoad.tryAgain().then(this.openRoute);
  signOut = () => void GlobalStore.performLogout({ navigation: this.props.navigation });

  /** Shows an animation while the records are loaded, or why that has failed. */
  render() {
    const { failure } = this.initialLoad;
    return (
      <>
        {/* Disables the back button, which would lead to the login form. */}
        <BackHandling />
        {failure ? (
          <LoadFailed isOffline={failure === 'offline'} onRetry={this.tryAgain} onLeave={this.signOut} />
        ) : (
          <SyncLoader />
        )}
      </>
    );
  }
}
export default observer(LoadData);

interface FailedProps {
  isOffline: boolean;
  onRetry: () => void;
  onLeave: () => void;
}

/**
 * The texts depend on the cause, the actions don't: the quiet button calls `onLeave`, which signs
 * the user out, under either label.
 */
const LoadFailed = observer(({ isOffline, onRetry, onLeave }: FailedProps) => (
  <Screen
    header={null}
    action={
      <>
        <Button text={translations.login_issue_retry} onPress={onRetry} />
        <Button
          kind="quiet"
          text={isOffline ? translations.logout_lable : translations.ok}
          onPress={onLeave}
        />
      </>
    }
  >
    <EmptyState
      icon={isOffline ? 'offline' : 'warning'}
      title={isOffline ? translations.network_error : translations.temporary_login_issue}
      subTitle={isOffline ? translations.load_offline : translations.temporary_login_issue_message}
    />
  </Screen>
));
