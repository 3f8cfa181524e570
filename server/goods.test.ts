/*
 * Checks how goods are given, counted and taken through `world.run`, with small tables in place of
 * the full ones. Each test starts with a new world and one player, changes amounts inside a run,
 * and then reads wealth, bag and level. A run that throws must leave the player as before.
 */
import { beforeEach, expect, test } from 'vitest';
import { ValueChangeType as Value } from '#logic/data/ValueChangeType';
import { loadTable } from '../tests/loadTable';
import { role } from './core/accounts';
import { Features } from './core/features';
import { Store } from './core/store';
import { openTables } from './core/tables';
import { World } from './core/world';
import { type Feature, type Player, Refusal, refuse } from './feature';
import { countOf, give, has, take } from './goods';
import { bag } from './player/bag';
import { wealth } from './player/wealth';

openTables();
loadTable('wuping_cp_utf8', '物品编号,类型', '2001,2', '3001,1');
loadTable('jingyan_cp', '索引,等级,升级所需经验,升级奖励', '1,1,100,', '2,2,200,1_50', '3,3,,1_70');

let world: World;
let player: Player;
beforeEach(() => {
  world = new World(undefined!, new Features([]), {}, new Store());
  player = world.run(() => world.addPlayer());
});

test('costs are charged completely, or the request is refused without any change', () => {
  world.run(() => give(player, '1_100|2001_5|2001_3|3001_2'));
  // Both gifts of 2001 merge into one entry of 5 + 3 = 8, while each 3001 takes an entry of its
  // own.
  expect(bag(player).items.map(({ dwBaseID, dwCount }) => [dwBaseID, dwCount])).toEqual([
    [2001, 8],
    [3001, 1],
    [3001, 1],
  ]);
  const pay = (goods: string) => () => world.run(() => take(player, goods, 6));
  expect(pay('1_50|2001_9')).toThrow(new Refusal({ code: 6 }));
  // A caller may also buy as much as the player can pay for.
  world.run(() => expect(() => take(player, '1_50|2001_5|2001_4', 6)).toThrow(Refusal));
  expect(has(player, '1_100|2001_8')).toBe(true);
  pay('1_50|2001_8|3001_1')();
  expect(wealth(player)[Value.VCT_NOWGOLD]).toBe(50);
  expect(bag(player).items).toHaveLength(1);
});

test('consequences of a changed amount belong to the same request', () => {
  loadTable('ziyuanmeiju_cp', 'id,item,wealth', '1,701001,3', '3,,1', '23,600023,0');
  const seen: string[] = [];
  const prestige: Feature = {
    amountChanged(player, amount, now, before) {
      seen.push(`${amount}: ${before}-${now}`);
      // Both ids lead to the same amount, so 1 + 2 is reported once, as 0-3.
      if (amount === Value.VCT_SHENGWANG && now >= 10) give(player, '23_1|600023_2');
      if (now === 13) refuse(5);
    },
  };
  world = new World(undefined!, new Features([prestige]), {}, new Store());
  player = world.run(() => world.addPlayer());
  const gain = (points: number) => () =>
    world.run(() => {
      wealth(player)[Value.VCT_SHENGWANG] += points;
    });
  gain(4)();
  gain(8)();
  expect(seen).toEqual(['20: 0-4', '20: 4-12', '1023: 0-3']);
  expect(countOf(player, 23)).toBe(3);
  // At 13 the feature first gives 3 more and then refuses, so the points and the gift must both be
  // undone.
  expect(gain(1)).toThrow(new Refusal({ code: 5 }));
  expect([wealth(player)[Value.VCT_SHENGWANG], countOf(player, 600023)]).toEqual([12, 3]);
  expect(has(player, '23_4')).toBe(false);
});

test('made-up counts are rejected', () => {
  // NaN fails every comparison, so a mere check for too few goods could miss it.
  for (const count of [-5, 0.5, Number.NaN]) {
    expect(() => world.run(() => take(player, [[2001, count]], 6))).toThrow(`${count} of 2001`);
  }
});

test('experience brings levels and their rewards, up to the last level of the table', () => {
  // Levels cost 100 + 200, which leaves 50 of 350; the rewards add 50 + 70 = 120.
  world.run(() => give(player, '3_350'));
  expect(role(player).level).toBe(3);
  expect(wealth(player)).toMatchObject({ [Value.VCT_NOWEXP]: 50, [Value.VCT_NOWGOLD]: 120 });
});
