/*
 * Moves the game's clock over midnight while something is still open or pending, and checks what
 * closes, what stays and what is paid. `itIs` sets the time, usually shortly before the change and
 * then at or just after it, and `until` waits for the pages to react. Where money is involved,
 * `spending` records what the player has lost since it was called.
 */
import { expect, test } from 'vitest';
import { QueryType } from '#enmu/cmn/QueryType';
import { Resource } from '#enmu/item';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import { FREE_REFRESHES } from '#logic/entity/orders';
import { CmnTable } from '#logic/tables/CmnTable';
import { EconomySrv } from '#utils/EconomySrv';
import { shop } from '../../server/features/mall/mysticShop';
import { orders } from '../../server/features/orders';
import { seeList } from '../../tests/gains';
import { loseRequestsTo } from '../../tests/payment';
import { play } from '../../tests/play';
import { find, said, tap, textsOn, until, wait } from '../../tests/player';
import { spending } from '../../tests/spending';
import { itIs, timeStops } from '../../tests/steady';
import { LayGotLimitCards } from './item/LayGotLimitCards';
import { markedOffers } from './mall/markedOffers';
import { LayRechargeScrip } from './pay/LayRechargeScrip';
import { LayHeroSummon } from './summon/LayHeroSummon';

const NEW_DAY = '新的一天开始了';
const TICKET = 207015;
const SHARD = 430037;
const HERO = 100105;
const [VOUCHERS, FUND] = [72, 3902];

test('questions close when the day ends, but not their pages', async () => {
  itIs('2026-07-15 23:50');
  const ann = await play({ level: 60 });
  // Uses up the free refreshes, so that the next one costs something and opens a question.
  ann.world.run(() => Object.assign(orders(ann), { refreshes: FREE_REFRESHES }));
  const board = GlobalRef.s_RandYuanZheng;
  board.TurnOn();
  await tap('btnRefreshYB');
  await until(() => find('tongyongquerenkuang1'));
  itIs('2026-07-16 00:00');
  await until(() => !find('tongyongquerenkuang1'));
  expect([said(), board.isOpen]).toEqual([expect.stringContaining(NEW_DAY), true]);
});

test('a failed payment keeps its order when the page below it closes at midnight', async () => {
  itIs('2026-07-16 23:50');
  await play({ level: 60, goods: `${VOUCHERS}_1500` });
  const { s_YBShopMgr: page } = GlobalRef;
  page.TurnOn();
  // `rechargeGoods` is only tried once the page is open, since the payment dialog has to lie above
  // it.
  await until(() => page.isOpen && EconomySrv.rechargeGoods(FUND));
  const dialog = LayRechargeScrip.getMe();
  await until(() => dialog.isOpen);
  // The payment gets no answer, so the dialog reports an error and stays for another try.
  loseRequestsTo('payWithVouchers');
  await tap('btnConfirm');
  await until(() => said().includes('数据有误') && dialog.isOpen);
  itIs('2026-07-17 00:00');
  await until(() => !page.isOpen);
  // Gives the dialog time to close wrongly together with its page; checking at once could miss
  // that.
  wait(1000);
  expect(dialog.isOpen).toBe(true);
});

test("a season's recruits aren't followed by others for the next hero", async () => {
  itIs('2026-07-17 10:00');
  // The ten tickets cover the first summons only. Ten more cost ingots, which opens the question
  // that the day's end has to close.
  const ann = await play({ level: 60, goods: `${TICKET}_10|${Resource.INGOTS}_9000` });
  GlobalRef.s_SummonLimit.TurnOn();
  await tap('btn10');
  const list = LayGotLimitCards.getMe();
  await seeList(list);
  await tap('再来十次');
  await until(() => find('tishi5'));
  // Counts from here, after the tickets are gone, so any later payment would show.
  const spent = spending(ann);
  itIs('2026-07-24 00:00');
  await until(() => !find('tishi5') && !list.isOpen);
  expect(spent()).toBe('');

  // A list that still waits for the introduction of a hero opens without the button.
  const introduction = LayHeroSummon.getMe();
  introduction.open(CardUtils.getNewCard(HERO));
  await until(() => introduction.isOpen);
  // Opened while the introduction is showing, the list has to wait. The hero changes in the
  // meantime, so when it finally appears its button must not offer more summons for the old one.
  list.OpenLay([{ itemid: TICKET }]);
  const { CardID: hero } = GlobalRef.s_SummonLimit;
  itIs('2026-07-31 00:00');
  await until(() => GlobalRef.s_SummonLimit.CardID !== hero);
  introduction.TurnOff();
  await until(() => list.isOpen);
  expect(list.uiView!.btnAgain.visible).toBe(false);
});

