import { IntPair, splitPairs } from './IntPair';

/** Scale of rates in tables: they are written in ten-thousandths. */
const RATE = 10000;

/** An attribute's kind and value; the value may be a fraction. */
export class AttrPair extends IntPair {
  get isItem() {
    return false;
  }
  get attrtype() {
    return this.first;
  }
  set attrtype(type) {
    this.first = type;
  }
  get attrvalue() {
    return this.second;
  }
  set attrvalue(value) {
    this.second = value;
  }

  /** With `isRate`, converts values from ten-thousandths to plain factors. */
  static override parseToArray<T extends IntPair = AttrPair>(
    this: new (
      first: number,
      second: number,
    ) => T,
    text: string,
    separators = '|_',
    isRate = false,
  ): T[] {
    const unit = isRate ? RATE : 1;
    return splitPairs(text, separators).map(
      ([type, value]) => new this(parseInt(type, 10), parseFloat(value) / unit),
    );
  }

  /** Sums the values by attribute kind. */
  static parseToDict(text: string | undefined, separators = '|_'): Record<number, number> {
    const sums: Record<number, number> = {};
    for (const piece of text ? text.split(separators[0]!) : []) {
      const [type = '', value = ''] = piece.split(separators[1]!);
      const kind = parseInt(type, 10);
      sums[kind] = (sums[kind] ?? 0) + parseInt(value, 10);
    }
    return sums;
  }
}
