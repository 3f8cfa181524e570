/*
 * Plays through the life of gems by tapping the real panels, with the server's code answering.
 * Each test gives a player goods, taps, and waits with until for the client to show the change
 * before it goes on, since answers come later than taps. Results are then compared with the
 * server's own gem bag or power, so both sides have to agree. The last test calls composeAll
 * directly, without a player.
 */
import { expect, test } from 'vitest';
import type { Attr } from '#enmu/AttrKind';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { CardUtils } from '#logic/entity/CardUtils';
import { composeAll } from '#logic/entity/gems';
import { MgrGem } from '#render/card/MgrGem';
import { MgrHeroLay } from '#render/card/MgrHeroLay';
import { gemBag } from '../../../../server/features/gemBag';
import { heroOf } from '../../../../server/player/heroes';
import { powerOf } from '../../../../server/player/lineUps';
import { seeGains } from '../../../../tests/gains';
import { play } from '../../../../tests/play';
import { find, said, tap, textsOn, until } from '../../../../tests/player';
import { LayGemTip } from './LayGemTip';
import { TipGemYiJian } from './TipGemYiJian';

const SPIRIT_SHARD = 206087;
const ESSENCE = 206088;
/**
 * Slots of equipment, which also number the boxes: slot 0 is boxGem0.
 */
const SWORD = 0;
const HELMET = 3;
const ATTACK = 2;

test('a gem makes the hero stronger, grows by others, is refined, and comes back whole', async () => {
  // Pairs of id and amount: seven gems 350001, one each of 350002 and 350101, and just enough
  // shards for one refinement.
  const goods = `300401_1|300501_1|350001_7|350002_1|350101_1|${SPIRIT_SHARD}_5|1_100000`;
  const ann = await play({ level: 60, goods });
  const panel = MgrHeroLay.getMe();
  panel.OpenCardTab(0, 3);
  await tap('btnEquip');
  // A function, because the piece has to be read anew after each change.
  const sword = () => GlobalRef.s_CEquipMgr.getEquip(panel.currID, SWORD);
  const gem = () => sword()?.gems[0];
  // Read from the server, not from the client's copy of the bag.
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
  // Six of the seven 350001 are used up, and 350101 is no material for this gem.
  expect(owned()).toEqual([350001, 350101]);
  await tap('boxGem0');
  await tap('baoshitips/btnUp');
  await tap('baoshitupo/btnUp');
  // The single 350001 left is too little for the next level.
  await until(() => said().includes('晶核材料不足'));

  await tap('boxGem0');
  await tap('btnMark');
  await tap('btnDone');
  await until(() => gem()?.ExpandLev === 1);
  // The first refinement takes all five shards, so the second one below is refused.
  expect(GlobalData.data.GetBag.GetItemCnt(SPIRIT_SHARD)).toBe(0);
  await tap('btnDone');
  await until(() => said().includes('灵魄不足'));
  await tap('baoshidiaozhuo/btnClose');

  // The refining cost is refunded.
  await tap('boxGem0');
  await tap('btnOff');
  // Waits for both sides: the client has to show the empty sword and the server the gem in the
  // bag.
  await until(() => !gem()?.gemitemid && owned().includes(350003));
  panel.TurnOff();
  await tap('btnBag');
  await tap('tabBagType/晶核');
  await tap('listItems/3级');
  await tap('baoshitips/btnBreak');
  await tap('chongzhu/btnOper');
  await tap('btnDone');
  // There were none left, so five of the seven are the refund for refining and two come from the
  // gem itself.
  await until(() => GlobalData.data.GetBag.GetItemCnt(SPIRIT_SHARD) === 7);
  expect(owned()).toEqual([350001, 350101]);
  await seeGains();
  // The gem that fits the bare sword is kept.
  await tap('btnAuto');
  await tap('chongzhu/btnOper');
  await tap('btnDone');
  // 350001 stays for the sword, so this comes from dismantling 350101.
  await until(() => GlobalData.data.GetBag.GetItemCnt(ESSENCE) === 2);
  await seeGains();
});

