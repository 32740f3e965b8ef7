// node scripts/tones.mjs: updates the notification sounds in assets/sounds: mp3 for Android and browsers,
// wav for iPhones. Needs sox with mp3 support, and flite for speech.
import { mkdirSync, statSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import {
  bandPass,
  toFloatBytes,
  random,
  chirp,
  drumBeat,
  mix,
  randomSample,
  soxFormat,
  sampleRate,
  ramp,
  createSound,
  createStruckSound,
  runTool,
  fullTurn,
  woodNote,
} from './lib/instruments.mjs';
import { normalizeLoudness, measureLoudness, applyLevel } from './lib/landscapes.mjs';
import { root, say } from './lib/project.mjs';

const maxSeconds = 3;

const playBell = createStruckSound(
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
const playChime = createStruckSound(
  [
    [1, 1, 0.6],
    [2.76, 0.35, 0.25],
    [5.4, 0.12, 0.08],
  ],
  2,
);
const playString = createStruckSound(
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

const kick = drumBeat(180, 52, 0.12);
/** Creates a short hiss around this frequency, in Hz. After `fade` seconds, it is three times as soft. */
const createHiss = (frequency, fade) =>
  bandPass(
    createSound(fade * 5, (time) => randomSample() * Math.exp(-time / fade)),
    frequency,
    2500,
  ).map((sample) => sample * 6);
const snare = mix([0, createHiss(3200, 0.07), 0.7], [0, drumBeat(280, 190, 0.06), 0.6]);
const hat = createHiss(9000, 0.02);

/** A dog's bark: a buzz and some noise, filtered like a throat. */
const createBark = (pitch) => {
  const seconds = 0.24;
  let angle = 0;
  const throat = createSound(seconds, (time) => {
    const part = time / seconds;
    angle += (pitch * (0.75 + 0.5 * Math.sin(Math.PI * part ** 0.6))) / sampleRate;
    return (2 * (angle % 1) - 1 + 0.4 * randomSample()) * ramp(time, 0.012) * (1 - part) ** 1.2;
  });
  return mix(
    [0, bandPass(throat, 620, 180)],
    [0, bandPass(throat, 1150, 220), 0.8],
    [0, bandPass(throat, 2500, 500), 0.5],
  );
};

/** Pills that rattle in a box. */
const shakePills = (pills) =>
  mix(
    ...Array.from({ length: pills }, () => {
      const tick = createSound(0.03, (time) => randomSample() * Math.exp(-time / 0.003));
      return [0.16 * random(), bandPass(tick, 1800 + 2600 * random(), 350), 0.4 + random()];
    }),
  );

const createBeep = (frequency) =>
  createSound(0.09, (time) => {
    const wave = Math.sin(fullTurn * frequency * time) + Math.sin(fullTurn * 3 * frequency * time) / 4;
    return wave * ramp(time, 0.005) * ramp(0.09 - time, 0.01);
  });

/** Two small bells that a clapper strikes in turn. */
const telephoneRing = createSound(0.95, (time) => {
  const clapper = 0.55 + 0.45 * Math.sin(fullTurn * 22 * time);
  const bells =
    Math.sin(fullTurn * 1180 * time) +
    0.8 * Math.sin(fullTurn * 1480 * time) +
    0.25 * Math.sin(fullTurn * 2890 * time);
  return bells * clapper * ramp(time, 0.02) * ramp(0.95 - time, 0.25);
});

/** Returns spoken words as samples, without silence around them. */
function speak(voice, words) {
  const file = path.join(tmpdir(), 'spoken.wav');
  runTool('flite', ['-voice', voice, '-t', words, '-o', file]);
  const edge = ['silence', '1', '0.02', '1%', 'fade', '0.015', 'reverse'];
  const samples = runTool('sox', [
    file,
    ...soxFormat,
    '-',
    'highpass',
    '60',
    ...edge,
    ...edge,
    'pad',
    '0',
    '0.12',
  ]);
  return new Float32Array(new Uint8Array(samples).buffer);
}

/** Puts two soft notes before the words, to draw attention. */
const addOpeningNotes = (words) =>
  mix([0, woodNote(g4 * 2), 0.25], [0.16, woodNote(c6), 0.25], [0.55, words]);

const tones = {
  bell: () => mix([0, playBell(g5)], [0.5, playBell(g5), 0.8]),
  birds: () =>
    mix(
      ...[0, 0.16, 0.32, 1.2, 1.36].map((at) => [at, chirp(3900, 2900, 0.12)]),
      [0.6, chirp(2500, 3600, 0.3), 0.6],
      [1.62, chirp(2700, 3900, 0.35), 0.6],
    ),
  vitamin_reminder: () => addOpeningNotes(speak('awb', 'Time for your vitamins.')),
  chime: () =>
    mix([0, playChime(g5)], [0.18, playChime(e5)], [0.36, playChime(c6)], [0.6, playChime(a5), 0.7]),
  chord: () =>
    mix(
      [0, playString(c4)],
      [0.03, playString(g4)],
      [0.06, playString(c5)],
      [0.09, playString(e5)],
      [0.12, playString(g5), 0.6],
    ),
  reminder_two: () =>
    mix(
      ...[0, 0.14, 0.28, 0.8, 0.94, 1.08].map((at, place) => [at, createBeep(place % 3 === 2 ? 1320 : 990)]),
    ),
  dog: () => mix([0, createBark(330)], [0.42, createBark(350)], [1.15, createBark(320), 0.8]),
  drums: () =>
    mix(
      ...[0, 0.5, 0.75].map((at) => [at, kick]),
      ...[0.25, 1].map((at) => [at, snare, 0.8]),
      ...[1.25, 1.375, 1.5].map((at, place) => [at, drumBeat(260 - 50 * place, 170 - 35 * place, 0.13), 0.9]),
      [1.75, kick],
    ),
  reminder_sound: () =>
    mix([0, woodNote(c5)], [0.22, woodNote(e5)], [0.44, woodNote(g5)], [0.88, woodNote(e5), 0.7]),
  piano: () =>
    mix(
      [0, playString(e5)],
      [0.2, playString(d5)],
      [0.4, playString(c5)],
      [0.7, playString(g4)],
      [0.7, playString(e4), 0.6],
      [0.7, playString(c4), 0.6],
    ),
  pill_box: () =>
    mix(
      [0, shakePills(14)],
      [0.24, shakePills(16)],
      [0.5, shakePills(14)],
      [0.74, shakePills(18)],
      [1.25, drumBeat(900, 700, 0.012), 0.8],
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
        createStruckSound(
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
    const words = speak('kal16', 'Reminder. Reminder.');
    return words.map(
      (sample, index) => sample * (0.4 + 0.6 * Math.sin((fullTurn * 70 * index) / sampleRate)),
    );
  },
  telephone: () => mix([0, telephoneRing], [1.4, telephoneRing]),
  time_to_take_meds: () => addOpeningNotes(speak('slt', 'Time to take your medicine.')),
  mute: () => new Float32Array(sampleRate),
};

/** Fades out the last 0.08 seconds, as a sound that breaks off clicks. */
const fadeOut = (samples) => applyLevel(samples, (time) => ramp(samples.length / sampleRate - time, 0.08));

const folder = path.join(root, 'assets', 'sounds');
mkdirSync(folder, { recursive: true });
for (const [name, createTone] of Object.entries(tones)) {
  const file = path.join(folder, `${name}.mp3`);
  const samples = fadeOut(normalizeLoudness(createTone().slice(0, maxSeconds * sampleRate), -18));
  const bytes = toFloatBytes(samples);
  runTool('sox', [...soxFormat, '-', '-C', '64', file], bytes);
  runTool(
    'sox',
    ['-D', ...soxFormat, '-', '-b', '16', path.join(folder, `${name}.wav`), 'rate', '22050'],
    bytes,
  );
  say(
    `${name}: ${(samples.length / sampleRate).toFixed(1)} s, ${Math.ceil(statSync(file).size / 1000)} kB, ${measureLoudness(samples).toFixed(1)} dB`,
  );
}
