import { observer } from 'mobx-react';
import { useState } from 'react';
import { View } from 'react-native';
import { Question } from '@/components/checkIn/Question';
import { Header } from '@/components/Header';
import { Icon } from '@/components/Icon';
import { PlanPicker } from '@/components/PlanPicker';
import { Press } from '@/components/Press';
import { AppText, HeaderText } from '@/components/texts';
import { themedStyles } from '@/components/theme';
import { displayName } from '@/domain/displayName';
import type { PlanListEntry } from '@/domain/plans/planList';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';

/** What the screen is, which plan the check-in is for, and how many days in a row there was one. */
export const CheckInHeader = observer(function CheckInHeader({ actions }: { actions: React.ReactNode }) {
  const styles = useStyles();
  const { checkIn } = GlobalStore;
  return (
    <Header actions={actions}>
      <HeaderText type="screenTitle" aria-level={1} numberOfLines={1}>
        {checkIn.isEdit ? translations.checkin_edit : translations.checkin}
      </HeaderText>
      <View style={styles.line}>
        <PlanChoice />
        <Streak />
      </View>
    </Header>
  );
});

/** The plan's name; with several plans it opens the choice. */
const PlanChoice = observer(function PlanChoice() {
  const styles = useStyles();
  const [isOpen, setOpen] = useState(false);
  const [asksFor, setAsksFor] = useState<PlanListEntry | null>(null);
  const { checkIn, responses } = GlobalStore;
  const plan = GlobalStore.planOfCheckIn(checkIn);
  if (!plan) return null;
  const name = displayName(plan.name) || translations.default_plan_name;
  const text = (
    <AppText type="note" numberOfLines={1} style={styles.name}>
      {name}
    </AppText>
  );
  // A saved log stays with its plan.
  if (responses.planlist.length < 2 || checkIn.isEdit) return text;
  const choose = (chosen: PlanListEntry) => {
    setOpen(false);
    if (chosen.key === plan.key) return;
    if (checkIn.hasEntries) setAsksFor(chosen);
    else checkIn.setPlan(chosen.key);
  };
  return (
    <>
      <Press
        aria-label={`${name}. ${translations.SELECTCAREPLAN}`}
        hitSlop={12}
        onPress={() => setOpen(true)}
        style={styles.plan}
      >
        {text}
        <Icon name="down" size={14} color="label" />
      </Press>
      <PlanPicker
        visible={isOpen}
        close={() => setOpen(false)}
        data={responses.planlist}
        selectedPlan={plan}
        onValueChange={choose}
      />
      <Question
        isDanger
        visible={asksFor !== null}
        title={displayName(asksFor?.name)}
        text={translations.journalMessage_3}
        onYes={() => asksFor && checkIn.setPlan(asksFor.key)}
        onClose={() => setAsksFor(null)}
      />
    </>
  );
});

const Streak = observer(() => {
  const { currentStreak, checkIn } = GlobalStore;
  if (checkIn.isEdit || currentStreak.value < 2) return null;
  return (
    <AppText type="note" aria-label={`${currentStreak.value} ${translations.day_streak}`}>
      {`· 🔥 ${currentStreak.value}`}
    </AppText>
  );
});

const useStyles = themedStyles(({ space }) => ({
  line: { flexDirection: 'row', alignItems: 'center', columnGap: space.xs },
  plan: { flexDirection: 'row', alignItems: 'center', gap: 2, flexShrink: 1 },
  name: { flexShrink: 1 },
}));
