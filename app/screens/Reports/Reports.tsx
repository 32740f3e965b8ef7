import { observer } from 'mobx-react';
import { Component, createRef } from 'react';
import type { Navigation } from '@/components/navigation';
import type { RecordListHandle } from '@/components/RecordList';
import { Screen } from '@/components/Screen';
import { ReportScope } from '@/store/ReportScope';
import { DayList } from './DayList';
import { EntrySheets } from './EntrySheets';
import { LogHistory, type ReportsParams } from './LogHistory';
import { OpenEntry } from './OpenEntry';
import { ReportsHeader } from './ReportsHeader';

interface Props {
  navigation: Navigation & {
    isFocused(): boolean;
    addListener(event: 'focus' | 'blur' | 'tabPress', listener: () => void): () => void;
  };
  route: { params?: ReportsParams };
}

/** What the person has logged, day by day. */
class Reports extends Component<Props> {
  list = createRef<RecordListHandle>();
  toTop = () => this.list.current?.toTop();
  scope = new ReportScope(this.toTop);
  history = new LogHistory(this.scope);
  entry = new OpenEntry(this.history, this.props.navigation);
  stops: (() => void)[] = [];

  componentDidMount() {
    const { navigation } = this.props;
    this.openRoute();
    this.scope.setShown(navigation.isFocused());
    this.stops = [
      this.scope.follow(),
      navigation.addListener('focus', () => this.scope.setShown(true)),
      navigation.addListener('blur', () => this.scope.setShown(false)),
      // Whoever comes from another tab finds their place again.
      navigation.addListener('tabPress', () => navigation.isFocused() && this.toTop()),
    ];
  }

  componentDidUpdate({ route }: Props) {
    if (route.params !== this.props.route.params) this.openRoute();
  }

  componentWillUnmount() {
    this.stops.forEach((stop) => stop());
  }

  openRoute() {
    const { params } = this.props.route;
    if (params) this.history.open(params);
  }

  checkIn = () => this.props.navigation.navigate('Check-In');

  render() {
    const { history, entry, list } = this;
    return (
      <Screen tab scroll={false} header={<ReportsHeader history={history} />}>
        <DayList {...{ history, entry, list }} onCheckIn={this.checkIn} />
        <EntrySheets entry={entry} />
      </Screen>
    );
  }
}
export default observer(Reports);
