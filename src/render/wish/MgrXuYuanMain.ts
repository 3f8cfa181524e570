/**
 * The wish altar, a page of the summoning hall. Wishes bring heroes of a camp, or count towards a
 * chosen hero. The server draws the heroes, and `summon/` shows them.
 */

import { setButtonCD } from '#customUI/setButtonCD';
import { type Button, type Channel, handler, type Label, mainTimer } from '#engine';
import { CardCampType } from '#enmu/card';
import { ESoundNames } from '#enmu/ESoundNames';
import { FunctionID } from '#enmu/FunctionID';
import { ResTypeEm } from '#enmu/item/ResTypeEm';
import { RedEm } from '#enmu/RedEm';
import { RankEm } from '#enmu/rank';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { GlobalData } from '#logic/data/GlobalData';
import { owned } from '#logic/data/owned';
import { EntityCard } from '#logic/entity/EntityCard';
import { kindOf, ONE, TEN } from '#logic/entity/summons';
import { FIRST_POND, isWish, PONDS, pondOf, TEN_VIP } from '#logic/entity/wishes';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import type { Messages, pbChoukaData, pbQueryChouka } from '#netData';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { TipItm } from '../item/TipItm';
import { MgrCmn } from '../MgrCmn';
import { goodsForStars } from '../mall/goodsForStars';
import { RTNav } from '../runtime/runtime/RTNav';
import { read } from '../summon/drawn';
import { payment } from '../summon/payment';
import { draw } from '../summon/request';
import { SumAniPanel } from '../summon/SumAniPanel';
import { GetWayTip } from '../tips/GetWayTip';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { WISH_GOODS } from './goods';
import { LaySelWish, type Wished } from './LaySelWish';
import { LayXuYuanPreview } from './LayXuYuanPreview';
import { Pond } from './Pond';

const PAGE = 1;
/**
 * Tab index when no camp is selected: while the page shows the chosen hero, and after closing.
 */
const NO_CAMP = -1;

/** Currency of wishes. */
const [TOKEN] = WISH_GOODS;
const NEED_ONE = 1;
const NEED_TEN = 10;

/** Figures on each pond. */
const FIGURES = [[100150], [100550, 100650], [102150]];

/** Red dots of the exchange shop and of the buttons that lead there. */
const EXCHANGE_DOTS = [RedEm.CampExchange, RedEm.RedEm_SummonXY, RedEm.RedEm_ZH1];

const LOCK_MS = 500;
const ENOUGH = '#ffffff';
const TOO_FEW = '#f83839';
/** Layout of the single-wish button, beside the one for ten or alone. */
const BESIDE = { x: 67, width: 280, cost: 99 };
const ALONE = { x: 224, width: 384, cost: 151 };

const TOO_FEW_ITEMS = 10;
/**
 * Either code leads the player to the ways of getting points.
 */
const TOO_FEW_POINTS = [5, 16];

const LACKING = 100830;
const CHOOSE_FIRST = 100978;
const CHOOSE_HERO = 200381;
const WHOM = 200376;
const RULES = 100137;

/** Activity group whose rankings count wishes. */
const RANKINGS = 46;

/**
 * The selected tab and `isForChosen` together decide what the page shows. A tab from 0 up shows
 * that pond with its camps and the buttons for one or ten wishes. `NO_CAMP` with `isForChosen`
 * shows the chosen hero and hides those two. Change them through `turnToChosen` or the tab
 * control, which keep both in step and end in `DrawUI`.
 */
export class MgrXuYuanMain extends MgrCmn<Views['longshenjitan1']> {
  override readonly opensWith = FunctionID.FID_Xuyuan;
  /** The chosen hero. */
  private readonly m_selData: Wished = { selHero: 0 };
  /** The server's last known choice. */
  private heard = 0;
  /** Whether the rankings were requested for this opening. */
  private isAsking = false;
  /**
   * Ids of the heroes that can be chosen, read from the table at the first selection and kept.
   */
  private _selIds: number[] | undefined;
  /**
   * Set by `turnToChosen` and cleared by `OnSelTab` as soon as a camp is selected.
   */
  private isForChosen = false;
  /**
   * Made in `InitLay`, since it needs the view; code that runs on the open page can rely on it.
   */
  private pond: Pond | undefined;
  private m_Sound: Channel | undefined;

