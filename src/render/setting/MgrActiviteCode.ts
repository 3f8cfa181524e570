/** Redeems gift codes: general ones, and the player's personal code. */

import { QueryType } from '#enmu/cmn/QueryType';
import { BootStartorDefine } from '#enmu/startor';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import type { Takes } from '#frame/Notice';
import { ownCode } from '#logic/entity/ownCode';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { TipMsg } from '../tips/TipMsg';

const MIN_LENGTH = 6;
const MAX_LENGTH = 10;

export class MgrActiviteCode extends MgrCmn<Views['jihuoma']> {
  override leavesOthers = true;

  constructor() {
    super(view('jihuoma'));
  }

  protected override takes(): Takes {
    // The answer to a code sent with "23.1" is merely reported as a message; the window stays open
    // and the text is kept until it closes.
    return { '23.2': ({ m_ucResult }) => TipMsg.StrErr('23.2', m_ucResult) };
  }

  override Closed() {
    this.uiView!.txtInput.text = '';
  }
  protected override taps(): Taps<'jihuoma'> {
    return { btnGetRwd: this.checkCode };
  }

  /**
   * The length is checked before the code is compared with the player's own, so a personal code
   * also needs 6 to 10 characters to get through.
   */
  private checkCode() {
    const { txtInput } = this.uiView!;
    const code = txtInput.text;
    txtInput.focus = false;
    if (!code) return TipMsg.messageLocal(100943);
    if (code.length < MIN_LENGTH || code.length > MAX_LENGTH) return TipMsg.messageLocal(100944);
    // The player's own code goes out as a "2.7" query and returns here; sending it on would submit
    // it as a general code as well.
    if (code === ownCode(LoginDefine.s_LoginOnlyID)) {
      this.send2svr('2.7', { thequerytype: QueryType.QT_GetSpAcCode, parmstr1: code });
      return;
    }
    // The field named as a code type carries the client's version string.
    const m_ucCodeType = BootStartorDefine.s_ClientVerStr;
    this.send2svr('23.1', { m_ucCode: code, m_ucCodeType });
  }
}
