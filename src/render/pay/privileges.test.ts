/*
 * Tests the privilege shop from the page through to the state held by the server. The first test
 * buys a privilege, lets it expire, and buys it again until it is permanent. The second buys a
 * daily offer for ingots and checks the refusals and the amount spent. Both move the server clock
 * forward instead of waiting.
 */
import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { Adds, FOR_EVER, isHeld, privileges } from '#logic/entity/privileges';
import { EconomySrv } from '#utils/EconomySrv';
import { serverSeconds } from '#utils/player';
import { DAY } from '#utils/seconds';
import { hasPrivilege } from '../../../server/player/privileges';
import { play } from '../../../tests/play';
import { find, said, tap, textsOn, until } from '../../../tests/player';
import { spending } from '../../../tests/spending';
import { MonthCardGet } from '../welfare/MonthCardGet';

const offers = () => textsOn(find('listItem')!);

test('a purchased privilege adds quick fights immediately, until it expires', async () => {
  const ann = await play({ level: 30 });
  const { s_SpeRightShop: shop, s_QHunt: chest } = GlobalRef;
  // The payment also raises the VIP level, which adds another one.
  const before = chest.LeftTime + 1;
  shop.TurnOn();
  await until(() => shop.isOpen);
  await tap('30元:1');
  await tap('btnConfirm');
  // The privilege itself is worth two more fights, and the offer counts the first of three
  // purchases.
  await until(() => chest.LeftTime === before + 2 && offers().includes('已购 1/3'));
  expect(hasPrivilege(ann, 1)).toBe(true);
  const daysLeft = (shop.GetTimesBySPType(Adds.FREE_QUICK_FIGHTS) - serverSeconds()) / DAY;
  // A kind of bonus that the privilege doesn't include gives 0 instead of a time.
  expect([Math.round(daysLeft), shop.GetTimesBySPType(Adds.PAID_QUICK_FIGHTS)]).toEqual([30, 0]);
  // It also activates a month card, which is announced.
  const card = MonthCardGet.getMe();
  await until(() => card.isOpen);
  card.TurnOff();

  // One day more than the 30 days purchased.
  ann.world.switches.ahead += 31 * DAY;
  await until(() => !isHeld(privileges.held, 1, serverSeconds()));
  await until(() => chest.LeftTime === before);
  expect(hasPrivilege(ann, 1)).toBe(false);

  // The third purchase makes it permanent.
  for (const count of [2, 3]) {
    // Repeated until the payment is accepted.
    await until(() => EconomySrv.rechargeGoods(5071));
    await tap('btnConfirm');
    // Waits for each purchase to be recorded before the next one begins.
    await until(() => privileges.held[0]?.totalbuytimes === count);
  }
  // Three terms of 30 days would have ended long before, so only a permanent privilege passes.
  ann.world.switches.ahead += 400 * DAY;
  expect(hasPrivilege(ann, 1)).toBe(true);
  expect(shop.GetTimesBySPType(Adds.FREE_QUICK_FIGHTS)).toBe(FOR_EVER);
  // News of another privilege doesn't end it.
  ann.world.run(() => ann.send('28.56', { infos: [{ tequanmallid: 2 }] }));
  await until(() => privileges.held.some(({ tequanmallid }) => tequanmallid === 2));
  expect(shop.GetTimesBySPType(Adds.FREE_QUICK_FIGHTS)).toBe(FOR_EVER);
});

test('a pack of the daily selection can be bought for ingots once a day', async () => {
  const ann = await play({ level: 30, goods: '2_500' });
  const { s_SpeRightShop: shop } = GlobalRef;
  shop.TurnOn();
  await until(() => shop.isOpen);
  // Started before the purchase, so that it covers the refused attempts as well.
  const spent = spending(ann);
  shop.send2svr('13.48', { index: 310 });
  await until(() => offers().includes('已购买'));
  // Duplicates are dropped while an answer is pending.
  const isRefused = (index: number, why: string) => {
    shop.send2svr('13.48', { index });
    return said().includes(why);
  };
  // Sends again until the refusal appears. The first pack was already bought today, and the second
  // isn't on offer.
  await until(() => isRefused(310, '今天买过了'));
  await until(() => isRefused(71, '不卖了'));
  // Only the one successful purchase was charged, 120 ingots of the 500.
  expect(spent()).toBe('2_120');
  ann.world.switches.ahead += DAY;
  // The next day the limit is lifted and nothing is marked as purchased.
  await until(() => !offers().includes('已购买'));
});
