// node scripts/emoji.mjs fr: updates the emoji picker's list in one language.
//
// Indonesian needs packages that are too large to install with the others:
//   npm install --no-save cldr-annotations-full cldr-annotations-derived-full
import { writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import path from 'node:path';
import { findLanguage } from './lib/languageFiles.mjs';
import { root } from './lib/project.mjs';

const require = createRequire(import.meta.url);
/** The newest Emoji version that most phones can draw. */
const newestVersion = 14;
/** The group of skin tones and hair styles, which are no emoji by themselves. */
const componentGroup = 2;

/** Corrects names of emoji and groups that are wrong or English in the data. */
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

/** Returns the code points of an emoji: "1F62E-200D-1F4A8". */
const codePoints = (text) =>
  Array.from(text, (sign) => sign.codePointAt(0).toString(16).toUpperCase()).join('-');

/** Reads the data of the package emojibase in this language, by its folder's name: "en". */
const readEmojibase = (name) => ({
  emoji: require(`emojibase-data/${name}/data.json`),
  groups: require(`emojibase-data/${name}/messages.json`).groups,
});

/**
 * Creates data like those of emojibase in Indonesian, which it lacks: English data with the names from
 * another package.
 */
function createIndonesianData() {
  const { emoji, groups } = readEmojibase('en');
  const annotations = {
    ...require('cldr-annotations-full/annotations/id/annotations.json').annotations.annotations,
    ...require('cldr-annotations-derived-full/annotationsDerived/id/annotations.json').annotationsDerived
      .annotations,
  };
  const groupNames = [
    ...['senyuman & emosi', 'orang & tubuh', 'komponen', 'hewan & alam', 'makanan & minuman'],
    ...['perjalanan & tempat', 'aktivitas', 'objek', 'simbol', 'bendera'],
  ];
  const translateEmoji = (entry) => {
    const annotation = annotations[entry.emoji] ?? annotations[entry.emoji.replaceAll('\uFE0F', '')];
    // The data lack names for keycaps.
    if (!annotation) return { ...entry, label: entry.label.replace('keycap', 'tombol'), tags: ['tombol'] };
    return { ...entry, label: annotation.tts[0].replace('keycap', 'tombol'), tags: annotation.default };
  };
  return {
    emoji: emoji.filter(({ version, group }) => version <= newestVersion && group >= 0).map(translateEmoji),
    groups: groups.map((group) => ({ ...group, message: groupNames[group.order] })),
  };
}

const [code] = process.argv.slice(2);
const language = findLanguage(code);
if (!language) throw new Error('Name a language by its code: node scripts/emoji.mjs fr');
const { emoji, groups } = code === 'ind' ? createIndonesianData() : readEmojibase(language.deviceCodes[0]);

const applyCorrections = (text) => corrections[code]?.[text.toLowerCase()] ?? text;
/** Joins the tags by which an emoji is found. Some data contain "undefined" for a missing tag. */
const collectSearchWords = (label, tags) =>
  tags
    .map((tag) => (tag === label ? applyCorrections(label) : tag))
    .join(' ')
    .replace(' undefined', '');

/** Lists the emoji of a group. Each is [code points, name, words by which a search finds it]. */
const listGroup = (order) =>
  emoji
    .filter((entry) => entry.group === order && entry.version <= newestVersion)
    .sort((a, b) => a.order - b.order)
    .map(({ emoji: sign, label, tags = [] }) => [
      codePoints(sign),
      applyCorrections(label),
      collectSearchWords(label, tags),
    ]);
const list = groups
  .filter(({ order }) => order !== componentGroup)
  .map(({ message, order }) => {
    const name = applyCorrections(message);
    return { name: name[0].toUpperCase() + name.slice(1), emoji: listGroup(order) };
  });
writeFileSync(path.join(root, 'app', 'i18n', code, 'emoji.json'), `${JSON.stringify(list)}\n`);