  constructor() {
    super(view('longshenjitan1'));
  }

  // ---- messages ---------------------------------------------------------------------------------

  override MgrInit() {
    RTNav.AddNav('tabNav1', PAGE, this, 'boxContent', GlobalRef.s_SunmmonTab);
  }
  /**
   * Changes to goods, resources, cards and team end in two places: `drawCosts` for the amounts on
   * the page and `checkExchange` for the dots.
   */
  protected override takes(): Takes {
    return {
      '3.64': this.hearChoice,
      '28.20': this.updateActState,
      itemCmdUpdateBagItem: this.goodsChanged,
      UIE_URes: this.drawCosts,
      cardrefresh: this.checkExchange,
      formatrefresh: this.checkExchange,
      bagRefresh: this.checkExchange,
      '4.20': this.checkExchange,
    };
  }
  protected override results(): Results {
    return { '3.63': this.OnRetChouKa };
  }

  private goodsChanged() {
    this.drawCosts();
    this.checkExchange();
  }
  /** Shows a red dot if the shop sells a hero needed for the next star of a team member. */
  private checkExchange() {
    // Several notices lead here, so the search through the shop is put off with `callLater`
    // instead of running inside each of them.
    mainTimer.callLater(this, this.drawExchange);
  }
  private drawExchange() {
    const isWorthIt = goodsForStars().length > 0;
    for (const dot of EXCHANGE_DOTS) RedDotBinder.STip(this, dot, isWorthIt);
  }

  /**
   * Compares with `heard`, not with the current choice, so a repeated message can't undo a local
   * pick. With `heard` 0 and hero 7 picked here, another 0 is ignored and 7 stays; a message with
   * 7 is then adopted.
   */
  private hearChoice({ xyspecardid }: pbChoukaData) {
    if (xyspecardid === this.heard) return;
    this.heard = this.m_selData.selHero = xyspecardid;
    if (this.isOpen) this.DrawUI();
  }

  /** While a ranking counts wishes, the altar opens on the chosen hero. */
  private updateActState({ mainid, infos }: Messages['28.20']) {
    // Takes one answer per opening. `isAsking` is cleared by the first that fits and by
    // `showPond`, so later updates of the same group don't move the player to another view.
    if (mainid !== RANKINGS || !this.isAsking || !this.isOpen) return;
    this.isAsking = false;
    const isCounting = infos.some(({ isopen, subid }) => isopen && countsWishes(subid));
    if (isCounting && this.m_selData.selHero) this.turnToChosen();
  }

  /** Other types of summons are handled by the hall. */
  private OnRetChouKa(result: OperResult) {
    // While the page is closed, results are left alone. Return code 0 means success; other codes
    // open a way to get what was lacking, the token or the points.
    const { type } = read(result);
    if (!this.isOpen) return;
    if (!result.dwRet && isWish(type)) this.OnRetGetRewards(result);
    else if (result.dwRet === TOO_FEW_ITEMS && isWish(type)) openWays(TOKEN);
    else if (TOO_FEW_POINTS.includes(result.dwRet)) {
      openWays(ResTypeEm.GetResItemID(ResTypeEm.RTE_XUYUAN));
    }
  }
  private OnRetGetRewards(result: OperResult) {
    // With skipping on, the cards open at once. Otherwise the pond plays its wish first and opens
    // them through the handler when it is done.
    const isSkip = GlobalRef.s_SummonMgr.skips;
    const cards = SumAniPanel.getMe();
    if (isSkip) cards.open({ ...result, isSkip });
    else this.pond!.wish(handler(null, () => cards.open(result)));
  }

  // ---- opening and closing ----------------------------------------------------------------------

  /** Opens the pond that has a missing hero. */
  openFor(thing = 0) {
    this.openThen(handler(this, this.showPond, [pondOf(thing)]));
  }
  private showPond(pond: number) {
    // A pond was asked for, so a late answer about the rankings must not turn the page to the
    // chosen hero.
    this.isAsking = false;
    this.uiView!.tabType.selectedIndex = pond;
  }

