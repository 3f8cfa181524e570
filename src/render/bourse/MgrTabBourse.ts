/** The auction house. 龟相 sits behind his desk and comments on what happens on the pages below. */

import { mainTimer, Tween } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { DONE, Query } from '#logic/entity/auction';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import type { Messages } from '#netData';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';

const [BUYING, DEALS] = [0, 1];

const KEEPER = 103750;
const KEEPER_HEIGHT = 236;
const RULES = 200854;

/** Angles of the raised and the resting gavel, in degrees. */
const [RAISED, RESTS] = [34, -16];
/** How long the animation stays visible before the window with the purchase covers it, in ms. */
export const SALE_MS = 800;

/** Requests after which the player's listings, earnings or favourites are others. */
const changesOwn: readonly number[] = [
  Query.list,
  Query.takeDown,
  Query.takeBack,
  Query.relist,
  Query.withdraw,
  Query.like,
  Query.unlike,
];

export class MgrTabBourse extends MgrCmn<Views['JiaoYiSuoTab']> {
  override readonly opensWith = FunctionID.FID_JiaoYisSuo;
  override leavesOthers = true;

  /** Whether to open with the player's own deals. */
  private opensDeals = false;
  private line = 0;

  constructor() {
    super(view('JiaoYiSuoTab'));
  }

  protected override takes(): Takes {
    return { '4.3': this.answered, '28.29': this.dayEnds };
  }
  /** Requests the player's listings, earnings and favourites. */
  askOwn() {
    this.send2svr('4.2', { querytype: Query.own });
  }
  override resendRequests() {
    this.askOwn();
  }
  get view() {
    return this.uiView;
  }

  override InitLay() {
    const { boxModel, imgTipStall } = this.uiView!;
    boxModel.addChild(FeatureUtils.getFigure(KEEPER, KEEPER_HEIGHT));
    RedDotBinder.DBind(imgTipStall, RedEm.RedEm_BourseTab);
    this.askOwn();
  }
  override Opened() {
    const { TabExchange, imgSold } = this.uiView!;
    imgSold.visible = false;
    TabExchange.selectedIndex = this.opensDeals ? DEALS : BUYING;
    this.opensDeals = false;
    this.say('急什么，槌子又不会跑。', '一次……两次……容我歇歇。', '慢慢看，货比我还老。');
  }
  override Closed() {
    this.uiView!.TabExchange.selectedIndex = -1;
  }

  /** Shows the player's own deals, now or on the next opening. */
  OpenStall() {
    if (this.isOpen) this.uiView!.TabExchange.selectedIndex = DEALS;
    else this.opensDeals = true;
  }

  // ---- keeper -----------------------------------------------------------------------------------

  /** Shows one of the lines, a different one each time. */
  say(...lines: string[]) {
    if (!this.isOpen) return;
    this.uiView!.labWords.tickText(lines[this.line++ % lines.length]!);
  }

  private answered({ thecode, auerymsg }: Messages['4.3']) {
    TipMsg.StrErr('4.3', thecode);
    if (thecode === DONE && changesOwn.includes(auerymsg!.querytype)) this.askOwn();
    if (!this.isOpen) return;
    if (thecode !== DONE) this.say('槌子听见了，说不行。');
    else if (auerymsg?.querytype === Query.buy) this.strike();
    else if (auerymsg?.querytype === Query.list) this.say('这件好，容我看到天黑。');
  }

  /** Lowers the gavel and stamps the seal of the sale. */
  private strike() {
    const { imgGavel, imgSold } = this.uiView!;
    this.say('成交！上回这么快，是三百年前。');
    Tween.clearAll(imgGavel);
    imgGavel.rotation = RAISED;
    Tween.to(imgGavel, { rotation: RESTS }, 120);
    Tween.clearAll(imgSold);
    imgSold.visible = true;
    imgSold.scale(1.6, 1.6);
    Tween.to(imgSold, { scaleX: 1, scaleY: 1 }, 180);
    mainTimer.once(2 * SALE_MS, this, this.hideSeal);
  }
  private hideSeal() {
    this.uiView!.imgSold.visible = false;
  }

  protected override taps(): Taps<'JiaoYiSuoTab'> {
    return { btntip: () => PanelIntro.getMe().showDesc(RULES) };
  }
}
