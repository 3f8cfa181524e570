/*
 * Plays through the companions' features with the real windows against the game's server code.
 * Each test creates a player, often writes the needed state straight into the server's data, and
 * calls `comeBack` before looking at the windows. It then taps controls by name or text and waits
 * with `until`, because answers arrive later. Results are checked on both sides: stocks and
 * experience in the server's data, visibility and texts in the client. The tests share a clock, so
 * the time at which one ends matters to the next.
 */
import { expect, test } from 'vitest';
import { classOf } from '#classes';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { EntityLeadroleMgr } from '#logic/entity/EntityLeadroleMgr';
import { Deed, timesDone } from '../../../server/deeds';
import { companion } from '../../../server/features/companion';
import { countOf } from '../../../server/goods';
import { lords } from '../../../server/player/lords';
import { letterBox } from '../../../server/player/mail';
import { alter } from '../../../tests/alter';
import { comeBack, gift, play } from '../../../tests/play';
import { find, read, said, tap, until } from '../../../tests/player';
import { GameAction } from '../managers/GameAction';

const VISIT = 245;
const BEASTS = 246;
/**
 * Ids for `countOf`. The 61 is the same as `STAMINA_RESOURCE` in `MgrLordLv.ts`.
 */
const [INGOTS, STAMINA, ROSE, PEARL] = [2, 61, 206191, 206192];
const TEAM = '100105,100205,100305,100505';

test('a player frees the three companions, drinks tea with them and gives presents', async () => {
  const ann = await play({ level: 60, day: 5, heroes: TEAM });
  const own = () => companion(ann);
  // The page of the beasts is still locked for this player, so a message must appear.
  GameAction.doAction(BEASTS);
  expect(said()).toContain('功能暂未开启');
  GameAction.doAction(VISIT);
  await tap('meirenboss/btnDone');
  await tap('btnAuto');
  await tap('btnSave');
  await until(() => GlobalRef.s_BeautyField.isOpen);
  GlobalRef.s_BeautyField.CheckPlayEnd();
  await until(() => GlobalRef.m_LordLev.HasPass);
  // The fight sets these three values to 1 on the server.
  expect(own()).toMatchObject({ level: 1, grade: 1, donatelvl: 1 });
  await comeBack();

  GameAction.doAction(VISIT);
  const cups = countOf(ann, STAMINA);
  await tap('btnUpgrade');
  await until(() => find('btnHurry')?.visible);
  // A cup costs 10 stamina and starts the wait, which is why `btnHurry` has appeared.
  expect(countOf(ann, STAMINA)).toBe(cups - 10);
  const money = countOf(ann, INGOTS);
  await tap('btnHurry');
  await tap('确定');
  await until(() => !find('btnHurry')?.visible);
  // Skipping this wait costs 20 ingots, taken only after the confirmation.
  expect(countOf(ann, INGOTS)).toBe(money - 20);

  const roses = countOf(ann, ROSE);
  const before = own().donateexp;
  await tap('红玫瑰');
  await tap('btnUpgrade');
  // One rose adds 10 experience and uses up one item.
  await until(() => own().donateexp === before + 10);
  expect(countOf(ann, ROSE)).toBe(roses - 1);
});

