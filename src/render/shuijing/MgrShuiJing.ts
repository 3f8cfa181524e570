/**
 * The crystal: powered by the top six heroes. Heroes in its slots get the level of the best of
 * them.
 */

import { handler, type Node } from '#engine';
import { CardCampType, CardJobDefine } from '#enmu/card';
import { FunctionID } from '#enmu/FunctionID';
import { ResTypeEm } from '#enmu/item/ResTypeEm';
import { RedEm } from '#enmu/RedEm';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { GlobalData } from '#logic/data/GlobalData';
import { CardUtils } from '#logic/entity/CardUtils';
import { CHOIR, MAX_PLACES, PILLS, priceOfPlace, priceOfRest } from '#logic/entity/crystal';
import { EntityCard } from '#logic/entity/EntityCard';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { CmnTable } from '#logic/tables/CmnTable';
import type { Messages } from '#netData';
import { serverNow, serverSeconds } from '#utils/player';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { RTNav } from '../runtime/runtime/RTNav';
import { type CrystalSlot, RTSJSlot } from '../runtime/shuijing/RTSJSlot';
import { PanelIntro } from '../tips/PanelIntro';
import { LayChooseHero } from './LayChooseHero';
import { LayCrystalPay } from './LayCrystalPay';
import { LayPlacedHero } from './LayPlacedHero';
import { LayRemoveHero } from './LayRemoveHero';

const PAGE = 3;
const RESONANCE = 0;
const LIGHT = 1;
const PLACED = 19;
const RULES = 210012;
const FIGURE = 170;

export type CrystalData = Messages['3.110'];

/**
 * The server's '3.110' message supplies the crystal's state: OnSyncData replaces data, slots and
 * both id sets together, and the getters, dots and drawing methods read from them. A purchase
 * changes nothing locally; OnOpRet requests '3.110' again, and its answer redraws the open page.
 */
export class MgrShuiJing extends MgrCmn<Views['yuanlishuijingzhu']> {
  override readonly opensWith = FunctionID.FID_Shuijing;
  private data: CrystalData | undefined;
  /**
   * Empty until the first '3.110', then MAX_PLACES long, with locked places included. Entry i has
   * index i + 1, since the server counts slots from 1.
   */
  private slots: CrystalSlot[] = [];
  /** Ids of heroes in slots, and of the top six. */
  private readonly m_HeroAdded = new Set<number>();
  private readonly m_TopCard = new Set<number>();
  /** The model displayed on each pedestal. */
  private readonly shown = new Map<Node, string | number>();
  /** The tab to select after opening. */
  private tab = RESONANCE;

  constructor() {
    super(view('yuanlishuijingzhu'));
  }

  override MgrInit() {
    RTNav.AddNav('tabCardOper', PAGE, this, 'boxContent', GlobalRef.s_ShenDian);
  }
  protected override takes(): Takes {
    return {
      '3.110': this.OnSyncData,
      itemCmdUpdateBagItem: this.checkDots,
      UIE_URes: this.checkDots,
      UIE_MainPLev: this.checkDots,
    };
  }
  protected override results(): Results {
    return { '3.121': this.OnOpRet };
  }
  /** 1 opens the page of the light. */
  OpenByIdx(tab: number) {
    this.tab = tab;
    // When TurnOn refuses, the requested tab is dropped, or the next ordinary opening would start
    // on it. When it succeeds, the tab waits in the field for Opened to use it through selectTab.
    if (this.isOpen) this.selectTab();
    else if (!this.TurnOn()) this.tab = RESONANCE;
  }

  // ---- server messages --------------------------------------------------------------------------

  private OnSyncData(data: CrystalData) {
    this.data = data;
    // Both sets are refilled below, so heroes who have left a slot or the top six since the last
    // message must go first.
    this.DoClear();
    for (const { cardonlyid } of data.heros) this.m_TopCard.add(cardonlyid);
    const now = serverSeconds();
    this.slots = Array.from({ length: MAX_PLACES }, (_, i) => {
      const ins = data.slotInfo.find(({ index }) => index === i + 1);
      const id = ins?.cardInfo?.cardonlyid;
      if (id) this.m_HeroAdded.add(id);
      // The player's own card is preferred; if CardUtils doesn't find it, a card is built from the
      // record in the message. An id that is missing or 0 leaves the slot empty.
      const card = id ? (CardUtils.getCard(id) ?? new EntityCard(ins.cardInfo!)) : undefined;
      // cdVal is a remaining time in seconds and avT the second at which it ends: with now = 1000
      // and cdVal = 60, avT is 1060. A slot that has a hero or no cdVal gets 0, so OnSelSlot
      // treats it as awake.
      return { index: i + 1, ins, card, avT: !card && ins?.cdVal ? now + ins.cdVal : 0 };
    });
    // The dots depend on both data and slots, so they are checked only after both have been
    // replaced.
    this.checkDots();
    if (this.isOpen) this.DrawUI();
  }
  DoClear() {
    this.m_HeroAdded.clear();
    this.m_TopCard.clear();
  }

