/**
 * Teams in the guild war: line-ups as they were at the start of the war, with the wounds since
 * then.
 */

import { five, placesOf, powerAgainst, regularOn } from '#balance';
import { CardFormatDefine } from '#enmu/card';
import { ofPlayer, type Player, type World } from '../../feature';
import { monster, type Team } from '../../fight/teams';
import { chance } from '../../luck';
import { pinLineUp, placedIn, powerIn } from '../../player/lineUps';
import { serverDay } from '../../player/role';
import { teamOf } from '../../player/team';
import { type Warrior, war } from './war';

export const LINE_UP = CardFormatDefine.CardFormatDefine_ClanFight;
const PLACES = 9;
/** Power of a guard relative to a regular player on that day. */
const GUARD = 0.9;

const armies = ofPlayer('warTeam', { season: -1, team: undefined as Team | undefined });

/** Stores the current line-up for this war. Rivals see it until the end. */
export function storeLineUp(player: Player) {
  const { season, ends } = war(player.world);
  Object.assign(armies(player), { season, team: teamOf(player, LINE_UP, true) });
  pinLineUp(player, LINE_UP, ends);
}

export function teamWithWounds(player: Player, { life }: Warrior): Team {
  if (armies(player).season !== war(player.world).season) storeLineUp(player);
  const { fighters, ...team } = armies(player).team!;
  const able = fighters.filter(({ place }) => life[place]);
  return { ...team, fighters: able.map((one) => ({ ...one, life: life[one.place]! })) };
}

/** Full life by place. Uses the stored line-up if there is one for this war. */
export function fullLife(player: Player): number[] {
  const { season, team } = armies(player);
  const isEnlisted = season === war(player.world).season;
  const there = isEnlisted ? team!.fighters : placedIn(player, LINE_UP);
  const places = there.map(({ place }) => place);
  return Array.from({ length: PLACES }, (_, place) => (places.includes(place) ? 1 : 0));
}

/** Stores the life that a team has left after a fight, in the order of its fighters. */
export function wound(warrior: Warrior, { fighters }: Team, left: readonly number[]) {
  warrior.life = warrior.life.map(() => 0);
  for (const [at, { place }] of fighters.entries()) warrior.life[place] = left[at]!;
}

/** Whether nobody in the line-up can fight any more. */
export const isDown = ({ life }: Warrior) => !life.some(Boolean);

const guardsOn = (world: World) => five(regularOn(serverDay(world)), GUARD);

export const guard = (world: World): Team => ({
  fighters: placesOf(guardsOn(world)).map(([id, place]) => monster(id, place)),
});

// ---- fights decided by power --------------------------------------------------------------------

/**
 * Share of the displayed power with which a resident has even chances. Players are told a power
 * that is sure to win.
 */
const GUARDS_EDGE = 0.86;

export const powerOfGuard = (world: World) => GUARDS_EDGE * powerAgainst(guardsOn(world));

export function powerOf(world: World, { id, life }: Warrior): number {
  const there = life.filter(Boolean);
  const share = there.reduce((sum, one) => sum + one, 0) / (there.length || 1);
  return powerIn(world.player(id)!, LINE_UP) * share;
}

/** Whether the first one wins, and the share of life that the winner has left. */
export function decide(power: number, rivalPower: number): { win: boolean; left: number } {
  const win = chance() * (power ** 2 + rivalPower ** 2) < power ** 2;
  const [stronger, weaker] = [Math.max(power, rivalPower), Math.min(power, rivalPower)];
  return { win, left: Math.max(0.1, 1 - (0.8 * weaker) / (stronger || 1)) };
}

export function weaken(warrior: Warrior, left: number) {
  warrior.life = warrior.life.map((life) => life * left);
}
