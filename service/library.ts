/*
 * Matches a path against the search, the two kinds of medication pages and the pharmacies in turn,
 * and the first match answers. Names in the path are decoded first, and pages are built in the
 * account's language. Paths must arrive in the form that `normalizePath` gives the endpoints, as
 * they are compared exactly.
 */
import { apiEndpoints } from '@/config/apiEndpoints';
import type { Account } from './account';
import { languageOf } from './languages';
import { drugPage, supplementPage } from './medicationPages';
import { findMedications } from './medications';

/** Invented partner pharmacies. */
const pharmacies = [
  { name: 'Linden', c_address: 'Lindenallee 4, 79100 Freiburg' },
  { name: 'Adler', c_address: 'Brückengasse 1, 79098 Freiburg' },
  { name: 'Engel', c_address: 'Sonnenplatz 12, 79111 Freiburg' },
  { name: 'Hirsch', c_address: 'Bahnhofstraße 30, 79312 Emmendingen' },
  { name: 'Merkur', c_address: 'Seestraße 7, 78464 Konstanz' },
].map((pharmacy, index) => ({ id: index + 1, provider_img: '', ...pharmacy }));

/**
 * Plus signs are replaced before decoding, so that an encoded one survives: `a+b%2Bc` becomes `a
 * b+c`.
 */
const decodeName = (text: string) => decodeURIComponent(text.replaceAll('+', ' '));
const normalizePath = (path: string) => path.toLowerCase().replace(/^\/|^api\/|\/$/g, '');

/**
 * Answers requests for the medication search, the pages of medications, and pharmacies. Returns undefined for
 * all other paths.
 */
export function readLibrary(
  account: Account,
  normalizedPath: string,
  query: Record<string, string | undefined> = {},
): unknown {
  const language = languageOf(account);
  // Without a search text after the slash nothing matches, so `text` is undefined and the checks
  // below go on.
  const [, text] = /^(?:supplements\/ajax_all_elements\/typeahead|csearch)\/(.+)$/.exec(normalizedPath) ?? [];
  if (text) return findMedications(decodeName(text));
  const supplements = normalizePath(apiEndpoints.GET_SUPPLEMENT_PAGE);
  if (normalizedPath.startsWith(`${supplements}/`)) {
    const name = decodeName(normalizedPath.slice(supplements.length + 1));
    return supplementPage(name, language);
  }
  if (normalizedPath === normalizePath(apiEndpoints.GET_DRUG_PAGE))
    return drugPage(query.name ?? '', language);
  return normalizedPath === normalizePath(apiEndpoints.GET_PHARMACIES) ? pharmacies : undefined;
}
