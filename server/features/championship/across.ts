/**
 * The championship across cities, on Sunday evenings. A single request with several types serves
 * all its screens.
 */

import { TypeOfFight } from '#enmu/battle';
import { FunctionID } from '#enmu/FunctionID';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { KFGuanJunOpType as Ask } from '#enmu/type';
import { prizesOf } from '#logic/entity/championships';
import { GetLB } from '#logic/tables/CmnTable';
import type {
  Given,
  pbFightBriefingPlayer,
  stCrsChampionBriefing,
  stCrsChampionLog,
  stCrsChampionSideInfo,
  stReturnCrsChampionMainUI,
} from '#netData';
import { pairsOf } from '#utils/pairs';
import { role } from '../../core/accounts';
import {
  answeredBy,
  byKind,
  type Feature,
  type Handler,
  ofPlayer,
  type Player,
  refuse,
  type World,
} from '../../feature';
import { isOpen } from '../../player/role';
import { sendPrizes } from '../../season';
import { type Entrant, isBot, type Match, personOf } from '../../tournament';
import { commentsFor } from '../chat';
import { announce } from '../notices';
import { bestAndOwn } from '../rankings';
import { botsAcross } from './bots';
import { BetCode, cupOf, lineUpShown, numberOf, roundsOf } from './cup';
import { ACROSS, comment, seasonOfCups } from './season';

/**
 * Row of `fightfuben_cp` for the cup's fights. `tellMatch` also reads the limit of rounds from it.
 */
const INSTANCE = 36001;
const POINTS = 14;
const CHAMPION = 2023;
const LISTED = 100;
/**
 * Stands for "no side" in messages: as `winside` while a match has no winner, and as `myside` for
 * a player without a bet.
 */
const UNDECIDED = 2;

/** Phases and stages in "31.92"; stages count from 1. */
const PHASES: Record<string, number> = { closed: 0, wait: 1, bets: 2, fights: 3, over: 4 };
/**
 * Values of `actstage` while no round is running. The cup's three stages are sent as 1 to 3, so
 * `over` takes the next number; a fourth stage would collide with it.
 */
const Stage = { waiting: 0, over: 4 } as const;
/** Types of notices in "31.117". */
const NOTICES: Record<string, number> = { wait: 3, bets: 2, fights: 1, over: 0 };

const NOTHING = 8;
const WorshipCode = { nobody: 2, done: 3, isSelf: 4 } as const;
/**
 * Success has a code of its own here and isn't 0, so it must stay distinct from those in
 * `WorshipCode`.
 */
const WORSHIPPED = 1;

/**
 * Reset by `newDay`. The client gets it at login and again with the best three.
 */
const own = ofPlayer('crossChampionship', {
  /** Which of the best three were worshipped today, as bits. */
  worshipped: 0,
});

/**
 * The three stages have 3 rounds each, which makes the 9 that the season below is given, so change
 * both together. In the second stage, 64 entrants in 8 groups are 8 per group; halved three times,
 * that leaves one of each group, the 8 of the last stage. Entrants may be bots, which is why the
 * messages below keep asking `isBot`.
 */
const cup = cupOf({
  name: 'crossChampionship',
  stages: [{ rounds: 3 }, { best: 64, groups: 8, rounds: 3 }, { best: 8, rounds: 3 }],
  insid: INSTANCE,
  keepAs: TypeOfFight.TF_KUAFUJINGJI,
  minEntrants: 96,
  opensWith: FunctionID.FID_Kuafuguanjun,
  coin: POINTS,
  odds: GameValue.championshipOdds,
  bots: botsAcross,
});
const { matches, bets } = cup;
export const betMatchAcross = cup.betMatch;

// ---- schedule -----------------------------------------------------------------------------------

