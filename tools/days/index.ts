/**
 * Lets somebody play for some days, as a regular player does who raises all that he can and shops for it, and tells how
 * far he comes and what has brought him how much, so that rewards, prices and monsters can be tried before anybody meets
 * them:
 *
 *   npm run days -- 14
 *   npm run days -- 14 --seed 2      with other luck
 *   npm run days -- 7 --from 15      as somebody who comes when the server's fifteenth day begins
 *   npm run days -- 14 --led         as somebody who saves for nothing, and goes only where the game leads him
 *   npm run days -- 12 --data .days  keeps his world in a folder, and says how to go on there by hand
 *
 * By plan he has won 60 stages after three days, 105 after seven, 190 after fourteen, 265 after three weeks and 345 after
 * thirty days, and all 1000 after about three months. Luck with heroes is worth two or three days either way in the first
 * month and ten in the end, so only the mean of several seeds says whether a change matters. A new mode has its line in
 * `modes.ts`, a new growth system in `growth.ts`.
 */

import { Resource } from '#enmu/item';
import { DAY, HOUR } from '#utils/seconds';
import { server } from '../../server/player/role';
import { openGame } from '../../server/startServer';
import { readOptions } from '../options';
import { heapsOf } from './heaps';
import { plans } from './modes';
import { play, standing } from './play';
import { Progress } from './progress';
import { Regular } from './Regular';
import { repeatable } from './repeatable';

/** When he plays: a first hour on the first morning, then three times a day. */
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

// He comes in the morning: with a night in between his first day would be two.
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
  // His clock has stood still. The world remembers by how much it is ahead of the one that goes on.
  const { now } = world;
  Date.now = () => Math.floor(performance.timeOrigin + performance.now());
  world.switches.ahead += now - world.now;
  world.tick();
  await close();
  console.log(`\nnpx tsx server --data ${data}  and his account is "regular"`);
}
process.exit();
