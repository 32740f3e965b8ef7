/*
 * Holds the state of the Reports tab and connects it with navigation. One scope, view, history and
 * open entry are created per mounted screen and handed down to the header, the tabs, the lists and
 * the sheets, which read and change them directly. Route params flow into the view and the history
 * on mounting and whenever they are replaced. `view.tab` then decides whether the day list or the
 * charts are rendered.
 */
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
import { CareTeamQuestion } from './CareTeamQuestion';

/**
 * Adds the navigation calls that this screen uses; `addListener` returns the function that removes
 * the listener.
 */
interface Props extends ScreenProps<'Reports'> {
  navigation: Navigation & {
    isFocused(): boolean;
    addListener(event: 'focus' | 'blur' | 'tabPress', listener: () => void): () => void;
  };
}

/** The tab with the user's logs, as a timeline or as charts. */
class Reports extends Component<Props> {
  list = createRef<RecordListHandle>();
  charts = createRef<ScrollView>();
  /**
   * Just one of the two views is mounted at a time, so the ref of the other one is empty and its
   * call is skipped.
   */
  scrollToTop = () => {
    this.list.current?.toTop();
    this.charts.current?.scrollTo({ y: 0 });
  };
  /**
   * Fields are initialized from top to bottom: the scope must exist before the history, and the
   * history and view before the entry. The callback looks up the list when it is called, as the
   * ref is still empty here.
   */
  scope = new ReportScope(() => this.list.current?.toTop());
  view = new ReportView();
  /** The view that a shared picture shows. */
  pictureView = createRef<View>();
  history = new LogHistory(this.scope);
  entry = new OpenEntry(this.history, this.props.navigation, this.view);
  cleanups: (() => void)[] = [];

  componentDidMount() {
    const { navigation } = this.props;
    this.applyRouteParams();
    // The listeners below report changes, so the current focus has to be read once by itself.
    this.scope.setShown(navigation.isFocused());
    this.cleanups = [
      this.scope.follow(),
      this.scope.resetPlanDaily(),
      navigation.addListener('focus', () => this.scope.setShown(true)),
      navigation.addListener('blur', () => this.scope.setShown(false)),
      // Scroll up only if the tab is already open. Coming from another tab keeps the position.
      navigation.addListener('tabPress', () => navigation.isFocused() && this.scrollToTop()),
    ];
  }

  componentDidUpdate({ route }: Props) {
    // Compares by identity: new params are applied even if their values are equal, while other
    // updates leave the tab that the user has chosen since.
    if (route.params !== this.props.route.params) this.applyRouteParams();
  }

  componentWillUnmount() {
    this.cleanups.forEach((stop) => stop());
  }

  applyRouteParams() {
    const { params } = this.props.route;
    if (!params) return;
    // While an entry is being edited, the tab stays as it is. The history receives the params
    // either way.
    if (!this.history.isEditingEntry) this.view.applyParams(params);
    this.history.applyParams(params);
  }

  /** Opens the check-in for a plan that is shown. An unfinished check-in for another plan is kept. */
  startCheckIn = () => {
    const { checkIn } = GlobalStore;
    const { plans, planToLog } = this.scope;
    // Comes first, because the plan and `hasEntries` are read from the check-in below and should
    // reflect its state after this call.
    checkIn.closeUnchangedLog();
    const isShown = plans.some(({ key }) => sameId(key, GlobalStore.planOfCheckIn(checkIn.state)?.key));
    // Example: the check-in is for plan 1 and only plan 2 is shown. Without entries, it changes to
    // `planToLog`; with entries, it stays with plan 1.
    if (planToLog && !isShown && !checkIn.hasEntries) checkIn.setPlan(planToLog);
    this.props.navigation.navigate('Check-In');
  };

  /**
   * Leads from a chart to its entries in the timeline. As it uses `showTab`, the change is also
   * tracked like a press on the tab.
   */
  showEntries = (chart: number) => {
    this.history.filterByChart(chart);
    this.view.showTab('timeline');
  };

  addEntry = (tracker: TrackerKind) =>
    openTracker(this.props.navigation, tracker, { planId: this.scope.planToLog });

  render() {
    const { history, view, scope, entry, list, pictureView } = this;
    const { navigation } = this.props;
    // The day list scrolls by itself, so the screen scrolls only for the charts.
    // `collapsable={false}` keeps the timeline's wrapper as a native view on Android, which the
    // picture needs.
    const isTimeline = view.tab === 'timeline';
    return (
      <Screen
        tab
        scroll={!isTimeline}
        listRef={this.charts}
        header={
          <>
            <ReportsHeader {...{ history, view, page: pictureView, navigation }} />
            <ReportTabs view={view} />
          </>
        }
      >
        {isTimeline ? (
          <View ref={pictureView} collapsable={false} style={{ flex: 1 }}>
            <DayList
              {...{ history, entry, list }}
              empty={{
                subTitle: translations.placeholder_log_subtitle,
                btnText: translations.placeholder_log_btnText,
                btnPress: this.startCheckIn,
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
              btnPress: this.startCheckIn,
            }}
            onShowEntries={this.showEntries}
            onNewEntry={this.addEntry}
          />
        )}
        <EntrySheets entry={entry} />
        <CareTeamQuestion params={this.props.route.params} isShown={scope.isShown} navigation={navigation} />
      </Screen>
    );
  }
}
/**
 * The observer makes `render` run again when state that it reads changes, such as `view.tab` or
 * `scope.hasEntries`.
 */
export default observer(Reports);
