import { observer } from 'mobx-react';
import { Component } from 'react';
import { Avatar } from '@/components/pictures/Avatar';
import { Row } from '@/components/lists/Row';
import { Section } from '@/components/lists/Section';
import { Card } from '@/components/look/Card';
import { ListScroll } from '@/components/look/ListScroll';
import type { Navigation } from '@/components/pages/navigation';
import { Screen } from '@/components/pages/Screen';
import translations from '@/i18n/translations';
import { savedText } from '@/screens/Settings/SyncNow';
import { reportError } from '@/services/analytics';
import GlobalStore from '@/store/GlobalStore';
import { countRecentExports, isShown, moreGroups, type MoreEntry, type MoreGroup } from './entries';

interface Props {
  navigation: Navigation & {
    isFocused(): boolean;
    addListener(event: 'focus' | 'tabPress', listener: () => void): () => void;
  };
}

/** The More tab: lists all screens that users don't need every day. The most frequent ones come first. */
class MoreMenu extends Component<Props> {
  scroll = new ListScroll();
  unsubscribers: (() => void)[] = [];

  componentDidMount() {
    const { navigation } = this.props;
    void GlobalStore.updatepharmaInfo().catch(reportError);
    this.unsubscribers = [
      navigation.addListener('focus', this.handleFocus),
      navigation.addListener('tabPress', this.scroll.toTop),
    ];
    // When the tab opens for the first time, the focus event comes before this listener.
    if (navigation.isFocused()) this.handleFocus();
  }

  componentWillUnmount() {
    this.unsubscribers.forEach((stop) => stop());
  }

  handleFocus = () => {
    void countRecentExports().catch(reportError);
    if (!GlobalStore.refreshTab) return;
    // The tab bar has changed: open its first tab.
    GlobalStore.setRefreshTab(false);
    this.props.navigation.navigate('Reminders');
  };

  render() {
    const { navigation } = this.props;
    return (
      <Screen tab title={translations.more} listRef={this.scroll.listRef} onScroll={this.scroll.onScroll}>
        <Card>
          <AccountRow navigation={navigation} />
        </Card>
        {moreGroups.map((group, place) => (
          <EntryGroup key={place} group={group} navigation={navigation} />
        ))}
      </Screen>
    );
  }
}
export default observer(MoreMenu);

/** The user's account, and whether all entries are saved. */
const AccountRow = observer(({ navigation }: { navigation: Navigation }) => {
  const { userAvatar, user_id: userId, user_name: userName } = GlobalStore;
  return (
    <Row
      tile={<Avatar picture={userAvatar} userId={userId} userName={userName} />}
      name={userName || translations.account}
      state={savedText()}
      onPress={() => navigation.navigate('accountSetting')}
    />
  );
});

const EntryGroup = observer(({ group, navigation }: { group: MoreGroup; navigation: Navigation }) => {
  const entries = group.entries.filter(isShown);
  if (entries.length === 0) return null;
  return (
    <>
      {group.title && <Section title={translations[group.title]} />}
      <Card>
        {entries.map((entry) => (
          <EntryRow key={entry.name} entry={entry} navigation={navigation} />
        ))}
      </Card>
    </>
  );
});

/** A separate observer, so that a new badge only renders its own row. */
const EntryRow = observer(({ entry, navigation }: { entry: MoreEntry; navigation: Navigation }) => {
  const { name, emoji, route, open, state, countWaiting } = entry;
  const handlePress = () => (open ? void open(navigation) : navigation.navigate(route!));
  return (
    <Row
      emoji={emoji}
      name={translations[name]}
      state={state?.()}
      badge={countWaiting?.() || undefined}
      onPress={handlePress}
    />
  );
});
