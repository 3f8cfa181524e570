/**
 * Stars beyond the tenth: heroes complete tasks one by one, and then face the thunder in a fight,
 * alone or with a friend. A victory brings the next star.
 */

import { CardFormatDefine } from '#enmu/card';
import { riseSkills, tasksDone, tasksOf } from '#logic/entity/rise';
import {
  costsOfTask,
  type StarCosts,
  type StarRule,
  SUPERB,
  starRule,
} from '#logic/entity/starRules';
import { GetLB } from '#logic/tables/CmnTable';
import { summed } from '#utils/pairs';
import { Deed, did } from '../deeds';
import { answeredBy, type Feature, ofPlayer, type Player, refuse } from '../feature';
import { take } from '../goods';
import { settles, startFight } from '../player/fights';
import { familyOf, type Hero, heroes, heroOf, starsOf, templateOf } from '../player/heroes';
import { placedIn } from '../player/lineUps';
import { checkGate, payStar } from '../starCosts';
import { servesAnother } from './deputies';

/** Result codes of a task. */
const DONE = 15;
const NO_SUCH_HERO = 1;
const CANNOT = 2;
const LACKS_ITEMS = 5;
const WRONG_ITEM = 8;
const NO_TASK = 12;
const DONE_BEFORE = 13;

/** Result codes of choosing a skill. */
const CHOSEN = 0;
const WRONG_TASK = 2;
const NOT_LEARNED = 3;
const HAS_IT = 4;
const NOT_TAUGHT = 7;

/** Result codes of the fight. */
const FIGHTS = 0;
const TOO_FEW_STARS = 1;
const HAS_TASKS_LEFT = 2;
const WRONG_LINE_UP = 3;
const STILL_FIGHTING = 4;
const NO_THUNDER = 5;
const NOBODY = 6;
const SERVES = 7;

const COMBAT_TYPE = 29;
const LINE_UP = CardFormatDefine.CardFormatDefine_TEMP_FEISHENG;
/** The hero and a friend. */
const MAX_FIGHTERS = 2;

/**
 * Each star of a family is rewarded once: heroes that were rolled back and rise again gain nothing
 * but the star.
 */
export const rewards = ofPlayer('riseRewards', {
  had: [] as number[],
  /** Whether stars are included that were reached before this was stored. */
  isComplete: false,
});

/** Heroes of older saves have been rewarded for the stars that they have. */
function completeRewards(player: Player) {
  const state = rewards(player);
  if (state.isComplete) return;
  const reached = heroes(player).all.flatMap((hero) =>
    GetLB('cards_cp')
      .whereNumbers({ sign: familyOf(hero) })
      .filter(({ star, riseRwd }) => riseRwd && star <= starsOf(hero))
      .map(({ id }) => id),
  );
  Object.assign(state, { had: [...new Set([...state.had, ...reached])], isComplete: true });
}

function ruleFor({ cardid }: Hero): StarRule {
  const rule = starRule(cardid);
  return rule?.task.length && rule.cardTpl.zizhi < SUPERB ? rule : refuse(CANNOT);
}

/** Takes the required number of items, which the player chooses from a pool. */
function payPool(player: Player, { pool }: StarCosts, items: readonly number[]) {
  if (!pool?.ids.length) return;
  if (items.length < pool.count) refuse(LACKS_ITEMS);
  if (items.length > pool.count || items.some((item) => !pool.ids.includes(item))) {
    refuse(WRONG_ITEM);
  }
  take(player, summed(items.map((item) => [item, 1])), LACKS_ITEMS);
}

function mayFight(player: Player, { cardonlyid }: Hero): boolean {
  const ids = placedIn(player, LINE_UP).map(({ hero }) => hero.cardonlyid);
  return ids.includes(cardonlyid) && ids.length <= MAX_FIGHTERS;
}

settles(COMBAT_TYPE, (player, { win, data: { id, template } }) => {
  const hero = heroOf(player, id);
  if (!win || !hero || hero.cardid !== template) return '';
  const { task: tasks, starTpl } = starRule(template)!;
  // The fight may be settled much later. The hero may have been rolled back since, and have reached
  // the same stars without the tasks.
  if (tasksDone(hero.task) < tasks.length) return '';
  hero.cardid = starTpl.newID;
  hero.task = 0;
  did(player, Deed.STAR_UP);
  did(player, Deed.GROWTH);
  const { had } = rewards(player);
  if (had.includes(hero.cardid)) return '';
  had.push(hero.cardid);
  return templateOf(hero).riseRwd;
});

export const feature: Feature = {
  login: completeRewards,

  requests: {
    '3.55': (player, { taskID, onlyID, ...given }) => {
      const hero = heroOf(player, onlyID) ?? refuse(NO_SUCH_HERO);
      const rule = ruleFor(hero);
      const place = rule.task.indexOf(taskID);
      const done = tasksDone(hero.task);
      if (place < 0 || place > done) refuse(NO_TASK);
      if (place < done) refuse(DONE_BEFORE);
      checkGate(player, rule.starTpl);
      const costs = costsOfTask(GetLB('gradestartask_cp').getDetail(taskID)!);
      const { Parm1OnlyId: copies, Parm2OnlyId: others, Parm2Item: items } = given;
      payStar(player, onlyID, costs, { copies, others, items });
      payPool(player, costs, given.Parm3Item);
      hero.task = (hero.task ?? 0) | (1 << place);
      did(player, Deed.GROWTH);
      return { code: DONE, parm1: hero.cardid };
    },

    '3.181': (player, { cardonlyid, taskid, immortskillid, immortskilllev }) => {
      const hero = heroOf(player, cardonlyid) ?? refuse(NO_SUCH_HERO);
      const skill = riseSkills(hero).find(({ id }) => id === immortskillid) ?? refuse(NOT_TAUGHT);
      if (taskid && !tasksOf(hero.cardid).some(({ id }) => id === taskid)) refuse(WRONG_TASK);
      if (!skill.isOpen) refuse(NOT_LEARNED);
      if (skill.level !== immortskilllev) refuse(NOT_TAUGHT);
      if (hero.immortskillid === skill.id && hero.immortskilllev! >= skill.level) refuse(HAS_IT);
      Object.assign(hero, { immortskillid, immortskilllev });
      return CHOSEN;
    },

    '7.22': answeredBy('7.23', 'thecode', (player, { cardonlyid }) => {
      const hero = heroOf(player, cardonlyid) ?? refuse(NOBODY);
      const { task: tasks } = starRule(hero.cardid) ?? refuse(TOO_FEW_STARS);
      if (!tasks.length) refuse(TOO_FEW_STARS);
      if (tasksDone(hero.task) < tasks.length) refuse(HAS_TASKS_LEFT);
      if (servesAnother(player, cardonlyid)) refuse(SERVES);
      if (!mayFight(player, hero)) refuse(WRONG_LINE_UP);
      startFight(player, templateOf(hero).riseIns || refuse(NO_THUNDER), {
        busy: STILL_FIGHTING,
        lineUp: LINE_UP,
        data: { id: cardonlyid, template: hero.cardid },
      });
      return { thecode: FIGHTS };
    }),
  },
};