test('nobody pays in the first seconds of a day, before the page has changed', async () => {
  itIs('2026-07-24 23:50');
  const ann = await play({ level: 60, goods: `${Resource.INGOTS}_9000|${SHARD}_20` });
  const spent = spending(ann);
  itIs('2026-07-25 00:00:01');
  // Keeps the clock at one second past midnight, however long the three payments take.
  timeStops();
  // One for each way in which requests are answered.
  const payments = [
    () => GlobalRef.send2svr('9.15', { rType: 1 }),
    () => GlobalRef.send2svr('2.7', { thequerytype: QueryType.QT_TLChouka_BuyGift, parm1: 2 }),
    () => GlobalRef.send2svr('2.111', { srcitem: SHARD, exchangecount: 1 }),
  ];
  for (const pay of payments) {
    // The message of the previous attempt must be gone first, or it would count as the answer to
    // this one.
    await until(() => !said().includes(NEW_DAY));
    pay();
    await until(() => said().includes(NEW_DAY));
  }
  expect(spent()).toBe('');
  itIs('2026-07-25 00:00:04');
  for (const pay of payments) pay();
  // Four seconds into the day the same requests succeed. The total holds each payment once, so the
  // refused attempts weren't carried out later.
  await until(() => spent() === `2_170|${SHARD}_10`);

  // Among many players, some are told of the day later.
  await until(() => !said().includes(NEW_DAY));
  itIs('2026-07-26 00:00:20');
  // Ten of the 20 shards are left, enough for another exchange, so it is the new day that stops
  // it, even 20 seconds after midnight.
  payments.at(-1)!();
  await until(() => said().includes(NEW_DAY));
  expect(spent()).toBe(`2_170|${SHARD}_10`);
});

test('marked offers of a new day are bought as soon as that is possible', async () => {
  itIs('2026-07-26 23:50');
  const ann = await play({
    level: 60,
    goods: `${Resource.INGOTS}_9000|${Resource.COPPER}_900000000`,
  });
  // Marks every row of the shop, so whatever the new day offers is wanted too.
  const rows = CmnTable.GetLBList('shenmishop_cp').map(({ id }) => id);
  Object.assign(markedOffers, { isOn: true, rows });
  GlobalRef.s_SMShop.TurnOn();
  const areBought = () => shop(ann).offers.every(({ isBought }) => isBought);
  await until(areBought);
  const { id } = shop(ann).offers[0]!;
  itIs('2026-07-27 00:00');
  // The changed id proves that the offers are new; yesterday's are all bought already and would
  // pass the second condition alone.
  await until(() => shop(ann).offers[0]!.id !== id && areBought());
});

test('open leaderboards show what the new day has changed', async () => {
  itIs('2026-07-27 23:50');
  await play({ level: 60, day: 3 });
  const { s_RankEntry: wall, s_RankMgr: page } = GlobalRef;
  // Reads the texts of both pages, the wall with all boards and the single ranking opened from it.
  const shown = () => [wall.uiView!.listBoard, page.uiView!.listRank].map((list) => textsOn(list));
  wall.TurnOn();
  await tap('listBoard/战力榜');
  await until(() => page.isOpen && page.uiView!.listRank.array.length);
  const before = shown();
  itIs('2026-07-28 00:00');
  // Compares the joined texts, as two arrays are never equal by `===`. Both pages must have
  // changed, without being reopened.
  await until(() => shown().every((texts, at) => `${texts}` !== `${before[at]}`));
});
