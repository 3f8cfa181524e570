/*
 * Cuts the connection from the server's side and checks how the client recovers. Each test starts
 * with a new player, whose socket is ended while windows, goods, a page or a request are in use;
 * the reconnect prompt then opens and closes by itself once the player is in again. Changes made
 * on the server in between must show up on the client afterwards. A login from another device is
 * the exception, as it must not lead to a reconnect.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Button, handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { cubeBag } from '#logic/entity/cubeBag';
import { LayTipBox } from '#render/msgBox/LayTipBox';
import { TipBox } from '#render/msgBox/TipBox';
import { RequestLock, untilAnswered } from '#render/RequestLock';
import type { Player } from '../../../server/feature';
import { cubes } from '../../../server/features/cubeBag';
import { give, take } from '../../../server/goods';
import { vault } from '../../../server/player/bag';
import { wealth } from '../../../server/player/wealth';
import { play } from '../../../tests/play';
import { find, read, tap, until, wait } from '../../../tests/player';
import { RenderMgr } from '../cmn/RenderMgr';
import { GlobalData } from '../data/GlobalData';
import { owned } from '../data/owned';
import { ValueChangeType } from '../data/ValueChangeType';
import { PlatformInterface } from '../plat/PlatformInterface';
import { PanelDCTip } from './PanelDCTip';
import { TipReLinkNew } from './TipReLinkNew';

/**
 * One instance serves all tests, so each must leave it closed.
 */
const prompt = TipReLinkNew.getMe();
/**
 * Replaced on the prototype, so that a logout is recorded but not carried out.
 */
const logOut = vi
  .spyOn(PlatformInterface.prototype, 'PlatLoginOut')
  .mockImplementation(() => undefined as never);
let ann: Player;

beforeEach(async () => {
  ann = await play();
});

test('the prompt takes the place of all windows and questions, until the player is in again', async () => {
  // The spy has no implementation of its own, so the real check still runs and is merely counted.
  const askForNews = vi.spyOn(PlatformInterface.getMe(), 'checkUpdateVer');
  const window = LayTipBox.getMe();
  window.open({ desc: '?' });
  const answer = vi.fn();
  const question = TipBox.STip('?', handler(null, answer), handler(null, answer));
  // Both must be open first, or finding them closed later would prove nothing.
  await until(() => window.isOpen && question.isOpen);
  // Ends the socket abruptly, without telling the client a reason.
  ann.connection!.socket.terminate();
  await until(() => prompt.isOpen);
  expect([window.isOpen, question.isOpen]).toEqual([false, false]);
  await until(() => !prompt.isOpen);
  // Closing the question for the prompt must not count as a yes or a no.
  expect(answer).not.toHaveBeenCalled();
  // The count of attempts is back at 0 after the success, and the update was checked for once.
  expect([prompt.reconnectCount, askForNews.mock.calls.length]).toEqual([0, 1]);
  await until(() => ann.connection);
});

test('what was used up when the line was lost is gone after it', async () => {
  const STARDUST = 23;
  const FRAGMENT = 421001;
  const { world } = ann;
  world.run(() => {
    give(ann, `${STARDUST}_7|${FRAGMENT}_3|380001_1`);
    wealth(ann)[ValueChangeType.VCT_AMULETPOINT] = 5;
    vault(ann).items.push({ i64ItemID: world.newId(), dwBaseID: 207012, dwCount: 1 });
  });
  // Five separate stores of the client, one for each kind of thing given above.
  const held = () => [
    owned(STARDUST),
    GlobalData.data.CoinRes.GetValue(ValueChangeType.VCT_AMULETPOINT),
    GlobalRef.s_Bag.GetFragCnt(FRAGMENT),
    cubeBag.byId.size,
    GlobalData.data.Vault.usedGrid,
  ];
  // All five must be filled first; otherwise the final check would pass at once.
  await until(() => held().every(Boolean));

  ann.connection!.socket.terminate();
  // The server must have noticed the loss before the goods go, so that no notice of it can still
  // reach the client.
  await until(() => !ann.connection);
  world.run(() => {
    take(ann, `${STARDUST}_7|${FRAGMENT}_3`, 1);
    wealth(ann)[ValueChangeType.VCT_AMULETPOINT] = 0;
    cubes(ann).bag = [];
    vault(ann).items = [];
  });
  await until(() => ann.connection && !prompt.isOpen);
  // The client held old amounts through the loss, so the login has to clear what is now empty and
  // not just update what is left.
  await until(() => !held().some(Boolean));
});

test('a page asks again for the list that was lost with the line', async () => {
  // Takes the place of the player from beforeEach, as this test needs a higher level and a later
  // day.
  ann = await play({ level: 60, day: 8 });
  const { s_RankMgr: page } = GlobalRef;
  // With this code in `cut`, opening the page costs the connection. The list is emptied below, or
  // the repeated request would be cut off too.
  ann.world.switches.cut = ['16.2'];
  page.TurnOn();
  await until(() => prompt.isOpen);
  ann.world.switches.cut = [];
  await until(() => page.uiView!.listRank.array.length);
  page.TurnOff();
});

test("requests that cost something wait for the reconnect, and pending ones don't block the player afterwards", async () => {
  const requestLock = new RequestLock();
  const button = new Button();
  const draw = vi.fn();
  expect(requestLock.acquire()).toBe(true);
  untilAnswered(button, { isOpen: true }, draw);
  GlobalRef.send2svr('16.1');
  // The pending request 16.1 is what holds the lock now.
  expect(requestLock.acquire()).toBe(false);
  ann.connection!.socket.terminate();
  // Waits for the client to notice the loss; the server would know earlier.
  await until(() => !RenderMgr.net.isLoggedIn);
  expect(requestLock.acquire()).toBe(false);
  // Something else has drawn the page.
  button.disabled = false;
  wait(300);
  // While offline, the button is disabled again although it was enabled from outside, and the page
  // isn't drawn.
  expect([button.disabled, draw.mock.calls.length]).toEqual([true, 0]);

  await until(() => RenderMgr.net.isLoggedIn && !prompt.isOpen);
  wait(300);
  // After the reconnect the lock can be acquired again, and the page was drawn exactly once.
  expect([requestLock.acquire(), draw.mock.calls.length]).toEqual([true, 1]);
});

test('a login from another device is reported, and the player can only log out', async () => {
  // The page slept: it hears that the line is lost before it hears why.
  prompt.openPrompt();
  await until(() => prompt.isOpen);
  // Unlike a terminated socket, this close carries a message that tells the client why.
  ann.connection!.close('1.16');
  await until(() => PanelDCTip.getMe().isOpen);
  expect(await read('labDCTime')).toContain('其他设备登录');
  wait(8000);
  // After eight seconds the prompt still hasn't come back, and the panel with the reason is still
  // there.
  expect([prompt.isOpen, !!find('diaoxian')]).toEqual([false, true]);
  await tap('sureBtn');
  expect(logOut).toHaveBeenCalledOnce();
  PanelDCTip.getMe().TurnOff();
});
