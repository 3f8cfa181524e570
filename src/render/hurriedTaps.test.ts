/*
 * Plays the client against a game server in the same process and taps repeatedly at one place
 * while the page beneath changes. A test starts with `play`, opens a page, notes where a button is
 * and sends taps with chosen delays to that place. Whether a tap got through is read from clicks
 * heard on the stage, from goods that the player has left, from requests and messages, or from
 * windows that opened. The waits matter as much as the taps: state is compared only after a page
 * has come or answers have arrived.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { stage } from '#engine';
import { Resource } from '#enmu/item';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CardUtils } from '#logic/entity/CardUtils';
import { FriendList } from '#logic/entity/friends';
import { HuntState } from '#logic/entity/warGod';
import type { Player } from '../../server/feature';
import { drawRivals } from '../../server/features/arena/fights';
import { circle } from '../../server/features/friends';
import { countOf } from '../../server/goods';
import { sendMail } from '../../server/player/mail';
import { residentsOf } from '../../server/residents';
import { alter } from '../../tests/alter';
import { seeList } from '../../tests/gains';
import { onMessage, onRequest } from '../../tests/intercept';
import { answered, play, upToDate } from '../../tests/play';
import {
  arrivals,
  find,
  placeOf,
  tap,
  tapAfter,
  tapAt,
  textsOn,
  until,
  wait,
} from '../../tests/player';
import { LayFightRet } from './arena/LayFightRet';
import { LayJieSuan2 } from './battle/LayJieSuan2';
import { PanelClanList } from './clan/PanelClanList';
import { LayGotItm } from './item/LayGotItm';
import { TuShuGuan } from './jueXue/TuShuGuan';
import type { MgrCmn } from './MgrCmn';
import { LayMailDetail } from './mail/LayMailDetail';
import { RobResPanel } from './raider/RobResPanel';
import { LayHeroSummon } from './summon/LayHeroSummon';
import { LayCYBoss } from './wargod/LayCYBoss';

/** Copper, ingots, experience for fates, and scrolls for skills. */
const PURSE = '1_50000000|2_50000|12_50000|480011_100';
/**
 * Ten of these are spent by each draw in the tests below, so a stock of 1000 does not run out.
 */
const ORDER = 207012;
const HERO = 100110;
/**
 * Waited after a window opens or closes, before the next tap or measurement.
 */
const SLIDE_MS = 300;
/** At the edge of a page. */
const EMPTY = { x: 745, y: 660 };

/**
 * Pages are looked up by functions because the tables of `test.each` are built when the module
 * loads, before `play` has run.
 */
const shop = () => GlobalRef.s_SMShop;
const orders = () => GlobalRef.s_RandYuanZheng;
const fates = () => GlobalRef.s_LieMing;
const library = () => TuShuGuan.getMe();
const arena = () => GlobalRef.s_RaceMgr;
const guilds = () => GlobalRef.s_ClanMgr;
/**
 * Compares with false, so a button that is missing, or whose `isFree` is undefined, does not count
 * as paid.
 */
const isPaid = (button: string) => find(button)?.isFree === false;

// Each last target is replaced with something that costs something, or undoes the tap.
test.each<[string, page: () => MgrCmn, targets: string[], hasCome: () => unknown]>([
  ['goods under a window', shop, ['btnBuyAll', 'btnCancel'], () => !find('btnCancel')],
  ['a paid refresh', orders, ['checkQuick', 'btnRefresh'], () => find('btnRefreshYB')],
  ['a paid divination', fates, ['btnDivineOne'], () => isPaid('btnDivineOne')],
  ['a withdrawal', guilds, ['btnApply:1'], () => isPaid('btnApply:1')],
  ['the next level', library, ['惊鸿一剑', 'btnUp'], () => find('btnQianHua')],
])('repeated taps hit %s only after a pause', async (_, page, targets, hasCome) => {
  await play({ level: 80, day: 20, goods: PURSE });
  page().TurnOn();
  let at = { x: 0, y: 0 };
  // After the loop, `at` holds the place of the last target, where the repeated taps go.
  for (const target of targets) {
    at = await placeOf(target);
    tapAfter(2000, at);
  }
  await until(hasCome);
  wait(SLIDE_MS);
  const clicked = vi.fn();
  // The mock is passed twice so that `offAll(clicked)` can find and remove it later.
  stage.on('click', clicked, clicked);
  // The counts are running totals: [0, 0, 1] means that the first two taps were swallowed and the
  // third was heard. A tap that got through too early would also raise the later numbers.
  const heard = [400, 700, 1100].map((ms) => {
    tapAfter(ms, at);
    return clicked.mock.calls.length;
  });
  stage.offAll(clicked);
  expect(heard).toEqual([0, 0, 1]);
});