  get OpenSlotCnt(): number {
    return this.data?.slotVal ?? 0;
  }
  get SJLev(): number {
    return this.data?.lev ?? 0;
  }
  get SlotResType(): number {
    return priceOfPlace(this.OpenSlotCnt + 1).resource[0];
  }
  get SlotItmLb() {
    return CmnTable.GetItemLB(PILLS);
  }

  /** Whether a hero is in a slot. `takeOut` also offers to remove him. */
  isAdded(hero: number, takeOut = false): boolean {
    const isThere = this.m_HeroAdded.has(hero);
    // Searches only if asked to, and opens the window only if a slot holds the hero. The result
    // doesn't depend on takeOut.
    const slot = takeOut && this.slots.find(({ card }) => card?.OId === hero);
    if (slot) LayRemoveHero.getMe().open(slot);
    return isThere;
  }
  /** Whether a hero is among the top six. */
  isTop(hero: number): boolean {
    return this.m_TopCard.has(hero);
  }

  // ---- dots -------------------------------------------------------------------------------------

  /** Whether the next slot is useful and affordable. */
  ChkRDUnlockSlot(): boolean {
    if (!this.data || this.OpenSlotCnt >= MAX_PLACES) return false;
    // While an open place has no hero, another one isn't needed yet; a resting place counts as
    // empty too. Locked places are cut off by the slice, as their missing cards would keep the dot
    // dark.
    if (this.slots.slice(0, this.OpenSlotCnt).some(({ card }) => !card)) return false;
    const { resource, item } = priceOfPlace(this.OpenSlotCnt + 1);
    const pills = GlobalData.data.GetBag.GetItemCnt(item[0]);
    // Both prices are pairs of id and amount, and either of them is enough alone.
    return ResTypeEm.GetOwnResNum(resource[0]) >= resource[1] || pills >= item[1];
  }
  /**
   * Changes of the bag and resources come here directly, without a new '3.110', as they can make
   * the next place affordable.
   */
  private checkDots() {
    const isWaiting = this.ChkRDUnlockSlot();
    RedDotBinder.STip(this, RedEm.RedEm_Shuijing1, isWaiting);
    RedDotBinder.STip(this, RedEm.RedEm_Shuijing5, isWaiting);
    RTSJSlot.toUnlockCell?.ChkRDUnlock();
    if (this.isOpen) this.DrawSlotReqItm();
  }

  // ---- the page ---------------------------------------------------------------------------------

  override InitLay() {
    const lay = this.uiView!;
    lay.tabLevCrystalSys.selectHandler = handler(this, this.selected);
    lay.listSlot.selectHandler = handler(this, this.OnSelSlot);
    RedDotBinder.DBind(lay.imgTipLev, RedEm.RedEm_Shuijing1);
    RedDotBinder.DBind(lay.imgTipAddSlot, RedEm.RedEm_Shuijing1);
    RedDotBinder.DBind(lay.imgTipBuff, RedEm.RedEm_Shuijing3);
    RedDotBinder.DBind(lay.imgTipUpgradeBuff, RedEm.RedEm_Shuijing3);
  }
  override Opened() {
    // The page is drawn at once from the last known data; OnSyncData draws it again when the
    // answer arrives.
    this.send2svr('3.110');
    this.selectTab();
    this.DrawUI();
  }

  private selectTab() {
    this.uiView!.tabLevCrystalSys.selectedIndex = this.tab;
    // Called directly as well, so that the right box is visible even if the index was already the
    // same.
    this.selected(this.tab);
    // A requested tab counts for one opening only.
    this.tab = RESONANCE;
  }
  private selected(tab: number) {
    const { boxCrystalLev, boxBufflev } = this.uiView!;
    boxCrystalLev.visible = tab !== LIGHT;
    boxBufflev.visible = tab === LIGHT;
    if (tab === LIGHT) GlobalRef.s_CrystalMain.DrawUI();
  }

  DrawUI() {
    const { labLev, labSlotNum, listSlot } = this.uiView!;
    // Level 0, which also stands for missing data, gives an empty label instead of "0".
    labLev.text = `${this.SJLev || ''}`;
    labSlotNum.text = `${this.OpenSlotCnt}/${MAX_PLACES}`;
    listSlot.array = this.slots;
    this.DrawNoBreach();
    this.DrawSlotReqItm();
  }

