/**
 * How long a slow phone freezes when an advanced player opens a page for the first time.
 * `npm run bench -- openings --profile` also saves a CPU profile.
 */

import { writeFileSync } from 'node:fs';
import { playInBrowser } from './parts/game';

const PANELS = [
  'the line-up',
  'heroes',
  'a hero',
  'the codex',
  'the mall',
  'daily tasks',
  'summons',
  'the bag',
  'the crystal',
];
/** Delay in ms after which everything is loaded, including content built in several steps. */
const REST = 1500;

const range = (first: number, length: number) => Array.from({ length }, (_, at) => first + at);
/** One of each hero. */
const heroes = range(0, 49).map((at) => 100105 + 100 * at);
/** Equipment, gems and ornaments. */
const goods = [
  ...[300101, 300201, 300301, 300401, 300501, 300701, 300801].flatMap((first) => range(first, 4)),
  ...range(350001, 10),
  ...range(360002, 19),
].map((id) => `${id}_3`);

const isProfile = process.argv.includes('--profile');

const { page, tool, until, longestStandstill, end } = await playInBrowser({
  account: 'testann',
  heroes: heroes.join(),
  goods: goods.join('|'),
});
if (isProfile) await tool.send('Profiler.enable');
await until('isOut()');
await page.waitForTimeout(5 * REST);

for (const panel of PANELS) {
  const name = JSON.stringify(panel);
  await until('close()');
  await page.waitForTimeout(REST);
  if (isProfile) await tool.send('Profiler.start');
  const longest = await longestStandstill(async () => {
    await until(`open(${name})`);
    await until(`isOpen(${name})`);
    await page.waitForTimeout(REST);
  });
  const count = await page.evaluate('bench.count()');
  console.log(`${panel}: stands still for ${longest.toFixed(0)} ms; ${count}`);
  if (!isProfile) continue;
  const { profile } = await tool.send('Profiler.stop');
  writeFileSync(`build/bench/${panel}.cpuprofile`, JSON.stringify(profile));
}
await end();
