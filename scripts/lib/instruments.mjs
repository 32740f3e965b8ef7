// What the app's sounds are made of: samples worked out from a recipe, no recordings.
import { spawnSync } from 'node:child_process';

export const rate = 44100;
export const turn = 2 * Math.PI;

export const rise = (time, seconds) => Math.min(1, time / seconds);

/** Samples of so many seconds, each from its time. The end is soft: a sound that breaks off clicks. */
export const sound = (seconds, sample) =>
  Float32Array.from({ length: seconds * rate }, (_, index) => {
    const time = index / rate;
    return sample(time) * rise(seconds - time, seconds / 10);
  });

/** Adds samples to others, from a time on. What reaches beyond their end is cut. */
export function add(all, at, samples, level = 1) {
  const start = Math.round(at * rate);
  const end = Math.min(samples.length, all.length - start);
  for (let index = 0; index < end; index++) all[start + index] += samples[index] * level;
  return all;
}

/** Sounds one over the other, each from its own time: [seconds, samples, level]. */
export function mix(...parts) {
  const end = Math.max(...parts.map(([at, samples]) => Math.round(at * rate) + samples.length));
  const all = new Float32Array(end);
  parts.forEach((part) => add(all, ...part));
  return all;
}

/** Chance that falls the same way each time, so that a sound changes only with its recipe. */
let seed = 1;
export function chance() {
  seed = (seed * 48271) % 2147483647;
  return seed / 2147483647;
}
export const noise = () => 2 * chance() - 1;

/** Each sound begins with the same luck, whichever were made before it. */
export const beginAnew = () => (seed = 1);

/** Lets through what lies around a frequency; a narrow one rings. */
export function band(samples, frequency, width) {
  const radius = Math.exp((-Math.PI * width) / rate);
  const back = 2 * radius * Math.cos((turn * frequency) / rate);
  let [last, beforeLast] = [0, 0];
  return samples.map((sample) => {
    const next = (1 - radius) * sample + back * last - radius * radius * beforeLast;
    [beforeLast, last] = [last, next];
    return next;
  });
}

/** Something that was struck: each part is [times the frequency, level, seconds until it has faded to a third]. */
export const struck = (parts, seconds) => (frequency) =>
  sound(
    seconds,
    (time) =>
      parts.reduce(
        (sum, [ratio, level, fade]) =>
          sum + level * Math.sin(turn * frequency * ratio * time) * Math.exp(-time / fade),
        0,
      ) * rise(time, 0.004),
  );

export const wood = struck(
  [
    [1, 1, 0.3],
    [4, 0.15, 0.07],
  ],
  1.2,
);

/** A drum's skin: its pitch falls. */
export const drum = (from, to, fade) => {
  let angle = 0;
  return sound(fade * 5, (time) => {
    angle += (turn * (to + (from - to) * Math.exp(-time / 0.03))) / rate;
    return Math.sin(angle) * Math.exp(-time / fade) * rise(time, 0.001);
  });
};

/** One call that glides between pitches and trembles a little. */
export const chirp = (from, to, seconds) => {
  let angle = 0;
  return sound(seconds, (time) => {
    const part = time / seconds;
    angle += (turn * (from + (to - from) * part + 180 * Math.sin(turn * 32 * time))) / rate;
    return Math.sin(angle) * Math.sin(Math.PI * part) ** 1.5;
  });
};

/** Runs a program on samples, or to get some. */
export function tool(command, args, input) {
  const { status, stdout, stderr, error } = spawnSync(command, args, { input, maxBuffer: 1e9 });
  if (status !== 0) throw new Error(`${command}: ${error?.message ?? stderr}`);
  return stdout;
}
/** How sox is told of samples as these. */
export const plain = ['-t', 'f32', '-r', rate, '-c', '1'];
export const bytesOf = (samples) => new Uint8Array(samples.buffer, samples.byteOffset, samples.byteLength);