const season = seasonOfCups('crossChampionship', { rounds: 9, hours: [20], weekdays: [7] }, [cup], {
  // These callbacks use `season` and `takers`, which are only set once this call has returned and
  // the module has gone on. They must not run while the season is being created.
  phase(world) {
    const { name } = season.now(world);
    for (const player of takers(world)) {
      tellCourse(player);
      player.send('31.117', { _info: { itemid: NOTICES[name] ?? 0, itemcount: 0 } });
    }
  },
  results(_cup, world) {
    for (const player of takers(world)) tellCourse(player);
  },
  // Nothing is announced if the best list is empty or if `personOf` finds nobody for its first
  // entry.
  over(_cup, world) {
    const [best] = cup.state(world).best;
    const champion = best && personOf(world, best.id);
    if (champion) announce(champion, CHAMPION, { nParam: [role(champion).zone] });
  },
  prizes(world) {
    const bands = prizesOf('kuafuguanjunprize_cp_utf8');
    // Entrants without a person keep their position in the list. Filtering them out would move
    // everyone behind them to a better place.
    sendPrizes(
      matches.standing(world).map((id) => personOf(world, id)),
      (place) => pairsOf((bands.find(({ index }) => place <= index) ?? bands.at(-1)!).rwd),
      (place) => ({
        title: '跨服冠军赛奖励',
        text: `这一届，你是第${place}名。\n我替你鼓过掌了，很响。\n赤翎`,
      }),
    );
  },
});
/** Online players who have unlocked it. All others need no updates. */
const takers = (world: World) =>
  world.online.filter((player) => isOpen(player, FunctionID.FID_Kuafuguanjun));

const tellCourse = (player: Player) => player.send('31.92', courseFor(player));
/**
 * Serves both the login data and the updates that `tellCourse` sends, so the two can't differ.
 */
function courseFor(player: Player): Given<stReturnCrsChampionMainUI> {
  const { world } = player;
  const { name, ends, round } = season.now(world);
  const runs = season.isRunning(world);
  // The first present match tells the stage and round for the whole cup. Both count from 0 here
  // and from 1 in the message: stage 1, round 2 is sent as 2 and 3. Without a match, a running
  // season falls back to its own round and the first stage.
  const [first] = matches.present(world);
  const resting = name === 'over' ? Stage.over : Stage.waiting;
  return {
    roundstage: PHASES[name]!,
    roundval: runs ? (first?.round ?? round) + 1 : 0,
    actstage: runs ? (first?.stage ?? 0) + 1 : resting,
    timeval: Math.max(0, ends - world.now),
    canbattle: runs && cup.isIn(player),
    chats: commentsFor(player, ACROSS).map(({ onlyid: onlyId, content }) => ({
      onlyId,
      szContent: content,
    })),
    rankSize: cup.state(world).best.length,
  };
}

// ---- matches in messages ------------------------------------------------------------------------

function sideOf(world: World, id: Entrant): Given<stCrsChampionSideInfo> {
  // A bot is sent as its id and a flag only, without name or looks.
  if (isBot(id)) return { ullOnlyId: id, robot: true };
  const { name, level: lev, head: headId, frame: headframeid, array } = cup.seen(world, id);
  return { ullOnlyId: id, name, lev, headId, headframeid, zhenfatype: array };
}

/**
 * Shifts stage, round and group from counting from 0 to counting from 1. An entrant without an
 * opponent gets null as the right side. Only the first fight of the match is linked.
 */
function logOf(world: World, match: Match): Given<stCrsChampionLog> {
  const { id: battleTmpId, stage, round, group, winner, left, right } = match;
  return {
    battleTmpId,
    stage: stage + 1,
    round: round + 1,
    group: group + 1,
    winside: winner ?? UNDECIDED,
    fightId: numberOf(world, match.fights[0]),
    odds: cup.oddsOf(match),
    leftSide: sideOf(world, left),
    rightSide: right === undefined ? null : sideOf(world, right),
  };
}

/**
 * The index in `heroes` is the position in the line-up, so it is taken before empty places are
 * dropped: with the second of three places empty, the others keep positions 0 and 2.
 */
function playerOf(world: World, id: Entrant): Given<pbFightBriefingPlayer> {
  if (isBot(id)) return { onlyid: id };
  const { name, level, head: headid, frame, power, shape, array, heroes } = cup.seen(world, id);
  return {
    onlyid: id,
    name,
    level,
    headid,
    headframeid: frame,
    fightscore: power,
    zhenxingindex: shape,
    zhenfatype: array,
    fightobjs: heroes.flatMap(([cardid, cardlev], fightpos) =>
      cardid ? { cardid, cardlev, fightpos } : [],
    ),
  };
}

