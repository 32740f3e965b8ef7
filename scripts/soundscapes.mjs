// node scripts/soundscapes.mjs [name …]: updates the soundscapes in service/sounds. Needs sox with mp3
// support.
//
// Soundscapes are played in a loop. The last seconds (`overlap`) sound together with the first ones of the
// next round. Continuous sounds fade in and out there. Music lets its last notes fade there.
//
// The functions return sounds as samples, from -1 to 1. Those with `seconds` fill this time. Those with
// `key` play one note: the number of a piano key (`frequencyOf`).
import { mkdirSync, statSync } from 'node:fs';
import path from 'node:path';
import {
  addSamples,
  bandPass,
  resetRandom,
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
} from './lib/instruments.mjs';
import {
  highPass,
  lowPass,
  brownNoise,
  createDrop,
  addReverb,
  normalizeLoudness,
  measureLoudness,
  pinkNoise,
  applyLevel,
  silence,
  scatter,
  createRandomCurve,
  whiteNoise,
} from './lib/landscapes.mjs';
import { root, say } from './lib/project.mjs';

/** In seconds. The player has the same number (`overlapSeconds` in the app's catalogue of soundscapes). */
const overlap = 4;

const randomBetween = (least, most) => least + (most - least) * random();
const pickRandom = (choices) => choices[Math.floor(random() * choices.length)];
/** Mixes sounds that start together. Each is [samples, level]. */
const mixLayers = (...layers) => mix(...layers.map(([samples, level]) => [0, samples, level]));
/** The frequency of a piano key. Key 69 is the concert pitch A, 440 Hz. */
const frequencyOf = (key) => 440 * 2 ** ((key - 69) / 12);

// ---------------------------------------------------------------- weather and water

/** The short tick of a drop that falls on something hard. */
const createRaindrop = () => {
  const length = randomBetween(0.002, 0.006);
  const tick = createSound(length * 3, (time) => randomSample() * Math.exp(-time / length));
  return bandPass(tick, randomBetween(2500, 7000), 1500).map((sample) => sample * randomBetween(1, 7));
};
const createPuddleDrop = () =>
  createDrop(randomBetween(700, 1700), randomBetween(0.02, 0.05)).map(
    (sample) => sample * randomBetween(0.05, 0.3),
  );

const createLightRain = (seconds) => {
  const wind = createRandomCurve(seconds, 7);
  const fall = lowPass(highPass(pinkNoise(seconds), 900), 7500);
  return mixLayers(
    [applyLevel(fall, (time) => 0.24 + 0.08 * wind(time))],
    [scatter(seconds, 70, createRaindrop), 0.22],
    [scatter(seconds, 3, createPuddleDrop), 0.4],
  );
};

const createHeavyRain = (seconds) => {
  const gusts = createRandomCurve(seconds, 5);
  const fall = lowPass(highPass(whiteNoise(seconds), 350, 0.5), 5500, 0.5);
  return mixLayers(
    [applyLevel(fall, (time) => 0.2 + 0.09 * gusts(time))],
    [lowPass(brownNoise(seconds), 300), 0.35],
    [scatter(seconds, 160, createRaindrop), 0.2],
    [scatter(seconds, 9, createPuddleDrop), 0.3],
  );
};

/** Distant thunder: rolls several times without a crack, and fades. */
const createThunder = () => {
  const seconds = randomBetween(9, 14);
  const rolls = Array.from({ length: 6 }, () => [
    randomBetween(0.3, seconds * 0.55),
    randomBetween(0.3, 1),
    randomBetween(0.5, 2),
  ]);
  const level = (time) =>
    rolls.reduce(
      (all, [at, force, fade]) =>
        time < at ? all : all + force * ramp(time - at, 0.25) * Math.exp(-(time - at) / fade),
      0,
    );
  const rumble = lowPass(lowPass(brownNoise(seconds), 260), 520);
  return applyLevel(rumble, (time) => level(time) * ramp(seconds - time, 3));
};

/** A wave that rises, breaks and runs back over the sand. */
const createWave = (seconds) => {
  const top = seconds * 0.42;
  const body = lowPass(pinkNoise(seconds), 900);
  const foam = lowPass(highPass(whiteNoise(seconds), 1200), 6500);
  const swell = (time) => Math.exp(-(((time - top) / (seconds * 0.17)) ** 2));
  const hiss = (time) =>
    time < top
      ? swell(time) ** 3
      : Math.exp(-(time - top) / (seconds * 0.17)) * ramp(seconds - time, seconds / 4);
  return mixLayers([applyLevel(body, swell), 0.9], [applyLevel(foam, hiss), 0.16]);
};

const createSea = (seconds) => {
  const all = applyLevel(lowPass(brownNoise(seconds), 500), () => 0.14);
  for (let time = -3; time < seconds - 5; time += randomBetween(6.5, 9.5)) {
    if (time >= 0) addSamples(all, time, createWave(randomBetween(10, 13)), randomBetween(0.6, 1));
    else addSamples(all, 0, createWave(11).subarray(3 * sampleRate), 0.8);
  }
  return all;
};

