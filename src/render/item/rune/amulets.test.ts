/*
 * Plays through the life of amulets on the real screens: wearing, strengthening, rerolling,
 * merging, dismantling, making one from a book, and advancing. Each test starts its own player
 * with goods written as id_count pairs, taps by view name or label, and waits until the client's
 * data or texts show the result. Where play would take too long, a test changes the server's state
 * through ann.world.run and must wait for the client to learn of it before going on. The
 * expectations then read the client's bag, hero and windows.
 */
import { expect, test } from 'vitest';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { owned } from '#logic/data/owned';
import { ValueChangeType as Value } from '#logic/data/ValueChangeType';
import { SKILL_BOOK } from '#logic/entity/amulets';
import { MgrHeroLay } from '#render/card/MgrHeroLay';
import { amulets } from '../../../../server/features/amuletBag';
import { countOf as held, take } from '../../../../server/goods';
import { wealth } from '../../../../server/player/wealth';
import { seeGains } from '../../../../tests/gains';
import { play } from '../../../../tests/play';
import { find, read, said, tap, textsOn, until } from '../../../../tests/player';
import { LayBookBreak } from './LayBookBreak';
import { RuneIntensPanel } from './RuneIntensPanel';
import { XinPianJinJie } from './XinPianJinJie';

const CINNABAR = 390051;
/**
 * A function, so each wait and expectation sees the bag as it is at that moment.
 */
const bag = () => GlobalRef.s_BookMgr.allRune;
const countOf = (id: number) => bag().filter(({ baseid }) => baseid === id).length;

test('a hero wears an amulet, which grows, changes, and comes off again', async () => {
  const goods = '390001_3|390002_20|390051_50|1_1000000';
  const ann = await play({ level: 60, goods, heroes: '101605' });
  const panel = MgrHeroLay.getMe();
  const hero = GlobalRef.s_CardBagMgr.Cards.find(({ CardID }) => CardID === 101605)!;
  // Finds the hero again on every call, by the OId that stays the same, so that values from before
  // and after an action can be compared.
  const card = () => GlobalRef.s_CardBagMgr.Cards.find(({ OId }) => OId === hero.OId)!;
  const worn = () => card().rune[0];
  panel.OpenCardTabByOid(hero.OId, 4);
  await until(() => find('ExSkill3'));
  // Power without an amulet. It must rise once one is worn and return to exactly this number after
  // it is taken off.
  const bare = card().Cp;
  const before = bag().length;
  // The second slot is still locked for this hero and answers with a message about seven stars.
  await tap('ExSkill4');
  await until(() => said().includes('7星开启'));

  await tap('ExSkill3');
  await tap('佩戴');
  await until(() => worn());
  expect(card().Cp).toBeGreaterThan(bare);
  // A worn amulet leaves the bag, so the bag is one shorter.
  expect(bag()).toHaveLength(before - 1);

  await tap('ExSkill3');
  await tap('fuwentips/btnMelt');
  await tap('btnAuto');
  await tap('btnOper');
  await until(() => worn()?.lev === 1);
  // The automatic choice fed some of the twenty 390002 to reach level 1.
  expect(countOf(390002)).toBeLessThan(20);
  await tap('fuwenqianghua/btnClose');

  // The result must be accepted to replace the old state.
  await tap('ExSkill3');
  await tap('btnRoll');
  await tap('fuwen2/btnRoll');
  await until(() => worn().data.tmpattrs.length);
  // Kept for the comparison after saving. The next roll is cancelled and the one after it can't be
  // paid, so this result must survive both.
  const { tmpattrs, tmpskills } = worn().data;
  await tap('fuwen2/btnRoll');
  expect(await read('tishi5')).toContain('没有保存');
  await tap('btnCancel');
  // Only what can be paid for is worth a question.
  ann.world.run(() => take(ann, [[CINNABAR, held(ann, CINNABAR)]], 0));
  // The client has to know that the cinnabar is gone before the tap, otherwise it would still
  // offer the question instead of the message.
  await until(() => !owned(CINNABAR));
  await tap('fuwen2/btnRoll');
  await until(() => said().includes('护符朱砂不足'));
  await tap('btnSave');
  // Saving empties the temporary attributes, and the former result becomes the amulet's own.
  await until(() => !worn().data.tmpattrs.length);
  expect(worn().data.attrs).toEqual(tmpattrs);
  expect(worn().data.skills[0]!.dwBaseId).toBe(tmpskills[0]!.dwBaseId);
  await tap('fuwen2/btnClose');

  await tap('ExSkill3');
  await tap('btnAct');
  await tap('卸下');
  await until(() => !worn());
  expect(bag().length).toBeGreaterThan(0);
  expect(card().Cp).toBe(bare);
  panel.TurnOff();
});

