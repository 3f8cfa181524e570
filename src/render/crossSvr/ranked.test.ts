/*
 * Plays the ranked season as a player would, by tapping through the pages, with the server's state
 * within direct reach. A test opens the page, changes the server's record or moves its clock,
 * waits until the page has caught up, and then compares both sides. The waiting matters because
 * the page learns of changes through messages only. The last test needs no player: it checks how
 * the menu of contests arranges its rows.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { click } from '#engine';
import { RankedAsk } from '#enmu/RankedAsk';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { gradeOf } from '#logic/entity/ranked';
import { CmnTable } from '#logic/tables/CmnTable';
import type { Player } from '../../../server/feature';
import { ranked } from '../../../server/features/ranked/rivals';
import { itemsIn } from '../../../server/goods';
import { letterBox } from '../../../server/player/mail';
import { seeGains } from '../../../tests/gains';
import { play } from '../../../tests/play';
import {
  find,
  placeOf,
  read,
  tap,
  tapAfter,
  tapAt,
  textsOn,
  until,
  wait,
} from '../../../tests/player';
import { LayCFFRet } from './LayCFFRet';
import { LayChaoFanMatch } from './LayChaoFanMatch';
import { linesOf } from './MgrBattleSvr';

/**
 * An open page isn't enough to begin with: the summary arrives later, and the tests read grade,
 * season and remaining matches from it.
 */
async function enter() {
  const heroes = '100105,100504,100605,101105';
  const player = await play({ level: 60, day: 8, heroes });
  const { s_KingRoad: page, s_KingRoadField: field } = GlobalRef;
  page.TurnOn();
  await until(() => page.isOpen && page.sumInfo);
  return { player, page, field };
}

/**
 * Runs inside the world, after which the tests wait for the page to show the new values. Writing
 * to `ranked(player)` directly leaves the page uninformed, which one test makes use of.
 */
const change = (player: Player, more: Partial<ReturnType<typeof ranked>>) =>
  player.world.run(() => Object.assign(ranked(player), more));

function beginNextSeason({ world }: Player) {
  // Adds the time that is missing until the next phase, so the clock stands exactly at its
  // beginning. The tick then lets the world act on it.
  world.switches.ahead += world.features.nextPhase(world, 'ranked')! - world.now;
  world.tick();
}

async function fightOne() {
  const { s_KingRoadField: field } = GlobalRef;
  await tap('chaofanduanwei/btnFindTarget');
  await until(() => LayChaoFanMatch.getMe().isOpen);
  // The same button is tapped twice: first to search, then, once the opponent is visible, to start
  // the match.
  await tap('chaofanduanwei5/btnFindTarget');
  await until(() => find('boxTargetInfo')?.visible);
  await tap('chaofanduanwei5/btnFindTarget');
  await until(() => field.combating && field.isOpen, 500);
  // Ends the playback early, since the tests care about the result and not the fight itself.
  field.CheckPlayEnd();
  await until(() => LayCFFRet.getMe().isOpen);
}

test('a refused search can be repeated', async () => {
  const { player } = await enter();
  await tap('chaofanduanwei/btnFindTarget');
  await until(() => LayChaoFanMatch.getMe().isOpen);
  const { btnFindTarget: button } = LayChaoFanMatch.getMe().uiView!;
  // No matches are left today, but the page hasn't been informed.
  ranked(player).tried.used = 3;
  // The button is disabled right away, before the server has answered, and must come back after
  // the refusal.
  click(button);
  expect(button.disabled).toBe(true);
  await until(() => !button.disabled);
});

test('the search for an opponent is always shown, and impatient taps start no match', async () => {
  const { page } = await enter();
  await tap('chaofanduanwei/btnFindTarget');
  // Taken once and reused, because the later taps are meant to hit the same spot while the button
  // there changes its meaning.
  const at = await placeOf('chaofanduanwei5/btnFindTarget');
  tapAt(at);
  const { boxFoe, labFinding, btnFindTarget } = LayChaoFanMatch.getMe().uiView!;
  await until(() => boxFoe.children.length);
  // The search must still be on display after this time, even if the opponent is known sooner.
  wait(600);
  expect([labFinding.text, btnFindTarget.disabled]).toEqual(['正在找对手', true]);
  await until(() => btnFindTarget.label === '开战');
  // Replaced so that the taps below can be counted without a match really starting. It is restored
  // even if the test fails.
  const ask = vi.spyOn(page, 'ask').mockReturnValue();
  onTestFinished(() => ask.mockRestore());
  // So shortly after the label has changed, a tap was probably meant for the old one and must not
  // start the match. The one after 1200 has to work.
  tapAfter(100, at);
  expect(ask).not.toHaveBeenCalled();
  tapAfter(1200, at);
  expect(ask).toHaveBeenCalledWith(RankedAsk.UI_BATTLE);
});

