/** The store of all tables, and how one table's rows become records. */

import { TBBoost } from '#tbMod/TBBoost';
import { type Cells, type Key, keyOf, type Rows } from './bundle';
import { game } from './game';

export type TableClass = new (name: string) => TableBase;

export class TableBase {
  /** Each table's column titles. */
  static readonly m_Sessions = new Map<string, readonly string[]>();
  /** Each table's rows; a table counts as loaded when it stands here. */
  static readonly m_LoaderBaseFiles = new Map<string, Rows>();
  /** Each table's records that were read: from then on everybody gets the same ones. */
  static readonly m_decodeRecObj = new Map<string, Map<Key, object>>();
  /** The class that reads each table. */
  static readonly m_LBObj = new Map<string, TableClass>();

  private static readonly readers = new Map<string, TableBase>();

  constructor(readonly m_LBName: string) {}

  /** Has the class read the table from now on; records that were read before stay as they are. */
  static RegLB(name: string, type: TableClass) {
    TableBase.m_LBObj.set(name, type);
    TableBase.readers.delete(name);
  }

  /** Puts a table into the store, in place of an older one of its name. */
  static store(name: string, titles: readonly string[], rows: Rows) {
    TableBase.m_Sessions.set(name, titles);
    TableBase.m_LoaderBaseFiles.set(name, rows);
    TableBase.readers.delete(name);
  }

  /** What reads the table's rows. */
  static GetLBDetail(name: string): TableBase {
    const known = TableBase.readers.get(name);
    if (known) return known;
    const reader = new (TableBase.m_LBObj.get(name) ?? TableBase)(name);
    TableBase.readers.set(name, reader);
    return reader;
  }

  /** The column titles. */
  get session(): readonly string[] {
    return TableBase.m_Sessions.get(this.m_LBName) ?? [];
  }

  /** The place of the column with this title, -1 when the table has none. */
  GetSIdx(title: string): number {
    return this.session.indexOf(title);
  }

  GetParsedRec(id: Key): Cells[] {
    return TableBase.m_LoaderBaseFiles.get(this.m_LBName)?.get(keyOf(id)) ?? [];
  }

  /** Files a record of each row under its key; a table without a class of its own gives the cells by their titles. */
  Cust(rows: readonly Cells[]): Record<string, object> {
    const filed: Record<string, object> = {};
    for (const cells of rows) {
      filed[cells[0]!] = Object.fromEntries(this.session.map((title, i) => [title, cells[i]]));
    }
    return filed;
  }

  /** The record of the id, read when it is first asked for; nothing when there is none. */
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
