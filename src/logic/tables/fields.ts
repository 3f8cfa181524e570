/** Field types of table records: each defines how a cell's text is converted to a value. */

import { AttrPair } from './AttrPair';
import type { Item } from './game';
import { IdCount } from './IdCount';
import { splitPairs } from './IntPair';
import { ItemPair } from './ItemPair';

export interface Field<T = unknown> {
  /** Title of the column; the field's name if undefined, no column if null. */
  readonly title: string | null | undefined;
  /** Value in a blank record. */
  readonly blank: unknown;
  /** Parses a cell. `record` contains the fields declared before this one. */
  read(cell: string | undefined, record: any): T;
}

/**
 * An integer, parsed from the cell's leading digits. NaN if there are none, which equals nothing.
 */
export function int(title?: string): Field<number> {
  return { title, blank: 0, read: (cell) => parseInt(cell ?? '', 10) };
}

/** A number that may be a fraction. */
export function real(title?: string): Field<number> {
  return { title, blank: 0, read: (cell) => parseFloat(cell ?? '') };
}

/** The unchanged text of a cell. */
export function text(title?: string): Field<string> {
  return { title, blank: '', read: (cell) => cell! };
}

/** The result of a function for the cell's text. */
export function made<T>(title: string | undefined, make: (cell: string) => T): Field<T> {
  return { title, blank: null, read: (cell) => make(cell ?? '') };
}

/** A name; anything after "_" is a note for table authors. */
export function name(title?: string): Field<string> {
  return { ...text(title), read: (cell) => cell?.split('_')[0] ?? '' };
}

/** The file name of a picture. */
export function picture(title?: string): Field<string> {
  return { ...text(title), read: (cell) => `${cell ?? ''}.png` };
}

/** Makes a field undefined if the cell is empty. */
export function optional<T>(field: Field<T>): Field<T | undefined> {
  return { ...field, read: (cell, record) => (cell ? field.read(cell, record) : undefined) };
}

/** Splits "a_b_c" at the separator; an empty cell gives one empty string. */
export function texts(title?: string, separator = '_'): Field<string[]> {
  return made(title, (cell) => cell.split(separator));
}

/** Integers, joined by the separator. */
export function ints(title?: string, separator = '_'): Field<number[]> {
  return made(title, (cell) => integers(cell, separator));
}

/** The integer at an index, counted from 0, of several joined by "_". */
export function intAt(title: string, place: number): Field<number> {
  return { ...int(title), read: (cell) => parseInt(cell?.split('_')[place] ?? '', 10) };
}

/** Ids, joined by the separator; undefined for an empty cell or "0". */
export function ids(title?: string, separator = '_'): Field<number[] | undefined> {
  return made(title, (cell) => (isNone(cell) ? undefined : integers(cell, separator)));
}

/** Groups of integers: "1_2|3_4" gives [[1, 2], [3, 4]]. */
export function groups(title?: string): Field<number[][]> {
  return made(title, (cell) =>
    isNone(cell) ? [] : cell.split('|').map((group) => integers(group, '_')),
  );
}

/**
 * Id and count of an item or resource, such as "1001_5"; undefined unless the cell has exactly one
 * pair.
 */
export function idCount(title?: string): Field<IdCount | undefined> {
  return made(title, (cell) => IdCount.parseFrom(cell));
}

export function idCounts(title?: string): Field<IdCount[]> {
  return made(title, (cell) => IdCount.parseToArray(cell));
}

export function itemPair(title?: string): Field<ItemPair | undefined> {
  return made(title, (cell) => ItemPair.parseFrom(cell));
}

export function itemPairs(title?: string): Field<ItemPair[]> {
  return made(title, (cell) => ItemPair.parseToArray(cell));
}

/**
 * Costs and rewards: the standard field for both in new tables. `give`, `take`, `ownsAll` and icon
 * lists accept it directly; `thingsOf` converts the formats of older tables.
 */
export function items(title?: string): Field<Item[]> {
  return made(title, (cell) => ItemPair.toEntityItems(ItemPair.parseToArray(cell)));
}

/** Attributes as pairs. */
export function attrPairs(title?: string): Field<AttrPair[]> {
  return made(title, (cell) => AttrPair.parseToArray(cell));
}

/** Attributes in the format of `AttrKind`. */
export function attrs(title?: string): Field<{ type: number; value: number }[]> {
  return made(title, (cell) =>
    splitPairs(cell).map(([type, value]) => ({ type: Number(type), value: Number(value) })),
  );
}

/** A map from the first to the second number of each pair. */
export function attrMap(title?: string): Field<Record<number, number>> {
  return made(title, (cell) =>
    Object.fromEntries(splitPairs(cell).map(([type, value]) => [Number(type), Number(value)])),
  );
}

/** A constant value. */
export function always<T extends string | number>(
  value: T,
): Field<T extends string ? string : number>;
export function always(value: string | number): Field {
  return { title: null, blank: value, read: () => value };
}

/** Computed from the fields declared before it. */
export function computed<R, T>(make: (record: R) => T): Field<T> {
  return { title: null, blank: null, read: (_cell, record) => make(record) };
}

function integers(cell: string, separator: string): number[] {
  return cell ? cell.split(separator).map((part) => parseInt(part, 10)) : [];
}

/** Tables use "0" for empty lists. */
function isNone(cell: string): boolean {
  return cell === '' || cell === '0';
}
