/** Rewards of the road: one every few stages, and a shop whose goods unlock in the same way. */

import { handler } from '#engine';
import { CampaignAct } from '#enmu/cmn/CampaignAct';
import { RedEm } from '#enmu/RedEm';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { campaign } from '#logic/entity/Campaign';
import { thingsOf } from '#logic/entity/ItemTool';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { hasUnlocked, waresOnTheWay } from '../mall/goods';
import { TipBuyItm } from '../mall/TipBuyItm';
import { giftStates } from '../runtime/runtime/GiftRow';
import { canTake, inPlace } from '../runtime/runtime/giftOrder';
import { BindLSTip } from '../scrollHints';
import { TipMsg } from '../tips/TipMsg';
import type { RoadGift } from './runtime/RTStageCellRwd';

/**
 * Joins a table row with the player's progress. Steps are rebuilt from `campaign.info` at each
 * read of `steps`, so one that is kept goes stale after the next sync.
 */
interface Step {
  tpl: Row<'maoxianjieduanprize_cp'>;
  got: boolean;
  /** Claimed a second time by watching a video. */
  adGot: boolean;
}

/** Placement id of the videos that repeat a reward. */
const VIDEO = 4;
/** Shop id for goods that unlock by stages. */
const ROAD_SHOP = 7;
/** Tab index of the shop. */
const SHOP_PAGE = 1;

export class MgrZZReward extends MgrCmn<Views['zhandou7']> {
  constructor() {
    super(view('zhandou7'));
  }

  /**
   * Keeps the table's order, which `getNextRwdCnt` relies on. While `campaign.info` is missing,
   * `stepprize` falls back to an empty list and no step counts as claimed.
   */
  private get steps(): Step[] {
    const { stepprize = [] } = campaign.info ?? {};
    return CmnTable.GetLBList('maoxianjieduanprize_cp').map((tpl) => ({
      tpl,
      got: stepprize.includes(tpl.id),
      adGot: this.GotedReward(tpl.id),
    }));
  }
  /** Whether any reward can be claimed. */
  get HasRwd(): boolean {
    return this.steps.some((step) => !step.got && this.isReached(step));
  }

  protected override takes(): Takes {
    return {
      '2.121': ({ thecode }) => TipMsg.StrErr('2.121', thecode),
      '7.16': this.sync,
      UIE_URes: this.DrawUI,
      '4.20': this.DrawUI,
    };
  }
  protected override results(): Results {
    return { '4.18': this.DrawUI };
  }

  /**
   * The strip on the hunt's screen and the red dots are updated even while this window is closed.
   * The reward list needs the view, so it is drawn only when open.
   */
  private sync() {
    GlobalRef.s_Fight5.updateTipRwd();
    if (this.isOpen) this.drawRewards();
    this.DrawUI();
  }
  private isReached({ tpl }: Step): boolean {
    return tpl.reqStage <= campaign.won;
  }
  /**
   * `ggstepindex` is a high-water mark, not a list: at 3, the ids 1, 2 and 3 all count as
   * repeated. Missing info reads as 0, so no id from 1 upwards does.
   */
  GotedReward(id: number): boolean {
    return (campaign.info?.ggstepindex ?? 0) >= id;
  }
  /** The next unclaimed reward, and the number of stages missing. */
  getNextRwdCnt(): [missing: number, rewards: string] | null {
    const next = this.steps.find(({ got }) => !got);
    if (!next) return null;
    // Negative once the stage has been passed: with `reqStage` 20, 17 wins give 3 and 25 wins give
    // -5, which is returned as 0. `updateTipRwd` takes that 0 to mean that the reward can be
    // claimed.
    const missing = next.tpl.reqStage - campaign.won;
    return [Math.max(0, missing), next.tpl.rwdInfo];
  }

  // ---- display ----------------------------------------------------------------------------------

  openShop() {
    // The switch has to come after `BeforeTurnOn`, which selects the first tab, and it needs an
    // existing view.
    this.openThen(handler(this, this.turnToShop));
  }
  private turnToShop() {
    this.uiView!.tabType.selectedIndex = SHOP_PAGE;
  }

  override InitLay() {
    const lay = this.uiView!;
    lay.tabType.selectHandler = handler(this, this.onTabSelect);
    TipBuyItm.sellFrom(lay.listItem);
    BindLSTip(lay.listRwds, lay.imgTipNext);
    BindLSTip(lay.listItem, lay.imgTipNext1);
    RedDotBinder.DBind(lay.imgTip1, RedEm.RedEm_XGSHOP_YZ);
  }
  /**
   * Each opening starts on the rewards tab with both lists at the top. The lists are filled before
   * they are scrolled.
   */
  override BeforeTurnOn() {
    const { listRwds, listItem, tabType } = this.uiView!;
    this.drawRewards();
    this.drawShop();
    listRwds.scrollTo(0);
    listItem.scrollTo(0);
    tabType.selectedIndex = 0;
  }
  private onTabSelect(page: number) {
    const { boxRwds, boxShop } = this.uiView!;
    boxRwds.visible = page === 0;
    boxShop.visible = page === SHOP_PAGE;
  }

