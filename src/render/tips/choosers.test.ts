/*
 * Plays the popups in which a player chooses what to open, unbind or take apart, from the tap to
 * the changed bag. Each test starts a player with the goods it needs, opens a popup through
 * `getMe`, and taps its controls by name. The answers arrive later, so `until` waits for the new
 * counts before anything is compared. `ann` is shared and replaced by each start, while `item` and
 * `held` read the client's bag.
 */
import { describe, expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { OrnamentWork } from '#logic/entity/ornaments';
import type { Player } from '../../../server/feature';
import { addOrnament, ornaments } from '../../../server/features/ornamentBag';
import { heroes } from '../../../server/player/heroes';
import { seeGains } from '../../../tests/gains';
import { comeBack, play } from '../../../tests/play';
import { read, said, tap, until } from '../../../tests/player';
import { LayLingshiResolve } from './LayLingshiResolve';
import { MgrUnBindHero } from './MgrUnBindHero';
import { RandomBoxTip } from './RandomBoxTip';
import { TipChooseBox } from './TipChooseBox';
import { TipZiXuanBox } from './TipZiXuanBox';

let ann: Player;
const item = (id: number) => GlobalData.data.GetBag.getItemByBaseId(id)!;
const held = (id: number) => GlobalData.data.GetBag.GetItemCnt(id);

async function begin(goods: string, heroes?: string) {
  ann = await play({ goods, heroes });
}

async function times(count: number, target: string) {
  for (let i = 0; i < count; i++) await tap(target);
}

describe('choosing out of chests', () => {
  const CHEST = 490011;

  test('goes as far as the chests and the day allow', async () => {
    await begin(`${CHEST}_10`);
    const tip = TipChooseBox.getMe();
    tip.open(item(CHEST));
    await tap('btnDone');
    expect(said()).toContain('请先选择要领取的奖励');
    // Numbers after the colon count from one. Two of the second reward use two chests, which
    // leaves 10 - 2 = 8.
    await times(2, 'listItems/add:2');
    await tap('btnDone');
    await until(() => held(CHEST) === 8);
    await seeGains();

    // Two of five are used today.
    tip.open(item(CHEST));
    // `Max` is what can still be added: 5 for the day less 2 used gives 3, although 8 chests are
    // left.
    await until(() => tip.Max === 3);
    await times(2, 'listItems/add:1');
    // Only the first of these taps counts, as two of the three places are already taken. `HasSel`
    // holds the chosen rewards, counted from zero.
    await times(3, 'listItems/add:2');
    expect([tip.Used, tip.Max, tip.HasSel]).toEqual([3, 0, [0, 1]]);
    await tap('listItems/red:1');
    expect([tip.Used, tip.Max]).toEqual([2, 1]);
    await tap('btnDone');
    await until(() => held(CHEST) === 6);
  });

  test('with sliders takes back what is too much', async () => {
    await begin('490002_3');
    const tip = TipZiXuanBox.getMe();
    tip.open(item(490002));
    await until(() => tip.isOpen && tip.uiView!.listItem.cells.length);
    const slide = (cell: number, value: number) => {
      const slider = (tip.uiView!.listItem.cells as any[])[cell].getChildByName('sliPully');
      slider.value = value;
      // Read back instead of returning `value`, because the popup may have moved the slider again.
      return slider.value;
    };
    // With three chests, cell 1 can't go to 3 while cell 0 holds 1, and falls back to 0. It can go
    // to 2, after which cell 0 is refused 3 and stays at 1. At the end 0 + 2 are used and one is
    // left.
    const slid = [slide(0, 1), slide(1, 3), slide(1, 2), slide(0, 3), slide(0, 0)];
    expect([slid, tip.Used, tip.Max]).toEqual([[1, 0, 2, 1, 0], 2, 1]);
  });
});

test('of chests with locks as many are opened as there are keys', async () => {
  const [CHEST, KEY] = [490013, 206101];
  await begin(`${CHEST}_5|${KEY}_3`);
  const tip = RandomBoxTip.getMe();
  tip.open(item(CHEST));
  expect(await read('labNum')).toBe('3');
  await tap('btnDone');
  // Three keys open three of the five chests, so two chests and no key remain.
  await until(() => held(CHEST) === 2 && !held(KEY));
  await tap('gongxihuode2/btnConfirm');
  tip.open(item(CHEST));
  await until(() => tip.isOpen);
  await tap('btnDone');
  expect(said()).toContain('没有可以使用的道具');
});

test('heroes are unbound when the server agrees, the least grown first, ten at once', async () => {
  const copies = Array(11).fill(100105).join();
  // The first of a kind is in the line-up.
  await begin('490006_20', `100205,${copies},101105,101105`);
  const grown = heroes(ann).all.filter(({ cardid }) => cardid === 100105);
  // Gives the eleven copies the levels 50 down to 40, so that the survivors show which ones were
  // taken.
  grown.forEach((hero, at) => {
    hero.lev = 50 - at;
  });
  await comeBack();
  MgrUnBindHero.getMe().TurnOn();
  await until(() => MgrUnBindHero.getMe().isOpen);
  await tap('listItems/add:2');
  // One hero is chosen already, so nine of these eleven taps fill the ten places and the last two
  // do nothing.
  await times(11, 'listItems/add:1');
  const { Used, Max, HasSel } = MgrUnBindHero.getMe();
  expect([Used, Max, HasSel.length]).toEqual([10, 0, 10]);
  // Leaves two of the nine and the one of the other kind, which cost 3 of the 20 items. The two
  // copies at levels 40 and 41 are the ones to go.
  await times(7, 'listItems/red:1');
  await tap('btnSure');
  await until(() => held(490006) === 17);
  const left = heroes(ann).all.filter(({ cardid }) => cardid === 100105);
  expect(left.map(({ lev }) => lev)).toEqual([50, 49, 48, 47, 46, 45, 44, 43, 42]);
});

test('ornaments are chosen to be taken apart, precious ones after a question', async () => {
  ann = await play({ level: 60, goods: '430033_500' });
  const made = [360003, 360007, 360002, 360001, 360014].map((id) => addOrnament(ann, id));
  made[2]!.MaxIntenLv = 3;
  await comeBack();
  // One with pending results isn't offered.
  const { onlyid: lsoid } = made[4]!;
  GlobalRef.send2svr('3.168', { optype: OrnamentWork.refineTen, lsoid, parm: -1 });
  await until(() => GlobalRef.s_Lingshiop.tens.waitFor(lsoid));
  const panel = LayLingshiResolve.getMe();
  panel.TurnOn();
  await tap('btnSure');
  expect(said()).toContain('请先选择要分解的饰品');
  // The strengthened one is last.
  for (const at of [1, 2, 4]) await tap(`listCard/ctn:${at}`);
  // The strengthened ornament isn't counted until the question is confirmed. `isSelected` counts
  // from zero, so its 3 is the fourth card.
  expect(await read('labCnt')).toBe('2/15');
  await tap('btnConfirm');
  await until(() => panel.isSelected(3));
  expect(await read('labCnt')).toBe('3/15');
  // Drops the first card again, so two of the five ornaments are taken apart: 360007 and the
  // strengthened 360002.
  await tap('listCard/select:1');
  await tap('btnSure');
  await tap('btnDone');
  await until(() => ornaments(ann).bag.length === 3);
  expect(ornaments(ann).bag.map(({ baseid }) => baseid)).toEqual([360003, 360001, 360014]);
});
