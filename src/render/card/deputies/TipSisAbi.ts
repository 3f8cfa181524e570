/** Lists the attributes that deputies give, by power band. */

import { bandOf } from '#logic/entity/deputies';
import type { EntityCard } from '#logic/entity/EntityCard';
import { GetLB } from '#logic/tables/CmnTable';
import { type Taps, type Views, view } from '#views';
import { BindLSTip } from '../../scrollHints';
import { TipsCmn } from '../../tips/TipsCmn';

interface Bands {
  owner: EntityCard;
  place: number;
  /** Power of the present deputy; undefined without one. */
  power: number | undefined;
}

export class TipSisAbi extends TipsCmn<Views['fujiangtips'], Bands> {
  constructor() {
    super(view('fujiangtips'));
  }

  /**
   * Leaving out `power` means that there is no present deputy, so no band is marked.
   */
  OpenLay(owner: EntityCard, place = 0, power?: number) {
    this.open({ owner, place, power });
  }

  override InitLay() {
    const { listBands, imgArrow } = this.uiView!;
    BindLSTip(listBands, imgArrow);
  }
  protected override taps(): Taps<'fujiangtips'> {
    return { btnChlg: this.TurnOff };
  }
  override Draw() {
    const { owner, place, power } = this.m_Data!;
    // Compares with undefined instead of testing for a falsy value, so that a power of 0 still
    // gets its band.
    const reached = power === undefined ? undefined : bandOf(owner.Sign, power);
    const rows = GetLB('fujiangzhanlishow_cp').where({ id: owner.Sign });
    // Columns count from 1, so place 0 reads `fujiang1`; the cast only satisfies the type checker.
    // The rows must keep the order in which `bandOf` counts, since `isNow` compares both indices.
    this.uiView!.listBands.array = rows.map((row, i) => ({
      cp: row.cp,
      arr: row[`fujiang${place + 1}` as 'fujiang1'],
      isNow: i === reached,
      isAhead: reached !== undefined && (i > reached || row.cp === power),
    }));
  }
}
