/** Pages have one tab for each kind in their table, whichever those are. */

import { expect, test } from 'vitest';
import { classOf } from '#classes';
import { type List, onError } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import { remainsOf } from '#logic/entity/amulets';
import { cubeBag } from '#logic/entity/cubeBag';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { makeItem } from '#logic/entity/ItemTool';
import type { MgrCmn } from '#render/MgrCmn';
import { guilds, join } from '../../server/guilds';
import { otherRows } from '../../tests/otherRows';
import { errors, play } from '../../tests/play';
import { find, tap, textsOn, until, wait } from '../../tests/player';
import { LayGotEasy } from './item/LayGotEasy';

/**
 * An item that the table does have. It accompanies an unknown one below, and is the one expected
 * to remain in the lists.
 */
const ORDER = 207012;

/** Missing rows are reported, but nothing else goes wrong. */
function expectOnlyMissingRows() {
  // `splice` empties the shared list as it reads it, so reports accepted here don't turn up in a
  // later check.
  expect(errors.splice(0).filter((text) => !/LBERROR/.test(String(text)))).toEqual([]);
}

/**
 * `panel` and `rows` are functions because the cases are listed before any game runs. They are
 * called after `play`, and the rows are replaced before the panel opens, so that its tabs are
 * built from them.
 */
interface Case {
  panel: () => MgrCmn;
  bar: string;
  rows(): void;
  tabs: string[];
}

test.each<Case>([
  {
    panel: () => GlobalRef.s_Video,
    bar: 'tabVideo',
    // Copies a single row four times with ids 0 to 3, one for each type, which makes four tabs.
    rows: () =>
      otherRows('hotvideo_cp', ([row]) =>
        [8, 16, -1, 34].map((type, id) => ({ ...row, id, type })),
      ),
    tabs: ['公会战', '天梯', '热门', '其他'],
  },
  {
    panel: () => GlobalRef.s_TitleMgr,
    bar: 'tabKind',
    // Odd ids get type 4 and even ones type 2. The last tab expected, `称号4`, carries the number of
    // its type.
    rows: () =>
      otherRows('title_cp', (rows) =>
        rows.map((row) => ({ ...row, type: Number(row.id) % 2 ? 4 : 2 })),
      ),
    tabs: ['征战', '交游', '收藏', '称号4'],
  },
])('$bar', async ({ panel, bar, rows, tabs }) => {
  await play({ level: 60 });
  rows();
  panel().TurnOn();
  await until(() => find(bar));
  const words = textsOn(find(bar)!);
  // A text may be found more than once, so duplicates are dropped. The order of the tabs still
  // counts.
  expect([...new Set(words)]).toEqual(tabs);
  await tap(`${bar}/${tabs.at(-1)}`);
  panel().TurnOff();
});

test('events find their parts whatever their kinds are', async () => {
  await play({ level: 60, day: 9, goods: '430008_3' });
  // Gives each event of type 52 a `subType` derived from its own id, for example 912 for `mainID`
  // 12, so the pages can't rely on fixed numbers.
  otherRows('hdmain_cp_utf8', (rows) =>
    rows.map((row) => (row.type === '52' ? { ...row, subType: 900 + Number(row.mainID) } : row)),
  );
  const { s_Shake: dice, s_ShakeDice: tasks } = GlobalRef;
  dice.TurnOn();
  await until(() => textsOn(find('boxGifts')!).includes('320'));
  await tap('BtnRwd');
  await until(() => find('listTask/竞技场挑战3次'));
  await tap('tabTask/活动');
  await until(() => find('listTask/爬塔5层'));
  tasks.TurnOff();
  dice.TurnOff();
});

test('the days of the climb belong to its version', async () => {
  await play({ level: 60, day: 2 });
  otherRows('hdmain_cp_utf8', (rows) =>
    rows.map((row) => {
      // With `hook` and `ownerType` equal in all rows of type 5, `verNo` has to tell them apart:
      // `mainID` 504 gets version 2, 505 gets version 1.
      const isClimb = row.type === '5' && Number(row.mainID) < 505;
      return row.type === '5' ? { ...row, hook: 0, ownerType: 0, verNo: isClimb ? 2 : 1 } : row;
    }),
  );
  GlobalRef.s_FlyMgr.TurnOn();
  await until(() => find('listTask'));
  const days = GlobalRef.s_FlyLay.uiView!.listDay.array;
  expect(days).toHaveLength(3);
  expect(GlobalRef.s_FlyMgr.tabs).toHaveLength(1);
  GlobalRef.s_FlyMgr.TurnOff();
});

