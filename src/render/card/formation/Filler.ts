/** Selects the best heroes for a line-up. */

import { mainTimer } from '#engine';
import { CardJobDefine } from '#enmu/card';
import type { EntityCard } from '#logic/entity/EntityCard';
import { lineUps } from '#logic/entity/LineUps';
import { EditorPart } from './EditorPart';

/** A hero's level and score once it is in the line-up. */
interface Prospect {
  level: number;
  score: number;
}

export class Filler extends EditorPart {
  /** Cache for the current frame. */
  private readonly prospects = new Map<EntityCard, Prospect>();
  private prospectsAt = -1;

  /**
   * Returns the best heroes that can fight together. The leader comes first, a tank second if its
   * level is high enough.
   */
  fighters(): EntityCard[] {
    const ranked = this.ranked((hero) => !this.draft.isAssist(hero) && !hero.isTryUse);
    const able = this.draft.fitting(moveTo(0, ranked, (hero) => hero.isLeader()));
    const tank = able.find(({ job }) => job === CardJobDefine.CJ_RUNDUN);
    if (tank && this.prospectOf(tank).level >= this.prospectOf(able[0]!).level) {
      moveTo(1, able, (hero) => hero === tank);
    }
    return able;
  }

  /**
   * Returns the assists, best first. What the player has invested in them counts more than their
   * power: the chance to appear, then a skill.
   */
  assists(): EntityCard[] {
    const ranked = this.ranked((hero) => this.draft.isAssist(hero));
    const chance = ({ assistLv }: EntityCard) => assistLv || 1;
    return ranked.sort(
      (one, other) => chance(other) - chance(one) || other.Assists.length - one.Assists.length,
    );
  }

  private ranked(isMeant: (hero: EntityCard) => boolean): EntityCard[] {
    const heroes = this.editor.bench.heroes.filter(isMeant);
    return heroes.sort((one, other) => this.editor.sortByCon(one, other));
  }

  /**
   * In a line-up, heroes of level 1 fight at the player's level. So this calculates the score as if
   * the hero were in it.
   */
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

/** Moves an element forward to an index, unless it is already there or before it. */
function moveTo(place: number, heroes: EntityCard[], matches: (hero: EntityCard) => boolean) {
  const from = heroes.findIndex(matches);
  if (from > place) heroes.splice(place, 0, ...heroes.splice(from, 1));
  return heroes;
}
