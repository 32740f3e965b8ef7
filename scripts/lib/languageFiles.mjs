// Loads the translations for the checks of a language.
import { existsSync, readdirSync } from 'node:fs';
import path from 'node:path';
import { require as load } from 'tsx/cjs/api';
import { root } from './project.mjs';

const folder = path.join(root, 'app', 'i18n');
const pathOf = (code, name) => path.join(folder, code, name.endsWith('.json') ? name : `${name}.ts`);

export const loadModule = (name) => load(path.join(root, name), import.meta.url);
export const hasFile = (code, name) => existsSync(pathOf(code, name));
/** Loads the default export of a language's file. Returns undefined if the file is missing. */
export const loadFile = (code, name) =>
  hasFile(code, name) ? load(pathOf(code, name), import.meta.url).default : undefined;

/** Lists the files that a language needs in this subfolder. German is complete, so its files count. */
export const listFiles = (subfolder) =>
  readdirSync(path.join(folder, 'gr', subfolder), { withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map(({ name }) => path.posix.join(subfolder, name.replace(/\.ts$/, '')));

/** Not every language has former names, and the search works without extra words. */
const isRequired = (file) => !['lists/formerNames', 'searchWords'].includes(file);
export const requiredFiles = ['', 'texts', 'lists', 'assessments'].flatMap(listFiles).filter(isRequired);

export const { languages } = loadModule('app/i18n/languages.ts');
export const findLanguage = (code) => languages.find((language) => language.code === code);
