/**
 * Boards of luck, around which a light moves: their prizes and positions, shared by client and
 * server.
 */

import { pairsOf } from '#utils/pairs';
import { CmnTable } from '../tables/CmnTable';
import { rewardsOf } from './activities';

interface Cell {
  phase: number;
  /** Prize, such as "2_100". */
  rwd: string;
}

export class Board {
  readonly cells: readonly Cell[];
  /**
   * Positions are numbered from 1 across the boards of all phases; this is the number of cells
   * before this board.
   */
  private readonly before: number;

  constructor(activity: number, all: readonly Cell[]) {
    const phase = rewardsOf(activity)[0]?.param3 || 1;
    this.cells = all.filter((cell) => cell.phase === phase);
    this.before = (phase - 1) * this.cells.length;
  }

  placeOf(at: number): number {
    return this.before + at + 1;
  }
  /** Cell of a position sent by the server; -1 if it is on another board. */
  cellAt(place: number): number {
    const at = place - this.before - 1;
    return at in this.cells ? at : -1;
  }
  prize(at: number) {
    return pairsOf(this.cells[at]!.rwd)[0]!;
  }
}

export const ringOf = (activity: number) =>
  new Board(activity, CmnTable.GetLBList('fatebaozang_cp'));
export const diceBoardOf = (activity: number) =>
  new Board(activity, CmnTable.GetLBList('yaoyiyao_cp'));
