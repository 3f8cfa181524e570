/*
 * Checks when functions of the game open and when red dots show, with a client that plays against
 * a server in the same process. The tests of functions rewrite rows of the loaded table, log a
 * player in, change his progress on the server and wait until the client's rules follow. Those
 * rows are not restored, so each test sets the requirements it depends on. The tests of red dots
 * mostly call `RedDotBinder` directly; its state is shared, so their ids are cleared before each
 * of them.
 */
import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { Image, Label } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { DrawHandler } from '#logic/cmn/DrawHandler';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import { DAY } from '#utils/seconds';
import { Connection } from '../../../server/core/connection';
import type { Player } from '../../../server/feature';
import { winStages } from '../../../server/player/stages';
import { comeBack, errors, gift, play } from '../../../tests/play';
import { said, until, wait } from '../../../tests/player';
import { RedDotBinder } from './RedDotBinder';

describe('a function', () => {
  // Tables are loaded with the first player.
  beforeAll(async () => {
    await play();
    // Announcements about others would appear among the toasts.
    vi.spyOn(GlobalRef.s_NoticeMgr, 'SyncNotice').mockReturnValue(undefined as never);
  });

  type Asks = Partial<Row<'gongneng_cp'>>;
  // These zeros are laid over the row before `asks`, so requirements from the table or from an
  // earlier test vanish. With `{ needPass: 7 }`, only the stage still matters.
  const nothing = {
    dwOpenLevel: 0,
    daysOpen: 0,
    reqVip: 0,
    needPass: 0,
    maxStar: 0,
    worldLev: 0,
    cretroleday: 0,
    openSoon: 0,
    idAfterOpen: 0,
  };
  /** Sets the requirements of a function. */
  const asking = (asks: Asks, id: number = FunctionID.FID_Cube) =>
    Object.assign(GetLB('gongneng_cp').getDetail(id)!, nothing, asks);

  /** The last toast; its outline repeats the text. */
  const toast = () => said().split('\n').at(-1);
  // Adds to the server's offset, so a second call on the same world leads yet another day ahead.
  const aDayLater = ({ world }: Player) => {
    world.switches.ahead += DAY;
    // Otherwise everyone would get his whole state a second later, in the middle of the next test.
    world.tick();
  };
  // Each case has a requirement, the full message, the short text for a button and the step that
  // meets the requirement. The short text is empty where none exists, as for stars. Opening days
  // count from 1 and must exceed `daysOpen`: with 2, the player who starts on day 2 is refused,
  // and one day later, on day 3, the function opens.
  const cases: [asks: Asks, why: string, brief: string, open: (ann: Player) => unknown][] = [
    [{ dwOpenLevel: 10 }, '达到10级后开启魔方', '10级开启', (ann) => gift(ann, { level: 10 })],
    [{ daysOpen: 2 }, '开服第3天开启魔方', '开服第3天开启', aDayLater],
    [
      { needPass: 7 },
      '通过第7关后开启魔方',
      '7关通关后开启',
      (ann) => ann.world.run(() => winStages(ann, 7)),
    ],
    [{ maxStar: 9 }, '拥有9星伙伴后开启魔方', '', (ann) => gift(ann, { heroes: '100109' })],
    [
      { reqVip: 3 },
      'VIP3开启魔方',
      'vip3后开启',
      (ann) => ann.world.run(() => ann.send('2.3', { dwVipLevel: 3 })),
    ],
    // No server raises this one yet.
    [
      { worldLev: 50 },
      '世界等级达到50级后开启魔方',
      '',
      () => Object.assign(GlobalData.data, { WorldLevel: 50 }),
    ],
  ];
  test.each(cases)('that asks for %o says so, and opens', async (asks, why, brief, open) => {
    const { funcID: id } = asking(asks);
    const ann = await play({ level: 9, day: 2 });
    const rules = GlobalRef.s_FOpen;
    expect([rules.FunOK(id), rules.OpenDesc(id)]).toEqual([false, brief]);
    // The city may show messages of its own.
    const heard = said();
    // The elements are evaluated in order, so `said()` is read after the call. With `false` as its
    // second argument, `LayCanOpen` must refuse without adding a toast.
    expect([rules.LayCanOpen(id, false), said()]).toEqual([false, heard]);
    expect([rules.LayCanOpen(id), toast()]).toEqual([false, why]);
    await open(ann);
    // The change reaches the client in a message, so the rule is polled, silently to keep the
    // toasts as they are.
    await until(() => rules.LayCanOpen(id, false));
    expect([rules.FunOK(id), rules.OpenDesc(id)]).toEqual([true, '']);
  });

  test('that is only announced stays closed; one that asks for nothing or has no row is open', async () => {
    const { funcID: id } = asking({ openSoon: 1 });
    await play({ level: 100 });
    const rules = GlobalRef.s_FOpen;
    // `openSoon` alone keeps it closed: no other requirement is set, and level 100 does not help.
    expect([rules.LayCanOpen(id), toast()]).toEqual([false, '敬请期待']);
    // With two requirements missing, the button and the message name the same one.
    const { funcID: boss } = asking({ daysOpen: 99, needPass: 9999 }, FunctionID.FID_RewardBoss);
    // Both requirements are missing, and the day is named rather than the stage. 99 becomes day
    // 100, the first day above it.
    expect(rules.OpenDesc(boss)).toBe('开服第100天开启');
    expect([rules.LayCanOpen(boss), toast()]).toEqual([false, expect.stringContaining('第100天')]);
    asking({});
    // Results are cached until the player's progress changes.
    await play({ level: 99 });
    // The first id has a row without requirements, while 0 and 9999 have no row. Only 9999 is
    // reported as an error below.
    expect([id, 0, 9999].map((one) => rules.FunOK(one))).toEqual([true, true, true]);
    // Unknown functions are reported to the developer.
    expect(errors.splice(0)).toEqual(['gongneng_cp LBERROR : UNIT notfind, id:9999']);
  });

  test('for older roles shows on the first day already', async () => {
    const { funcID: id } = asking({ cretroleday: 1 });
    const ann = await play();
    const rules = GlobalRef.s_FOpen;
    // `FunOK` decides whether the function shows, `LayCanOpen` whether it can be entered. The age
    // of the role affects only the latter: 1 means from the role's second day.
    expect([rules.FunOK(id), rules.LayCanOpen(id)]).toEqual([true, false]);
    expect(toast()).toBe('创建角色第2天开启魔方');
    aDayLater(ann);
    await until(() => rules.LayCanOpen(id, false));
  });

  test('is closed until the player is in, and then announced once', async () => {
    const { funcID: id } = asking({});
    await play();
    const rules = GlobalRef.s_FOpen;
    const told = vi.spyOn(DrawHandler.getMe(), 'raiseInTurn');
    // Not awaited yet, so that the next check runs while the player is still logging in.
    const isBack = comeBack();
    expect(rules.FunOK(id)).toBe(false);
    await isBack;
    expect(told.mock.calls.filter(([name]) => name === 'UIE_ConInited')).toHaveLength(1);
    expect(rules.FunOK(id)).toBe(true);
    told.mockRestore();
  });

  test('begins its tutorial when it opens while the player is there, one group at a time', async () => {
    asking({ dwOpenLevel: 10, idAfterOpen: 5001 });
    asking({ dwOpenLevel: 10, idAfterOpen: 5002 }, FunctionID.FID_MingWen);
    const ann = await play({ level: 9 });
    const rules = GlobalRef.s_FOpen;
    const guides = GlobalRef.s_YinDao;
    // The mock only records the ids, so no real tutorial starts and covers the following steps.
    const begun = vi.spyOn(guides, 'AddGuide').mockImplementation(() => true);
    await gift(ann, { level: 10 });
    await until(() => begun.mock.calls.length);
    // Gives a surplus call time to appear before the calls are compared.
    wait(1000);
    expect(begun.mock.calls).toEqual([[5001], [5002]]);

    // Pretends that a tutorial is running and that every other one belongs to its group, so new
    // ones have to wait.
    const now = vi
      .spyOn(guides, 'NowGuide', 'get')
      .mockReturnValue({ isSameTeam: () => true } as never);
    rules.ChkSysGuide(5003);
    rules.ChkSysGuide(5004);
    wait(1000);
    rules.ChkSysGuideAwaitting();
    rules.ChkSysGuideAwaitting();
    // The first two calls were 5001 and 5002. Of the two that waited, 5004 has replaced 5003, and
    // the second `ChkSysGuideAwaitting` finds nothing left to begin.
    expect(begun.mock.calls.slice(2)).toEqual([[5004]]);
    now.mockRestore();
    begun.mockRestore();
  });

  test('that was open before the login begins no tutorial, whichever message comes first', async () => {
    const ann = await play({ level: 9 });
    ann.world.run(() => winStages(ann, 7));
    // Set after the stages are won, so at the next login the requirement is already met.
    asking({ needPass: 7, idAfterOpen: 5005 });
    const begun = vi.spyOn(GlobalRef.s_YinDao, 'AddGuide');
    const { sort } = Connection.prototype;
    const sorted = vi.spyOn(Connection.prototype, 'sort');
    sorted.mockImplementation(function (this: Connection) {
      sort.call(this, ['1.5', '2.13', '2.12']);
    });
    await comeBack();
    wait(1000);
    expect(begun).not.toHaveBeenCalled();
    // Proves that the function did open, so the missing tutorial is not due to a closed function.
    expect(GlobalRef.s_FOpen.FunOK(FunctionID.FID_Cube)).toBe(true);
    sorted.mockRestore();
  });
});