test.each([
  ['a place at the crystal', () => GlobalRef.s_Crystal, 'btnAddSlot', 'btnResRefresh'],
  ['an offering', () => GlobalRef.s_WSjisi, 'listWorship/button:3', 'btnConfirm'],
] as const)(
  'taps at one place ask for the price of %s, but never pay',
  async (_, page, at, pay) => {
    const ann = await play({ level: 80, day: 20, goods: PURSE });
    page().TurnOn();
    const place = await placeOf(at);
    const ingots = countOf(ann, Resource.INGOTS);
    // Each round waits for the answer, so a payment by any of the four taps would show in the
    // count of ingots afterwards.
    for (let taps = 0; taps < 4; taps++) {
      tapAt(place);
      wait(SLIDE_MS);
      await answered();
    }
    expect(countOf(ann, Resource.INGOTS)).toBe(ingots);
    // The taps may have left the question for the price open or closed. If it is closed, one more
    // tap brings it back.
    if (!find(pay)) tapAt(place);
    // Paying on purpose shows that the purchase was possible, so the unchanged ingots above were
    // not due to a dead button.
    await tap(pay);
    await until(() => countOf(ann, Resource.INGOTS) < ingots);
  },
);

// Counterpart of the first test, where a tap with the same delay of 700 ms is still swallowed.
test('a button that only opens a window reacts where the finger has opened its page', async () => {
  await play({ level: 80 });
  const at = await placeOf('btnBag');
  tapAfter(2000, at);
  await placeOf('btnMelt');
  tapAfter(700, at);
  await until(() => GlobalRef.s_EquipResolve.isOpen);
});

test('goods in a letter are taken where the finger has opened it', async () => {
  const ann = await play({ level: 80 });
  ann.world.run(() => {
    // Enough letters that a row of the list lies where the open letter has its button.
    for (let i = 0; i < 12; i++) sendMail(ann, { title: '雨伞', text: '还你。', goods: [[1, 10]] });
  });
  GlobalRef.s_MainMgr.TurnOn();
  await tap('listMail/雨伞');
  // The letter is opened once only to measure its button, then closed, so that the next tap at
  // that place hits a row of the list.
  const letter = LayMailDetail.getMe();
  const { x, y } = await placeOf('btnGet');
  letter.TurnOff();
  wait(SLIDE_MS);
  // Rows have gaps.
  const at = { x, y: y + 25 };
  tapAfter(2000, at);
  await until(() => letter.isOpen);
  wait(SLIDE_MS);
  const copper = countOf(ann, Resource.COPPER);
  tapAfter(700, at);
  await until(() => countOf(ann, Resource.COPPER) > copper);
});

test('taps at one place draw again and again, also after a celebration', async () => {
  const ann = await play({ level: 80, day: 20, goods: `${ORDER}_1000` });
  const { s_SummonMgr: hall } = GlobalRef;
  hall.TurnOn();
  await until(() => find('btn10'));
  hall.View!.checkBack.selected = hall.View!.checkSkip.selected = true;
  await tap('btn10');
  await seeList(LayGotItm.getMe());
  const at = await placeOf('btnAgain');
  let draws = 0;
  // A tap counts as a draw only if the button was in view before it. Other taps must cost nothing.
  for (let taps = 0; taps < 12; taps++) {
    const isOffered = !!find('btnAgain');
    const before = countOf(ann, ORDER);
    tapAfter(700, at);
    await answered();
    wait(700);
    expect(before - countOf(ann, ORDER)).toBe(isOffered ? 10 : 0);
    draws += Number(isOffered);
  }
  // Without a minimum, the loop would also pass if the button never came back.
  expect(draws).toBeGreaterThan(6);
});

