/*
 * Draws the plan store's screen, with care plans on one tab and sounds on the other. The component
 * owns two objects for as long as it is mounted: a StoreVisit, which derives the matching offers
 * and their sections from the cached list, and an OfferDetails, which holds the state of the sheet
 * for one plan. Typed text goes to the visit, and the observers below redraw from it; tapping a
 * card calls show() on the details, which opens the sheet. Mounting starts MobX reactions that
 * must be disposed on unmounting.
 */
import { reaction } from 'mobx';
import { observer } from 'mobx-react';
import { Component } from 'react';
import { IconButton, TextButton } from '@/components/buttons/Button';
import { Card } from '@/components/look/Card';
import { Tabs } from '@/components/buttons/Tabs';
import { ChipRow } from '@/components/buttons/Chip';
import { EmptyState } from '@/components/lists/EmptyState';
import { Hint } from '@/components/lists/Hint';
import { resetTo, type ScreenProps } from '@/components/pages/navigation';
import { Row } from '@/components/lists/Row';
import { Screen } from '@/components/pages/Screen';
import { SearchBar } from '@/components/fields/SearchBar';
import { Section } from '@/components/lists/Section';
import { outsideServices } from '@/config/outsideServices';
import type { SectionCode, StoreSection } from '@/domain/plans/storeSections';
import translations from '@/i18n/translations';
import { openPage } from '@/components/pages/openPage';
import { SoundList } from '@/screens/Soundscapes/SoundList';
import { useDismissed } from '@/screens/Today/useDismissed';
import { AnalyticsService } from '@/services/analytics';
import GlobalStore from '@/store/GlobalStore';
import { StorePlaceholder } from './StorePlaceholder';
import { OfferDetails, startedPlanRoute } from './OfferDetails';
import { OfferRow } from './OfferRow';
import { OfferSheet } from './OfferSheet';
import { StoreVisit } from './StoreVisit';

const { pages } = outsideServices;

type Tab = 'plans' | 'sounds';

/** The plan store: ready-made care plans by their purpose, and a tab with soundscapes. */
class CarePlanStore extends Component<ScreenProps<'CarePlanStore'>, { tab: Tab }> {
  /**
   * Without the cast, the type of this property would widen to string and no longer fit the state
   * type.
   */
  state = { tab: 'plans' as Tab };
  visit = new StoreVisit();
  /**
   * The options are read once, when the screen is created, so a later change of isNew in the route
   * doesn't reach the sheet.
   */
  details = new OfferDetails({
    navigation: this.props.navigation,
    isStore: true,
    isNew: this.props.route.params?.isNew,
  });
  /**
   * A snapshot from before the user can start anything here. leave() compares it with the default
   * plan at that moment.
   */
  formerPlanId = GlobalStore.user_default_plan;
  /**
   * Does nothing until a reaction replaces it, so it can be called at any time without a check.
   */
  stopWaiting = () => undefined as void;
  stopRefreshing = () => undefined as void;

  /** Loads the store's list, and opens the plan that the route names. */
  componentDidMount() {
    AnalyticsService.trackSingleEvent('s_pathways_cplans');
    // Refreshes again when the connection is lost, to show a hint, and when it is back.
    this.stopRefreshing = reaction(() => GlobalStore.isConnected, this.refresh, { fireImmediately: true });
    this.openLinkedOffer();
  }

  /** A link may open another plan while the store is shown. */
  componentDidUpdate({ route }: this['props']) {
    // Compares the ids because each update ends up here, even a change of tab. Without the check,
    // switching tabs would show the linked plan again or overwrite the typed search.
    if (route.params?.id !== this.props.route.params?.id) this.openLinkedOffer();
  }

  componentWillUnmount() {
    // Both reactions watch stores that outlive the screen, so they would go on running if they
    // weren't disposed. Closing the details also clears the timer that would otherwise open a
    // started plan after the user has left.
    this.stopWaiting();
    this.stopRefreshing();
    this.details.close();
  }

  refresh = () => void this.visit.refresh();

  /**
   * Opens the plan that the route names, once the store's list is loaded. Without one, applies the
   * route's search text.
   */
  openLinkedOffer() {
    const { id, search } = this.props.route.params ?? {};
    // Drops the wait for an earlier link first. Otherwise its plan could still turn up in a later
    // list and replace the one asked for now.
    this.stopWaiting();
    if (id === undefined) return this.visit.search(search ?? '');
    // findOffer() looks through the whole cached list, not the search results, so typed text can't
    // hide a linked plan. It runs again when the list changes, and fireImmediately covers a list
    // that is already cached.
    this.stopWaiting = reaction(
      () => this.visit.findOffer(id),
      (offer) => {
        // There is no offer as long as the list is missing or lacks this id. The reaction then
        // stays and tries the next list.
        if (!offer) return;
        this.stopWaiting();
        this.details.show(offer);
      },
      { fireImmediately: true },
    );
  }

