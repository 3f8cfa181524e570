/** The heroes to choose from, below the places. */

import { ifThere } from '#classes';
import { handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { MIN_STARS } from '#logic/entity/joining';
import { LT } from '#utils/StrUtils';
import { EditorPart } from './EditorPart';

/** Whoever has more to choose from needs no word on the others, who would lie below it. */
const FEW = 10;
const FEW_STARS = 210024;

export class Bench extends EditorPart {
  build() {
    const { campSelectBox, listCard } = this.view;
    campSelectBox.setCallBack(listCard, handler(this.editor, this.editor.DrawBag));
  }

  /** Those who are shown now. */
  get heroes(): readonly EntityCard[] {
    return this.view.listCard.array;
  }

  private get known(): readonly EntityCard[] {
    const lent: readonly EntityCard[] = ifThere(GlobalRef.s_CardBagMgr)?.FreeCards ?? [];
    return this.editor.m_CardCondVec ?? [...EntityCardMgr.getMe().Cards, ...lent];
  }

  /** Works out the scores by which they are sorted, hero by hero, and draws the first ones. */
  *prepare() {
    for (const hero of this.known) yield hero.CP2;
    yield* this.view.listCard.makeAhead(this.known.filter(mayFight).sort(byRank));
  }

  draw() {
    const all = [...new Set(this.known)].filter((hero) => this.view.campSelectBox.fits(hero));
    const shown = all.filter(mayFight);
    this.view.listCard.array = shown.sort(byRank);
    this.tellOfOthers(all.length - shown.length);
  }

  /** Shows on each whether he stands or can't. */
  drawMarks() {
    this.view.listCard.refresh();
  }

  /** Newcomers wonder where their other heroes are. */
  private tellOfOthers(many: number) {
    const { boxFewStars, labFewStars } = this.view;
    boxFewStars.visible = many > 0 && this.heroes.length <= FEW;
    labFewStars.text = LT(FEW_STARS, [many]);
  }
}

const mayFight = (hero: EntityCard) => hero.Star >= MIN_STARS || hero.isLeader();

/** The leader first; those who sit in the glory hall last; the others by stars, level and score. */
function byRank(one: EntityCard, other: EntityCard): number {
  return (
    Number(other.isLeader()) - Number(one.isLeader()) ||
    Number(!!one.glory?.itemid) - Number(!!other.glory?.itemid) ||
    other.Star - one.Star ||
    other.Lev - one.Lev ||
    other.CP2 - one.CP2
  );
}
