/** Progress of players towards tasks and achievements. */

import { ValueChangeType as Value } from '#logic/data/ValueChangeType';
import { gemRowOf } from '#logic/entity/gems';
import { isAwake } from '#logic/entity/lords';
import { prestigeLevel } from '#logic/entity/prestige';
import { levelsIn } from '#logic/entity/uniqueSkills';
import { GetLB } from '#logic/tables/CmnTable';
import { role } from './core/accounts';
import { timesDone } from './deeds';
import type { Player } from './feature';
import { codexSize } from './features/codex';
import { lightOf } from './features/crystal';
import { friendsOf } from './features/friends';
import { gemBag } from './features/gemBag';
import { gemStars } from './features/gemDungeon';
import { insights } from './features/insightBook';
import { realmLevel } from './features/realm';
import { babel } from './features/towers/babel';
import { purgatory } from './features/towers/purgatory';
import { tower } from './features/towers/trial';
import { library } from './features/uniqueSkills';
import { guildIdOf } from './guilds';
import { bag } from './player/bag';
import { wornBy } from './player/equipment';
import { bestStars, heroes, heroOf, leaderOf, starsOf } from './player/heroes';
import { bestPower, placedIn } from './player/lineUps';
import { lords } from './player/lords';
import { stagesWon } from './player/stages';
import { wealth } from './player/wealth';

const FIVE_STARS = 5;
/** Combat power is counted in units of this. */
const TEN_THOUSAND = 10000;
/** The equipment slot of the weapon, as in the gems' `pos`. */
const WEAPON = 0;

/** Counters by 目标类型; other types below 100 are deeds. `extra` is the table's 额外参数1. */
const counts: Record<number, (player: Player, extra: number) => number> = {
  // Only full units count: a power of 128450 gives 12.
  14: (player) => Math.floor(bestPower(player) / TEN_THOUSAND),
  101: (player) => role(player).level,
  102: stagesWon,
  103: (player) => heroes(player).all.length,
  104: (player) => heroes(player).all.filter((hero) => starsOf(hero) >= FIVE_STARS).length,
  105: (player) => placedIn(player, 0).length,
  106: (player) => allWorn(player).length,
  107: (player) => lords(player).all.filter(isAwake).length,
  108: bestStars,
  109: codexSize,
  // Heroes without insqua count as 0; a single undefined would turn the maximum into NaN, and no
  // comparison with a goal would hold.
  110: (player) => Math.max(...heroes(player).all.map(({ insqua = 0 }) => insqua)),
  111: (player) => levelsIn(library(player).learned),
  112: realmLevel,
  114: gemStars,
  115: (player) => friendsOf(player).length,
  117: (player) => prestigeLevel(wealth(player)[Value.VCT_SHENGWANG]),
  // A position that is 0 or absent does not count as a place in the hall.
  118: (player) => heroes(player).all.filter(({ gloryhallpos }) => gloryhallpos).length,
  // Yields 1 for members of a guild and 0 for others, so a goal of 1 means having joined.
  119: (player) => Number(!!guildIdOf(player)),
  121: (player) => tower(player).floor,
  122: (player) => babel(player).floor,
  // Here extra is the lowest gem level that counts. Rows without pos are left out.
  160: (player, level) => gemsFrom(player, level).filter(({ pos }) => pos?.includes(WEAPON)).length,
  161: (player, level) => gemsFrom(player, level).length,
  // Floors listed in half are taken off: floor 5 with two of them gives 3.
  185: (player) => purgatory(player).floor - purgatory(player).half.length,
  189: lightOf,
  190: (player) => insights(player).learned.length,
  // Adds up the siscards of all heroes, whereas the next counter looks at the leader alone and
  // gives 0 if he has none.
  192: (player) => heroes(player).all.flatMap(({ siscards = [] }) => siscards).length,
  193: (player) => heroOf(player, leaderOf(player))?.siscards?.length ?? 0,
};

/**
 * One flat list of the pieces worn by all heroes, looked up by the cardonlyid of each.
 */
const allWorn = (player: Player) =>
  heroes(player).all.flatMap(({ cardonlyid }) => wornBy(player, cardonlyid));

/** Gems of at least this level, including those set into equipment. */
function gemsFrom(player: Player, level: number) {
  // Worn pieces and those in the bag both count, as either may hold gems; things without gems add
  // nothing.
  const pieces = [...allWorn(player), ...bag(player).items];
  const all = [...gemBag(player).gems, ...pieces.flatMap(({ gems = [] }) => gems)];
  // Each gem is replaced by its table row, which holds level and pos. Gems without a row drop out,
  // and two gems of the same kind remain two entries.
  const rows = all.flatMap(({ gemitemid }) => gemRowOf(gemitemid) ?? []);
  return rows.filter(({ lev }) => lev >= level);
}

/**
 * Only a missing counter leads on to timesDone. A counter that returns 0 keeps its 0, because ??
 * replaces just null and undefined; with || it would fall through to the deeds.
 */
export const progressOf = (player: Player, type: number, extra = 0): number =>
  counts[type]?.(player, extra) ?? timesDone(player, type);

/** Whether the player has reached an achievement. Types without a counter are never reached. */
export function isReached(player: Player, achievement: number): boolean {
  const row = GetLB('chengjiu_cp').find(achievement);
  // An unknown achievement counts as not reached. Meeting the goal exactly is enough: with cnt4Cpl
  // at 5, progress of 5 reaches it and 4 does not. The row's moreval becomes the extra of the
  // counter, such as the gem level for type 161.
  return !!row && progressOf(player, row.type, row.moreval) >= row.cnt4Cpl;
}
