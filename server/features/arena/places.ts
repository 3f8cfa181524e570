/** Arena ranking: the people of a zone and the bots of the table, sorted by points. */

import { DEFENCE } from '#enmu/card';
import { FunctionID } from '#enmu/FunctionID';
import { heightOf } from '#logic/entity/arena';
import type { OnlyId } from '#logic/net/onlyId';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import type {
  Given,
  pbFightTarget,
  pbRaceFightResult2Game,
  stQueryRaceInfoRet,
  stRaceListInfo,
} from '#netData';
import { grownSince } from '../../bots';
import { nextWeek } from '../../calendar';
import { fullName, role } from '../../core/accounts';
import { ofPlayer, type Player, type World } from '../../feature';
import { everybody, introduced } from '../../people';
import { powerIn } from '../../player/lineUps';
import { opensAt } from '../../player/role';
import { firstThere, isResident } from '../../residents';
import { untried } from '../../tries';

/** Anyone with a place: a person, or a bot, whose id is negative. */
export interface Rival {
  id: OnlyId;
  points: number;
  player?: Player;
  bot?: Bot;
  /** Factor by which a bot's power has grown. */
  grown?: number;
}
type Bot = Row<'racebot_cp_utf8'>;

/** Initial points, and how many more the best bot has. */
const FIRST_POINTS = 1000;
const MAX_EXTRA_POINTS = 2500;
const UNLISTED = -1;
/** Level range of the bots. Points of residents rise over the same range. */
const LEVELS = { from: 8, to: 120 };

export const arena = ofPlayer(
  'arena',
  {
    /** 0 until the first fight. */
    points: 0,
    /** When the points changed last, in seconds. */
    since: 0,
    /** Fights in this season, and the last chest opened. */
    fights: 0,
    chest: 0,
    /** Current winning streak, and victories in total. */
    streak: 0,
    won: 0,
    /**
     * Today. The change sends the screen again, so that an open page shows how long the season
     * still lasts.
     */
    day: 0,
    tried: untried,
    /** Opponents on offer, and how often they were drawn. */
    rivals: [] as OnlyId[],
    /** Those offered before: the player may tap them while the new ones are on their way. */
    earlier: [] as OnlyId[],
    draws: 0,
    /** People worshipped today. */
    worshipped: [] as OnlyId[],
    /** Result of a fight that the player is still watching. */
    result: undefined as Given<pbRaceFightResult2Game> | undefined,
    /** Place and points before that fight. The new ones would reveal its outcome. */
    standing: undefined as { rankindex: number; racepoint: number } | undefined,
    /** The last result sent: it may have been lost with the connection. */
    told: undefined as Given<pbRaceFightResult2Game> | undefined,
  },
  (player) => player.send('16.7', screenOf(player)),
);

export const standingOf = (player: Player) => ({
  rankindex: placeOf(player) || UNLISTED,
  racepoint: pointsOf(player),
});

/** Content of the arena's screen. */
function screenOf(player: Player): Given<stQueryRaceInfoRet> {
  const { world } = player;
  const { fights, chest, tried, rivals, standing } = arena(player);
  return {
    ...(standing ?? standingOf(player)),
    weekprizeindex: chest,
    lefttime: nextWeek(world.now) - world.now,
    fighttime: fights,
    dayfreetime: tried.used,
    targets: rivals.flatMap((id) => {
      const rival = rivalWith(world, id);
      return rival ? targetOf(rival) : [];
    }),
  };
}

function targetOf(rival: Rival): Given<pbFightTarget> {
  const { name, onlyid, botid, lev, fightscore, sex, racepoint } = shownRival(rival);
  const simpledisplayinfo = rival.player && introduced(rival.player);
  return { name, onlyid, botid, lev, fightscore, sex, racepoint, simpledisplayinfo };
}

