/**
 * Plays the campaign as players do: next stage, speed, pause, skipping, leaving and reconnecting.
 */

import { beforeEach, describe, expect, test, vi } from 'vitest';
import { classOf } from '#classes';
import { combatTimer, storage, takesTaps } from '#engine';
import { pushes } from '#enmu/cmn/messages';
import { InsMapType } from '#enmu/InsMapType';
import { Resource } from '#enmu/item';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import type { EntityItem } from '#logic/entity/EntityItem';
import { TipReLinkNew } from '#logic/mng/TipReLinkNew';
import { CmnTable } from '#logic/tables/CmnTable';
import { SECOND } from '#utils/ms';
import { pairsOf, summed } from '#utils/pairs';
import { HOUR, MINUTE } from '#utils/seconds';
import { Connection } from '../../../server/core/connection';
import type { Player } from '../../../server/feature';
import { countOf, take } from '../../../server/goods';
import { heroes } from '../../../server/player/heroes';
import { campaign, stagesWon, winStages } from '../../../server/player/stages';
import { alter, withhold } from '../../../tests/alter';
import { seeGains, seeList } from '../../../tests/gains';
import { loseAnswers } from '../../../tests/loseAnswers';
import { answered, comeBack, gift, play } from '../../../tests/play';
import { find, placeOf, read, said, tap, tapAt, textsOn, until, wait } from '../../../tests/player';
import { LayGotEasy } from '../item/LayGotEasy';
import { RoleBase } from '../role/RoleBase';
import { RTFightStage } from './runtime/RTFightStage';

const CARD = 207021;
const FRIENDSHIP = 207011;

/**
 * These are functions so that each call looks the object up again, at a time when a test is
 * running and not while the module loads.
 */
const combat = () => GlobalRef.s_Combat;
const field = () => GlobalRef.s_FightFieldMgr;
const victory = () => classOf('LayFightZhengZhan').getMe();

/**
 * Set by `meadow`. A test that starts with `play` directly, such as the one about the arrow, must
 * not use it. The object outlives a reconnection, but its `connection` is replaced.
 */
let ann: Player;

/**
 * Starts a new game and opens the hunt with the campaign panel. Tests that need a higher stage
 * call `reachStage` afterwards, because the free hero must have been asked for by then.
 */
async function meadow(level = 10) {
  ann = await play({ level });
  await tap('btnAutoHuting');
  await until(() => GlobalRef.s_Guaji.isOpen && combat().isOpen);
  // This part asks for the free hero, who would join if a test had won his stage by then.
  await until(() => GlobalRef.s_Fight5.isOpen);
  await answered();
}

/** Skips to a stage. */
async function reachStage(stage: number, level: number) {
  // Changes the server alone: for stage 19, stages 1 to 18 are won. The client learns of it from
  // the gift in `rise`, so `rise` has to come second and is needed even if the level stays the
  // same.
  ann.world.run(() => winStages(ann, stage - 1));
  await rise(level);
  await until(() => combat().NowStage === stage);
}

/** Raises the player's level, and closes what celebrates a new one. */
async function rise(level: number) {
  // Must be read before the gift, which changes the client's level. With level 10 and a target of
  // 10 it is false, so the wait below ends at once instead of waiting for a celebration that never
  // comes.
  const isNew = level > GlobalData.MyLev();
  // Also sends the client everything else that has changed.
  await gift(ann, { level });
  const celebration = classOf('LayLvChange').getMe();
  await until(() => celebration.isOpen || !isNew);
  celebration.TurnOff();
}

/**
 * Starts the current stage by the button. Waits for the first round as well, so that callers act
 * on a fight that is really being played.
 */
async function fight() {
  await tap('btnChlg');
  await until(() => field().combating && field().isOpen && field().round > 0);
}

