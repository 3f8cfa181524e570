/**
 * Tells of every sound and piece of music that was built how loud and how long it is, and how its
 * end meets its beginning.
 */

import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { MPEGDecoder } from 'mpg123-decoder';
import { music } from '../../assets/sound/music';
import { filesIn } from '../build/files';
import { gain, loudestOf, loudnessOf } from './loudness';
import { RATE, type Wave } from './wave';

const FOLDER = 'build/world/sound';
/**
 * A tenth of a sound's own peak, so soft files are judged by the same share as loud ones.
 */
const AUDIBLE = gain(-20);
/**
 * Has to equal the overlap that `finishLoop` appends, or the seam compares the wrong samples.
 */
const OVERLAP = 0.5 * RATE;

/**
 * The tiny addend keeps silence finite: a share of 0 gives -180 dB, 0.1 gives -20.
 */
const inDecibels = (share: number) => (20 * Math.log10(share + 1e-9)).toFixed(0);
const highest = (sound: Wave) => sound.reduce((most, value) => Math.max(most, Math.abs(value)), 0);
/**
 * The root of the mean square, an amplitude, which is why `inDecibels` multiplies by 20.
 */
const power = (sound: Wave) =>
  Math.sqrt(sound.reduce((sum, value) => sum + value * value, 0) / sound.length);

function sayOf(name: string, sound: Wave): Record<string, string> {
  const peak = highest(sound);
  const from = sound.findIndex((value) => Math.abs(value) > AUDIBLE * peak);
  const to = sound.findLastIndex((value) => Math.abs(value) > AUDIBLE * peak);
  const said = {
    file: name,
    peak: `${inDecibels(peak)} dB`,
    'silent before': `${((from / RATE) * 1000).toFixed(0)} ms`,
  };
  if (!(name in music))
    return {
      ...said,
      LUFS: loudestOf(sound).toFixed(1),
      heard: `${((to - from) / RATE).toFixed(2)} s`,
    };
  const end = sound.slice(-OVERLAP);
  // The last half second should repeat the first. What differs is set against the end's own
  // strength: a tenth gives -20 dB, and lower means a smoother seam.
  const apart = power(end.map((value, at) => value - sound[at]!)) / power(end);
  const seconds = `${((sound.length - OVERLAP) / RATE).toFixed(2)} s`;
  return {
    ...said,
    LUFS: loudnessOf(sound).toFixed(1),
    heard: seconds,
    seam: `${inDecibels(apart)} dB`,
  };
}

const decoder = new MPEGDecoder();
await decoder.ready;
const rows: Record<string, string>[] = [];
for (const file of filesIn(FOLDER)) {
  const { channelData } = decoder.decode(readFileSync(file));
  // Without the folder, the name can match the keys of `music`.
  rows.push(sayOf(file.slice(join(FOLDER, '/').length), Float32Array.from(channelData[0]!)));
  // Each file is a stream of its own, so nothing of the last may linger in the decoder.
  await decoder.reset();
}
console.table(rows);
decoder.free();
