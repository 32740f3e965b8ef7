import { phoneAddress } from '@/domain/basics/phoneAddress';
import translations from '@/i18n/translations';
import { openDirections } from '@/platform/directions';
import { openAddress } from '@/platform/openAddress';
import { showToast } from './Toast';

/** Shows an error if the phone couldn't open the address. */
async function reportFailure(opening: Promise<boolean>): Promise<void> {
  if (!(await opening)) showToast(translations.there_is_something_wrong, { kind: 'error' });
}

/** Opens the phone app with the number. The phone asks before it calls. */
export const call = (number: string): Promise<void> => reportFailure(openAddress(phoneAddress(number)));

export const showDirections = (address: string): Promise<void> =>
  reportFailure(openDirections(address.replace(/\s*\n\s*/g, ', ')));
