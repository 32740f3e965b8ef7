// node scripts/soundscapes.mjs [name …]: makes the soundscapes anew, into service/sounds. Needs sox with its format mp3.
//
// Each is made to be repeated: its last seconds (`overlap`) sound together with its first ones, for which the player
// begins it a second time. What lasts fades in and out there, what is played leaves them to the last notes.
import { mkdirSync, statSync } from 'node:fs';
import path from 'node:path';
import {
  add,
  band,
  beginAnew,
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
} from './lib/instruments.mjs';
import {
  above,
  below,
  brown,
  drop,
  inRoom,
  levelled,
  loudness,
  pink,
  shaped,
  silence,
  sprinkled,
  wandering,
  white,
} from './lib/landscapes.mjs';
import { root, say } from './lib/project.mjs';

/** In seconds. The player knows the same (`overlapSeconds` in the app's catalogue of soundscapes). */
const overlap = 4;

const between = (least, most) => least + (most - least) * chance();
const oneOf = (choices) => choices[Math.floor(chance() * choices.length)];
const sum = (...layers) => mix(...layers.map(([samples, level]) => [0, samples, level]));
/** The frequency of a key of the piano; 69 is the a that orchestras tune to. */
const pitch = (key) => 440 * 2 ** ((key - 69) / 12);

// ---------------------------------------------------------------- weather and water

const smallDrop = () => {
  const length = between(0.002, 0.006);
  const tick = sound(length * 3, (time) => noise() * Math.exp(-time / length));
  return band(tick, between(2500, 7000), 1500).map((sample) => sample * between(1, 7));
};
const plip = () => drop(between(700, 1700), between(0.02, 0.05)).map((sample) => sample * between(0.05, 0.3));

const lightRain = (seconds) => {
  const wind = wandering(seconds, 7);
  const fall = below(above(pink(seconds), 900), 7500);
  return sum(
    [shaped(fall, (time) => 0.24 + 0.08 * wind(time))],
    [sprinkled(seconds, 70, smallDrop), 0.22],
    [sprinkled(seconds, 3, plip), 0.4],
  );
};

const heavyRain = (seconds) => {
  const gusts = wandering(seconds, 5);
  const fall = below(above(white(seconds), 350, 0.5), 5500, 0.5);
  return sum(
    [shaped(fall, (time) => 0.2 + 0.09 * gusts(time))],
    [below(brown(seconds), 300), 0.35],
    [sprinkled(seconds, 160, smallDrop), 0.2],
    [sprinkled(seconds, 9, plip), 0.3],
  );
};

/** Far away, thunder has lost its crack: it rolls, comes again, and dies down. */
const thunder = () => {
  const seconds = between(9, 14);
  const blows = Array.from({ length: 6 }, () => [
    between(0.3, seconds * 0.55),
    between(0.3, 1),
    between(0.5, 2),
  ]);
  const level = (time) =>
    blows.reduce(
      (all, [at, force, fade]) =>
        time < at ? all : all + force * rise(time - at, 0.25) * Math.exp(-(time - at) / fade),
      0,
    );
  const rumble = below(below(brown(seconds), 260), 520);
  return shaped(rumble, (time) => level(time) * rise(seconds - time, 3));
};

/** One wave: it comes, breaks, and runs back over the sand. */
const wave = (seconds) => {
  const top = seconds * 0.42;
  const body = below(pink(seconds), 900);
  const foam = below(above(white(seconds), 1200), 6500);
  const swell = (time) => Math.exp(-(((time - top) / (seconds * 0.17)) ** 2));
  const hiss = (time) =>
    time < top
      ? swell(time) ** 3
      : Math.exp(-(time - top) / (seconds * 0.17)) * rise(seconds - time, seconds / 4);
  return sum([shaped(body, swell), 0.9], [shaped(foam, hiss), 0.16]);
};

