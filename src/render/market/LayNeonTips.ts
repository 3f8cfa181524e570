/** Details of a neon market item. */

import { QualityDefine } from '#enmu/item/QualityDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { thingOf } from '#logic/entity/market';
import { resPath } from '#logic/loader/resTypes';
import type { stBaseItemInfo } from '#netData';
import { cStr } from '#utils/RichTextUtils';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { TipsCmn } from '../tips/TipsCmn';

/**
 * Shows one held stack as a tip: OpenLay passes it on to the inherited open, and Draw joins m_Data
 * with the item's table row. The rarity in `value` picks both background skins, the name's colour
 * and the rarity word, while `state` only gives the condition word.
 */
const ESTIMATE = 201216;
const SIZE = 24;

export class LayNeonTips extends TipsCmn<Views['NiHongTips'], stBaseItemInfo> {
  constructor() {
    super(view('NiHongTips'));
  }

  OpenLay(held: stBaseItemInfo) {
    // Draw asserts that the table row exists, so an unknown id has to stop here, and no tip opens.
    if (thingOf(held.itemid)) this.open(held);
  }

  override Draw() {
    const { itemid, itemcount } = this.m_Data!;
    const { icon, name, value, state, price, desc } = thingOf(itemid)!;
    const lay = this.uiView!;
    lay.imgSilk.skin = resPath('uiBaseImg', QualityDefine.getTitleImgRes(value));
    lay.imgCtn.skin = resPath('uiBaseImg', QualityDefine.GetGridColorByQua(value));
    lay.imgIcon.skin = resPath('icon', `${icon}.png`);
    lay.labName.text = name;
    lay.labName.color = QualityDefine.GetColorByQua(value);
    lay.labType.text = GlobalRef.s_NeonMarket.GetRareStr(value);
    lay.labstate.text = GlobalRef.s_NeonMarket.GetStateStr(state);
    lay.labprice.text = LT(ESTIMATE) + price;
    // A single item shows no number; from 2 on the count appears.
    lay.labnum.text = itemcount > 1 ? StrUtils.ShowCoinStr(itemcount) : '';
    lay.htmlDesc.innerHTML = cStr(desc, '#494949', SIZE);
  }
}
