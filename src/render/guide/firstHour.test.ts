/*
 * Plays the tutorial of a new player from the first fight to the point where the main task is
 * 1006, and disturbs it on the way. Tests follow the hand to a step, then leave, reload, cut the
 * connection or take goods away, and check that the guide finds its way back without repeating or
 * losing anything. Results are read from the server's player, such as stars and line-up, and from
 * the client's current task. Steps above GREETINGS are those that pick up a returning player.
 */
import { expect, test, vi } from 'vitest';
import { classOf } from '#classes';
import { type List, storage } from '#engine';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { SrvSaveDefine } from '#enmu/type';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { campaign } from '#logic/entity/Campaign';
import { TipReLinkNew } from '#logic/mng/TipReLinkNew';
import type { Player } from '../../../server/feature';
import { summons } from '../../../server/features/summons';
import { countOf, take } from '../../../server/goods';
import { addHero, heroes } from '../../../server/player/heroes';
import { placedIn } from '../../../server/player/lineUps';
import { winStages } from '../../../server/player/stages';
import { followTo, GREETINGS, stepNow } from '../../../tests/guide';
import { comeBack, play } from '../../../tests/play';
import { find, tap, until, wait } from '../../../tests/player';
import { StageMgr } from '../StageMgr';
import { GuideFinger } from './GuideFinger';

// As on a real page, classes that the first hunt doesn't need are loaded later.
vi.mock('../../allClasses', async () => {
  // The mocked module is empty, so importing it brings in no further classes. The real one is
  // imported when rest.load is called, after the first classes are there.
  const { rest } = await import('#classes');
  await import('../../firstClasses');
  rest.load = () => vi.importActual('../../allClasses');
  return {};
});

/** 高级召唤令 (summon ticket). */
const ORDER = 207012;
const COPPER = 1;
/** 银狼 with four stars. */
const WOLF = 100704;

/**
 * Card ids hold the family and the stars: 100505 gives family 1005 and 5 stars. The result has one
 * number for each hero of the family.
 */
const starsOf = (player: Player, family: number) =>
  heroes(player)
    .all.filter(({ cardid }) => Math.floor(cardid / 100) === family)
    .map(({ cardid }) => cardid % 100);

test('following only the hand leads to the first fights, heroes, star and team', async () => {
  const ann = await play({ tutorial: true });
  // A step of the tutorial is awaited first, because 0 is also what stepNow gives while no
  // tutorial is shown.
  await followTo(1001002);
  await followTo(0);
  expect(starsOf(ann, 1005)).toEqual([5]);
  expect(placedIn(ann, 0)).toHaveLength(5);
  await until(() => GlobalRef.s_MainTask.CurrTask!.taskid === 1006);
  expect(GlobalRef.s_FightFieldMgr.isOpen).toBe(true);
  // None of these panels and buttons may stay behind when the guide has ended.
  for (const left of ['zhaohuan4', 'kapai', 'guideSkip']) expect(find(left), left).toBeUndefined();
});

/** After a reconnect, the celebration of earlier summons may still be open. */
function leaveMoment() {
  // Returns nothing, so it can stand after || in until: each check closes the celebration if there
  // is one, and the waiting goes on until a step appears.
  const screens = StageMgr.GetMe();
  const { moment } = screens;
  if (moment) screens.GetLayCfg(moment)?.cmder?.TurnOff();
}

test('a player who leaves in the middle is greeted, and reaches the same end', async () => {
  const ann = await play({ tutorial: true });
  // She uses fast fights already, and the tutorial must not turn them off again.
  const speed = `${LoginDefine.s_LoginOnlyID}combatSpeed`;
  // The key contains the id of the login, so it can be built only after play. The number is stored
  // as text and read back as '1'.
  storage.setItem(speed, 1);
  // Reconnect after a summon, in the editor, between two pieces, and during a star upgrade.
  for (const step of [1001013, 1001018, 1001028, 1001040]) {
    await followTo(step);
    await comeBack();
    await until(() => stepNow() > GREETINGS || leaveMoment());
  }
  await followTo(0);
  expect(storage.getItem(speed)).toBe('1');
  // Storage may outlive this test, so the key is removed again.
  storage.removeItem(speed);
  expect(starsOf(ann, 1005)).toEqual([5]);
  expect(placedIn(ann, 0)).toHaveLength(5);
});

