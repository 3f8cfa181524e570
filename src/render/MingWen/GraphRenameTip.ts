/** Renames the shown page of inscriptions. */

import type { Results } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { TipMsg } from '../tips/TipMsg';

/**
 * Result code on which the window closes. With other codes it stays open, so the player can enter
 * another name.
 */
const RENAMED = 8;

export class GraphRenameTip extends MgrCmn<Views['mingwen1']> {
  override leavesOthers = true;

  constructor() {
    super(view('mingwen1'));
  }

  protected override results(): Results {
    return { '3.222': ({ dwRet }) => dwRet === RENAMED && this.TurnOff() };
  }

  protected override taps(): Taps<'mingwen1'> {
    return {
      btnDone: this.rename,
      btnCancel: this.TurnOff,
    };
  }
  /**
   * Empties the field, so a name typed earlier doesn't reappear.
   */
  override BeforeTurnOn() {
    this.uiView!.textName.text = '';
  }

  /**
   * An empty name is refused here without a request. Otherwise the window waits for the result
   * `3.222` before it closes.
   */
  private rename() {
    const { text } = this.uiView!.textName;
    if (text) GlobalRef.graphMan.reqRename(text);
    else TipMsg.message('修改失败，请输入名称');
  }
}
