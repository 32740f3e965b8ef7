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

/** Everything that isn't needed every day. What people ask first is answered without scrolling. */
class MoreMenu extends Component<Props> {
  scroll = new ListScroll();
  stops: (() => void)[] = [];

  componentDidMount() {
    const { navigation } = this.props;
    void GlobalStore.updatepharmaInfo().catch(reportError);
    this.stops = [
      navigation.addListener('focus', this.comeBack),
      navigation.addListener('tabPress', this.scroll.toTop),
    ];
    // Whoever opens the tab for the first time is here before its screen is.
    if (navigation.isFocused()) this.comeBack();
  }

  componentWillUnmount() {
    this.stops.forEach((stop) => stop());
  }

  comeBack = () => {
    void countRecentExports().catch(reportError);
    if (!GlobalStore.refreshTab) return;
    // The tab bar has changed: the person goes on where it begins.
    GlobalStore.setRefreshTab(false);
    this.props.navigation.navigate('Reminders');
  };

  render() {
    const { navigation } = this.props;
    return (
      <Screen tab title={translations.more} listRef={this.scroll.listRef} onScroll={this.scroll.onScroll}>
        <Card>
          <Person navigation={navigation} />
        </Card>
        {moreGroups.map((group, place) => (
          <Group key={place} group={group} navigation={navigation} />
        ))}
      </Screen>
    );
  }
}
export default observer(MoreMenu);

/** Who is signed in, and whether all they wrote is safe. */
const Person = observer(({ navigation }: { navigation: Navigation }) => {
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

const Group = observer(({ group, navigation }: { group: MoreGroup; navigation: Navigation }) => {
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

/** Drawn by itself: one more entry that waits changes one row. */
const EntryRow = observer(({ entry, navigation }: { entry: MoreEntry; navigation: Navigation }) => {
  const { name, emoji, route, open, state, waiting } = entry;
  const press = () => (open ? void open(navigation) : navigation.navigate(route!));
  return (
    <Row
      emoji={emoji}
      name={translations[name]}
      state={state?.()}
      badge={waiting?.() || undefined}
      onPress={press}
    />
  );
});
