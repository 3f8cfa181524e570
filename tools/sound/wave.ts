/** What all sounds are made of: waves, noise that is the same in every build, and filters. */

/** Samples a second. */
export const RATE = 24000;

export type Wave = Float32Array<ArrayBuffer>;

/** How a note is played. */
export interface Touch {
  /** No two notes use the same noise. */
  seed?: number;
  /** It slides up into its pitch. */
  isSlide?: boolean;
}

/** Frequency in Hz, length in seconds. */
export type Instrument = (pitch: number, seconds: number, touch?: Touch) => Wave;

export function noise(seed = 1) {
  let state = Math.imul(seed + 7, 0x9e3779b1);
  return () => {
    state = (Math.imul(state, 1664525) + 1013904223) | 0;
    return state / 2 ** 31;
  };
}

export function wave(seconds: number, sample: (time: number, at: number) => number): Wave {
  const made = new Float32Array(Math.ceil(seconds * RATE));
  for (let at = 0; at < made.length; at++) made[at] = sample(at / RATE, at);
  return made;
}

/** The sine of so many turns, read off a table: instruments ask for some hundred million. */
const SINES = Float64Array.from({ length: 4097 }, (_, at) => Math.sin((at / 4096) * 2 * Math.PI));
export function turn(phase: number): number {
  const at = (phase - Math.floor(phase)) * 4096;
  const before = at | 0;
  return SINES[before]! + (SINES[before + 1]! - SINES[before]!) * (at - before);
}

/** `Math.exp` takes a fraction of the time of `**`. */
export const cents = (count: number) => Math.exp((count * Math.LN2) / 1200);

/** Rises in `attack` seconds, and fades over the last `release`. */
export const swell = (time: number, seconds: number, attack: number, release: number) =>
  Math.min(1, time / attack, Math.max(0, (seconds - time) / release));

export function join(...waves: Wave[]): Wave {
  const joined = new Float32Array(Math.max(...waves.map(({ length }) => length)));
  for (const one of waves) for (let at = 0; at < one.length; at++) joined[at]! += one[at]!;
  return joined;
}

export const times = (sound: Wave, factor: number): Wave => sound.map((value) => value * factor);

/** Plays a wave faster and slower, so that its pitch wanders. */
export function bend(sound: Wave, speed: (time: number) => number): Wave {
  let from = 0;
  return sound.map((_, at) => {
    const before = Math.floor(from);
    const part = from - before;
    from += speed(at / RATE);
    return (sound[before] ?? 0) * (1 - part) + (sound[before + 1] ?? 0) * part;
  });
}

// ---- filters ------------------------------------------------------------------------------------

type Filter = (value: number) => number;

function twoPoles(b0: number, b1: number, b2: number, a0: number, a1: number, a2: number): Filter {
  // An array, as Node would allocate memory for each change of a variable.
  const last = new Float64Array(4);
  return (x) => {
    const y = (b0 * x + b1 * last[0]! + b2 * last[1]! - a1 * last[2]! - a2 * last[3]!) / a0;
    last[1] = last[0]!;
    last[0] = x;
    last[3] = last[2]!;
    last[2] = y;
    return y;
  };
}

/** Lets through what lies below, above or around a pitch. */
export function filter(
  kind: 'low' | 'high' | 'band',
  pitch: number,
  sharpness = Math.SQRT1_2,
): Filter {
  const turns = (2 * Math.PI * Math.min(pitch, RATE * 0.45)) / RATE;
  const cos = Math.cos(turns);
  const width = Math.sin(turns) / (2 * sharpness);
  const poles = [1 + width, -2 * cos, 1 - width] as const;
  if (kind === 'band') return twoPoles(width, 0, -width, ...poles);
  const edge = kind === 'low' ? 1 - cos : 1 + cos;
  return twoPoles(edge / 2, kind === 'low' ? edge : -edge, edge / 2, ...poles);
}

/** Treble lifted, and bass cut, as ears hear loudness (ITU-R BS.1770). */
export function hearing(): Filter {
  const lift = () => {
    const k = Math.tan((Math.PI * 1681.97) / RATE);
    const q = 0.70718;
    const [high, band] = [10 ** (3.99984 / 20), 10 ** ((3.99984 / 20) * 0.49967)];
    return twoPoles(
      ...([
        high + (band * k) / q + k * k,
        2 * (k * k - high),
        high - (band * k) / q + k * k,
      ] as const),
      ...([1 + k / q + k * k, 2 * (k * k - 1), 1 - k / q + k * k] as const),
    );
  };
  const cut = () => {
    const k = Math.tan((Math.PI * 38.1355) / RATE);
    const q = 0.50033;
    return twoPoles(1, -2, 1, 1 + k / q + k * k, 2 * (k * k - 1), 1 - k / q + k * k);
  };
  const [first, second] = [lift(), cut()];
  return (value) => second(first(value));
}
