import type { LanguageCode } from '../languages';
import translations, { addTexts } from '../translations';
import { englishActivity, germanActivity } from './activities';
import { conditionNames } from './conditions';
import { englishFluids, germanFluids } from './fluids';
import germanLists from '../gr/lists';
import { addListTexts } from './listTexts';
import { englishMeasurement, germanMeasurement } from './measurements';
import {
  ActivityListProvider,
  ConditionGroupListProvider,
  ConditionNameProvider,
  ConditionListProvider,
  FluidListProvider,
  MeasurementListProvider,
  ReportListProvider,
  SymptomListProvider,
  TherapyListProvider,
  VaccineListProvider,
  WizardSymptomListProvider,
} from './providers';
import { englishSymptoms, germanSymptoms } from './symptoms';
import { englishTherapy, germanTherapy } from './therapies';

addListTexts('gr', germanLists);
addTexts('gr', {});

type Provider = () => readonly object[];
const under = (code: LanguageCode | 'tlh', provider: Provider) => {
  translations.setLanguage(code);
  return provider();
};

afterEach(() => translations.setLanguage('en'));

test.each<[string, Provider, Provider, Provider]>([
  ['symptoms', SymptomListProvider.symptomsData, englishSymptoms, germanSymptoms],
  ['therapies', TherapyListProvider.therapyData, englishTherapy, germanTherapy],
  ['activities', ActivityListProvider.activityData, englishActivity, germanActivity],
  ['measurements', MeasurementListProvider.measurementData, englishMeasurement, germanMeasurement],
  [
    'names of conditions',
    ConditionNameProvider.conditionNames,
    () => conditionNames('en'),
    () => conditionNames('gr'),
  ],
  ['drinks', FluidListProvider.fluidData, englishFluids, germanFluids],
])('%s come in the current language, in English when nobody speaks it', (_, provider, english, german) => {
  expect(german()).not.toEqual(english());
  expect(under('gr', provider)).toBe(german());
  expect(under('en', provider)).toBe(english());
  expect(under('tlh', provider)).toBe(english());
});

test.each<[string, Provider]>([
  ['conditions', ConditionListProvider.conditionData],
  ['grouped conditions', ConditionGroupListProvider.conditionConditionData],
  ['grouped symptoms', WizardSymptomListProvider.symptomsData],
  ['lab reports', ReportListProvider.reportsData],
  ['vaccines', VaccineListProvider.getData],
])('%s are the same in every language', (_, provider) => {
  expect(under('gr', provider)).toBe(under('en', provider));
});

test('no reader can change a list, its rows or the rows of its groups', () => {
  const symptoms = SymptomListProvider.symptomsData();
  const [group] = WizardSymptomListProvider.symptomsData();
  for (const part of [symptoms, symptoms[0], group, group.data, group.data[0]]) {
    expect(Reflect.set(part, 0, 'Mine')).toBe(false);
    expect(Reflect.set(part, 'name', 'Mine')).toBe(false);
  }
  expect(symptoms[0].name).toBe('Headache');
});
