/*
 * Sends server messages through the real encoder, decoder and `LogicMsgHandler`, and checks what
 * they leave in the player's data and which events they raise. `receive` turns a body into bytes
 * and back before the handler gets it. Published events end up in `events` and requests to the
 * server in `sent`, both emptied before each test along with the handler and timers. Schemas and
 * tables are loaded once and shared by all tests, so the numbers in the tests refer to the rows
 * below.
 */
import { readFileSync } from 'node:fs';
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { makeManager } from '#classes';
import { classes, http, onError } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import type { AnyNotice } from '#frame/Notice';
import { player } from '#utils/player';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { loadTable } from '../../../tests/loadTable';
import { GlobalRef } from '../cmn/GlobalRef';
import { RenderMgr } from '../cmn/RenderMgr';
import { lineUps } from '../entity/LineUps';
import { wornEquipment } from '../entity/wornEquipment';
import { BootStore } from '../net/BootStore';
import { encodeBody } from '../net/encoder';
import { MsgDecoder } from '../net/MsgDecoder';
import { readSchemas, schemaFiles, typeOf } from '../net/schemas';
import { ClanDataMgr } from './ClanDataMgr';
import { GlobalData } from './GlobalData';
import { LogicMsgHandler } from './LogicMsgHandler';
import { itemNow } from './owned';
import { ValueChangeType } from './ValueChangeType';

// `receive` looks up its message types here, so this must be set before the first test. The paths
// are relative, so the tests have to run from the directory that contains `assets`.
BootStore.pbRoot = readSchemas(
  schemaFiles.map((file) => readFileSync(`assets/protobuf/${file}`, 'utf8')),
);
// The two swords have type 1 and the potion type 0; they share a name, so tests tell them apart by
// number.
loadTable(
  'wuping_cp_utf8',
  '物品编号,物品名称_su8,类型',
  '1001,Sword,1',
  '1002,Sword,1',
  '2001,Potion,0',
);
loadTable('zhuangbei_cp', '物品编号,装备部位', '1001,2', '1002,2');
// Both swords belong to place 2, so these rows cover them at levels 0 and 7. A sword with
// `intenlev` 7 therefore gets the row whose `lev` is 7.
loadTable('baseinten_cp', '装备部位,强化等级', '2,0', '2,7');
loadTable('vipbase_cp', 'vip等级', '0', '3', '4');

GlobalRef.init(makeManager);

/**
 * This is 2^53 + 1, the first whole number that a JavaScript number can't hold: it would be
 * rounded to the id ending in 992. Hence it is written as a string.
 */
const ME = '9007199254740993';
/**
 * Names the schema type that encodes each message number. A test that sends another message needs
 * an entry here, as `receive` accepts only these keys.
 */
const types = {
  '2.6': 'stNoticeCode',
  '2.2': 'stCretValueChange',
  '2.3': 'stVipLevelYB',
  '2.12': 'stCretCharBase',
  '2.13': 'stServerBaseInfo',
  '2.15': 'stCretChangeFeature',
  '2.27': 'stCretUserConfig',
  '2.47': 'stServerWaittingClient',
  '3.1': 'stCretDeleteItem',
  '3.2': 'stCretUpdateItem',
  '3.3': 'stCretItems',
  '3.24': 'stEquipItems',
  '3.25': 'pbEquipBagSaveDB',
  '3.28': 'stEquipBagUpdateOrAdd',
  '3.107': 'pbQueryLingBaoIntenRet',
  '3.138': 'stLingBaoResetRet',
  '3.164': 'pbQueryLingBaoGradeRet',
  '3.175': 'pbXQQueryRet',
  '3.184': 'pbQueryXQChangeRet',
  '3.201': 'pbRetOneKeyInten',
  '28.29': 'stClearDay',
  '28.34': 'pbSyncStarCardNum',
  '2.60': 'stSyncFightScore',
};

let leader: LogicMsgHandler;
let events: [name: string, body: any][];
let sent: unknown[];

/** Sends a message, including encoding and decoding. */
function receive(name: keyof typeof types, body: object = {}) {
  // Going through bytes gives the handler the decoder's form of ids and of fields that weren't
  // set, rather than the object the test wrote.
  const bytes = encodeBody(typeOf(BootStore.pbRoot, types[name])!, body);
  leader.Exec({ name, body: MsgDecoder.getIns().Decode(name, bytes) } as AnyNotice);
}
/** Events published since the last call. */
const raised = () => events.splice(0).map(([name]) => name);

