/** The lookup of table records: `GetLB('cards_cp').getDetail(1001)?.name`. */

import type { Key, Rows } from './bundle';
import type * as declared from './declared';
import { game } from './game';
import { TableBase } from './TableBase';
import type { TableNames } from './TableNames';

type Classes = typeof declared;
/** The class that declares each table, by the table's name. */
type Tables = {
  [C in keyof Classes as Classes[C] extends { tables: readonly (infer Name extends string)[] }
    ? Name
    : never]: Classes[C];
};
export type TableName = keyof Tables | (typeof TableNames)[keyof typeof TableNames];

/** One row of a table. */
export type Row<Name extends TableName> = Name extends keyof Tables
  ? Tables[Name] extends new (
      name: string,
    ) => { record(cells: any): infer R }
    ? R
    : never
  : any;
/** What a table gives for an id: a row or, where it has further keys, the rows by these. */
export type Detail<Name extends TableName> = Name extends keyof Tables
  ? ByFurtherKeys<Tables[Name], Row<Name>>
  : any;
type ByFurtherKeys<C, R> = C extends { keys: readonly [string, string, string] }
  ? R[][]
  : C extends { keys: readonly [string, infer Second extends keyof R] }
    ? R[] & (R[Second] extends string ? Record<string, R> : unknown)
    : R;

/** Fields that a record must have; 1 and "1" are equal here. */
type Filter<Name extends TableName> = { [Field in keyof Row<Name>]?: unknown } | null;

interface Column {
  name: string;
  title: string | null;
}

export class CmnTable<Name extends TableName = TableName> extends TableBase {
  private static readonly _lbPool = new Map<string, CmnTable<any>>();

  /** The records that were read. */
  private readonly records = new Map<Key, object>();
  /** The answers to filters that were asked for, as long as the table has the same rows. */
  private readonly answers = new Map<string, readonly unknown[]>();
  private answeredFrom: Rows | undefined;
  /** Where to find records by some of their numbers, for `whereNumbers`. */
  private readonly indexes = new WeakMap<Rows, Map<string, Map<string, Key[]>>>();

  /** The lookup of a table, the same one each time. */
  static GetLB<Name extends TableName>(name: Name): CmnTable<Name> {
    const known = CmnTable._lbPool.get(name);
    if (known) return known;
    const table = new CmnTable<Name>(name);
    CmnTable._lbPool.set(name, table);
    TableBase.m_decodeRecObj.set(name, table.records);
    return table;
  }

  /** The record of an item. */
  static GetItemLB(id: Key) {
    return GetLB('wuping_cp_utf8').getDetail(id);
  }

  /** Every record of a table. */
  static GetLBList<Name extends TableName>(name: Name): Detail<Name>[] {
    return GetLB(name).getDetail(0, null, true).list;
  }

  /**
   * The record of an id, or, in list mode, the `list` of those that the filter takes; without a filter
   * of all. Everybody gets the same records. `report` false keeps the log silent about a missing one.
   */
  getDetail(
    id: Key,
    filter?: Filter<Name>,
    isList?: false,
    report?: boolean,
  ): Detail<Name> | undefined;
  getDetail(id: Key, filter: Filter<Name> | undefined, isList: true): { list: Detail<Name>[] };
  getDetail(id: Key, filter?: Filter<Name>, isList = false, report = true): unknown {
    if (isList) return { list: this.GetLBUnit(filter) };
    const known = this.records.get(id);
    if (known) return known;
    if (!TableBase.m_LoaderBaseFiles.has(this.m_LBName)) {
      if (report) game.log.fatal(`LBERROR: ${this.m_LBName} _LoaderBase not find`);
      return undefined;
    }
    const record = TableBase.GetLBDetail(this.m_LBName).CreateLBRec(id);
    if (record === undefined && report) {
      game.log.error(`${this.m_LBName} LBERROR : UNIT notfind, id:${id}`);
    }
    return record;
  }

  /** The record of an id that may not exist: the log stays silent. */
  find(id: Key): Detail<Name> | undefined {
    return this.getDetail(id, null, false, false);
  }

  /** The records that have these fields. */
  where(fields: Filter<Name>): Detail<Name>[] {
    return this.getDetail(0, fields, true).list;
  }

  /**
   * Like `where`, for whole numbers that stand in columns of their own. It reads only the records that it gives: those of
   * large tables are full of goods, and making them all for a few would hold up a phone.
   */
  whereNumbers(fields: { [Field in keyof Row<Name>]?: number }): Detail<Name>[] {
    const rows = TableBase.m_LoaderBaseFiles.get(this.m_LBName);
    if (!rows) return this.where(fields as Filter<Name>);
    const keys = this.indexOf(rows, Object.keys(fields)).get(Object.values(fields).join()) ?? [];
    return this.read(keys).filter(Boolean) as Detail<Name>[];
  }

  private indexOf(rows: Rows, fields: readonly string[]): Map<string, Key[]> {
    const indexes = this.indexes.get(rows) ?? new Map<string, Map<string, Key[]>>();
    this.indexes.set(rows, indexes);
    const index = indexes.get(fields.join()) ?? this.makeIndex(rows, fields);
    indexes.set(fields.join(), index);
    return index;
  }

  private makeIndex(rows: Rows, fields: readonly string[]): Map<string, Key[]> {
    const reader = TableBase.GetLBDetail(this.m_LBName);
    const { columns } = reader.constructor as unknown as { columns: readonly Column[] };
    const places = fields.map((field) =>
      reader.GetSIdx(columns.find(({ name }) => name === field)!.title!),
    );
    const index = new Map<string, Key[]>();
    for (const key of rows.keys()) {
      const [cells] = rows.get(key);
      const numbers = places.map((place) => Number.parseInt(cells![place]!, 10)).join();
      const same = index.get(numbers);
      if (same) same.push(key);
      else index.set(numbers, [key]);
    }
    return index;
  }

  /** The records that have every field of the filter, by rising ids; nothing when the table isn't loaded. */
  GetLBUnit(filter?: Filter<Name>): Detail<Name>[] | undefined {
    const rows = TableBase.m_LoaderBaseFiles.get(this.m_LBName);
    if (!rows) {
      game.log.fatal(`${this.m_LBName}  loaderbase not find`);
      return undefined;
    }
    if (rows !== this.answeredFrom) this.answers.clear();
    this.answeredFrom = rows;
    const wanted = Object.entries(filter ?? {});
    const key = wanted.map(([field, value]) => `${field}=${typeof value}${value}`).join();
    const known = this.answers.get(key) ?? this.search(rows, wanted);
    this.answers.set(key, known);
    return [...known] as Detail<Name>[];
  }

  private search(rows: Rows, wanted: readonly [string, unknown][]): readonly unknown[] {
    const records = this.read(rows.keys());
    // Tables mix texts and numbers: the filter value 1 takes a cell "1", and 0 an empty one.
    // biome-ignore lint/suspicious/noDoubleEquals: see above
    const fits = (record: any) => wanted.every(([field, value]) => record[field] == value);
    return records.filter((record) => record && fits(record));
  }

  private read(keys: readonly Key[]): (object | undefined)[] {
    return keys.map((key) => {
      if (!this.records.has(key)) this.readSafely(key);
      return this.records.get(key);
    });
  }

  /** One record that cannot be read must not cost the others. */
  private readSafely(key: Key) {
    try {
      TableBase.GetLBDetail(this.m_LBName).CreateLBRec(key);
    } catch (error) {
      game.log.error(`${this.m_LBName} id:${key} ${error}`);
    }
  }
}

export const GetLB = CmnTable.GetLB;
