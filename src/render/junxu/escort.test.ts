/*
 * Plays the escort feature end to end, with client pages driven by taps against server functions
 * called directly on the same world. Tests move the world clock to departure hours and shift a
 * cart's own times to pass protection or reach arrival, so nothing waits for real travel. They
 * then compare what the pages show with the server's cart and the goods counted. The last test
 * needs no world and checks the timetable, the luck and the travel times as plain functions.
 */
import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { freightOf, hoursAt, luckAt, travelTime, travelTimeTo } from '#logic/entity/escort';
import type { Player } from '../../../server/feature';
import { escort, setOut } from '../../../server/features/escort/road';
import { rob, robPlayer } from '../../../server/features/escort/robberies';
import { countOf } from '../../../server/goods';
import { found, join } from '../../../server/guilds';
import { personNamed } from '../../../server/people';
import { EASY_RIVAL, residentsOf } from '../../../server/residents';
import { alter } from '../../../tests/alter';
import { comeBack, play } from '../../../tests/play';
import { find, said, tap, until } from '../../../tests/player';
import { playStrong } from '../../../tests/strong';

const POINTS = 55;
/** China time; a Monday and a Saturday are used. */
const secondsAt = (time: string) => Date.parse(`${time}+08:00`) / 1000;

/** Skips to the next departure hours on a day without double rewards. */
async function goToHours({ world }: Player) {
  // Each round lands 60 seconds past the next phase: with a phase 1000 seconds away, 1060 are
  // added. Days whose luck holds buff 1 are skipped, because a doubled freight would upset the
  // amounts compared later.
  do world.switches.ahead += world.features.nextPhase(world, 'escort')! - world.now + 60;
  while (luckAt(world.now).some(({ buffid }) => buffid === 1));
  // A new day closes open windows.
  world.tick();
  await comeBack();
}
/**
 * Makes a cart older without touching the world clock. Start and arrival move by the same amount,
 * so the length of the trip is kept; a negative number moves both later.
 */
const lose = (player: Player, seconds: number) =>
  player.world.run(() => {
    const cart = escort(player).cart!;
    cart.since -= seconds;
    cart.ends -= seconds;
  });

test('a cart sets out alone, is stopped, arrives and is unloaded once', async () => {
  const ann = await play({ level: 60, day: 8 });
  await goToHours(ann);
  // Fixes the drawn quality at 3, so that the cart's freight can be worked out below with
  // freightOf(3).
  ann.world.run(() => Object.assign(escort(ann), { drawn: 3 }));
  const page = GlobalRef.s_JunXu;
  page.TurnOn();
  await until(() => page.isOpen && !page.uiView!.btnEscort.disabled);
  await tap('btnEscort');
  await tap('btnChoose');
  await until(() => page.PlayerInfo?.curescortqua === 3 && page.uiView!.btnQuicken.visible);
  await tap('btnEscort');
  await until(() => said().includes('车还在路上，等一等'));

  // The cart is protected at first; later it can be robbed twice.
  const robber = personNamed(ann.world, `s1.${EASY_RIVAL}`)!;
  const stop = () => ann.world.run(() => rob(robber, { targetonlyid: ann.id }));
  // Right after departure the robbery is refused; with 600 seconds taken off, the same call goes
  // through.
  expect(stop).toThrow();
  lose(ann, 600);
  stop();
  await until(() => find('imgTipReport'));
  await tap('btnReport');
  await until(() => GlobalRef.s_JunXuRep.uiView?.listLog.array.length === 1);
  GlobalRef.s_JunXuRep.TurnOff();
  // Closing the report list must already have cleared the hint, hence no waiting here.
  expect(find('imgTipReport')).toBeFalsy();
  ann.world.run(() => {
    // Sets the count to the limit directly instead of staging another robbery; the next attempt
    // has to throw.
    escort(ann).cart!.robbed = 2;
  });
  expect(stop).toThrow();
  // An hour is enough to put the arrival in the past, which the page shows by hiding btnQuicken.
  lose(ann, 3600);
  const before = countOf(ann, POINTS);
  // The points and the arrival time are read before the tap, since unloading pays out and takes
  // the cart off the road.
  const { ends } = escort(ann).cart!;
  const whole = new Map(freightOf(3)).get(POINTS)!;
  await until(() => !page.uiView!.btnQuicken.visible);
  await tap('btnEscort');
  await until(() => countOf(ann, POINTS) > before);
  // Expected payout for quality 3 after two robberies, reckoned at the arrival time. It has to
  // match exactly and also be less than the whole freight.
  const left = new Map(freightOf(3, 1, 2, ends)).get(POINTS)!;
  expect(countOf(ann, POINTS) - before).toBe(left);
  expect(left).toBeLessThan(whole);
  // The unloading must have been answered before the next request is sent by hand. That one finds
  // no cart any more and gets only the message.
  await until(() => !page.requestLock.isLocked);
  page.request(7);
  await until(() => said().includes('路上没有你的车'));
  page.TurnOff();
});

test('a cart that is still on its way when the hours are over can be hurried', async () => {
  const ann = await play({ level: 60, day: 8, goods: '2_1000' });
  await goToHours(ann);
  ann.world.run(() => setOut(ann, {} as never));
  // Distance to one minute past the next phase, taken before the clock moves. If it is 5000, the
  // clock goes 5000 ahead and lose(-5000) moves the cart just as far, so the time left on the road
  // is the same as before.
  const over = ann.world.features.nextPhase(ann.world, 'escort')! + 60 - ann.world.now;
  ann.world.switches.ahead += over;
  ann.world.tick();
  lose(ann, -over);
  await comeBack();
  const page = GlobalRef.s_JunXu;
  page.TurnOn();
  await until(() => page.isOpen && page.uiView!.btnQuicken.visible);
  await tap('btnQuicken');
  await tap('确定');
  // Hurrying is proved on both sides: the server's arrival is no longer in the future, and the
  // page has withdrawn the button.
  await until(() => escort(ann).cart!.ends <= ann.world.now && !page.uiView!.btnQuicken.visible);
  page.TurnOff();
});

