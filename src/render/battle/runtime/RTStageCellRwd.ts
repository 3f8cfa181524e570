/** A reward of the road, which can be repeated by watching a video. */

import type { Handler } from '#engine';
import { type Gift, GiftRow } from '../../runtime/runtime/GiftRow';

export interface RoadGift extends Gift {
  /** Shows the video, if one is available. */
  again?: Handler | undefined;
}

export class RTStageCellRwd extends GiftRow {
  override created() {
    super.created();
    this.getChildByName('double')!.on('click', this, this.again);
  }

  protected override showData(gift: RoadGift | null) {
    super.showData(gift);
    this.fillChildren({ double: { visible: !!gift?.again } });
  }

  private again() {
    const gift: RoadGift | null = this.dataSource;
    gift?.again?.run();
  }
}
