import { observer } from 'mobx-react';
import { Component } from 'react';
import { Button } from '@/components/buttons/Button';
import { EmptyState } from '@/components/lists/EmptyState';
import { resetTo, type ScreenProps } from '@/components/pages/navigation';
import { Screen } from '@/components/pages/Screen';
import { SyncLoader } from '@/components/pages/SyncLoader';
import type { Route } from '@/domain/catalogues/route';
import translations from '@/i18n/translations';
import { OnBack } from '@/screens/Wizard/OnBack';
import GlobalStore from '@/store/GlobalStore';
import { Arrival } from './Arrival';

/** Where every sign-in lands: the person's records come onto the phone, then the app opens. */
class LoadData extends Component<ScreenProps<'LoadData'>> {
  arrival = new Arrival(this.props.route.params.isFromSignUp);

  componentDidMount() {
    void this.arrival.begin().then(this.open);
  }

  open = (route: Route | null) => {
    if (route) resetTo(this.props.navigation, route);
  };

  tryAgain = () => void this.arrival.tryAgain().then(this.open);
  leave = () => void GlobalStore.performLogout({ navigation: this.props.navigation });

  render() {
    const { failure } = this.arrival;
    return (
      <>
        {/* Behind it stands the form of somebody who has signed in by now. */}
        <OnBack />
        {failure ? (
          <Failed isOffline={failure === 'offline'} onRetry={this.tryAgain} onLeave={this.leave} />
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

const Failed = observer(({ isOffline, onRetry, onLeave }: FailedProps) => (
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
