/** Gifts for the first payments of each day, guarded by two frogs. */

import { handler } from '#engine';
import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { firstRechargeOf } from '#logic/entity/firstRecharge';
import { thingsOf } from '#logic/entity/ItemTool';
import { recharge } from '#logic/entity/recharge';
import type { Row } from '#logic/tables/CmnTable';
import type { stCretCharBase } from '#netData';
import { getBit } from '#utils/bits';
import { LT } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';

type Tier = Row<'dayshouchong_cp'>;

/** Model and height of the frogs. */
const GUARD = 104150;
const HEIGHT = 250;

/**
 * `recharge.Today` is divided by this before it is compared with a tier's `yb`: 120 counts as 12,
 * so a tier of 30 still misses 18.
 */
const PER_UNIT = 10;
/** Result code of a claim. */
const DONE = 1;
const TAKE = 100255;
const TAKEN = 100254;

/**
 * Two values decide everything shown: the amount paid today and `log`, the mask of claims. Icon,
 * red dot, tabs and buttons are all derived from them, so a change of either has to be followed by
 * `refresh` or `ChkRD`.
 */
export class MgrDayFirstCharge extends MgrCmn<Views['shouchong1']> {
  override leavesOthers = true;
  override readonly opensWith = FunctionID.FID_ShouChong;
  /** Bit mask of the tiers claimed today. */
  private log = 0;

  constructor() {
    super(view('shouchong1'));
  }

  override get takesMoney() {
    return true;
  }

  protected override takes(): Takes {
    return {
      '28.29': this.dayCame,
      UIE_MainPlayerAttChange: this.logCame,
      UIE_ConInited: this.refresh,
      UIE_PLevChanged: this.refresh,
      Spe_ChongZhiGengxin: this.refresh,
    };
  }
  /**
   * The mask is cleared before `ChkRD`, which would otherwise still count yesterday's claims.
   */
  private dayCame() {
    this.log = 0;
    this.dayEnds();
    this.ChkRD();
  }
  /**
   * The server's mask replaces the local one completely, including bits set by `take`.
   */
  private logCame({ dailychargelog }: stCretCharBase) {
    this.log = dailychargelog;
    this.refresh();
  }
  /**
   * The icon and its dot are visible outside the window, so they are updated even when it is
   * closed.
   */
  private refresh() {
    if (this.isOpen) this.DrawUI();
    this.ChkRD();
  }

  /**
   * Looked up again on each access, because the tiers depend on the current day. Methods that need
   * them repeatedly keep one result, so that their indexes refer to the same list.
   */
  private get tiers(): Tier[] {
    const { SvrOpenDay, SvrSecs } = GlobalData.data;
    return firstRechargeOf(SvrOpenDay, TimerOfSvr.getDay(SvrSecs));
  }
  /** Amount still to be paid today. */
  private missing({ yb }: Tier): number {
    return Math.max(0, yb - recharge.Today / PER_UNIT);
  }
  /**
   * Claimable means fully paid and not yet claimed. The bit is found by the tier's `gear`, not by
   * its position in the list.
   */
  EnoughNoGet(tier: Tier): boolean {
    return !this.missing(tier) && !getBit(this.log, tier.gear);
  }

  /** The icon disappears when everything is claimed. */
  ChkRD() {
    // An open window keeps its icon even after the last claim; `Closed` checks again. The dot can
    // only show together with the icon.
    const { tiers } = this;
    const isLeft = this.isOpen || tiers.some(({ gear }) => !getBit(this.log, gear));
    const isShown = isLeft && GlobalRef.s_FOpen.FunOK(FunctionID.FID_ShouChong);
    const { BID_RiChong } = ButtonIdDefine;
    const dot = RedEm.RedEm_Richong;
    GlobalRef.s_ActIcons.SetButtonStateMainLay(BID_RiChong, isShown, this, dot);
    RedDotBinder.STip(this, dot, isShown && tiers.some((tier) => this.EnoughNoGet(tier)));
  }

  // ---- window -----------------------------------------------------------------------------------

  override InitLay() {
    const { tabFCType, boxmodel, boxmodel2 } = this.uiView!;
    tabFCType.selectHandler = handler(this, this.DrawUI);
    boxmodel.addChild(FeatureUtils.getFigure(GUARD, HEIGHT));
    // Mirrors the second frog so that the two face opposite ways, while the size of its scale is
    // kept.
    boxmodel2.addChild(FeatureUtils.getFigure(GUARD, HEIGHT)).scaleX *= -1;
  }
  /** Opens with what can be claimed, or else with the next tier. */
  override Opened() {
    const { tiers } = this;
    const ready = tiers.findIndex((tier) => this.EnoughNoGet(tier));
    const next = tiers.findIndex((tier) => this.missing(tier) > 0);
    // Suppose tiers of 6 and 30 and an amount of 10 paid: the first tab opens while its gift is
    // unclaimed, and the second afterwards. If neither search finds anything, both give -1 and the
    // first tab is used.
    this.uiView!.tabFCType.selectedIndex = Math.max(0, ready < 0 ? next : ready);
    this.refresh();
  }
  override Closed() {
    this.ChkRD();
  }

  /**
   * Undefined when the selected tab has no tier, for instance when there are none today.
   */
  private get chosen(): Tier | undefined {
    return this.tiers[this.uiView!.tabFCType.selectedIndex];
  }
  private DrawUI() {
    const { tabFCType, imgTip0, imgTip1, listRwds, labYB, btnGet, btnCharge } = this.uiView!;
    const { tiers, chosen } = this;
    tabFCType.items.forEach((item, i) => {
      // A tab has a separate text for its selected look, so both must be set. A tab without a tier
      // gets an undefined text.
      for (const word of [item, item.getChildByName('select')!]) {
        Object.assign(word.getChildByName('word')!, { text: tiers[i]?.word });
      }
    });
    [imgTip0, imgTip1].forEach((dot, at) => {
      dot.visible = !!tiers[at] && this.EnoughNoGet(tiers[at]);
    });
    // Tabs and dots are already up to date here; only the details below need a chosen tier.
    if (!chosen) return;
    const missing = this.missing(chosen);
    const isTaken = getBit(this.log, chosen.gear);
    listRwds.array = thingsOf(chosen.rwds);
    // The text is empty when the gift can be claimed right now. Of the two buttons exactly one is
    // visible: paying while something is missing, claiming otherwise, disabled once taken.
    labYB.text = missing ? `今天再充${missing}元就能领取` : isTaken ? '明天再来' : '';
    btnCharge.visible = missing > 0;
    btnGet.visible = !missing;
    btnGet.disabled = isTaken;
    btnGet.label = LT(isTaken ? TAKEN : TAKE);
  }

  protected override taps(): Taps<'shouchong1'> {
    const pay = () => GlobalRef.s_YBShopMgr.TurnOn();
    return { btnGet: this.take, ...this.closingAfter({ btnCharge: pay }) };
  }
  private take() {
    const { gear: index } = this.chosen!;
    // Any other result leaves the mask alone, so the gift stays claimable.
    this.send2svr('13.44', { index }, ({ dwRet }) => {
      if (dwRet !== DONE) return;
      // Marks the claim at once without waiting for the next mask from the server. A `gear` of 2
      // sets the value 4, so a mask of 1 becomes 5. Setting a bit twice changes nothing.
      this.log |= 1 << index;
      this.refresh();
    });
  }
}
