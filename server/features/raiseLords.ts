/** Lords: awakening, raising and teaching them, and choosing the order in which they cast. */

import { FunctionID } from '#enmu/FunctionID';
import {
  AWAKE,
  choicesAt,
  isAwake,
  LORDS,
  lordAt,
  lordLevel,
  skillsOf,
  tasksOf,
} from '#logic/entity/lords';
import { GetLB } from '#logic/tables/CmnTable';
import { role } from '../core/accounts';
import { answeredBy, type Feature, type Player, refuse } from '../feature';
import { give, reward, take } from '../goods';
import { useArray } from '../player/lineUps';
import { type Lord, lordOf, lords } from '../player/lords';
import { isOpen } from '../player/role';
import { everReached } from './achievements';

/** Result codes of awakening and teaching. */
const ResultCode = {
  done: 0,
  noLord: 1,
  isFirst: 2,
  noTask: 3,
  isUnfinished: 4,
  isLocked: 5,
  wrong: 6,
  noSkill: 7,
  lacksSkillBefore: 8,
  isUnlearned: 9,
  isLearned: 11,
  lacksItems: 12,
} as const;
/** Awakening: the task's reward was claimed. */
const CLAIMED = 11;
const Teach = { learn: 1, reset: 2, select: 3 } as const;
/**
 * `paid` and `risen` are the two successful results of a payment, the others are refusals.
 */
const LevelCode = { paid: 0, lacks: 1, cannot: 2, isHighest: 3, risen: 5 } as const;
const GradeCode = {
  done: 0,
  lowLevel: 2,
  wrongChoice: 3,
  isHighest: 4,
  noLord: 5,
  asleep: 6,
} as const;
const OrderCode = { done: 0, noLord: 1, wrong: 2 } as const;
const ArrayCode = { isClosed: 12, notOpen: 14, asleep: 16, isSame: 17, given: 18 } as const;
const USE_ARRAY = 2;

/** All tasks but the last, so that testers can awaken the fourth lord with one tap. */
const NEARLY_AWAKE = 7;
const TESTERS_GOODS = '8_2000000|480003_60';

// ---- awakening -------------------------------------------------------------------------------

function finishTask(player: Player, id: number, place: number): number {
  if (!isOpen(player, FunctionID.FID_Lord)) refuse(ResultCode.isLocked);
  const lord = lordOf(player, id) ?? refuse(ResultCode.noLord);
  // Lords awaken in the order of `LORDS`. The first one has no predecessor, so 0 is looked up
  // instead, and the check is skipped if that finds no lord.
  const before = lordOf(player, LORDS[LORDS.indexOf(id) - 1] ?? 0);
  if (before && !isAwake(before)) refuse(ResultCode.isFirst);
  const task = tasksOf(id)[place] ?? refuse(ResultCode.noTask);
  // Each task has one bit in `lord.task`. With tasks 0 and 1 claimed the value is 3; place 2 has
  // bit 4, which isn't set yet, so claiming it makes the value 7.
  if (lord.task & (1 << place)) refuse(CLAIMED);
  if (!everReached(player, task)) refuse(ResultCode.isUnfinished);
  lord.task |= 1 << place;
  // Has to come after the bit is set, since the last task is what completes the awakening.
  if (isAwake(lord)) awaken(lord);
  reward(player, GetLB('chengjiu_cp').getDetail(task)!.rwd);
  return lord.task;
}

/** Awakened lords know their first skill. */
function awaken(lord: Lord) {
  // Set outright, because testers and residents get here without having claimed all tasks.
  lord.task = AWAKE;
  // `learn` doesn't look for duplicates, so the lord must not know these skills yet. `forget`
  // clears the list before it calls this.
  for (const { baseskill, skillid } of skillsOf(lord.index)) if (baseskill) learn(lord, skillid);
}

// ---- skills -------------------------------------------------------------------------------------

/** New skills take the next free place in the order. */
function learn(lord: Lord, skill: number) {
  lord.skills.push(skill);
  // The first skill learned becomes the selected one; 0 means that none is selected.
  lord.selected ||= skill;
  const free = lord.order.indexOf(0);
  // An order of [5, 0, 0, 0] becomes [5, 9, 0, 0] when skill 9 is learned. If no place is free,
  // the skill is still known but has to be put into the order by the player.
  if (free >= 0) lord.order[free] = skill;
}

