/**
 * Declares tables: name, key field, and the column of each field.
 *
 *   export const TplGetItem = table('tujing_cp', 'id', {
 *     id: int('行为id'),
 *     desc: text('获取途径'),
 *     funid: int('功能id'),
 *   });
 *
 * With two keys, looking up the first returns a list indexed by the second. For custom code, extend
 * the class returned by `table` and override `record`, which parses one row.
 */

import type { Cells } from './bundle';
import type { Field } from './fields';
import { game } from './game';
import { TableBase } from './TableBase';

type Fields = Record<string, Field>;
type RowOf<F extends Fields> = {
  [Name in keyof F]: F[Name] extends Field<infer T> ? T : never;
};

/** The record type of a table class. */
export type RecordOf<Class> = Class extends new (
  name: string,
) => { record(cells: Cells): infer R }
  ? R
  : never;

interface Options {
  /** Of several rows with the same key, the first wins, not the last. */
  first?: boolean;
  /** An additional field that distinguishes rows with the same key. */
  apart?: string;
  /** Error message for rows with a wrong number of cells; null for none. */
  unfit?: ((table: string, row: Cells) => string) | null;
}

const unfitRow = (table: string, row: Cells) => `表格长度不匹配 ：${table}：${row}`;
export const gapInRow = (table: string, row: Cells) => `配置表有空缺 ${table} --->${row}`;

export function tableWith({ first = false, apart, unfit = unfitRow }: Options) {
  return <
    const Name extends string,
    F extends Fields,
    const Keys extends (keyof F & string) | readonly (keyof F & string)[],
  >(
    names: Name | readonly Name[],
    keys: Keys,
    fields: F,
  ) => {
    const columns = Object.entries(fields).map(([name, { title, read }]) => ({
      name,
      title: title === undefined ? name : title,
      read,
    }));
    const keyFields = [keys].flat() as string[];
    // Copies of a common object share its hidden class, which makes records small and fast.
    const empty = Object.fromEntries(columns.map(({ name }) => [name, undefined]));

    return class extends TableBase {
      static readonly tables = [names].flat() as readonly Name[];
      static readonly keys = keys;
      /** All fields with their columns. */
      static readonly columns: readonly {
        name: string;
        title: string | null;
        read: Field['read'];
      }[] = columns;
      /** Titles of the columns in use. */
      static readonly titles = [...new Set(columns.flatMap(({ title }) => title ?? []))];

      /** Column index of each field. */
      private readonly places = columns.map(({ title }) =>
        title === null ? -1 : this.GetSIdx(title),
      );

      /** Returns a record with default values: zeros and empty strings. */
      static blank(): RowOf<F> {
        return Object.fromEntries(
          Object.entries(fields).map(([name, field]) => [name, field.blank]),
        ) as RowOf<F>;
      }

      /** Returns the values that identify a row, as strings; the first is the id for lookups. */
      static idsOf(row: Record<string, string>): string[] {
        const ids = apart ? [...keyFields, apart] : keyFields;
        const found = ids.map((id) => columns.find(({ name }) => name === id)!);
        return found.map(({ title, read }) => `${read(row[title!], {})}`);
      }

      override Cust(rows: readonly Cells[]): Record<string, object> {
        const filed: Record<string, any> = {};
        for (const cells of rows) {
          if (unfit && cells.length !== this.session.length) {
            game.log.error(unfit(this.m_LBName, cells));
          }
          this.file(this.record(cells), filed);
        }
        return filed;
      }

      /** Parses one row. */
      record(cells: Cells): RowOf<F> {
        const record: Record<string, unknown> = { ...empty };
        columns.forEach(({ name, read }, i) => {
          record[name] = read(cells[this.places[i]!], record);
        });
        return record as RowOf<F>;
      }

      /** Stores a row's record under its keys. */
      file(record: RowOf<F>, filed: Record<string, any>) {
        const path = keyFields.map((name) => String(record[name]));
        const last = path.pop()!;
        let place = filed;
        for (const key of path) place = place[key] ??= [];
        if (!first || !(last in place)) place[last] = record;
      }
    };
  };
}

export const table = tableWith({});
/** Of several rows with the same key, the first wins. */
export const firstTable = tableWith({ first: true });
/** Logs a different error message for malformed rows. */
export const gapTable = tableWith({ unfit: gapInRow });
