/*
 * Feeds small tables, written as a title line and comma-separated rows, through the real lookup
 * code and checks the records that come out. Each test loads the rows it needs under the name of a
 * real table, then reads them through `GetLB`, `CmnTable` or a declared class. Messages end up in
 * `log`, so a test can also check what was reported. Tests replace functions of the shared `game`
 * object, which is restored after each of them; loaded tables are not removed here, so a test must
 * load its own rows.
 */
import { afterEach, beforeEach, describe, expect, test } from 'vitest';
import { loadTable as load } from '../../../tests/loadTable';
import { openBundle, packBundle } from './bundle';
import { CmnTable, GetLB } from './CmnTable';
import { TplEquipSuit, TplReCharge } from './declared';
import { game, type Item } from './game';
import { TableParser } from './TableParser';
import { TblUpgradeMgr } from './TblUpgradeMgr';

const parser = new TableParser();

let log: string[];
/**
 * A shallow copy, taken before any test runs. Without it, a replaced `makeItem`, `isDebug` or
 * `openDay` would leak into later tests.
 */
const before = { ...game };

beforeEach(() => {
  log = [];
  game.log = {
    error: (message) => log.push(message),
    // The prefix keeps fatal messages apart from errors while one list preserves their common
    // order.
    fatal: (message) => log.push(`! ${message}`),
  };
});
afterEach(() => {
  Object.assign(game, before);
});

describe('lookup', () => {
  test('returns the same record to all callers, for number and string ids', () => {
    load('duihuan_cp', 'index,rwd', '5,1001_1');
    const record = GetLB('duihuan_cp').getDetail(5)!;
    record.phase = 7;
    expect(GetLB('duihuan_cp').getDetail('5')).toBe(record);
    // The change made through one lookup shows in the list, because both hold the same object.
    // Callers must therefore not alter records for their own purposes.
    expect(GetLB('duihuan_cp').getDetail(0, null, true).list[0]!.phase).toBe(7);
    // Ids are compared as text, so "05" doesn't find row 5.
    expect(GetLB('duihuan_cp').find('05')).toBeUndefined();
  });

  test('sorts integers first, followed by other keys in source order', () => {
    // The order is that of property names in JavaScript objects: array indices ascend, up to
    // 4294967294, and all other names keep their order of insertion. "07" and "-1" are not written
    // like an index, and 4294967295 is one too high.
    const ids = ['10', '2', 'x', '07', '-1', '4294967294', '4294967295'];
    load('tishi_cp', '消息号,提示文字', ...ids.map((id) => `${id},text`));
    const found = CmnTable.GetLBList('tishi_cp').map((tip) => tip.id);
    expect(found).toEqual(['2', '10', '4294967294', 'x', '07', '-1', '4294967295']);
  });

  test('filters loosely: strings equal numbers, NaN equals nothing', () => {
    load('renwu_cp', '任务id,任务类型,任务名称', '1,3,', '2,,4', '3,3, 4 ');
    const ids = (filter: Parameters<CmnTable<'renwu_cp'>['GetLBUnit']>[0]) =>
      GetLB('renwu_cp')
        .getDetail(0, filter, true)
        .list.map((task) => task.id);
    expect(ids({ type: '3' })).toEqual([1, 3]);
    // Rows 2 and 3 hold "4" and " 4 "; loose comparison turns both into the number 4.
    expect(ids({ name: 4 })).toEqual([2, 3]);
    // Row 1 has an empty name, which loosely equals 0.
    expect(ids({ name: 0 })).toEqual([1]);
    expect(ids({ type: Number.NaN })).toEqual([]);
    expect(ids({ type: 3, name: 4 })).toEqual([3]);
  });

  test('caches query results until the rows change, and returns copies', () => {
    load('renwu_cp', '任务id,任务类型', '1,3', '2,4', '3,3');
    const ofType = () => GetLB('renwu_cp').where({ type: 3 });
    const first = ofType();
    // Removing an element from the result must not shorten the cached list, so the next call still
    // finds 1 and 3. The list is a copy, but the records in it are the shared ones.
    expect(first.pop()).toBe(GetLB('renwu_cp').getDetail(3));
    expect(ofType().map(({ id }) => id)).toEqual([1, 3]);
    load('renwu_cp', '任务id,任务类型', '1,3', '4,3');
    expect(ofType().map(({ id }) => id)).toEqual([1, 4]);
  });

  test('whereNumbers returns the same records as where, but parses no others', () => {
    load('renwu_cp', '任务id,任务类型', '1,3', '2,4', '3,3');
    // The cast reaches the map of parsed records. Once it is cleared, its keys show exactly which
    // rows the next query parses: 1 and 3, but not 2.
    const { records } = GetLB('renwu_cp') as unknown as { records: Map<unknown, object> };
    records.clear();
    const found = GetLB('renwu_cp').whereNumbers({ type: 3 });
    expect([...records.keys()]).toEqual([1, 3]);
    expect(found).toEqual(GetLB('renwu_cp').where({ type: 3 }));
    expect(GetLB('renwu_cp').whereNumbers({ type: 5 })).toEqual([]);
    // Type 5 had no match a moment ago. After loading, the empty result must not be served again.
    load('renwu_cp', '任务id,任务类型', '4,5');
    expect(
      GetLB('renwu_cp')
        .whereNumbers({ type: 5 })
        .map(({ id }) => id),
    ).toEqual([4]);
  });

  test('logs missing records and tables, except for find', () => {
    load('title_cp', '称号ID', '1');
    GetLB('title_cp').getDetail(9);
    GetLB('title_cp').find(9);
    // This table is not loaded at all, which counts as fatal, and asking for one record or for a
    // list gives different messages.
    GetLB('zajindan_cp').getDetail(1);
    GetLB('zajindan_cp').getDetail(0, null, true);
    expect(log).toEqual([
      'title_cp LBERROR : UNIT notfind, id:9',
      '! LBERROR: zajindan_cp _LoaderBase not find',
      '! zajindan_cp  loaderbase not find',
    ]);
  });

  test('skips a record that cannot be parsed', () => {
    load('mobai_cp', '膜拜次数,奖励', '1,1001_1', '2,9999_1', '3,1001_2');
    // Replacing the function after loading is early enough, since rows are parsed when they are
    // first asked for.
    game.makeItem = (id, count) => {
      if (id === 9999) throw new Error(`物品表中不存在:${id}`);
      return { dwBaseId: id, dwCount: count } as Item;
    };
    expect(CmnTable.GetLBList('mobai_cp').map((worship) => worship.index)).toEqual([1, 3]);
    expect(log).toEqual(['mobai_cp id:2 Error: 物品表中不存在:9999']);
  });
});