/**
 * `change` is spread last, so a test can override any field of the feature; the temporary id lies
 * outside it and has to be replaced in the result.
 */
const looks = (change: object = {}) => ({
  dwTmpId: 7,
  feature: { btCretType: 1, dwOnlyID: ME, level: 19, VIPLevel: 3, job: 2, ...change },
});

beforeEach(() => {
  events = [];
  sent = [];
  // The handler and the timers are held in static fields, which would otherwise carry over from
  // one test to the next.
  (LogicMsgHandler as any).m_Proxy = undefined;
  (TimerOfSvr as any).m_Vecs.clear();
  // Looks are taken for the player's own when their `dwOnlyID` equals this id. They carry no name
  // here, so the role gets the one set below.
  LoginDefine.s_LoginOnlyID = ME;
  LoginDefine.s_LoginRoleStr = 'Ann';
  RenderMgr._this = {
    HandlerCmdLogic: (name: string, body: unknown) => events.push([name, body]),
  } as never;
  GlobalRef.connect({ request: (code, body) => sent.push([code, body]) });
  leader = new LogicMsgHandler({} as never);
  leader.Exec({ name: 'Spe_MainLoaded' } as AnyNotice);
});

test('is empty before the server has sent anything', () => {
  const { CoinRes } = GlobalData.data;
  // The 1 is the starting value for the experience needed, which keeps progress bars from dividing
  // by zero; amounts that were never sent are 0.
  expect([CoinRes.MaxExp, CoinRes.Gold, CoinRes.Lev, CoinRes.GetValue(99)]).toEqual([1, 0, 0, 0]);
  expect([GlobalData.VipLev, GlobalData.sex, GlobalData.MyLev()]).toEqual([0, 0, 0]);
  // Without any record the getters still have to return 0 instead of throwing.
  player.record = undefined;
  expect([GlobalData.VipLev, GlobalData.sex, GlobalData.MyLev()]).toEqual([0, 0, 0]);
});