const sea = (seconds) => {
  const all = shaped(below(brown(seconds), 500), () => 0.14);
  for (let time = -3; time < seconds - 5; time += between(6.5, 9.5)) {
    if (time >= 0) add(all, time, wave(between(10, 13)), between(0.6, 1));
    else add(all, 0, wave(11).subarray(3 * rate), 0.8);
  }
  return all;
};

const bubble = (lowest, highest) => () =>
  drop(between(lowest, highest), between(0.025, 0.09), between(0.1, 0.5)).map(
    (sample) => sample * between(0.05, 0.4),
  );
const brook = (seconds) => {
  const flow = wandering(seconds, 1.5);
  const gurgle = sprinkled(seconds, 45, bubble(350, 1100));
  return sum(
    [shaped(gurgle, (time) => 0.6 + 0.6 * flow(time))],
    [sprinkled(seconds, 30, bubble(1000, 2400)), 0.5],
    [below(above(pink(seconds), 400), 3500), 0.13],
  );
};

const leaves = (seconds) => {
  const [gust, flutter] = [wandering(seconds, 4.5), wandering(seconds, 0.35)];
  const force = (time) => 0.25 + 0.75 * gust(time) ** 2;
  const rustle = sprinkled(seconds, 220, smallDrop);
  return sum(
    [shaped(below(above(pink(seconds), 500), 4200), (time) => force(time) * (0.7 + 0.3 * flutter(time)))],
    [shaped(rustle, (time) => force(time) ** 2), 0.22],
    [shaped(below(pink(seconds), 350), force), 0.5],
  );
};

const fire = (seconds) => {
  const flame = wandering(seconds, 0.12);
  const crackle = () => {
    const force = between(0.1, 1) ** 4;
    const fade = between(0.0008, 0.004 + 0.01 * force);
    const snap = sound(fade * 8, (time) => noise() * Math.exp(-time / fade));
    return band(snap, between(900, 4500), 1800).map((sample) => sample * 9 * force);
  };
  const burst = () =>
    mix(...Array.from({ length: 5 + Math.floor(9 * chance()) }, () => [between(0, 0.35), crackle(), 0.8]));
  return sum(
    [shaped(below(brown(seconds), 220), (time) => 0.5 + 0.5 * flame(time)), 0.5],
    [shaped(below(above(pink(seconds), 500), 2500), (time) => 0.06 + 0.1 * flame(time) ** 2)],
    [sprinkled(seconds, 11, crackle), 0.5],
    [sprinkled(seconds, 0.4, burst), 0.5],
  );
};

// ---------------------------------------------------------------- animals

/** Three beats of the wings, again and again, with pauses as it likes. */
function cricket(seconds, tone, pace, level) {
  const beat = sound(0.028, (time) => Math.sin(turn * tone * time) * Math.sin((Math.PI * time) / 0.028));
  const call = mix(...[0, 0.038, 0.076].map((at, place) => [at, beat, 0.7 + 0.15 * place]));
  const all = silence(seconds);
  for (let time = chance(); time < seconds; time += pace * between(0.97, 1.03)) {
    if (chance() < 0.04) time += between(1, 3);
    add(all, time, call, level * between(0.85, 1));
  }
  return all;
}
const crickets = (seconds) =>
  inRoom(
    sum(
      [cricket(seconds, 4150, 0.52, 0.3)],
      [cricket(seconds, 4480, 0.61, 0.18)],
      [cricket(seconds, 3920, 0.45, 0.12)],
      [cricket(seconds, 4700, 0.7, 0.07)],
      [below(pink(seconds), 700), 0.12],
      [below(above(pink(seconds), 2500), 5000), 0.035],
    ),
    { share: 0.25, seconds: 0.8 },
  );

const coo = (tone, seconds) =>
  sound(seconds, (time) => {
    const angle = turn * tone * (time + 0.02 * Math.sin((Math.PI * time) / seconds));
    return (Math.sin(angle) + 0.1 * Math.sin(2 * angle)) * Math.sin((Math.PI * time) / seconds) ** 1.2;
  });

