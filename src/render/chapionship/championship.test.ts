/*
 * Tests the championship of a single server, from its messages to its windows, and the arithmetic
 * of its bets. Most tests log in with enter() and then either send hand-made messages, to control
 * their order, or let next() move the server's clock on by whole phases. A round takes three
 * phases, the second of which is for bets, so the counts given to next() depend on how many have
 * passed before. The last two tests need neither server nor windows: they check payOf, oddsOn and
 * shareOf with fixed numbers.
 */
import { expect, test } from 'vitest';
import { Image } from '#engine';
import { RedEm } from '#enmu/RedEm';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { owned } from '#logic/data/owned';
import { oddsOn, payOf } from '#logic/entity/championships';
import { TipReLinkNew } from '#logic/mng/TipReLinkNew';
import { CmnTable } from '#logic/tables/CmnTable';
import { SECOND } from '#utils/ms';
import { HOUR } from '#utils/seconds';
import type { Player } from '../../../server/feature';
import { countOf, give, take } from '../../../server/goods';
import { startFight } from '../../../server/player/fights';
import { alter } from '../../../tests/alter';
import { seeGains } from '../../../tests/gains';
import { play } from '../../../tests/play';
import { find, read, said, tap, until, wait } from '../../../tests/player';
import { RedDotBinder } from '../base/RedDotBinder';
import { LayGuanJunBets } from './LayGuanJunBets';
import { LayGuanJunTouZhu } from './LayGuanJunTouZhu';
import { ManagerCsChpionBarrage } from './ManagerCsChpionBarrage';
import { shareOf } from './MatchPage';
import { PanelChapionOpen } from './PanelChapionOpen';
import { PanelChapionReport } from './PanelChapionReport';
import { PanelChapionTop } from './PanelChapionTop';
import { PanelChapionTop3 } from './PanelChapionTop3';

/**
 * Item id of the coins for bets; the goods '7_100' in enter() give 100 of them.
 */
const COIN = 7;
const ROUNDS = 8;
const STAGE = 1012;

/** Skips to the next phase and lets all its fights take place. */
function next({ world }: Player, phases = 1) {
  for (let n = 0; n < phases; n++) {
    // The clock is moved ahead by the distance between the next phase and now, and the ticks then
    // let the server act on it.
    world.switches.ahead += world.features.nextPhase(world, 'championship')! - world.now;
    for (let i = 0; i < 10; i++) world.tick();
  }
}

/**
 * Common start: a player of level 60 with 100 coins, whose championship page is open.
 */
async function enter() {
  const player = await play({ level: 60, day: 8, goods: '7_100' });
  const { s_GJSMgr: page, s_GJS_Guess: guess, s_GJSField: field } = GlobalRef;
  page.TurnOn();
  await until(() => page.isOpen);
  return { player, page, guess, field };
}

test('the messages of a championship may arrive in any order, and name its bots by their ids', async () => {
  const { player, page } = await enter();
  const { now } = player.world;
  // Two real rows of the bot table, so that names can be looked up by id.
  const [first, second] = CmnTable.GetLBList('racebot_cp_utf8');
  page.TurnOff();
  player.send('16.48', { starttime: now - HOUR, topthree: [{ botid: second!.id }] });
  const versusInfo = { fightid: 1, winside: 2, attackBotId: first!.id, enemyBotId: second!.id };
  player.send('16.53', { noticetype: 1, versusInfo });
  // Match and phase arrive before 16.54 says that the championship is open. The client has to keep
  // them, or the page for bets would lack the bot's name below.
  player.send('16.49', { clperiod: 0, roundperiod: 1, nextroundperiodtime: now + 40 });
  player.send('16.54', { open: true, nextopentime: now });
  await tap('championshipOpens/btnGo');
  await tap('btnQuiz');
  expect(await read('guanjunsai1')).toContain(second!.name);
  await tap('guanjunsai1/btnClose');

  // A player who looks at his match when the championship ends still sees it.
  player.send('16.53', { noticetype: 0, versusInfo });
  // Index 0 is the player's own match, sent with noticetype 0; index 1 is the match for bets.
  await until(() => page.matchOf(0));
  await tap('btnMyRace');
  player.send('16.54', { open: false, nextopentime: now + HOUR });
  await until(() => !page.StateOn);
  expect(await read('guanjunsai1')).toContain(second!.name);
  await tap('guanjunsai1/btnClose');
  PanelChapionTop3.getMe().TurnOn();
  await until(() => PanelChapionTop3.getMe().isOpen);
  // This start time differs from the one sent at the beginning, so these are new champions. Their
  // announcement takes the place of the window that is open.
  player.send('16.48', { starttime: now, topthree: [{ botid: first!.id }] });
  await until(() => PanelChapionTop.getMe().isOpen);
  expect(PanelChapionTop3.getMe().isOpen).toBe(false);
  expect(await read('bestThreeWindow')).toContain(first!.name);
  PanelChapionTop.getMe().TurnOff();

  // Champions whom the player has looked up meanwhile aren't announced any more.
  player.send('16.54', { open: true, nextopentime: now });
  // The open bag holds the announcement back, which leaves time to look the champions up first.
  GlobalRef.s_Bag.TurnOn();
  await until(() => GlobalRef.s_Bag.isOpen && page.StateOn);
  player.send('16.48', { starttime: now + HOUR, topthree: [{ botid: second!.id }] });
  player.send('16.54', { open: false, nextopentime: now + HOUR });
  await until(() => !page.StateOn);
  PanelChapionTop3.getMe().TurnOn();
  await until(() => PanelChapionTop3.getMe().isOpen);
  PanelChapionTop3.getMe().TurnOff();
  GlobalRef.s_Bag.TurnOff();
  // Nothing is blocking the announcement any longer, so it would appear within this time if it
  // were still pending.
  wait(3 * SECOND);
  expect(PanelChapionTop.getMe().isOpen).toBe(false);
});

