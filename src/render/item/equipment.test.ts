/*
 * Plays through the equipment windows as a player would: tests tap views by name, wait until the
 * answer has changed the state, and then compare equipment, bag and combat value. Every test
 * starts its own player with play, whose goods are written as id_count pairs joined by a bar. The
 * managers and windows are shared singletons, so a test opens the hero it needs and closes windows
 * that would be in the way. Values to compare with, such as Cp or a spending counter, have to be
 * taken before the tap that changes them.
 */
import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { hasTurnedEnough, pauseAfter } from '#logic/entity/artifacts';
import { MgrHeroLay } from '#render/card/MgrHeroLay';
import { serverSeconds } from '#utils/player';
import { gift, play } from '../../../tests/play';
import { find, read, said, tap, textsOn, until } from '../../../tests/player';
import { spending } from '../../../tests/spending';
import { LayGodWeaponInten } from '../card/LayGodWeaponInten';
import { LayGodWeaponTurn } from '../card/LayGodWeaponTurn';
import { GameAction } from '../managers/GameAction';
import { GetWayTip } from '../tips/GetWayTip';
import { TipEquipGrade } from '../tips/TipEquipGrade';
import { TipEquips } from '../tips/TipEquips';
import { LayEquipChange } from './LayEquipChange';

/**
 * Slot number for getEquip. Further down, 2 is the slot of the boots and 5 that of the artifact.
 */
const SWORD = 0;
const PARTNER = 100505;
/**
 * Undefined while the slot is empty, so it can be polled before anything is worn.
 */
const swordOf = (hero: number) => GlobalRef.s_CEquipMgr.getEquip(hero, SWORD)?.LbID;

test('a new player puts on the best of what he has won, and changes a piece for another', async () => {
  // Five pieces for four slots: 300101 and 300201 are both swords, and the better one has to win.
  const goods = '300101_1|300102_1|300103_1|300104_1|300201_1';
  await play({ level: 10, heroes: `${PARTNER}`, goods });
  const panel = MgrHeroLay.getMe();
  panel.OpenCardTab(0, 3);
  await until(() => panel.isOpen);
  const hero = panel.currID;
  const before = panel.card!.Cp;
  await tap('btnEquip');
  // Tapping only sends the request; the pieces are on the hero once the answer has arrived.
  await until(() => GlobalRef.s_CEquipMgr.GetHeroEquips(hero)?.length === 4);
  expect(swordOf(hero)).toBe(300201);
  expect(panel.card!.Cp).toBeGreaterThan(before);

  // Links open the hero who benefits most from the remaining equipment.
  GameAction.doAction(60);
  expect(panel.card!.CardID).toBe(PARTNER);
  // The link left the panel on the partner, so the hero dressed above is opened again by id.
  panel.OpenCardTabByOid(hero, 1);

  await tap('boxEquip0');
  await tap('btnChange');
  await tap('wear:1');
  await until(() => swordOf(hero) === 300101);
  // The sword taken off must be back in the bag, not lost in the swap.
  expect(GlobalData.data.GetBag.GetItemCnt(300201)).toBe(1);

  await tap('btnEquip');
  await until(() => swordOf(hero) === 300201);
  await tap('btnDropAll');
  await until(() => !GlobalRef.s_CEquipMgr.GetHeroEquips(hero)?.length);
  // Four pieces taken off and the spare sword make five, so nothing was lost on the way.
  expect(GlobalData.data.GetBag.getItemsByType(1)).toHaveLength(5);
});

test('better boots wait in the bag until they are worth more than the suit that they would break', async () => {
  const suit = '300401_1|300402_1|300403_1|300404_1';
  const ann = await play({ level: 60, heroes: `${PARTNER}`, goods: suit });
  const panel = MgrHeroLay.getMe();
  panel.OpenCardTab(0, 3);
  await until(() => panel.isOpen);
  await tap('btnEquip');
  await until(() => swordOf(panel.currID) === 300401);
  await gift(ann, { goods: '300503_1' });
  // The gift reaches the client later, and the checks below would pass for the wrong reason if the
  // boots were not there yet.
  await until(() => GlobalData.data.GetBag.GetItemCnt(300503) === 1);
  expect(GlobalRef.s_CEquipMgr.ChkRDEquip(panel.card!)).toBe(false);
  // Accepts a hidden button as well as one that does not exist.
  expect(find('btnEquip')?.visible).toBeFalsy();
  const boots = GlobalRef.s_CEquipMgr.getEquip(panel.currID, 2)!;
  TipEquips.getMe().Open(boots);
  await until(() => !!find('btnChange'));
  expect(find('changeTip')?.visible).toBeFalsy();
  await tap('btnChange');
  expect(await read('listEquip')).toContain('凤鸣战靴');
  // The boots can be chosen by hand, but no arrow recommends them, since wearing them would cost
  // the bonus of the suit.
  expect(await read('listEquip')).not.toContain('↑');
  LayEquipChange.getMe().TurnOff();
  TipEquipGrade.getMe().open(boots);
  await until(() => find('labSet')?.visible);
  TipEquipGrade.getMe().TurnOff();

  // Together with the boots in the bag, these complete the better suit, so now one tap should
  // change all four pieces.
  await gift(ann, { goods: '300501_1|300502_1|300504_1' });
  const before = panel.card!.Cp;
  await tap('btnEquip');
  await until(() => swordOf(panel.currID) === 300501);
  expect(panel.card!.Cp).toBeGreaterThan(before);
});

