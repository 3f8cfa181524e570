/**
 * Heroes for the total of all payments. Each has a threshold, and further rewards on the following
 * days.
 */

import { create, handler, mainTimer } from '#engine';
import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { thingsOf } from '#logic/entity/ItemTool';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import type { stLuxuryChargeInfo, stLuxuryChargeInfos } from '#netData';
import { getBit } from '#utils/bits';
import { EconomySrv } from '#utils/EconomySrv';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { EffUtils } from '../eff/EffUtils';
import { MgrCmn } from '../MgrCmn';
import { GameAction } from '../managers/GameAction';
import { MotionConfig } from '../role/MotionConfig';
import { RoleBase } from '../role/RoleBase';

/**
 * Shows a tab for each payment threshold, with the rewards of its days and an animated hero. 13.43
 * replaces `tiers`, sorted by price, so that a tier's position selects both its table rows and its
 * tab; the drawing, the red dot and the claims all read from there. `DrawUI` serves the chosen tab
 * and has the figure exchanged only if the model differs. A successful claim is entered in the
 * tier's own state, and the window refreshes without waiting for another 13.43.
 */
type Reward = Row<'hd_bigshouchong_cp'>;
/**
 * `state` is the object from the server's message, which `taken` changes in place. `rewards` needs
 * at least one row, because the first one supplies the hero, the effects and the goods.
 */
interface Tier {
  state: stLuxuryChargeInfo;
  rewards: Reward[];
}

const HEIGHT = 300;
const CAST = 'cast2';
const CAST_EVERY = 5000;
/** Opens the limited packs. */
const PACKS = 173;

/** Result code of a claim. */
const DONE = 1;
const DAY = 200239;

export class MgrSuperShouChong extends MgrCmn<Views['shouchong2']> {
  override leavesOthers = true;
  private tiers: Tier[] = [];
  /**
   * Model of the current figure, 0 before there is one.
   */
  private model = 0;
  private figure: RoleBase | undefined;

  constructor() {
    super(view('shouchong2'));
  }

  protected override takes(): Takes {
    return { '13.43': this.OnSync, '28.29': this.dayEnds, UIE_ConInited: this.ChkRD };
  }
  private OnSync({ infos, seasonid }: stLuxuryChargeInfos) {
    const rows = GetLB('hd_bigshouchong_cp').where({ season: seasonid || 1 });
    // `sort` works in place, so it gets a copy and the message keeps its order.
    const byPrice = [...infos].sort((one, other) => one.needyb - other.needyb);
    // The rows number the tiers from 1 by rising price: of the thresholds 30, 6 and 98, the one of
    // 6 gets the rows of type 1 and that of 30 those of type 2.
    this.tiers = byPrice.map((state, i) => ({
      state,
      rewards: rows.filter(({ type }) => type === i + 1),
    }));
    this.refresh();
  }
  private refresh() {
    if (this.isOpen) this.DrawUI();
    this.ChkRD();
  }

  // ---- rewards ----------------------------------------------------------------------------------

  /** The first day whose reward can be claimed. */
  private due({ state, rewards }: Tier): Reward | undefined {
    const { needyb, realyb, logindays, bitlog } = state;
    if (realyb < needyb) return undefined;
    // With `logindays` 2 and a `bitlog` of 2, day 1 is taken, day 2 is due and day 3 is still to
    // come.
    return rewards.find(({ days }) => days <= logindays && !getBit(bitlog, days));
  }

  /** The icon disappears when everything is claimed. */
  private ChkRD() {
    const isLeft = this.tiers.some(({ state }) => !state.bFinish);
    const { BID_HaoHuaChongZhi } = ButtonIdDefine;
    const dot = RedEm.RedEm_CZ7;
    GlobalRef.s_ActIcons.SetButtonStateMainLay(BID_HaoHuaChongZhi, isLeft, this, dot);
    RedDotBinder.STip(
      this,
      dot,
      this.tiers.some((tier) => this.due(tier)),
    );
  }

  // ---- window -----------------------------------------------------------------------------------

  override CanOpen(): boolean {
    return PlatformInterface.getMe().canPay() && this.tiers.length > 0;
  }
  override InitLay() {
    this.uiView!.listTab.selectHandler = handler(this, this.DrawUI);
  }
  /** Opens with what can be claimed, or else with the next hero. */
  override Opened() {
    const due = this.tiers.findIndex((tier) => this.due(tier));
    const next = this.tiers.findIndex(({ state }) => !state.bFinish);
    // `findIndex` gives -1 if nothing matches; when everything is claimed, `Math.max` turns that
    // into the first tab.
    this.uiView!.listTab.selectedIndex = Math.max(0, due < 0 ? next : due);
    this.DrawUI();
    // Runs until `Closed` clears it, which takes the same object and method.
    mainTimer.loop(CAST_EVERY, this, this.playFightAni);
  }
  override Closed() {
    mainTimer.clear(this, this.playFightAni);
  }

