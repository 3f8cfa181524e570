/*
 * Drives the running game through the skill editor, from opening it in debug mode to closing it.
 * Cast times are measured on the combat clock, so the changed argument can be checked by its
 * effect on the hit. Each cast waits for the previous state to settle.
 */
import { expect, test } from 'vitest';
import { combatTimer } from '#engine';
import { CmnFrame } from '#frame/CmnFrame';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GetLB } from '#logic/tables/CmnTable';
import { play } from '../../../tests/play';
import { find, tap, until, wait } from '../../../tests/player';

const SKILL = 10011;
const DELAY = 900;

test('a skill is cast, its timing changed, cast again, and restored', async () => {
  await play();
  const editor = GlobalRef.s_SKEditor;
  expect(editor.TurnOn()).toBe(false);
  // Without this flag TurnOn returns false, as checked just before.
  CmnFrame.GetIns.SetPro('system.debug', true);
  combatTimer.scale = 2;
  editor.TurnOn();
  const target = () => find('foe0') as any;
  await until(() => target()?.cret);
  wait(2000);

  /** Casts the skill and returns the time until the target is hit, in ms. */
  const cast = async () => {
    const begin = combatTimer.now;
    await tap('btnModSkill');
    await until(() => target().cret.curHP === 7000);
    const struck = combatTimer.now - begin;
    // The next cast may only begin once the box is fully opaque again.
    await until(() => find('boxCenter')!.alpha === 1);
    return struck;
  };
  await cast();
  const usual = await cast();
  const args = editor.uiView!.listSkillArgs.array;
  args.find(({ argInfo }) => argInfo[0] === 'retDelay')!.value = DELAY;
  // Half of the delay, 450 ms, leaves a margin for uneven timing.
  expect((await cast()) - usual).toBeGreaterThan(DELAY / 2);
  await tap('btnRestSkill');
  expect(GetLB('jineng_cp').getDetail(SKILL)![1]!.retDelay || 0).toBe(0);

  await tap('btnClose');
  await until(() => !editor.isOpen);
  // Closing must keep the speed set above and remove the target.
  expect([combatTimer.scale, find('foe0')]).toEqual([2, undefined]);
});
