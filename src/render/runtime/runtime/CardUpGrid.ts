/** A hero who could gain a star, with the number of required heroes that the player has. */

import { CardCampType, CardJobDefine } from '#enmu/card';
import type { StarRecipe } from '#logic/entity/CardData';
import { CardUtils } from '#logic/entity/CardUtils';
import { GetLB } from '#logic/tables/CmnTable';
import { summed } from '#utils/pairs';
import { CardGrid, heroPanel, type ShownHero } from './CardGrid';

const JOB_Y = 32;

export class CardUpGrid extends CardGrid {
  protected override parts(hero: ShownHero) {
    const parts = super.parts(hero);
    const { starTpl } = hero.Data;
    if (!starTpl) return parts;
    const { have, needed } = starTpl.progress ?? count(starTpl);
    const skin = CardJobDefine.pictureOf(hero.job);
    return {
      ...parts,
      job: { y: JOB_Y, skin },
      prog: needed ? have / needed : 0,
      num: `${have}/${needed}`,
      tip1: { visible: !!needed && have === needed },
      link: { visible: !!heroPanel()?._tryUseObj?.[hero.OId] },
    };
  }
}

/** Counts each hero only once, even if it fits several parts of the recipe. */
function count({ cost, camp: anyOf }: StarRecipe): { have: number; needed: number } {
  const named = summed(cost.map(({ id, count }) => [id, count]));

  let have = 0;
  let needed = 0;
  /** Owned heroes required by name, by camp and star. */
  const used = new Map<string, number>();
  for (const [id, count] of named) {
    const usable = Math.min(CardUtils.getNumByCardClear(id), count);
    const { camp, star } = GetLB('cards_cp').getDetail(id)!;
    const key = `${camp}_${star}`;
    used.set(key, (used.get(key) ?? 0) + usable);
    needed += count;
    have += usable;
  }
  for (const { camp, star, count } of anyOf) {
    const isAny = camp === CardCampType.Camp_Null;
    const pool = isAny
      ? CardUtils.getNumByCamp(star) + CardUtils.getCommonNum(star)
      : CardUtils.getNumByCamp(star, camp) + CardUtils.getCommonNum(star, camp);
    const taken = isAny ? have : (used.get(`${camp}_${star}`) ?? 0);
    needed += count;
    have += Math.max(0, Math.min(count, pool - taken));
  }
  return { have: Math.min(have, needed), needed };
}
