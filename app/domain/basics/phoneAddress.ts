import { toLatinDigits } from '@/i18n/numbers';

/**
 * Returns the number as it is dialed. The "(0)" of "+49 (0)761 …" is only for calls within the country, but
 * Italian numbers (+39) always need it.
 */
const toDialed = (number: string): string =>
  toLatinDigits(number)
    .replace(/^(\s*\(?(?:\+|00)\s*(?!39)\d{1,3}\D*)\(0\)/, '$1')
    .replace(/[^\d+*#,;]/g, '');

/** Returns the address that calls a number: "tel:+497615550199". */
export const phoneAddress = (number: string): string => `tel:${toDialed(number).replaceAll('#', '%23')}`;
