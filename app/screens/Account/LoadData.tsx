import { observer } from 'mobx-react';
import { Component } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/Button';
import { EmptyState } from '@/components/EmptyState';
import { Screen } from '@/components/Screen';
import { Spinner } from '@/components/Spinner';
import { AppText } from '@/components/texts';
import { themedStyles } from '@/components/theme';
import type { Route } from '@/domain/account/arrival';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { Arrival } from './Arrival';
import type { AccountScreenProps } from './navigation';

/** Where every sign-in lands: the person's records come onto the phone, then the app opens. */
class LoadData extends Component<AccountScreenProps<{ isFromSignUp: boolean }>> {
  arrival = new Arrival(this.props.route.params.isFromSignUp);

  componentDidMount() {
    void this.arrival.begin().then(this.open);
  }

  open = (route: Route | null) => {
    if (route) this.props.navigation.reset({ index: 0, routes: [route] });
  };

  tryAgain = () => void this.arrival.tryAgain().then(this.open);
  leave = () => void GlobalStore.performLogout({ navigation: this.props.navigation });

  render() {
    const { failure } = this.arrival;
    return failure ? (
      <Failed isOffline={failure === 'offline'} onRetry={this.tryAgain} onLeave={this.leave} />
    ) : (
      <Screen header={null} scroll={false}>
        <Waiting />
      </Screen>
    );
  }
}
export default observer(LoadData);

function Waiting() {
  const styles = useStyles();
  return (
    <View style={styles.middle} aria-live="polite">
      <Spinner size="large" />
      <AppText type="body" color="label">
        {translations.syncing}
      </AppText>
    </View>
  );
}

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
        <Button kind="quiet" text={translations.ok} onPress={onLeave} />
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

const useStyles = themedStyles(({ space }) => ({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.l },
}));
