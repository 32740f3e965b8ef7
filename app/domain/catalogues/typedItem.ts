import type { SuggestedItem } from '../records/catalogueRecords';
import { splitTypedName } from './findStrength';
import type { TrackerKind } from './trackers';

/** Returns the item for a typed name that no list has. Of a medication, what is taken becomes the dose. */
export const createTypedItem = (kind: TrackerKind, text: string): SuggestedItem =>
  kind === 'medication' ? splitTypedName(text) : { name: text };
