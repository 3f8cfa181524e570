/*
 * Runs the endless trial and the lending of heroes through a test client, changing the world
 * directly where a request would need too much preparation. The tests cover what happens when
 * something changes midway: the day during a fight, or the owner's heroes during a loan.
 */
import { expect, test } from 'vitest';
import { FullFormationDef } from '#enmu/card';
import { InsMapType } from '#enmu/InsMapType';
import { rewardsOf } from '#logic/entity/endless';
import { itemsIn } from '../../goods';
import { fightersIn, hire, hiredIn } from '../../player/companies';
import { addHero, heroes, heroOf, leaderOf, takeHeroes } from '../../player/heroes';
import { enter, fetchFrom, passDays, start } from '../../testClient';
import { circle } from '../friends';
import { endless } from './trial';

const { FF_UnEnd: ENDLESS } = FullFormationDef;

async function play() {
  const server = await start();
  const ann = await enter(server, 'Ann');
  await fetchFrom(server, '/test/gifts', { level: 100, day: 3 });
  return { server, ann, player: ann.player };
}

test('a wave that is claimed after midnight counts and is paid once', async () => {
  const { server, ann, player } = await play();
  ann.ask('13.5');
  const { buff } = await ann.hear('13.5');
  // A fight is refused while blessings are on offer, so one has to be chosen first.
  await ann.codeOf('13.6', { buffid: buff[0]!.itemid });
  ann.ask('13.8');
  // The fight must have started before midnight, because it carries the day on which it began.
  await ann.hear('7.11');
  passDays(server, 1);
  ann.ask('7.12', { fighttype: InsMapType.IMT_WuJing });
  const { win, items = [] } = await ann.hear('7.13');
  expect(win).toBe(true);
  expect(items).toMatchObject(itemsIn(rewardsOf(1, 1)));
  // The new day began while the top was still 0, so its run starts at wave 1 with none won. The
  // late victory raises only the top.
  expect(endless(player)).toMatchObject({ top: 1, won: 0 });
});

test('when a friend gives up a lent hero, the own hero that it replaced returns immediately', async () => {
  const { server, ann, player } = await play();
  const { player: ben } = await enter(server, 'Ben');
  const { world } = server;
  const lent = world.run(() => {
    circle(player).friends.push(ben.id);
    circle(ben).friends.push(player.id);
    return addHero(ben, 100305).cardonlyid;
  });
  // Hiring directly skips the comparison of strength that the request makes.
  world.run(() => hire(player, ENDLESS, heroOf(ben, lent)!, ben));
  const leader = leaderOf(player);
  const partner = heroes(player).all.find(({ cardonlyid }) => cardonlyid !== leader)!.cardonlyid;
  const arrange = (...ids: number[]) =>
    ann.codeOf('7.4', {
      formationtype: ENDLESS,
      setinfos: ids.map((cardonlyid, at) => ({ cardonlyid, cardpos: [3, 0][at]! })),
    });
  expect(await arrange(leader, partner)).toBe(0);
  const hired = hiredIn(player, ENDLESS)[0]!.id;
  expect(await arrange(leader, hired)).toBe(0);
  // Drops earlier messages, so that the one awaited below was sent after the loss.
  ann.inbox = [];
  world.run(() => takeHeroes(ben, [lent]));
  expect(fightersIn(player, ENDLESS)).toEqual([leader, partner]);
  // Otherwise he would stay in an open editor.
  expect((await ann.hear('2.33')).hireHrros).toEqual([]);
});

test('a player who has lost the lent hero can lend another one', async () => {
  const { server, ann, player } = await play();
  // The leader can't be lent, so neither of these two may be him.
  const [, first, second] = heroes(player).all.map(({ cardonlyid }) => cardonlyid);
  const lend = (cardonlyId: number) => ann.codeOf('13.11', { cardonlyId });
  expect([await lend(first!), await lend(second!)]).toEqual([0, 2]);
  // Losing the hero clears the record of the loan, which otherwise blocks a second one until the
  // next day.
  server.world.run(() => takeHeroes(player, [first!]));
  expect(await lend(second!)).toBe(0);
});
