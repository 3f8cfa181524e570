/*
 * Checks the windows that show a hero's attributes and skills against a played session of level
 * 60, set up anew before each test. The window tests open a window through its getMe() instance,
 * wait for isOpen and then read the arrays behind its lists instead of pixels. The test of skills
 * needs no window and works on the result of skillsAhead().
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { CardUtils } from '#logic/entity/CardUtils';
import { EntityCard } from '#logic/entity/EntityCard';
import { CmnTable } from '#logic/tables/CmnTable';
import { play } from '../../../tests/play';
import { read, tap, until } from '../../../tests/player';
import { LayDetails } from './LayDetails';
import { LayHeroAbi } from './LayHeroAbi';
import { MgrcardTips } from './MgrcardTips';
import { skillsAhead } from './skillsAhead';

beforeEach(async () => {
  await play({ level: 60 });
});

/**
 * The level is fixed at 42, while insqua can vary, because the test of skills needs grades on both
 * sides of it.
 */
const shown = (cardid: number, insqua = 3) => new EntityCard({ cardid, lev: 42, insqua });

test('the window lists attributes that the hero has, and the others after a tap', async () => {
  LayHeroAbi.getMe().open({ card: shown(100406) });
  await until(() => LayHeroAbi.getMe().isOpen);
  const { listBaseAttr, listAttr } = LayHeroAbi.getMe().uiView!;
  expect(listBaseAttr.array.map(({ type }) => type)).toEqual([2, 1, 3, 4]);
  expect(listAttr.array.every(({ value }) => value)).toBe(true);
  await tap('btnRest');
  expect(listAttr.array.length).toBeGreaterThan(40);
  expect(listAttr.array.some(({ value }) => value === 0)).toBe(true);
  // The window is opened a second time without a card, and the base attributes must then fall back
  // to 0 instead of keeping the last hero's values.
  await tap('desc');
  LayHeroAbi.getMe().open({});
  expect(listBaseAttr.array.every(({ value }) => value === 0)).toBe(true);
});

test('the list of details grows with its rows, up to nine', async () => {
  const kinds = CmnTable.GetLBList('shuxingleixing_cp').filter(({ display }) => display);
  // The getter is replaced on the prototype, so it also applies to cards that the window may get
  // from elsewhere.
  const attrs = vi.spyOn(EntityCard.prototype, 'AttrFull', 'get');
  const heights: number[] = [];
  // Four rows still fit the least height of 320. From five to nine rows it goes from 434 to 570,
  // and at ten it drops to 460.
  for (const length of [0, 4, 5, 9, 10]) {
    attrs.mockReturnValue(kinds.slice(0, length).map(({ enum: type }) => ({ type, value: 5 })));
    LayDetails.getMe().open(shown(100406));
    await until(() => LayDetails.getMe().isOpen);
    heights.push(LayDetails.getMe().uiView!.Bg.height);
  }
  // Restored before the assertion, so that a wrong height doesn't leave the getter replaced for
  // later tests.
  attrs.mockRestore();
  expect(heights).toEqual([320, 320, 434, 570, 460]);
});

test('skills are listed once, by grade, and marked as unlocked or not', () => {
  // With insqua 2 the grades 0 and 2 are reached, while 4 and 6 are still ahead.
  const skills = skillsAhead(shown(100406, 2));
  const byGrade = skills.filter(({ when }) => when.includes('阶'));
  expect(byGrade.map(({ when, isReached }) => `${when} ${isReached}`)).toEqual([
    '0阶激活 true',
    '2阶激活 true',
    '4阶激活 false',
    '6阶激活 false',
  ]);
  // A skill counts as repeated when both its id and level match, so the set of these pairs must be
  // as large as the list.
  expect(new Set(skills.map(({ skill }) => `${skill.dwBaseId}_${skill.dwLevel}`)).size).toBe(
    skills.length,
  );
});

test('a hero that can be summoned is shown with its initial attributes', async () => {
  MgrcardTips.getMe().open(CardUtils.getNewCard(100205));
  await until(() => MgrcardTips.getMe().isOpen);
  const { listAttr, listSkill, labName } = MgrcardTips.getMe().uiView!;
  expect(labName.text).toBe('玄机');
  // Life is 1039, plus 102 for the first level.
  expect(listAttr.array.find(({ type }) => type === 1)?.value).toBe(1141);
  expect(listSkill.array).toHaveLength(4);
  expect(await read('labCP')).not.toBe('0');
  await tap('btnClose');
  expect(MgrcardTips.getMe().isOpen).toBe(false);
});
