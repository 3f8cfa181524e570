/** The kinds of fields that a table's record can have: how a cell's text becomes the field's value. */

import { AttrPair } from './AttrPair';
import type { Item } from './game';
import { IdCount } from './IdCount';
import { splitPairs } from './IntPair';
import { ItemPair } from './ItemPair';

export interface Field<T = unknown> {
  /** Title of the column that feeds it; its own name when undefined, no column when null. */
  readonly title: string | null | undefined;
  /** What a blank record holds in its place. */
  readonly blank: unknown;
  /** Gets the fields before it too: they stand in the record already. */
  read(cell: string | undefined, record: any): T;
}

/** A whole number: the cell's leading digits; not-a-number, which equals nothing, when it has none. */
export function int(title?: string): Field<number> {
  return { title, blank: 0, read: (cell) => parseInt(cell ?? '', 10) };
}

/** A number that may have a fraction. */
export function real(title?: string): Field<number> {
  return { title, blank: 0, read: (cell) => parseFloat(cell ?? '') };
}

/** The cell as it stands. */
export function text(title?: string): Field<string> {
  return { title, blank: '', read: (cell) => cell! };
}

/** What a function makes of the cell. */
export function made<T>(title: string | undefined, make: (cell: string) => T): Field<T> {
  return { title, blank: null, read: (cell) => make(cell ?? '') };
}

/** A name; what stands behind a "_" is a remark for those who write the tables. */
export function name(title?: string): Field<string> {
  return { ...text(title), read: (cell) => cell?.split('_')[0] ?? '' };
}

/** A picture's file. */
export function picture(title?: string): Field<string> {
  return { ...text(title), read: (cell) => `${cell ?? ''}.png` };
}

/** Like the given field, but nothing when the cell is empty. */
export function optional<T>(field: Field<T>): Field<T | undefined> {
  return { ...field, read: (cell, record) => (cell ? field.read(cell, record) : undefined) };
}

/** "a_b_c" cut at the separator; an empty cell is one empty text. */
export function texts(title?: string, separator = '_'): Field<string[]> {
  return made(title, (cell) => cell.split(separator));
}

/** Whole numbers joined by the separator. */
export function ints(title?: string, separator = '_'): Field<number[]> {
  return made(title, (cell) => integers(cell, separator));
}

/** One of the whole numbers that the cell joins by "_", counted from 0. */
export function intAt(title: string, place: number): Field<number> {
  return { ...int(title), read: (cell) => parseInt(cell?.split('_')[place] ?? '', 10) };
}

/** Ids joined by the separator; nothing for an empty cell or "0". */
export function ids(title?: string, separator = '_'): Field<number[] | undefined> {
  return made(title, (cell) => (isNone(cell) ? undefined : integers(cell, separator)));
}

/** Groups of whole numbers: "1_2|3_4" is [[1, 2], [3, 4]]. */
export function groups(title?: string): Field<number[][]> {
  return made(title, (cell) =>
    isNone(cell) ? [] : cell.split('|').map((group) => integers(group, '_')),
  );
}

/** An item or a resource and how many of it, "1001_5"; nothing when the cell holds no single pair. */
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
 * Costs and rewards: what new tables have for both. `give`, `take`, `ownsAll` and icon lists take them as they are; what
 * older tables have for them becomes the same by `thingsOf`.
 */
export function items(title?: string): Field<Item[]> {
  return made(title, (cell) => ItemPair.toEntityItems(ItemPair.parseToArray(cell)));
}

/** Attributes as pairs. */
export function attrPairs(title?: string): Field<AttrPair[]> {
  return made(title, (cell) => AttrPair.parseToArray(cell));
}

/** Attributes as the attribute maths takes them. */
export function attrs(title?: string): Field<{ type: number; value: number }[]> {
  return made(title, (cell) =>
    splitPairs(cell).map(([type, value]) => ({ type: Number(type), value: Number(value) })),
  );
}

/** The second number of each pair by its first. */
export function attrMap(title?: string): Field<Record<number, number>> {
  return made(title, (cell) =>
    Object.fromEntries(splitPairs(cell).map(([type, value]) => [Number(type), Number(value)])),
  );
}

/** The same in every record. */
export function always<T extends string | number>(
  value: T,
): Field<T extends string ? string : number>;
export function always(value: string | number): Field {
  return { title: null, blank: value, read: () => value };
}

/** Made of the fields before it. */
export function computed<R, T>(make: (record: R) => T): Field<T> {
  return { title: null, blank: null, read: (_cell, record) => make(record) };
}

function integers(cell: string, separator: string): number[] {
  return cell ? cell.split(separator).map((part) => parseInt(part, 10)) : [];
}

/** The tables write "0" for an empty list. */
function isNone(cell: string): boolean {
  return cell === '' || cell === '0';
}
