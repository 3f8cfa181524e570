/** How far the player is in the campaign, as the server tells it. */

import type { pbAdventureInfo } from '#netData';
import { GetLB, type Row } from '../tables/CmnTable';

/** After this stage a hero joins for free, as soon as the player is back on the road. */
export const GIFT_HERO_STAGE = 20;

class Campaign {
  /** Nothing before the server has told it. */
  info: pbAdventureInfo | undefined;

  /** The stage to be won next; the last one when all are. */
  get stage(): Row<'maoxian_cp'> | undefined {
    return GetLB('maoxian_cp').find(this.info?.curroundindex ?? 0);
  }
  /** The last stage that was won. */
  get won(): number {
    return this.info?.finishedroundindex ?? 0;
  }
  get isFinished(): boolean {
    return !!this.info && this.info.curroundindex === this.won;
  }
  /** The last of its bosses that was beaten. */
  get boss(): Row<'lilianboss_cp'> | undefined {
    return GetLB('lilianboss_cp').find(this.info?.lilianbossindex ?? 0);
  }
}

export const campaign = new Campaign();
