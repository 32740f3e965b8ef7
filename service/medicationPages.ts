import { sameName } from '@/domain/basics/same';
import type { CatalogueMedication } from '@/domain/records/catalogueRecords';
import type { Language } from './languages';
import { drugTexts, supplementTexts, type Said, type Texts } from './medicationTexts';
import { medications } from './medications';

const headings = {
  en: { what: 'What is {name}?', know: 'Good to know', effects: 'Side effects' },
  gr: { what: 'Was ist {name}?', know: 'Gut zu wissen', effects: 'Nebenwirkungen' },
};
const advice: Said = {
  en: 'How much you take, and when, is up to you and your doctor or pharmacist. Ask them before you change anything, and about everything else that you take.',
  gr: 'Wie viel du nimmst und wann, besprichst du in deiner Praxis oder Apotheke. Frag dort nach, bevor du etwas änderst, und nenn alles, was du sonst nimmst.',
};

const rowNamed = (kind: CatalogueMedication['kind'], name: string) =>
  medications.find((row) => row.kind === kind && sameName(row.name, name));

/** What is released slowly works like the plain one. */
const textsFor = (groups: readonly Texts[], { name }: CatalogueMedication) =>
  groups.find(({ names }) => names.split(', ').includes(name.replace(/ (ER|SR|XL)$/, '')));

const named = (said: Said, name: string, language: Language): string =>
  said[language].replaceAll('{name}', name);

/** A drug's page. One that we have written nothing about is empty. */
export function drugPage(wanted: string, language: Language): object {
  const row = rowNamed('drug', wanted);
  const texts = row && textsFor(drugTexts, row);
  if (!row || !texts) return { drug: {} };
  const heading = headings[language];
  const info = [
    `<header><h3>${heading.what.replace('{name}', row.name)}</h3><p>${named(texts.use, row.name, language)}</p></header>`,
    `<h3>${heading.know}</h3><p>${named(texts.know, row.name, language)}</p>`,
    `<h3>${heading.effects}</h3><p>${named(texts.effects, row.name, language)}</p>`,
    `<p><b>${advice[language]}</b></p>`,
  ];
  return { drug: { 0: { info: info.join('') }, precaution: 1 } };
}

export function supplementPage(wanted: string, language: Language): object {
  const row = rowNamed('supplement', wanted);
  const texts = row && textsFor(supplementTexts, row);
  if (!row || !texts) return { types: [] };
  const { name } = row;
  const notes = [texts.what, texts.know].flatMap((said) =>
    said ? [`<p>${named(said, name, language)}</p>`] : [],
  );
  const type = {
    name,
    desc: named(texts.use, name, language),
    editor_notes: `${notes.join('')}<p><b>${advice[language]}</b></p>`,
    side_effects: named(texts.effects, name, language),
  };
  return { types: [type], image: texts.picture };
}

/** What a medication is for, in one sentence. */
export function medicationSummary(row: CatalogueMedication, language: Language): string {
  const texts = textsFor(row.kind === 'drug' ? drugTexts : supplementTexts, row);
  return texts ? named(texts.use, row.name, language) : '';
}
