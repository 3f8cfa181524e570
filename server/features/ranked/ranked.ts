/**
 * The ranked season: players fight opponents with similar points, and win or lose some. Each season
 * lasts a week and ends with a prize for the grade reached, sent by mail.
 */

import { TypeOfFight } from '#enmu/battle';
import { ATTACK, DEFENCE } from '#enmu/card';
import { ChatDefine, ChatSpecialKind } from '#enmu/chat';
import { FunctionID } from '#enmu/FunctionID';
import { RankedAsk as Ask } from '#enmu/RankedAsk';
import { gradeOf, matchesFor, nextReward } from '#logic/entity/ranked';
import { GetLB } from '#logic/tables/CmnTable';
import type { Given, stReturnDuanweiMainUIData, stReturnDuanweiUIData } from '#netData';
import { type Pair, pairsOf, summed } from '#utils/pairs';
import { nextWeek } from '../../calendar';
import { role, withNamesNow } from '../../core/accounts';
import { Deed, did } from '../../deeds';
import { byKind, type Feature, type Handler, type Player, refuse, type World } from '../../feature';
import { botTeam } from '../../fight/teams';
import { give, itemsIn } from '../../goods';
import { guildOf } from '../../guilds';
import { oneOf } from '../../luck';
import { everybody, shown } from '../../people';
import { fightNow } from '../../player/fights';
import { replayId } from '../../player/keptFights';
import { powerIn } from '../../player/lineUps';
import { sendMail } from '../../player/mail';
import { vipLevel } from '../../player/recharge';
import { isResident } from '../../residents';
import { seasonOf } from '../../season';
import { triesOf } from '../../tries';
import { say, takeTurn } from '../chat';
import { announce } from '../notices';
import { afterMatch, inNewSeason } from './grades';
import { bestOf, closeSeason, mastersMatches, matchesOf, note, recordOf } from './records';
import { gradeOfRival, placeOf, pointsOf, type Rival, ranked, rivalWith, standing } from './rivals';

/** Result codes. */
const ResultCode = {
  noMatches: 5,
  soldOut: 7,
  tooExpensive: 8,
  bought: 9,
  noReward: 11,
  rewarded: 12,
  absent: 13,
  nobody: 14,
  sharedOften: 16,
  noGuild: 17,
} as const;

const RANKED = 24001;
const NEW_KING = 2001;

/**
 * Settling comes first: `endSeason` reads the old standings, sends prizes and resets them, and
 * then the screen resent to players online shows the new season.
 */
const season = seasonOf('ranked', [{ name: 'week', ends: nextWeek }], {
  week(world, { season: last }) {
    endSeason(world, last);
    for (const player of world.online) player.resend('31.72');
  },
});
/** Number of the current season, starting with 1. */
const currentSeason = (world: World) => season.now(world).season + 1;

const matches = (player: Player) =>
  triesOf(player, ranked(player).tried, matchesFor(vipLevel(player)));

function screenOf(player: Player): Given<stReturnDuanweiMainUIData> {
  const { began, ends } = season.now(player.world);
  const own = ranked(player);
  return {
    ullOnlyId: player.id,
    seasonIndex: currentSeason(player.world),
    seasonBeginTime: began,
    seasonEndTime: ends,
    nHalfVal: Number(player.world.now - began > (ends - began) / 2),
    dwVal: own.points,
    dwTmpVal: own.buffer,
    dwIndex: own.grade,
    dwMaxIndex: own.best,
    nMatchVal: own.tried.used,
    nBuyVal: own.tried.bought,
    nMyRank: placeOf(player),
    firstPrize: own.claimed,
    nOldMaxId: own.bestBefore,
    nGradePlayNum: own.series.played,
    nGradeWins: own.series.won,
    bHadplay: own.matches > 0,
  };
}

// ---- matches ---------------------------------------------------------------------------------

/** Number of rivals with the closest points that are considered. */
const MAX_CANDIDATES = 24;
/** Maximum ratio of power in a fair match. */
const MAX_POWER_RATIO = 1.25;
/** Without a fair match, the opponent is drawn from this many with the closest power. */
const FALLBACK_CANDIDATES = 3;

