import { useState } from 'react';
import { View } from 'react-native';
import { Card } from '@/components/look/Card';
import { DropdownPicker } from '@/components/sheets/DropdownPicker';
import { GroupedPicker } from '@/components/choices/GroupedPicker';
import { InfoSheet } from '@/components/choices/InfoSheet';
import { PlanItemHeader } from '@/components/planItem/PlanItemHeader';
import { PlanPicker } from '@/components/choices/PlanPicker';
import { Row } from '@/components/lists/Row';
import { Section } from '@/components/lists/Section';
import { SegmentedTabs } from '@/components/buttons/SegmentedTabs';
import { TrackerPicker } from '@/components/choices/TrackerPicker';
import { Typeahead } from '@/components/choices/Typeahead';
import type { TypeaheadItem } from '@/domain/catalogues/typeahead';

const doNothing = () => undefined;
const sampleFoods = [
  'Apple',
  'Rye bread',
  'Lentil soup',
  'Yoghurt',
  'Pear',
  'Spinach &amp; feta pie',
  'Nahrungsergänzung',
  'चावल',
  'おにぎり',
];
const createFoods = (): TypeaheadItem[] =>
  Array.from({ length: 5000 }, (_, index) => ({
    id: 2000 + index,
    name: index < sampleFoods.length ? sampleFoods[index] : `${sampleFoods[index % 7]} no. ${index}`,
    calories: (index * 37) % 600,
  }));

const manyChoices = Array.from({ length: 500 }, (_, index) => `Choice no. ${index + 1}`);

const searchService = async (text: string): Promise<TypeaheadItem[]> => {
  await new Promise((resolve) => setTimeout(resolve, 1500));
  return [{ id: 9001, name: `${text} from the service`, calories: 120 }];
};

/** Samples of components that choose from long lists. */
export function ListSamples() {
  const [items] = useState(createFoods);
  const [chosen, setChosen] = useState('');
  const [tab, setTab] = useState(0);
  const [place, setPlace] = useState(321);
  return (
    <>
      <Section title="5,000 foods" note={chosen} />
      <Typeahead
        items={items}
        source="Nutrition"
        placeholder="Search or add a food"
        onItemSelect={(item) => setChosen(item.name)}
        search={searchService}
        clearField
      />
      <DropdownPicker label="One of 500" data={manyChoices} value={place} onValueChange={setPlace} />
      <DropdownPicker label="None yet" data={[]} empty="Add a condition first" onValueChange={doNothing} />
      <DropdownPicker
        label="Must be chosen"
        data={manyChoices}
        missing="Which one?"
        onValueChange={doNothing}
      />
      <SegmentedTabs source="caregivers" tabIndex={tab} onTabPress={setTab} counts={[3, 0]} news={[0, 2]} />
      <SegmentedTabs source="STATUSTABS" tabIndex={tab} onTabPress={setTab} counts={[12]} />
      <Card>
        <PlanItemHeader
          plan_name="Spinach &amp; feta pie"
          url="pie.png"
          onDumbell={doNothing}
          onDeletePlan={doNothing}
        />
        <PlanItemHeader plan_name="backend_water" emoji="💧" tracker="fluids" onDeletePlan={doNothing} />
      </Card>
    </>
  );
}

export function GroupedPickerSample() {
  const [groups] = useState(() =>
    Array.from({ length: 200 }, (_, day) => ({
      title: `Day ${day + 1}`,
      note: 'three entries',
      data: ['Sleep', 'Good mood', 'A quiet day'].map((name, index) => ({
        key: `${day}-${index}`,
        name,
        emoji: '🌙',
      })),
    })),
  );
  const [chosen, setChosen] = useState<string[]>([]);
  return (
    <View style={{ height: 480, marginHorizontal: -16 }}>
      <GroupedPicker
        groups={groups}
        chosen={chosen}
        onPress={({ key }) =>
          setChosen(chosen.includes(key) ? chosen.filter((other) => other !== key) : [...chosen, key])
        }
        onAdd={doNothing}
      />
    </View>
  );
}

export function PickerSheetSamples() {
  const [open, setOpen] = useState<'plan' | 'condition' | 'tracker' | 'info' | null>(null);
  const close = () => setOpen(null);
  return (
    <>
      <Section title="Pickers of records" />
      <Card>
        <Row name="Choose a plan" onPress={() => setOpen('plan')} />
        <Row name="Choose one condition" onPress={() => setOpen('condition')} />
        <Row name="Choose one tracker" onPress={() => setOpen('tracker')} />
        <Row name="What a screen is for" onPress={() => setOpen('info')} />
      </Card>
      <PlanPicker
        visible={open === 'plan'}
        close={close}
        data={[
          { id: 1, name: 'Digestive\r\nhealth', type: 9 },
          { id: 2, name: 'Nahrungsmittelunverträglichkeitstagebuch', type: 5 },
          { id: 3, name: 'My back', type: 0 },
        ]}
        selectedPlan={{ id: '1' }}
        onValueChange={close}
      />
      <PlanPicker
        isCondition
        visible={open === 'condition'}
        close={close}
        data={[
          { id: 9999, display_name: 'No Condition' },
          { id: 4, display_name: 'Asthma' },
        ]}
        onValueChange={close}
      />
      <TrackerPicker visible={open === 'tracker'} close={close} selectedPlan={4} onValueChange={close} />
      <InfoSheet
        topic="appointment"
        setting="info_pop_appointments"
        isDelayed
        visible={open === 'info'}
        onClose={close}
      />
    </>
  );
}
