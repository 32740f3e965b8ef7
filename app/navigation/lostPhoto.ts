import { blankEntry, entryTime } from '@/domain/checkIn/checkIn';
import { stepOf, stepRoute } from '@/domain/checkIn/steps';
import { journal } from '@/services/data';
import { foundPhoto } from '@/services/photoFor';
import GlobalStore from '@/store/GlobalStore';
import { openTarget } from './intents';

/** A photo that was taken while the phone ended the app goes where it was meant for. */
export async function placeLostPhoto(): Promise<void> {
  const found = await foundPhoto();
  if (!found || !GlobalStore.hasRecords()) return;
  if (found.use === 'profile') return GlobalStore.updateImage(found.picture);
  await addToDiary(await journal.keepPhoto(found.picture));
}

/** What was written for the day before is in the check-in again. The person finds both where they left. */
async function addToDiary(picture_url: string): Promise<void> {
  const { checkIn } = GlobalStore;
  const now = entryTime(checkIn.state, new Date());
  const [page = blankEntry('diary', now), ...others] = checkIn.entriesOf('diary');
  const planId = GlobalStore.planOfCheckIn(checkIn.state)?.key;
  checkIn.onSelect('diary', [{ ...page, picture_url }, ...others], planId);
  checkIn.goOn();
  const { name: route, params } = stepRoute(stepOf('diary'));
  openTarget({ route, params: { ...params } });
}
