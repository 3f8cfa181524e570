/**
 * Eggs to smash, one or ten at once, of which one holds the grand prize that the player has chosen. The server has decided
 * when it answers; until the prizes were shown the page stays as it is, and whoever leaves it before sees them at once.
 */

import { Ease, mainTimer, Tween } from '#engine';
import { ESoundNames } from '#enmu/ESoundNames';
import { ActivityDefine } from '#enmu/hddef';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { EggAct } from '#logic/entity/eggs';
import { thingsOf } from '#logic/entity/ItemTool';
import { shopOf } from '#logic/entity/packs';
import { GetLB } from '#logic/tables/CmnTable';
import type { stBaseItemInfo, stSyncZixuanLottery, stZiXuanLottery } from '#netData';
import { type Pair, pairsOf } from '#utils/pairs';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { EffUtils } from '../../eff/EffUtils';
import { LayGotEasy } from '../../item/LayGotEasy';
import { Patience } from '../../Patience';
import { PanelIntro } from '../../tips/PanelIntro';
import { TipMsg } from '../../tips/TipMsg';
import { fetchGrandLight, GRAND_MS, shineOn } from '../grandPrize';
import { ManagerCardTableGift } from '../ManagerCardTableGift';
import { GongPage } from './GongPage';
import { LayChooseGift } from './LayChooseGift';

const [ONE, TEN] = [0, 1];
const Text = { rules: 200942, packs: 280710 } as const;

const EGG = '11087';
/** So long after its motion has begun the hammer meets it; how that is turned before and then, and how long it stays. */
const HIT_MS = 820;
const SWING = { from: 30, to: -32, stays: 200 };
/** The grand prize comes out of its egg. */
const RISE_MS = 500;

export class MgrSmashEggs extends GongPage<Views['XingYunZaDan']> {
  override readonly MainID = [ActivityDefine.AD_XYZD];
  protected readonly tab = 1;
  protected override readonly game = { price: 1065, dot: RedEm.RedEm_Zadan, spare: 1 };

  /** Eggs since the last grand prize. */
  private m_CJNum = 0;
  private SelItemID = 0;
  private SelItemCnt = 0;
  private readonly patience = new Patience();
  /** What was won and hasn't been shown yet. */
  private won: readonly stBaseItemInfo[] | undefined;

  constructor() {
    super(view('XingYunZaDan'));
  }

  protected override takes(): Takes {
    return {
      ...super.takes(),
      '1.5': this.playerComes,
      '28.14': this.redraw,
      '28.15': this.redraw,
      '28.118': this.SvrLotteryRet,
      '28.119': this.RendChouJiang,
    };
  }
  /** A login names only what has been chosen. */
  private playerComes() {
    this.SelItemID = this.SelItemCnt = 0;
  }

  /** The chosen grand prize, and the pool of which it is one. */
  get ItemID(): number {
    return this.SelItemID;
  }
  get ActID(): number {
    return this.m_SubLBs[0]?.param3 ?? 0;
  }

  private get grand() {
    return thingsOf([[this.SelItemID, this.SelItemCnt]])[0];
  }

  // ---- an egg ----------------------------------------------------------------------------------------