test.each([
  ['immediately', false, [10, 20, 30]],
  ['after a pause if a hero was introduced', true, [0, 0, 0]],
])('repeated taps on 召唤十次 draw again %s', async (_, isGreat, expected) => {
  const ann = await play({ level: 80, day: 20, goods: `${ORDER}_1000` });
  const introduction = LayHeroSummon.getMe();
  // Decides whether a hero is introduced, whatever the draw has brought.
  vi.spyOn(introduction, 'arriveBefore').mockImplementation(() => {
    if (isGreat) introduction.open(CardUtils.getNewCard(HERO));
    return false;
  });
  const { s_SummonMgr: hall } = GlobalRef;
  hall.TurnOn();
  const at = await placeOf('btn10');
  hall.View!.checkBack.selected = hall.View!.checkSkip.selected = true;
  tapAfter(2000, at);
  // The button is still disabled.
  tapAfter(700, at);
  if (isGreat) {
    // The introduction has to be tapped away before the button for the next draw can be awaited.
    await until(() => introduction.isOpen);
    wait(1000);
    tapAfter(3000, at);
  }
  await until(() => find('btnAgain'));
  // Taken after the first draw, so only the repeated taps count. The totals add up: 10, 20, 30 if
  // each tap draws, and 0 throughout if none does.
  const before = countOf(ann, ORDER);
  const spent: number[] = [];
  for (let taps = 0; taps < 3; taps++) {
    wait(700);
    tapAfter(700, at);
    await answered();
    spent.push(before - countOf(ann, ORDER));
  }
  expect(spent).toEqual(expected);
});

test.each([
  ['the goods', true, 'btnAgain'],
  ['the cards', false, 'btnSure'],
])('a tap draws ten more as soon as %s have arrived', async (_, melts, button) => {
  const ann = await play({ level: 80, day: 20, goods: `${ORDER}_1000` });
  vi.spyOn(LayHeroSummon.getMe(), 'arriveBefore').mockReturnValue(false);
  const { s_SummonMgr: hall } = GlobalRef;
  hall.TurnOn();
  const at = await placeOf('btn10');
  // Decides what the draw ends with, and thereby which button is awaited below.
  hall.View!.checkBack.selected = melts;
  hall.View!.checkSkip.selected = true;
  tapAfter(2000, at);
  // The answer takes a moment, or the next tap would be a double tap.
  vi.spyOn(performance, 'now').mockReturnValue(performance.now() + 400);
  await until(() => find(button));
  wait(SLIDE_MS);
  const before = countOf(ann, ORDER);
  const again = find(button)!;
  // Aims at the button's centre, converted from its own coordinates to those of the stage.
  tapAfter(50, again.localToGlobal({ x: again.width / 2, y: again.height / 2 }));
  await answered();
  expect(before - countOf(ann, ORDER)).toBe(10);
});

test('the next request stays in its place when one is answered, until the list opens again or all are answered', async () => {
  const ann = await play({ level: 60 });
  const { asking } = circle(ann);
  const { s_FriendMgr: friends } = GlobalRef;
  const { world } = ann;
  world.run(() => {
    // Enters three residents as asking for friendship, keyed by their ids, before the page is
    // opened.
    for (const { id } of residentsOf(world).slice(0, 3)) asking[id] = world.now;
  });
  friends.TurnOn();
  await tap('申请');
  await until(() => find('listApp/btnRefuse:3'));
  const first = await placeOf('listApp/btnRefuse:1');
  const waiting = () => friends.listOf(FriendList.requests).length;
  tapAt(first);
  await until(() => waiting() === 2 && !find('listApp/btnRefuse:3'));
  // With requests A, B and C, refusing A leaves B and C in their rows. This second tap falls on
  // A's empty row, and `btnRefuse:1` then finds B.
  tapAt(first);
  await tap('listApp/btnRefuse:1');
  await until(() => waiting() === 1);
  friends.TurnOff();
  friends.TurnOn();
  await tap('申请');
  // Opening the list again moves the last request up to the first row.
  expect(await placeOf('listApp/btnRefuse:1')).toEqual(first);
  await tap('listApp/btnRefuse:1');
  await until(() => !waiting());
  const friendinfo = { szName: 's1.Ben', dwOnlyId: 1 };
  // A new request after the last answer takes the first row, although the list was not opened
  // again.
  ann.send('10.8', { btType: FriendList.requests, friendinfo });
  expect(await placeOf('listApp/btnRefuse')).toEqual(first);
});

