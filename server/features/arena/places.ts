/** Who stands where in the arena: the people of a zone by their points, and in all other places those of the table. */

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
import { isResident } from '../../residents';
import { untried } from '../../tries';

/** Somebody with a place: a person, or a row of the table, whose id is below 0. */
export interface Rival {
  id: OnlyId;
  points: number;
  player?: Player;
  bot?: Bot;
  /** How many times as strong he is by now as the table has him. */
  grown?: number;
}
type Bot = Row<'racebot_cp_utf8'>;

/** Everybody begins with so many points; who stands highest has so many more. */
const FIRST_POINTS = 1000;
const MOST_POINTS = 2500;
const UNLISTED = -1;
/** The levels of those in the table, from the last to the first. */
const LEVELS = { from: 8, to: 120 };

export const arena = ofPlayer(
  'arena',
  {
    /** None before he has entered. */
    points: 0,
    /** Of this season: how often he has fought, and the last chest that he has opened. */
    fights: 0,
    chest: 0,
    /** Victories one after the other, and all that there were. */
    streak: 0,
    won: 0,
    /** His last day: a page that stays open hears on each how long the season still lasts. */
    day: 0,
    tried: untried,
    /** Whom he may challenge, and how often he was shown others. */
    rivals: [] as OnlyId[],
    draws: 0,
    /** Whom he has worshipped today. */
    worshipped: [] as OnlyId[],
    /** How the fight ended that he still watches: until he has seen it, he hears of nothing that came of it. */
    result: undefined as Given<pbRaceFightResult2Game> | undefined,
    /** What he heard last: the line may have been lost just then. */
    told: undefined as Given<pbRaceFightResult2Game> | undefined,
  },
  (player, { result }) => {
    if (!result) player.send('16.7', screenOf(player));
  },
);

/** What the arena's page shows. */
function screenOf(player: Player): Given<stQueryRaceInfoRet> {
  const { world } = player;
  const { fights, chest, tried, rivals } = arena(player);
  return {
    rankindex: placeOf(player) || UNLISTED,
    racepoint: pointsOf(player),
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
  const { name, onlyid = 0, botid = 0, lev, fightscore, sex, racepoint } = seen(rival);
  const simpledisplayinfo = rival.player ? introduced(rival.player) : null;
  return { name, onlyid, botid, lev, fightscore, sex, racepoint, simpledisplayinfo };
}

export function pointsOf(player: Player): number {
  const { points } = arena(player);
  if (points || !isResident(player)) return points || FIRST_POINTS;
  const height = (role(player).level - LEVELS.from) / (LEVELS.to - LEVELS.from);
  return Math.round(FIRST_POINTS + MOST_POINTS * Math.max(0, height));
}

/** Chests that he may open, in their order. */
export function chestsFor(player: Player): Row<'raceweekprize_cp'>[] {
  const { fights, chest } = arena(player);
  const all = CmnTable.GetLBList('raceweekprize_cp');
  return all.filter(({ id, cnt }) => id > chest && fights >= cnt);
}

/** Nobody falls below what he began with. */
export function setPoints(player: Player, points: number) {
  arena(player).points = Math.max(FIRST_POINTS, points);
}

/** Players keep half of what they have won, residents stand where their level says. */
export const pointsAfterSeason = (player: Player): number =>
  isResident(player) ? 0 : Math.round((pointsOf(player) + FIRST_POINTS) / 2);

/** Until this day of the city the first of the table are stronger than all who play. */
const OVERTAKEN = 25;

/** The points of those in the table follow from their places. */
function bots(world: World): Rival[] {
  const grown = grownSince(world, OVERTAKEN);
  return CmnTable.GetLBList('racebot_cp_utf8').map((bot) => ({
    id: bot.id,
    points: Math.round(FIRST_POINTS + MOST_POINTS * heightOf(-bot.id)),
    bot,
    grown,
  }));
}

/** Those who take part: players from their first fight of the season on. */
const isIn = (player: Player) =>
  arena(player).fights > 0 ||
  (isResident(player) && role(player).level >= opensAt(FunctionID.FID_JingjiChang));

/** Everybody with a place in a zone, the first one first. */
export function places(world: World, zone: number): Rival[] {
  const people = world.look(() =>
    everybody(world)
      .filter((player) => role(player).zone === zone && isIn(player))
      .map((player) => ({ id: player.id, points: pointsOf(player), player })),
  );
  return [...bots(world), ...people].sort((one, other) => other.points - one.points);
}

/** A player's place, from 1 on; 0 before his first fight. */
export const placeOf = (player: Player): number =>
  places(player.world, role(player).zone).findIndex(({ id }) => id === player.id) + 1;

export function rivalWith(world: World, id: OnlyId): Rival | undefined {
  if (Number(id) < 0) return bots(world).find((one) => one.id === id);
  const player = world.player(id);
  return player && { id, points: pointsOf(player), player };
}

/** Who he is and how he looks. */
export function seen({ id, points, player, bot, grown = 1 }: Rival): Given<stRaceListInfo> {
  if (bot) {
    const { name, lev, sex, body } = bot;
    const fightscore = Math.round(bot.fightscore * grown);
    const looks = { headId: body, bodyId: body };
    return { botid: Number(id), racepoint: points, name, fightscore, lev, sex, ...looks };
  }
  const who = introduced(player!);
  return {
    onlyid: id,
    racepoint: points,
    name: fullName(player!),
    fightscore: powerIn(player!, DEFENCE),
    lev: who.lev ?? 0,
    sex: role(player!).sex,
    headId: who.headId ?? 0,
    bodyId: who.bodyId ?? 0,
    headframe: who.headframeid ?? 0,
    titleId: who.titleid ?? 0,
  };
}