test('a better helmet is marked although better boots would break the suit', async () => {
  // Three pieces of the suit and a plain helmet: the helmet can be replaced without touching the
  // suit, the boots cannot.
  const goods = '300401_1|300402_1|300403_1|300104_1';
  const ann = await play({ level: 60, goods });
  const panel = MgrHeroLay.getMe();
  panel.OpenCardTab(0, 3);
  await until(() => panel.isOpen);
  await tap('btnEquip');
  await until(() => swordOf(panel.currID) === 300401);
  // Both arrive together, so the boots compete with the helmet when the recommendation is worked
  // out.
  await gift(ann, { goods: '300503_1|300204_1' });
  await tap('boxEquip3');
  await tap('btnChange');
  expect(await read('listEquip')).toContain('↑');
  LayEquipChange.getMe().TurnOff();
});

test('the last soul piece is offered, too, although the three before completed another set', async () => {
  const ann = await play({ level: 60, goods: '300701_1|300702_1|300703_1|300504_1' });
  const panel = MgrHeroLay.getMe();
  panel.OpenCardTab(0, 3);
  await until(() => panel.isOpen);
  await tap('btnEquip');
  await until(() => swordOf(panel.currID) === 300701);
  await gift(ann, { goods: '300704_1' });
  // No expect follows, because the wait is itself the check: the fourth piece has to be
  // recommended at some point.
  await until(() => GlobalRef.s_CEquipMgr.ChkRDEquip(panel.card!));
});

test('the leader wears what trial bosses leave, as far as his stars allow', async () => {
  await play({ level: 20, goods: '300801_1|300804_1' });
  const { LeaderID: leader } = GlobalData.data;
  const panel = MgrHeroLay.getMe();
  panel.OpenCardTabByOid(leader, 1);
  await until(() => panel.isOpen);
  const bare = panel.card!.Cp;
  await tap('btnEquip');
  // Slot 6 belongs to the leader's own pieces. Of the two goods, only 300801 can be worn at this
  // stage.
  await until(() => GlobalRef.s_CEquipMgr.getEquip(leader, 6));
  expect(panel.card!.Cp).toBeGreaterThan(bare);
  await tap('boxLeader3');
  expect(said()).toContain('主角达到8星后可以佩戴');
  // Still in the bag, so neither btnEquip nor the refused tap used the piece up.
  expect(GlobalData.data.GetBag.GetItemCnt(300804)).toBe(1);
  panel.TurnOff();
});

test('an artifact strengthens its hero level by level, and refunds its material', async () => {
  const ann = await play({ level: 60, goods: '300611_1|480034_40|2_100', heroes: '100106' });
  const { s_CEquipMgr: equipment } = GlobalRef;
  const hero = GlobalRef.s_CardBagMgr.Cards.find(({ CardID }) => CardID === 100106)!;
  const panel = MgrHeroLay.getMe();
  const held = () => GlobalData.data.GetBag.GetItemCnt(480034);
  // Undefined while no artifact is worn and 0 for a new one, so waiting for 0 also proves that it
  // was put on.
  const level = () => equipment.getEquip(hero.OId, 5)?.param1;
  panel.OpenCardTabByOid(hero.OId, 0);
  const bare = hero.Cp;
  await tap('boxEquip19');
  await tap('wear');
  await until(() => level() === 0);
  const first = hero.Cp;
  expect(first).toBeGreaterThan(bare);

  await tap('boxEquip19');
  await tap('btnIntens');
  // The path names the window, because the tip tapped just before has a btnIntens of its own.
  await tap('xianqiqianghua/btnIntens');
  await until(() => level() === 1);
  await tap('xianqiqianghua/btnIntens');
  // Two levels cost 32 of the 40 pieces of material. The 8 left are too few for the third level,
  // which the next tap tries.
  await until(() => level() === 2 && held() === 8);
  expect(hero.Cp).toBeGreaterThan(first);
  await tap('xianqiqianghua/btnIntens');
  await until(() => said().includes('仙器灵砂不足'));
  LayGodWeaponInten.getMe().TurnOff();

  await tap('boxEquip19');
  // Counting starts only now, so that the cost of strengthening stays out of the sum.
  const spent = spending(ann);
  await tap('btnRedo');
  await tap('btnSell');
  // Level 0 again and all 40 pieces back: the 32 that were spent are refunded in full.
  await until(() => level() === 0 && held() === 40);
  // Resetting costs 50 of good 2, half of what the player was given.
  expect(spent()).toBe('2_50');
});

