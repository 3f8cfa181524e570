/*
 * Plays the tutorials that begin after the first hour, with a simulated client and server. A test
 * starts a player with play, queues a tutorial by the number of its first step through AddGuide,
 * and follows the hand with followTo to a given step, or with 0 until no step is left. Server
 * state is changed inside world.run and reaches the client only through messages, so most
 * expectations wait with until. Reloads by comeBack show what the server has stored of the
 * progress.
 */
import { expect, test } from 'vitest';
import { Box, loader, stage } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { SrvSaveDefine } from '#enmu/type';
import { CmnFrame } from '#frame/CmnFrame';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { ClanDataMgr } from '#logic/data/ClanDataMgr';
import { CmnTable } from '#logic/tables/CmnTable';
import { DAY } from '#utils/seconds';
import { Deed, did } from '../../../server/deeds';
import { ALL_DONE, variables } from '../../../server/features/variables';
import { guilds, join } from '../../../server/guilds';
import { bag } from '../../../server/player/bag';
import { putOn } from '../../../server/player/equipment';
import { leaderOf } from '../../../server/player/heroes';
import { followTo, stepNow } from '../../../tests/guide';
import { comeBack, gift, play } from '../../../tests/play';
import { tap, tapAt, until, wait } from '../../../tests/player';
import { guideRow } from './Guide';
import { GuideFinger } from './GuideFinger';
import { SmallQiPao } from './SmallQiPao';

test('the hand points at each feature that a task introduces once, even if the player left in between', async () => {
  // The tutorial needs equipment, and what strengthens it.
  const goods = '300101_1|430031_10|1_10000';
  // Goods are pairs of id and count: one piece 300101, ten of 430031 and 10000 of good 1.
  const ann = await play({ tutorial: true, level: 50, day: 9, quest: '1001', goods });
  // Putting on takes the id of the single item, not the base id, so the piece is looked up in the
  // bag first.
  ann.world.run(() =>
    putOn(
      ann,
      bag(ann).items.find(({ dwBaseID }) => dwBaseID === 300101)!.i64ItemID,
      leaderOf(ann),
    ),
  );
  const { s_YinDao: guides } = GlobalRef;
  // One player goes through the whole table, so each tutorial starts with what the earlier ones
  // have left behind.
  for (const { guildStart: first, name } of CmnTable.GetLBList('renwu_cp')) {
    if (!first) continue;
    // He joins only now, and the client must know its guild id before AddGuide, because the
    // condition for these tutorials reads it.
    if (guideRow(first)!.needs === 'guild') {
      ann.world.run(() => join(ann, guilds(ann.world).all[0]!));
      GlobalRef.send2svr('6.28');
      await until(() => ClanDataMgr.CalnId);
    }
    // The name of the task is the message, so a failure tells which row of the table was refused.
    expect(guides.AddGuide(first), name).toBe(true);
    // Steps count up from the first one, so 1105001 is followed by 1105002.
    await followTo(first + 1);
    // The page is reloaded; no panel closes by itself.
    CmnFrame.GetIns.post('GoResetLogin');
    // The same step has to come up again after the reload before the tutorial is followed to its
    // end.
    await comeBack();
    await followTo(first + 1);
    await followTo(0);
    // It must never start again once the server has stored that. Unlocked features need a moment
    // too.
    await until(() => !guides.ChkCanGuide(first) && !loader.isBusy, 500);
  }
});

test('without a guild, nobody is led to its door', async () => {
  await play({ tutorial: true, level: 50, day: 9, quest: '1014' });
  const { s_YinDao: guides } = GlobalRef;
  const sealing = 1133001;
  // It is accepted at first, and then leaves the queue without having shown a step.
  expect(guides.AddGuide(sealing)).toBe(true);
  await until(() => !guides.isDue(sealing));
  expect(stepNow()).toBe(0);
});