test('comments fly past once, as they were typed', async () => {
  const { player } = await enter();
  await tap('btnBarrage');
  await until(() => find('championshipComment/inputMsg'));
  // Characters with a meaning in markup: they must be shown literally, neither swallowed nor
  // turned into "<".
  ManagerCsChpionBarrage.getMe().uiView!.inputMsg.text = '>_< &lt;';
  await tap('championshipComment/btnEnter');
  const flying = () => read('championshipComments');
  await until(async () => (await flying()).includes('>_< &lt;'));

  // The next login repeats the latest comments, which the open page has shown already.
  player.connection!.socket.terminate();
  // First waits for the loss of the connection, since the second condition might otherwise be met
  // by the old one.
  await until(() => !player.connection);
  await until(() => player.connection && !TipReLinkNew.getMe().isOpen);
  wait(2 * SECOND);
  // An exact comparison, because a repeated comment would add its text a second time.
  expect(await flying()).toBe('>_< &lt;');
});

test('players on other pages are invited, all matches can be watched, and the best are crowned', async () => {
  const { player, page, field } = await enter();
  const question = PanelChapionOpen.getMe();
  page.TurnOff();
  // The invitation must wait for the end of a fight and for open windows.
  player.world.run(() => startFight(player, STAGE, { busy: 0 }));
  await until(() => GlobalRef.s_FightFieldMgr.combating, 500);
  // Leads to the bets of round 1 while the player is still in a fight.
  next(player, 2);
  await until(() => page.isBetting);
  GlobalRef.s_Bag.TurnOn();
  await until(() => GlobalRef.s_Bag.isOpen);
  // Gives the invitation time to appear wrongly; a check without waiting would prove nothing.
  wait(2 * SECOND);
  expect(question.isOpen).toBe(false);
  GlobalRef.s_Bag.TurnOff();
  // Ends the fight, whose result window has to be closed as well before the invitation may show.
  GlobalRef.s_FightFieldMgr.CheckPlayEnd();
  await tap('jiesuan2/btnClose');
  await until(() => question.isOpen);
  question.TurnOff();
  // Three phases are a whole round, so this reaches the bets of round 2. The invitation was
  // dismissed in round 1 and must not come back.
  next(player, 3);
  await until(() => page.moment().title.endsWith('第2轮') && page.isBetting);
  wait(2 * SECOND);
  expect(question.isOpen).toBe(false);

  question.TurnOn();
  await tap('championshipOpens/btnGo');
  await until(() => page.isOpen && !question.isOpen);

  // An open ranking follows the results, by which prizes go.
  await tap('btnRank');
  await until(() => GlobalRef.s_GJS_Rank.isOpen);
  // One phase further the fights of round 2 are over, and the open ranking has to change without
  // being opened again.
  next(player);
  await until(async () => (await read('rankingWindow/listRank')).includes('20分'));
  GlobalRef.s_GJS_Rank.TurnOff();
  // 2 means that there is no winner yet.
  await until(() => page.matchOf(0)?.winside !== 2);
  await tap('guanjunsai/btnRecord');
  await until(() => PanelChapionReport.getMe().isOpen);
  expect(await read('reportWindow')).toContain('海选 第1轮');
  await tap('reportWindow/play');
  await until(() => field.combating && field.isReplay, 500);
  field.CheckPlayEnd();
  await until(() => page.isOpen && !field.isOpen);

  // 2 + 3 + 1 = 6 phases have passed. 3 * 6 + 1 = 19 more make 25, one beyond the 3 * 8 = 24 of
  // all rounds, so the champions are announced.
  next(player, 3 * (ROUNDS - 2) + 1);
  await until(() => PanelChapionTop.getMe().isOpen);
  // The pattern accepts 400 to 490 points in steps of ten, since the exact result depends on the
  // fights.
  expect(await read('bestThreeWindow')).toMatch(/4\d0分/);
  await tap('bestThreeWindow/btnWorship');
  await until(() => page.mobaiInfo?.selfmobaiInfo === 7);
  await seeGains();
  PanelChapionTop.getMe().TurnOff();

  await tap('btnTop');
  await until(() => find('chapionship3/box7'));
  const bracket = GlobalRef.s_GJS_T32;
  // The box exists before its match has arrived, so its data is awaited too.
  await until(() => bracket.uiView!.box7.dataSource);
  expect(await read('chapionship3/box1')).not.toContain('虚位以待');
  await tap('btnClose');
  await tap('btnRank');
  await until(() => find('rankingWindow'));
  expect(await read('rankingWindow/rowOwn')).toMatch(/\d+分/);

  // The second championship runs while the device sleeps until the evening.
  next(player, 2);
  await until(() => page.StateOn);
  const { world } = player;
  // Keeps the former function, which the replacement calls; calling Date.now in there would never
  // end.
  const { now } = Date;
  // HOUR is in seconds in this file, hence the factor 1000.
  Date.now = () => now() + 10 * HOUR * 1000;
  world.switches.quiet = false;
  world.tick();
  world.switches.quiet = true;
  await until(() => !page.StateOn);

  // Each new day calls for worship again, also for players who are online.
  const calls = new Image();
  // An image bound to the red dot shows by its visibility whether the dot is lit, without a page
  // being open.
  RedDotBinder.DBind(calls, RedEm.RedEm_GJSWorp);
  PanelChapionTop3.getMe().TurnOn();
  // Looking at the top three clears the reminder, so that its return can be seen below.
  await until(() => PanelChapionTop3.getMe().isOpen && !calls.visible);
  // Taken from the clock that already runs 10 hours ahead, so the two shifts add up.
  const { now: evening } = Date;
  // The server's times are in seconds; multiplied by SECOND they give the ms until its next day
  // begins.
  const left = (world.tomorrow - world.now) * SECOND;
  Date.now = () => evening() + left;
  world.tick();
  await until(() => calls.visible);
});