function findFoe(player: Player) {
  const own = ranked(player);
  matches(player).need(ResultCode.noMatches);
  // A foe once drawn is kept until he has been fought, so asking again can't draw an easier one. 0
  // means that there is none.
  own.foe ||= oneOf(fairFoes(player)).id;
  tellFoe(player, true);
}
/**
 * Takes the rivals with the closest points from `nearest` and picks those of similar power,
 * comparing the player's attack line-up with the rival's defence. The distance is the absolute
 * logarithm of the ratio, so half and double the power are equally far. With power 1000, rivals
 * above 800 and below 1250 are fair; if there are none, the three closest remain.
 */
function fairFoes(player: Player): Rival[] {
  const power = Math.max(1, powerIn(player, ATTACK));
  const rivals = nearest(player)
    .map((one) => ({ one, apart: Math.abs(Math.log(powerOfRival(one) / power)) }))
    .sort((a, b) => a.apart - b.apart);
  const fair = rivals.filter(({ apart }) => apart < Math.log(MAX_POWER_RATIO));
  return (fair.length ? fair : rivals.slice(0, FALLBACK_CANDIDATES)).map(({ one }) => one);
}
const powerOfRival = ({ player, bot }: Rival): number =>
  Math.max(1, player ? powerIn(player, DEFENCE) : bot!.cp);

function nearest(player: Player): Rival[] {
  const points = pointsOf(player);
  // Leaves out the player and the previous opponent, so nobody draws the same one twice in a row.
  // `filter` makes a new array, so the sort below doesn't reorder what `standing` returned.
  const others = standing(player.world).filter(
    ({ id }) => id !== player.id && id !== ranked(player).last,
  );
  const apart = (one: Rival) => Math.abs(one.points - points);
  return others.sort((a, b) => apart(a) - apart(b)).slice(0, MAX_CANDIDATES);
}

/**
 * Stays silent while no foe is drawn or when he can't be found any more. `IsQueryMatch` is true
 * after a search and false when the screen is opened.
 */
function tellFoe(player: Player, IsQueryMatch: boolean) {
  const foe = rivalWith(player.world, ranked(player).foe);
  if (!foe) return;
  player.send('31.73', {
    ...(foe.player ? { dstInfo: shown(foe.player) } : { dstRobotId: foe.bot!.id }),
    dstDwId: gradeOfRival(foe),
    IsQueryMatch,
  });
}

/** Points at stake: more for beating an opponent of a higher grade. */
function stakeOf(own: number, foe: number, win: boolean): number {
  // The difference counts up to three grades either way, so a victory is worth 10 to 40 points and
  // a defeat puts 6 to 24 at stake. Against a foe two grades higher that is 35 or 9.
  const ahead = Math.max(-3, Math.min(3, foe - own));
  return win ? 25 + 5 * ahead : 15 - 3 * ahead;
}

const WON = [[480035, 3]] as const;
const LOST = [[480035, 1]] as const;

/**
 * Fights the foe drawn by `findFoe`. He is looked up before a match is used up, so a refusal with
 * `nobody` costs no match.
 */
