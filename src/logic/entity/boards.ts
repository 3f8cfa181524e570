/** Boards of luck, around which a light walks: which prizes lie there, and where. For client and server. */

import { pairsOf } from '#utils/pairs';
import { CmnTable } from '../tables/CmnTable';
import { rewardsOf } from './activities';

interface Cell {
  phase: number;
  /** "2_100": what lies there. */
  rwd: string;
}

export class Board {
  readonly cells: readonly Cell[];
  /** Places are told as if the boards of all phases stood in one row, counted from 1 on. */
  private readonly before: number;

  constructor(activity: number, all: readonly Cell[]) {
    const phase = rewardsOf(activity)[0]?.param3 || 1;
    this.cells = all.filter((cell) => cell.phase === phase);
    this.before = (phase - 1) * this.cells.length;
  }

  placeOf(at: number): number {
    return this.before + at + 1;
  }
  /** The cell of a place that the server has told; -1 if it lies on another board. */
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