/** Returns a function that creates a bubble with a random pitch between these frequencies. */
const createBubble = (lowest, highest) => () =>
  createDrop(randomBetween(lowest, highest), randomBetween(0.025, 0.09), randomBetween(0.1, 0.5)).map(
    (sample) => sample * randomBetween(0.05, 0.4),
  );
const createBrook = (seconds) => {
  const flow = createRandomCurve(seconds, 1.5);
  const gurgle = scatter(seconds, 45, createBubble(350, 1100));
  return mixLayers(
    [applyLevel(gurgle, (time) => 0.6 + 0.6 * flow(time))],
    [scatter(seconds, 30, createBubble(1000, 2400)), 0.5],
    [lowPass(highPass(pinkNoise(seconds), 400), 3500), 0.13],
  );
};

/** Leaves that rustle in gusts of wind. */
const createLeaves = (seconds) => {
  const [gust, flutter] = [createRandomCurve(seconds, 4.5), createRandomCurve(seconds, 0.35)];
  const force = (time) => 0.25 + 0.75 * gust(time) ** 2;
  const rustle = scatter(seconds, 220, createRaindrop);
  return mixLayers(
    [
      applyLevel(
        lowPass(highPass(pinkNoise(seconds), 500), 4200),
        (time) => force(time) * (0.7 + 0.3 * flutter(time)),
      ),
    ],
    [applyLevel(rustle, (time) => force(time) ** 2), 0.22],
    [applyLevel(lowPass(pinkNoise(seconds), 350), force), 0.5],
  );
};

const createFire = (seconds) => {
  const flame = createRandomCurve(seconds, 0.12);
  const createCrackle = () => {
    const force = randomBetween(0.1, 1) ** 4;
    const fade = randomBetween(0.0008, 0.004 + 0.01 * force);
    const snap = createSound(fade * 8, (time) => randomSample() * Math.exp(-time / fade));
    return bandPass(snap, randomBetween(900, 4500), 1800).map((sample) => sample * 9 * force);
  };
  const createBurst = () =>
    mix(
      ...Array.from({ length: 5 + Math.floor(9 * random()) }, () => [
        randomBetween(0, 0.35),
        createCrackle(),
        0.8,
      ]),
    );
  return mixLayers(
    [applyLevel(lowPass(brownNoise(seconds), 220), (time) => 0.5 + 0.5 * flame(time)), 0.5],
    [applyLevel(lowPass(highPass(pinkNoise(seconds), 500), 2500), (time) => 0.06 + 0.1 * flame(time) ** 2)],
    [scatter(seconds, 11, createCrackle), 0.5],
    [scatter(seconds, 0.4, createBurst), 0.5],
  );
};

// ---------------------------------------------------------------- animals

/**
 * Creates a cricket that calls again and again, with this frequency in Hz and random pauses. `pace` is
 * the time between two calls, in seconds.
 */
function createCricket(seconds, frequency, pace, level) {
  const beat = createSound(
    0.028,
    (time) => Math.sin(fullTurn * frequency * time) * Math.sin((Math.PI * time) / 0.028),
  );
  const call = mix(...[0, 0.038, 0.076].map((at, place) => [at, beat, 0.7 + 0.15 * place]));
  const all = silence(seconds);
  for (let time = random(); time < seconds; time += pace * randomBetween(0.97, 1.03)) {
    if (random() < 0.04) time += randomBetween(1, 3);
    addSamples(all, time, call, level * randomBetween(0.85, 1));
  }
  return all;
}
const createCrickets = (seconds) =>
  addReverb(
    mixLayers(
      [createCricket(seconds, 4150, 0.52, 0.3)],
      [createCricket(seconds, 4480, 0.61, 0.18)],
      [createCricket(seconds, 3920, 0.45, 0.12)],
      [createCricket(seconds, 4700, 0.7, 0.07)],
      [lowPass(pinkNoise(seconds), 700), 0.12],
      [lowPass(highPass(pinkNoise(seconds), 2500), 5000), 0.035],
    ),
    { share: 0.25, seconds: 0.8 },
  );

/** Creates one note of a dove's call, with this frequency in Hz. */
const createCoo = (frequency, seconds) =>
  createSound(seconds, (time) => {
    const angle = fullTurn * frequency * (time + 0.02 * Math.sin((Math.PI * time) / seconds));
    return (Math.sin(angle) + 0.1 * Math.sin(2 * angle)) * Math.sin((Math.PI * time) / seconds) ** 1.2;
  });

