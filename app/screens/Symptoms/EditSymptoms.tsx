import type { ItemParams } from '@/components/planItem/ItemDraft';
import translations from '@/i18n/translations';
import { SymptomEditor } from './SymptomEditor';

const EditSymptoms = ({ route }: { route: { params: ItemParams } }) => (
  <SymptomEditor title={translations.Edit_Symptom} params={route.params} />
);
export default EditSymptoms;
