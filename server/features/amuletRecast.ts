/**
 * Recasting amulets at the altar, which rerolls their attributes and skills. The result is stored
 * beside the current ones until the player keeps it.
 */

import { isDeepStrictEqual } from 'node:util';
import {
  type AmuletRow,
  amuletRow,
  choicesOf,
  FREE_CHOICE,
  PLACES,
  pairIn,
  Recast,
  skillLevels,
} from '#logic/entity/amulets';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbAmulet, pbAmuletAttr, pbQueryReburnAmulet } from '#netData';
import type { Goods } from '#utils/pairs';
import { type Player, refuse } from '../feature';
import { take } from '../goods';
import { amulets, rollAttrs, rollSkills } from './amuletBag';

/** Error codes. */
const TOO_EXPENSIVE = 3;
const LACKS_MATERIAL = 4;
const NOTHING_TO_KEEP = 5;
const NO_LUCK_HERE = 6;
const LACKS_LUCK = 7;
const NOT_CHOSEN = 8;
const CHOSEN_TWICE = 9;
const WRONG_WAY = 10;
const WRONG_ATTRIBUTE = 11;
const LACKS_CHOICE = 12;
const NO_SKILL_CHOSEN = 13;

const MAX_ATTEMPTS = 9;

type Part = keyof pbAmuletAttr;

/**
 * Parts that each way of keeping moves from the waiting set to the used one. Any other type is
 * treated as a recast and has to be paid.
 */
const keeps: Record<number, readonly Part[]> = {
  [Recast.keepAll]: ['attrs', 'skills'],
  [Recast.keepAttrs]: ['attrs'],
  [Recast.keepSkills]: ['skills'],
  [Recast.keepRefined]: ['attrsPlus'],
};
const chosen: readonly number[] = [Recast.chosenAttrs, Recast.chosenSkills, Recast.chosenRefined];
/**
 * Paid with the skill prices, the full recast included; the other types use the attribute prices.
 */
const ofSkills: readonly number[] = [Recast.all, Recast.skills, Recast.chosenSkills];

/**
 * `dattrs[0]` is the set in use and `dattrs[1]` the waiting one. Payment comes before `resultOf`
 * checks the type and the choices, so a refusal there has to undo the payment too; the tests
 * expect refused requests to cost nothing.
 */
export function recast(player: Player, amulet: pbAmulet, query: pbQueryReburnAmulet) {
  const row = amuletRow(amulet.baseid)!;
  if (row.isExp) refuse(WRONG_WAY);
  const parts = keeps[query.optype];
  if (parts) {
    keep(amulet, parts);
    return {};
  }
  pay(player, row, query);
  const isAll = query.optype === Recast.all;
  const count = isAll ? countRecast(player, row) : 0;
  // A count of 0 means that this full recast has just reached the guaranteed luck.
  const isLucky = query.usesuperitem || (isAll && !count);
  const nothing: pbAmuletAttr = { attrs: [], skills: [], attrsPlus: [] };
  const [used, waiting = nothing] = amulet.dattrs;
  const result = rollDifferent(() => resultOf(row, query, isLucky), used);
  // Merged, so that recasting the attributes doesn't discard skills that are still waiting.
  amulet.dattrs = [used, { ...waiting, ...result }];
  return isAll ? { refreshtype: row.quality, refreshtime: count } : {};
}

/** Rerolls a few times if the result equals the current attributes and skills. */
function rollDifferent(
  roll: () => Partial<pbAmuletAttr>,
  used: pbAmuletAttr,
): Partial<pbAmuletAttr> {
  let result = roll();
  // The result is laid over the used set, so only the rerolled parts are compared. A chosen result
  // comes out the same each time; if it equals the current one, the limit ends the loop.
  for (
    let tries = 0;
    tries < MAX_ATTEMPTS && isDeepStrictEqual({ ...used, ...result }, used);
    tries++
  ) {
    result = roll();
  }
  return result;
}

