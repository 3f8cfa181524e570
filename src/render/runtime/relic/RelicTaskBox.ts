/** One of the four tasks that awaken a lord. One tap claims the rewards of all completed ones. */

import { Box, type PointerInput } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { EntityLeadroleMgr } from '#logic/entity/EntityLeadroleMgr';
import { ItemTool } from '#logic/entity/ItemTool';
import { LORDS } from '#logic/entity/lords';
import { LT } from '#utils/StrUtils';
import { GameAction } from '../../managers/GameAction';
import { isClaimable, type WakingTask, wakingTasks } from '../../role/relic/lordWork';
import { TipMsg } from '../../tips/TipMsg';

const CLAIM = 100255;
const FIRST_THE_OTHER = 101585;

export class RelicTaskBox extends Box {
  private task: WakingTask | null = null;

  created() {
    this.on('click', this, this.clicked);
  }

  protected override showData(task: WakingTask | null) {
    this.task = task;
    if (!task) return;
    const { tpl, done, isClaimed } = task;
    // A task can be claimable while an earlier lord still sleeps. The button is then visible but
    // grey, without the red dot, and a tap explains why.
    const canClaim = isClaimable(task);
    const isTurn = canClaim && this.isTurn(task);
    // The count is capped at the target, so 7 of 5 is shown as 5/5. The button to go to the task
    // disappears once it is claimable or claimed.
    this.fillChildren({
      ground: { skin: `ui/baseImg/${isClaimed ? 'row_pale' : isTurn ? 'row_light' : 'row'}.png` },
      ctn: { dataSource: ItemTool.splitAsItem(tpl.rwd) },
      name: { text: tpl.name },
      labVal: `${Math.min(done, tpl.cnt4Cpl)}/${tpl.cnt4Cpl}`,
      done: {
        visible: canClaim,
        gray: !isTurn,
        label: LT(CLAIM),
        dataSource: { tip: { visible: isTurn } },
      },
      action: { visible: !canClaim && !isClaimed },
      acted: { visible: isClaimed },
    });
  }

  /** Lords awaken one after the other. */
  private isTurn({ index }: WakingTask): boolean {
    // The first lord has no predecessor, as index -1 yields undefined, so it is always his turn.
    // The third one has to wait until the second is awake.
    const before = LORDS[LORDS.indexOf(index) - 1];
    return !before || EntityLeadroleMgr.getMe().isAwake(before);
  }

  private clicked({ target }: PointerInput) {
    if (!this.task) return;
    const { tpl, index } = this.task;
    if (target.name === 'action') GameAction.doAction(tpl.gameactionID);
    if (target.name !== 'done') return;
    // Checked again on the tap, because the button is only grey and still receives clicks.
    if (!this.isTurn(this.task)) return TipMsg.messageLocal(FIRST_THE_OTHER);
    // The tasks are derived again from the lord's current data, not from what was drawn, and cover
    // all claimable ones of this lord, not just the tapped one.
    const done = wakingTasks(EntityLeadroleMgr.getMe().getData(index)).filter(isClaimable);
    // One entry for each task, with the lord's index repeated: orders 1 and 3 become two pairs,
    // sent together in a single call.
    const asked = done.map(({ order }) => ({ index, taskindex: order }));
    GlobalRef.s_SomeMgr.goods.askTogether('3.50', asked);
  }
}