function briefingOf(world: World, match: Match): Given<stCrsChampionBriefing> {
  const { id: battleTmpId, stage, round, group, left, right } = match;
  const { name, ends } = season.now(world);
  // `playerOf` returns just the id for a bot, so the flag has to be added here, next to it.
  const camp = (id: Entrant) => ({ playerinfo: playerOf(world, id), robot: isBot(id) });
  return {
    battleTmpId,
    stage: stage + 1,
    round: round + 1,
    group: group + 1,
    roundstage: PHASES[name]!,
    secVal: Math.max(0, ends - world.now),
    leftPlayer: camp(left),
    rightPlayer: right === undefined ? null : camp(right),
    fightId: numberOf(world, match.fights[0]),
    odds: cup.oddsOf(match),
  };
}

/**
 * Takes undefined so that callers can pass on the result of a lookup as it is. `refuse` doesn't
 * return, so the match exists from there on.
 */
function tellMatch(player: Player, match: Match | undefined) {
  if (!match) refuse(NOTHING);
  player.send('31.99', {
    briefinginfo: briefingOf(player.world, match),
    winside: match.winner ?? UNDECIDED,
    rounds: roundsOf(player.world, match),
    roundmax: GetLB('fightfuben_cp').getDetail(INSTANCE)!.maxRound,
  });
}

// ---- bets ---------------------------------------------------------------------------------------

/** Shows the match for bets. On the first visit the player receives some coins. */
function showBets(player: Player) {
  const { world } = player;
  // Comes first, so that a visit without a match is refused before any coins are handed out.
  const match = cup.betMatch(world) ?? refuse(NOTHING);
  // Must be read before the coins are taken. It decides below whether the message reports them as
  // new.
  const isNew = bets.canTakeCoins(player);
  if (isNew) bets.takeCoins(player, { closed: NOTHING, done: NOTHING });
  const [leftside, rightside] = [match.left, match.right!].map((id) => lineUpShown(world, id));
  player.send('31.91', { battletmpid: match.id, leftside: leftside!, rightside: rightside! });
  tellBets(player, match, isNew ? GlobalID.getVal(GameValue.freeBetCoins) : 0);
}

function tellBets(player: Player, match: Match, nNewResVal = 0) {
  // These sums belong to the world's current bets and not to `match`, so callers must pass the
  // match that is open for bets. Both of them do.
  const { sides } = bets.now(player.world);
  player.send('31.100', {
    briefinginfo: briefingOf(player.world, match),
    myside: bets.betOn(player, match.id)?.side ?? UNDECIDED,
    leftval: sides[0],
    rightval: sides[1],
    nResVal: bets.coins(player),
    nNewResVal,
    winside: match.winner ?? UNDECIDED,
  });
}

// ---- the best three -----------------------------------------------------------------------------

function tellBest(player: Player) {
  const { world } = player;
  const infos = cup.state(world).best.map(({ id: onlyId, votes: nVal }) => {
    if (isBot(onlyId)) return { onlyId, robot: true, nVal };
    const { name: szName, level: lev, head: headid, frame, body } = cup.seen(world, onlyId);
    return { onlyId, nVal, szName, lev, headid, headframeid: frame, bodyId: body };
  });
  player.send('31.96', { infos, dailyVal: own(player).worshipped });
}

// ---- requests -----------------------------------------------------------------------------------

function tellRanking(player: Player) {
  const { world } = player;
  const rankInfos = bestAndOwn(matches.standing(world), player.id, LISTED, (id) => {
    const { name: szName, head: headId, frame, power: scoreVal } = cup.seen(world, id);
    // Bots keep their place, power and points in the ranking; only name and looks are left out.
    const looks = isBot(id) ? { robot: true } : { szName, headId, headframeid: frame };
    return { ullOnlyId: id, ...looks, scoreVal, nVal: cup.pointsOf(world, id) };
  });
  player.send('31.104', { rankInfos });
}

