/**
 * Lets the player choose heroes and stand-in items to use up for an upgrade. Each part of the cost
 * is a slot, whose selection is kept until `initData`.
 */

import { handler, type PointerInput } from '#engine';
import { CardCampType } from '#enmu/card';
import { SrvSaveDefine } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { isInvested } from '#logic/entity/invested';
import { GetLB } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { choose } from '../choosing';
import type { CardBagBox } from '../runtime/runtime/CardBagBox';
import { heroPanel } from '../runtime/runtime/CardGrid';
import { StageMgr } from '../StageMgr';
import { BindLSTip } from '../scrollHints';
import { GetWayTip } from '../tips/GetWayTip';
import { TipMsg } from '../tips/TipMsg';
import { TipsCmn } from '../tips/TipsCmn';
import { type IStarUp, isStandIn, type Material } from './IStarUp';
import { leastMissed } from './material/leastMissed';
import { keyOf, type Slot, Slots } from './material/Slots';

export class LayHeroChoose extends TipsCmn<Views['yingxiongbeibao']> {
  private readonly slots = new Slots();
  private slot: Slot = { index: 0, count: 0, hero: 0 };
  /** Candidates for the slot, and the selection while the popup is open. */
  private m_CardArr: Material[] = [];
  private draft: Material[] = [];
  private isFiltered = false;
  private m_Clicked = false;
  private m_Mgr: IStarUp | undefined;

  constructor() {
    super(view('yingxiongbeibao'));
  }

  /** Receives the selection: the owner of the slots, or else the hero panel. */
  get man(): IStarUp {
    return this.m_Mgr ?? heroPanel()!;
  }

  // ---- interface for other features -------------------------------------------------------------

  /** Clears all selections. */
  initData() {
    this.slots.clear();
  }

  /**
   * Lets the player fill a slot, and passes the selection to `owner`. If there are no candidates,
   * shows where to get some.
   */
  Open(slot: Slot, owner: IStarUp) {
    this.begin(slot, owner);
    if (this.m_CardArr.length) this.TurnOn();
    else GetWayTip.getMe().openHero(slot);
  }
  /**
   * Fills a slot without a popup, using only material in which nothing was invested.
   */
  fill(slot: Slot, owner: IStarUp) {
    this.begin(slot, owner);
    this.isFiltered = false;
    this.AutoSelCard((material) => isStandIn(material) || !isInvested(material, false));
    this.Confirm();
  }
  private begin(slot: Slot, owner: IStarUp) {
    this.slot = slot;
    this.m_Mgr = owner;
    this.offer();
    this.draft = [...this.slots.chosenFor(slot)];
  }

  /**
   * Whether a hero is selected for one of the first two slots, where the cost names its template.
   */
  GetSelCard(hero: number): boolean {
    return this.slots.selection.some(
      ({ kind, index, material }) => kind === 'CARD' && index < 2 && keyOf(material) === hero,
    );
  }

  /** Deselects heroes that no longer exist or are needed elsewhere. */
  private update() {
    if (this.slots.removeUnavailable()) this.report();
    if (!this.isOpen) return;
    this.offer();
    const there = new Set(this.m_CardArr.map(keyOf));
    this.draft = this.draft.filter((material) => there.has(keyOf(material)));
    this.drawList();
  }

  private offer() {
    this.m_CardArr = this.slots.offer(this.slot);
  }
  private report() {
    this.man.UpdateHeroInfo(this.slots.counts, this.slots.selection);
  }

  // ---- popup ------------------------------------------------------------------------------------

  protected override takes(): Takes {
    return {
      cardrefresh: this.update,
      formatrefresh: this.update,
      itemCmdUpdateBagItem: this.update,
      '3.123': this.update,
    };
  }

  override InitLay() {
    const lay = this.uiView!;
    StageMgr.GetMe().SetLayCfg(lay, { hideSheildTip: true });
    lay.listCard.renderHandler = handler(this, this.mark);
    lay.listCard.selectHandler = handler(this, this.tapped);
    BindLSTip(lay.listCard, lay.imgArrow);
  }

  /** Elsewhere the filter is off at first, and not remembered: it may hide what is needed. */
  private get takesAnyCamp(): boolean {
    return this.slot.camp === CardCampType.CardCampType_ALL;
  }

  override Opened() {
    const { btnsel, imghuituidesc } = this.uiView!;
    imghuituidesc.visible = false;
    this.isFiltered =
      this.takesAnyCamp && !!GlobalRef.s_SomeMgr.GetSvrVar(SrvSaveDefine.DNOT_SHOW_ZX);
    btnsel.selected = this.isFiltered;
    this.m_Clicked = false;
    this.uiView!.labDesc.text = wantedBy(this.slot);
    this.drawList();
    this.uiView!.listCard.scrollTo(0);
  }

