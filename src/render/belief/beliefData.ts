/** A constellation in the format of its window. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import {
  type Belief,
  beliefRow,
  isHighest,
  owesTurn,
  rankRow,
  rowsOfRank,
  STARS,
  wheelOf,
} from '#logic/entity/belief';
import type { Row } from '#logic/tables/CmnTable';

export class BeliefData {
  readonly isMaxLv: boolean;
  /** Whether all six stars are lit and the wheel is pending. */
  readonly owesTurn: boolean;
  /** Row with the price of the next star; at the highest level, of the last one. */
  readonly next: Row<'xinyang_cp'>;
  private readonly shown: Row<'xinyang_cp'>;

  constructor(
    readonly type: number,
    private readonly belief: Belief,
  ) {
    this.isMaxLv = isHighest(type, belief.lev);
    this.owesTurn = owesTurn(belief);
    this.next = beliefRow(type, this.isMaxLv ? belief.lev - 1 : belief.lev)!;
    this.shown = rankRow(type, belief)!;
  }

  get lev(): number {
    return this.belief.lev;
  }
  get wishValue(): number {
    return this.belief.bless;
  }
  get name(): string {
    return this.shown.TypeName;
  }
  get RankName(): string {
    return this.shown.RankName;
  }
  get NoticeRank(): string {
    return this.shown.NoticeRank;
  }
  get typeBg(): string {
    return this.shown.TypeBg;
  }
  get imgTypeLvImg(): string {
    return this.shown.TypeLvImg;
  }
  get TopLimit(): number {
    return this.next.TopLimit;
  }

  get isFull(): boolean {
    return this.isMaxLv || this.wishValue >= this.TopLimit;
  }
  get progressValue(): number {
    return this.isMaxLv ? 1 : Math.min(1, this.wishValue / this.TopLimit);
  }
  get progressText(): string {
    return `(${this.lit}/${STARS})`;
  }
  /** Number of lit stars in the displayed rank. */
  get lit(): number {
    return this.owesTurn || this.isMaxLv ? STARS : this.lev % STARS;
  }

  /** Rows of its stars in order. */
  get stars(): Row<'xinyang_cp'>[] {
    return rowsOfRank(this.type, this.shown.Rank).filter(({ Pos }) => Pos !== '0');
  }
  get pos(): readonly (readonly [x: number, y: number])[] {
    return this.stars.map(({ Pos }) => Pos.split('_').map(Number) as [number, number]);
  }
  get attrs(): Attr[] {
    return AttrKind.GetStrToPair(beliefRow(this.type, this.lev)?.AttrLv ?? '');
  }
  get listRwd(): string {
    return wheelOf(this.type, this.shown.Rank);
  }
}

/** The bonus of a single star: the difference from the previous row. */
export function gainOf({ Type, Lv }: Row<'xinyang_cp'>): Attr[] {
  const before = AttrKind.GetStrToPair(beliefRow(Type, Lv)?.AttrLv ?? '');
  return AttrKind.GetStrToPair(beliefRow(Type, Lv + 1)?.AttrLv ?? '').map(({ type, value }) => ({
    type,
    value: value - (before.find((one) => one.type === type)?.value ?? 0),
  }));
}
