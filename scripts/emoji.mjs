// node scripts/emoji.mjs fr: makes the list behind the choice of an emoji anew, in one language.
//
// Indonesian ones come from packages that are too big to be installed with all others:
//   npm install --no-save cldr-annotations-full cldr-annotations-derived-full
import { writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import path from 'node:path';
import { languageOf } from './lib/languageFiles.mjs';
import { root } from './lib/project.mjs';

const require = createRequire(import.meta.url);
/** What phones of the last years can draw. */
const newestVersion = 14;
/** Skin tones and hair on their own. */
const parts = 2;

/** What the data call wrongly, or in English: names of emoji and of their groups. */
const corrections = {
  dn: { 'keycap: \\x{23}': 'tast: #', 'keycap: *': 'tast: *' },
  no: { kjærlighesbrev: 'kjærlighetsbrev' },
  pr: {
    'sorrisos e emoção': 'carinhas e emoções',
    'capacacete de socorrista': 'capacete de socorrista',
    comutadores: 'bandeiras',
  },
  rs: {
    'смайлики и люди': 'смайлики и эмоции',
    'тело людей': 'люди и тело',
    'человек за': 'человек показывает «окей»',
    'путешествия и местности': 'путешествия и места',
    'варианты досуга': 'досуг',
    флаг: 'флаги',
  },
};

const codePoints = (text) =>
  Array.from(text, (sign) => sign.codePointAt(0).toString(16).toUpperCase()).join('-');

const fromEmojibase = (name) => ({
  emoji: require(`emojibase-data/${name}/data.json`),
  groups: require(`emojibase-data/${name}/messages.json`).groups,
});

function inIndonesian() {
  const { emoji, groups } = fromEmojibase('en');
  const names = {
    ...require('cldr-annotations-full/annotations/id/annotations.json').annotations.annotations,
    ...require('cldr-annotations-derived-full/annotationsDerived/id/annotations.json').annotationsDerived
      .annotations,
  };
  const groupNames = [
    ...['senyuman & emosi', 'orang & tubuh', 'komponen', 'hewan & alam', 'makanan & minuman'],
    ...['perjalanan & tempat', 'aktivitas', 'objek', 'simbol', 'bendera'],
  ];
  const inItsWords = (one) => {
    const named = names[one.emoji] ?? names[one.emoji.replaceAll('\uFE0F', '')];
    // The data have no names for the keys of a telephone.
    if (!named) return { ...one, label: one.label.replace('keycap', 'tombol'), tags: ['tombol'] };
    return { ...one, label: named.tts[0].replace('keycap', 'tombol'), tags: named.default };
  };
  return {
    emoji: emoji.filter(({ version, group }) => version <= newestVersion && group >= 0).map(inItsWords),
    groups: groups.map((group) => ({ ...group, message: groupNames[group.order] })),
  };
}

const [code] = process.argv.slice(2);
const language = languageOf(code);
if (!language) throw new Error('Name a language by its code: node scripts/emoji.mjs fr');
const { emoji, groups } = code === 'ind' ? inIndonesian() : fromEmojibase(language.onDevice[0]);

const corrected = (text) => corrections[code]?.[text.toLowerCase()] ?? text;
/** Some data have a missing word as "undefined". */
const words = (label, tags) =>
  tags
    .map((tag) => (tag === label ? corrected(label) : tag))
    .join(' ')
    .replace(' undefined', '');

const inGroup = (order) =>
  emoji
    .filter((one) => one.group === order && one.version <= newestVersion)
    .sort((a, b) => a.order - b.order)
    .map(({ emoji: sign, label, tags = [] }) => [codePoints(sign), corrected(label), words(label, tags)]);
const list = groups
  .filter(({ order }) => order !== parts)
  .map(({ message, order }) => {
    const name = corrected(message);
    return { name: name[0].toUpperCase() + name.slice(1), emoji: inGroup(order) };
  });
writeFileSync(path.join(root, 'app', 'i18n', code, 'emoji.json'), `${JSON.stringify(list)}\n`);
