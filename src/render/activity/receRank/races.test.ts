/*
 * Plays through races as a player would: tapping banners and buttons by their text or name and
 * reading the page. Each test calls play first, which provides the player and the world behind it.
 * Points come from deeds, and the ends of races from moving the clock or from the world's
 * switches. Because answers arrive later, steps wait with until for a visible result before going
 * on.
 */
import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { activities } from '#logic/entity/activities';
import { races } from '#logic/entity/races';
import { GetLB } from '#logic/tables/CmnTable';
import { playerName } from '#utils/playerName';
import { HOUR } from '#utils/seconds';
import { Deed, did } from '../../../../server/deeds';
import { countOf } from '../../../../server/goods';
import { play } from '../../../../tests/play';
import { find, read, said, tap, textsOn, until, wait } from '../../../../tests/player';

/**
 * A function, so the table is read when a test needs the race and not while the file loads.
 */
const race = () => GetLB('hdmain_cp_utf8').getDetail(404)!;

/** Opens the list and waits until the banners react to taps. */
async function openRaces() {
  // Needs a player from play, because the banners are waited for by their text.
  GlobalRef.s_ReceRank.TurnOn();
  await until(() => find('召唤冲榜'));
  wait(1000);
}

test("a race shows the player's own place, the distance to the next one, and rewards for the score", async () => {
  const ann = await play({ level: 30, day: 3 });
  await openRaces();
  await tap('召唤冲榜:1');
  await until(async () => (await read('rowOwn')).includes('再来6次就上榜'));
  // Closed so that the next tap on the banner opens the window afresh and asks for the new
  // ranking.
  GlobalRef.s_LimitRank.TurnOff();

  ann.world.run(() => did(ann, Deed.SUMMON, 400));
  await tap('召唤冲榜:1');
  await until(() => textsOn(find('podium')!).includes(playerName(GlobalData.name)));
  // The 400 deeds have to appear as the score, and 10 more make 410 without reopening the window.
  expect(await read('rowOwn')).toContain('400次');
  // The window stays open below the pages where players score.
  ann.world.run(() => did(ann, Deed.SUMMON, 10));
  await until(async () => (await read('rowOwn')).includes('410次'));
  await tap('目标');
  // Counted before the claim, so that any increase shows that the prize was received.
  const ingots = countOf(ann, 2);
  await tap('listgoods/take');
  await until(() => countOf(ann, 2) > ingots);
  // The claimed goal is expected at the end of the list.
  await until(() => races.targetsOf(race()).at(-1)!.hasGet);
  await tap('礼包');
  const { imgTipFreegift } = GlobalRef.s_LimitRank.uiView!;
  // The dot has to be lit first; otherwise its absence after the claim would prove nothing.
  await until(() => imgTipFreegift.visible);
  await tap('listGift/btnFree');
  await until(() => !imgTipFreegift.visible);
});

test('in races across cities a goal is claimed once, and in the final hour nothing leads to further points', async () => {
  const ann = await play({ level: 30, day: 3 });
  const { world } = ann;
  world.run(() => did(ann, Deed.WISH, 3));
  await openRaces();
  await tap('许愿冲榜:1');
  await until(async () => (await read('rowOwn')).includes('3次'));
  await tap('BtnGo');
  await until(() => GlobalRef.s_SunmmonTab.isOpen);
  GlobalRef.s_SunmmonTab.TurnOff();
  await tap('目标');
  // Reads the list anew on each call, since redraws replace the array.
  const goals = () => GlobalRef.s_KuafuLimitRK.uiView!.listgoods.array.map((one) => one?.state);
  await until(() => goals().includes('ready'));
  await tap('listgoods/take');
  await until(() => goals().at(-1) === 'done');

  const { mainID } = GetLB('hdmain_cp_utf8').getDetail(461)!;
  // Moves the clock to half an hour before the end. The end is in milliseconds and the world
  // counts in seconds: an end 10 hours away adds 36000 - 1800 = 34200 seconds.
  world.switches.ahead += activities.endOf(mainID) / 1000 - world.now - HOUR / 2;
  world.tick();
  // The jump closes the window, so the race has to be opened again from the list.
  await until(() => !GlobalRef.s_KuafuLimitRK.isOpen);
  await openRaces();
  await tap('许愿冲榜:1');
  await until(async () => (await read('rowOwn')).includes('已停榜'));
  // The button that led to the scoring page must be gone in the final hour.
  expect(find('BtnGo')).toBeUndefined();
});

test("a race that hasn't begun says so, and one that ends closes its window", async () => {
  const ann = await play({ level: 30, day: 3 });
  await openRaces();
  await tap('命格冲榜');
  expect(said()).toContain('还没开始');
  await tap('召唤冲榜:1');
  await until(() => GlobalRef.s_LimitRank.isOpen);
  ann.world.switches.shut = ['46'];
  ann.world.tick();
  await until(() => !GlobalRef.s_LimitRank.isOpen);
  // Lifts the shutdown again before the test ends.
  ann.world.switches.shut = [];
  ann.world.tick();
});

test('the jewel race shows its packs and closes at its end', async () => {
  const ann = await play({ level: 60, day: 10 });
  const { s_ZhuBaoMgr: jewels } = GlobalRef;
  // Opened twice, to check that the ranking also appears on a window that was closed before.
  for (const _again of [1, 2]) {
    jewels.TurnOn();
    await until(async () => (await read('rowOwn')).includes('就上榜'));
    jewels.TurnOff();
  }
  jewels.TurnOn();
  await tap('btnGift');
  await until(() => find('珠宝礼包'));
  ann.world.switches.shut = ['26'];
  ann.world.tick();
  await until(() => !jewels.isOpen);
  ann.world.switches.shut = [];
  ann.world.tick();
});