/** The calls of each bird. */
const birdCalls = {
  tit: () =>
    mix(
      ...[0, 0.17, 0.34, 0.51].map((at, place) => [
        at,
        chirp(place % 2 ? 3500 : 4500, place % 2 ? 3400 : 4400, 0.13),
      ]),
    ),
  blackbird: () => {
    const notes = Array.from({ length: 3 + Math.floor(3 * random()) }, () => randomBetween(1700, 2700));
    return mix(
      ...notes.map((note, place) => [place * 0.26, chirp(note, note * randomBetween(0.85, 1.2), 0.24), 0.9]),
    );
  },
  finch: () =>
    mix(
      ...Array.from({ length: 9 }, (_, place) => [
        place * 0.085,
        chirp(5000 - place * 230, 4200 - place * 200, 0.07),
        0.4 + place / 18,
      ]),
    ),
  warbler: () =>
    mix(
      ...Array.from({ length: 6 }, (_, place) => [
        place * 0.12,
        chirp(randomBetween(3000, 4800), randomBetween(3000, 4800), 0.1),
        0.7,
      ]),
    ),
  dove: () => mix([0, createCoo(500, 0.35)], [0.45, createCoo(590, 0.6)], [1.2, createCoo(490, 0.4)]),
};
const createBirds = (seconds) => {
  const all = silence(seconds);
  const singers = [
    ['blackbird', 4.5, 0.45],
    ['tit', 7, 0.18],
    ['finch', 9, 0.16],
    ['warbler', 6, 0.12],
    ['dove', 16, 0.16],
    ['blackbird', 8, 0.12],
  ];
  for (const [name, pause, level] of singers)
    for (let time = randomBetween(0, pause); time < seconds - 2; time += pause * randomBetween(0.6, 1.5))
      addSamples(all, time, birdCalls[name](), level * randomBetween(0.7, 1));
  const air = applyLevel(lowPass(highPass(pinkNoise(seconds), 300), 2500), createRandomCurve(seconds, 5));
  return mixLayers([addReverb(all, { share: 0.4, seconds: 1.6 })], [air, 0.12]);
};

// ---------------------------------------------------------------- machines

const createFan = (seconds) => {
  const air = lowPass(pinkNoise(seconds), 2200, 0.5);
  return mixLayers(
    [
      applyLevel(
        air,
        (time) => 1 + 0.07 * Math.sin(fullTurn * 17 * time) + 0.03 * Math.sin(fullTurn * 0.23 * time),
      ),
    ],
    [
      silence(seconds).map(
        (_, index) =>
          Math.sin((fullTurn * 102 * index) / sampleRate) +
          0.4 * Math.sin((fullTurn * 204 * index) / sampleRate),
      ),
      0.012,
    ],
  );
};

const createTrain = (seconds) => {
  const createJointSound = () =>
    lowPass(
      mix(
        [0, drumBeat(95, 62, 0.07)],
        [
          0.004,
          bandPass(
            createSound(0.12, (time) => randomSample() * Math.exp(-time / 0.02)),
            420,
            250,
          ),
          2.2,
        ],
      ),
      900,
    );
  const all = silence(seconds);
  // The wheels of two axles pass each joint of the rails, then those of two more.
  for (let time = 0.2; time < seconds; time += 1.62)
    for (const [after, level] of [
      [0, 1],
      [0.17, 0.8],
      [0.74, 0.5],
      [0.9, 0.42],
    ])
      addSamples(all, time + after, createJointSound(), level * randomBetween(0.85, 1));
  const sway = createRandomCurve(seconds, 2.2);
  return mixLayers(
    [all, 0.4],
    [highPass(all, 350), 0.9],
    [applyLevel(lowPass(brownNoise(seconds), 380), (time) => 0.75 + 0.35 * sway(time)), 0.8],
    [applyLevel(lowPass(highPass(pinkNoise(seconds), 500), 2400), (time) => 0.6 + 0.4 * sway(time)), 0.24],
  );
};

/** The inside of an airplane: a hum and rushing air. */
const createCabin = (seconds) => {
  const drift = createRandomCurve(seconds, 6);
  const hum = (time) =>
    Math.sin(fullTurn * 88 * time) +
    0.7 * Math.sin(fullTurn * 89.1 * time) +
    0.25 * Math.sin(fullTurn * 176 * time);
  return mixLayers(
    [lowPass(brownNoise(seconds), 650), 0.8],
    [applyLevel(lowPass(highPass(pinkNoise(seconds), 300), 1800), (time) => 0.24 + 0.05 * drift(time))],
    [silence(seconds).map((_, index) => hum(index / sampleRate)), 0.02],
  );
};

// ---------------------------------------------------------------- instruments

/** A singing bowl: pairs of partials with almost the same pitch, which makes the sound pulse. */
const strikeBowl = (frequency) => {
  const parts = [
    [1, 1, 7],
    [2.73, 0.35, 4],
    [5.2, 0.1, 1.8],
    [8.3, 0.03, 0.7],
  ];
  return createSound(20, (time) => {
    let now = 0;
    for (const [ratio, level, fade] of parts) {
      const tone = frequency * ratio;
      now +=
        level *
        Math.exp(-time / fade) *
        (Math.sin(fullTurn * tone * time) + 0.6 * Math.sin(fullTurn * (tone + 0.5 * ratio) * time));
    }
    return now * ramp(time, 0.03) * 0.5;
  });
};