test('the next stage waits by the clock of the server, even if that arrives at the end of the login', async () => {
  await meadow();
  const others = Object.keys(pushes).filter((code) => !['2.12', '2.13', '2.47'].includes(code));
  // Taken before the spy replaces it. Calling the method by its name inside the mock would call
  // the mock again without end.
  const { sort } = Connection.prototype;
  const sorted = vi.spyOn(Connection.prototype, 'sort').mockImplementation(function (
    this: Connection,
  ) {
    // Ignores the order that the caller asked for: these three codes come last, behind every other
    // push.
    sort.call(this, [...others, '2.13', '2.12', '2.47']);
  });
  const { world } = ann;
  let elitetick = 0;
  // Reads the variable whenever such a message passes, so `challenge` can set a new time without
  // altering the messages again.
  alter({ '7.16': (info) => ({ ...info, elitetick }) });
  // Reconnects with the given start time in seconds and returns the button as it looks a second
  // later, when the countdown has had time to write its label.
  const challenge = async (from: number) => {
    elitetick = from;
    await comeBack();
    await tap('btnAutoHuting');
    await until(() => combat().isOpen);
    wait(SECOND);
    return combat().view!.btnChlg;
  };
  // The device is ten minutes late.
  world.switches.ahead += 10 * MINUTE;
  // The stage opens right now by the server's clock. Measured by the late device it would seem ten
  // minutes away, and the button would be disabled.
  expect((await challenge(world.now)).disabled).toBe(false);
  // A start one minute ahead makes `Challenge.tick` put the remaining time on the button.
  expect((await challenge(world.now + MINUTE)).label).toMatch(/^0[01]:/);
  sorted.mockRestore();
});

test('a monster that was falling when the player left is gone afterwards', async () => {
  await meadow();
  const view = GlobalRef.s_Guaji.uiView!;
  const places = [view.boxFoe1, view.boxFoe2, view.boxFoe3];
  // Counts the figures on each of the three places. Other children, such as effects, are left out.
  const figures = () =>
    places.map(({ children }) => children.filter((one) => one instanceof RoleBase).length);
  // A place that is partly transparent marks the moment at which a monster is falling.
  await until(() => places.some(({ alpha }) => alpha < 1));
  const before = figures();
  GlobalRef.s_FunEntry.Change2Home();
  await until(() => !GlobalRef.s_Guaji.isOpen);
  expect(figures()).toEqual([0, 0, 0]);
  await tap('btnAutoHuting');
  await until(() => GlobalRef.s_Guaji.isOpen);
  // A figure left over from the fall would make the count of its place higher than before.
  expect(figures()).toEqual(before);
});

