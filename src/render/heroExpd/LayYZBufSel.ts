/** Choice of one silk bag (a buff) out of three. */

import { handler, Tween } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { type Taps, type Views, view } from '#views';
import type { RTYZBuf } from '../runtime/yuanzheng/RTYZBuf';
import { StageMgr } from '../StageMgr';
import { TipsCmn } from '../tips/TipsCmn';

const NONE = -1;
const LARGE = 1.2;
const GROW_MS = 100;

/**
 * The player marks a bag, which only enlarges it, and then confirms with btnSelect. The window
 * closes by the server's answer, not by the tap.
 */
export class LayYZBufSel extends TipsCmn<Views['yuanzheng8']> {
  private chosen = NONE;

  constructor() {
    super(view('yuanzheng8'));
  }
  protected override takes(): Takes {
    return {
      '2.40': ({ waitGetItems }) => {
        // While items are still waiting to be chosen, the window stays open.
        if (!waitGetItems.length) this.TurnOff();
      },
    };
  }

  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, { hideSheildTip: true });
    this.uiView!.listBuffs.selectEnable = true;
    this.uiView!.listBuffs.selectHandler = handler(this, this.choose);
  }
  override Draw() {
    const { listBuffs } = this.uiView!;
    listBuffs.array = GlobalRef.s_YuanZhengMgr.offeredBags;
    listBuffs.selectedIndex = NONE;
    // Called directly, so that button, hint and sizes are reset even if the list reports no change
    // of its index.
    this.choose(NONE);
  }

  private choose(index: number) {
    const { btnSelect, imgtip, listBuffs } = this.uiView!;
    this.chosen = index;
    // Without a choice the hint shows and the button is blocked, so NONE can't be sent by a tap.
    btnSelect.disabled = imgtip.visible = index === NONE;
    for (const [at, cell] of (listBuffs.cells as unknown as readonly RTYZBuf[]).entries()) {
      const scale = at === index ? LARGE : 1;
      // Stops a growth that is still running, or two tweens would pull the same cell to different
      // sizes.
      Tween.clearAll(cell.root);
      Tween.to(cell.root, { scaleX: scale, scaleY: scale }, GROW_MS);
    }
  }

  protected override taps(): Taps<'yuanzheng8'> {
    return {
      btnSelect: () => {
        // The position counts from 0, in the order of offeredBags.
        this.send2svr('2.39', { pos: this.chosen });
      },
    };
  }
  /** Tapping outside must not close the choice. */
  override click2Close() {}
}
