/**
 * Chests of a page with the piece `EventChests`. Each opens at a number of event points, and can be
 * previewed before.
 */

import { type Box, handler, type List, mainTimer } from '#engine';
import type { Reward, RewardState } from '#logic/entity/activities';
import { thingsOf } from '#logic/entity/ItemTool';
import type { Chest, ChestBar } from '../runtime/runtime/ChestBar';
import { TipMsg } from '../tips/TipMsg';
import { claim } from './packGifts';

interface ChestView {
  boxrwd: ChestBar;
  imgPreview: Box;
  listPreRwd: List;
}

const CLAIMED = 101065;
/** Layout of the chests and of their preview, in pixels. */
const BAR = { x: 140, width: 540 };
const THING = 94;
const EDGE = 16;
const SCREEN = 742;

export class EventChests {
  constructor(private readonly view: () => ChestView) {}

  /**
   * All rewards of the event must be chests. The server reports the event's points as `count` of
   * each.
   */
  draw(rewards: readonly RewardState[]) {
    const chests = [...rewards].sort((one, other) => one.tpl.subID - other.tpl.subID);
    this.view().boxrwd.dataSource = {
      points: chests[0]?.count ?? 0,
      chests: chests.map((chest, i): Chest => {
        const state = chest.hasGet ? 'done' : chest.canGet ? 'ready' : 'wait';
        const place = (i + 1) / chests.length;
        return { need: chest.tpl.param1, state, act: handler(this, this.open, [chest, place]) };
      }),
    };
  }

  private open({ tpl, canGet, hasGet }: RewardState, place: number) {
    if (hasGet) TipMsg.messageLocal(CLAIMED);
    else if (canGet) claim(tpl, 0);
    else this.preview(tpl, place);
  }
  private preview({ rwd0 }: Reward, place: number) {
    const { imgPreview, listPreRwd } = this.view();
    const things = thingsOf(rwd0);
    listPreRwd.array = things;
    imgPreview.width = things.length * THING + 2 * EDGE;
    const middle = BAR.x + BAR.width * place;
    imgPreview.x = Math.min(middle - imgPreview.width / 2, SCREEN - imgPreview.width);
    // Deferred, because the tap that opens this preview also hides the previous one.
    mainTimer.callLater(this, this.show);
  }
  private show() {
    this.view().imgPreview.visible = true;
  }
  hide() {
    this.view().imgPreview.visible = false;
  }
}
