import { observer } from 'mobx-react';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { ListScroll } from '@/components/look/ListScroll';
import type { ScreenProps } from '@/components/pages/navigation';
import { Screen } from '@/components/pages/Screen';
import translations from '@/i18n/translations';
import { ChoiceCard } from './ChoiceRow';
import { customizationChoices } from './choices';

const { app, today, checkIn, reports } = customizationChoices;

/** The page to customize how the app opens and how it shows entries. */
export default observer(function CustomizationSettings({ route }: ScreenProps<'CustomizationSettings'>) {
  const [scroll] = useState(() => new ListScroll());
  const isToday = route.params?.isToday;
  useEffect(() => {
    if (!isToday) return;
    // Wait until the page has rendered and the user has seen where they are.
    const timer = setTimeout(() => void scroll.scrollToSection('today'), 1000);
    return () => clearTimeout(timer);
  }, [isToday, scroll]);
  return (
    <Screen back title={translations.customization} listRef={scroll.listRef} onScroll={scroll.onScroll}>
      <ChoiceCard choices={app} />
      <View ref={scroll.sectionRef('today')} style={{ gap: 10 }}>
        <ChoiceCard title={translations.today} choices={today} />
      </View>
      <ChoiceCard title={translations.checkin} choices={checkIn} />
      <ChoiceCard title={translations.reports} choices={reports} />
    </Screen>
  );
});
