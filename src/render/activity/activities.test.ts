/*
 * Plays through the activity pages: opening them, claiming gifts, buying a pack, and what happens
 * when an event ends or the connection drops. Each test starts a player with `play`, whose `day`
 * decides which activities are running. `visit` then opens a page through the manager of its group
 * and returns once the page and the server's details are there. Results are awaited with `until`,
 * because the answers arrive some time after a tap.
 */
import { expect, test, vi } from 'vitest';
import { ActivityDefine } from '#enmu/hddef';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { activities } from '#logic/entity/activities';
import { packsOf } from '#logic/entity/activityTerms';
import { packs } from '#logic/entity/packs';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { pairsOf } from '#utils/pairs';
import { DAY } from '#utils/seconds';
import { countOf } from '../../../server/goods';
import { onRequest } from '../../../tests/intercept';
import { answered, play } from '../../../tests/play';
import { find, said, tap, textsOn, until, wait } from '../../../tests/player';
import { ManagerActFrame } from './ManagerActFrame';
import { tellOver } from './tellOver';

const INGOTS = 2;
/** First server day of each week of the cycle. */
const WEEKS = [1, 8, 15];

/**
 * Activities with windows of their own: the neon market, legend summons, small events with icons.
 */
const ELSEWHERE = [753, 754, 140, 5001, 5002, 6001];
/** Groups with windows of their own: races, games of luck, the gong king. */
const OWN_WINDOWS: number[] = [
  ActivityDefine.AD_JJCRANK,
  ActivityDefine.AD_ZBRANK,
  ActivityDefine.AD_ZHUBAORANK,
  ActivityDefine.AD_MINGYUNBAOZANG,
  ActivityDefine.AD_Shake,
  ActivityDefine.AD_ZIXUANFANPAI,
  ActivityDefine.AD_SLTZ,
  ActivityDefine.AD_XYZD,
  ActivityDefine.AD_ZDPH,
  ActivityDefine.AD_ZDPH1,
];
/** The others are behind the tab of one of these. */
const withTab = () =>
  CmnTable.GetLBList('hdmain_cp_utf8').filter(
    ({ mainID, type, hook }) => !hook && !ELSEWHERE.includes(mainID) && !OWN_WINDOWS.includes(type),
  );

/**
 * The piece has to be on screen, which is why `visit` checks `find` first.
 */
const shownOn = (name: string) => textsOn(find(name)!).join(' ');

/** Opens the page of an activity as a player would. */
async function visit(id: number) {
  const row = CmnTable.GetLBList('hdmain_cp_utf8').find(({ mainID }) => mainID === id)!;
  const hub = ManagerActFrame.of(row.type)!;
  hub.OpenType(row.type, row.subType);
  // The window is shared by the activities of a group, so the name tells whether the right page is
  // showing.
  await until(() => find('labName') && shownOn('labName') === hub.faceOf(row).name);
  await until(() => activities.detail(id).begintime);
}

test('every activity opens in the window of its group and shows content', async () => {
  // A set, because an activity may run in more than one of the three weeks. The size must reach
  // the whole list in the end, so an activity that runs on none of the days 1, 8 and 15 fails the
  // test.
  const seen = new Set<number>();
  for (const day of WEEKS) {
    await play({ level: 60, day });
    for (const { mainID, type } of withTab()) {
      if (!activities.isRunning(mainID)) continue;
      await visit(mainID);
      // The header alone has fewer texts.
      await until(() => textsOn(find('boxContent')!).filter(Boolean).length > 4);
      ManagerActFrame.of(type)!.TurnOff();
      seen.add(mainID);
    }
  }
  expect(seen.size).toBe(withTab().length);
});

test('a gift is claimed once per run, and its dot disappears', async () => {
  const ann = await play({ level: 60, day: 1 });
  const before = countOf(ann, INGOTS);
  await visit(101);
  wait(1000);
  await tap('take:1');
  await until(() => activities.rewards(101)[0]!.hasGet);
  expect(countOf(ann, INGOTS)).toBeGreaterThan(before);
  expect(activities.of(1)).toMatchObject([{ subid: 101, hasdot: 0 }]);

  // Sent past the page, so that it is the server that has to refuse the second claim.
  GlobalRef.send2svr('28.12', { mainid: 101, subid: 1 });
  await until(() => said().includes('已经领取过了'));
});

