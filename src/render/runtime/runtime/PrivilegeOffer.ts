/**
 * Offers the pack of a privilege below the window where it is useful: `view.boxPriv.offer(71)`
 * shows it to players who don't have it.
 */

import { Box, type HTMLDivElement, type List } from '#engine';
import { thingsOf } from '#logic/entity/ItemTool';
import { isHeld, privilegeOf, privileges } from '#logic/entity/privileges';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { GetLB } from '#logic/tables/CmnTable';
import { EconomySrv } from '#utils/EconomySrv';
import { serverSeconds } from '#utils/player';
import { StrUtils } from '#utils/StrUtils';

/** Height of the offer below the window, in px. */
const ROOM = 216;

export class PrivilegeOffer extends Box {
  private goods = 0;

  created() {
    this.getChildByName('btnCharge')!.on('click', this, this.buy);
  }

  /** Shows a pack of `daijingxuan_cp` and enlarges the surrounding view for it. */
  offer(pack: number) {
    const { name, desc, rwd, tabRes, rechargeid } = GetLB('daijingxuan_cp').getDetail(pack)!;
    const channel = PlatformInterface.getMe();
    const has = isHeld(privileges.held, privilegeOf(pack)!, serverSeconds());
    this.goods = rechargeid;
    this.visible = !has && channel.canPay();
    const view = this.parent as Box;
    view.height = this.y + (this.visible ? ROOM : 0);
    this.fillChildren({
      sign: `ui/privileges/${tabRes}.png`,
      name,
      btnCharge: { label: EconomySrv.priceOf(rechargeid) },
    });
    this.getChildByName<HTMLDivElement>('desc')!.innerHTML = StrUtils.FmtHtm(desc);
    this.getChildByName<List>('listPrivRwd')!.array = thingsOf(rwd);
  }
  private buy() {
    EconomySrv.rechargeGoods(this.goods);
  }
}
