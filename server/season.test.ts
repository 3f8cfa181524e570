/*
 * Runs seasons, tournaments and calendar times against test worlds whose clock the tests control.
 * The season tests move `world.switches.ahead` and call `goOn`, which compares the current phase's
 * end with the world's time and calls the handlers that write to `begun`. That list is shared by
 * the tests, so each one that fills it has to empty it before the next begins. The tournament
 * tests start with a list of entrants, then draw and play round by round before they look at the
 * standing.
 */
import { expect, test } from 'vitest';
import { TypeOfFight } from '#enmu/battle';
import { nextTime } from './calendar';
import type { World } from './feature';
import { companion } from './features/companion';
import { monstersOf } from './fight/teams';
import { everybody } from './people';
import { keptFight } from './player/keptFights';
import { rounds, seasonOf } from './season';
import { enter, fetchFrom, start } from './testClient';
import { duels, type Entrant, tournamentOf, winnerOf } from './tournament';

const HOUR = 3600;
const begun: string[] = [];
/**
 * A season lasts 3740 seconds: 3600 closed, then two rounds of 40 + 30. `fights` has no handler,
 * so those phases leave no trace in `begun`.
 */
const season = seasonOf(
  'trial',
  [{ name: 'closed', ends: HOUR }, ...rounds(2, { bets: 40, fights: 30 })],
  {
    closed: (_, { season: number }) => begun.push(`closed ${number}`),
    bets: (_, { round, isOver }) => begun.push(`bets ${round}${isOver ? ' over' : ''}`),
  },
);

test('phases follow each other, also those skipped by a jump of the clock', async () => {
  const { world } = await start({ switches: { quiet: false } });
  season.goOn(world);
  expect(season.now(world).name).toBe('closed');
  world.switches.ahead += HOUR + 5;
  season.goOn(world);
  expect(season.now(world)).toMatchObject({ name: 'bets', round: 0, season: 0 });
  expect(begun.splice(0)).toEqual(['bets 0']);
  // Exactly one season later, so the clock is again 5 seconds into `bets 0`. The second `bets` ran
  // from second 3670 to 3710 and is reported as over.
  world.switches.ahead += HOUR + 140;
  season.goOn(world);
  expect(begun.splice(0)).toEqual(['bets 1 over', 'closed 1', 'bets 0']);
});

test('after years the season of that time ends, and only the last missed one is played', async () => {
  const { world } = await start({ switches: { quiet: false } });
  season.goOn(world);
  const { ends } = season.now(world);
  const DAYS = 3650;
  world.switches.ahead += DAYS * 24 * HOUR;
  season.goOn(world);
  const length = HOUR + 140;
  const now = season.now(world);
  // `ends - HOUR` is when season 0 began, so this counts the whole seasons since then.
  expect(now.season).toBe(Math.floor((world.now - ends + HOUR) / length));
  expect(now.ends).toBeGreaterThan(world.now);
  const ended = begun.splice(0).filter((one) => one.startsWith('closed'));
  // Once season 1 has begun, `skipMissed` sets the position to the last complete season without
  // calling its `closed` handler. Only its later phases and the start of the current season still
  // run.
  expect(ended).toEqual(['closed 1', `closed ${now.season}`]);
});

test('no prize is given twice after a clock that was days behind is corrected', async () => {
  const { world } = await start({ switches: { quiet: false } });
  season.goOn(world);
  const before = season.now(world);
  world.switches.ahead = -20 * 24 * HOUR;
  season.goOn(world);
  expect(season.now(world).ends).toBeLessThanOrEqual(world.now + HOUR);
  world.switches.ahead = 0;
  season.goOn(world);
  // The saved position has the same phase and season, so it comes back with its original start and
  // end, and no handler is called.
  expect([season.now(world), ...begun.splice(0)]).toEqual([before]);

  // Also when the next phase has begun in between.
  world.switches.ahead = -20 * 24 * HOUR;
  season.goOn(world);
  world.switches.ahead += HOUR + 5;
  season.goOn(world);
  expect(begun.splice(0)).toEqual(['bets 0']);
  world.switches.ahead = 0;
  season.goOn(world);
  // The saved phase is `closed` but the current one is `bets`, so `bets` restarts at the present
  // time without a second call of its handler.
  expect([season.now(world).name, ...begun.splice(0)]).toEqual(['bets']);
});

test('on a quiet server only testers advance phases', async () => {
  const { world } = await start();
  season.goOn(world);
  world.switches.ahead += 100 * HOUR;
  season.goOn(world);
  expect([season.now(world).name, ...begun]).toEqual(['closed']);
  season.next(world);
  // The phase starts at the present time, not at the end missed 99 hours ago, and `begin` clears
  // the request. The second `goOn` therefore changes nothing.
  season.goOn(world);
  season.goOn(world);
  expect(begun.splice(0)).toEqual(['bets 0']);
});

test('phases that began while the clock was days ahead are dropped when it is corrected', async () => {
  const { world } = await start({ switches: { quiet: false } });
  season.goOn(world);
  world.switches.ahead = 300 * 24 * HOUR;
  season.goOn(world);
  const { name } = season.now(world);
  world.switches.ahead = 0;
  season.goOn(world);
  expect(season.now(world)).toMatchObject({ name, began: world.now });
  begun.length = 0;
  // Smaller corrections give no prize twice.
  world.switches.ahead = HOUR + 5;
  // The position saved by the restart still lies 300 days ahead, so it isn't restored here and the
  // season moves on normally.
  season.goOn(world);
  const now = season.now(world);
  world.switches.ahead = 0;
  season.goOn(world);
  expect(season.now(world)).toEqual(now);
  begun.length = 0;
});