/** A piano note. Higher notes fade sooner. */
const playPiano = (key, force = 1) => {
  const frequency = frequencyOf(key);
  const last = Math.min(6, 4.2 * 2 ** ((60 - key) / 18));
  const parts = Array.from({ length: 7 }, (_, place) => {
    const number = place + 1;
    return [
      frequency * number * Math.sqrt(1 + 0.0004 * number * number),
      (0.95 * force) ** place / number ** 1.5,
      last / (1 + 0.5 * place),
    ];
  }).filter(([tone]) => tone < 9000);
  const knock = lowPass(
    createSound(0.05, (time) => randomSample() * Math.exp(-time / 0.008)),
    500,
  );
  const strings = createSound(last * 1.6, (time) => {
    let now = 0;
    for (const [tone, level, fade] of parts)
      now +=
        level *
        Math.sin(fullTurn * tone * time) *
        (0.75 * Math.exp((-2.6 * time) / fade) + 0.25 * Math.exp((-0.9 * time) / fade));
    return now * ramp(time, 0.006);
  });
  return mix([0, strings, force * 0.6], [0, knock, 0.12 * force]);
};

const playKalimba = (key, force = 1) =>
  createStruckSound(
    [
      [1, force, 0.7],
      [2, 0.08 * force, 0.3],
      [5.4, 0.1 * force, 0.05],
      [6.3, 0.04 * force, 0.04],
    ],
    2.8,
  )(frequencyOf(key));
const playMarimba = (key, force = 1) =>
  createStruckSound(
    [
      [1, force, 0.35],
      [3.98, 0.18 * force, 0.09],
      [9.2, 0.05 * force, 0.02],
    ],
    1.8,
  )(frequencyOf(key));
const playMusicBox = (key, force = 1) =>
  createStruckSound(
    [
      [1, force * 0.8, 0.9],
      [2.01, force * 0.25, 0.5],
      [4.1, force * 0.12, 0.2],
      [7.2, force * 0.03, 0.06],
    ],
    3,
  )(frequencyOf(key));

/** Creates a plucked instrument: a short noise runs in a loop, and loses its high frequencies. */
const createPluckedString =
  (seconds, softness) =>
  (key, force = 1) => {
    const length = sampleRate / frequencyOf(key);
    const line = lowPass(Float32Array.from({ length: Math.ceil(length) + 1 }, randomSample), softness);
    let [place, last] = [0, 0];
    // The loop has a whole number of samples. Interpolating between samples keeps it in tune.
    const whole = Math.floor(length - 0.5);
    const part = length - 0.5 - whole;
    return createSound(seconds, () => {
      const now = line[place % whole];
      const next = line[(place + 1) % whole];
      const smooth = 0.4985 * (now + next);
      line[place % whole] = (1 - part) * smooth + part * last;
      last = smooth;
      place += 1;
      return now * force;
    });
  };
const playHarp = createPluckedString(4, 2600);
const playGuitar = createPluckedString(2.6, 4200);

/** Small speakers can't play low notes. Strong overtones make them audible. */
const richOvertones = [1, 0.6, 0.55, 0.5, 0.4, 0.3, 0.2];

/**
 * Creates a soft chord of many voices that are slightly out of tune. `swell` returns its level for a
 * time in seconds, and `overtones` are the levels of each overtone.
 */
const createPad = (keys, seconds, swell, overtones = [1, 0.22, 0.07]) => {
  const voices = keys.flatMap((key) => [-0.35, 0, 0.4].map((off) => frequencyOf(key) * (1 + off / 230)));
  const starts = voices.map(() => fullTurn * random());
  return silence(seconds).map((_, index) => {
    const time = index / sampleRate;
    let now = 0;
    for (let voice = 0; voice < voices.length; voice++) {
      const angle = fullTurn * voices[voice] * time + starts[voice];
      for (let place = 0; place < overtones.length; place++)
        now += overtones[place] * Math.sin((place + 1) * angle);
    }
    return (now / voices.length) * swell(time);
  });
};

/**
 * Returns the sound of notes on an instrument. Each is [beat, key, force]. A beat takes `beatLength`
 * seconds.
 */
function playNotes(seconds, beatLength, instrument, notes) {
  const all = silence(seconds);
  for (const [beatNumber, key, force = 1] of notes) {
    const late = random() * 0.012;
    addSamples(all, beatNumber * beatLength + late, instrument(key, force * randomBetween(0.85, 1)));
  }
  return all;
}

