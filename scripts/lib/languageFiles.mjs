// What the checks of a language read.
import { existsSync, readdirSync } from 'node:fs';
import path from 'node:path';
import { require as load } from 'tsx/cjs/api';
import { root } from './project.mjs';

const folder = path.join(root, 'app', 'i18n');
const fileOf = (code, name) => path.join(folder, code, name.endsWith('.json') ? name : `${name}.ts`);

export const read = (name) => load(path.join(root, name), import.meta.url);
export const hasPart = (code, name) => existsSync(fileOf(code, name));
/** What a file of a language says; nothing where it isn't there yet. */
export const partOf = (code, name) =>
  hasPart(code, name) ? load(fileOf(code, name), import.meta.url).default : undefined;

/** The names of all files in a folder of German, which has every one that a language needs. */
export const namesIn = (part) =>
  readdirSync(path.join(folder, 'gr', part), { withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map(({ name }) => path.join(part, name.replace(/\.ts$/, '')));

/** Only some languages have called things otherwise before, and the search works without its words. */
const isNeeded = (file) => !['lists/formerNames', 'searchWords'].includes(file);
export const filesOfALanguage = ['', 'texts', 'lists', 'assessments'].flatMap(namesIn).filter(isNeeded);

export const { languages } = read('app/i18n/languages.ts');
export const languageOf = (code) => languages.find((language) => language.code === code);