/** Each bird has its own few calls, and sings them in its own order. */
const birdCalls = {
  tit: () =>
    mix(
      ...[0, 0.17, 0.34, 0.51].map((at, place) => [
        at,
        chirp(place % 2 ? 3500 : 4500, place % 2 ? 3400 : 4400, 0.13),
      ]),
    ),
  blackbird: () => {
    const notes = Array.from({ length: 3 + Math.floor(3 * chance()) }, () => between(1700, 2700));
    return mix(
      ...notes.map((note, place) => [place * 0.26, chirp(note, note * between(0.85, 1.2), 0.24), 0.9]),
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
        chirp(between(3000, 4800), between(3000, 4800), 0.1),
        0.7,
      ]),
    ),
  dove: () => mix([0, coo(500, 0.35)], [0.45, coo(590, 0.6)], [1.2, coo(490, 0.4)]),
};
const birds = (seconds) => {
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
    for (let time = between(0, pause); time < seconds - 2; time += pause * between(0.6, 1.5))
      add(all, time, birdCalls[name](), level * between(0.7, 1));
  const air = shaped(below(above(pink(seconds), 300), 2500), wandering(seconds, 5));
  return sum([inRoom(all, { share: 0.4, seconds: 1.6 })], [air, 0.12]);
};

// ---------------------------------------------------------------- machines

const fan = (seconds) => {
  const air = below(pink(seconds), 2200, 0.5);
  return sum(
    [shaped(air, (time) => 1 + 0.07 * Math.sin(turn * 17 * time) + 0.03 * Math.sin(turn * 0.23 * time))],
    [
      silence(seconds).map(
        (_, index) => Math.sin((turn * 102 * index) / rate) + 0.4 * Math.sin((turn * 204 * index) / rate),
      ),
      0.012,
    ],
  );
};

const train = (seconds) => {
  const joint = () =>
    below(
      mix(
        [0, drum(95, 62, 0.07)],
        [
          0.004,
          band(
            sound(0.12, (time) => noise() * Math.exp(-time / 0.02)),
            420,
            250,
          ),
          2.2,
        ],
      ),
      900,
    );
  const all = silence(seconds);
  // Two axles, a short way, two axles: the length of a rail.
  for (let time = 0.2; time < seconds; time += 1.62)
    for (const [after, level] of [
      [0, 1],
      [0.17, 0.8],
      [0.74, 0.5],
      [0.9, 0.42],
    ])
      add(all, time + after, joint(), level * between(0.85, 1));
  const sway = wandering(seconds, 2.2);
  return sum(
    [all, 0.4],
    [above(all, 350), 0.9],
    [shaped(below(brown(seconds), 380), (time) => 0.75 + 0.35 * sway(time)), 0.8],
    [shaped(below(above(pink(seconds), 500), 2400), (time) => 0.6 + 0.4 * sway(time)), 0.24],
  );
};

const cabin = (seconds) => {
  const drift = wandering(seconds, 6);
  const hum = (time) =>
    Math.sin(turn * 88 * time) + 0.7 * Math.sin(turn * 89.1 * time) + 0.25 * Math.sin(turn * 176 * time);
  return sum(
    [below(brown(seconds), 650), 0.8],
    [shaped(below(above(pink(seconds), 300), 1800), (time) => 0.24 + 0.05 * drift(time))],
    [silence(seconds).map((_, index) => hum(index / rate)), 0.02],
  );
};

// ---------------------------------------------------------------- instruments

