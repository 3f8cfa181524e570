/** The row of a fight's instance; nothing for a number that no table has. */

import { GetLB, type Row } from '#logic/tables/CmnTable';

export const instanceOf = (id: number): Row<'fightfuben_cp'> | undefined =>
  id ? GetLB('fightfuben_cp').find(id) : undefined;
