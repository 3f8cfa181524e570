/*
 * Plays the constellation page and its prize wheel against a running server and compares what the
 * client shows with what the server holds. Two tests write stars and wishes straight into the
 * server's state to reach a pending wheel quickly, while the first one earns its star by wishing.
 * Since answers arrive later, steps wait with until before the next tap or check. The last test
 * bypasses the windows and sends raw requests.
 */
import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { beliefRow, FLOWER, KINDS, wheelOf } from '#logic/entity/belief';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { thingsOf } from '#logic/entity/ItemTool';
import { TipReLinkNew } from '#logic/mng/TipReLinkNew';
import { stars, wishes } from '../../../server/features/belief';
import { countOf } from '../../../server/goods';
import { heroOf } from '../../../server/player/heroes';
import { powerOf } from '../../../server/player/lineUps';
import { seeGains } from '../../../tests/gains';
import { loseAnswers } from '../../../tests/loseAnswers';
import { play } from '../../../tests/play';
import { placeOf, said, tap, tapAt, until, wait } from '../../../tests/player';
import { spending } from '../../../tests/spending';
import { LayGotEasy } from '../item/LayGotEasy';
import { MgrBeliefZhuanPan } from './MgrBeliefZhuanPan';

const page = () => GlobalRef.f_Belief;
const lit = (count: number) => Array.from({ length: KINDS }, () => count);

test('wishes fill a star, flowers light it, and all heroes grow', async () => {
  const ann = await play({ level: 60, goods: `${FLOWER}_30` });
  const [hero] = EntityCardMgr.getMe().Cards;
  const power = () => powerOf(ann, heroOf(ann, hero!.OnlyID)!);
  const before = power();
  page().TurnOn();
  await until(() => page().isOpen);
  const spent = spending(ann);
  // No wish has been made yet, so the page must refuse with the message awaited next.
  await tap('BtnLight');
  await until(() => said().includes('祝福值没满'));
  await tap('BtnWish');
  await until(() => wishes(ann).kinds[0]!.bless === 1);
  await until(() => page().uiView!.Value.text.startsWith('1/'));
  await tap('BtnAuto');
  await tap('btnUse');
  const { TopLimit, LightItem } = beliefRow(0, 0)!;
  await until(() => page().uiView!.Value.text === `${TopLimit}/${TopLimit}`);
  await tap('BtnLight');
  await until(() => page().uiView!.ProText.text === '(1/6)');
  // The expected total is one flower per wish point plus the count after the underscore in
  // LightItem. A TopLimit of 10 and a count of 5 would give 15.
  expect(spent()).toBe(`${FLOWER}_${TopLimit + Number(LightItem.split('_')[1])}`);
  expect(power()).toBeGreaterThan(before);
  // The client's figure may arrive after the server's and is rounded before the comparison, hence
  // the wait.
  await until(() => Math.round(hero!.Cp) === power());
});

test('a wheel that waits comes again until it was turned, and shows what was promised', async () => {
  const ann = await play({ level: 60, goods: `${FLOWER}_99` });
  ann.world.run(() => {
    // Six levels in each kind mean a full rank whose wheel is still owed, shown as (6/6) rather
    // than 6 % 6 = 0.
    stars(ann).lit = lit(6);
    wishes(ann).kinds[0]!.bless = 1;
  });
  page().TurnOn();
  await until(() => page().uiView?.ProText.text === '(6/6)');
  page().TurnOff();
  page().OpenById(3);
  const wheel = MgrBeliefZhuanPan.getMe();
  await until(() => wheel.isOpen);
  expect([page().uiView!.tabBelief.selectedIndex, wheel.uiView!.labName.text]).toEqual([
    3,
    '一阶纸鸢',
  ]);
  await tap('BeliefZP/btnClose');
  await until(() => !wheel.isOpen);
  // Closing the wheel must not forfeit the turn: a tap on the wish button has to bring it back.
  await tap('BtnWish');
  await until(() => wheel.isOpen);

  const prizes = thingsOf(wheelOf(3, 1));
  // Amounts before the turn, in slot order, so that the later filter compares each prize with its
  // own earlier count.
  const had = prizes.map(({ dwBaseId }) => countOf(ann, dwBaseId));
  // A flaky network takes longer than the wheel.
  tapAt(await placeOf('btnChlg'));
  await until(() => wishes(ann).kinds[3]!.gotrand);
  wait(2000);
  await until(() => LayGotEasy.getMe().isOpen && !wheel.isOpen);
  const won = prizes.filter(({ dwBaseId }, at) => countOf(ann, dwBaseId) > had[at]!);
  expect(won).toHaveLength(1);
  // Once the turn is no longer owed, level 6 counts as 6 % 6 = 0 lit stars.
  expect(page().uiView!.ProText.text).toBe('(0/6)');
  await seeGains();
});

test('what the wheel has brought is seen, though its answer was lost with the line', async () => {
  const ann = await play({ level: 60 });
  ann.world.run(() => {
    stars(ann).lit = lit(6);
    wishes(ann).kinds[0]!.bless = 1;
  });
  const stop = loseAnswers('2.150');
  page().TurnOn();
  await until(() => page().uiView!.ProText.text === '(6/6)');
  page().TurnOff();
  page().OpenById(3);
  tapAt(await placeOf('btnChlg'));
  // The server has recorded the turn by now, although the client has not received the answer.
  await until(() => wishes(ann).kinds[3]!.gotrand);
  stop();
  await until(() => LayGotEasy.getMe().isOpen);
  // The reconnect is still in progress.
  await until(() => !TipReLinkNew.getMe().isOpen);
});

test('clients can ask for anything', async () => {
  const ann = await play({ level: 60, goods: `${FLOWER}_20` });
  const before = countOf(ann, FLOWER);
  // The requests try a negative count, a count far above the 20 flowers given, and a kind numbered
  // 7.
  for (const [selidx, usenum] of [
    [0, -1],
    [0, 9999],
    [7, 1],
  ] as const) {
    GlobalRef.send2svr('2.150', { optype: 3, selidx, usenum });
    wait(100);
  }
  GlobalRef.send2svr('2.150', { optype: 2, selidx: 0 });
  await until(() => said().includes('先点亮六颗星'));
  // None of the requests may have cost a flower or lit a star.
  expect([countOf(ann, FLOWER), stars(ann).lit]).toEqual([before, lit(0)]);
});
