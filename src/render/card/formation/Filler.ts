/** Finds the best heroes for a line-up. */

import { ifThere } from '#classes';
import { mainTimer } from '#engine';
import { CardJobDefine } from '#enmu/card';
import { FunctionID } from '#enmu/FunctionID';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityCard } from '#logic/entity/EntityCard';
import { lineUps } from '#logic/entity/LineUps';
import { heroPanel } from '../../runtime/runtime/CardGrid';
import { MOST_HEROES } from './Draft';
import { EditorPart } from './EditorPart';

/** What a hero would be in the line-up. */
interface Prospect {
  level: number;
  score: number;
}

export class Filler extends EditorPart {
  /** They hold for one frame. */
  private readonly prospects = new Map<EntityCard, Prospect>();
  private prospectsAt = -1;

  /** Up to five fighters of different families, the leader first and a tank second. */
  fighters(): EntityCard[] {
    const kept: EntityCard[] = [];
    for (const hero of this.editor.bench.heroes) if (this.isFit(hero, kept)) kept.push(hero);
    kept.sort((one, other) => this.editor.sortByCon(one, other));
    const sorted = moveTo(0, kept, (hero) => hero.isLeader());
    const tank = sorted.find(({ job }) => job === CardJobDefine.CJ_RUNDUN);
    if (tank && this.prospectOf(tank).level >= this.prospectOf(sorted[0]!).level) {
      moveTo(1, sorted, (hero) => hero === tank);
    }
    return oneOfEach(sorted).slice(0, MOST_HEROES);
  }

  /** Those who wait to help, the best first. */
  assists(): EntityCard[] {
    const { editor, draft } = this;
    const fit = editor.bench.heroes.filter(
      (hero) => draft.isAssist(hero) && editor.canAdd2Candi(hero),
    );
    return fit.sort((one, other) => editor.sortByCon(one, other));
  }

  private isFit(hero: EntityCard, kept: readonly EntityCard[]): boolean {
    const isLent = hero.isTryUse || !!hero.TryUseLb;
    return (
      !this.draft.isAssist(hero) &&
      !isLent &&
      !isLinked(kept, hero) &&
      !hasStandIn(kept, hero) &&
      this.editor.canAdd2Candi(hero) &&
      !sitsInGloryHall(hero) &&
      !CardUtils.checkGray(hero)
    );
  }

  /** A hero of level 1 fights with the player's level: this looks at him as if he stood there. */
  prospectOf(hero: EntityCard): Prospect {
    if (this.prospectsAt !== mainTimer.frame) this.prospects.clear();
    this.prospectsAt = mainTimer.frame;
    const known = this.prospects.get(hero);
    if (known) return known;
    const { chosen } = lineUps;
    lineUps.chosen = [hero.OId];
    const prospect = { level: hero.Lev, score: this.editor.GetZFScore(hero) };
    lineUps.chosen = chosen;
    this.prospects.set(hero, prospect);
    return prospect;
  }
}

/** Whether a hero is linked to one of those who were chosen: two linked ones don't stand together. */
export function isLinked(chosen: readonly EntityCard[], { OId, link }: EntityCard): boolean {
  return chosen.some((other) => (!!link && other.OId === link) || (!!OId && other.link === OId));
}

/** Whether a hero is lent to the player in place of one of those who were chosen, or the reverse. */
export function hasStandIn(chosen: readonly EntityCard[], { OId }: EntityCard): boolean {
  const panel = heroPanel();
  const same = [panel?._tryUseObj?.[OId], panel?._tryUseObj2?.[OId]].filter(Boolean).map(Number);
  return chosen.some((other) => same.includes(other.OId));
}

function sitsInGloryHall(hero: EntityCard): boolean {
  if (hero.isLeader() || !GlobalRef.s_FOpen.FunOK(FunctionID.FID_FengShen)) return false;
  return !!ifThere(GlobalRef.s_fengshen)?.getIDs(hero.FakeCamp)?.includes(hero.OId);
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
