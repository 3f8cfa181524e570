/** Lists what deputies give, by the band into which their power falls. */

import type { EntityCard } from '#logic/entity/EntityCard';
import { GetLB } from '#logic/tables/CmnTable';
import { type Taps, type Views, view } from '#views';
import { BindLSTip } from '../../scrollHints';
import { TipsCmn } from '../../tips/TipsCmn';

interface Bands {
  owner: EntityCard;
  place: number;
  /** The band that his deputy there has reached, if anybody serves. */
  reached: number | undefined;
}

export class TipSisAbi extends TipsCmn<Views['fujiangtips'], Bands> {
  constructor() {
    super(view('fujiangtips'));
  }

  OpenLay(owner: EntityCard, place = 0, reached?: number) {
    this.open({ owner, place, reached });
  }

  override InitLay() {
    const { listBands, imgArrow } = this.uiView!;
    BindLSTip(listBands, imgArrow);
  }
  protected override taps(): Taps<'fujiangtips'> {
    return { btnChlg: this.TurnOff };
  }
  override Draw() {
    const { owner, place, reached } = this.m_Data!;
    const rows = GetLB('fujiangzhanlishow_cp').where({ id: owner.Sign });
    this.uiView!.listBands.array = rows.map((row, at) => ({
      cp: row.cp,
      arr: row[`fujiang${place + 1}` as 'fujiang1'],
      isNow: at === reached,
      isAhead: reached !== undefined && at > reached,
    }));
  }
}
