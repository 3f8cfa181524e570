/**
 * The opened chest of the hunt: its contents, the claim, and quick fights, which yield two hours of
 * hunting immediately.
 */

import { Ease, handler, mainTimer, Tween } from '#engine';
import { CampaignAct } from '#enmu/cmn/CampaignAct';
import { Resource } from '#enmu/item';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { campaign } from '#logic/entity/Campaign';
import type { EntityItem } from '#logic/entity/EntityItem';
import {
  freeQuickFights,
  paidQuickFights,
  QUICK_CARD,
  quickFightPrice,
} from '#logic/entity/hunting';
import { thingsOf } from '#logic/entity/ItemTool';
import { Adds, addedBy, isHeld, privilegeOf, privileges } from '#logic/entity/privileges';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import { serverSeconds } from '#utils/player';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { EffUtils } from '../eff/EffUtils';
import { MgrCmn } from '../MgrCmn';
import { GameAction } from '../managers/GameAction';
import { askOnce } from '../msgBox/askOnce';

/** Screen where VIP levels grant more quick fights. */
const VIP_SCREEN = 172;
/** Privilege that grants more free quick fights. */
const PRIVILEGE = 71;
const FREE = 100248;
/** The chest's text about that privilege, for owners and for others. */
const [HELD, OFFERED] = [102007, 102006];
/** Delay before the chest's speech bubble appears, and its animation, in ms. */
const [THINK_MS, GROW_MS] = [1000, 250];
/** Debounce time for taps, in ms. */
const DEBOUNCE_MS = 500;
/** Red dots on the chest and on the way to it. */
const DOTS = [RedEm.RedEm_R35, RedEm.RedEm_SomeReward];

const added = (kind: number) => addedBy(privileges.held, kind, serverSeconds());

export class MgrQFight extends MgrCmn<Views['zhandou6']> {
  /** The stage whose rewards are shown. */
  private shown: Row<'maoxian_cp'> | undefined;
  /** Animation of the chest, which shows how full it is. */
  private chest = '';
  private m_LastReqTime = Number.NEGATIVE_INFINITY;
  /** A card is being used for a quick fight. */
  private usesCard = false;

  constructor() {
    super(view('zhandou6'));
  }

  get lay() {
    return this.uiView;
  }

  protected override takes(): Takes {
    return {
      '7.16': this.sync,
      '28.29': this.dayEnds,
      UIE_VipLevChange: this.refresh,
      spchange: this.privilegesChanged,
      UIE_MainPLev: this.ChkTip,
      itemCmdUpdateBagItem: this.refresh,
    };
  }

  private sync() {
    if (this.isOpen && this.shown !== campaign.stage) this.drawStage();
    this.refresh();
    if (!this.usesCard || !this.KzkCnt) return;
    this.usesCard = false;
    this.hunt();
  }

  /** They raise the income, too. */
  private privilegesChanged() {
    this.refresh();
    if (!this.isOpen) return;
    this.drawStage();
    this.drawSP();
  }

  // ---- remaining quick fights -------------------------------------------------------------------

  get PayTimeUsed(): number {
    return campaign.info?.quickdaytimesbuy ?? 0;
  }
  /** Price of the next one, which also rises with those exchanged for items today. */
  private get price(): number {
    return quickFightPrice(this.PayTimeUsed + (campaign.info?.dayusedexchangetime ?? 0));
  }
  get PayTimeMax(): number {
    return paidQuickFights(
      GetLB('vipbase_cp').find(GlobalData.VipLev),
      added(Adds.PAID_QUICK_FIGHTS),
    );
  }
  private get freeLeft(): number {
    return Math.max(
      0,
      freeQuickFights(added(Adds.FREE_QUICK_FIGHTS)) - (campaign.info?.quickdaytimes ?? 0),
    );
  }
  /** Quick fights granted by cards. */
  private get KzkCnt(): number {
    return campaign.info?.leftqitemqfight ?? 0;
  }
  get LeftTime(): number {
    return this.freeLeft + Math.max(0, this.PayTimeMax - this.PayTimeUsed) + this.KzkCnt;
  }
  private get isFree(): boolean {
    return this.freeLeft > 0 || this.KzkCnt > 0;
  }
  /** Shows the same chest as on the road. */
  private drawChest() {
    const { boxChest } = this.uiView!;
    const { effect, motion } = GlobalRef.s_Combat.chestOnRoad;
    if (motion === this.chest) return;
    this.chest = motion;
    boxChest.destroyChildren();
    EffUtils.playSkEffect(boxChest, effect, motion, true).clock = mainTimer;
  }
  private get card(): EntityItem | undefined {
    return GlobalData.data.GetBag.getItemByBaseId(QUICK_CARD);
  }

