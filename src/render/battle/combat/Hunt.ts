/** The hunt's chest, which fills over time, and its claim. */

import { classOf } from '#classes';
import { type Handler, handler } from '#engine';
import { CampaignAct } from '#enmu/cmn/CampaignAct';
import { FunctionID } from '#enmu/FunctionID';
import { GlobalID } from '#enmu/GlobalID';
import { ResTypeEm } from '#enmu/item/ResTypeEm';
import { RedEm } from '#enmu/RedEm';
import { TimerCountType } from '#enmu/type';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { campaign } from '#logic/entity/Campaign';
import type { EntityItem } from '#logic/entity/EntityItem';
import {
  longestHunt,
  periodsIn,
  QUICK_HUNT,
  SHORTEST_HUNT,
  type Yield,
  yieldOf,
} from '#logic/entity/hunting';
import { makeItem, thingsOf } from '#logic/entity/ItemTool';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import { IntPair } from '#logic/tables/IntPair';
import type { pbAdventureOptRet, stReturnAdventurePrizeMaybe } from '#netData';
import { SECOND } from '#utils/ms';
import { serverNow } from '#utils/player';
import { LT } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { RedDotBinder } from '../../base/RedDotBinder';
import type { AniSK } from '../../eff/animate/AniSK';
import { EffUtils } from '../../eff/EffUtils';
import { TipBox } from '../../msgBox/TipBox';
import { RequestLock } from '../../RequestLock';
import { TipMsg } from '../../tips/TipMsg';
import type { MgrGuaJi } from '../MgrGuaJi';

/** Ids of global values. */
const MAX_ENERGY = 596;
const CHEST_STEPS = 597;

/** Type of the energy resource on the server. */
const ENERGY = 23;
const CHEST = '11042';

export class Hunt {
  /** Fill level shown by the chest; -1 until it is known. */
  m_TreasureIdx = -1;
  /** Pending claim: blocks repeated taps, as quick fights cost ingots. */
  readonly requestLock = new RequestLock();
  private readonly timer = new TimerOfSvr(TimerCountType.CTT_Up, true);
  private chest: AniSK | undefined;

  constructor(private readonly combat: MgrGuaJi) {
    this.timer.ListenFun = handler(this, this.tick);
  }

  // ---- yield ------------------------------------------------------------------------------------

  private get vip(): Row<'vipbase_cp'> | undefined {
    return GetLB('vipbase_cp').find(GlobalData.VipLev);
  }
  /** The longest hunt that still adds rewards, in ms. */
  get longest(): number {
    return SECOND * longestHunt(this.vip);
  }
  /** Yield of one or several hunting periods. */
  yieldOf(kind: Yield, periods = 1): number {
    const { stage, boss } = campaign;
    return yieldOf(kind, { stage, boss, vip: this.vip }, periods);
  }

  // ---- chest ------------------------------------------------------------------------------------

  private get passed(): number {
    return serverNow() - SECOND * (campaign.info?.starttick ?? 0);
  }
  private get isFull(): boolean {
    return this.passed >= this.longest;
  }

  /** Whether it is too early to claim anything. */
  get isEmpty(): boolean {
    return this.passed < SECOND * SHORTEST_HUNT;
  }

  begin() {
    this.timer.StartRun(Math.max(0, this.passed));
    RedDotBinder.STip(this, RedEm.RedEm_SomeReward, this.isFull && !this.combat.isOpen);
  }

  private tick(passed: number) {
    const { longest } = this;
    RedDotBinder.STip(this, RedEm.RedEm_CJ3, passed >= longest);
    RedDotBinder.STip(this, RedEm.RedEm_R35, passed >= longest);
    // The chest can also be opened in the city.
    if (this.combat.isOpen || GlobalRef.s_QHunt.isOpen) this.drawTime();
  }

  drawTime() {
    const { longest } = this;
    const shown = Math.min(this.passed, longest);
    const text = TimerOfSvr.FmtDateMs(LT(101882), shown, true);
    GlobalRef.s_QHunt.showTime(text, shown >= longest);
    const { view } = this.combat;
    if (!view) return;
    view.labHuntTime.text = text;
    view.progHuntT.value = shown / longest;
    this.setTreaIdx(shown / SECOND);
  }

