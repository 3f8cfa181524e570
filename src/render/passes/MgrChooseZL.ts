/** The pass with a grand prize chosen by the player. The choice is final once it is locked. */

import { handler } from '#engine';
import { ActivityDefine } from '#enmu/hddef';
import { Pass } from '#enmu/Pass';
import type { Takes } from '#frame/Notice';
import { passes } from '#logic/entity/passes';
import { levelsOf } from '#logic/entity/passTerms';
import type { stZixuanZhanling } from '#netData';
import { cStr } from '#utils/RichTextUtils';
import { type Taps, type Views, view } from '#views';
import { TipBox } from '../msgBox/TipBox';
import { TipMsg } from '../tips/TipMsg';
import { ActivityPass } from './ActivityPass';
import { PanelOpRwdChoose } from './PanelOpRwdChoose';

const CHOOSE_FIRST = 101592;

/** Each set of levels has a different grand prize. */
const grandPrize = (set: number) => levelsOf(Pass.CHOICE, set)[0]?.actRwd?.[0];

export class MgrChooseZL extends ActivityPass<Views['zhanling3']> {
  override readonly MainID = [ActivityDefine.AD_CHOOSEZL];
  protected readonly pass = Pass.CHOICE;
  protected readonly tab = 'choice';
  /** Selected set, stored locally until it is locked. */
  private m_Grade = 0;
  /** Whether to continue with the purchase once the choice is locked. */
  private continuesPurchase = false;

  constructor() {
    super(view('zhanling3'));
  }

  /** The locked set, or else the selected one, or 0. */
  get grade(): number {
    return passes.record(this.pass)?.step || this.m_Grade;
  }
  set grade(set: number) {
    this.m_Grade = set;
    if (this.isOpen) this.DrawUI();
    this.board.draw();
  }
  get hasChoose(): boolean {
    return !!passes.record(this.pass)?.lock;
  }

  /** Those of the selected set, as the last level brings its prize again. */
  protected override get levels() {
    return levelsOf(this.pass, this.grade || 1);
  }

  protected override takes(): Takes {
    return { ...super.takes(), '13.39': this.redraw, '13.65': this.locked };
  }
  private redraw() {
    if (this.isOpen) this.DrawUI();
  }
  private locked({ errcode }: stZixuanZhanling) {
    if (errcode) TipMsg.StrErr('13.65', errcode);
    this.redraw();
    if (!errcode && this.continuesPurchase && this.isOpen) this.board.unlock();
  }

  override DrawUI() {
    super.DrawUI();
    const { imgOpRwd, imgAdd, btnLockCus } = this.uiView!;
    const prize = grandPrize(this.grade);
    imgOpRwd.dataSource = prize ?? null;
    imgOpRwd.visible = !!prize;
    // Once it is locked, a tap shows the item instead.
    imgOpRwd.mouseEnabled = this.hasChoose;
    imgAdd.visible = !prize;
    btnLockCus.disabled = !prize || this.hasChoose;
  }

  protected override taps(): Taps<'zhanling3'> {
    return {
      btnAdd: this.OnClickBuyPoints,
      btnChoose: this.openChoose,
      btnLockCus: () => this.askToLock(),
    };
  }
  private askToLock(continuesPurchase = false) {
    this.continuesPurchase = continuesPurchase;
    TipBox.STip(
      cStr('锁定后就不能再改了，就要这一份吗？', '#151515', 24),
      handler(this, this.lock),
    );
  }
  private openChoose() {
    if (!this.hasChoose) PanelOpRwdChoose.getMe().Open(this.grade);
  }
  private lock() {
    this.send2svr('13.65', { type: this.grade, errcode: 0 });
  }
  /**
   * The grand prize arrives with the purchase and with the last level, so the choice must be locked
   * first.
   */
  protected override mayUnlock() {
    if (this.hasChoose) return true;
    if (this.grade) this.askToLock(true);
    else {
      TipMsg.messageLocal(CHOOSE_FIRST);
      this.openChoose();
    }
    return false;
  }
}
