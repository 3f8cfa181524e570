/**
 * Heroes can be bound to forms of the beast. The beast levels up with fruit, and needs a higher
 * grade every ten levels.
 */

import { CompanionAct } from '#enmu/cmn/CompanionAct';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import {
  FORMS,
  gradeOf,
  isAtCap,
  lastLevel,
  priceOfGrade,
  priceOfLevel,
  refundOf,
} from '#logic/entity/beasts';
import type { pbOpGodMon } from '#netData';
import { type Player, refuse } from '../feature';
import { handOver, take } from '../goods';
import { type Hero, heroes, heroOf, starsOf } from '../player/heroes';
import { companion } from './companion';

/** Error codes, reported under "2.166". */
const ResultCode = {
  fewStars: 2,
  gradeTooExpensive: 3,
  levelTooExpensive: 4,
  gradeFirst: 5,
  noSuchForm: 6,
  isFree: 7,
  noSuchHero: 8,
  isBound: 9,
  isFirstLevel: 12,
  levelFirst: 13,
} as const;

const heroFor = (player: Player, id: number): Hero =>
  heroOf(player, id) ?? refuse(ResultCode.noSuchHero);

/** Binds all heroes of a resident to the first form, at the highest level of the grade. */
export function bindAll(resident: Player, grade: number) {
  const [form] = FORMS;
  const level = gradeOf(form!, grade)?.maxlev ?? 0;
  Object.assign(companion(resident), { grade, level });
  for (const hero of heroes(resident).all) hero.selgm = level && form;
}

/** All but the first two affect every bound hero. */
export const beastActions: Record<number, (player: Player, asked: pbOpGodMon) => void> = {
  [CompanionAct.BIND](player, { cardoid, parm1: form }) {
    const hero = heroFor(player, cardoid);
    const star = starsOf(hero);
    if (!FORMS.includes(form)) refuse(ResultCode.noSuchForm);
    if (star < GlobalID.getVal(GameValue.beastStars)) refuse(ResultCode.fewStars);
    if (hero.selgm === form) refuse(ResultCode.isBound);
    hero.selgm = form;
  },
  [CompanionAct.UNBIND](player, { cardoid }) {
    const hero = heroFor(player, cardoid);
    if (!hero.selgm) refuse(ResultCode.isFree);
    hero.selgm = 0;
  },
  [CompanionAct.RAISE_GRADE](player) {
    const beast = companion(player);
    const price = priceOfGrade(beast);
    if (!isAtCap(beast)) refuse(ResultCode.levelFirst);
    if (!price.length) refuse(ResultCode.gradeTooExpensive);
    take(player, price, ResultCode.gradeTooExpensive);
    beast.grade++;
  },
  [CompanionAct.RAISE_LEVEL](player) {
    const beast = companion(player);
    if (beast.level >= lastLevel()) refuse(ResultCode.levelTooExpensive);
    if (isAtCap(beast)) refuse(ResultCode.gradeFirst);
    take(player, priceOfLevel(beast), ResultCode.levelTooExpensive);
    beast.level++;
  },
  [CompanionAct.BEGIN_ANEW](player) {
    const beast = companion(player);
    if (beast.level <= 1) refuse(ResultCode.isFirstLevel);
    handOver(player, refundOf(beast));
    Object.assign(beast, { level: 1, grade: 1 });
  },
};
