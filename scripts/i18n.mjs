// npm run i18n: whether each language has all that belongs to one. Whoever translates asks for theirs:
//   node scripts/i18n.mjs fr            every fault, and what somebody should look at
//   node scripts/i18n.mjs fr --missing  only the files that are not there yet
import { filesOfALanguage, hasPart, languageOf, languages } from './lib/languageFiles.mjs';
import { listFaults, listsToLookAt, renamedFaults } from './lib/listFaults.mjs';
import { partFaults } from './lib/partFaults.mjs';
import { changedTextFaults, textFaults, textsToLookAt } from './lib/textFaults.mjs';

const missingFiles = (code) =>
  languageOf(code).standsOn ? [] : filesOfALanguage.filter((file) => !hasPart(code, file));

/** English is what the others are compared with, and has lists of its own kind. */
function faultsOf(code) {
  if (code === 'en') return textFaults(code);
  if (languageOf(code).standsOn) return [...changedTextFaults(code), ...renamedFaults(code)];
  return [
    ...missingFiles(code).map((file) => `${file}: not there yet`),
    ...textFaults(code),
    ...listFaults(code),
    ...partFaults(code),
  ];
}

const tell = (lines) => lines.forEach((line) => console.log(`  ${line}`));

function tellAll(code) {
  const questions = [...textsToLookAt(code), ...listsToLookAt(code)];
  if (questions.length > 0) console.log(`To look at, they may be right (${questions.length}):`);
  tell(questions);
  const faults = faultsOf(code);
  console.log(faults.length > 0 ? `Faults (${faults.length}):` : `${code}: complete`);
  tell(faults);
}

/** A language that can be chosen must be complete. */
function tellShortly({ code, load, isUnfinished }) {
  const isOffered = code === 'en' || (load && !isUnfinished);
  const faults = faultsOf(code);
  if (faults.length === 0) return console.log(`${code}: complete`);
  console.log(`${code}: ${faults.length} faults${isOffered ? '' : ', not finished yet'}`);
  if (!isOffered) return undefined;
  tell(faults);
  process.exitCode = 1;
}

const [code, option] = process.argv.slice(2);
if (!code) {
  const isBegun = ({ code }) => hasPart(code, 'texts/common') || hasPart(code, 'index');
  languages.filter(isBegun).forEach(tellShortly);
  const others = languages.filter((language) => !isBegun(language)).map(({ code }) => code);
  if (others.length > 0) console.log(`Nobody has begun: ${others.join(', ')}`);
} else if (!languages.some((language) => language.code === code))
  throw new Error(`No language is called ${code}.`);
else if (option === '--missing') console.log(missingFiles(code).join('\n') || 'All files are there.');
else tellAll(code);
