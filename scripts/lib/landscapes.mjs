// Building blocks of soundscapes: noise, filters, random events, reverb and loudness.
import { addSamples, random, randomSample, sampleRate, ramp, fullTurn } from './instruments.mjs';

export const silence = (seconds) => new Float32Array(Math.round(seconds * sampleRate));

/** Noise that is equally loud at all frequencies. */
export const whiteNoise = (seconds) => silence(seconds).map(randomSample);

/** Noise that is softer at higher frequencies, like distant rain. */
export function pinkNoise(seconds) {
  // Three smoothed copies and the noise itself approximate a slope of 3 dB per octave.
  let [low, middle, high] = [0, 0, 0];
  return silence(seconds).map(() => {
    const now = randomSample();
    low = 0.99765 * low + now * 0.099046;
    middle = 0.963 * middle + now * 0.2965164;
    high = 0.57 * high + now * 1.0526913;
    return (low + middle + high + now * 0.1848) / 4;
  });
}

/** Noise that rumbles. */
export function brownNoise(seconds) {
  let last = 0;
  return silence(seconds).map(() => (last = 0.998 * last + randomSample() * 0.06));
}

/**
 * Applies a biquad filter: each new sample is a weighted sum of the last three samples of the sound and
 * the last two of the result. `inputWeightsOf` returns the weights of the sound's samples, which decide
 * what the filter removes. `resonance` is the filter's Q: above 0.707, frequencies around the limit get
 * louder, below it, they get softer.
 */
function applyFilter(samples, frequency, resonance, inputWeightsOf) {
  const angle = (fullTurn * frequency) / sampleRate;
  const alpha = Math.sin(angle) / (2 * resonance);
  const [b0, b1, b2] = inputWeightsOf(Math.cos(angle)).map((weight) => weight / (1 + alpha));
  const [a1, a2] = [(-2 * Math.cos(angle)) / (1 + alpha), (1 - alpha) / (1 + alpha)];
  let [in1, in2, out1, out2] = [0, 0, 0, 0];
  return samples.map((sample) => {
    const out = b0 * sample + b1 * in1 + b2 * in2 - a1 * out1 - a2 * out2;
    [in2, in1, out2, out1] = [in1, sample, out1, out];
    return out;
  });
}
/** Removes frequencies above this one, in Hz. */
export const lowPass = (samples, frequency, resonance = 0.707) =>
  applyFilter(samples, frequency, resonance, (cos) => [(1 - cos) / 2, 1 - cos, (1 - cos) / 2]);
/** Removes frequencies below this one, in Hz. */
export const highPass = (samples, frequency, resonance = 0.707) =>
  applyFilter(samples, frequency, resonance, (cos) => [(1 + cos) / 2, -1 - cos, (1 + cos) / 2]);

/** Changes the volume over time: `levelAt` returns the factor for a time in seconds. */
export const applyLevel = (samples, levelAt) =>
  samples.map((sample, index) => sample * levelAt(index / sampleRate));

/**
 * Creates a function that returns a level for a time in seconds. The level varies smoothly between 0 and
 * 1, with a new random target at each interval.
 */
export function createRandomCurve(seconds, interval) {
  const targets = Array.from({ length: Math.ceil(seconds / interval) + 2 }, random);
  return (time) => {
    const index = Math.floor(time / interval);
    const part = (1 - Math.cos(Math.PI * (time / interval - index))) / 2;
    return targets[index] * (1 - part) + targets[index + 1] * part;
  };
}

/** Scatters sounds at random times, `perSecond` on average. `createEvent` creates each of them. */
export function scatter(seconds, perSecond, createEvent) {
  const all = silence(seconds);
  for (let time = 0; time < seconds; time -= Math.log(1 - random() * 0.9999) / perSecond) {
    addSamples(all, time, createEvent());
  }
  return all;
}

/** A drop that falls into water: its pitch rises while it fades. */
export function createDrop(frequency, seconds, rise = 0.6) {
  let angle = 0;
  return silence(seconds).map((_, index) => {
    const part = index / sampleRate / seconds;
    angle += (fullTurn * frequency * (1 + rise * part)) / sampleRate;
    return Math.sin(angle) * Math.exp(-5 * part) * ramp(index / sampleRate, 0.0015) * (1 - part);
  });
}

/**
 * Adds reverb. `share` is how much of the result is reverb, from 0 to 1. After `seconds`, it has faded
 * to a thousandth. The result is as long as the samples: they need silence at their end, for the reverb
 * to fade.
 */
export function addReverb(samples, { share = 0.3, seconds = 2 } = {}) {
  // Each of these repeats the sound after a delay, again and again, and each echo is softer and duller than
  // the one before. The delays, in samples, have no common factor, so that the echoes don't coincide.
  const echoLoops = [1687, 1601, 2053, 2251, 1427, 1933].map((length) => {
    const feedback = 10 ** ((-3 * length) / sampleRate / seconds);
    const delayLine = new Float32Array(length);
    let [position, dullEcho] = [0, 0];
    return (sample) => {
      const echo = delayLine[position];
      dullEcho = 0.65 * echo + 0.35 * dullEcho;
      delayLine[position] = sample + dullEcho * feedback;
      position = (position + 1) % length;
      return echo;
    };
  });
  // Each of these blurs the echoes, as single ones would be heard.
  const blurs = [225, 556, 441].map((length) => {
    const delayLine = new Float32Array(length);
    let position = 0;
    return (sample) => {
      const delayed = delayLine[position];
      delayLine[position] = sample + delayed / 2;
      position = (position + 1) % length;
      return delayed - sample / 2;
    };
  });
  return samples.map((sample) => {
    const echoes = echoLoops.reduce((sum, nextEcho) => sum + nextEcho(sample), 0) / 6;
    return sample * (1 - share) + share * blurs.reduce((reverb, blur) => blur(reverb), echoes);
  });
}

/** Measures the perceived loudness in dB, as broadcasting does. Quiet parts don't count. */
export function measureLoudness(samples) {
  // Ears hear low frequencies less, and high ones more.
  const weighted = highPass(samples, 60, 0.5);
  const bright = highPass(samples, 1700, 0.7);
  const step = Math.round(0.4 * sampleRate);
  const parts = [];
  for (let start = 0; start + step <= samples.length; start += step / 4) {
    let sum = 0;
    for (let index = Math.floor(start); index < start + step; index++)
      sum += (weighted[index] + 0.58 * bright[index]) ** 2;
    parts.push(sum / step);
  }
  const mean = (powers) => powers.reduce((sum, power) => sum + power, 0) / Math.max(1, powers.length);
  const audible = parts.filter((power) => power > 1e-7);
  const counted = audible.filter((power) => power > mean(audible) / 10);
  return 10 * Math.log10(mean(counted) || 1e-9);
}

/** Brings samples to this loudness in dB. Rounds off peaks instead of cutting them. */
export function normalizeLoudness(samples, targetLoudness) {
  let normalized = highPass(samples, 25);
  // Rounding off lowers the loudness a little, so repeat it.
  for (let round = 0; round < 4; round++) {
    const gain = 10 ** ((targetLoudness - measureLoudness(normalized)) / 20);
    normalized = normalized.map((sample) => 0.8 * Math.tanh((sample * gain) / 0.8));
  }
  return normalized;
}
