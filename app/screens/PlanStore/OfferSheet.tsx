/*
 * Draws the sheet for one plan from the state of an OfferDetails and keeps none of its own. Until
 * planId is set, the body describes the plan, and the area for actions offers to start it or asks
 * about another copy. Once it is set, both switch together: the body reports the success, and the
 * button opens the new plan. Taps call methods of the details, whose observable changes redraw the
 * observers here.
 */
import { observer } from 'mobx-react';
import { ScrollView, Text, View } from 'react-native';
import { Avatar } from '@/components/pictures/Avatar';
import { Button, IconButton } from '@/components/buttons/Button';
import { PlanPersonRow } from '@/components/choices/PlanPersonRow';
import { FormerPlanHint } from '@/components/choices/FormerPlanHint';
import { PlanPicture } from '@/components/pictures/PlanPicture';
import { Answers } from '@/components/sheets/Question';
import { Section } from '@/components/lists/Section';
import { Sheet } from '@/components/sheets/Sheet';
import { SkeletonShape, Skeleton } from '@/components/look/Skeleton';
import { AppText, HeaderText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { displayName } from '@/domain/catalogues/displayName';
import type { StorePlan } from '@/domain/records/catalogueRecords';
import translations, { fill } from '@/i18n/translations';
import { dayTitle } from '@/screens/Lessons/LessonRow';
import { OfferRow } from './OfferRow';
import type { OfferDetails } from './OfferDetails';

/**
 * The sheet with a plan of the store: its description, its lessons, similar plans, and the button that
 * starts it.
 */
export const OfferSheet = observer(({ details }: { details: OfferDetails }) => {
  const { offer, isOpen, planId, name } = details;
  // There is no offer before the first call of show(). Closing keeps the last one, so from then on
  // the sheet stays mounted and isOpen alone decides whether it is visible.
  if (!offer) return null;
  return (
    <Sheet
      visible={isOpen}
      onClose={details.close}
      label={name}
      flush
      scroll={false}
      action={<OfferActions details={details} />}
    >
      {planId === null ? (
        // The key scrolls back to the top if another plan is shown.
        <OfferDescription key={offer.id} offer={offer} details={details} />
      ) : (
        <StartedMessage name={name} isDefault={details.isDefault} onBack={details.keepFormerPlan} />
      )}
    </Sheet>
  );
});

const OfferActions = observer(({ details }: { details: OfferDetails }) => {
  const styles = useStyles();
  // Comes first because a started plan leaves nothing to choose or confirm. The label depends on
  // the same hasLessons that openStartedPlan() passes on when it navigates to the plan.
  if (details.planId !== null) {
    const text = details.hasLessons ? translations.store_to_lessons : translations.store_to_plan;
    return <Button text={text} onPress={details.openStartedPlan} />;
  }
  // Set by startOrAsk() when the offer's purchase_id isn't 0: with 12 it asks, with 0 it starts
  // directly. Both answers clear it, which brings back the start button below.
  if (details.isAskingToCopy) {
    return (
      <>
        <AppText type="body" style={{ textAlign: 'center' }}>
          {translations.already_started_make_another_copy}
        </AppText>
        <Answers
          no={translations.cancel}
          yes={translations.store_copy}
          onNo={details.cancelCopy}
          onYes={details.start}
        />
      </>
    );
  }
  // show() resets the chosen person to null, the user, so a choice made for one plan doesn't carry
  // over to the next. While the button is busy, close() does nothing, and the sheet stays until
  // the result is known.
  return (
    <>
      <View style={styles.person}>
        <PlanPersonRow chosen={details.dependentId} onChoose={details.setDependent} />
      </View>
      <Button text={translations.store_start} busy={details.isStarting} onPress={details.startOrAsk} />
    </>
  );
});

interface StartedMessageProps {
  name: string;
  isDefault: boolean;
  /**
   * Takes the name of the former plan, not its id, because keepFormerPlan() puts it into a toast.
   */
  onBack: (former: string) => void;
}

/**
 * Needs no observer, as its parent reads the observables and passes plain values. If the plan is
 * for somebody else, isDefault is false and the text says that it was added beside the current
 * one. The emoji is hidden from screen readers and doesn't grow with the phone's font size, so it
 * keeps to its fixed line height.
 */
function StartedMessage({ name, isDefault, onBack }: StartedMessageProps) {
  const styles = useStyles();
  return (
    <View aria-live="polite" style={styles.started}>
      <Text aria-hidden allowFontScaling={false} style={styles.emoji}>
        🎉
      </Text>
      <HeaderText type="sheetTitle" style={styles.centred}>
        {translations.store_started_title}
      </HeaderText>
      <AppText type="body" style={styles.centred}>
        {fill(isDefault ? translations.store_started_message : translations.store_started_beside, { name })}
      </AppText>
      <FormerPlanHint onBack={onBack} />
    </View>
  );
}

/**
 * Tapping a similar plan calls show() on the same details, so the sheet changes its content in
 * place instead of opening a second one.
 */
const OfferDescription = observer(({ offer, details }: { offer: StorePlan; details: OfferDetails }) => {
  const styles = useStyles();
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <PlanPicture picture={offer.img} style={styles.picture} />
      <View style={styles.title}>
        <HeaderText type="screenTitle" style={styles.name}>
          {displayName(offer.name)}
        </HeaderText>
        <IconButton icon="share" on="tint" label={translations.store_share} onPress={details.shareLink} />
      </View>
      {offer.user && (
        <View style={styles.author}>
          <Avatar picture={offer.user_img} userId={offer.id} userName={offer.user} size={32} />
          <AppText type="note" numberOfLines={1} style={styles.name}>
            {offer.user}
          </AppText>
        </View>
      )}
      {!!offer.desc && <AppText type="body">{displayName(offer.desc)}</AppText>}
      <LessonPreview details={details} />
      {details.similarOffers.length > 0 && (
        <>
          <Section title={translations.store_similar} />
          <OfferRow offers={details.similarOffers} onPress={details.show} />
        </>
      )}
    </ScrollView>
  );
});

