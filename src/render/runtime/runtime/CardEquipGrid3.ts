/** A place for one of a hero's ornaments. A tap tells of the one that he wears or, in an empty place, what he could wear. */

import { Box, type Image } from '#engine';
import type { CardLingShi } from '#logic/entity/CardLingShi';
import { refreshIcon } from '../../icon/holders';
import type { IconGrid } from '../../icon/IconGrid';
import { LayLingShiChange } from '../../item/LayLingShiChange';
import { LingshiTips } from '../../tips/LingshiTips';

export interface OrnamentPlace {
  index: number;
  /** What he wears there. */
  info?: CardLingShi | undefined;
  /** The hero's template; without one nothing can be changed. */
  cardid?: number;
}

const shapes = ['ring', 'necklace', 'earrings', 'bracelet'];

export class CardEquipGrid3 extends Box {
  private icon: IconGrid | undefined;

  created() {
    this.on('click', this, this.tapped);
  }

  protected override showData(place: OrnamentPlace | null) {
    const { index = 0, info } = place ?? {};
    this.getChildByName<Image>('shape')!.skin = info ? '' : `ui/signs/${shapes[index]}.png`;
    this.fillChildren({ intenLev: info?.MaxIntenLv ? `+${info.MaxIntenLv}` : '' });
    if (info) {
      this.icon = refreshIcon(this.getChildByName('ctn')!, this.icon, info.data);
      this.icon.canOperate = false;
    }
    if (this.icon) this.icon.visible = !!info;
  }

  private tapped() {
    const place: OrnamentPlace | null = this.dataSource;
    if (!place?.cardid) return;
    const { info } = place;
    if (info) LingshiTips.getMe().Open({ ...place, info, infos: info.data });
    else LayLingShiChange.getMe().open(place);
  }
}
