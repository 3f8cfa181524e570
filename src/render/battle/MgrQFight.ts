/** The chest of the hunt, opened: what fills it, its claim, and quick fights, which bring two hours at once. */

import { built } from '#classes';
import { mainTimer, type PointerInput } from '#engine';
import { GlobalID } from '#enmu/GlobalID';
import { RedEm } from '#enmu/RedEm';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import type { EntityItem } from '#logic/entity/EntityItem';
import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import { IntPair } from '#logic/tables/IntPair';
import type { pbAdventureInfo } from '#netData';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { EffUtils } from '../eff/EffUtils';
import { MgrCmn } from '../MgrCmn';
import { GameAction } from '../managers/GameAction';
import { Patience } from '../Patience';
import { TipMsg } from '../tips/TipMsg';
import { Claim } from './combat/Hunt';

/** Global values: how many a day are free, and how many can be bought. */
const FREE = 13;
const PAID = 99;
/** One of these pays for a quick fight. */
const CARD = 207021;
const INGOTS = 2;
/** There VIPs get more of them. */
const VIP_SCREEN = 172;
const NONE_LEFT = 1;
/** Between two taps that count, in ms. */
const CALM_MS = 500;
/** The last price holds for all further ones. */
const LAST_PRICE = 6;
const CHEST = '11054';
/** On the chest, and on the way to it. */
const DOTS = [RedEm.RedEm_R35, RedEm.RedEm_SomeReward];

export class MgrQFight extends MgrCmn<Views['zhandou6']> {
  private m_Info: pbAdventureInfo | undefined;
  private m_SLb: Row<'maoxian_cp'> | undefined;
  private m_LastReqTime = Number.NEGATIVE_INFINITY;
  /** For a card that is being exchanged for a quick fight. */
  private readonly patience = new Patience();

  constructor() {
    super(view('zhandou6'), 'zhandou6');
  }

  get lay() {
    return this.uiView;
  }

  protected override takes(): Takes {
    return {
      '7.16': this.sync,
      '28.29': () => this.TurnOff(),
      UIE_VipLevChange: this.refresh,
      UIE_MainPLev: this.ChkTip,
      itemCmdUpdateBagItem: this.refresh,
    };
  }

  protected override results(): Results {
    return { '2.21': () => this.patience.answered() };
  }

  private sync(info: pbAdventureInfo) {
    this.m_Info = info;
    this.stageID = info.curroundindex;
    this.refresh();
    if (!this.patience.isWaiting || !this.KzkCnt) return;
    this.patience.answered();
    GlobalRef.s_Combat.ChkEng(Claim.quick);
  }

  // ---- how many are left -------------------------------------------------------------------------------

  get MaxFreeTime(): number {
    return GlobalID.getVal(FREE);
  }
  get PayTimeUsed(): number {
    return this.m_Info?.quickdaytimesbuy ?? 0;
  }
  get PayTimeMax(): number {
    const vip = GetLB('vipbase_cp').find(GlobalData.VipLev);
    return GlobalID.getVal(PAID) + (vip?.quickHuntChance || 0);
  }
  private get freeLeft(): number {
    return Math.max(0, this.MaxFreeTime - (this.m_Info?.quickdaytimes ?? 0));
  }
  /** Those that cards have brought. */
  private get KzkCnt(): number {
    return this.m_Info?.leftqitemqfight ?? 0;
  }
  get LeftTime(): number {
    return this.freeLeft + Math.max(0, this.PayTimeMax - this.PayTimeUsed) + this.KzkCnt;
  }
  private get isFree(): boolean {
    return this.freeLeft > 0 || this.KzkCnt > 0;
  }
  private get card(): EntityItem | undefined {
    return GlobalData.data.GetBag.getItemByBaseId(CARD);
  }
  private get price(): number {
    const prices = GetLB('kuaizhanjiage_cp');
    const next = prices.find(this.PayTimeUsed + 1);
    return (next ?? prices.getDetail(LAST_PRICE)!).cost;
  }

