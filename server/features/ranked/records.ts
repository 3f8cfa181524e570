/**
 * Records of the ranked season: each player's results and last matches, and the best of each
 * season.
 */

import { STEPS } from '#logic/entity/ranked';
import type {
  Given,
  stDwrBattleLogDetail,
  stDwrBattleSideDetail,
  stDwrPlayInfoDetail,
  stDwrTopRankDetail,
} from '#netData';
import { ofPlayer, ofWorld, type Player, type World } from '../../feature';
import { everybody } from '../../people';
import { gradeOfRival, placeOf, type Rival, ranked, rivalWith, seen, standing } from './rivals';

type Tally = Required<
  Pick<
    Given<stDwrPlayInfoDetail>,
    'PlayCount' | 'winCount' | 'winsCount' | 'maxWins' | 'maxDwId' | 'maxDwVal' | 'maxDamage'
  >
> &
  Given<stDwrPlayInfoDetail>;

/**
 * Start value shared by all players and by both tallies. Sharing is possible because withMatch
 * returns a new object instead of changing the one that it receives.
 */
const nothing: Tally = {
  PlayCount: 0,
  winCount: 0,
  winsCount: 0,
  maxWins: 0,
  maxDwId: 0,
  maxDwVal: 0,
  maxDamage: 0,
};

const MAX_MATCHES = 20;
/** Number of past seasons that are stored. */
const MAX_SEASONS = 12;
const LISTED = 20;

const records = ofPlayer('rankedRecords', {
  season: nothing,
  ever: nothing,
  before: {} as Record<number, Given<stDwrPlayInfoDetail>>,
  matches: [] as Given<stDwrBattleLogDetail>[],
});
const hall = ofWorld('rankedHall', {
  seasons: {} as Record<number, Given<stDwrTopRankDetail>[]>,
});

export interface Match {
  win: boolean;
  damage: number;
  /** Id of the recording. */
  kept: number;
  foe: Rival;
  /** The player's grade before the match. */
  grade: number;
}

export function note(player: Player, match: Match) {
  const own = records(player);
  own.season = withMatch(player, own.season, match);
  own.ever = withMatch(player, own.ever, match);
  const { win, kept, foe, grade } = match;
  // The left side is the player's own. sideOf would report the grade as it is now, so the grade
  // from before the match replaces it; dwId has to come after the spread for that.
  const record = {
    dwTime: player.world.now,
    fightId: kept,
    left: { ...sideOf(rivalWith(player.world, player.id)!), dwId: grade, win },
    right: { ...sideOf(foe), win: !win },
    robotId: foe.bot?.id ?? 0,
  };
  own.matches = [record, ...own.matches].slice(0, MAX_MATCHES);
}

function withMatch(player: Player, before: Tally, { win, damage, foe }: Match): Tally {
  const { points, best } = ranked(player);
  // A defeat ends the streak: after 3 wins in a row, a win makes winsCount 4, while a defeat makes
  // it 0 and leaves maxWins as it was.
  const streak = win ? before.winsCount + 1 : 0;
  const { szName: dstName, headid, headfreameid, lev, scoreVal = 0 } = seen(foe);
  // Only a win can replace the strongest defeated rival, and with equal points the newer one takes
  // the place. If this is false, the spread below adds nothing and the former rival is kept.
  const isStrongest = win && scoreVal >= (before.dstScoreVal ?? 0);
  return {
    ...before,
    PlayCount: before.PlayCount + 1,
    winCount: before.winCount + Number(win),
    winsCount: streak,
    maxWins: Math.max(before.maxWins, streak),
    maxDwId: Math.max(before.maxDwId, best),
    maxDwVal: Math.max(before.maxDwVal, points),
    maxDamage: Math.max(before.maxDamage, damage),
    ...(isStrongest && {
      dstName,
      dstScoreVal: scoreVal,
      dstLev: lev ?? 0,
      dstHeadId: headid ?? 0,
      dstHeadFrame: headfreameid ?? 0,
    }),
  };
}

function sideOf(rival: Rival): Given<stDwrBattleSideDetail> {
  const { szName, headid, headfreameid, lev } = seen(rival);
  const rank = rival.player ? placeOf(rival.player) : 0;
  return {
    szName,
    lev,
    rank,
    headId: headid ?? 0,
    nHeadFarmeId: headfreameid ?? 0,
    dwId: gradeOfRival(rival),
  };
}

/** The player's record in a season, or in all seasons for 0. Undefined without any matches. */
export function recordOf(player: Player, season: number, present: number) {
  const own = records(player);
  const now = { DwId: ranked(player).grade, dwVal: ranked(player).points, nRank: placeOf(player) };
  // Season 0 skips this line and leads to the tally of all seasons. A past season is returned as
  // it was stored, without the present grade, points and place.
  if (season && season !== present) return own.before[season];
  // Matches of any season count here: whoever has played before but not in this season receives
  // zero counters together with the present standing.
  const { PlayCount } = own.ever;
  return PlayCount ? { ...(season ? own.season : own.ever), ...now } : undefined;
}

export const matchesOf = (player: Player) => records(player).matches;

/** The newest matches of players with the highest grades. */
export const mastersMatches = (world: World) =>
  world
    .look(() => everybody(world).flatMap(matchesOf))
    .filter(({ left }) => (left?.dwId ?? 0) > STEPS)
    .sort((a, b) => (b.dwTime ?? 0) - (a.dwTime ?? 0))
    .slice(0, MAX_MATCHES);

export function bestOf(world: World, season: number, present: number) {
  if (season === present) return standing(world).slice(0, LISTED).map(seen);
  return hall(world).seasons[season] ?? [];
}

/** Stores the results of a season before everyone starts the next one. */
export function closeSeason(world: World, season: number, players: readonly Player[]) {
  const { seasons } = hall(world);
  seasons[season] = standing(world).slice(0, LISTED).map(seen);
  // With 12 seasons kept, closing season 13 removes season 1 and leaves 2 to 13.
  delete seasons[season - MAX_SEASONS];
  for (const player of players) {
    const own = records(player);
    // Passing the season as the present one makes recordOf read the running tally, so this must
    // come before own.season is emptied. Players without any matches get an empty record.
    own.before[season] = recordOf(player, season, season) ?? {};
    delete own.before[season - MAX_SEASONS];
    own.season = nothing;
  }
}
