/*
 * Plays the war god pages through their real windows against a server running in the same process.
 * A test taps like a player, waits with until for the answer to reach the page, and then compares
 * what is shown with the server's own state. Time passes by moving the world's clock from phase to
 * phase. The four tests cover the altar, the boss by day and evening, the change of his level, and
 * a whole season with a bet.
 */
import { expect, test } from 'vitest';
import { Resource } from '#enmu/item';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { Stage } from '#logic/entity/warGod';
import type { Player } from '../../../server/feature';
import { boss } from '../../../server/features/warGod/boss';
import { makeWarGod } from '../../../server/features/warGod/god';
import { countOf } from '../../../server/goods';
import { heroOf } from '../../../server/player/heroes';
import { powerOf } from '../../../server/player/lineUps';
import { comeBack, play } from '../../../tests/play';
import { find, read, said, tap, until } from '../../../tests/player';
import { LayJieSuan2 } from '../battle/LayJieSuan2';
import { UNDECIDED } from '../chapionship/matches';
import { LayCYBoss } from './LayCYBoss';
import { LayCYFail } from './LayCYFail';
import { LayCYFightAgainst } from './LayCYFightAgainst';
import { LayCYOpenBet } from './LayCYOpenBet';
import { LayCYVsInfo } from './LayCYVsInfo';

/**
 * The item by which rewards are counted here: 5 for each offering below, 2 for a fight against the
 * boss.
 */
const POINTS = 53;

/** Skips to the next phase. */
function next({ world }: Player, mode: string) {
  // Moves the clock by exactly what is missing. If it is 100 and the phase starts at 160, the
  // offset grows by 60. The tick then lets the server notice the new time.
  world.switches.ahead += world.features.nextPhase(world, mode)! - world.now;
  world.tick();
}

test('offerings strengthen the heroes of a job, each once until new ones are brought', async () => {
  const player = await play({ level: 60, day: 8 });
  const altar = GlobalRef.s_WSjisi;
  altar.TurnOn();
  await until(() => altar.isOpen);
  const [hero] = EntityCardMgr.getMe().Cards as [EntityCard];
  // The buttons are listed in the order of the job numbers, so a hero with job 0 selects btntanke.
  // The stone has to be his, or his power would not rise.
  await tap((['btntanke', 'btnzhanshi', 'btnfashi', 'btnfuzhu'] as const)[hero.Tpl.job]!);
  // The change that the red dot marks is free from the start.
  expect(altar.uiView![`dot${hero.Tpl.job as 0}`].visible).toBe(true);
  expect(await read('wushenjitan/htmlDesc')).toContain('免费  3 次');
  await tap('btnRefresh');
  // Nothing has been offered yet, so even a free redraw asks first.
  expect(await read('tishi5/htmlDesc')).toContain('换一批也是这些');
  await tap('btnConfirm');
  await until(async () => (await read('wushenjitan/htmlDesc')).includes('免费  2 次'));
  // Taken before the offering, so that the rise can be told from it.
  const before = hero.Cp;
  // Ingots are only spent after a question, which can be switched off up to this price.
  await tap('蟠桃');
  expect(await read('tishi5/labTips')).toBe('15元宝以内不再提示');
  // Ticks the box that stops further questions, which is why the later offerings below need no
  // btnConfirm.
  await tap('boxTips');
  await tap('btnConfirm');
  await until(() => countOf(player, POINTS) === 5);
  await until(() => hero.Cp > before);
  // One offering brings 3 of the 10 steps to the next level.
  expect(await read('wushenjitan/labProg')).toBe('3/10');
  // The client computes the power by itself, and it has to agree with the server's result.
  expect(Math.round(hero.Cp)).toBe(powerOf(player, heroOf(player, hero.OId)!));

  // The same offering again: it is marked as sold, so it is sent without a question and refused
  // with this message.
  await tap('蟠桃');
  await until(() => said().includes('这样献过了，看看别的'));
  // One of the three free redraws is already used, so these two use up the rest and btnRefresh2
  // appears for the steps that follow. No question comes, since each set has had an offering.
  for (const points of [10, 15]) {
    await tap('btnRefresh');
    // Without this wait the tap could still hit the old set, in which the offering is sold.
    await until(() => altar.uiView!.listWorship.array.every((ware) => ware!.state === 'open'));
    await tap('蟠桃');
    await until(() => countOf(player, POINTS) === points);
  }
  const ingots = countOf(player, Resource.INGOTS);
  await tap('btnRefresh2');
  await tap('btnCancel');
  // Cancelling must cost nothing, and it must not switch the question off either, as the next tap
  // has to bring it again.
  expect(countOf(player, Resource.INGOTS)).toBe(ingots);
  await tap('btnRefresh2');
  await tap('btnConfirm');
  await until(() => countOf(player, Resource.INGOTS) === ingots - 20);
});

test('his boss takes on everybody by day, and the war god in the evening', async () => {
  const player = await play({ level: 60, day: 8 });
  const { s_BossField: field } = GlobalRef;
  const page = LayCYBoss.getMe();
  page.TurnOn();
  await until(() => page.isOpen);
  await tap('btnChlg');
  await until(() => field.combating && field.isOpen, 500);
  field.CheckPlayEnd();
  // The fight may end either way. Both results give the 2 points, but each has its own window and
  // its own button back.
  await until(() => LayCYFail.getMe().isOpen || LayJieSuan2.getMe().isOpen);
  expect(countOf(player, POINTS)).toBe(2);
  await tap(LayCYFail.getMe().isOpen ? 'btnBack2Sys' : 'btnDone');
  await until(() => page.isOpen && !field.isOpen);
  await tap('btnRec');
  await until(() => find('reportWindow/play'));
  await tap('reportWindow/btnClose');

  // The new champion is known when the evening has begun.
  next(player, 'warGodBoss');
  // The evening must have begun before a war god is named; his button changes its label after
  // that.
  await until(() => page.uiView!.labState.text === '武神正在和他真打');
  player.world.run(() => makeWarGod(player));
  await until(() => page.uiView!.btnChlg.label === '真打');
  await tap('btnChlg');
  await until(() => field.combating && field.isOpen, 500);
  // He has had his real fight, so the button no longer offers it.
  expect(page.uiView!.btnChlg.label).not.toBe('真打');
});

