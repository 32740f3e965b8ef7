import type { Route } from '@/domain/catalogues/route';
import { blankEntry, newEntryTime } from '@/domain/checkIn/checkIn';
import { stepOf, stepRoute } from '@/domain/checkIn/steps';
import { journal } from '@/services/data';
import { recoverLostPhotos, leavePhotoForScan, type UnsavedReport } from '@/services/photoFor';
import { unsavedParamsOf } from '@/services/unsavedPage';
import GlobalStore from '@/store/GlobalStore';
import { openTarget } from './intents';

/**
 * Restores a photo that was taken just before the phone ended the app, and opens the screen that asked
 * for it. A profile picture is saved without opening a screen.
 */
export async function restoreLostPhoto(): Promise<void> {
  const recovered = await recoverLostPhotos();
  if (!recovered || !GlobalStore.hasRecords()) return;
  const { use, pictures, report, page } = recovered;
  if (use === 'profile') return GlobalStore.updateImage(pictures[0]);
  if (use === 'scan') return page ? openScan(page, pictures[0]) : undefined;
  const photos = await Promise.all(
    pictures.map((picture) => journal.storePhoto(picture).catch(() => picture)),
  );
  if (report) openReport(report, photos);
  else await addToDiary(photos[0]);
}

/**
 * Opens the screen that scans the photo, with its unsaved changes. If a check-in was restored as well, keeps it
 * without asking.
 */
function openScan({ name: route, params }: Route, photo: string): void {
  leavePhotoForScan(route, photo);
  GlobalStore.checkIn.keepRestored();
  openTarget({ route, params: { ...(unsavedParamsOf(route) ?? (params as object)) } });
}

/** Opens the lab report with its unsaved changes and the new photos. */
function openReport({ id, changes, pages }: UnsavedReport, photos: string[]): void {
  const { added = [], removed = [] } = pages ?? {};
  const unsaved = JSON.stringify({ changes, pages: { added: [...added, ...photos], removed } });
  openTarget({ route: 'AddReport', params: { id, unsaved } });
}

/** Adds the photo to the diary page of the restored check-in, and opens that page. */
async function addToDiary(picture_url: string): Promise<void> {
  const { checkIn } = GlobalStore;
  const now = newEntryTime(checkIn.state, new Date());
  const [page = blankEntry('diary', now), ...others] = checkIn.entriesOf('diary');
  const planId = GlobalStore.planOfCheckIn(checkIn.state)?.key;
  checkIn.onSelect('diary', [{ ...page, picture_url, picture_caption: '' }, ...others], planId);
  checkIn.keepRestored();
  const { name: route, params } = stepRoute(stepOf('diary'));
  openTarget({ route, params: { ...params } });
}
