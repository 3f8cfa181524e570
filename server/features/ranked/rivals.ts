/** Participants of the ranked season: people of all cities, and bots from the table. */

import { FunctionID } from '#enmu/FunctionID';
import { completedWith, gradeOf } from '#logic/entity/ranked';
import type { OnlyId } from '#logic/net/onlyId';
import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import type { Given, stDwrTopRankDetail } from '#netData';
import { fullName, role } from '../../core/accounts';
import { Deed, lastDone } from '../../deeds';
import { ofPlayer, type Player, type World } from '../../feature';
import { everybody, introduced } from '../../people';
import { opensAt } from '../../player/role';
import { firstThere, isResident } from '../../residents';
import { type Tried, untried } from '../../tries';
import { firstStanding, type Standing } from './grades';

interface Ranked extends Standing {
  /** Matches of this season. */
  matches: number;
  tried: Tried;
  /** The next opponent, and the last one. */
  foe: OnlyId;
  last: OnlyId;
  /** The last grade whose reward was claimed, and the highest grade of the previous season. */
  claimed: number;
  bestBefore: number;
}
const start: Ranked = {
  ...firstStanding,
  matches: 0,
  tried: untried,
  foe: 0,
  last: 0,
  claimed: 0,
  bestBefore: 0,
};

export const ranked = ofPlayer('ranked', start, (player) => player.resend('31.72'));

/** A participant: a person, or a bot from the table, whose id is below 1000. */
export interface Rival {
  id: OnlyId;
  points: number;
  player?: Player;
  bot?: Row<'paiweisai_bot_cp_utf8'>;
}

/** Residents have points by level: from the first of these levels on, a grade for every eight. */
const LEVELS = { first: 43, grade: 8 };
const POINTS = 100;

export function pointsOf(player: Player): number {
  const { matches, points } = ranked(player);
  if (matches || !isResident(player)) return points;
  const height = (role(player).level - LEVELS.first) / LEVELS.grade;
  return Math.max(0, Math.round(POINTS * height));
}

const takesPart = (player: Player) =>
  isResident(player)
    ? role(player).level >= opensAt(FunctionID.FID_Chaofan)
    : ranked(player).matches > 0;

const botRival = (bot: Row<'paiweisai_bot_cp_utf8'>): Rival => {
  return { id: bot.id, points: bot.points, bot };
};

/** All participants, the best first. */
export function standing(world: World): Rival[] {
  const people = world.look(() =>
    everybody(world)
      .filter(takesPart)
      .sort(firstThere((player) => lastDone(player, Deed.RANKED)))
      .map((player) => ({ id: player.id, points: pointsOf(player), player })),
  );
  const bots = CmnTable.GetLBList('paiweisai_bot_cp_utf8').map(botRival);
  return [...people, ...bots].sort((a, b) => b.points - a.points);
}

/** The player's place, 0 before the first match. */
export const placeOf = (player: Player): number =>
  standing(player.world).findIndex(({ id }) => id === player.id) + 1;

export function rivalWith(world: World, id: OnlyId): Rival | undefined {
  const bot = GetLB('paiweisai_bot_cp_utf8').find(Number(id));
  if (bot) return botRival(bot);
  const player = world.player(id);
  return player && { id, points: pointsOf(player), player };
}

/** Players have a stored grade. That of others is derived from their points. */
export function gradeOfRival({ player, points }: Rival): number {
  if (player && !isResident(player)) return ranked(player).grade;
  const next = completedWith(points) + 1;
  return gradeOf(next) ? next : next - 1;
}

/** Name, looks and grade in the format of messages. */
export function seen(rival: Rival): Given<stDwrTopRankDetail> {
  const { player, bot, points: scoreVal } = rival;
  const place = { nDwId: gradeOfRival(rival), scoreVal };
  if (bot) {
    const { name: szName, portID: headid, modelID: nBodyId, lev } = bot;
    return { ...place, szName, headid, nBodyId, lev };
  }
  const { headId = 0, bodyId = 0, headframeid = 0, titleid = 0, lev } = introduced(player!);
  const looks = { headid: headId, nBodyId: bodyId, headfreameid: headframeid, title: titleid };
  return { ...place, ...looks, szName: fullName(player!), lev };
}