/** Chords for slow music: a bass key, and the keys that fit it. */
const calmChords = [
  [48, [64, 67, 71, 74]],
  [45, [64, 67, 69, 72]],
  [41, [65, 69, 72, 76]],
  [43, [62, 67, 71, 74]],
  [40, [64, 67, 71, 76]],
  [45, [60, 64, 69, 71]],
  [50, [65, 69, 72, 74]],
  [43, [65, 67, 71, 74]],
];

/**
 * Returns the notes of a random melody, as `playNotes` takes them. Its pitch moves in small steps
 * through `keys`. `noteLengths`, in beats, are chosen at random, too.
 */
function createMelody(beats, keys, { restProbability, noteLengths }) {
  const notes = [];
  let place = Math.floor(keys.length / 2);
  for (let at = 0; at < beats; at += pickRandom(noteLengths)) {
    if (random() < restProbability) continue;
    place = Math.max(0, Math.min(keys.length - 1, place + pickRandom([-2, -1, -1, 0, 1, 1, 2])));
    notes.push([at, keys[place], randomBetween(0.55, 1)]);
  }
  return notes;
}

/** Calm chords on a piano, whose upper notes are chosen at random. */
const createSlowPiano = (seconds) => {
  const beat = 1.18;
  const bars = Math.round((seconds - overlap) / (beat * 6));
  const notes = [];
  for (let bar = 0; bar < bars; bar++) {
    const at = bar * 6;
    const [bass, keys] = calmChords[(bar + (bar >= 16 ? 4 : 0)) % calmChords.length];
    notes.push([at, bass, 0.55], [at + 1, bass + 12, 0.4], [at + 2, keys[0], 0.38]);
    if (bar % 4 !== 3) notes.push([at + 3, pickRandom(keys.slice(1)) + 12 * (random() < 0.3), 0.6]);
    if (random() < 0.6) notes.push([at + 4.5, pickRandom(keys.slice(1)), 0.42]);
  }
  return addReverb(lowPass(playNotes(seconds, beat, playPiano, notes), 3200), { share: 0.4, seconds: 3 });
};

/**
 * Returns a function that creates a tune of this many seconds: a random melody from the keys in `scale`,
 * above one key of `bass` in each bar. A beat takes `beat` seconds.
 */
const createTune =
  (instrument, { beat, scale, restProbability, noteLengths, bass, beatsPerBar, reverb }) =>
  (seconds) => {
    const beats = Math.round((seconds - overlap) / beat);
    // The parts repeat, so that listeners recognize them.
    const length = beatsPerBar * 4;
    const parts = [0, 1, 2].map(() => createMelody(length, scale, { restProbability, noteLengths }));
    const order = [0, 0, 1, 0, 2, 1];
    const notes = [];
    for (let at = 0, part = 0; at < beats; at += length, part++) {
      for (const [after, key, force] of parts[order[part % order.length]])
        notes.push([at + after, key, force]);
      bass.forEach((key, place) => notes.push([at + place * beatsPerBar, key, 0.6]));
    }
    return addReverb(playNotes(seconds, beat, instrument, notes), reverb);
  };

/**
 * Returns a function that creates a rhythm of this many seconds. Each layer is [function that creates a hit,
 * function that returns the beats of a bar on which it comes, level].
 */
const createRhythm = (beatLength, beatsPerBar, layers) => (seconds) => {
  const all = silence(seconds);
  const bars = Math.floor((seconds - overlap) / beatLength / beatsPerBar);
  for (let count = 0; count < bars; count++)
    for (const [createHit, beatsOf, level] of layers)
      for (const beatInBar of beatsOf(count))
        addSamples(
          all,
          (count * beatsPerBar + beatInBar) * beatLength + random() * 0.006,
          createHit(),
          level * randomBetween(0.8, 1),
        );
  return addReverb(all, { share: 0.2, seconds: 0.9 });
};
/** Higher tones make the low beat audible on small speakers. */
const drumWithPalm = () =>
  mix([0, drumBeat(150, 84, 0.16)], [0, drumBeat(520, 430, 0.07), 0.8], [0, drumBeat(900, 760, 0.03), 0.5]);
/** A light, bright beat on a hand drum. */
const drumWithFinger = () =>
  mix(
    [0, drumBeat(340, 255, 0.05)],
    [
      0,
      bandPass(
        createSound(0.05, (time) => randomSample() * Math.exp(-time / 0.008)),
        1700,
        900,
      ),
      1.5,
    ],
  );
/** A short shake of a percussion shaker. */
const playShaker = () =>
  highPass(
    createSound(0.09, (time) => randomSample() * ramp(time, 0.03) * Math.exp(-time / 0.025)),
    4500,
  );

// ---------------------------------------------------------------- to breathe with

/**
 * Returns a function that tells how full the lungs are at a time, from 0 to 1. Breathing in takes
 * `inward` seconds, and breathing out `outward` seconds.
 */
const createBreath = (inward, outward) => (time) => {
  const now = time % (inward + outward);
  return now < inward
    ? (1 - Math.cos((Math.PI * now) / inward)) / 2
    : (1 + Math.cos((Math.PI * (now - inward)) / outward)) / 2;
};