describe('a red dot', () => {
  const [MAIL, GUILD] = [5000100, 5000200];
  // Owners are told apart by identity: these two have equal contents but make separate requests.
  const [first, second] = [{}, {}];
  const marker = (...ids: (number | undefined)[]) => {
    const image = new Image();
    for (const id of ids) RedDotBinder.DBind(image, id);
    return image;
  };
  beforeEach(() => {
    for (const id of [MAIL, GUILD]) RedDotBinder.clearTip(id);
  });

  test('is on while any owner requests it, whether it was bound before or after', () => {
    const early = marker(MAIL);
    expect(early.visible).toBe(false);
    RedDotBinder.STip(first, MAIL, 1);
    // A repeated request of the same owner counts once, so the single 0 below withdraws it. The
    // dot then stays on for `second` alone, until that one sends `undefined`, which also means
    // off.
    RedDotBinder.STip(first, MAIL, 1);
    RedDotBinder.STip(second, MAIL, true);
    expect([early.visible, marker(MAIL).visible]).toEqual([true, true]);
    RedDotBinder.STip(first, MAIL, 0);
    expect(early.visible).toBe(true);
    RedDotBinder.STip(second, MAIL, undefined);
    expect(early.visible).toBe(false);
  });

  test('can be cleared regardless of its owner', () => {
    const both = marker(MAIL, GUILD);
    // An owner need not be an object; the number 7 serves as well.
    for (const sender of [first, second, 7]) RedDotBinder.STip(sender, GUILD, true);
    RedDotBinder.STip(first, MAIL, true);
    RedDotBinder.clearTip(GUILD);
    // Clearing GUILD drops the requests of all three owners, but the marker is also bound to MAIL,
    // which is still requested.
    expect(both.visible).toBe(true);
    RedDotBinder.clearTip(MAIL);
    expect(both.visible).toBe(false);
  });

  test('of a closed manager is off, and comes on by itself as soon as that opens', async () => {
    const arena = GlobalRef.s_RaceMgr;
    const ann = await play({ level: 9 });
    // The owner is the manager itself. Its request is kept while it cannot open at level 9, and
    // takes effect at level 10 without being sent again.
    RedDotBinder.STip(arena, GUILD, true);
    const dot = marker(GUILD);
    expect([dot.visible, arena.TurnOn()]).toEqual([false, false]);
    await gift(ann, { level: 10 });
    await until(() => dot.visible);
    expect(arena.CanOpen()).toBe(true);
  });

  test('shares its last text with its labels', () => {
    const label = new Label('99');
    RedDotBinder.STip(first, MAIL, true, 3);
    // Binding after the request still replaces the label's old text, 99, by 3.
    RedDotBinder.DBind(new Image(), MAIL, label);
    expect([label.text, label.visible]).toEqual(['3', true]);
    RedDotBinder.STip(first, MAIL, true, 4);
    // A request without a text keeps the last one, so the label stays at 4.
    RedDotBinder.STip(second, MAIL, true);
    expect(label.text).toBe('4');
  });

  test('leaves cells that get other contents, and views that are gone', () => {
    const cell = marker(MAIL);
    const gone = marker(MAIL);
    gone.destroy();
    // Without the release, the cell would stay bound to MAIL as well and light up for its former
    // contents.
    RedDotBinder.releaseRD(cell, MAIL);
    RedDotBinder.DBind(cell, GUILD);
    RedDotBinder.STip(first, MAIL, true);
    expect([cell.visible, gone.visible]).toEqual([false, false]);
    RedDotBinder.STip(first, GUILD, true);
    expect(cell.visible).toBe(true);
  });

  test('without an owner is never on', () => {
    // Both ids are accepted without an error, but a request for them has no effect.
    for (const id of [0, undefined]) {
      RedDotBinder.STip(first, id, true);
      expect(marker(id).visible).toBe(false);
    }
  });
});
