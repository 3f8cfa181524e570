/*
 * Checks how equipment, treasures, gems and ornaments add up to a hero's attributes, with small
 * tables loaded in place of the real ones. The tables, the job and the hero are set up once at
 * import, and the spies on `CardUtils` lead each lookup to that hero and to the array `worn`. A
 * test puts pieces into `worn` or updates the hero, calls the calculation and compares the sums by
 * attribute type. The expected numbers follow from the table rows, so a changed row changes them
 * too.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { RecordData } from '#logic/data/RecordData';
import { CardUtils } from '#logic/entity/CardUtils';
import { EntityCard } from '#logic/entity/EntityCard';
import { gemAttrs, pieceAttrs } from '#logic/entity/gearAttrs';
import { game } from '#logic/tables/game';
import { player } from '#utils/player';
import { loadTable } from '../../../../tests/loadTable';
import { equipmentAttrs, ornamentAttrs } from './gearAttrs';

const HERO = 1;
const HP = 1;
const ATTACK = 2;
const WARRIOR = 1;

player.record = new RecordData();
// The job selects the entry of `classtype` in soul pieces: job 1 gets 3 attack from "1_2_3", not
// the 9 from "2_2_9".
game.jobOfHero = () => WARRIOR;
loadTable('cards_cp', '英雄ID,职业', `100105,${WARRIOR}`);
loadTable('globalvalue_cp', '编号(必填，顺序)|id,值(必填)|value', '756,6_5000');
loadTable(
  'taozhuang_cp',
  '索引ID,套装ID,套装等级,套装收集进度,套装属性_战法',
  ...['1,10,1,2,2_20', '2,10,1,4,2_40', '3,11,2,2,2_300', '4,11,2,4,2_400'],
);
// The weakest of four pieces decides. Levels 6, 7, 8 and 9 reach the row for 5 and give 1000
// attack, but not the row for 10. Three pieces at level 9 give nothing, as one slot is empty.
loadTable('qianghuadashi_cp', '索引,所需强化等级,属性', '1,5,2_1000', '2,10,2_5000');
loadTable('lingshi_cp', 'id,pos', '501,1');
loadTable('lingshiqh_cp', '索引,强化等级,类型,强化属性', ...['1,3,1,2_7', '2,5,2,1_50|2_9']);
loadTable('wuping_cp_utf8', '物品编号,类型', '501,29');

/** A piece that gives 100 hit points. Soul pieces also give a share of what was cast into them. */
const piece = (suitID: number, more: object = {}) => ({
  equipInfo: {
    suitID,
    grade: 6,
    topLimit: 1000,
    classtype: '1_2_3|2_2_9',
    attrArr: [{ type: HP, value: 100 }],
  },
  baseInfo: { subType: 1 },
  endtime: 0,
  nparm: 0,
  ...more,
});
/** A strengthened piece in its own slot. */
const strong = (index: number, lev: number) => ({
  ...piece(0, { szTpl: { lev, attr: [] } }),
  equipInfo: { ...piece(0).equipInfo, index },
});
/**
 * In the expected sums each of these counts for 150 hit points and 3 attack, so four of them give
 * 600 and 12.
 */
const soul = (suitID: number) => piece(suitID, { baseInfo: { subType: 6 }, nparm: 1000 });

const worn: unknown[] = [];
const hero = new EntityCard({ cardid: 100105, cardonlyid: HERO });
vi.spyOn(CardUtils, 'getCard').mockReturnValue(hero);
// The index in `worn` is the slot. Slots past its end yield undefined, which `equipmentAttrs`
// drops.
vi.spyOn(CardUtils, 'getEquip').mockImplementation((_, slot) => worn[slot] as never);

beforeEach(() => {
  // Empties the array in place, because the spy on `getEquip` reads this very one.
  worn.length = 0;
});

/**
 * Expects one entry per type: if a type occurs twice, the last value wins instead of being added.
 */
function sums(list: { type: number; value: number }[]) {
  return Object.fromEntries(list.map(({ type, value }) => [type, value]));
}

