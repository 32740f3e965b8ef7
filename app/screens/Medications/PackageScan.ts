import { PhotoScan, type ScanProblem } from '@/components/pictures/PhotoScan';
import type { CatalogueMedication } from '@/domain/records/catalogueRecords';
import translations from '@/i18n/translations';
import { reportError } from '@/services/analytics';
import { connection } from '@/services/connection';
import { medicationsOn } from '@/services/packagePhoto';
import GlobalStore from '@/store/GlobalStore';
import { medicationCatalogue } from './medicationCatalogue';

/** Finds medications on a photo of a package. */
export class PackageScan extends PhotoScan<CatalogueMedication> {
  /** Opens the camera without asking for a source: the user has the package at hand. */
  protected openSheet() {
    void this.pickPhoto('camera');
  }

  /** Finds the catalogue's medications on the photo, or says why there are none. */
  protected async read(photo: string): Promise<readonly CatalogueMedication[] | ScanProblem> {
    try {
      const rows = await medicationsOn(photo, medicationCatalogue());
      const { no_supplement_medicine_title: title, no_supplement_medicine_message: text } = translations;
      if (!rows) return { title, text };
      return rows.length > 0 ? rows : { title: translations.sorry, text: translations.no_supplement_message };
    } catch (error) {
      reportError(error);
      await connection.checkDone();
      if (!GlobalStore.isConnected) return this.offlineProblem;
      return { title: translations.Something_Went_Wrong, text: translations.scan_failed_hint };
    }
  }
}
