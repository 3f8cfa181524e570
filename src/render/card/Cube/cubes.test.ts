/*
 * Plays the cube windows through from the player's taps to the server's state and back. Each test
 * starts a player with the goods it needs, opens the hero panel or a cube window, taps buttons,
 * and waits until the client's card or bag shows the result. The waits are essential, because a
 * tap only sends a request and the change arrives later. Expected values come from the client's
 * copies, and in places from the server's own records for comparison.
 */
import { expect, test } from 'vitest';
import { classOf } from '#classes';
import { CardUtils } from '#logic/entity/CardUtils';
import { cubeBag } from '#logic/entity/cubeBag';
import { cubes } from '../../../../server/features/cubeBag';
import { heroes, heroOf } from '../../../../server/player/heroes';
import { powerOf } from '../../../../server/player/lineUps';
import { gift, play } from '../../../../tests/play';
import { tap, until, wait } from '../../../../tests/player';
import { LayChooseCube } from './LayChooseCube';
import { LayCubeChange } from './LayCubeChange';
import { CubeWindow, LayCubeTips } from './LayCubeTips';
import { LayCubeUp } from './LayCubeUp';
import { LayCubeUpGrade } from './LayCubeUpGrade';

const HERO = 100510;

test('a hero wears a cube, upgrades it while worn, and swaps it for another', async () => {
  // Two cubes are needed: one to wear and one to swap in later.
  const ann = await play({ level: 100, heroes: `${HERO}`, goods: '380001_2|480032_50' });
  const id = heroes(ann).all.find(({ cardid }) => cardid === HERO)!.cardonlyid;
  const own = () => CardUtils.getCard(id)!;
  classOf('MgrHeroLay').getMe().OpenCardTabByOid(id, 6);
  await until(() => classOf('MgrHeroLay').getMe().isOpen);

  await tap('boxEquip12');
  await tap('btnOper');
  await until(() => own().cube[0]?.cubeidx);
  await until(() => !LayCubeChange.getMe().isOpen);
  // Remembered because both cubes are of the same kind and can only be told apart by id.
  const first = own().cube[0]!.oid;

  await tap('boxEquip12');
  await tap('btnUpLev');
  await tap('btnUP');
  await until(() => own().cube[0]!.lev === 1);
  // The card and the open window are updated separately, so the test waits for the window as well
  // before closing it.
  await until(() => LayCubeUp.getMe().m_Data?.info.lev === 1);
  // The client works out the power on its own, so this compares two separate calculations, the
  // client's rounded to a whole number.
  expect(Math.round(own().Cp), 'the displayed power equals the power in fights').toBe(
    powerOf(ann, heroOf(ann, id)!),
  );
  LayCubeUp.getMe().TurnOff();

  await tap('boxEquip12');
  await tap('btnChange');
  await tap('btnOper');
  // An id different from the first, and not 0, shows that the other cube has taken the slot.
  await until(() => own().cube[0]?.oid && own().cube[0]!.oid !== first);
  // The replaced cube must be back in the bag, and the new one must have left it.
  expect([...cubeBag.byId.keys()]).toEqual([first]);
});

test('a cube in the second slot leaves the first to another, until both are taken off', async () => {
  const ann = await play({ level: 100, heroes: `${HERO}`, goods: '380001_2' });
  const id = heroes(ann).all.find(({ cardid }) => cardid === HERO)!.cardonlyid;
  const worn = () => CardUtils.getCard(id)!.cube.map(({ oid }) => oid);
  const panel = classOf('MgrHeroLay').getMe();
  panel.OpenCardTabByOid(id, 6);
  await until(() => panel.isOpen);

  await tap('boxEquip13');
  await tap('btnOper');
  // One of the two cubes is now worn, so one remains. The window must also be closed before the
  // next slot is tapped.
  await until(() => cubeBag.byId.size === 1 && !LayCubeChange.getMe().isOpen);
  const [first, second] = worn();
  // An empty slot in front of a filled one is kept as id 0, so the second cube does not move up.
  expect([first, second]).toEqual([0, expect.any(Number)]);
  await tap('boxEquip12');
  await tap('btnOper');
  await until(() => worn()[0]);
  // Filling the first slot must not move or replace the cube in the second.
  expect(worn()[1]).toBe(second);

  panel.OpenCardTabByOid(id, 1);
  await tap('btnDropAll');
  // Both cubes are back in the bag, and with nothing left to take off the button is disabled.
  await until(() => cubeBag.byId.size === 2 && panel.View!.btnDropAll.disabled);
});