// Set 10 gives 20 attack for two pieces and 40 more for four, so three pieces and a soul piece
// make 20 + 40 + 3 = 63. With one piece each of sets 10 and 11, the soul piece completes set 11
// although it carries 10 itself: 300 + 3 = 303.
test.each([
  ['two pieces of a set', [piece(10), piece(10)], { [HP]: 200, [ATTACK]: 20 }],
  ['an expired piece', [piece(10), piece(10, { endtime: 1 })], { [HP]: 100 }],
  [
    'a soul piece that completes a set of three',
    [piece(10), piece(10), piece(10), soul(11)],
    { [HP]: 450, [ATTACK]: 63 },
  ],
  [
    'a soul piece that counts for the higher of two sets',
    [piece(10), piece(11), soul(10)],
    { [HP]: 350, [ATTACK]: 303 },
  ],
  ['three strengthened pieces', [0, 1, 2].map((slot) => strong(slot, 9)), { [HP]: 300 }],
  [
    'four strengthened pieces',
    [0, 1, 2, 3].map((slot) => strong(slot, 6 + slot)),
    { [HP]: 400, [ATTACK]: 1000 },
  ],
  ['only soul pieces', [soul(11), soul(11), soul(10), soul(11)], { [HP]: 600, [ATTACK]: 32 }],
])('sums the attributes of equipment: %s', (_, pieces, expected) => {
  // Puts the server's clock past the `endtime` of 1, so that piece has expired and no longer
  // counts for its set. An `endtime` of 0 means no expiry.
  Object.assign(player.record!, { SvrSecs: 1000 });
  worn.push(...pieces);
  expect(sums(equipmentAttrs(HERO))).toEqual(expected);
});

// The treasure is bound to camp 2. There it gives 100 of its own plus 20 and 10 from its level,
// 130 in all; camp 3 gets half, 65.
test.each([
  ['of its own camp', 2, 130],
  ['of another camp', 3, 65],
])('a treasure gives its full attributes only to a hero %s', (_, camp, hp) => {
  loadTable('lingbaobase_cp', '灵宝ID,灵宝类型,阵营绑定', '601,1,2');
  loadTable(
    'lingbaoqiqnghua_cp',
    '灵宝ID,强化等级,基础属性,强化属性',
    '601,0,0,0',
    '601,1,1_20,1_10',
  );
  const { equipInfo } = piece(0);
  const treasure = piece(0, { equipInfo: { ...equipInfo, id: 601, index: 4 }, gemstoneID: 1 });
  const given = pieceAttrs(treasure as never, { job: WARRIOR, camp });
  // Adds up the raw list, since `sums` would lose values if a type came more than once.
  expect(given.reduce((sum, { value }) => sum + value, 0)).toBe(hp);
});

// The expansion is in ten-thousandths: 2500 raises 100 to 125, and level 0 leaves it as it is.
test('a gem gives more in an expanded slot', () => {
  loadTable('gemattr_cp', '宝石ID,类型,属性', '701,1,2_100');
  loadTable('gemexpand_cp', '类型,扩容等级,扩容属性', '1,0,0', '1,1,2_2500');
  const given = (ExpandLev: number) =>
    sums(gemAttrs(piece(0, { gems: [{ gemitemid: 701, ExpandLev }] }) as never));
  expect([given(0), given(1)]).toEqual([{ [ATTACK]: 100 }, { [ATTACK]: 125 }]);
});

test('a strengthened ornament counts only its base and the attributes that strengthening raises', () => {
  const attr = {
    baseattr: { attrtype: HP, attrvalue: 10 },
    exattrs: [
      { attrtype: ATTACK, attrvalue: 5 },
      { attrtype: 3, attrvalue: 5 },
    ],
  };
  const given = (more: object) => {
    // Goes through the hero because `ornamentAttrs` reads the converted `lsitms`. Each call
    // replaces the ornaments of the one before; otherwise the sums would grow.
    hero.UpdateHeroInfo({
      cardid: 100105,
      cardonlyid: HERO,
      lsitms: [{ baseid: 501, attr, ...more }] as never,
    });
    return sums(ornamentAttrs(HERO));
  };
  expect(given({})).toEqual({ [HP]: 10, [ATTACK]: 5, 3: 5 });
  // Attack rises from 5 to 5 + 7 = 12, and type 3 disappears because strengthening doesn't raise
  // it.
  expect(given({ MaxIntenLv: 3 })).toEqual({ [HP]: 10, [ATTACK]: 12 });
  // The other kind of improvement adds 50 to the base of 10 and keeps both extra attributes. The 9
  // attack in the same row isn't counted.
  expect(given({ cuilianlv: 5 })).toEqual({ [HP]: 60, [ATTACK]: 5, 3: 5 });
});