test('a new level is celebrated in full light, and then the hand comes back', async () => {
  await play({ tutorial: true, level: 50, quest: '1014' });
  const { s_YinDao: guides, s_LevUpMgr: risen } = GlobalRef;
  const hand = GuideFinger.getMe();
  guides.AddGuide(1105001);
  await followTo(1105002);
  await until(() => hand.displayed);
  risen.celebrate(49, 50);
  await until(() => risen.isOpen && !hand.displayed);
  // Three seconds under the open celebration show that the hand returns because it is closed, not
  // because time has passed.
  wait(3000);
  expect(hand.displayed).toBe(false);
  risen.TurnOff();
  await until(() => hand.displayed);
});

test('what the guide says stays in the middle of a screen that is turned', async () => {
  await play({ tutorial: true, level: 50, quest: '1014' });
  const { width, height } = stage;
  // The bubble opens at this size and must move when the former size is restored. On a stage 1000
  // wide, a bubble of 400 would belong at x = 300.
  stage.size(1000, 1334);
  GlobalRef.s_YinDao.AddGuide(1105001);
  await followTo(1105002);
  const bubble = SmallQiPao.getMe();
  await until(() => bubble.isOpen);
  stage.size(width, height);
  wait(100);
  const { x, width: wide } = bubble.uiView!;
  expect(x).toBe((width - wide) / 2);
});

test('tutorials that were queued at logout are shown after the next login', async () => {
  await play({ tutorial: true, level: 50, quest: '1014' });
  const { s_YinDao: guides } = GlobalRef;
  // Only the first of these gets as far as being shown before the logout; the other two are still
  // waiting in the queue.
  for (const first of [1105001, 1109001, 1128001]) guides.AddGuide(first);
  await followTo(1105002);
  await comeBack();
  for (const step of [1105002, 1109002, 1128002]) {
    await followTo(step);
    expect(stepNow()).toBe(step);
  }
  await followTo(0);
  // One more login shows that finished tutorials are not queued again.
  await comeBack();
  wait(2000);
  expect(guides.NowGuide).toBeUndefined();
});

test('a story is told when the player has closed what he has opened', async () => {
  await play({ tutorial: true, level: 20, quest: '1014' });
  const { s_YinDao: guides, s_Bag: page } = GlobalRef;
  page.TurnOn();
  // Loading has to be over too, so that only the open page can hold the story back.
  await until(() => page.isOpen && !loader.isBusy);
  guides.AddGuide(1211001);
  wait(1000);
  expect(stepNow()).toBe(0);
  page.TurnOff();
  await until(() => stepNow() === 1211001);
});

test('a tutorial is skipped if the player has done its task already, even while it was queued', async () => {
  const ann = await play({ tutorial: true, level: 50, quest: '1014' });
  const { s_YinDao: guides, s_SomeMgr: settings } = GlobalRef;
  const [forge, arena, dungeons, divination] = [1102001, 1105001, 1109001, 1128001];
  // Tutorials for impossible actions are skipped, here because nobody wears equipment.
  expect(guides.AddGuide(forge)).toBe(false);
  // The dungeons are not queued yet. They are requested after their deed is done, to cover a
  // refusal at the door as well as a removal from the queue.
  for (const lesson of [arena, divination]) expect(guides.AddGuide(lesson)).toBe(true);
  await followTo(arena + 1);
  ann.world.run(() => {
    did(ann, Deed.DUNGEON);
    did(ann, Deed.DIVINATION);
  });
  // The next message from the server updates the counters.
  settings.SaveSvrVar(99, 1);
  await until(() => !guides.ChkCanGuide(divination));
  expect(guides.AddGuide(dungeons)).toBe(false);
  await followTo(0);
  // The last stored step belongs to the arena, 1105002, as the dropped tutorial must not count as
  // progress. The variable numbered like its first step is cleared as well.
  await until(() => settings.GetSvrVar(SrvSaveDefine.GUIDE_ID) === arena + 1);
  await until(() => !settings.GetSvrVar(divination));
});