test('an artifact turns into others of its quality a few times a day, and keeps its level', async () => {
  const ann = await play({ level: 60, goods: '300611_1|480034_40', heroes: '100106' });
  const hero = GlobalRef.s_CardBagMgr.Cards.find(({ CardID }) => CardID === 100106)!;
  const worn = () => GlobalRef.s_CEquipMgr.getEquip(hero.OId, 5);
  const [LAMP, DRUM, UMBRELLA] = [300611, 300612, 300613];
  MgrHeroLay.getMe().OpenCardTabByOid(hero.OId, 0);
  await tap('boxEquip19');
  await tap('wear');
  await until(worn);
  await tap('boxEquip19');
  await tap('btnIntens');
  await tap('xianqiqianghua/btnIntens');
  await until(() => worn()?.param1 === 1);
  LayGodWeaponInten.getMe().TurnOff();

  // Places 1 and 2 belong to the two artifacts that are not worn, in order of id. From DRUM, place
  // 2 is UMBRELLA; from UMBRELLA, place 1 is LAMP.
  const choose = async (place: number) => {
    await tap('boxEquip19');
    await tap('btnTurn');
    await tap(`artifactTurn/wear:${place}`);
  };
  await choose(1);
  await until(() => worn()?.dwBaseId === DRUM);
  // Tried again at once, so the window must ask for patience instead of turning the artifact.
  await choose(1);
  expect(textsOn(find('artifactTurn')!)).toContain('等10分钟');
  LayGodWeaponTurn.getMe().TurnOff();

  for (const [place, id] of [
    [2, UMBRELLA],
    [1, LAMP],
  ] as const) {
    // The pause is ten minutes, or 600 seconds; one more second puts the server's clock past it.
    ann.world.switches.ahead += 601;
    ann.world.tick();
    // The client works out the pause from its own idea of the server's time, which has to catch up
    // before the tap.
    await until(() => !pauseAfter(GlobalRef.s_GodWeapon.turns, serverSeconds()));
    await choose(place);
    await until(() => worn()?.dwBaseId === id);
  }
  // The level gained as LAMP has survived three turns.
  expect(worn()!.param1).toBe(1);
  // Sent directly, past the window, to see the server itself refuse a fourth turn. The third was
  // only a moment ago, yet the answer must name the daily limit.
  const request = { srcitemonlyid: worn()!.i64Id, cardonlyid: hero.OId, targetitemid: DRUM };
  GlobalRef.send2svr('3.183', request);
  await until(() => said().includes('今天的转化次数用完了'));
  // After this message the client must no longer regard the day's turns as used up.
  ann.world.run(() => ann.send('28.29'));
  await until(() => !hasTurnedEnough(GlobalRef.s_GodWeapon.turns));
});

