/** The player's lords: who is awake, and how far each has come. `raiseLords.ts` lets him raise and teach them. */

import { isAwake, LORDS, sharedByLords } from '#logic/entity/lords';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbSingleGodWeapon } from '#netData';
import { pairsOf } from '#utils/pairs';
import { type Feature, ofPlayer, type Player } from '../feature';
import type { Backer } from '../fight/teams';

export interface Lord {
  /** His id. */
  index: number;
  lev: number;
  exp: number;
  /** A bit for each task that is done. */
  task: number;
  gradelev: number;
  /** All have one level. */
  skills: number[];
  /** Four places, 0 for an empty one, and the skill with which he begins. */
  order: number[];
  selected: number;
  array: number;
  /** What was chosen at his grades, by their ids. */
  chosen: number[];
  /** The same as bits, by grade. */
  opened: number[];
  /** How much his friend likes the player, when she can be visited again, and how often that was hurried today. */
  maidlovevalue?: number;
  cooldowntime?: number;
  CDClearTime?: number;
}

const SKILL_LEVEL = 1;
/** Lords could hold equipment as heroes do, so their numbers lie far above those; no screen has places for it. */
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

export const lords = ofPlayer('lords', { all: LORDS.map(asleep) }, (player, { all }) => {
  player.send('3.27', { infos: all.map(told), skilldata: all.map(skillsTold) });
  // Each lord who is awake brings an array, and the highest grade is the level of all.
  const actzhenfatype = all.flatMap((lord, at) => (isAwake(lord) ? [at + 1] : []));
  player.send('2.83', { lev: arrayLevel(player), actzhenfatype });
});

/** With each skill goes whose it is. */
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

export function lordOf(player: Player, id: number): Lord | undefined {
  return lords(player).all.find(({ index }) => index === id);
}

function arrayLevel(player: Player): number {
  return Math.max(...lords(player).all.map(({ gradelev }) => gradelev));
}

/** A lord as he goes into a fight: he begins with the skill that was chosen for that, and then keeps his order. */
export function backerOf(player: Player, lord: Lord | undefined): Backer | undefined {
  if (!lord || !isAwake(lord)) return undefined;
  const { index: template, lev: level, order, selected, array, chosen } = lord;
  const casts = [selected, ...order.filter((skill) => skill && skill !== selected)];
  const brought = GetLB('leadrolezhenfa_cp').find(array);
  const gifts = chosen.map((id) => GetLB('chooseskill_cp').getDetail(id)!.skillInfo);
  return {
    template,
    level,
    casts: casts.map((skill) => [skill, SKILL_LEVEL]),
    passives: [
      ...gifts.map(([skill = 0, level = 0]) => [skill, level] as const),
      ...pairsOf(brought?.[arrayLevel(player)]?.skillCard ?? ''),
    ],
  };
}

export const feature: Feature = {
  atLogin: {
    '2.137': (player) => ({
      lordchanged: lords(player).all.map(({ index: lordid, lev, exp }) => ({ lordid, lev, exp })),
    }),
  },

  shows: (player) => ({
    leadcardinfo: { godweapons: lords(player).all.filter(isAwake).map(told) },
  }),

  grown: (player) => ({ gains: sharedByLords(lords(player).all) }),
};