/** Struck metal: pairs of tones that lie so near that they beat. */
const bowl = (frequency) => {
  const parts = [
    [1, 1, 7],
    [2.73, 0.35, 4],
    [5.2, 0.1, 1.8],
    [8.3, 0.03, 0.7],
  ];
  return sound(20, (time) => {
    let now = 0;
    for (const [ratio, level, fade] of parts) {
      const tone = frequency * ratio;
      now +=
        level *
        Math.exp(-time / fade) *
        (Math.sin(turn * tone * time) + 0.6 * Math.sin(turn * (tone + 0.5 * ratio) * time));
    }
    return now * rise(time, 0.03) * 0.5;
  });
};

/** A felt hammer on three strings: the higher the note, the sooner it has gone. */
const piano = (key, force = 1) => {
  const frequency = pitch(key);
  const last = Math.min(6, 4.2 * 2 ** ((60 - key) / 18));
  const parts = Array.from({ length: 7 }, (_, place) => {
    const number = place + 1;
    return [
      frequency * number * Math.sqrt(1 + 0.0004 * number * number),
      (0.95 * force) ** place / number ** 1.5,
      last / (1 + 0.5 * place),
    ];
  }).filter(([tone]) => tone < 9000);
  const knock = below(
    sound(0.05, (time) => noise() * Math.exp(-time / 0.008)),
    500,
  );
  const strings = sound(last * 1.6, (time) => {
    let now = 0;
    for (const [tone, level, fade] of parts)
      now +=
        level *
        Math.sin(turn * tone * time) *
        (0.75 * Math.exp((-2.6 * time) / fade) + 0.25 * Math.exp((-0.9 * time) / fade));
    return now * rise(time, 0.006);
  });
  return mix([0, strings, force * 0.6], [0, knock, 0.12 * force]);
};

const kalimba = (key, force = 1) =>
  struck(
    [
      [1, force, 0.7],
      [2, 0.08 * force, 0.3],
      [5.4, 0.1 * force, 0.05],
      [6.3, 0.04 * force, 0.04],
    ],
    2.8,
  )(pitch(key));
const marimba = (key, force = 1) =>
  struck(
    [
      [1, force, 0.35],
      [3.98, 0.18 * force, 0.09],
      [9.2, 0.05 * force, 0.02],
    ],
    1.8,
  )(pitch(key));
const musicBox = (key, force = 1) =>
  struck(
    [
      [1, force * 0.8, 0.9],
      [2.01, force * 0.25, 0.5],
      [4.1, force * 0.12, 0.2],
      [7.2, force * 0.03, 0.06],
    ],
    3,
  )(pitch(key));

/** A string that is plucked: a short noise goes round and loses its heights. */
const plucked =
  (seconds, softness) =>
  (key, force = 1) => {
    const length = rate / pitch(key);
    const line = below(Float32Array.from({ length: Math.ceil(length) + 1 }, noise), softness);
    let [place, last] = [0, 0];
    // The line is a whole number of samples long; a step that is a little longer or shorter keeps it in tune.
    const whole = Math.floor(length - 0.5);
    const part = length - 0.5 - whole;
    return sound(seconds, () => {
      const now = line[place % whole];
      const next = line[(place + 1) % whole];
      const smooth = 0.4985 * (now + next);
      line[place % whole] = (1 - part) * smooth + part * last;
      last = smooth;
      place += 1;
      return now * force;
    });
  };
const harp = plucked(4, 2600);
const guitar = plucked(2.6, 4200);

/** Small speakers let a low note be heard by its overtones alone. */
const richTone = [1, 0.6, 0.55, 0.5, 0.4, 0.3, 0.2];

/** Many soft voices on one note: they swell, and are never quite together. `tone`: how loud each overtone is. */
const pad = (keys, seconds, swell, tone = [1, 0.22, 0.07]) => {
  const voices = keys.flatMap((key) => [-0.35, 0, 0.4].map((off) => pitch(key) * (1 + off / 230)));
  const starts = voices.map(() => turn * chance());
  return silence(seconds).map((_, index) => {
    const time = index / rate;
    let now = 0;
    for (let voice = 0; voice < voices.length; voice++) {
      const angle = turn * voices[voice] * time + starts[voice];
      for (let place = 0; place < tone.length; place++) now += tone[place] * Math.sin((place + 1) * angle);
    }
    return (now / voices.length) * swell(time);
  });
};

