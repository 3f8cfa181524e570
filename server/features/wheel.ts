/**
 * Wheels of treasures: each turn costs a ticket. A wheel has eight prizes, which a refresh
 * replaces; the grand prize can be won once between two refreshes. Turns also bring luck, which
 * opens chests, and points for a shop.
 */

import { FunctionID } from '#enmu/FunctionID';
import { Resource } from '#enmu/item';
import { luckChests, refreshCost, ticketsFor, WHEELS } from '#logic/entity/wheels';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbQueryZhuanPan } from '#netData';
import { getBit } from '#utils/bits';
import { pairsOf } from '#utils/pairs';
import { nextDay } from '../calendar';
import { fullName, role, withNamesNow } from '../core/accounts';
import {
  answeredBy,
  byKind,
  type Feature,
  ofPlayer,
  ofWorld,
  type Player,
  refuse,
} from '../feature';
import { give, reward, take } from '../goods';
import { chance, oneOf } from '../luck';
import { isOpen } from '../player/role';
import { changesIn } from '../singles';

const ResultCode = {
  closed: 1,
  noWheel: 3,
  ingots: 4,
  tickets: 6,
  luck: 7,
  taken: 8,
  other: 10,
} as const;
const DONE = 0;

/** Types of requests. */
const [REFRESH, TURN, CHEST, LOG] = [0, 1, 2, 3];

const POINTS = 33;
/** Gained by each turn, besides its prize. */
const POINTS_A_TURN = 2;
const LUCK_A_TURN = 10;

/** Place of the grand prize, and number of turns that win it once on average. */
const GRAND = 0;
const GRAND_IN = 100;

interface Wheel {
  zhanpantype: number;
  items: { itemid: number; intemcount: number; limit: boolean }[];
  luckpoint: number;
  luckboxstate: number;
  /** When the next free refresh is available. */
  addfreetime: number;
  /** Turns since the last refresh. */
  playtimesins: number;
}

const wheels = ofPlayer('wheels', { all: [] as Wheel[] }, (player, { all }, before) => {
  if (!before?.all.length) return player.send('2.42', { zhuanpans: all });
  for (const wheel of changesIn(all, before.all, ({ zhanpantype }) => zhanpantype).changed) {
    player.send('2.43', { zhuanpantype: wheel.zhanpantype, zhuanpans: wheel });
  }
});

/** Draws an item for each place, without duplicates if there are enough. */
function drawItems(type: number): Wheel['items'] {
  const lying: number[] = [];
  const places = GetLB('zhuanpanitems_cp').where({ type });
  return places.map(({ items }) => {
    const things = pairsOf(items);
    const others = things.filter(([id]) => !lying.includes(id));
    const [itemid, intemcount] = oneOf(others.length ? others : things);
    lying.push(itemid);
    return { itemid, intemcount, limit: false };
  });
}

const newWheel = (_: unknown, zhanpantype: number): Wheel => ({
  zhanpantype,
  items: drawItems(zhanpantype),
  luckpoint: 0,
  luckboxstate: 0,
  addfreetime: 0,
  playtimesins: 0,
});

function wheelOf(player: Player, type: number): Wheel {
  if (!isOpen(player, WHEELS[type] ?? refuse(ResultCode.noWheel))) refuse(ResultCode.closed);
  return wheels(player).all[type]!;
}

// ---- requests -----------------------------------------------------------------------------------

function refresh(player: Player, { zhuanpantype: type }: pbQueryZhuanPan) {
  const wheel = wheelOf(player, type);
  const { now } = player.world;
  if (wheel.addfreetime <= now) wheel.addfreetime = nextDay(now);
  else {
    const cost = refreshCost(type, role(player).level) ?? refuse(ResultCode.other);
    take(player, [[Resource.INGOTS, cost]], ResultCode.ingots);
  }
  Object.assign(wheel, { items: drawItems(type), playtimesins: 0 });
  return { thecode: DONE, thetype: type };
}