/** A chord to breathe with: louder for 4 seconds, then softer for 6. */
const createBreathingTone = (seconds) => {
  const lungs = createBreath(4, 6);
  return lowPass(
    mixLayers(
      [createPad([45, 52, 57], seconds, (time) => 0.25 + 0.75 * lungs(time), richOvertones)],
      [createPad([64, 69], seconds, (time) => lungs(time) ** 2), 0.45],
    ),
    1800,
  );
};

/** Waves to breathe with: louder for 4 seconds, then softer for 8. */
const createBreathingWaves = (seconds) => {
  const lungs = createBreath(4, 8);
  const air = highPass(lowPass(pinkNoise(seconds), 1400), 180);
  const foam = highPass(lowPass(pinkNoise(seconds), 4200), 1400);
  return mixLayers(
    [applyLevel(air, (time) => 0.12 + 0.88 * lungs(time))],
    [applyLevel(foam, (time) => lungs(time) ** 3), 0.4],
  );
};

// ---------------------------------------------------------------- close to the ear

/**
 * A stroke over a rough surface, such as that of a brush or a pencil. It contains the frequencies from
 * `lowest` to `highest`. The surface changes every `grainLength` seconds.
 */
const createStroke = (seconds, lowest, highest, grainLength) => {
  const rough = createRandomCurve(seconds, grainLength);
  const noises = lowPass(highPass(whiteNoise(seconds), lowest), highest);
  return applyLevel(
    noises,
    (time) => Math.sin((Math.PI * time) / seconds) ** 0.8 * (0.35 + 0.65 * rough(time)),
  );
};
/**
 * Returns a function that repeats a sound for this many seconds. `createPause` returns the seconds until the
 * next one.
 */
const repeatWithPauses = (createEvent, createPause) => (seconds) => {
  const all = silence(seconds);
  for (let time = 0.3; time < seconds - overlap;) {
    const samples = createEvent();
    addSamples(all, time, samples, randomBetween(0.6, 1));
    time += samples.length / sampleRate + createPause();
  }
  return all;
};
/** The sound of a page that is turned: it lifts, then falls. */
const createPageTurn = () => {
  const lift = createStroke(randomBetween(0.35, 0.6), 700, 5200, 0.012);
  const fall = mix(
    [0, createStroke(0.16, 300, 3800, 0.01)],
    [
      0.05,
      lowPass(
        createSound(0.09, (time) => randomSample() * Math.exp(-time / 0.02)),
        500,
      ),
      1.3,
    ],
  );
  return mix([0, lift, 0.55], [lift.length / sampleRate + 0.04, fall, 0.8]);
};
/** The sound of a pencil that writes a word. */
const createPencilWord = () =>
  mix(
    ...Array.from({ length: 3 + Math.floor(8 * random()) }, (_, place) => [
      place * 0.135 + random() * 0.03,
      createStroke(randomBetween(0.07, 0.15), 1300, 6000, 0.006),
      randomBetween(0.4, 1),
    ]),
  );
/** A key of a keyboard that is pressed and let go. */
const createKeystroke = () => {
  const [down, up] = [1, 0.45].map((force) =>
    mix(
      [
        0,
        bandPass(
          createSound(0.03, (time) => randomSample() * Math.exp(-time / 0.003)),
          randomBetween(1900, 2700),
          900,
        ),
        5 * force,
      ],
      [0.001, drumBeat(260, 190, 0.012), 0.5 * force],
    ),
  );
  return mix([0, down], [randomBetween(0.07, 0.11), up]);
};
/** Creates the sound of a word that is typed on a keyboard. */
const createTypedWord = () =>
  mix(
    ...Array.from({ length: 2 + Math.floor(9 * random()) }, (_, place) => [
      place * randomBetween(0.13, 0.17),
      createKeystroke(),
      randomBetween(0.6, 1),
    ]),
  );

// ---------------------------------------------------------------- all of them

const pentatonic = (from) => [0, 2, 4, 7, 9, 12, 14, 16, 19].map((step) => from + step);
const minute = 60 + overlap;

/**
 * Each is [seconds, function that creates it, whether it is continuous]. Continuous sounds are faded at
 * both ends, music ends by itself.
 */