/** Notes of a tune, [beat, key, force], played by an instrument. */
function played(seconds, beat, instrument, notes) {
  const all = silence(seconds);
  for (const [at, key, force = 1] of notes) {
    const late = chance() * 0.012;
    add(all, at * beat + late, instrument(key, force * between(0.85, 1)));
  }
  return all;
}

/** Chords of a slow piece, each with the keys that sound well over it. */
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

/** A phrase goes on a step at a time, and rests where a singer would breathe. */
function melody(beats, keys, { rest, steps }) {
  const notes = [];
  let place = Math.floor(keys.length / 2);
  for (let at = 0; at < beats; at += oneOf(steps)) {
    if (chance() < rest) continue;
    place = Math.max(0, Math.min(keys.length - 1, place + oneOf([-2, -1, -1, 0, 1, 1, 2])));
    notes.push([at, keys[place], between(0.55, 1)]);
  }
  return notes;
}

const slowPiano = (seconds) => {
  const beat = 1.18;
  const bars = Math.round((seconds - overlap) / (beat * 6));
  const notes = [];
  for (let bar = 0; bar < bars; bar++) {
    const at = bar * 6;
    const [bass, keys] = calmChords[(bar + (bar >= 16 ? 4 : 0)) % calmChords.length];
    notes.push([at, bass, 0.55], [at + 1, bass + 12, 0.4], [at + 2, keys[0], 0.38]);
    if (bar % 4 !== 3) notes.push([at + 3, oneOf(keys.slice(1)) + 12 * (chance() < 0.3), 0.6]);
    if (chance() < 0.6) notes.push([at + 4.5, oneOf(keys.slice(1)), 0.42]);
  }
  return inRoom(below(played(seconds, beat, piano, notes), 3200), { share: 0.4, seconds: 3 });
};

const tune =
  (instrument, { beat, scale, rest, steps, bass, bar, room }) =>
  (seconds) => {
    const beats = Math.round((seconds - overlap) / beat);
    // A first part, a second one, and the first again: what comes back is what one remembers.
    const length = bar * 4;
    const parts = [0, 1, 2].map(() => melody(length, scale, { rest, steps }));
    const order = [0, 0, 1, 0, 2, 1];
    const notes = [];
    for (let at = 0, part = 0; at < beats; at += length, part++) {
      for (const [after, key, force] of parts[order[part % order.length]])
        notes.push([at + after, key, force]);
      bass.forEach((key, place) => notes.push([at + place * bar, key, 0.6]));
    }
    return inRoom(played(seconds, beat, instrument, notes), room);
  };

const rhythm = (beat, bar, layers) => (seconds) => {
  const all = silence(seconds);
  const bars = Math.floor((seconds - overlap) / beat / bar);
  for (let count = 0; count < bars; count++)
    for (const [make, places, level] of layers)
      for (const place of places(count))
        add(all, (count * bar + place) * beat + chance() * 0.006, make(), level * between(0.8, 1));
  return inRoom(all, { share: 0.2, seconds: 0.9 });
};
/** The skin's depth, and above it what a small speaker can tell of the stroke. */
const palm = () =>
  mix([0, drum(150, 84, 0.16)], [0, drum(520, 430, 0.07), 0.8], [0, drum(900, 760, 0.03), 0.5]);
const finger = () =>
  mix(
    [0, drum(340, 255, 0.05)],
    [
      0,
      band(
        sound(0.05, (time) => noise() * Math.exp(-time / 0.008)),
        1700,
        900,
      ),
      1.5,
    ],
  );
const shaker = () =>
  above(
    sound(0.09, (time) => noise() * rise(time, 0.03) * Math.exp(-time / 0.025)),
    4500,
  );

