// Building blocks of soundscapes: noise, filters, random events, reverb and loudness.
import { addSamples, random, noise, sampleRate, ramp, fullTurn } from './instruments.mjs';

export const silence = (seconds) => new Float32Array(Math.round(seconds * sampleRate));

/** Noise that is equally loud at all frequencies. */
export const whiteNoise = (seconds) => silence(seconds).map(noise);

/** Noise that is softer at higher frequencies, like distant rain. */
export function pinkNoise(seconds) {
  // Three smoothed copies and the noise itself approximate a slope of 3 dB per octave.
  let [low, middle, high] = [0, 0, 0];
  return silence(seconds).map(() => {
    const now = noise();
    low = 0.99765 * low + now * 0.099046;
    middle = 0.963 * middle + now * 0.2965164;
    high = 0.57 * high + now * 1.0526913;
    return (low + middle + high + now * 0.1848) / 4;
  });
}

/** Noise that rumbles. */
export function brownNoise(seconds) {
  let last = 0;
  return silence(seconds).map(() => (last = 0.998 * last + noise() * 0.06));
}

/** Applies a second-order filter. The formulas are the usual ones for audio. */
function applyFilter(samples, frequency, width, numerator) {
  const angle = (fullTurn * frequency) / sampleRate;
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
/** Removes frequencies above this one. */
export const lowPass = (samples, frequency, width = 0.707) =>
  applyFilter(samples, frequency, width, (cos) => [(1 - cos) / 2, 1 - cos, (1 - cos) / 2]);
/** Removes frequencies below this one. */
export const highPass = (samples, frequency, width = 0.707) =>
  applyFilter(samples, frequency, width, (cos) => [(1 + cos) / 2, -1 - cos, (1 + cos) / 2]);

/** Changes the volume over time. */
export const applyLevel = (samples, level) =>
  samples.map((sample, index) => sample * level(index / sampleRate));

/** Creates a level that varies randomly between 0 and 1, with a new target at each interval. */
export function createRandomCurve(seconds, interval) {
  const aims = Array.from({ length: Math.ceil(seconds / interval) + 2 }, random);
  return (time) => {
    const place = Math.floor(time / interval);
    const part = (1 - Math.cos(Math.PI * (time / interval - place))) / 2;
    return aims[place] * (1 - part) + aims[place + 1] * part;
  };
}

/** Scatters sounds at random times, `perSecond` on average. `make` creates each of them. */
export function scatter(seconds, perSecond, make) {
  const all = silence(seconds);
  for (let time = 0; time < seconds; time -= Math.log(1 - random() * 0.9999) / perSecond) {
    addSamples(all, time, make());
  }
  return all;
}

/** A drop that falls into water: its pitch rises while it fades. */
export function createDrop(frequency, seconds, climb = 0.6) {
  let angle = 0;
  return silence(seconds).map((_, index) => {
    const part = index / sampleRate / seconds;
    angle += (fullTurn * frequency * (1 + climb * part)) / sampleRate;
    return Math.sin(angle) * Math.exp(-5 * part) * ramp(index / sampleRate, 0.0015) * (1 - part);
  });
}

/** Adds reverb: echoes of several lengths, each softer and duller than the one before. */
export function addReverb(samples, { share = 0.3, seconds = 2 } = {}) {
  const echoes = [1687, 1601, 2053, 2251, 1427, 1933].map((length) => {
    const keep = 10 ** ((-3 * length) / sampleRate / seconds);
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

/** Measures the perceived loudness in dB, as broadcasting does. Quiet parts don't count. */
export function measureLoudness(samples) {
  // Ears hear low frequencies less, and high ones more.
  const heard = highPass(samples, 60, 0.5);
  const bright = highPass(samples, 1700, 0.7);
  const step = Math.round(0.4 * sampleRate);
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

/** Brings samples to this loudness in dB. Rounds off peaks instead of cutting them. */
export function normalizeLoudness(samples, targetLoudness) {
  let now = highPass(samples, 25);
  // Rounding off lowers the loudness a little, so repeat it.
  for (let round = 0; round < 4; round++) {
    const gain = 10 ** ((targetLoudness - measureLoudness(now)) / 20);
    now = now.map((sample) => 0.8 * Math.tanh((sample * gain) / 0.8));
  }
  return now;
}
