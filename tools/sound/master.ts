/** Gives a sound its room and its loudness. */

import { gain, loudestOf, loudnessOf } from './loudness';
import { filter, RATE, times, type Wave } from './wave';

/** Seconds that each room rings, and how much of it is heard. */
const rooms = {
  tap: { rings: 0.3, share: 0.12 },
  blow: { rings: 0.5, share: 0.15 },
  hall: { rings: 1.5, share: 0.3 },
};
export type Room = keyof typeof rooms;

/** Peaks go no higher. */
const PEAK = gain(-1);
/** Quieter than this, a sound counts as over. */
const SILENCE = 0.002;
const FADE_S = 0.02;

/** Bass stays outside: it would only boom. */
const DEEPEST = 260;
/** Echoes that a room throws back, and what blurs them: delays in seconds. */
const WALLS = [0.0297, 0.0371, 0.0411, 0.0437];
const CORNERS = [0.0051, 0.0017];

/** `loudness`: the loudest 400 ms on a phone, in LUFS. */
export function finish(dry: Wave, room: Room, loudness: number): Wave {
  const wet = inRoom(dry, room);
  const sound = limited(times(wet, gain(loudness - loudestOf(wet))));
  const peak = sound.reduce((most, value) => Math.max(most, Math.abs(value)), 0);
  const end = sound.findLastIndex((value) => Math.abs(value) > SILENCE * peak);
  return sound.slice(0, end).map((value, at) => value * Math.min(1, (end - at) / (FADE_S * RATE)));
}

/**
 * Files of music go on with so much of their beginning: the player goes back in the middle of it.
 */
const OVERLAP_S = 0.5;
const MUSIC_LUFS = -16;

/** Music that goes round: what rings at its end is heard at its beginning. */
export function finishLoop(dry: Wave): Wave {
  const twice = new Float32Array(dry.length * 2);
  twice.set(dry);
  twice.set(dry, dry.length);
  const round = inRoom(twice, 'hall').slice(dry.length, dry.length * 2);
  let loud = gain(MUSIC_LUFS - loudnessOf(round));
  // What the limiter takes away is given back.
  for (let pass = 0; pass < 3; pass++)
    loud *= gain(MUSIC_LUFS - loudnessOf(limited(times(round, loud))));
  const overlap = OVERLAP_S * RATE;
  const around = new Float32Array(dry.length + 2 * overlap);
  around.set(round.subarray(-overlap));
  around.set(round, overlap);
  around.set(round.subarray(0, overlap), dry.length + overlap);
  return limited(times(around, loud)).slice(overlap);
}

function inRoom(dry: Wave, room: Room): Wave {
  const { rings, share } = rooms[room];
  const wet = CORNERS.reduce(blur, echoes(dry.map(filter('high', DEEPEST)), rings));
  const both = wet.map((echo, at) => (dry[at] ?? 0) + echo * share);
  return both.map(filter('high', 30));
}

function echoes(dry: Wave, rings: number): Wave {
  const wet = new Float32Array(dry.length + rings * RATE);
  for (const delay of WALLS) {
    const line = new Float32Array(Math.round(delay * RATE));
    const back = 0.001 ** (delay / rings);
    let dull = 0;
    for (let i = 0; i < wet.length; i++) {
      const here = i % line.length;
      const echo = line[here]!;
      dull += (echo - dull) * 0.55;
      line[here] = (dry[i] ?? 0) + dull * back;
      wet[i]! += echo / 2;
    }
  }
  return wet;
}

/** Spreads echoes in time without changing their colour. */
function blur(sound: Wave, delay: number): Wave {
  const line = new Float32Array(Math.round(delay * RATE));
  return sound.map((value, at) => {
    const here = at % line.length;
    const before = line[here]!;
    line[here] = value + before * 0.6;
    return before - line[here]! * 0.6;
  });
}

const TURNS_DOWN_S = 0.004;
const COMES_BACK_S = 0.12;

/** Turns peaks down, a moment before they come, and softly up again. */
export function limited(sound: Wave): Wave {
  const level = sound.map((value) => Math.min(1, PEAK / Math.max(PEAK, Math.abs(value))));
  const back = 1 / (COMES_BACK_S * RATE);
  const down = 1 / (TURNS_DOWN_S * RATE);
  for (let at = 1; at < level.length; at++)
    level[at] = Math.min(level[at]!, level[at - 1]! + (1 - level[at - 1]!) * back * 4);
  for (let at = level.length - 2; at >= 0; at--)
    level[at] = Math.min(level[at]!, level[at + 1]! + down);
  return sound.map((value, at) => value * level[at]!);
}
