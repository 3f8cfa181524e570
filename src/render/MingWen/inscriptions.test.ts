/*
 * Tests inscriptions from the windows down to the server's data. Two tests create a player, tap
 * through the real windows and wait until the server's state or the hero's power has changed.
 * Their steps build on each other, so the order matters: what is placed, paid or open at one step
 * is the starting point of the next. The remaining test needs no player and checks the rules for
 * cells, levels and attributes on plain arrays of base ids.
 */
import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { kindOfCell, pageAttrs, pageSkills } from '#logic/entity/inscriptions';
import { MgrHeroLay } from '#render/card/MgrHeroLay';
import { inscriptions } from '../../../server/features/inscriptionBag';
import { seeGains } from '../../../tests/gains';
import { play } from '../../../tests/play';
import { find, said, tap, until } from '../../../tests/player';
import { spending } from '../../../tests/spending';

/**
 * Item that upgrades cost and dismantling returns.
 */
const INK = 480033;

test('a page strengthens the hero that uses it, and improves with its inscriptions', async () => {
  // `goods` lists ids with counts: three inscriptions, 100 ink and 9,000,000 of resource 1, which
  // is enough for the upgrade below.
  const ann = await play({ level: 60, goods: `511001_1|511011_1|512001_1|${INK}_100|1_9000000` });
  const panel = MgrHeroLay.getMe();
  panel.OpenCardTab(0, 0);
  await until(() => panel.isOpen);
  // Power without a page. The end of the test expects exactly this value again.
  const bare = panel.card!.Cp;
  const { graphMan } = GlobalRef;
  graphMan.TurnOn();
  await tap('cell0');
  await tap('wear:1');
  await until(() => inscriptions(ann).pages[0]!.cells[0]);
  await tap('btnTakeOn');
  await until(() => panel.card!.graph === 1 && panel.card!.Cp > bare);

  // Started only now, so that `spent` covers the upgrade and nothing before it.
  const spent = spending(ann);
  const before = panel.card!.Cp;
  await tap('cell0');
  await tap('btnUP');
  await tap('mingwen3/btnUp');
  await until(() => panel.card!.Cp > before);
  expect(spent()).toBe('1_70000|480033_15');
  await tap('mingwen3/btnClose');

  // The server refuses to dismantle inscriptions on a page.
  const placed = inscriptions(ann).pages[0]!.cells[0]!;
  // Sent directly, because the dismantling window doesn't offer inscriptions on a page.
  graphMan.send2svr('3.217', { onlyIds: [placed] });
  await until(() => said().includes('找不到该铭文'));
  const ink = GlobalData.data.GetBag.GetItemCnt(INK);
  await tap('btnAGift');
  await tap('mingwen4/thing');
  await tap('btnUP');
  // Names of rows count from 1, the array from 0. Going from the second row back to the first
  // makes the last tap move the selection.
  for (const index of [1, 0]) {
    await tap(`mingwen3/thing:${index + 1}`);
    const { array } = find('mingwen3/listBag') as any;
    expect(array.findIndex(({ select }: any) => select.visible)).toBe(index);
  }
  await tap('mingwen3/btnClose');
  await tap('btnAGift');
  await tap('btnResolve');
  await tap('btnAuto');
  await tap('btnOper');
  await tap('LingShiFJ/btnDone');
  // The two free inscriptions are gone, and the one on the page is left. Together they return 8
  // ink, counted from the amount after the upgrade.
  await until(() => inscriptions(ann).owned.length === 1);
  await until(() => GlobalData.data.GetBag.GetItemCnt(INK) === ink + 8);
  await seeGains();

  await tap('mingwen2/btnClose');
  await tap('btnDorpAll');
  await until(() => panel.card!.Cp === bare);
});

test('each cell accepts one type, and the skill requires enough levels on the page', () => {
  expect([0, 3, 4, 11, 12, 13, 15, 16, 18].map(kindOfCell)).toEqual([1, 1, 2, 3, 4, 5, 5, 1, 3]);
  // Twelve inscriptions of the given level, then the skill inscription, then two more that don't
  // count for it. Level 2 gives 24, which is too little, and level 3 gives 36, which is enough.
  const page = (level: number) => [...Array(12).fill(511000 + level), 514001, 515008, 515008];
  expect([pageSkills(page(2)), pageSkills(page(3))]).toEqual(['', '51001_1']);
  // Equal attributes are merged into one entry: 34 for two copies of the same inscription.
  expect(pageAttrs([511001, 511001])).toEqual([{ type: 2, value: 34 }]);
});

test('a page can be renamed, and its cells unlocked', async () => {
  const ann = await play({ level: 100, day: 30, goods: `${INK}_50` });
  const { graphMan } = GlobalRef;
  const page = () => inscriptions(ann).pages[0]!;
  graphMan.TurnOn();
  await tap('btnRename');
  await until(() => find('textName'));
  (find('textName') as any).text = '夜巡';
  await tap('mingwen1/btnDone');
  // The name shows that the server accepted it, and the closed window that the result arrived as
  // well.
  await until(() => page().name === '夜巡' && !find('mingwen1'));

  // Cell 16 is empty and locked, so the tap asks for confirmation before it sends the request.
  await tap('mingwen/cell16');
  await tap('btnConfirm');
  await until(() => page().open.includes(16));
  graphMan.TurnOff();
});
