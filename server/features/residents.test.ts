/*
 * Checks the residents on a started test server whose clock is moved by setting
 * world.switches.ahead in seconds. Some tests compare numbers of people, levels and power on given
 * days. Others bring teams to equal power and let them fight with many seeds, where a share of
 * wins within wide limits is enough. People are read and changed inside world.run.
 */
import { expect, test } from 'vitest';
import { DAY } from '#utils/seconds';
import { role } from '../core/accounts';
import type { Player } from '../feature';
import { fight } from '../fight/fight';
import type { Team } from '../fight/teams';
import { everybody, isHere, personNamed, shown } from '../people';
import { familyOf, withStars } from '../player/heroes';
import { bestPower, placedIn } from '../player/lineUps';
import { teamOf } from '../player/team';
import { EASY_RIVAL, isResident } from '../residents';
import { enter, start } from '../testClient';
import { rivalWith, seen } from './arena/places';
import { raiseToPower } from './crystal';
import regular from './regularOnDay42.json';

test('residents live in the city, and some of them are online at any hour', async () => {
  const server = await start();
  await enter(server, 'Ann');
  const { world } = server;
  const people = world.run(() => everybody(world));
  const residents = people.filter(isResident);
  // The one person who isn't a resident is Ann.
  expect([people.length, residents.length]).toEqual([73, 72]);
  for (let hour = 0; hour < 24; hour++) {
    world.switches.ahead = hour * 3600;
    const here = residents.filter(isHere).length;
    expect(here).toBeGreaterThan(10);
    expect(here).toBeLessThan(60);
  }
});

test('residents grow with the city, even if the clock jumps by weeks or backwards, and more join them', async () => {
  const server = await start();
  const { world } = server;
  const on = (day: number) => {
    // Day 1 is the start itself, so day 30 lies 29 days ahead.
    world.switches.ahead = (day - 1) * DAY;
    // Reading alone lets them grow, too.
    const people = world.run(() => world.look(() => everybody(world)));
    return people.sort((a, b) => bestPower(b) - bestPower(a));
  };
  // In thousands, rounded: a power of 274,600 becomes 275.
  const strongest = (day: number) => Math.round(bestPower(on(day)[0]!) / 1000);
  const month = strongest(30);
  expect([on(30).length, month > 250 && month < 300]).toEqual([96, true]);
  const week = strongest(7);
  // The second strongest(30) runs after the clock went back to day 7. The same result as before
  // shows that power follows from the day, not from the days visited in between.
  expect([week > 85 && week < 106, strongest(30)]).toEqual([true, month]);
  expect(role(personNamed(world, `s1.${EASY_RIVAL}`)!).level).toBe(10);
});

test('the parts of a profile that others see are consistent', async () => {
  const server = await start();
  await enter(server, 'Ann');
  const { world } = server;
  const seen = world.run(() => shown(personNamed(world, 's1.齐天')!));
  const { simpleinfo, formations = [], formationOnlyIds = [] } = seen;
  expect(simpleinfo).toMatchObject({ myname: 's1.齐天', onlyId: expect.any(String) });
  expect(simpleinfo.fightscore![0]).toBeGreaterThan(1000);
  expect([formationOnlyIds.length, simpleinfo.fightscore!.length]).toEqual([15, 15]);
  const placed = formationOnlyIds[0]!.onlyids!;
  // A line-up has nine places, five of them filled; the empty ones hold a falsy id, which the
  // filter drops.
  expect([placed.length, placed.filter(Boolean).length]).toEqual([9, 5]);
  const known = formations.map((hero) => hero?.cardonlyid);
  expect(known).toEqual(expect.arrayContaining(placed.filter(Boolean)));
});

test('equal power makes an even fight, whether it comes from few stars or many', async () => {
  const { world } = await start();
  // Gives the same resident's placed heroes the wanted stars and one fixed level, then brings the
  // resident to 300,000, so that the two teams differ in where their power comes from and not in
  // its amount.
  const teamWithStars = (star: number) =>
    world.run(() => {
      const resident = personNamed(world, 's1.齐天')!;
      for (const { hero } of placedIn(resident, 0)) {
        const cardid = withStars(familyOf(hero), star);
        Object.assign(hero, { cardid, insqua: star, lev: 90 });
      }
      raiseToPower(resident, 300_000);
      return teamOf(resident, 0, true);
    });
  const [few, many] = [teamWithStars(6), teamWithStars(12)];
  const rounds = 15;
  const seeds = Array.from({ length: 60 }, (_, at) => at);
  // Counts the wins of the team with many stars. It stands first for odd seeds and second for even
  // ones, where a lost fight of the first team is its win. So an advantage of one side cancels
  // out.
  const won = seeds.filter((seed) =>
    seed % 2 ? fight([many, few], rounds, seed).win : !fight([few, many], rounds, seed).win,
  );
  // Of 60 fights, 19 to 41 wins pass.
  expect(won.length / seeds.length).toBeGreaterThan(0.3);
  expect(won.length / seeds.length).toBeLessThan(0.7);
});

test('even power is an even fight against all that a regular player has learned by the sixth week', async () => {
  const { world } = await start();
  world.switches.ahead = 41 * DAY;
  // Recorded from `npm run days`
  const { power, team } = regular as unknown as { power: number; team: Team };
  const won = world.run(() => {
    // Relative distance: at a power of 200,000, a resident with 220,000 is 0.1 away.
    const distance = (one: Player) => Math.abs(bestPower(one) / power - 1);
    const nearest = everybody(world)
      .sort((one, other) => distance(one) - distance(other))
      .slice(0, 8);
    return nearest.flatMap((resident) => {
      // Even the nearest residents differ a little from the recorded power, so each is set to it
      // before the fights.
      raiseToPower(resident, power);
      const theirs = teamOf(resident, 0, true);
      // Eight residents with 20 seeds each make 160 fights, with sides swapped as above; true is a
      // win of the regular player's team.
      return Array.from({ length: 20 }, (_, seed) =>
        seed % 2 ? fight([team, theirs], 15, seed).win : !fight([theirs, team], 15, seed).win,
      );
    });
  });
  const share = won.filter(Boolean).length / won.length;
  expect(share).toBeGreaterThan(0.3);
  expect(share).toBeLessThan(0.65);
});

test("the arena's first gets stronger as the city does", async () => {
  const { world } = await start();
  const powerOn = (day: number) => {
    world.switches.ahead = (day - 1) * DAY;
    return world.run(() => seen(rivalWith(world, -1)!).fightscore!);
  };
  // The first must not change during the first two weeks, and has to be more than 1.8 times as
  // strong by day 90.
  expect(powerOn(14)).toBe(powerOn(1));
  expect(powerOn(90) / powerOn(1)).toBeGreaterThan(1.8);
});
