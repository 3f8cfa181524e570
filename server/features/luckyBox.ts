/**
 * The lucky box: for one week, a box with nine items each day. Players who spend ingots can have
 * the items replaced, and those who buy the box get them. Buying several boxes brings extra prizes.
 */

import { goods } from '#balance';
import { FunctionID } from '#enmu/FunctionID';
import { BoxNews, refreshesLeft, targetsIn } from '#logic/entity/luckyBox';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import type { pbMagicBoxRet } from '#netData';
import { Deed, timesDone } from '../deeds';
import { answeredBy, type Feature, type Player, refuse, type World } from '../feature';
import { itemsIn, reward } from '../goods';
import { oneOf } from '../luck';
import { refund } from '../player/recharge';
import { isOpen, serverDay } from '../player/role';
import { ofRun } from '../player/runs';
import { nextWeek, weekOfCycle } from './activities/timetable';

const ResultCode = {
  closed: 0,
  opened: 1,
  notOpened: 2,
  noRefresh: 4,
  bought: 6,
  other: 9,
  noPrize: 11,
} as const;

/** The week of the three-week cycle in which the event runs. */
const EVENT_WEEK = 2;

/**
 * Candidates for the item in the middle and for those around it, and the value of each in minutes
 * of hunting. The middle one is worth a third of the box.
 */
const CORE = { m: 800, things: [207012, 480004, 430038, 206193, 480011] };
const AROUND = {
  m: 200,
  things: [
    ...[2, 207011, 480001, 480002, 480003, 480012, 480021, 480031, 480034, 480035],
    ...[206189, 390002, 430037, 350001, 600000],
  ],
};
const PLACES = 9;

const noBox = {
  isopen: false,
  isbuy: false,
  items: [] as { itemid: number; itemcount: number }[],
  numyb: 0,
  totalrefreshtimes: 0,
};

const start = {
  /** End of the event to which `buycnt` belongs. */
  until: 0,
  buycnt: 0,
  targetprizeindex: 0,
  recnowtarprize: 0,

  /** Today's box. */
  ...noBox,
};

const box = ofRun('luckyBox', start, {
  name: '幸运魔盒',
  now: ({ world }) => ({ until: endOf(world) }),
  begins: ({ world }) => ({ recnowtarprize: targetsOn(serverDay(world)) }),
  unclaimed: (_player, last) => reached(last).map(({ item }) => [item]),
});

/** Key of the row with prizes for several boxes, by the day on which the event begins. */
const targetsOn = (day: number) =>
  CmnTable.GetLBList('mofabaohe_cp').find(({ endDay }) => endDay >= day)!.endDay;

/** Prizes for several boxes that were reached but not claimed. */
function reached({ recnowtarprize: endDay, targetprizeindex, buycnt }: typeof start) {
  const [row] = GetLB('mofabaohe_cp').where({ endDay });
  return targetsIn(row?.rwds ?? '')
    .slice(targetprizeindex)
    .filter(({ days }) => days <= buycnt);
}

const endOf = (world: World) => (weekOfCycle(world) === EVENT_WEEK ? nextWeek(world) : 0);

const told = (player: Player, code: number): Partial<pbMagicBoxRet> => {
  const { until, ...dataMB } = box(player);
  const isOn = isOpen(player, FunctionID.FID_LuckyBox);
  return { code, dataMB, endTime: isOn ? endOf(player.world) : 0 };
};

/** Draws the items, all different, the middle one first. */
function drawItems() {
  const core = oneOf(CORE.things);
  const left = [...AROUND.things];
  const others = Array.from({ length: PLACES - 1 }, () => {
    const thing = oneOf(left);
    left.splice(left.indexOf(thing), 1);
    return goods(AROUND.m, thing);
  });
  return itemsIn([goods(CORE.m, core), ...others].join('|'));
}

function beginDay(player: Player) {
  Object.assign(box(player), structuredClone(noBox));
  player.resend('28.159');
}

// ---- requests -----------------------------------------------------------------------------------

function open(player: Player) {
  const own = box(player);
  if (own.isopen) refuse(ResultCode.opened);
  Object.assign(own, { isopen: true, items: drawItems() });
  return BoxNews.opened;
}

function refresh(player: Player) {
  const own = box(player);
  if (!own.isopen) refuse(ResultCode.notOpened);
  if (own.isbuy) refuse(ResultCode.bought);
  if (!refreshesLeft(own)) refuse(ResultCode.noRefresh);
  own.totalrefreshtimes++;
  own.items = drawItems();
  return BoxNews.refreshed;
}

function takePrize(player: Player) {
  const own = box(player);
  const [next] = reached(own);
  if (!next) refuse(ResultCode.noPrize);
  own.targetprizeindex++;
  reward(player, [[next.item.itemid, next.item.itemcount]]);
  return BoxNews.told;
}

/** Handlers by the request's code. */
const handlers = [open, refresh, takePrize];

export const feature: Feature = {
  atLogin: { '28.159': (player) => told(player, BoxNews.told) },
  newDay: beginDay,
  levelUp: (player) => player.resend('28.159'),

  changed(player, names) {
    if (!names.includes('deeds')) return;
    const spent = timesDone(player, Deed.INGOTS_SPENT, 'day');
    if (box(player).numyb === spent) return;
    box(player).numyb = spent;
    player.resend('28.159');
  },

  requests: {
    '28.158': answeredBy('28.159', 'code', (player, { code }) => {
      if (!told(player, BoxNews.told).endTime) refuse(ResultCode.closed);
      const act = handlers[code] ?? refuse(ResultCode.other);
      return told(player, act(player));
    }),
  },

  paid(player, sold) {
    if (!GetLB('mofabaohe_cp').where({ chargeID: sold }).length) return;
    const own = box(player);
    // If the day ended during the payment, the box that the player saw is gone.
    if (!own.isopen || own.isbuy) {
      refund(player, sold);
      return;
    }
    own.isbuy = true;
    own.buycnt++;
    reward(
      player,
      own.items.map(({ itemid, itemcount }) => [itemid, itemcount] as const),
    );
    player.send('28.159', told(player, BoxNews.bought));
  },
};
