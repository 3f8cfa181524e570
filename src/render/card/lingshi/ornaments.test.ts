/*
 * Plays the ornament windows from end to end: each test starts a game with chosen goods, taps
 * controls by name and waits until the client's state shows the server's answer. Checks combine
 * the ornament's data, the texts on screen and the amount of material left, which reveals what was
 * really paid. Some tests also reach into the server's world or the strengthening table to force a
 * case that would otherwise depend on luck. Within a test the steps build on each other, so their
 * order matters.
 */
import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { stepTo } from '#logic/entity/ornaments';
import { TipReLinkNew } from '#logic/mng/TipReLinkNew';
import type { BagOrnament } from '#render/item/ornamentChoice';
import { ornaments } from '../../../../server/features/ornamentBag';
import { play } from '../../../../tests/play';
import { find, tap, textsOn, until, wait } from '../../../../tests/player';
import { MgrHeroLay } from '../MgrHeroLay';
import { LayLingShiQHChoose } from './LayLingShiQHChoose';
import { LayLingshiXL } from './LayLingshiXL';
import { MgrLingShiOp } from './MgrLingShiOp';

const SAND = 430033;
const held = (id: number) => GlobalData.data.GetBag.GetItemCnt(id);

/**
 * Builds a new list at each call. Call it again after a change instead of keeping an old entry.
 */
function inBag(): BagOrnament[] {
  const all: BagOrnament[] = [];
  GlobalRef.s_Bag.FillShowArr(all);
  return all;
}
const kinds = () => MgrLingShiOp.getMe().ornament.attr!.exattrs.map(({ attrtype }) => attrtype);

test('a hero wears an ornament, which keeps its improvements', async () => {
  await play({ level: 60, heroes: '100107', goods: `360014_1|${SAND}_500|206087_9` });
  const pool = MgrLingShiOp.getMe();
  const id = GlobalRef.s_CardBagMgr.Cards.find(({ ECardID }) => ECardID === 100107)!.OId;
  // A function, so that each check looks the hero up again and sees the ornament as it is at that
  // moment.
  const worn = () => GlobalRef.s_CardBagMgr.Cards.find(({ OId }) => OId === id)!.lsitms[0];
  MgrHeroLay.getMe().OpenCardTabByOid(id, 6);
  await tap('boxEquip8');
  await tap('穿戴');
  await until(worn);
  await tap('boxEquip8');
  await tap('btnforge');

  await tap('BtnXL');
  await until(() => pool.ornament.unsavexl);
  // Must be read before saving, because the saved ornament no longer has `unsavexl`.
  const drawn = pool.ornament.unsavexl!.exattrs;
  await tap('BtnSave');
  await until(() => !pool.ornament.unsavexl);
  expect(worn().attr!.exattrs).toEqual(drawn);

  await tap('tabStrong/item3');
  const before = worn().attr!.baseattr!.attrvalue;
  await tap('BtnUp');
  await until(() => worn().baseid === 360001);
  expect(worn().attr!.baseattr!.attrvalue).toBeGreaterThan(before);
  // The best ornament can't be upgraded, so the window returns to the first page.
  await until(() => find('listxlOld'));
  await tap('lingshiduanza/btnClose');
  const { baseattr, exattrs } = worn().attr!;
  // The hero's panel shows one total per attribute. If an extra attribute has the same type as the
  // base one, its value has to be added to get the expected number.
  const attack = exattrs.find(({ attrtype }) => attrtype === baseattr!.attrtype)?.attrvalue ?? 0;
  await until(() => textsOn(find('hero')!).includes(`${baseattr!.attrvalue + attack}`));
  MgrHeroLay.getMe().TurnOff();
});

test('the window shows the new ornament even if the connection was lost meanwhile', async () => {
  const ann = await play({ level: 60, goods: `360001_1|${SAND}_500` });
  const pool = MgrLingShiOp.getMe();
  pool.open(inBag()[0]!);
  await tap('BtnXL');
  await until(() => pool.ornament.unsavexl);
  const drawn = pool.ornament.unsavexl!.exattrs;
  // Switched on only for the save, and off again once the reconnect window is open. The test then
  // waits for that window to close before it looks at the ornament.
  ann.world.switches.cut = ['3.158'];
  await tap('BtnSave');
  await until(() => TipReLinkNew.getMe().isOpen);
  ann.world.switches.cut = [];
  await until(() => !TipReLinkNew.getMe().isOpen);
  await until(() => !pool.ornament.unsavexl);
  expect([pool.isOpen, pool.ornament.attr!.exattrs]).toEqual([true, drawn]);
  pool.TurnOff();
});