/** As from servers that send side 0 as the winner of matches to come. */
function leftWinsAtFirst<Fight extends { winside?: number; roundnum?: number }>(fight: Fight) {
  // Without rounds the match hasn't been fought, so its winner is overwritten with 0, the left
  // side. The client must not take that for a result. Matches with rounds keep their winner.
  return fight.roundnum ? fight : { ...fight, winside: 0 };
}

/** The day's second championship begins when the first has ended. */
test('bets are taken once for each match, and pay when the fights are over', async () => {
  // Both the notice of a match and the list of bets carry a fight, so both are changed.
  alter({
    '16.53': ({ versusInfo, ...rest }) => ({ ...rest, versusInfo: leftWinsAtFirst(versusInfo!) }),
    '16.57': ({ betinfos, ...rest }) => ({
      ...rest,
      betinfos: betinfos!.map((bet) => ({ ...bet, fightinfo: leftWinsAtFirst(bet!.fightinfo!) })),
    }),
  });
  const { player, page, guess } = await enter();
  next(player, 2);
  await until(() => guess.canAct);
  expect(await read('guanjunsai/RoundGrade')).toBe('海选 第1轮');
  await tap('btnQuiz');
  await tap('btnFree');
  // btnFree adds 5 coins to the 100 and can't be used again.
  await until(() => countOf(player, COIN) === 105 && guess.uiView!.btnFree.disabled);
  // It may be his own match, in which he can't bet against himself.
  const side = page.matchOf(1)!.sides[0].isMe ? 0 : 1;
  const button = side ? 'btnQuizRight' : 'btnQuizLeft';
  // Takes all coins away to see the refusal. They are given back afterwards, so the sums below
  // start from 105 again.
  player.world.run(() => take(player, [[COIN, 105]], 0));
  await until(() => owned(COIN) === 0);
  await tap(button);
  await until(() => said().includes('竞技积分不够'));
  player.world.run(() => give(player, [[COIN, 105]]));
  await until(() => owned(COIN) === 105);
  await tap(button);
  await until(() => find('championshipStake'));
  // A stake of 0 can't be placed. Ten taps on the button then raise it to 10.
  expect(LayGuanJunTouZhu.getMe().uiView!.btnDone.disabled).toBe(true);
  for (let n = 0; n < 10; n++) await tap('championshipStake/btnAdd');
  const pays = Number(await read('championshipStake/labGetNum'));
  expect(pays).toBeGreaterThan(10);
  await tap('championshipStake/btnDone');
  await until(() => guess.uiView![button].label === '已支持');
  // 105 - 10 = 95, and a second bet on this match is impossible.
  expect([countOf(player, COIN), guess.canAct]).toEqual([95, false]);
  expect(guess.uiView!.btnLook.disabled).toBe(true);
  await tap('guanjunsai1/btnRecord');
  await until(() => LayGuanJunBets.getMe().isOpen);
  expect(await read('championshipBets')).toContain('已投 10');
  LayGuanJunBets.getMe().TurnOff();

  next(player);
  // Waits for the winner and for the button to watch, which was disabled before the fights.
  const decided = () => page.matchOf(1)?.winside !== 2 && guess.uiView!.btnLook.disabled === false;
  await until(decided);
  const isRight = page.matchOf(1)!.winside === side;
  // The stake was taken when betting, and the amount shown in the dialog is paid in full: a won
  // bet gives 95 + pays, a lost one leaves 95.
  expect(countOf(player, COIN)).toBe(95 + (isRight ? pays : 0));
  await tap('guanjunsai1/btnRecord');
  await until(() => LayGuanJunBets.getMe().isOpen);
  expect(await read('championshipBets')).toContain(isRight ? `猜中 +${pays}` : '没猜中 -10');

  // An open stake dialog must not bet on the next match.
  LayGuanJunBets.getMe().TurnOff();
  // From the fights of round 1, two phases lead to the bets of round 2; the next one ends them
  // while the dialog is open.
  next(player, 2);
  await until(() => guess.canAct && !guess.uiView!.btnQuizLeft.disabled);
  await tap('btnQuizLeft');
  await until(() => LayGuanJunTouZhu.getMe().isOpen);
  next(player);
  await until(() => !LayGuanJunTouZhu.getMe().isOpen);

  // Old bets keep their match after a new championship has begun.
  next(player, 3 * ROUNDS);
  await until(() => guess.canAct);
  // The announcement of the champions has opened in the meantime and is closed before going on.
  PanelChapionTop.getMe().TurnOff();
  await tap('guanjunsai1/btnRecord');
  await until(() => LayGuanJunBets.getMe().isOpen);
  // Same result as before: the bet must not be matched with a fight of the new championship.
  expect(await read('championshipBets')).toContain(isRight ? `猜中 +${pays}` : '没猜中 -10');
});

