/*
 * Checks the numbers that the balance functions work out, partly against exact strings and partly
 * as ratios. Attributes are written as `id_value` pairs joined by `|`, and a line-up as
 * `monster_place` pairs, so several tests split these texts before comparing. The exact values pin
 * the present balance: a change of a formula behind them fails here, even if monsters stay
 * consistent with each other.
 */
import { expect, test } from 'vitest';
import {
  alone,
  asStrong,
  attrs,
  common,
  fights,
  five,
  goods,
  grow,
  lifeFor,
  monster,
  placesOf,
  powerAgainstRows,
  reach,
} from '#balance';

test('monsters are as strong as the game was tried with', () => {
  expect(monster(60, 1, 'mage')).toEqual({
    attrs: '1_38732|2_12104|3_2824|4_202',
    cp: 19407,
  });
  expect(monster(reach(45), 0.95, 'lone').attrs).toBe('1_263084|2_10962|3_3836|4_202');
  expect(monster(57, 1, 'world', lifeFor(57, 500)).attrs).toMatch(/^1_16337\d{4}\|2_18317\|/);
});

test('a level of a growth system gives and costs its share', () => {
  const crystal = { open: 26, share: 0.1, parts: 1, levels: 30, all: true };
  const { points, cost } = grow(crystal, 2);
  expect(attrs(points)).toBe('1_166|2_35|3_12');
  expect(goods(cost / 3, 480001)).toBe('480001_7');
  expect(goods((cost * 2) / 3, 8, 37.6)).toBe('8_31000');
});

test('a weaker monster has the level of an equally strong common one', () => {
  expect(asStrong(40, 1)).toBe(40);
  // Splitting `1_38732|2_12104|…` at both separators gives 1, 38732, 2, 12104, so index 3 is the
  // value of attribute 2.
  const attack = (level: number, force: number) =>
    Number(monster(level, force, 'fighter').attrs.split(/[_|]/)[3]);
  for (const force of [0.5, 0.8, 1.05]) {
    // With one digit of precision, the ratio must lie within 0.05 of 1.
    expect(attack(asStrong(60, force), 1) / attack(60, force)).toBeCloseTo(1, 1);
  }
});

test('fights share the common monsters, and only bosses have rows of their own', () => {
  const { instances, lineUps, own, power } = fights(4, 2, (floor) => ({
    name: `第${floor}层`,
    ground: 1,
    foes: floor === 2 ? alone('熊力', 45) : five(32),
  }));
  expect(instances.map((row) => row.副本id)).toEqual([4001, 4002]);
  const [first, second] = lineUps.map((row) => row.显示怪物);
  const places = first!.split('|').map((foe) => foe.split('_').map(Number));
  const known = new Set(common().map((row) => row.怪物ID));
  expect(places.map(([id]) => known.has(id!))).toEqual(Array(5).fill(true));
  // A set drops duplicates, so five entries mean that no two monsters share a place.
  expect(new Set(places.map(([, place]) => place)).size).toBe(5);
  expect(second).toBe('11040021_3');
  expect(own).toMatchObject([{ 怪物ID: 11040021, 怪物名称: '熊力', 等级: 59 }]);
  const againstRows = powerAgainstRows(common(), [{ 副本id: '4001', 显示怪物: first! }], '4001');
  expect(power(1) / againstRows).toBeCloseTo(1, 1);
});

// Levels may be fractions, yet each monster placed must have an ID among the common rows.
test.each([1, 99.6, 150.9, 199.5, 411, 500])('there are common monsters for level %d', (level) => {
  const known = new Set(common().map((row) => row.怪物ID));
  for (const [id] of placesOf([{ kind: 'mage', level, place: 0 }])) expect(known).toContain(id);
});
