/** The instruments of which all sounds and music are made; each gives one note as a wave. */

import {
  bend,
  cents,
  filter,
  type Instrument,
  join,
  noise,
  RATE,
  swell,
  times,
  turn,
  type Wave,
  wave,
} from './wave';

// ---- strings ------------------------------------------------------------------------------------

interface Strings {
  /** Where it is plucked, from 0 to 0.5 of its length: near the end it sounds thin and bright. */
  plucked: number;
  /** After so many seconds the ground tone, and what lies at 3 kHz, are gone. */
  low: (pitch: number) => number;
  high: (pitch: number) => number;
  /** Where its body rings along, in Hz. */
  body: number[];
}

const TREBLE = 3000;
const HIGHEST = 9000;
/** A thousandth is silence. */
const GONE = 0.001;

/** A string is a wave that goes round in a loop, and grows softer and duller with each round. */
function pluck(
  { plucked, low, high }: Strings,
  pitch: number,
  seconds: number,
  seed: number,
): Wave {
  const turns = (2 * Math.PI * pitch) / RATE;
  const highTurns = (2 * Math.PI * Math.max(TREBLE, pitch * 2)) / RATE;
  const kept = GONE ** (1 / (pitch * low(pitch)));
  const highKept = GONE ** (1 / (pitch * high(pitch)));
  // How much a step of the loop takes from the one before, so that both pitches fade as they
  // should.
  const through = (dull: number, at: number) =>
    (1 - dull) / Math.sqrt(1 + dull * dull - 2 * dull * Math.cos(at));
  let [least, max] = [0, 0.99];
  while (max - least > 1e-4) {
    const dull = (least + max) / 2;
    if (through(dull, highTurns) / through(dull, turns) > highKept / kept) least = dull;
    else max = dull;
  }
  const dull = least;
  const strength = (kept / through(dull, turns)) * (1 - dull);
  const late = Math.atan2(dull * Math.sin(turns), 1 - dull * Math.cos(turns)) / turns;
  const length = RATE / pitch - late;
  const loop = excited(Math.floor(length - 0.1), plucked, pitch, seed);
  const rest = length - loop.length;
  const tune = (1 - rest) / (1 + rest);
  let [soft, before, tuned] = [0, 0, 0];
  return wave(seconds, (_, at) => {
    const here = at % loop.length;
    const value = loop[here]!;
    soft = value * strength + soft * dull;
    tuned = tune * soft + before - tune * tuned;
    before = soft;
    loop[here] = tuned;
    return value;
  });
}

/**
 * Every tone of the string is equally strong in all notes; only how they lie to each other is
 * chance.
 */
function excited(length: number, plucked: number, pitch: number, seed: number): Wave {
  const random = noise(seed);
  const loop = new Float32Array(length);
  for (let tone = 1; tone * pitch < HIGHEST && tone < length / 2; tone++) {
    const strength = Math.abs(Math.sin(Math.PI * tone * plucked)) / tone ** 0.6;
    const begin = random();
    for (let at = 0; at < length; at++) loop[at]! += strength * turn((tone * at) / length + begin);
  }
  const power = Math.sqrt(loop.reduce((sum, value) => sum + value * value, 0) / length);
  return times(loop, 0.3 / power);
}

/** So far below does a finger begin that slides into a note, and so long does it take. */
const SLIDE = 200;
const SLIDE_S = 0.09;

const strings =
  (kind: Strings): Instrument =>
  (pitch, seconds, { seed = 1, isSlide } = {}) => {
    const one = pluck(kind, pitch, seconds + 0.1, seed);
    const other = pluck(kind, pitch * cents(-2), seconds + 0.1, seed + 1);
    // It begins a little high, and trembles after a while.
    const bent = bend(join(one, times(other, 0.5)), (time) => {
      const begins =
        14 * Math.exp(-time / 0.015) - (isSlide ? SLIDE * Math.max(0, 1 - time / SLIDE_S) : 0);
      return cents(begins + (time > 0.35 ? 7 * turn((time - 0.35) * 5.2) : 0));
    });
    const rings = kind.body.map((at) => filter('band', at, 7));
    const random = noise(seed);
    const nail = filter('band', 3600, 2);
    return wave(seconds, (time, at) => {
      const value = bent[at]!;
      const body = rings.reduce((sum, ring) => sum + ring(value), 0);
      // It is over soon, and silence takes long to filter.
      const tick = time < 0.05 ? nail(time < 0.002 ? random() : 0) : 0;
      return (value * 0.7 + body * 0.6 + tick * 0.5) * swell(time, seconds, 0.0008, seconds / 2);
    });
  };

/** The long, warm strings that lead the tunes. */
export const zither = strings({
  plucked: 0.13,
  low: (pitch) => 5.5 * (250 / pitch) ** 0.35,
  high: (pitch) => 0.6 * Math.sqrt(pitch / 300),
  body: [210, 430, 980, 2400],
});

/** Short and bright, for the rhythm and quick runs. */
export const lute = strings({ plucked: 0.09, low: () => 1.5, high: () => 0.2, body: [520, 1350] });

const lowString = strings({ plucked: 0.2, low: () => 2.4, high: () => 0.25, body: [210] });

/** Dull, and driven a little too hard, so that phones play its overtones. */
export const bass: Instrument = (pitch, seconds, touch) =>
  lowString(pitch, seconds, touch)
    .map(filter('low', 900))
    .map((value) => Math.tanh(value * 3) * 0.5);

// ---- breath -------------------------------------------------------------------------------------

