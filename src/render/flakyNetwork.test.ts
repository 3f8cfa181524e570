/*
 * Checks that an action happens exactly once when requests are refused, ignored, cut off or
 * answered late. The first test runs each entry of deeds through the failures of failAt and then
 * repeats it to see that the client still works. The second holds answers back while the same spot
 * is tapped twice. The third never answers, and lets another message arrive between two taps. In
 * each case the count comes from the server's state or from the requests it received, not from
 * what the windows show.
 */
import { expect, test, vi } from 'vitest';
import { handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { owned } from '#logic/data/owned';
import { LayGodWeaponInten } from '#render/card/LayGodWeaponInten';
import { MgrHeroLay } from '#render/card/MgrHeroLay';
import type { Player } from '../../server/feature';
import { summons } from '../../server/features/summons';
import { countOf, give } from '../../server/goods';
import { bag } from '../../server/player/bag';
import { heroes } from '../../server/player/heroes';
import { seeGains } from '../../tests/gains';
import { onRequest } from '../../tests/intercept';
import { answered, comeBack, type Gifts, play } from '../../tests/play';
import { find, placeOf, said, tap, tapAt, until, wait } from '../../tests/player';
import { RandomBoxTip } from './tips/RandomBoxTip';
import { TipExchangeBox } from './tips/TipExchangeBox';
import { TipSuiPian } from './tips/TipSuiPian';

const [HERO, ARTIFACT, TREASURE, GIFT] = [100105, 300611, 300603, 490014];
const artifact = () => GlobalData.data.GetBag.getItemByBaseId(ARTIFACT)!;

interface Deed {
  request: string;
  /**
   * Has to pay for doing the deed twice, since the first test repeats it.
   */
  gifts: Gifts;
  open(player: Player): void;
  /** Controls that are tapped then. */
  controls: string[];
  /** Returns how often it has been done. */
  done(player: Player): number;
  /** Whether a popup shows what it brings. */
  hasPopup?: boolean;
}

/**
 * The keys become the names of the tests.
 */
const deeds: Record<string, Deed> = {
  'a treasure is composed': {
    request: '3.34',
    gifts: { level: 60, goods: '480031_600|206087_120|430032_240' },
    open: () => GlobalRef.s_LingBaoMerage.TurnOn(),
    controls: ['yibao1/box2', 'btnComb'],
    done: (ann) => countOf(ann, TREASURE),
  },
  'a hero rises by a grade': {
    request: '3.32',
    gifts: { level: 60, heroes: `${HERO}`, goods: '480021_100|1_1000000' },
    open(ann) {
      const hero = heroes(ann).all.find(({ cardid }) => cardid === HERO)!;
      MgrHeroLay.getMe().OpenCardTabByOid(hero.cardonlyid, 2);
    },
    controls: ['TabSubType/item1', 'btnQuaUp'],
    done: (ann) => heroes(ann).all.find(({ cardid }) => cardid === HERO)!.insqua ?? 0,
  },
  'an artifact is strengthened': {
    request: '3.174',
    gifts: { level: 60, goods: `${ARTIFACT}_1|480034_100` },
    // The item is looked up on opening, as the bag is filled only after the login.
    open: () => LayGodWeaponInten.getMe().open(artifact()),
    controls: ['xianqiqianghua/btnIntens'],
    done: (ann) => bag(ann).items.find(({ dwBaseID }) => dwBaseID === ARTIFACT)!.gemstoneID ?? 0,
  },
  'the gift for many summons is taken': {
    request: '28.172',
    gifts: { level: 60 },
    open: () => GlobalRef.s_SummonMgr.TurnOn(),
    controls: ['BtnGift'],
    done: (ann) => countOf(ann, GIFT),
    hasPopup: true,
  },
};

/**
 * Refuses a request, ignores the second attempt, then processes the third one and drops the
 * connection. Returns a function that counts the attempts.
 */
function failAt(code: string): () => number {
  let times = 0;
  onRequest((player, request, answer) => {
    // Other requests are answered as usual, so just the tested one fails.
    if (request.code !== code) return answer();
    times++;
    if (times === 1) player.world.features.fail(player, request);
    if (times > 2) answer();
    // Comes after the answer: the server has done the deed, but the client may lose the connection
    // before it learns of it.
    if (times === 3) player.connection!.socket.terminate();
  });
  return () => times;
}

/** A request without an answer may be repeated after some seconds. */
async function giveUp() {
  await answered(500);
  wait(500);
}

test.each(Object.entries(deeds))('%s once, however flaky the connection is', async (_, deed) => {
  const ann = await play(deed.gifts);
  // Set on the server alone, so the client has to log in again to see it.
  summons(ann).forGift = 500;
  await comeBack();
  const asked = failAt(deed.request);
  const before = deed.done(ann);
  const times = () => deed.done(ann) - before;
  // The last control sends the request; the ones before it just lead there.
  const button = deed.controls.at(-1)!;

  deed.open(ann);
  for (const target of deed.controls) await tap(target);
  // The refusal has to be shown to the player before he tries again.
  await until(() => said().includes('服务器出了点问题'));

  await tap(button);
  await until(() => asked() === 2);
  await giveUp();

  // Kept to recognise the new connection after the third attempt drops this one.
  const { connection } = ann;
  await tap(button);
  await until(() => asked() === 3);
  await until(() => ann.connection && ann.connection !== connection);
  // The third attempt counts although its answer may be lost, and neither of the first two does.
  expect(times()).toBe(1);

  // No open window still offers what was done.
  await until(() => !find('shield'));
  if (deed.hasPopup) await seeGains();
  // The window may have closed, so it is opened again for the second time that the deed is done.
  if (!find(button)) deed.open(ann);
  await tap(button);
  await until(() => times() === 2);
});

/** Ten draws at a time, for ten tokens. */
const draws = (token: number, open: () => void, controls: string[]): Deed => ({
  request: '3.62',
  gifts: { level: 60, goods: `${token}_20` },
  open,
  controls,
  // Derived from the tokens left: 20 give 0, 10 give 1 and none give 2.
  done: (ann) => 2 - countOf(ann, token) / 10,
});

test.each([
  ['a hero rises by a grade', deeds['a hero rises by a grade']!],
  [
    'ten wishes are made',
    draws(207013, () => GlobalRef.s_SummonMgr.TurnOn(), ['ZhaoHuanTab/许愿', 'btnTen']),
  ],
  [
    'ten recruits of the season come',
    draws(207015, () => GlobalRef.s_SummonLimit.TurnOn(), ['btn10']),
  ],
  ['ten heroes are summoned', draws(207012, () => GlobalRef.s_SummonMgr.TurnOn(), ['btn10'])],
])('%s once by two taps while the answer is still under way', async (_, deed) => {
  const ann = await play(deed.gifts);
  const before = deed.done(ann);
  const late: (() => void)[] = [];
  onRequest((_player, { code }, answer) => {
    // Holding back answer also holds back the deed, as calling it is what lets the server process
    // the request.
    if (code === deed.request) late.push(answer);
    else answer();
  });
  deed.open(ann);
  for (const target of deed.controls.slice(0, -1)) await tap(target);
  // Taps go to a position, so the second one lands there even if the button has been disabled or
  // covered.
  const button = await placeOf(deed.controls.at(-1)!);
  for (let time = 0; time < 2; time++) {
    tapAt(button);
    wait(1300);
    // The server answers everything else, also the pings.
    const answered = vi.fn();
    // Once this later request is answered, anything sent by the tap before it has arrived, too.
    GlobalRef.send2svr('16.1', { _type: 1 }, handler(null, answered));
    await until(() => answered.mock.calls.length);
  }
  // The second tap sent nothing while the first request was open.
  expect(late).toHaveLength(1);
  ann.world.run(late[0]!);
  await until(() => deed.done(ann) === before + 1);
});

const COPPER = 1;
const item = (id: number) => GlobalData.data.GetBag.getItemByBaseId(id)!;

test.each([
  [
    'ten of 30 shards are exchanged',
    '430037_30',
    () => TipExchangeBox.getMe().openLay(item(430037)),
    ['btnRec'],
  ],
  [
    'one of two heroes is composed',
    '421001_150',
    () => TipSuiPian.getMe().open(GlobalRef.s_Bag.m_FragDic.get(421001)!),
    ['btnComp', 'btnRec'],
  ],
  [
    'some of the chests are opened',
    '400007_60',
    () => RandomBoxTip.getMe().open(item(400007)),
    ['btnRec'],
  ],
])(
  '%s by two taps on a slow connection, while other messages arrive',
  async (_, goods, open, controls) => {
    const ann = await play({ level: 60, goods });
    const asked: string[] = [];
    // Records each request without calling answer, so from here on the client gets no replies.
    onRequest((_player, { code }) => void asked.push(code));

    const choose = async () => {
      open();
      for (const target of controls) await tap(target);
    };
    await choose();
    // Drops what was sent while the window opened, so that just the taps on btnDone count.
    asked.length = 0;
    await tap('btnDone');
    await until(() => asked.length);
    const copper = owned(COPPER);
    // Sends the client a change that has nothing to do with the request. It must not make the
    // button send again.
    ann.world.run(() => give(ann, `${COPPER}_500`));
    await until(() => owned(COPPER) !== copper);
    // Some windows close after the first tap, and fade out.
    wait(500);
    // If the window has closed, the same choice is made again to get a second tap.
    if (!find('btnDone')) await choose();
    await tap('btnDone');
    // Requests arrive in order: after this one, the others have arrived, too.
    GlobalRef.send2svr('16.1', { _type: 1 });
    await until(() => asked.includes('16.1'));
    // One request from the two taps, and the 16.1 sent after them.
    expect(asked).toHaveLength(2);
  },
);