describe('a stage', () => {
  beforeEach(() => meadow());

  test('can be won, skipped, and followed by the next one', async () => {
    // The hint at the skip button appears in the first fight (1) and no longer in the second (0).
    const hints = () => combat().uiView!.skipAniBox.children.length;
    await fight();
    expect(hints()).toBe(1);
    await tap('btnSkip');
    await until(() => victory().isOpen);
    expect(stagesWon(ann)).toBe(1);
    // Paused while the result arrived: the next fight must run.
    combatTimer.scale = 0;
    await tap('下一关');
    // Waits for the normal speed, too: with a scale of 0 the fight would have begun but stand
    // still.
    await until(() => field().combating && combatTimer.scale === 1);
    expect(hints()).toBe(0);
    await tap('btnSkip');
    await until(() => victory().isOpen);
    expect(stagesWon(ann)).toBe(2);
    await tap('btnStatistics');
    await until(() => classOf('MgrFightStatic').getMe().isOpen);
    await tap('PK10/btnClose');
    await tap('确认');
    await until(() => GlobalRef.s_Guaji.isOpen);
    // Two victories, at stages 1 and 2, leave stage 3 as the next one.
    expect(combat().NowStage).toBe(3);
  });

  test('is named after its victory, also if the progress arrives later', async () => {
    await fight();
    // Has to be in place before the skip, because the victory is what causes the progress to be
    // sent.
    const progress = withhold('7.16');
    await tap('btnSkip');
    await until(() => victory().isOpen);
    ann.world.run(progress.deliver);
    // By now the progress already points to stage 2, but the title must still name the stage that
    // was won.
    await until(async () => (await read('jiesuan2/labMapType')).startsWith('第1关'));
    victory().TurnOff();
  });

  // The two codes cover both ends of a fight: with 7.11 the connection drops after the challenge,
  // with 7.13 after the skip. That is why only the second case has to be fighting before the cut
  // is set.
  test.each(['7.11', '7.13'])(
    'shows its victory even if the connection drops at %s',
    async (code) => {
      if (code === '7.13') await fight();
      // Remembered before the cut, since a different object is the sign that the client has
      // reconnected.
      const { connection } = ann;
      ann.world.switches.cut = [code];
      await tap(code === '7.13' ? 'btnSkip' : 'btnChlg');
      await until(() => ann.connection !== connection);
      // Lifted after the reconnection, so that the same code can pass this time.
      ann.world.switches.cut = [];
      if (code === '7.11') {
        await until(() => field().combating);
        // The first case has not skipped anything yet, so its fight still has to be ended.
        field().CheckPlayEnd();
      }
      await until(() => victory().isOpen);
      // One stage won shows that the reconnection neither lost the victory nor counted it twice.
      expect([stagesWon(ann), victory().m_Data?.length]).toEqual([1, 2]);
    },
  );

  test('continues while a friendly fight is watched, which ends when the player leaves', async () => {
    await fight();
    // Any instance of this type will do. Its id is what makes the copied record below a friendly
    // fight.
    const { id: insid } = CmnTable.GetLBList('fightfuben_cp').find(
      ({ mapActType }) => mapActType === InsMapType.IMT_QieCuo,
    )!;
    const friendly = GlobalRef.s_FriendlyField;
    GlobalRef.s_FunEntry.Change2Home();
    // Reuses the record of the running campaign fight and replaces just the instance, so both
    // fields play the same fight side by side.
    GlobalRef.s_HandleFight.ParseFightMsg({ ...field().FInfo!, insid }, true);
    await until(() => friendly.isOpen);
    expect(field().combating).toBe(true);
    field().CheckPlayEnd();
    await until(() => victory().isOpen);
    await tap('确认');
    // Closing the victory of the campaign must not touch the friendly fight.
    expect([friendly.isOpen, friendly.combating]).toEqual([true, true]);
    GlobalRef.s_FunEntry.Change2Home();
    // Unlike a campaign fight, which goes on in the background, a friendly one is over as soon as
    // its screen is left. This is checked without waiting, so it must happen within the call.
    expect([friendly.isOpen, friendly.combating]).toEqual([false, false]);
  });

  test('closes the hunt, and can be reopened from the city', async () => {
    await fight();
    GlobalRef.s_Guaji.TurnOn();
    // Only the view is closed. The fight itself goes on, or `OpenByFighting` below would have
    // nothing to reopen.
    expect(field().isOpen).toBe(false);
    GlobalRef.s_FunEntry.Change2Home();
    expect([GlobalRef.s_HDEntry.isOpen, GlobalRef.s_FunEntry.isOpen]).toEqual([true, true]);
    field().OpenByFighting();
    await until(() => field().isOpen);
    expect([GlobalRef.s_HDEntry.isOpen, GlobalRef.s_FunEntry.isOpen]).toEqual([false, false]);
  });

  test('saves its speed on the device, and resumes after a pause that was never ended', async () => {
    await fight();
    // Speed goes from 1 to 2 here, then to 0 with the pause, and back to 2 when the pause ends, so
    // the chosen speed has to be kept apart from the scale of the clock.
    await tap('btnSpeed');
    expect([combatTimer.scale, said()]).toEqual([2, expect.stringContaining('两倍速度')]);
    await tap('btnPause');
    expect([combatTimer.scale, find('btnPause')]).toMatchObject([0, { label: '继续' }]);
    await tap('imgPause');
    expect(combatTimer.scale).toBe(2);
    await tap('btnPause');
    await tap('btnClose');
    // The fight was closed while paused. Other screens use this clock, so it must return to 1,
    // neither staying at 0 nor keeping the fight's double speed.
    expect(combatTimer.scale).toBe(1);
    await until(() => GlobalRef.s_HDEntry.isOpen);
    field().CheckPlayEnd();
    await until(() => victory().isOpen);
    // The speed is stored under the login's id and would outlast this test, while others wait for
    // a scale of 1.
    storage.removeItem(`${LoginDefine.s_LoginOnlyID}combatSpeed`);
  });

  test('continues in the background, and reopens by the challenge button', async () => {
    await fight();
    await tap('btnClose');
    await until(() => GlobalRef.s_HDEntry.isOpen);
    expect(field().combating).toBe(true);
    // Other screens use the same clock, so hidden blows must not freeze it.
    const blows = vi.spyOn(RTFightStage.prototype, 'struck');
    const stops = vi.spyOn(combatTimer, 'hold');
    // `Blow.felt` calls `struck` before it checks whether the field is open, so hidden blows are
    // counted here, too. Without them the next check would prove nothing.
    await until(() => blows.mock.calls.length > 1);
    expect(stops).not.toHaveBeenCalled();
    await tap('btnAutoHuting');
    // While a fight is running, `Challenge.click` reopens it instead of requesting another.
    await tap('btnChlg');
    await until(() => field().isOpen);
    // Here the fight plays to its end by itself, without a skip.
    await until(() => !field().combating, 60);
    await until(() => victory().isOpen);
    expect(stagesWon(ann)).toBe(1);
  });
});

