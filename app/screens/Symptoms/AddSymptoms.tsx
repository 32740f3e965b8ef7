import type { ScreenProps } from '@/components/pages/navigation';
import translations from '@/i18n/translations';
import { SymptomEditor } from './SymptomEditor';

/** The screen that adds a symptom to a plan. */
const AddSymptoms = ({ route }: ScreenProps<'AddSymptoms'>) => {
  const { plan_id, forReminder } = route.params;
  return <SymptomEditor title={translations.addsymptoms} params={{ plan_id, forReminder }} />;
};
export default AddSymptoms;
