/** Matches of both championships in a common format for their screens. */

import type { Handler } from '#engine';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { GuanJunStateDef } from '#enmu/GuanJunStateDef';
import { LoginDefine } from '#enmu/startor/LoginDefine';
import { championshipFight } from '#logic/entity/bots';
import { payOf } from '#logic/entity/championships';
import { teamOfRival } from '#logic/entity/rivalTeams';
import { GetLB } from '#logic/tables/CmnTable';
import type {
  pbClFightSingle,
  pbGJSFormationDetail,
  pbSingleFullDataFormationInfo,
} from '#netData';
import { playerName } from '#utils/playerName';
import { LT, StrUtils } from '#utils/StrUtils';
import type { Seen } from '../runtime/runtime/PlayerHead';
import type { FightReport } from '../runtime/runtime/ReportRow';
import type { SideOfFight } from '../runtime/runtime/VideoPlayerBox';

export const UNDECIDED = 2;
/** The winner or the player's choice in a message: servers send 2 or -1 for none. */
export const sideOrNone = (side: number): number => (side === 0 || side === 1 ? side : UNDECIDED);

const Text = { round: 100297, end: 100367 };
/** Caption of the time until the next championship. */
export const UNTIL_START = '距离开赛';
/** "第2轮", counted from 1. */
export const roundText = (round: number) => LT(Text.round) + round + LT(Text.end);
/** "32强 第2轮" for the city championship, whose rounds count from 0. */
export const titleOf = (stage: number, round: number) =>
  `${GuanJunStateDef.GetRoundDesNOsai(stage)} ${roundText(round + 1)}`;

export interface Contender {
  name: string;
  head: Seen;
  isMe: boolean;
  /** The team that fights for him. */
  team: SideOfFight;
}

export interface ShownMatch {
  id: number;
  stage: number;
  round: number;
  group: number;
  /**
   * Position in the bracket: of eight, the first matches are 0 to 3, then follow 4 and 5, then 6.
   */
  place: number;
  /** "32强 第2轮" */
  title: string;
  /** 0 left, 1 right, or `UNDECIDED`. */
  winside: number;
  /** Payout factors of both sides. Servers needn't send them: then `evenOdds` applies. */
  odds?: readonly number[];
  /** The global value with the payout factor for all matches, by default that of championships. */
  evenOdds?: number;
  /**
   * Whether the fight can be replayed. Matches decided by power and fights between bots have no
   * recording.
   */
  isKept?: boolean;
  /** The second side is undefined for a bye. */
  sides: readonly [Contender, Contender | undefined];
}

/** Payout of a winning bet. */
export const paysFor = (
  { odds = [], evenOdds = GameValue.championshipOdds }: ShownMatch,
  side: number,
  stake: number,
): number => payOf(stake, odds[side] ?? GlobalID.getVal(evenOdds));

/** Both sides' line-ups, once they are loaded for this match. */
export const lineUpsOf = (
  teams: pbGJSFormationDetail | undefined,
  match: ShownMatch | undefined,
) => (teams && Number(teams.battletmpid) === match?.id ? [teams.leftside, teams.rightside] : []);

type Team = Pick<SideOfFight, 'card' | 'cardlev' | 'fightobjs'>;

/** A bot's team from its table row. */
export const teamOfBot = (row: { card: string; body: number; lev: number } | undefined): Team => ({
  card: teamOfRival(row?.card ?? '', row?.body ?? 0).map(({ id, place: fightpos }) => ({
    tpl: { id },
    lev: row!.lev,
    fightpos,
  })),
});

interface Who extends Seen {
  name: string;
  isMe: boolean;
  power: number;
  shape: number;
}

export function contender({ name, isMe, power, shape, ...head }: Who, team: Team): Contender {
  const cp = StrUtils.ToPower(power);
  return { name: playerName(name), head, isMe, team: { name, cp, zhenxingindex: shape, ...team } };
}

/** Names are unique within a server. */
const isOwn = (name: string, bot: number) =>
  !bot && playerName(name) === playerName(LoginDefine.s_LoginRoleStr);

/**
 * Converts a match of the city championship. The caller knows whether it is decided, because
 * servers may send side 0 as the winner of matches to come.
 */
export function localMatch(info: pbClFightSingle, isDecided: boolean): ShownMatch {
  const fight = championshipFight(info);
  const { fightid: id, period: stage, round, group, groupindex: place } = fight;
  const winside = isDecided ? sideOrNone(fight.winside) : UNDECIDED;
  const { odds } = fight;
  const isKept = fight.roundnum > 0;
  const teamOf = (bot: number, heroes: pbClFightSingle['attackercard']): Team =>
    bot
      ? teamOfBot(GetLB('racebot_cp_utf8').getDetail(bot))
      : {
          card: heroes.map(({ itemid }) => ({ tpl: { id: itemid } })),
          cardlev: heroes.map(({ itemcount }) => itemcount),
        };
  const left = contender(
    {
      name: fight.attackername,
      isMe: isOwn(fight.attackername, fight.attackBotId),
      headId: fight.attackerHeadId,
      frameId: fight.attackerheadframe,
      level: fight.attackerlevel,
      power: fight.attackerfightscore,
      shape: fight.attackerzhenxing,
    },
    teamOf(fight.attackBotId, fight.attackercard),
  );
  const right = contender(
    {
      name: fight.enemyname,
      isMe: isOwn(fight.enemyname, fight.enemyBotId),
      headId: fight.enemyHeadId,
      frameId: fight.enemyheadframe,
      level: fight.enemylevel,
      power: fight.enemyfightscore,
      shape: fight.enemyzhenxing,
    },
    teamOf(fight.enemyBotId, fight.enemycard),
  );
  const sides = [left, fight.enemyname ? right : undefined] as const;
  const title = titleOf(stage, round);
  return { id, stage, round, group, place, title, winside, isKept, odds, sides };
}

export type LineUps = readonly (pbSingleFullDataFormationInfo | null)[];

/** The player's own match as a row of his reports, with him on the left. */
export function reportOf(match: ShownMatch, play: Handler | undefined): FightReport {
  const { sides, winside, title: note } = match;
  const at = sides[1]?.isMe ? 1 : 0;
  const [own, foe] = [sides[at]!, sides[1 - at]!];
  const winner = winside === UNDECIDED ? undefined : winside === at ? 'own' : 'foe';
  return { own: own.head, foe: foe.head, name: foe.name, note, winner, play };
}
