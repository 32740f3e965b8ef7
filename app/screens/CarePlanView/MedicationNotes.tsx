import { observer } from 'mobx-react';
import { useState } from 'react';
import { View } from 'react-native';
import { Accordion } from '@/components/lists/Accordion';
import { ChipRow } from '@/components/buttons/Chip';
import { Row } from '@/components/lists/Row';
import { MedicationWarning } from '@/components/planItem/MedicationWarning';
import { Sheet } from '@/components/sheets/Sheet';
import { AppText, HeaderText } from '@/components/look/texts';
import { themedStyles } from '@/components/look/theme';
import { displayName } from '@/domain/catalogues/displayName';
import type { PlanView } from '@/domain/plans/planView';
import type { PlanInteraction } from '@/domain/records/records';
import { numberText } from '@/i18n/numbers';
import { plural } from '@/i18n/plural';
import { joinWithCommas } from '@/i18n/punctuation';
import translations, { fill } from '@/i18n/translations';
import type { PlanPage } from './PlanPage';

type Notes = 'doses' | 'interactions' | 'effects';

const isHarmful = ({ inter_type }: PlanInteraction): boolean => Number(inter_type) === 1;

/**
 * Chips with notes on the plan's medications: doses that are too high or too low, interactions and
 * effects. Each opens a sheet.
 */
export const MedicationNotes = observer(({ page: { view } }: { page: PlanPage }) => {
  const [open, setOpen] = useState<Notes | null>(null);
  const { doseStatusArray, interactionArray, interactionLength, effectsArray } = view;
  const [doses, effects] = [doseStatusArray.length, effectsArray.length];
  const notes: { key: Notes; emoji: string; label: string; count: number }[] = [
    { key: 'doses', emoji: '⚠️', label: plural('plan_dose_notes', doses), count: doses },
    {
      key: 'interactions',
      emoji: interactionArray.some(({ data }) => data.some(isHarmful)) ? '⚠️' : '🔗',
      label: plural('plan_interactions', interactionLength),
      count: interactionLength,
    },
    { key: 'effects', emoji: '✨', label: plural('plan_effects', effects), count: effects },
  ];
  const shownNotes = notes.filter(({ count }) => count > 0);
  if (shownNotes.length === 0) return null;
  return (
    <>
      <ChipRow buttons label={translations.plan_notes} options={shownNotes} value={null} onPress={setOpen} />
      <Sheet
        visible={open !== null}
        onClose={() => setOpen(null)}
        title={notes.find(({ key }) => key === open)?.label}
        flush
      >
        {open === 'doses' && doseStatusArray.map((note) => <Row key={note} name={note} expanded />)}
        {open === 'interactions' && <Interactions groups={view.interactionArray} />}
        {(open === 'doses' || open === 'interactions') && <MedicationWarning />}
        {open === 'effects' && <Effects effects={view.entriesToshow} />}
      </Sheet>
    </>
  );
});

const Interactions = ({ groups }: { groups: PlanView['interactionArray'] }) => (
  <>
    {groups.map(({ title, data }) => (
      <View key={title.name}>
        <HeaderText type="strongNote" style={{ paddingHorizontal: 16, paddingTop: 20, paddingBottom: 8 }}>
          {title.name}
        </HeaderText>
        {data.map(({ name1, name2, note }) => {
          const name = fill(translations.interaction_pair, {
            first: displayName(name1),
            second: displayName(name2),
          });
          if (!note) return <Row key={name} name={name} />;
          return (
            <Accordion key={name} headerContent={name}>
              <AppText type="body">{note}</AppText>
            </Accordion>
          );
        })}
      </View>
    ))}
  </>
);

const Effects = ({ effects }: { effects: PlanView['entriesToshow'] }) => {
  const maxTotal = Math.max(...effects.map(({ total }) => Number(total) || 0));
  return effects.map(({ name, supp, total }) => (
    <Row
      key={name}
      name={displayName(name)}
      state={joinWithCommas([supp].flat().map((medication) => displayName(medication.trim())))}
      control={Number(total) > 0 && <StrengthBar value={Number(total)} max={maxTotal} />}
    />
  ));
};

/** Shows how strong an effect is, compared with the strongest one of the plan. */
function StrengthBar({ value, max }: { value: number; max: number }) {
  const styles = useStyles();
  const label = fill(translations.effect_strength, { value: numberText(value) });
  return (
    <View role="img" aria-label={label} style={styles.strength}>
      <View style={styles.scale}>
        <View style={[styles.filled, { width: `${(100 * value) / max}%` }]} />
      </View>
      <AppText type="row">{numberText(value)}</AppText>
    </View>
  );
}

const useStyles = themedStyles(({ colors, radius, space }) => ({
  strength: { flexDirection: 'row', alignItems: 'center', gap: space.s, paddingHorizontal: space.s },
  scale: {
    width: 48,
    height: 6,
    borderRadius: radius.round,
    backgroundColor: colors.tint,
    overflow: 'hidden',
  },
  filled: { height: 6, borderRadius: radius.round, backgroundColor: colors.accent },
}));
