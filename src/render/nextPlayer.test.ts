/*
 * Logs two players in one after the other on the same page and checks that nothing of the first
 * reaches the second. The first test leaves a private message, a defeat panel, an open bag and a
 * question behind, posts the logout event and then looks for each of them under the second login.
 * The second test holds back one payment answer of the first player until the second has a
 * purchase of his own on screen, and then releases it.
 */
import { expect, test } from 'vitest';
import { classOf } from '#classes';
import { ChatDefine } from '#enmu/chat';
import { InsMapType } from '#enmu/InsMapType';
import { CmnFrame } from '#frame/CmnFrame';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { EconomySrv } from '#utils/EconomySrv';
import { delayAnswerOf, forgetPayments } from '../../tests/payment';
import { play } from '../../tests/play';
import { find, read, tap, until, wait } from '../../tests/player';
import { TipBox } from './msgBox/TipBox';

test('the next player on the same page sees nothing of the previous one', async () => {
  const ann = await play({ level: 30, heroes: '100105' });
  const { s_Guaji: road, s_FunEntry: bar, s_ChatMgr: chat, s_Bag: bag } = GlobalRef;
  chat.sendMsg({
    btChatType: ChatDefine.ChatDefine_SiLiao,
    dwSrcOnlyId: 77,
    szName: 'Eve',
    szChatMsg: 'psst',
  } as never);
  bar.Turn2Combat();
  await until(() => road.isOpen);
  classOf('LayFightFail').getMe().OpenLay(InsMapType.IMT_ZhengZhan, 1001);
  await until(() => classOf('LayFightFail').getMe().isOpen);
  (classOf('LayFightFail').getMe() as any).timeIsUp();
  bag.TurnOn();
  await until(() => bag.isOpen);
  TipBox.STip('her question');

  CmnFrame.GetIns.post('GoResetLogin');
  // Nothing is awaited after the post, so the bag and the question must be gone by the time it
  // returns.
  expect(bag.isOpen || !!find('her question')).toBe(false);
  const ben = await play({ level: 60, heroes: '100105,100205,100305' });
  expect(ben.id).not.toBe(ann.id);
  expect(GlobalData.role.name).toMatch(/player2$/);
  expect(chat.GetTypeMsg(ChatDefine.ChatDefine_SiLiao)).toEqual([]);
  expect(chat.pmUnread).toBe(0);
  // The second player's higher power isn't a gain to celebrate.
  wait(10_000);
  expect(classOf('TipsCPChange').getMe().isOpen).toBe(false);
  bar.Turn2Combat();
  await until(() => road.isOpen);
  wait(1000);
  expect(find('止步于')).toBeUndefined();
});

test.each([
  ['ordered', 'platform/order'],
  ['being paid', 'PayCallback'],
])("a purchase that is %s at logout doesn't touch that of the next player", async (_, service) => {
  await play({ level: 30 });
  const arrive = delayAnswerOf(service);
  forgetPayments();
  EconomySrv.rechargeGoods(1);
  // Only this case confirms the payment; the other one logs out while the order itself is
  // unanswered.
  if (service === 'PayCallback') await tap('btnConfirm');
  await play({ level: 30 });
  forgetPayments();
  EconomySrv.rechargeGoods(2);
  expect(await read('labPrice')).toBe('30元');
  arrive();
  // The real timer lets the late answer run its promise callbacks first. Without it the last check
  // could pass before the answer was handled.
  await new Promise((done) => setTimeout(done, 50));
  wait(1000);
  expect(await read('labPrice')).toBe('30元');
});