// ---------------------------------------------------------------- to breathe with

/** In, and slowly out again: how full the lungs are, from 0 to 1. */
const breath = (inward, outward) => (time) => {
  const now = time % (inward + outward);
  return now < inward
    ? (1 - Math.cos((Math.PI * now) / inward)) / 2
    : (1 + Math.cos((Math.PI * (now - inward)) / outward)) / 2;
};

const breathingTone = (seconds) => {
  const lungs = breath(4, 6);
  return below(
    sum(
      [pad([45, 52, 57], seconds, (time) => 0.25 + 0.75 * lungs(time), richTone)],
      [pad([64, 69], seconds, (time) => lungs(time) ** 2), 0.45],
    ),
    1800,
  );
};

const breathingWaves = (seconds) => {
  const lungs = breath(4, 8);
  const air = above(below(pink(seconds), 1400), 180);
  const foam = above(below(pink(seconds), 4200), 1400);
  return sum(
    [shaped(air, (time) => 0.12 + 0.88 * lungs(time))],
    [shaped(foam, (time) => lungs(time) ** 3), 0.4],
  );
};

// ---------------------------------------------------------------- close to the ear

/** A stroke over something rough: how it grows and goes is what makes it a brush or a pencil. */
const stroke = (seconds, low, high, grain) => {
  const rough = wandering(seconds, grain);
  const noises = below(above(white(seconds), low), high);
  return shaped(noises, (time) => Math.sin((Math.PI * time) / seconds) ** 0.8 * (0.35 + 0.65 * rough(time)));
};
const strokes = (make, pause) => (seconds) => {
  const all = silence(seconds);
  for (let time = 0.3; time < seconds - overlap;) {
    const one = make();
    add(all, time, one, between(0.6, 1));
    time += one.length / rate + pause();
  }
  return all;
};
const page = () => {
  const lift = stroke(between(0.35, 0.6), 700, 5200, 0.012);
  const fall = mix(
    [0, stroke(0.16, 300, 3800, 0.01)],
    [
      0.05,
      below(
        sound(0.09, (time) => noise() * Math.exp(-time / 0.02)),
        500,
      ),
      1.3,
    ],
  );
  return mix([0, lift, 0.55], [lift.length / rate + 0.04, fall, 0.8]);
};
const writing = () =>
  mix(
    ...Array.from({ length: 3 + Math.floor(8 * chance()) }, (_, place) => [
      place * 0.135 + chance() * 0.03,
      stroke(between(0.07, 0.15), 1300, 6000, 0.006),
      between(0.4, 1),
    ]),
  );
const key = () => {
  const [down, up] = [1, 0.45].map((force) =>
    mix(
      [
        0,
        band(
          sound(0.03, (time) => noise() * Math.exp(-time / 0.003)),
          between(1900, 2700),
          900,
        ),
        5 * force,
      ],
      [0.001, drum(260, 190, 0.012), 0.5 * force],
    ),
  );
  return mix([0, down], [between(0.07, 0.11), up]);
};
const typing = () =>
  mix(
    ...Array.from({ length: 2 + Math.floor(9 * chance()) }, (_, place) => [
      place * between(0.13, 0.17),
      key(),
      between(0.6, 1),
    ]),
  );

// ---------------------------------------------------------------- all of them

const pentatonic = (from) => [0, 2, 4, 7, 9, 12, 14, 16, 19].map((step) => from + step);
const minute = 60 + overlap;

