/** Help with a function that has just opened: its packs, each of which can be had once. `OpenLay(28)` shows those of one. */

import { setButtonCD } from '#customUI/setButtonCD';
import { QueryType } from '#enmu/cmn/QueryType';
import type { Results, Takes } from '#frame/Notice';
import { help, helpPacks } from '#logic/entity/help';
import { thingsOf } from '#logic/entity/ItemTool';
import { GetLB } from '#logic/tables/CmnTable';
import { EconomySrv } from '#utils/EconomySrv';
import { type Offer, type OfferGroup, OfferWindow } from './OfferWindow';

const TITLE = 270213;
const LOCK_MS = 800;
/** The purchase says which function and which of its packs. */
const BASE = 10_000;

export class MgrLifeLongGift extends OfferWindow {
  private func = 0;
  /** For which pack the server was asked: by its answer another one may be shown. */
  private asked = 0;

  constructor() {
    super(TITLE, 'offer_help.jpg');
  }

  protected override takes(): Takes {
    return { '13.70': this.redraw };
  }
  protected override results(): Results {
    return { '13.71': ({ dwRet }) => !dwRet && this.pay() };
  }

  OpenLay(func: number) {
    this.func = func;
    if (this.isOpen) this.redraw();
    else this.TurnOn();
  }

  protected groups(): OfferGroup[] {
    const offers = help
      .with(this.func)
      .sort((one, other) => one.payindex - other.payindex)
      .map(({ funcid, payindex, endtime: ends }): Offer => {
        const { rwds, ratio, desc: words, recharge: goods } = packOf(funcid, payindex);
        return { goods, things: thingsOf(rwds), ratio, words, ends };
      });
    return offers.length ? [{ name: '', offers }] : [];
  }

  protected buy({ goods }: Offer) {
    const { id: parm1, tap: parm2 } = soldFor(goods)!;
    this.asked = goods;
    setButtonCD(this.uiView!.btnbuy, LOCK_MS);
    const thequerytype = QueryType.QT_PRECHECK_LIFELONG;
    this.send2svr('2.7', { thequerytype, parm1, parm2 });
  }
  private pay() {
    const pack = soldFor(this.asked);
    if (!pack) return;
    const goods = GetLB('recharge_cp').getDetail(pack.recharge)!;
    EconomySrv.gotoPrepay(goods, `${BASE * pack.id + pack.tap}`);
  }
}

const packOf = (func: number, index: number) =>
  helpPacks().find(({ id, tap }) => id === func && tap === index)!;
const soldFor = (goods: number) => helpPacks().find(({ recharge }) => recharge === goods);
