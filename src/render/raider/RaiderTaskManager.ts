/** Daily tasks for raiders. */

import { handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { thingsOf } from '#logic/entity/ItemTool';
import { CmnTable } from '#logic/tables/CmnTable';
import type { Gift } from '../runtime/runtime/GiftRow';
import { GiftWindow } from '../windows/GiftWindow';

/**
 * Lists the rows of grabtask_cp as gifts with the progress that s_Grab holds. Claiming goes back
 * to s_Grab, which also calls redraw when new task data arrives.
 */
export class RaiderTaskManager extends GiftWindow {
  protected shown() {
    const { taskInfo } = GlobalRef.s_Grab;
    const reached = new Map(taskInfo?.typeval.map(({ itemid, itemcount }) => [itemid, itemcount]));
    return {
      title: '夺宝任务',
      gifts: CmnTable.GetLBList('grabtask_cp').map(({ index, type, time, desc, rwd }): Gift => {
        // Tasks of one type share this count: at 3, a task that needs 3 is ready and one that
        // needs 5 is locked.
        const have = reached.get(type) ?? 0;
        const isDone = taskInfo?.donetask.includes(index);
        return {
          title: desc,
          have,
          need: time,
          items: thingsOf(rwd),
          state: isDone ? 'done' : have >= time ? 'ready' : 'locked',
          act: handler(GlobalRef.s_Grab, GlobalRef.s_Grab.finishTask, [index]),
        };
      }),
    };
  }
}
