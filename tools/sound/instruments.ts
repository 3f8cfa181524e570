/** The instruments of which all sounds and music are made; each gives one note as a wave. */

/** Samples a second. */
export const RATE = 24000;

export type Wave = Float32Array<ArrayBuffer>;

/** Frequency in Hz, length in seconds. */
export type Instrument = (pitch: number, seconds: number) => Wave;

/** Noise that is the same in every build. */
function noise(seed = 1) {
  let state = seed * 2654435761;
  return () => {
    state = (Math.imul(state, 1664525) + 1013904223) | 0;
    return state / 2 ** 31;
  };
}

function wave(seconds: number, sample: (time: number, at: number) => number): Wave {
  const made = new Float32Array(Math.ceil(seconds * RATE));
  for (let at = 0; at < made.length; at++) made[at] = sample(at / RATE, at);
  return made;
}

const turn = (phase: number) => Math.sin(phase * 2 * Math.PI);

/** Rises in `attack` seconds and fades to silence at the end. */
const swell = (time: number, seconds: number, attack: number, release: number) =>
  Math.min(1, time / attack, Math.max(0, (seconds - time) / release));

/** A plucked string: noise that goes round in a loop as long as the string and grows softer and duller. */
const string =
  (bright: number, sustain: number): Instrument =>
  (pitch, seconds) => {
    // Each round takes the mean with the next sample, which is half a sample ahead.
    const length = RATE / pitch + 0.5;
    const loop = new Float32Array(Math.floor(length));
    const fraction = length - loop.length;
    const tune = (1 - fraction) / (1 + fraction);
    const random = noise(Math.round(pitch));
    let soft = 0;
    for (let at = 0; at < loop.length; at++) {
      soft += (random() - soft) * bright;
      loop[at] = soft;
    }
    // Plucked near one end, a string lacks the tones that have a knot there.
    const knot = Math.max(1, Math.floor(loop.length / 5));
    const plucked = loop.map((value, at) => value - loop[(at + knot) % loop.length]!);
    loop.set(plucked);
    const loss = 0.001 ** (1 / (pitch * sustain));
    let before = 0;
    let tuned = 0;
    return wave(seconds, (time, at) => {
      const here = at % loop.length;
      const value = loop[here]!;
      const dull = (value + loop[(here + 1) % loop.length]!) * 0.5 * loss;
      tuned = tune * dull + before - tune * tuned;
      before = dull;
      loop[here] = tuned;
      return value * swell(time, seconds, 0.001, 0.08);
    });
  };

/** The long, warm strings of a zither. */
export const zither = string(0.45, 3.2);
/** Short and bright, for quick runs. */
export const lute = string(0.8, 1.1);
export const bass = string(0.12, 2.4);

const partials =
  (tones: [ratio: number, strength: number, fade: number][]): Instrument =>
  (pitch, seconds) =>
    wave(seconds, (time) => {
      let sum = 0;
      for (const [ratio, strength, fade] of tones) {
        if (ratio * pitch < RATE / 2.2)
          sum += turn(time * pitch * ratio) * strength * Math.exp(-time / fade);
      }
      return sum * swell(time, seconds, 0.002, 0.05);
    });

export const bell = partials([
  [1, 0.55, 0.7],
  [2.76, 0.3, 0.4],
  [5.4, 0.16, 0.2],
  [8.9, 0.06, 0.1],
]);

export const wood = partials([
  [1, 0.8, 0.028],
  [2.4, 0.35, 0.014],
  [4.1, 0.12, 0.007],
]);

export const anvil = partials([
  [1, 0.4, 0.25],
  [1.51, 0.35, 0.18],
  [2.94, 0.3, 0.1],
  [4.6, 0.2, 0.05],
]);

