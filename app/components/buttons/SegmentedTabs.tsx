import translations, { type TextKey } from '@/i18n/translations';
import { Tabs } from './Tabs';

/** The pairs of views that several screens share, by the names they ask with. */
const pairs = {
  medicine: ['prompt_label_daily', 'weekly'],
  STATUSTABS: ['active', 'inActive'],
  VITALTABS: ['lifestyle', 'measurements'],
  caregivers: ['cargivers', 'dependents'],
} satisfies Record<string, [TextKey, TextKey]>;

interface SegmentedTabsProps {
  source: keyof typeof pairs;
  tabIndex: number;
  onTabPress: (index: number) => void;
  /** How much is behind each tab; nothing is said about none. */
  counts?: readonly (number | undefined)[];
  /** Requests that wait behind each tab. */
  news?: readonly (number | undefined)[];
}

export function SegmentedTabs({ source, tabIndex, onTabPress, counts = [], news = [] }: SegmentedTabsProps) {
  const options = pairs[source].map((title, key) => ({
    key,
    label: translations[title],
    count: counts[key] || undefined,
    news: news[key],
  }));
  return <Tabs options={options} value={tabIndex} onChange={onTabPress} />;
}
