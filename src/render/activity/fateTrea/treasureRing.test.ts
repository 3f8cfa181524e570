/*
 * Draws once with 11 tickets in the bag and waits for the prize, first in the goods on the server
 * and then in the prize window. All 11 tickets must still be there afterwards.
 */
import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { countOf } from '../../../../server/goods';
import { play } from '../../../../tests/play';
import { tap, until } from '../../../../tests/player';
import { LayGotEasy } from '../../item/LayGotEasy';

const TICKET = 430000;
const POINT = 206411;

test('the light stops and shows the prize, and whoever leaves before sees it at once', async () => {
  const ann = await play({ level: 40, day: 2, goods: `${TICKET}_11` });
  const { a_fateTrea: ring } = GlobalRef;
  ring.TurnOn();
  await tap('Btn_one');
  await until(() => countOf(ann, POINT) === 1);
  await until(() => LayGotEasy.getMe().isOpen);
  expect(countOf(ann, TICKET)).toBe(11);
});
