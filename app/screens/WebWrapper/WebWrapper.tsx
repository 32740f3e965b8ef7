import { observer } from 'mobx-react';
import { Component, createRef } from 'react';
import { View } from 'react-native';
import { IconButton } from '@/components/Button';
import { EmptyState } from '@/components/EmptyState';
import { Screen } from '@/components/Screen';
import { Spinner } from '@/components/Spinner';
import { showToast } from '@/components/Toast';
import { flavourConstants } from '@/config/flavourConstants';
import { isWebAddress } from '@/domain/webAddress';
import translations, { fill } from '@/i18n/translations';
import { openAddress } from '@/platform/openAddress';
import { sharing } from '@/platform/sharing';
import { canShowInside, WebPage } from '@/platform/WebPage';
import type { WebPageHandle } from '@/platform/WebPage.types';
import GlobalStore from '@/store/GlobalStore';

interface WebWrapperProps {
  route: {
    params: {
      title: string;
      /** The page that is opened first, and the one that is shared. */
      link: string;
      /** What the way back does, in place of leaving the screen. */
      callback?: () => void;
    };
  };
}

interface WebWrapperState {
  isLoading: boolean;
  hasFailed: boolean;
  /** The page has come once: it stays when the connection goes. */
  hasLoaded: boolean;
  canGoBack: boolean;
}

/** A web page inside the app, with its own way back and forward. */
class WebWrapper extends Component<WebWrapperProps, WebWrapperState> {
  state: WebWrapperState = { isLoading: true, hasFailed: false, hasLoaded: false, canGoBack: false };
  page = createRef<WebPageHandle>();

  componentDidMount() {
    // The tap that led here still counts: the browser lets the tab open.
    const { link } = this.props.route.params;
    if (isWebAddress(link) && !canShowInside(link)) this.open();
  }

  setLoading = (isLoading: boolean) =>
    this.setState(({ hasLoaded }) => ({ isLoading, hasLoaded: hasLoaded || !isLoading }));
  setFailed = () => this.setState({ hasFailed: true });
  setHistory = (canGoBack: boolean) => this.setState({ canGoBack });
  tryAgain = () => this.setState({ hasFailed: false, isLoading: true });
  open = () => void openAddress(this.props.route.params.link);

  share = async () => {
    // Behind the "#" a form is told of the person and their phone.
    const [message] = this.props.route.params.link.split('#');
    const shared = await sharing.text({ title: flavourConstants.APP_NAME, message });
    if (shared === 'copied') showToast(translations.link_copied);
    if (shared === 'shared') await GlobalStore.recordShare('web');
  };

  render() {
    const { title, callback } = this.props.route.params;
    const obstacle = this.obstacle();
    return (
      <Screen title={title} back={callback ?? true} scroll={false} action={!obstacle && this.bar()}>
        {obstacle ?? this.content()}
      </Screen>
    );
  }

  /** Why there is no page, and the way on. */
  obstacle() {
    const { title, link } = this.props.route.params;
    if (!isWebAddress(link)) {
      return (
        <EmptyState icon="link" title={translations.page_unknown} subTitle={translations.page_unknown_hint} />
      );
    }
    if (!canShowInside(link)) {
      return (
        <EmptyState
          icon="open"
          title={fill(translations.page_in_tab, { title })}
          subTitle={translations.page_in_tab_hint}
          btnText={translations.page_open}
          btnPress={this.open}
        />
      );
    }
    if (!GlobalStore.isConnected && !this.state.hasLoaded) {
      return (
        <EmptyState
          icon="offline"
          title={translations.no_internet_lable}
          subTitle={translations.page_offline_hint}
        />
      );
    }
    if (!this.state.hasFailed) return null;
    return (
      <EmptyState
        icon="warning"
        title={translations.page_failed}
        subTitle={translations.page_failed_hint}
        btnText={translations.retry}
        btnPress={this.tryAgain}
      />
    );
  }

  content() {
    return (
      <View style={{ flex: 1 }}>
        <WebPage
          ref={this.page}
          address={this.props.route.params.link}
          onLoading={this.setLoading}
          onFailure={this.setFailed}
          onHistory={this.setHistory}
        />
        {this.state.isLoading && (
          <View pointerEvents="none" style={{ position: 'absolute', top: 24, alignSelf: 'center' }}>
            <Spinner size="large" />
          </View>
        )}
      </View>
    );
  }

  bar() {
    return (
      <View style={{ flexDirection: 'row', justifyContent: 'space-between' }}>
        <IconButton
          on="tint"
          icon="back"
          label={translations.page_back}
          disabled={!this.state.canGoBack}
          onPress={() => this.page.current?.goBack()}
        />
        <IconButton on="tint" icon="share" label={translations.page_share} onPress={this.share} />
        <IconButton
          on="tint"
          icon="next"
          label={translations.page_forward}
          onPress={() => this.page.current?.goForward()}
        />
      </View>
    );
  }
}
export default observer(WebWrapper);
