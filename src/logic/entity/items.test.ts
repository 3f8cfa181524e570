/*
 * Checks how items, amulets, trial heroes, portraits and portrait frames are built from table rows
 * and messages. Small tables are loaded once before all tests and refer to each other by id, so an
 * expected value can be traced from one row to the next; changing a row can affect several tests.
 * The later tests also set global state that isn't restored here: an error handler, registered
 * classes and the player's record.
 */
import { beforeAll, describe, expect, test } from 'vitest';
import { classes, Image, Node, onError } from '#engine';
import type { pbAmulet } from '#netData';
import { player } from '#utils/player';
import { loadTable } from '../../../tests/loadTable';
import { CardUtils } from './CardUtils';
import { EntityItem } from './EntityItem';
import { FeatureUtils } from './FeatureUtils';
import { ItemTool, thingsOf } from './ItemTool';
import { ItemUtils } from './ItemUtils';
import { SkyBook } from './SkyBook';

// Each call passes a table's name, its column names and then its rows. Some references are left
// open on purpose: item 1001 lists the ways 3, 9 and 4, but way 9 gets no row.
beforeAll(() => {
  loadTable(
    'wuping_cp_utf8',
    '物品编号,物品名称_su8,类型,获取途径,对应插件',
    ...['1001,Sword,1,3_9_4,0', '2001,Potion,0,0,0', '301,Ruby,23,0,0', '41,Ring,0,0,0'],
    ...['51,Fate,13,0,0', '52,Charm,0,0,51', '61,Book,0,0,0', '600,Lent book,0,0,0'],
  );
  loadTable('ziyuanmeiju_cp', 'id,item', '2,2001');
  loadTable('zhuangbei_cp', '物品编号,装备部位', '1001,2');
  // Part 2 is that of equipment 1001. Level 0 needs its own row, as equipment without `intenlev`
  // is expected to find it.
  loadTable('baseinten_cp', '装备部位,强化等级', '2,0', '2,7');
  loadTable('gemattr_cp', '宝石ID', '301');
  // Only item 51 has a fate row. Item 52 names 51 in its last column, and its lookup is expected
  // to end at the same fate.
  loadTable('fate_base_cp', '运势id,等级', '51,1');
  loadTable('suipian_cp', '碎片ID,消耗数量', '2001,30');
  loadTable('tujing_cp', '行为id', '3', '4');
  loadTable('jineng_cp', '技能id,技能等级,技能名称', '5,1,Hit', '5,2,Hit harder');
  loadTable('jinengbiaoxian_cp', '技能id', '5');
  loadTable('fuwenattr_cp', 'id,dwBaseId,attr1,attr2,attr3,skill1,skill2', '600,61,2_5,0,,5_2,0');
  loadTable('shuxingleixing_cp', '枚举值,战力系数', '2,3');
  loadTable('cards_cp', '英雄ID,英雄名称', '100101,Ann');
  loadTable('heroshengxing_cp', '英雄ID', '100101');
  loadTable('lingshi_cp', 'id,pos', '41,3');
  // Row 1 fills every kind of gear, except for `xinde`. Row 2 has a stone but no attributes for
  // it, and an empty last column.
  loadTable(
    'shiyong_cp',
    'id,cardId,sycLv,grade,flySkills,mingge,jueji,xinde,tianshu,lingshi,lingshiAttr,zzskill,stageOdd',
    '1,100101,500,9,5_2,51_3|51_4,5_2,0,600,41_6,1_100:2_50:3_7,5_1,20',
    '2,100101,10,1,0,0,0,0,0,41_6,0,0,',
  );
  loadTable('waiguan_cp', '索引,头像ID,动态头像', '1901,plain,0', '5,still,0', '6,still,11');
});

