/** Renames the shown page of the realm. */

import { GlobalID } from '#enmu/GlobalID';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ifUnchanged } from '#logic/plat/ifUnchanged';
import { PlatformInterface, TextKind } from '#logic/plat/PlatformInterface';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../../MgrCmn';
import { TipMsg } from '../../tips/TipMsg';

/** Id of the global value with the maximum length of a name. Two letters count as one character. */
const MAX_LENGTH_VALUE = 982;
const NO_NAME = 200274;
const TOO_LONG = 200273;
const BANNED = 101255;

/**
 * The name passes three local checks, then the check for forbidden words, and is stored by
 * MgrJingJie once it is accepted.
 */
export class MgrJJPlanName extends MgrCmn<Views['jingjieplan']> {
  override leavesOthers = true;

  private now = '';

  constructor() {
    super(view('jingjieplan'));
  }

  /**
   * The present name is kept for two uses: to fill the field and to notice when nothing was
   * changed.
   */
  openLay(name: string) {
    this.now = name;
    this.TurnOn();
  }
  protected override taps(): Taps<'jingjieplan'> {
    return {
      btnDone: this.rename,
      btnCancel: this.TurnOff,
    };
  }
  override BeforeTurnOn() {
    this.uiView!.textName.text = this.now;
  }

  /**
   * The checks run from cheap to costly, and the first that fails shows its message and leaves the
   * window open. A limit of 7, for instance, allows a counted length of 14 and refuses 15.
   */
  private rename() {
    const { textName } = this.uiView!;
    const { text } = textName;
    if (!text) TipMsg.messageLocal(NO_NAME);
    else if (text === this.now) TipMsg.message('名字没有变');
    else if (
      StrUtils.getCnStrLength(text) >
      2 * parseInt(GlobalID.getStrVal(MAX_LENGTH_VALUE), 10)
    ) {
      TipMsg.messageLocal(TOO_LONG);
    } else {
      // The answer comes through a callback, which gets the checked text as an argument, so the
      // name is not read from the field again.
      const checked = ifUnchanged(this, [textName], this.checked);
      PlatformInterface.getMe().CheckForbidStr(text, checked, TextKind.name);
    }
  }
  /**
   * After a refusal the window stays open for another attempt. An accepted name goes to the page
   * that MgrJingJie shows at that moment.
   */
  private checked(isRefused: boolean, name: string) {
    if (isRefused) {
      TipMsg.messageLocal(BANNED);
      return;
    }
    GlobalRef.m_jingJie.renamePlan(name);
    this.TurnOff();
  }
}
