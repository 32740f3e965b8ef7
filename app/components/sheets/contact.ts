import translations from '@/i18n/translations';
import { openDirections } from '@/platform/directions';
import { openAddress } from '@/platform/openAddress';
import { showToast } from './Toast';

async function orSayNo(opening: Promise<boolean>): Promise<void> {
  if (!(await opening)) showToast(translations.there_is_something_wrong, { kind: 'error' });
}

/** Hands the number to the phone, which asks before it calls. */
export const call = (number: string): Promise<void> =>
  orSayNo(openAddress(`tel:${number.replace(/[^\d+*#,;]/g, '').replaceAll('#', '%23')}`));

export const showWayTo = (address: string): Promise<void> =>
  orSayNo(openDirections(address.replace(/\s*\n\s*/g, ', ')));
