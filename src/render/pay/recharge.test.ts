import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { EconomySrv } from '#utils/EconomySrv';
import { countOf } from '../../../server/goods';
import { play } from '../../../tests/play';
import { find, tap, textsOn, until, wait } from '../../../tests/player';

test('the first purchase of a sum brings it twice, and lifts the VIP level', async () => {
  const ann = await play({ level: 30 });
  const ingots = () => countOf(ann, 2);
  const before = ingots();
  const offers = () =>
    textsOn(find('listItem')!).filter((text) => text.startsWith('首充送')).length;
  GlobalRef.s_YBShopMgr.TurnOn();
  await until(() => GlobalRef.s_RechargeMgr.isOpen && find('listItem'));
  wait(1000);
  const all = offers();
  await tap('6元');
  await tap('btnConfirm');
  await until(() => ingots() === before + 120 && offers() === all - 1);
  // What follows too soon is taken for the same purchase.
  await until(() => EconomySrv.rechargeGoods(1));
  await tap('btnConfirm');
  await until(() => ingots() === before + 180);
  expect(GlobalData.VipLev).toBe(1);
});

test('a tab is asked for once; closing the window leads to the hunt', async () => {
  await play({ level: 30 });
  const { s_RechargeMgr: recharge, s_Guaji: hunt } = GlobalRef;
  recharge.openTag('bR');
  await until(() => GlobalRef.s_YBShopMgr.isOpen);
  await tap('btnClose');
  await until(() => !recharge.isOpen && hunt.isOpen);
  recharge.TurnOn();
  await until(() => recharge.isOpen);
  await tap('btnClose');
  await until(() => !recharge.isOpen);
  expect(hunt.isOpen).toBe(true);
});