  set stageID(id: number) {
    if (id === this.m_SLb?.id) return;
    this.m_SLb = GetLB('maoxian_cp').find(id);
    if (this.isOpen) this.drawStage();
  }

  // ---- open and drawn ----------------------------------------------------------------------------------

  override InitLay() {
    const view = this.uiView!;
    view.on('click', this, this.MClick);
    EffUtils.playSkEffect(view.boxChest, CHEST, 'idle1', true).clock = mainTimer;
  }

  override BeforeTurnOn() {
    GlobalRef.s_Combat.drawTime();
    this.drawStage();
    this.refresh();
  }

  /** The combat screen tells how long the heroes have been hunting. */
  showTime(text: string, isFull: boolean) {
    if (!this.uiView) return;
    this.uiView.labAfkTime.text = text;
    this.uiView.imgTipGot.visible = isFull;
  }

  private drawStage() {
    const view = this.uiView!;
    const { CardExpEff, EnergyEff, PrestEff, ExpEff, GoldEff } = GlobalRef.s_Combat;
    view.labCardExpEff.text = LT(102008, [CardExpEff]);
    view.labEngrgyEff.text = LT(102008, [EnergyEff]);
    view.labPrest.text = LT(102008, [PrestEff]);
    view.labExpEff.text = LT(102008, [ExpEff]);
    view.labGoldEff.text = LT(102008, [GoldEff]);
    const row = GetLB('maoxianjiangli_cp').find(this.m_SLb?.prevPrize ?? 0);
    const finds = IntPair.parseToArray(row?.prevPrize ?? '').filter(({ first }) =>
      CmnTable.GetItemLB(first),
    );
    view.listItems.array = finds.map((pair) => pair.toEntityItem());
  }

  private refresh() {
    mainTimer.callLater(this, this.ChkTip);
    const view = this.uiView;
    if (!view) return;
    const { isFree } = this;
    const cards = isFree ? 0 : (this.card?.dwCount ?? 0);
    const isOver = !cards && !this.LeftTime;
    view.iconCost.visible = !isFree && !isOver;
    view.labCost.visible = !isOver;
    view.iconCost.coinType = cards ? CARD : INGOTS;
    view.labCost.text = isFree ? LT(102006) : cards ? `${cards}/1` : `${this.price}`;
    view.labRestT.text = cards ? LT(200290) : LT(102007, [this.LeftTime]);
    view.labDesc.text = LT(102213, [StrUtils.ToChinaNum(GlobalRef.s_Combat.maxHuntT / 3_600_000)]);
  }

  /** A free one waits. */
  ChkTip() {
    const waits = !!this.m_Info && this.freeLeft > 0;
    for (const dot of DOTS) RedDotBinder.STip(this, dot, waits);
    if (this.uiView) this.uiView.imgTipQuick.visible = waits;
  }

  // ---- what is tapped ----------------------------------------------------------------------------------

  override MClick({ target }: PointerInput) {
    const { btnClose, btnFreeCombat, btnGot } = this.uiView!;
    if (target === btnClose) this.TurnOff();
    else if (target === btnGot) GlobalRef.s_Combat.ChkEng(Claim.hunt);
    else if (target === btnFreeCombat) this.fight();
  }

  private fight() {
    const { now } = mainTimer;
    if (now - this.m_LastReqTime < CALM_MS) return;
    this.m_LastReqTime = now;
    if (!this.isFree && this.card) this.exchange(this.card);
    else if (this.LeftTime > 0) GlobalRef.s_Combat.ChkEng(Claim.quick);
    else if (built(GlobalRef.s_SpeRightShop)) GameAction.doAction(VIP_SCREEN);
    else TipMsg.StrErr('7.15', NONE_LEFT);
  }
  /** The quick fight begins as soon as the server has counted it. */
  private exchange({ i64Id: i64id }: EntityItem) {
    if (this.patience.ask()) this.send2svr('2.21', { i64id, dwCretTmpId: 0 });
  }
}