/** [seconds, what is heard, whether it lasts]: what lasts fades at both ends, all else ends by itself. */
const soundscapes = {
  'light-rain': [minute, lightRain, true],
  'heavy-rain': [minute, heavyRain, true],
  'distant-thunder': [
    100 + overlap,
    (seconds) =>
      mix(
        [0, lightRain(seconds), 0.5],
        ...[8, 31, 52, 79].map((at) => [at, thunder(), between(0.3, 0.55)]),
      ).slice(0, seconds * rate),
    true,
  ],
  sea: [80 + overlap, sea, true],
  fire: [minute, fire, true],
  crickets: [minute, crickets, true],
  'slow-piano': [34 * 7.08 + overlap, slowPiano],
  'white-noise': [minute, (seconds) => below(white(seconds), 9000), true],
  'pink-noise': [minute, pink, true],
  'brown-noise': [minute, brown, true],
  'night-harbour': [
    90 + overlap,
    (seconds) => {
      const lungs = wandering(seconds, 9);
      return sum(
        [pad([52, 59, 64, 68], seconds, (time) => 0.5 + 0.5 * lungs(time)), 0.55],
        [sea(seconds), 0.45],
      );
    },
    true,
  ],

  brook: [minute, brook, true],
  leaves: [70 + overlap, leaves, true],
  'singing-bowls': [
    180 + overlap,
    (seconds) => {
      const all = silence(seconds);
      for (let time = 0; time < seconds - 12; time += between(7, 12))
        add(all, time, bowl(pitch(oneOf([48, 53, 55, 60, 62]))), between(0.4, 0.8));
      return inRoom(all, { share: 0.3, seconds: 3 });
    },
  ],
  harp: [
    10 * 19.84 + overlap,
    tune(harp, {
      beat: 0.62,
      scale: pentatonic(55),
      rest: 0.3,
      steps: [1, 1, 2, 2, 3],
      bass: [43, 40, 48, 43],
      bar: 8,
      room: { share: 0.4, seconds: 2.6 },
    }),
  ],

  train: [minute, train, true],
  fan: [minute, fan, true],
  cabin: [minute, cabin, true],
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
        add(
          beats,
          time,
          sound(
            0.7,
            (now) =>
              (Math.sin(turn * 65.4 * now) + 0.25 * Math.sin(turn * 392.4 * now) * Math.exp(-now / 0.1)) *
              rise(now, 0.02) *
              Math.exp(-now / 0.16),
          ),
          time % 4 ? 0.5 : 0.7,
        );
      const all = silence(seconds);
      for (let time = 0, turnOf = 0; time + 16 < seconds; time += 16, turnOf++)
        add(
          all,
          time,
          pad(chords[turnOf % 4], 20, (now) => Math.min(rise(now, 4), rise(20 - now, 4)), richTone),
          0.6,
        );
      return sum([beats], [below(all, 1400)]);
    },
  ],

  'morning-birds': [80 + overlap, birds, true],
  kalimba: [
    14 * 11.52 + overlap,
    tune(kalimba, {
      beat: 0.36,
      scale: pentatonic(67),
      rest: 0.22,
      steps: [1, 1, 1, 2, 2, 3],
      bass: [55, 52, 60, 50],
      bar: 8,
      room: { share: 0.25, seconds: 1.4 },
    }),
  ],
  'music-box': [
    15 * 10.08 + overlap,
    tune(musicBox, {
      beat: 0.42,
      scale: pentatonic(72),
      rest: 0.25,
      steps: [1, 1, 2, 2],
      bass: [60, 57, 65, 55],
      bar: 6,
      room: { share: 0.3, seconds: 1.8 },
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
          if (place && chance() < 0.1) return;
          notes.push([bar * 8 + place, chords[bar % 4][string], place ? 0.6 : 0.9]);
        });
      return inRoom(played(seconds, beat, guitar, notes), { share: 0.2, seconds: 1.2 });
    },
  ],

  'hand-drum': [
    96 + overlap,
    rhythm(0.3, 8, [
      [palm, (count) => (count % 4 === 3 ? [0, 3, 6] : [0, 3]), 0.9],
      [finger, (count) => (count % 2 ? [2, 4, 5, 7] : [2, 4, 6, 7]), 0.6],
      [shaker, () => [0, 1, 2, 3, 4, 5, 6, 7], 0.13],
    ]),
  ],
  marimba: [
    21 * 7.68 + overlap,
    tune(marimba, {
      beat: 0.24,
      scale: pentatonic(60),
      rest: 0.12,
      steps: [1, 1, 1, 2],
      bass: [48, 45, 53, 43],
      bar: 8,
      room: { share: 0.2, seconds: 1 },
    }),
  ],
  'steady-walk': [
    96 + overlap,
    (seconds) => {
      const step = rhythm(0.5, 4, [
        [palm, () => [0, 2], 0.8],
        [shaker, () => [1, 3], 0.2],
      ])(seconds);
      const notes = [];
      const roots = [48, 55, 57, 53];
      for (let bar = 0; (bar + 1) * 2 <= seconds - overlap; bar++)
        [0, 7, 12, 7].forEach((up, place) =>
          notes.push([bar * 4 + place, roots[Math.floor(bar / 2) % 4] + up, 0.6]),
        );
      return sum([step], [inRoom(played(seconds, 0.5, guitar, notes), { share: 0.2, seconds: 1 }), 0.7]);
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
      return inRoom(played(seconds, 0.5, piano, notes), { share: 0.3, seconds: 2 });
    },
  ],

  breathing: [120 + overlap, breathingTone, true],
  'long-breath': [120 + overlap, breathingWaves, true],
  'sitting-bell': [
    300 + overlap,
    (seconds) =>
      mix([0, inRoom(bowl(pitch(57)), { share: 0.3, seconds: 3 }), 0.8], [seconds - 0.01, silence(0.01)]),
  ],
  'deep-tone': [
    90 + overlap,
    (seconds) => {
      const [first, second] = [wandering(seconds, 8), wandering(seconds, 11)];
      return below(
        sum(
          [pad([45, 52, 57], seconds, (time) => 0.6 + 0.4 * first(time), richTone)],
          [pad([64, 69, 76], seconds, (time) => second(time)), 0.3],
        ),
        1500,
      );
    },
    true,
  ],

  brush: [
    minute,
    strokes(
      () => stroke(between(0.7, 1.5), 900, 5500, 0.02),
      () => between(0.1, 0.5),
    ),
  ],
  pages: [minute, strokes(page, () => between(1.8, 4.5))],
  pencil: [minute, strokes(writing, () => between(0.25, 1.3))],
  keys: [minute, strokes(typing, () => between(0.25, 1.6))],
};

