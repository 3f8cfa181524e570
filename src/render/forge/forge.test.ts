/*
 * Plays the forge from the player's side: each test starts a player with given goods, taps through
 * the views and waits until the client's data or texts show the result. The tests cover
 * strengthening, divine weapons, composing and melting. Some also reach into the server's data or
 * send a message directly, to create states that taps alone would not. Steps build on what earlier
 * ones left behind, so later amounts follow from the goods given at the start.
 */
import { expect, test } from 'vitest';
import { Image } from '#engine';
import { Resource } from '#enmu/item';
import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { countOf, give, take } from '../../../server/goods';
import { bag } from '../../../server/player/bag';
import { seeGains } from '../../../tests/gains';
import { answered, gift, play } from '../../../tests/play';
import { drag, find, read, said, tap, textsOn, until } from '../../../tests/player';
import { spending } from '../../../tests/spending';
import { RedDotBinder } from '../base/RedDotBinder';
import type { BagOrnament } from '../item/ornamentChoice';
import { TipEquips } from '../tips/TipEquips';

/**
 * Counts improved copies too, unlike the counts shown for recipes.
 */
const held = (id: number) => GlobalData.data.GetBag.GetItemCnt(id);
/**
 * Looks at the hero selected in the forge; an empty slot gives a falsy value.
 */
const worn = (slot: number) => GlobalRef.s_CEquipMgr.getEquip(GlobalRef.s_EquipMake.CardOid, slot);
const onForge = () => textsOn(find('combine')!).join(' ');

test('a piece is put on and struck in the forge, then all four in turn, until the player stops or leaves', async () => {
  await play({
    level: 40,
    goods: '300301_1|300302_1|300303_1|300304_1|430031_400|1_2000000',
  });
  // The forge is at the right end of the city.
  await drag({ x: 600, y: 1000 }, -500);
  await tap('锻造');
  await tap('打造');
  await until(() => GlobalRef.s_EquipMake.isOpen);
  for (const slot of [0, 1, 2, 3]) {
    await tap(`listEquip/place:${slot + 1}`);
    await tap('wear');
    // Waits for the piece to be worn before going on to the next slot.
    await until(() => worn(slot));
  }
  await tap('listEquip/place:1');
  await tap('btnUp');
  await until(() => worn(0)?.swlev === 1);
  await tap('btnUp');
  await until(() => worn(0)?.swlev === 2);

  // The details have no actions here.
  await tap('boxThing');
  await until(() => find('daojutips8'));
  expect(find('btnOff')).toBeUndefined();
  TipEquips.getMe().TurnOff();

  await tap('btnQuickUp');
  await tap('开始');
  await until(() => said().includes('强化大师升到1级'));
  await tap('停止强化');
  const levels = () => [0, 1, 2, 3].map((slot) => worn(slot)!.swlev);
  // The run takes the lowest level first, so the pieces can never be more than one level apart.
  expect(Math.max(...levels()) - Math.min(...levels())).toBeLessThan(2);

  await tap('btnQuickUp');
  await tap('开始');
  await until(() => Math.min(...levels()) > 6);
  // Leaves the forge while the run is still going. After the return, the button has to offer a new
  // start.
  GlobalRef.s_CombineMgr.TurnOff();
  GlobalRef.s_EquipMake.TurnOn();
  await until(() => onForge().includes('一键强化'));
  // The sum shows a rise in whichever piece it happens.
  const before = levels().reduce((a, b) => a + b);
  await tap('btnUp');
  await until(() => levels().reduce((a, b) => a + b) > before);
  // The answer to a single strike must not bring the automatic run back.
  expect(onForge()).toContain('一键强化');
});

test('a divine weapon eats what the player chooses, and breaks through with others of its kind', async () => {
  const ann = await play({ level: 80, goods: '300701_4|300501_3|430038_4' });
  GlobalRef.s_EquipMake.TurnOn();
  await tap('listEquip/place:1');
  await tap('穿戴:1');
  await until(() => worn(0)?.dwBaseId === 300701);
  await tap('铸灵');
  await tap('btnfixsoul');
  await tap('凤鸣剑:1');
  await tap('高级铸灵石:1');
  await tap('高级铸灵石:2');
  await tap('shenbing/btnSure');
  await until(() => onForge().includes('0+700/1000'));
  const stones = held(430038);
  await tap('btnbreak');
  await until(() => worn(0)?.nparm === 700);
  await answered();
  // One of three swords and two stones were used, which together gave the 700.
  expect([held(300501), stones - held(430038)]).toEqual([2, 2]);

  // A new selection starts empty, and excess material is wasted.
  await tap('btnfixsoul');
  await until(() => textsOn(find('shenbing')!).includes('0/10'));
  await tap('凤鸣剑:1');
  // 700 plus the sword already reaches the limit of 1000, so the stone is refused and the progress
  // ends at exactly 1000.
  await tap('高级铸灵石:1');
  await until(() => said().includes('铸灵进度已经满了'));
  await tap('shenbing/btnSure');
  await tap('btnbreak');
  await until(() => worn(0)?.nparm === 1000);

  // Four were given and one is worn, which leaves three as possible material.
  const others = bag(ann).items.filter(({ dwBaseID }) => dwBaseID === 300701);
  expect(others).toHaveLength(3);
  await tap('突破');
  await tap('CostBox');
  await tap('AutoBtn');
  await tap('shenbing2/btnSure');
  await tap('shenbing1/btnSure');
  await until(() => worn(0)?.dwBaseId === 300711);
  await answered();
  // The breakthrough used two of the three others, and the new form starts without progress.
  expect([worn(0)!.nparm, held(300701)]).toEqual([0, 1]);
});

