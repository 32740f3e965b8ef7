import type { ScreenProps } from '@/components/pages/navigation';
import { ActivityOrTherapyEditor } from './ActivityOrTherapyEditor';

/** The screen that adds therapies to a plan, or edits one. */
const AddTherapy = ({ route }: ScreenProps<'AddTherapy'>) => (
  <ActivityOrTherapyEditor kind="therapy" params={route.params} />
);
export default AddTherapy;
