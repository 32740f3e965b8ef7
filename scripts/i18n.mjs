// Compares each language's texts with the English ones. Faults in English and German end with an error; what the
// other languages still lack is only listed.
import { readdirSync } from 'node:fs';
import { require as load } from 'tsx/cjs/api';

const folder = new URL('../app/i18n/', import.meta.url);
const complete = ['en', 'gr'];

/** Names and words that another language writes as English does. */
const alike = new Set([
  'Kalimba',
  'Marimba',
  'ABC',
  'ASMR',
  'App',
  'Apple Health',
  'Apr',
  'April',
  'Aug',
  'August',
  'Check-in',
  'Check-ins',
  'Digital',
  'Emotionen',
  'Emulsion',
  'Feb',
  'Fitbit',
  'Fitness',
  'Gel',
  'Health Connect',
  'Hindi',
  'Jan',
  'Jul',
  'Jun',
  'Massage',
  'Meditation',
  'Name',
  'Nov',
  'November',
  'OK',
  'Orange',
  'PMS',
  'Paste',
  'Pause',
  'Pollen',
  'Rap',
  'Sep',
  'September',
  'Sport',
  'Spray',
  'Stress',
  'Suspension',
  'Symptom',
  'Tracker',
  'Version {version}',
  'Website',
  'Yoga',
  'kcal',
  'kg',
  'lbs',
  'min',
]);
/** The log list finds its entries by these: they must be the same everywhere. */
const filterNames =
  /^f(activity|adherence|appointments|bp|calories|custom|diary|energy|factor|fluid|focus|immunizations|labs|memory|mood|notes|nutrition|pain|sleep|symptoms|therapy|weight)$/;

const textsOf = (path) => load(new URL(path, folder).pathname, import.meta.url).default;
const filesOf = (code) =>
  readdirSync(new URL(`${code}/texts/`, folder)).filter(
    (name) => name !== 'index.ts' && name.endsWith('.ts'),
  );
const placeholders = (text) => [...new Set(text.match(/\{\w+\}/g))].sort().join(' ');
const edges = (text) => [text !== text.trimStart(), text !== text.trimEnd()].join();
const formsOf = (text) => text.split(' | ').length;
const { languages } = load(new URL('languages.ts', folder).pathname, import.meta.url);
/** How many forms a counted text has in the language. */
const formsIn = (code) => {
  const { formOf } = languages.find((language) => language.code === code);
  return 1 + Math.max(...Array.from({ length: 200 }, (_, count) => formOf(count)));
};
const words = (text) => text.replace(/\{\w+\}/g, '').match(/\p{L}{2,}/gu);

function inTwoFiles(code) {
  const home = new Map();
  const twice = [];
  for (const file of filesOf(code)) {
    for (const key of Object.keys(textsOf(`${code}/texts/${file}`))) {
      if (home.has(key)) twice.push(`${key} (${home.get(key)}, ${file})`);
      else home.set(key, file);
    }
  }
  return twice;
}

function compare(code, english) {
  const texts = textsOf(`${code}/texts/index.ts`);
  const keys = Object.keys(english);
  const shared = keys.filter((key) => texts[key]);
  const untranslated = (key) =>
    texts[key] === english[key] && words(texts[key]) && !alike.has(texts[key]) && !filterNames.test(key);
  return {
    missing: keys.filter((key) => !texts[key]),
    'not known in English': Object.keys(texts).filter((key) => !(key in english)),
    'still English': code === 'en' ? [] : shared.filter(untranslated),
    'lost placeholders': shared.filter((key) => placeholders(texts[key]) !== placeholders(english[key])),
    // One form does where a word never changes.
    'another number of forms': shared.filter((key) => ![1, formsIn(code)].includes(formsOf(texts[key]))),
    'lost blanks at an end': shared.filter((key) => edges(texts[key]) !== edges(english[key])),
    'named like its key': shared.filter((key) => texts[key] === key && /[a-z][A-Z_]/.test(key)),
    'in two files': inTwoFiles(code),
  };
}

const english = textsOf('en/texts/index.ts');
console.log(`${Object.keys(english).length} texts`);
for (const code of ['en', 'gr']) {
  const faults = Object.entries(compare(code, english)).filter(([, keys]) => keys.length > 0);
  console.log(`${code}: ${faults.length === 0 ? 'complete' : ''}`);
  for (const [fault, keys] of faults) console.log(`  ${fault} (${keys.length}): ${keys.join(', ')}`);
  if (faults.length > 0 && complete.includes(code)) process.exitCode = 1;
}
