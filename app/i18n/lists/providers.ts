import translations from '../translations';
import { activityList } from './activities';
import { conditionNames, englishCondition, newEnglishChronicCondition } from './conditions';
import { fluidList } from './fluids';
import { englishReports } from './labReports';
import { measurementList } from './measurements';
import { symptomList } from './symptoms';
import { therapyList } from './therapies';
import { englishImmunization } from './vaccines';
import { newEnglishSymptoms } from './wizardSymptoms';

// In the current language
export const SymptomListProvider = { symptomsData: () => symptomList(translations.getLanguage()) };
export const TherapyListProvider = { therapyData: () => therapyList(translations.getLanguage()) };
export const ActivityListProvider = { activityData: () => activityList(translations.getLanguage()) };
export const MeasurementListProvider = { measurementData: () => measurementList(translations.getLanguage()) };
export const FluidListProvider = { fluidData: () => fluidList(translations.getLanguage()) };
export const ConditionNameProvider = { conditionNames: () => conditionNames(translations.getLanguage()) };

// Always in English
export const ConditionListProvider = { conditionData: englishCondition };
export const WizardSymptomListProvider = { symptomsData: newEnglishSymptoms };
export const ConditionGroupListProvider = { conditionConditionData: newEnglishChronicCondition };
export const ReportListProvider = { reportsData: englishReports };
export const VaccineListProvider = { getData: englishImmunization };