test('without ashes amulets eat others; five of a quality go on the altar, and the rest is taken apart', async () => {
  const ann = await play({ level: 60, goods: '390001_9|390310_1|1_1000000' });
  // Recast amulets are never used automatically.
  ann.world.run(() => {
    const recast = amulets(ann).bag.find(({ baseid }) => baseid === 390001)!;
    // A second dattrs entry is what makes this amulet recast. The last steps check that it was
    // spared.
    recast.dattrs.push({ attrs: [], skills: [], attrsPlus: [] });
  });
  await until(() => bag().some(({ dattrs }) => dattrs.length > 1));
  RuneIntensPanel.getMe().OpenLay(bag().find(({ baseid }) => baseid === 390310)!);
  await tap('fuwenqianghua/listBag/thing:1');
  await tap('fuwenqianghua/btnOper');
  // One of the nine was eaten, which leaves eight.
  await until(() => countOf(390001) === 8);
  RuneIntensPanel.getMe().TurnOff();

  const altar = GlobalRef.s_BookMerage;
  altar.TurnOn();
  await tap('btnAuto');
  await until(() => textsOn(find('fuwenhecheng')!).includes('成功率 100%'));
  // Takes one of the five amulets off the altar, and the chance falls from 100% to 80%. The next
  // tap on btnAuto fills the gap.
  await tap('fuwenhecheng/imgItem4');
  expect(textsOn(find('fuwenhecheng')!)).toContain('成功率 80%');
  await tap('btnAuto');
  // Counted before merging, because both the check for five used amulets and the final sum start
  // from it.
  const purple = countOf(390001);
  await tap('btnFruitCom');
  await until(() => countOf(390001) === purple - 5 && find('gongxihuode'));
  expect(textsOn(find('fuwenhecheng')!)).toContain('200/1000');
  await seeGains();

  // Sets the points straight to the price of a wish. The exchange below must bring them back to 0.
  ann.world.run(() => Object.assign(wealth(ann), { [Value.VCT_AMULETPOINT]: 1000 }));
  await until(() => textsOn(find('fuwenhecheng')!).includes('1000/1000'));
  await tap('btnWish');
  await tap('fuwenduihuan/btnChange');
  await until(() => textsOn(find('fuwenhecheng')!).includes('0/1000'));
  await seeGains();

  await tap('btnResolve');
  await tap('fuwenqianghua2/btnAuto');
  await tap('fuwenqianghua2/btnOper');
  await tap('btnDone');
  // The recast amulet alone remains, still with its two entries.
  await until(() => countOf(390001) === 1);
  expect(bag().find(({ baseid }) => baseid === 390001)!.dattrs).toHaveLength(2);
  // Two pieces for each amulet taken apart. Of the counted ones, five went to the altar and the
  // recast one was kept: with 8 that is 2 * (8 - 6) = 4.
  expect(GlobalData.data.GetBag.GetItemCnt(390051)).toBe(2 * (purple - 6));
  GlobalRef.s_CombineMgr.TurnOff();
});

test('a rare book becomes an amulet with two skills that the player chooses', async () => {
  await play({ level: 60, goods: `${SKILL_BOOK}_1` });
  await tap('btnBag');
  await tap('listItems/护符天书');
  await tap('btnUse');
  // The taps run one after the other, since each must be finished before the next choice.
  for (const place of [1, 2]) await tap(`fuwenjineng/listSkill/desc:${place}`);
  await tap('btnSure');
  await until(() => bag().some(({ data }) => data.skills.length === 2));
  expect(GlobalData.data.GetBag.GetItemCnt(SKILL_BOOK)).toBe(0);
});

test('an amulet swallows two of its quality for a better one', async () => {
  await play({ level: 100, goods: '390001_3|390051_90|1_9000000' });
  const [best, ...others] = bag().filter(({ baseid }) => baseid === 390001);
  // Searches by onlyid, because the baseid is what changes here.
  const now = () => GlobalRef.s_BookMgr.find(best!.onlyid)!;
  LayBookBreak.getMe().OpenLay(best!.data);
  for (const place of ['imgItem1', 'imgItem2']) {
    await tap(`xinPianTuPo/${place}`);
    await tap('fuwenbeibao/btnOper');
    // The picker must be closed before the next place is tapped, or its window would still be the
    // one found.
    await until(() => !find('fuwenbeibao'));
  }
  await tap('btnBreak');
  await until(() => now().baseid !== 390001);
  // Both swallowed amulets must be gone from the client, checked by their own ids.
  expect(others.filter(({ onlyid }) => GlobalRef.s_BookMgr.find(onlyid))).toEqual([]);
});

test('an amulet of enough levels rises by a grade', async () => {
  const ann = await play({ level: 100, goods: '390001_1|390051_30|1_9000000' });
  ann.world.run(() => Object.assign(amulets(ann).bag[0]!, { lev: 5 }));
  // Waits for the level to arrive, because the window is opened with the client's data.
  await until(() => bag()[0]?.lev === 5);
  XinPianJinJie.getMe().OpenLay(bag()[0]!.data);
  await tap('btnUpgrade');
  // A grade is a table row of its own, so rising shows as a new baseid on the same amulet.
  await until(() => bag()[0]!.baseid === 390211);
});
