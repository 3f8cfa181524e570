/** Requests login parameters for a user, for editions started without any. */

import { type Handler, handler, http, stage } from '#engine';
import { BootStartorDefine } from '#enmu/startor';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { MgrCmn } from '#render/MgrCmn';
import { StageMgr } from '#render/StageMgr';
import { gameArgs } from '#utils/gameArgs';
import { type Taps, type Views, view } from '#views';

/**
 * Sends the typed name to the test server, hands the answer to `LoginDefine` as if it had come
 * with the page's address, and then lets the caller go on.
 */
export class PanelTestLogin extends MgrCmn<Views['denglu6']> {
  private _cb: Handler | undefined;

  constructor() {
    super(view('denglu6'), false);
  }

  /** Calls `action` once the parameters are available. */
  open(action: Handler) {
    // Stored before opening, since it runs much later, in `gotParameters`. Another call of `open`
    // replaces it.
    this._cb = action;
    this.TurnOn();
  }

  override InitLay() {
    StageMgr.GetMe().SetLayCfg(this.uiView!, { uiStage: stage, maxZOrder: true, type: 2 });
  }

  protected override taps(): Taps<'denglu6'> {
    return { btnReturnGuest: this.askForParameters };
  }
  /**
   * Without a name nothing is sent and the panel stays open.
   */
  private askForParameters() {
    const username = this.uiView!.inputID.text;
    if (!username) return;
    http.get(`${gameArgs.get('testAPIPath')}/melDaAPI/getParam.php`, {
      query: { username },
      done: handler(this, this.gotParameters),
    });
  }

  private gotParameters(text: string) {
    // The answer has the form of a query string without its question mark, which is added here.
    // Parsing must come before the callback, which relies on the parameters.
    BootStartorDefine.s_UrlStr = `?${text}`;
    LoginDefine.ProcessParseData(BootStartorDefine.s_UrlStr);
    this.TurnOff();
    this._cb?.run();
  }
}
