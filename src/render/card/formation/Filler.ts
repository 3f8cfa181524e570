/** Finds the best heroes for a line-up. */

import { mainTimer } from '#engine';
import { CardJobDefine } from '#enmu/card';
import type { EntityCard } from '#logic/entity/EntityCard';
import { lineUps } from '#logic/entity/LineUps';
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

  /** Fighters who may stand together, the best first, but the leader before all others and a tank second. */
  fighters(): EntityCard[] {
    const ranked = this.ranked((hero) => !this.draft.isAssist(hero) && !hero.isTryUse);
    const able = this.draft.fitting(moveTo(0, ranked, (hero) => hero.isLeader()));
    const tank = able.find(({ job }) => job === CardJobDefine.CJ_RUNDUN);
    if (tank && this.prospectOf(tank).level >= this.prospectOf(able[0]!).level) {
      moveTo(1, able, (hero) => hero === tank);
    }
    return able;
  }

  /** Those who wait to help, the best first. */
  assists(): EntityCard[] {
    return this.ranked((hero) => this.draft.isAssist(hero));
  }

  private ranked(isMeant: (hero: EntityCard) => boolean): EntityCard[] {
    const heroes = this.editor.bench.heroes.filter(isMeant);
    return heroes.sort((one, other) => this.editor.sortByCon(one, other));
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

/** Brings somebody forward to a place, unless he stands there or before it. */
function moveTo(place: number, heroes: EntityCard[], isHe: (hero: EntityCard) => boolean) {
  const from = heroes.findIndex(isHe);
  if (from > place) heroes.splice(place, 0, ...heroes.splice(from, 1));
  return heroes;
}