function teach(player: Player, lord: Lord, skill: number, level: number) {
  const all = skillsOf(lord.index);
  const node = all.find(({ skillid, skilllev }) => skillid === skill && skilllev === level);
  if (!node) return refuse(ResultCode.noSkill);
  if (lord.skills.includes(skill)) refuse(ResultCode.isLearned);
  if (node.beforeskill && !lord.skills.includes(node.beforeskill))
    refuse(ResultCode.lacksSkillBefore);
  // First skills cost nothing here, and `forget` leaves them out of the refund for the same
  // reason. Payment comes before learning, so a lord learns nothing if items are lacking.
  if (!node.baseskill) take(player, node.cost, ResultCode.lacksItems);
  learn(lord, skill);
}

/** Makes a lord forget all skills but the first, and refunds them. */
function forget(player: Player, lord: Lord) {
  // Must run before the reset below, which clears the list that shows what was paid for.
  for (const { baseskill, skillid, cost } of skillsOf(lord.index)) {
    if (!baseskill && lord.skills.includes(skillid)) give(player, cost);
  }
  // `selected` has to be 0 again, or `learn` would keep a skill that the lord has just forgotten.
  Object.assign(lord, { skills: [], order: [0, 0, 0, 0], selected: 0 });
  awaken(lord);
}

/** Sets the order. Requests contain ids of `chooseskill_cp`, which are resolved to skills here. */
function arrange(lord: Lord, ids: readonly number[]) {
  // An id of 0 is an empty place and stays 0. Ids that are unknown or belong to another lord are
  // refused.
  const order = ids.map((id) => {
    const row = id ? GetLB('chooseskill_cp').find(id) : undefined;
    return row?.relicID === lord.index ? row.skillInfo[0]! : id ? refuse(OrderCode.wrong) : 0;
  });
  const skills = order.filter((skill) => skill);
  const isKnown = skills.every((skill) => lord.skills.includes(skill));
  const isWhole = order.length === lord.order.length && skills.length > 0;
  // The order needs as many places as before, at least one skill, only learned skills and none
  // twice: [7, 7, 0, 0] has two skills but a set of one, so it is refused.
  if (!isWhole || !isKnown || new Set(skills).size < skills.length) refuse(OrderCode.wrong);
  lord.order = order;
}

/** The lord that a resident fights with, awakened with the first skills if necessary. */
export function lordFor(resident: Player): number {
  const id = LORDS[role(resident).sex ? 0 : 1]!;
  const lord = lordOf(resident, id)!;
  if (isAwake(lord)) return id;
  awaken(lord);
  // Takes no more rows than the order has places. First skills among them are skipped, as `awaken`
  // has just taught them.
  for (const { skillid, baseskill } of skillsOf(id).slice(0, lord.order.length)) {
    if (!baseskill) learn(lord, skillid);
  }
  return id;
}

// ---- levels and grades --------------------------------------------------------------------------

/** Ten payments raise the level by one. */
function pay(player: Player, lord: Lord): number {
  // No lord can gain levels until all of them are awake.
  if (!lords(player).all.every(isAwake)) refuse(LevelCode.cannot);
  const level = lordLevel(lord.index, lord.lev);
  if (!level?.cost || !lordLevel(lord.index, lord.lev + 1)) return refuse(LevelCode.isHighest);
  // The grade limits the level. At `maxLev` payments stop until `raise` has lifted the grade,
  // which in turn demands exactly that level.
  if (lord.lev >= lordAt(lord.index, lord.gradelev)!.maxLev) refuse(LevelCode.cannot);
  take(player, level.costres, LevelCode.lacks);
  take(player, level.costitem, LevelCode.lacks);
  lord.exp += Number(level.getexp);
  const hasRisen = lord.exp >= level.cost;
  // Experience starts again at 0, and any surplus is dropped. If a level costs 100 and each
  // payment yields 10, the tenth payment raises the level.
  if (hasRisen) Object.assign(lord, { lev: lord.lev + 1, exp: 0 });
  return hasRisen ? LevelCode.risen : LevelCode.paid;
}

