/** Puts notes together: single strikes for sounds, numbered notation for music. */

import { gain, loudnessOf } from './loudness';
import { type Instrument, noise, RATE, times, type Wave } from './wave';

/** A note that begins after so many seconds. */
export type Strike = [second: number, note: Wave, volume?: number];

export function mix(strikes: readonly Strike[]): Wave {
  const end = Math.max(...strikes.map(([second, note]) => second + note.length / RATE));
  const mixed = new Float32Array(Math.ceil(end * RATE) + 1);
  for (const strike of strikes) add(mixed, strike);
  return mixed;
}

/** What reaches over the end goes on at the beginning. */
function add(mixed: Wave, [second, note, volume = 1]: Strike) {
  const from = Math.round(second * RATE) + mixed.length;
  for (let at = 0; at < note.length; at++) mixed[(from + at) % mixed.length]! += note[at]! * volume;
}

/** The steps of the major scale above "1", in half tones. */
const STEPS = [0, 2, 4, 5, 7, 9, 11];
/** "1" is D, in all sounds and all music: so each sound fits each tune. */
const KEY = 293.66;

/** Frequency of a degree: "5" above the key's "1", "5'" an octave higher, "5," one lower. */
export function pitch(degree: string): number {
  const octaves = degree.split("'").length - degree.split(',').length;
  return KEY * 2 ** (octaves + STEPS[Number(degree[0]) - 1]! / 12);
}

export interface Part {
  instrument: Instrument;
  /**
   * "3 5_ 6_ 1' -": a beat each, halved by every "_" and half as long again with "."; "-" holds on,
   * "0" rests, "1+5" sounds together, "|" only parts the bars, and "(5 6)4" plays four times.
   */
  notes: string;
  volume: number;
  /** So many seconds a note rings on after its time. */
  ring?: number;
  /** How often slower than written. */
  slower?: number;
  /** Octaves higher than written. */
  octave?: number;
  /** Hits its beats as exactly as a drum has to. */
  isExact?: boolean;
}

/** A piece that goes round: together its beats last whole seconds. */
export interface Song {
  /** Beats a minute. */
  tempo: number;
  bars: number;
  tune: Part[];
  /** What lies below the tune, and never covers it. */
  rest: Part[];
}

const BEATS = 4;
/** So much louder is the tune than all the rest, in dB. */
const ABOVE = 2.5;

export function play({ tempo, bars, tune, rest }: Song): Wave {
  const seconds = (bars * BEATS * 60) / tempo;
  if (seconds % 1) throw new Error(`${bars} bars at ${tempo} last ${seconds} s, not whole seconds`);
  const together = (parts: Part[]) => {
    const mixed = new Float32Array(seconds * RATE);
    parts.forEach((part, at) => {
      for (const strike of strikesOf(part, tempo, bars, at)) add(mixed, strike);
    });
    return mixed;
  };
  const [front, back] = [together(tune), together(rest)];
  const louder = gain(loudnessOf(back) + ABOVE - loudnessOf(front));
  return times(front, louder).map((value, at) => value + back[at]!);
}

// ---- hands: nobody is exact, nor equally loud on every beat -------------------------------------

const LATE_S = 0.007;
const LOUD = [1, 0.76, 0.86, 0.76];
const BETWEEN = 0.66;
/** The second half of a beat comes late. */
const SECOND_HALF = 0.57;
/** Long notes are slid into, one of so many. */
const SLIDES = 3;

function strikesOf(part: Part, tempo: number, bars: number, number: number): Strike[] {
  const { instrument, volume, ring = 0, slower = 1, octave = 0, isExact = false } = part;
  const beat = 60 / tempo;
  const random = noise(number + 1);
  const notes = read(part.notes);
  const long = notes.end * slower;
  if (long !== bars * BEATS)
    throw new Error(`a part has ${long / BEATS} of ${bars} bars: ${part.notes}`);
  return notes.read.flatMap(({ begin, beats, degrees }, i) => {
    const from = begin * slower;
    const [whole, half] = [Math.floor(from), from % 1];
    const swung = half < 0.5 ? half * 2 * SECOND_HALF : 1 - (1 - half) * 2 * (1 - SECOND_HALF);
    const second = (whole + swung) * beat + random() * (isExact ? LATE_S / 4 : LATE_S);
    const loud = volume * (half ? BETWEEN : LOUD[whole % BEATS]!);
    const isSlide = beats * slower >= 1.5 && i % SLIDES === 1;
    return degrees.map((degree, voice): Strike => {
      const touch = { seed: number * 1000 + i * 5 + voice, isSlide };
      return [
        second,
        instrument(pitch(degree) * 2 ** octave, beats * slower * beat + ring, touch),
        loud,
      ];
    });
  });
}

interface Note {
  begin: number;
  beats: number;
  degrees: string[];
}

function read(notes: string): { read: Note[]; end: number } {
  let flat = notes;
  while (flat.includes('('))
    flat = flat.replace(/\(([^()]*)\)(\d+)/g, (_, some: string, count) =>
      `${some} `.repeat(Number(count)),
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
  return { read, end: begin };
}
