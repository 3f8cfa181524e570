/** Finds the best heroes for a line-up, and puts them there. */

import { built } from '#classes';
import { mainTimer } from '#engine';
import { CardJobDefine } from '#enmu/card';
import { FunctionID } from '#enmu/FunctionID';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityCard } from '#logic/entity/EntityCard';
import { heroPanel } from '../../runtime/runtime/CardGrid';
import { LineUpBoard } from './LineUpBoard';
import { LineUps } from './LineUps';

/** What a hero would be in the line-up. */
interface Prospect {
  level: number;
  score: number;
}

export abstract class LineUpFiller extends LineUpBoard {
  /** They hold for one frame. */
  private readonly prospects = new Map<EntityCard, Prospect>();
  private prospectsAt = -1;

  /** The heroes to choose from, as the player has them before him. */
  protected abstract get candidates(): readonly EntityCard[];

  /** Clears all places and fills them anew; then the slots of assists, and that of the lord. */
  AutoSet() {
    const fighters = this.GetSorted();
    const assists = this.GetSortedAs();
    this.clear();
    this.fill(fighters, LineUpBoard.s_MaxCards);
    this.fill(assists, this.AssistMax);
    this.chooseLord();
  }

  private clear() {
    for (const id of [...this.SaveFormations, ...this.SaveAssistHero]) {
      const hero = this.getCard(id);
      if (hero) this.Del(hero);
    }
  }

  private fill(heroes: readonly EntityCard[], most: number) {
    let left = most;
    for (const hero of heroes) {
      if (left && this.canAdd2Formamtion(hero) && this.Add(hero)) left--;
    }
  }

  protected chooseLord() {
    const lords = built(GlobalRef.s_Lord);
    if (this.uiView!.zhugongcao.visible && !this.Relic1 && lords?.GetLockedCnt() > 0) {
      this.SetLord(this._type, lords.getGotLord());
    }
  }

  // ---- who is best ---------------------------------------------------------------------------------

  /** Up to five fighters of different families, the leader first and a tank second. */
  GetSorted(): EntityCard[] {
    const kept: EntityCard[] = [];
    for (const hero of this.candidates) if (this.isFit(hero, kept)) kept.push(hero);
    kept.sort((one, other) => this.sortByCon(one, other));
    const sorted = moveTo(0, kept, (hero) => hero.isLeader());
    const tank = this.filterJob(sorted, CardJobDefine.CJ_RUNDUN)[0];
    if (tank && this.prospectOf(tank).level >= this.prospectOf(sorted[0]!).level) {
      moveTo(1, sorted, (hero) => hero === tank);
    }
    return oneOfEach(sorted).slice(0, LineUpBoard.s_MaxCards);
  }

  private isFit(hero: EntityCard, kept: readonly EntityCard[]): boolean {
    const isLent = hero.isTryUse || !!hero.TryUseLb;
    return (
      !this.isAssist(hero) &&
      !isLent &&
      !this.ChkLink(kept, hero) &&
      !this.checkTryUse(kept, hero) &&
      this.canAdd2Candi(hero) &&
      !this.sitsInGloryHall(hero)
    );
  }

  private sitsInGloryHall(hero: EntityCard): boolean {
    if (hero.isLeader() || !GlobalRef.s_FOpen.FunOK(FunctionID.FID_FengShen)) return false;
    return !!built(GlobalRef.s_fengshen)?.getIDs(hero.FakeCamp)?.includes(hero.OId);
  }

  /** Those who wait to help, the best first. */
  GetSortedAs(): EntityCard[] {
    const fit = this.candidates.filter((hero) => this.isAssist(hero) && this.canAdd2Candi(hero));
    return fit.sort((one, other) => this.sortByCon(one, other));
  }

  /** Whether a hero comes into question when places are filled. */
  canAdd2Candi(_hero: EntityCard): boolean {
    return true;
  }

  /** Orders heroes by what they would be worth here, the best first. */
  sortByCon(one: EntityCard, other: EntityCard): number {
    return this.prospectOf(other).score - this.prospectOf(one).score;
  }

  filterJob(heroes: readonly EntityCard[], job: number): EntityCard[] {
    return heroes.filter((hero) => hero.job === job);
  }

  /** Whether a hero is linked to one of those who were chosen: two linked ones don't stand together. */
  ChkLink(chosen: readonly EntityCard[], { OId, link }: EntityCard): boolean {
    return chosen.some((other) => (!!link && other.OId === link) || (!!OId && other.link === OId));
  }

  /** Whether a hero is lent to the player in place of one of those who were chosen, or the reverse. */
  checkTryUse(chosen: readonly EntityCard[], { OId }: EntityCard): boolean {
    const panel = heroPanel();
    const same = [panel?._tryUseObj?.[OId], panel?._tryUseObj2?.[OId]].filter(Boolean).map(Number);
    return chosen.some((other) => same.includes(other.OId));
  }

  // ---- what a hero is worth ------------------------------------------------------------------------

  /** A hero of level 1 fights with the player's level: this looks at him as if he stood there. */
  private prospectOf(hero: EntityCard): Prospect {
    if (this.prospectsAt !== mainTimer.frame) this.prospects.clear();
    this.prospectsAt = mainTimer.frame;
    const known = this.prospects.get(hero);
    if (known) return known;
    const selected = LineUps.m_selectedCardsId;
    LineUps.m_selectedCardsId = [hero.OId];
    const prospect = { level: hero.Lev, score: this.GetZFScore(hero) };
    LineUps.m_selectedCardsId = selected;
    this.prospects.set(hero, prospect);
    return prospect;
  }
}

/** Brings somebody forward to a place, unless he stands there or before it. */
function moveTo(place: number, heroes: EntityCard[], isHe: (hero: EntityCard) => boolean) {
  const from = heroes.findIndex(isHe);
  if (from > place) heroes.splice(place, 0, ...heroes.splice(from, 1));
  return heroes;
}

/** The first hero of each family. */
function oneOfEach(heroes: readonly EntityCard[]): EntityCard[] {
  return heroes.filter(
    ({ Sign }, place) => heroes.findIndex((hero) => hero.Sign === Sign) === place,
  );
}
