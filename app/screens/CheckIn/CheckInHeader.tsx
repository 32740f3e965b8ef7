import { observer } from 'mobx-react';
import { useState } from 'react';
import { View } from 'react-native';
import { useIsNarrow } from '@/components/look/Flanked';
import { Header } from '@/components/pages/Header';
import { saveAndStay } from '@/components/checkIn/postCheckIn';
import { PlanChoice } from '@/components/choices/PlanChoice';
import { Question } from '@/components/sheets/Question';
import { AppText, HeaderText } from '@/components/look/texts';
import { themedStyles, type ColorName } from '@/components/look/theme';
import { displayName } from '@/domain/catalogues/displayName';
import type { PlanListEntry } from '@/domain/plans/planList';
import translations, { fill } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { streakText } from './streakText';

/** The header of the check-in: its title, its plan, and the streak. */
export const CheckInHeader = observer(function CheckInHeader({ actions }: { actions: React.ReactNode }) {
  const styles = useStyles();
  const { checkIn } = GlobalStore;
  const isNarrow = useIsNarrow();
  const isOthers = !GlobalStore.isOwnPlan(GlobalStore.planOfCheckIn(checkIn)?.key);
  // Grey is hard to read on the tinted header of another person's plan.
  const color = isOthers ? 'text' : undefined;
  return (
    <Header actions={actions} isOthers={isOthers}>
      <HeaderText type="screenTitle" aria-level={1} numberOfLines={isNarrow ? 2 : 1}>
        {checkIn.isEdit ? translations.checkin_edit : translations.checkin}
      </HeaderText>
      <View style={[styles.line, isNarrow && styles.wrapped]}>
        <CheckInPlanChoice isOthers={isOthers} />
        <Streak color={color} />
      </View>
    </Header>
  );
});

const nameOf = ({ name }: PlanListEntry) => displayName(name) || translations.default_plan_name;

/**
 * The choice of the check-in's plan. As entries can't move to another plan, the user has to save or clear
 * them first.
 */
const CheckInPlanChoice = observer(function CheckInPlanChoice({ isOthers }: { isOthers: boolean }) {
  const [planChange, setPlanChange] = useState<{ from: PlanListEntry; to: PlanListEntry } | null>(null);
  const { checkIn, responses } = GlobalStore;
  const plan = GlobalStore.planOfCheckIn(checkIn);
  if (!plan) return null;
  /** Changes the check-in's plan, or asks first if it has entries. */
  const handleChoose = (chosen: PlanListEntry) => {
    if (chosen.key === plan.key) return;
    if (checkIn.hasEntries) setPlanChange({ from: plan, to: chosen });
    else checkIn.setPlan(chosen.key);
  };
  const saveAndChangePlan = async () => {
    if (planChange && (await saveAndStay(checkIn, translations.checkin))) checkIn.setPlan(planChange.to.key);
  };
  const names = planChange && { open: nameOf(planChange.from), added: nameOf(planChange.to) };
  return (
    <>
      <PlanChoice
        name={nameOf(plan)}
        // A saved log can't move to another plan.
        plans={checkIn.isEdit ? [plan] : responses.planlist}
        chosen={plan}
        onChoose={handleChoose}
        isOthers={isOthers}
      />
      <Question
        isDanger
        visible={planChange !== null}
        title={translations.checkin}
        text={names ? fill(translations.checkin_other_plan, names) : undefined}
        other={{ text: translations.post_checkin_bnt, onPress: saveAndChangePlan }}
        yes={translations.checkin_clear_yes}
        onYes={() => planChange && checkIn.setPlan(planChange.to.key)}
        onClose={() => setPlanChange(null)}
      />
    </>
  );
});

const Streak = observer(function Streak({ color }: { color?: ColorName }) {
  const styles = useStyles();
  // On a narrow screen, the streak has its own line, without a dot before it.
  const isNarrow = useIsNarrow();
  const { currentStreak, unknownDayBefore, checkIn, showStreak } = GlobalStore;
  if (!showStreak || checkIn.isEdit || currentStreak.value < 2 || !GlobalStore.mayCheer()) return null;
  return (
    <AppText type="note" color={color} role="img" aria-label={streakText()} style={styles.streak}>
      {`${isNarrow ? '' : '· '}🔥 ${currentStreak.value}${unknownDayBefore ? '+' : ''}`}
    </AppText>
  );
});

const useStyles = themedStyles(({ space }) => ({
  line: { flexDirection: 'row', alignItems: 'center', columnGap: space.xs },
  wrapped: { flexWrap: 'wrap' },
  // A long plan name is shortened, not the streak.
  streak: { flexShrink: 0 },
}));