function keep(amulet: pbAmulet, parts: readonly Part[]) {
  const [used, waiting] = amulet.dattrs;
  // Parts without a result are skipped: keeping all after a recast of attributes leaves the used
  // skills as they are.
  const kept = parts.filter((part) => waiting?.[part].length);
  if (!kept.length) refuse(NOTHING_TO_KEEP);
  const taken = Object.fromEntries(kept.map((part) => [part, waiting[part]]));
  // Emptied, so that the same result can't be kept twice.
  const left = Object.fromEntries(kept.map((part) => [part, []]));
  amulet.dattrs = [
    { ...used, ...taken },
    { ...waiting, ...left },
  ];
}

function pay(player: Player, row: AmuletRow, { optype, usesuperitem }: pbQueryReburnAmulet) {
  const isSkills = ofSkills.includes(optype);
  const price = (cell: string[]): Goods => [pairIn(cell) ?? refuse(WRONG_WAY)];
  take(player, price(isSkills ? row.itemCost : row.attrItemCost), LACKS_MATERIAL);
  take(player, price(isSkills ? row.srcCost : row.attrSrcCost), TOO_EXPENSIVE);
  if (chosen.includes(optype)) take(player, [[FREE_CHOICE, 1]], LACKS_CHOICE);
  if (!usesuperitem) return;
  // The lucky item works only for a recast of skills alone.
  if (optype !== Recast.skills) refuse(NO_LUCK_HERE);
  take(player, [pairIn(row.superitem) ?? refuse(NO_LUCK_HERE)], LACKS_LUCK);
}

/**
 * Counts recasts without luck. After a fixed number luck is guaranteed, and the count restarts at
 * 0.
 */
function countRecast(player: Player, { quality, superCnt }: AmuletRow): number {
  const { recasts } = amulets(player);
  const count = (recasts[quality] ?? 0) + 1;
  // With a superCnt of 10 the stored count runs from 1 to 9, and the tenth recast stores 0, which
  // makes it lucky. With 0 the count just grows. All the player's amulets of one quality share it.
  recasts[quality] = superCnt && count >= superCnt ? 0 : count;
  return recasts[quality];
}

function resultOf(
  row: AmuletRow,
  { optype, customAttrIndex }: pbQueryReburnAmulet,
  isLucky: boolean,
): Partial<pbAmuletAttr> {
  const isBroken = !!row.broke;
  // A row without `broke` allows only the full recast, and a row with it only the other types.
  if (isBroken === (optype === Recast.all)) refuse(WRONG_WAY);
  switch (optype) {
    case Recast.all:
      return { attrs: rollAttrs(row), skills: rollSkills(row, isLucky) };
    case Recast.attrs:
      return { attrs: rollAttrs(row) };
    case Recast.skills:
      return { skills: rollSkills(row, isLucky) };
    case Recast.refined:
      return { attrsPlus: rollAttrs(row, PLACES) };
    case Recast.chosenAttrs:
      return { attrs: chosenAttrs(row, customAttrIndex) };
    case Recast.chosenRefined:
      return { attrsPlus: chosenAttrs(row, customAttrIndex, PLACES) };
    case Recast.chosenSkills:
      return { skills: chosenSkills(row, customAttrIndex) };
    default:
      return refuse(WRONG_WAY);
  }
}

function chosenAttrs(row: AmuletRow, types: readonly number[], first = 0) {
  if (new Set(types).size < types.length) refuse(CHOSEN_TWICE);
  return choicesOf(row, first).map((choices, place) => {
    // Each entry belongs to the place with the same index, which must offer that type: 4, 2, 3 is
    // refused if the first place has no 4. A missing entry or a 0 counts as not chosen.
    const type = types[place] || refuse(NOT_CHOSEN);
    const { value } = choices.find((one) => one.type === type) ?? refuse(WRONG_ATTRIBUTE);
    return { attrtype: type, attrvalue: value };
  });
}

/** `rows` are the ids of skill rows. */
function chosenSkills(row: AmuletRow, rows: readonly number[]) {
  if (new Set(rows).size < rows.length) refuse(CHOSEN_TWICE);
  return skillLevels(row).map((itemcount, at) => {
    // Only rows with `select` may be chosen. The player picks the skill but not its level, which
    // `skillLevels` gives for the place.
    const skill = GetLB('fuwenskill_cp').find(rows[at] ?? 0);
    return { itemid: skill?.select ? skill.id : refuse(NO_SKILL_CHOSEN), itemcount };
  });
}
