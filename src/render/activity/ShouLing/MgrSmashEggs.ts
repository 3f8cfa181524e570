/**
 * Eggs to smash, one or ten at a time, one of which contains the selected grand prize. The server
 * decides the result. The page isn't redrawn until the animation ends; if the player leaves
 * earlier, the prizes are shown immediately.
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
import { type Taps, type Views, view } from '#views';
import { EffUtils } from '../../eff/EffUtils';
import { LayGotEasy } from '../../item/LayGotEasy';
import { RequestLock } from '../../RequestLock';
import { PanelIntro } from '../../tips/PanelIntro';
import { TipMsg } from '../../tips/TipMsg';
import { GRAND_MS, preloadGrandLight, shineOn } from '../grandPrize';
import { ManagerCardTableGift } from '../ManagerCardTableGift';
import { GongPage } from './GongPage';
import { LayChooseGift } from './LayChooseGift';

const [ONE, TEN] = [0, 1];
const RULES = 200942;

const EGG = '11087';
/**
 * Time until the hammer hits the egg, in ms; its rotation before and after, and how long it then
 * stays, in ms.
 */
const HIT_MS = 820;
const SWING = { from: 30, to: -32, stays: 200 };
/** Time in which the grand prize rises from its egg. */
const RISE_MS = 500;

export class MgrSmashEggs extends GongPage<Views['XingYunZaDan']> {
  override readonly MainID = [ActivityDefine.AD_XYZD];
  protected readonly tab = 1;
  protected override readonly game = { price: 1065, dot: RedEm.RedEm_Zadan, spare: 1 };

  /** Eggs smashed since the last grand prize. */
  private m_CJNum = 0;
  private SelItemID = 0;
  private SelItemCnt = 0;
  private readonly requestLock = new RequestLock();
  /** Prizes that haven't been shown yet. */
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
  /** The login only reports a prize that has been selected. */
  private playerComes() {
    this.SelItemID = this.SelItemCnt = 0;
  }

  /** The selected grand prize, and the pool it belongs to. */
  get ItemID(): number {
    return this.SelItemID;
  }
  get ActID(): number {
    return this.m_SubLBs[0]?.param3 ?? 0;
  }

  private get grand() {
    return thingsOf([[this.SelItemID, this.SelItemCnt]])[0];
  }

  // ---- smashing ---------------------------------------------------------------------------------

  private OpGet(cjtype: number) {
    if (this.won || !this.requestLock.acquire()) return;
    this.send2svr('28.118', { optype: EggAct.smash, cjtype });
  }
  /** Also answers the choice of a grand prize, which wins nothing. */
  private SvrLotteryRet({ code, getitem }: stZiXuanLottery) {
    TipMsg.StrErr('28.118', code);
    if (code || !getitem.length) return this.redraw();
    // The answer to a request from before the page was reopened.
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
    // Other eggs may contain a smaller amount of the same item.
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
  /** Shows the prizes and prepares the next egg. */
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

  // ---- the page ---------------------------------------------------------------------------------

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
    preloadGrandLight();
    this.showEgg('texiao1', true);
  }
  override Closed() {
    super.Closed();
    LayChooseGift.getMe().TurnOff();
    ManagerCardTableGift.getMe().TurnOff();
    if (this.won) this.end();
  }

  /**
   * Count and purse change before the answer arrives. They aren't redrawn until the prizes have
   * been shown.
   */
  protected draw() {
    const { won, requestLock, SelItemID } = this;
    const pool = GetLB('zixuanchoujiang_cp').find(this.ActID);
    if (won || requestLock.isLocked || !pool) return;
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
      btntip: () => PanelIntro.getMe().showDesc(RULES),
      btnGift: () => this.OpenGiftRwd(),
    };
  }
  private OpenGiftRwd(isRefresh = false) {
    const rows = shopOf(this.m_MainLB!, GlobalData.data.SvrOpenDay);
    ManagerCardTableGift.getMe().OpenLay(rows, isRefresh, '金锤礼包');
  }
}
