/**
 * Simulates a regular player for some days, who upgrades and buys everything affordable. Reports
 * the progress and the income from each source. Use it to test rewards, prices and monsters:
 *
 *   npm run days -- 14
 *   npm run days -- 14 --seed 2      with different luck
 *   npm run days -- 7 --from 15      for a player who joins on the server's fifteenth day
 *   npm run days -- 14 --led         for a player who doesn't save up and only follows red dots and links
 *   npm run days -- 12 --data .days  stores the world in a folder and prints how to continue by hand
 *
 * Planned progress: 60 stages after three days, 105 after seven, 190 after fourteen, 265 after
 * three weeks, 345 after thirty days, and all 1,000 after about three months. Luck with heroes
 * makes a difference of two or three days in the first month and of ten in the end, so only the
 * mean of several seeds shows the effect of a change. Add new modes to `modes.ts` and new growth
 * systems to `growth.ts`.
 */

import { Resource } from '#enmu/item';
import { DAY, HOUR } from '#utils/seconds';
import { skipTutorials } from '../../server/features/variables';
import { server } from '../../server/player/role';
import { openGame } from '../../server/startServer';
import { readOptions } from '../options';
import { heapsOf } from './heaps';
import { plans } from './modes';
import { play, standing } from './play';
import { Progress } from './progress';
import { Regular } from './Regular';
import { repeatable } from './repeatable';

/** Play times: an hour on the first morning, then three sessions a day. */
const BEGIN = 10;
const SESSIONS = [8, 13, 20];
const LONG = HOUR;
const SHORT = HOUR / 4;

const { values, positionals } = readOptions({
  allowPositionals: true,
  options: {
    seed: { type: 'string', default: '1' },
    from: { type: 'string', default: '1' },
    led: { type: 'boolean', default: false },
    data: { type: 'string' },
  },
});
const days = Number(positionals[0] ?? 7);
repeatable(Number(values.seed));
const { data } = values;
const { world, close } = await openGame({ data, switches: { gifts: false } });
const hour = () => ((world.now + 8 * HOUR) / HOUR) % 24;
const secondsUntil = (wanted: number) => ((wanted - hour() + 24) % 24) * HOUR;
const sleepUntil = (wanted: number) => player.pass(secondsUntil(wanted));

// Start in the morning, because a night would split the first day in two.
world.switches.ahead += Math.round(secondsUntil(BEGIN));
world.tick();
server(world).opened -= (Number(values.from) - 1) * DAY;
const player = new Regular(world, values.led);
const progress = new Progress(player);
const first = play(player, LONG);
console.log(`after an hour: ${standing(player)}; lost at ${first}`);
for (let day = 1; day <= days; day++) {
  const lostAt = (day === 1 ? SESSIONS.slice(-1) : SESSIONS).flatMap((session) => {
    sleepUntil(session);
    return play(player, SHORT);
  });
  progress.note();
  console.log(`day ${day}: ${standing(player)}; lost at ${lostAt}`);
}
console.log(`\n${progress.report().join('\n')}`);
console.log('\nIn m a day: the plan, then what came and what it took, week by week');
for (const line of player.ledger.report(plans)) console.log(line);
console.log(`\nIngots a day, of 200: ${player.ledger.income(Resource.INGOTS).join(', ')}`);
console.log(`  by source: ${player.ledger.sourcesOf(Resource.INGOTS).join(', ')}`);
console.log('\nWhat lies about, in m, and how many days have brought it:');
for (const line of heapsOf(player)) console.log(line);
if (data) {
  sleepUntil(SESSIONS[0]!);
  world.run(() => skipTutorials(player.player));
  // Continue with the real clock, keeping the simulated time.
  const { now } = world;
  Date.now = () => Math.floor(performance.timeOrigin + performance.now());
  world.switches.ahead += now - world.now;
  world.tick();
  await close();
  console.log(`\nnpm start -- --data ${data}  and /?account=regular after the address`);
}
process.exit();
