/** Looks up table records: `GetLB('cards_cp').getDetail(1001)?.name`. */

import type { Key, Rows } from './bundle';
import type * as declared from './declared';
import { game } from './game';
import { TableBase } from './TableBase';
import type { TableNames } from './TableNames';

type Classes = typeof declared;
/** Maps the name of each table to the class that declares it. */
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
/**
 * The result of looking up an id: a row or, for tables with several keys, the rows by the other
 * keys.
 */
export type Detail<Name extends TableName> = Name extends keyof Tables
  ? ByFurtherKeys<Tables[Name], Row<Name>>
  : any;
type ByFurtherKeys<C, R> = C extends { keys: readonly [string, string, string] }
  ? R[][]
  : C extends { keys: readonly [string, infer Second extends keyof R] }
    ? R[] & (R[Second] extends string ? Record<string, R> : unknown)
    : R;

/** Required field values; 1 and "1" are considered equal. */
type Filter<Name extends TableName> = { [Field in keyof Row<Name>]?: unknown } | null;

interface Column {
  name: string;
  title: string | null;
}

export class CmnTable<Name extends TableName = TableName> extends TableBase {
  private static readonly _lbPool = new Map<string, CmnTable<any>>();

  /** Cache of parsed records. */
  private readonly records = new Map<Key, object>();
  /** Cached query results, valid until the table's rows are replaced. */
  private readonly queryCache = new Map<string, readonly unknown[]>();
  private cachedRows: Rows | undefined;
  /** Indexes for `whereNumbers`, by fields and values. */
  private readonly indexes = new WeakMap<Rows, Map<string, Map<string, Key[]>>>();

  /** Returns the table's lookup, which is created once per table. */
  static GetLB<Name extends TableName>(name: Name): CmnTable<Name> {
    const known = CmnTable._lbPool.get(name);
    if (known) return known;
    const table = new CmnTable<Name>(name);
    CmnTable._lbPool.set(name, table);
    TableBase.m_decodeRecObj.set(name, table.records);
    return table;
  }

  static GetItemLB(id: Key) {
    return GetLB('wuping_cp_utf8').getDetail(id);
  }

  /** Returns all records of a table. */
  static GetLBList<Name extends TableName>(name: Name): Detail<Name>[] {
    return GetLB(name).getDetail(0, null, true).list;
  }

  /**
   * Returns the record of an id or, in list mode, a `list` of all records that match the filter.
   * Records are shared between callers. With `report = false`, a missing record isn't logged.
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

  /** Returns the record of an id that may not exist, without logging an error. */
  find(id: Key): Detail<Name> | undefined {
    return this.getDetail(id, null, false, false);
  }

  /** Returns all records with these field values. */
  where(fields: Filter<Name>): Detail<Name>[] {
    return this.getDetail(0, fields, true).list;
  }

  /**
   * Like `where`, for fields that contain a single whole number. Uses an index and parses only the
   * matching records: parsing a large table with many goods would freeze phones.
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

  /** Returns all matching records, ordered by id; undefined if the table isn't loaded. */
  GetLBUnit(filter?: Filter<Name>): Detail<Name>[] | undefined {
    const rows = TableBase.m_LoaderBaseFiles.get(this.m_LBName);
    if (!rows) {
      game.log.fatal(`${this.m_LBName}  loaderbase not find`);
      return undefined;
    }
    if (rows !== this.cachedRows) this.queryCache.clear();
    this.cachedRows = rows;
    const wanted = Object.entries(filter ?? {});
    const key = wanted.map(([field, value]) => `${field}=${typeof value}${value}`).join();
    const known = this.queryCache.get(key) ?? this.search(rows, wanted);
    this.queryCache.set(key, known);
    return [...known] as Detail<Name>[];
  }

  private search(rows: Rows, wanted: readonly [string, unknown][]): readonly unknown[] {
    const records = this.read(rows.keys());
    // Tables mix strings and numbers: the filter value 1 matches a cell "1", and 0 an empty one.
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

  /** Logs records that can't be parsed, so that they don't affect the others. */
  private readSafely(key: Key) {
    try {
      TableBase.GetLBDetail(this.m_LBName).CreateLBRec(key);
    } catch (error) {
      game.log.error(`${this.m_LBName} id:${key} ${error}`);
    }
  }
}

export const GetLB = CmnTable.GetLB;
