/*
 * Plays the gem dungeon through taps and claims, then checks the plain rules for done bits and
 * line-up conditions. The steps of the first test build on each other: its two wins bring the six
 * stars that the later claims depend on.
 */
import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { doneInfo, isMet, starsIn, wasRewarded } from '#logic/entity/gemDungeon';
import { pairsOf } from '#utils/pairs';
import { gemBag } from '../../../../server/features/gemBag';
import { alter } from '../../../../tests/alter';
import { seeGains } from '../../../../tests/gains';
import { play } from '../../../../tests/play';
import { said, tap, until } from '../../../../tests/player';
import { LayGemChallenge } from './LayGemChallenge';

test('a stage is won with a line-up of its own, and its stars bring rewards once', async () => {
  const ann = await play({ level: 200, heroes: '100105,100505,101705,104605' });
  const { s_GemIns: dungeon, s_GemInsField: field } = GlobalRef;
  dungeon.TurnOn();
  await tap('gembox1');
  expect(said()).toContain('先通过前面的关卡');

  // Goes from the map cell to the closed victory screen. The last wait matters, as the next tap
  // needs the open map.
  const win = async (stage: number) => {
    await tap(`gembox${stage}`);
    await tap('btnChlg');
    await tap('btnAuto');
    await tap('btnSave');
    await until(() => field.combating, 500);
    field.CheckPlayEnd();
    await tap('jiesuan3/btnDone');
    await until(() => dungeon.isOpen);
  };
  await win(0);
  await win(1);
  // Two stages with 3 stars each make 6, stage 3 is next, and one first win is left for today.
  expect([dungeon.curIns, dungeon.CurStarCnt, dungeon.LeftCnt]).toEqual([3, 6, 1]);
  const won = dungeon.stagesOf(1).slice(0, 2);
  const gems = won.flatMap(({ firstRwd }) => pairsOf(firstRwd)).reduce((sum, [, n]) => sum + n, 0);
  expect(gemBag(ann).gems).toHaveLength(gems);

  await tap('gembox0');
  await tap('btnChlg');
  expect(said()).toContain('这一关已经拿满星星');
  LayGemChallenge.getMe().TurnOff();

  // The answers to claims are enough, whether they succeed with code 0 or 1.
  alter({
    '13.17': () => undefined,
    '2.6': (answer) => ({ ...answer, code: answer.code || Number(answer.parm1 === 2) }),
  });
  // No chapter has all its stars yet, so the mark stands for the daily reward alone and goes with
  // it.
  const isWaiting = () => dungeon.uiView!.imgTipDaily.visible;
  expect(isWaiting()).toBe(true);
  await tap('btnDailyRwd');
  await tap('btnGet');
  await until(() => dungeon.DailyGot);
  expect(isWaiting()).toBe(false);
  await seeGains();
  dungeon.claim(1);
  await until(() => said().includes('奖励已经领取'));
  dungeon.claim(2, 6);
  await until(() => dungeon.stateOfStep(dungeon.steps[0]!) === 'done');
  await seeGains();
  dungeon.claim(3, 1);
  await until(() => said().includes('还没有拿到这一章的所有星星'));
  dungeon.claim(0, 5);
  await until(() => said().includes('先通过前面的关卡'));
});

test("the highest bit stands for the first reward, and isn't taken for a minus sign", () => {
  // In JavaScript a bitwise result with bit 31 set is negative, so doneInfo has to bring it back
  // above zero.
  const info = doneInfo(2);
  expect([info > 0, wasRewarded(info), starsIn(info)]).toEqual([true, true, 2]);
  expect(wasRewarded(3)).toBe(false);
});

test.each([
  ['nobody is asked for', 14, 0, 0, true],
  ['at least one mage', 8, 2, 1, true],
  ['at least two mages', 8, 2, 2, false],
  ['at most one tank', 6, 1, 1, false],
  ['exactly one of a camp', 2, 0, 1, true],
])('%s', (_, kind, compare, count, isAllowed) => {
  // Two heroes have job 0, so "at most one tank" fails; only one has job 2, so there is one mage
  // but not two.
  const heroes = [
    { camp: 1, job: 0, star: 5 },
    { camp: 1, job: 0, star: 5 },
    { camp: 2, job: 2, star: 5 },
  ];
  expect(isMet({ kind, compare, count }, heroes)).toBe(isAllowed);
});