describe('the role', () => {
  test('is created by its first appearance, once', () => {
    receive('2.15', { ...looks(), dwTmpId: 7 });
    expect(raised()).toEqual(['UIE_Feature', 'Spe_CreateMainRole', 'UIE_VipLevChange']);
    const { role, data } = GlobalData;
    expect([role.name, role.level, GlobalData.MyLev(), GlobalData.VipLev]).toEqual([
      'Ann',
      19,
      19,
      3,
    ]);
    expect(data.GetVipLB?.level).toBe(3);
    expect([data.CretObj.get(7), data.classes.get(2), data.IsOper(7)]).toEqual([role, role, true]);

    // After a reconnect it has a different temporary id.
    receive('2.15', { ...looks({ level: 20 }), dwTmpId: 8 });
    // Neither the creation nor the VIP event comes again, as the role exists and its VIP level is
    // still 3.
    expect(raised()).toEqual(['UIE_Feature']);
    // The same creature moves to key 8. If key 7 stayed, the player would be listed twice.
    expect([GlobalData.MyLev(), [...data.CretObj.keys()]]).toEqual([20, [8]]);
  });

  test('reports each changed part of its figure, and ignores strangers', () => {
    receive('2.15', looks({ resfeature: [1, 2, 3] }));
    raised();
    // Compared by position with 1, 2, 3: places 0 and 2 differ, so two changes are reported, with
    // the place as `type`. They are read from `events` before `raised` empties it.
    receive('2.15', looks({ resfeature: [5, 2, 6] }));
    const changes = events.filter(([name]) => name === 'SpeChangeFeature').map(([, body]) => body);
    expect(changes).toEqual([
      { id: 7, type: 0, model: 5, job: 2 },
      { id: 7, type: 2, model: 6, job: 2 },
    ]);
    raised();
    // One less than the player's id. As numbers both would be equal, and this stranger would be
    // taken for the player.
    receive('2.15', looks({ dwOnlyID: '9007199254740992' }));
    expect(raised()).toEqual([]);
  });

  test('has the head and body that were chosen in the settings', () => {
    // The settings come before the looks here, so the chosen head has to be remembered until there
    // is a role to wear it.
    receive('2.27', { headId: 1902 });
    receive('2.15', looks({ HeadId: 1901, BodyId: 1901 }));
    raised();
    receive('2.27', { headId: 1903 });
    // Repeats the head that is already worn, so only the message before it raises an event.
    receive('2.27', { headId: 1903, dwUserConfig: 16 });
    expect(raised()).toEqual(['UIE_Feature']);
    expect(GlobalData.role.feature).toMatchObject({ head: 1903, HeadId: 1903, BodyId: 1901 });
  });

  test('reports a VIP level once', () => {
    receive('2.15', looks());
    raised();
    // The looks already brought level 3, so this is no change.
    receive('2.3', { dwVipLevel: 3 });
    expect(raised()).toEqual([]);
    receive('2.3', { dwVipLevel: 4 });
    expect([GlobalData.VipLev, GlobalData.data.GetVipLB?.level, raised()]).toEqual([
      4,
      4,
      ['UIE_VipLevChange'],
    ]);
  });

  test('accepts base data and server time', () => {
    vi.useFakeTimers({ now: 5000 });
    const opened = 1_700_000_000;
    // One second before the first day ends: 86399 / 86400 rounds down to 0, plus 1 gives day 1.
    receive('2.13', { svropendate: opened, dwSystemTime: opened + 86399, isMeragedZone: true });
    expect(GlobalData.data.SvrOpenDay).toBe(1);
    // 1999 ms count as one whole second, which makes exactly 86400 seconds since the opening and
    // so day 2.
    vi.advanceTimersByTime(1999);
    expect([GlobalData.data.SvrSecs, GlobalData.data.SvrOpenDay]).toEqual([opened + 86400, 2]);

    // The new day may be announced while the client's clock still shows the old one.
    const midnight = 1_700_064_000;
    // The clock stands two seconds before midnight in UTC+8 when the new day is announced.
    receive('2.13', { svropendate: opened, dwSystemTime: midnight - 2 });
    for (let times = 0; times < 2; times++) {
      // The first announcement moves the clock forward to midnight. The second finds the day
      // already begun and must not skip another one.
      receive('28.29');
      expect(GlobalData.data.SvrSecs).toBe(midnight);
    }
    vi.useRealTimers();

    // 5e9 doesn't fit into 32 bits, so this also shows that large amounts survive encoding and
    // decoding.
    receive('2.12', { onlyid: ME, selmaincard: 12, dwLevel: 30, dwGold: 5e9, contribution: 8 });
    const { data } = GlobalData;
    expect([data.Only64ID, data.LeaderID, data.OpCret.level]).toEqual([ME, 12, 30]);
    expect([data.CoinRes.Gold, data.CoinRes.GetValue(ValueChangeType.VCT_CONTRIBUTION)]).toEqual([
      5e9, 8,
    ]);
    // Nothing was taken from the list before, so this also shows that the time messages and the
    // new day raised none of the recorded events.
    expect(raised()).toEqual(['UIE_MainPlayerAttChange']);
  });

  test('announces each full hour, also if a correction moves the clock into it', () => {
    // Moves the clock, lets the timers run once and tells whether an hour was announced. It
    // empties the events, so each call reports only its own step.
    const later = (ms: number) => {
      vi.advanceTimersByTime(ms);
      TimerOfSvr.Update();
      return raised().includes('UIE_Hour');
    };
    vi.useFakeTimers();
    const noon = 1_700_020_800;
    receive('2.13', { dwSystemTime: noon - 2 });
    later(0);
    expect(later(1000)).toBe(false);
    // The clock had reached one second before noon; the correction skips that second, and the hour
    // must be announced all the same.
    receive('2.13', { dwSystemTime: noon });
    expect(later(0)).toBe(true);
    // 3599 seconds lead to 12:59:59, and the next second to the full hour.
    expect(later(3_599_000)).toBe(false);
    expect(later(1000)).toBe(true);
    vi.useRealTimers();
  });

  test('reports to the server when it is ready', () => {
    receive('2.47');
    expect(sent).toEqual([['2.5', undefined]]);
  });
});

