import { observer } from 'mobx-react';
import { useState } from 'react';
import { View } from 'react-native';
import { Card } from '@/components/look/Card';
import { EntryFactors } from '@/components/checkIn/EntryFactors';
import { EntryNotes } from '@/components/checkIn/EntryNotes';
import { ChipRow, Chip } from '@/components/buttons/Chip';
import { NumberField } from '@/components/fields/NumberField';
import { HeaderText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { showToast } from '@/components/sheets/Toast';
import { noMovement, stoolFactorCategory, stoolSizeName, urineFactorCategory } from '@/domain/logKinds/stool';
import type { Factor } from '@/domain/records/records';
import { stoolColors } from '@/domain/basics/sharedConstants';
import translations from '@/i18n/translations';
import { ColorChoice } from './ColorChoice';
import { FormChoice } from './FormChoice';
import type { StoolStep } from './StoolStep';
import { StoolTimeCard } from './StoolTimeCard';

interface StoolFormProps {
  step: StoolStep;
  place: number;
}

/** The fields of one entry. Only the stool type is required; urine and notes are shown on request. */
export const StoolForm = observer(function StoolForm({ step, place }: StoolFormProps) {
  const styles = useStyles();
  const { s_type, quant, color, urine_quant, notes, factors } = step.entries[place];
  const hasUrine =
    urine_quant !== '' || factors?.some(({ category_id }) => category_id === urineFactorCategory);
  const [showsUrine, setShowsUrine] = useState(hasUrine ?? false);
  const [showsNotes, setShowsNotes] = useState(Boolean(notes));
  const offersUrine = !showsUrine;
  // Notes need a stool type, as there is no entry without one.
  const offersNotes = !showsNotes && s_type > 0;

  const toggleFactor = (factor: Factor) => {
    if (s_type > 0 || step.hasFactor(place, factor)) return step.toggleFactor(place, factor);
    const isStool = factor.category_id === stoolFactorCategory;
    const [title, hint] = isStool
      ? [translations.stool_tracker_txt, translations.stool_tracker_txt_1]
      : [translations.stooltracker_txt, translations.stooltracker_txt1];
    showToast(`${title}. ${hint}`, { kind: 'info' });
  };
  const factorProps = { step, place, onPress: toggleFactor };
  return (
    <>
      <Card>
        <View style={styles.form}>
          <FormChoice
            value={s_type}
            color={(stoolColors[color - 1] ?? stoolColors[0]).colorcode}
            onPress={(form) => step.chooseForm(place, form)}
          />
          {s_type !== noMovement && (
            <View style={styles.inset}>
              <HeaderText>{translations.stool_size}</HeaderText>
              <ChipRow
                wrap
                label={translations.stool_size}
                options={[1, 2, 3].map((key) => ({ key, label: stoolSizeName(key) }))}
                value={quant}
                onPress={(size) => step.change(place, { quant: size })}
              />
              <HeaderText style={styles.second}>{translations.stool_color}</HeaderText>
              <ColorChoice value={color} onPress={(next) => step.change(place, { color: next })} />
            </View>
          )}
        </View>
      </Card>
      <StoolTimeCard step={step} place={place} />
      <Card padded>
        <EntryFactors groupId={stoolFactorCategory} title={translations.stool_what_with} {...factorProps} />
      </Card>
      {showsUrine && (
        <Card padded>
          <NumberField
            label={translations.urine_amount}
            value={String(urine_quant ?? '')}
            onChange={(amount) => step.setUrine(place, amount)}
            limits={[0, 10_000]}
          />
          <EntryFactors groupId={urineFactorCategory} title={translations.urine_what_with} {...factorProps} />
        </Card>
      )}
      {showsNotes && (
        <Card padded>
          <EntryNotes
            value={notes}
            placeholder={translations.stool_notes}
            onChange={(text) => step.change(place, { notes: text })}
          />
        </Card>
      )}
      {(offersUrine || offersNotes) && (
        <View style={styles.more}>
          {offersUrine && (
            <Chip
              role="button"
              emoji="💧"
              label={translations.stool_add_urine}
              onPress={() => setShowsUrine(true)}
            />
          )}
          {offersNotes && (
            <Chip
              role="button"
              emoji="✏️"
              label={translations.stool_add_notes}
              onPress={() => setShowsNotes(true)}
            />
          )}
        </View>
      )}
    </>
  );
});

const useStyles = themedStyles(({ space }) => ({
  form: { paddingTop: space.xs, paddingBottom: space.m },
  inset: { paddingHorizontal: space.l, paddingTop: space.s, gap: space.xs },
  second: { marginTop: space.s },
  more: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.s },
}));
