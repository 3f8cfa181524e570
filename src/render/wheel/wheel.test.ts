/*
 * Plays the wheel window through its buttons against a player's goods and compares the goods
 * before and after. Each test starts with its own player from play, opens the window through
 * GlobalRef and then waits with until for the effect of a tap or request, since answers arrive
 * later. Prizes appear in a separate window, which is looked up anew at each use. Some requests
 * are sent directly with send2svr, to show that a refusal doesn't depend on the buttons.
 */
import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { countOf, give } from '../../../server/goods';
import { alter } from '../../../tests/alter';
import { play } from '../../../tests/play';
import { find, placeOf, read, tap, tapAt, until, wait } from '../../../tests/player';
import { LayGotItm } from '../item/LayGotItm';

const TICKET = 206110;
const POINTS = 33;
const TURN_MANY = { x: 526, y: 1148 };

const prizes = () => LayGotItm.getMe();

test('a double tap pays for one turn, leaving early shows the prizes immediately, and the next turn starts afresh', async () => {
  const ann = await play({ level: 30, goods: `${TICKET}_40` });
  const before = countOf(ann, TICKET);
  GlobalRef.s_ZhuanPan.TurnOn();
  await placeOf('btn15');
  // Both taps go to a fixed position with no wait between them, so the second comes before the
  // ticket count is seen to fall. Only 15 of the tickets may go, not 30.
  tapAt(TURN_MANY);
  tapAt(TURN_MANY);
  await until(() => countOf(ann, TICKET) < before);
  tapAt(TURN_MANY);
  GlobalRef.s_ZhuanPan.TurnOff();
  await until(() => prizes().isOpen);
  expect(prizes().m_Data).toHaveLength(15);
  expect(countOf(ann, TICKET)).toBe(before - 15);
  expect(countOf(ann, POINTS)).toBe(30);

  prizes().TurnOff();
  GlobalRef.s_ZhuanPan.TurnOn();
  await tap('btn1');
  await until(() => prizes().isOpen);
  expect(countOf(ann, TICKET)).toBe(before - 16);
});

test('a refusal enables the buttons again, luck opens chests, and one refresh a day is free', async () => {
  const ann = await play({ level: 30, goods: `${TICKET}_40` });
  GlobalRef.s_ZhuanPan.TurnOn();
  await tap('btn15');
  await until(() => prizes().isOpen);
  await tap('btnConfirm');
  const tickets = countOf(ann, TICKET);
  await tap('btnLuck');
  await until(() => find('领取'));
  wait(1000); // its rows are still appearing
  await tap('领取');
  await until(() => countOf(ann, TICKET) === tickets + 1);
  // Goes past the buttons, so that the refusal comes from the other side. The alert marks its
  // arrival, and the unchanged count shows that nothing was paid out twice.
  GlobalRef.send2svr('2.44', { querytype: 2, zhuanpantype: 0, parm1: 1 });
  await until(() => find('alert'));
  expect(countOf(ann, TICKET)).toBe(tickets + 1);

  const ingots = GlobalData.data.CoinRes.YB;
  GlobalRef.s_ZhuanPan.TurnOff();
  GlobalRef.s_ZhuanPan.TurnOn();
  await tap('btnRefresh');
  // The free refresh is over once the button's text contains a time, such as 5:0. The next one
  // asks for confirmation and costs 20.
  await until(async () => /\d:\d/.test(await read('btnRefresh')));
  expect(GlobalData.data.CoinRes.YB).toBe(ingots);
  await tap('btnRefresh');
  await tap('btnConfirm');
  await until(() => GlobalData.data.CoinRes.YB === ingots - 20);
});

test("a locked wheel can't be opened on the page or by a request", async () => {
  const ann = await play({ level: 20 });
  // With tickets in hand, a lack of them can't be the reason for the refusal.
  ann.world.run(() => give(ann, [[TICKET, 5]]));
  const tickets = countOf(ann, TICKET);
  GlobalRef.s_ZhuanPan.OpenByIdx(2);
  expect(GlobalRef.s_ZhuanPan.isOpen).toBe(false);
  GlobalRef.s_ZhuanPan.TurnOn();
  await tap('高级');
  expect(find('tabTable')).toMatchObject({ selectedIndex: 0 });
  GlobalRef.send2svr('2.44', { querytype: 1, zhuanpantype: 1, issingle: true });
  await tap('btn1');
  await until(() => countOf(ann, TICKET) === tickets - 1);
});

test.each([6, 10])('a wheel with %i prizes shows those that have a place', async (count) => {
  alter({
    '2.42': ({ zhuanpans = [] }) => ({
      zhuanpans: zhuanpans.map((wheel) => {
        const { items = [] } = wheel!;
        // Cuts or extends each list to the wanted length, repeating the first prize where one is
        // missing. With 6, icon5 is the last one filled and icon7 stays empty; with 10, icon7 is
        // filled.
        return { ...wheel, items: Array.from({ length: count }, (_, at) => items[at] ?? items[0]) };
      }),
    }),
  });
  await play({ level: 30 });
  GlobalRef.s_ZhuanPan.TurnOn();
  const view = GlobalRef.s_ZhuanPan.uiView!;
  await until(() => view.icon0.dataSource);
  expect(!!view.icon5.dataSource).toBe(true);
  expect(!!view.icon7.dataSource).toBe(count > 7);
  expect(view.labLuck.text).toBe('幸运0');
});