  /** Shows the top six. */
  private DrawNoBreach() {
    const heroes = this.data?.heros ?? [];
    // Boxes count from 1 and records from 0. The loop covers all CHOIR boxes, even with fewer
    // heroes, so that SetMod hides those left over.
    for (let box = 1; box <= CHOIR; box++) {
      const record = heroes[box - 1];
      const hero = record && (CardUtils.getCard(record.cardonlyid) ?? new EntityCard(record));
      this.SetMod(box, hero);
    }
  }
  private SetMod(box: number, hero: EntityCard | undefined) {
    const lay = this.uiView!;
    // The cast only satisfies the type checker: at run time, box 4 still gives "Lbox4".
    lay[`Lbox${box as 1}`].visible = !!hero;
    if (!hero) return;
    lay[`labTopLev${box as 1}`].text = StrUtils.ToLev(hero.Lev);
    lay[`listStar2${box as 1}`].Star = hero.XingLev;
    lay[`imgTopLev${box as 1}`].skin = CardCampType.pictureOf(hero.FakeCamp);
    lay[`imgTopJob${box as 1}`].skin = CardJobDefine.pictureOf(hero.job);
    const stand = lay[`boxTopLev${box as 1}`];
    // Texts and pictures are refreshed on each call, but the figure is rebuilt only for a
    // different model. A hidden box keeps its figure and its entry in the map, so the same model
    // can reappear without a rebuild.
    if (this.shown.get(stand) === hero.ModelUI) return;
    this.shown.set(stand, hero.ModelUI);
    stand.destroyChildren();
    stand.addChild(FeatureUtils.getFigure(hero, FIGURE));
  }

  /** Shows the price of the next slot. */
  private DrawSlotReqItm() {
    const { boxSlotCost, btnAddSlot } = this.uiView!;
    const isMore = this.OpenSlotCnt < MAX_PLACES;
    btnAddSlot.visible = isMore;
    // With all places open, the spread of an empty array calls showPrice without arguments.
    boxSlotCost.showPrice(...(isMore ? priceOfPlace(this.OpenSlotCnt + 1).resource : []));
  }

  // ---- what the player does ---------------------------------------------------------------------

  protected override taps(): Taps<'yuanlishuijingzhu'> {
    return {
      btnAddSlot: this.ChkOpenSlot,
      btnLevIntro: () => PanelIntro.getMe().showDesc(RULES),
      btnUpgradeBuff: () => GlobalRef.s_CrystalMain.raise(),
    };
  }

  private OnSelSlot(at: number) {
    const slot = this.slots[at];
    // The reset to -1 below must not count as a choice: index -1 finds no slot and would end here.
    if (!slot) return;
    // Clear the selection, so that the next tap counts.
    this.uiView!.listSlot.selectedIndex = -1;
    // The order matters: a locked slot has no card either, so it must be recognized first. With 5
    // open places, a tap on slot 6 or slot 9 offers place 6, as places open in sequence. avT is in
    // seconds and serverNow in milliseconds, hence the factor 1000.
    if (slot.index > this.OpenSlotCnt) this.ChkOpenSlot();
    else if (slot.card) LayRemoveHero.getMe().open(slot);
    else if (slot.avT * 1000 > serverNow()) this.wake(slot);
    else LayChooseHero.getMe().open(slot.index);
  }

  private ChkOpenSlot() {
    LayCrystalPay.getMe().open({
      title: '开启共鸣位',
      words: `开启第${this.OpenSlotCnt + 1}个共鸣位`,
      label: '开启',
      prices: priceOfPlace(this.OpenSlotCnt + 1),
      // Nothing is sent until the window calls back with the chosen fromType.
      pay: (fromType) => this.send2svr('3.113', { fromType }),
    });
  }
  private wake({ index }: CrystalSlot) {
    LayCrystalPay.getMe().open({
      title: '唤醒共鸣位',
      words: '它还在休息，现在就唤醒它吗？',
      label: '唤醒',
      prices: priceOfRest,
      // The index sent is the slot's number from 1, not its position in the array.
      pay: (fromType) => this.send2svr('3.116', { fromType, index }),
    });
  }

  private OnOpRet({ dwRet, nParam1, nParam2 }: OperResult) {
    // Requested whatever dwRet says, so the page follows the server after each result.
    this.send2svr('3.110');
    // Only with PLACED is nParam1 read as a hero's id. A hero who can't be found opens no window.
    const hero = dwRet === PLACED && CardUtils.getCard(Number(nParam1));
    if (hero) LayPlacedHero.getMe().open({ hero, before: Number(nParam2) });
  }
}
