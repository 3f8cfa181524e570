/**
 * The arena's days and seasons. Prizes for places are mailed each midnight, and on Monday, when the
 * season restarts.
 */

import { CmnTable } from '#logic/tables/CmnTable';
import { type Goods, pairsOf, summed } from '#utils/pairs';
import { nextDay, nextWeek } from '../../calendar';
import { role } from '../../core/accounts';
import type { Feature, Player, World } from '../../feature';
import { everybody } from '../../people';
import { seasonOf, sendPrizes } from '../../season';
import { announceAtHome } from '../notices';
import { drawRivals } from './fights';
import { arena, chestsFor, places, pointsAfterSeason } from './places';

/** A row of `gonggao_cp`. */
const BEST_OF_SEASON = 101;
const zones = (world: World) => [...new Set(everybody(world).map((player) => role(player).zone))];

/** Mails the prizes of all places. Season prizes include chests that were earned but not opened. */
function sendAll(world: World, column: 'rwd4Daily' | 'rwd4Version', letterOf: LetterOf) {
  const bands = CmnTable.GetLBList('raceprize_cp');
  for (const zone of zones(world)) {
    const players = places(world, zone).map(({ player }) => player);
    const prizeOf = (place: number): Goods => {
      const band = bands.find(({ id }) => place <= id) ?? bands.at(-1)!;
      const player = column === 'rwd4Version' && players[place - 1];
      const chests = player ? chestsFor(player) : [];
      return summed([band[column], ...chests.map(({ rwd }) => rwd)].flatMap(pairsOf));
    };
    sendPrizes(players, prizeOf, letterOf);
  }
}
type LetterOf = (place: number) => { title: string; text: string };

const day = seasonOf('arenaDay', [{ name: 'day', ends: nextDay }], {
  // After a long downtime, players receive a single letter.
  day(world, { isOver }) {
    if (isOver) return;
    sendAll(world, 'rwd4Daily', (place) => ({
      title: '竞技场排名奖励',
      text: `昨天你是第${place}名，奖励在信里。\n面具下面，我在笑。\n鬼面`,
    }));
  },
});

const week = seasonOf('arena', [{ name: 'week', ends: nextWeek }], {
  week(world) {
    sendAll(world, 'rwd4Version', (place) => ({
      title: '竞技场赛季奖励',
      text: `这一季，你停在第${place}名。\n下一季的锣，我轻一点敲。\n鬼面`,
    }));
    for (const zone of zones(world)) {
      const [best] = places(world, zone);
      if (best?.player) announceAtHome(best.player, BEST_OF_SEASON);
    }
    for (const player of everybody(world)) if (arena(player).points) restart(player);
  },
});

function restart(player: Player) {
  Object.assign(arena(player), { points: pointsAfterSeason(player), fights: 0, chest: 0 });
  drawRivals(player);
}

/** The day ends first, while the season's places still exist. */
function goOn(world: World) {
  day.goOn(world);
  week.goOn(world);
}

export const feature: Feature = {
  tick: goOn,
  closesDay: goOn,
  phases: { arenaDay: day.next, arena: week.next },
};
