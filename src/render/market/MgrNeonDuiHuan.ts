/**
 * Exchange shop of the neon market. The best goods are locked until enough was earned in this
 * round.
 */

import { handler } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { owned } from '#logic/data/owned';
import { activities, type RewardState } from '#logic/entity/activities';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { thingsOf } from '#logic/entity/ItemTool';
import { COINS, EXCHANGE } from '#logic/entity/market';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { TipsShop } from '../activity/newSer/TipsShop';
import { MgrCmn } from '../MgrCmn';
import { onPick } from '../runtime/onPick';
import { RTNav } from '../runtime/runtime/RTNav';
import type { Ware } from '../runtime/runtime/WareCell';
import { BindLSTip } from '../scrollHints';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { limitText } from '../windows/limitText';

/**
 * Lists the rewards of the EXCHANGE activity as wares and opens a purchase tip for the one picked.
 * Each draw rebuilds the list from the activity data, the points in s_NeonMarket and the owned
 * coins; only the countdown text is stored here, pushed in through SetTime. wareOf and choose test
 * in the same order, locked before sold out, so a ware's look and the reply to a click agree.
 */
const KEEPER = 102150;
const KEEPER_HEIGHT = 330;
const Text = { rules: 201176, needs: 201202, soldOut: 101663 } as const;

export class MgrNeonDuiHuan extends MgrCmn<Views['NiHongDuiHuan']> {
  private time = '';

  constructor() {
    super(view('NiHongDuiHuan'));
  }

  override MgrInit() {
    // Second page of the tab bar in s_TabMarket's window; the counter registers itself as page 0.
    RTNav.AddNav('TabNeon', 1, this, 'boxContent', GlobalRef.s_TabMarket);
  }
  protected override takes(): Takes {
    return {
      '2.10': this.DrawUI,
      '28.22': ({ subid }) => {
        // Other activities report through the same message and don't concern the shop.
        if (subid === EXCHANGE) this.DrawUI();
      },
      UIE_URes: this.DrawUI,
    };
  }
  /** Updates the market's countdown. */
  SetTime(text: string) {
    // Kept as well as shown, because the view may not exist yet; DrawUI copies the text in on
    // opening.
    this.time = text;
    if (this.uiView) this.uiView.time.text = text;
  }

  override InitLay() {
    const { Model, listShop, imgArr } = this.uiView!;
    Model.addChild(FeatureUtils.getFigure(KEEPER, KEEPER_HEIGHT));
    BindLSTip(listShop, imgArr);
    onPick(listShop, handler(this, this.choose));
  }
  override Opened() {
    this.DrawUI();
    GlobalRef.s_ActMainMgr.follow(this, [EXCHANGE]);
  }

  /** In table order, so that requirements rise. */
  private get wares(): RewardState[] {
    return activities.rewards(EXCHANGE).sort((one, other) => one.tpl.subID - other.tpl.subID);
  }
  private isLocked({ tpl }: RewardState): boolean {
    // Compares with the points of the round, not with the coins held, so spending coins doesn't
    // lock a ware again. With param2 at 500, 499 points are too few and 500 are enough.
    return tpl.param2 > GlobalRef.s_NeonMarket.Point;
  }

  private DrawUI() {
    // Messages also arrive while the window is closed; Opened draws again and so catches up.
    if (!this.isOpen) return;
    const { time, labcnt, labNum, listShop } = this.uiView!;
    time.text = this.time;
    labcnt.text = `${GlobalRef.s_NeonMarket.Point}`;
    labNum.text = StrUtils.ShowCoinStr(owned(COINS));
    listShop.array = this.wares.map(this.wareOf, this);
  }
  private wareOf(state: RewardState): Ware {
    const { tpl, time } = state;
    const isLocked = this.isLocked(state);
    // `time` counts purchases made: with a limit of 3, 2 is still open and 3 is sold out.
    const open = time < tpl.limitCnt ? 'open' : 'sold';
    return {
      item: thingsOf(tpl.rwd0)[0]!,
      limit: isLocked ? `满${tpl.param2}积分` : limitText(time, tpl.limitCnt),
      price: { id: tpl.param3, count: tpl.param1 },
      state: isLocked ? 'locked' : open,
    };
  }

  private choose(at: number) {
    // The index refers to the list as drawn, so this relies on `wares` giving the same order
    // again.
    const state = this.wares[at]!;
    const { tpl, time: gotted } = state;
    if (this.isLocked(state)) TipMsg.message(LT(Text.needs, [tpl.param2]));
    else if (gotted >= tpl.limitCnt) TipMsg.message(LT(Text.soldOut));
    else TipsShop.getMe().open({ tpl, price: { id: tpl.param3, count: tpl.param1 }, gotted });
  }
  protected override taps(): Taps<'NiHongDuiHuan'> {
    return { btnTip: () => PanelIntro.getMe().showDesc(Text.rules) };
  }
}
