import { apiEndpoints } from '@/config/apiEndpoints';
import { sameId } from '@/domain/basics/same';
import { languageOf } from '../languages';
import { medicationSummary } from '../medicationPages';
import { medications } from '../medications';
import type { Write } from './types';

/**
 * Adds or removes the bookmark of a medication. If the catalogue lacks the medication, nothing is added,
 * and the status is false. The request has the new state, not a toggle, so two phones that save the same
 * page agree.
 */
const saveBookmark: Write = (account, { supp_id, type, notes = '', is_saved }) => {
  const kind = Number(type) === 2 ? 'supplement' : 'drug';
  const key = `${kind} ${supp_id}`;
  const row = medications.find((medication) => medication.kind === kind && sameId(medication.id, supp_id));
  if (!Number(is_saved)) account.remove('bookmarks', key);
  else if (row) {
    const desc = medicationSummary(row, languageOf(account));
    account.put('bookmarks', key, { ...row, el_id: row.id, notes, desc });
  }
  return { status: Boolean(row) };
};

export const libraryWrites: Record<string, Write> = { [apiEndpoints.SAVE_BOOKMARK]: saveBookmark };
