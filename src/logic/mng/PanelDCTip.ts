/** Tells the player why the game can't continue; the only option is to log out. */

import { classOf } from '#classes';
import { aboveAll } from '#render/LayCfg';
import { MgrCmn } from '#render/MgrCmn';
import { StageMgr } from '#render/StageMgr';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { PlatformInterface } from '../plat/PlatformInterface';

/** The account was used to log in on another device. */
const ELSEWHERE = 0;
/** The character couldn't be entered. */
const NO_ROLE = 1;

export class PanelDCTip extends MgrCmn<Views['diaoxian']> {
  private _errorType = ELSEWHERE;
  /** The game can't continue, even if the panel is still loading. */
  isOver = false;

  constructor() {
    super(view('diaoxian'), false);
  }

  open(type: number) {
    this._errorType = type;
    this.isOver = true;
    classOf('TipReLinkNew').getMe().giveUp();
    if (this.isOpen) this.Opened();
    else this.TurnOn();
  }

  override InitLay() {
    const lay = this.uiView!;
    lay.labDCDesc.text = '';
    StageMgr.GetMe().SetLayCfg(lay, { ...aboveAll(), strict4Close: true });
  }
  protected override taps(): Taps<'diaoxian'> {
    return { sureBtn: this.logOut };
  }

  override Opened() {
    const { labDCTime, sureBtn } = this.uiView!;
    const text = { [ELSEWHERE]: 100755, [NO_ROLE]: 101818 }[this._errorType] ?? 101861;
    labDCTime.text = LT(text);
    if (this._errorType === NO_ROLE) sureBtn.label = LT(100287);
  }

  override Closed() {
    this.isOver = false;
  }

  private logOut() {
    PlatformInterface.getMe().PlatLoginOut();
  }
}