test('amounts publish a common and some a separate event; a level only when it rises', () => {
  receive('2.15', looks());
  raised();
  // Type 6 is the level. The old level of 19 comes from the looks received above.
  receive('2.2', { type: 6, finalValue: 20 });
  expect(events.at(-1)).toEqual(['UIE_PLevChanged', { oldLv: 19, curLv: 20 }]);
  expect(raised()).toEqual(['UIE_URes', 'UIE_MainPLev', 'UIE_PLevChanged']);
  // The same level again: the general events are repeated, but not the one for a rise.
  receive('2.2', { type: 6, finalValue: 20 });
  expect(raised()).toEqual(['UIE_URes', 'UIE_MainPLev']);
  // The looks may bring the new level first.
  receive('2.15', looks({ level: 22 }));
  receive('2.2', { type: 6, finalValue: 22 });
  // `oldLv` is 20, the last level announced, although the looks had already set 22. Compared with
  // the role's own level, there would be no rise left to report.
  expect(events.at(-1)).toEqual(['UIE_PLevChanged', { oldLv: 20, curLv: 22 }]);
  raised();
  receive('2.2', { type: 1, finalValue: 5 });
  receive('2.2', { type: 3, finalValue: 70 });
  // Experience, type 1, has an event of its own besides the common one; copper, type 3, has only
  // the common one.
  expect(raised()).toEqual(['UIE_URes', 'UIE_MainPExp', 'UIE_URes']);
  expect([GlobalData.role.level, GlobalData.data.CoinRes.Gold]).toEqual([22, 70]);
});

