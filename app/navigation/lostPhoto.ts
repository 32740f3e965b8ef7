import type { Route } from '@/domain/catalogues/route';
import { blankEntry, entryTime } from '@/domain/checkIn/checkIn';
import { stepOf, stepRoute } from '@/domain/checkIn/steps';
import { journal } from '@/services/data';
import { recoverLostPhotos, leavePhotoForScan, type UnsavedReport } from '@/services/photoFor';
import GlobalStore from '@/store/GlobalStore';
import { openTarget } from './intents';

/** A photo that was taken while the phone ended the app goes where it was meant for. */
export async function placeLostPhoto(): Promise<void> {
  const found = await recoverLostPhotos();
  if (!found || !GlobalStore.hasRecords()) return;
  const { use, pictures, report, page } = found;
  if (use === 'profile') return GlobalStore.updateImage(pictures[0]);
  if (use === 'scan') return page ? openScan(page, pictures[0]) : undefined;
  const photos = await Promise.all(pictures.map((picture) => journal.storePhoto(picture)));
  if (report) openReport(report, photos);
  else await addToDiary(photos[0]);
}

/** The page reads the photo as if it had just been taken. What else was entered in a check-in is there, too. */
function openScan({ name: route, params }: Route, photo: string): void {
  leavePhotoForScan(route, photo);
  GlobalStore.checkIn.keepRestored();
  openTarget({ route, params: { ...(params as object) } });
}

/** The report's page opens with all that was changed there, and its new pages. */
function openReport({ id, changes, pages }: UnsavedReport, photos: string[]): void {
  const { added = [], removed = [] } = pages ?? {};
  const unsaved = JSON.stringify({ changes, pages: { added: [...added, ...photos], removed } });
  openTarget({ route: 'AddReport', params: { id, unsaved } });
}

/** What was written for the day before is in the check-in again. The person finds both where they left. */
async function addToDiary(picture_url: string): Promise<void> {
  const { checkIn } = GlobalStore;
  const now = entryTime(checkIn.state, new Date());
  const [page = blankEntry('diary', now), ...others] = checkIn.entriesOf('diary');
  const planId = GlobalStore.planOfCheckIn(checkIn.state)?.key;
  checkIn.onSelect('diary', [{ ...page, picture_url, picture_caption: '' }, ...others], planId);
  checkIn.keepRestored();
  const { name: route, params } = stepRoute(stepOf('diary'));
  openTarget({ route, params: { ...params } });
}
