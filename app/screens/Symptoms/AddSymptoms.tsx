import type { ItemParams } from '@/components/planItem/ItemDraft';
import translations from '@/i18n/translations';
import { SymptomEditor } from './SymptomEditor';

const AddSymptoms = ({ route }: { route: { params: ItemParams } }) => (
  <SymptomEditor title={translations.addsymptoms} params={{ plan_id: route.params.plan_id }} />
);
export default AddSymptoms;
