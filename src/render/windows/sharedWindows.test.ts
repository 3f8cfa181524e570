/*
 * Opens shared windows in a running game and checks them as a player would meet them, by taps,
 * labels and heights. Each test declares a small subclass whose `shown` supplies the content,
 * starts a player with `play`, and then works on the single instance from `getMe`. Steps wait for
 * a window to open or close before the next one reads its view.
 */
import { expect, test } from 'vitest';
import { CardFormatDefine } from '#enmu/card';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { thingsOf } from '#logic/entity/ItemTool';
import { onRequest } from '../../../tests/intercept';
import { play } from '../../../tests/play';
import { find, tap, until, wait } from '../../../tests/player';
import { FightWindow } from './FightWindow';
import { prizeBands, type Ranking, RankingWindow } from './RankingWindow';
import { RefundWindow } from './RefundWindow';

test('the line-up can be changed before a fight, and a double tap fights only once', async () => {
  class BeforeFight extends FightWindow {
    protected shown() {
      const lineUp = CardFormatDefine.CardFormatDefine_PVP_ATTACK;
      return { title: '第1层', insid: 1012, rewards: thingsOf('1_100'), lineUp };
    }
    protected fight() {
      this.send2svr('16.24', { querytype: 1, parm1: 1 });
    }
  }
  await play({ level: 60 });
  const window = BeforeFight.getMe();
  window.TurnOn();
  // The seats of a side are a fixed row with null for each empty place, so only the filled ones
  // count.
  const fighters = () => window.uiView!.boxLeft.dataSource.filter(Boolean).length;
  await until(() => window.isOpen);
  expect(fighters()).toBeGreaterThan(0);
  await tap('fightWindow/btnFormat');
  await until(() => GlobalRef.s_FormationMgr.isOpen);
  await tap('yingxiongbuzhen/btnSave');
  await until(() => !GlobalRef.s_FormationMgr.isOpen);
  expect([window.isOpen, fighters() > 0]).toEqual([true, true]);

  // On a slow connection.
  const kinds: unknown[] = [];
  onRequest((_player, { code, body }) => {
    if (code === '16.24') kinds.push(body.querytype);
  });
  await tap('fightWindow/btnChlg');
  await tap('fightWindow/btnChlg');
  // A marker with another `querytype`: once it is seen, the taps sent before it should have been
  // seen too. One fight and the marker make 2 entries; a second fight would make 3.
  window.send2svr('16.24', { querytype: 0 });
  await until(() => kinds.includes(0));
  expect(kinds).toHaveLength(2);
});

test('a refund can be confirmed only after a delay, each time', async () => {
  let agreed = 0;
  class Refund extends RefundWindow {
    protected shown() {
      return { title: '重铸', text: '等级归零', items: [], sure: '重铸', pause: 2 };
    }
    protected goOn() {
      agreed++;
    }
  }
  await play({ level: 10 });
  // The second round shows that `Opened` starts the countdown again at 2 instead of keeping the 0
  // left by the first.
  for (const times of [1, 2]) {
    Refund.getMe().TurnOn();
    await until(() => find('refundWindow/btnOper'));
    const { btnOper } = Refund.getMe().uiView!;
    expect([btnOper.label, btnOper.disabled]).toEqual(['重铸 2', true]);
    // Covers both ticks of the countdown, at 1000 and 2000 ms, with a little to spare.
    wait(2100);
    await tap('refundWindow/btnOper');
    expect([btnOper.label, agreed, Refund.getMe().isOpen]).toEqual(['重铸', times, false]);
  }
});

test('a ranking is only as high as its rows, unless its prizes need the space', async () => {
  class Places extends RankingWindow<Partial<Ranking>> {
    protected shown() {
      // The data comes last, so that its rows replace the empty default.
      return { title: '排行', rows: [], ...this.m_Data };
    }
  }
  await play({ level: 10 });
  const rows = Array.from({ length: 20 }, (_, at) => ({ rank: at + 1, name: '小石', value: 1 }));
  const heightWith = async (ranking: Partial<Ranking>) => {
    Places.getMe().open(ranking);
    await until(() => Places.getMe().isOpen);
    const { height, listRank } = Places.getMe().uiView!;
    expect(listRank.height).toBeGreaterThan(0);
    Places.getMe().TurnOff();
    return height;
  };
  // The heights are measured one after the other, as both calls use the same window.
  const [few, many] = [await heightWith({ rows: rows.slice(0, 1) }), await heightWith({ rows })];
  expect(few).toBeLessThan(many);
  const prizes = prizeBands([[10, '2_5']]);
  // With prizes, `fill` passes an infinite count to `fitRows`, so 0 and 20 rows both give the full
  // height.
  expect(await heightWith({ rows: [], prizes })).toBe(await heightWith({ rows, prizes }));
});
