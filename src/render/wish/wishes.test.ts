/*
 * Tests wishes and exchanges of heroes from the tap on a button to the goods and heroes that the
 * server then holds. Each test starts a player with just the goods that it needs, so that exact
 * counts afterwards prove what was paid. Steps that depend on an answer wait for its effect with
 * `until` or `meetAll`, because gifts and requests take time to reach the other side.
 */
import { expect, onTestFinished, test } from 'vitest';
import { CardCampType, CardFormatDefine } from '#enmu/card';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { owned } from '#logic/data/owned';
import { CardUtils } from '#logic/entity/CardUtils';
import { lineUps } from '#logic/entity/LineUps';
import { countOf } from '../../../server/goods';
import { heroes, heroOf } from '../../../server/player/heroes';
import { loseAnswers } from '../../../tests/loseAnswers';
import { meetAll } from '../../../tests/meetAll';
import { gift, play } from '../../../tests/play';
import { find, placeOf, read, tap, tapAt, textsOn, until } from '../../../tests/player';
import { TipItm } from '../item/TipItm';
import { read as drawn } from '../summon/drawn';
import { SumAniPanel } from '../summon/SumAniPanel';
import { GetWayTip } from '../tips/GetWayTip';

const LOTUS = 207013;
const DEW = 701015;
const POINTS = 23;
const LEGEND = 100205;

test('wishes bring heroes of a pond, repeatedly, and then a chosen one', async () => {
  const ann = await play({ level: 60, goods: `${LOTUS}_19` });
  GlobalRef.s_SummonMgr.TurnOn();
  await tap('ZhaoHuanTab/许愿');
  await until(() => find('btnTen'));
  expect([await read('labHave'), await read('labHave2')]).toEqual(['19/ 1', '19/ 10']);
  await tap('btnTen');
  await meetAll();
  expect(countOf(ann, LOTUS)).toBe(9);
  await tap('返回');
  await tap('btnTen');
  // Nine are too few for ten wishes, so this tap pays nothing.
  expect(countOf(ann, LOTUS)).toBe(9);
  TipItm.getMe().TurnOff();

  // The tenth lotus allows the wish for a chosen hero, which takes all ten and leaves 0.
  await gift(ann, { goods: `${LOTUS}_1` });
  await tap('boxSel');
  await tap('王者');
  await tap('btnConfirm');
  await tap('btnSelOne');
  await meetAll();
  expect(heroes(ann).all.at(-1)!.cardid).toBe(100605);
  expect(countOf(ann, LOTUS)).toBe(0);
});

test('the wish for points that the red dot announces is the one that is chosen', async () => {
  const ann = await play({ level: 60, goods: `${POINTS}_600` });
  // The player may own heroes from the start, so the test compares with their number instead of a
  // fixed one.
  const before = heroes(ann).all.length;
  GlobalRef.s_XuYuanSummon.TurnOn();
  await until(() => find('imgTipStar'));
  await tap('btnStar');
  // Nothing is selected between opening the dialog and confirming it, so this passes only if the
  // dialog has preselected a wish that 600 points can pay for.
  await tap('longshenjitan4/btnDone');
  await meetAll();
  expect(heroes(ann).all).toHaveLength(before + 1);
});

test('a tap while a wish comes true pays for no other', async () => {
  const ann = await play({ level: 60, goods: `${LOTUS}_30` });
  GlobalRef.s_SummonMgr.TurnOn();
  await tap('ZhaoHuanTab/许愿');
  // The place is noted before the first tap, so that the second one lands on the same spot
  // whatever covers the button by then.
  const button = await placeOf('btnTen');
  // The button's own pause ends before the answer comes.
  ann.world.switches.slow = 200;
  // Runs even if an expectation fails, so the delay doesn't outlast the test.
  onTestFinished(() => {
    ann.world.switches.slow = 0;
  });
  tapAt(button);
  await until(() => find('boxWish'));
  tapAt(button);
  await meetAll();
  // 30 less one payment of 10. A second payment would have left 10.
  expect(countOf(ann, LOTUS)).toBe(20);
});

test('heroes and shards that a wish has brought are shown, though its answer was lost with the line', async () => {
  await play({ level: 60, goods: `${LOTUS}_10` });
  // Has to be set before the wish is sent, or its answer would still get through.
  loseAnswers('3.62');
  GlobalRef.s_SummonMgr.TurnOn();
  await tap('ZhaoHuanTab/许愿');
  await tap('btnTen');
  await meetAll();
  const { goods } = drawn(SumAniPanel.getMe().m_Data!);
  // Twenty shards count as one wish.
  const wishes = goods.map(({ count }) => Math.max(1, count / 20));
  // A hero counts as 1, 20 shards as 1, and 40 shards in one entry as 2, so ten wishes give 10
  // however they are grouped.
  expect(wishes.reduce((sum, one) => sum + one, 0)).toBe(10);
});