// The contents depend on the day the run began, not on today: day 105 is past 100 but still
// belongs to a run from before it and brings 480002, while on day 106 a new run brings 480031.
test.each([
  ['in a run from before day 100', 105, 480002],
  ['in the first run after it', 106, 480031],
])('a gift brings what its page shows, %s', async (_, day, thing) => {
  const ann = await play({ level: 60, day });
  await visit(101);
  const { tpl } = activities.rewards(101)[0]!;
  const shown = pairsOf(tpl.rwd0);
  expect(shown.map(([id]) => id)).toEqual([INGOTS, thing]);
  const before = shown.map(([id]) => countOf(ann, id));
  wait(1000);
  await tap('take:1');
  await until(() => activities.rewards(101)[0]!.hasGet);
  // Each gain is compared with the count shown, item by item, so both too much and too little
  // fail.
  expect(shown.map(([id], at) => [id, countOf(ann, id) - before[at]!])).toEqual(shown);
  // Otherwise the next gift would take its place under the finger.
  expect(activities.rewards(101)[0]!.tpl).toBe(tpl);
});

test('if an event ends while its window is open, the player is told and the icon disappears', async () => {
  const { world } = await play({ level: 60, day: 7 });
  await visit(501);
  expect(GlobalRef.s_FlyMgr.actIsOpen).toBe(true);
  // Adds just what is left of day 7, which takes the clock to the start of day 8.
  world.switches.ahead += world.tomorrow - world.now;
  await until(() => !GlobalRef.s_FlyMgr.isOpen);
  // The new day may be announced before the end of the event.
  expect(said()).toMatch(/已结束|新的一天开始了/);
  expect(GlobalRef.s_FlyMgr.actIsOpen).toBe(false);
  // The next event has begun.
  expect(activities.isRunning(301)).toBe(true);
});

test('an event with a part that has passed and one to come says when that begins', async () => {
  await play({ level: 60, day: 1 });
  const { AD_SOMENEWCARD: group } = ActivityDefine;
  const [past, ...coming] = GetLB('hdmain_cp_utf8').where({ type: group });
  // Without a later part the test would prove nothing.
  expect(coming).not.toEqual([]);
  // The first part gets a time of 9 days since its start, the others -3, a start still to come,
  // hence the expected 3天后开启. DAY is in seconds, the result in milliseconds.
  vi.spyOn(GlobalRef.s_ActMainMgr, 'getOATime').mockImplementation(
    (id) => (id === past!.mainID ? 9 : -3) * DAY * 1000,
  );
  tellOver([group]);
  await until(() => said().endsWith('3天后开启'));
  // Later tests in this file would otherwise get the faked times.
  vi.restoreAllMocks();
});

test('an open page asks for its progress again after a reconnect, but not after each answer', async () => {
  const ann = await play({ level: 60, day: 9 });
  const ring = ManagerActFrame.of(ActivityDefine.AD_MINGYUNBAOZANG)!;
  ring.TurnOn();
  await until(() => ring.isOpen);
  // Kept from before the break, so that requests over the new connection can be told apart.
  const { connection } = ann;
  const asked: number[] = [];
  onRequest((player, { code, body }, answer) => {
    // The server may still be reading the page's first requests.
    const isAgain = code === '28.21' && player.connection !== connection;
    if (isAgain) asked.push((body as { subid: number }).subid);
    answer();
  });
  connection!.socket.terminate();
  await until(() => asked.length);
  // The other managers' questions are answered before the page asks for the last time.
  await answered(1);
  wait(3000);
  await answered(1);
  // Exactly two, even after the extra wait: if each answer caused another question, the number
  // would have gone on rising.
  expect(asked.filter((id) => id === 4702)).toHaveLength(2);
});

test('a pack with a choice contains the selected items and respects its purchase limit', async () => {
  const ann = await play({ level: 60, day: 1 });
  await visit(202);
  const [pack] = packs.list(packsOf(GetLB('hdmain_cp_utf8').getDetail(202)!, 1));
  await tap('btnCharge:1');
  await tap('listPool0/thing:2');
  await tap('listPool1/thing:1');
  await tap('btnSure');
  // The options are separated by `|` and counted from 0 here, but from 1 in taps, so index 1 is
  // the `thing:2` selected above.
  const [thing, count] = pairsOf(pack!.tpl.items1.split('|')[1]!)[0]!;
  const before = countOf(ann, thing);
  // The first tap on this button led to the choice; now that it is made, the same button leads to
  // the purchase.
  await tap('btnCharge:1');
  await tap('btnConfirm');
  await until(() => countOf(ann, thing) >= before + count);
  await until(() => packs.timesBought(pack!.tpl.id) === 1);
  // Buying resets the choice.
  expect(packs.choiceOf(pack!.tpl.id)).toEqual([0, 0, 0]);
});
