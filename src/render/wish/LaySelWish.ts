/** Selection of the hero to wish for: `open(heroes, { selHero }, title, handler)`. */

import { type Handler, handler } from '#engine';
import { CardCampType } from '#enmu/card';
import { EntityCard } from '#logic/entity/EntityCard';
import { GetLB } from '#logic/tables/CmnTable';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { BindLSTip } from '../scrollHints';
import { TipMsg } from '../tips/TipMsg';

/** Template of the selected hero, 0 for none. */
export interface Wished {
  selHero: number;
}

const NOBODY_CHOSEN = 200381;

/**
 * The `!` expects a `cards_cp` row for each id passed to `open`.
 */
const campOf = (hero: number) => GetLB('cards_cp').getDetail(hero)!.camp;

export class LaySelWish extends MgrCmn<Views['yingxiongbeibao3']> {
  override leavesOthers = true;

  /** Heroes of each tab: all, and by camp. */
  private m_tabData: number[][] = [];
  /**
   * A copy of the caller's choice, so cancelling leaves the caller's `Wished` as it was.
   */
  private m_selHero = 0;
  private title = '';
  private done: Handler<[hero: number]> | undefined;

  constructor() {
    super(view('yingxiongbeibao3'));
  }

  /**
   * Tab 0 gets a copy of all ids, tab n the heroes of the n-th camp in the camp array. The fields
   * are set before `TurnOn`, because `BeforeTurnOn` reads them.
   */
  open(ids: readonly number[], { selHero }: Wished, title: string, done: Handler<[hero: number]>) {
    const ofCamps = CardCampType.CardCampType_CAMPARRAY.map((camp) =>
      ids.filter((id) => campOf(id) === camp),
    );
    this.m_tabData = [[...ids], ...ofCamps];
    this.m_selHero = selHero;
    this.title = title;
    this.done = done;
    this.TurnOn();
  }

  override InitLay() {
    const { tabCamp, listCard, imgTipMoreCard } = this.uiView!;
    tabCamp.selectHandler = handler(this, this.campChange);
    listCard.selectHandler = handler(this, this.heroChosen);
    BindLSTip(listCard, imgTipMoreCard);
  }
  override BeforeTurnOn() {
    const { labTitle, tabCamp } = this.uiView!;
    labTitle.text = this.title;
    tabCamp.selectedIndex = 0;
    // Called directly, so the new heroes are listed even if tab 0 was selected already.
    this.campChange(0);
  }

  private campChange(tab: number) {
    const { listCard } = this.uiView!;
    const heroes = (this.m_tabData[tab] ?? []).map((cardid) => new EntityCard({ cardid }));
    // By camp, then higher `zizhi` first, then lower id: within a camp, 12 comes before 10.
    heroes.sort(
      (a, b) => a.FakeCamp - b.FakeCamp || b.Tpl.zizhi - a.Tpl.zizhi || a.CardID - b.CardID,
    );
    // Clears the index before the list is replaced. `heroChosen` ignores -1, so `m_selHero`
    // survives, even on a tab without that hero, and can still be confirmed there.
    listCard.selectedIndex = -1;
    listCard.array = heroes;
    listCard.selectedIndex = heroes.findIndex(({ CardID }) => CardID === this.m_selHero);
    listCard.scrollTo(0);
  }
  private heroChosen(index: number) {
    if (index >= 0) this.m_selHero = this.uiView!.listCard.array[index].CardID;
  }

  protected override taps(): Taps<'yingxiongbeibao3'> {
    return { btnConfirm: this.confirm, btnCancel: this.TurnOff };
  }
  /**
   * With no hero chosen the panel stays open. Otherwise it closes before the handler runs, so the
   * caller may open or redraw its own page.
   */
  private confirm() {
    if (!this.m_selHero) return TipMsg.messageLocal(NOBODY_CHOSEN);
    this.TurnOff();
    this.done?.run(this.m_selHero);
  }
}
