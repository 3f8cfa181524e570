/**
 * Fights of all modes. A mode starts a fight, and registers once what fights of its type bring:
 *
 *   startFight(player, insid, { data: { stage: 12 }, busy: FIGHT_ERROR });
 *   settles(COMBAT_TYPE, (player, { win, data }) => (win ? '701001_500' : ''));
 *
 * The client plays the record and then claims the result. Unclaimed results are settled at midnight
 * or at the next login. A client that only lost the connection gets the record again if necessary,
 * and can still claim.
 *
 * Modes with a message of their own for the record use `fightNow` and give the spoils immediately.
 */

import { randomInt } from 'node:crypto';
import { InsMapType } from '#enmu/InsMapType';
import { GetLB } from '#logic/tables/CmnTable';
import type { Given, pbQueryFightResult, pbQueryFightResultRet } from '#netData';
import type { Goods } from '#utils/pairs';
import { role } from '../core/accounts';
import { type Feature, ofPlayer, type Player, refuse } from '../feature';
import { fight, type Outcome } from '../fight/fight';
import { monstersOf, type Team } from '../fight/teams';
import { giveSpoils } from '../goods';
import { type KeptFight, keepFight, packRecord, unpackRecord } from './keptFights';
import { teamOf } from './team';

/** Error codes of a claim. */
const NO_RESULT = 1;
const WRONG_TYPE = 3;

/** Results of these fights come in messages of their own, so clients never claim them. */
const neverClaimed: readonly number[] = [
  InsMapType.IMT_TianTi,
  InsMapType.IMT_DuoBao,
  InsMapType.IMT_BossInvade,
  InsMapType.IMT_2CityBattle,
  InsMapType.IMT_2CityBattle2,
  InsMapType.IMT_JieDou,
];

export interface Fought {
  insid: number;
  win: boolean;
  /** Damage dealt by the player, and each fighter's remaining life, own side first. */
  damage: number;
  left: Outcome['left'];
  /** Number of rounds. */
  rounds: number;
  /** Id of the recording, if it was stored. */
  kept?: number | undefined;
  /** Data that the mode passed to `startFight`. */
  data: any;
}
/** Applies the result of a fight. The returned goods are given to the player and shown. */
type Settle = (player: Player, fought: Fought) => Goods;

const settlers = new Map<number, Settle>();

/** Registers the handler for fights of a type, as numbered in `fightfuben_cp`. */
export function settles(combatType: number, settle: Settle) {
  if (settlers.has(combatType)) throw new Error(`two features settle fights of type ${combatType}`);
  settlers.set(combatType, settle);
}

type Result = Given<pbQueryFightResultRet>;

const fights = ofPlayer('fights', {
  waiting: undefined as Fought | undefined,
  /**
   * The packed record of the last fight until its result is claimed: it may have been lost with the
   * connection.
   */
  unclaimed: undefined as string | undefined,
  /** A result that was settled without a claim. */
  untold: undefined as Result | undefined,
  /** The last claimed result, because the answer may have been lost with the connection. */
  told: undefined as Result | undefined,
});

/** Everything that determines a fight. */
export interface Arranged {
  insid: number;
  teams: readonly [Team, Team];
  seed: number;
  time: number;
}
interface Sides {
  /** The player's line-up. */
  lineUp?: number;
  /** A team to use instead, see `teamWith`. */
  own?: Team;
  /** The monsters, by default those of the table. */
  foes?: Team;
  /** Another player to fight instead, and his line-up. */
  rival?: Player;
  rivalLineUp?: number;
  /**
   * Type under which the fight is stored for replays, a value of `TypeOfFight`. Without it, the
   * fight isn't stored.
   */
  keepAs?: number;
  /** Stage of the tournament. */
  stage?: number;
}
interface Start extends Sides {
  /** Error code if another fight is still unclaimed. */
  busy: number;
  data?: unknown;
}

function arrange(player: Player, insid: number, sides: Sides = {}): Arranged {
  const { lineUp = 0, rival, rivalLineUp = 0 } = sides;
  const foes = rival ? teamOf(rival, rivalLineUp, true) : (sides.foes ?? monstersOf(insid));
  const own = sides.own ?? teamOf(player, lineUp, !!foes.side?.playername);
  return { insid, teams: [own, foes], seed: randomInt(2 ** 31), time: player.world.now };
}

