/*
 * Plays through the hero list and the hero panel with a test server. A test changes the server's
 * data or sends a raw message within `world.run`, or taps a button, then waits with `until` for
 * the client to catch up before it checks the result. Before each test a new player at level 60
 * gets a fixed team with ids 1 to 6, and the list is opened. The panel is a single object shared
 * by all tests, so windows and spies that would disturb the next test are closed or restored.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { click } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import { LT } from '#utils/StrUtils';
import type { Player } from '../../../server/feature';
import { give } from '../../../server/goods';
import { addHero, heroes, heroOf, takeHeroes } from '../../../server/player/heroes';
import { loadTable } from '../../../tests/loadTable';
import { play } from '../../../tests/play';
import { find, said, tap, until, wait } from '../../../tests/player';
import { AttrDetailtip } from '../palace/AttrDetailtip';
import { MgrUnBindHero } from '../tips/MgrUnBindHero';
import { TipsCPChange } from '../tips/TipsCPChange';
import { LayHeroAbi } from './LayHeroAbi';
import { MgrHeroLay } from './MgrHeroLay';
import type { CardGridBig } from './rt/CardGridBig';

/** Templates of heroes 2 to 6, with 8, 5, 6, 3 and 5 stars. Hero 1 is the leader. */
const TEAM = [100108, 100205, 101306, 100803, 100305];

const panel = MgrHeroLay.getMe();
/**
 * Looked up on each call, as the view doesn't exist until the list is opened.
 */
const list = () => GlobalRef.s_CardBagMgr.uiView!;
const listed = () => list().listItems.array.map(({ OId }: { OId: number }) => OId);
/**
 * Cells are found by position, so the hero must be in the list already. For others this is
 * undefined, and `isNew` would throw; check `listed()` first.
 */
const cellOf = (id: number) => list().listItems.cells[listed().indexOf(id)] as CardGridBig;
const isNew = (id: number) => cellOf(id).getChildByName('imgNew')!.visible;

let ann: Player;

beforeEach(async () => {
  ann = await play({ level: 60 });
  ann.world.run(() => {
    const [leader] = heroes(ann).all;
    // Keeps just the leader and resets the counter, so that the team gets ids 2 to 6 in the order
    // of `TEAM`, and the next hero a test adds gets 7.
    Object.assign(heroes(ann), { all: [leader], lastId: 1 });
    for (const template of TEAM) addHero(ann, template);
  });
  await until(() => CardUtils.getCard(6) && GlobalRef.s_CardBagMgr.Cards.length === 6);
  await tap('btnAibo');
  await until(() => GlobalRef.s_CardBagMgr.isOpen && listed().length === 6);
});

async function show(id: number) {
  panel.ShowCardLay(CardUtils.getCard(id));
  // Checking `isOpen` alone isn't enough: the panel may still be open with another hero.
  await until(() => panel.isOpen && panel.currID === id);
  return panel.View!;
}

test('the list starts with the leader, followed by the others by stars, level and quality', async () => {
  // Heroes 3 and 6 both have 5 stars and the same level, so the last criterion puts 3 first. Hero
  // 5, with 3 stars, is material and comes last.
  expect(listed()).toEqual([1, 2, 4, 3, 6, 5]);
  const neighbours = [1, 2, 4, 3].map((id) => CardUtils.getCard(id)!.Right!.OId);
  expect(neighbours, 'the panel skips heroes that are only material').toEqual([2, 4, 3, 6]);
  expect(CardUtils.getCard(6)!.Right).toBeUndefined();
  // At level 70 hero 6 overtakes hero 3, but not hero 4, which has 6 stars: stars count before
  // level.
  ann.world.run(() => Object.assign(heroOf(ann, 6)!, { lev: 70 }));
  await until(() => listed().join() === '1,2,4,6,3,5');
});

test('the list filters by camp and job, and keeps the filter when it reopens', async () => {
  list().tabBelong.selectedIndex = 2;
  expect(listed()).toEqual([3]);
  // Clears the camp first, so that the job alone accounts for the next result.
  list().tabBelong.selectedIndex = 0;
  await tap('itemSub');
  list().tabBelongSub.selectedIndex = 4;
  expect(listed()).toEqual([2, 6]);
  GlobalRef.s_CardFMgr.TurnOff();
  await tap('btnAibo');
  await until(() => GlobalRef.s_CardBagMgr.isOpen);
  expect([listed(), list().xiaLaDi.visible]).toEqual([[2, 6], true]);
  // While the job filter is unfolded, the same tap folds it up and brings back all six heroes.
  await tap('itemSub');
  expect([listed().length, list().xiaLaDi.visible]).toEqual([6, false]);
});

