/*
 * Checks two games of chance and the window linking to them. The server books a draw at once while
 * the animation still runs, so the tests compare goods counted on the server with what the windows
 * show, and tap again in between to prove that nothing is drawn twice.
 */
import { expect, test } from 'vitest';
import type { Label } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { countOf } from '../../../server/goods';
import { play } from '../../../tests/play';
import { find, tap, tapAt, until } from '../../../tests/player';
import { LayGotEasy } from '../item/LayGotEasy';

const TICKET = 430000;
const POINT = 206411;
const DIE = 430008;
const place = { x: 166, y: 1150 };
const roll = { x: 375, y: 727 };

test('the light stops at the prize, leaving early shows the prize immediately, and the next draw starts afresh', async () => {
  const ann = await play({ level: 40, day: 5, goods: `${TICKET}_3` });
  const { a_fateTrea: ring } = GlobalRef;
  const prizes = LayGotEasy.getMe();
  ring.TurnOn();
  await tap('Btn_one');
  await until(() => countOf(ann, POINT) === 1);
  await until(() => prizes.isOpen);
  // The first draw costs no ticket: all 3 remain, and the second draw brings them to 2.
  expect(countOf(ann, TICKET)).toBe(3);
  prizes.TurnOff();

  await tap('Btn_one');
  tapAt(place);
  await until(() => countOf(ann, POINT) === 2);
  // Taps during the animation must not draw again; afterwards one ticket and one point have
  // changed.
  tapAt(place);
  ring.TurnOff();
  await until(() => prizes.isOpen);
  expect(countOf(ann, TICKET)).toBe(2);
  prizes.TurnOff();

  ring.TurnOn();
  await tap('Btn_one');
  await until(() => prizes.isOpen);
  expect(countOf(ann, POINT)).toBe(3);
});

test('a double tap rolls the die once, and its dots count when it has stopped', async () => {
  const ann = await play({ level: 40, day: 9, goods: `${DIE}_3` });
  GlobalRef.s_Shake.TurnOn();
  await tap('Btn_ten');
  tapAt(roll);
  await until(() => countOf(ann, DIE) === 2);
  tapAt(roll);
  const dots = GlobalRef.s_Shake.uiView!.boxGifts.getChildByName<Label>('count')!;
  // The die is already spent on the server, but the dots must wait for the animation.
  expect(dots.text).toBe('0');
  await until(() => LayGotEasy.getMe().isOpen);
  await until(() => Number(dots.text) > 0);
  expect(countOf(ann, DIE)).toBe(2);
});

test('the window of the draws links to those that are running', async () => {
  await play({ level: 40, day: 5 });
  const { a_fateTrea: ring, s_HD_Count: draws } = GlobalRef;
  draws.TurnOn();
  await tap('drawTime/btnFate');
  await until(() => ring.isOpen);
  // Passes whether the button is hidden or absent.
  expect(find('drawTime/btnShake')?.visible).toBeFalsy();
});
