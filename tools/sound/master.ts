/** Gives a sound its room and its loudness and packs it. */

import { createMp3Encoder } from 'wasm-media-encoders';
import { RATE, type Wave } from './instruments';

/** Kilobits a second. */
const QUALITY = 40;
/** Quieter than this, a sound counts as over. */
const SILENCE = 0.002;

/** Echoes that a small hall throws back, and what blurs them: delays in seconds. */
const WALLS = [0.0297, 0.0371, 0.0411, 0.0437];
const CORNERS = [0.0051, 0.0017];
/** How long the hall rings, in seconds. */
const RINGING = 1.4;

/** `room`: share of the hall, from 0 to 1; `loudness`: the highest peak. */
export function master(dry: Wave, room: number, loudness: number): Wave {
  const wet = CORNERS.reduce(blur, hall(dry));
  const mixed = steady(wet.map((echo, at) => (dry[at] ?? 0) + echo * room));
  const peak = mixed.reduce((most, value) => Math.max(most, Math.abs(value)), 0);
  const end = mixed.findLastIndex((value) => Math.abs(value) > SILENCE * peak);
  const fade = 0.05 * RATE;
  return mixed
    .slice(0, end)
    .map((value, at) => (value / peak) * loudness * Math.min(1, (end - at) / fade));
}

function hall(dry: Wave): Wave {
  const wet = new Float32Array(dry.length + RINGING * RATE);
  for (const delay of WALLS) {
    const line = new Float32Array(Math.round(delay * RATE));
    const back = 0.001 ** (delay / RINGING);
    let dull = 0;
    for (let at = 0; at < wet.length; at++) {
      const here = at % line.length;
      const echo = line[here]!;
      dull += (echo - dull) * 0.55;
      line[here] = (dry[at] ?? 0) + dull * back;
      wet[at]! += echo / WALLS.length;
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

/** Takes away what is too low to hear. */
function steady(sound: Wave): Wave {
  let last = 0;
  let kept = 0;
  return sound.map((value) => {
    kept = value - last + kept * 0.992;
    last = value;
    return kept;
  });
}

const encoder = await createMp3Encoder();

export function encode(sound: Wave): Uint8Array {
  encoder.configure({ sampleRate: RATE, channels: 1, bitrate: QUALITY });
  // The encoder gives a view of its own memory, which the next call overwrites.
  return Buffer.concat([Buffer.from(encoder.encode([sound])), encoder.finalize()]);
}