const soundscapes = {
  'light-rain': [minute, createLightRain, true],
  'heavy-rain': [minute, createHeavyRain, true],
  'distant-thunder': [
    100 + overlap,
    (seconds) =>
      mix(
        [0, createLightRain(seconds), 0.5],
        ...[8, 31, 52, 79].map((at) => [at, createThunder(), randomBetween(0.3, 0.55)]),
      ).slice(0, seconds * sampleRate),
    true,
  ],
  sea: [80 + overlap, createSea, true],
  fire: [minute, createFire, true],
  crickets: [minute, createCrickets, true],
  'slow-piano': [34 * 7.08 + overlap, createSlowPiano],
  'white-noise': [minute, (seconds) => lowPass(whiteNoise(seconds), 9000), true],
  'pink-noise': [minute, pinkNoise, true],
  'brown-noise': [minute, brownNoise, true],
  'night-harbour': [
    90 + overlap,
    (seconds) => {
      const lungs = createRandomCurve(seconds, 9);
      return mixLayers(
        [createPad([52, 59, 64, 68], seconds, (time) => 0.5 + 0.5 * lungs(time)), 0.55],
        [createSea(seconds), 0.45],
      );
    },
    true,
  ],

  brook: [minute, createBrook, true],
  leaves: [70 + overlap, createLeaves, true],
  'singing-bowls': [
    180 + overlap,
    (seconds) => {
      const all = silence(seconds);
      for (let time = 0; time < seconds - 12; time += randomBetween(7, 12))
        addSamples(
          all,
          time,
          strikeBowl(frequencyOf(pickRandom([48, 53, 55, 60, 62]))),
          randomBetween(0.4, 0.8),
        );
      return addReverb(all, { share: 0.3, seconds: 3 });
    },
  ],
  harp: [
    10 * 19.84 + overlap,
    createTune(playHarp, {
      beat: 0.62,
      scale: pentatonic(55),
      restProbability: 0.3,
      noteLengths: [1, 1, 2, 2, 3],
      bass: [43, 40, 48, 43],
      beatsPerBar: 8,
      reverb: { share: 0.4, seconds: 2.6 },
    }),
  ],

  train: [minute, createTrain, true],
  fan: [minute, createFan, true],
  cabin: [minute, createCabin, true],
  pulse: [
    128 + overlap,
    (seconds) => {
      const chords = [
        [45, 52, 57, 60],
        [41, 48, 57, 60],
        [48, 55, 60, 64],
        [43, 50, 59, 62],
      ];
      const beats = silence(seconds);
      for (let time = 0; time < seconds - overlap - 0.5; time += 1)
        addSamples(
          beats,
          time,
          createSound(
            0.7,
            (now) =>
              (Math.sin(fullTurn * 65.4 * now) +
                0.25 * Math.sin(fullTurn * 392.4 * now) * Math.exp(-now / 0.1)) *
              ramp(now, 0.02) *
              Math.exp(-now / 0.16),
          ),
          time % 4 ? 0.5 : 0.7,
        );
      const all = silence(seconds);
      for (let time = 0, chord = 0; time + 16 < seconds; time += 16, chord++)
        addSamples(
          all,
          time,
          createPad(chords[chord % 4], 20, (now) => Math.min(ramp(now, 4), ramp(20 - now, 4)), richOvertones),
          0.6,
        );
      return mixLayers([beats], [lowPass(all, 1400)]);
    },
  ],

  'morning-birds': [80 + overlap, createBirds, true],
  kalimba: [
    14 * 11.52 + overlap,
    createTune(playKalimba, {
      beat: 0.36,
      scale: pentatonic(67),
      restProbability: 0.22,
      noteLengths: [1, 1, 1, 2, 2, 3],
      bass: [55, 52, 60, 50],
      beatsPerBar: 8,
      reverb: { share: 0.25, seconds: 1.4 },
    }),
  ],
  'music-box': [
    15 * 10.08 + overlap,
    createTune(playMusicBox, {
      beat: 0.42,
      scale: pentatonic(72),
      restProbability: 0.25,
      noteLengths: [1, 1, 2, 2],
      bass: [60, 57, 65, 55],
      beatsPerBar: 6,
      reverb: { share: 0.3, seconds: 1.8 },
    }),
  ],
  guitar: [
    66 * 2.4 + overlap,
    (seconds) => {
      const beat = 0.3;
      const chords = [
        [48, 55, 60, 64, 67],
        [45, 52, 57, 60, 64],
        [41, 53, 57, 60, 65],
        [43, 50, 55, 59, 67],
      ];
      const patterns = [
        [0, 2, 3, 4, 3, 2, 4, 3],
        [0, 3, 2, 4, 2, 3, 1, 2],
      ];
      const notes = [];
      for (let bar = 0; bar < 66; bar++)
        patterns[Math.floor(bar / 4) % 2].forEach((string, place) => {
          if (place && random() < 0.1) return;
          notes.push([bar * 8 + place, chords[bar % 4][string], place ? 0.6 : 0.9]);
        });
      return addReverb(playNotes(seconds, beat, playGuitar, notes), { share: 0.2, seconds: 1.2 });
    },
  ],

  'hand-drum': [
    96 + overlap,
    createRhythm(0.3, 8, [
      [drumWithPalm, (count) => (count % 4 === 3 ? [0, 3, 6] : [0, 3]), 0.9],
      [drumWithFinger, (count) => (count % 2 ? [2, 4, 5, 7] : [2, 4, 6, 7]), 0.6],
      [playShaker, () => [0, 1, 2, 3, 4, 5, 6, 7], 0.13],
    ]),
  ],
  marimba: [
    21 * 7.68 + overlap,
    createTune(playMarimba, {
      beat: 0.24,
      scale: pentatonic(60),
      restProbability: 0.12,
      noteLengths: [1, 1, 1, 2],
      bass: [48, 45, 53, 43],
      beatsPerBar: 8,
      reverb: { share: 0.2, seconds: 1 },
    }),
  ],
  'steady-walk': [
    96 + overlap,
    (seconds) => {
      const step = createRhythm(0.5, 4, [
        [drumWithPalm, () => [0, 2], 0.8],
        [playShaker, () => [1, 3], 0.2],
      ])(seconds);
      const notes = [];
      const roots = [48, 55, 57, 53];
      for (let bar = 0; (bar + 1) * 2 <= seconds - overlap; bar++)
        [0, 7, 12, 7].forEach((up, place) =>
          notes.push([bar * 4 + place, roots[Math.floor(bar / 2) % 4] + up, 0.6]),
        );
      return mixLayers(
        [step],
        [addReverb(playNotes(seconds, 0.5, playGuitar, notes), { share: 0.2, seconds: 1 }), 0.7],
      );
    },
  ],
  sunrise: [
    128 + overlap,
    (seconds) => {
      const chords = [
        [48, 60, 64, 67, 72],
        [53, 60, 65, 69, 72],
        [45, 60, 64, 69, 76],
        [43, 59, 62, 67, 74],
      ];
      const notes = [];
      for (let bar = 0; (bar + 1) * 4 <= seconds - overlap; bar++)
        chords[bar % 4].forEach((note, place) =>
          notes.push([bar * 8 + place, note, 0.5 + place / 10], [bar * 8 + 7 - place / 2, note + 12, 0.25]),
        );
      return addReverb(playNotes(seconds, 0.5, playPiano, notes), { share: 0.3, seconds: 2 });
    },
  ],

  breathing: [120 + overlap, createBreathingTone, true],
  'long-breath': [120 + overlap, createBreathingWaves, true],
  'sitting-bell': [
    300 + overlap,
    (seconds) =>
      mix(
        [0, addReverb(strikeBowl(frequencyOf(57)), { share: 0.3, seconds: 3 }), 0.8],
        [seconds - 0.01, silence(0.01)],
      ),
  ],
  'deep-tone': [
    90 + overlap,
    (seconds) => {
      const [first, second] = [createRandomCurve(seconds, 8), createRandomCurve(seconds, 11)];
      return lowPass(
        mixLayers(
          [createPad([45, 52, 57], seconds, (time) => 0.6 + 0.4 * first(time), richOvertones)],
          [createPad([64, 69, 76], seconds, (time) => second(time)), 0.3],
        ),
        1500,
      );
    },
    true,
  ],

  brush: [
    minute,
    repeatWithPauses(
      () => createStroke(randomBetween(0.7, 1.5), 900, 5500, 0.02),
      () => randomBetween(0.1, 0.5),
    ),
  ],
  pages: [minute, repeatWithPauses(createPageTurn, () => randomBetween(1.8, 4.5))],
  pencil: [minute, repeatWithPauses(createPencilWord, () => randomBetween(0.25, 1.3))],
  keys: [minute, repeatWithPauses(createTypedWord, () => randomBetween(0.25, 1.6))],
};