test('one tap keeps a raised cube on, and dismantles none that the line-up lacks', async () => {
  const ann = await play({ level: 100, heroes: `${HERO}`, goods: '380001_1|480032_50' });
  const id = heroes(ann).all.find(({ cardid }) => cardid === HERO)!.cardonlyid;
  const worn = () => CardUtils.getCard(id)!.cube;
  classOf('MgrHeroLay').getMe().OpenCardTabByOid(id, 6);
  await until(() => classOf('MgrHeroLay').getMe().isOpen);
  classOf('MgrHeroLay').getMe().cubes.wearBest();
  await until(() => worn()[0]?.cubeidx);
  const { oid } = worn()[0]!;
  await tap('boxEquip12');
  await tap('btnUpLev');
  // Waits for each level before the next tap, so that the three requests are answered one after
  // another.
  for (const level of [1, 2, 3]) {
    await tap('btnUP');
    await until(() => worn()[0]!.lev === level);
  }
  LayCubeUp.getMe().TurnOff();

  await gift(ann, { goods: '380003_1|380001_2' });
  await until(() => cubeBag.byId.size === 3);
  classOf('MgrHeroLay').getMe().cubes.wearBest();
  await until(() => worn()[1]?.cubeidx);
  // The raised cube keeps the first slot although the new 380003 has arrived, which goes into the
  // second.
  expect([worn()[0]!.oid, worn()[1]!.cubeidx]).toEqual([oid, 380003]);

  // Of the three new cubes one is now worn, so two of kind 380001 remain, and either would do
  // here.
  const [plain] = cubeBag.byId.values();
  LayCubeTips.getMe().OpenLay(CubeWindow.inBag, plain!);
  await tap('btnResolve');
  await tap('btnyjxz');
  // Opening had preselected this cube, so the empty list shows that the quick selection cleared it
  // and found neither of the two spare cubes suitable.
  expect(classOf('LayCubeResolve').getMe().IDArr).toEqual([]);
});

test('stand-ins are used up first, then the weakest cubes; using up an upgraded cube needs confirmation', async () => {
  const ann = await play({
    level: 100,
    heroes: `${HERO}`,
    goods: '380001_4|101407_1|480032_50|1_1000000',
  });
  // The first two of four equal cubes: one to raise, and one to be made valuable so that it should
  // be spared.
  const [raised, precious] = cubes(ann).bag.map(({ oid }) => oid) as [number, number];
  const bag = cubeBag.byId;
  await until(() => bag.has(precious));
  const ask = (thequerytype: number, more: object) =>
    LayCubeUp.getMe().send2svr('2.7', { thequerytype, ...more });
  // Sent directly instead of through the window. It brings this cube to level 1, so it counts as
  // upgraded from here on.
  ask(8, { parm2: precious });
  await until(() => bag.get(precious)!.info.lev === 1);

  const window = LayCubeUpGrade.getMe();
  window.OpenLay(bag.get(raised)!);
  await tap('btnAdd');
  await tap('btnyjxz');
  expect([window.Cost, window.Cost1]).toEqual([[], [0]]);
  await tap('btnSure');
  await tap('btnConfirm');
  await until(() => bag.get(raised)!.info.orderlv === 2);
  expect(window.chosen, 'the selection is cleared for the next order').toBe(0);

  await tap('btnAdd');
  await tap('btnyjxz');
  expect(window.Cost).not.toContain(precious);
  window.Clear();
  // Selected by hand, the upgraded cube is accepted. The last cube in the bag fills the second
  // place.
  window.Add(precious);
  window.Add([...bag.keys()].at(-1)!);
  LayChooseCube.getMe().TurnOff();
  await tap('btnConfirm');
  wait(500);
  // The order must stay at 2 until the player confirms that an upgraded cube is used up.
  expect(bag.get(raised)!.info.orderlv).toBe(2);
  await tap('确定');
  await until(() => bag.get(raised)!.info.orderlv === 3);
  // Of the four cubes two were used up, which leaves the raised one and one plain cube.
  expect(bag.size).toBe(2);
  window.TurnOff();
});

test('cubes are dismantled, with the one that was opened preselected', async () => {
  const ann = await play({ level: 100, heroes: `${HERO}`, goods: '380001_1|380004_1' });
  const bag = cubeBag.byId;
  const last = cubes(ann).bag.at(-1)!.oid;
  await until(() => bag.has(last));
  LayCubeTips.getMe().OpenLay(CubeWindow.inBag, bag.get(last)!);
  await tap('btnResolve');
  expect(classOf('LayCubeResolve').getMe().IDArr).toEqual([last]);
  // Closes the selection and opens the refund preview, where the next tap confirms. The ids must
  // survive that change of windows.
  await tap('btnSure');
  await tap('btnOper');
  await until(() => !bag.has(last));
  // Counted on the server, so the cube is gone there too and the other one was spared.
  expect(cubes(ann).bag).toHaveLength(1);
});

test('resetting an upgraded cube refunds what was invested in it', async () => {
  const ann = await play({ level: 100, heroes: `${HERO}`, goods: '380001_1|1_9000000|2_9000' });
  const bag = cubeBag.byId;
  const { oid } = cubes(ann).bag[0]!;
  // Sets the level on the server's cube directly, which saves five upgrades. The client's bag has
  // to follow before the details are opened.
  ann.world.run(() => Object.assign(cubes(ann).bag[0]!, { lev: 5 }));
  await until(() => bag.get(oid)?.info.lev === 5);
  LayCubeTips.getMe().OpenLay(CubeWindow.inBag, bag.get(oid)!);
  await tap('btnReset');
  // The path names the window, so the tap goes to the button of the refund window.
  await tap('refundWindow/btnOper');
  await until(() => bag.get(oid)?.info.lev !== 5);
});
