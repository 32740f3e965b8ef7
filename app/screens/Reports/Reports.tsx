import { observer } from 'mobx-react';
import { Component, createRef } from 'react';
import { View, type ScrollView } from 'react-native';
import type { Navigation, ScreenProps } from '@/components/pages/navigation';
import type { RecordListHandle } from '@/components/lists/RecordList';
import { Screen } from '@/components/pages/Screen';
import { sameId } from '@/domain/basics/same';
import type { TrackerKind } from '@/domain/catalogues/trackers';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { openTracker } from '@/store/openTracker';
import { ReportScope } from '@/store/ReportScope';
import { ChartsView } from './charts/ChartsView';
import { DayList } from './DayList';
import { EntrySheets } from './EntrySheets';
import { LogHistory } from './LogHistory';
import { OpenEntry } from './OpenEntry';
import { ReportsHeader } from './ReportsHeader';
import { ReportTabs } from './ReportTabs';
import { ReportView } from './ReportView';
import { TeamOffer } from './TeamOffer';

interface Props extends ScreenProps<'Reports'> {
  navigation: Navigation & {
    isFocused(): boolean;
    addListener(event: 'focus' | 'blur' | 'tabPress', listener: () => void): () => void;
  };
}

/** What the person has logged: day by day, or as charts. */
class Reports extends Component<Props> {
  list = createRef<RecordListHandle>();
  charts = createRef<ScrollView>();
  toTop = () => {
    this.list.current?.toTop();
    this.charts.current?.scrollTo({ y: 0 });
  };
  scope = new ReportScope(() => this.list.current?.toTop());
  view = new ReportView();
  /** What a picture of the entries shows. */
  page = createRef<View>();
  history = new LogHistory(this.scope);
  entry = new OpenEntry(this.history, this.props.navigation, this.view);
  stops: (() => void)[] = [];

  componentDidMount() {
    const { navigation } = this.props;
    this.openRoute();
    this.scope.setShown(navigation.isFocused());
    this.stops = [
      this.scope.follow(),
      this.scope.resetPlanDaily(),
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
    if (!params) return;
    if (!this.history.isLeftToEdit) this.view.open(params);
    this.history.open(params);
  }

  /** For a plan that is shown. What was entered for another one goes on. */
  checkIn = () => {
    const { checkIn } = GlobalStore;
    const { plans, planToLog } = this.scope;
    checkIn.closeUnchangedLog();
    const isShown = plans.some(({ key }) => sameId(key, GlobalStore.planOfCheckIn(checkIn.state)?.key));
    if (planToLog && !isShown && !checkIn.hasEntries) checkIn.setPlan(planToLog);
    this.props.navigation.navigate('Check-In');
  };

  showEntries = (chart: number) => {
    this.history.showChartEntries(chart);
    this.view.show('timeline');
  };

  addEntry = (tracker: TrackerKind) =>
    openTracker(this.props.navigation, tracker, { planId: this.scope.planToLog });

  render() {
    const { history, view, scope, entry, list, page } = this;
    const { navigation } = this.props;
    const isTimeline = view.tab === 'timeline';
    return (
      <Screen
        tab
        scroll={!isTimeline}
        listRef={this.charts}
        header={
          <>
            <ReportsHeader {...{ history, view, page, navigation }} />
            <ReportTabs view={view} />
          </>
        }
      >
        {isTimeline ? (
          <View ref={page} collapsable={false} style={{ flex: 1 }}>
            <DayList
              {...{ history, entry, list }}
              empty={{
                subTitle: translations.placeholder_log_subtitle,
                btnText: translations.placeholder_log_btnText,
                btnPress: this.checkIn,
              }}
            />
          </View>
        ) : (
          <ChartsView
            {...{ scope, view }}
            navigation={this.props.navigation}
            empty={{
              subTitle: scope.hasEntries ? undefined : translations.placeholder_report_subtitle1,
              btnText: translations.placeholder_report_btnText,
              btnPress: this.checkIn,
            }}
            onEntries={this.showEntries}
            onNewEntry={this.addEntry}
          />
        )}
        <EntrySheets entry={entry} />
        <TeamOffer params={this.props.route.params} isShown={scope.isShown} navigation={navigation} />
      </Screen>
    );
  }
}
export default observer(Reports);
