/** How the player stands with his funds: which stages he has bought, how far he has come, and what he has taken. */

import { GlobalData } from '#logic/data/GlobalData';
import { FundType } from '#logic/entity/funds';
import { standings } from '#logic/entity/standings';
import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import type { pbFundsInfo } from '#netData';
import { getBit } from '#utils/bits';

export type FundRow = Row<'jijin_cp'>;

/** How far he is with what a fund grows with. */
const reached: Record<number, () => number> = {
  [FundType.LEVEL]: () => GlobalData.MyLev(),
  [FundType.TRIAL]: () => standings.floors.trial,
  [FundType.PURGATORY]: () => standings.floors.purgatory,
  [FundType.BABEL]: () => standings.floors.babel,
};

class Funds {
  /** What the server says of the stages that were bought. */
  bought: readonly pbFundsInfo[] = [];

  /** The kinds of funds, as the tabs show them. */
  get types(): number[] {
    return [...new Set(CmnTable.GetLBList('jijin_cp').map(({ type }) => type))];
  }

  reached({ type }: FundRow): number {
    return reached[type]!();
  }
  private stateOf(row: FundRow): pbFundsInfo | undefined {
    return this.bought.find(({ type, step }) => type === row.type && step === row.grade);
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

  /** The rewards of the first stage from which something is still to come, or else of the last. */
  stageOf(type: number): FundRow[] {
    const rows = GetLB('jijin_cp').where({ type });
    const next = rows.find((row) => !this.isTaken(row)) ?? rows.at(-1);
    return rows.filter(({ grade }) => grade === next?.grade);
  }
}

export const funds = new Funds();
