import type { ScreenProps } from '@/components/pages/navigation';
import { ActivityOrTherapyEditor } from './ActivityOrTherapyEditor';

const AddTherapy = ({ route }: ScreenProps<'AddTherapy'>) => (
  <ActivityOrTherapyEditor kind="therapy" params={route.params} />
);
export default AddTherapy;