export const flute: Instrument = (pitch, seconds, { seed = 7 } = {}) => {
  const random = noise(seed);
  const air = filter('band', pitch * 2, 2);
  let phase = 0;
  return wave(seconds, (time) => {
    const trembles = time > 0.3 ? 13 * Math.min(1, (time - 0.3) * 4) * turn((time - 0.3) * 5) : 0;
    phase += (pitch * cents(trembles - 45 * Math.exp(-time / 0.03))) / RATE;
    const blown = swell(time, seconds, 0.06, Math.min(0.14, seconds / 2));
    const tone =
      turn(phase) +
      blown * (0.4 * turn(phase * 2) + 0.3 * blown * turn(phase * 3)) +
      blown ** 3 * 0.1 * (turn(phase * 4) + turn(phase * 5));
    const breath = air(random()) * (0.12 + 0.8 * Math.exp(-time / 0.03));
    return (tone * 0.35 + breath * 0.6) * blown;
  });
};

/** For instruments that play each note alike; a piece asks for the same few over and over. */
function remembered(instrument: Instrument): Instrument {
  const notes = new Map<string, Wave>();
  return (pitch, seconds) => {
    const name = `${pitch} ${seconds}`;
    const note = notes.get(name) ?? instrument(pitch, seconds);
    notes.set(name, note);
    return note;
  };
}

/** Reeds that lie quietly under a tune. */
export const organ = remembered((pitch, seconds) =>
  wave(seconds, (time) => {
    let sum = 0;
    for (const reed of [pitch * cents(-3), pitch * cents(3)]) {
      for (let tone = 1; tone <= 7 && tone * pitch < 1100; tone++)
        sum += turn(time * reed * tone) / tone;
    }
    return sum * 0.2 * swell(time, seconds, 0.3, Math.min(0.5, seconds / 2));
  }),
);

// ---- what is struck -----------------------------------------------------------------------------

const partials =
  (tones: [ratio: number, strength: number, fade: number][]): Instrument =>
  (pitch, seconds) =>
    wave(seconds, (time) => {
      let sum = 0;
      for (const [ratio, strength, fade] of tones) {
        if (ratio * pitch < RATE / 2.2)
          sum += turn(time * pitch * ratio) * strength * Math.exp(-time / fade);
      }
      return sum * swell(time, seconds, 0.002, seconds / 2);
    });

/** A small lantern bell. */
export const bell = partials([
  [1, 0.45, 1.3],
  [1.003, 0.25, 1.2],
  [2, 0.16, 0.7],
  [2.76, 0.16, 0.4],
  [5.4, 0.06, 0.2],
]);

export const wood = partials([
  [1, 0.8, 0.022],
  [2.7, 0.35, 0.009],
]);

/** A hammer on iron. */
export const anvil = partials([
  [1, 0.4, 0.25],
  [1.51, 0.35, 0.18],
  [2.94, 0.3, 0.1],
  [4.6, 0.2, 0.05],
]);

/** A blade that is struck or drawn. */
export const steel = partials([
  [1, 0.4, 0.14],
  [1.47, 0.3, 0.1],
  [2.32, 0.25, 0.06],
  [3.1, 0.15, 0.04],
]);

/** Small and bright: glass, drops of ice. */
export const glass = partials([
  [1, 0.6, 0.12],
  [2.3, 0.2, 0.06],
]);

const gongTones = partials([
  [1, 0.5, 1.6],
  [1.006, 0.3, 1.5],
  [1.49, 0.3, 1.1],
  [2.09, 0.25, 0.9],
  [2.66, 0.2, 0.6],
  [3.84, 0.1, 0.4],
]);
/** It blooms after the blow. */
export const gong: Instrument = (pitch, seconds) =>
  gongTones(pitch, seconds).map((value, at) => value * Math.min(1, 0.35 + at / RATE / 0.12));

/** Skin on a frame: falls from twice its pitch, with the tick of the stick. */
export const drum: Instrument = (pitch, seconds, { seed = 3 } = {}) => {
  const random = noise(seed);
  const skin = filter('band', pitch * 3, 1);
  let phase = 0;
  return wave(seconds, (time) => {
    phase += (pitch * (1 + Math.exp(-time / 0.025))) / RATE;
    const tick = time < 0.012 ? turn(time * 2100) * Math.exp(-time / 0.003) : 0;
    const slap = skin(random()) * Math.exp(-time / 0.03);
    const body = Math.tanh(1.8 * turn(phase) * Math.exp(-time / 0.16));
    return (body * 0.7 + slap * 0.6 + tick * 0.4) * swell(time, seconds, 0.001, seconds / 2);
  });
};

// ---- noise --------------------------------------------------------------------------------------

interface Gust {
  from: number;
  to: number;
  /** How narrow it is: high numbers whistle. */
  sharpness?: number;
  /** Where in its time it is strongest, from 0 to 1. */
  peak?: number;
}

/**
 * Noise that wanders from one pitch to another: paper, cloth, wind, fire. What lies above its
 * highest pitch is cut off.
 */
export const gust =
  ({ from, to, sharpness = 1, peak = 0.4 }: Gust): Instrument =>
  (_, seconds, { seed = 11 } = {}) => {
    const random = noise(seed);
    const cut = [1, 2].map(() => filter('low', Math.max(from, to) * 1.2));
    const width = 1 / sharpness;
    let [low, band] = [0, 0];
    return wave(seconds, (time) => {
      const part = time / seconds;
      const step = 2 * Math.sin((Math.PI * Math.min(from * (to / from) ** part, RATE / 6)) / RATE);
      band += step * (random() - low - width * band);
      low += step * band;
      const strong = part < peak ? part / peak : ((1 - part) / (1 - peak)) ** 1.5;
      return cut.reduce((value, one) => one(value), band) * strong;
    });
  };
