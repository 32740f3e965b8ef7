import { observer } from 'mobx-react';
import { View } from 'react-native';
import type { ItemLine } from '@/domain/checkIn/itemLines';
import { Chip } from '@/components/buttons/Chip';
import { LastValueChip } from '@/components/buttons/LastValueChip';
import { RatingScale } from '@/components/buttons/RatingScale';
import { severityWords } from '@/components/buttons/scaleWords';
import { AppText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { displayName } from '@/domain/catalogues/displayName';
import { dayOf } from '@/domain/basics/dates';
import { severityTone } from '@/domain/basics/severity';
import { notFelt } from '@/domain/logKinds/symptom';
import translations from '@/i18n/translations';
import GlobalStore from '@/store/GlobalStore';
import type { SymptomStep } from './SymptomStep';

interface SeverityInputProps {
  step: SymptomStep;
  line: ItemLine;
}

/** The input for a symptom's severity, with buttons for "Not felt" and for the last severity. */
export const SeverityInput = observer(({ step, line }: SeverityInputProps) => {
  const styles = useStyles();
  const { scale, symptom_start } = step.entries[line.place];
  const isFelt = scale !== notFelt;
  // null means that the symptom was ticked, but not rated.
  const strength = isFelt ? scale || null : 0;
  const tone = strength ? severityTone(strength) : undefined;
  const last = step.checkIn.isEdit ? undefined : step.findLastLogged(line)?.scale;
  const rate = (next: number) => step.rate(line, next);
  const isFromEarlierDay = dayOf(symptom_start) < GlobalStore.today;
  const label = `${translations.severity}: ${displayName(line.name)}`;
  return (
    <View>
      <View style={styles.head}>
        <View aria-live="polite" style={[styles.figure, strength === null && styles.question]}>
          {strength === null ? (
            <AppText type="note" style={styles.words}>
              {translations[isFromEarlierDay ? 'today_asked_symptom' : 'today_ask_symptom']}
            </AppText>
          ) : (
            <>
              <AppText type="figure" color={tone}>
                {strength}
              </AppText>
              <AppText type="note">/ 10</AppText>
            </>
          )}
        </View>
        {last !== undefined && Number(last) !== scale && (
          <LastValueChip value={String(last)} onPress={() => step.repeatLastSeverity(line)} />
        )}
        <Chip label={translations.none_felt} selected={!isFelt} onPress={() => step.toggleNotFelt(line)} />
      </View>
      <RatingScale
        label={label}
        lessLabel={translations.symptom_less}
        moreLabel={translations.symptom_more}
        value={strength}
        onChange={rate}
        color={tone}
        words={severityWords()}
      />
    </View>
  );
});

const useStyles = themedStyles(({ space, type }) => ({
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.s },
  figure: {
    minHeight: type.figure.lineHeight,
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'baseline',
    gap: space.xs,
  },
  // Room for two lines, so that nothing moves when the answer replaces the question.
  question: { flexBasis: 100, alignItems: 'center' },
  words: { flex: 1 },
}));
