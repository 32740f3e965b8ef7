import { useNavigation } from '@react-navigation/native';
import { reaction } from 'mobx';
import { observer } from 'mobx-react';
import { Component, useState } from 'react';
import { View } from 'react-native';
import type { InfoOptions } from '@/components/choices/InfoSheet';
import type { Navigation } from '@/components/pages/navigation';
import { Button, IconButton } from '@/components/buttons/Button';
import { Card } from '@/components/look/Card';
import { CategoryTile } from '@/components/pictures/CategoryPicture';
import { EntryTime } from '@/components/checkIn/EntryTime';
import { StepFrame } from '@/components/checkIn/StepFrame';
import type { TrackerStepProps } from '@/components/checkIn/TrackerStep';
import { DateTimeSheet } from '@/components/times/DateTimeSheet';
import { EmptyState } from '@/components/lists/EmptyState';
import { ChipGroup } from '@/components/planItem/FactorChips';
import { Hint } from '@/components/lists/Hint';
import { useIsNarrow } from '@/components/look/Flanked';
import { Icon } from '@/components/look/Icon';
import { Press } from '@/components/buttons/Press';
import { SearchBar } from '@/components/fields/SearchBar';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { dayOf, parseTime, timeText } from '@/domain/basics/dates';
import translations, { fill } from '@/i18n/translations';
import { FirstDayButton } from '@/screens/Cycle/FirstDayButton';
import GlobalStore from '@/store/GlobalStore';
import { FactorStep, type FactorCard } from './FactorStep';

const info: InfoOptions = { topic: 'factor', setting: 'info_pop_factors', isDelayed: true };

/** The check-in screen of factors. */
class Factors extends Component<TrackerStepProps> {
  step = new FactorStep(this.props.route.params);
  private stopReaction?: () => void;

  componentDidMount() {
    const { step } = this;
    this.stopReaction = reaction(
      () => step.catalogue,
      (_, catalogueBefore) => step.removeDisabledFactors(catalogueBefore),
    );
  }

  componentWillUnmount() {
    this.stopReaction?.();
  }

  render() {
    return <FactorsPage step={this.step} />;
  }
}
export default observer(Factors);

interface StepProps {
  step: FactorStep;
}

const FactorsPage = observer(({ step }: StepProps) => {
  const navigation = useNavigation<Navigation>();
  const [isTimeSheetOpen, setTimeSheetOpen] = useState(false);
  const { cards, text } = step;
  const openCategories = () => navigation.navigate('Categories');
  return (
    <StepFrame
      step={step}
      info={info}
      menu={[
        { icon: 'clock', text: translations.checkin_one_time, onPress: () => setTimeSheetOpen(true) },
        { icon: 'list', text: translations.factor_categories1, onPress: openCategories },
      ]}
    >
      <SearchBar
        value={text}
        placeHolder={translations.search_factor}
        onChangeText={(newText) => step.search(newText)}
        found={cards.reduce((count, { factors }) => count + factors.length, 0)}
      />
      {GlobalStore.lbl_factors_1 && !text && (
        <Hint
          text={translations.factors_header}
          onClose={() => void GlobalStore.updateEnableModule('lbl_factors_1', false)}
        />
      )}
      {cards.map((card) => (
        <CategoryCard key={card.id} step={step} card={card} />
      ))}
      {cards.length > 0 || !text.trim() ? (
        <Button kind="quiet" text={translations.view_more_category} onPress={openCategories} />
      ) : (
        <EmptyState
          icon="search"
          title={translations.placeholder_factor_title}
          subTitle={translations.placeholder_factor_subtitle}
          btnText={translations.placeholder_factor_btn}
          btnPress={openCategories}
        />
      )}
      <DateTimeSheet
        showButton
        showInfo
        visible={isTimeSheetOpen}
        close={() => setTimeSheetOpen(false)}
        onComplete={(time) => {
          setTimeSheetOpen(false);
          GlobalStore.setlastCheckInDate(timeText(time));
          step.setTimeForAll(timeText(time));
        }}
        text={translations.factor_time}
        date={parseTime(GlobalStore.timeForAll(step.now))}
        maximumDate={new Date()}
      />
    </StepFrame>
  );
});

const CategoryCard = observer(({ step, card }: StepProps & { card: FactorCard }) => {
  const styles = useStyles();
  const navigation = useNavigation<Navigation>();
  const { id, title, icon, factors, canEdit } = card;
  const openScreen = (screen: 'EditCategory' | 'AddEditFactors') => () =>
    navigation.navigate(screen, { category_id: id });
  const isNarrow = useIsNarrow();
  const name = (
    <AppText type="section" style={[styles.name, isNarrow && styles.below]}>
      {title}
    </AppText>
  );
  return (
    <Card padded>
      <View style={styles.head}>
        <View role="heading" aria-level={2} aria-label={title} style={styles.heading}>
          <Press
            aria-label={canEdit ? `${title}, ${translations.factor_category_edit}` : title}
            disabled={!canEdit}
            onPress={openScreen('EditCategory')}
            style={[styles.title, isNarrow && styles.wrapped]}
          >
            <CategoryTile icon={icon} size={36} />
            {!isNarrow && name}
            {canEdit && <Icon name="edit" size={16} color="label" />}
            {isNarrow && name}
          </Press>
        </View>
        {canEdit && (
          <IconButton
            icon="plus"
            on="bare"
            color="link"
            label={fill(translations.factor_add_named, { name: title })}
            onPress={openScreen('AddEditFactors')}
          />
        )}
      </View>
      <ChipGroup
        label={title}
        tracker="factors"
        factors={factors}
        showsAll={!!step.text}
        isChosen={(factor) => step.isChosen(factor)}
        onPress={(factor) => step.toggle(factor)}
      >
        {step.hasTime(card) && (
          <EntryTime as="word" start={step.timeOfCategory(id)} onChange={(time) => step.setTime(id, time)} />
        )}
      </ChipGroup>
      <FirstDayButton
        planId={step.planId}
        day={dayOf(step.timeOfCategory(id))}
        factors={factors.filter((factor) => step.isChosen(factor))}
      />
    </Card>
  );
});

const useStyles = themedStyles(({ size, space }) => ({
  // The card already has enough space around the title.
  head: { flexDirection: 'row', alignItems: 'center', marginVertical: -space.xs },
  heading: { flex: 1 },
  title: { minHeight: size.touch, flexDirection: 'row', alignItems: 'center', gap: space.m },
  // Long words break instead of pushing the pencil out of the card.
  name: { flexShrink: 1, minWidth: 0 },
  wrapped: { flexWrap: 'wrap', rowGap: space.xs },
  below: { flexBasis: '100%' },
}));
