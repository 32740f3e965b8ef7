import type { ItemParams } from '@/components/planItem/ItemDraft';
import { MoveEditor } from './MoveEditor';

const AddActivity = ({ route }: { route: { params: ItemParams } }) => (
  <MoveEditor kind="activity" params={route.params} />
);
export default AddActivity;
