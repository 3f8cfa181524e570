/** A part of what raising a hero costs: certain heroes, any of a camp and star, or an item; and how many are chosen. */

import { Box } from '#engine';
import { CardCampType } from '#enmu/card';
import { QualityDefine } from '#enmu/item/QualityDefine';
import { resPath } from '#logic/loader/resTypes';
import { StrUtils } from '#utils/StrUtils';

export interface MaterialCost {
  /** Its place in the list, by which the chooser knows it. */
  index: number;
  count: number;
  curCount: number;
  star: number;
  camp: number;
  fakecamp?: number;
  /** Of a certain hero or item; without them any hero of the camp and star will do. */
  name?: string;
  quality?: number;
  icon?: string;
  isitem?: boolean;
  /** There is enough to choose from. */
  tip: boolean;
  /** The cell only shows it. */
  noClick?: boolean;
}

const ANYBODY = 'yicon_100053.png';
/** By their stars, heroes who could be any have the colour that most of them have. */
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
