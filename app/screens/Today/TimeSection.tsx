import { compareStructural } from 'mobx';
import { observer } from 'mobx-react';
import { memo } from 'react';
import { View } from 'react-native';
import { Card } from '@/components/look/Card';
import type { IconName } from '@/components/look/Icon';
import type { ListScroll } from '@/components/look/ListScroll';
import { Section } from '@/components/lists/Section';
import { useTheme } from '@/components/look/theme';
import { reminderKey } from '@/domain/reminders/announced';
import type { DaySection, PartOfDay } from '@/domain/records/dayReminders';
import { clockText } from '@/i18n/clock';
import translations, { type TextKey } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { ReminderRow } from './ReminderRow';
import type { TodayDay } from './TodayDay';
import type { Ways } from './ways';

interface PartWords {
  name: TextKey;
  icon: IconName;
}

const parts: Record<PartOfDay, PartWords> = {
  Morning: { name: 'days_morning', icon: 'sunrise' },
  Noon: { name: 'days_noon', icon: 'sun' },
  Evening: { name: 'evening_hours', icon: 'sunset' },
  Night: { name: 'days_night', icon: 'moon' },
};
const afternoon: PartWords = { name: 'days_afternoon', icon: 'sun' };

/** What is stored as "Noon" lasts until six. */
const partOf = ({ day, title }: DaySection): PartWords | undefined =>
  day === 'Noon' && title.slice(11) >= '13:00' ? afternoon : day && parts[day];

interface TimeSectionProps {
  section: DaySection;
  day: TodayDay;
  ways: Ways;
  scroll: ListScroll;
}

const Reminders = observer(({ section, day, ways, scroll }: TimeSectionProps) => {
  const { space } = useTheme();
  const clock = clockText(section.title.slice(11));
  const part = partOf(section);
  const markAll = {
    text: translations.today_mark_all,
    label: `${translations.today_mark_all}: ${clock}`,
    onPress: () => void day.takeAll(section.title),
  };
  return (
    <View ref={scroll.sectionRef(section.title)} style={{ gap: space.cards }}>
      <Section
        title={part ? translations[part.name] : clock}
        note={part && clock}
        icon={part?.icon}
        action={day.takenTogether(section).length > 0 ? markAll : undefined}
      />
      <Card>
        {section.data.map((reminder) => {
          const key = reminderKey(reminder);
          return (
            <View key={key} ref={scroll.sectionRef(key)}>
              <ReminderRow
                reminder={reminder}
                isDone={day.isDone(reminder)}
                canSnooze={day.canSnooze(reminder)}
                hasCircle={day.canAnswer(reminder)}
                canOpen={ways.hasScreen(reminder)}
                showsPlan={day.showingPlan.has(key)}
                value={day.valueOf(reminder)}
                measured={day.measuredOf(reminder)}
                others={GlobalStore.otherDosesOf(reminder)}
                refill={day.refillOf(reminder)}
                day={day}
              />
            </View>
          );
        })}
      </Card>
    </View>
  );
});

/**
 * The reminders of one time. All of them are made anew with each log; only those that say something else are drawn
 * again, or a tick would come late on a long day.
 */
export const TimeSection = memo(Reminders, compareStructural);