  override Closed() {
    if (this.m_Clicked) this.Confirm();
    if (!this.takesAnyCamp) return;
    const hides = Number(this.uiView!.btnsel.selected);
    if (hides !== GlobalRef.s_SomeMgr.GetSvrVar(SrvSaveDefine.DNOT_SHOW_ZX)) {
      GlobalRef.s_SomeMgr.SaveSvrVar(SrvSaveDefine.DNOT_SHOW_ZX, hides);
    }
  }

  /** Restarts with the saved selection when the player toggles the filter. */
  override Draw() {
    this.isFiltered = this.uiView!.btnsel.selected;
    this.draft = [...this.slots.chosenFor(this.slot)];
    this.drawList();
    this.uiView!.listCard.scrollTo(0);
  }

  private drawList() {
    const { listCard, labnull } = this.uiView!;
    listCard.array = this.shown;
    labnull.visible = !listCard.array.length;
    this.drawCount();
  }

  private get shown(): Material[] {
    return this.isFiltered ? this.m_CardArr.filter(isCommon) : this.m_CardArr;
  }

  private drawCount() {
    const { count } = this.slot;
    this.uiView!.labCnt.text = `${this.draft.length}/${count}`;
  }

  private mark(cell: CardBagBox, index: number) {
    cell.isChosen = this.isChosen(this.uiView!.listCard.array[index]);
  }

  // ---- selection --------------------------------------------------------------------------------

  private isChosen(material: Material): boolean {
    return this.draft.some((one) => keyOf(one) === keyOf(material));
  }

  private tapped(index: number) {
    const { listCard } = this.uiView!;
    const material: Material | undefined = listCard.array[index];
    if (!material) return;
    // Deselect, so that tapping the same cell again works.
    listCard.selectedIndex = -1;
    if (isStandIn(material) || this.isChosen(material)) this.toggle(material);
    else choose(this, material, this.toggle);
  }

  /** Selects or deselects material. If the slot is full, drops the first selected one. */
  private toggle(material: Material) {
    const others = this.draft.filter((one) => keyOf(one) !== keyOf(material));
    if (others.length < this.draft.length) this.draft = others;
    else this.draft = [...others, material].slice(-this.slot.count);
    this.drawList();
  }

  /** Fills the slot with those whom the player misses least. */
  AutoSelCard(mayTake: (material: Material) => boolean = () => true) {
    const free = this.shown.filter(
      (material) => !this.isChosen(material) && isFree(material) && mayTake(material),
    );
    const inOrder = leastMissed(free, this.slot.hero);
    this.draft.push(...inOrder.slice(0, Math.max(0, this.slot.count - this.draft.length)));
  }

  private chooseRest() {
    const { length } = this.draft;
    this.AutoSelCard();
    if (this.draft.length === length && length < this.slot.count)
      TipMsg.message('没有闲着的伙伴了');
    this.drawList();
  }

  Confirm() {
    this.slots.fill(this.slot, this.draft);
    this.report();
  }

  protected override taps(): Taps<'yingxiongbeibao'> {
    return {
      btnsel: this.Draw,
      btnWay: () => GetWayTip.getMe().openHero(this.slot),
      btnAuto: this.chooseRest,
      btnSure: () => {
        this.m_Clicked = true;
        this.TurnOff();
      },
    };
  }
  /** Any tap closes the explanation. */
  override MClick(input: PointerInput) {
    const { btntip, imghuituidesc } = this.uiView!;
    imghuituidesc.visible = input.target === btntip && !imghuituidesc.visible;
    super.MClick(input);
  }
}

/** "青龙 5星", or the camp instead of a name. */
function wantedBy({ template = 0, camp = 0, star = 0 }: Slot): string {
  const hero = GetLB('cards_cp').find(template);
  const name = hero?.name ?? CardCampType.getCampStr(camp);
  return `${name} ${StrUtils.ToXing(hero?.star ?? star)}`;
}

/** Whether the material isn't needed elsewhere. */
function isFree(material: Material): boolean {
  return isStandIn(material) || !material.DisMiss();
}

/**
 * Excludes legends, heroes of the leader's camp and most items, which some players want to keep.
 */
function isCommon(material: Material): boolean {
  const { Camp_PengKe, Camp_ChuanQi, Camp_ZhuJue } = CardCampType;
  if (isStandIn(material)) return material.baseInfo.cardCamp === Camp_PengKe;
  return material.Camp !== Camp_ZhuJue && material.Camp !== Camp_ChuanQi;
}