test('the last stage of a chapter brings one thing more than the others', async () => {
  await meadow(150);
  // Stage 19 gives the usual number of rewards and stage 20, reached by the button for the next
  // stage, ends the chapter. The level stays at 150, so no celebration gets in the way.
  await reachStage(19, 150);
  const win = async () => {
    field().CheckPlayEnd();
    await until(() => victory().isOpen);
    return victory().m_Data!.length;
  };
  await fight();
  const usual = await win();
  await tap('下一关');
  // `fight` can't be used for the second stage, because the result screen has already started it.
  await until(() => field().combating);
  expect(await win()).toBe(usual + 1);
});

test('players below the required level are told so, and can leave', async () => {
  await meadow(2);
  // Stage 2 can still be fought at level 2, but its victory leads to stage 3, which demands more.
  await reachStage(2, 2);
  await fight();
  // Panels opened during the fight must not cover the result.
  await tap('btnBuff');
  await until(() => find('listSelf'));
  field().CheckPlayEnd();
  await until(() => victory().isOpen);
  await tap('下一关');
  expect(said()).toContain('第3关');
  await tap('确认');
  await until(() => GlobalRef.s_Guaji.isOpen);
  expect(field().isOpen).toBe(false);
});

test('a defeat recommends ways to get stronger, and links to them', async () => {
  await meadow(20);
  await reachStage(100, 40);
  // The gift has raised the level from 20 to 40. Until the client allows the challenge, a tap on
  // the button would start nothing.
  await until(() => combat().CanFight());
  await fight();
  field().CheckPlayEnd();
  await until(() => classOf('LayFightFail').getMe().isOpen);
  expect(stagesWon(ann)).toBe(99);
  // Accepts 1 to 99 or 100, so 7, 42 and 100 match, but 0 does not: after a defeat some life of
  // the enemy must be left.
  expect(await read('labMapType')).toMatch(/^止步于.+还剩([1-9]\d?|100)%生命$/);
  await tap('穿戴装备');
  await until(() => classOf('MgrHeroLay').getMe().isOpen);
  expect(classOf('LayFightFail').getMe().isOpen || field().isOpen).toBe(false);
});

test('the arrow after a defeat points to empty places first', async () => {
  await play({ level: 20, heroes: '100505,100105,100205,100305' });
  const defeat = classOf('LayFightFail').getMe();
  const { s_FormationMgr: editor } = GlobalRef;
  // Opens the defeat screen anew and returns the name of the entry at which the arrow points.
  const pointedOut = async () => {
    defeat.OpenLay(InsMapType.IMT_ZhengZhan, 1001);
    await until(() => defeat.isOpen);
    const { boxHint, listStronger } = defeat.uiView!;
    // The x of a cell counts from the list, that of the arrow from the panel, so the list's own x
    // is added. The first cell whose right edge lies beyond the arrow is the one meant. With a
    // list at 40, cells 150 wide and an arrow at 200, the first cell ends at 190 and the second at
    // 340, which gives index 1.
    const index = listStronger.cells.findIndex(
      ({ x, width }) => listStronger.x + x + width > boxHint.x,
    );
    defeat.TurnOff();
    return listStronger.array[index].funName;
  };
  expect(await pointedOut()).not.toBe('调整阵容');
  editor.Open(0);
  await until(() => editor.isOpen);
  // Empties a place by removing the first hero who isn't the leader. This changes the draft alone,
  // so it has to be saved before the defeat screen can take notice.
  editor.draft.remove(editor.draft.everybody.find((hero) => !hero.isLeader())!);
  await tap('btnSave');
  await until(() => said().includes('阵容已保存'));
  editor.TurnOff();
  expect(await pointedOut()).toBe('调整阵容');
});

