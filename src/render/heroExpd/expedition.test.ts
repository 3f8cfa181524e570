/*
 * Plays the expedition through the client's own windows against a server that the tests can reach
 * directly. `walk` chooses a route as a player would and then replaces the rows on the server, so
 * each test knows its places. The tests act by taps or by calls to the page, wait until the answer
 * has arrived, and compare the client's state with the server's. Waiting is essential, because a
 * request changes nothing on the client until its answer comes.
 */
import { beforeEach, expect, test } from 'vitest';
import { YZTypeDef } from '#enmu/YZTypeDef';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import type { Player } from '../../../server/feature';
import { expedition } from '../../../server/features/expedition/expedition';
import type { Place } from '../../../server/features/expedition/way';
import { lifeIn, noteWounds } from '../../../server/player/companies';
import { leaderOf } from '../../../server/player/heroes';
import { play } from '../../../tests/play';
import { find, said, tap, until } from '../../../tests/player';
import { LayYZBufSel } from './LayYZBufSel';
import { LayYZStage } from './LayYZStage';

const { YD_Start, YD_Mob, YD_BaoZang, YD_JiuGuan, YD_BuJi, YD_FuHuo } = YZTypeDef;
/**
 * Used both for the wounds on the server and as the line-up's type in the editor.
 */
const COMPANY = 1;
const SOUP = 206201;
/** Falls at the first blow. */
const weak = { name: '打盹的更夫', cards: [[10000011, 0]] as [number, number][], left: [1] };

let ann: Player;
const page = () => GlobalRef.s_YuanZhengMgr;
/**
 * Each opponent gets its own copy of the foe, so a change to one in a fight reaches neither the
 * others nor the next test.
 */
const places = (...types: number[]): Place[] =>
  types.map((type) => ({ type, ...(type === YD_Mob && { foe: structuredClone(weak) }) }));

/** Starts the first route with the given rows. */
async function walk(...rows: Place[][]) {
  // No route is chosen yet, so this opens the choice of routes; the page itself opens after the
  // confirmation.
  page().TurnOn();
  await tap('btnConfirm');
  await until(() => page().isOpen);
  ann.world.run(() => {
    // The start is already done, so the rows passed in begin at index 1 and the first of them can
    // be entered at once.
    const start = { type: YD_Start, isDone: true };
    Object.assign(expedition(ann), { rows: [[start], ...rows] });
  });
  // One more than the given rows, because of the start. Until then the client still has the path
  // it was sent first.
  await until(() => page().info!.Layers.length === rows.length + 1);
}
/**
 * Life is a share of the whole: 0 is fallen and 1 is full health.
 */
const wound = (life: number) =>
  ann.world.run(() => noteWounds(ann, COMPANY, [leaderOf(ann)], [life]));

beforeEach(async () => {
  ann = await play({ level: 60, day: 3, goods: '206201_3|1_100000' });
});

test('of a row one place is chosen; wounds stay, and are healed on the way', async () => {
  await walk(places(YD_BaoZang, YD_Mob), places(YD_Mob), places(YD_BuJi));
  page().visit(1, 0);
  await until(() => LayYZBufSel.getMe().isOpen);
  // goTo skips the check in `visit`, so the request reaches the server, which refuses it while the
  // bag is still to be chosen.
  page().goTo(2, 0);
  await until(() => said().includes('这里的事还没办完'));
  await tap('imgQuality');
  await tap('btnSelect');
  await until(() => page().bags.length === 1 && page().curLev === 1);
  // The other place of row 1 is closed now that the first was chosen.
  expect(page().ChkCanMoveTo(1, 1)).toBe(false);

  wound(0.5);
  page().visit(2, 0);
  await until(() => LayYZStage.getMe().isOpen);
  await tap('btnChlg');
  const field = GlobalRef.s_YuanZhengFieldMgr;
  await until(() => field.combating, 500);
  field.CheckPlayEnd();
  await tap('jiesuan3/btnDone');
  await until(() => page().isOpen && page().curLev === 2);
  expect(GlobalData.data.CoinRes.GetValue(10)).toBeGreaterThan(0);
  // Read after the fight: the wound of 0.5 must have survived it. The same value is the base for
  // the healing at the spring below.
  const life = lifeIn(ann, COMPANY, leaderOf(ann));
  expect(life).toBeCloseTo(0.5);

  page().visit(3, 0);
  await tap('btnUse');
  await until(() => lifeIn(ann, COMPANY, leaderOf(ann)) > life);
});

test('the expedition is blocked until a fallen leader is revived by the healer or a soup', async () => {
  await walk(places(YD_Mob, YD_FuHuo));
  // With the leader at 0 the server refuses even the first move.
  wound(0);
  page().goTo(1, 0);
  await until(() => said().includes('先叫醒再走'));
  await tap('btnRevive');
  const bowls = GlobalData.data.GetBag.GetItemCnt(SOUP);
  await tap('yuanzheng2/btnUse');
  await until(() => GlobalData.data.GetBag.GetItemCnt(SOUP) === bowls - 1);
  expect(lifeIn(ann, COMPANY, leaderOf(ann))).toBe(1);
  // Nobody is down any more, so a second use must be refused and must not cost another soup.
  await tap('yuanzheng2/btnUse');
  await until(() => said().includes('没有人倒下'));
  expect(GlobalData.data.GetBag.GetItemCnt(SOUP)).toBe(bowls - 1);
});

test('a hired hero is only in the line-up of this expedition', async () => {
  const guest = { type: YD_JiuGuan, guests: { 1: 100305 } };
  await walk([guest], places(YD_Mob));
  page().visit(1, 0);
  await until(() => find('btnHire'));
  // The way may be updated after the guests were shown.
  const before = page().info;
  // Forces a new state while the tavern is open, which must not close it. OnSync stores a new
  // object for each message, so comparing references shows that it has arrived.
  page().send2svr('2.34');
  await until(() => page().info !== before);
  await tap('btnHire');
  await until(() => page().HeroList.some(({ ext }) => ext?.hireOnlyId));
  page().visit(2, 0);
  await until(() => LayYZStage.getMe().isOpen);
  await tap('btnFormat');
  const editor = GlobalRef.s_YZFormationMgr;
  const hired = page().HeroList.find(({ ext }) => ext?.hireOnlyId)!.OId;
  await until(() => editor.isOpen);
  // Leaves the leader alone in the line-up, so that together with the hired hero it has two
  // members. The last check of this test depends on that.
  for (const hero of editor.draft.everybody) if (!hero.isLeader()) editor.Del(hero);
  editor.Add(editor.getCard(hired)!);
  await tap('btnSave');
  await until(() => !editor.isOpen);
  expect(editor.GetHerosInType(COMPANY).map(({ OId }) => OId)).toContain(hired);

  ann.world.run(() => {
    // Makes the server treat the expedition as over. The next state then has no route, which
    // closes the page and opens the choice of routes.
    expedition(ann).season = -2;
  });
  page().send2svr('2.34');
  await until(() => !page().isOpen && find('yuanzheng9') && said().includes('已结束'));
  expect(page().HeroList.some(({ ext }) => ext?.hireOnlyId)).toBe(false);
  // Of the two saved members the hired one is gone, which leaves the leader.
  expect(editor.GetHerosInType(COMPANY)).toHaveLength(1);
});