test('a match counts when it is fought, and can be watched again', async () => {
  const { player, page, field } = await enter();
  await fightOne();
  // The opponent is used up together with the match: `foe` is back at 0. Of three free matches two
  // are left.
  expect(ranked(player)).toMatchObject({ matches: 1, foe: 0 });
  expect(page.LeftFTime).toBe(2);
  await tap('rankedResult/btnDone');
  await until(() => page.isOpen);

  await tap('btnChlgRcd');
  await tap('reportWindow/play');
  await until(() => field.combating && field.isOpen, 500);
  field.CheckPlayEnd();
  await until(() => page.isOpen && !field.isOpen);
  // Still 1, as watching a recorded match again must not count as another one.
  expect(ranked(player).matches).toBe(1);
});

test('without free matches one more is bought, up to the last', async () => {
  const { player, page } = await enter();
  // The three free matches are used and none is bought, so 3 + 0 - 3 = 0 are left. Buying one
  // makes it 1.
  change(player, { tried: { used: 3, bought: 0, since: 0 } });
  await until(() => !page.LeftFTime);
  await tap('chaofanduanwei/btnBuyChlgT');
  expect(await read('tongyongquerenkuang1')).toContain('30元宝');
  await tap('tongyongquerenkuang1/btnConfirm');
  await until(() => page.LeftFTime === 1);
  // Three free and three bought matches, all six used. At this point there are no more for sale
  // either, so the offer is refused.
  change(player, { tried: { used: 6, bought: 3, since: 0 } });
  await until(() => !page.LeftFTime);
  expect(page.ChkBuyFTime(false)).toBe(false);
});

test('the first time with a new lantern is paid for once in a season', async () => {
  const { player, page } = await enter();
  change(player, { grade: 6, best: 6, points: 520 });
  await until(() => page.levTpl?.id === 6);
  await tap('btnGetLevRwd');
  await seeGains();
  expect(ranked(player).claimed).toBe(4);
  // With grade 6 as the best, the next reward isn't within reach, so the button has to be off
  // again.
  expect(page.uiView!.btnGetLevRwd.disabled).toBe(true);
  // After a season without a match, too, but only for the lower grade with which the next begins.
  beginNextSeason(player);
  await until(() => !page.uiView!.btnGetLevRwd.disabled);
  expect(ranked(player)).toMatchObject({ grade: 4, best: 4, bestBefore: 6 });
});

test('a season ends with a letter, and all begin a little lower', async () => {
  const { player, page } = await enter();
  // The best grade lies above the current one on purpose: the season's reward goes by grade 6, the
  // first-time rewards by grade 7.
  change(player, { grade: 6, best: 7, points: 520, matches: 9 });
  // An opponent was found, but not fought.
  const search = LayChaoFanMatch.getMe();
  await tap('chaofanduanwei/btnFindTarget');
  await tap('chaofanduanwei5/btnFindTarget');
  await until(() => find('boxTargetInfo')?.visible);
  search.TurnOff();
  const season = page.curSeason;
  beginNextSeason(player);
  await until(() => page.curSeason === season + 1 && page.levTpl?.id === 4);
  expect(ranked(player)).toMatchObject({ matches: 0, points: 300, bestBefore: 7 });
  // Opened again in the new season, the page must offer a search and not the opponent found
  // before.
  search.TurnOn();
  expect(search.uiView!.btnFindTarget.label).toBe('匹配对手');
  search.TurnOff();
  // The mail also contains unclaimed grade rewards.
  const letter = letterBox(player).all.find(({ szTitle }) => szTitle === '排位赛赛季奖励')!;
  const grades = CmnTable.GetLBList('paiweisai_cp').filter(({ id }) => id <= 7);
  // The season's reward for grade 6 plus the first-time rewards of the grades up to 7, none of
  // which was claimed.
  const due = [gradeOf(6)!.seasonRwd, ...grades.map(({ levRwdStr }) => levRwdStr)].flatMap(itemsIn);
  // Only the totals are compared, so it makes no difference whether the letter combines equal
  // items.
  const sum = due.reduce((all, { itemcount }) => all + itemcount, 0);
  expect(letter.stItems.reduce((all, { dwItemNum }) => all + dwItemNum, 0)).toBe(sum);
  GlobalRef.s_MainMgr.TurnOn();
  await until(() => find('youjian') && textsOn(find('youjian')!).includes('排位赛赛季奖励'));
});

test('contests of the same type share a line of the menu', () => {
  const row = (funID: number, type: number, res: number) => ({ funID, type, res }) as never;
  // The cup comes before its partner but belongs on the right, so this covers both the swapped
  // sides and the position of the first. The raid has no partner and keeps an empty right side.
  const [ladder, cup, raid, god] = [row(1, 1, 1), row(2, 2, 2), row(3, 3, 1), row(4, 2, 1)];
  expect(linesOf([ladder, cup, raid, god])).toEqual([
    { whole: ladder },
    { left: god, right: cup },
    { left: raid, right: undefined },
  ]);
});
