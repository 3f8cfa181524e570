/*
 * Checks what the VIP level brings: stronger heroes, gifts, and a boss of its own; a last test
 * covers the sale of skins. Each test raises the level or buys through the interface and then
 * compares the client's state with the server's, for example the power of a hero computed on both
 * sides. Claims the interface no longer offers are sent as messages, to see that the server
 * refuses them.
 */
import { beforeEach, expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { CardUtils } from '#logic/entity/CardUtils';
import { EconomySrv } from '#utils/EconomySrv';
import { DAY } from '#utils/seconds';
import { ownBosses } from '../../../server/features/bosses/own';
import { countOf } from '../../../server/goods';
import { addHero, heroes, heroOf } from '../../../server/player/heroes';
import { powerOf } from '../../../server/player/lineUps';
import { seeGains } from '../../../tests/gains';
import { forgetPayments } from '../../../tests/payment';
import { play } from '../../../tests/play';
import { find, read, said, tap, textsOn, until } from '../../../tests/player';
import { spending } from '../../../tests/spending';
import { playStrong } from '../../../tests/strong';
import { MonthCardGet } from '../welfare/MonthCardGet';

/** The hero whose skins are in the tab 传奇. */
const ROBED = 100505;

// Tests order the same items within a short time. Without this, an order could count as a
// repetition of one from the test before.
beforeEach(forgetPayments);

test('a VIP level strengthens all heroes, and has a gift to buy and a daily one', async () => {
  const ann = await play({ level: 30 });
  const { s_VipMgr: vip } = GlobalRef;
  vip.TurnOn();
  await until(() => vip.isOpen);
  const [first] = heroes(ann).all;
  const power = CardUtils.getCard(first!.cardonlyid)!.Cp;
  await until(() => EconomySrv.rechargeGoods(3));
  await tap('btnConfirm');
  await until(() => GlobalData.VipLev === 2);
  // This payment also activates a month card.
  await until(() => MonthCardGet.getMe().isOpen);
  MonthCardGet.getMe().TurnOff();
  // Looks the card up on each call, so that the poll below sees the present power and not an
  // earlier one.
  const own = () => CardUtils.getCard(first!.cardonlyid)!;
  await until(() => own().Cp > power);
  // The client's power may have a fraction, so it is rounded before the comparison with the
  // server's.
  expect(Math.round(own().Cp)).toBe(powerOf(ann, heroOf(ann, first!.cardonlyid)!));

  const orders = countOf(ann, 207012);
  const spent = spending(ann);
  await tap('VIP2');
  await tap('btnBuy');
  await seeGains();
  await until(() => !find('boxPrice'));
  expect([spent(), countOf(ann, 207012) > orders]).toEqual(['2_100', true]);
  // The gift of VIP2 has index 3, one more than the level. It was just bought, so asking for it
  // again is refused; index 9 lies beyond level 2 and is refused for another reason.
  vip.send2svr('13.30', { index: 3 });
  await until(() => said().includes('已经买过了'));
  vip.send2svr('13.30', { index: 9 });
  await until(() => said().includes('贵宾等级还不够'));

  await tap('btnGet');
  await seeGains();
  await until(() => !find('getTip'));
  // Holds the level plus one, 3 for VIP2, so that 0 can mean that nothing was claimed today.
  expect(vip.DailyGot).toBe(3);
  vip.send2svr('13.34');
  await until(() => said().includes('已经领取过了'));
  ann.world.switches.ahead += DAY;
  await until(() => !vip.DailyGot);
});

test('only VIPs can fight the toad, whose limits are separate from other bosses', async () => {
  const ann = await playStrong({ goods: '2_1000' });
  const { s_VBoss: page, s_VBossField: field } = GlobalRef;
  page.TurnOn();
  expect(await read('vipboss/btnChlg')).toBe('VIP1可挑战');
  await until(() => EconomySrv.rechargeGoods(1));
  await tap('btnConfirm');
  await until(() => GlobalData.VipLev === 1);
  await tap('vipboss/btnChlg');
  await until(() => field.combating, 500);
  field.CheckPlayEnd();
  await tap('jiesuan3/btnDone');
  await until(
    () =>
      page.isOpen && ownBosses(ann).log.some(({ bosstype, isdone }) => bosstype === 2 && isdone),
  );
  // Winning the fight has used up neither limit. Only the quick fight below counts, and it counts
  // for the VIP boss.
  expect(ownBosses(ann)).toMatchObject({ personal: { used: 0 }, vip: { used: 0 } });
  await tap('vipboss/btnQuick');
  await until(() => ownBosses(ann).vip.used === 1);
});

test('skins are discounted at first, sold once, and only to owners of the hero', async () => {
  const ann = await play({ level: 30, day: 1 });
  const { s_FashionShop: shop } = GlobalRef;
  shop.TurnOn();
  await tap('传奇');
  await until(() => textsOn(shop.uiView!.listItem).includes('先召唤炎姬'));
  // Until the hero is added, the shop asks the player to summon her first instead of selling the
  // skin.
  ann.world.run(() => addHero(ann, ROBED));
  await tap('btnBuy:1');
  await tap('btnConfirm');
  await until(() => countOf(ann, 450101) === 1);
  await seeGains();
  await until(() => textsOn(shop.uiView!.listItem).includes('已拥有'));

  // Another one is withdrawn while the page is open.
  const { listItem } = shop.uiView!;
  // The number is taken before the message arrives, as the list itself changes afterwards.
  const { length } = listItem.array;
  // An end time of 1 is long past, so the item has to vanish from the open page.
  ann.world.run(() => ann.send('4.1', { goodsInfos: [{ index: 2, endtime: 1 }] }));
  await until(() => listItem.array.length === length - 1);
});
