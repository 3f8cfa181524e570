/** The player's progress in the campaign, as sent by the server. */

import type { pbAdventureInfo } from '#netData';
import { GetLB, type Row } from '../tables/CmnTable';

/** After winning this stage, a free hero joins as soon as the player returns to the road. */
export const GIFT_HERO_STAGE = 20;

class Campaign {
  /** Undefined until the server has sent it. */
  info: pbAdventureInfo | undefined;

  /** The next stage to win, or the last one if all are won. */
  get stage(): Row<'maoxian_cp'> | undefined {
    return GetLB('maoxian_cp').find(this.info?.curroundindex ?? 0);
  }
  /** The last stage won. */
  get won(): number {
    return this.info?.finishedroundindex ?? 0;
  }
  get isFinished(): boolean {
    return !!this.info && this.info.curroundindex === this.won;
  }
  /** The last campaign boss beaten. */
  get boss(): Row<'lilianboss_cp'> | undefined {
    return GetLB('lilianboss_cp').find(this.info?.lilianbossindex ?? 0);
  }
}

export const campaign = new Campaign();
