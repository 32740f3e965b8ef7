import { compareStructural } from 'mobx';
import { observer } from 'mobx-react';
import { memo } from 'react';
import { View } from 'react-native';
import { Card } from '@/components/look/Card';
import type { IconName } from '@/components/look/Icon';
import type { ListScroll } from '@/components/look/ListScroll';
import { Section } from '@/components/lists/Section';
import { useTheme } from '@/components/look/theme';
import { reminderKey } from '@/domain/reminders/reminderState';
import type { DaySection, PartOfDay } from '@/domain/records/dayReminders';
import { clockText } from '@/i18n/clock';
import translations, { type TextKey } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { ReminderRow } from './ReminderRow';
import type { TodayModel } from './TodayModel';
import type { AvailableScreens } from './AvailableScreens';

interface PartOfDayLabel {
  name: TextKey;
  icon: IconName;
}

const partOfDayLabels: Record<PartOfDay, PartOfDayLabel> = {
  Morning: { name: 'days_morning', icon: 'sunrise' },
  Noon: { name: 'days_noon', icon: 'sun' },
  Evening: { name: 'evening_hours', icon: 'sunset' },
  Night: { name: 'days_night', icon: 'moon' },
};
const afternoonLabel: PartOfDayLabel = { name: 'days_afternoon', icon: 'sun' };
/** In some languages, `days_night` means "at bedtime": wrong for a pill that is taken before the early shift. */
const earlyLabel: PartOfDayLabel = { name: 'night_hours', icon: 'moon' };

/**
 * Returns the part of the day that begins with this section; undefined if none does. "Noon" is stored
 * for all hours until 6 PM. From 1 PM on, it is shown as "Afternoon".
 */
function findLabel({ day, title }: DaySection): PartOfDayLabel | undefined {
  const clock = title.slice(11);
  if (day === 'Noon' && clock >= '13:00') return afternoonLabel;
  if (day === 'Night' && clock < '06:00') return earlyLabel;
  return day && partOfDayLabels[day];
}

interface TimeSectionProps {
  section: DaySection;
  model: TodayModel;
  screens: AvailableScreens;
  scroll: ListScroll;
}

const TimeSectionContent = observer(({ section, model, screens, scroll }: TimeSectionProps) => {
  const { space } = useTheme();
  const clock = clockText(section.title.slice(11));
  const label = findLabel(section);
  const tickAllAction = {
    text: translations.today_mark_all,
    label: `${translations.today_mark_all}: ${clock}`,
    onPress: () => void model.tickAll(section.title),
  };
  return (
    <View ref={scroll.sectionRef(section.title)} style={{ gap: space.cards }}>
      <Section
        title={label ? translations[label.name] : clock}
        note={label && clock}
        icon={label?.icon}
        action={model.findBatch(section).length > 0 ? tickAllAction : undefined}
      />
      <Card>
        {section.data.map((reminder) => {
          const key = reminderKey(reminder);
          return (
            <View key={key} ref={scroll.sectionRef(key)}>
              <ReminderRow
                reminder={reminder}
                isDone={model.isDone(reminder)}
                canSnooze={model.canSnooze(reminder)}
                hasCircle={model.canAnswer(reminder)}
                canOpen={screens.hasReminderScreen(reminder)}
                showsPlan={model.keysShowingPlan.has(key)}
                value={model.getLoggedValue(reminder)}
                otherPlanValue={model.getOtherPlanValue(reminder)}
                others={GlobalStore.otherDosesOf(reminder)}
                refill={model.getRefillText(reminder)}
                model={model}
              />
            </View>
          );
        })}
      </Card>
    </View>
  );
});

/** The reminders of one time. Compares by value for the same reason as `ReminderRow`. */
export const TimeSection = memo(TimeSectionContent, compareStructural);
