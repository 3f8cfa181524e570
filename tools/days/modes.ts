/**
 * Everything he plays beside the campaign, with the planned daily income in m. Add new modes here
 * and play them in a file of their own:
 *
 *   { name: 'arena', level: 10, plan: 80, play: arena },
 */

import { role } from '../../server/core/accounts';
import { serverDay } from '../../server/player/role';
import { adventure } from './adventure';
import { arena } from './arena';
import { bossesForAll, ownBosses } from './bosses';
import { bountyOrders } from './bountyOrders';
import { championships } from './championships';
import { walkEndlessTrial, walkExpedition } from './companies';
import { beastIsland, dailyDungeons, gemDungeon, trialBosses } from './dungeons';
import { escorts } from './escort';
import { events } from './events';
import { garden } from './garden';
import { guild } from './guild';
import { guildWar } from './guildWar';
import { ladder } from './ladder';
import { luckyStar } from './luckyStar';
import { orchard } from './orchard';
import type { Regular } from './Regular';
import { raids } from './raids';
import { rankedSeason } from './ranked';
import { territories } from './territories';
import { babelTower, purgatoryTower, trialTower } from './towers';
import { warGod } from './warGod';
import { welfare } from './welfare';

/**
 * Holds the table of modes and derives two things from it: the plans for the ledger's report, and
 * the round that `playModes` plays. A mode's `name` is both its source in the ledger and its key
 * in `plans`, so it must be unique and must not contain the ledger's separator `: `. Renaming a
 * mode in the table changes both together.
 */
interface Mode {
  name: string;
  /** Required player level, and number of server days that must have passed. */
  level: number;
  /**
   * `serverDay` must exceed this number: with 2, the mode opens once it returns 3. Without an
   * entry, 0 applies.
   */
  day?: number;
  /** Planned daily income in minutes of hunting. */
  plan?: number;
  /** Called in every session. */
  play(regular: Regular): void;
}

/**
 * The order here is the order of play, so what an earlier mode gains or uses up is already settled
 * when a later one starts. A mode without a plan still runs and is booked, but the report leaves
 * its plan column blank.
 */
const modes: readonly Mode[] = [
  { name: 'trial bosses', level: 1, play: trialBosses },
  { name: 'daily dungeons', level: 9, plan: 110, play: dailyDungeons },
  { name: "beasts' island", level: 1, play: beastIsland },
  { name: 'trial tower', level: 12, plan: 30, play: trialTower },
  { name: 'purgatory', level: 36, day: 1, plan: 25, play: purgatoryTower },
  { name: 'babel tower', level: 50, day: 3, plan: 25, play: babelTower },
  { name: 'expedition', level: 21, plan: 40, play: walkExpedition },
  { name: 'endless trial', level: 24, plan: 50, play: walkEndlessTrial },
  { name: 'peaches', level: 27, plan: 50, play: orchard },
  { name: 'adventure', level: 31, day: 2, plan: 50, play: adventure },
  { name: 'gem mine', level: 25, play: gemDungeon },

  { name: 'welfare', level: 1, plan: 140, play: welfare },
  { name: 'arena', level: 10, plan: 80, play: arena },
  { name: 'own bosses', level: 11, plan: 35, play: ownBosses },
  { name: 'bosses for all', level: 19, plan: 35, play: bossesForAll },
  { name: 'guild', level: 16, plan: 130, play: guild },
  { name: 'bounty orders', level: 18, plan: 75, play: bountyOrders },
  { name: 'garden', level: 22, plan: 30, play: garden },
  { name: 'championships', level: 30, day: 2, plan: 15, play: championships },
  { name: 'ladder', level: 35, day: 2, plan: 30, play: ladder },
  { name: 'raids', level: 37, day: 2, plan: 30, play: raids },
  { name: 'escort', level: 39, day: 2, plan: 30, play: escorts },
  { name: 'guild war', level: 40, day: 4, plan: 40, play: guildWar },
  { name: 'ranked season', level: 43, day: 3, plan: 40, play: rankedSeason },
  { name: 'territories', level: 45, day: 4, plan: 25, play: territories },
  { name: 'lucky star', level: 52, plan: 15, play: luckyStar },
  { name: 'war god', level: 55, day: 5, plan: 30, play: warGod },

  { name: 'events', level: 1, plan: 300, play: events },
];

/** Planned daily income by source, in m. */
export const plans = new Map(modes.flatMap(({ name, plan }) => (plan ? [[name, plan]] : [])));

/** Plays all unlocked modes in order. */
export function playModes(regular: Regular) {
  const { player, ledger } = regular;
  // Chosen once before anything is played, so a level gained during the round opens nothing until
  // the next call. At level 36 with `serverDay` at 1, the guild is open, but purgatory isn't,
  // because its day must be exceeded as well.
  const open = modes.filter(({ level, day = 0 }) => {
    return role(player).level >= level && serverDay(player.world) > day;
  });
  // Books all that a mode brings or costs under its name. Sources it opens itself are nested
  // below, as in `guild: boss`.
  for (const { name, play } of open) ledger.as(name, () => play(regular));
  // Set after the last mode, so it marks the day of the latest completed round.
  regular.lastRound = player.world.today;
}