test('a won bet pays little for the stronger side, much for the weaker one, and always something', () => {
  // Payment for a bet on a side with `power` against `foe`. With 18,000 as the base, equal powers
  // pay 180 for a stake of 100.
  const pays = (power: number, foe: number, stake = 100) =>
    payOf(stake, oddsOn(power, foe, 18_000));
  // A lead of 11 to 10 lowers the payment to 136, the reverse raises it to 265.
  expect([pays(9, 9), pays(11, 10), pays(10, 11)]).toEqual([180, 136, 265]);
  // The strong favourite still pays 101 for 100, and 2 for a stake of 1, so winning never just
  // returns the stake. The outsider gets 500, and a stake of 0 pays 0.
  expect([pays(15, 10), pays(10, 15), pays(15, 10, 1), pays(9, 9, 0)]).toEqual([101, 500, 2, 0]);
  // The stronger of two heroes nearly always wins.
  expect(payOf(100, oddsOn(11, 10, 18_000, 2))).toBe(101);
});

test('the bar shows a share for both sides, even without bets', () => {
  const widths = [
    [0, 0],
    [0, 5],
    [5, 0],
    [30, 10],
  ].map((pots) => shareOf(200, pots as [number, number]));
  // Width of the left side out of 200. Without bets both get half. 30 to 10 gives 200 * 30 / 40 =
  // 150. A side without bets keeps 20, so the left one ranges from 20 to 180 in these cases.
  expect(widths).toEqual([100, 20, 180, 150]);
});
