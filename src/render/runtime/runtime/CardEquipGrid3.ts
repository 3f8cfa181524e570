/**
 * An ornament slot of a hero. A tap opens the worn one or, if the slot is empty, the ornaments to
 * choose from or the required stars.
 */

import { Box, type Image } from '#engine';
import type { CardLingShi } from '#logic/entity/CardLingShi';
import { starsForOrnaments } from '#logic/entity/ornaments';
import { LT, StrUtils } from '#utils/StrUtils';
import { refreshIcon } from '../../icon/holders';
import type { IconGrid } from '../../icon/IconGrid';
import { LayLingShiChange } from '../../item/LayLingShiChange';
import { LingshiTips } from '../../tips/LingshiTips';
import { TipMsg } from '../../tips/TipMsg';

export interface OrnamentPlace {
  index: number;
  /** The worn ornament. */
  info?: CardLingShi | undefined;
  /** The hero's template; undefined if nothing can be changed. */
  cardid?: number;
  /** The hero has too few stars. */
  isLocked?: boolean;
}

/** "伙伴达到" and "后开启", before and after the stars. */
const OPENS_AT = [101147, 100673] as const;

const shapes = ['ring', 'necklace', 'earrings', 'bracelet'];

export class CardEquipGrid3 extends Box {
  private icon: IconGrid | undefined;

  created() {
    this.on('click', this, this.tapped);
  }

  protected override showData(place: OrnamentPlace | null) {
    const { index = 0, info, isLocked = false } = place ?? {};
    this.getChildByName<Image>('shape')!.skin = info ? '' : `ui/signs/${shapes[index]}.png`;
    this.fillChildren({
      intenLev: info?.MaxIntenLv ? `+${info.MaxIntenLv}` : '',
      imgLock: { visible: isLocked },
    });
    if (info) {
      this.icon = refreshIcon(this.getChildByName('ctn')!, this.icon, info.data);
      this.icon.canOperate = false;
    }
    if (this.icon) this.icon.visible = !!info;
  }

  private tapped() {
    const place: OrnamentPlace | null = this.dataSource;
    if (!place?.cardid) return;
    const { info, isLocked } = place;
    const [before, after] = OPENS_AT;
    if (info) LingshiTips.getMe().Open({ ...place, info, infos: info.data });
    else if (isLocked)
      TipMsg.message(LT(before) + StrUtils.ToXing(starsForOrnaments()) + LT(after));
    else LayLingShiChange.getMe().open(place);
  }
}
