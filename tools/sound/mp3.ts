/**
 * Packs a wave as MP3, with a first frame that tells players how much silence the packing has put
 * around it.
 */

import { createMp3Encoder } from 'wasm-media-encoders';
import { RATE, times, type Wave } from './wave';

/** Kilobits a second. */
const QUALITY = 40;
const FRAME_BYTES = (72 * QUALITY * 1000) / RATE;
const FRAME_SAMPLES = 576;
/** Samples of silence that the encoder puts in front. */
const DELAY = 576;

/** The encoder makes everything a little softer. */
const SOFTER = 0.95;

const encoder = await createMp3Encoder();

export function encode(sound: Wave): Uint8Array {
  encoder.configure({ sampleRate: RATE, channels: 1, bitrate: QUALITY });
  // The encoder gives a view of its own memory, which the next call overwrites.
  const frames = Buffer.concat([
    Buffer.from(encoder.encode([times(sound, 1 / SOFTER)])),
    encoder.finalize(),
  ]);
  return Buffer.concat([info(frames, sound.length), frames]);
}

/** The frame "Info" holds no sound: how many frames follow, and what of them is silence. */
function info(frames: Buffer, length: number): Buffer {
  const count = frames.length / FRAME_BYTES;
  const frame = Buffer.alloc(FRAME_BYTES);
  frames.copy(frame, 0, 0, 4);
  const HAS_COUNT = 1;
  let offset = frame.write('Info', 13) + 13;
  offset = frame.writeUInt32BE(HAS_COUNT, offset);
  offset = frame.writeUInt32BE(count, offset);
  offset += frame.write('LAME3.100', offset);
  // Nothing is said of its method, loudness and peaks.
  offset += 12;
  frame.writeUIntBE((DELAY << 12) | (count * FRAME_SAMPLES - DELAY - length), offset, 3);
  return frame;
}
