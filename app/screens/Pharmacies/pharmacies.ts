import { makeAutoObservable, runInAction } from 'mobx';
import { apiEndpoints } from '@/config/apiEndpoints';
import type { PharmacyRecord } from '@/domain/records/catalogueRecords';
import { filterPharmacies } from '@/domain/catalogues/pharmacies';
import { requestHelpers, type RequestResult } from '@/services/requestHelpers';
import type { SavedPharmacy } from '@/store/plans';
import { record } from '@/store/records';

/** Returns the stored partner pharmacies, or undefined if they were never loaded. */
export function findStoredPharmacies(): readonly PharmacyRecord[] | undefined {
  const all = record(apiEndpoints.GET_PHARMACIES);
  return Array.isArray(all) ? all : undefined;
}

/**
 * True if this is the user's saved pharmacy. Compares the address, too, as all pharmacies of a chain
 * have the same name.
 */
export const isSavedPharmacy = ({ name, c_address }: PharmacyRecord, saved: SavedPharmacy): boolean =>
  saved.isSaved && saved.name === name && saved.address === c_address;

/** The list of partner pharmacies with its search. */
export class PharmacyList {
  searchText = '';
  isLoading = false;

  /** `initialPharmacies` come from the previous screen, and are shown until the list is stored. */
  constructor(private readonly initialPharmacies: readonly PharmacyRecord[] = []) {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  get pharmacies(): readonly PharmacyRecord[] {
    return findStoredPharmacies() ?? this.initialPharmacies;
  }

  get found(): readonly PharmacyRecord[] {
    return filterPharmacies(this.pharmacies, this.searchText);
  }

  setSearchText(text: string) {
    this.searchText = text;
  }

  async load(): Promise<RequestResult['outcome']> {
    this.isLoading = true;
    const { outcome } = await requestHelpers.lookAndKeep(apiEndpoints.GET_PHARMACIES);
    runInAction(() => (this.isLoading = false));
    return outcome;
  }
}
