// Instruments for the app's sounds, computed as samples without recordings.
import { spawnSync } from 'node:child_process';

export const sampleRate = 44100;
export const fullTurn = 2 * Math.PI;

/** Returns a level that rises from 0 to 1 within `seconds`, and then stays at 1. */
export const ramp = (time, seconds) => Math.min(1, time / seconds);

/**
 * Computes a sound sample by sample: `sampleAt` gets a time in seconds, and returns a level from -1 to
 * 1. Fades out the last tenth, as a sound that breaks off clicks.
 */
export const createSound = (seconds, sampleAt) =>
  Float32Array.from({ length: seconds * sampleRate }, (_, index) => {
    const time = index / sampleRate;
    return sampleAt(time) * ramp(seconds - time, seconds / 10);
  });

/** Mixes samples into `target`, which it changes, starting at this second. Cuts what exceeds its end. */
export function addSamples(target, at, samples, level = 1) {
  const start = Math.round(at * sampleRate);
  const end = Math.min(samples.length, target.length - start);
  for (let index = 0; index < end; index++) target[start + index] += samples[index] * level;
  return target;
}

/** Mixes sounds. Each is [start in seconds, samples, level]. */
export function mix(...parts) {
  const end = Math.max(...parts.map(([at, samples]) => Math.round(at * sampleRate) + samples.length));
  const all = new Float32Array(end);
  parts.forEach((part) => addSamples(all, ...part));
  return all;
}

/** The state of `random`. */
let seed = 1;
/**
 * Returns a random number from 0 to 1. The order is always the same, so that sounds change only with
 * their code.
 */
export function random() {
  seed = (seed * 48271) % 2147483647;
  return seed / 2147483647;
}
/** Returns a random sample of noise, from -1 to 1. */
export const randomSample = () => 2 * random() - 1;

/** Call this before each sound: the other sounds then don't influence its random numbers. */
export const resetRandom = () => (seed = 1);

/**
 * Keeps only frequencies around this one. With a narrow `bandwidth`, which is in Hz, the sound rings at
 * that pitch.
 */
export function bandPass(samples, frequency, bandwidth) {
  const radius = Math.exp((-Math.PI * bandwidth) / sampleRate);
  const feedback = 2 * radius * Math.cos((fullTurn * frequency) / sampleRate);
  let [last, beforeLast] = [0, 0];
  return samples.map((sample) => {
    const next = (1 - radius) * sample + feedback * last - radius * radius * beforeLast;
    [beforeLast, last] = [last, next];
    return next;
  });
}

/**
 * Creates an instrument that is struck: a function that plays a note of a frequency. Each partial is
 * [factor of the frequency, level, seconds until it has faded to a third].
 */
export const createStruckSound = (partials, seconds) => (frequency) =>
  createSound(
    seconds,
    (time) =>
      partials.reduce(
        (sum, [ratio, level, fade]) =>
          sum + level * Math.sin(fullTurn * frequency * ratio * time) * Math.exp(-time / fade),
        0,
      ) * ramp(time, 0.004),
  );

export const woodNote = createStruckSound(
  [
    [1, 1, 0.3],
    [4, 0.15, 0.07],
  ],
  1.2,
);

/**
 * A drum beat, whose pitch falls from one frequency to another. After `fade` seconds, it is three times
 * as soft.
 */
export const drumBeat = (from, to, fade) => {
  let angle = 0;
  return createSound(fade * 5, (time) => {
    angle += (fullTurn * (to + (from - to) * Math.exp(-time / 0.03))) / sampleRate;
    return Math.sin(angle) * Math.exp(-time / fade) * ramp(time, 0.001);
  });
};

/** A bird's call: glides between two pitches with a slight tremolo. */
export const chirp = (from, to, seconds) => {
  let angle = 0;
  return createSound(seconds, (time) => {
    const part = time / seconds;
    angle += (fullTurn * (from + (to - from) * part + 180 * Math.sin(fullTurn * 32 * time))) / sampleRate;
    return Math.sin(angle) * Math.sin(Math.PI * part) ** 1.5;
  });
};

/** Runs a program and returns its output. Throws if the program fails. */
export function runTool(command, args, input) {
  const { status, stdout, stderr, error } = spawnSync(command, args, { input, maxBuffer: 1e9 });
  if (status !== 0) throw new Error(`${command}: ${error?.message ?? stderr}`);
  return stdout;
}
/** Options that describe these samples to sox. */
export const soxFormat = ['-t', 'f32', '-r', sampleRate, '-c', '1'];
/** Returns samples as the bytes that `soxFormat` describes: floats of 32 bits. */
export const toFloatBytes = (samples) =>
  new Uint8Array(samples.buffer, samples.byteOffset, samples.byteLength);
