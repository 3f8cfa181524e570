/** Lists what deputies give, by the band into which their power falls. */

import type { EntityCard } from '#logic/entity/EntityCard';
import { GetLB } from '#logic/tables/CmnTable';
import { type Views, view } from '#views';
import { StageMgr } from '../../StageMgr';
import { BindLSTip } from '../../scrollHints';
import { TipsCmn } from '../../tips/TipsCmn';

export class TipSisAbi extends TipsCmn<Views['fujiangtips'], EntityCard> {
  constructor() {
    super(view('fujiangtips'), 'fujiangtips');
  }

  OpenLay(owner: EntityCard) {
    this.open(owner);
  }

  override InitLay() {
    const { btnChlg, listBands, imgArrow } = this.uiView!;
    StageMgr.GetMe().SFree(this);
    btnChlg.on('click', this, this.click2Close);
    BindLSTip(listBands, imgArrow);
  }
  override Draw() {
    const { Sign: id } = this.m_Data!;
    const bands = GetLB('fujiangzhanlishow_cp').getDetail(0, { id }, true).list;
    this.uiView!.listBands.array = bands.map(({ cp, fujiang1: arr }) => ({ cp, arr }));
  }
}
