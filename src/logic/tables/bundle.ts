/**
 * The file format for all tables: a header as JSON, followed by each table's keys, the offsets of
 * their rows, and the rows as text. Opening a file reads only the header; rows are decoded lazily.
 */

/**
 * Integers from 0 on are numbers, everything else is a string: 5 and "5" are the same key, "05" is
 * a different one.
 */
export type Key = number | string;

/** Cells of a row, in column order. */
export type Cells = readonly string[];

export interface Table {
  name: string;
  /** Column titles. */
  titles: string[];
  /** Rows by key, in source order. */
  rows: Map<Key, Cells[]>;
}

interface Contents {
  name: string;
  titles: string[];
  /** Number of numeric keys. */
  numbers: number;
  /** String keys. */
  texts: string[];
  /** Size of the rows' text in bytes. */
  size: number;
}

const CELL = '\x1f';
const ROW = '\x1e';
const HIGHEST_NUMBER = 2 ** 32 - 2;

const decoder = new TextDecoder();

export function keyOf(id: Key): Key {
  const number = Number(id);
  const isWhole = number >= 0 && number <= HIGHEST_NUMBER && Number.isInteger(number);
  return isWhole && (number === id || String(number) === id) ? number : String(id);
}

/** The rows of a table in an opened file. */
export class Rows {
  private places: Map<string, number> | undefined;

  constructor(
    /** In ascending order, for binary search. */
    private readonly numbers: Uint32Array,
    private readonly texts: readonly string[],
    /** End offset of each key's rows, which is also the start of the next ones. */
    private readonly ends: Uint32Array,
    private readonly bytes: Uint8Array,
  ) {}

  /** Returns all keys: numbers in ascending order, then strings in source order. */
  keys(): Key[] {
    return [...this.numbers, ...this.texts];
  }

  get(key: Key): Cells[] {
    const place = typeof key === 'number' ? this.placeOfNumber(key) : this.placeOfText(key);
    if (place === undefined) return [];
    const rows = this.bytes.subarray(place && this.ends[place - 1], this.ends[place]);
    return decoder
      .decode(rows)
      .split(ROW)
      .map((row) => row.split(CELL));
  }

  private placeOfNumber(key: number): number | undefined {
    let from = 0;
    let to = this.numbers.length - 1;
    while (from <= to) {
      const middle = (from + to) >> 1;
      const found = this.numbers[middle]!;
      if (found === key) return middle;
      if (found < key) from = middle + 1;
      else to = middle - 1;
    }
    return undefined;
  }

  private placeOfText(key: string): number | undefined {
    this.places ??= new Map(this.texts.map((text, i) => [text, this.numbers.length + i]));
    return this.places.get(key);
  }
}

/** Reads the consecutive parts of a file. */
class Reader {
  private at = 0;
  private readonly bytes: Uint8Array;

  constructor(file: Uint8Array) {
    // Uint32Array requires an offset that is a multiple of 4.
    this.bytes = file.byteOffset % 4 ? new Uint8Array(file) : file;
  }

  numbers(count: number): Uint32Array {
    const { buffer, byteOffset } = this.part(count * 4);
    return new Uint32Array(buffer, byteOffset, count);
  }

  part(size: number): Uint8Array {
    const start = this.at;
    this.at += padded(size);
    if (start + size > this.bytes.length) throw new Error('tables came damaged');
    return this.bytes.subarray(start, start + size);
  }
}

/** Returns all tables of a file. */
export function openBundle(file: Uint8Array): { name: string; titles: string[]; rows: Rows }[] {
  const reader = new Reader(file);
  const [size = 0] = reader.numbers(1);
  const contents: Contents[] = JSON.parse(decoder.decode(reader.part(size)));
  return contents.map(({ name, titles, numbers, texts, size }) => {
    const keys = reader.numbers(numbers);
    const ends = reader.numbers(numbers + texts.length);
    return { name, titles, rows: new Rows(keys, texts, ends, reader.part(size)) };
  });
}

export function packBundle(tables: readonly Table[]): Uint8Array {
  const encoder = new TextEncoder();
  const contents: Contents[] = [];
  const parts: ArrayBufferView[] = [];
  for (const { name, titles, rows } of tables) {
    const numbers = [...rows.keys()].filter((key) => typeof key === 'number').sort((a, b) => a - b);
    const texts = [...rows.keys()].filter((key) => typeof key === 'string');
    const ends: number[] = [];
    let written = '';
    let size = 0;
    for (const key of [...numbers, ...texts]) {
      const group = rows
        .get(key)!
        .map((cells) => cells.join(CELL))
        .join(ROW);
      written += group;
      size += encoder.encode(group).length;
      ends.push(size);
    }
    contents.push({ name, titles, numbers: numbers.length, texts, size });
    parts.push(Uint32Array.from(numbers), Uint32Array.from(ends), encoder.encode(written));
  }
  const list = encoder.encode(JSON.stringify(contents));
  return join([Uint32Array.of(list.length), list, ...parts]);
}

/** Joins the parts, aligning each to 4 bytes. */
function join(parts: readonly ArrayBufferView[]): Uint8Array {
  const file = new Uint8Array(parts.reduce((size, part) => size + padded(part.byteLength), 0));
  let offset = 0;
  for (const { buffer, byteOffset, byteLength } of parts) {
    file.set(new Uint8Array(buffer, byteOffset, byteLength), offset);
    offset += padded(byteLength);
  }
  return file;
}

function padded(size: number): number {
  return Math.ceil(size / 4) * 4;
}