test('pages do what they can without the rows that only our tables have', async () => {
  const ann = await play({ level: 60, day: 15, heroes: '100110' });
  ann.world.run(() => join(ann, guilds(ann.world).all[0]!));
  GlobalRef.send2svr('6.28');
  // The guild's name arrives with an answer, and is awaited before the tables are cut down.
  await until(() => ClanDataMgr.ClanName);
  const items = [206113, 206201, 206202, 206203, 390053, 390054, 480001];
  otherRows('wuping_cp_utf8', (rows) => rows.filter(({ id }) => !items.includes(Number(id))));
  otherRows('fuwenattr_cp', (rows) => rows.filter(({ id }) => id !== '390002'));
  const remains = (exp: number) => remainsOf([{ baseid: 390001, exp }]);
  // Without row 390002, 128 experience yields no more than none at all, instead of failing.
  expect(remains(128)).toEqual(remains(0));
  otherRows('zhuangtai_cp', (rows) => rows.filter(({ id }) => id !== '302'));
  otherRows('globalvalue_cp', (rows) => rows.filter(({ id }) => Number(id) < 2001));
  otherRows('opengrids_cp', (rows) => rows.filter(({ type }) => type !== '6'));
  // Reports of rows missing from a table are expected and dropped. Other errors are collected for
  // the check at the end.
  onError((error) => /表中不存在/.test(String(error)) || errors.push(error));
  const adventures = ['event', 'answer', 'round', 'lantern', 'challenge'] as const;
  // These tables are emptied completely, so even the first row can't be taken for granted.
  for (const name of adventures) otherRows(`adventure${name}_cp`, () => []);
  const { s_Adventure, s_fm, s_RandYuanZheng, s_Video, s_JunXu, s_WSjisi } = GlobalRef;
  const popups = [classOf('LayYZRevive').getMe(), classOf('SelectRunePanel').getMe()];
  const others = [GlobalRef.s_Grab, GlobalRef.s_Crystal, ...popups];
  for (const panel of [s_Adventure, s_fm, s_RandYuanZheng, s_Video, s_JunXu, s_WSjisi, ...others]) {
    panel.TurnOn();
    await until(() => panel.isOpen);
    // Leaves the panel open for a while, so that errors in steps after opening are noticed too.
    await wait(500);
    panel.TurnOff();
  }
  otherRows('String_cp', (rows) => rows.filter(({ serial }) => Number(serial) < 210001));
  const rules = classOf('PanelIntro').getMe();
  // Its text was removed with the serials from 210001 on, so the window has to show the general
  // sentence instead.
  rules.showDesc(290216);
  await until(() => rules.uiView?.htmlCotent.innerHTML.includes('请以游戏内说明为准'));
  expectOnlyMissingRows();
});

// Most messages that hold a list pair an unknown id with a known one: the unknown entry must be
// skipped without losing its neighbour.
test('goods that only a newer server knows do not affect others', async () => {
  const ann = await play({ level: 60 });
  onError((error) => /物品表中不存在/.test(String(error)) || errors.push(error));
  const { s_GemMgr: gems, s_BookMgr: amulets } = GlobalRef;
  const unknown = 999999;
  const gem = (gemitemid: number) => ({ gemitemid, gemonlyid: gemitemid, lev: 1, ExpandLev: 0 });
  const amulet = (baseid: number) => ({ baseid, onlyid: baseid, pos: 0, exp: 0, lev: 1 });
  ann.send('3.90', { infos: [gem(unknown), gem(350001)] });
  ann.send('3.33', { amulets: [amulet(unknown), amulet(390001)], amuletpoint: 7 });
  // The amulets are sent after the gems, so once they are in, the gems are expected to be there as
  // well.
  await until(() => amulets.allRune.length === 1);
  expect(gems.GetGemBag()).toHaveLength(1);
  const piece = Object.assign(makeItem(300501), { gems: [gem(unknown)] });
  // A piece holding only an unknown gem counts as having none.
  expect(gems.gemIn(piece)).toBeUndefined();

  const { Cards, Dic } = EntityCardMgr.getMe();
  // Counted before the messages about unknown heroes, which must add nothing to either collection.
  const heroes = [Cards.length, Dic.size];
  ann.send('3.194', { updatecards: [{ tblindex: unknown, onlyid: unknown }] });
  ann.send('3.68', { infos: [{ baseId: unknown, onlyId: 1, level: 1 }] });
  ann.send('2.180', { cubes: [{ cubeidx: unknown, oid: 1 }] });
  ann.send('3.46', { cardinfo: { cardid: unknown, cardonlyid: unknown } });
  const stItems = [unknown, ORDER].map((dwItemId) => ({ dwItemId, dwItemNum: 5 }));
  ann.send('8.7', { MailDetail: { szTitle: '', szNotice: '', stItems } });
  // The mail is sent last, so its list also signals that the messages before it have been handled.
  await until(() => (find('youjian2/listRwd') as List | undefined)?.array.length === 1);
  expect([Cards.length, Dic.size]).toEqual(heroes);
  expect([GlobalRef.s_MingGe.Bag.has(1), cubeBag.byId.has(1)]).toEqual([false, false]);
  LayGotEasy.getMe().OpenLay([{ itemid: unknown }, { itemid: ORDER }]);
  await until(() => (find('listLay') as List | undefined)?.array.length === 1);
  expectOnlyMissingRows();
});