test('on pages of other features, an arrow moves on by one hero, and a button opens one window', async () => {
  await show(2);
  await tap('命格');
  await tap('yunshi/btnNext');
  // Waits for any change instead of for hero 4, so that an arrow handled twice, which would end at
  // hero 3, fails in the next check.
  await until(() => panel.currID !== 2);
  expect(panel.currID).toBe(4);
  await tap('yunshi/btnAttr');
  await until(() => AttrDetailtip.getMe().isOpen);
  // The tap must not also open the panel's own window of attributes.
  expect(LayHeroAbi.getMe().isOpen).toBe(false);
  AttrDetailtip.getMe().TurnOff();
});

test('the figure can be switched again after a redraw during the transition', async () => {
  const { btnChangeAni, labChangeAni } = await show(2);
  const painted = labChangeAni.text;
  await tap('btnChangeAni');
  // Redraws before the transition has ended. The button must still become usable afterwards, and
  // the label must have changed.
  panel.refresh();
  wait(1500);
  expect([btnChangeAni.disabled, labChangeAni.text === painted]).toEqual([false, false]);
  await tap('btnChangeAni');
  wait(1500);
  expect(labChangeAni.text).toBe(painted);
});

test('capacity can be bought up to the maximum', async () => {
  // A refusal carries a size of 0, which must not replace the capacity of 100.
  ann.world.run(() => ann.send('3.37', { thecode: 1, finalherobagsize: 0, finalbuytime: 0 }));
  await until(() => said().includes('元宝不足'));
  expect(list().labGrid.text).toBe('6/100');
  ann.world.run(() => give(ann, [[2, 1000]]));
  await tap('btnAddGrid');
  await tap('btnConfirm');
  await until(() => list().labGrid.text === '6/110');
  GlobalRef.s_CardTujianMgr.TurnOn();
  // Buys from the second place that shows the capacity; each purchase adds 10.
  await tap('tujian/btnAddGrid');
  await tap('btnConfirm');
  await until(() => GlobalRef.s_CardTujianMgr.uiView!.labGrid.text === '6/120');
  // Sends the end state directly instead of buying again and again: 40 purchases of 10 on top of
  // 100 make 500. The button then disappears.
  ann.world.run(() => ann.send('3.37', { thecode: 0, finalherobagsize: 500, finalbuytime: 40 }));
  await until(() => list().labGrid.text === '6/500');
  expect(find('btnAddGrid')).toBeUndefined();
});

test('a hero is marked as new until viewed, and material heroes have no panel', async () => {
  ann.world.run(() => addHero(ann, 100405));
  await until(() => listed().includes(7) && isNew(7));
  click(cellOf(5).getChildByName('icon')!);
  // Nothing is expected to happen, so there is no condition to wait for; this leaves time for a
  // panel that would open by mistake.
  wait(100);
  expect(panel.isOpen).toBe(false);
  click(cellOf(7).getChildByName('icon')!);
  await until(() => panel.isOpen);
  expect(panel.currID).toBe(7);
  panel.TurnOff();
  await until(() => !isNew(7));
});

test('lent heroes are listed, but not counted', async () => {
  loadTable('shiyong_cp', 'id,cardId,sycLv,grade', '1,101005,80,3');
  // Hero 50 is built from row 1 of the table and stands in for hero 3.
  const lent = { onlyid: 50, tblindex: 1, endtick: 0, bindonlyid: 3, iswork: true };
  ann.world.run(() => ann.send('3.194', { delcards: [], updatecards: [lent] }));
  await until(() => listed().includes(50));
  expect(list().labGrid.text).toBe('6/100');
  // The list of own heroes doesn't contain hero 50, and receiving it must not remove the lent one.
  ann.world.run(() => ann.send('3.45', { cards: heroes(ann).all }));
  wait(100);
  expect([CardUtils.getCard(50)!.isTryUse, panel._tryUseObj[3]]).toEqual([true, 50]);
  // Lent heroes go when they are named in `delcards`.
  ann.world.run(() => ann.send('3.194', { delcards: [50], updatecards: [] }));
  await until(() => !listed().includes(50));
  expect(CardUtils.getCard(50)).toBeUndefined();
});

