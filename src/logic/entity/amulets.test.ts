/*
 * Runs the amulet rules on the tables that `openTables` loads before the first test, so the
 * expected numbers depend on their rows.
 */
import { beforeAll, expect, test } from 'vitest';
import type { pbAmuletAttr } from '#netData';
import { openTables } from '../../../server/core/tables';
import { amuletAttrs, amuletSkills, canWear, levelAt, mostExperience, remainsOf } from './amulets';

beforeAll(openTables);

const [LIFE, ATTACK, DAMAGE] = [1, 2, 30];

function worn(lev: number, set: Partial<pbAmuletAttr>) {
  // One entry in `dattrs` is enough, since the bonuses read only the first.
  return { lev, dattrs: [{ attrs: [], skills: [], attrsPlus: [], ...set }] };
}

test('levels raise only the own attributes, and duplicate skills count once', () => {
  const attrs = [{ attrtype: ATTACK, attrvalue: 27 }];
  const attrsPlus = [{ attrtype: DAMAGE, attrvalue: 20 }];
  const plain = worn(0, { attrs, attrsPlus });
  const grown = worn(5, { attrs, attrsPlus });
  expect(amuletAttrs([plain])).toEqual([
    { type: ATTACK, value: 27 },
    { type: DAMAGE, value: 20 },
  ]);
  // The refined 20 + 20 stays 40 because the level bonus skips it, and bonus attributes that the
  // amulet lacks don't appear at all.
  const [attack, damage, ...others] = amuletAttrs([plain, grown]);
  expect(attack.value).toBeGreaterThan(2 * 27);
  expect([damage, others]).toEqual([{ type: DAMAGE, value: 40 }, []]);
  expect(amuletAttrs([worn(999, { attrs: [{ attrtype: LIFE, attrvalue: 5 }] })])).toEqual([
    { type: LIFE, value: 5 },
  ]);

  // The highest level is in the middle, so neither the first nor the last amulet wins by its
  // position.
  const skill = (itemcount: number) => worn(0, { skills: [{ itemid: 53001, itemcount }] });
  expect(amuletSkills([skill(2), skill(3), skill(1)])).toEqual([[53001, 3]]);
});

test.each([
  [0, 40, 5, true],
  [0, 39, 9, false],
  [0, 40, 4, false],
  // The second slot requires only stars.
  [1, 1, 7, true],
  [1, 99, 6, false],
  [2, 99, 9, false],
])('place %i is open at level %i with %i stars: %s', (place, Lev, Star, isOpen) => {
  expect(canWear({ Lev, Star }, place)).toBe(isOpen);
});

test('experience is capped at the last level, and refunded as ashes', () => {
  expect([levelAt(0), levelAt(mostExperience()), levelAt(1e9)]).toEqual([0, 19, 19]);
  // Each ash is worth 5 experience.
  const amulet = (exp: number) => ({ baseid: 390001, exp });
  // Both amulets together yield 24 ashes as material; 128 experience adds floor(128 / 5) = 25, and
  // 0 experience adds none.
  expect(remainsOf([amulet(0), amulet(128)])).toEqual([
    [390051, 4],
    [390002, 24 + 25],
  ]);
});
