/*
 * Plays quests, daily tasks and achievements through the client's windows, with the server's
 * features at hand in the same process. A test logs in with play, changes the player's data inside
 * world.run and then taps or reads texts. Such a change doesn't reach the client by itself: a
 * saved setting or a new login has to bring it. Answers take time, so results are awaited with
 * until before they are compared. A few tests at the end of a topic need no player and check a
 * formula or the tables alone.
 */
import { expect, test, vi } from 'vitest';
import { Resource } from '#enmu/item';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import { pairsOf } from '#utils/pairs';
import { Deed, did } from '../../../server/deeds';
import { quests } from '../../../server/features/quests';
import { countOf } from '../../../server/goods';
import { winStages } from '../../../server/player/stages';
import { stepNow } from '../../../tests/guide';
import { comeBack, play } from '../../../tests/play';
import { find, tap, textsOn, until, wait } from '../../../tests/player';
import { GuideFinger } from '../guide/GuideFinger';
import { StageMgr } from '../StageMgr';
import { fallen } from './rewardFlight';

/** 高级召唤令, the reward for the first boss. */
const ORDER = 207012;
/** Type of tasks that count worn equipment. */
const WORN = 106;

/**
 * Name and counter in one string, so a test can look for both at once, as in '夺回第一盏灯 0/1'.
 */
const tracker = () => textsOn(find('task')!).join(' ');

test('a task leads to where it is done, and brings its reward once', async () => {
  const ann = await play();
  expect(tracker()).toContain('夺回第一盏灯 0/1');
  await tap('task/imgIcon');
  // The hunt has its own tracker, which the following taps use.
  await until(() => GlobalRef.s_Guaji.isOpen && find('taskInStreet'));

  // The next message from the server updates the counters.
  ann.world.run(() => winStages(ann, 1));
  GlobalRef.s_SomeMgr.SaveSvrVar(99, 1);
  await until(() => textsOn(find('taskInStreet')!).includes('1/1'));
  const ingots = countOf(ann, Resource.INGOTS);
  await tap('taskInStreet/imgIcon');
  await until(() => textsOn(find('taskInStreet')!).includes('叫来炎姬'));
  expect(countOf(ann, Resource.INGOTS)).toBe(ingots + 20);
  // Two taps on a slow connection.
  GlobalRef.send2svr('9.3', { tasktype: 1, taskid: 1001 });
  // A different value than before, so the wait below can't end with the old one. It is saved after
  // the repeated claim, and the ingots must still have grown by 20, not 40.
  GlobalRef.s_SomeMgr.SaveSvrVar(99, 2);
  await until(() => GlobalRef.s_SomeMgr.GetSvrVar(99) === 2);
  expect(countOf(ann, Resource.INGOTS)).toBe(ingots + 20);
});

test('features unlocked by the first boss are announced once, after the return', async () => {
  const ann = await play({ tutorial: true });
  await until(() => GlobalRef.s_YinDao.NowGuide);
  GlobalRef.s_YinDao.skipToTeamEnd(1001);
  ann.world.run(() => Object.assign(quests(ann), { task: 1010 }));
  // Has to be in place before the login, as the tutorial is added as soon as settings and task
  // have arrived.
  const told = vi.spyOn(GlobalRef.s_YinDao, 'AddGuide');
  await comeBack();
  await until(() => told.mock.calls.length);
  expect(told.mock.calls).toEqual([[1101001]]);
  GlobalRef.s_YinDao.skipToTeamEnd(1101);
  await comeBack();
  // The spy still counts the first call. A second login adds none, because ProcessGuide has stored
  // the index of the task and returns early.
  expect(told).toHaveBeenCalledTimes(1);
});