export function pointsOf(player: Player): number {
  const { points } = arena(player);
  if (points || !isResident(player)) return points || FIRST_POINTS;
  const height = (role(player).level - LEVELS.from) / (LEVELS.to - LEVELS.from);
  return Math.round(FIRST_POINTS + MAX_EXTRA_POINTS * Math.max(0, height));
}

/** Chests that the player can open, in order. */
export function chestsFor(player: Player): Row<'raceweekprize_cp'>[] {
  const { fights, chest } = arena(player);
  const all = CmnTable.GetLBList('raceweekprize_cp');
  return all.filter(({ id, cnt }) => id > chest && fights >= cnt);
}

/** Points never fall below the initial ones. */
export function setPoints(player: Player, points: number) {
  const own = arena(player);
  const now = Math.max(FIRST_POINTS, points);
  if (own.points !== now) Object.assign(own, { points: now, since: player.world.now });
}

/**
 * Players keep half of their gain. Residents return to 0, because their points are derived from
 * their level.
 */
export const pointsAfterSeason = (player: Player): number =>
  isResident(player) ? 0 : Math.round((pointsOf(player) + FIRST_POINTS) / 2);

/** Until this day of the city, the best bots are stronger than all players. */
const OVERTAKEN = 25;

/** Points of bots are derived from their places. */
function bots(world: World): Rival[] {
  const grown = grownSince(world, OVERTAKEN);
  return CmnTable.GetLBList('racebot_cp_utf8').map((bot) => {
    const height = heightOf(-bot.id);
    const points = Math.round(FIRST_POINTS + MAX_EXTRA_POINTS * height);
    return { id: bot.id, points, bot, grown: grown(height) };
  });
}

/**
 * Players are ranked from their first fight of the season, residents as soon as the arena is
 * unlocked.
 */
const isIn = (player: Player) =>
  arena(player).fights > 0 ||
  (isResident(player) && role(player).level >= opensAt(FunctionID.FID_JingjiChang));

/** The ranking of a zone, best first. */
export function places(world: World, zone: number): Rival[] {
  const people = world.look(() =>
    everybody(world)
      .filter((player) => role(player).zone === zone && isIn(player))
      .sort(firstThere((player) => arena(player).since))
      .map((player) => ({ id: player.id, points: pointsOf(player), player })),
  );
  return [...people, ...bots(world)].sort((one, other) => other.points - one.points);
}

/** A player's place, from 1; 0 before the first fight. */
export const placeOf = (player: Player): number =>
  places(player.world, role(player).zone).findIndex(({ id }) => id === player.id) + 1;

export function rivalWith(world: World, id: OnlyId): Rival | undefined {
  if (Number(id) < 0) return bots(world).find((one) => one.id === id);
  const player = world.player(id);
  return player && { id, points: pointsOf(player), player };
}

/** An entry of a list. Clients know bots from their table, except for the power they have now. */
export function shownRival(rival: Rival): Given<stRaceListInfo> {
  const { botid, racepoint, fightscore, ...more } = seen(rival);
  return { botid, racepoint, fightscore, ...(!botid && more) };
}

/** Name and looks of an opponent. */
export function seen({ id, points, player, bot, grown = 1 }: Rival): Given<stRaceListInfo> {
  if (bot) {
    const { name, lev, sex, body } = bot;
    const fightscore = Math.round(bot.fightscore * grown);
    const looks = { headId: body, bodyId: body };
    return { botid: Number(id), racepoint: points, name, fightscore, lev, sex, ...looks };
  }
  const profile = introduced(player!);
  return {
    onlyid: id,
    racepoint: points,
    name: fullName(player!),
    fightscore: powerIn(player!, DEFENCE),
    lev: profile.lev ?? 0,
    sex: role(player!).sex,
    headId: profile.headId ?? 0,
    bodyId: profile.bodyId ?? 0,
    headframe: profile.headframeid ?? 0,
    titleId: profile.titleid ?? 0,
  };
}