test('the panel skips heroes that no longer exist, and closes when its own hero is gone', async () => {
  await show(2);
  // Removes the right neighbour of the hero on display, so the arrow has to lead from 2 to 3.
  ann.world.run(() => takeHeroes(ann, [4]));
  await until(() => !CardUtils.getCard(4));
  await tap('btnNext');
  expect(panel.currID).toBe(3);
  await tap('btnNext');
  // Hero 5 still exists, but as material it is no neighbour, so hero 6 is the end.
  expect([panel.currID, panel.View!.btnNext.visible]).toEqual([6, false]);

  ann.world.run(() => Object.assign(heroOf(ann, 6)!, { lev: 70 }));
  // Sends all heroes anew. The panel must hold the object that `CardUtils` has now, not one from
  // before the message.
  ann.world.run(() => ann.send('3.45', { cards: heroes(ann).all }));
  await until(() => panel.View!.labLevel.text === '70');
  expect(panel.card).toBe(CardUtils.getCard(6));
  ann.world.run(() => takeHeroes(ann, [6]));
  // Other heroes remain, yet the panel closes; it moves to a neighbour when the player unbinds the
  // hero, as tested below.
  await until(() => !panel.isOpen);
  expect(panel.currID).toBe(-1);
});

test('if a page is locked, the previous one stays', async () => {
  // Starts another game with a low level. The result isn't kept, so `ann` is still the earlier
  // player and is of no use here.
  await play({ level: 5 });
  await show(1);
  const { TabSubType, boxdetail } = panel.View!;
  TabSubType.selectedIndex = 4;
  expect([TabSubType.selectedIndex, boxdetail.visible]).toEqual([0, true]);
});

test('only a rise of the shown hero is celebrated', async () => {
  const risen = vi.spyOn(TipsCPChange.getMe(), 'showCPChange');
  // Moving from one hero to another also changes the power on display, which must not count as a
  // rise.
  await show(3);
  await show(2);
  expect(risen).not.toHaveBeenCalled();
  const before = CardUtils.getCard(2)!.CP2;
  ann.world.run(() => Object.assign(heroOf(ann, 2)!, { insqua: 3 }));
  await until(() => risen.mock.calls.length);
  // Comparing the whole list of calls also proves that there was exactly one celebration.
  expect(risen.mock.calls).toEqual([[before, CardUtils.getCard(2)!.CP2]]);
  risen.mockRestore();
});

test('a hero can be locked, and shared in the channels that the player may use', async () => {
  const view = await show(2);
  const isLocked = () => CardUtils.getCard(2)!.locked;
  await tap('btnLock');
  await until(isLocked);
  await tap('btnLock');
  await until(() => !isLocked());
  await until(() => said().includes(`${CardUtils.getCard(2)!.Name}不再锁定`));
  await tap('btnShare');
  await tap('btnShare2');
  await until(() => said().includes(LT(101199)));
  // Choosing a channel closes the menu, which is why it is opened again for the next one.
  expect(view.boxShare.visible).toBe(false);
  await tap('btnShare');
  await tap('btnShare3');
  expect(said()).toContain(LT(101132));
});

test('heroes are locked even if they arrive after the list of locked ones', async () => {
  const isLocked = () => CardUtils.getCard(2)?.locked;
  // The order matters: the lock arrives while the client has no heroes, so it must be remembered
  // until hero 2 is back.
  ann.world.run(() => {
    ann.send('3.45', { cards: [] });
    ann.send('3.123', { alllockedcards: [2] });
    ann.send('3.45', { cards: heroes(ann).all });
  });
  await until(isLocked);
});

test('the panel moves on to a neighbour when its hero is unbound', async () => {
  ann.world.run(() => {
    give(ann, [[490006, 1]]);
    // Heroes with the same stars and a lower level follow in the list.
    Object.assign(addHero(ann, 100105), { lev: 70 });
  });
  await until(() => listed().includes(7));
  await show(7);
  // Read before unbinding, as the neighbour can't be asked for once hero 7 is gone.
  const next = panel.HasRightCard!.OId;
  MgrUnBindHero.getMe().TurnOn();
  await tap('UnBindHero/add:1');
  await tap('btnSure');
  await until(() => !CardUtils.getCard(7));
  expect([panel.isOpen, panel.currID]).toEqual([true, next]);
});