export function play({ insid, teams, seed, time }: Arranged): Outcome {
  const outcome = fight(teams, GetLB('fightfuben_cp').getDetail(insid)!.maxRound, seed);
  const haverobotormonster = teams[1].side?.onlyid ? 0 : 1;
  const record = { ...outcome.record, insid, fighttime: time, haverobotormonster };
  return { ...outcome, record: { ...record, bCheckSkip: true } };
}

/** The record of a stored fight. */
export function replayOf({ teams, record }: KeptFight): Outcome['record'] {
  const [{ side: leftside = {} }, { side: rightside = {} }] = teams;
  return { ...unpackRecord(record), leftside, rightside };
}

/** Computes a fight without sending it or leaving a result to claim. */
export function fightNow(player: Player, insid: number, sides: Sides = {}) {
  const arranged = arrange(player, insid, sides);
  const { win, damage, left, record } = play(arranged);
  const { keepAs: type, stage = 0 } = sides;
  const rounds = record.newroundsize ?? 0;
  const kept =
    type === undefined
      ? type
      : keepFight(player, { ...arranged, type, win, rounds, stage, record: packRecord(record) });
  return { insid, win, damage, left, rounds, kept, record };
}

/** Whether the result of a fight is unclaimed, so that no other can start. */
export const isFighting = (player: Player): boolean => !!fights(player).waiting;

/** Computes a fight, sends the record and leaves the result to be claimed. */
export function startFight(player: Player, insid: number, start: Start): Fought {
  const { busy, data = {}, ...sides } = start;
  const state = fights(player);
  if (state.waiting) refuse(busy);
  const { record, ...outcome } = fightNow(player, insid, sides);
  const fought = { ...outcome, data };
  const { mapActType } = GetLB('fightfuben_cp').getDetail(insid)!;
  const isClaimed = !neverClaimed.includes(mapActType);
  state.waiting = fought;
  state.unclaimed = isClaimed ? packRecord(record) : undefined;
  state.untold = state.told = undefined;
  player.send('7.11', record);
  if (!isClaimed) settle(player);
  return fought;
}

/** Settles the unclaimed fight and returns its result. */
function settle(player: Player, gaveUp = false): Result {
  const state = fights(player);
  const fought = state.waiting!;
  state.waiting = undefined;
  const { insid } = fought;
  const win = fought.win && !gaveUp;
  const combatType = GetLB('fightfuben_cp').getDetail(insid)?.combatType ?? 0;
  const goods = settlers.get(combatType)?.(player, { ...fought, win }) ?? '';
  return { win, insid, ...giveSpoils(player, goods) };
}

/** Settles an unclaimed fight and keeps the result for a late claim. */
function dropFight(player: Player) {
  if (fights(player).waiting) fights(player).untold = settle(player);
}

/** The client may have lost the record or the last result with the connection. */
function resumeFight(player: Player) {
  const state = fights(player);
  // A page that has received the record ignores the copy.
  if (state.unclaimed) player.send('7.11', unpackRecord(state.unclaimed));
  dropFight(player);
  state.untold ??= state.told;
}

function claim(player: Player, { Giveup, fighttype }: pbQueryFightResult): Result {
  const state = fights(player);
  const insid = (state.waiting ?? state.untold)?.insid;
  if (!insid) return { thecode: NO_RESULT };
  if (GetLB('fightfuben_cp').getDetail(insid)?.combatType !== fighttype) {
    return { thecode: WRONG_TYPE };
  }
  const result = state.untold ?? settle(player, !!Giveup);
  state.untold = state.unclaimed = undefined;
  state.told = result;
  return result;
}

export const feature: Feature = {
  login: resumeFight,
  /** A fight counts for the day and event in which it began, even if it is still being watched. */
  dayEnds: dropFight,

  requests: {
    '7.12'(player, query) {
      player.send('7.13', claim(player, query));
    },
  },

  localWeb: {
    /**
     * Starts any fight, for testers: `curl -d account=ann -d fight=1012 localhost:8080/test/fight`.
     * In fights between players the player fights himself.
     */
    'POST /test/fight': ({ fields: { account, fight } }, { online }) => {
      for (const player of online) {
        if (account && role(player).account !== account) continue;
        // The unclaimed fight may lack data that its mode needs to settle it.
        fights(player).waiting = undefined;
        const isDuel = !GetLB('shuaguai_cp').find(Number(fight));
        startFight(player, Number(fight), { busy: 0, ...(isDuel && { rival: player }) });
      }
    },
  },
};
