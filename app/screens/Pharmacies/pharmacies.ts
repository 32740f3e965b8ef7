import { makeAutoObservable, runInAction } from 'mobx';
import { apiEndpoints } from '@/config/apiEndpoints';
import type { PharmacyRecord } from '@/domain/records/catalogueRecords';
import { filterPharmacies } from '@/domain/catalogues/pharmacies';
import { requestHelpers, type RequestResult } from '@/services/requestHelpers';
import type { SavedPharmacy } from '@/store/plans';
import { record } from '@/store/records';

/** The partner pharmacies as they came last. */
export function knownPharmacies(): readonly PharmacyRecord[] | undefined {
  const all = record(apiEndpoints.GET_PHARMACIES);
  return Array.isArray(all) ? all : undefined;
}

/** Chains give all of their pharmacies one name. */
export const isOwn = ({ name, c_address }: PharmacyRecord, saved: SavedPharmacy): boolean =>
  saved.isSaved && saved.name === name && saved.address === c_address;

/** The list before the person, and what they look for in it. */
export class PharmacyList {
  text = '';
  isLoading = false;

  /** `given`: what the way here has fetched. */
  constructor(private readonly given: readonly PharmacyRecord[] = []) {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  get all(): readonly PharmacyRecord[] {
    return knownPharmacies() ?? this.given;
  }

  get found(): readonly PharmacyRecord[] {
    return filterPharmacies(this.all, this.text);
  }

  search(text: string) {
    this.text = text;
  }

  async load(): Promise<RequestResult['outcome']> {
    this.isLoading = true;
    const { outcome } = await requestHelpers.lookAndKeep(apiEndpoints.GET_PHARMACIES);
    runInAction(() => (this.isLoading = false));
    return outcome;
  }
}