test('his boss sinks to where the war god can beat him', async () => {
  const player = await play({ level: 60, day: 8 });
  makeWarGod(player);
  // Starts from a level high enough that a single evening can't reach the lowest.
  player.world.run(() => Object.assign(boss(player.world), { level: 9 }));
  const evening = () => {
    // Three phases make one full round, so each call passes exactly one evening. The names only
    // count the steps; nextPhase decides what comes.
    for (const _phase of ['challenge', 'hunt', 'trials']) next(player, 'warGodBoss');
  };
  evening();
  // The boss loses one level in an evening without a victory over him: from 9 to 8.
  expect(boss(player.world).level).toBe(8);
  player.world.run(() => Object.assign(boss(player.world), { level: 1 }));
  evening();
  // Level 1 is the lowest, and another evening leaves it as it is.
  expect(boss(player.world).level).toBe(1);
});

test('a season from its selection to the war god', async () => {
  // The server becomes too old for the first group during the season.
  const player = await play({ level: 60, day: 24, goods: '14_100' });
  const { s_KF_GodFight: page, s_KF_City: mountain } = GlobalRef;
  // Goes on by phases and runs 40 ticks after each, so that the server can work through what the
  // phase has started.
  const step = (times = 1) => {
    for (let n = 0; n < times; n++) {
      next(player, 'warGodSeason');
      for (let i = 0; i < 40; i++) player.world.tick();
    }
  };
  step(2);
  await until(() => page.period === 3);
  expect(GlobalRef.s_KF_BField.Lay2OpenOnEnd).toBe(page);
  mountain.TurnOn();
  await until(() => mountain.isOpen);
  page.TurnOn();
  await until(() => page.isOpen);
  expect(await read('wushentanzhu/labjieduan')).toBe('新锐组-海选');
  await tap('btnDazen');
  await until(() => find('warGodMatches/play'));
  await tap('warGodMatches/btnClose');
  step(6);
  await until(() => page.period === 4);
  // The mountain has been open since the previous stage, so this shows that its label follows the
  // season without reopening.
  expect(mountain.uiView!.labDoing.text).toBe('备战');
  await tap('btnRecord');
  await until(() => find('reportWindow/play'));
  await tap('reportWindow/btnClose');
  page.TurnOff();
  mountain.TurnOff();

  step();
  await until(() => LayCYOpenBet.getMe().isOpen);
  expect(await read('championshipOpens/labTitle')).toBe('武神坛');
  await tap('championshipOpens/btnGo');
  await until(() => page.isOpen && page.isBetting);
  // The invitation isn't repeated at the next login.
  await comeBack();
  expect(LayCYOpenBet.getMe().isOpen).toBe(false);
  page.TurnOn();
  await until(() => page.isOpen && page.isBetting);
  await tap('btnDazen');
  await tap('warGodMatches/play:1');
  await until(() => LayCYVsInfo.getMe().isOpen);
  // It may be his own match, in which he can't bet against himself.
  const side = LayCYVsInfo.getMe().match()!.sides[1]!.isMe ? 1 : 0;
  await tap(side ? 'btnQuizRight' : 'btnQuizLeft');
  for (let n = 0; n < 10; n++) await tap('championshipStake/btnAdd');
  // The promised gain is read before confirming, for the comparison once the match is decided.
  const pays = Number(await read('championshipStake/labGetNum'));
  await tap('championshipStake/btnDone');
  // Ten presses stake 10, which are taken at once: 100 becomes 90.
  await until(() => countOf(player, 14) === 90);
  step();
  await until(() => LayCYVsInfo.getMe().match()!.winside !== UNDECIDED);
  // Who wins isn't fixed. A right guess adds the promised gain to the 90, a wrong one returns
  // nothing.
  expect(countOf(player, 14)).toBe(LayCYVsInfo.getMe().match()!.winside === side ? 90 + pays : 90);
  LayCYVsInfo.getMe().TurnOff();

  step(8);
  await until(() => page.period === Stage.FINAL);
  await tap('btnDazen');
  await until(() => find('warGodMatches/play'));
  // The list opens at the tab of the current stage, and the final has the fifth, index 4.
  expect(LayCYFightAgainst.getMe().uiView!.tabType.selectedIndex).toBe(4);
  await tap('warGodMatches/btnClose');

  step(4);
  // The season has come round to its first period.
  await until(() => page.period === 1);
  // Until the next selection, the final and all bets can still be seen.
  await tap('btnDazen');
  await tap('warGodMatches/play');
  await tap('guanjunsai1/btnRecord');
  await until(() => find('championshipBets/listRecord'));
  // Either outcome of the bet is fine, as long as it is listed.
  expect(await read('championshipBets')).toMatch(/猜中 \+|没猜中/);
  await tap('championshipBets/btnClose');
  LayCYVsInfo.getMe().TurnOff();
  await tap('warGodMatches/btnClose');
  await tap('btnTop');
  await until(() => find('wushendian/labCon'));
  expect(await read('wushendian')).toContain('第2届');
  // No place of the ranking may still be marked as vacant.
  expect(await read('wushendian/ListRank')).not.toContain('虚位以待');
});
