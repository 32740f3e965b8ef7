import type { ScreenProps } from '@/components/pages/navigation';
import { MoveEditor } from './MoveEditor';

const AddTherapy = ({ route }: ScreenProps<'AddTherapy'>) => (
  <MoveEditor kind="therapy" params={route.params} />
);
export default AddTherapy;
