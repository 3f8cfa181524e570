/** An item in the bag. A tap opens its tip. */

import type { Image, Label } from '#engine';
import { GlobalData } from '#logic/data/GlobalData';
import type { EntityItem } from '#logic/entity/EntityItem';
import type { pbLSEquip } from '#netData';
import { StrUtils } from '#utils/StrUtils';
import { RTIconGridWithName1 } from '../../runtime/runtime/RTIconGridWithName1';
import { nameLook } from '../../tips/itemName';
import { SItemTips } from '../../tips/SItemTips';

/**
 * Draws one bag entry and opens its tip on a tap. For an ornament, the picture, name and fragment
 * bar come from `infos`, while the level and the new mark come from the entry itself. A null entry
 * blanks the name and level and hides the marks and the bar. The new mark takes precedence over
 * the reminder from `isWaiting`.
 */
export type InBag = EntityItem & {
  /** Added since the player last looked. */
  isNew?: boolean;
  /** Record and item of an ornament. */
  info?: pbLSEquip;
  infos?: EntityItem;
};

const NAME = 122;
/** Position below the progress bar of fragments. */
const LOW_NAME = 150;

export class RTCellBag extends RTIconGridWithName1 {
  created() {
    this.on('click', this, this.openTip);
  }

  protected override showData(entry: InBag | null) {
    const item = entry?.infos ?? entry;
    super.showData(item);
    if (this.icon) this.icon.clickEnable = false;
    this.showFragments(item);
    const name = this.getChildByName<Label>('labName')!;
    name.text = short(item?.baseInfo?.name ?? '');
    Object.assign(name, nameLook(item?.baseInfo?.quality ?? 0));
    name.fontSize = name.text.length > 5 ? 22 : 23;
    const level = entry?.info?.intenlv;
    this.fillChildren({
      LSlev: level ? `+${level}` : '',
      imgNew: { visible: !!entry?.isNew },
      imgTipUse: { visible: !!item && !entry?.isNew && isWaiting(item) },
    });
  }

  /** Shows the progress towards a hero. */
  private showFragments(item: EntityItem | null | undefined) {
    const needed = item?.fragTpl?.reqNum;
    const box = this.getChildByName('imgProBG')!;
    this.getChildByName('labName')!.y = needed ? LOW_NAME : NAME;
    box.visible = !!needed;
    if (!needed) return;
    this.icon?.updateCount(0);
    const isFull = item.dwCount >= needed;
    const bar = box.getChildByName<Image>('proFragment')!;
    bar.skin = `ui/baseImg/progress_suipian${isFull ? '2' : ''}$bar.png`;
    // With 30 of 50 fragments the bar takes 60% of the box. A surplus stops at full width, and a
    // count of zero still leaves a width of 1.
    bar.width = Math.max(1, box.width * Math.min(1, item.dwCount / needed));
    box.getChildByName<Label>('labProgress')!.text = `${item.dwCount}/${needed}`;
  }

  private openTip() {
    const entry = this.dataSource as InBag | null;
    if (entry) SItemTips.showTips(entry as never, true, false);
  }
}

/** A column has space for six characters. */
function short(name: string): string {
  // Spreading splits by code points, so the cut can't halve a surrogate pair. Seven characters
  // become five and an ellipsis, which is six again.
  const characters = [...name];
  return characters.length > 6 ? `${characters.slice(0, 5).join('')}…` : name;
}

/** Whether to remind the player of an item: enough fragments, or something usable. */
export function isWaiting({ baseInfo, fragTpl, dwCount }: EntityItem): boolean {
  // Fragments are decided here alone; the level range below doesn't apply to them.
  if (fragTpl) return !!fragTpl.rdTip && !!fragTpl.products && dwCount >= fragTpl.reqNum;
  const { redDot2Use = 0, redDotLev = [], useStr = '' } = baseInfo ?? {};
  const [from = 0, to = Number.POSITIVE_INFINITY] = redDotLev;
  const level = GlobalData.MyLev();
  // An upper bound of 0 means no limit, because the level is then compared with itself: [30, 0]
  // holds from level 30 on.
  return !!redDot2Use && !StrUtils.isEmpty(useStr) && level >= from && level <= (to || level);
}
