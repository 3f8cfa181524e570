/*
 * Runs the market page against a game server in the same process and compares what the player sees
 * with what the server keeps. `visitor` opens the page for a new player, `comes` puts a chosen
 * customer at the counter, and `asks` fixes his prices so that the outcome doesn't depend on
 * chance. The tests then tap or send raw messages and use `until` to wait for the page or the
 * server's state to follow. Direct changes to the server's state go through `world.run`. Price
 * rows and the reward window outlive a test, so they are reset after each one.
 */
import { afterEach, expect, test } from 'vitest';
import { ActivityDefine } from '#enmu/hddef';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { rewardsOf } from '#logic/entity/activities';
import { Ask, COINS, customerOf, EFFORT, STAMINA, Visit } from '#logic/entity/market';
import { DAY } from '#utils/seconds';
import type { Player } from '../../../server/feature';
import { call } from '../../../server/features/market/customers';
import { feature } from '../../../server/features/market/requests';
import { earnPoints, standing, stock } from '../../../server/features/market/rounds';
import { countOf, give, take } from '../../../server/goods';
import { letterBox } from '../../../server/player/mail';
import { residentsOf } from '../../../server/residents';
import { alter } from '../../../tests/alter';
import { play } from '../../../tests/play';
import { find, read, said, tap, until, wait } from '../../../tests/player';
import { spending } from '../../../tests/spending';
import { LayGotNeonRwd } from './LayGotNeonRwd';

/** 黑旋 wants the bowl, 海客 sells a drum, 石魁 has two stones. */
const [BUYER, SELLER, DULL, SHINING] = [1120, 2030, 3000, 3010];
const [BOWL, DRUM, MUSHROOM] = [2002, 2003, 2006];

/** Duration of the prices' animation. */
const PRICES_MS = 1500;

/** Changes a customer's price until the end of the test. */
const prices = new Map<number, string>();
/**
 * Each offer is written as coins, chance and patience, separated by `_`. With `75_0_25` the
 * customer is offered 75 coins, refuses, and loses 25 patience; a middle value of 100 makes him
 * agree.
 */
const asks = (who: number, price: string) => {
  const row = customerOf(who)!;
  // Only the first price is remembered. A second change in the same test would otherwise store the
  // changed price as the original.
  if (!prices.has(who)) prices.set(who, row.price);
  row.price = price;
};
// The rows are changed in place, so a price left behind would reach later tests. The reward window
// is one shared instance and could still be open.
afterEach(() => {
  for (const [who, price] of prices) customerOf(who)!.price = price;
  prices.clear();
  LayGotNeonRwd.getMe().TurnOff();
});

/**
 * Day 8 is the first day of a round, as the last test shows. The player starts with 300 coins, one
 * bowl and one drum, which the sums below rely on.
 */
const visitor = async () => {
  const player = await play({ level: 60, day: 8 });
  GlobalRef.s_TabMarket.TurnOn();
  await until(() => find('btnReveice'));
  return player;
};
/** Places a customer at the counter and waits for the prices. */
async function comes(player: Player, visit: number, who: number[], patience = 60) {
  // Writes the visit straight into the server's state, without the random choice of a customer.
  // The page then shows a different layout for stones, hence the two names to wait for.
  player.world.run(() => Object.assign(standing(player), { visit, who, patience }));
  await until(() => find(visit === Visit.stones ? 'btnSure' : 'labname'));
  wait(PRICES_MS);
}

// The round begins on the 28th and ends on the 3rd, so the end is a smaller number than the
// beginning. The remaining time must still be shown in days.
test('a round may end in the next month', async () => {
  alter({
    '31.158': ({ basesvrdata, playerdata }) => ({
      basesvrdata: { ...basesvrdata, beginmonthday: 28, endmonthday: 3 },
      playerdata,
    }),
  });
  await visitor();
  const all = await read('labtime');
  expect(all).toContain('天');
});

