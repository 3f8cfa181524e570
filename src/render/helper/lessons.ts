/** Content of the help pages, by type. */

import { CmnTable, type Row } from '#logic/tables/CmnTable';

export const Kind = { resource: 1, question: 2, lesson: 3 } as const;

export type Lesson = Row<'woyaobianqiang_cp'>;

export const rowsOf = (kind: number): Lesson[] =>
  CmnTable.GetLBList('woyaobianqiang_cp').filter(({ type }) => type === kind);
