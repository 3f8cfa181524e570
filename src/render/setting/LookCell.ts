/** A portrait, frame or body in the wardrobe. */

import { Box } from '#engine';
import { FeatureUtils } from '#logic/entity/FeatureUtils';

export interface Look {
  id: number;
  name: string;
  /** How to unlock it. */
  desc: string;
  isOwned: boolean;
  isWorn: boolean;
  head: number | string;
  /** Pictures behind and around the portrait. */
  ground?: string;
  frame?: string;
}

export class LookCell extends Box {
  protected override showData(look: Look | null) {
    if (!look) return;
    const { isOwned, isWorn, ground = '', frame = '' } = look;
    this.fillChildren({
      ground: { skin: ground, gray: !isOwned },
      head: { gray: !isOwned },
      frame: { skin: frame, alpha: isOwned ? 1 : 0.45 },
      lock: { visible: !isOwned },
      band: { visible: isWorn },
      worn: { visible: isWorn },
    });
    FeatureUtils.setHeadIcon(this.getChildByName('head'), look.head);
  }
}