  // ---- display ----------------------------------------------------------------------------------

  override BeforeTurnOn() {
    this.usesCard = false;
    GlobalRef.s_Combat.drawTime();
    this.chest = '';
    this.drawChest();
    this.drawStage();
    this.refresh();
    this.drawSP();
  }

  /** Shows what the privilege grants. */
  private drawSP() {
    const { imgDesc, labDesc, btnAct } = this.uiView!;
    const has = isHeld(privileges.held, privilegeOf(PRIVILEGE)!, serverSeconds());
    btnAct.visible = PlatformInterface.getMe().canPay();
    imgDesc.visible = has || btnAct.visible;
    Tween.clearAll(imgDesc);
    labDesc.text = '';
    imgDesc.scale(0, 0);
    const done = handler(labDesc, labDesc.tickText, [LT(has ? HELD : OFFERED)]);
    Tween.to(imgDesc, { scaleX: 1, scaleY: 1 }, GROW_MS, {
      delay: THINK_MS,
      ease: Ease.backOut,
      done,
    });
  }

  /** Called by the combat screen with the duration of the hunt. */
  showTime(text: string, isFull: boolean) {
    if (!this.uiView) return;
    this.uiView.labAfkTime.text = text;
    this.uiView.imgTipGot.visible = isFull;
    if (this.isOpen) this.drawChest();
  }

  private drawStage() {
    const view = this.uiView!;
    const { CardExpEff, EnergyEff, PrestEff, ExpEff, GoldEff } = GlobalRef.s_Combat;
    view.labCardExpEff.text = LT(102008, [CardExpEff]);
    view.labEngrgyEff.text = LT(102008, [EnergyEff]);
    view.labPrest.text = LT(102008, [PrestEff]);
    view.labExpEff.text = LT(102008, [ExpEff]);
    view.labGoldEff.text = LT(102008, [GoldEff]);
    this.shown = campaign.stage;
    const row = GetLB('maoxianjiangli_cp').find(this.shown?.prevPrize ?? 0);
    view.listItems.array = thingsOf(row?.prevPrize ?? '');
  }

  private refresh() {
    mainTimer.callLater(this, this.ChkTip);
    const view = this.uiView;
    if (!view) return;
    view.boxPriv.offer(PRIVILEGE);
    const { isFree } = this;
    view.btnFreeCombat.isFree = isFree;
    const cards = isFree ? 0 : (this.card?.dwCount ?? 0);
    const isOver = !cards && !this.LeftTime;
    view.iconCost.visible = !isFree && !isOver;
    view.labCost.visible = !isOver;
    view.iconCost.coinType = cards ? QUICK_CARD : Resource.INGOTS;
    const price = cards ? `${cards}/1` : `${this.price}`;
    view.labCost.text = isFree ? LT(FREE) : price;
    view.labRestT.text = cards ? LT(200290) : `今天还有${this.LeftTime}次`;
    view.labMost.text = `最多累积${GlobalRef.s_Combat.maxHuntT / 3_600_000}小时，记得常回来看看`;
  }

  /** Updates the red dots: a free quick fight is available. */
  ChkTip() {
    const waits = !!campaign.info && this.freeLeft > 0;
    for (const dot of DOTS) RedDotBinder.STip(this, dot, waits);
    if (this.uiView) this.uiView.imgTipQuick.visible = waits;
  }

  // ---- clicks -----------------------------------------------------------------------------------

  protected override taps(): Taps<'zhandou6'> {
    return {
      btnGot: () => GlobalRef.s_Combat.ChkEng(CampaignAct.CLAIM),
      btnFreeCombat: this.fight,
      btnAct: () => GameAction.doAction(VIP_SCREEN),
    };
  }

  private fight() {
    const { now } = mainTimer;
    if (now - this.m_LastReqTime < DEBOUNCE_MS) return;
    this.m_LastReqTime = now;
    if (!this.isFree && this.card) this.exchange(this.card);
    else if (this.isFree) this.hunt();
    else if (this.LeftTime > 0) this.confirmPurchase();
    else GameAction.doAction(VIP_SCREEN);
  }
  private hunt() {
    GlobalRef.s_Combat.ChkEng(CampaignAct.QUICK_FIGHT);
  }
  /** Asks before spending ingots: the same button was free a moment ago. */
  private confirmPurchase() {
    const { price } = this;
    const question = `花费${price}元宝，再快速战斗1次？`;
    askOnce('quickFight', question, price, '元宝', handler(this, this.hunt));
  }
  /** Uses a card. The quick fight starts after the server has counted it. */
  private exchange({ i64Id: i64id }: EntityItem) {
    this.usesCard = true;
    this.send2svr('2.21', { i64id, dwCretTmpId: 0 });
  }
}
