/*
 * Runs three scenarios for lords through a test client against a real server: levelling and
 * grading, learning and ordering skills, and backing a line-up in a fight. Requests go out as
 * messages and the answering codes are compared, while the resulting state is mostly read straight
 * from the server's player. Each scenario is cumulative, so its requests must stay in sequence.
 */
import { expect, test } from 'vitest';
import { spending } from '../../tests/spending';
import { enter, type Server, start, type TestClient } from '../testClient';
import { powersOf, shownLineUps } from './lineUps';
import { lordOf } from './lords';

const [STAG, FIREBIRD, LION] = [10001, 20001, 40001];

/**
 * Relies on a single connected client per server, since it takes the first player online.
 */
const playerOn = ({ world }: Server) => world.online[0]!;

/**
 * Waits for each answer before asking again, so the codes stand in request order.
 */
async function results(ann: TestClient, ask: () => void, times = 1) {
  const codes: number[] = [];
  for (let i = 0; i < times; i++) {
    ask();
    codes.push((await ann.hear('2.6')).code);
  }
  return codes;
}

test('the last task awakens a lord; his grades unlock bonuses that work in fights', async () => {
  const server = await start();
  const ann = await enter(server, 'test');
  const levelUp = () => ann.ask('2.132', { lordindex: STAG });
  expect(await results(ann, levelUp)).toEqual([2]);

  // Task 3 sets the fourth bit, which completes 15 (binary 1111) and awakens the lord with 44001
  // in his first slot.
  ann.ask('3.50', { index: LION, taskindex: 0 });
  expect(await ann.hear('3.51')).toMatchObject({ thecode: 11 });
  ann.ask('3.50', { index: LION, taskindex: 3 });
  expect(await ann.hear('3.51')).toMatchObject({ thecode: 0, task: 15 });
  expect(lordOf(playerOn(server), LION)).toMatchObject({ order: [44001, 0, 0, 0] });

  const power = () => powersOf(playerOn(server))[0]!;
  const before = power();
  const spent = spending(ann.player);
  // This request was refused with 2 before the awakening. Now nine requests add experience and the
  // tenth, answered with 5, reaches level 2 with none left over.
  expect(await results(ann, levelUp, 10)).toEqual([...Array(9).fill(0), 5]);
  expect(spent()).toBe('8_7600');
  expect(lordOf(playerOn(server), STAG)).toMatchObject({ lev: 2, exp: 0 });
  expect(power()).toBeGreaterThan(before);

  const grade = () => ann.ask('2.129', { godweaponindex: STAG });
  expect(await results(ann, grade)).toEqual([2]);
  // These codes are dropped; the next line checks that levelling has stopped again, which the new
  // grade then lifts.
  await results(ann, levelUp, 80);
  expect(await results(ann, levelUp)).toEqual([2]);
  expect(await results(ann, grade)).toEqual([0]);
  await results(ann, levelUp, 100);
  // The third grade has a choice.
  expect(await results(ann, grade)).toEqual([3]);
  expect(await results(ann, () => ann.ask('2.129', { godweaponindex: STAG, techid: 12 }))).toEqual([
    0,
  ]);
  expect(lordOf(playerOn(server), STAG)).toMatchObject({
    gradelev: 3,
    chosen: [12],
    opened: [0, 0, 0, 2],
  });
});

test('lords learn skills one by one and cast them in the chosen order', async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const teach = async (opttype: number, param1 = 0) => {
    ann.ask('3.52', { opttype, lordindex: FIREBIRD, param1, param2: 1 });
    return (await ann.hear('3.53')).code;
  };
  const order = () => lordOf(playerOn(server), FIREBIRD)!.order;
  const spent = spending(ann.player);
  expect([await teach(1, 42001), await teach(1, 42005), await teach(1, 41002)]).toEqual([11, 8, 7]);
  // The order matters: 42002 can't be put in a slot until it is learned, so the same request fails
  // with 9 first and succeeds last.
  expect([await teach(3, 42002), await teach(1, 42002), await teach(3, 42002)]).toEqual([9, 0, 0]);
  expect(order()).toEqual([42001, 42002, 0, 0]);
  // One item for all six requests, so the refused ones cost nothing.
  expect(spent()).toBe('480003_1');

  const arrange = (tecid: number[]) =>
    results(ann, () => ann.ask('3.54', { godindex: FIREBIRD, tecid }));
  // Here 102 stands for 42002 and 101 for 42001. Repeated, unknown or entirely empty choices are
  // refused below.
  expect(await arrange([102, 101, 0, 0])).toEqual([0]);
  expect(order()).toEqual([42002, 42001, 0, 0]);
  expect([
    await arrange([102, 102, 0, 0]),
    await arrange([1, 0, 0, 0]),
    await arrange([0, 0, 0, 0]),
  ]).toEqual([[2], [2], [2]]);

  expect(await teach(2)).toBe(0);
  expect(order()).toEqual([42001, 0, 0, 0]);
});

test("a line-up's lord brings his battle array and casts a skill each round", async () => {
  const server = await start();
  const ann = await enter(server, 'Ann');
  const give = async (parm1: number, parm2: number) => {
    ann.ask('2.81', { querytype: 2, parm1, parm2 });
    return (await ann.hear('2.82')).thecode;
  };
  const { infos, zhenxingindex } = ann.told('7.1').teams[0]!;
  ann.ask('7.2', { cardids: infos, zhenxingindex, godweaponindex: FIREBIRD });
  await ann.hear('2.6');
  // After these four answers the line-up holds array 2, as the first request asked.
  expect([
    await give(2, FIREBIRD),
    await give(2, FIREBIRD),
    await give(4, FIREBIRD),
    await give(1, LION),
  ]).toEqual([18, 17, 12, 16]);
  expect(shownLineUps(playerOn(server)).formationOnlyIds[0]).toMatchObject({ zhenfatype: 2 });

  await fetch(`http://127.0.0.1:${server.port}/test/fight`, {
    method: 'POST',
    body: new URLSearchParams({ fight: '1012' }),
  });
  const { carobjs } = await ann.hear('7.11');
  // The array's length must match too, so no second lord may appear.
  expect(carobjs.filter(({ cardpos }) => cardpos < 0)).toMatchObject([
    { cardid: FIREBIRD, isplayerteam: true, SelectSkillByIndex: 42001 },
  ]);
});