describe('the tables of an item', () => {
  // Pairs of an input and the part of the result that matters. The inputs name the id differently
  // (`first`, `itemid`, `dwBaseId`, `LbID`, `baseid`), and all of these must be understood.
  test.each([
    [
      { first: 2001, second: 5 },
      { dwBaseId: 2001, dwCount: 5 },
    ],
    [{ itemid: 2001, itemcount: 5 }, { itemid: 2001 }],
    [
      { dwBaseId: 1001, intenlev: 7 },
      { swlev: 7, szTpl: { lev: 7 }, equipInfo: { index: 2 } },
    ],
    [{ dwBaseId: 1001 }, { szTpl: { lev: 0 } }],
    [{ dwBaseId: 1001, gems: [{ gemitemid: 301 }] }, { gemTpl: { id: 301 } }],
    [{ LbID: 301 }, { gemTpl: { id: 301 }, tpl: { id: 301 } }],
    [{ baseid: 51 }, { fateTpl: { level: 1 } }],
    [{ baseid: 52 }, { fateTpl: { fateID: 51 } }],
    [{ dwBaseId: 2001 }, { fragTpl: { reqNum: 30 } }],
  ])('are found for %j', (item, found) => {
    expect(ItemUtils.GetItemData(item)).toMatchObject(found);
  });

  test('an item that doesn’t exist throws', () => {
    expect(() => ItemUtils.GetItemData(new EntityItem(9))).toThrow('物品表中不存在:9');
  });
});

describe('lists of items', () => {
  const short = (items: readonly EntityItem[]) => items.map((item) => [item.LbID, item.dwCount]);

  // Both `_` and `:` separate id and count. The id 2 in `2_500` isn't an item: `ziyuanmeiju_cp`
  // maps it to item 2001. Entries of the same item stay separate.
  test('are created from tables and messages', () => {
    expect(short(thingsOf('1001_1|2001:30|2_500'))).toEqual([
      [1001, 1],
      [2001, 30],
      [2001, 500],
    ]);
    expect(short(ItemTool.Parse2Itm('2001:3;301:2', ';', ':'))).toEqual([
      [2001, 3],
      [301, 2],
    ]);
    // A table cell of 0 means an empty list, just like an empty string.
    expect([ItemTool.Parse2Itm('0'), thingsOf('0'), thingsOf('')]).toEqual([[], [], []]);
    const gained = [
      { itemid: 2001, itemcount: 2 },
      { itemid: 9, itemcount: 1 },
    ];
    // Item 9 has no row. With this handler in place, the unknown entry is expected to be dropped
    // while the others are kept.
    onError(() => {});
    expect(short(thingsOf(gained))).toEqual([[2001, 2]]);
  });

  test('merge additions', () => {
    const list: EntityItem[] = thingsOf('2001_2');
    // The list is changed in place: 2 + 3 potions become one entry of 5, and the ruby is appended.
    ItemTool.updateItemArray(list, thingsOf('2001_3|301_1'));
    expect(short(list)).toEqual([
      [2001, 5],
      [301, 1],
    ]);
  });

  test('list the ways to get an item', () => {
    // Way 9 is left out as it has no row, and the order of the others is kept.
    const ways = (id: number) => ItemTool.getAccessList(ItemTool.splitAsItem(`${id}_1`));
    expect([ways(1001).map(({ id }) => id), ways(2001)]).toEqual([[3, 4], []]);
  });
});

test('an amulet shows active and pending attributes, without empty slots', () => {
  // Type 0 marks an empty attribute slot, and `itemcount` is the skill's level, where 0 means no
  // skill.
  const set = (attrvalue: number, itemcount: number) => ({
    attrs: [
      { attrtype: 2, attrvalue },
      { attrtype: 0, attrvalue: 0 },
    ],
    attrsPlus: [{ attrtype: 2, attrvalue: 1 }],
    skills: [{ itemid: 5, itemcount }],
  });
  const record: pbAmulet = {
    baseid: 600,
    onlyid: 8,
    pos: 1,
    exp: 0,
    lev: 2,
    dattrs: [set(4, 2), set(6, 0)],
  };
  const { data } = new SkyBook(record, true);
  // The record's 600 is a row of `fuwenattr_cp`, whose `dwBaseId` leads to item 61.
  expect([data.LbID, data.cp, data.equip, data.isRune]).toEqual([61, 15, true, true]);
  // One attribute remains of the two slots. The second set is the pending one: its value is 6, and
  // its skill of level 0 disappears.
  expect([data.attrs.length, data.tmpattrs[0]?.value, data.tmpskills]).toEqual([1, 6, []]);
  expect(data.skills.map(({ baseInfo }) => baseInfo?.name)).toEqual(['Hit harder']);
});

