import { Component } from 'react';
import { Button } from '@/components/buttons/Button';
import { EmptyState } from '@/components/lists/EmptyState';
import { Screen } from '@/components/pages/Screen';
import translations from '@/i18n/translations';
import { reportError } from '@/services/analytics';
import { navigationRef } from './navigation';

/** Catches errors of a screen, reports them and shows a message. The rest of the app stays usable. */
export class Boundary extends Component<{ children: React.ReactNode }, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  componentDidCatch(error: unknown) {
    reportError(error);
  }

  tryAgain = () => this.setState({ hasFailed: false });

  render() {
    if (!this.state.hasFailed) return this.props.children;
    const canGoBack = navigationRef.isReady() && navigationRef.canGoBack();
    return (
      <Screen
        header={null}
        action={
          <>
            <Button text={translations.retry} onPress={this.tryAgain} />
            {canGoBack && (
              <Button kind="quiet" text={translations.back} onPress={() => navigationRef.goBack()} />
            )}
          </>
        }
      >
        <EmptyState
          icon="warning"
          title={translations.screen_failed}
          subTitle={translations.screen_failed_message}
        />
      </Screen>
    );
  }
}
