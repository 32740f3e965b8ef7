import { observer } from 'mobx-react';
import { Component, createRef } from 'react';
import { View } from 'react-native';
import { IconButton } from '@/components/buttons/Button';
import type { ScreenProps } from '@/components/pages/navigation';
import { EmbeddedPage, PageLoad } from '@/components/pages/EmbeddedPage';
import { Screen } from '@/components/pages/Screen';
import { showToast } from '@/components/sheets/Toast';
import { flavourConstants } from '@/config/flavourConstants';
import translations from '@/i18n/translations';
import { sharing } from '@/platform/sharing';
import type { WebPageHandle } from '@/platform/WebPage.types';
import GlobalStore from '@/store/GlobalStore';

/** Shows a web page inside the app, with buttons to go back and forward and to share it. */
class WebWrapper extends Component<ScreenProps<'WebWrapper'>> {
  load = new PageLoad();
  page = createRef<WebPageHandle>();

  share = async () => {
    // Don't share what follows the "#": it contains data of the user and the phone, for forms.
    const [message] = this.props.route.params.link.split('#');
    const shared = await sharing.text({ title: flavourConstants.APP_NAME, message });
    if (shared === 'copied') showToast(translations.link_copied);
    if (shared === 'shared') await GlobalStore.recordShare('web');
  };

  render() {
    const { title, link, callback } = this.props.route.params;
    return (
      <Screen
        title={title}
        back={callback ?? true}
        scroll={false}
        action={this.load.isShown(link) && this.renderBar()}
      >
        <EmbeddedPage load={this.load} address={link} title={title} pageRef={this.page} />
      </Screen>
    );
  }

  renderBar() {
    return (
      <View style={{ flexDirection: 'row', justifyContent: 'space-between' }}>
        <IconButton
          on="tint"
          icon="back"
          label={translations.page_back}
          disabled={!this.load.canGoBack}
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
