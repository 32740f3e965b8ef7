// node scripts/emoji.mjs: makes the lists behind the choice of an emoji anew, one for each language that the app has.
import { writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import path from 'node:path';
import { root } from './lib/project.mjs';

const require = createRequire(import.meta.url);
/** The app's languages by their names in the data set. */
const languages = { en: 'en', gr: 'de' };
/** What phones of the last years can draw. */
const newestVersion = 14;
/** Skin tones and hair on their own. */
const parts = 2;

const codePoints = (text) =>
  Array.from(text, (sign) => sign.codePointAt(0).toString(16).toUpperCase()).join('-');

for (const [code, name] of Object.entries(languages)) {
  const emoji = require(`emojibase-data/${name}/data.json`);
  const { groups } = require(`emojibase-data/${name}/messages.json`);
  const inGroup = (order) =>
    emoji
      .filter((one) => one.group === order && one.version <= newestVersion)
      .sort((a, b) => a.order - b.order)
      .map(({ emoji, label, tags = [] }) => [codePoints(emoji), label, tags.join(' ')]);
  const list = groups
    .filter(({ order }) => order !== parts)
    .map(({ message, order }) => ({
      name: message[0].toUpperCase() + message.slice(1),
      emoji: inGroup(order),
    }));
  writeFileSync(path.join(root, 'app/i18n', code, 'emoji.json'), `${JSON.stringify(list)}\n`);
}