  /** Goes back. If the user came here for a plan and has started one, opens that instead. */
  leave = () => {
    const { navigation, route } = this.props;
    const { isNew, isFromCarePlan } = route.params ?? {};
    // A plan that the user starts for themselves becomes the default plan.
    const hasStarted = GlobalStore.user_default_plan !== this.formerPlanId;
    if ((isNew || isFromCarePlan) && hasStarted) resetTo(navigation, startedPlanRoute);
    else navigation.goBack();
  };

  openSection = (section: SectionCode) => this.props.navigation.navigate('CarePlanList', { section });

  setTab = (tab: Tab) => this.setState({ tab });

  render() {
    const { tab } = this.state;
    return (
      <Screen
        back={this.leave}
        title={translations.Store_Beta}
        actions={
          <IconButton
            icon="plus"
            label={translations.addCarePlan}
            onPress={() => this.props.navigation.navigate('CarePlanMake', { isNew: false })}
          />
        }
        onRefresh={this.refresh}
      >
        <Tabs
          label={translations.Store_Beta}
          options={[
            { key: 'plans', label: translations.store_tab_plans },
            { key: 'sounds', label: translations.store_tab_soundscapes },
          ]}
          value={tab}
          onChange={this.setTab}
        />
        {tab === 'sounds' ? <SoundList /> : this.renderPlans()}
      </Screen>
    );
  }

  renderPlans() {
    // The methods of both objects are handed over bare below. That works because their classes
    // make them observable with autoBind.
    const { visit, details } = this;
    return (
      <>
        <SearchBar
          value={visit.searchText}
          placeHolder={translations.store_search}
          onChangeText={visit.search}
          found={visit.foundOffers.length}
        />
        <StoreHint />
        <OfferSections visit={visit} details={details} onSection={this.openSection} />
        {pages.terms !== '' && (
          <TextButton
            text={translations.store_terms}
            onPress={() => openPage(this.props.navigation, translations.store_terms, pages.terms)}
          />
        )}
        <OfferSheet details={details} />
      </>
    );
  }
}
export default observer(CarePlanStore);

const StoreHint = observer(() => {
  // The key contains the user's id, such as headerStore12 for user 12, so that closing the hint in
  // one account doesn't close it in another.
  const [isDismissed, dismiss] = useDismissed(`headerStore${GlobalStore.user_id}`);
  return isDismissed ? null : <Hint text={translations.store_introduction} onClose={dismiss} />;
});

interface OfferSectionsProps {
  visit: StoreVisit;
  details: OfferDetails;
  onSection: (code: SectionCode) => void;
}

const OfferSections = observer(({ visit, details, onSection }: OfferSectionsProps) => {
  const { offers, sections, startedSection, outcome } = visit;
  if (!offers) return <StorePlaceholder visit={visit} />;
  // The sections are built from the offers that match the search, so having none means either that
  // nothing matches or that the store's list is empty. The search text tells which.
  if (sections.length === 0) {
    return visit.searchText ? (
      <EmptyState emoji="🔎" title={translations.store_none_found} />
    ) : (
      <EmptyState emoji="🌱" title={translations.store_empty} />
    );
  }
  // An older list stays usable while a refresh runs or after it fails. The chips lead to a
  // section's own page instead of filtering this one, so "all" stays selected and tapping it does
  // nothing.
  return (
    <>
      {outcome === 'offline' && <Hint icon="offline" text={translations.store_from_before} />}
      <ChipRow
        label={translations.Store_Beta}
        value="all"
        options={[
          { key: 'all', label: translations.all },
          ...sections.map(({ code, title, emoji }) => ({ key: code, label: translations[title], emoji })),
        ]}
        onPress={(code) => code !== 'all' && onSection(code as SectionCode)}
      />
      {startedSection.plans.length > 0 && (
        <Card>
          <Row
            emoji={startedSection.emoji}
            name={translations[startedSection.title]}
            value={String(startedSection.plans.length)}
            onPress={() => onSection(startedSection.code)}
          />
        </Card>
      )}
      {sections.map((section) => (
        <OfferSection key={section.code} {...{ section, details, onSection }} />
      ))}
    </>
  );
});

const OfferSection = observer(
  ({ section, details, onSection }: Omit<OfferSectionsProps, 'visit'> & { section: StoreSection }) => {
    const title = translations[section.title];
    return (
      <>
        <Section
          title={`${title}  ${section.emoji}`}
          action={{
            text: translations.See_All,
            label: `${translations.See_All}: ${title}`,
            onPress: () => onSection(section.code),
          }}
        />
        <OfferRow offers={section.plans} onPress={details.show} />
      </>
    );
  },
);
