// What soundscapes are made of besides single notes: noise that lasts, many small events, rooms.
import { add, chance, noise, rate, rise, turn } from './instruments.mjs';

export const silence = (seconds) => new Float32Array(Math.round(seconds * rate));

/** Noise as loud at each pitch as at any other. */
export const white = (seconds) => silence(seconds).map(noise);

/** Softer the higher it is, as rain far away. */
export function pink(seconds) {
  // Three slow followers and the noise itself come close to 3 dB less for each octave.
  let [low, middle, high] = [0, 0, 0];
  return silence(seconds).map(() => {
    const now = noise();
    low = 0.99765 * low + now * 0.099046;
    middle = 0.963 * middle + now * 0.2965164;
    high = 0.57 * high + now * 1.0526913;
    return (low + middle + high + now * 0.1848) / 4;
  });
}

/** A deep rumble. */
export function brown(seconds) {
  let last = 0;
  return silence(seconds).map(() => (last = 0.998 * last + noise() * 0.06));
}

/** A filter of the second order, by the usual formulas for sound. */
function filtered(samples, frequency, width, numerator) {
  const angle = (turn * frequency) / rate;
  const alpha = Math.sin(angle) / (2 * width);
  const [b0, b1, b2] = numerator(Math.cos(angle)).map((part) => part / (1 + alpha));
  const [a1, a2] = [(-2 * Math.cos(angle)) / (1 + alpha), (1 - alpha) / (1 + alpha)];
  let [in1, in2, out1, out2] = [0, 0, 0, 0];
  return samples.map((now) => {
    const out = b0 * now + b1 * in1 + b2 * in2 - a1 * out1 - a2 * out2;
    [in2, in1, out2, out1] = [in1, now, out1, out];
    return out;
  });
}
/** Without what is higher. */
export const below = (samples, frequency, width = 0.707) =>
  filtered(samples, frequency, width, (cos) => [(1 - cos) / 2, 1 - cos, (1 - cos) / 2]);
/** Without what is lower. */
export const above = (samples, frequency, width = 0.707) =>
  filtered(samples, frequency, width, (cos) => [(1 + cos) / 2, -1 - cos, (1 + cos) / 2]);

/** Louder and softer, by a level for each time. */
export const shaped = (samples, level) => samples.map((sample, index) => sample * level(index / rate));

/** A level that wanders between 0 and 1, with a new aim every so many seconds. */
export function wandering(seconds, pace) {
  const aims = Array.from({ length: Math.ceil(seconds / pace) + 2 }, chance);
  return (time) => {
    const place = Math.floor(time / pace);
    const part = (1 - Math.cos(Math.PI * (time / pace - place))) / 2;
    return aims[place] * (1 - part) + aims[place + 1] * part;
  };
}

/** Events that come by chance, so many in a second: `make` gives the samples of one. */
export function sprinkled(seconds, perSecond, make) {
  const all = silence(seconds);
  for (let time = 0; time < seconds; time -= Math.log(1 - chance() * 0.9999) / perSecond) {
    add(all, time, make());
  }
  return all;
}

/** A drop in water: its pitch rises while it fades. */
export function drop(frequency, seconds, climb = 0.6) {
  let angle = 0;
  return silence(seconds).map((_, index) => {
    const part = index / rate / seconds;
    angle += (turn * frequency * (1 + climb * part)) / rate;
    return Math.sin(angle) * Math.exp(-5 * part) * rise(index / rate, 0.0015) * (1 - part);
  });
}

/** A room that answers: echoes of many lengths, each softer and duller than the one before. */
export function inRoom(samples, { share = 0.3, seconds = 2 } = {}) {
  const echoes = [1687, 1601, 2053, 2251, 1427, 1933].map((length) => {
    const keep = 10 ** ((-3 * length) / rate / seconds);
    const line = new Float32Array(length);
    let [place, dull] = [0, 0];
    return (sample) => {
      const back = line[place];
      dull = 0.65 * back + 0.35 * dull;
      line[place] = sample + dull * keep;
      place = (place + 1) % length;
      return back;
    };
  });
  const spread = [225, 556, 441].map((length) => {
    const line = new Float32Array(length);
    let place = 0;
    return (sample) => {
      const back = line[place];
      line[place] = sample + back / 2;
      place = (place + 1) % length;
      return back - sample / 2;
    };
  });
  return samples.map((sample) => {
    const wet = echoes.reduce((sum, echo) => sum + echo(sample), 0) / 6;
    return sample * (1 - share) + share * spread.reduce((now, pass) => pass(now), wet);
  });
}

/** How loud people hear it, in dB: the quiet parts between don't count, as broadcasting measures it. */
export function loudness(samples) {
  // Ears take less from the depth and more from the heights.
  const heard = above(samples, 60, 0.5);
  const bright = above(samples, 1700, 0.7);
  const step = Math.round(0.4 * rate);
  const parts = [];
  for (let start = 0; start + step <= samples.length; start += step / 4) {
    let sum = 0;
    for (let index = Math.floor(start); index < start + step; index++)
      sum += (heard[index] + 0.58 * bright[index]) ** 2;
    parts.push(sum / step);
  }
  const mean = (powers) => powers.reduce((sum, power) => sum + power, 0) / Math.max(1, powers.length);
  const audible = parts.filter((power) => power > 1e-7);
  const counted = audible.filter((power) => power > mean(audible) / 10);
  return 10 * Math.log10(mean(counted) || 1e-9);
}

/** As loud as all others, in dB. What stands out is rounded off rather than cut. */
export function levelled(samples, aim) {
  let now = above(samples, 25);
  // Rounding takes a little away, so it takes more than one round.
  for (let round = 0; round < 4; round++) {
    const gain = 10 ** ((aim - loudness(now)) / 20);
    now = now.map((sample) => 0.8 * Math.tanh((sample * gain) / 0.8));
  }
  return now;
}
