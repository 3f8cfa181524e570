/**
 * Leaderboards. Features register theirs with a function that returns its entries:
 * `ranks(61, (world) => [...])`. Lists of something other than people, such as guilds, return
 * finished lines.
 */

import type { Given, stHumanRankInfo } from '#netData';
import { fullName, role } from '../core/accounts';
import type { Feature, Player, World } from '../feature';
import { introduced } from '../people';
import type { Hero } from '../player/heroes';
import { firstThere } from '../residents';

export interface Entry {
  player: Player;
  value: number;
  /** The ranked hero, in lists of heroes. */
  hero?: Hero;
}
type Line = Entry | Given<stHumanRankInfo>;
/** Some lists contain only people of the same zone as `asker`. */
type List = (world: World, asker: Player) => readonly Line[];

const lists = new Map<number, List>();
/** Lists end here: nobody scrolls further, and no prize is given for a lower place in them. */
const LISTED = 100;

/** Registers a list, which must be sorted with the best first. */
export function ranks(type: number, list: List) {
  if (lists.has(type)) throw new Error(`two features have ranking ${type}`);
  lists.set(type, list);
}

/** Compares entries of a ranking, the highest value first, and equal ones by `firstThere`. */
export const bestFirst =
  (since: (player: Player) => number) =>
  (one: Entry, other: Entry): number =>
    other.value - one.value || firstThere(since)(one.player, other.player);

/**
 * The best of a ranking. The player follows after them, with the rank that he has, if he stands
 * further down: the list stays short, however many take part.
 */
export function bestAndOwn<One, Row extends object>(
  all: readonly One[],
  own: NoInfer<One>,
  listed: number,
  rowOf: (one: One) => Row,
): (Row & { rank?: number })[] {
  const best = all.slice(0, listed).map(rowOf);
  const at = all.indexOf(own);
  return at < listed ? best : [...best, { ...rowOf(own), rank: at + 1 }];
}

function told(line: Line): Given<stHumanRankInfo> {
  if (!('player' in line)) return line;
  const { player, value } = line;
  const profile = introduced(player);
  return {
    szName: fullName(player),
    guid: player.id,
    dwLevel: role(player).level,
    btVip: profile.viplev,
    dwValue: value,
    dwValue2: value,
    headId: profile.headId,
    headframeid: profile.headframeid,
    bodyId: profile.bodyId,
  };
}

export const feature: Feature = {
  requests: {
    '16.1'(player, { _type }) {
      const { world } = player;
      const lines = world.look(() => lists.get(_type)?.(world, player).slice(0, LISTED));
      const cardInfo = lines?.flatMap((line) =>
        'hero' in line && line.hero ? { itemid: line.hero.cardid, itemcount: line.hero.lev } : [],
      );
      const info = world.look(() => lines?.map(told) ?? []);
      player.send('16.2', { retmsgValid: !!lines, _type, info, cardInfo: cardInfo ?? [] });
    },
  },
};
