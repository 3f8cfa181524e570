/**
 * Converts messages of the cross-server championship to matches. Bots are listed in the ladder's
 * table.
 */

import { LoginDefine } from '#enmu/startor/LoginDefine';
import { faceOf, ladderBot } from '#logic/entity/bots';
import type {
  stCrsChampionBriefing,
  stCrsChampionGroupInfo,
  stCrsChampionLog,
  stCrsChampionSideCamp,
  stCrsChampionSideInfo,
} from '#netData';
import { LT } from '#utils/StrUtils';
import {
  type Contender,
  contender,
  roundText,
  type ShownMatch,
  sideOrNone,
  teamOfBot,
} from '../matches';

/** Stage names, from stage 1 on; the short form lacks 赛. */
const STAGES: Record<number, readonly [short: number | string, long: number | string]> = {
  1: [102153, 100437],
  2: ['64强', '六十四强赛'],
  3: ['8强', '八强赛'],
};
/**
 * Empty for a stage without an entry, such as 0 before a championship.
 */
export const stageName = (stage: number) => (STAGES[stage] ? LT(STAGES[stage][1]) : '');
/** "64强 第2轮" */
export const acrossTitle = (stage: number, round: number) =>
  `${STAGES[stage] ? LT(STAGES[stage][0]) : ''} ${roundText(round)}`;

/**
 * Of a bot just the id is used; the rest is looked up. An unknown bot doesn't fail but gets an
 * empty name, level 0 and power 0. The contender carries no id.
 */
function robot(id: number | string): Contender {
  const bot = ladderBot(id);
  const { name = '', lev: level = 0, cp: power = 0 } = bot ?? {};
  const headId = bot ? faceOf(bot) : 0;
  return contender({ name, headId, level, power, isMe: false, shape: 1 }, teamOfBot(bot));
}

const isMe = (id: number | string) => id === LoginDefine.s_LoginOnlyID;

/**
 * Groups and logs say nothing about power or formation, so both are 0 and the team is empty.
 * campOf fills them from a briefing.
 */
function sideOf({ ullOnlyId: id, robot: isRobot, ...side }: stCrsChampionSideInfo): Contender {
  if (isRobot) return robot(id);
  const { name, headId, headframeid: frameId, lev: level } = side;
  return contender({ id, name, headId, frameId, level, isMe: isMe(id), power: 0, shape: 0 }, {});
}

/**
 * The fields that logs and groups have in common, so that matchOf can convert both.
 */
type Sides = Pick<stCrsChampionGroupInfo, 'battleTmpId' | 'leftSide' | 'rightSide' | 'winside'>;

/**
 * Stage, round and place are parameters because a group doesn't carry them per match: groupMatches
 * works them out from the position. The left side has to be there, while the right one may be
 * missing and is then undefined.
 */
function matchOf(log: Sides, stage: number, round: number, place: number): ShownMatch {
  const { battleTmpId, leftSide, rightSide, winside } = log;
  return {
    id: Number(battleTmpId),
    stage,
    round,
    group: 0,
    place,
    winside: sideOrNone(winside),
    title: acrossTitle(stage, round),
    sides: [sideOf(leftSide!), rightSide ? sideOf(rightSide) : undefined],
  };
}

/**
 * A log names its own stage and round, and adds the odds that a group lacks. It has no place in a
 * bracket, so the place is 0.
 */
export const loggedMatch = (log: stCrsChampionLog): ShownMatch => ({
  ...matchOf(log, log.stage, log.round, 0),
  odds: log.odds,
});

/** Matches arrive in bracket order: four first ones, then two, then the final. */
export const groupMatches = (infos: readonly stCrsChampionGroupInfo[], stage: number) =>
  infos.map((info, at) => matchOf(info, stage, at < 4 ? 1 : at < 6 ? 2 : 3, at));

/**
 * playerinfo is required also for bots, because their id is in it. Its other values are ignored
 * for them in favour of the table.
 */
function campOf({ playerinfo, robot: isRobot }: stCrsChampionSideCamp): Contender {
  const { onlyid: id, name, headid: headId, headframeid: frameId, level } = playerinfo!;
  if (isRobot) return robot(id);
  const { fightscore: power, zhenxingindex: shape, fightobjs } = playerinfo!;
  const who = { id, name, headId, frameId, level, power, shape, isMe: isMe(id) };
  return contender(who, { fightobjs });
}

/**
 * The winner is passed separately because it comes beside the briefing in the messages, not in it.
 * In contrast to matchOf, the sides have their power and formation here, and the group is the one
 * from the server.
 */
export function briefedMatch(briefing: stCrsChampionBriefing, winside: number): ShownMatch {
  const { battleTmpId, stage, round, group, leftPlayer, rightPlayer, odds } = briefing;
  return {
    id: Number(battleTmpId),
    stage,
    round,
    group,
    place: 0,
    winside: sideOrNone(winside),
    title: acrossTitle(stage, round),
    odds,
    sides: [campOf(leftPlayer!), rightPlayer ? campOf(rightPlayer) : undefined],
  };
}
