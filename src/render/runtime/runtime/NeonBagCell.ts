/** A thing of the neon market, which tells of itself when it is tapped; data: `{ itemid, itemcount }`. */

import { classOf } from '#classes';
import { Box } from '#engine';
import { QualityDefine } from '#enmu/item/QualityDefine';
import { thingOf } from '#logic/entity/market';
import { resPath } from '#logic/loader/resTypes';
import type { stBaseItemInfo } from '#netData';
import { LT, StrUtils } from '#utils/StrUtils';

const ESTIMATE = 201216;
/** Below that are things which nobody has estimated. */
const FIRST_ESTIMATED = 2000;

export class NeonBagCell extends Box {
  /** Names need brighter colours there. */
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
