/** Registration of guests in the developers' edition. */

import { handler } from '#engine';
import { MgrCmn } from '#render/MgrCmn';
import { StageMgr } from '#render/StageMgr';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { note } from '../cmn/note';
import { RenderMgr } from '../cmn/RenderMgr';
import { PlatformInter, type TestUser } from '../plat/PlatformInter';

interface Answer {
  /** 0 for success. */
  errCode: number;
  errMsg: string;
  userInfo: TestUser;
}

/**
 * Binds a guest to an id and password: `checkReg` validates the form, `bound` receives the answer,
 * and `finish` stores the user once the success note calls back.
 */
export class ManagerRegID extends MgrCmn<Views['denglu5']> {
  /**
   * Applies to both id and password; with `maxChars` they have 8 to 12 characters.
   */
  private readonly _minCharNum = 8;

  constructor() {
    super(view('denglu5'), false);
  }

  override InitLay() {
    const lay = this.uiView!;
    for (const field of [lay.inID, lay.inPwd, lay.inPwdAgain]) {
      field.maxChars = 12;
      field.restrict = 'a-zA-Z0-9';
    }
    const uiStage = RenderMgr.MgrShows.getGameStage().getBoot();
    StageMgr.GetMe().SetLayCfg(lay, { uiStage, type: 2 });
  }

  protected override taps(): Taps<'denglu5'> {
    return { btnRegNBind: this.checkReg };
  }

  /** Clears the form and returns to the login. */
  override Closed() {
    const { inID, inPwd, inPwdAgain } = this.uiView!;
    inID.text = inPwd.text = inPwdAgain.text = '';
    PlatformInter.getMe().ShowLogin();
  }

  /**
   * Stops at the first failed check, so one hint appears at a time. The repeated password needs no
   * length check, as it must equal the first.
   */
  private checkReg() {
    const { inID, inPwd, inPwdAgain } = this.uiView!;
    if (inID.text.length < this._minCharNum) return note(LT(100937));
    if (inPwd.text.length < this._minCharNum) return note(LT(100938));
    if (inPwd.text !== inPwdAgain.text) return note(LT(100939));
    PlatformInter.getMe().BindGuest(inID.text, inPwd.text, handler(this, this.bound));
  }

  /**
   * On failure the form stays open with its contents, so that the player can correct it.
   */
  private bound({ errCode, errMsg, userInfo }: Answer) {
    if (errCode) note(errMsg);
    else note(LT(100940), handler(this, this.finish, [userInfo]));
  }
  private finish(user: TestUser) {
    // Must precede `TurnOff`: closing calls `ShowLogin`, and the new user should be in place by
    // then.
    PlatformInter.getMe().user = user;
    this.TurnOff();
  }
}
