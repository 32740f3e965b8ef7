/*
 * Shows a bottom sheet whose visibility, title and rows all follow page.menuTracker: a tracker
 * opens the menu for that section, and null closes it. Sorting is offered for every tracker, while
 * the other rows depend on what the page says the tracker can do. A pressed row hands its action
 * to page.runFromMenu instead of calling the page's method directly.
 */
import { observer } from 'mobx-react';
import { Row } from '@/components/lists/Row';
import { Sheet } from '@/components/sheets/Sheet';
import translations from '@/i18n/translations';
import type { PlanPage } from './PlanPage';

/**
 * The menu of a section of the plan's page: add an item, sort them, or open logs, charts, insights and
 * trends.
 */
export const SectionMenu = observer(({ page }: { page: PlanPage }) => {
  // The rows' handlers keep this value, so an action that runs after the menu's tracker has become
  // null still gets the tracker that was shown.
  const tracker = page.menuTracker;
  // Clearing the tracker is all that closing takes, as no separate flag for being open exists
  // here.
  const close = () => page.setMenu(null);
  return (
    <Sheet
      visible={tracker !== null}
      onClose={close}
      title={tracker ? translations[tracker.title] : undefined}
      flush
    >
      {tracker && (
        <>
          {page.canAdd(tracker) && (
            <Row
              icon="plus"
              name={translations.add}
              onPress={() => page.runFromMenu(() => page.openNewItem(tracker))}
            />
          )}
          <Row
            icon="sort"
            name={translations.sort}
            onPress={() => page.runFromMenu(() => page.openSorting(tracker))}
          />
          {page.canShowLogs(tracker) && (
            <Row
              icon="list"
              name={translations.timeline}
              onPress={() => page.runFromMenu(() => page.showLogs(tracker))}
            />
          )}
          {page.canShowCharts(tracker) && (
            <Row
              icon="chart"
              name={translations.charts}
              onPress={() => page.runFromMenu(() => page.showCharts(tracker))}
            />
          )}
          {page.canShowInsights(tracker) && (
            <Row
              icon="bulb"
              name={translations.insight}
              onPress={() => page.runFromMenu(() => page.showInsights(tracker))}
            />
          )}
          {page.canShowTrends(tracker) && (
            <Row
              icon="trend"
              name={translations.trends1}
              onPress={() => page.runFromMenu(() => page.showTrends(tracker))}
            />
          )}
        </>
      )}
    </Sheet>
  );
});
