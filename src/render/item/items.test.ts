/*
 * Tests the popups for gained goods and the item tip in the running client. Each test starts with
 * a new player; the popup tests hand lists straight to OpenLay and check what is shown, mostly
 * through the rows of listLay. Lists that queue up or are held back, by a level-up or by
 * asyncWait, must neither get lost nor change their order. An open popup holds up the next list,
 * so the tests close it themselves.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import type { Player } from '../../../server/feature';
import { gift, play } from '../../../tests/play';
import { find, placeOf, read, tap, tapAfter, until, wait } from '../../../tests/player';
import { LayGotEasy } from './LayGotEasy';
import { LayGotItm } from './LayGotItm';
import { TipItm } from './TipItm';

const STONES = 430031;

let ann: Player;
const held = (id: number) => GlobalData.data.GetBag.getItemByBaseId(id)!;

beforeEach(async () => {
  ann = await play();
});

test('lists that come together are shown one after the other, also when the popup is new', async () => {
  const popup = LayGotEasy.getMe();
  const lists = [STONES, 701001, STONES];
  // There is no wait between the calls, so the later lists arrive before the first has been
  // closed. STONES comes twice to show that equal lists aren't merged.
  for (const itemid of lists) {
    popup.OpenLay([{ itemid }]);
    // Empty lists don't block the queue.
    popup.OpenLay([]);
  }
  for (const id of lists) {
    // isOpen alone could still mean the previous list, so the first row is compared too.
    await until(() => popup.isOpen && popup.uiView!.listLay.array[0]?.dwBaseId === id);
    popup.TurnOff();
  }
});

test('a list that waits for a new level is still there after a lost connection', async () => {
  const { s_LevUpMgr: risen } = GlobalRef;
  const popup = LayGotEasy.getMe();
  risen.celebrate(8, 9);
  popup.OpenLay([{ itemid: STONES }]);
  await until(() => risen.isOpen);
  const { connection } = ann;
  connection!.socket.close();
  // The old connection is kept for comparison: only a different one proves that the client is
  // back.
  await until(() => ann.connection && ann.connection !== connection);
  wait(1000);
  expect([risen.isOpen, popup.isOpen]).toEqual([true, false]);
  risen.TurnOff();
  await until(() => popup.isOpen);
  popup.TurnOff();
});

test('rewards appear one by one, every time', async () => {
  const popup = LayGotEasy.getMe();
  const closed = vi.fn();
  popup.OpenLay([]);
  expect(popup.isOpen).toBe(false);
  const goods = [{ itemid: STONES }, { dwBaseId: 701001, dwCount: 7 }];
  popup.OpenLay(goods, { closed: handler(null, closed) });
  await until(() => popup.isOpen);
  const counts = () => popup.uiView!.listLay.array.map(({ dwCount }) => dwCount);
  // A missing count is shown as 1, and the second row appears only after a while.
  expect(counts()).toEqual([1]);
  wait(200);
  expect(counts()).toEqual([1, 7]);
  popup.TurnOff();
  popup.OpenLay(Array.from({ length: 24 }, () => ({ itemid: STONES, itemcount: 2 })));
  wait(1500);
  expect(counts()).toHaveLength(24);
  popup.TurnOff();
  // The handler belongs to the first filled list; closing the later one, which has no options,
  // doesn't call it again.
  expect(closed).toHaveBeenCalledTimes(1);
});

test('a list that is held back shows as soon as it is let go', async () => {
  const popup = LayGotItm.getMe();
  const again = vi.fn();
  popup.asyncWait();
  popup.OpenLay([{ itemid: STONES }], { again: handler(null, again), againLabel: '再来一次' });
  expect(popup.isOpen).toBeFalsy();
  popup.asyncWait(false);
  await tap('再来一次');
  expect(again).toHaveBeenCalled();
  // The answer opens the popup again.
  popup.OpenLay([{ itemid: STONES, itemcount: 9 }]);
  expect(popup.uiView!.btnAgain.visible).toBe(false);
  await tap('btnConfirm');
  expect(popup.isOpen).toBe(false);
});

test('each tap on the button for more prizes counts, however quick', async () => {
  const popup = LayGotItm.getMe();
  // again is declared below, which works because show first runs after that line.
  const show = () => popup.OpenLay([{ itemid: STONES }], { again: handler(null, again) });
  const again = vi.fn(show);
  show();
  const button = await placeOf('btnAgain');
  const tapped = [1000, 400, 700].map((ms) => {
    tapAfter(ms, button);
    // Counted right after each tap, so a swallowed one would show, for example as [1, 1, 2].
    return again.mock.calls.length;
  });
  expect(tapped).toEqual([1, 2, 3]);
});

test("an item's tip shows how long it lasts, and offers only possible actions", async () => {
  await gift(ann, { goods: `${STONES}_20` });
  await until(() => held(STONES));
  const tip = TipItm.getMe();
  tip.openId(`${STONES}`);
  expect(await read('labName')).toBe('强化石');
  expect(find('btnHC')).toBeUndefined();
  // A day has 86400 seconds and an hour 3600; the other 100 keep the tip at 1 day and 1 hour while
  // the clock runs on.
  const endtick = GlobalData.data.SvrSecs + 86400 + 3700;
  tip.open(Object.assign(held(STONES), { endtick }));
  expect(await read('htmlTime')).toMatch(/1天0?1小时/);
  await tap('btnHC');
  expect(tip.isOpen).toBe(false);
  expect(await read('labPanelTitle')).toBeTruthy();
});

test('what is got on a page that has come over the popup brings it back to the front', async () => {
  await play({ level: 60, day: 8 });
  const popup = LayGotEasy.getMe();
  const { s_ChoseFanPai: page } = GlobalRef;
  popup.OpenLay([{ itemid: STONES }]);
  await until(() => popup.isOpen);
  page.TurnOn();
  await until(() => page.isOpen);
  // Later children are drawn over earlier ones, so a higher index means further in front.
  const isAbove = () => {
    const views = popup.uiView!.parent!.children;
    return views.indexOf(popup.uiView!) > views.indexOf(page.uiView!);
  };
  expect(isAbove()).toBe(false);
  // The popup comes forward at once, but the new goods have to wait until the first list is
  // closed.
  popup.OpenLay([{ itemid: 701001 }]);
  expect(isAbove()).toBe(true);
  popup.TurnOff();
  await until(() => popup.isOpen && popup.uiView!.listLay.array[0]?.dwBaseId === 701001);
  popup.TurnOff();
});
