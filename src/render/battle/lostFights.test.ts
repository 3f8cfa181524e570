/*
 * Drops the connection at the worst moments of a fight and checks that the player still sees it
 * once and gets its rewards once. The tests run the client against the test server: `lose` cuts
 * the connection at a chosen message and waits for the reconnect, and the pages and the server's
 * own state are compared afterwards. Modes that share the usual record message are covered by a
 * table; those with messages of their own have separate tests, which use `watch` to end playback.
 */
import { expect, test } from 'vitest';
import { ActivityDefine, ActPanelType } from '#enmu/hddef';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { TipReLinkNew } from '#logic/mng/TipReLinkNew';
import type { Player } from '../../../server/feature';
import { ladder, placeOf } from '../../../server/features/ladder/places';
import { peaches } from '../../../server/features/peaches';
import { townsOf } from '../../../server/features/territories/towns';
import { answered, comeBack } from '../../../tests/play';
import { find, read, tap, until, wait } from '../../../tests/player';
import { playStrong } from '../../../tests/strong';
import { LayFightRet } from '../arena/LayFightRet';
import { LayChaoFanMatch } from '../crossSvr/LayChaoFanMatch';
import { FLayKFJJRet } from '../kfjj/FLayKFJJRet';
import { JieDouFormat } from '../xunBao/JieDouFormat';
import { JieDouListPanel } from '../xunBao/JieDouListPanel';
import { JieDouTypePanel } from '../xunBao/JieDouTypePanel';
import type { FProcMgr } from './FProcMgr';
import { LayJieSuan2 } from './LayJieSuan2';

const INVITATION = 430042;

/**
 * What the shared test needs to know of a mode: the day to play on, the field that shows its
 * fights, and the steps up to the request for one. `field` is a function because the table is
 * built before a player exists, so the field is looked up when the test runs.
 */
interface Mode {
  day: number;
  field(): FProcMgr;
  begin(): Promise<unknown>;
}
const modes: Record<string, Mode> = {
  'the hero trial': {
    day: 2,
    field: () => GlobalRef.s_heroTrialField,
    async begin() {
      GlobalRef.s_NewCardsHD.OpenType(ActivityDefine.AD_SOMENEWCARD, ActPanelType.CardSL);
      await until(() => GlobalRef.s_heroTrial.isOpen);
      GlobalRef.s_heroTrial.uiView!.tabType.selectedIndex = 0;
      await tap('fight');
      await tap('btnAuto');
      await tap('btnSave');
    },
  },
  'the tower': {
    day: 8,
    field: () => GlobalRef.m_TowerFieldMgr,
    async begin() {
      GlobalRef.m_TowerMgr.TurnOn();
      await tap('fight');
      await tap('btnChlg');
    },
  },
  'the orchard': {
    day: 8,
    field: () => GlobalRef.s_BaoziField,
    async begin() {
      GlobalRef.s_Baozi.TurnOn();
      await tap('pantao/btnChlg');
      await tap('fightWindow/btnChlg');
    },
  },
  'the boss of an event': {
    day: 21,
    field: () => GlobalRef.s_BossField1,
    async begin() {
      GlobalRef.s_bossmain.TurnOn();
      await tap('btnCha');
    },
  },
};

/** Drops the connection instead of delivering a message, or immediately, and reconnects. */
async function lose(
  { world, connection }: Player,
  code = '',
  ask: () => Promise<unknown> = async () => {},
) {
  // Set before `ask`, which causes the message that is to be cut. It is emptied as soon as the
  // loss is noticed, so that the same message gets through when it is sent again. Without a code
  // no message triggers the loss, and the socket is closed by hand.
  world.switches.cut = [code];
  await ask();
  if (!code) connection!.socket.terminate();
  // Waits for the reconnect window to open first. Waiting just for it to be closed would succeed
  // at once, before the loss is noticed.
  await until(() => TipReLinkNew.getMe().isOpen);
  world.switches.cut = [];
  await until(() => !TipReLinkNew.getMe().isOpen);
}

test.each(Object.entries(modes))(
  'a fight of %s whose record was lost is played once, with its rewards',
  async (_, { day, field: fieldOf, begin }) => {
    const ann = await playStrong({ day, goods: `${INVITATION}_1` });
    const field = fieldOf();
    const victory = LayJieSuan2.getMe();
    // The server has fought already, but the client never got the record. Playback can therefore
    // start only from what is sent after the reconnect.
    await lose(ann, '7.11', begin);
    await until(() => field.combating, 500);
    const { FInfo: record } = field;

    // Players who have the record continue, and get its result.
    await lose(ann);
    // The same object, not an equal one: a record sent again must not restart a fight that is
    // being watched.
    expect(field.FInfo).toBe(record);
    await lose(ann, '7.13', async () => field.CheckPlayEnd());
    await until(() => victory.isOpen);
    expect(victory.uiView!.listRwd.array.length).toBeGreaterThan(0);
    victory.TurnOff();

    // With the result shown and closed, another reconnect must bring back neither the fight nor
    // the victory screen. The second of waiting gives a wrong one time to appear.
    await lose(ann);
    wait(1000);
    expect([field.m_LastFight === record, victory.isOpen]).toEqual([true, false]);
  },
);