test('players who missed the defeat screen are told about it on the road until they touch the screen', async () => {
  await meadow();
  const defeat = classOf('LayFightFail').getMe();
  defeat.OpenLay(InsMapType.IMT_ZhengZhan, 1001);
  await until(() => defeat.isOpen);
  // After the countdown of ten seconds.
  (defeat as any).timeIsUp();
  await until(() => find('止步于'));
  // The notice must not vanish with time, only by the touch below.
  wait(20_000);
  expect(find('止步于')).toBeDefined();
  tapAt({ x: 375, y: 600 });
  expect(find('止步于')).toBeUndefined();
});

test('hunting rewards can be claimed once, and a quick fight adds two hours', async () => {
  // High enough that the rewards cause no level-up.
  await meadow(60);
  // The glow around the chest takes no taps, so the task beside it stays reachable.
  await until(() => takesTaps(combat().view!.boxTask));
  await tap('boxHuntTreasure');
  await tap('领取');
  // The hunt has just begun, so the chest has nothing to give yet.
  await until(() => said().includes('刚出发'));
  const before = countOf(ann, Resource.COPPER);
  // Otherwise a dialog would ask whether energy may be lost.
  ann.world.run(() => take(ann, [[Resource.ENERGY, countOf(ann, Resource.ENERGY)]], 0));
  await tap('快速战斗');
  await until(() => classOf('LayJieSuan').getMe().isOpen);
  expect(countOf(ann, Resource.COPPER)).toBeGreaterThan(before);
  await tap('确认');
  const panel = () => textsOn(GlobalRef.s_QHunt.lay!);
  await until(() => panel().includes('今天还有3次'));

  // Buys another quick fight and closes its rewards. With `isAsked`, it expects a question about
  // the price, ticks its box and confirms.
  const fightOn = async (isAsked = false) => {
    wait(600);
    await tap('快速战斗');
    if (isAsked) {
      await tap('checkTips');
      await tap('确定');
    }
    await until(() => classOf('LayJieSuan').getMe().isOpen);
    await tap('确认');
  };
  await fightOn();
  // Each purchase costs more, so it is confirmed although the player has ticked the box before.
  await fightOn(true);
  await fightOn(true);
  // Cards are used before ingots.
  await gift(ann, { goods: `${CARD}_1` });
  // The client must know of the card first, or the next fight might be offered for ingots.
  await until(() => panel().includes('1/1'));
  const ingots = countOf(ann, Resource.INGOTS);
  await fightOn();
  // The card is gone and the ingots are unchanged, so the card alone has paid.
  expect([countOf(ann, CARD), countOf(ann, Resource.INGOTS)]).toEqual([0, ingots]);

  // The panel stays open after the chest has been claimed, although no quick fight is left.
  ann.world.switches.ahead += HOUR;
  // Emptied once more, because rewards claimed since the first time can have filled the energy
  // again.
  ann.world.run(() => take(ann, [[Resource.ENERGY, countOf(ann, Resource.ENERGY)]], 0));
  await until(() => GlobalRef.s_QHunt.lay!.labAfkTime.text.startsWith('01:'));
  await tap('领取');
  await until(() => classOf('LayJieSuan').getMe().isOpen);
  await tap('确认');
  expect([combat().isOpen, GlobalRef.s_QHunt.isOpen]).toEqual([true, true]);
});

test('the server may answer a claim by asking whether energy may be lost', async () => {
  await meadow(60);
  await tap('boxHuntTreasure');
  // With no energy left, the client has no reason to ask by itself, so the question has to come
  // from the altered answer.
  ann.world.run(() => take(ann, [[Resource.ENERGY, countOf(ann, Resource.ENERGY)]], 0));
  const prizes = [{ itemid: Resource.ENERGY, itemcount: 1_000_000 }];
  let answers = 0;
  alter({
    '7.15': (answer) => {
      // `answers` is 0 at the first request, which is therefore answered with the question, and 1
      // at the second, whose real answer passes. Returning undefined drops the answer.
      if (answers++) return answer;
      ann.send('7.19', { ntype: 1, prizes });
      return undefined;
    },
  });
  await tap('快速战斗');
  await tap('确定');
  // The count of 2 shows that the confirmation has repeated the request.
  await until(() => answers === 2 && classOf('LayJieSuan').getMe().isOpen);
});

