// node scripts/tones.mjs: makes the sounds of the notifications anew, into assets/sounds: as mp3 for Android and the
// browser, as wav for iPhones. Needs sox (with its format mp3) and flite, which speaks.
import { mkdirSync, statSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import {
  band,
  bytesOf,
  chance,
  chirp,
  drum,
  mix,
  noise,
  plain,
  rate,
  rise,
  sound,
  struck,
  tool,
  turn,
  wood,
} from './lib/instruments.mjs';
import { levelled, loudness, shaped } from './lib/landscapes.mjs';
import { root, say } from './lib/project.mjs';

/** No tone is longer, in seconds. */
const longest = 3;

const bell = struck(
  [
    [0.5, 0.3, 1],
    [1, 1, 0.7],
    [1.19, 0.5, 0.5],
    [1.5, 0.3, 0.4],
    [2, 0.5, 0.35],
    [2.74, 0.2, 0.2],
  ],
  2.4,
);
const tube = struck(
  [
    [1, 1, 0.6],
    [2.76, 0.35, 0.25],
    [5.4, 0.12, 0.08],
  ],
  2,
);
const string = struck(
  [
    [1, 1, 0.6],
    [2, 0.5, 0.45],
    [3.01, 0.25, 0.3],
    [4.02, 0.14, 0.2],
    [5.04, 0.08, 0.15],
  ],
  1.8,
);

const [c4, e4, g4, c5, d5, e5, g5, a5, c6] = [261.6, 329.6, 392, 523.3, 587.3, 659.3, 784, 880, 1046.5];

const kick = drum(180, 52, 0.12);
const hiss = (frequency, fade) =>
  band(
    sound(fade * 5, (time) => noise() * Math.exp(-time / fade)),
    frequency,
    2500,
  ).map((sample) => sample * 6);
const snare = mix([0, hiss(3200, 0.07), 0.7], [0, drum(280, 190, 0.06), 0.6]);
const hat = hiss(9000, 0.02);

/** A voice is a buzz and some breath, shaped by a throat. */
const bark = (pitch) => {
  const seconds = 0.24;
  let angle = 0;
  const throat = sound(seconds, (time) => {
    const part = time / seconds;
    angle += (pitch * (0.75 + 0.5 * Math.sin(Math.PI * part ** 0.6))) / rate;
    return (2 * (angle % 1) - 1 + 0.4 * noise()) * rise(time, 0.012) * (1 - part) ** 1.2;
  });
  return mix(
    [0, band(throat, 620, 180)],
    [0, band(throat, 1150, 220), 0.8],
    [0, band(throat, 2500, 500), 0.5],
  );
};

/** Pills that jump in their box, and its lid. */
const shake = (pills) =>
  mix(
    ...Array.from({ length: pills }, () => {
      const tick = sound(0.03, (time) => noise() * Math.exp(-time / 0.003));
      return [0.16 * chance(), band(tick, 1800 + 2600 * chance(), 350), 0.4 + chance()];
    }),
  );

const beep = (frequency) =>
  sound(0.09, (time) => {
    const wave = Math.sin(turn * frequency * time) + Math.sin(turn * 3 * frequency * time) / 4;
    return wave * rise(time, 0.005) * rise(0.09 - time, 0.01);
  });

/** Two small bells and the clapper between them. */
const ring = sound(0.95, (time) => {
  const clapper = 0.55 + 0.45 * Math.sin(turn * 22 * time);
  const bells =
    Math.sin(turn * 1180 * time) + 0.8 * Math.sin(turn * 1480 * time) + 0.25 * Math.sin(turn * 2890 * time);
  return bells * clapper * rise(time, 0.02) * rise(0.95 - time, 0.25);
});

/** Spoken words without the silence around them. */
function spoken(voice, words) {
  const file = path.join(tmpdir(), 'spoken.wav');
  tool('flite', ['-voice', voice, '-t', words, '-o', file]);
  const edge = ['silence', '1', '0.02', '1%', 'fade', '0.015', 'reverse'];
  const samples = tool('sox', [file, ...plain, '-', 'highpass', '60', ...edge, ...edge, 'pad', '0', '0.12']);
  return new Float32Array(new Uint8Array(samples).buffer);
}

/** Two soft notes, so that the words find an ear. */
const withCall = (words) => mix([0, wood(g4 * 2), 0.25], [0.16, wood(c6), 0.25], [0.55, words]);

const tones = {
  bell: () => mix([0, bell(g5)], [0.5, bell(g5), 0.8]),
  birds: () =>
    mix(
      ...[0, 0.16, 0.32, 1.2, 1.36].map((at) => [at, chirp(3900, 2900, 0.12)]),
      [0.6, chirp(2500, 3600, 0.3), 0.6],
      [1.62, chirp(2700, 3900, 0.35), 0.6],
    ),
  vitamin_reminder: () => withCall(spoken('awb', 'Time for your vitamins.')),
  chime: () => mix([0, tube(g5)], [0.18, tube(e5)], [0.36, tube(c6)], [0.6, tube(a5), 0.7]),
  chord: () =>
    mix([0, string(c4)], [0.03, string(g4)], [0.06, string(c5)], [0.09, string(e5)], [0.12, string(g5), 0.6]),
  reminder_two: () =>
    mix(...[0, 0.14, 0.28, 0.8, 0.94, 1.08].map((at, place) => [at, beep(place % 3 === 2 ? 1320 : 990)])),
  dog: () => mix([0, bark(330)], [0.42, bark(350)], [1.15, bark(320), 0.8]),
  drums: () =>
    mix(
      ...[0, 0.5, 0.75].map((at) => [at, kick]),
      ...[0.25, 1].map((at) => [at, snare, 0.8]),
      ...[1.25, 1.375, 1.5].map((at, place) => [at, drum(260 - 50 * place, 170 - 35 * place, 0.13), 0.9]),
      [1.75, kick],
    ),
  reminder_sound: () => mix([0, wood(c5)], [0.22, wood(e5)], [0.44, wood(g5)], [0.88, wood(e5), 0.7]),
  piano: () =>
    mix(
      [0, string(e5)],
      [0.2, string(d5)],
      [0.4, string(c5)],
      [0.7, string(g4)],
      [0.7, string(e4), 0.6],
      [0.7, string(c4), 0.6],
    ),
  pill_box: () =>
    mix(
      [0, shake(14)],
      [0.24, shake(16)],
      [0.5, shake(14)],
      [0.74, shake(18)],
      [1.25, drum(900, 700, 0.012), 0.8],
    ),
  rap: () =>
    mix(
      ...[0, 0.45, 0.9, 1.5].map((at) => [at, kick]),
      ...[0.6, 1.8].map((at) => [at, snare, 0.9]),
      ...[0, 0.3, 0.6, 0.9, 1.2, 1.5, 1.65, 1.8, 2.1].map((at) => [at, hat, 0.25]),
      ...[
        [0, 65.4],
        [0.45, 65.4],
        [0.9, 77.8],
        [1.5, 58.3],
      ].map(([at, low]) => [
        at,
        struck(
          [
            [1, 1, 0.3],
            [2, 0.5, 0.2],
            [3, 0.2, 0.1],
          ],
          0.6,
        )(low),
        0.7,
      ]),
    ),
  reminder_one: () => {
    const words = spoken('kal16', 'Reminder. Reminder.');
    return words.map((sample, index) => sample * (0.4 + 0.6 * Math.sin((turn * 70 * index) / rate)));
  },
  telephone: () => mix([0, ring], [1.4, ring]),
  time_to_take_meds: () => withCall(spoken('slt', 'Time to take your medicine.')),
  mute: () => new Float32Array(rate),
};

const softEnd = (samples) => shaped(samples, (time) => rise(samples.length / rate - time, 0.08));

const folder = path.join(root, 'assets', 'sounds');
mkdirSync(folder, { recursive: true });
for (const [name, make] of Object.entries(tones)) {
  const file = path.join(folder, `${name}.mp3`);
  const samples = softEnd(levelled(make().slice(0, longest * rate), -18));
  const bytes = bytesOf(samples);
  tool('sox', [...plain, '-', '-C', '64', file], bytes);
  tool('sox', ['-D', ...plain, '-', '-b', '16', path.join(folder, `${name}.wav`), 'rate', '22050'], bytes);
  say(
    `${name}: ${(samples.length / rate).toFixed(1)} s, ${Math.ceil(statSync(file).size / 1000)} kB, ${loudness(samples).toFixed(1)} dB`,
  );
}
