/**
 * Where he fights beside the campaign, and what else brings him goods every day. What isn't built yet stands here with what
 * it is meant to bring. Who builds it writes how it is played in place of that, runs `npm run days -- 30`, and sees whether
 * players still keep to the plan:
 *
 *   { name: 'arena', level: 10, play: arena },
 */

import { worth } from '#balance';
import { role } from '../../server/core/accounts';
import { give } from '../../server/goods';
import { serverDay } from '../../server/player/role';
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
import { heroTrials } from './heroTrial';
import { ladder } from './ladder';
import { luckyStar } from './luckyStar';
import { orchard } from './orchard';
import type { Regular } from './Regular';
import { raids } from './raids';
import { rankedSeason } from './ranked';
import { territories } from './territories';
import { babelTower, purgatoryTower, trialTower } from './towers';
import { welfare } from './welfare';

interface Mode {
  name: string;
  /** The player's level with which it opens, and the server day that must have passed. */
  level: number;
  day?: number;
  /** What he does each time that he looks in. */
  play?(regular: Regular): void;
  /** Until it is built: what a day of it brings, in minutes of hunting (m) for each thing. */
  brings?: readonly (readonly [id: number, m: number])[];
}

const modes: readonly Mode[] = [
  { name: 'trial bosses', level: 1, play: trialBosses },
  { name: 'daily dungeons', level: 9, play: dailyDungeons },
  { name: "beasts' island", level: 1, play: beastIsland },
  { name: 'trial tower', level: 12, play: trialTower },
  { name: 'purgatory', level: 36, day: 1, play: purgatoryTower },
  { name: 'babel tower', level: 50, day: 3, play: babelTower },
  { name: 'expedition', level: 21, play: walkExpedition },
  { name: 'endless trial', level: 24, play: walkEndlessTrial },
  { name: 'peaches', level: 27, play: orchard },
  { name: 'gem mine', level: 25, play: gemDungeon },

  { name: 'welfare', level: 1, play: welfare },
  { name: 'arena', level: 10, play: arena },
  { name: 'own bosses', level: 11, play: ownBosses },
  { name: 'bosses for all', level: 19, play: bossesForAll },
  { name: 'guild', level: 16, play: guild },
  { name: 'bounty orders', level: 18, play: bountyOrders },
  { name: 'garden', level: 22, play: garden },
  { name: 'championships', level: 30, day: 2, play: championships },
  { name: 'ladder', level: 35, day: 2, play: ladder },
  { name: 'raids', level: 37, day: 2, play: raids },
  { name: 'escort', level: 39, day: 2, play: escorts },
  { name: 'guild war', level: 40, day: 4, play: guildWar },
  { name: 'ranked season', level: 43, day: 3, play: rankedSeason },
  { name: 'territories', level: 45, day: 4, play: territories },
  { name: 'lucky star', level: 52, play: luckyStar },
  {
    name: 'war-god',
    level: 55,
    day: 5,
    brings: [
      [480033, 15],
      [480034, 15],
    ],
  },
  { name: 'trials beside a new hero', level: 1, play: heroTrials },
  { name: 'events', level: 1, play: events },
];

export function playModes(regular: Regular) {
  const { player, owed } = regular;
  const { level } = role(player);
  const open = modes.filter((mode) => {
    return level >= mode.level && serverDay(player.world) > (mode.day ?? 0);
  });
  for (const { play } of open) play?.(regular);
  if (regular.lastPaid === player.world.today) return;
  regular.lastPaid = player.world.today;
  for (const [id, m] of open.flatMap(({ brings = [] }) => brings)) {
    owed.set(id, (owed.get(id) ?? 0) + m / worth(id, level));
  }
  const due = [...owed].map(([id, count]) => [id, Math.floor(count)] as const);
  for (const [id, count] of due) owed.set(id, owed.get(id)! - count);
  player.world.run(() =>
    give(
      player,
      due.filter(([, count]) => count),
    ),
  );
}
