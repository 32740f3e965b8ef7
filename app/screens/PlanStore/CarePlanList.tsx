/*
 * Lists the plans of the section named in the route, with a search and a sheet for the details of
 * a pressed plan. A StoreVisit supplies the offers and the search text, an OfferDetails gets the
 * pressed offer, and the observer renders again when they change. Both are created with the page.
 */
import { observer } from 'mobx-react';
import { Component } from 'react';
import { EmptyState } from '@/components/lists/EmptyState';
import type { ScreenProps } from '@/components/pages/navigation';
import { Screen } from '@/components/pages/Screen';
import { SearchBar } from '@/components/fields/SearchBar';
import { sectionHeadingOf } from '@/domain/plans/storeSections';
import translations from '@/i18n/translations';
import { StorePlaceholder } from './StorePlaceholder';
import { OfferCard } from './OfferCard';
import { OfferDetails } from './OfferDetails';
import { OfferSheet } from './OfferSheet';
import { StoreVisit } from './StoreVisit';

/** All plans of one section of the plan store. */
class CarePlanList extends Component<ScreenProps<'CarePlanList'>> {
  visit = new StoreVisit();
  details = new OfferDetails({ navigation: this.props.navigation, isStore: false });

  componentDidMount() {
    // After a reload in the browser, the store's list may be missing.
    if (!this.visit.offers) void this.visit.refresh();
  }

  /**
   * The details belong to this page, so they are closed when it goes away.
   */
  componentWillUnmount() {
    this.details.close();
  }

  render() {
    const { visit, details } = this;
    const code = this.props.route.params.section;
    // The section is undefined while there are no offers, which also gives an empty list. So the
    // render below checks visit.offers to tell a missing list, with its placeholder, from a search
    // without matches.
    const plans = visit.findSection(code)?.plans ?? [];
    return (
      <Screen back title={translations[sectionHeadingOf(code).title]}>
        <SearchBar
          value={visit.searchText}
          placeHolder={translations.store_search}
          onChangeText={visit.search}
          found={plans.length}
        />
        {plans.map((offer) => (
          <OfferCard key={offer.id} offer={offer} onPress={details.show} />
        ))}
        {!visit.offers && <StorePlaceholder visit={visit} />}
        {visit.offers && plans.length === 0 && (
          <EmptyState emoji="🔎" title={translations.store_none_found} />
        )}
        <OfferSheet details={details} />
      </Screen>
    );
  }
}
export default observer(CarePlanList);
