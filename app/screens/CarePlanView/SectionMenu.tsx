import { observer } from 'mobx-react';
import { Row } from '@/components/lists/Row';
import { Sheet } from '@/components/sheets/Sheet';
import translations from '@/i18n/translations';
import type { PlanPage } from './PlanPage';

/** What can be done with a section of the plan's page. */
export const SectionMenu = observer(({ page }: { page: PlanPage }) => {
  const tracker = page.menuOf;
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
            <Row icon="plus" name={translations.add} onPress={() => page.fromMenu(() => page.add(tracker))} />
          )}
          <Row icon="sort" name={translations.sort} onPress={() => page.fromMenu(() => page.sort(tracker))} />
          {page.hasLogs(tracker) && (
            <Row
              icon="list"
              name={translations.timeline}
              onPress={() => page.fromMenu(() => page.showLogs(tracker))}
            />
          )}
          {page.hasCharts(tracker) && (
            <Row
              icon="chart"
              name={translations.charts}
              onPress={() => page.fromMenu(() => page.showCharts(tracker))}
            />
          )}
          {page.hasInsights(tracker) && (
            <Row
              icon="bulb"
              name={translations.insight}
              onPress={() => page.fromMenu(() => page.showInsights(tracker))}
            />
          )}
          {page.hasTrends(tracker) && (
            <Row
              icon="trend"
              name={translations.trends1}
              onPress={() => page.fromMenu(() => page.showTrends(tracker))}
            />
          )}
        </>
      )}
    </Sheet>
  );
});