function fight(player: Player) {
  const own = ranked(player);
  const foe = rivalWith(player.world, own.foe) ?? refuse(ResultCode.nobody);
  matches(player).use(ResultCode.noMatches);
  const { win, damage, kept, record } = fightNow(player, RANKED, {
    lineUp: ATTACK,
    keepAs: TypeOfFight.TF_KUAFUJINGJI,
    ...sideOf(foe),
  });
  // A copy is needed because `own` is changed in place below, while the record, the announcement
  // and the message want the old values. A shallow one will do, since the rules in grades.ts
  // replace `series` instead of changing it.
  const before = { ...own };
  Object.assign(own, afterMatch(own, win, stakeOf(own.grade, gradeOfRival(foe), win)));
  // Clearing `foe` makes the next match need a new search, and `last` keeps this opponent out of
  // it. A count of matches above 0 entitles the player to prizes at the end of the season.
  Object.assign(own, { foe: 0, last: foe.id, matches: own.matches + 1 });
  note(player, { win, damage, kept: kept!, foe, grade: before.grade });
  did(player, Deed.RANKED);
  if (win) did(player, Deed.RANKED_WIN);
  // Compared with the best grade before the match, so a player who falls from the last grade and
  // returns in the same season isn't announced again.
  if (own.grade > before.best && !gradeOf(own.grade + 1)) announce(player, NEW_KING);
  const goods = win ? WON : LOST;
  give(player, goods);
  player.send('31.74', {
    fightresult: record,
    prizes: itemsIn(goods),
    oldId: before.grade,
    newId: own.grade,
    maxId: own.best,
    oldVal: before.points,
    newVal: own.points,
    oldTmpVal: before.buffer,
    newTmpVal: own.buffer,
    seasonIndex: currentSeason(player.world),
    nMaxWins:
      recordOf(player, currentSeason(player.world), currentSeason(player.world))?.maxWins ?? 0,
  });
}
function sideOf({ player: rival, bot }: Rival) {
  if (rival) return { rival, rivalLineUp: DEFENCE };
  const { cards, name, lev: level, portID: head } = bot!;
  return { foes: botTeam(cards, { name, level, head }) };
}

// ---- rewards ---------------------------------------------------------------------------------

function claim(player: Player) {
  const own = ranked(player);
  // One request pays one grade, the next after the last claimed. The limit is `best`, not `grade`,
  // so a later defeat doesn't take away a reward.
  const grade = nextReward(own.claimed);
  if (!grade || grade.id > own.best) refuse(ResultCode.noReward);
  own.claimed = grade.id;
  const goods = pairsOf(grade.levRwdStr);
  give(player, goods);
  player.send('31.76', { firstPrize: grade.id, prizes: itemsIn(goods) });
}

/** Rewards of grades that were reached and not claimed. */
function unclaimed({ claimed, best }: { claimed: number; best: number }): Pair[] {
  // Calls itself with the grade just found as claimed, until none is left up to `best`. With
  // claimed 2 and best 4, where both 3 and 4 have rewards, it joins those two lists.
  const next = nextReward(claimed);
  if (!next || next.id > best) return [];
  return [...pairsOf(next.levRwdStr), ...unclaimed({ claimed: next.id, best })];
}

/**
 * Sends prizes and unclaimed rewards to all players who have fought in the season. Everybody begins
 * the next one some grades lower, and can claim the rewards of grades again.
 */
function endSeason(world: World, last: number) {
  const players = everybody(world).filter((one) => !isResident(one));
  const hasFought = (player: Player) => ranked(player).matches > 0;
  // Must run before the loop, which sets `matches` to 0 and the standings to the new season;
  // afterwards `hasFought` would pick nobody.
  closeSeason(world, last, players.filter(hasFought));
  for (const player of players) {
    if (hasFought(player)) sendPrizes(player);
    const own = ranked(player);
    // `bestBefore` is read here, before `Object.assign` overwrites `best`. `tried` isn't touched,
    // since `newDay` renews the matches.
    const fresh = { matches: 0, claimed: 0, foe: 0, last: 0, bestBefore: own.best };
    Object.assign(own, inNewSeason(own), fresh);
  }
}
function sendPrizes(player: Player) {
  const own = ranked(player);
  // The season prize depends on the final grade, but the unclaimed rewards added below on the best
  // one, so someone who reached 8 and ended at 7 gets the prize of 7 and the rewards up to 8.
  const { name, seasonRwd } = gradeOf(own.grade)!;
  sendMail(player, {
    title: '排位赛赛季奖励',
    text: `这一季，你的灯是${name}。\n灯罩我擦过了，下一季接着挂。\n秋菊`,
    goods: summed([...pairsOf(seasonRwd), ...unclaimed(own)]),
  });
}

// ---- records and sharing ---------------------------------------------------------------------

function showRecord(player: Player, of: Player, parm: number) {
  const info = recordOf(of, parm, currentSeason(player.world));
  player.send('31.77', { ullOnlyId: of.id, seasonIndex: parm, ...(info && { info }) });
}