  override InitLay() {
    const lay = this.uiView!;
    RedDotBinder.DBind(lay.imgTipOne, RedEm.RedEm_XY1);
    RedDotBinder.DBind(lay.imgTipShop, RedEm.CampExchange);
    this.pond = new Pond(lay);
    lay.headbox.purse = TOKEN;
    for (const [at, item] of WISH_GOODS.entries()) {
      // The cast names the three boxes of the layout, so `WISH_GOODS` may have at most three
      // entries.
      const purse = lay[`boxCost${at as 0 | 1 | 2}`];
      purse.itemID = item;
      purse.on('click', null, tellOf, [item]);
    }
    // Both prices are paid with the token, so the icons are set once; the amounts follow in
    // `drawCosts`.
    for (const cost of [lay.boxCost, lay.boxCostTen]) cost.dataSource = { icon: { itemID: TOKEN } };
    lay.tabType.selectHandler = handler(this, this.OnSelTab);
  }

  override Opened() {
    const lay = this.uiView!;
    lay.ani1.play();
    // `Closed` leaves the index at `NO_CAMP`, so on a later visit this is a change, which clears
    // `isForChosen` and draws the page through `OnSelTab`.
    lay.tabType.selectedIndex = 0;
    // Preload the reveal screen.
    SumAniPanel.getMe().prepare();
    this.m_Sound = GlobalRef.s_Sound.PlayEffVoice(ESoundNames.ESoundNames_XuYuan);
    // Set before sending, since `updateActState` drops answers while this is false.
    this.isAsking = true;
    this.send2svr('28.11', { mainid: RANKINGS });
  }
  /**
   * Ends the animation, pond and sound begun while open, and deselects the tab for the next
   * opening.
   */
  override Closed() {
    this.uiView!.ani1.stop();
    this.pond!.end();
    this.m_Sound?.stop();
    this.uiView!.tabType.selectedIndex = NO_CAMP;
  }

  // ---- the page ---------------------------------------------------------------------------------

  /** Switches to wishes for the chosen hero, without a selected camp. */
  private turnToChosen() {
    // The flag comes first, because changing the index leads to `OnSelTab` and `DrawUI`, which
    // read it. If no camp was selected already, as after picking another hero, nothing changes and
    // the page is drawn directly.
    this.isForChosen = true;
    const { tabType } = this.uiView!;
    if (tabType.selectedIndex !== NO_CAMP) tabType.selectedIndex = NO_CAMP;
    else this.DrawUI();
  }

  private OnSelTab(tab: number) {
    if (!this.isOpen) return;
    // `NO_CAMP` must not clear the flag, as `turnToChosen` has just set it when it deselects the
    // camp.
    if (tab > NO_CAMP) this.isForChosen = false;
    this.DrawUI();
  }
  private get tab(): number {
    return this.uiView!.tabType.selectedIndex;
  }

  private DrawUI() {
    const { boxTip, boxSe, boxHead } = this.uiView!;
    const { selHero } = this.m_selData;
    // Needs both the mode and a hero; with `selHero` 0 the pond gets no entity.
    const chosen = this.isForChosen && selHero ? new EntityCard({ cardid: selHero }) : undefined;
    // For `NO_CAMP` there is no entry, which gives an empty list; the tip built from it is hidden
    // below.
    const camps = PONDS[this.tab]?.map((camp) => CardCampType.getCampNameInLocalText(camp)) ?? [];
    boxTip.text = `这里只会来${camps.join('、')}的伙伴`;
    boxTip.visible = this.tab !== NO_CAMP;
    boxSe.visible = this.isForChosen;
    if (chosen) boxHead.dataSource = chosen;
    // The chosen hero goes in as an entity, the figures of a tab as plain ids: tab 1 shows 100550
    // and 100650. Without either, the pond gets an empty list.
    this.pond!.show(chosen ? [chosen] : (FIGURES[this.tab] ?? []));
    this.drawLocks();
    this.drawCosts();
  }