function raise(lord: Lord, choice: number) {
  if (!isAwake(lord)) refuse(GradeCode.asleep);
  const grade = lord.gradelev + 1;
  if (!lordAt(lord.index, grade)) refuse(GradeCode.isHighest);
  if (lord.lev < lordAt(lord.index, lord.gradelev)!.maxLev) refuse(GradeCode.lowLevel);
  const choices = choicesAt(lord.index, grade);
  // Some grades come without a choice; the client's `choice` is then ignored.
  if (choices.length) {
    const chosen = choices.find(({ id }) => id === choice) ?? refuse(GradeCode.wrongChoice);
    lord.chosen.push(chosen.id);
    // Fills up with zeros so that the index exists before its bit is set. With `opened` at [1],
    // `gradeIndex` 2 and `pos` 1, the list grows to [1, 0, 0] and ends as [1, 0, 2].
    while (lord.opened.length <= chosen.gradeIndex) lord.opened.push(0);
    lord.opened[chosen.gradeIndex]! |= 1 << chosen.pos;
  }
  lord.gradelev = grade;
}

export const feature: Feature = {
  newTester(player) {
    const { all } = lords(player);
    // Leaves out the last lord, who gets all task bits but one, so that claiming the remaining
    // task still runs the normal awakening.
    for (const lord of all.slice(0, -1)) awaken(lord);
    all.at(-1)!.task = NEARLY_AWAKE;
    give(player, TESTERS_GOODS);
  },

  requests: {
    '3.50': answeredBy(
      '3.51',
      (thecode, { index }) => ({ thecode, index }),
      (player, { index, taskindex }) => ({
        thecode: ResultCode.done,
        index,
        task: finishTask(player, index, taskindex),
      }),
    ),

    '2.132'(player, { lordindex }) {
      return pay(player, lordOf(player, lordindex) ?? refuse(LevelCode.cannot));
    },

    '2.129': (player, { godweaponindex, techid }) => {
      raise(lordOf(player, godweaponindex) ?? refuse(GradeCode.noLord), techid);
      return GradeCode.done;
    },

    '3.52': answeredBy(
      '3.53',
      (code, { opttype }) => ({ code, opttype }),
      (player, { opttype, lordindex, param1: skill, param2: level }) => {
        const lord = lordOf(player, lordindex);
        // Also covers a lord that wasn't found, which the `lord!` in the branches below relies on.
        if (!isAwake(lord)) return refuse(ResultCode.noLord);
        if (opttype === Teach.learn) teach(player, lord!, skill, level);
        else if (opttype === Teach.reset) forget(player, lord!);
        else if (opttype !== Teach.select) refuse(ResultCode.wrong);
        else if (!lord!.skills.includes(skill)) refuse(ResultCode.isUnlearned);
        else lord!.selected = skill;
        return { opttype, code: ResultCode.done };
      },
    ),

    '3.54': (player, { godindex, tecid }) => {
      arrange(lordOf(player, godindex) ?? refuse(OrderCode.noLord), tecid);
      return OrderCode.done;
    },

    /** Arrays come with the lords and grow with them: players only assign them. */
    '2.81': answeredBy(
      '2.82',
      (thecode, { querytype, parm1 }) => ({ thecode, querytype, parm1 }),
      (player, { querytype, parm1: array, parm2: id }) => {
        if (querytype !== USE_ARRAY) refuse(ArrayCode.notOpen);
        const lord = lordOf(player, id);
        if (!lord || !isAwake(lord)) return refuse(ArrayCode.asleep);
        // Array n belongs to the nth lord, so array 3 needs `all[2]` awake. Array 0 belongs to
        // none and skips this check.
        if (array && !isAwake(lords(player).all[array - 1])) refuse(ArrayCode.isClosed);
        if (lord.array === array) refuse(ArrayCode.isSame);
        lord.array = array;
        useArray(player, id, array);
        return { thecode: ArrayCode.given, querytype, parm1: array };
      },
    ),
  },
};
