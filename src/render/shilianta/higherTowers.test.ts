import { expect, test } from 'vitest';
import { handler } from '#engine';
import { GlobalRef } from '#logic/cmn/GlobalRef';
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
  expect(choice.uiView!.BtnTiaoZhan.disabled).toBe(true);
  await tap('Box0');
  await tap('BtnTiaoZhan');
  await win(field);
  await until(() => page.isOpen && page.RepeatArr().length);
  expect(standings.floors.purgatory).toBe(1);
  expect(amulets(ann).bag).toHaveLength(1);

  // A repetition needs both handicaps; naming one twice doesn't count.
  page.send2svr('16.63', { querytype: 1, parm1: 1, buffindex: [1, 1] });
  await until(() => said().includes('带上至少一道难题'));
  await tap('BtnFilter');
  await tap('giftWindow/go');
  await tap('BtnTiaoZhan');
  await win(field);
  await until(() => page.isOpen && !page.RepeatArr().length);
  expect(amulets(ann).bag).toHaveLength(2);
  expect(purgatory(ann)).toMatchObject({ floor: 1, half: [] });

  // The second floor allows four heroes. Continuing to the third selects both handicaps.
  await tap('fight');
  await tap('Box1');
  await tap('BtnBuZhen');
  const editor = MgrLyFormation.getMe();
  await until(() => editor.isOpen);
  expect(editor.draft.ids).toHaveLength(4);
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
  await win(field, 'btnNext');
  await win(field);
  await until(() => standings.floors.purgatory === 3 && page.RepeatArr().length);
  expect(page.RepeatArr()).toEqual([2]);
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
  for (const taken of [[1], []]) {
    editor.setBuff(floor, taken);
    editor.UseOKFormation();
    expect(editor.draft.ids).toEqual(four);
  }
  // Changes are dropped if the player wants it.
  editor.OpenFor(handler(null, () => editor.TurnOff()));
  await until(() => editor.isOpen);
  editor.draft.remove(editor.draft.everybody.find((hero) => !hero.isLeader())!);
  await tap('yingxiongbuzhen/btnClose');
  await tap('btnCancel');
  editor.UseOKFormation();
  expect(editor.draft.ids).toEqual(four);
  page.TurnOff();
});

test('the babel tower is climbed, and yesterday’s floor is swept three times at once', async () => {
  const bob = await playStrong();
  const { m_TowerTongTian: page, m_TongTianField: field } = GlobalRef;
  page.TurnOn();
  await tap('fight');
  await tap('btnChlg');
  await win(field);
  await until(() => page.isOpen && standings.floors.babel === 1);
  expect(page.uiView!.btnRwdBox.disabled).toBe(true);
  page.send2svr('7.20', { querytype: 2 });
  await until(() => said().includes('昨天没爬楼'));

  page.TurnOff();
  bob.world.run(() => Object.assign(babel(bob), { yesterday: 1 }));
  page.TurnOn();
  await until(() => !page.uiView!.btnRwdBox.disabled);
  await tap('btnRwdBox');
  await until(() => babel(bob).sweeps.used === 3);
  await seeGains();
  page.send2svr('7.20', { querytype: 2 });
  await until(() => said().includes('今天扫荡完了'));
  expect(find('tongtianta')).toBeDefined();
  page.TurnOff();
});
