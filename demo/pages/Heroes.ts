/**
 * All cells that display heroes: a list of 500, with markers, in a line-up, as goals; and skills.
 */

import { CardUtils } from '#logic/entity/CardUtils';
import { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { view } from '#views';

export class Heroes extends view('demo/heroes') {
  override created() {
    super.created();
    const heroes = [...EntityCardMgr.getMe().Cards];
    for (const { OId } of heroes.slice(0, 3)) CardUtils.setTip(OId, true);
    this.labCount.text = `${heroes.length} 名伙伴`;
    this.listHero.array = heroes;
    this.listMarked.array = heroes.slice(40, 80);
    this.listFormat.array = heroes.slice(90, 110).map(wounded);
    this.listUp.array = [100106, 100206, 100306].map(goal);
    this.listSkill.array = heroes[0]!.showSkills;
    this.starBig.Star = 8;
    this.starSmall.Star = 15;
  }
}

function wounded(hero: EntityCard, at: number): EntityCard {
  if (at) hero.ext = { hpnow: 100 - at * 12, hpMax: 100 };
  return hero;
}

/** A hero whose next star needs two copies and three others of his camp. */
function goal(id: number): EntityCard {
  const hero = new EntityCard({ cardid: id, lev: 0 });
  hero.Data.starTpl = {
    cost: [{ id: id - 1, count: 2 }],
    camp: [{ camp: hero.Camp, star: hero.Star - 1, count: 3 }],
  };
  return hero;
}
