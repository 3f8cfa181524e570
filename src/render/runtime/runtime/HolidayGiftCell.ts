/** Something to buy for money, or what comes free beside it. It shows a `ShownPack` and sells it: a list needs no more. */

import { Box } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { termsOf } from '#logic/entity/activityTerms';
import { ItemTool } from '#logic/entity/ItemTool';
import type { FreePack, PackState, ShownPack } from '#logic/entity/packs';
import { GetLB } from '#logic/tables/CmnTable';
import { EconomySrv } from '#utils/EconomySrv';
import { LHelp } from '#utils/LHelp';
import { LT } from '#utils/StrUtils';

const LIMIT = 100245;
const FREE = 100248;

const isFree = (pack: ShownPack): pack is FreePack => 'free' in pack;

export class HolidayGiftCell extends Box {
  created() {
    for (const name of ['btnFree', 'btnCharge']) {
      this.getChildByName(name)?.on('click', this, this.buy);
    }
  }

  protected override showData(pack: ShownPack | null) {
    if (!pack) return;
    const { data } = pack;
    const limit = isFree(pack) ? pack.count : pack.tpl.limitCnt;
    const isLeft = data.time < limit;
    const price = isFree(pack) ? priceOf(pack) : pack.price;
    const tag = isFree(pack) ? '' : tagOf(pack);
    this.fillChildren({
      light: { visible: isLeft && !price },
      ground: { visible: !isLeft || !!price, skin: `ui/baseImg/row${isLeft ? '' : '_pale'}.png` },
      listItem: {
        array: isFree(pack)
          ? ItemTool.Parse2Itm(pack.rwd, '|', ':')
          : ItemTool.Parse2Itm(pack.tpl.rwd),
        alpha: isLeft ? 1 : 0.6,
      },
      desc: `${LT(LIMIT)} ${data.time}/${limit}`,
      btnFree: { visible: isLeft && !price, label: LT(FREE) },
      btnCharge: { visible: isLeft && !!price, label: price },
      seal: { visible: !isLeft },
      imggood: { visible: !!tag },
      tipname: tag,
      dot: { visible: isLeft && !price },
    });
  }

  private buy() {
    const pack: ShownPack = this.dataSource;
    if (!isFree(pack)) {
      EconomySrv.rechargeGoods(pack.tpl.id);
      return;
    }
    const { mainID: mainid, subID: subid } = pack.tpl;
    GlobalRef.send2svr('28.12', { mainid, subid, num: 1 });
  }
}

/** Nothing for what costs nothing. */
function priceOf({ tpl }: FreePack): string {
  const { price } = termsOf(GetLB('hdmain_cp_utf8').getDetail(tpl.mainID)!, tpl);
  return price ? price.count + LHelp.TipNeedItem(price.id) : '';
}

const tagOf = ({ tpl }: PackState) => (tpl.tagname === '0' ? '' : tpl.tagname);
