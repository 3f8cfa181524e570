/**
 * A silk bag, which is a buff of the expedition, as a card to choose or as a row in the list of
 * owned ones.
 */

import { Box, type Node } from '#engine';
import { resPath } from '#logic/loader/resTypes';
import type { Row } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';

export interface SilkBag {
  index: number;
  tpl: Row<'yuanzhengskill_cp'>;
}

/** Name colours by the bag's grade; others keep the scene's colour. */
const COLOURS: Record<number, string> = { 1: '#009cff', 2: '#a647f6', 3: '#fb7923' };
const WORDS = { colour: '#5c3b38', size: 24 };

export class RTYZBuf extends Box {
  static readonly ALL = 0;
  static readonly TANK = 1;
  static readonly WAR = 2;
  static readonly WIZ = 3;
  static readonly SCHOLAR = 4;
  static readonly FIRE = 5;
  static readonly WATER = 6;
  static readonly WIND = 7;
  static readonly RAIDEN = 8;
  static readonly DARK = 9;
  static readonly LIGHT = 10;
  static readonly LEV3_ALL = 11;

  /** The node that is animated when a card is chosen. */
  get root(): Box {
    return this.getChildByName<Box>('boxRoot') ?? this;
  }

  protected override showData(bag: SilkBag | null) {
    if (!bag) return;
    const { name, icon, quality, desc, targetType } = bag.tpl;
    const colour = COLOURS[quality];
    const parts = {
      imgIcon: inAtlas(icon),
      labName: { text: name, ...(colour && { color: colour }) },
      labDesc: { innerHTML: StrUtils.FmtHtm(desc, WORDS.colour, WORDS.size) },
      imgQuality: inAtlas(`img_pinzhi${quality}.jpg`),
      imgdi: inAtlas(`img_pinzhi${quality}${quality}.png`),
      imgTargetType: targetPicture(targetType),
    };
    if (this.root === this) this.fillChildren(parts);
    else this.root.dataSource = parts;
  }

  get words(): Node {
    return this.root.getChildByName('labDesc')!;
  }
}

const inAtlas = (name: string) => resPath('uiAtlasClip', 'yuanzheng', name);

/** Picture of the heroes that the bag affects. */
function targetPicture(target: number): string {
  const jobs = ['', 'tan', 'zhan', 'fa', 'fu'];
  if (jobs[target]) return resPath('uiAtlasClip', 'heroList', `${jobs[target]}.png`);
  const others: Record<number, string> = { 0: 'ALL', 5: 'zhujiao', 6: 'zhenying', 7: 'zhenying2' };
  return others[target] ? resPath('uiBaseImg', `${others[target]}.png`) : '';
}