/** Half as loud in the middle of both ends: where two meet, it stays as loud as before. */
const fadedEnds = (samples) =>
  shaped(samples, (time) =>
    Math.sin((Math.PI / 2) * Math.min(rise(time, overlap), rise(samples.length / rate - time, overlap))),
  );

const folder = path.join(root, 'service', 'sounds');
mkdirSync(folder, { recursive: true });
const wanted = process.argv.slice(2);
for (const [name, [seconds, make, lasts]] of Object.entries(soundscapes)) {
  if (wanted.length > 0 && !wanted.includes(name)) continue;
  beginAnew();
  const made = make(seconds).slice(0, Math.round(seconds * rate));
  const samples = levelled(lasts ? fadedEnds(made) : shaped(made, (time) => rise(seconds - time, 1)), -25);
  const file = path.join(folder, `${name}.mp3`);
  // Music has few heights: half the data is enough for it.
  const [kilobits, frequency] = lasts || seconds < 70 ? [48, 32000] : [32, 24000];
  tool('sox', [...plain, '-', '-C', kilobits, file, 'rate', frequency], bytesOf(samples));
  const peak = samples.reduce((most, sample) => Math.max(most, Math.abs(sample)), 0);
  say(
    `${name}: ${seconds} s, ${Math.ceil(statSync(file).size / 1000)} kB, ${loudness(samples).toFixed(1)} dB, peak ${peak.toFixed(2)}`,
  );
}
