import type { ScreenProps } from '@/components/pages/navigation';
import { MoveEditor } from './MoveEditor';

const AddActivity = ({ route }: ScreenProps<'AddActivity'>) => (
  <MoveEditor kind="activity" params={route.params} />
);
export default AddActivity;
