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
import { NothingYet } from './NothingYet';
import { OfferDetails, startedPlanRoute } from './OfferDetails';
import { OfferRow } from './OfferRow';
import { OfferSheet } from './OfferSheet';
import { StoreVisit } from './StoreVisit';

const { pages } = outsideServices;

type Tab = 'plans' | 'sounds';

/** Ready-made care plans, by what they are for, and sounds. */
class CarePlanStore extends Component<ScreenProps<'CarePlanStore'>, { tab: Tab }> {
  state = { tab: 'plans' as Tab };
  visit = new StoreVisit();
  details = new OfferDetails({
    navigation: this.props.navigation,
    isStore: true,
    isNew: this.props.route.params?.isNew,
  });
  planBefore = GlobalStore.user_default_plan;
  stop = () => undefined as void;
  stopRefreshing = () => undefined as void;

  componentDidMount() {
    AnalyticsService.trackSingleEvent('s_pathways_cplans');
    // Also when the connection goes, to say so, and when it is back.
    this.stopRefreshing = reaction(() => GlobalStore.isConnected, this.refresh, { fireImmediately: true });
    this.follow();
  }

  /** A link may come while the store is open. */
  componentDidUpdate({ route }: this['props']) {
    if (route.params?.id !== this.props.route.params?.id) this.follow();
  }

  componentWillUnmount() {
    this.stop();
    this.stopRefreshing();
    this.details.close();
  }

  refresh = () => void this.visit.refresh();

  /** Opens what the way here names, once, as soon as it is known. */
  follow() {
    const { id, search } = this.props.route.params ?? {};
    this.stop();
    if (id === undefined) return this.visit.search(search ?? '');
    this.stop = reaction(
      () => this.visit.offer(id),
      (offer) => {
        if (!offer) return;
        this.stop();
        this.details.show(offer);
      },
      { fireImmediately: true },
    );
  }

  leave = () => {
    const { navigation, route } = this.props;
    const { isNew, isFromCarePlan } = route.params ?? {};
    // A plan that is started becomes the current one.
    const hasStarted = GlobalStore.user_default_plan !== this.planBefore;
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
    const { visit, details } = this;
    return (
      <>
        <SearchBar
          value={visit.text}
          placeHolder={translations.store_search}
          onChangeText={visit.search}
          found={visit.found.length}
        />
        <Introduction />
        <Offers visit={visit} details={details} onSection={this.openSection} />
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

const Introduction = observer(() => {
  const [isPutAway, putAway] = useDismissed(`headerStore${GlobalStore.user_id}`);
  return isPutAway ? null : <Hint text={translations.store_introduction} onClose={putAway} />;
});

interface OffersProps {
  visit: StoreVisit;
  details: OfferDetails;
  onSection: (code: SectionCode) => void;
}

const Offers = observer(({ visit, details, onSection }: OffersProps) => {
  const { offers, sections, started, outcome } = visit;
  if (!offers) return <NothingYet visit={visit} />;
  if (sections.length === 0) {
    return visit.text ? (
      <EmptyState emoji="🔎" title={translations.store_none_found} />
    ) : (
      <EmptyState emoji="🌱" title={translations.store_empty} />
    );
  }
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
      {started.plans.length > 0 && (
        <Card>
          <Row
            emoji={started.emoji}
            name={translations[started.title]}
            value={String(started.plans.length)}
            onPress={() => onSection(started.code)}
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
  ({ section, details, onSection }: Omit<OffersProps, 'visit'> & { section: StoreSection }) => {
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
