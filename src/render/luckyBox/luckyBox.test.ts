/*
 * Takes one level 30 player through the life of the box: opening it, refreshing, buying its
 * content and claiming it. Each step waits until the page shows the effect of the one before,
 * because the results appear with a delay. The clock is then moved ahead by one day and by seven
 * more, and the page has to close both times.
 */
import { expect, test } from 'vitest';
import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { DAY } from '#utils/seconds';
import { countOf, give, take } from '../../../server/goods';
import { seeGains } from '../../../tests/gains';
import { play } from '../../../tests/play';
import { find, read, tap, until, wait } from '../../../tests/player';
import { MonthCardGet } from '../welfare/MonthCardGet';

const INGOTS = 2;
const CORE = 4;
const isLit = (name: string) => !!find(name)?.visible;
test('the box opens once a day, can be refreshed for ingots spent, is sold with its visible content, and ends after a week', async () => {
  const ann = await play({ level: 30, day: 15 });
  const page = GlobalRef.s_luckyBox;
  await tap('btnAutoHuting');
  await tap('btnFold2');
  await tap('btnLuckyBox');
  await until(() => isLit('openTip'));
  await tap('btnDone');
  await until(() => isLit('btnFresh') && page.uiView!.btnFresh.mouseEnabled);
  await tap('btnFresh');
  await until(() => find('没有次数了'));

  // The ingots are given and taken in the same run, so the balance ends where it began and what
  // brings the refresh is the spending.
  ann.world.run(() => {
    give(ann, [[INGOTS, 150]]);
    take(ann, [[INGOTS, 150]], 1);
  });
  await until(() => isLit('refreshTip'));
  await tap('btnFresh');
  await until(() => !isLit('refreshTip'));
  expect(await read('btnFresh')).toContain('(0)');

  const core = page.uiView!.listItm.array[CORE] as any;
  // Item and count are read before the purchase, since the claim must later add exactly this count
  // to what the player owned.
  const { m_LBID, dwCount } = core.face.dataSource.icon.dataSource;
  const before = countOf(ann, m_LBID);
  await tap('btnPack');
  await tap('btnConfirm');
  // This payment also activates a month card, which is celebrated first.
  await until(() => MonthCardGet.getMe().isOpen);
  MonthCardGet.getMe().TurnOff();
  await seeGains();
  expect(countOf(ann, m_LBID)).toBe(before + dwCount);
  expect(page.uiView!.btnPack.disabled).toBe(true);
  wait(1000); // the rows are still appearing
  await tap('getTip');
  await seeGains();
  await until(() => !isLit('getTip'));

  ann.world.switches.ahead += DAY;
  await until(() => !page.isOpen);
  page.TurnOn();
  await until(() => isLit('btnDone'));
  expect(await read('buyTimes')).toBe('1');
  // With the day added above, the clock is now eight days past the opening, so page and icon both
  // have to be gone.
  ann.world.switches.ahead += 7 * DAY;
  await until(() => !page.isOpen && !GlobalRef.s_ActIcons.isIconShow(ButtonIdDefine.BID_MacBox));
  page.TurnOn();
  expect(page.isOpen).toBe(false);
});
