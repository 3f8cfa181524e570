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

export class CmnTable<Name extends TableName = TableName> extends TableBase {
  private static readonly _lbPool = new Map<string, CmnTable<any>>();

  /** The records that were read. */
  private readonly records = new Map<Key, object>();
  /** The answers to filters that were asked for, as long as the table has the same rows. */
  private readonly answers = new Map<string, readonly unknown[]>();
  private answeredFrom: Rows | undefined;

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
    const records = rows.keys().map((key) => {
      if (!this.records.has(key)) this.readSafely(key);
      return this.records.get(key);
    });
    // Tables mix texts and numbers: the filter value 1 takes a cell "1", and 0 an empty one.
    // biome-ignore lint/suspicious/noDoubleEquals: see above
    const fits = (record: any) => wanted.every(([field, value]) => record[field] == value);
    return records.filter((record) => record && fits(record));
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
