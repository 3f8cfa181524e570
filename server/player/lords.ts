/**
 * The player's lords and their progress. `raiseLords.ts` has the requests to level and teach them.
 */

import { isDeepStrictEqual } from 'node:util';
import { isAwake, LORDS, sharedByLords } from '#logic/entity/lords';
import { GetLB } from '#logic/tables/CmnTable';
import type { Given, pbSingleGodWeapon } from '#netData';
import { pairsOf } from '#utils/pairs';
import { type Feature, ofPlayer, type Player } from '../feature';
import type { Backer } from '../fight/teams';

export interface Lord {
  /** The lord's id. */
  index: number;
  lev: number;
  exp: number;
  /** One bit per completed task. */
  task: number;
  gradelev: number;
  /** All skills have the same level. */
  skills: number[];
  /** Four skill slots, 0 for empty, and the opening skill. */
  order: number[];
  selected: number;
  array: number;
  /** Ids of the bonuses chosen at his grades. */
  chosen: number[];
  /** The same as bits, by grade. */
  opened: number[];
  /** His maid's affection, the end of her cooldown, and how often it was skipped today. */
  maidlovevalue?: number;
  cooldowntime?: number;
  CDClearTime?: number;
}

const SKILL_LEVEL = 1;
/** Message ids of lords as equipment holders, far above those of heroes. No screen uses them. */
const FIRST_HOLDER = 2_000_000_000;

const asleep = (index: number): Lord => ({
  index,
  lev: 1,
  exp: 0,
  task: 0,
  gradelev: 1,
  skills: [],
  order: [0, 0, 0, 0],
  selected: 0,
  array: 0,
  chosen: [],
  opened: [],
});

export const lords = ofPlayer('lords', { all: LORDS.map(asleep) }, (player, { all }, before) => {
  // First the experience: the client compares it with its lords.
  const levels = before && levelsOf(before.all);
  const lordchanged = levelsOf(all).filter((one, at) => !isDeepStrictEqual(one, levels?.[at]));
  if (levels && lordchanged.length) player.send('2.137', { lordchanged });
  player.send('3.27', { infos: all.map(told), skilldata: all.map(skillsTold) });
  const arrays = arraysOf(all);
  const hasChanged = !before || !isDeepStrictEqual(arrays, arraysOf(before.all));
  if (hasChanged) player.send('2.83', arrays);
});

const levelsOf = (all: readonly Lord[]) =>
  all.map(({ index: lordid, lev, exp }) => ({ lordid, lev, exp }));

/** Every awakened lord unlocks a battle array. All arrays share one level, the highest grade. */
const arraysOf = (all: readonly Lord[]) => ({
  lev: Math.max(...all.map(({ gradelev }) => gradelev)),
  actzhenfatype: all.flatMap((lord, at) => (isAwake(lord) ? [at + 1] : [])),
});

/** Skill entries include the id of their lord. */
const skillTold = (itemid: number, Rate: number) => ({
  itemid,
  itemcount: itemid ? SKILL_LEVEL : 0,
  Rate,
});

function told({ skills: _, order, selected, array, chosen, opened, ...lord }: Lord) {
  return {
    ...lord,
    onlyid: FIRST_HOLDER + lord.index,
    SelectSkillByIndex: selected,
    castorder: order.map((skill) => skillTold(skill, lord.index)),
    zhenfatype: array,
    chosenskills: chosen,
    subgradestatus: opened,
  } satisfies Partial<pbSingleGodWeapon>;
}

function skillsTold({ index, skills }: Lord) {
  const singledata = skills.map((SkillId) => ({ Type: index, SkillId, SkillLev: SKILL_LEVEL }));
  return { lordindex: index, singledata };
}

/** An awakened lord as other players see it. */
export function lordShown(player: Player, id: number): Given<pbSingleGodWeapon> | null {
  const lord = lordOf(player, id);
  return lord && isAwake(lord) ? told(lord) : null;
}

export function lordOf(player: Player, id: number): Lord | undefined {
  return lords(player).all.find(({ index }) => index === id);
}

/** A lord in a fight: he casts the skills in his slots, first the opening one, then in order. */
export function backerOf(player: Player, lord: Lord | undefined): Backer | undefined {
  if (!lord || !isAwake(lord)) return undefined;
  const { index: template, lev: level, order, selected, array, chosen } = lord;
  const opening = order.includes(selected) ? [selected] : [];
  const casts = [...opening, ...order.filter((skill) => skill && skill !== selected)];
  const brought = GetLB('leadrolezhenfa_cp').find(array);
  const gifts = chosen.map((id) => GetLB('chooseskill_cp').getDetail(id)!.skillInfo);
  return {
    template,
    level,
    casts: casts.map((skill) => [skill, SKILL_LEVEL]),
    passives: [
      ...gifts.map(([skill = 0, level = 0]) => [skill, level] as const),
      ...pairsOf(brought?.[arraysOf(lords(player).all).lev]?.skillCard ?? ''),
    ],
  };
}

export const feature: Feature = {
  atLogin: {
    '2.137': (player) => ({ lordchanged: levelsOf(lords(player).all) }),
  },

  shows: (player) => ({
    leadcardinfo: { godweapons: lords(player).all.filter(isAwake).map(told) },
  }),

  grown: (player) => ({ gains: sharedByLords(lords(player).all) }),
};
