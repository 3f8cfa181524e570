/** Selects a hero to give in exchange. */

import { handler } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityCard } from '#logic/entity/EntityCard';
import { type Taps, type Views, view } from '#views';
import { choose } from '../choosing';
import { onPick } from '../runtime/onPick';
import type { CardGrid } from '../runtime/runtime/CardGrid';
import { BindLSTip } from '../scrollHints';
import { TipsCmn } from '../tips/TipsCmn';

interface Choice {
  heroes: readonly EntityCard[];
  /**
   * Position in the exchange's array of chosen heroes that this window fills.
   */
  slot: number;
}

export class MgrChooseJiaoHuanHero extends TipsCmn<Views['JiaoHuanChooseHero'], Choice> {
  constructor() {
    super(view('JiaoHuanChooseHero'));
  }
  protected override takes(): Takes {
    // Either event may change which heroes are needed elsewhere, so the marks are drawn again.
    // UpDateList ignores both while the window is closed.
    return { formatrefresh: this.UpDateList, cardrefresh: this.UpDateList };
  }

  Open(heroes: readonly EntityCard[], slot: number) {
    this.open({ heroes, slot });
  }

  override InitLay() {
    const { listCard, imgArrow } = this.uiView!;
    listCard.renderHandler = handler(this, this.mark);
    onPick(listCard, handler(this, this.pick));
    BindLSTip(listCard, imgArrow);
  }
  override Draw() {
    this.UpDateList();
  }

  /** Heroes that are needed elsewhere are grey. A tap explains why. */
  private mark(cell: CardGrid, index: number) {
    const hero: EntityCard | undefined = this.uiView!.listCard.array[index];
    // A cell can be rendered without a hero behind it.
    if (!hero) return;
    const isNeeded = !!hero.DisMiss();
    cell.gray = isNeeded;
    cell.getChildByName('lock')!.visible = isNeeded;
    cell.getChildByName('selectBox')!.visible = hero.OId === this.chosen;
  }

  /**
   * Id of the hero in this slot, or 0 if there is none. It is read from the exchange each time, so
   * this window keeps no copy that could differ.
   */
  private get chosen(): number {
    return GlobalRef.s_HeroExchange.GetChooseHero()[this.m_Data!.slot]!;
  }

  UpDateList() {
    if (!this.isOpen) return;
    const { listCard, labCnt } = this.uiView!;
    listCard.array = [...this.m_Data!.heroes];
    labCnt.text = `${this.chosen ? 1 : 0}/1`;
  }

  private pick(index: number) {
    // The tap doesn't select directly: toggle is handed to choose, which also gets the hero.
    choose(this, this.m_Data!.heroes[index]!, this.toggle);
  }
  private toggle({ OId }: EntityCard) {
    const chosen = GlobalRef.s_HeroExchange.GetChooseHero();
    // If the slot holds hero 7, tapping 7 empties it to 0 and tapping 9 replaces 7. The write goes
    // into the exchange's own array, which both updates below rely on, so it has to come first.
    chosen[this.m_Data!.slot] = this.chosen === OId ? 0 : OId;
    this.UpDateList();
    GlobalRef.s_HeroExchange.UpdateHeroHead();
  }

  protected override taps(): Taps<'JiaoHuanChooseHero'> {
    return { btnSure: this.TurnOff };
  }
}
