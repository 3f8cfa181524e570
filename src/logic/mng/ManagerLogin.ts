/** Login of the developers' edition with a typed id. */

import { MgrCmn } from '#render/MgrCmn';
import { StageMgr } from '#render/StageMgr';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { note } from '../cmn/note';
import { RenderMgr } from '../cmn/RenderMgr';
import { PlatformInter, type TestUser } from '../plat/PlatformInter';
import { ManagerRegID } from './ManagerRegID';

/**
 * Switches between two boxes, one for a typed id and one for a known guest. Each way out ends in a
 * call to `PlatformInter` or in the registration panel.
 */
export class ManagerLogin extends MgrCmn<Views['denglu3']> {
  /**
   * Set by `showLogin` before the panel opens; undefined if no user is known.
   */
  private _user: TestUser | undefined;

  constructor() {
    super(view('denglu3'), false);
  }

  showLogin(user?: TestUser) {
    this._user = user;
    this.TurnOn();
  }

  override InitLay() {
    const lay = this.uiView!;
    lay.inputID.maxChars = 12;
    lay.inputID.restrict = 'a-zA-Z0-9';
    const uiStage = RenderMgr.MgrShows.getGameStage().getPreloader();
    StageMgr.GetMe().SetLayCfg(lay, { uiStage, type: 2 });
  }

  override Opened() {
    // Each opening starts with the typed id, even for a guest.
    this.asGuest = false;
  }

  private set asGuest(isGuest: boolean) {
    const { boxUser, boxGuest } = this.uiView!;
    boxUser.visible = !isGuest;
    boxGuest.visible = isGuest;
  }

  protected override taps(): Taps<'denglu3'> {
    return {
      btnLoginAsUser: this.pwdLogin,
      btnLoginAsGuest: () => {
        this.TurnOff();
        PlatformInter.getMe().DoLogin(this._user!.openID);
      },
      // Registration replaces this panel; when it closes, it asks for the login again.
      btnRegBind: () => {
        this.TurnOff();
        ManagerRegID.getMe().TurnOn();
      },
      btnReturnGuest: this.returnToGuest,
      btnUserLogin: () => {
        this.asGuest = false;
      },
    };
  }

  /**
   * An empty id gives a hint and leaves the panel open for another try.
   */
  private pwdLogin() {
    const id = this.uiView!.inputID.text;
    if (id) PlatformInter.getMe().DoLogin(id);
    else note(LT(100934));
  }

  /**
   * The guest box is shown here only, after the check that `_user` is a guest. Without one, the
   * panel closes and a new guest is registered.
   */
  private returnToGuest() {
    if (this._user?.guest) {
      this.asGuest = true;
      return;
    }
    this.TurnOff();
    PlatformInter.getMe().GuestLoginAndReg();
  }
}
