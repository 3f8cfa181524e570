/** Replaces a kept set of the event by the latest one. */

import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { pbSyncThousandActivity } from '#netData';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';

/**
 * Shows the event's current set above its kept list, both read from the shared `s_ThousandSummon`
 * on every redraw. Message 3.111 redraws an open window, or closes it once no set is left; answer
 * 3.98 closes it when `dwRet` is 0, while any other value leaves it open. Closing refreshes the
 * shared state, whichever way the window was closed.
 */
export class MgrThsdSummonSwap extends MgrCmn<Views['summonSwap']> {
  override leavesOthers = true;

  constructor() {
    super(view('summonSwap'));
  }

  protected override takes(): Takes {
    return { '3.111': this.changed };
  }
  protected override results(): Results {
    return { '3.98': ({ dwRet }) => void (dwRet || this.TurnOff()) };
  }

  /** Closes once the latest set was used. */
  private changed({ nowtmpdata }: pbSyncThousandActivity) {
    // A missing `nowtmpdata` counts as empty too, because the optional chain then yields
    // undefined.
    if (!nowtmpdata?.datas.length) this.TurnOff();
    else if (this.isOpen) this.drawUI();
  }

  override BeforeTurnOn() {
    this.drawUI();
  }
  private drawUI() {
    const { currentBox, cardList } = this.uiView!;
    currentBox.dataSource = GlobalRef.s_ThousandSummon.currentData.nowtmpdata ?? null;
    cardList.array = GlobalRef.s_ThousandSummon.kept;
  }

  override Closed() {
    GlobalRef.s_ThousandSummon.refresh();
  }

  protected override taps(): Taps<'summonSwap'> {
    return { btnContinue: () => GlobalRef.s_ThousandSummon.thousandSumContinue() };
  }
}
