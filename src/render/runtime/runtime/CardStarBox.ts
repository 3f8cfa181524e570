/**
 * One of the materials for raising a hero: certain heroes, any of a camp and star level, or an
 * item, with the number selected.
 */

import { Box } from '#engine';
import { CardCampType } from '#enmu/card';
import { QualityDefine } from '#enmu/item/QualityDefine';
import { resPath } from '#logic/loader/resTypes';
import { StrUtils } from '#utils/StrUtils';

export interface MaterialCost {
  /** Index in the list of materials. */
  index: number;
  count: number;
  curCount: number;
  star: number;
  camp: number;
  fakecamp?: number;
  /** Set for a certain hero or item; otherwise any hero of that camp and star level counts. */
  name?: string;
  quality?: number;
  icon?: string;
  isitem?: boolean;
  /** There are enough candidates. */
  tip: boolean;
  /** Display only. */
  noClick?: boolean;
}

const ANYBODY = 'yicon_100053.png';
/** Colours of unspecified heroes, by the usual quality at their star level. */
const PURPLE = 2;
const ORANGE = 3;
const MANY_STARS = 5;

const ENOUGH = '#fff5e3';
const SHORT = '#ff7373';

export class CardStarBox extends Box {
  protected override showData(cost: MaterialCost | null) {
    if (!cost) return;
    const { name, star, camp, fakecamp, icon, isitem, count, curCount, tip, noClick } = cost;
    const quality = cost.quality ?? (star < MANY_STARS ? PURPLE : ORANGE);
    const isShort = curCount < count;
    const text = `${StrUtils.ShowCoinStr(curCount)}/${count}`;
    this.mouseEnabled = !noClick;
    this.fillChildren({
      ctn: resPath('uiAtlasClip', 'heroList', QualityDefine.GetCardSmallBG(quality)),
      icon: { skin: resPath('icon', icon ?? ANYBODY), alpha: isShort && !isitem ? 0.55 : 1 },
      camp: {
        skin: resPath('uiBaseImg', CardCampType.getFakeCampIcon(fakecamp ?? camp)),
        visible: !isitem,
      },
      star: { Star: isitem ? 0 : star },
      labName: name ?? StrUtils.ToXing(star),
      labCnt: { text, color: isShort ? SHORT : ENOUGH },
      add: { visible: isShort && !isitem },
      imgTip: { visible: tip },
    });
  }
}
