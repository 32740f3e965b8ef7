import translations, { type TextKey } from '@/i18n/translations';
import { Tabs } from './Tabs';

/** The tab titles by `source`. */
const tabTitles = {
  medicine: ['prompt_label_daily', 'weekly'],
  STATUSTABS: ['active', 'inActive'],
  VITALTABS: ['lifestyle', 'measurements'],
  caregivers: ['cargivers', 'dependents'],
} satisfies Record<string, [TextKey, TextKey]>;

interface SegmentedTabsProps {
  source: keyof typeof tabTitles;
  tabIndex: number;
  onTabPress: (index: number) => void;
  /** The number of entries behind each tab. Undefined and 0 aren't shown. */
  counts?: readonly (number | undefined)[];
  /** The number of requests waiting behind each tab. */
  news?: readonly (number | undefined)[];
}

/** A row of tabs for a page, with the titles of `source`. */
export function SegmentedTabs({ source, tabIndex, onTabPress, counts = [], news = [] }: SegmentedTabsProps) {
  const options = tabTitles[source].map((title, key) => ({
    key,
    label: translations[title],
    count: counts[key] || undefined,
    news: news[key],
  }));
  return <Tabs options={options} value={tabIndex} onChange={onTabPress} />;
}