  private get chosen(): Tier | undefined {
    return this.tiers[this.uiView!.listTab.selectedIndex];
  }
  private DrawUI() {
    const { chosen } = this;
    // Comes before the check, so the labels and dots of the tabs are updated even if no tier is
    // chosen.
    this.drawTabs();
    if (!chosen) return;
    const { state, rewards } = chosen;
    const { listRwds, Desc, btnGet, btnCharge } = this.uiView!;
    const due = this.due(chosen);
    // A threshold of 30 with 12 paid leaves 18, which shows the pay button and names the sum. From
    // 0 downwards the claim button replaces it, disabled while no day is due.
    const missing = state.needyb - state.realyb;
    listRwds.array = rewards.map((reward) => {
      const isTaken = getBit(state.bitlog, reward.days);
      return {
        light: { visible: reward === due },
        ground: { visible: reward !== due, skin: `ui/baseImg/row${isTaken ? '_pale' : ''}.png` },
        day: LT(DAY, [reward.days]),
        rwds: { array: thingsOf(reward.rwds), alpha: isTaken ? 0.6 : 1 },
        goted: { visible: isTaken },
      };
    });
    btnCharge.visible = missing > 0;
    btnGet.visible = missing <= 0;
    btnGet.disabled = !due;
    if (missing > 0) Desc.text = `再充${missing}元，就能请来这位英雄`;
    else Desc.text = due ? '' : state.bFinish ? '三天的礼物都领过了' : '今天的领过了，明天再来';
    this.showHero(rewards[0]!.model);
  }
  private drawTabs() {
    const { listTab, imgTip0, imgTip1, imgTip2 } = this.uiView!;
    listTab.items.forEach((item, i) => {
      // Each tab holds its word twice, in the item itself and in its `select` child, and both need
      // the text.
      for (const word of [item, item.getChildByName('select')!]) {
        Object.assign(word.getChildByName('word')!, { text: this.tiers[i]?.rewards[0]?.desc });
      }
    });
    [imgTip0, imgTip1, imgTip2].forEach((dot, at) => {
      dot.visible = !!this.tiers[at] && !!this.due(this.tiers[at]);
    });
  }

  private showHero(model: number) {
    // `DrawUI` also runs after claims and syncs; without this check each of them would rebuild the
    // figure and restart its animation.
    if (model === this.model) return;
    this.model = model;
    this.figure?.destroy();
    this.figure = create(RoleBase, { arModels: [model] });
    this.figure.clock = mainTimer;
    this.figure.tall = HEIGHT;
    this.uiView!.boxModel.addChild(this.figure);
    this.playFightAni();
  }
  private playFightAni() {
    const { figure } = this;
    if (!figure) return;
    figure.MoveAPlay(false, CAST, true, true);
    const { castEff, fullScreenEff } = this.chosen!.rewards[0]!;
    // Each list yields arrays of numbers, of which only the first, the id of the effect, is used.
    const effects = [castEff, fullScreenEff].flatMap((list) => StrUtils.GetNumArrParm2(list));
    for (const [id] of effects) EffUtils.playSkEffect(this.uiView!.boxModel, id!);
    // Returns the figure to its idle motion once the cast has played for its full length.
    mainTimer.once(figure.m_RoleAni.GetActTime(CAST), this, this.rest);
  }
  private rest() {
    this.figure?.MoveAPlay(true, MotionConfig.IDLE, true);
  }

  protected override taps(): Taps<'shouchong2'> {
    return {
      // Ids of hero cards consist of the hero's number and the stars.
      playAniBtn: () => GlobalRef.s_CardTujianMgr.OpenTJ(100 * Math.floor(this.model / 100) + 5),
      btnGet: this.take,
      btnCharge: this.pay,
    };
  }
  private take() {
    const tier = this.chosen!;
    const due = this.due(tier);
    if (!due) return;
    // `tier` and `due` are held from the moment of the tap, so the answer is entered for the right
    // tier even if another tab has been chosen meanwhile.
    this.send2svr('13.42', { needyb: tier.state.needyb, logindays: due.days }, ({ dwRet }) => {
      if (dwRet === DONE) this.taken(tier, due);
    });
  }
  private taken({ state, rewards }: Tier, { days }: Reward) {
    // The day itself is the number of the bit, as in `due`: day 1 sets 2 and day 3 sets 8, so days
    // 1 to 3 together make 14.
    state.bitlog |= 1 << days;
    // `||=` leaves a tier that is already finished as it is.
    state.bFinish ||= rewards.every((one) => getBit(state.bitlog, one.days));
    this.refresh();
  }
  /** If no single pack has that price, leads to offers that add up to it. */
  private pay() {
    const { recharge } = this.chosen!.rewards[0]!;
    if (recharge) return void EconomySrv.rechargeGoods(recharge);
    const isFirst = !this.uiView!.listTab.selectedIndex;
    // The first that applies wins: the packs of `s_LoopGift`, then the small encounter pack, which
    // is considered only for the cheapest tier, then the limited packs. This window closes after
    // these detours, but not after a direct purchase, which returns earlier.
    if (GlobalRef.s_LoopGift.canShowIcon()) GlobalRef.s_LoopGift.openByTab(0);
    else if (isFirst && GlobalRef.s_QiYu.getFirstUnPayId()) GlobalRef.s_QiYu.OpenByOnce(0);
    else GameAction.doAction(PACKS);
    this.TurnOff();
  }
}
