/** Card game in a window of its own, with packs that contain tickets. */

import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { ActivityDefine, ActPanelType as Kind } from '#enmu/hddef';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalData } from '#logic/data/GlobalData';
import { activities } from '#logic/entity/activities';
import { Flip } from '#logic/entity/flips';
import { shopOf } from '#logic/entity/packs';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { EventClock } from '../EventClock';
import { ManagerCardTableGift } from '../ManagerCardTableGift';
import { MgrSingleActBase } from '../MgrSingleActBase';
import { FlipBoard } from './FlipBoard';

/**
 * Shows the card game with a countdown and its packs, while FlipBoard does the playing and gets
 * refresh as its callback. Messages 28.14 and 28.15 lead to refresh as well, which sets the
 * activity's tip and draws if the window is open. DrawUI then starts the clock, draws the board
 * and passes the current packs on.
 */
const [PACKS, PACKS_NOTE] = [100368, 200904];

export class MgrFanPaiAct extends MgrSingleActBase<Views['huodongzi14']> {
  override readonly MainID = [ActivityDefine.AD_ZIXUANFANPAI];
  override readonly ButtonID = ButtonIdDefine.BID_ZiXuanFanPai;
  override readonly RdType = RedEm.RedEm_Panpai2;

  private readonly clock = new EventClock();
  readonly board = new FlipBoard(
    this,
    {
      type: Flip.OWN,
      question: 100199,
      rules: 200826,
      numeral: StrUtils.ToChinaNum,
    },
    () => this.refresh(),
  );

  constructor() {
    super(view('huodongzi14'));
  }

  protected override listeners() {
    return [this.board];
  }
  protected override takes(): Takes {
    return { ...super.takes(), '28.14': this.refresh, '28.15': this.refresh };
  }

  /** 1 if the next card is turned over without a question about its price. */
  get IsTips(): number {
    return Number(this.board.isAgreed);
  }
  /**
   * Any number but 0 agrees, so after setting 2 the getter returns 1.
   */
  set IsTips(flag) {
    this.board.isAgreed = !!flag;
  }

  override Opened() {
    // The board opens before the base class does its part and closes after it in Closed, so it is
    // open throughout the base class's work.
    this.board.open();
    super.Opened();
  }
  override Closed() {
    super.Closed();
    this.clock.stop();
    this.board.close();
  }

  private refresh() {
    // The tip comes before the check for an open window, since it has to change while the window
    // is closed too.
    this.setActTip(this.board, this.board.canPlay);
    if (this.isOpen) this.DrawUI();
  }
  override DrawUI() {
    const { labTickAct, freeGiftTip } = this.uiView!;
    this.clock.start(labTickAct, activities.endOf(this.ACT_mainID));
    freeGiftTip.visible = !!this.getSubTip(this.MainID[0]!, Kind.ZiXuanFanPai);
    this.board.draw();
    this.openPacks(true);
  }

  protected override taps(): Taps<'huodongzi14'> {
    return { btnItemOutput: () => this.openPacks() };
  }
  private openPacks(isRefresh = false) {
    // Without a main entry there are no packs to look up, and the rest of the window is drawn all
    // the same.
    if (!this.m_MainLB) return;
    const rows = shopOf(this.m_MainLB, GlobalData.data.SvrOpenDay);
    ManagerCardTableGift.getMe().OpenLay(rows, isRefresh, LT(PACKS), LT(PACKS_NOTE));
  }
}
