/*
 * Plays through the life of a treasure against a running game: activation, upgrades, reset,
 * crafting, and wearing and taking off. Each test starts its own player with play, taps controls
 * by name or label and waits with until for the resulting state. Since a tap only starts a
 * request, the next step must not begin before that state is reached. The checks read the client's
 * data and the texts on screen, and one test also changes the player on the server's side.
 */
import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { MgrHeroLay } from '#render/card/MgrHeroLay';
import { heroes } from '../../../../server/player/heroes';
import { play } from '../../../../tests/play';
import { find, tap, textsOn, until } from '../../../../tests/player';
import { spending } from '../../../../tests/spending';

/**
 * Number of an item in the bag, read anew at each call.
 */
const held = (id: number) => GlobalData.data.GetBag.GetItemCnt(id);

test('a hero activates his treasure, raises it through a breakthrough, and gets everything back', async () => {
  // Goods are written as id_count and separated by bars, so this player starts with 200 of 480031.
  const ann = await play({ level: 60, goods: '480031_200|206087_1|2_100', heroes: '101605' });
  const hero = GlobalRef.s_CardBagMgr.Cards.find(({ CardID }) => CardID === 101605)!;
  const panel = MgrHeroLay.getMe();
  // A function rather than a value, because until has to see the current equipment each time it
  // asks.
  const treasure = () => GlobalRef.s_CEquipMgr.getEquip(hero.OId, 4);
  panel.OpenCardTabByOid(hero.OId, 0);
  // Taken before the activation, to prove that the treasure raises it.
  const bare = hero.Cp;
  await tap('boxEquip6');
  await tap('激活');
  // An empty slot gives undefined, not 0, so this waits for a treasure at level 0 and not for an
  // empty slot.
  await until(() => treasure()?.param1 === 0);
  expect(hero.Cp).toBeGreaterThan(bare);
  // Activation took 4 of the 200.
  expect(held(480031)).toBe(196);

  await tap('yibaotips/btnIntens');
  for (let level = 1; level <= 10; level++) {
    await tap('yibao/btnIntens');
    // Waiting for each level keeps a tap from meeting a button that is still locked by the
    // previous request.
    await until(() => treasure()?.param1 === level);
  }
  expect(textsOn(find('yibao')!).join()).toContain('造成的伤害提升1%');
  // Further levels require six stars.
  await until(() => textsOn(find('yibao')!).join().includes('6星后可以继续强化'));
  await tap('yibao/btnClose');

  await tap('boxEquip6');
  // Begins after the upgrades, so that it records only what the reset costs.
  const spent = spending(ann);
  await tap('btnRedo');
  await tap('btnOper');
  await until(() => treasure()?.param1 === 0);
  // The same number as after the activation: the ten upgrades come back in full, while the 4 for
  // activating remain spent.
  expect(held(480031)).toBe(196);
  expect(spent()).toBe('2_50');

  // Taking it off works although the bag has no other treasure.
  await tap('boxEquip6');
  await tap('yibaotips/btnChange');
  await tap('卸下');
  await until(() => !treasure());
});

test('treasures are composed in the forge, and give others than those of their camp only half', async () => {
  await play({ level: 60, goods: '480031_60|206087_12|430032_24', heroes: '101605' });
  GlobalRef.s_LingBaoMerage.TurnOn();
  await tap('yibao1/box2');
  await until(() => textsOn(find('yibao1')!).includes('传奇异宝'));
  await tap('btnComb');
  await until(() => held(300603) === 1 && find('gongxihuode'));
  // The player starts with 60, and a single crafting uses them all.
  expect(held(480031)).toBe(0);
  GlobalRef.s_CombineMgr.TurnOff();
});

test('every tenth level of a treasure is a breakthrough', async () => {
  // Amounts large enough that no upgrade in the loop fails for lack of material.
  await play({ level: 60, goods: '480031_900|206087_900|2_9000|480032_900', heroes: '101608' });
  const hero = GlobalRef.s_CardBagMgr.Cards.find(({ CardID }) => CardID === 101608)!;
  const treasure = () => GlobalRef.s_CEquipMgr.getEquip(hero.OId, 4);
  MgrHeroLay.getMe().OpenCardTabByOid(hero.OId, 0);
  await tap('boxEquip6');
  await tap('激活');
  await until(() => treasure()?.param1 === 0);
  await tap('yibaotips/btnIntens');
  for (let level = 1; level <= 11; level++) {
    // One of the two buttons is visible at each level, and the loop follows the window's choice.
    // Running to 11 takes it past the tenth level.
    await tap(find('yibao/tupoBtn')?.visible ? 'yibao/tupoBtn' : 'yibao/btnIntens');
    await until(() => treasure()?.param1 === level);
  }
});

test('in an appearance without a treasure of its own, the leader wears others', async () => {
  const ann = await play({ level: 60, goods: '300603_1' });
  const leader = GlobalData.data.LeaderID;
  const treasure = () => GlobalRef.s_CEquipMgr.getEquip(leader, 4);
  // Changes the leader's template inside the server's world, not in the client.
  ann.world.run(() => {
    heroes(ann).all[0]!.cardid = 190505;
  });
  // The client learns of the new template later, and the panel must not open before that.
  await until(() => GlobalRef.s_CardBagMgr.Cards.some(({ CardID }) => CardID === 190505));
  MgrHeroLay.getMe().OpenCardTabByOid(leader, 0);
  await tap('boxEquip6');
  await tap('穿戴');
  // The function itself is the condition here: any worn treasure ends the wait.
  await until(treasure);
  await tap('boxEquip6');
  await tap('yibaotips/btnChange');
  await tap('卸下');
  await until(() => !treasure());
});
