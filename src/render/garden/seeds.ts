/** Texts for seeds and their harvest. */

import { QualityDefine } from '#enmu/item/QualityDefine';
import { seedRow } from '#logic/entity/garden';
import { thingsOf } from '#logic/entity/ItemTool';
import { resPath } from '#logic/loader/resTypes';
import type { Goods } from '#utils/pairs';

const [INK, SHORT] = ['#7a5140', '#b01c28'];

const QUALITIES = ['普通', '良种', '珍种', '极品', '仙种'];
/**
 * Qualities start at 1, so 2 gives 良种. Numbers outside 1 to 5 yield undefined in spite of the
 * declared type.
 */
export const qualityName = (quality: number) => QUALITIES[quality - 1]!;
/**
 * Needs an existing row for this seed and quality; otherwise reading `name2` throws.
 */
export const seedName = (id: number, quality: number) =>
  `${qualityName(quality)}${seedRow(id, quality)!.name2}`;

export const inWords = (goods: Goods) =>
  thingsOf(goods)
    .map(({ baseInfo, dwCount }) => `${baseInfo.name}${dwCount}`)
    .join('、');

interface Look {
  name?: string;
  note?: string;
  /** Whether it can't be planted; the note gives the reason. */
  isClosed?: boolean;
  /**
   * Follows `isClosed` if left out.
   */
  isGrey?: boolean;
  isChosen?: boolean;
  isTicked?: boolean;
}

export function seedCell(id: number, quality: number, look: Look) {
  const { icon, name2 } = seedRow(id, quality)!;
  // The order matters, since the default of `isGrey` reads `isClosed`. An explicit `isGrey: false`
  // keeps a closed seed in colour, while its note still gets the `SHORT` colour.
  const { name = name2, note = '', isClosed = false, isGrey = isClosed } = look;
  return {
    frame: {
      skin: resPath('uiBaseImg', QualityDefine.GetGridColorByIcon2(quality - 1)),
      gray: isGrey,
    },
    icon: { skin: `ui/farm/${icon}`, gray: isGrey },
    chosen: { visible: !!look.isChosen },
    had: { visible: !!look.isTicked },
    name,
    note: { text: note, color: isClosed ? SHORT : INK },
  };
}
