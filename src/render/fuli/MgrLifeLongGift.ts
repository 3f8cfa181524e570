/**
 * Packs that help with a newly unlocked function, available once each. `OpenLay(28)` shows those of
 * function 28.
 */

import { setButtonCD } from '#customUI/setButtonCD';
import { QueryType } from '#enmu/cmn/QueryType';
import type { Takes } from '#frame/Notice';
import { help, helpPacks } from '#logic/entity/help';
import { thingsOf } from '#logic/entity/ItemTool';
import { GetLB } from '#logic/tables/CmnTable';
import { EconomySrv } from '#utils/EconomySrv';
import { type Offer, type OfferGroup, OfferWindow } from './OfferWindow';

/**
 * Offers the packs that `help` has for one function, as a single group sorted by `payindex`.
 * `OpenLay` must store the function before it opens or redraws the window, because `groups` reads
 * it from the field. A purchase first asks the server with 2.7, and only a `dwRet` of 0 leads on
 * to the payment.
 */
const LOCK_MS = 800;
/** The purchase encodes function and pack as `BASE * id + tap`. */
const BASE = 10_000;

export class MgrLifeLongGift extends OfferWindow {
  private func = 0;

  constructor() {
    super('终身助力', 'offer_help.jpg');
  }

  protected override takes(): Takes {
    return { '13.70': this.redraw };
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
    // Without offers the list itself must be empty: a group with no offers would still count as
    // one, and `OfferWindow` would open or stay open.
    return offers.length ? [{ name: '', offers }] : [];
  }

  protected buy({ goods }: Offer) {
    // An `Offer` carries only the goods, so the pack is looked up again by its `recharge`; of two
    // packs with the same goods, the first would be found.
    const { id, tap, recharge } = soldFor(goods)!;
    setButtonCD(this.uiView!.btnbuy, LOCK_MS);
    const query = { thequerytype: QueryType.QT_PRECHECK_LIFELONG, parm1: id, parm2: tap };
    this.send2svr('2.7', query, ({ dwRet }) => {
      const row = GetLB('recharge_cp').getDetail(recharge)!;
      // Pack 3 of function 28 becomes "280003". The two numbers stay separable as long as `tap` is
      // below `BASE`.
      if (!dwRet) EconomySrv.gotoPrepay(row, `${BASE * id + tap}`);
    });
  }
}

const packOf = (func: number, index: number) =>
  helpPacks().find(({ id, tap }) => id === func && tap === index)!;
const soldFor = (goods: number) => helpPacks().find(({ recharge }) => recharge === goods);
