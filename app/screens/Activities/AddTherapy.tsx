import type { ItemParams } from '@/components/planItem/ItemDraft';
import { MoveEditor } from './MoveEditor';

const AddTherapy = ({ route }: { route: { params: ItemParams } }) => (
  <MoveEditor kind="therapy" params={route.params} />
);
export default AddTherapy;
