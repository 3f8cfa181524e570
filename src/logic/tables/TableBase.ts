/** Stores all tables, and converts their rows to records. */

import { TBBoost } from '#tbMod/TBBoost';
import { type Cells, type Key, keyOf, type Rows } from './bundle';
import { game } from './game';

export type TableClass = new (name: string) => TableBase;

export class TableBase {
  /** Column titles by table. */
  static readonly m_Sessions = new Map<string, readonly string[]>();
  /** Rows by table. A table is considered loaded if it has an entry here. */
  static readonly m_LoaderBaseFiles = new Map<string, Rows>();
  /** Cache of parsed records by table, shared by all callers. */
  static readonly m_decodeRecObj = new Map<string, Map<Key, object>>();
  /** Reader class by table. */
  static readonly m_LBObj = new Map<string, TableClass>();

  private static readonly readers = new Map<string, TableBase>();

  constructor(readonly m_LBName: string) {}

  /** Registers the class that reads a table. Records parsed before aren't updated. */
  static RegLB(name: string, type: TableClass) {
    TableBase.m_LBObj.set(name, type);
    TableBase.readers.delete(name);
  }

  /** Stores a table, replacing an older one of the same name. */
  static store(name: string, titles: readonly string[], rows: Rows) {
    TableBase.m_Sessions.set(name, titles);
    TableBase.m_LoaderBaseFiles.set(name, rows);
    TableBase.readers.delete(name);
  }

  /** Returns the reader of a table. */
  static GetLBDetail(name: string): TableBase {
    const known = TableBase.readers.get(name);
    if (known) return known;
    const reader = new (TableBase.m_LBObj.get(name) ?? TableBase)(name);
    TableBase.readers.set(name, reader);
    return reader;
  }

  get session(): readonly string[] {
    return TableBase.m_Sessions.get(this.m_LBName) ?? [];
  }

  /** Returns the index of the column with this title, or -1. */
  GetSIdx(title: string): number {
    return this.session.indexOf(title);
  }

  GetParsedRec(id: Key): Cells[] {
    return TableBase.m_LoaderBaseFiles.get(this.m_LBName)?.get(keyOf(id)) ?? [];
  }

  /**
   * Converts rows to records by key. Tables without a class of their own use the column titles as
   * fields.
   */
  Cust(rows: readonly Cells[]): Record<string, object> {
    const filed: Record<string, object> = {};
    for (const cells of rows) {
      filed[cells[0]!] = Object.fromEntries(this.session.map((title, i) => [title, cells[i]]));
    }
    return filed;
  }

  /** Returns the record of an id, parsing it on first use; undefined if it doesn't exist. */
  CreateLBRec(id: Key): object | undefined {
    const key = keyOf(id);
    const records = TableBase.m_decodeRecObj.get(this.m_LBName);
    const known = records?.get(key);
    if (known) return known;
    const record = this.Cust(this.GetParsedRec(key))[key];
    if (!record) return undefined;
    records?.set(key, record);
    return game.isDebug() ? TBBoost.parse(record, this.constructor.name) : record;
  }
}