test('the market opens also while its packs are closed', async () => {
  // Only the list of this activity is withheld; others pass unchanged. `visitor` is the check
  // itself, as it waits for the button of the open market.
  alter({ '28.20': (list) => (list.mainid === ActivityDefine.AD_Neon ? undefined : list) });
  await visitor();
});

test('a customer takes what he likes for the price that was named, and the next one can come', async () => {
  const ann = await visitor();
  const spent = spending(ann);
  await tap('btnReveice');
  await until(() => standing(ann).visit);
  await until(() => find('labWords'));
  // A function, because the server chooses the customer at random and the table must be read for
  // whoever came.
  const greeting = () => customerOf(standing(ann).who[0]!)!.refreshText;
  await until(async () => (await read('labWords')) === greeting());
  expect(spent()).toBe(`${STAMINA}_${EFFORT}`);

  // Taking the first offer is certain to succeed: 300 coins at the start and 61 for the bowl make
  // 361.
  asks(BUYER, '61_100_10|75_0_25|96_0_45');
  await comes(ann, Visit.buys, [BUYER, 0]);
  // The previous customer may have been the same one with the old price.
  await until(async () => (await read('listSell')).includes('61'));
  await tap('listSell/num:1');
  await until(() => !standing(ann).visit);
  expect(countOf(ann, COINS)).toBe(361);
  expect(stock(ann).things[BOWL]).toBeUndefined();
  expect(standing(ann).log).toEqual([[4, BOWL, 61]]);
  await until(() => GlobalRef.s_NeonMarket.Point === 3);
  await until(async () => /先摔一下|听完了/.test(await read('labWords')));
  await until(() => find('btnReveice'));
  expect(find('labWords')).toBeUndefined();
});

test('the server says whether the stamina is enough, and need not name who leaves with his stones', async () => {
  const ann = await visitor();
  // Leaves exactly one stamina, too little for a customer. The button still sends its request, and
  // the refusal comes back as a message.
  ann.world.run(() => take(ann, [[STAMINA, countOf(ann, STAMINA) - 1]], 0));
  await until(async () => (await read('labnum')).startsWith('1/'));
  await tap('btnReveice');
  await until(() => said().includes('体力不足'));

  await comes(ann, Visit.stones, [DULL, SHINING]);
  // The request names no stone or customer, so the server has to use the visit it has stored
  // itself.
  ann.send('31.161', { querymsg: { querytype: Ask.leave } });
  ann.connection!.flush();
  // The second part of `failtext` is what the first of the two says when he leaves with his
  // stones.
  const [, farewell = ''] = customerOf(DULL)!.failtext.split('|');
  await until(async () => (await read('labWords')) === farewell);
});

test('a customer leaves after too many offers, and the item stays', async () => {
  const ann = await visitor();
  // No offer can succeed here. From 70 patience, the third offer takes 45 and leaves 25, and the
  // second takes the remaining 25, which drives the customer away.
  asks(BUYER, '60_0_10|75_0_25|96_0_45');
  await comes(ann, Visit.buys, [BUYER, 0], 70);
  await tap('listSell/num:3');
  await until(() => standing(ann).patience === 25);
  await until(async () => (await read('labPatient')) === '25');
  await tap('listSell/num:2');
  await until(() => said().includes('客户被吓跑了'));
  expect(stock(ann).things[BOWL]).toBe(1);
  expect(countOf(ann, COINS)).toBe(300);
  await tap('btnlog');
  await tap('卖出');
  expect(await read('listLog')).toMatch(/客人走了.*摔不坏的碗.*还在/);
});