test('all pieces are strengthened together, those behind first, as far as level and goods allow', async () => {
  const goods = '300101_1|300102_1|300103_1|300104_1';
  const ann = await play({ level: 8, goods });
  const panel = MgrHeroLay.getMe();
  panel.OpenCardTab(0, 3);
  await tap('btnEquip');
  // Sorted, since it does not matter which piece is ahead. The default order compares text, which
  // is fine for the single digits reached here.
  const levels = () =>
    GlobalRef.s_CEquipMgr
      .GetHeroEquips(panel.currID)
      ?.map(({ swlev }) => swlev)
      .sort();
  await until(() => levels()?.length === 4);
  await tap('btnUp');
  await until(() => said().includes('强化材料不足'));
  const ways = GetWayTip.getMe();
  await until(() => ways.isOpen);
  // Without any stones, the player is led to the ways of getting them.
  expect(ways.mData?.dwBaseId).toBe(430031);
  ways.TurnOff();

  await gift(ann, { goods: '430031_6|1_100000' });
  await until(() => GlobalData.data.GetBag.GetItemCnt(430031) === 6);
  await tap('btnUp');
  const spent = spending(ann);
  expect(await read('tishi5')).toContain('花费6强化石、5600铜钱，把身上的装备轮流强化6次？');
  await tap('btnConfirm');
  // Six steps go round four pieces at level 0: the first four bring all to 1, the last two raise
  // two of them to 2. Each step takes one stone.
  await until(() => levels()?.join() === '1,1,2,2');
  expect(spent()).toBe('1_5600|430031_6');
  await gift(ann, { goods: '430031_50|1_100000' });
  await until(() => GlobalData.data.GetBag.GetItemCnt(430031) === 50);
  await tap('btnUp');
  await tap('boxTips');
  await tap('btnConfirm');
  // A leader of level 8 allows level 4. That takes ten more steps from 1,1,2,2, so the limit stops
  // it and not the 50 stones.
  await until(() => levels()?.join() === '4,4,4,4');
  await tap('btnUp');
  await until(() => said().includes('装备最多强化到主角等级的一半'));

  // A better piece takes over the level of the previous one.
  await gift(ann, { goods: '300201_1' });
  await until(() => GlobalData.data.GetBag.GetItemCnt(300201) === 1);
  await tap('btnEquip');
  await until(() => swordOf(panel.currID) === 300201);
  expect(levels()?.join()).toBe('4,4,4,4');
});

test('from level 50 on, the better stones that it takes are offered in exchange for common ones', async () => {
  const pieces = '300101_1|300102_1|300103_1|300104_1';
  const ann = await play({ level: 102, day: 8, goods: `${pieces}|430031_1123|1_9000000` });
  const panel = MgrHeroLay.getMe();
  panel.OpenCardTab(0, 3);
  await tap('btnEquip');
  // Not sorted here, so the checks below also fix which slots come first.
  const levels = () => GlobalRef.s_CEquipMgr.GetHeroEquips(panel.currID)?.map(({ swlev }) => swlev);
  await until(() => levels()?.length === 4);
  await tap('btnUp');
  await tap('btnConfirm');
  // Common stones carry the pieces to 50. A leader of level 102 would allow 51, so what stops them
  // is the change of material.
  await until(() => levels()?.join() === '50,50,50,50');

  const spent = spending(ann);
  await tap('btnUp');
  await tap('btnDone');
  await until(() => GlobalData.data.GetBag.GetItemCnt(430032) === 2);
  // Twenty common stones for two better ones, so ten for one.
  expect(spent()).toBe('430031_20');

  // With too few common stones, the player reads where to get the better ones.
  await tap('btnUp');
  await tap('btnConfirm');
  // The two better stones raise two pieces by one level, and none is left for the others.
  await until(() => levels()?.join() === '51,51,50,50');
  await tap('btnUp');
  await until(() => GetWayTip.getMe().mData?.dwBaseId === 430032);
});

test('better pieces are offered however far the old ones are strengthened, and are never melted unseen', async () => {
  const green = '300101_1|300102_1|300103_1|300104_1';
  const ann = await play({ level: 30, goods: `${green}|430031_500|1_9000000` });
  const panel = MgrHeroLay.getMe();
  panel.OpenCardTab(0, 3);
  await tap('btnEquip');
  const { s_CEquipMgr: equipment, s_EquipResolve: pot } = GlobalRef;
  const levels = () => equipment.GetHeroEquips(panel.currID)?.map(({ swlev }) => swlev) ?? [];
  await until(() => levels().length === 4);
  await tap('btnUp');
  await tap('btnConfirm');
  await until(() => Math.min(...levels()) >= 10);
  // Kept in the order of the slots, to show later that each new piece takes over the level of its
  // predecessor.
  const strengthened = levels();
  const before = panel.card!.Cp;
  await gift(ann, { goods: '300201_1|300202_1|300203_1|300204_1' });
  await until(() => GlobalData.data.GetBag.GetItemCnt(300204));

  pot.TurnOn();
  await tap('btnAll');
  await until(() => said().includes('没有') || find('combine'));
  // Selecting all must leave the better pieces out, although they lie unworn in the bag: none of
  // 15 places is filled.
  expect(textsOn(find('combine')!)).toContain('0/15');
  GlobalRef.s_CombineMgr.TurnOff();

  panel.OpenCardTab(0, 3);
  await tap('btnEquip');
  await until(() => swordOf(panel.currID) === 300201);
  // The new pieces start at the levels of the old ones, so the strengthening is not lost by
  // changing.
  expect(levels()).toEqual(strengthened);
  expect(panel.card!.Cp).toBeGreaterThan(before);
  panel.TurnOff();
});