test("closing the game during a fight doesn't lead back into it, however often the connection drops", async () => {
  const ann = await playStrong();
  const field = GlobalRef.s_BaoziField;
  await modes['the orchard']!.begin();
  await until(() => field.combating, 500);
  await comeBack();
  await until(() => ann.connection);
  // The fight isn't resumed, yet the server has counted it: one peach is picked. Its rewards would
  // go unnoticed if nothing told the player.
  expect([field.FInfo, peaches(ann).picked]).toEqual([undefined, 1]);
  // But the rewards are shown, once.
  const victory = LayJieSuan2.getMe();
  await until(() => victory.isOpen);
  expect(victory.uiView!.listRwd.array.length).toBeGreaterThan(0);
  victory.TurnOff();
  await lose(ann);
  wait(1000);
  expect([field.FInfo, victory.isOpen]).toEqual([undefined, false]);
});

/**
 * Modes that send the record in their own message have no other way to get it: it is sent again to
 * the same page.
 */
async function watch() {
  // Waits for playback to begin, skips to its end and waits until the manager is free again. The
  // page can react to the result after that.
  const { s_HandleFight: fights } = GlobalRef;
  await until(() => fights.isPlaying && fights.CurFightLay, 500);
  fights.CurFightLay!.CheckPlayEnd();
  await until(() => !fights.isPlaying);
}

test("a lost ladder fight is played, and updates the player's rank on the page", async () => {
  const ann = await playStrong();
  // Gives the player a place on the ladder to start from, set within the server's world.
  ann.world.run(() => Object.assign(ladder(ann), { arena: 300 }));
  const { s_KF_Race: page } = GlobalRef;
  page.enter();
  await tap('target4');
  await lose(ann, '31.23', () => tap('ladderTarget/btnChlg'));
  await watch();
  await until(() => FLayKFJJRet.getMe().isOpen);
  FLayKFJJRet.getMe().TurnOff();
  // Compares the page with the server's own ranking, as the message that was lost is also the one
  // that carries the change.
  await until(() => page.m_Rank === placeOf(ann));
  expect(page.m_Rank).toBeGreaterThan(0);
  await tap('btnReport');
  await until(() => find('reportWindow/play'));
});

test('a lost match of the ranked season is played, and the next opponent stays available', async () => {
  const ann = await playStrong();
  const match = LayChaoFanMatch.getMe();
  GlobalRef.s_KingRoad.TurnOn();
  // Returns the opponent's name, so that two searches can be compared. It waits for the server's
  // answer before deciding whether the second tap is needed.
  const search = async () => {
    await tap('chaofanduanwei/btnFindTarget');
    // The opponent who is still there comes by himself, and the button to search would fight him.
    await answered();
    if (!find('boxTargetInfo')?.visible) await tap('chaofanduanwei5/btnFindTarget');
    await until(() => find('boxTargetInfo')?.visible);
    return read('labFoeName');
  };
  const foe = await search();
  // This loss comes before any fight. The search afterwards has to find the same opponent instead
  // of drawing a new one.
  await lose(ann);
  await until(() => !match.isOpen);
  expect(await search()).toBe(foe);

  // Now the answer to the fight itself is lost, so it has to be played after the reconnect, and
  // the match window must be closed afterwards.
  await lose(ann, '31.74', () => tap('chaofanduanwei5/btnFindTarget'));
  await watch();
  expect([match.isOpen, GlobalRef.s_KingRoad.LeftFTime]).toEqual([false, 2]);
});

test("a town won in a fight whose result was lost is taken after playback, and isn't attacked again", async () => {
  const ann = await playStrong();
  GlobalRef.jieDouManager.TurnOn();
  await tap('btnFloor');
  await until(() => JieDouTypePanel.getMe().isOpen);
  wait(1000);
  await tap('灯下野');
  await until(() => JieDouListPanel.getMe().isOpen);
  await tap('box0');
  await tap('btnCha');
  await tap('btnAuto');
  await lose(ann, '31.217', () => tap('btnSave'));
  await watch();
  // The list is refreshed after playback, so its first town is read repeatedly until it names the
  // player as its owner.
  await until(async () => find('box0') && (await read('box0')).includes('player'));
  // Exactly one town on the server, and no line-up window on the screen, show that the attack
  // wasn't started a second time.
  expect([townsOf(ann).length, JieDouFormat.getMe().isOpen]).toEqual([1, false]);
});

test('the arena reports the changes of a fight even if the connection dropped', async () => {
  const ann = await playStrong();
  const { s_RaceMgr: page, s_RaceField: field } = GlobalRef;
  page.TurnOn();
  await tap('listChaPlayer/gold');
  await until(() => field.combating, 500);
  // The record has arrived and the fight is running; what gets lost is the answer at its end. The
  // report must still show the change of points.
  await lose(ann, '16.9', async () => field.CheckPlayEnd());
  await until(() => LayFightRet.getMe().isOpen);
  expect(await read('duelWindow')).toContain('积分');
});