test('trial heroes come with all their gear', () => {
  const trial = { onlyid: 77, endtick: 99, bindonlyid: 0, iswork: true };
  const hero = CardUtils.getFreeCard({ ...trial, tblindex: 1 });
  expect([hero.OId, hero.Lev, hero.GLev, hero.Task, hero.isTryUse]).toEqual([
    77,
    500,
    9,
    511,
    true,
  ]);
  // The second fate is expected in cell 3, so cells aren't numbered consecutively.
  expect(hero.Fates.map(({ level, cellIndex }) => [level, cellIndex])).toEqual([
    [3, 1],
    [4, 3],
  ]);
  expect([hero.JueXue, hero.FlySkill]).toEqual([
    [{ skillid: 5, lev: 2, pos: 0 }],
    { dwBaseId: 5, dwLevel: 2 },
  ]);
  expect([hero.XinDe, hero.Assists]).toEqual([[], [{ skillid: 5, skilllev: 1 }]]);
  expect([hero.rune[0]?.data.LbID, hero.rune[0]?.data.skills[0]?.dwLevel]).toEqual([600, 2]);
  // The position comes from the stone's row in `lingshi_cp`. Of `1_100:2_50:3_7`, the first pair
  // is the base attribute and the rest are extra ones.
  expect([hero.lsitms[0]?.pos, hero.lsitms[0]?.attrs]).toEqual([
    3,
    {
      baseattr: { attrtype: 1, attrvalue: 100 },
      exattrs: [
        { attrtype: 2, attrvalue: 50 },
        { attrtype: 3, attrvalue: 7 },
      ],
    },
  ]);
  // A stone without attributes is left out entirely.
  const young = CardUtils.getFreeCard({ ...trial, tblindex: 2 });
  expect([young.Task, young.lsitms, young.Fates]).toEqual([0, [], []]);
});

test('a portrait is either a picture or an animation', () => {
  // Stands in for the real effect player: it adds a node that carries the resource id, so that
  // `shown` can tell which animation was started.
  const play = (target: Node, resID: string) =>
    target.addChild(Object.assign(new Node(), { resID }));
  classes.set('EffUtils', { playSkEffect: play } as never);
  classes.set('LazyImage', Image);
  const target = new Image('old.png');
  const shown = () => target.children.map((child) => (child as Image).skin ?? (child as any).resID);
  // All ids go to the same target, one after another. A leftover child would show up as a second
  // name after a comma.
  const heads = [0, 6, 'ann', 5, 6, 12345].map((id) => {
    FeatureUtils.setHeadIcon(target, id);
    return shown().join();
  });
  expect(heads).toEqual(['icon/plain.png', '11', 'icon/ann.png', 'icon/still.png', '11', '']);
  // The target's own picture must be cleared too, or it would remain visible behind the new child.
  expect([target.skin, target.width]).toEqual(['', 90]);
});

test('an expired frame is replaced by the plain one', () => {
  player.record = { SvrSecs: 1000 } as never;
  const image = new Image();
  // The clock stands at 1000. A frame ending at 1001 is still valid, one ending at exactly 1000
  // has expired, and one without an end stays.
  const skins = [[0], [7], [7, 1001], [7, 1000]].map(([id, end]) => {
    FeatureUtils.setCosPortBorder(image, id, end);
    return image.skin;
  });
  const plain = 'ui/baseImg/border.png';
  expect(skins).toEqual([plain, 'icon/kuang7.png', 'icon/kuang7.png', plain]);
});
