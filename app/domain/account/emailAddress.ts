const atom = '[^\\s<>()[\\]\\\\.,;:@"]+';
const localPart = `(?:${atom}(?:\\.${atom})*|".+")`;
const numbers = '\\[\\d{1,3}\\.\\d{1,3}\\.\\d{1,3}\\.\\d{1,3}\\]';
const domain = `(?:${numbers}|(?:[a-zA-Z0-9-]+\\.)+[a-zA-Z]{2,})`;
const address = new RegExp(`^${localPart}@${domain}$`);

export const isValidEmail = (text: string): boolean => address.test(text);

/** Common domains. They are never taken for a typing error. */
// prettier-ignore
const commonDomains = [
  'gmail.com', 'googlemail.com', 'hotmail.com', 'outlook.com', 'live.com', 'msn.com', 'icloud.com',
  'me.com', 'mac.com', 'yahoo.com', 'ymail.com', 'rocketmail.com', 'aol.com', 'mail.com', 'email.com',
  'proton.me', 'protonmail.com', 'fastmail.com', 'zoho.com', 'gmx.com', 'gmx.net', 'gmx.de', 'gmx.at',
  'gmx.ch', 'web.de', 't-online.de', 'freenet.de', 'posteo.de', 'hotmail.de', 'outlook.de', 'live.de',
  'yahoo.de', 'aol.de', 'yahoo.co.uk', 'hotmail.co.uk', 'live.co.uk', 'btinternet.com', 'sky.com',
  'hotmail.fr', 'yahoo.fr', 'outlook.fr', 'orange.fr', 'free.fr', 'wanadoo.fr', 'hotmail.it', 'yahoo.it',
  'libero.it', 'hotmail.es', 'yahoo.es', 'yahoo.co.in', 'yahoo.co.jp', 'mail.ru', 'yandex.ru', 'qq.com',
  'comcast.net', 'verizon.net', 'att.net', 'sbcglobal.net', 'bellsouth.net', 'cox.net', 'charter.net',
];

/** Misspelled providers, with any ending. */
const misspelled: [wrong: string[], right: string][] = [
  [['gmal', 'gmil', 'gmai', 'gail'], 'gmail'],
  [['hotmsil', 'htmail', 'htmal', 'hotmai', 'hotail', 'homail'], 'hotmail'],
  [['yaho', 'yho', 'yhoo'], 'yahoo'],
];

/**
 * Suggests a corrected address if its domain looks misspelled. Returns undefined if it looks right, or
 * has no "@".
 */
export function suggestEmail(email: string): string | undefined {
  const at = email.lastIndexOf('@');
  if (at < 0) return undefined;
  const typedDomain = email.slice(at + 1).toLowerCase();
  if (commonDomains.includes(typedDomain)) return undefined;
  const suggested =
    commonDomains.find(
      (commonDomain) =>
        isOneTypoAway(typedDomain, commonDomain) && !isOfOtherCountry(typedDomain, commonDomain),
    ) ?? fixMisspelledDomain(typedDomain);
  return suggested === typedDomain ? undefined : email.slice(0, at + 1) + suggested;
}

/** True for hotmail.dk and hotmail.de, which are both right. */
const isOfOtherCountry = (typed: string, common: string): boolean =>
  /\.[a-z]{2}$/.test(common) && typed.slice(0, -2) === common.slice(0, -2);

/** Replaces known misspellings of a provider, and ".con" by ".com". Returns other domains as they are. */
function fixMisspelledDomain(typed: string): string {
  const [name, ...rest] = typed.split('.');
  const right = misspelled.find(([wrong]) => wrong.includes(name))?.[1] ?? name;
  return [right, ...rest].join('.').replace(/\.con$/, '.com');
}

/**
 * True if at most one letter is missing, wrong or too many, or two are swapped. False if the common
 * domain has less than 8 letters, as short ones are too similar.
 */
function isOneTypoAway(typed: string, common: string): boolean {
  if (common.length < 8) return false;
  let start = 0;
  while (start < typed.length && typed[start] === common[start]) start++;
  const [left, right] = [typed.slice(start), common.slice(start)];
  const isSwapped = left[0] === right[1] && left[1] === right[0] && left.slice(2) === right.slice(2);
  return isSwapped || left.slice(1) === right || left === right.slice(1) || left.slice(1) === right.slice(1);
}
