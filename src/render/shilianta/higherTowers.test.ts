/*
 * Plays the purgatory and babel towers through the client's pages and compares the outcome with
 * the state kept by the server's features. Fights are started by taps, cut short by the win
 * helper, and followed by waiting until the standings or the page have caught up. The second test
 * is about the line-up editor alone: which heroes it prepares for a set of handicaps after the
 * main line-up, or one of its own, was saved. The steps within a test build on each other, so
 * their order matters.
 */
import { expect, test } from 'vitest';
import { handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { lineUps } from '#logic/entity/LineUps';
import { standings } from '#logic/entity/standings';
import { GetLB } from '#logic/tables/CmnTable';
import { amulets } from '../../../server/features/amuletBag';
import { babel } from '../../../server/features/towers/babel';
import { purgatory } from '../../../server/features/towers/purgatory';
import { placedIn } from '../../../server/player/lineUps';
import { seeGains } from '../../../tests/gains';
import { find, said, tap, until } from '../../../tests/player';
import { playStrong } from '../../../tests/strong';
import type { FProcMgr } from '../battle/FProcMgr';
import { MgrLyFormation } from './MgrLyFormation';

/**
 * Ends a running fight at once instead of watching it, then leaves the result screen by the given
 * button: btnDone goes back, btnNext continues with the next floor.
 */
async function win(field: FProcMgr, then = 'btnDone') {
  await until(() => field.combating, 500);
  field.CheckPlayEnd();
  await tap(`jiesuan3/${then}`);
}

test('a floor of the purgatory tower is won with one handicap, and done with both', async () => {
  const ann = await playStrong();
  const { m_TowerLianYu: page, s_AdventureField: field, p_LyChooseBuff: choice } = GlobalRef;
  page.TurnOn();
  await tap('fight');
  await until(() => choice.isOpen);
  // The fight can't be started before a handicap is chosen, so Box0 has to be tapped first.
  expect(choice.uiView!.BtnTiaoZhan.disabled).toBe(true);
  await tap('Box0');
  await tap('BtnTiaoZhan');
  await win(field);
  // A floor won with one handicap is listed for repetition until the other has been used as well.
  await until(() => page.isOpen && page.RepeatArr().length);
  expect(standings.floors.purgatory).toBe(1);
  expect(amulets(ann).bag).toHaveLength(1);

  // A repetition needs both handicaps; naming one twice doesn't count.
  page.send2svr('16.63', { querytype: 1, parm1: 1, buffindex: [1, 1] });
  // The refusal shows that the server counts different handicaps, since [1, 1] has two entries but
  // adds nothing new.
  await until(() => said().includes('带上至少一道难题'));
  await tap('BtnFilter');
  await tap('giftWindow/go');
  await tap('BtnTiaoZhan');
  await win(field);
  await until(() => page.isOpen && !page.RepeatArr().length);
  expect(amulets(ann).bag).toHaveLength(2);
  // The repetition completes floor 1 without raising the floor, and nothing is left half done.
  expect(purgatory(ann)).toMatchObject({ floor: 1, half: [] });

  // The second floor allows four heroes. Continuing to the third selects both handicaps.
  await tap('fight');
  // This is the handicap with index 1, the one that limits the line-up to four.
  await tap('Box1');
  await tap('BtnBuZhen');
  const editor = MgrLyFormation.getMe();
  await until(() => editor.isOpen);
  expect(editor.draft.ids).toHaveLength(4);
  // Any bench hero outside the draft will do. He is refused while four are placed, and fits after
  // another one was removed.
  const fifth = [...editor.bench.heroes].find(({ OId }) => !editor.draft.ids.includes(OId))!;
  expect(editor.Add(fifth)).toBe(false);
  expect(said()).toContain('最多上阵4名');
  editor.draft.remove(editor.draft.everybody.find((hero) => !hero.isLeader())!);
  editor.draft.add(fifth);
  await tap('yingxiongbuzhen/btnSave');
  await until(() => field.combating, 500);
  // The selected heroes are also used for the next fight with these handicaps.
  editor.UseOKFormation();
  expect(editor.draft.ids).toContain(fifth.OId);
  // Two floors are won in a row here: btnNext leads from the second straight into the third, and
  // the last call returns to the page.
  await win(field, 'btnNext');
  await win(field);
  await until(() => standings.floors.purgatory === 3 && page.RepeatArr().length);
  // Floor 2 was won with one handicap and is listed for repetition, whereas floor 3 had both and
  // isn't.
  expect(page.RepeatArr()).toEqual([2]);
  // Fighting floor 2 with four has not cut the stored line-up down to four.
  expect(placedIn(ann, 7)).toHaveLength(5);

  // A deliberate line-up of four stays as it is where five are allowed, also after a floor with
  // fewer.
  const floor = GetLB('shiliantaH_cp').getDetail(2)!;
  editor.setBuff(floor, []);
  editor.OpenFor(handler(null, () => editor.TurnOff()));
  await until(() => editor.isOpen);
  editor.draft.remove(editor.draft.everybody.find((hero) => !hero.isLeader())!);
  const four = editor.draft.ids;
  await tap('yingxiongbuzhen/btnSave');
  await until(() => !editor.isOpen);
  // The limited floor comes first, so that the second pass would notice if preparing four had
  // changed the line-up for five.
  for (const taken of [[1], []]) {
    editor.setBuff(floor, taken);
    editor.UseOKFormation();
    expect(editor.draft.ids).toEqual(four);
  }
  // Changes are dropped if the player wants it.
  editor.OpenFor(handler(null, () => editor.TurnOff()));
  await until(() => editor.isOpen);
  // This removal is never saved. Closing the editor then asks about it, and btnCancel drops it, so
  // the four saved before must return.
  editor.draft.remove(editor.draft.everybody.find((hero) => !hero.isLeader())!);
  await tap('yingxiongbuzhen/btnClose');
  await tap('btnCancel');
  editor.UseOKFormation();
  expect(editor.draft.ids).toEqual(four);
  page.TurnOff();
});

// Covers the three states of the tower's line-up in turn: following the main one, having its own
// for five and for four, and being replaced by the main one again.
test('the purgatory tower follows the main line-up until the player arranges another one there', async () => {
  await playStrong();
  const editor = MgrLyFormation.getMe();
  const floor = GetLB('shiliantaH_cp').getDetail(2)!;
  // Handicap indices for setBuff: none, which leaves room for five heroes, and index 1, which
  // allows four.
  const [ANY, FOUR] = [[], [1]];
  // Returns the heroes that a fight with these handicaps would use, without opening the editor.
  const prepared = (taken: number[]) => {
    editor.setBuff(floor, taken);
    editor.UseOKFormation();
    return editor.draft.ids;
  };
  // Opens the editor for these handicaps, applies the change if there is one, and saves. The ids
  // are noted before saving, so that a later prepared() can be compared with what the player saw.
  const arrange = async (taken: number[], change?: () => unknown) => {
    editor.setBuff(floor, taken);
    editor.OpenFor(handler(null, () => editor.TurnOff()));
    await until(() => editor.isOpen);
    await change?.();
    const { ids } = editor.draft;
    await tap('yingxiongbuzhen/btnSave');
    await until(() => !editor.isOpen);
    return ids;
  };
  // Takes out the first hero who isn't the leader, as the leader has to stay.
  const removeOne = () =>
    editor.draft.remove(editor.draft.everybody.find((hero) => !hero.isLeader())!);

  // Saving it without a change isn't enough.
  expect(await arrange(ANY)).toHaveLength(5);
  // Dropping the first entry makes the main line-up one hero shorter. If the tower still follows
  // it, its own count falls from five to four, too.
  const cardids = Object.values(lineUps.of(0).heroes).slice(1);
  editor.send2svr('7.2', { ftype: 0, zhenxingindex: 1, cardids });
  await until(() => lineUps.idsIn(0).length === 4);
  expect(prepared(ANY)).toHaveLength(4);

  // Those selected for a floor with four stay apart, until the five are changed.
  const five = await arrange(ANY, () => tap('btnAuto'));
  // Swaps in the one of the five who was left out. The four then differ from what the editor would
  // pick by itself, which shows that they were really remembered.
  const four = await arrange(FOUR, () => {
    const missing = five.find((id) => !editor.draft.ids.includes(id))!;
    removeOne();
    editor.draft.add(editor.getCard(missing)!);
  });
  // Both line-ups are kept side by side, and preparing one doesn't overwrite the other.
  expect([prepared(FOUR), prepared(ANY)]).toEqual([four, five]);
  // Also if these are the four of the main line-up.
  const { draft } = editor;
  // Rebuilds the main line-up by hand, with the same heroes, positions and lord. Being equal to it
  // must not count as having no selection.
  const asInMain = await arrange(FOUR, () => {
    for (const hero of draft.everybody) draft.remove(hero);
    for (const { cardonlyid, postype } of cardids) draft.add(editor.getCard(cardonlyid)!, postype);
    draft.lord = lineUps.of(0).lord;
  });
  expect(prepared(FOUR)).toEqual(asInMain);
  // Saving a changed line-up without handicaps discards the separate four. One hero was removed
  // from five, so the remaining four fit the limit and are used unchanged.
  const others = await arrange(ANY, removeOne);
  expect(prepared(FOUR)).toEqual(others);

  // Applying the main one to all replaces it here, too.
  expect(await arrange(ANY, () => tap('btnAuto'))).toHaveLength(5);
  // The syncother flag makes the server copy this line-up to the other modes. The main one has
  // four heroes, so the five chosen just before must be gone.
  editor.send2svr('7.2', { ftype: 0, zhenxingindex: 1, cardids, syncother: true });
  await until(() => said().includes('阵容已保存，并用于全部阵容'));
  expect(prepared(ANY)).toEqual(lineUps.idsIn(0));
});

test('the babel tower is climbed, and yesterday’s floor is swept three times at once', async () => {
  const bob = await playStrong();
  const { m_TowerTongTian: page, m_TongTianField: field } = GlobalRef;
  page.TurnOn();
  await tap('fight');
  await tap('btnChlg');
  await win(field);
  await until(() => page.isOpen && standings.floors.babel === 1);
  // Yesterday's floor decides about sweeping, so the floor won a moment ago doesn't enable the
  // button.
  expect(page.uiView!.btnRwdBox.disabled).toBe(true);
  // Sends the request past the disabled button, to check that the server refuses it by itself.
  page.send2svr('7.20', { querytype: 2 });
  await until(() => said().includes('昨天没爬楼'));

  page.TurnOff();
  // Sets yesterday's floor directly in the server's state instead of letting a day pass. The page
  // is closed meanwhile and opened again to get the new state.
  bob.world.run(() => Object.assign(babel(bob), { yesterday: 1 }));
  page.TurnOn();
  await until(() => !page.uiView!.btnRwdBox.disabled);
  await tap('btnRwdBox');
  // A single tap uses up all three sweeps, so the next request is refused.
  await until(() => babel(bob).sweeps.used === 3);
  await seeGains();
  page.send2svr('7.20', { querytype: 2 });
  await until(() => said().includes('今天扫荡完了'));
  expect(find('tongtianta')).toBeDefined();
  page.TurnOff();
});
