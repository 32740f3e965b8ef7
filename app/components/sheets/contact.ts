import { toLatinDigits } from '@/i18n/numbers';
import translations from '@/i18n/translations';
import { openDirections } from '@/platform/directions';
import { openAddress } from '@/platform/openAddress';
import { showToast } from './Toast';

/** Shows an error if the phone couldn't open the address. */
async function reportFailure(opening: Promise<boolean>): Promise<void> {
  if (!(await opening)) showToast(translations.there_is_something_wrong, { kind: 'error' });
}

/**
 * Returns the number as it is dialed. The "(0)" of "+49 (0)761 …" is only for calls within the country, but
 * Italian numbers (+39) always need it.
 */
const toDialed = (number: string): string =>
  toLatinDigits(number)
    .replace(/^(\s*\(?(?:\+|00)\s*(?!39)\d{1,3}\D*)\(0\)/, '$1')
    .replace(/[^\d+*#,;]/g, '');

/** Opens the phone app with the number. The phone asks before it calls. */
export const call = (number: string): Promise<void> =>
  reportFailure(openAddress(`tel:${toDialed(number).replaceAll('#', '%23')}`));

export const showDirections = (address: string): Promise<void> =>
  reportFailure(openDirections(address.replace(/\s*\n\s*/g, ', ')));
