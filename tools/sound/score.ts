/** Puts notes together: single strikes for sounds, numbered notation for music. */

import { type Instrument, RATE, type Wave } from './instruments';

/** A note that begins after so many seconds. */
export type Strike = [second: number, note: Wave, volume?: number];

export function mix(strikes: readonly Strike[]): Wave {
  const end = Math.max(...strikes.map(([second, note]) => second + note.length / RATE));
  const mixed = new Float32Array(Math.ceil(end * RATE));
  for (const [second, note, volume = 1] of strikes) {
    const from = Math.round(second * RATE);
    for (let at = 0; at < note.length; at++) mixed[from + at]! += note[at]! * volume;
  }
  return mixed;
}

/** The steps of the major scale above "1", in half tones. */
const STEPS = [0, 2, 4, 5, 7, 9, 11];

/** Frequency of a degree: "5" above the key's "1", "5'" an octave higher, "5," one lower. */
export function pitch(degree: string, key = 293.66): number {
  const octaves = degree.split("'").length - degree.split(',').length;
  return key * 2 ** (octaves + STEPS[Number(degree[0]) - 1]! / 12);
}

export interface Part {
  instrument: Instrument;
  /**
   * "3 5_ 6_ 1' -": a beat each, halved by every "_" and half as long again with "."; "-" holds on, "0" rests, "1+5"
   * sounds together, "|" only parts the bars, and "(5 6)4" plays four times.
   */
  notes: string;
  volume: number;
  /** So many beats a note rings on after its time. */
  ring?: number;
}

export interface Song {
  /** Beats a minute. */
  tempo: number;
  /** Frequency of "1". */
  key: number;
  parts: Part[];
}

export function play({ tempo, key, parts }: Song): Wave {
  const beat = 60 / tempo;
  return mix(
    parts.flatMap(({ instrument, notes, volume, ring = 0 }) =>
      read(notes).flatMap(({ begin, beats, degrees }) =>
        degrees.map(
          (degree): Strike => [
            begin * beat,
            instrument(pitch(degree, key), (beats + ring) * beat),
            volume,
          ],
        ),
      ),
    ),
  );
}

interface Note {
  begin: number;
  beats: number;
  degrees: string[];
}

function read(notes: string): Note[] {
  const flat = notes.replace(/\(([^)]*)\)(\d+)/g, (_, some: string, times) =>
    `${some} `.repeat(Number(times)),
  );
  const read: Note[] = [];
  let begin = 0;
  for (const sign of flat.split(/[\s|]+/).filter(Boolean)) {
    const beats = 0.5 ** (sign.split('_').length - 1) * (sign.includes('.') ? 1.5 : 1);
    if (sign.startsWith('-')) read.at(-1)!.beats += beats;
    else if (!sign.startsWith('0'))
      read.push({ begin, beats, degrees: sign.replace(/[_.]/g, '').split('+') });
    begin += beats;
  }
  return read;
}
