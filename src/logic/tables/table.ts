/**
 * How a table is declared: its name, the field that is its key, and every field with its column.
 *
 *   export const TplGetItem = table('tujing_cp', 'id', {
 *     id: int('行为id'),
 *     desc: text('获取途径'),
 *     funid: int('功能id'),
 *   });
 *
 * With two keys, the record of the first is a list by the second. A table that needs code of its own
 * extends the class that `table` gives, and overrides `record`, which reads one row.
 */

import type { Cells } from './bundle';
import type { Field } from './fields';
import { game } from './game';
import { TableBase } from './TableBase';

type Fields = Record<string, Field>;
type RowOf<F extends Fields> = {
  [Name in keyof F]: F[Name] extends Field<infer T> ? T : never;
};

/** What a table's class makes of a row. */
export type RecordOf<Class> = Class extends new (
  name: string,
) => { record(cells: Cells): infer R }
  ? R
  : never;

interface Options {
  /** Of several rows with one key the first stays, not the last. */
  first?: boolean;
  /** A further field that tells rows of one key apart. */
  apart?: string;
  /** What the log says of a row that has more or fewer cells than there are titles; null for nothing. */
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
    // Records that begin as copies of one share its shape, which makes them small and quick.
    const empty = Object.fromEntries(columns.map(({ name }) => [name, undefined]));

    return class extends TableBase {
      static readonly tables = [names].flat() as readonly Name[];
      static readonly keys = keys;
      /** Every field with its column. */
      static readonly columns: readonly { name: string; title: string | null }[] = columns;
      /** The columns that the fields read. */
      static readonly titles = [...new Set(columns.flatMap(({ title }) => title ?? []))];

      /** Where each field's column stands. */
      private readonly places = columns.map(({ title }) =>
        title === null ? -1 : this.GetSIdx(title),
      );

      /** A record without data: zeros and empty texts. */
      static blank(): RowOf<F> {
        return Object.fromEntries(
          Object.entries(fields).map(([name, field]) => [name, field.blank]),
        ) as RowOf<F>;
      }

      /** What tells a row from all others, as texts; the first is the id by which it is looked up. */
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

      /** Reads one row. */
      record(cells: Cells): RowOf<F> {
        const record: Record<string, unknown> = { ...empty };
        columns.forEach(({ name, read }, i) => {
          record[name] = read(cells[this.places[i]!], record);
        });
        return record as RowOf<F>;
      }

      /** Puts a row's record under its keys. */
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
/** Of several rows with one key the first stays. */
export const firstTable = tableWith({ first: true });
/** The log speaks of gaps where a row has too few cells. */
export const gapTable = tableWith({ unfit: gapInRow });
