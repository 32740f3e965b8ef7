/*
 * Checks that each reminder tone except `default` has its sound files, is named in `app.json` and
 * is recognised by the `toneName` of browsers.
 */
import { existsSync, readFileSync } from 'node:fs';
import { reminderTones } from '@/domain/catalogues/reminderTones';
import { toneName } from './tones.web';

test('has a sound file of each tone for phones and browsers', () => {
  const wav = (tone: string) => `assets/sounds/${tone}.wav`;
  const tones = reminderTones.map(({ sound }) => sound).filter((sound) => sound !== 'default');
  const file = (tone: string) => `assets/sounds/${tone}.mp3`;
  const phoneBuild = readFileSync('app.json', 'utf8');
  expect(tones.filter((tone) => !existsSync(file(tone)) || !existsSync(wav(tone)))).toEqual([]);
  // The path has to stand there in quotes, for a tone `bell` as "./assets/sounds/bell.mp3".
  expect(tones.filter((tone) => !phoneBuild.includes(`"./${file(tone)}"`))).toEqual([]);
  expect(tones.filter((tone) => toneName(`${tone}.mp3`) !== tone)).toEqual([]);
  expect([toneName('default.mp3'), toneName(undefined)]).toEqual([undefined, undefined]);
});
