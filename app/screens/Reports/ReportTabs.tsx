/*
 * Offers the timeline and the charts as two tabs; the choice is kept in `view`, so whatever
 * observes `view.tab` switches along with it.
 */
import { observer } from 'mobx-react';
import { View } from 'react-native';
import { Tabs } from '@/components/buttons/Tabs';
import { themedStyles } from '@/components/look/theme';
import translations from '@/i18n/translations';
import type { ReportView } from './ReportView';

/** Switches between the timeline and the charts. */
export const ReportTabs = observer(({ view }: { view: ReportView }) => {
  // The option keys must be the values of `view.tab`, as `showTab` stores the pressed key
  // unchanged.
  const styles = useStyles();
  return (
    <View style={styles.tabs}>
      <Tabs
        label={translations.reports}
        options={[
          { key: 'timeline', label: translations.timeline },
          { key: 'charts', label: translations.charts },
        ]}
        value={view.tab}
        onChange={view.showTab}
      />
    </View>
  );
});

const useStyles = themedStyles(({ space }) => ({
  tabs: { paddingHorizontal: space.l, paddingBottom: space.s },
}));