test('bought things and cut stones are paid once, shown and kept', async () => {
  const ann = await visitor();
  // All three prices would be accepted. The second costs 110, so 300 coins become 190 and the drum
  // joins the one already in stock.
  asks(SELLER, '140_100_10|110_100_25|75_100_45');
  await comes(ann, Visit.sells, [SELLER, 0]);
  await tap('listSell/num:2');
  await until(() => LayGotNeonRwd.getMe().isOpen);
  expect([countOf(ann, COINS), stock(ann).things[DRUM]]).toEqual([190, 2]);
  // Must be closed before the stones are cut, or the next wait for `isOpen` would be satisfied by
  // this window.
  LayGotNeonRwd.getMe().TurnOff();

  await comes(ann, Visit.stones, [DULL, SHINING]);
  await tap('btnSure');
  await until(() => LayGotNeonRwd.getMe().isOpen);
  // The 190 coins left from the drum minus 80 for the stone. The newest deal is read from the
  // front of the log.
  expect(countOf(ann, COINS)).toBe(110);
  expect(standing(ann).log[0]!.slice(0, 2)).toEqual([2, 80]);
});

test('requests that no honest player sends change nothing', async () => {
  const ann = await visitor();
  // Sends the message past the page's own checks. Three of the requests get the same answer, so
  // without the pause an earlier message could satisfy the wait.
  const ask = async (querytype: number, parm1: number, words: string) => {
    wait(3000);
    GlobalRef.send2svr('31.160', { querytype, parm1 });
    await until(() => said().includes(words));
  };
  const spent = spending(ann);
  await ask(1, 0, '这位客人走了');
  await comes(ann, Visit.stones, [DULL, SHINING]);
  // The seller isn't one of the two at the counter, who offer only their own stones.
  await ask(3, SELLER, '请再试一次');
  await ask(0, 0, '先招呼完这位客人');
  await comes(ann, Visit.buys, [BUYER, 0]);
  // There are three offers, so 7 and -1 both lie outside the list. Neither may cost patience,
  // which stays at the 60 set by `comes`.
  await ask(1, 7, '请再试一次');
  await ask(1, -1, '请再试一次');
  expect(spent()).toBe('');
  expect(standing(ann).patience).toBe(60);
});

test('only customers with a possible deal appear, and a bankrupt player gets a new start', async () => {
  const ann = await visitor();
  // Sets the exact coins and stock, calls a customer 20 times and returns the distinct kinds of
  // visit. One kind in the result means that no call brought another.
  const visitsOf = (coins: number, things: Record<number, number>) => {
    take(ann, [[COINS, countOf(ann, COINS)]], 0);
    give(ann, [[COINS, coins]]);
    stock(ann).things = things;
    const came = Array.from({ length: 20 }, () => {
      // Cleared before each call, so that the value read afterwards comes from that call.
      standing(ann).visit = Visit.none;
      call(ann);
      return standing(ann).visit;
    });
    return [...new Set(came)].sort();
  };
  ann.world.run(() => {
    give(ann, [[STAMINA, 500]]);
    expect(visitsOf(0, { [MUSHROOM]: 1 })).toEqual([Visit.buys]);
    expect(visitsOf(20, {})).toEqual([Visit.sells]);
    // With neither coins nor goods no ordinary deal is possible, yet a seller comes. He stays at
    // the counter for the steps below, where his first offer hands over a bowl for 0 coins.
    expect(visitsOf(0, {})).toEqual([Visit.sells]);
  });
  await until(() => find('btnSendOff'));
  wait(PRICES_MS);
  await tap('listSell/num:1');
  await until(() => stock(ann).things[BOWL]);
  expect(countOf(ann, COINS)).toBe(0);
});

test('a seller whom the player can no longer pay is sent away', async () => {
  const ann = await visitor();
  await comes(ann, Visit.sells, [SELLER, 0]);
  await tap('btnSendOff');
  await until(() => !standing(ann).visit);
  await until(() => find('btnReveice'));
});