const LessonPreview = observer(({ details: { lessons } }: { details: OfferDetails }) => {
  const styles = useStyles();
  // Null means that the lessons are still loading. A failed request gives an empty list instead,
  // so the skeleton doesn't stay forever.
  if (!lessons) {
    return (
      <Skeleton>
        <View style={styles.waiting}>
          <SkeletonShape width="40%" />
          <SkeletonShape />
          <SkeletonShape width="80%" />
        </View>
      </Skeleton>
    );
  }
  if (lessons.length === 0) return null;
  // The days are counted by place in the list, not read from the lesson: the first has place 0 and
  // gets dayTitle(1), the third gets dayTitle(3).
  return (
    <>
      <Section title={translations.store_lessons} />
      <View style={styles.lessons}>
        {lessons.map(({ id, lesson_name }, place) => (
          <View key={id} style={styles.lesson}>
            <AppText type="strongNote" color="link" style={styles.day}>
              {dayTitle(place + 1)}
            </AppText>
            <AppText style={styles.name}>{displayName(lesson_name)}</AppText>
          </View>
        ))}
      </View>
    </>
  );
});

/**
 * The flex of "name" gives a text the width that its neighbours leave, so a long one wraps or is
 * cut off instead of pushing the share button out. The minimum width of "day" lines up the lesson
 * names as long as the day titles fit into it.
 */
const useStyles = themedStyles(({ radius, space }) => ({
  content: { paddingHorizontal: space.l, paddingBottom: space.l, gap: space.m },
  picture: { width: '100%', height: 180, borderRadius: radius.card },
  title: { flexDirection: 'row', alignItems: 'flex-start', gap: space.s },
  name: { flex: 1 },
  author: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  lessons: { gap: space.s, paddingHorizontal: space.xs },
  lesson: { flexDirection: 'row', gap: space.m },
  day: { minWidth: 52, lineHeight: 20 },
  waiting: { gap: space.m, paddingVertical: space.s },
  // The row has a padding of its own.
  person: { marginHorizontal: -space.l },
  started: { alignItems: 'center', gap: space.s, padding: space.xl },
  emoji: { fontSize: 56, lineHeight: 72 },
  centred: { textAlign: 'center' },
}));
