/*
 * Plays the daily dungeons from their page: fights, sweeps, the button for all types, tabs and
 * locked levels. Taps and requests go to a server in the same process, and the tests compare the
 * page, the client's bag and the server's records. Where the order of messages matters, answers
 * are held back and released by hand.
 */
import { expect, test, vi } from 'vitest';
import { Resource } from '#enmu/item';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { DAY } from '#utils/seconds';
import { dungeons } from '../../../server/features/dailyDungeons';
import { countOf } from '../../../server/goods';
import { untried } from '../../../server/tries';
import { withhold } from '../../../tests/alter';
import { seeGains } from '../../../tests/gains';
import { onRequest } from '../../../tests/intercept';
import { otherRows } from '../../../tests/otherRows';
import { play, upToDate } from '../../../tests/play';
import { find, placeOf, read, said, tap, tapAt, until } from '../../../tests/player';

const PILLS = 480021;
/**
 * Reads the bag of the client, so waiting for it also shows that the server's message has arrived.
 */
const held = () => GlobalData.data.GetBag.GetItemCnt(PILLS);

test('a level is won once, and then swept while there are tries', async () => {
  const { world } = await play({ level: 150 });
  GlobalRef.m_DayInsMgr.OpenType(0);
  await tap('fight');
  const { m_DayInsFieldMgr: field, m_DayInsMgr: dungeons } = GlobalRef;
  await until(() => field.combating, 500);
  expect(dungeons.isOpen).toBe(false);
  field.CheckPlayEnd();
  await tap('jiesuan3/btnDone');
  await until(() => dungeons.isOpen);
  // The first win brings 6 pills. The sweeps below add 12, which makes 18.
  expect(held()).toBe(6);

  await tap('btnFree');
  await until(() => held() === 18);
  await seeGains();
  expect(await read('htmlTime')).toContain('0');
  expect(dungeons.uiView!.btnAuto.disabled).toBe(true);
  await tap('sweep');
  expect(said()).toContain('今天的次数用完了');
  // Sent past the page, because the refusal of the server is tested: only level 1 has been won,
  // and this asks for level 3.
  dungeons.send2svr('7.18', { nType: 1, nLevel: 3, num: 1 });
  await until(() => said().includes('请先通过前面的难度'));

  // The tries return at midnight, also while the page is open.
  world.switches.ahead += DAY;
  world.tick();
  await until(() => !dungeons.uiView!.btnFree.disabled);
  dungeons.TurnOff();
});

test('one tap uses the free tries of all types, and another one meanwhile no ingots', async () => {
  const ann = await play({ level: 150 });
  // Two types have a passed level and unused tries, so one tap has to send exactly two requests.
  const kinds = { 1: { level: 2, ...untried }, 3: { level: 1, ...untried } };
  ann.world.run(() => Object.assign(dungeons(ann), { kinds }));
  GlobalRef.m_DayInsMgr.OpenType(0);
  const ingots = countOf(ann, Resource.INGOTS);
  const used = () => Object.values(dungeons(ann).kinds).map((kind) => kind.used);
  // Found once, so that both taps hit the same spot whatever state the button is in by then.
  const at = await placeOf('btnAuto');
  // Other servers may send the progress after the result.
  const progress = withhold('7.17');
  // Requests to sweep are parked here, and the server handles one only when the test runs its
  // answer.
  const requests: (() => void)[] = [];
  onRequest((_player, { code }, answer) => {
    if (code === '7.18') requests.push(answer);
    else answer();
  });
  tapAt(at);
  await until(() => requests.length === 1);
  ann.world.run(requests[0]!);
  // The second request follows the first result although the progress is still withheld, so the
  // client doesn't wait for `7.17`.
  await until(() => requests.length === 2);
  tapAt(at);
  await upToDate();
  // The tap in between has added no third request.
  expect(requests).toHaveLength(2);
  ann.world.run(requests[1]!);
  progress.deliver();
  await until(() => used().every((times) => times > 0));
  // Rewards may add ingots, so only a loss would be wrong.
  expect(countOf(ann, Resource.INGOTS)).toBeGreaterThanOrEqual(ingots);
  GlobalRef.m_DayInsMgr.TurnOff();
});

test('other tables may have other types, in the order of their tabs', async () => {
  await play({ level: 150 });
  otherRows('richangins_cp_utf8', ([row]) => [
    { ...row, id: 1, type: 21, tabName: '金币' },
    { ...row, id: 2, type: 7, tabName: '经验' },
  ]);
  // The argument is the position of the tab: 1 opens the second row, whose type is 7.
  GlobalRef.m_DayInsMgr.OpenType(1);
  await until(() => find('listTab/经验'));
  // Nothing reaches the server, as only the bodies of the requests are of interest.
  const asked = vi.spyOn(GlobalRef.m_DayInsMgr, 'send2svr').mockImplementation(() => {});
  await tap('fight');
  await tap('listTab/金币');
  await tap('fight');
  // `nType` is the type in the row, not the index of the tab, which would give 1 and 0 here.
  expect(asked.mock.calls.map(([, body]) => body)).toEqual([
    { nType: 7, nLevel: 1, num: 1 },
    { nType: 21, nLevel: 1, num: 1 },
  ]);
  asked.mockRestore();
  GlobalRef.m_DayInsMgr.TurnOff();
});

test('locked dungeons show their requirements', async () => {
  await play({ level: 10 });
  GlobalRef.m_DayInsMgr.OpenType(4);
  await until(() => find('fuben1'));
  expect(await read('fight')).toContain('60级');
});