  override drawLocks() {
    const { box1, box10, btnDone, boxCost } = this.uiView!;
    const { s_FOpen } = GlobalRef;
    // Ten at once is available if the function is open or the VIP level reaches `TEN_VIP`; one of
    // them is enough. Without it the single button moves from x 67 to 224 and widens from 280 to
    // 384, and its price moves along.
    const hasTen = s_FOpen.FunOK(FunctionID.FID_shilianxuyuan) || GlobalData.VipLev >= TEN_VIP;
    const place = hasTen ? BESIDE : ALONE;
    box1.x = place.x;
    btnDone.width = place.width;
    boxCost.x = place.cost;
    box1.visible = !this.isForChosen;
    box10.visible = hasTen && !this.isForChosen;
  }

  /**
   * Draws the prices of all modes, whether their boxes are visible or not, so switching tabs shows
   * current amounts.
   */
  private drawCosts() {
    if (!this.isOpen) return;
    const lay = this.uiView!;
    const have = owned(TOKEN);
    // With 7 tokens the labels read "7/ 1" in white and "7/ 10" in red.
    drawCost(lay.labHave, have, NEED_ONE, '/ ');
    drawCost(lay.labHave2, have, NEED_TEN, '/ ');
    for (const purse of [lay.boxCost0, lay.boxCost1, lay.boxCost2]) purse.refresh();
    lay.imgTipStar.visible = GlobalRef.s_LongShenSummon.canWish;
    this.refreshSelCost();
  }

  /** Shows the price of a wish for the chosen hero. */
  private refreshSelCost() {
    const { boxCostSel, labCostSel, imgTipsel } = this.uiView!;
    const offer = offerOf(this.m_selData.selHero);
    // Without a chosen hero on offer, the price box keeps what it had.
    if (!offer) return;
    // The offer names its own summon type, and the currency and price follow from that type, so
    // they can differ between heroes.
    const { id, have, need } = payment(kindOf(offer.sumType)!, 1);
    boxCostSel.dataSource = { icon: { itemID: id } };
    drawCost(labCostSel, have, need);
    imgTipsel.visible = have >= need;
  }

  /**
   * Looks up the item by the same path as `refreshSelCost`, so the details match the icon shown.
   * Does nothing without an offer.
   */
  private tellOfSelCost() {
    const offer = offerOf(this.m_selData.selHero);
    if (offer) tellOf(payment(kindOf(offer.sumType)!, 1).id);
  }

  // ---- wishes -----------------------------------------------------------------------------------

  private OnClickBtnDone() {
    // Without a camp the tap counts as a wish for the chosen hero, which has its own price and
    // checks.
    if (this.tab === NO_CAMP) this.wishForChosen();
    else if (owned(TOKEN) < NEED_ONE) TipNoCost();
    else this.ask({ choukatype: FIRST_POND + this.tab, counttype: ONE });
  }
  /**
   * Ten wishes need a camp, since the chosen hero is wished for one at a time. The type is
   * `FIRST_POND` plus the tab, so tab 2 asks for `FIRST_POND + 2`; the tabs must keep the order of
   * the summon types.
   */
  private OnClickTen() {
    if (this.tab === NO_CAMP) TipMsg.message(LT(CHOOSE_FIRST));
    else if (owned(TOKEN) < NEED_TEN) TipNoCost();
    else this.ask({ choukatype: FIRST_POND + this.tab, counttype: TEN });
  }
  /**
   * Checks the mode, then the offer, then the price, and tells of the first that fails. The hero's
   * id goes along with the request, so the server learns of the choice with the wish.
   */
  private wishForChosen() {
    const { selHero } = this.m_selData;
    const offer = offerOf(selHero);
    if (!this.isForChosen) TipMsg.message(LT(CHOOSE_FIRST));
    else if (!offer) TipMsg.messageLocal(CHOOSE_HERO);
    else {
      const choukatype = offer.sumType;
      const { id, have, need } = payment(kindOf(choukatype)!, 1);
      if (have < need) tellLacking(id);
      else this.ask({ choukatype, counttype: ONE, xyspecardid: selHero });
    }
  }
  /** While a wish is shown, a tap doesn't pay for the next one. */
  private ask(query: Partial<pbQueryChouka>) {
    // `isPlaying` is tested first, so no request goes out during the animation. The sound plays if
    // `draw` reports success.
    if (!this.pond!.isPlaying && draw(query))
      GlobalRef.s_Sound.PlayEffVoice(ESoundNames.ESoundNames_WishEff);
  }

