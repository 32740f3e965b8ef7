import { apiEndpoints } from '@/config/apiEndpoints';
import type { Id } from '../records';
import { sent, type RecordForm, type Stored } from './form';

const fields = {
  name: sent<string>('name'),
  /** "YYYY-MM-DD" */
  date: sent<string>('date'),
  notes: sent<string>('notes'),
  /** Its pages. */
  images: sent<string[]>('imagesArray'),
};

export interface LabReport extends Stored<typeof fields> {
  id: Id;
  archive?: number;
}

const save = { path: apiEndpoints.CREATE_LABS };

export const labReport: RecordForm<LabReport> = {
  cached: apiEndpoints.GET_ALL_LABS,
  id: 'id',
  fields,
  create: save,
  edit: save,
  localId: 'local_id',
  sentId: 'id',
  removal: { path: 'api/tbl_lab_report/archive_lab_report', id: 'id' },
  gone: 'archive',
  made: () => ({ notes: '', images: [], archive: 0 }),
  name: 'name',
  day: 'date',
  words: { title: 'labs_header', color: 'labs', icon: '🧪' },
};
