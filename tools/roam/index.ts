/**
 * Plays the game with random taps, and reports errors, screens without a way out and memory leaks.
 *
 *   npm run roam -- --minutes 60 --seed 7
 *   npm run roam -- --hurried              taps before answers arrive, turns the phone, changes apps
 *   npm run roam -- --poor                 as a new player, who has nothing yet
 *   npm run roam -- --level 45 --day 9     at this level, on this day of the server
 */

import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { applySourceMaps } from '../../server/core/applySourceMaps';
import { readOptions } from '../options';
import { openBrowser } from '../shot/browser';
import { Game } from '../shot/game';
import { Visit } from '../shot/play';
import type { Problem } from './roam';

const { values } = readOptions({
  options: {
    /** Game time in minutes; the run takes about a tenth of that. */
    minutes: { type: 'string', default: '60' },
    /** Starts with the resources of a new player; by default everything is unlocked. */
    poor: { type: 'boolean', default: false },
    /** Plays in a hurry on a slow connection. */
    hurried: { type: 'boolean', default: false },
    seed: { type: 'string', default: '1' },
    level: { type: 'string' },
    day: { type: 'string' },
    /** Accounts that start with "test" have everything unlocked. */
    as: { type: 'string' },
  },
});

const PICTURES = 'build/shots';
const ACTIONS = 100;
const MINUTE = 60_000;
/**
 * Interval of memory measurements, and growth in MB per hour after the first third that indicates a
 * leak.
 */
const MEASURE_EVERY = 5 * MINUTE;
const LEAK = 20;
/** Delay of the server's messages in real ms, in which 800 ms of game time pass. */
const SLOW = 128;
/** Memory of a panel's node in MB. Panels are cached, so new ones aren't a leak. */
const NODE = 0.001;

const until = Number(values.minutes) * MINUTE;
// Separate folders allow several runs at a time.
const folder = `build/roam${process.pid}`;
const game = new Game(folder);
const known = new Map<string, number>();
const memory: { at: number; besidePanels: number }[] = [];
const seen = new Set<string>();
const asked = new Map<string, number>();
let left: string[] | undefined;
let seed = Number(values.seed);
let passed = 0;

for (const fault of await game.refresh()) console.log(fault);
const browser = await openBrowser();
const visit = await Visit.open(browser);
await visit.page.setViewportSize({ width: 375, height: 667 });
await visit.page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
visit.page.on('popup', (page) => page.close());
const devTools = await visit.page.context().newCDPSession(visit.page);

if (values.hurried)
  await fetch(`${game.address}switches`, { method: 'POST', body: `slow=${SLOW}` });
await begin();
while (passed < until) {
  const report = await visit.ask('roam', seed++, ACTIONS, values.hurried).catch(leftPage);
  if (!report) continue;
  passed += report.passed;
  for (const name of report.seen) seen.add(name);
  for (const name of report.asked) asked.set(name, (asked.get(name) ?? 0) + 1);
  left = left?.filter((name) => report.left.includes(name)) ?? report.left;
  for (const problem of report.problems) await tell(problem);
  if (report.problems.some(({ isEnd }) => isEnd)) await begin();
  if (passed >= memory.length * MEASURE_EVERY) await measure(report.nodes).catch(leftPage);
}
summary();
await Promise.all([browser.close(), game.close()]);
rmSync(folder, { recursive: true });

async function begin() {
  const as = values.as ?? `${values.poor ? 'new' : 'test'}${Date.now().toString(36)}`;
  const { poor: bare, level, day } = values;
  // Retried, as the previous page may be reloading itself.
  const enter = () =>
    visit.begin(game.address, { as, bare, ...(level && { level }), ...(day && { day }) });
  await enter().catch(enter);
}

/** Some buttons reload the page, so start again. */
async function leftPage(error: Error): Promise<undefined> {
  const isLeft = /context was destroyed|navigation|hands/.test(error.message);
  if (!isLeft) throw error;
  await visit.page.waitForFunction('window.hands');
  await visit.ask('enter').catch(begin);
}

async function tell({ text, trace, isEnd }: Problem) {
  const [title = ''] = text.split('\n');
  const times = (known.get(title) ?? 0) + 1;
  known.set(title, times);
  if (times > 1) return;
  const [error] = await applySourceMaps([text.split('\n').slice(0, 8).join('\n')], game.address);
  console.log(`\n${error}\n  after: ${trace.join('; ')}`);
  if (!isEnd) return;
  await visit.take('roam');
  mkdirSync(PICTURES, { recursive: true });
  const file = `${PICTURES}/roam${known.size}.png`;
  writeFileSync(file, Buffer.from(visit.pictures.pop()!.png, 'base64'));
  console.log(`  ${file}`);
}

async function measure(nodes: number) {
  // The renderer frees unused textures when it draws after a minute.
  for (let i = 0; i < 4; i++) {
    await visit.ask('wait', MINUTE / 2);
    await visit.ask('draw');
  }
  await devTools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await devTools.send('Runtime.getHeapUsage');
  const heap = usedSize / 1e6;
  memory.push({ at: passed, besidePanels: heap - nodes * NODE });
  const size = `${Math.round(heap)} MB, ${Math.round(nodes * NODE)} of them in panels`;
  const minutes = Math.round(passed / MINUTE);
  console.log(`${minutes} minutes, ${seen.size} panels, ${left?.length} to open, ${size}`);
}

function summary() {
  for (const error of visit.errors) {
    known.set(error, (known.get(error) ?? 0) + 1);
  }
  console.log(
    `\n${Math.round(passed / MINUTE)} minutes, ${seen.size} panels: ${[...seen].join(' ')}`,
  );
  console.log(`never opened: ${left?.join(' ')}`);
  const requests = [...asked].sort(([, one], [, other]) => other - one);
  console.log(`asked: ${requests.map(([name, times]) => `${name} x${times}`).join(', ')}`);
  for (const [title, times] of known) console.log(`${times} x ${title}`);
  const [first, last] = [memory[Math.floor(memory.length / 3)], memory.at(-1)];
  const hours = first && last ? (last.at - first.at) / (60 * MINUTE) : 0;
  const growth = hours ? (last!.besidePanels - first.besidePanels) / hours : 0;
  if (growth > LEAK) console.log(`it grows by ${Math.round(growth)} MB an hour`);
  process.exitCode = known.size || growth > LEAK ? 1 : 0;
}
