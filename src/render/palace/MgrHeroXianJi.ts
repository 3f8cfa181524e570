/** Sacrifices heroes with few stars, many at a time, and refunds what was invested in them. */

import { handler } from '#engine';
import type { Results, Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { makeItem } from '#logic/entity/ItemTool';
import { isInvested } from '#logic/entity/invested';
import { PRECIOUS, refundOf } from '#logic/entity/sacrifice';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { RTNav } from '../runtime/runtime/RTNav';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';
import { TipsBackPrev2 } from './TipsBackPrev2';

const PAGE = 1;
/** Maximum number of heroes per sacrifice. */
const MAX_SELECTED = 15;
/** Heroes with at most this many stars can be selected all at once. */
const MAX_COMMON_STARS = 3;
const DONE = 1;

const RULES = 100107;
const NOBODY_CHOSEN = 101561;

/** The shop for battle points, as category and page of the mall. */
const POINTS = 1;
const BATTLES = 3;

/** Sort criteria in ascending order: available heroes first, then the weakest. */
const ranks: readonly ((hero: EntityCard) => number)[] = [
  (hero) => hero.DisMiss(),
  ({ Star }) => Star,
  ({ FakeCamp }) => FakeCamp,
  ({ CardID }) => CardID,
  ({ CP2 }) => CP2,
  ({ OId }) => OId,
];

export class MgrHeroXianJi extends MgrCmn<Views['yingxiongshendianzi2']> {
  /** Ids of the selected heroes. */
  private m_Lists: number[] = [];
  /** The camp filter. */
  private camp = 0;

  constructor() {
    super(view('yingxiongshendianzi2'));
  }

  override MgrInit() {
    RTNav.AddNav('tabCardOper', PAGE, this, 'boxContent', GlobalRef.s_ShenDian);
  }
  protected override takes(): Takes {
    return { bagRefresh: this.TryDraw, formatrefresh: this.TryDraw, cardrefresh: this.TryDraw };
  }
  protected override results(): Results {
    return { '3.79': ({ dwRet }) => dwRet === DONE && this.ClearAll() };
  }

  // ---- selection --------------------------------------------------------------------------------

  get Backs(): readonly number[] {
    return this.m_Lists;
  }
  Put2List(hero: number): boolean {
    if (this.m_Lists.length >= MAX_SELECTED || this.m_Lists.includes(hero)) return false;
    this.m_Lists.push(hero);
    this.drawCount();
    return true;
  }
  RemoveFromList(hero: number): boolean {
    if (!this.m_Lists.includes(hero)) return false;
    this.m_Lists = this.m_Lists.filter((id) => id !== hero);
    this.drawCount();
    return true;
  }
  toggle({ OId }: EntityCard) {
    if (!this.RemoveFromList(OId)) this.Put2List(OId);
    this.uiView!.listCard.refresh();
  }
  ClearAll() {
    this.m_Lists = [];
    this.TryDraw();
  }
  /** Selects all common heroes in which nothing was invested. */
  XJAll() {
    const spare = this.GetSortedList().filter(
      (hero) =>
        hero.Star <= MAX_COMMON_STARS && hero.Tpl.canBack && !hero.DisMiss() && !isInvested(hero),
    );
    if (!spare.length) return TipMsg.message('没有可以一键选择的伙伴');
    for (const { OId } of spare) this.Put2List(OId);
    this.uiView!.listCard.refresh();
  }

  // ---- page -------------------------------------------------------------------------------------

  override InitLay() {
    const lay = this.uiView!;
    lay.boxCamps.setCallBack(lay.listCard, handler(this, this.campChosen));
  }
  protected override *workAhead() {
    // Sorting would compute the scores of hundreds of heroes at once.
    for (const hero of EntityCardMgr.getMe().Cards) yield hero.CP2;
    yield* this.uiView!.listCard.makeAhead(this.GetSortedList());
  }

  /** Changing the camp clears the selection. Changing the job only filters the list. */
  private campChosen() {
    const { camp } = this.uiView!.boxCamps;
    if (camp !== this.camp) this.m_Lists = [];
    this.camp = camp;
    this.DrawBag();
  }
  override Opened() {
    this.m_Lists = [];
    this.uiView!.boxCamps.onOpen();
    this.DrawBag();
  }
  override Closed() {
    this.uiView!.boxCamps.onClose();
  }

  GetSortedList(): EntityCard[] {
    const { boxCamps } = this.uiView!;
    const heroes = EntityCardMgr.getMe().Cards.filter(
      (hero) => hero.Star < PRECIOUS && boxCamps.fits(hero),
    );
    const ranked = heroes.map((hero) => ({ hero, values: ranks.map((rank) => rank(hero)) }));
    ranked.sort((one, other) => {
      const at = one.values.findIndex((value, rank) => value !== other.values[rank]);
      return at < 0 ? 0 : one.values[at]! - other.values[at]!;
    });
    return ranked.map(({ hero }) => hero);
  }

  /** Whether any hero can be sacrificed now. */
  get canLetGo(): boolean {
    const { Cards } = EntityCardMgr.getMe();
    return Cards.some((hero) => hero.Star < PRECIOUS && !hero.isTryUse && !hero.DisMiss());
  }

  TryDraw() {
    if (this.isOpen) this.DrawBag();
  }
  DrawBag() {
    const { listCard, imgNil, labStarNum } = this.uiView!;
    const heroes = this.GetSortedList();
    // Deselect heroes that are gone or needed elsewhere by now.
    const free = new Set(heroes.filter((hero) => !hero.DisMiss()).map(({ OId }) => OId));
    this.m_Lists = this.m_Lists.filter((id) => free.has(id));
    labStarNum.text = `${heroes.filter(({ Star }) => Star <= MAX_COMMON_STARS).length}`;
    listCard.array = heroes.filter(({ isTryUse }) => !isTryUse);
    imgNil.visible = !listCard.array.length;
    this.drawCount();
  }
  private drawCount() {
    const { labNum, btnUndo } = this.uiView!;
    labNum.text = `已选 ${this.m_Lists.length}/${MAX_SELECTED}`;
    btnUndo.disabled = !this.m_Lists.length;
  }

  /** Items that are refunded for these heroes. */
  CollectBackItms(ids: readonly number[]) {
    const heroes = ids.flatMap((id) => CardUtils.getCard(id) ?? []);
    const leaving = heroes.map(({ CardID, Star, Task }) => ({
      template: CardID,
      star: Star,
      tasks: Task,
    }));
    return refundOf(leaving).map(([id, count]) => makeItem(id, count));
  }
  QueryXianJi(cardonlyid: readonly number[]) {
    this.send2svr('3.79', { cardonlyid: [...cardonlyid] });
  }

  protected override taps(): Taps<'yingxiongshendianzi2'> {
    return {
      btnDone: this.confirmSacrifice,
      btnAll: this.XJAll,
      btnUndo: this.ClearAll,
      btnTip: () => PanelIntro.getMe().showDesc(RULES),
      btnShop: () => GlobalRef.s_ShopMgr.OpenType(POINTS, BATTLES),
      btnshop: () => GlobalRef.s_ShopMgr.OpenType(POINTS),
    };
  }
  private confirmSacrifice() {
    if (!this.m_Lists.length) return TipMsg.messageLocal(NOBODY_CHOSEN);
    TipsBackPrev2.getMe().open({
      backs: [...this.m_Lists],
      items: this.CollectBackItms(this.m_Lists),
    });
  }
}
