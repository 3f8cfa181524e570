import { expect, test } from 'vitest';
import { asStrong, attrs, goods, grow, lifeFor, monster, reach, stageFoes } from '#balance';

test('monsters are as strong as the game was tried with', () => {
  expect(monster(stageFoes(101), 1, 'mage')).toEqual({
    attrs: '1_37137|2_11605|3_2708|4_200',
    cp: 14774,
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

test('a weaker monster has the level of one who is as strong', () => {
  expect(asStrong(40, 1)).toBe(40);
  const attack = (level: number, force: number) =>
    Number(monster(level, force, 'fighter').attrs.split(/[_|]/)[3]);
  for (const force of [0.5, 0.8, 1.05]) {
    expect(attack(asStrong(60, force), 1) / attack(60, force)).toBeCloseTo(1, 1);
  }
});