test('a player who leaves the first fight for the city is guided from there, and keeps everything earned', async () => {
  const ann = await play({ tutorial: true });
  await followTo(1001004);
  await tap('zhandou3/btnClose');
  await followTo(0);
  expect(starsOf(ann, 1005)).toEqual([5]);
  expect(GlobalRef.s_MainTask.CurrTask!.taskid).toBe(1006);
});

test('a player who leaves before the ten summons is guided back to them, not to the first one', async () => {
  const ann = await play({ tutorial: true });
  await followTo(1001031);
  // Goes to the fight instead of the summoning hall. Step 1001906 is the one that leads back to
  // the ten summons.
  GlobalRef.s_FunEntry.Turn2Combat();
  await until(() => stepNow() === 1001906);
  await followTo(0);
  expect(starsOf(ann, 1005)).toEqual([5]);
});

test('the guide leads back to the summoning hall until the player has summoned', async () => {
  const ann = await play({ tutorial: true });
  for (const step of [1001012, 1001032]) {
    // Each of the two summons is left twice by opening the bag. Following the guide has to reach
    // the very same step again, as nothing was summoned yet.
    for (let times = 0; times < 2; times++) {
      await followTo(step);
      GlobalRef.s_Bag.TurnOn();
      await until(() => stepNow() > GREETINGS);
    }
  }
  await followTo(0);
  expect(starsOf(ann, 1005)).toEqual([5]);
});

test("the hand doesn't point at a hero who has left the list", async () => {
  await play({ tutorial: true });
  await followTo(1001019);
  const hand = GuideFinger.getMe();
  await until(() => hand.displayed);
  // He has filtered the list by camp.
  const listCard = find('listCard') as List;
  // Only the first card remains, so the hero to point at is gone from the list although the player
  // still owns him.
  listCard.array = listCard.array.slice(0, 1);
  wait(50);
  // Stands in for the player's tap at the current step, which has no card to go to now.
  GlobalRef.s_YinDao.NowGuide!.Cur!.tapForHim();
  await until(() => !hand.displayed);
});

test('a line that breaks while a quest is claimed costs neither the reward nor the tutorial', async () => {
  const ann = await play({ tutorial: true });
  for (const step of [1001008, 1001017]) {
    await followTo(step);
    // The line is cut as soon as the step after the tap appears, when the answer to the claim may
    // still be on its way.
    ann.connection!.socket.terminate();
  }
  await followTo(1001023);
});

test('a lost line brings no word of the guide before its time', async () => {
  const ann = await play({ tutorial: true });
  // The running tutorial is ended first, so that it can't store a step of its own over the one set
  // here.
  GlobalRef.s_YinDao.EndNowGuide();
  GlobalRef.s_SomeMgr.SaveSvrVar(SrvSaveDefine.GUIDE_ID, 1001049);
  await until(() => GlobalRef.s_SomeMgr.GetSvrVar(SrvSaveDefine.GUIDE_ID) === 1001049);
  // He is still watching a fight that the server has already decided.
  ann.connection!.socket.terminate();
  await until(() => TipReLinkNew.getMe().isOpen);
  // The stages are won on the server while the client is offline, so it learns of them only by
  // reconnecting.
  ann.world.run(() => winStages(ann, 11));
  await until(() => campaign.won === 11 && !TipReLinkNew.getMe().isOpen);
  // Leaves the guide a second in which it could wrongly speak up.
  wait(1000);
  expect(stepNow()).toBe(0);
});

test('a player who has spent the summoning orders elsewhere can continue, and only misses the star', async () => {
  const ann = await play({ tutorial: true });
  await followTo(1001032);
  ann.world.run(() => take(ann, [[ORDER, countOf(ann, ORDER)]], 1));
  // The next message from the server updates the counters.
  GlobalRef.s_SomeMgr.SaveSvrVar(99, 1);
  await until(() => !GlobalData.data.GetBag.GetItemCnt(ORDER));
  await followTo(0);
  // Without the ten summons there are only two heroes to place, instead of five.
  expect(placedIn(ann, 0)).toHaveLength(2);
});

/** Follows the hand to the end, and returns the steps at which it was shown. */
async function pointedAt(): Promise<number[]> {
  const steps: number[] = [];
  // The replacement only notes the step, so the list holds exactly those steps at which the hand
  // was about to be shown. Steps that were passed over are missing from it.
  const shown = vi.spyOn(GuideFinger.prototype, 'touch').mockImplementation(() => {
    steps.push(stepNow());
  });
  await followTo(0);
  shown.mockRestore();
  return steps;
}
/**
 * The steps at which the hand shows each of the three lessons that may be left out.
 */