function turn(player: Player, { zhuanpantype: type, issingle }: pbQueryZhuanPan) {
  const wheel = wheelOf(player, type);
  const [ticket, turns] = ticketsFor(issingle);
  take(player, [[ticket, turns]], ResultCode.tickets);
  const won = Array.from({ length: turns }, () => draw(wheel));
  wheel.playtimesins += turns;
  wheel.luckpoint += LUCK_A_TURN * turns;
  // The client's pointer stops at the first prize, so the best one comes first.
  won.sort((one, other) => wheel.items.indexOf(one) - wheel.items.indexOf(other));
  const gotitems = won.map(({ itemid, intemcount: itemcount }) => ({ itemid, itemcount }));
  give(player, [
    ...gotitems.map(({ itemid, itemcount }) => [itemid, itemcount] as const),
    [POINTS, POINTS_A_TURN * turns],
  ]);
  for (const log of [ofAll(player.world), own(player)]) note(log, player, type, won[0]!.itemid);
  return { thecode: DONE, thetype: type, gotitems };
}

function draw({ items }: Wheel) {
  const grand = items[GRAND]!;
  if (grand.limit || chance() * GRAND_IN >= 1) return oneOf(items.slice(GRAND + 1));
  grand.limit = true;
  return grand;
}

/** Opens a chest. Once all chests of a wheel are open, they close and can be opened again. */
function openChest(player: Player, { zhuanpantype: type, parm1: index }: pbQueryZhuanPan) {
  const wheel = wheelOf(player, type);
  const chests = luckChests(type);
  const place = chests.findIndex((chest) => chest.index === index);
  const { luck, rwd } = chests[place] ?? refuse(ResultCode.other);
  if (getBit(wheel.luckboxstate, place)) refuse(ResultCode.taken);
  if (wheel.luckpoint < luck) refuse(ResultCode.luck);
  reward(player, rwd);
  wheel.luckboxstate |= 1 << place;
  if (chests.every((_, one) => getBit(wheel.luckboxstate, one))) {
    wheel.luckboxstate = 0;
    wheel.luckpoint -= chests.at(-1)!.luck;
  }
  return { thecode: DONE, thetype: type };
}

// ---- log -------------------------------------------------------------------------------------

/** Maximum number of entries for each wheel. */
const MAX_LOG_ENTRIES = 30;

interface Won {
  name: string;
  itemid: number;
  timelog: number;
}
const ofAll = ofWorld('wheelLog', { logs: WHEELS.map((): Won[] => []) });
const own = ofPlayer('wheelLog.own', { logs: WHEELS.map((): Won[] => []) });

function note({ logs }: { logs: Won[][] }, player: Player, type: number, itemid: number) {
  const won = { name: fullName(player), itemid, timelog: player.world.now };
  logs[type] = [won, ...logs[type]!].slice(0, MAX_LOG_ENTRIES);
}

/** Merges the common log with the player's own, which others can't push out. */
function logsFor(player: Player) {
  const name = fullName(player);
  const alllogs = WHEELS.map((_, zhuanpantype) => {
    const all = withNamesNow(player.world, 'name', ofAll(player.world).logs[zhuanpantype]!);
    const mine = withNamesNow(player.world, 'name', own(player).logs[zhuanpantype]!);
    const logs = [...mine, ...all.filter((one) => one.name !== name)];
    return { zhuanpantype, logs: logs.sort((one, other) => other.timelog - one.timelog) };
  });
  return { alllogs };
}

const answered = (act: typeof turn | typeof refresh) =>
  answeredBy(
    '2.45',
    (thecode, { zhuanpantype: thetype }: pbQueryZhuanPan) => ({ thecode, thetype }),
    act,
  );

export const feature: Feature = {
  opensWith: FunctionID.FID_BasicZhuanpan,

  login(player) {
    if (!wheels(player).all.length) wheels(player).all = WHEELS.map(newWheel);
  },

  requests: {
    '2.44': byKind('querytype', {
      [REFRESH]: answered(refresh),
      [TURN]: answered(turn),
      [CHEST]: answered(openChest),
      [LOG]: answeredBy('2.50', () => ({}), logsFor),
    }),
  },

  /** Adds a resident's prize to the log. */
  lives(resident) {
    const open = WHEELS.flatMap((id, type) => (isOpen(resident, id) ? [type] : []));
    if (!open.length) return false;
    const type = oneOf(open);
    note(ofAll(resident.world), resident, type, oneOf(drawItems(type).slice(GRAND + 1)).itemid);
    return true;
  },
};