  // ---- whom one wants to see --------------------------------------------------------------------

  /** Switches to the chosen hero, or opens the selection if he is displayed already. */
  private choose() {
    if (this.m_selData.selHero && !this.isForChosen) {
      return this.turnToChosen();
    }
    // The table is read on the first use and the list is reused afterwards.
    this._selIds ??= CmnTable.GetLBList('zixuanxuyuan_cp').map(({ index }) => index);
    LaySelWish.getMe().open(this._selIds, this.m_selData, LT(WHOM), handler(this, this.chosen));
  }
  private chosen(hero: number) {
    // Changes the local choice and leaves `heard` alone, which is how `hearChoice` can tell old
    // messages from a new choice.
    this.m_selData.selHero = hero;
    if (this.isOpen) this.turnToChosen();
  }

  protected override taps(): Taps<'longshenjitan1'> {
    const { btnDone, btnTen, btnSelOne } = this.uiView!;
    return {
      boxCost: () => tellOf(TOKEN),
      boxCostTen: () => tellOf(TOKEN),
      boxCostSel: this.tellOfSelCost,
      // The three wish buttons go through `wishBy` for the short lock; the other taps run
      // directly.
      btnDone: () => this.wishBy(btnDone, this.OnClickBtnDone),
      btnTen: () => this.wishBy(btnTen, this.OnClickTen),
      btnSelOne: () => this.wishBy(btnSelOne, this.wishForChosen),
      boxSel: this.choose,
      btnSet: this.choose,
      // Opens on the tab last shown in the preview, while the camp icons below name theirs.
      btnChance: () => LayXuYuanPreview.getMe().TurnOn(),
      iconCamp0: () => LayXuYuanPreview.getMe().OpenType(0),
      iconCamp1: () => LayXuYuanPreview.getMe().OpenType(1),
      iconCamp2: () => LayXuYuanPreview.getMe().OpenType(2),
      btnShop: () => GlobalRef.s_ShopMgr.OpenLay(),
      btnStar: () => GlobalRef.s_LongShenSummon.TurnOn(),
      btnChange: () => GlobalRef.s_LongShen.TurnOn(),
      btnTip: () => PanelIntro.getMe().showDesc(RULES),
    };
  }
  /**
   * Locks the button for half a second before the wish runs, also if the wish is then refused. The
   * methods are passed unbound, so `call` has to supply `this`.
   */
  private wishBy(button: Button, wish: () => void) {
    setButtonCD(button, LOCK_MS);
    wish.call(this);
  }
}

/**
 * Finds nothing for 0 or for a hero who isn't on offer, so callers check the result before using
 * it.
 */
const offerOf = (hero: number) => GetLB('zixuanxuyuan_cp').find(hero);

/** Whether a ranking, local or cross-server, counts wishes. */
function countsWishes(activity: number): boolean {
  // An activity without a row matches neither ranking type and doesn't count.
  const row = GetLB('hdmain_cp_utf8').find(activity);
  return (
    row?.rankType === RankEm.RankEm_HD_XuYuan || row?.kuafuRankType === RankEm.RankEm_KF_XuYuan
  );
}

/**
 * An amount equal to the price counts as enough: 10 of 10 is white, 9 of 10 red.
 */
function drawCost(label: Label, have: number, need: number, slash = '/') {
  label.text = `${have}${slash}${need}`;
  label.color = have >= need ? ENOUGH : TOO_FEW;
}

const tellOf = (item: number) => TipItm.getMe().openId(item);
const openWays = (item: number) => GetWayTip.getMe().openID(item);
const tellLacking = (item: number) => TipMsg.message(CmnTable.GetItemLB(item)!.name + LT(LACKING));

/**
 * Names the missing token in a message and opens its details as well.
 */
function TipNoCost() {
  tellLacking(TOKEN);
  tellOf(TOKEN);
}