test('a robbery is watched, takes its share at once, and is told to both', async () => {
  const ann = await playStrong();
  await goToHours(ann);
  const owner = personNamed(ann.world, `s1.${EASY_RIVAL}`)!;
  ann.world.run(() => {
    // The resident may already have a cart under way. Clearing it gives a fresh one whose robbed
    // count can be expected to be exactly 1.
    escort(owner).cart = undefined;
    setOut(owner, {} as never);
  });
  lose(owner, 300);
  const before = countOf(ann, POINTS);
  const { s_JunXu: page, s_JunXuFField: field, s_JunXuRep: reports } = GlobalRef;
  page.TurnOn();
  // The page has to know the owner's cart before it is asked to rob it.
  await until(() => page.GetOwnerOid(owner.id));
  page.rob(owner.id);
  await until(() => field.combating && field.isOpen, 500);
  // Checked while the fight is still being shown: the points and the robbed count do not wait for
  // its end, which CheckPlayEnd brings about only afterwards.
  expect(countOf(ann, POINTS)).toBeGreaterThan(before);
  expect(escort(owner).cart!.robbed).toBe(1);
  field.CheckPlayEnd();
  await tap('jiesuan3/btnDone');
  await until(() => page.isOpen && page.GetOwnerOid(owner.id)?.robbedcount === 1);
  await tap('btnReport');
  await until(() => reports.uiView!.listLog.array.length === 1);
  reports.TurnOff();
  page.TurnOff();
});

test('a cart that leaves the road keeps its row, so that a tap never robs the next one', async () => {
  const ann = await play({ level: 60, day: 8 });
  await goToHours(ann);
  const { s_JunXu: page, s_JunXuMenu: menu } = GlobalRef;
  page.TurnOn();
  await tap('btnEscortMenu');
  await until(() => menu.isOpen && menu.uiView!.listSupportMe.array.length > 1);
  const names = () => menu.uiView!.listSupportMe.array.map(({ name }) => name);
  const before = names();
  // Cuts the first cart out of the server's answer, as if it had left the road between two
  // queries.
  alter({ '31.120': (sent) => ({ infos: sent.infos!.slice(1) }) });
  page.Op_QueryInfo();
  await until(() => !menu.uiView!.listSupportMe.array[0]!.btnChoose.visible);
  // The old rows must keep their places; the slice leaves room for new carts added behind them.
  // Only opening the menu anew drops the departed row.
  expect(names().slice(0, before.length)).toEqual(before);
  menu.TurnOff();
  await tap('btnEscortMenu');
  expect(names()).not.toContain(before[0]);
  menu.TurnOff();
  page.TurnOff();
});

test('members go along once at a time, and their own carts pass', async () => {
  const ann = await play({ level: 60, day: 8 });
  await goToHours(ann);
  const { world } = ann;
  // Helper and robber are taken from residents without a cart, so that neither is busy with an
  // escort of their own at the start.
  const [friend, stranger] = residentsOf(world).filter((one) => !escort(one).cart);
  world.run(() => {
    const guild = found(ann, { name: 'carters' });
    for (const one of [friend!, stranger!]) join(one, guild);
  });
  const send = (player: Player, helper: Player) =>
    world.run(() => setOut(player, { targetonlyid: helper.id } as never));
  send(ann, friend!);
  // The friend is already travelling with the first cart and cannot be taken along by a second
  // one.
  expect(() => send(stranger!, friend!)).toThrow();
  lose(ann, 600);
  // The 600 seconds have ended the protection, so it is the shared guild that makes the robbery
  // throw. robPlayer reports the same case with false instead.
  expect(() => world.run(() => rob(stranger!, { targetonlyid: ann.id }))).toThrow();
  expect(world.run(() => robPlayer(stranger!))).toBe(false);
});

test('carts set out at their hours, with the luck of the day', () => {
  // hoursAt gives the index of the departure period, or -1 outside them. A period includes its
  // first second and excludes its end: 12:00:00 is already 0, and 23:00 is -1 again.
  expect(hoursAt(secondsAt('2031-05-05T11:59:59'))).toBe(-1);
  expect(hoursAt(secondsAt('2031-05-05T12:00:00'))).toBe(0);
  expect(
    ['20:59', '21:00', '23:00'].map((time) => hoursAt(secondsAt(`2031-05-05T${time}:00`))),
  ).toEqual([1, 2, -1]);
  const luck = (time: string) => luckAt(secondsAt(time)).map(({ buffid }) => buffid);
  // Buff 3 is there on both days, while buff 1 comes on Saturday only and is gone by 23:30.
  expect(luck('2031-05-05T22:00:00')).toEqual([3]);
  expect(luck('2031-05-10T22:00:00')).toEqual([1, 3]);
  expect(luck('2031-05-10T23:30:00')).toEqual([3]);
  expect(
    ['12:30', '18:30'].map((time) => travelTime(1, secondsAt(`2031-05-05T${time}:00`)) / 60),
  ).toEqual([15, 20]);
  // The client derives the duration from the arrival time.
  for (const time of ['12:00', '13:59', '18:00', '22:59']) {
    // The times lie at the edges of the periods. A cart leaving at 22:59 arrives after 23:00, when
    // no departure is possible, and its duration must still be found from the arrival alone.
    const since = secondsAt(`2031-05-05T${time}:00`);
    const whole = travelTime(1, since);
    expect(travelTimeTo(1, since + whole)).toBe(whole);
  }
});
