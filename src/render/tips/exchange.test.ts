/*
 * Plays the popups that turn items into something else: shards into crystals, fragments into
 * heroes, chests into rewards, and heroes back out of their binding. Every test gets a new player
 * and then gifts, and waits until the client's bag shows them before it opens a popup. Results are
 * compared on both sides, item counts in the client's bag and heroes on the server.
 */
import { beforeEach, expect, test } from 'vitest';
import type { Button } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import type { Player } from '../../../server/feature';
import { heroes } from '../../../server/player/heroes';
import { gift, play } from '../../../tests/play';
import { find, read, said, tap, until } from '../../../tests/player';
import { LayHeroSummon } from '../summon/LayHeroSummon';
import { MgrUnBindHero } from './MgrUnBindHero';
import { RandomBoxTip } from './RandomBoxTip';
import { TipExchangeBox } from './TipExchangeBox';
import { TipSuiPian } from './TipSuiPian';

const SHARDS = 430037;
const CRYSTALS = 430038;
const FRAGMENTS = 421001;
const CHESTS = 400007;
/** A common and a rare reward. */
const PILLS = [480001, 430031];
const UNBINDERS = 490006;

let ann: Player;
const item = (id: number) => GlobalData.data.GetBag.getItemByBaseId(id)!;
const held = (id: number) => GlobalData.data.GetBag.GetItemCnt(id);
/**
 * There is no entry before the first fragments arrive, despite the `!`, so the waits below read it
 * with `?.`.
 */
const fragments = () => GlobalRef.s_Bag.m_FragDic.get(FRAGMENTS)!;

beforeEach(async () => {
  ann = await play();
});

test('ten shards become a crystal, as often as there are enough', async () => {
  await gift(ann, { goods: `${SHARDS}_25` });
  await until(() => held(SHARDS));
  const popup = TipExchangeBox.getMe();
  popup.openLay(item(SHARDS));
  // Whether one less and one more can be chosen, in this order. Both buttons have to exist, hence
  // the wait before the first call.
  const canStep = () => ['btnRec', 'btnAdd'].map((button) => !(find(button) as Button).disabled);
  await until(() => find('btnAdd'));
  // The popup starts with the most that 25 shards allow, two crystals for 20, so only the way down
  // is open.
  expect(canStep()).toEqual([true, false]);
  await tap('btnRec');
  expect(await read('labnums')).toBe('10/25');
  expect(canStep()).toEqual([true, true]);
  await tap('btnRec');
  expect(await read('labnums')).toBe('0/25');
  expect(canStep()).toEqual([false, true]);
  await tap('btnDone');
  expect(said()).toContain('请选择使用数量');
  await tap('btnAdd');
  await tap('btnDone');
  // One crystal was chosen, so 25 - 10 = 15 shards remain.
  await until(() => held(SHARDS) === 15 && held(CRYSTALS) === 1);

  popup.openLay(item(SHARDS));
  await tap('btnDone');
  await until(() => held(SHARDS) === 5 && held(CRYSTALS) === 2);
  popup.openLay(item(SHARDS));
  // Even without enough shards the popup starts at one crystal, and refuses only when it is
  // confirmed.
  expect(await read('labnums')).toBe('10/5');
  await tap('btnDone');
  expect(said()).toContain('道具不足，无法兑换');

  // 5 + 99994 = 99999 shards make 9999 crystals, for which 99990 are needed.
  await gift(ann, { goods: `${SHARDS}_99994` });
  await until(() => held(SHARDS) === 99_999);
  popup.openLay(item(SHARDS));
  expect(await read('labnums')).toBe('99990/99999');
});

test("fifty fragments become a hero, fewer don't", async () => {
  await gift(ann, { goods: `${FRAGMENTS}_99` });
  await until(() => fragments()?.dwCount);
  const before = heroes(ann).all.length;
  TipSuiPian.getMe().open(fragments());
  await tap('btnComp');
  // 99 fragments are enough for one hero only, so no number is asked for and 99 - 50 = 49 remain.
  await until(() => fragments()?.dwCount === 49);
  expect(heroes(ann).all).toHaveLength(before + 1);
  // One of the rarest introduces himself, after he has been added.
  await until(() => LayHeroSummon.getMe().isOpen);
  LayHeroSummon.getMe().TurnOff();
  TipSuiPian.getMe().open(fragments());
  await tap('btnComp');
  expect(said()).toContain('碎片不足，无法合成伙伴');
  // With enough fragments for several heroes, a popup asks for the number.
  await gift(ann, { goods: `${FRAGMENTS}_51` });
  await until(() => fragments()?.dwCount === 100);
  TipSuiPian.getMe().open(fragments());
  await tap('btnComp');
  await tap('btnDone');
  await until(() => heroes(ann).all.length === before + 3);
});

test('all chests are opened at once, and the player has what was in them', async () => {
  await gift(ann, { goods: `${CHESTS}_60` });
  await until(() => held(CHESTS));
  RandomBoxTip.getMe().open(item(CHESTS));
  expect(await read('labNum')).toBe('60');
  // Counted beforehand, as only the increase shows what the chests gave.
  const before = PILLS.map(held);
  await tap('btnDone');
  await until(() => held(CHESTS) === 0 && PILLS.every((id, at) => held(id) > before[at]!));
});

test('heroes are unbound for as many items as they are', async () => {
  await gift(ann, { goods: `${UNBINDERS}_20`, heroes: '100105,100105,100105' });
  await until(() => held(UNBINDERS));
  const before = heroes(ann).all.length;
  MgrUnBindHero.getMe().TurnOn();
  // The second tap adds another copy of the same hero, so two heroes go and 20 - 2 = 18 items
  // remain.
  await tap('listItems/add:1');
  await tap('listItems/add:1');
  await tap('btnSure');
  await until(() => heroes(ann).all.length === before - 2);
  await until(() => held(UNBINDERS) === 18);
});
