/**
 * Games of chance and other activities beside the event pages, played until the tickets are used
 * up.
 */

import { InsMapType } from '#enmu/InsMapType';
import { EggAct } from '#logic/entity/eggs';
import { FlipOp, flipRound } from '#logic/entity/flips';
import { luckChests } from '#logic/entity/wheels';
import { CmnTable } from '#logic/tables/CmnTable';
import { type Regular, repeat } from './Regular';

/** The selected grand prize of the egg event. */
const WISH = 207012;
const Wheel = { turn: 1, chest: 2 } as const;
/** The general wheel, and the tickets he buys for it. */
const WHEEL = 0;
const TICKETS = { dwGoodsID: 5071, nCount: 5 };

export function games(regular: Regular) {
  const { ledger } = regular;
  ledger.as('ring of lamps', () => ring(regular));
  ledger.as('eggs', () => eggs(regular));
  ledger.as('cards to flip', () => cards(regular));
  ledger.as('dice', () => repeat(() => regular.ask('28.148')));
  ledger.as('king of gongs', () => gongKing(regular));
  ledger.as('wheel of treasures', () => wheel(regular));
  ledger.as('summons of events', () => summons(regular));
  ledger.as('small tasks', () => smallTasks(regular));
}

/** Only free turns, because the cards use the same tickets. */
function ring(regular: Regular) {
  if (regular.isFirstRound) regular.ask('28.35', { drawcount: 1 });
}

function eggs(regular: Regular) {
  regular.ask('28.118', { optype: EggAct.choose, selectitem: { itemid: WISH } });
  repeat(() => regular.ask('28.118', { optype: EggAct.smash }));
}

/** Selects the first remaining prize and turns cards one by one. */
function cards(regular: Regular) {
  for (const type of [0, 1]) {
    repeat(() => {
      const isChosen = CmnTable.GetLBList('hd_zixuanfanpai_cp')
        .filter((row) => row.type === type)
        .flatMap(({ bigRwds }) => bigRwds)
        .some(({ id: itemid, count: itemcount }) =>
          regular.ask('28.120', { type, optype: FlipOp.CHOOSE, bigprize: { itemid, itemcount } }),
        );
      if (!isChosen) return false;
      const count = flipRound(type, 1)!.normalRwds.length + 1;
      for (let index = 0; index < count; index++) {
        regular.ask('28.120', { type, optype: FlipOp.FLIP, index });
      }
      return regular.ask('28.120', { type, optype: FlipOp.NEXT });
    });
  }
}

function gongKing(regular: Regular) {
  repeat(() => {
    const hasFought = regular.ask('28.232');
    return hasFought && regular.ask('7.12', { fighttype: InsMapType.IMT_ShouLing });
  });
}

function wheel(regular: Regular) {
  const ask = (querytype: number, more: object) =>
    regular.ask('2.44', { querytype, zhuanpantype: WHEEL, ...more });
  if (regular.isFirstRound) regular.ask('4.19', TICKETS);
  repeat(() => ask(Wheel.turn, { issingle: true }));
  for (const { index } of luckChests(WHEEL)) ask(Wheel.chest, { parm1: index });
}

/** Event summons, paid with the event's own currency. */
function summons(regular: Regular) {
  for (const { type: choukatype, reCount } of CmnTable.GetLBList('suijicontrol_cp')) {
    if (reCount) repeat(() => regular.ask('3.62', { choukatype }));
  }
}

/** Small side activities: online time, errands for a host, and stones of the magpies' bridge. */
function smallTasks(regular: Regular) {
  for (const { index } of CmnTable.GetLBList('MingWangJiangLin_cp'))
    regular.ask('28.215', { index });
  for (const { xuhao: index } of CmnTable.GetLBList('qirirenwu_cp'))
    regular.ask('28.193', { index });
  for (const { index: prizeindex } of CmnTable.GetLBList('zaixian_cp'))
    regular.ask('28.45', { prizeindex });
}