test('one of ten results is kept, and until then no new ones are rolled', async () => {
  await play({ level: 60, goods: `360001_1|360002_1|${SAND}_500` });
  // Sorted by template, so that `first` is 360001. It receives the ten results, and `second` is
  // used to ask for more.
  const [first, second] = inBag().sort((a, b) => a.info.baseid - b.info.baseid);
  const pool = GlobalRef.s_Lingshiop;
  pool.open(first);
  await tap('checkXL');
  await tap('BtnXL');
  await until(() => LayLingshiXL.getMe().isOpen);
  // Ten rolls at 10 each cost 100 of the 500.
  expect(held(SAND)).toBe(400);
  // Closing the window postpones the choice.
  LayLingshiXL.getMe().TurnOff();
  pool.open(second);
  await tap('checkXL');
  await tap('BtnXL');
  // The pending results belong to the other ornament, so the player has to agree before they open.
  // The amount stays at 400, which shows that no new roll was paid for.
  await tap('tishi5/btnConfirm');
  await until(() => LayLingshiXL.getMe().isOpen);
  expect(held(SAND)).toBe(400);
  // Tapped before any result is selected, so the window must stay open for the next two taps.
  await tap('LingshiXL/btnSure');
  await tap('result0');
  await tap('LingshiXL/btnSure');
  await until(() => !LayLingshiXL.getMe().isOpen);
  const longest = inBag().find(({ info }) => info.onlyid === first.info.onlyid)!;
  expect(longest.info.attr!.exattrs.length).toBeGreaterThan(2);
  pool.TurnOff();
});

test('locking too many attributes unlocks the previous one', async () => {
  await play({ level: 60, goods: `360001_1|${SAND}_500` });
  const pool = MgrLingShiOp.getMe();
  pool.open(inBag()[0]!);
  await until(() => find('listxlOld'));
  const list = pool.uiView!.listxlOld;
  // Selecting the second attribute right after the first has to leave only the second locked.
  list.selectedIndex = 0;
  list.selectedIndex = 1;
  wait(100);
  const before = kinds();
  await tap('BtnXL');
  await until(() => pool.ornament.unsavexl);
  expect(pool.ornament.unsavexl!.exattrs[1]!.attrtype).toBe(before[1]);
  // A roll with one lock costs 20, so 480 are left. Without a lock it would cost 10, as the next
  // test shows.
  expect(held(SAND)).toBe(480);
  pool.TurnOff();
});

test('a lock is forgotten when its attribute disappears', async () => {
  const ann = await play({ level: 60, goods: `360001_1|${SAND}_500` });
  const pool = MgrLingShiOp.getMe();
  pool.open(inBag()[0]!);
  await until(() => find('listxlOld'));
  // Locks the second attribute, which the server then removes, so the lock points to nothing.
  pool.uiView!.listxlOld.selectedIndex = 1;
  // One of ten results can have fewer attributes.
  ann.world.run(() => ornaments(ann).bag[0]!.attr!.exattrs!.splice(1));
  await until(() => kinds().length === 1);
  await tap('BtnXL');
  await until(() => pool.ornament.unsavexl);
  // The price of a roll without locks. A remembered lock would have made it dearer.
  expect(held(SAND)).toBe(490);
  pool.TurnOff();
});

test('charms are selected automatically, and keep the level if an attempt fails', async () => {
  await play({ level: 60, goods: `360001_1|${SAND}_500|430034_15|430035_2` });
  const pool = MgrLingShiOp.getMe();
  pool.open(inBag()[0]!);
  await tap('tabStrong/item2');
  for (const level of [1, 2, 3, 4]) {
    // A rate of 10000 is 100 percent, so the first four attempts succeed whatever charms are
    // selected.
    stepTo(level)!.rate = 10000;
    await tap('btnUpgrade');
    await until(() => pool.ornament.intenlv === level);
  }
  await until(() => textsOn(find('boxqh')!).join().includes('(+50%)'));
  // What can't fail needs no guard.
  const guards = () => LayLingShiQHChoose.getMe().getSelectCount(430035);
  expect(guards()).toBe(0);
  // Low enough that luck charms can't make up for it: -100 + 50 is still below zero. The attempt
  // is bound to fail, and redrawing now selects the guard.
  stepTo(5)!.rate = -10000;
  pool.draw();
  expect(guards()).toBe(1);
  await tap('luckyBox');
  await until(() => textsOn(find('lingShiSelectFu')!).includes('5/5'));
  expect(GlobalRef.s_Lingshiop.isOpen).toBe(true);
  await tap('lingShiSelectFu/btnSure');
  await tap('btnUpgrade');
  // The failed attempt uses up all selected charms: 15 - 5 = 10 for luck and 2 - 1 = 1 for the
  // guard. The level stays at 4 thanks to the guard.
  await until(() => held(430034) === 10 && held(430035) === 1);
  expect(pool.ornament.intenlv).toBe(4);

  // Charms that the player has deselected aren't used for the next attempts.
  await tap('luckyBox');
  // Takes the five luck charms out one at a time.
  for (let chosen = 5; chosen; chosen--) await tap('lingShiSelectFu/chosen:1');
  await tap('lingShiSelectFu/btnSure');
  // Drawing selects charms again, so this checks that the player's removal survives it. The next
  // attempt spends the last guard but leaves the 10 luck charms alone.
  pool.draw();
  await tap('btnUpgrade');
  await until(() => held(430035) === 0);
  expect(held(430034)).toBe(10);
  pool.TurnOff();
});

test('a blueprint becomes an ornament', async () => {
  await play({ level: 60, goods: `430051_1|${SAND}_10` });
  GlobalRef.s_Lingshidazao.open(GlobalData.data.GetBag.getItemByBaseId(430051)!);
  await tap('lingshidazao/btnUp');
  await until(() => inBag()[0]?.info.baseid === 360011);
  // The window has to close by itself once the ornament is made.
  await until(() => !find('lingshidazao'));
});