  /** Rewards that can be repeated by watching a video. */
  get again(): RoadGift[] {
    const gifts = this.steps.map((step) => this.giftOf(step, campaign.won));
    return gifts.filter(({ again }) => again);
  }

  private drawRewards() {
    const { listRwds, htmlDesc, imgTip0 } = this.uiView!;
    const { won } = campaign;
    const words = cStr(LT(100461) + LT(102003), '#fff5e3', 26);
    htmlDesc.innerHTML = words + cStr(` ${won} `, '#ffe59e', 30) + cStr(LT(100330), '#fff5e3', 26);
    const gifts = this.steps.map((step) => this.giftOf(step, won));
    // Repeatable rewards get rank 0 even if they are already done. The others are ranked by the
    // position of their state in `giftStates`.
    const rank = ({ state, again }: RoadGift) => (again ? 0 : giftStates.indexOf(state));
    listRwds.array = inPlace(listRwds, gifts, { rank, canTake, key: ({ title }) => title });
    imgTip0.visible = this.HasRwd;
  }

  /**
   * A claimed step is 'done' whatever its stage. With `reqStage` 20 and 17 wins, an unclaimed one
   * is 'locked' and its label gets the 3 missing stages; at 20 wins it is 'ready' and has no
   * label.
   */
  private giftOf(step: Step, won: number): RoadGift {
    const { reqStage, rwdInfo } = step.tpl;
    const open = this.isReached(step) ? 'ready' : 'locked';
    const items = thingsOf(rwdInfo);
    return {
      title: LT(201111, [reqStage]),
      have: won,
      need: reqStage,
      items,
      state: step.got ? 'done' : open,
      ...(open === 'locked' && { label: LT(200923, [reqStage - won]) }),
      act: handler(this, this.takeAll),
      again: this.canSeeVideo(step) ? handler(this, this.showVideo, [step]) : undefined,
    };
  }
  /** Claims all available rewards in one go. */
  private takeAll() {
    // Worked out at the tap rather than when the list was drawn, so steps claimed since then are
    // left out. Whichever row is tapped, each due step gets its own request.
    const due = this.steps.filter((step) => !step.got && this.isReached(step));
    const asked = due.map(({ tpl }) => ({ opttype: CampaignAct.TAKE_STEP, param: tpl.id }));
    GlobalRef.s_SomeMgr.goods.askTogether('7.14', asked);
  }

  /**
   * Whether the reward can be repeated by a video. Only in order, because the server stores just
   * the highest repeated reward.
   */
  private canSeeVideo(step: Step): boolean {
    // With `ggstepindex` 4, id 5 passes: it isn't repeated yet and id 4 is. Id 6 fails because 5
    // is still open. Id 1 has no predecessor and needs its own case.
    const isNext = !step.adGot && (step.tpl.id === 1 || this.GotedReward(step.tpl.id - 1));
    return isNext && this.isReached(step) && PlatformInterface.getMe().CanShowAD;
  }
  private showVideo({ tpl }: Step) {
    // The request is sent only from this callback, which carries the id of the tapped step.
    const seen = handler(this, this.takeAgain, [tpl.id]);
    PlatformInterface.getMe().ShowPlatAD(VIDEO, LT(201111, [tpl.reqStage]), seen);
  }
  private takeAgain(index: number) {
    this.send2svr('2.120', { index });
  }

  // ---- shop -------------------------------------------------------------------------------------

  DrawUI() {
    // Comes before the check for an open window, as the dots also show outside it. Rewards aren't
    // redrawn here; `sync` does that.
    this.ChkRD();
    if (this.isOpen) this.drawShop();
  }
  private drawShop() {
    const { listItem } = this.uiView!;
    listItem.array = waresOnTheWay(listItem, ROAD_SHOP, campaign.won);
  }
  ChkRD() {
    const hasGoods = hasUnlocked(ROAD_SHOP, campaign.won);
    RedDotBinder.STip(this, RedEm.RedEm_XGSHOP_YZ, hasGoods);
    // The dot on the way to this window covers both tabs, while the one above stands for the shop
    // alone.
    RedDotBinder.STip(this, RedEm.RedEm_CJ2, hasGoods || this.HasRwd);
  }
}
