/** Parses lists of number pairs, the format of many tables and messages: "1001_5|2003_1". */

import { game, type Item } from './game';

/** Splits a text into pairs, and skips entries with more or fewer parts. */
export function splitPairs(text: string, separators = '|_'): [string, string][] {
  const pieces = text.split(separators[0]!).map((piece) => piece.split(separators[1]!));
  return pieces.filter((parts): parts is [string, string] => parts.length === 2);
}

/** Two integers: a type, such as an item id or attribute kind, and a value. */
export class IntPair {
  constructor(
    public first = 0,
    public second = 0,
  ) {}

  get type() {
    return this.first;
  }
  set type(type) {
    this.first = type;
  }
  get value() {
    return this.second;
  }
  set value(value) {
    this.second = value;
  }

  /** Parses all pairs of a text, such as `IdCount.parseToArray('1001_5|2003_1')`. */
  static parseToArray<T extends IntPair>(this: PairClass<T>, text: string, separators = '|_'): T[] {
    return splitPairs(text, separators).map(([a, b]) => new this(parseInt(a, 10), parseInt(b, 10)));
  }

  /** Parses a single pair; undefined if the text has more or fewer parts. */
  static parseFrom<T extends IntPair>(
    this: PairClass<T>,
    text: string,
    separator = '_',
  ): T | undefined {
    const parts = text.split(separator);
    if (parts.length !== 2) return undefined;
    return new this(parseInt(parts[0]!, 10), parseInt(parts[1]!, 10));
  }

  /** Indexes pairs by their first number; of duplicates, the last one wins. */
  static genDictFirst2Obj<T extends IntPair>(pairs: readonly T[]): Record<number, T> {
    return Object.fromEntries(pairs.map((pair) => [pair.first, pair]));
  }

  static toEntityItems(pairs: readonly IntPair[]): Item[] {
    return pairs.map((pair) => pair.toEntityItem());
  }

  /** Creates the item with this id and count, including its table data. */
  toEntityItem(): Item {
    return game.makeItem(this.first, this.second);
  }
}

type PairClass<T> = new (first: number, second: number) => T;