test('a task brings its lesson, and no other before the player has seen where it leads', async () => {
  const ann = await play({ tutorial: true, level: 22, quest: '1019' });
  const { s_MainTask: quest, s_LevUpMgr: risen, s_YinDao: guides } = GlobalRef;
  const [BOSSES, TOWER] = [1111001, 1104001];
  ann.world.run(() => winStages(ann, 24));
  GlobalRef.s_SomeMgr.SaveSvrVar(99, 1);
  await until(() => tracker().includes('20/20'));
  // The reward brings a new level.
  risen.celebrate(21, 22);
  await until(() => risen.isOpen);
  // Claims while the new level is still being celebrated. The tutorial is then due, but must not
  // start yet.
  quest.MClick();
  await until(() => guides.isDue(BOSSES));
  wait(1000);
  risen.TurnOff();
  // The lesson moves on to its second step only after the celebration was closed.
  await until(() => stepNow() === BOSSES + 1 && GuideFinger.getMe().displayed);
  // One claim leads from 1019 to 1020, and the waiting tutorial keeps claimNext from going
  // further.
  expect(quests(ann).task).toBe(1020);

  // Added while the lesson about bosses is running, so it has to queue.
  guides.AddGuide(TOWER);
  await tap('boxBoss');
  await until(() => find('个人首领'));
  wait(3000);
  // Step 0 means that no tutorial is running: the second one waits as long as the bosses' window
  // is open.
  expect([stepNow(), !!find('个人首领')]).toEqual([0, true]);
  StageMgr.GetMe().CloseLayInStack();
  await until(stepNow);
});

test('points of daily tasks open all chests that they reach', async () => {
  const ann = await play({ level: 10 });
  ann.world.run(() => {
    did(ann, Deed.STAGE_FIGHT, 3);
    did(ann, Deed.SUMMON);
  });
  // Log in again to get the current state.
  await comeBack();
  await tap('btnDailyTask');
  // The first text of the element is the number of points.
  const points = () => Number(textsOn(find('boxPro/points')!)[0]);
  // One tap claims everything that is complete.
  await tap('listTask/take');
  await until(() => points() >= 50);
  // Further taps at the same position do nothing.
  expect(find('listTask/seal:1')).toBeDefined();
  // The claimed task is still the first row, so a second tap there can't hit another one.
  expect(GlobalRef.s_DayTask.uiView!.listTask.array[0]).toMatchObject({ state: 'done' });
  const ingots = countOf(ann, Resource.INGOTS);
  // Pictures count from 0, so this is the second chest.
  await tap('boxPro/picture:1');
  // The reward is in the second chest.
  await until(() => countOf(ann, Resource.INGOTS) === ingots + 5);
});

test('a claimed achievement keeps its place until the page is opened again', async () => {
  await play({ level: 10 });
  await tap('btnDailyTask');
  await tap('成就');
  const { listTask } = GlobalRef.s_DayTask.uiView!;
  // Keeps the gift from before the claim, as the list gets a new array when it is drawn again.
  const [first] = listTask.array;
  expect(first).toMatchObject({ state: 'ready' });
  await tap('listTask/take');
  await until(() => listTask.array[0].state === 'done');
  expect(listTask.array[0].title).toBe(first.title);
  // Changing the tab is enough: turnTo forgets what was just claimed, and the next achievement of
  // the series moves up.
  await tap('日常');
  await tap('成就');
  expect(listTask.array[0].title).not.toBe(first.title);
});

test("daily tasks don't ask for stages when all are won", async () => {
  const ann = await play({ level: 60 });
  // As many wins as the table has stages, so none is left to fight for.
  ann.world.run(() => winStages(ann, CmnTable.GetLBList('maoxian_cp').length));
  await comeBack();
  await tap('btnDailyTask');
  // The texts are joined by commas, which is why one stands between the name and the full counter.
  await until(() => textsOn(find('listTask')!).join().includes('挑战3次关卡,3/3'));
});