test('two gems that fit bring a bonus for the lower level, as long as both are worn', async () => {
  const ann = await play({ level: 60, goods: '300501_1|300504_1|350003_1|350002_5|1_100000' });
  const panel = MgrHeroLay.getMe();
  panel.OpenCardTab(0, 3);
  await tap('btnEquip');
  const { s_CEquipMgr: equipment } = GlobalRef;
  const gemIn = (slot: number) => equipment.getEquip(panel.currID, slot)?.gems[0]?.gemitemid;
  await until(() => equipment.getEquip(panel.currID, HELMET)?.LbID === 300504);
  await tap('晶核');
  await until(() => MgrGem.getMe().isOpen);

  const attackIn = (attrs: Attr[]) => attrs.find(({ type }) => type === ATTACK)?.value ?? 0;
  // The client sums up attack in two ways, and a gem must count the same in both.
  const attack = () => [
    attackIn(CardUtils.getInsAttrByID(panel.currID)),
    attackIn(equipment.GetAbiByOID(panel.currID)),
  ];
  // Measured before any gem is set; what is gained later is the difference from this.
  const bare = attack();
  const gained = () => attack().map((sum, i) => Math.round(sum - bare[i]!));
  // The power the client shows must match what the server calculates for the same hero.
  const isSame = () => Math.round(panel.card!.Cp) === powerOf(ann, heroOf(ann, panel.currID)!);
  const putIn = async (slot: number, gem: number) => {
    await tap(`boxGem${slot}`);
    await tap('wear:1');
    await until(() => gemIn(slot) === gem && isSame());
  };

  await putIn(SWORD, 350003);
  expect(gained()).toEqual([160, 160]);
  await putIn(HELMET, 350002);
  // 160 from the first gem, 80 from the second and 16 from the bonus, whose text is checked next.
  expect(gained()).toEqual([256, 256]);

  await tap(`boxGem${HELMET}`);
  expect(LayGemTip.getMe().uiView!.labTzAttr.text).toBe('攻击+16');
  await tap('btnOff');
  await until(() => !gemIn(HELMET) && isSame());
  // Taking off one gem costs its own 80 and the bonus of 16, though the other gem is still worn.
  expect(gained()).toEqual([160, 160]);

  await putIn(HELMET, 350002);
  await tap(`boxGem${HELMET}`);
  await tap('baoshitips/btnUp');
  await tap('baoshitupo/btnUp');
  await until(() => gemIn(HELMET) === 350003 && isSame());
  // Two gems of 160 make 320, and the bonus for the higher common level has grown from 16 to 32.
  expect(gained()).toEqual([352, 352]);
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
  // Nine of the ten 350001 end up as one 350003 and one is left over. Two 350102 are too few to
  // combine.
  expect(owned().sort()).toEqual([350001, 350003, 350102, 350102]);
  await tap('BtnHeCheng');
  await until(() => TipGemYiJian.getMe().isOpen);
  // The new preview finds nothing more to combine.
  expect(TipGemYiJian.getMe().uiView!.btnUp.disabled).toBe(true);
});

// The sword isn't worn here, so the gem is set into a piece without a hero, and its open popup has
// to follow the change.
test('the popup of a piece in the bag shows a gem as soon as it is set into it', async () => {
  await play({ level: 60, goods: '300501_1|350001_1' });
  await tap('btnBag');
  await tap('tabBagType/装备');
  await tap('listItems/凤鸣剑');
  await tap('btnInlay');
  await tap('wear:1');
  await until(() => textsOn(find('daojutips8')!).includes('【攻击晶核】'));
});

test('a worn gem shines as long as it can give more, which the bag does not see to by itself', async () => {
  // One 350004 gets worn, and the other two are the material to raise it.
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
  // The material is used up, so the mark must go out.
  expect(shines()).toBe(false);
});

test('refined gems are never composed by themselves', () => {
  // Three plain gems of this kind would make a higher one. Here one is refined and doesn't count,
  // which leaves two.
  const gems = [0, 0, 1].map((ExpandLev) => ({ gemitemid: 350001, ExpandLev }));
  expect(composeAll(gems).size).toBe(0);
});
