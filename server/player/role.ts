/** Basic data of the player and the server, sent at login. */

import { lackOf, type Progress } from '#logic/entity/opening';
import { GetLB } from '#logic/tables/CmnTable';
import { beginOf, dayOf } from '../calendar';
import { role, rolesIn } from '../core/accounts';
import { type Feature, ofWorld, type Player, type World } from '../feature';
import { gainExperience, give } from '../goods';
import { bestStars } from './heroes';
import { vipLevel } from './recharge';
import { stagesWon } from './stages';

/** The player's id in the city scene. */
const IN_CITY = 1;
const PLAYER = 1;

/** Copper, ingots and summon letters. */
const FIRST_GOODS = '1_20000|2_300|207012_10|207011_5';
const GIFTS = '1_1000000|2_100000';

/** The opening of the server in seconds since 1970: the midnight before the first login. */
export const server = ofWorld('server', {
  opened: 0,
  /** The last day on which the server ran. */
  day: 0,
  /**
   * The last day before the clock was set back by days, until it is reached again, and the original
   * `opened`.
   */
  lostDay: 0,
  openedBefore: 0,
});

/** The server's age in days, starting at 1, even while the clock is behind. */
export function serverDay(world: World): number {
  return Math.max(1, world.today - dayOf(server(world).opened) + 1);
}

/** The server's age on another day. */
export const serverDayOn = (world: World, day: number): number =>
  serverDay(world) - world.today + day;

/**
 * Whether the player has unlocked a function. Functions missing in the table are always unlocked.
 */
export function isOpen(player: Player, id: number): boolean {
  const row = GetLB('gongneng_cp').find(id);
  return !row || !lackOf(row, progressOf(player));
}

/** The level that unlocks a function. */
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

/** Midnights since the role was created. The client derives the end of offers from it. */
export const daysHere = (player: Player) => player.world.today - dayOf(role(player).born);

/**
 * Corrects creation times that lie in the future, because the clock was ahead then or is behind
 * now.
 */
function correctCreationTimes(player: Player) {
  const { world } = player;
  const own = server(world);
  if (world.isFarAhead(own.opened)) {
    own.openedBefore ||= own.opened;
    own.opened = beginOf(world.today);
  }
  const state = role(player);
  if (world.isFarAhead(state.born)) {
    state.bornBefore ||= state.born;
    state.born = world.now;
  }
}

/**
 * Restores creation times once the clock reaches the point from which it was set back. If it jumped
 * there, it had only been behind for a while.
 */
export function restoreCreationTimes(world: World) {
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
  for (const state of rolesIn(world).map(role)) {
    if (wasBehind) state.born = state.bornBefore || state.born;
    state.bornBefore = 0;
  }
}

/** All players of this server come from the same publisher's platform. */
export const PLATFORM = 1;

export const feature: Feature = {
  tick: restoreCreationTimes,

  atLogin: {
    '2.12': (player) => ({
      onlyid: player.id,
      rolecreatetime: daysHere(player),
      dwSvrTime: player.world.now,
      dwLevel: role(player).level,
      platform: 'local',
      platformid: PLATFORM,
    }),
    '2.13': ({ world }) => ({
      platid: PLATFORM,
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
    correctCreationTimes(player);
    // The level table may have changed.
    gainExperience(player, 0);
  },
};
