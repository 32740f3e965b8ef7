import type { ScreenProps } from '@/components/pages/navigation';
import { ActivityOrTherapyEditor } from './ActivityOrTherapyEditor';

const AddActivity = ({ route }: ScreenProps<'AddActivity'>) => (
  <ActivityOrTherapyEditor kind="activity" params={route.params} />
);
export default AddActivity;