function tellGroup(player: Player, group: number, stage: number) {
  const { world } = player;
  // The client counts stages and groups from 1: its stage 2, group 3 is stage 1, group 2 here.
  // Numbers that fit no match give an empty list.
  const previous = matches
    .all(world)
    .filter((one) => one.stage === stage - 1 && one.group === group - 1);
  const infos = previous.map((match) => {
    // Stage and group are the same for the whole list, so they are sent once beside it and dropped
    // from the entries.
    const { battleTmpId, winside, leftSide, rightSide } = logOf(world, match);
    return { battleTmpId, winside, leftSide, rightSide };
  });
  player.send('31.94', { stage, group, infos });
}

/** Wraps a handler that shows a screen and sends no other answer. */
const shows =
  <Body>(show: (player: Player, body: Body) => void): Handler<Body> =>
  (player, body) => {
    show(player, body);
    return undefined;
  };

export const feature: Feature = {
  opensWith: FunctionID.FID_Kuafuguanjun,
  phases: { crossChampionship: season.next },
  tick(world) {
    // Moves the season on first, so that the check below sees the phase that holds now.
    season.goOn(world);
    if (season.isRunning(world)) comment(world, cup, ACROSS);
  },
  newDay(player) {
    // Has to precede `tellBest`, which sends this value.
    own(player).worshipped = 0;
    tellBest(player);
  },
  atLogin: {
    '2.12': (player) => ({ csgjsmobai: own(player).worshipped }),
    '31.92': courseFor,
  },

  requests: {
    '31.95': byKind('nType', {
      [Ask.OPMainUI]: shows(tellCourse),
      [Ask.OPLog]: shows((player) => {
        const { world, id } = player;
        // Leaves out matches without an opponent and those still undecided. Comparing with
        // undefined keeps a winner whose side is numbered 0.
        const fought = matches
          .matchesOf(world, id)
          .filter(({ winner, right }) => right && winner !== undefined);
        player.send('31.93', { infos: fought.map((match) => logOf(world, match)) });
      }),
      [Ask.OpGuess]: shows((player) => {
        const { world } = player;
        const logs = bets.allBy(player).flatMap(({ match: id, side, stake: nVal, past }) => {
          // A match kept with the bet goes before a lookup in the current cup. Bets whose match is
          // found in neither place are skipped.
          const match = past ?? cup.matchWith(world, id);
          return match ? { stLog: logOf(world, match), side, nVal } : [];
        });
        player.send('31.101', { logs });
      }),
      [Ask.OpRank]: shows(tellRanking),
      [Ask.OpTop]: shows(tellBest),
      [Ask.OpGroup]: shows((player, { nParm1, nParm2 }) => tellGroup(player, nParm1, nParm2)),
      [Ask.OpRace]: shows((player) => tellMatch(player, cup.matchOf(player))),
      [Ask.RecGuess]: shows(showBets),
      [Ask.OPDetail]: shows((player, { nParm1 }) =>
        tellMatch(player, cup.matchWith(player.world, nParm1)),
      ),
    }),
    '31.97': answeredBy(
      '31.97',
      (nRetcode, { tarIndex }) => ({ tarIndex, nRetcode }),
      (player, { tarIndex }) => {
        // Refuses with one of the `WorshipCode` values if it isn't possible, so the line below is
        // only reached on success.
        cup.worship(player, tarIndex, own(player), WorshipCode);
        return { tarIndex, nRetcode: WORSHIPPED };
      },
    ),
    '31.103'(player, { side, nval, battleTmpId }) {
      const match = cup.matchWith(player.world, battleTmpId);
      // `cup.bet` isn't told which match is meant. Without this check, coins sent from an outdated
      // screen would go to whichever match is open now. The comparison is by identity, so both
      // lookups must return the same object.
      if (!match || match !== cup.betMatch(player.world)) refuse(BetCode.closed);
      cup.bet(player, side, nval);
      // Follows the bet, so that the message has the new sums, the player's side and the remaining
      // coins.
      tellBets(player, match);
      return undefined;
    },
  },
};