test('one tap claims all available road rewards, in one list', async () => {
  await meadow(40);
  await reachStage(71, 40);
  GlobalRef.s_WCStepRwd.TurnOn();
  // One request for each reward: on a flaky network the first would come last.
  tapAt(await placeOf('zhandou7/领取'));
  await seeList(LayGotEasy.getMe());
  // With 70 stages won, eight rewards are due, and a single tap must have claimed them all.
  expect(campaign(ann).steps).toEqual([1, 2, 3, 4, 5, 6, 7, 8]);
  const taken = CmnTable.GetLBList('maoxianjieduanprize_cp').slice(0, 8);
  // Adds up equal items, as the list must do: an item given by several of the eight rewards
  // appears once with its total.
  const sums = summed(taken.flatMap(({ rwdInfo }) => pairsOf(rwdInfo)));
  const shown = () => LayGotEasy.getMe().uiView!.listLay.array as readonly EntityItem[];
  await until(() => shown().length === sums.length);
  expect(shown().map(({ dwBaseId, dwCount }) => [dwBaseId, dwCount])).toEqual(sums);
  await seeGains();
  wait(1000);
  expect([LayGotEasy.getMe().isOpen, find('gain')]).toEqual([false, undefined]);
});

test('the last boss of the road can be fought once all stages are won, and none follows', async () => {
  await meadow();
  const last = {
    stage: CmnTable.GetLBList('maoxian_cp').length,
    boss: CmnTable.GetLBList('lilianboss_cp').length,
  };
  ann.world.run(() => {
    // The field counts the bosses already beaten, so one less than the length of the table leaves
    // the last one to fight.
    campaign(ann).boss = last.boss - 1;
    winStages(ann, last.stage);
  });
  await rise(60);
  await until(() => find('imgCanChlg'));
  classOf('TipsStageBoss').getMe().autoOpen();
  await tap('lilianboss2/btnDone');
  await until(() => GlobalRef.s_StageBoss.combating);
  // Records the victory on the server directly, so the test needn't play this fight to its end.
  ann.world.run(() => {
    campaign(ann).boss = last.boss;
  });
  await until(() => GlobalRef.s_Guaji.bossIndex === last.boss);
  classOf('TipsStageBoss').getMe().autoOpen();
  expect(said()).toContain('全部通关');
});

test('the rewards of a quick fight are shown even if the answer was lost', async () => {
  await meadow(60);
  await tap('boxHuntTreasure');
  ann.world.run(() => take(ann, [[Resource.ENERGY, countOf(ann, Resource.ENERGY)]], 0));
  const stop = loseAnswers('7.14');
  const before = countOf(ann, Resource.COPPER);
  await tap('快速战斗');
  // Read on the server: the request has been carried out although the client has heard nothing of
  // it.
  await until(() => countOf(ann, Resource.COPPER) > before);
  stop();
  await until(() => classOf('LayJieSuan').getMe().isOpen && !TipReLinkNew.getMe().isOpen);
  // What still arrives after the reconnection must not close the rewards again.
  wait(1000);
  expect(classOf('LayJieSuan').getMe().isOpen).toBe(true);
});

test('the first stages give rewards in order', async () => {
  await meadow();
  // Leaves stages 1 to 3 won, which is enough for the first reward.
  await reachStage(4, 10);
  const before = countOf(ann, FRIENDSHIP);
  await tap('btnrwd');
  await until(() => countOf(ann, FRIENDSHIP) === before + 3);
  await until(async () => (await read('labcnt')) === '3/12');
});

test('a free hero joins once after twenty stages', async () => {
  await meadow();
  const before = heroes(ann).all.length;
  // The spy still calls the real method. It must be in place before the twentieth victory, or an
  // early celebration would go uncounted.
  const celebrated = vi.spyOn(classOf('LayHeroSummon').getMe(), 'open');
  await reachStage(21, 29);
  // Returning from the city makes the client ask for the free hero again, which is why a second
  // visit could bring him twice.
  const visitCity = () => {
    GlobalRef.s_FunEntry.Change2Home();
    GlobalRef.s_FunEntry.Turn2Combat();
  };
  visitCity();
  await until(() => celebrated.mock.calls.length);
  visitCity();
  await until(() => GlobalRef.s_Guaji.isOpen);
  expect(celebrated).toHaveBeenCalledTimes(1);
  expect(heroes(ann).all).toHaveLength(before + 1);
});