/** Fades both ends, so that the overlap of two rounds is as loud as the rest. */
const fadeEnds = (samples) =>
  applyLevel(samples, (time) =>
    Math.sin(
      (Math.PI / 2) * Math.min(ramp(time, overlap), ramp(samples.length / sampleRate - time, overlap)),
    ),
  );

const folder = path.join(root, 'service', 'sounds');
mkdirSync(folder, { recursive: true });
const wanted = process.argv.slice(2);
for (const [name, [seconds, createSoundscape, isContinuous]] of Object.entries(soundscapes)) {
  if (wanted.length > 0 && !wanted.includes(name)) continue;
  resetRandom();
  const rawSamples = createSoundscape(seconds).slice(0, Math.round(seconds * sampleRate));
  const samples = normalizeLoudness(
    isContinuous ? fadeEnds(rawSamples) : applyLevel(rawSamples, (time) => ramp(seconds - time, 1)),
    -25,
  );
  const file = path.join(folder, `${name}.mp3`);
  // Music has few high frequencies: half of the data is enough.
  const [kilobits, frequency] = isContinuous || seconds < 70 ? [48, 32000] : [32, 24000];
  runTool('sox', [...soxFormat, '-', '-C', kilobits, file, 'rate', frequency], toFloatBytes(samples));
  const peak = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);
  say(
    `${name}: ${seconds} s, ${Math.ceil(statSync(file).size / 1000)} kB, ${measureLoudness(samples).toFixed(1)} dB, peak ${peak.toFixed(2)}`,
  );
}
