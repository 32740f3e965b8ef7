import { observer } from 'mobx-react';
import { useState } from 'react';
import { View } from 'react-native';
import { useIsNarrow } from '@/components/look/Flanked';
import { Header } from '@/components/pages/Header';
import { saveHere } from '@/components/checkIn/postCheckIn';
import { PlanChoice } from '@/components/choices/PlanChoice';
import { Question } from '@/components/sheets/Question';
import { AppText, HeaderText } from '@/components/look/texts';
import { themedStyles, type ColorName } from '@/components/look/theme';
import { displayName } from '@/domain/catalogues/displayName';
import type { PlanListEntry } from '@/domain/plans/planList';
import translations, { fill } from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import { streakText } from './streakText';

/** What the screen is, which plan the check-in is for, and how many days in a row there was one. */
export const CheckInHeader = observer(function CheckInHeader({ actions }: { actions: React.ReactNode }) {
  const styles = useStyles();
  const { checkIn } = GlobalStore;
  const isNarrow = useIsNarrow();
  const isOthers = !GlobalStore.isOwnPlan(GlobalStore.planOfCheckIn(checkIn)?.key);
  // Grey is hard to read on the tinted band.
  const color = isOthers ? 'text' : undefined;
  return (
    <Header actions={actions} isOthers={isOthers}>
      <HeaderText type="screenTitle" aria-level={1} numberOfLines={isNarrow ? 2 : 1}>
        {checkIn.isEdit ? translations.checkin_edit : translations.checkin}
      </HeaderText>
      <View style={[styles.line, isNarrow && styles.wrapped]}>
        <PlanOfCheckIn isOthers={isOthers} />
        <Streak color={color} />
      </View>
    </Header>
  );
});

const nameOf = ({ name }: PlanListEntry) => displayName(name) || translations.default_plan_name;

/** Another plan's check-in is another one: what was entered in this one is saved first, or cleared. */
const PlanOfCheckIn = observer(function PlanOfCheckIn({ isOthers }: { isOthers: boolean }) {
  const [turning, setTurning] = useState<{ from: PlanListEntry; to: PlanListEntry } | null>(null);
  const { checkIn, responses } = GlobalStore;
  const plan = GlobalStore.planOfCheckIn(checkIn);
  if (!plan) return null;
  const choose = (chosen: PlanListEntry) => {
    if (chosen.key === plan.key) return;
    if (checkIn.hasEntries) setTurning({ from: plan, to: chosen });
    else checkIn.setPlan(chosen.key);
  };
  const saveFirst = async () => {
    if (turning && (await saveHere(checkIn, translations.checkin))) checkIn.setPlan(turning.to.key);
  };
  const names = turning && { open: nameOf(turning.from), added: nameOf(turning.to) };
  return (
    <>
      <PlanChoice
        name={nameOf(plan)}
        // A saved log stays with its plan.
        plans={checkIn.isEdit ? [plan] : responses.planlist}
        chosen={plan}
        onChoose={choose}
        isOthers={isOthers}
      />
      <Question
        isDanger
        visible={turning !== null}
        title={translations.checkin}
        text={names ? fill(translations.checkin_other_plan, names) : undefined}
        other={{ text: translations.post_checkin_bnt, onPress: saveFirst }}
        yes={translations.checkin_clear_yes}
        onYes={() => turning && checkIn.setPlan(turning.to.key)}
        onClose={() => setTurning(null)}
      />
    </>
  );
});

const Streak = observer(function Streak({ color }: { color?: ColorName }) {
  const styles = useStyles();
  // There it has a line of its own.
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
  // A long plan name is cut, not this.
  streak: { flexShrink: 0 },
}));
