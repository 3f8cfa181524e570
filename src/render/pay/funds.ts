/** The player's funds: purchased stages, progress, and claimed rewards. */

import { Entries } from '#logic/data/Entries';
import { GlobalData } from '#logic/data/GlobalData';
import { FundType } from '#logic/entity/funds';
import { standings } from '#logic/entity/standings';
import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import type { pbFundsInfo } from '#netData';
import { getBit } from '#utils/bits';

export type FundRow = Row<'jijin_cp'>;

/** Current progress by type of fund. */
const reached: Record<number, () => number> = {
  [FundType.LEVEL]: () => GlobalData.MyLev(),
  [FundType.TRIAL]: () => standings.floors.trial,
  [FundType.PURGATORY]: () => standings.floors.purgatory,
  [FundType.BABEL]: () => standings.floors.babel,
};

class Funds {
  /** Purchased stages as reported by the server. */
  readonly bought = new Entries<pbFundsInfo>('type', 'step');

  /** Types of funds in the order of their tabs. */
  get types(): number[] {
    return [...new Set(CmnTable.GetLBList('jijin_cp').map(({ type }) => type))];
  }

  reached({ type }: FundRow): number {
    return reached[type]!();
  }
  private stateOf({ type, grade }: FundRow): pbFundsInfo | undefined {
    return this.bought.get(type, grade);
  }
  isBought(row: FundRow): boolean {
    return !!this.stateOf(row);
  }
  isTaken(row: FundRow): boolean {
    return getBit(this.stateOf(row)?.nawardlog ?? 0, row.order);
  }
  canTake(row: FundRow): boolean {
    return this.isBought(row) && !this.isTaken(row) && this.reached(row) >= row.req;
  }
  hasGift(type: number): boolean {
    return GetLB('jijin_cp')
      .where({ type })
      .some((row) => this.canTake(row));
  }
  /** Whether all rewards of all stages have been claimed. */
  isOver(type: number): boolean {
    return this.stageOf(type).every((row) => this.isTaken(row));
  }

  /** Rewards of the first stage that isn't completely claimed, or else of the last one. */
  stageOf(type: number): FundRow[] {
    const rows = GetLB('jijin_cp').where({ type });
    const next = rows.find((row) => !this.isTaken(row)) ?? rows.at(-1);
    return rows.filter(({ grade }) => grade === next?.grade);
  }
}

export const funds = new Funds();