const TEN_SUMMONS = 1001032;
const STAR = 1001039;
const TEAM = 1001045;

// Each row has a name, the step to start from, the change made there, the lessons expected to be
// left out, and the main task at the end. With two orders left, for example, the hand skips the
// ten summons and the star, but still shows the team.
test.each<[string, number, (ann: Player) => void, number[], number]>([
  [
    'two orders',
    1001030,
    (ann) => take(ann, [[ORDER, countOf(ann, ORDER) - 2]], 1),
    [TEN_SUMMONS, STAR],
    1005,
  ],
  ['no copper', 1001034, (ann) => take(ann, [[COPPER, countOf(ann, COPPER)]], 1), [STAR], 1005],
  [
    'heroes of whom no two are the same',
    1001030,
    (ann) => Object.assign(summons(ann), { hadTeam: true }),
    [STAR],
    1005,
  ],
])('a player with %s is only shown what he can do', async (_, from, change, leftOut, task) => {
  const ann = await play({ tutorial: true });
  await followTo(from);
  ann.world.run(() => change(ann));
  const steps = await pointedAt();
  // Lessons before the starting step were shown already and don't count. From 1001034 only the
  // star and the team are left.
  const lessons = [TEN_SUMMONS, STAR, TEAM].filter((step) => step >= from);
  expect(lessons.filter((step) => !steps.includes(step))).toEqual(leftOut);
  expect(GlobalRef.s_MainTask.CurrTask!.taskid).toBe(task);
});

test('the hand finds another hero who can get a star, and waits while the player is asked', async () => {
  const ann = await play({ tutorial: true });
  await followTo(1001030);
  ann.world.run(() => {
    // Without orders there are no ten summons. Three equal heroes of another family are added, so
    // that a star is possible for them instead.
    take(ann, [[ORDER, countOf(ann, ORDER)]], 1);
    for (let count = 0; count < 3; count++) addHero(ann, WOLF);
  });
  await followTo(STAR);
  await until(() => GuideFinger.getMe().displayed);
  expect(classOf('MgrHeroLay').getMe().card!.CardID).toBe(WOLF);
  await tap('btnUpStar');
  await until(() => find('tongyongquerenkuang1'));
  // While the question is open, the guide must neither go on nor give up, even after twenty
  // seconds.
  wait(20_000);
  expect(stepNow()).toBe(STAR);
  await tap('tongyongquerenkuang1/确定');
  await followTo(0);
  expect(GlobalRef.s_MainTask.CurrTask!.taskid).toBe(1006);
});

test("a celebration closed just as the hand appears doesn't block the guide", async () => {
  await play({ tutorial: true });
  await followTo(1001041);
  await until(() => GuideFinger.getMe().displayed);
  // The celebration is closed without the tap that the hand asks for, and the guide has to notice
  // by itself.
  leaveMoment();
  await followTo(1001043);
});

/** Logs out after this step was stored as the last one. */
async function leaveAfter(step: number) {
  // Ending the guide keeps it from storing newer progress. The stored step must be confirmed
  // before the reload, or the login could still find the old one.
  GlobalRef.s_YinDao.EndNowGuide();
  GlobalRef.s_SomeMgr.SaveSvrVar(SrvSaveDefine.GUIDE_ID, step);
  await until(() => GlobalRef.s_SomeMgr.GetSvrVar(SrvSaveDefine.GUIDE_ID) === step);
  await comeBack();
  await until(() => stepNow() > GREETINGS || leaveMoment());
}

test("the guide doesn't repeat steps if the connection was lost before or after they were stored", async () => {
  const ann = await play({ tutorial: true });
  // He wears equipment, but the progress report was lost.
  await followTo(1001029);
  // Step 1001029 was reached, but the stored one is two steps behind. The guide must see that the
  // hero is dressed already and choose another way in.
  await leaveAfter(1001027);
  expect(stepNow()).toBe(1001905);
  // The request for ten summons was lost.
  await followTo(1001032);
  await leaveAfter(1001032);
  // The summons were made, but the progress report was lost.
  await followTo(1001034);
  // The stored step lies before the ten summons, although they were made. Resuming there would ask
  // for them again.
  await leaveAfter(1001031);
  expect(stepNow()).toBe(1001907);
  await followTo(0);
  expect(starsOf(ann, 1005)).toEqual([5]);
});