test('one tap brings the rewards of all tasks that were done long ago', async () => {
  const ann = await play({ level: 20 });
  ann.world.run(() => {
    winStages(ann, 14);
    quests(ann).task = 1009;
  });
  GlobalRef.s_SomeMgr.SaveSvrVar(99, 1);
  // The tracker caps the counter at the task's condition, so further progress would read 12/12 as
  // well.
  await until(() => tracker().includes('12/12'));
  const orders = countOf(ann, ORDER);
  await tap('task/imgIcon');
  // There is no second tap. After the first answer claimNext goes on by itself until it meets an
  // unfinished task.
  await until(() => tracker().includes('学会打铁'));
  expect(countOf(ann, ORDER)).toBe(orders + 1);
});

test('without a hero for the first star, the quest leads to ten affordable summons', async () => {
  const ann = await play();
  ann.world.run(() => {
    quests(ann).task = 1005;
  });
  GlobalRef.s_SomeMgr.SaveSvrVar(99, 1);
  await until(() => tracker().includes('升出第一颗星'));
  await tap('task/imgIcon');
  await until(() => find('btn10')?.displayed);
});

test('rewards rise before they fall into the bag', () => {
  // Halfway the value is 0.5 - 0.96875 = -0.46875. Below 0 the reward is on the far side of its
  // start, away from the bag.
  expect([0, 0.5, 1].map(fallen)).toEqual([0, 0.5 - (1 - 0.5 ** 5), 1]);
});

test("rewards don't fly across a celebration, but home after it", async () => {
  await play();
  const { s_MainTask: quest, s_LevUpMgr: risen } = GlobalRef;
  risen.celebrate(9, 10);
  quest.bringHome(`${Resource.INGOTS}_5`, { x: 0, y: 0 });
  await until(() => risen.isOpen);
  // Long enough for several attempts of sendHome, which tries again every 200 ms.
  wait(1000);
  expect(find('gain')).toBeUndefined();
  risen.TurnOff();
  await until(() => find('gain'));
});

test('after the last lamp the quest continues with one task after the other', async () => {
  const ann = await play();
  // State stored when this was the last task.
  ann.world.run(() => Object.assign(quests(ann), { task: -1302 }));
  await comeBack();
  await until(() => tracker().includes('再帮阿归扫4层'));

  const rows = CmnTable.GetLBList('renwu_cp');
  const chain = new Set<number>();
  // Follows nextTask until a task comes up again, so the loop ends although the chain has no end.
  // A link to a task that doesn't exist throws.
  for (let id = 1001; !chain.has(id); id = rows.find((row) => row.id === id)!.nextTask) {
    chain.add(id);
  }
  // Equal sizes mean that no row is left out of the chain.
  expect(chain.size).toBe(rows.length);

  // Fights before the task was given don't count.
  ann.world.run(() => {
    // Far more than the 8 fights that the next task wants, yet its counter has to start at 0.
    did(ann, Deed.LADDER, 100);
    did(ann, Deed.TOWER, 4);
  });
  GlobalRef.s_SomeMgr.SaveSvrVar(99, 1);
  await until(() => tracker().includes('4/4'));
  GlobalRef.s_MainTask.MClick();
  await until(() => tracker().includes('天梯再战8场 0/8'));
});

test('what the road has dropped until then is enough for the task to dress everybody', () => {
  // The first task that wants more than one worn piece.
  const [dress] = CmnTable.GetLBList('renwu_cp').filter(
    ({ type, condition }) => type === WORN && condition > 1,
  );
  // The condition of the task before it tells how many stages the player has won by then.
  const { condition: stagesWon } = GetLB('renwu_cp').find(dress!.lastTask)!;
  const drops = CmnTable.GetLBList('maoxian_cp')
    .slice(0, stagesWon)
    .flatMap(({ bossRwdID }) => pairsOf(GetLB('maoxianjiangli_cp').find(bossRwdID)!.prevPrize));
  // Drops also contain other goods. Only items listed in the table of equipment count.
  const pieces = drops.filter(([item]) => GetLB('zhuangbei_cp').find(item));
  const many = pieces.reduce((sum, [, count]) => sum + count, 0);
  expect(many).toBeGreaterThanOrEqual(dress!.condition);
});
