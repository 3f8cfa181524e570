/** A slot of the crystal: taken, on cooldown, free or locked. */

import { Box, handler } from '#engine';
import { TimerCountType } from '#enmu/type';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityCard } from '#logic/entity/EntityCard';
import type { stCrystalSlotInfo } from '#netData';
import { LHelp } from '#utils/LHelp';
import { SECOND } from '#utils/ms';
import { serverNow } from '#utils/player';
import { TimerOfSvr } from '#utils/TimerOfSvr';

export interface CrystalSlot {
  /** Starts at 1. */
  index: number;
  ins: stCrystalSlotInfo | undefined;
  card: EntityCard | undefined;
  /** End of the cooldown in seconds; 0 for none. */
  avT: number;
}

export class RTSJSlot extends Box {
  /** The cell with the first locked slot. */
  static toUnlockCell: RTSJSlot | undefined;

  private timer: TimerOfSvr | undefined;

  protected override showData(slot: CrystalSlot | null) {
    // A cell is reused for other slots, so the mark and the countdown of the previous one go
    // first, even if there is no new data. The mark is cleared only if it is this cell's, as
    // another may have taken it since.
    if (RTSJSlot.toUnlockCell === this) RTSJSlot.toUnlockCell = undefined;
    this.timer?.EndRun();
    if (!slot) return;
    // With 4 open slots, 1 to 4 can be used, 5 is the next to unlock and shows a solid lock, and
    // from 6 on the lock is faint.
    const open = GlobalRef.s_Crystal.OpenSlotCnt;
    const isOpen = slot.index <= open;
    if (slot.index === open + 1) RTSJSlot.toUnlockCell = this;
    const rest = isOpen && !slot.card ? slot.avT * SECOND - serverNow() : 0;
    this.fillChildren({
      boxCard: { visible: isOpen && !!slot.card, dataSource: slot.card ?? null },
      btndi: { visible: !slot.card, alpha: isOpen ? 1 : 0.5 },
      imgLock: { visible: !isOpen, alpha: slot.index === open + 1 ? 1 : 0.5 },
      imgAddCard: { visible: isOpen && !slot.card },
    });
    // Must follow the filling above, which shows the plus on every free slot; a cooldown hides it
    // again.
    this.showRest(rest > 0);
    this.ChkRDUnlock();
    if (rest > 0) this.countDown(rest);
  }

  /** Updates only the red dot, which marks that the player can unlock this slot. */
  ChkRDUnlock() {
    const isNext = RTSJSlot.toUnlockCell === this;
    const visible = isNext && GlobalRef.s_Crystal.ChkRDUnlockSlot();
    this.fillChildren({ imgTipUnlock: { visible } });
  }

  private countDown(ms: number) {
    // The timer is created with the first cooldown and then used again for later ones.
    if (!this.timer) {
      this.timer = new TimerOfSvr(TimerCountType.CTT_Down, true, LHelp.s_TFmt2);
      this.timer.ListenFun = handler(this, this.cd4Available);
    }
    this.timer.StartRun(ms);
  }
  cd4Available(left: number, text: string) {
    // The timer runs apart from the node, so a destroyed cell has to stop it here.
    if (this.destroyed) this.timer?.EndRun();
    else if (left > 0) this.fillChildren({ labCD: text });
    else {
      this.showRest(false);
      this.fillChildren({ imgAddCard: { visible: true } });
    }
  }
  /**
   * Hides the plus but never brings it back, as it must stay hidden on taken and locked slots. The
   * end of the countdown shows it itself.
   */
  private showRest(rests: boolean) {
    this.fillChildren({ labCD: { visible: rests }, imgCD: { visible: rests } });
    if (rests) this.fillChildren({ imgAddCard: { visible: false } });
  }
}
