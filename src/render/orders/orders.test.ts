/*
 * Plays the order board through taps and compares what it shows with what the server holds for the
 * same player. Each test gives the player an exact stock of goods, opens the board and waits with
 * `until` for the lists to fill, because answers come later than the taps that cause them. `shown`
 * and `events` read the two lists anew at each call, so a waiting condition notices redrawn rows.
 * Time-dependent steps move the server's own data, such as the end of an order, instead of waiting
 * for it.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { Resource } from '#enmu/item';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { NOTE, orderRow } from '#logic/entity/orders';
import { DAY } from '#utils/seconds';
import { Deed, timesDone } from '../../../server/deeds';
import { orders } from '../../../server/features/orders';
import { countOf } from '../../../server/goods';
import { lentHeroes } from '../../../server/player/lentHeroes';
import { alter, withhold } from '../../../tests/alter';
import { play } from '../../../tests/play';
import { find, placeOf, said, tap, tapAfter, tapAt, until, wait } from '../../../tests/player';
import { spending } from '../../../tests/spending';
import { timeStops } from '../../../tests/steady';
import { OrderState, type ShownOrder } from '../runtime/waimai/RTWMCell';

const board = () => GlobalRef.s_RandYuanZheng;
/**
 * The board must have been turned on before, as `uiView` is asserted here and not checked.
 */
const shown = () => board().uiView!.listOrder.array as ShownOrder[];
const events = () => board().uiView!.listAct.array as ShownOrder[];

test('orders cost energy, and their reward can be claimed once', async () => {
  const ann = await play({ level: 30, goods: '17_700|2_100' });
  timeStops();
  const spent = spending(ann);
  board().TurnOn();
  await until(() => shown().length === 8);
  await tap('一键领取');
  expect(said()).toContain('还没人回来');

  // The rows appear one by one.
  wait(1000);
  // Kept from before the tap: `nIndex` shows later that the same order still stands in the first
  // row, and `tpl` names the reward to count.
  const { tpl, data } = shown()[0]!;
  await tap('btnGet:1');
  // Energy is compared only once the row has changed, when the order has been accepted. Of 700
  // energy, 300 are gone, which leaves 400.
  await until(() => shown()[0]!.data.nState === 1);
  expect([shown()[0]!.data.nIndex, countOf(ann, Resource.ENERGY)]).toEqual([data.nIndex, 400]);

  // The first order takes a minute, or can be completed immediately for ingots.
  const before = countOf(ann, tpl.itemid);
  await tap('btnOnWay:1');
  await tap('确定');
  // The row keeps its place, so that a repeated tap doesn't send the next order.
  await until(() => shown()[0]!.order === OrderState.isClaimed);
  // A claimed order still counts as a row, so the list stays at eight.
  expect(shown()).toHaveLength(8);
  expect([countOf(ann, tpl.itemid) - before, spent()]).toEqual([tpl.num, '2_10|17_300']);
  expect(timesDone(ann, Deed.ORDER)).toBe(1);
});

// An order costs 300 energy here, so 700 pay for two and leave 100, too little for a third.
test('one tap sends the selected orders as far as the energy allows', async () => {
  const ann = await play({ level: 30, goods: '17_700' });
  board().TurnOn();
  await until(() => shown().length === 8);
  await tap('btnSet');
  await tap('btnConfirm');
  await until(() => shown().filter(({ data }) => data.nState).length === 2);
  expect(countOf(ann, Resource.ENERGY)).toBe(100);

  // Refreshing replaces new orders, not those under way.
  const underWay = shown().slice(0, 2);
  // The server's counter tells when new orders have been drawn. The number of rows on screen alone
  // wouldn't show that the server is done.
  const { lastIndex } = orders(ann);
  // Other servers answer with the orders alone.
  alter({ '2.6': (result) => (result.maincmd === 9 ? undefined : result) });
  // Not repeated on a flaky network, as refusals wouldn't arrive.
  tapAt(await placeOf('btnRefresh'));
  // The two orders under way stay on top of eight new ones, which makes ten rows.
  await until(() => orders(ann).lastIndex !== lastIndex && shown().length === 2 + 8);
  // The board must not go on waiting for the part of the answer that was left out above, or it
  // would stay blocked.
  expect(board().isSending).toBe(false);
  expect(shown().slice(0, 2)).toEqual(underWay);
});

test('on a slow connection orders are sent, and claimed, one right after the other', async () => {
  const ann = await play({ level: 30, goods: '17_900' });
  board().TurnOn();
  await until(() => shown().length === 8);
  wait(1000);
  ann.world.switches.slow = 200;
  // Registered as a hook so that the delay is also reset when an expectation fails.
  onTestFinished(() => {
    ann.world.switches.slow = 0;
  });
  // Both places are looked up before the first tap. Nothing is awaited between the taps, so the
  // second one comes while the first is still unanswered.
  const tapEach = async (button: string) => {
    const places = [await placeOf(`${button}:1`), await placeOf(`${button}:2`)];
    for (const place of places) tapAt(place);
  };
  const are = (state: number) => shown().filter(({ order }) => order === state).length === 2;
  await tapEach('listOrder/btnGet');
  await until(() => are(OrderState.underWay));
  ann.world.run(() => {
    // Orders without `endsAt` haven't been sent and stay as they are. The others now ended just
    // before the present.
    for (const order of orders(ann).all) if (order.endsAt) order.endsAt = ann.world.now - 5;
  });
  await until(() => find('btnFinish'));
  await tapEach('listOrder/btnFinish');
  await until(() => are(OrderState.isClaimed));
});

