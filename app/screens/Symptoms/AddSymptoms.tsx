import type { ScreenProps } from '@/components/pages/navigation';
import translations from '@/i18n/translations';
import { SymptomEditor } from './SymptomEditor';

const AddSymptoms = ({ route }: ScreenProps<'AddSymptoms'>) => (
  <SymptomEditor title={translations.addsymptoms} params={{ plan_id: route.params.plan_id }} />
);
export default AddSymptoms;