  private setTreaIdx(seconds: number) {
    const steps = IntPair.parseToArray(GlobalID.getStrVal(CHEST_STEPS));
    const level = 1 + steps.slice(0, 2).filter(({ first }) => seconds >= first).length;
    if (level === this.m_TreasureIdx) return;
    this.m_TreasureIdx = level;
    this.drawChest();
  }
  drawChest() {
    this.chest ??= EffUtils.playSkEffect(this.combat.view!.imgTrea, CHEST, 'texiao3', true);
    this.chest.Change(this.look.motion, true);
  }
  /** The chest's current effect and animation, also for other panels. */
  get look() {
    return { effect: CHEST, motion: `texiao${this.m_TreasureIdx < 0 ? 3 : this.m_TreasureIdx}` };
  }

  // ---- claim ------------------------------------------------------------------------------------

  /** Claims the chest, or a quick fight. Asks first if energy would be lost. */
  collect(kind: number = CampaignAct.CLAIM) {
    if (kind === CampaignAct.CLAIM && !campaign.info) return;
    const hunted = Math.min(this.passed, this.longest) / SECOND;
    const seconds = kind === CampaignAct.QUICK_FIGHT ? QUICK_HUNT : hunted;
    if (seconds < SHORTEST_HUNT) TipMsg.messageLocal(200658);
    else this.confirmLoss(kind, seconds, handler(this, this.claim, [kind]));
  }

  /** Continues if the energy fits, or after the player has confirmed that some is lost. */
  private confirmLoss(kind: number, seconds: number, goOn: Handler) {
    const energy = this.yieldOf('energyEff', periodsIn(seconds));
    const fits = GlobalData.data.CoinRes.OrderEnergy + energy <= (this.vip?.maxEnergy ?? 0);
    // Don't ask while the feature that uses energy is locked: the player couldn't make room, nor
    // miss it.
    const isUseful = GlobalRef.s_FOpen.FunOK(FunctionID.FID_XS);
    if (fits || !isUseful) return goOn.run();
    const text = LT(kind === CampaignAct.QUICK_FIGHT ? 101307 : 101306);
    TipBox.STip(text, goOn);
  }

  private claim(opttype: number) {
    const maySee = PlatformInterface.getMe().CanShowAD && GlobalRef.s_Guaji.hasVideos;
    if (opttype !== CampaignAct.CLAIM || !maySee) {
      return this.ask({ opttype });
    }
    const done = handler(this, this.claimWith);
    GlobalRef.m_ADtip.AdTip({ name: LT(100573) }, LT(200617), done);
  }
  private claimWith(useggtime: boolean) {
    this.ask({ useggtime, opttype: CampaignAct.CLAIM });
  }
  private ask(request: { opttype: number; useggtime?: boolean }) {
    if (this.requestLock.acquire()) this.combat.send2svr('7.14', { ...request, param: 0 });
  }

  /** Shows the claimed rewards. */
  claimed({ items, expdetail, addgold, addheroexp, totaltime }: pbAdventureOptRet) {
    const gains: EntityItem[] = thingsOf(items);
    if (addgold) gains.push(makeItem(ResTypeEm.RTE_JINBI, addgold));
    if (addheroexp) gains.push(makeItem(ResTypeEm.RTE_KAPAIJINGYAN, addheroexp));
    const { oldlevel = GlobalData.MyLev(), oldexp = 0, addexp = 0 } = expdetail ?? {};
    classOf('LayJieSuan')
      .getMe()
      .GoOpen(totaltime, oldlevel, Number(oldexp), Number(addexp), gains);
  }

  /**
   * The server's estimate before the claim: asks the player if more energy would come than fits.
   */
  warned({ ntype, prizes }: stReturnAdventurePrizeMaybe) {
    const { GetResItemID } = ResTypeEm;
    const item = GetResItemID(ResTypeEm.GetResType(ENERGY));
    // Listed as an item or as a resource.
    const coming = prizes.filter(({ itemid }) => GetResItemID(itemid) === item);
    const energy = coming.reduce((sum, { itemcount }) => sum + itemcount, 0);
    if (GlobalData.data.CoinRes.OrderEnergy + energy < GlobalID.getVal(MAX_ENERGY)) return;
    const question = LT(ntype ? 101307 : 101306);
    TipBox.STip(question, handler(this, this.takeAnyway, [ntype]));
  }
  private takeAnyway(opttype: number) {
    this.ask({ opttype });
  }
}