test('testers skip to the next phase', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  server.world.run(() => Object.assign(companion(ann.player), { donateexp: 1_000_000 }));
  await fetchFrom(server, '/test/next', { event: 'donors' });
  server.world.switches.ahead++;
  server.world.tick();
  ann.ask('8.1');
  const { mails } = await ann.hear('8.2');
  expect(mails.map(({ szTitle }) => szTitle)).toContain('心意榜奖励');
});

/** Residents, and two bots that exist only in a table. */
const open = tournamentOf('open', {
  stages: [{ rounds: 3 }, { best: 8, rounds: 3 }],
  ...duels({
    insid: 2301,
    lineUp: 1,
    keepAs: TypeOfFight.TF_GUANJUN,
    botOf: (id) => ({ team: { ...monstersOf(1001), side: { playername: `${id}` } }, power: id }),
  }),
});

test('players and bots complete a tournament, and fights of players are stored', async () => {
  const { world } = await start();
  const people = everybody(world).map(({ id }) => id);
  world.run(() => open.start(world, [...people, 1, 2]));
  // Three rounds of the first stage and three of the second.
  for (let round = 0; round < 6; round++) {
    world.run(() => open.draw(world));
    while (world.run(() => open.play(world, 9)));
  }
  const [best] = open.standing(world);
  expect(people).toContain(best);
  const last = open.all(world).at(-1)!;
  expect(winnerOf(last)).toBe(best);
  expect(keptFight(world, last.fights[0]!.kept!)).toMatchObject({ win: last.winner === 0 });
});

test('computes times of day and weekdays in China', () => {
  const secondsAt = (text: string) => Date.parse(`${text}+08:00`) / 1000;
  const friday = secondsAt('2031-05-02T12:00');
  // The result must be later than the given time: at exactly 12:00 the next is 18:00, and at 18:00
  // it is noon of the next day.
  expect(nextTime(friday, [12, 18])).toBe(secondsAt('2031-05-02T18:00'));
  expect(nextTime(secondsAt('2031-05-02T18:00'), [12, 18])).toBe(secondsAt('2031-05-03T12:00'));
  // Hours may be fractions, 20.5 being 20:30, and weekdays count from Monday as 1 to Sunday as 7.
  expect(nextTime(friday, [20.5], [3, 7])).toBe(secondsAt('2031-05-04T20:30'));
  expect(nextTime(secondsAt('2031-05-04T23:59'), [0], [1])).toBe(secondsAt('2031-05-05T00:00'));
});

/** The power of a bot is its number. */
const cup = tournamentOf('trial', {
  stages: [{ rounds: 3 }, { best: 32, groups: 4, rounds: 3 }, { best: 4, rounds: 2 }],
  wins: 2,
  powerOf: (_, one) => Number(one),
  fight: (_, left, right) => ({ win: left > right, kept: 7 }),
});

test('the strongest wins a tournament of any size', async () => {
  const { world } = await start();
  for (const count of [70, 33, 20, 5, 1, 0]) playCup(world, count);
});

function playCup(world: World, count: number) {
  const all = Array.from({ length: count }, (_, at) => at + 1);
  cup.start(world, all);
  for (let round = 0; round < 8; round++) {
    const drawn = cup.draw(world).flatMap(({ left, right }) => [left, right ?? []].flat());
    // Nobody may be drawn twice in a round. An entrant without an opponent has no `right`, which
    // the empty array drops from the list.
    expect(new Set(drawn).size).toBe(drawn.length);
    if (round < 3) expect(drawn.length).toBe(count);
    // Only odd rounds are played here, so after an even one the next draw has to cope with duels
    // that are still open.
    while (round % 2 && cup.play(world, 5));
  }
  expect(cup.draw(world)).toEqual([]);
  const [first, second] = cup.standing(world);
  // Power equals the number, so the two highest must lead. With one entrant the second is
  // undefined, with none both are.
  expect([first, second]).toEqual([all.at(-1), all.at(-2)]);
  if (count < 32) return;
  const last = cup.all(world).filter(({ stage }) => stage === 1);
  // Each of the four groups has 8 entrants and thus 4 + 2 + 1 = 7 duels, numbered through all its
  // rounds.
  expect(last.filter(({ group }) => group === 3).map(({ place }) => place)).toEqual([
    0, 1, 2, 3, 4, 5, 6,
  ]);
  const best = last.filter(({ round }) => round === 2).map(winnerOf) as Entrant[];
  // The group winners are the four strongest, so these must have been spread over different
  // groups. Sorting as text works because all four numbers have two digits.
  expect(best.sort()).toEqual(all.slice(-4));
  // Two wins decide a duel, and the stronger side wins each fight, so there is never a third.
  expect(last.find(({ round }) => round === 0)!.fights).toEqual([
    { winner: expect.any(Number), kept: 7 },
    { winner: expect.any(Number), kept: 7 },
  ]);
}
