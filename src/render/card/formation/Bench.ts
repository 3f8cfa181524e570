/** The heroes to choose from, below the board. */

import { ifThere } from '#classes';
import { handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { MIN_STARS } from '#logic/entity/joining';
import { BindLSTip } from '../../scrollHints';
import { EditorPart } from './EditorPart';

/**
 * Up to this many heroes, the hint about hidden ones is shown. With more, the list would cover it.
 */
const HINT_MAX_HEROES = 10;

export class Bench extends EditorPart {
  build() {
    const { campSelectBox, listCard, imgArrow } = this.view;
    BindLSTip(listCard, imgArrow);
    campSelectBox.setCallBack(listCard, handler(this.editor, this.editor.DrawBag));
  }

  /** The heroes currently listed. */
  get heroes(): readonly EntityCard[] {
    return this.view.listCard.array;
  }

  private get candidates(): readonly EntityCard[] {
    const lent: readonly EntityCard[] = ifThere(GlobalRef.s_CardBagMgr)?.FreeCards ?? [];
    return this.editor.m_CardCondVec ?? [...EntityCardMgr.getMe().Cards, ...lent];
  }

  /** Calculates the scores needed for sorting, hero by hero, and creates the first cells. */
  *prepare() {
    for (const hero of this.candidates) yield hero.CP2;
    yield* this.view.listCard.makeAhead(this.candidates.filter(mayFight).sort(byRank));
  }

  draw() {
    const all = [...new Set(this.candidates)].filter((hero) => this.view.campSelectBox.fits(hero));
    const shown = all.filter(mayFight);
    this.view.listCard.array = shown.sort(byRank);
    this.showHint(all.length - shown.length);
  }

  /**
   * Whether a hero passes the filter by camp and job, and has enough stars. Before the editor was
   * opened, the filter lets everyone through.
   */
  lists(hero: EntityCard): boolean {
    return mayFight(hero) && (this.editor.uiView?.campSelectBox.fits(hero) ?? true);
  }

  /** Updates the marks of heroes that are in the line-up or can't join it. */
  drawMarks() {
    this.view.listCard.refresh();
  }

  /** Tells new players why some of their heroes aren't listed. */
  private showHint(count: number) {
    const { boxFewStars, labFewStars } = this.view;
    boxFewStars.visible = count > 0 && this.heroes.length <= HINT_MAX_HEROES;
    labFewStars.text = `另有${count}位伙伴不到4星，升星后就能上阵`;
  }
}

const mayFight = (hero: EntityCard) => hero.Star >= MIN_STARS || hero.isLeader();

/**
 * Sorts the leader first and heroes in the glory hall last, the others by stars, level and score.
 */
function byRank(a: EntityCard, b: EntityCard): number {
  return (
    Number(b.isLeader()) - Number(a.isLeader()) ||
    Number(!!a.glory?.itemid) - Number(!!b.glory?.itemid) ||
    b.Star - a.Star ||
    b.Lev - a.Lev ||
    b.CP2 - a.CP2
  );
}