test.each<[string, page: () => MgrCmn, button: string, change: (ann: Player) => unknown]>([
  [
    'the choice of opponents',
    arena,
    'listChaPlayer/gold',
    (ann) => ann.world.run(() => drawRivals(ann)),
  ],
  [
    "a boss's phase",
    () => LayCYBoss.getMe(),
    'btnChlg',
    (ann) => ann.send('2.106', { cylev: 1, cyfightstate: HuntState.hunt }),
  ],
  [
    'the order of guilds',
    () => PanelClanList.getMe(),
    'btnApply:2',
    (ann) => {
      // The same guilds come in reverse, so only their order changes.
      alter({ '6.5': ({ ClanMsg }) => ({ ClanMsg: [...ClanMsg!].reverse() }) });
      // A guild has declined her application.
      ann.send('6.1', { btType: 0 });
    },
  ],
])(
  'a tap at the moment in which %s changes on an open page hits nothing',
  async (_, page, button, change) => {
    const ann = await play({ level: 60, day: 8 });
    page().TurnOn();
    const at = await placeOf(button);
    await answered();
    // Lands away from the button, so the swallowed tap below cannot be explained by an earlier one
    // at the same place.
    tapAfter(2000, EMPTY);
    // All texts of the page joined serve as a fingerprint that shows when the change has been
    // drawn.
    const texts = () => textsOn(page().uiView!).join();
    const before = texts();
    change(ann);
    await until(() => texts() !== before);
    const clicked = vi.fn();
    stage.on('click', clicked, clicked);
    const heard = [100, 1500].map((ms) => {
      tapAfter(ms, at);
      return clicked.mock.calls.length;
    });
    stage.offAll(clicked);
    // Running totals again: the tap right after the change is lost, the later one is heard.
    expect(heard).toEqual([0, 1]);
  },
);

test.each<[string, page: () => MgrCmn, ways: string[], button: string, result: () => MgrCmn]>([
  ['a boss', () => GlobalRef.s_WBoss, [], 'btnChlg', () => LayJieSuan2.getMe()],
  ['an opponent', arena, [], 'listChaPlayer/gold', () => LayFightRet.getMe()],
  ['an owner', () => GlobalRef.s_Grab, ['box1'], 'one:1', () => RobResPanel.getMe()],
])(
  'taps at one place begin one fight with %s until its result is seen, if fights are skipped',
  async (_, page, ways, button, result) => {
    await play({ level: 100, day: 8 });
    page().TurnOn();
    for (const way of [...ways, 'checkSkip']) await tap(way);
    const at = await placeOf(button);
    await answered();
    const fights = vi.fn();
    // Counts the messages about fights and passes every message on, or the result would never
    // open.
    onMessage((_player, message, send) => {
      if (message[0] === '7.11' || message[0] === '31.45') fights();
      send(...message);
    });
    // Stops as soon as the result is open, since a further tap would hit that window instead.
    for (let taps = 0; taps < 10 && !result().isOpen; taps++) {
      tapAfter(taps ? 400 : 2000, at);
      await arrivals();
    }
    // Also fails if no tap began a fight at all.
    expect(fights).toHaveBeenCalledOnce();
  },
);

test.each([
  ['a letter is claimed', () => GlobalRef.s_MainMgr, 'btnGet', '8.5', '8.1'],
  ['a guild gets an application', guilds, 'btnApply:1', '6.6', '6.3'],
] as const)('%s once, even if the new list is late', async (_, page, button, request, reload) => {
  const { world } = await play({ level: 60 });
  page().TurnOn();
  const at = await placeOf(button);
  await answered();
  const requests: string[] = [];
  onRequest((_player, { code }, answer) => {
    requests.push(code);
    answer();
  });
  world.switches.slow = 300;
  // Runs after a failed expectation too, so the delay does not remain switched on.
  onTestFinished(() => void Object.assign(world.switches, { slow: 0 }));
  tapAt(at);
  // Waits until the new list has been requested, not until it has arrived, so the old one can
  // still be on the page.
  await until(() => requests.includes(reload));
  // One for each letter.
  const count = () => requests.filter((code) => code === request).length;
  // One tap can send several requests, so the later number is compared with this one instead of
  // with 1.
  const before = count();
  wait(2000);
  tapAt(at);
  await upToDate();
  expect(count()).toBe(before);
});
