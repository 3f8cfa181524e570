/**
 * Modes in which wounds carry over: the expedition and the endless trial. He uses his strongest
 * heroes who can still fight.
 */

import { FullFormationDef } from '#enmu/card';
import { YZTypeDef } from '#enmu/YZTypeDef';
import type { Player } from '../../server/feature';
import { endless } from '../../server/features/endless/trial';
import { expedition } from '../../server/features/expedition/expedition';
import { lifeIn } from '../../server/player/companies';
import { heroes, leaderOf } from '../../server/player/heroes';
import { MAX_HEROES, placesOf, powerOf, together } from '../../server/player/lineUps';
import { type Regular, repeat } from './Regular';

/** Goods id in the mall. */
const SOUP = 5961;
/**
 * Used both to look up the places and as the index in the request, so the heroes stand in places
 * of the very formation that is asked for.
 */
const SHAPE = 1;
const FIGHT = 1;
/**
 * Infinity beats any finite power, so a leader who can still fight is sorted to the front,
 * whatever his power.
 */
const LEADER_FIRST = Number.POSITIVE_INFINITY;
/** Fight types. */
const EXPEDITION_FIGHT = 7;
const ENDLESS_FIGHT = 9;

/** The best heroes who can still fight, one per family, in the places of the first formation. */
function lineUp(regular: Regular, formationtype: number) {
  const { player } = regular;
  const worth = (id: number, power: number) => (id === leaderOf(player) ? LEADER_FIRST : power);
  // Built anew for each fight, since wounds change who has life left. A fallen leader is filtered
  // out like anybody else.
  const able = heroes(player)
    .all.filter(({ cardonlyid }) => lifeIn(player, formationtype, cardonlyid) > 0)
    .map((hero) => ({ hero, power: worth(hero.cardonlyid, powerOf(player, hero)) }))
    .sort((one, other) => other.power - one.power)
    .map(({ hero }) => hero);
  const places = placesOf(player, SHAPE);
  const setinfos = together(player, able)
    .slice(0, MAX_HEROES)
    .map(({ cardonlyid }, at) => ({ playeronlyid: player.id, cardonlyid, cardpos: places[at]! }));
  regular.ask('7.4', { formationtype, setinfos, zhenxingindex: SHAPE });
}

const { YD_Mob, YD_Boss, YD_FuHuo, YD_BuJi, YD_BaoZang } = YZTypeDef;

/** Preferred places: healing if the leader needs it, then treasure, then fights. */
function wishes(player: Player): number[] {
  // A leader at 0.2 looks for both kinds of healing first, one at 0.5 only for YD_BuJi, and one at
  // 0.7 goes straight for treasure.
  const life = lifeIn(player, FullFormationDef.FF_YuanZheng, leaderOf(player));
  const rest = life < 0.3 ? [YD_FuHuo, YD_BuJi] : life < 0.7 ? [YD_BuJi] : [];
  return [...rest, YD_BaoZang, YD_Mob, YD_Boss];
}

export function walkExpedition(regular: Regular) {
  const { player } = regular;
  regular.ask('2.34');
  const { walked } = expedition(player);
  // Tries way 2 before way 1. If walked is 1 for way 2 and 3 for way 1, the result is 1 and the
  // request carries 2; if neither reaches 2, it carries 1.
  const model = [2, 1].find((way) => (walked[way] ?? 0) >= 2) ?? 0;
  regular.ask('2.118', { nModel: model + 1 });
  // 2.31 is asked only when no step got him further; if it is refused too, the callback reports
  // false.
  repeat(() => step(regular, player) || regular.ask('2.31'), 30);
  // Buys one revival item if the leader has fallen.
  const isLost = !lifeIn(player, FullFormationDef.FF_YuanZheng, leaderOf(player));
  if (!isLost || !regular.ask('4.19', { dwGoodsID: SOUP, nCount: 1 })) return;
  regular.ask('2.54');
  repeat(() => step(regular, player) || regular.ask('2.31'), 30);
}

/**
 * Tries the wishes in order in the row after the current one and reports whether the row number
 * has grown. A place that brings no progress leaves the next wish to be tried; past the last row
 * nothing is found and the result is false.
 */
function step(regular: Regular, player: Player): boolean {
  const { rows, row } = expedition(player);
  const next = rows[row + 1] ?? [];
  return wishes(player).some((type) => {
    const pos = next.findIndex((place) => place.type === type);
    if (pos < 0) return false;
    lineUp(regular, FullFormationDef.FF_YuanZheng);
    regular.ask('2.30', { subId: row + 1, pos, parm: FIGHT });
    regular.ask('7.12', { fighttype: EXPEDITION_FIGHT });
    regular.ask('2.39', { pos: 0 });
    return expedition(player).row > row;
  });
}

export function walkEndlessTrial(regular: Regular) {
  const { player } = regular;
  regular.ask('13.4');
  repeat(() => {
    const { won } = endless(player);
    lineUp(regular, FullFormationDef.FF_UnEnd);
    regular.ask('13.5');
    regular.ask('13.6', { buffid: endless(player).offer[0] ?? 0 });
    regular.ask('13.10');
    regular.ask('7.12', { fighttype: ENDLESS_FIGHT });
    return endless(player).won > won;
  }, 200);
  // With a top of 37 it asks for waves 10, 20 and 30; below 10 it asks for nothing.
  for (let wave = 10; wave <= endless(player).top; wave += 10) regular.ask('13.9', { index: wave });
}