describe('items', () => {
  // The `btPosition` of the bag; items that are worn come with position 1.
  const BAG = 3;
  const bag = () => GlobalData.data.GetBag;
  const item = (i64ItemID: number | string, dwBaseID: number, dwCount = 1, more: object = {}) => ({
    i64ItemID,
    dwBaseID,
    dwCount,
    ...more,
  });

  // Each test starts with two stacks of potions, 5 + 4, and one sword with id 3.
  beforeEach(() => {
    receive('3.3', {
      btPosition: BAG,
      items: [item('9007199254740993', 2001, 5), item('9007199254740992', 2001, 4), item(3, 1001)],
    });
    raised();
  });

  test('fill the bag; large ids stay distinct', () => {
    // As numbers the ids of the two stacks would be the same, one would overwrite the other, and
    // only two places would be in use. Count 5 is asked for an item that isn't there.
    expect([bag().GetItemCnt(2001), bag().GetItemCnt(5), bag().usedGrid]).toEqual([9, 0, 3]);
    expect(
      bag()
        .getItemsByType(1)
        ?.map(({ i64Id }) => i64Id),
    ).toEqual([3]);
    expect(bag().getItemByBaseId(1001)?.szTpl?.lev).toBe(0);
    expect([bag().getItemByBaseId(5), bag().getItemsByType(9)]).toEqual([undefined, undefined]);
  });

  test("an unknown item doesn't affect others", () => {
    const errors: unknown[] = [];
    onError((error) => errors.push(error));
    // The list replaces the former contents, so the earlier 9 potions are gone. Item 3 follows the
    // unknown one and must still arrive, which makes 1 + 1 = 2 potions.
    receive('3.3', { btPosition: BAG, items: [item(1, 2001), item(2, 666), item(3, 2001)] });
    receive('3.2', { btPosition: BAG, item: item(4, 666) });
    expect([bag().GetItemCnt(2001), bag().usedGrid]).toEqual([2, 2]);
    expect(errors).toEqual([new Error('物品表中不存在:666'), new Error('物品表中不存在:666')]);
  });

  test('are updated in place', () => {
    const held = bag().items.get(3)!;
    receive('3.2', { btPosition: BAG, item: item(3, 1001, 1, { intenlev: 7 }) });
    const [name, change] = events[0]!;
    // `item` is the very object held before, now at level 7, whereas `oldItem` keeps the state
    // before the change. Code that holds on to an item thus sees its updates.
    expect([name, change.item, change.oldItem.swlev]).toEqual(['UIE_ItemUpdate', held, 0]);
    expect([held.swlev, held.szTpl?.lev, bag().usedGrid]).toEqual([7, 7, 3]);
    // Its template may change.
    receive('3.2', { btPosition: BAG, item: item(3, 2001, 1) });
    // A base id of 0 leaves the template as it was, so the former sword remains a potion with a
    // count of 2: 5 + 4 + 2 = 11.
    receive('3.2', { btPosition: BAG, item: item(3, 0, 2) });
    expect([bag().GetItemCnt(2001), bag().GetItemCnt(1001), held.equipInfo]).toEqual([
      11,
      0,
      undefined,
    ]);
  });

  test('are added, removed, put on and taken off', () => {
    receive('3.2', { btPosition: BAG, item: item(4, 2001, 1) });
    // `events[0]` must be read before `raised` empties the list. A new item has no `oldItem`.
    expect([bag().usedGrid, events[0]![1].oldItem, raised()]).toEqual([
      4,
      undefined,
      ['UIE_ItemUpdate'],
    ]);
    receive('3.1', { btPosition: BAG, i64Id: '9007199254740993' });
    // No such item is in the bag, so only the first deletion raises an event. The stack of 5 is
    // gone and 4 + 1 remain.
    receive('3.1', { btPosition: BAG, i64Id: 12345 });
    expect([bag().GetItemCnt(2001), bag().usedGrid, raised()]).toEqual([
      5,
      3,
      ['UIE_DeleteItemFinal'],
    ]);

    // Item 3 is in the bag, and its arrival at position 1 takes it out there, without a separate
    // delete message. The way back below works alike, with its own final event.
    receive('3.2', { btPosition: 1, item: item(3, 1001) });
    const moved = ['UIE_DeleteItemFinal', 'UIE_ItemUpdate'];
    expect([bag().items.has(3), raised()]).toEqual([false, [...moved, 'UIE_EquipItem']]);
    receive('3.2', { btPosition: BAG, item: item(3, 1001) });
    expect([bag().items.has(3), raised()]).toEqual([true, [...moved, 'UIE_TakeOffItem']]);
  });

  test('are worn, whichever message comes first', () => {
    const [HERO, SLOT] = [8, 2];
    const worn = () => wornEquipment.on(HERO, SLOT)?.i64Id;
    // The hero's list names piece 5 before the piece itself is known; the two are joined once it
    // arrives.
    receive('3.24', { theitems: [{ cardonlyid: HERO, itemonlyids: [5] }] });
    receive('3.25', { cardequips: [item(5, 1001)] });
    expect([worn(), wornEquipment.wearerOf(5)]).toEqual([5, HERO]);

    // The new list puts 6 in the place of 5. Piece 6 is still unknown, so the hero wears nothing
    // there, and 5 loses its wearer even before it is deleted.
    receive('3.24', { cardonlyid: HERO, theitems: [{ cardonlyid: HERO, itemonlyids: [6] }] });
    expect([worn(), wornEquipment.wearerOf(5)]).toEqual([undefined, undefined]);
    receive('3.28', { theitem: item(6, 1001) });
    receive('3.28', { delitemonlyid: 5 });
    expect([worn(), wornEquipment.pieces.size]).toEqual([6, 1]);

    // Worn pieces are also updated by the general item message, and their row changes with the
    // level.
    receive('3.2', { btPosition: 1, item: item(6, 1001, 1, { intenlev: 7 }) });
    expect(wornEquipment.on(HERO, SLOT)?.szTpl?.lev).toBe(7);
    receive('3.1', { btPosition: 1, i64Id: 6 });
    expect(worn()).toBeUndefined();
  });

  test.each([
    ['in the bag', BAG],
    ['worn', 1],
  ])('%s take their new state from answers', (_place, btPosition) => {
    const ID = 9;
    receive('3.2', { btPosition, item: item(ID, 1001) });
    // Looks the item up anew each time, in the order base id, `param1`, `nparm`, level and level
    // of its row, so the same checks hold in the bag and when worn.
    const now = () => {
      const { dwBaseId, param1, nparm, swlev, szTpl } = itemNow(ID)!;
      return [dwBaseId, param1, nparm, swlev, szTpl?.lev];
    };
    // A general notice that refers to command 3, 140 and carries the item's id in `parm1`.
    const infused = { maincmd: 3, subcmd: 140, parm1: ID };
    receive('3.107', { itemonlyid: ID, newilev: 3, nparm: 40 });
    expect(now()).toEqual([1001, 3, 40, 0, 0]);
    receive('3.164', { querymsg: { itemonlyid: ID }, newlev: 4, nparm: 1 });
    expect(now()).toEqual([1001, 4, 1, 0, 0]);
    // A `thecode` other than 0 means that the request failed. The fields left out must not be
    // taken as zeros, so level 4 and the 1 stay.
    receive('3.107', { thecode: 2, itemonlyid: ID });
    receive('3.164', { thecode: 2 });
    expect(now()).toEqual([1001, 4, 1, 0, 0]);
    // A reset clears both values but keeps the item and its base id.
    receive('3.138', { itemOnlyId: ID });
    expect(now()).toEqual([1001, 0, 0, 0, 0]);
    receive('3.175', { itemonlyid: ID, newlev: 2 });
    expect(now()).toEqual([1001, 2, 0, 0, 0]);
    receive('3.201', { equips: [{ i64ItemID: ID, intenlev: 7 }] });
    expect(now()).toEqual([1001, 2, 0, 7, 7]);
    // `parm3` is the new `nparm` here, and the base id in `parm5` is the one the item already has.
    receive('2.6', { ...infused, parm3: 60, parm5: 1001 });
    expect(now()).toEqual([1001, 2, 60, 7, 7]);
    // With `parm2` set, the item turns into 1002 and `nparm` starts again at 0, while both levels
    // are kept.
    receive('2.6', { ...infused, parm2: 1, parm5: 1002 });
    expect(now()).toEqual([1002, 2, 0, 7, 7]);
    // Only the base id changes back to 1001. The failed answer after it brings no item data and
    // changes nothing.
    receive('3.184', { cardonlyid: 8, srconlyid: ID, newiteminfo: { dwBaseID: 1001 } });
    receive('3.184', { thecode: 1, cardonlyid: 8, srconlyid: ID });
    expect(now()).toEqual([1001, 2, 0, 7, 7]);
  });

  test('are used by id', () => {
    // The id stays a string all the way into the request, so it isn't rounded.
    leader.ExUICmd('SpeItmUse', ME);
    expect(sent).toEqual([['2.21', { i64id: ME, dwCretTmpId: 0 }]]);
  });
});

