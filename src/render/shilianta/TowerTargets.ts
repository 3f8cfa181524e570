/** Base of the towers' goals, whose rewards are claimed in order. */

import { handler } from '#engine';
import { thingsOf } from '#logic/entity/ItemTool';
import type { Gift } from '../runtime/runtime/GiftRow';
import { GiftWindow } from '../windows/GiftWindow';

interface Target {
  index: number;
  desc: string;
  rwd: string;
  recommandFloor: number;
}

export abstract class TowerTargets extends GiftWindow {
  protected abstract get targets(): readonly Target[];
  /** The highest floor won, and the number of claimed goals. */
  protected abstract get reached(): { topfloor: number; taken: number };
  protected abstract take(): void;

  protected shown() {
    const { topfloor, taken } = this.reached;
    const gifts = this.targets.map(({ index, desc, rwd, recommandFloor }): Gift => {
      const open = topfloor >= recommandFloor ? 'ready' : 'locked';
      return {
        title: desc,
        have: topfloor,
        need: recommandFloor,
        items: thingsOf(rwd),
        state: index <= taken ? 'done' : open,
        act: handler(this, this.take),
      };
    });
    return { title: '楼层目标', gifts };
  }
}
