/*
 * Checks several seasonal events from the player's side: login days, a single gift, an exchange of
 * pearls and a plan of daily tasks. Each test starts with play at a chosen level and day, opens a
 * window, and taps its parts. What happens is checked in the page, in the activity's rewards and
 * in the player's goods. Days pass by adding to the world's clock, which is also how windows are
 * made to close. Conditions are awaited with until, since replies come later.
 */
import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { activities } from '#logic/entity/activities';
import { DAY } from '#utils/seconds';
import { Deed, did } from '../../../server/deeds';
import { countOf } from '../../../server/goods';
import { seeGains } from '../../../tests/gains';
import { play } from '../../../tests/play';
import { find, said, tap, until, wait } from '../../../tests/player';
import { spending } from '../../../tests/spending';
import { ManagerHefuSignIn } from './ManagerHefuSignIn';
import { MgrYuanDanDengLu } from './MgrYuanDanDengLu';
import { MgrZhenHuoActRwd } from './MgrZhenHuoActRwd';

/**
 * Id of the goods that one event gives and another takes in exchange.
 */
const PEARL = 206401;
const LOGIN = 302;
const EXCHANGE = 622;
/**
 * The plan uses neighbouring ids too: CHESTS + 2 is the activity where the purchase is looked up.
 */
const CHESTS = 501;

/**
 * False for an element that is missing as well as for a hidden one.
 */
const isLit = (name: string) => !!find(name)?.visible;
/**
 * Reads the dot from the group's list, which can differ from what an open page shows.
 */
const hasDot = (group: number, id: number) =>
  activities.of(group).some(({ subid, hasdot }) => subid === id && hasdot);

test('login days are free or paid, and paid ones have a dot only until seen', async () => {
  const ann = await play({ level: 60, day: 8 });
  ManagerHefuSignIn.getMe().TurnOn();
  await until(() => isLit('imgTip0') && isLit('imgTip1'));
  await tap('take');
  await seeGains();
  // The claimed day puts out the first dot, while the second stays lit because the paid page
  // hasn't been opened.
  await until(() => activities.rewards(LOGIN).some(({ hasGet }) => hasGet) && !isLit('imgTip0'));
  await until(() => isLit('imgTip1') && hasDot(3, LOGIN));

  await tap('超值加赠');
  // Opening the page is enough to clear the dot, before anything is bought.
  await until(() => !isLit('imgTip1') && !hasDot(3, LOGIN));
  await tap('take');
  await tap('btnConfirm');
  // One free claim and one paid one make two.
  await until(() => activities.rewards(LOGIN).filter(({ hasGet }) => hasGet).length === 2);
  await until(() => !find('take'));

  ann.world.switches.ahead += DAY;
  // The new day closes the window, so it has to be opened again below.
  await until(() => !ManagerHefuSignIn.getMe().isOpen);
  expect(hasDot(3, LOGIN)).toBe(true);
  ManagerHefuSignIn.getMe().TurnOn();
  // The free day is ready again, but the paid page counts as seen and stays dark.
  await until(() => isLit('imgTip0') && !isLit('imgTip1'));
});

test('five goods of a login day lie beside its lantern', async () => {
  await play({ level: 60, day: 8 });
  MgrYuanDanDengLu.getMe().TurnOn();
  await until(() => find('超值加赠'));
  await tap('超值加赠');
  const [things, day] = [find('listGreat/things')!, find('listGreat/day')!];
  const { x } = things.localToGlobal({ x: 0, y: 0 });
  // The left edge of the goods must lie beyond the right edge of the day. With a day at 100 and a
  // width of 80, the goods would have to start after 180.
  expect(x).toBeGreaterThan(day.localToGlobal({ x: day.width, y: 0 }).x);
});

test('the gift of an event that has only one leads to its task, and is claimed once', async () => {
  const ann = await play({ level: 60, day: 1 });
  const { s_HD_NewSvr: beach, s_HefuHD: cities } = GlobalRef;
  beach.OpenType(4, 2);
  await until(() => find('boxGift/go')?.visible);
  // Long after the page's own requests, and without another one of the player.
  wait(5000);
  ann.world.run(() => did(ann, Deed.STAGE_FIGHT, 3));
  await tap('boxGift/take');
  // The exact count of 75 and the seal together show that the gift was given once.
  await until(() => countOf(ann, PEARL) === 75 && find('boxGift/seal')?.visible);
  await seeGains();

  // After a week the first event is over, and the same kind of gift is claimed in another window.
  ann.world.switches.ahead += 7 * DAY;
  ann.world.tick();
  await until(() => !beach.isOpen);
  cities.TurnOn();
  await tap('boxGift/take');
  await until(() => find('boxGift/seal')?.visible);
});

test('pearls are exchanged within the limits, and removed when the event ends', async () => {
  const ann = await play({ level: 60, day: 1, goods: `${PEARL}_400` });
  await until(() => hasDot(4, EXCHANGE));
  const shop = MgrZhenHuoActRwd.getMe();
  shop.TurnOn();
  // The list may be there before the details of the event, so both are awaited.
  await until(() => find('listItem') && activities.detail(EXCHANGE).begintime);
  const spent = spending(ann);
  await tap('listItem/水晶皇冠');
  await tap('btnBuy');
  await until(() => activities.rewards(EXCHANGE).some(({ hasGet }) => hasGet));
  // The purchase costs 250 of the 400 pearls and leaves 150.
  expect(spent()).toBe(`${PEARL}_250`);
  await tap('listItem/水晶皇冠');
  // The refusal has to name the limit of the exchange, not a shortage of pearls.
  await until(() => said().includes('换完了'));

  ann.world.switches.ahead += 7 * DAY;
  // The 150 pearls left over must disappear along with the window.
  await until(() => !shop.isOpen && !countOf(ann, PEARL));
});

test('tasks of every day count as points for the common chests', async () => {
  const ann = await play({ level: 60, day: 2 });
  const plan = GlobalRef.s_FlyLay;
  plan.TurnOn();
  await until(() => isLit('imgTipTab0'));
  // Opens on the second day. Its tasks count from that morning.
  did(ann, Deed.STAGE, 8);
  // The deed is done outside world.run, and this tick lets the world go on before the claim.
  ann.world.tick();
  await tap('take');
  // The first claimed task adds one point to the chests, and the one under the next tab makes it
  // two.
  await until(() => activities.rewards(CHESTS)[0]!.count === 1 && !isLit('imgTipTab0'));
  await seeGains();
  await tap('征战');
  await tap('take');
  await until(() => activities.rewards(CHESTS)[0]!.count === 2);
  await seeGains();

  await tap('第7天');
  await until(() => said().includes('还没到这一天'));
  // Purchases don't count as points.
  await tap('特惠');
  await tap('take');
  await tap('btnBuy');
  // Waits until the purchase is recorded, so that the unchanged count below really is the count
  // after it.
  await until(() => activities.rewards(CHESTS + 2).some(({ tpl, time }) => tpl.param3 && time));
  expect(activities.rewards(CHESTS)[0]!.count).toBe(2);
});
