import type { ScreenProps } from '@/components/pages/navigation';
import translations from '@/i18n/translations';
import { SymptomEditor } from './SymptomEditor';

/** The screen that edits a symptom of a plan. */
const EditSymptoms = ({ route }: ScreenProps<'EditSymptoms'>) => (
  <SymptomEditor title={translations.Edit_Symptom} params={route.params} />
);
export default EditSymptoms;