test('a companion returns from a trip with rewards, and favourite presents raise her affection', async () => {
  const bob = await play({ level: 60, day: 5 });
  // Writes the state after the fight directly, so this test needn't play it.
  Object.assign(companion(bob), { bpassfight: true, level: 1, grade: 1, donatelvl: 1 });
  // The fourth lord has no companion.
  for (const place of [0, 3]) lords(bob).all[place]!.task = 15;
  await gift(bob, { goods: `${ROSE}_2|${PEARL}_2` });
  await comeBack();
  GameAction.doAction(VISIT);
  await tap('春兰');
  await tap('imgLeft');
  await tap('泛舟');
  const copper = countOf(bob, 1);
  // The answer names no lord, and is all that comes.
  let tellsLords = false;
  // With `cardId` 0 and 3.27 held back, the client can find the lord only through
  // `Training.asked`. The flag lets 3.27 pass again later in the test.
  alter({
    '3.153': (sent) => ({ ...sent, cardId: 0 }),
    '3.27': (sent) => (tellsLords ? sent : undefined),
  });
  await tap('xiulian1/btnDone');
  await until(() => countOf(bob, 1) > copper);
  await until(() => classOf('LayGotItm').getMe().isOpen);
  classOf('LayGotItm').getMe().TurnOff();
  // The dot goes out only if the answer's cooldown was stored with the right lord. The fourth lord
  // is awake too, but mustn't light it.
  expect(GlobalRef.m_LordLev.uiView!.imgTipTrain.visible).toBe(false);
  // The lord isn't ready for another trip yet. The refusal must not show the old rewards again.
  GlobalRef.m_LordLev.SendOp(0, 10001, 1);
  await until(() => said().includes('再等等'));
  expect(classOf('LayGotItm').getMe().isOpen).toBe(false);
  tellsLords = true;
  // Ingots can shorten a trip twice a day. After that, the player isn't asked any more.
  bob.world.run(() => {
    lords(bob).all[0]!.CDClearTime = 2;
  });
  // The client has to learn the new count first, or it would still offer to shorten the trip.
  await until(() => EntityLeadroleMgr.getMe().findEntity(10001)?.CDClearTime === 2);
  await tap('imgLeft');
  await tap('btnClear');
  await until(() => said().includes('加速次数用完了'));
  await tap('xiulian1/btnClose');

  await tap('imgRight');
  await tap('item0');
  await tap('item1');
  await tap('BtnSure');
  await until(() => lords(bob).all[0]!.maidlovevalue === 40);
  // Two presents were given, but only one of the two roses is gone: the other present was a
  // different item.
  expect([countOf(bob, ROSE), timesDone(bob, Deed.PRESENT)]).toEqual([1, 2]);
});

test('the leaderboard lists presents, and prizes are sent on Monday', async () => {
  const ann = await play({ level: 60, day: 5 });
  Object.assign(companion(ann), { bpassfight: true, level: 1, grade: 1, donateexp: 90000 });
  await comeBack();
  GlobalRef.s_meirenrank.TurnOn();
  // The row must show the name and the score next to each other.
  await until(async () => /player\d+ +90000/.test(await read('rowOwn')));
  await tap('奖励');
  await until(async () => (await read('labRwdRnk')) === '第1名');

  const { world } = ann;
  // Moves the server's clock to the next change of the leaderboard: with the change at 4600 and
  // the time at 1000, `ahead` grows by 3600. The following `tick` then sends the prizes.
  world.switches.ahead += world.features.nextPhase(world, 'donors')! - world.now;
  world.tick();
  expect(letterBox(ann).all.map(({ szTitle }) => szTitle)).toContain('心意榜奖励');
  // Raised after the change, so that the two boards differ: 95000 on the current one and 90000 on
  // last week's.
  companion(ann).donateexp = 95000;
  await tap('总榜');
  await until(async () => (await read('listRank')).includes('95000'));
  await tap('上周');
  await until(async () => (await read('listRank')).includes('90000'));
});

test('at the highest level, nothing is offered or sold that would have no effect', async () => {
  // 20 stamina are enough for two cups. After one cup the offers therefore can't vanish for lack
  // of stamina.
  const ann = await play({ level: 60, day: 5, goods: `${STAMINA}_20` });
  // Just below the highest level, so that a single cup reaches it.
  const own = { bpassfight: true, level: 1, grade: 1, donatelvl: 149, donateexp: 295_560 };
  Object.assign(companion(ann), own);
  // In the first seconds of a day, where the last test has ended, nobody pays.
  ann.world.switches.ahead += 60;
  await comeBack();
  GameAction.doAction(VISIT);
  await until(() => GlobalRef.m_LordLev.isOpen);
  const { btnadd, btnHurry, upTip } = GlobalRef.m_LordLev.uiView!;
  const offers = () => [btnadd, btnHurry, upTip].map(({ visible }) => visible);
  expect(offers()).toEqual([true, false, true]);
  await tap('btnUpgrade');
  await until(async () => (await read('btnUpgrade')) === '已满级');
  expect(offers()).toEqual([false, false, false]);

  const money = countOf(ann, INGOTS);
  // The buttons are hidden by now, so the purchase is requested directly. It must be refused
  // without taking ingots.
  GlobalRef.m_LordLev.BuyPower(1);
  await until(() => said().includes('心意满满'));
  expect(countOf(ann, INGOTS)).toBe(money);
});
