/** Lists of number pairs as tables and messages write them: "1001_5|2003_1". */

import { game, type Item } from './game';

/** The parts of every piece that has exactly two; others are left out. */
export function splitPairs(text: string, separators = '|_'): [string, string][] {
  const pieces = text.split(separators[0]!).map((piece) => piece.split(separators[1]!));
  return pieces.filter((parts): parts is [string, string] => parts.length === 2);
}

/** Two whole numbers: a type, such as an item's id or an attribute's kind, and a value. */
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

  /** `IdCount.parseToArray('1001_5|2003_1')`: every pair of the text, in its order. */
  static parseToArray<T extends IntPair>(this: PairClass<T>, text: string, separators = '|_'): T[] {
    return splitPairs(text, separators).map(([a, b]) => new this(parseInt(a, 10), parseInt(b, 10)));
  }

  /** The one pair that the text holds; nothing when it has another number of parts. */
  static parseFrom<T extends IntPair>(
    this: PairClass<T>,
    text: string,
    separator = '_',
  ): T | undefined {
    const parts = text.split(separator);
    if (parts.length !== 2) return undefined;
    return new this(parseInt(parts[0]!, 10), parseInt(parts[1]!, 10));
  }

  /** The pairs by their first number; of several with the same one the last stays. */
  static genDictFirst2Obj<T extends IntPair>(pairs: readonly T[]): Record<number, T> {
    return Object.fromEntries(pairs.map((pair) => [pair.first, pair]));
  }

  static toEntityItems(pairs: readonly IntPair[]): Item[] {
    return pairs.map((pair) => pair.toEntityItem());
  }

  /** The item of this id and count, with its table data. */
  toEntityItem(): Item {
    return game.makeItem(this.first, this.second);
  }
}

type PairClass<T> = new (first: number, second: number) => T;