test('equipment is composed piece by piece or up the whole chain, except for upgraded pieces', async () => {
  const ann = await play({ level: 20, goods: '300102_14|300202_1|1_200000' });
  // One of the fourteen counts as strengthened from here on. It may not be used up, so the recipe
  // shows 13 copies, with three needed for each piece.
  bag(ann).items.find(({ dwBaseID }) => dwBaseID === 300102)!.intenlev = 1;
  await gift(ann, { goods: '1_1' });
  GlobalRef.s_EquipMerage.TurnOn();
  await tap('衣服');
  await until(() => textsOn(find('combine1')!).includes('13/3'));
  // The red dot follows the copper, too.
  const marker = new Image();
  // A marker outside the views follows the dot, which requires enough copper as well as enough
  // pieces.
  RedDotBinder.DBind(marker, RedEm.RedEm_Hecheng4);
  expect(marker.visible).toBe(true);
  const copper = countOf(ann, Resource.COPPER);
  ann.world.run(() => take(ann, [[Resource.COPPER, copper]], 0));
  await until(() => !marker.visible);
  ann.world.run(() => give(ann, [[Resource.COPPER, copper]]));
  await until(() => marker.visible);
  // 13 copies allow four pieces, so two taps leave two. If the gift of copper reset the choice,
  // the third tap would give 3 and not 1.
  await tap('btnDecrease');
  await tap('btnDecrease');
  // The chosen count stays when the copper changes.
  await gift(ann, { goods: '1_1' });
  await until(() => GlobalData.data.CoinRes.Gold === copper + 1);
  await tap('btnDecrease');
  expect(await read('combine1/labCnt')).toBe('1');
  const spent = spending(ann);
  // A failed answer, sent without a request. The button has to work afterwards with the same
  // selection.
  ann.world.run(() => ann.send('3.101', { thecode: 1 }));
  await until(() => said());
  await tap('btnCom');
  await until(() => held(300202) === 2);
  expect(spent()).toBe('1_500|300102_3');
  // 14 less the three used, including the strengthened one.
  expect(held(300102)).toBe(11);

  await tap('btnAll');
  await until(() => find('combine2'));
  expect(textsOn(find('combine2')!)).toEqual(expect.arrayContaining(['惊雷铠甲', '寒铁铠甲']));
  await tap('combine2/btnSure');
  // Ten plain copies give three more of 300202 and leave one, which makes two with the
  // strengthened one. The five of 300202 then give one 300302 and leave one.
  await until(() => [300102, 300202, 300302].map(held).join() === '2,1,1');
  await tap('btnAll');
  await until(() => said().includes('没有可以合成的装备'));
});

test('what is melted gives its materials back, and says beforehand what was put into them', async () => {
  const ann = await play({ level: 60, goods: '300101_3|300611_1' });
  const [first] = bag(ann).items.filter(({ dwBaseID }) => dwBaseID === 300101);
  // A strengthened piece is skipped by the selection of all, so only two of the three are chosen
  // and one remains.
  Object.assign(first, { intenlev: 3 });
  await gift(ann, { goods: '1_1' });
  GlobalRef.s_EquipResolve.TurnOn();
  await tap('btnAll');
  await until(() => onForge().includes('2/15'));
  await tap('btnFenJie');
  await tap('btnConfirm');
  await until(() => held(300101) === 1);
  await seeGains();

  const stones = held(430031);
  await tap('listEquip/ctn:1');
  await tap('btnFenJie');
  await until(() => find('LingShiFJ'));
  // The amounts announced here have to match what arrives: the stones grow by the same 3 below.
  expect(textsOn(find('LingShiFJ')!)).toEqual(expect.arrayContaining(['x4100', 'x3']));
  await tap('btnDone');
  await until(() => held(430031) === stones + 3);
  await seeGains();

  await tap('仙器');
  await tap('listEquip/ctn:1');
  expect(onForge()).toContain('仙器灵砂 *20');
  await tap('btnFenJie');
  await tap('btnDone');
  // The sand arrives in the announced amount, and the melted piece is gone.
  await until(() => held(480034) === 20 && !held(300611));
});

test("one tap selects common ornaments that the line-up doesn't need, and says if there are none", async () => {
  const [ring, necklace, purpleRing, redBracelet] = [360003, 360004, 360014, 360020];
  const goods = `${ring}_2|${necklace}_2|${purpleRing}_1|${redBracelet}_2`;
  await play({ level: 60, heroes: '100107', goods });
  const left = () => {
    const all: BagOrnament[] = [];
    GlobalRef.s_Bag.FillShowArr(all);
    // The ids all have six digits, so the default sort by text also orders them by number.
    return all.map(({ info }) => info.baseid).sort();
  };
  GlobalRef.s_EquipResolve.TurnOn();
  await tap('饰品');
  await tap('btnAll');
  // Of seven ornaments, both rings and one necklace are chosen, which leaves the four listed
  // below.
  await until(() => onForge().includes('3/15'));
  await tap('btnFenJie');
  await tap('btnDone');
  await until(() => left().length === 4);
  expect(left()).toEqual([necklace, purpleRing, redBracelet, redBracelet]);
  await seeGains();
  // What is left is either needed or not common, so a second tap finds nothing to select.
  await tap('btnAll');
  await until(() => said().includes('没有可以一键选择的道具'));
});