export const gong: Instrument = (pitch, seconds) => {
  const tones = partials([
    [1, 0.5, 1.8],
    [1.006, 0.3, 1.6],
    [1.49, 0.3, 1.1],
    [2.09, 0.25, 0.9],
    [2.66, 0.2, 0.6],
    [3.84, 0.14, 0.4],
  ])(pitch, seconds);
  return tones.map((value, at) => value * Math.min(1, 0.35 + at / RATE / 0.12));
};

export const flute: Instrument = (pitch, seconds) => {
  const random = noise(7);
  let phase = 0;
  let breath = 0;
  return wave(seconds, (time) => {
    const shake = Math.min(1, Math.max(0, time - 0.25) * 3) * 0.006;
    phase += (pitch * (1 + shake * turn(time * 4.8))) / RATE;
    breath += (random() - breath) * 0.35;
    const tone = turn(phase) + 0.22 * turn(phase * 2) + 0.07 * turn(phase * 3);
    return (tone * 0.5 + breath * 0.05) * swell(time, seconds, 0.07, 0.14);
  });
};

/** Many soft bows, for the ground under a melody. */
export const bows: Instrument = (pitch, seconds) =>
  wave(seconds, (time) => {
    let sum = 0;
    for (const off of [0.997, 1.003]) {
      for (let tone = 1; tone <= 3; tone++) sum += turn(time * pitch * off * tone) / tone ** 2;
    }
    return sum * 0.22 * swell(time, seconds, 0.5, 0.7);
  });

export const drum: Instrument = (pitch, seconds) => {
  const random = noise(3);
  let phase = 0;
  let skin = 0;
  return wave(seconds, (time) => {
    phase += (pitch * (1 + 0.9 * Math.exp(-time / 0.03))) / RATE;
    skin += (random() - skin) * 0.25;
    return (
      (turn(phase) * Math.exp(-time / 0.2) * 0.9 + skin * Math.exp(-time / 0.02) * 0.7) *
      swell(time, seconds, 0.001, 0.03)
    );
  });
};

/** Noise of one colour that wanders from one pitch to another: cloth, wind, whirls and blows. */
export const wind =
  (from: number, to: number, width = 0.5, attack = 0.3): Instrument =>
  (_, seconds) => {
    const random = noise(11);
    let low = 0;
    let band = 0;
    return wave(seconds, (time) => {
      const part = time / seconds;
      const pitch = from * (to / from) ** part;
      const step = 2 * Math.sin((Math.PI * Math.min(pitch, RATE / 6)) / RATE);
      const high = random() - low - width * band;
      band += step * high;
      low += step * band;
      return band * 0.6 * swell(time, seconds, attack * seconds, (1 - attack) * seconds);
    });
  };

/** Wordless talk: a few syllables, higher and lower. */
export const talk: Instrument = (pitch, seconds) => {
  const syllables = Math.max(2, Math.round(seconds / 0.13));
  const vowels = [
    [730, 1100],
    [300, 870],
    [530, 1850],
    [440, 1020],
    [660, 1700],
  ] as const;
  const random = noise(Math.round(pitch * 7));
  const spoken = Array.from({ length: syllables }, () => ({
    vowel: vowels[Math.floor((random() + 1) * 2.499)]!,
    lift: 1 + random() * 0.16,
  }));
  let phase = 0;
  return wave(seconds, (time) => {
    const at = Math.min(syllables - 1, Math.floor((time / seconds) * syllables));
    const part = (time / seconds) * syllables - at;
    const { vowel, lift } = spoken[at]!;
    const tone = pitch * lift * (1.04 - 0.08 * part);
    phase += tone / RATE;
    let sum = 0;
    for (let harmonic = 1; harmonic * tone < 3200; harmonic++) {
      const near = vowel.reduce(
        (most, formant) => most + 1 / (1 + ((harmonic * tone - formant) / 140) ** 2),
        0,
      );
      sum += turn(phase * harmonic) * near;
    }
    return sum * 0.25 * Math.sin(Math.PI * part) ** 0.7;
  });
};