test("the chosen hero is exchanged, and only after the player's confirmation", async () => {
  const ann = await play({ level: 60, goods: `${DEW}_40` });
  await gift(ann, { heroes: '100205,100605' });
  const chosen = heroes(ann).all.find(({ cardid }) => cardid === 100605)!;
  // The server's id of the single hero, not of his kind, tells which exchange awaits confirmation.
  const waits = () => GlobalRef.s_LongShen.TransID === chosen.cardonlyid;
  GlobalRef.s_LongShen.TurnOn();
  await tap('传奇');
  await until(() => GlobalRef.s_LongShen.uiView!.listFmt.array.length === 2);
  GlobalRef.s_LongShen.uiView!.listFmt.selectedIndex = 1;
  expect(await read('labName0')).toBe('王者');
  // Another hero is added before him in the list.
  await gift(ann, { heroes: '100205' });
  await until(() => GlobalRef.s_LongShen.uiView!.listFmt.array.length === 3);
  // The gift has moved the chosen hero from index 1 to 2. The request must still name him and not
  // the hero who is now at index 1.
  await tap('btnDone');
  // The answer arrives after the page was closed.
  GlobalRef.s_LongShen.TurnOff();
  await until(waits);

  GlobalRef.s_LongShen.TurnOn();
  await tap('btnCancel');
  await until(() => find('tongyongquerenkuang1'));
  expect(textsOn(find('tongyongquerenkuang1')!).join('')).toContain('20瓶许愿露不返还');
  await tap('tongyongquerenkuang1/btnConfirm');
  await until(() => !waits());
  // Cancelling keeps the hero but not the 20 bottles paid, so 20 of 40 are left for the second
  // attempt.
  expect(heroOf(ann, chosen.cardonlyid)).toBeDefined();

  await tap('传奇');
  GlobalRef.s_LongShen.uiView!.listFmt.selectedIndex = 2;
  await tap('btnDone');
  await tap('btnConfirm');
  await until(() => !heroOf(ann, chosen.cardonlyid));
  // Both attempts cost 20 each, the cancelled one included.
  expect(countOf(ann, DEW)).toBe(0);
  await until(() => !GlobalRef.s_LongShen.TransID);
});

test('a link to a hero opens the pond that offers him', async () => {
  await play({ level: 60 });
  const { Camp_PengKe: punk, CardCampType_YINJIAYANG: yinOrYang } = CardCampType;
  const altar = GlobalRef.s_XuYuanSummon;
  // Each pond differs from the one before, so a link that leaves the tab as it was can't pass
  // after the first round.
  for (const [lacked, pond] of [
    [{ template: LEGEND }, 1],
    [{ camp: yinOrYang, star: 5 }, 2],
    [{ camp: punk, star: 5 }, 0],
  ] as const) {
    GetWayTip.getMe().openHero(lacked);
    await tap('listGetWay/btnGo:3');
    await until(() => altar.isOpen && altar.uiView!.tabType.selectedIndex === pond);
  }
});

test('one tap takes a hero out of his line-up and exchanges him, once that can be paid for', async () => {
  const ann = await play({ level: 60, heroes: `${LEGEND}` });
  const { OId: cardonlyid } = CardUtils.getCardsById(LEGEND)[0]!;
  const cardids = [{ cardonlyid, postype: 4 }];
  const ftype = CardFormatDefine.CardFormatDefine_TEMP_FEISHENG;
  // The line-up is sent directly, without its page, because the test is only about taking the hero
  // out again.
  GlobalRef.send2svr('7.2', { ftype, zhenxingindex: 1, cardids });
  await until(() => lineUps.has(cardonlyid));
  GlobalRef.s_LongShen.TurnOn();
  await tap('传奇');
  GlobalRef.s_LongShen.uiView!.listFmt.selectedIndex = 0;
  await tap('btnDone');
  await until(() => GetWayTip.getMe().isOpen);
  // A tap that can't be paid for must leave the line-up untouched.
  expect(lineUps.has(cardonlyid)).toBe(true);
  GetWayTip.getMe().TurnOff();
  await gift(ann, { goods: `${DEW}_20` });
  // Waits until the client knows of the gift, as the next tap would otherwise find too little dew
  // again.
  await until(() => owned(DEW) === 20);
  await tap('btnDone');
  await tap('tongyongquerenkuang1/btnConfirm');
  await until(() => GlobalRef.s_LongShen.TransID === cardonlyid);
});