describe('records', () => {
  test('parse cells by field type', () => {
    load('hd_dianjin_cp', 'ID,类型,消耗资源,挂机时间', '1,12abc,3_0.5|7|4_5_6|5_2,');
    const gold = GetLB('hd_dianjin_cp').getDetail(1)!;
    // Digits at the start of a cell are enough for an integer. An empty cell and a column that the
    // table lacks both give NaN, which the matcher treats as equal to itself.
    expect(gold).toMatchObject({ id: 1, type: 12, times: Number.NaN, buy: Number.NaN });
    expect(gold.cost.map((pair) => [pair.attrtype, pair.attrvalue])).toEqual([
      [3, 0.5],
      [5, 2],
    ]);
  });

  test('are indexed by several keys', () => {
    load('fate_base_cp', '运势id,等级,运势名称', '5,1,a', '5,3,b');
    const levels = GetLB('fate_base_cp').getDetail(5)!;
    // The second key is an index into an array, so the length is the highest level plus one, 3 +
    // 1, with gaps at 0 and 2.
    expect(levels.length).toBe(4);
    expect([levels[0], levels[1]?.name, levels[3]?.name]).toEqual([undefined, 'a', 'b']);

    load('texiaoparm_cp', '特效编号,特效子名称,周期', '12,idle,100', '12,die,200');
    // A second key that is text becomes a named property of the same kind of list.
    expect(GetLB('texiaoparm_cp').getDetail(12)?.die?.cycleTime).toBe(200);

    load('normalresgrade_cp', '资源线类型,等级,参数,最大经验', '7,2,0,50', '7,2,1,60');
    expect(TblUpgradeMgr.getMe().findTblUpgrade(7, 2, 1)?.reqExp).toBe(60);
    // A missing key halfway down the path gives undefined instead of an exception.
    expect(TblUpgradeMgr.getMe().findTblUpgrade(7, 3, 0)).toBeUndefined();
  });

  test('keep the last of several rows with a key, or the first if declared so', () => {
    load('chengjiu_cp', '索引,目标名称', '1,old', '1,new');
    load('xianqibase_cp', '索引,仙器名称', '1,first', '1,second');
    load('hd_herohuitui_cp', '星数,特殊回退,返还玺印', '5,0,a', '5,1,b');
    expect(GetLB('chengjiu_cp').getDetail(1)?.name).toBe('new');
    expect(GetLB('xianqibase_cp').getDetail(1)?.name).toBe('first');
    // The row with 1 in its second column doesn't replace the other one but hangs from it as
    // `sTpl`.
    expect(GetLB('hd_herohuitui_cp').getDetail(5)).toMatchObject({
      backItem: 'a',
      sTpl: { backItem: 'b' },
    });
  });

  test('are parsed from malformed rows as far as possible, with an error', () => {
    load('jixinggaozhao_cp', '个数,奖励', '1');
    load('baoxiang_cp', '编号,名称', '2,a,b');
    // The missing cell leaves its field undefined. In the other table the surplus "b" is ignored,
    // and the message is the one of `gapInRow`.
    expect(GetLB('jixinggaozhao_cp').getDetail(1)).toEqual({ num: 1, rwd: undefined });
    expect(GetLB('baoxiang_cp').getDetail(2)?.name).toBe('a');
    expect(log).toEqual([
      '表格长度不匹配 ：jixinggaozhao_cp：1',
      '配置表有空缺 baoxiang_cp --->2,a,b',
    ]);
  });

  test('include data from other tables', () => {
    load('jinengbiaoxian_cp', '技能id,施法动作', '12,cast2');
    load('jineng_cp', '技能id,技能等级,技能名称', '12,3,火球_旧', '13,1,冰');
    load('jingjieskill_cp', '技能栏id,展示技能,可选属性', '1,12_3,1_10|2_20&3_30');
    const slot = GetLB('jingjieskill_cp').getDetail(1)!;
    // "12_3" selects level 3 of skill 12. Its name is cut at the underscore, and the motion comes
    // from the first table, found by the skill's id.
    expect(slot.jnP[0]?.skill).toMatchObject({ id: 12, name: '火球', castMotion: 'cast2' });
    // "&" separates the choices and "|" the attributes within one, hence two and one.
    expect(slot.attrP.map((choice) => choice.length)).toEqual([2, 1]);
    // Skill 13 has no row in the first table and gets default values.
    expect(GetLB('jineng_cp').getDetail(13)?.[1]).toMatchObject({
      id: 13,
      castMotion: '',
      flyT: 0,
    });

    load('cards_cp', '英雄ID,英雄标识', '7001,7', '7002,7');
    load('waiguan_cp', '索引,解锁条件,解锁星级,星级类型', '1,12,5,1', '7,0,0,0');
    expect(GetLB('waiguan_cp').getDetail(1)).toMatchObject({ cardID: '1205', free: false });
    // Both heroes carry the mark 7, and the first of them, 7001, is taken.
    expect(GetLB('waiguan_cp').getDetail(7)).toMatchObject({ cardID: 7001, free: true });
  });

  test('are typed in debug mode on first lookup', () => {
    load('recharge_cp', '编号|id,名称', '1,a');
    load('UpgradeGoodGift_cp', '索引,等级', '1,10');
    game.isDebug = () => true;
    const typed = GetLB('UpgradeGoodGift_cp').getDetail(1)!;
    expect(typed.constructor.name).toBe('TblUpGift');
    expect(typed).toMatchObject({ param1: 10, bgRes: '' });
    // Only the first lookup gives the typed object; the second returns a plain one again.
    expect(GetLB('UpgradeGoodGift_cp').getDetail(1)!.constructor).toBe(Object);
    expect(GetLB('recharge_cp').getDetail(1)!.constructor).toBe(Object);
  });
});

