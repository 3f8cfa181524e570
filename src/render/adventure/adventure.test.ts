/*
 * Plays the adventure through its page while the server's feature code runs along: taps go in at
 * the interface, and checks read what is visible as well as the server state from
 * `adventure(ann)`. `begin` sets that state and opens the page through the house; only the test of
 * the locked house does without it. Several tests overwrite the state in mid-play with `set`, so
 * it doesn't matter where a roll has led, and then wait with `until` for the page to follow.
 */
import { expect, test, vi } from 'vitest';
import type { Handler } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import { adventure } from '../../../server/features/adventure';
import { countOf } from '../../../server/goods';
import { withhold } from '../../../tests/alter';
import { onRequest } from '../../../tests/intercept';
import { play, upToDate } from '../../../tests/play';
import {
  find,
  placeOf,
  read,
  said,
  tap,
  tapAfter,
  tapAt,
  until,
  wait,
} from '../../../tests/player';
import { GameAction } from '../managers/GameAction';
import { AdventureShop } from './AdventureShop';

const HOUSE = 155;
const PEACH = 206189;
/**
 * A function, so that `s_Adventure` is looked up at each use and not while the module loads,
 * before `play` has run.
 */
const page = () => GlobalRef.s_Adventure;

async function begin(state: object = {}) {
  const ann = await play({ level: 60, day: 8 });
  // The clone keeps the server from changing objects that belong to the test, such as its `goods`.
  const set = (values: object) =>
    ann.world.run(() => Object.assign(adventure(ann), structuredClone(values)));
  set({ dice: 6, ...state });
  await upToDate();
  GameAction.doAction(HOUSE);
  await until(() => page().isOpen);
  return { ann, set, own: () => adventure(ann) };
}
const isVisible = (name: string) => !!find(name);
/** Lets the animation of a roll pass. */
const walked = () =>
  until(() => {
    // Each check first lets 200 pass, so the loop lasts as long as the figure hops, however many
    // cells that takes.
    wait(200);
    return isVisible('boxCard');
  });
test('the house opens the road; a roll leads to an event, and its answer to the next roll', async () => {
  const { ann, own, set } = await begin();
  const button = await placeOf('btnRoll');
  // The second tap falls into the roll begun by the first and must not cost a die: the count goes
  // from 6 to 5 and is still 5 at the end.
  tapAt(button);
  tapAt(button);
  await until(() => own().dice === 5);
  await walked();
  set({ place: 4, event: 302, outcome: 0 });
  await until(async () => (await read('labEvent')) === '进宝挡路');
  const before = countOf(ann, PEACH);
  await tap('绕过去');
  await until(() => countOf(ann, PEACH) === before + 1);
  await until(() => isVisible('btnRoll'));
  expect(await read('labWords')).toBe('尾巴动了动，推给你一颗桃。');
  expect(own().dice).toBe(5);
});

test('taps at one place roll on and take what is found, but choose nothing unread', async () => {
  const { own, set } = await begin();
  // Every tap of this test hits this one place, whatever is shown there by then.
  const at = await placeOf('btnRoll');
  tapAfter(2000, at);
  await until(() => own().dice === 5);
  await walked();
  set({ place: 4, event: 304, outcome: 0 });
  await until(() => isVisible('btnAnswer2'));
  tapAfter(700, at);
  set({ place: 1, event: 101, outcome: 0 });
  // `btnAnswer2` tells the two events apart: 304 shows it, 101 doesn't.
  await until(() => isVisible('btnAnswer0') && !isVisible('btnAnswer2'));
  expect(own().outcome).toBe(0);
  tapAfter(700, at);
  await until(() => own().outcome === 1011 && isVisible('btnRoll'));
  tapAfter(700, at);
  await until(() => own().dice === 4);
});

test('the state may come after the answer, and a refusal ends the roll', async () => {
  const { set } = await begin({ place: 1, event: 101, outcome: 1011 });
  const held = withhold('28.86');
  const requests = RenderMgr.net!.pending;
  // Requests are numbered in sequence, so the one sent by the next tap will be `count + 1`.
  const roll = requests.count + 1;
  await tap('btnRoll');
  await until(() => held.late.length && !requests.isPending(roll));
  // Far longer than the die's fall of 520 ms: without the state, `Walk` has no goal and the die
  // tumbles on.
  wait(3000);
  expect(isVisible('boxCard')).toBe(false);
  held.deliver();
  await walked();

  set({ place: 1, event: 0, dice: 3 });
  await until(() => isVisible('btnRoll'));
  const again = withhold('28.86');
  // The page still counts three dice, because the new state is held back. So it sends the roll,
  // and the server refuses it.
  set({ dice: 0 });
  await tap('btnRoll');
  await until(() => said().includes('骰子不够了'));
  await until(() => isVisible('boxCard'));
  again.deliver();
});

test('the stall opens on arrival and again by its button, and closes when it is left', async () => {
  const goods = [{ row: 201 }, { row: 204 }, { row: 208 }];
  const { ann, own } = await begin({ place: 8, event: 601, goods });
  const stall = AdventureShop.getMe();
  await tap('看货');
  await until(() => stall.isOpen);
  const before = countOf(ann, PEACH);
  await tap('listGoods/button:2');
  await until(() => countOf(ann, PEACH) === before + 6);
  await tap('btnOper');
  await until(() => own().outcome === 6011 && !stall.isOpen);
  // Goods that arrive after the player has left must not open the stall again.
  stall.checkShowGoods({ goods: [{ nIndex: 201, i64Id: 1, bBuy: true }] });
  expect(stall.isOpen).toBe(false);
});

test('a player who has left a fight is led back into it', async () => {
  await begin({ place: 17, event: 501 });
  const field = GlobalRef.s_RoadField;
  await tap('挑战');
  await until(() => field.isOpen && field.combating, 500);
  GlobalRef.s_FunEntry.Change2Home();
  page().TurnOn();
  await tap('挑战');
  expect([field.isOpen, field.combating]).toEqual([true, true]);
  field.abandon();
});

test('until a fight has loaded, further taps only show that the game is waiting', async () => {
  await begin({ place: 17, event: 501 });
  const field = GlobalRef.s_RoadField;
  let loaded: Handler | undefined;
  // Replaces loading once and keeps its callback, so that the test decides when the fight is
  // ready.
  vi.spyOn(field, 'prepare').mockImplementationOnce((done) => {
    loaded = done;
  });
  const requests: string[] = [];
  onRequest((_, { code }, answer) => {
    requests.push(code);
    answer();
  });
  const button = await placeOf('挑战');
  tapAt(button);
  await until(() => loaded);
  for (let taps = 0; taps < 3; taps++) {
    tapAt(button);
    wait(300);
  }
  await upToDate();
  expect(requests.filter((code) => code === '28.84')).toHaveLength(1);
  expect(isVisible('waitingSign')).toBe(true);
  loaded!.run();
  await until(() => field.combating && !isVisible('waitingSign'));
  field.abandon();
});

test('before it opens, the house says when', async () => {
  // `begin` would wait for a page that stays closed at this level.
  await play({ level: 20, day: 8 });
  expect(GlobalRef.s_FOpen.FunOK(FunctionID.FID_SMTX)).toBe(false);
  GameAction.doAction(HOUSE);
  await until(() => said().includes('31'));
  expect(page().isOpen).toBe(false);
});
