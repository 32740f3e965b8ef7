import { observer } from 'mobx-react';
import { useState } from 'react';
import { View } from 'react-native';
import { Accordion } from '@/components/Accordion';
import { Card } from '@/components/Card';
import { Row } from '@/components/Row';
import { Section } from '@/components/Section';
import { Sheet } from '@/components/Sheet';
import { AppText } from '@/components/texts';
import type { PlanView } from '@/domain/plans/planView';
import { plural } from '@/i18n/plural';
import translations from '@/i18n/translations';
import type { PlanPage } from './PlanPage';

type Notes = 'doses' | 'interactions' | 'effects';

/** What is known of the plan's medications together: doses to look at, interactions and effects. */
export const MedicationNotes = observer(({ page: { page } }: { page: PlanPage }) => {
  const [open, setOpen] = useState<Notes | null>(null);
  const { doseStatusArray, interactionLength, effectsArray } = page;
  const rows = [
    {
      key: 'doses',
      emoji: '⚠️',
      name: plural('plan_dose_notes', doseStatusArray.length),
      count: doseStatusArray.length,
    },
    {
      key: 'interactions',
      emoji: '🔗',
      name: plural('plan_interactions', interactionLength),
      count: interactionLength,
    },
    {
      key: 'effects',
      emoji: '✨',
      name: plural('plan_effects', effectsArray.length),
      count: effectsArray.length,
    },
  ] as const;
  const shown = rows.filter(({ count }) => count > 0);
  if (shown.length === 0) return null;
  return (
    <>
      <Card>
        {shown.map(({ key, emoji, name }) => (
          <Row key={key} emoji={emoji} name={name} onPress={() => setOpen(key)} />
        ))}
      </Card>
      <Sheet
        visible={open !== null}
        onClose={() => setOpen(null)}
        title={rows.find(({ key }) => key === open)?.name}
      >
        {open === 'doses' &&
          doseStatusArray.map((note) => (
            <AppText key={note} type="body">
              {note}
            </AppText>
          ))}
        {open === 'interactions' && <Interactions groups={page.interactionArray} />}
        {open === 'effects' && <Effects effects={page.entriesToshow} />}
      </Sheet>
    </>
  );
});

const Interactions = ({ groups }: { groups: PlanView['interactionArray'] }) => (
  <>
    {groups.map(({ title, data }) => (
      <View key={title.name} style={{ gap: 8 }}>
        <Section title={title.name} />
        {data.map(({ name1, name2, note }) => {
          const name = `${name1} ${translations.with} ${name2}`;
          return note ? (
            <Accordion key={name} headerContent={name}>
              <AppText type="body">{note}</AppText>
            </Accordion>
          ) : (
            <AppText key={name} type="body">
              {name}
            </AppText>
          );
        })}
      </View>
    ))}
  </>
);

const Effects = ({ effects }: { effects: PlanView['entriesToshow'] }) => (
  <Card>
    {effects.map(({ name, supp }) => (
      <Row
        key={name}
        name={name}
        state={[supp]
          .flat()
          .map((one) => one.trim())
          .join(', ')}
      />
    ))}
  </Card>
);