const channels: readonly number[] = [
  ChatDefine.ChatDefine_KuaFu,
  ChatDefine.ChatDefine_GameSvr,
  ChatDefine.ChatDefine_Guild,
];

function share(player: Player, { parm }: stReturnDuanweiUIData) {
  const channel = Number(parm);
  const { reqLev = 0 } = GetLB('chatbase_cp').find(channel) ?? {};
  const record = recordOf(player, currentSeason(player.world), currentSeason(player.world));
  if (channel === ChatDefine.ChatDefine_Guild && !guildOf(player)) refuse(ResultCode.noGuild);
  if (!record || !channels.includes(channel) || role(player).level < reqLev)
    refuse(ResultCode.absent);
  // Comes after the checks, so a refused request doesn't use up the player's turn in the channel.
  takeTurn(player, channel, ResultCode.sharedOften);
  const { name } = gradeOf(ranked(player).grade)!;
  say(player, channel, {
    szChatMsg: `我这一季点到了${name}，赢了${record.winCount ?? 0}场。`,
    chatspecialtype: ChatSpecialKind.RANKED_SHARE,
    i64parm1: player.id,
  });
}

/** Sends past matches: the player's own, or those of the masters. */
function tellMatches(player: Player, matches: ReturnType<typeof matchesOf>, ofMasters: boolean) {
  const { world } = player;
  // New entries are built for the message: the names are those of today, and the stored fight
  // number is turned into a replay id.
  const info = matches.map((one) => {
    const [left, right] = withNamesNow(world, 'szName', [one.left!, one.right!]);
    return { ...one, left, right, fightId: replayId(world, Number(one.fightId)) };
  });
  player.send('31.78', { bMaster: Number(ofMasters), info });
}

/**
 * Wraps actions that answer with messages of their own, so that the handler yields no result code.
 * `UI_BUY` isn't wrapped because its code is the answer.
 */
const withoutResult =
  (act: (player: Player, query: stReturnDuanweiUIData) => void): Handler<stReturnDuanweiUIData> =>
  (player, query) => {
    act(player, query);
    return undefined;
  };
const requests = {
  [Ask.UI_MAIN]: withoutResult((player) => {
    player.resend('31.72');
    tellFoe(player, false);
  }),
  [Ask.UI_MATCH]: withoutResult(findFoe),
  [Ask.UI_BATTLE]: withoutResult(fight),
  [Ask.UI_BUY](player: Player) {
    matches(player).buy({ none: ResultCode.soldOut, poor: ResultCode.tooExpensive });
    return { code: ResultCode.bought, parm1: ranked(player).tried.bought };
  },
  [Ask.UI_FIRST_PRIZE]: withoutResult(claim),
  [Ask.UI_SEASON_LOG]: withoutResult((player, { parm }) =>
    showRecord(player, player, Number(parm)),
  ),
  [Ask.UI_BATTLE_P_LOG]: withoutResult((player) => tellMatches(player, matchesOf(player), false)),
  [Ask.UI_BATTLE_M_LOG]: withoutResult((player) =>
    tellMatches(player, mastersMatches(player.world), true),
  ),
  [Ask.UI_TOPRANK]: withoutResult((player, { parm }) => {
    const nSeasonIndex = Number(parm);
    const infos = bestOf(player.world, nSeasonIndex, currentSeason(player.world));
    player.send('31.80', { nSeasonIndex, infos });
  }),
  [Ask.UI_SHARE]: withoutResult((player, { parm, tarUllonlyId }) => {
    const other = player.world.player(tarUllonlyId) ?? refuse(ResultCode.absent);
    showRecord(player, other, Number(parm));
  }),
  [Ask.UI_DOSHARE]: withoutResult(share),
};

/**
 * Requests of this feature share the number 31.71, and `eType` selects the handler. The season is
 * moved on both by the tick and at the close of a day.
 */
export const feature: Feature = {
  opensWith: FunctionID.FID_Chaofan,
  tick: season.goOn,
  closesDay: season.goOn,
  phases: { ranked: season.next },

  atLogin: { '31.72': screenOf },
  newDay: (player) => matches(player).renew(),

  requests: {
    '31.71': byKind('eType', requests),
  },
};
