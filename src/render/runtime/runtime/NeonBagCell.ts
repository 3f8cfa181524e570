/** An item of the neon market. A tap opens its details; data: `{ itemid, itemcount }`. */

import { classOf } from '#classes';
import { Box } from '#engine';
import { QualityDefine } from '#enmu/item/QualityDefine';
import { thingOf } from '#logic/entity/market';
import { resPath } from '#logic/loader/resTypes';
import type { stBaseItemInfo } from '#netData';
import { LT, StrUtils } from '#utils/StrUtils';

const ESTIMATE = 201216;
/** Items up to this id have no estimated price. */
const FIRST_ESTIMATED = 2000;

export class NeonBagCell extends Box {
  /** Uses brighter colours for the name on a dark background. */
  isOnInk = false;

  created() {
    this.on('click', this, this.explain);
  }

  protected override showData(held: stBaseItemInfo | null) {
    const thing = held && thingOf(held.itemid);
    if (!thing) return;
    const { id, icon, name, value, price } = thing;
    const color = this.isOnInk ? QualityDefine.onInk(value) : QualityDefine.GetColorByQua(value);
    this.fillChildren({
      frame: resPath('uiBaseImg', QualityDefine.GetGridColorByQua(value)),
      icon: resPath('icon', `${icon}.png`),
      count: held.itemcount > 1 ? StrUtils.ShowCoinStr(held.itemcount) : '',
      name: { text: name, color },
      price: id > FIRST_ESTIMATED ? LT(ESTIMATE) + price : '',
    });
  }

  private explain() {
    if (this.dataSource) classOf('LayNeonTips').getMe().OpenLay(this.dataSource);
  }
}
