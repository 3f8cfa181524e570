/*
 * Tests the exchange of pills for heroes by tapping through the pages as a player would. The first
 * test goes from a star that lacks a copy to the shop, and checks the bought hero in the client's
 * list and then in the server's. The second checks the dot of the shop on both sides of the price.
 */
import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import { heroes } from '../../../server/player/heroes';
import { gift, play } from '../../../tests/play';
import { find, tap, until } from '../../../tests/player';
import { MgrHeroLay } from '../card/MgrHeroLay';
import { LayShop } from '../mall/LayShop';
import { GetWayTip } from '../tips/GetWayTip';

const PILLS = 480021;
const [FEATHER, IN_HER_CAMP, STARS] = [101105, 3, 2];

test('a player who lacks a copy for a star is led to the exchange, which gives one immediately', async () => {
  const ann = await play({ level: 50 });
  await gift(ann, { heroes: `${FEATHER}`, goods: `${PILLS}_130` });
  await until(() => CardUtils.getCardsById(FEATHER).length);
  const [hero] = CardUtils.getCardsById(FEATHER);
  MgrHeroLay.getMe().OpenCardTabByOid(hero!.OId, 0, STARS);
  await tap('listCardStar/羽灵');
  await until(() => GetWayTip.getMe().isOpen);
  await tap('前往:1');
  await until(() => LayShop.getMe().isOpen);
  expect(LayShop.getMe().uiView!.tabShopNew.selectedIndex).toBe(IN_HER_CAMP);
  await tap('listItem/羽灵:1');
  await tap('btnBuy');
  await until(() => CardUtils.getCardsById(FEATHER).length === 2);
  expect(heroes(ann).all.filter(({ cardid }) => cardid === FEATHER)).toHaveLength(2);
});

test('the shop has a dot while the pills suffice for a hero that the team needs for a star', async () => {
  const ann = await play({ level: 50 });
  // 49 pills are one too few. The second gift makes 50, which lights the dot.
  await gift(ann, { goods: `${PILLS}_49` });
  GlobalRef.s_SummonMgr.TurnOn();
  await tap('ZhaoHuanTab/许愿');
  const hasDot = () => find('imgTipShop')?.visible;
  // Without this wait the next check could pass before the page is drawn, as a dot that isn't
  // found counts as none.
  await until(() => find('btnShop'));
  expect(hasDot()).toBeFalsy();
  await gift(ann, { goods: `${PILLS}_1` });
  await until(hasDot);
});
