/**
 * Page of an activity that sells packs. Used as it is, or extended:
 *
 *   export class MgrDayRecharge extends PackAct {
 *     static override readonly page = { group: Group.AD_OpenSvr, kind: Kind.hd_zhigou };
 *   }
 */

import type { Takes } from '#frame/Notice';
import { GlobalData } from '#logic/data/GlobalData';
import { type ShownPack, shopOf } from '#logic/entity/packs';
import { type Views, view } from '#views';
import { BindLSTip } from '../../scrollHints';
import { MgrActBase } from '../MgrActBase';
import { packsInPlace } from '../packGifts';

export class PackAct extends MgrActBase<Views['packs']> {
  constructor() {
    super(view('packs'), false);
  }

  protected override takes(): Takes {
    return { ...super.takes(), '28.14': this.refresh, '28.15': this.refresh };
  }

  override InitLay() {
    BindLSTip(this.uiView!.listRwds, this.uiView!.imgArrow);
  }

  override DrawUI() {
    const { listRwds } = this.uiView!;
    listRwds.array = packsInPlace(listRwds, this.shown);
  }
  protected override RedDot() {
    this.showDot(this.hasGift);
  }
  protected get shown(): ShownPack[] {
    return shopOf(this.m_BaseACMainLB!, GlobalData.data.SvrOpenDay);
  }
}
