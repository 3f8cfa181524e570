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
  /** Icons of everybody selected for a slot that any hero can fill. */
  faces?: readonly string[];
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

/** Several faces share the icon's place, two in a row. */
const AREA = 94;
const FACE = AREA / 2;
const MARGIN = 7;

const ENOUGH = '#fff5e3';
const SHORT = '#ff7373';

export class CardStarBox extends Box {
  protected override showData(cost: MaterialCost | null) {
    if (!cost) return;
    const { name, star, camp, fakecamp, isitem, count, curCount, tip, noClick } = cost;
    const { faces = [], icon = faces[0] ?? ANYBODY } = cost;
    const quality = cost.quality ?? (star < MANY_STARS ? PURPLE : ORANGE);
    const isShort = curCount < count;
    const areSeveral = faces.length > 1;
    const text = `${StrUtils.ShowCoinStr(curCount)}/${count}`;
    this.mouseEnabled = !noClick;
    this.fillChildren({
      ctn: resPath('uiAtlasClip', 'heroList', QualityDefine.GetCardSmallBG(quality)),
      icon: {
        skin: resPath('icon', icon),
        alpha: isShort && !isitem ? 0.55 : 1,
        visible: !areSeveral,
      },
      ...smallFaces(faces),
      camp: {
        skin: resPath('uiBaseImg', CardCampType.getFakeCampIcon(fakecamp ?? camp)),
        visible: !isitem && !areSeveral,
      },
      star: { Star: isitem || areSeveral ? 0 : star },
      labName: name ?? StrUtils.ToXing(star),
      labCnt: { text, color: isShort ? SHORT : ENOUGH },
      add: { visible: isShort && !isitem },
      imgTip: { visible: tip },
    });
  }
}

/** Positions of up to four faces, within the cell's icon. */
function smallFaces(faces: readonly string[]) {
  const top = (AREA - Math.ceil(faces.length / 2) * FACE) / 2;
  const parts = [0, 1, 2, 3].map((i) => {
    const face = faces.length > 1 ? faces[i] : undefined;
    const isAlone = i === faces.length - 1 && i % 2 === 0;
    return [
      `face${i}`,
      {
        visible: !!face,
        skin: face ? resPath('icon', face) : '',
        x: MARGIN + (isAlone ? FACE / 2 : (i % 2) * FACE),
        y: MARGIN + top + Math.floor(i / 2) * FACE,
      },
    ];
  });
  return Object.fromEntries(parts);
}
