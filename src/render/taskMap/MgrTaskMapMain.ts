/** Tab navigation of achievements and insights, with announcements and red dots. */

import { classOf } from '#classes';
import { mainTimer } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbNoticeAchDone } from '#netData';
import { type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';
import { TipMsg } from '../tips/TipMsg';
import { allInsights } from './book';
import { allAchievements, canClaim, isChapterShown } from './chapters';
import { pointGifts } from './pointGifts';

/**
 * Holds the tabs for achievements and insights and keeps their pages and red dots up to date.
 * Server messages, results and interface notices that may change either page end in one deferred
 * pass, which first tells the pages to redraw and then works out the dots. Newly finished
 * achievements take another path: their ids become table rows and go to the banner, which keeps
 * them until it can be shown.
 */
const INSIGHTS = 1;
const DONE = 0;
const GIFT_TAKEN = 200334;

export class MgrTaskMapMain extends MgrCmn<Views['shanghezhu']> {
  override readonly opensWith = FunctionID.FID_ShanHeSheJiTu;
  override leavesOthers = true;

  constructor() {
    super(view('shanghezhu'));
  }

  protected override takes(): Takes {
    return {
      '9.45': this.changed,
      '9.42': this.changed,
      '9.41': this.HandleAch,
      UIE_ConInited: this.changed,
      UIE_MainPLev: this.changed,
      UIE_UpdateCanPay: this.changed,
    };
  }
  protected override results(): Results {
    return { '9.43': this.tookGift, '9.40': this.changed };
  }
  private tookGift({ dwRet }: OperResult) {
    // Other result codes end here, with neither the message nor a refresh.
    if (dwRet !== DONE) return;
    TipMsg.messageLocal(GIFT_TAKEN);
    this.changed();
  }
  private changed() {
    // Deferred, so the pages and dots are worked out after the current notice has been handled,
    // not in the middle of it.
    mainTimer.callLater(this, this.tellPages);
  }
  private tellPages() {
    // The open pages take this notice and redraw. This manager does not take it itself, otherwise
    // it would keep triggering its own refresh.
    this.RpcTo('UChengJiuInfo');
    this.ChkRD();
  }

  private ChkRD() {
    // Achievements of hidden chapters are left out, as the dot would lead to a tab the player
    // cannot see.
    const hasGift =
      pointGifts().some(({ state }) => state === 'ready') ||
      allAchievements().some((one) => isChapterShown(one.tpl.achclass) && canClaim(one));
    // While insights are locked they raise no dot, even if one has all its achievements claimed.
    const canLearn =
      GlobalRef.s_FOpen.FunOK(FunctionID.FID_XD) &&
      allInsights().some((insight) => insight.canLearn || insight.canClaim);
    RedDotBinder.STip(this, RedEm.RedEm_TMTotalBook, hasGift);
    RedDotBinder.STip(this, RedEm.RedEm_TMxindeBook, canLearn);
    // The entry's dot is lit if either page has something to do, so it must be set from the same
    // two values as the page dots.
    RedDotBinder.STip(this, RedEm.RedEm_TaskMapMain, hasGift || canLearn);
  }

  // ---- news -------------------------------------------------------------------------------------

  private HandleAch({ doneindex }: pbNoticeAchDone) {
    // Ids that have no table row are dropped by the empty array.
    GlobalRef.s_cjTS.tell(doneindex.flatMap((id) => GetLB('chengjiu_cp').find(id) ?? []));
  }
  /** Announces pending achievements. */
  homePush() {
    // The empty list adds nothing but makes the banner queue again if earlier rows are still
    // pending; with none pending nothing happens.
    GlobalRef.s_cjTS.tell([]);
  }

  // ---- the frame --------------------------------------------------------------------------------

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, {
      hidesChat: true,
      noTween: true,
      noShield: true,
      mustClickClose: true,
    });
    RedDotBinder.DBind(lay.imgTipMain, RedEm.RedEm_TMTotalBook);
    RedDotBinder.DBind(lay.imgTipXd, RedEm.RedEm_TMxindeBook);
  }
  override Opened() {
    this.uiView!.tabTaskMap.showLast();
  }
  override Closed() {
    this.uiView!.tabTaskMap.selectedIndex = -1;
  }
  override drawLocks() {
    const isOpen = GlobalRef.s_FOpen.FunOK(FunctionID.FID_XD);
    this.uiView!.tabTaskMap.items[INSIGHTS]!.gray = !isOpen;
  }
  /** Returns to the hero panel if it is open, otherwise to the hunt. */
  override click2Close() {
    this.TurnOff();
    if (!classOf('MgrHeroLay').getMe().isOpen) GlobalRef.s_FunEntry.Turn2Combat();
  }
}