test('a tap beside the hand first completes what is said there', async () => {
  await play({ tutorial: true, level: 50, quest: '1014' });
  GlobalRef.s_YinDao.AddGuide(1105001);
  await followTo(1105002);
  await until(() => SmallQiPao.getMe().isOpen && GuideFinger.getMe().displayed);
  const { thecontent } = SmallQiPao.getMe().uiView!;
  const said = guideRow(1105002)!.bbWords;
  expect(thecontent.isComplete(said)).toBe(false);
  // This place is far from the hand. The first tap only completes the text, and the step stays;
  // the second counts as a tap on the hand and opens the page.
  tapAt({ x: 20, y: 200 });
  expect([thecontent.isComplete(said), stepNow()]).toEqual([true, 1105002]);
  wait(300);
  tapAt({ x: 20, y: 200 });
  await until(() => GlobalRef.s_RaceMgr.isOpen);
});

test("the chest is shown once on the player's second day", async () => {
  const ann = await play({ tutorial: true, level: 20, quest: '1014' });
  // Moves the clock of the server, not of the client, by a day. The tutorial then begins without
  // AddGuide.
  ann.world.switches.ahead += DAY;
  await comeBack();
  await until(() => stepNow() === 1151002 && GuideFinger.getMe().displayed);
  await followTo(0);
  await comeBack();
  wait(2000);
  expect(GlobalRef.s_YinDao.NowGuide).toBeUndefined();
});

test('skipped tutorials stay away the next day, but those of new features come', async () => {
  const ann = await play({ tutorial: true, level: 20, quest: '1014' });
  const { s_YinDao: guides } = GlobalRef;
  for (const first of [1105001, 1109001]) guides.AddGuide(first);
  await followTo(1105002);
  guides.ShowSkip();
  await tap('全部跳过');
  // Skipping everything stores a special value in place of a step, which is what keeps the queue
  // empty after the reload.
  await until(() => variables(ann).values[SrvSaveDefine.GUIDE_ID] === ALL_DONE);
  expect(guides.NowGuide).toBeUndefined();
  await comeBack();
  wait(2000);
  expect(guides.NowGuide).toBeUndefined();
  // Features unlocked later are still explained when requested, also after a reload.
  LoginDefine.s_isSkipEnd = 0;
  guides.AddGuide(1104001);
  await followTo(1104002);
  await followTo(0);
  // This one was among the skipped tutorials, yet an explicit request still starts it.
  guides.AddGuide(1105001);
  await followTo(1105002);
  guides.ShowSkip();
  await tap('btnSkip');
  await until(() => !guides.NowGuide);
  ann.world.switches.ahead += DAY;
  await comeBack();
  wait(2000);
  expect(guides.NowGuide).toBeUndefined();
});

test('a tap where the hand shows counts, whatever has come to lie there', async () => {
  await play({ tutorial: true, level: 50, quest: '1014' });
  GlobalRef.s_YinDao.AddGuide(1105001);
  await followTo(1105002);
  await until(() => GuideFinger.getMe().displayed);
  // The box covers the whole stage above the pages, so an ordinary tap would end at it and never
  // reach the button.
  const thing = RenderMgr.m_Float.addChild(new Box()).size(stage.width, stage.height);
  wait(300);
  // The origin of the hand is converted to stage coordinates, because tapAt knows nothing of its
  // parents.
  tapAt(GuideFinger.getMe().localToGlobal({ x: 0, y: 0 }));
  // The bubble closes although its text wasn't complete.
  expect(SmallQiPao.getMe().isOpen).toBe(false);
  await followTo(0);
  thing.removeSelf();
  await until(() => GlobalRef.s_RaceMgr.isOpen);
});

test('a hero of seven stars brings the tutorial of deputies', async () => {
  const ann = await play({ tutorial: true, level: 40, quest: '1014' });
  // The last two digits of a card id are its stars: 100507 is family 1005 with seven. Nothing else
  // is needed to start the tutorial.
  await gift(ann, { heroes: '100507' });
  await followTo(1139003);
  await followTo(0);
  await until(() => GlobalRef.s_FJMgr.isOpen);
});
