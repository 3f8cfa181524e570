/*
 * Plays the cross-server championship through its windows, against the server code of this
 * repository. play() logs a player in, next() moves the server's clock from phase to phase, and
 * until() waits for the client to catch up. The first test is one long story: coins, bets and
 * rounds carry over from step to step, so a step that is inserted or removed shifts the numbers
 * after it. The second test sends a single notice to a player of low level and checks what the
 * client requests.
 */
import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { owned } from '#logic/data/owned';
import type { Player } from '../../../../server/feature';
import { countOf, give } from '../../../../server/goods';
import { alter } from '../../../../tests/alter';
import { seeGains } from '../../../../tests/gains';
import { onRequest } from '../../../../tests/intercept';
import { play } from '../../../../tests/play';
import { find, read, said, tap, until } from '../../../../tests/player';
import { LayKFGuanJunDuiZhen } from './LayKFGuanJunDuiZhen';
import { ManagerCsChapionTop } from './ManagerCsChapionTop';
import { MgrKFGuanjunGuess } from './MgrKFGuanjunGuess';
import { PanelCsChapionOpen } from './PanelCsChapionOpen';

/**
 * Item id of the coins that are staked; the goods '14_100' give the player 100 of them.
 */
const COIN = 14;
const ROUNDS = 9;

/** Skips to the next phase and lets all its fights take place. */
function next({ world }: Player, phases = 1) {
  for (let n = 0; n < phases; n++) {
    // nextPhase gives the time of the next phase, so the clock is moved ahead by its distance from
    // now. The ticks after it let the server work through what is due.
    world.switches.ahead += world.features.nextPhase(world, 'crossChampionship')! - world.now;
    for (let i = 0; i < 15; i++) world.tick();
  }
}

/** Servers may send -1 for 2, which both mean none. */
const orNone = (side?: number) => (side === 2 ? -1 : (side ?? 0));

test('from the first bet to the best three of all cities', async () => {
  // Rewrites the message on its way to the client, to cover the other notation: 2 becomes -1, a
  // missing side 0, and 1 stays.
  alter({
    '31.100': ({ myside, winside, ...bets }) => ({
      ...bets,
      myside: orNone(myside),
      winside: orNone(winside),
    }),
  });
  const player = await play({ level: 60, day: 8, goods: '14_100' });
  const { s_KF_Chapion: page, s_KF_ChapionField: field } = GlobalRef;
  page.TurnOn();
  await until(() => page.isOpen);
  await tap('btnDazen');
  // No championship has ended yet, so showBest gives a message instead of opening the window.
  await until(() => said().includes('还没有冠军'));
  page.TurnOff();

  // The second phase is the one for bets, and the page is closed, so the invitation appears.
  next(player, 2);
  await until(() => PanelCsChapionOpen.getMe().isOpen);
  await tap('championshipOpens/btnGo');
  await until(() => page.isOpen && page.isBetting);
  expect(await read('kuafuguanjunsai/RoundGrade')).toBe('海选 第1轮');
  await tap('btnQuiz');
  const guess = MgrKFGuanjunGuess.getMe();
  await until(() => guess.isOpen);
  // The 100 from the start and 5 more, received by the time the page for bets is open.
  expect(countOf(player, COIN)).toBe(105);
  // It may be her own match, in which she can't bet against herself.
  const isRight = guess.match()!.sides[1]!.isMe;
  await tap(isRight ? 'btnQuizRight' : 'btnQuizLeft');
  // Ten taps raise the stake to 10, which leaves 105 - 10 = 95.
  for (let n = 0; n < 10; n++) await tap('championshipStake/btnAdd');
  const won = await read('championshipStake/labGetNum');
  await tap('championshipStake/btnDone');
  await until(() => guess.hasBetIn(1, 1));
  expect([countOf(player, COIN), guess.uiView!.btnQuizLeft.disabled]).toEqual([95, true]);

  next(player);
  await until(() => guess.uiView!.btnLook.disabled === false);
  // 0 if the bet was lost. Either result is possible, so the expected text depends on it.
  const pays = countOf(player, COIN) - 95;
  await tap('guanjunsai1/btnRecord');
  await until(() => find('championshipBets/btnLook'));
  expect(await read('championshipBets')).toContain(pays ? `猜中 +${won}` : '没猜中 -10');
  await tap('championshipBets/btnLook');
  await until(() => field.combating && field.isOpen, 500);
  field.CheckPlayEnd();
  // Leaving the replay leads back to the page, which FLayKFGuanjun has set as m_Lay2Open.
  await until(() => page.isOpen && !field.isOpen);

  // The page with her own match moves on to the next round, where betting is possible again.
  const own = LayKFGuanJunDuiZhen.getMe();
  guess.TurnOff();
  await tap('btnMyRace');
  await until(() => own.isOpen);
  expect(await read('guanjunsai1')).toContain('海选 第1轮');
  // A round has three phases, so two more lead from the fights of round 1 to the bets of round 2.
  next(player, 2);
  await until(() => own.uiView!.RoundGrade.text === '海选 第2轮');
  expect(page.uiView!.imgTipQuiz.visible).toBe(true);
  own.TurnOff();

  // Five phases have passed. 3 * 8 - 1 = 23 more make 28, one beyond the 3 * 9 = 27 of all rounds,
  // which ends the championship.
  next(player, 3 * (ROUNDS - 1) - 1);
  await until(() => !page.KfRaceOpen);
  // How bets have ended can still be read.
  await tap('btnQuiz');
  await tap('guanjunsai1/btnRecord');
  await until(() => find('championshipBets/btnLook'));
  expect(await read('championshipBets')).toContain(pays ? `猜中 +${won}` : '没猜中 -10');
  await tap('championshipBets/btnClose');
  guess.TurnOff();
  await tap('btnTop');
  await until(
    () => find('kuafuguanjunsai5/box7/name') && find('kuafuguanjunsai5/boxPairs')!.visible,
  );
  expect(await read('kuafuguanjunsai5/box1')).not.toContain('虚位以待');
  await tap('kuafuguanjunsai5/btnClose');
  await tap('btnDazen');
  await until(() => ManagerCsChapionTop.getMe().isOpen);
  await tap('bestThreeWindow/btnWorship');
  await seeGains();
  // 95 after the bet, plus what it paid, plus 9 gained since then.
  expect(countOf(player, COIN)).toBe(104 + pays);
});

test('whoever has not unlocked it is neither invited nor refused when it begins', async () => {
  const ann = await play({ level: 3 });
  const asked: string[] = [];
  // Notes each request and then lets it be answered as usual.
  onRequest((_player, { code }, answer) => {
    asked.push(code);
    answer();
  });
  // The coin is sent after the notice, so once the client owns it, the notice has arrived too.
  ann.world.run(() => {
    ann.send('31.117', { _info: { itemid: 2 } });
    give(ann, [[COIN, 1]]);
  });
  await until(() => owned(COIN));
  // A request of the test's own marks the end: anything the notice had triggered would have been
  // noted before it.
  GlobalRef.send2svr('8.1');
  await until(() => asked.includes('8.1'));
  // Other features may ask for something at any time.
  expect(asked.filter((code) => code.startsWith('31.'))).toEqual([]);
  expect(PanelCsChapionOpen.getMe().isOpen).toBe(false);
});
