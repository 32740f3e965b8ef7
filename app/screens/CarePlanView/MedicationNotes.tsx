import { observer } from 'mobx-react';
import { useState } from 'react';
import { View } from 'react-native';
import { Accordion } from '@/components/lists/Accordion';
import { ChipRow } from '@/components/buttons/Chip';
import { Row } from '@/components/lists/Row';
import { Sheet } from '@/components/sheets/Sheet';
import { AppText, HeaderText } from '@/components/look/texts';
import type { PlanView } from '@/domain/plans/planView';
import { plural } from '@/i18n/plural';
import translations from '@/i18n/translations';
import type { PlanPage } from './PlanPage';

type Notes = 'doses' | 'interactions' | 'effects';

/** What is known of the plan's medications together: doses to look at, interactions and effects. */
export const MedicationNotes = observer(({ page: { page } }: { page: PlanPage }) => {
  const [open, setOpen] = useState<Notes | null>(null);
  const { doseStatusArray, interactionLength, effectsArray } = page;
  const [doses, effects] = [doseStatusArray.length, effectsArray.length];
  const notes: { key: Notes; emoji: string; label: string; count: number }[] = [
    { key: 'doses', emoji: '⚠️', label: plural('plan_dose_notes', doses), count: doses },
    {
      key: 'interactions',
      emoji: '🔗',
      label: plural('plan_interactions', interactionLength),
      count: interactionLength,
    },
    { key: 'effects', emoji: '✨', label: plural('plan_effects', effects), count: effects },
  ];
  const known = notes.filter(({ count }) => count > 0);
  if (known.length === 0) return null;
  return (
    <>
      <ChipRow buttons label={translations.plan_notes} options={known} value={null} onPress={setOpen} />
      <Sheet
        visible={open !== null}
        onClose={() => setOpen(null)}
        title={notes.find(({ key }) => key === open)?.label}
        flush
      >
        {open === 'doses' && doseStatusArray.map((note) => <Row key={note} name={note} expanded />)}
        {open === 'interactions' && <Interactions groups={page.interactionArray} />}
        {open === 'effects' && <Effects effects={page.entriesToshow} />}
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
          const name = `${name1} ${translations.with} ${name2}`;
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

const Effects = ({ effects }: { effects: PlanView['entriesToshow'] }) =>
  effects.map(({ name, supp }) => (
    <Row
      key={name}
      name={name}
      state={[supp]
        .flat()
        .map((one) => one.trim())
        .join(', ')}
    />
  ));
