/** Rewards for stars in the gem dungeon. */

import { handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GemOpDef } from '#logic/entity/gemDungeon';
import { thingsOf } from '#logic/entity/ItemTool';
import type { Gift } from '../../runtime/runtime/GiftRow';
import { GiftWindow } from '../../windows/GiftWindow';

const TITLE = '星星奖励';

/**
 * Lists all steps, while the map shows just five. MgrGemIns redraws it after each change, so a
 * claimed gift turns to done.
 */
export class StarRwdPanel extends GiftWindow {
  protected shown() {
    const { s_GemIns: dungeon } = GlobalRef;
    const gifts = dungeon.steps.map((step): Gift => {
      // Steps say "wait" where gifts say "locked"; done and ready have the same name in both.
      const state = dungeon.stateOfStep(step);
      return {
        title: `${step.index}颗星`,
        items: thingsOf(step.stageRwd),
        state: state === 'wait' ? 'locked' : state,
        act: handler(dungeon, dungeon.claim, [GemOpDef.GOP_RushRwd, step.index]),
      };
    });
    return { title: TITLE, gifts };
  }
}