test('the player’s power is that of the main line-up, and only changes are reported', () => {
  // Drops what the setup raised, so that only events of the scores are counted below.
  raised();
  const scores = (...scores: number[]) => receive('2.60', { scores, topscores: [700, 80] });
  scores(500, 80);
  // Only the second score differs, so the two messages together raise a single event.
  scores(500, 90);
  expect([raised(), GlobalData.Ability.FightScore]).toEqual([['UIE_AbiChange'], 500]);
  // The kind is the position in the list; kind 9 was never sent and counts as 0.
  expect([1, 9].map((kind) => lineUps.scoreOf(kind))).toEqual([90, 0]);
  expect(lineUps.topScore).toBe(700);
});

test('changes of the guild’s funds are reported from the second one on', () => {
  const told: string[] = [];
  classes.set('TipMsg', { message: (text: string) => told.push(text) } as never);
  loadTable('String_cp', '序号,内容', '101274,+', '101275,');
  // The steps are 0, +50, +20 and -30. The rise by 50 is the first change and isn't told, which
  // leaves the last two.
  for (const i64CurrentExp of [100, 100, 150, 170, 140]) {
    ClanDataMgr.ClanData = { Clandb: { i64CurrentExp, szName: 'Wolves' } } as never;
  }
  expect([told, ClanDataMgr.ClanName, ClanDataMgr.ClanPower]).toEqual([
    ['+20', '-30'],
    'Wolves',
    -1,
  ]);
  // Every assignment raises the event, also the second one, which changed nothing.
  expect(raised()).toEqual(Array(5).fill('gradedClan'));
  ClanDataMgr.dispose();
  expect([ClanDataMgr.ClanName, ClanDataMgr.CalnId]).toEqual(['', 0]);
});

test('statistics are sent only if configured, with escaped values', () => {
  // Replaces the request itself, so nothing leaves the test and the address can be examined.
  const get = vi.spyOn(http, 'get').mockReturnValue();
  // Without escaping, the `&` would add a second `event` and the `#` would cut off the rest of the
  // query.
  const report = { event: 11, role: 'x', level: 1, param1: 'a&event=1#' };
  // No `statisticsURL` is set yet, so the report must be dropped without a request.
  leader.Exec({ name: 'SpeAnalyze', body: report } as AnyNotice);
  expect(get).not.toHaveBeenCalled();
  vi.stubGlobal('gameArgs', { statisticsURL: 'https://stat.test/log' });
  LoginDefine.s_IntitorName = '安 & Co';
  leader.Exec({ name: 'SpeAnalyze', body: report } as AnyNotice);
  // Removed before the checks, so the setting doesn't leak into other tests if one of them fails.
  vi.unstubAllGlobals();
  const address = get.mock.calls[0]![0];
  expect(address).toMatch(
    /^https:\/\/stat\.test\/log\?pf=INTERNAL&sid=0&qid=&event=11&lv=1&inviter=/,
  );
  const query = new URL(address).searchParams;
  expect([query.get('param1'), query.get('inviter'), query.getAll('event')]).toEqual([
    'a&event=1#',
    '安 & Co',
    ['11'],
  ]);
});
