import type { ScreenProps } from '@/components/pages/navigation';
import { ActivityOrTherapyEditor } from './ActivityOrTherapyEditor';

/** The screen that adds activities to a plan, or edits one. */
const AddActivity = ({ route }: ScreenProps<'AddActivity'>) => (
  <ActivityOrTherapyEditor kind="activity" params={route.params} />
);
export default AddActivity;