  private OpGet(cjtype: number) {
    if (this.won || !this.patience.ask()) return;
    this.send2svr('28.118', { optype: EggAct.smash, cjtype });
  }
  private SvrLotteryRet({ code, optype, getitem }: stZiXuanLottery) {
    TipMsg.StrErr('28.118', code);
    if (optype !== EggAct.smash) return;
    if (code) return this.redraw();
    // One that was asked for before the page was opened anew.
    if (this.won) this.end();
    this.won = getitem;
    if (this.isOpen) this.smash();
    else this.end();
  }
  private smash() {
    this.setButtons(false);
    const egg = this.showEgg('texiao2', false);
    egg.once('stopped', this, this.smashed);
    LayGotEasy.getMe().prepare();
    const { imgHammer } = this.uiView!;
    imgHammer.visible = true;
    imgHammer.rotation = SWING.from;
    Tween.to(imgHammer, { rotation: SWING.to }, HIT_MS, { ease: Ease.backIn });
    mainTimer.once(HIT_MS, this, this.hit);
  }
  private hit() {
    GlobalRef.s_Sound.PlayEffVoice(ESoundNames.ESoundNames_GCHIT);
    mainTimer.once(SWING.stays, this, this.putHammerAway);
  }
  private putHammerAway() {
    this.uiView!.imgHammer.visible = false;
  }
  private smashed() {
    const { won, SelItemID, SelItemCnt } = this;
    // A little of the same may lie in others, too.
    const isGrand = (one: stBaseItemInfo) =>
      one.itemid === SelItemID && one.itemcount === SelItemCnt;
    if (!won?.some(isGrand)) return this.end();
    const { boxani, imgWon } = this.uiView!;
    shineOn(boxani);
    imgWon.dataSource = this.grand;
    imgWon.visible = true;
    Tween.from(imgWon, { scaleX: 0, scaleY: 0 }, RISE_MS, { ease: Ease.backOut });
    mainTimer.once(GRAND_MS, this, this.end);
  }
  /** Shows the prizes; the next egg lies there. */
  private end() {
    const { won } = this;
    this.won = undefined;
    mainTimer.clearAll(this);
    if (won) LayGotEasy.getMe().OpenLay(thingsOf(won));
    if (!this.uiView) return;
    const { imgHammer, imgWon } = this.uiView;
    Tween.clearAll(imgHammer);
    Tween.completeAll(imgWon);
    imgHammer.visible = imgWon.visible = false;
    this.showEgg('texiao1', true);
    this.setButtons(true);
    this.redraw();
  }
  private showEgg(motion: string, loop: boolean) {
    this.uiView!.boxani.destroyChildren();
    return EffUtils.playSkEffect(this.uiView!.boxani, EGG, motion, loop);
  }
  private setButtons(canSmash: boolean) {
    const { btnGet1, btnGet10, btnchange } = this.uiView!;
    btnGet1.disabled = btnGet10.disabled = btnchange.disabled = !canSmash;
  }

  // ---- the page --------------------------------------------------------------------------------------

  private RendChouJiang({ times, selectitem }: stSyncZixuanLottery) {
    LayChooseGift.getMe().TurnOff();
    this.m_CJNum = times;
    if (selectitem?.itemid) {
      this.SelItemID = selectitem.itemid;
      this.SelItemCnt = selectitem.itemcount;
    }
    this.redraw();
  }

  override InitLay() {
    super.InitLay();
    fetchGrandLight();
    this.showEgg('texiao1', true);
  }
  override Closed() {
    super.Closed();
    LayChooseGift.getMe().TurnOff();
    ManagerCardTableGift.getMe().TurnOff();
    if (this.won) this.end();
  }

  /** What was won changes count and purse before the answer comes: until all was shown they stay as they are. */
  protected draw() {
    const { won, patience, SelItemID } = this;
    const pool = GetLB('zixuanchoujiang_cp').find(this.ActID);
    if (won || patience.isWaiting || !pool) return;
    const { boxCost1, boxCost10, labdesc, boxctn, imgctn, btnFRJL, btnchange } = this.uiView!;
    const [[id, count]] = pairsOf(pool.cost) as [Pair];
    boxCost1.showPrice(id, count);
    boxCost10.showPrice(id, 10 * count);
    labdesc.text = `${pool.maxcnt - this.m_CJNum}`;
    boxctn.visible = btnchange.visible = SelItemID > 0;
    btnFRJL.visible = !SelItemID;
    if (SelItemID) imgctn.dataSource = this.grand;
    this.OpenGiftRwd(true);
  }

  protected override taps(): Taps<'XingYunZaDan'> {
    return {
      btnGet1: () => this.OpGet(ONE),
      btnGet10: () => this.OpGet(TEN),
      btnFRJL: () => LayChooseGift.getMe().TurnOn(),
      btnchange: () => LayChooseGift.getMe().TurnOn(),
      btntip: () => PanelIntro.getMe().showDesc(Text.rules),
      btnGift: () => this.OpenGiftRwd(),
    };
  }
  private OpenGiftRwd(isRefresh = false) {
    const rows = shopOf(this.m_MainLB!, GlobalData.data.SvrOpenDay);
    ManagerCardTableGift.getMe().OpenLay(rows, isRefresh, LT(Text.packs));
  }
}
