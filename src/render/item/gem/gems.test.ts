import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { composeAll } from '#logic/entity/gems';
import { MgrGem } from '#render/card/MgrGem';
import { MgrHeroLay } from '#render/card/MgrHeroLay';
import { gemBag } from '../../../../server/features/gemBag';
import { play } from '../../../../tests/play';
import { said, tap, until } from '../../../../tests/player';
import { LayGotEasy } from '../LayGotEasy';
import { TipGemYiJian } from './TipGemYiJian';

const SPIRIT_SHARD = 206087;
const ESSENCE = 206088;
const SWORD = 0;

test('a gem makes the hero stronger, grows by others, is refined, and comes back whole', async () => {
  const goods = `300401_1|300501_1|350001_7|350002_1|350101_1|${SPIRIT_SHARD}_5|1_100000`;
  const ann = await play({ level: 60, goods });
  const panel = MgrHeroLay.getMe();
  panel.OpenCardTab(0, 3);
  await tap('btnEquip');
  const sword = () => GlobalRef.s_CEquipMgr.getEquip(panel.currID, SWORD);
  const gem = () => sword()?.gems[0];
  const owned = () => gemBag(ann).gems.map(({ gemitemid }) => gemitemid);
  await until(() => sword()?.LbID === 300501);

  await tap('晶核');
  await until(() => MgrGem.getMe().isOpen);
  const bare = panel.card!.Cp;
  await tap('boxGem0');
  await tap('wear:1');
  await until(() => gem()?.gemitemid === 350002);
  expect(panel.card!.Cp).toBeGreaterThan(bare);

  // It is worth six gems of level 1.
  await tap('boxGem0');
  await tap('baoshitips/btnUp');
  await tap('baoshitupo/btnUp');
  await until(() => gem()?.gemitemid === 350003);
  expect(owned()).toEqual([350001, 350101]);
  await tap('boxGem0');
  await tap('baoshitips/btnUp');
  await tap('baoshitupo/btnUp');
  await until(() => said().includes('晶核材料不足'));

  await tap('boxGem0');
  await tap('btnMark');
  await tap('btnDone');
  await until(() => gem()?.ExpandLev === 1);
  expect(GlobalData.data.GetBag.GetItemCnt(SPIRIT_SHARD)).toBe(0);
  await tap('btnDone');
  await until(() => said().includes('灵魄不足'));
  await tap('baoshidiaozhuo/btnClose');

  // The refining cost is refunded.
  await tap('boxGem0');
  await tap('btnOff');
  await until(() => !gem()?.gemitemid && owned().includes(350003));
  panel.TurnOff();
  await tap('btnBag');
  await tap('tabBagType/晶核');
  await tap('listItems/3级');
  await tap('baoshitips/btnBreak');
  await tap('chongzhu/btnOper');
  await tap('btnDone');
  await until(() => GlobalData.data.GetBag.GetItemCnt(SPIRIT_SHARD) === 7);
  expect(owned()).toEqual([350001, 350101]);
  LayGotEasy.getMe().TurnOff();
  // The gem that fits the bare sword is kept.
  await tap('btnAuto');
  await tap('chongzhu/btnOper');
  await tap('btnDone');
  await until(() => GlobalData.data.GetBag.GetItemCnt(ESSENCE) === 2);
  LayGotEasy.getMe().TurnOff();
});

test('the bag composes all that costs nothing else, after it has said what it takes', async () => {
  const ann = await play({ level: 60, goods: '350001_10|350102_2' });
  const owned = () => gemBag(ann).gems.map(({ gemitemid }) => gemitemid);
  await tap('btnBag');
  await tap('tabBagType/晶核');
  await tap('BtnHeCheng');
  await until(() => GlobalRef.s_Bag.isOpen);
  await tap('baoShiYiJian/btnUp');
  await until(() => owned().length === 4);
  expect(owned().sort()).toEqual([350001, 350003, 350102, 350102]);
  await tap('BtnHeCheng');
  await until(() => TipGemYiJian.getMe().isOpen);
  expect(TipGemYiJian.getMe().uiView!.btnUp.disabled).toBe(true);
});

test('a worn gem shines as long as it can give more, which the bag does not see to by itself', async () => {
  await play({ level: 60, goods: '300401_1|350004_3|1_100000' });
  const panel = MgrHeroLay.getMe();
  panel.OpenCardTab(0, 3);
  await tap('btnEquip');
  const shines = () => MgrGem.getMe().ChkGemRD(panel.card!);
  const gem = () => GlobalRef.s_CEquipMgr.getEquip(panel.currID, SWORD)?.gems[0]?.gemitemid;
  await until(() => !!GlobalRef.s_CEquipMgr.getEquip(panel.currID, SWORD));
  await tap('晶核');
  await until(() => MgrGem.getMe().isOpen);
  await tap('boxGem0');
  await tap('wear:1');
  await until(() => gem() === 350004);
  expect(shines()).toBe(true);
  await tap('boxGem0');
  await tap('baoshitips/btnUp');
  await tap('baoshitupo/btnUp');
  await until(() => gem() === 350005);
  expect(shines()).toBe(false);
});

test('refined gems are never composed by themselves', () => {
  const gems = [0, 0, 1].map((ExpandLev) => ({ gemitemid: 350001, ExpandLev }));
  expect(composeAll(gems).size).toBe(0);
});