test('a suit returns the attributes for the current hero', () => {
  load('taozhuang_cp', '索引ID,套装ID,套装属性_战法,套装属性_坦辅', '1,9,1_10,2_20');
  game.jobOfHero = () => 3;
  expect(TplEquipSuit.getList(9)[0]!.attrs).toEqual([{ type: 2, value: 20 }]);
  // The same row now yields the other column, so the choice must follow the current job and not
  // stick to the record.
  game.jobOfHero = () => 1;
  expect(TplEquipSuit.getList(9)[0]!.attrs).toEqual([{ type: 1, value: 10 }]);
});

test('the recharge bonus decreases with the age of the server', () => {
  const extraOn = (day: number) => {
    game.openDay = () => day;
    return TplReCharge.getExtraCount({ extra: '7_300|30_100' });
  };
  // Each pair gives the last day of a bonus and its amount: 300 up to day 7, 100 from day 8 to 30,
  // then nothing.
  expect([7, 8, 30, 31].map(extraOn)).toEqual([300, 100, 100, 0]);
  expect(TplReCharge.getExtraCount({ extra: '0' })).toBe(0);
});

test('a file opens at any memory offset, but not if truncated', () => {
  const rows = new Map([[3, [['3']]]]);
  const file = packBundle([{ name: 'mobai_cp', titles: ['膜拜次数'], rows }]);
  // The added byte makes the file start one byte into its buffer, where typed arrays of wider
  // numbers can't begin.
  const [table] = openBundle(Buffer.concat([Buffer.alloc(1), file]).subarray(1));
  expect(table.rows.get(3)).toEqual([['3']]);
  expect(() => openBundle(file.subarray(0, -4))).toThrow('damaged');
});

test('random names start with a leading part', () => {
  load('thename_cp_utf8', '字库内容_su8,字库标志', '云,1', '川,2', '月,4');
  load('gonggao_cp', '编号', '1');
  // A single draw shows one of the two possible names; a hundred make it all but certain that both
  // turn up.
  const names = new Set(
    Array.from({ length: 100 }, () => {
      const body = { szName: '' };
      parser.GetRandRoleName2(body);
      return body.szName;
    }),
  );
  // Sorted because the set keeps the order in which chance produced the names.
  expect([...names].sort()).toEqual(['云川', '云月']);
});