// The goods cover each price once: nothing for the first refresh, the single note for the second,
// and 10 of the 15 ingots for the third.
test('each refresh costs what its button says', async () => {
  const ann = await play({ level: 30, goods: `2_15|${NOTE}_1|17_1500` });
  board().TurnOn();
  await until(() => shown().length === 8);
  // The player's energy is full.
  expect(find('imgTipSend')).toBeTruthy();
  const last = () => orders(ann).lastIndex;
  for (const [button, price] of [
    ['btnRefresh', ''],
    ['btnRefreshItem', `${NOTE}_1`],
    ['btnRefreshYB', '2_10'],
  ] as const) {
    const [before, spent] = [last(), spending(ann)];
    await tap(button);
    if (button === 'btnRefreshYB') await tap('确定');
    // Waits for both sides: the server has drawn new orders, and the board has its answer and
    // accepts the next tap.
    await until(() => last() !== before && !board().isSending);
    expect(spent()).toBe(price);
  }
});

test('taps on the free refresh pay for no other one, however late its answer comes', async () => {
  // The one note would pay for the next refresh, so a stray tap could really spend it.
  await play({ level: 30, goods: `${NOTE}_1` });
  board().TurnOn();
  const { late } = withhold('9.14');
  // The taps below go to this point rather than to a button, so they hit whatever is there by
  // then.
  const at = await placeOf('btnRefresh');
  tapAfter(1000, at);
  await until(() => late.length);
  tapAfter(2000, { x: 0, y: 0 });
  for (const deliver of late) deliver();
  await until(() => find('btnRefreshItem'));
  // Spied on only now, after the free refresh has been sent, so any call counted is an additional
  // one.
  const refresh = vi.spyOn(board(), 'send2svr');
  for (const ms of [200, 1200, 3000]) tapAfter(ms, at);
  expect(refresh).not.toHaveBeenCalled();
  refresh.mockRestore();
});

test("the right hero brings an additional reward, and can't be used elsewhere until he returns", async () => {
  const ann = await play({ level: 30, goods: '17_900' });
  const row = orderRow(2225)!;
  ann.world.run(() => {
    // One event gets a known row, so that the hero it favours can be worked out from that row.
    const event = orders(ann).all.find(({ kind }) => kind === 1)!;
    event.row = row.id;
    const until = ann.world.now + DAY;
    lentHeroes(ann).all.push({ id: 999, trial: 1, until, standsFor: 0, isActive: false });
  });
  // The id ends in two digits for `reqQua`: a `cardSign` of 1001 and a `reqQua` of 10 would give
  // 100110.
  const family = 100 * row.cardSign + row.reqQua;
  const { addHero } = await import('../../../server/player/heroes');
  const id = ann.world.run(() => addHero(ann, family).cardonlyid);
  await until(() => EntityCardMgr.getMe().FindByOnlyID(id));
  board().TurnOn();
  await tap('tabSummon/活动');
  await until(() => events().length === 3);
  // The index counts from 0, but the number after the button's name counts from 1.
  const at = events().findIndex(({ tpl }) => tpl.id === row.id);
  await tap(`listAct/btnGet:${at + 1}`);
  const { LayTaskSendOut } = await import('./LayTaskSendOut');
  const window = LayTaskSendOut.getMe();
  await until(() => window.isOpen);
  // The client does know the lent hero, so his absence from the list below is due to the filter
  // and not to a late message.
  expect(EntityCardMgr.getMe().FindByOnlyID(999)).toBeTruthy();
  expect(window.uiView!.listPals.array.some(({ card }) => card.isTryUse)).toBe(false);
  await tap('btnConfirm');
  expect(said()).toContain('请先选一位伙伴');
  window.AddOne(EntityCardMgr.getMe().FindByOnlyID(id)!);
  expect(window.uiView!.extraCtn.gray).toBe(false);
  await tap('btnConfirm');
  await until(() => !window.isOpen && board().OnWayFellow.includes(id));
  expect(ann.world.features.dutiesOf(ann, id)).toEqual(['onErrand']);
  // He can't be selected as material meanwhile.
  expect(EntityCardMgr.getMe().FindByOnlyID(id)!.DisMiss(true)).toBeGreaterThan(0);
  expect(said()).toContain('该伙伴正在悬赏途中');

  // A hero can't be sent on two orders.
  const other = events().find(({ data }) => !data.nState)!;
  // Calls the board directly, past the window, so that the refusal for a hero who is already away
  // is put to the test.
  board().sendHeroes(other, [id], true);
  await until(() => !board().isSending);
  expect(said()).toContain('人选不合适');

  ann.world.run(() => {
    for (const order of orders(ann).all) if (order.endsAt) order.endsAt = ann.world.now - 5;
  });
  await until(() => board().uiView!.imgTipExt.visible);
  const before = countOf(ann, NOTE);
  await tap('btnGetAllAct');
  await until(() => events().some(({ order }) => order === OrderState.isClaimed));
  expect(countOf(ann, NOTE)).toBe(before + 1);
  // The client's own bag must agree with the server, and the hero must be free again.
  expect([GlobalData.data.GetBag.GetItemCnt(NOTE), board().OnWayFellow]).toEqual([before + 1, []]);
});
