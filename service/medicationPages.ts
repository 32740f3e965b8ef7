import { sameName } from '@/domain/basics/same';
import type { CatalogueMedication } from '@/domain/records/catalogueRecords';
import type { Language } from './languages';
import { drugTexts, supplementTexts, type Translations, type MedicationTexts } from './medicationTexts';
import { medications } from './medications';

const headings = {
  en: { what: 'What is {name}?', notes: 'Good to know', effects: 'Side effects' },
  gr: { what: 'Was ist {name}?', notes: 'Gut zu wissen', effects: 'Nebenwirkungen' },
};
const advice: Translations = {
  en: 'How much you take, and when, is up to you and your doctor or pharmacist. Ask them before you change anything, and about everything else that you take.',
  gr: 'Wie viel du nimmst und wann, besprichst du in deiner Praxis oder Apotheke. Frag dort nach, bevor du etwas änderst, und nenn alles, was du sonst nimmst.',
};

const findCatalogueMedication = (kind: CatalogueMedication['kind'], name: string) =>
  medications.find((row) => row.kind === kind && sameName(row.name, name));

/** Finds the texts about a medication. Extended-release forms (ER, SR, XL) share those of the plain one. */
const findTexts = (groups: readonly MedicationTexts[], { name }: CatalogueMedication) =>
  groups.find(({ names }) => names.split(', ').includes(name.replace(/ (ER|SR|XL)$/, '')));

const fillName = (text: Translations, name: string, language: Language): string =>
  text[language].replaceAll('{name}', name);

/** Returns the page of a drug. It is empty if there are no texts about it. */
export function drugPage(name: string, language: Language): object {
  const row = findCatalogueMedication('drug', name);
  const texts = row && findTexts(drugTexts, row);
  if (!row || !texts) return { drug: {} };
  const heading = headings[language];
  const info = [
    `<header><h3>${heading.what.replace('{name}', row.name)}</h3><p>${fillName(texts.use, row.name, language)}</p></header>`,
    `<h3>${heading.notes}</h3><p>${fillName(texts.notes, row.name, language)}</p>`,
    `<h3>${heading.effects}</h3><p>${fillName(texts.effects, row.name, language)}</p>`,
    `<p><b>${advice[language]}</b></p>`,
  ];
  return { drug: { 0: { info: info.join('') }, precaution: 1 } };
}

/**
 * Returns the page of a supplement, as the app expects it. Its `types` list is empty if there are no
 * texts about the supplement.
 */
export function supplementPage(requestedName: string, language: Language): object {
  const row = findCatalogueMedication('supplement', requestedName);
  const texts = row && findTexts(supplementTexts, row);
  if (!row || !texts) return { types: [] };
  const { name } = row;
  const notes = [texts.what, texts.notes].flatMap((text) =>
    text ? [`<p>${fillName(text, name, language)}</p>`] : [],
  );
  const type = {
    name,
    desc: fillName(texts.use, name, language),
    editor_notes: `${notes.join('')}<p><b>${advice[language]}</b></p>`,
    side_effects: fillName(texts.effects, name, language),
  };
  return { types: [type], image: texts.picture };
}

/** Returns in one sentence what a medication is for. Empty if there are no texts about it. */
export function medicationSummary(row: CatalogueMedication, language: Language): string {
  const texts = findTexts(row.kind === 'drug' ? drugTexts : supplementTexts, row);
  return texts ? fillName(texts.use, row.name, language) : '';
}
