/** What every player is told of himself and of the server when he comes in. */

import { lackOf, type Progress } from '#logic/entity/opening';
import { GetLB } from '#logic/tables/CmnTable';
import { beginOf, dayOf } from '../calendar';
import { role, rolesIn } from '../core/accounts';
import { type Feature, ofWorld, type Player, type World } from '../feature';
import { gainExperience, give } from '../goods';
import { bestStars } from './heroes';
import { vipLevel } from './recharge';
import { stagesWon } from './stages';

/** The number under which he appears in the city. */
const IN_CITY = 1;
const PLAYER = 1;

/** Copper, ingots and letters of summons. */
const FIRST_GOODS = '1_20000|2_300|207012_10|207011_5';
const GIFTS = '1_1000000|2_100000';

/** Since when there is this server, in seconds since 1970: the midnight before it was first entered. */
export const server = ofWorld('server', {
  opened: 0,
  /** The last day on which it ran. */
  day: 0,
  /** The last one before the clock was put back by days, until it comes to that again, and what stood in `opened` then. */
  lostDay: 0,
  openedBefore: 0,
});

/** The day of the server's life, 1 on the first: also while the clock is behind that. */
export function serverDay(world: World): number {
  return Math.max(1, world.today - dayOf(server(world).opened) + 1);
}

/** Which one another day is, by its number. */
export const serverDayOn = (world: World, day: number): number =>
  serverDay(world) - world.today + day;

/** Whether the player may use a function yet; one that the table doesn't name is open to everybody. */
export function isOpen(player: Player, id: number): boolean {
  const row = GetLB('gongneng_cp').find(id);
  return !row || !lackOf(row, progressOf(player));
}

/** The level from which on players have a function. */
export const opensAt = (id: number): number => GetLB('gongneng_cp').getDetail(id)!.dwOpenLevel;

function progressOf(player: Player): Progress {
  return {
    day: serverDay(player.world),
    level: role(player).level,
    worldLevel: 0,
    vip: vipLevel(player),
    stage: stagesWon(player),
    stars: bestStars(player),
    roleDays: daysHere(player),
  };
}

/** How many midnights he has seen here: waves of offers end by them, and the client works out when. */
export const daysHere = (player: Player) => player.world.today - dayOf(role(player).born);

/** The server and its players are younger than the clock says: it was ahead when they began, or is behind now. */
function putBack(player: Player) {
  const { world } = player;
  const own = server(world);
  if (world.isFarAhead(own.opened)) {
    own.openedBefore ||= own.opened;
    own.opened = beginOf(world.today);
  }
  const his = role(player);
  if (world.isFarAhead(his.born)) {
    his.bornBefore ||= his.born;
    his.born = world.now;
  }
}

/** Once the clock comes to where it was: if by a leap, it has only been behind, and all are as old as they were. */
export function comeRight(world: World) {
  const own = server(world);
  const { day } = own;
  const { today } = world;
  if (today === day) return;
  own.day = today;
  if (today < day) own.lostDay = Math.max(own.lostDay, day);
  if (!own.lostDay || today < own.lostDay) return;
  const wasBehind = today > day + 1;
  if (wasBehind) own.opened = own.openedBefore || own.opened;
  Object.assign(own, { lostDay: 0, openedBefore: 0 });
  for (const his of rolesIn(world).map(role)) {
    if (wasBehind) his.born = his.bornBefore || his.born;
    his.bornBefore = 0;
  }
}

export const feature: Feature = {
  tick: comeRight,

  atLogin: {
    '2.12': (player) => ({
      onlyid: player.id,
      rolecreatetime: daysHere(player),
      dwSvrTime: player.world.now,
      dwLevel: role(player).level,
      platform: 'local',
      platformid: 1,
    }),
    '2.13': ({ world }) => ({
      platid: 1,
      svropendate: server(world).opened,
      dwSystemTime: world.now,
    }),
    '2.15': (player) => ({
      dwTmpId: IN_CITY,
      feature: {
        btCretType: PLAYER,
        isPlayer: true,
        dwOnlyID: player.id,
        sex: role(player).sex,
        level: role(player).level,
      },
    }),
  },

  newPlayer: (player) => give(player, FIRST_GOODS),
  newTester: (player) => give(player, GIFTS),

  login(player) {
    server(player.world).opened ||= beginOf(player.world.today);
    putBack(player);
    // The table of levels may have changed.
    gainExperience(player, 0);
  },
};
