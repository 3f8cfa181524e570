/**
 * The fights of all modes. A mode says who is fought and, once, what a fight of its kind brings:
 *
 *   startFight(player, insid, { data: { stage: 12 }, busy: FIGHT_ERROR });
 *   settles(COMBAT_TYPE, (player, { win, data }) => (win ? '701001_500' : ''));
 *
 * The client plays the record and then claims the result. What wasn't claimed is settled when the player next comes in;
 * a client that has only lost the line plays on, or the record that was lost with it, and is still told.
 *
 * Modes that send the record in a message of their own use `fightNow`, and give at once what it has brought.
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

/** How a claim ends. */
const NO_RESULT = 1;
const WRONG_TYPE = 3;

/** The results of these fights come in messages of their own, so nobody claims them. */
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
  /** What the player has dealt, and what each fighter has left of his life, first his own. */
  damage: number;
  left: Outcome['left'];
  /** How many rounds it took. */
  rounds: number;
  /** The number under which it can be watched again. */
  kept?: number | undefined;
  /** What the mode needs to know again. */
  data: any;
}
/** Gives what a fight brings besides goods; the goods are given and shown by themselves. */
type Settle = (player: Player, fought: Fought) => Goods;

const settlers = new Map<number, Settle>();

/** Says what fights of a kind bring, by the kind's number in `fightfuben_cp`. */
export function settles(combatType: number, settle: Settle) {
  if (settlers.has(combatType)) throw new Error(`two features settle fights of type ${combatType}`);
  settlers.set(combatType, settle);
}

type Result = Given<pbQueryFightResultRet>;

const fights = ofPlayer('fights', {
  waiting: undefined as Fought | undefined,
  /** The packed record of the last fight until its result is claimed, as it may have been lost with the connection. */
  unclaimed: undefined as string | undefined,
  /** What has been given without a claim. */
  untold: undefined as Result | undefined,
  /** What was told last: the line may have been lost just then. */
  told: undefined as Result | undefined,
});

/** Who fights whom. */
export interface Arranged {
  insid: number;
  teams: readonly [Team, Team];
  seed: number;
  time: number;
}
interface Sides {
  /** Which line-up fights. */
  lineUp?: number;
  /** A team in its place, such as one with wounded and hired heroes: `teamWith`. */
  own?: Team;
  /** The monsters of the fight, if nobody else is named. */
  foes?: Team;
  /** Another person in their place, and which line-up stands for him. */
  rival?: Player;
  rivalLineUp?: number;
  /** As what it is kept for replays, a value of `TypeOfFight`; others are forgotten. */
  keepAs?: number;
  /** Of which stage of a tournament it is. */
  stage?: number;
}
interface Start extends Sides {
  /** The code with which the request is refused while another fight waits to be claimed. */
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

/** The record of a stored fight; undefined if it can't be shown any more. */
export function replayOf(kept: KeptFight): Outcome['record'] | undefined {
  const [{ side: leftside = {} }, { side: rightside = {} }] = kept.teams;
  if (kept.record) return { ...unpackRecord(kept.record), leftside, rightside };
  // Fights in older saves have no record, and the rules may have changed since.
  const { win, record } = play(kept);
  return win === kept.win ? record : undefined;
}

/** Fights at once and tells nobody: the mode sends the record, and nothing is left to be claimed. */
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

/** Fights at once, sends the record to the player, and waits until he claims the result. */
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

/** Gives what the waiting fight has brought, once, and says what it was. */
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

/** Ends a fight that nobody may claim. */
function dropFight(player: Player) {
  if (fights(player).waiting) fights(player).untold = settle(player);
}

/** Whoever comes back and still asks hasn't heard how his last fight ended. */
function comesBack(player: Player) {
  const state = fights(player);
  // Who has the record doesn't begin anew.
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
  login: comesBack,

  requests: {
    '7.12'(player, query) {
      player.send('7.13', claim(player, query));
    },
  },

  web: {
    /**
     * Any fight for testers: `curl -d account=ann -d fight=1012 localhost:8080/test/fight`. Where people meet, the player
     * meets himself.
     */
    'POST /test/fight': ({ fields: { account, fight } }, { online }) => {
      for (const player of online) {
        if (account && role(player).account !== account) continue;
        // One begun here may lack what its mode would need to settle it.
        fights(player).waiting = undefined;
        const isDuel = !GetLB('shuaguai_cp').find(Number(fight));
        startFight(player, Number(fight), { busy: 0, ...(isDuel && { rival: player }) });
      }
    },
  },
};