test('the best goods ask for points, the others only for coins', async () => {
  const ann = await visitor();
  const spent = spending(ann);
  await tap('兑换');
  await until(() => find('listShop'));
  await tap('listShop/name:9');
  await until(() => said().includes('满120积分才能兑换'));
  // Sends the purchase without the page, which has just refused it. The server must refuse by
  // itself, with words of its own.
  GlobalRef.send2svr('28.12', { mainid: 754, subid: 9, num: 1 });
  await until(() => said().includes('还差一点'));
  expect(spent()).toBe('');

  await tap('listShop/name:1');
  await tap('btnBuy');
  // The first item costs 50 of the 300 coins and needs no points.
  await until(() => countOf(ann, COINS) === 250);
  await until(async () => (await read('listShop')).includes('1/40'));
  ann.world.run(() => earnPoints(ann, 40));
  await until(async () => !(await read('listShop')).includes('满40积分'));
});

test('residents trade as players do, and race for the best places', async () => {
  const ann = await visitor();
  ann.world.run(() => {
    // Lets every resident act until `lives` reports that nothing is left to do.
    for (const one of residentsOf(ann.world)) while (feature.lives!(one));
  });
  await tap('btnrank');
  // The page has no view until it is open, and its list may hold empty places.
  const places = () => GlobalRef.s_NeonRank.uiView?.listRank.array ?? [];
  await until(() => places().filter((one) => one?.player).length > 1);
  const traders = residentsOf(ann.world).filter((one) => standing(one).log.length);
  const coins = traders.map((one) => countOf(one, COINS));
  expect(traders.length).toBeGreaterThan(20);
  // Above the 300 coins of the start, so at least one resident has made a profit; the next check
  // rules out debts.
  expect(Math.max(...coins)).toBeGreaterThan(300);
  expect(Math.min(...coins)).toBeGreaterThanOrEqual(0);
});

test('a round ends with prizes for the richest, and only purchases carry over to the next', async () => {
  const ann = await visitor();
  const { world } = ann;
  world.run(() => {
    // Makes 3000 coins with the first 300. After 50 are spent 2950 remain, but the ranking must
    // still show 3000.
    give(ann, [
      [COINS, 2700],
      [STAMINA, 60],
    ]);
    standing(ann).log = [[4, BOWL, 61]];
  });
  // Spent coins count as well.
  const cheapest = rewardsOf(754).find(({ param1 }) => param1 === 50)!;
  GlobalRef.send2svr('28.12', { mainid: 754, subid: cheapest.subID, num: 1 });
  await until(() => countOf(ann, COINS) === 2950);
  await tap('btnrank');
  await until(async () => (await read('listRank')).includes('3000'));
  GlobalRef.s_NeonRank.TurnOff();
  // Leaves a purchase dialog open, to see that the end of the round closes it along with the
  // market.
  await tap('兑换');
  await tap('listShop/name:1');
  await until(() => find('btnBuy'));
  world.switches.ahead += 7 * DAY;
  await until(() => !GlobalRef.s_TabMarket.isOpen && !find('btnBuy'));
  // Only the server knows whether it returns.
  GlobalRef.s_TabMarket.TurnOn();
  await until(() => said().endsWith('已结束'));
  const letters = () => letterBox(ann).all.filter(({ szTitle }) => szTitle === '霓虹榜奖励');
  await until(() => letters().length === 1);
  // Leftover coins are exchanged by mail, here only for cheap goods because of the few points.
  const rest = letterBox(ann).all.find(({ szTitle }) => szTitle === '忘了领的都在这');
  expect(rest?.szNotice).toContain('霓虹市场');
  expect(rest?.stItems).toContainEqual({ dwItemId: 480011, dwItemNum: 3 });

  // In the next round coins are back at 300 and the log is empty, while stamina still includes the
  // 60 given above. The prize letter must not arrive a second time.
  world.switches.ahead += 14 * DAY;
  await until(() => standing(ann).isOpen && countOf(ann, COINS) === 300);
  expect(countOf(ann, STAMINA)).toBe(160);
  expect(standing(ann).log).toEqual([]);
  expect(letters()).toHaveLength(1);
});

test('before the first round its day is announced', async () => {
  // Four days before day 8, when the first round opens.
  await play({ level: 60, day: 4 });
  GlobalRef.s_TabMarket.TurnOn();
  await until(() => said().includes('还没开始，4天后开启'));
});
