/**
 * The championship of each city, twice a day. Players take part automatically, and bet on others.
 */

import { TypeOfFight } from '#enmu/battle';
import { FunctionID } from '#enmu/FunctionID';
import { GameValue } from '#enmu/GlobalID';
import { prizesOf, Versus } from '#logic/entity/championships';
import { CmnTable } from '#logic/tables/CmnTable';
import type { Given, pbClBetTotalSingle, pbClChartSingle, pbClFightSingle } from '#netData';
import type { Bet } from '../../bets';
import { isClosed, zones } from '../../core/zones';
import { answeredBy, type Feature, ofPlayer, type Player, refuse, type World } from '../../feature';
import { everybody } from '../../people';
import { replayOf } from '../../player/fights';
import { keptFight } from '../../player/keptFights';
import { sendMail } from '../../player/mail';
import { isResident } from '../../residents';
import { type Entrant, isBot, type Match, personOf } from '../../tournament';
import { commentsFor } from '../chat';
import { giveTitle } from '../looks';
import { announce, announceAtHome } from '../notices';
import { bestAndOwn } from '../rankings';
import { type Cup, cupOf, lineUpShown, roundsOf } from './cup';
import { comment, LOCAL, seasonOfCups } from './season';

const INSTANCE = 13001;
/**
 * The currency of the stakes, and also of the coins given for worshipping.
 */
const POINTS = 7;
const CHAMPION = 109;
/** Rows of `gonggao_cp`. */
const Notice = { opens: 2021, champion: 2022 } as const;

/** Update types of "16.58". */
const Bets = { last: 0, changed: 1 } as const;
/**
 * Turns the season's phase names into the numbers of "16.49". A phase missing here would be sent
 * as undefined.
 */
const PHASES: Record<string, number> = { wait: 0, bets: 1, fights: 2 };
/**
 * Sent as the winning side while a match has no winner. `fightOf` falls back to it with `??`, so a
 * winner of 0 is kept.
 */
const UNDECIDED = 2;
const LISTED = 100;

/** Error codes. */
const Coins = { closed: 2, done: 3 } as const;
/**
 * `missing` covers both an unknown match and a fight whose recording isn't kept; `open` is a match
 * without a winner.
 */
const ReplayCode = { missing: 1, open: 2 } as const;
/**
 * Refusals start at 2, because "16.47" carries 0 for a plain update and 1 for a successful
 * worship.
 */
const WorshipCode = { done: 2, nobody: 3, isSelf: 4 } as const;

const own = ofPlayer(
  'championship',
  {
    /** Best place of today, which earns a prize in the evening. */
    place: 0,
    /** Which of the best three were worshipped today, as bits. */
    worshipped: 0,
  },
  (player, _, before) => {
    // Without an earlier state to compare with, the player needs everything at once.
    if (!before) tellAll(player);
  },
);

/**
 * Renames the table's score to the `power` that `BotRow` expects. It stays a function, because
 * `tableOf` must read the table on first use and not while modules load.
 */
const bots = () =>
  CmnTable.GetLBList('racebot_cp_utf8').map(({ fightscore: power, ...row }) => ({ ...row, power }));

/**
 * One cup for each open zone. The zone is part of the name, under which the cup keeps its state,
 * so cities don't mix. The rounds of the stages, 3 + 3 + 2, add up to the 8 that the season below
 * runs; change both together.
 */
const cups = zones
  .filter(({ id }) => !isClosed(id))
  .map(({ id: zone }) =>
    cupOf({
      name: `championship${zone}`,
      stages: [{ rounds: 3 }, { best: 32, groups: 4, rounds: 3 }, { best: 4, rounds: 2 }],
      zone,
      insid: INSTANCE,
      keepAs: TypeOfFight.TF_GUANJUN,
      minEntrants: 64,
      bots,
      opensWith: FunctionID.FID_Guanjunsai,
      coin: POINTS,
      odds: GameValue.championshipOdds,
    }),
  );
/**
 * Finds the cup by the player's zone. The assertion holds only for players of zones that aren't
 * closed; for others the result would be undefined.
 */
const cupFor = (player: Player): Cup => cups.find((cup) => cup.isHere(player))!;
const hereWith = (world: World, cup: Cup) => world.online.filter(cup.isHere);

// ---- schedule -----------------------------------------------------------------------------------

const season = seasonOfCups('championship', { rounds: 8, hours: [12, 18] }, cups, {
  phase(world) {
    for (const cup of cups) {
      // Built once per cup, before the loop over players, because it is costly.
      const shown = shownMatch(cup, world);
      for (const player of hereWith(world, cup)) tellPhase(player, cup, shown);
    }
    // Only the wait before round 0 announces the opening, so waits between later rounds stay
    // silent.
    if (season.now(world).name === 'wait' && !season.now(world).round) opens(world);
  },
  results(cup, world, bettors) {
    // Needs a decided round: each match is sent with `winner!`. An empty round gives period and
    // round 0.
    const [first] = cup.matches.present(world);
    const results = cup.matches.present(world).map((match) => ({
      fightid: match.id,
      winside: match.winner!,
      roundnum: roundsOf(world, match),
    }));
    const { stage: period = 0, round = 0 } = first ?? {};
    const shown = shownMatch(cup, world);
    for (const player of hereWith(world, cup)) {
      player.send('16.59', { period, round, results });
      tellMatches(player, cup, shown);
    }
    for (const player of bettors) {
      const curbetcoin = cup.bets.coins(player);
      // Null if no match has taken bets. A bettor whose match did gets the settled bet with its
      // side and stake.
      player.send('16.60', { curbetcoin, betInfo: betOf(player, cup)?.betinfo ?? null });
    }
  },
  over(cup, world) {
    for (const [i, id] of cup.matches.standing(world).entries()) {
      const player = personOf(world, id);
      if (!player || isResident(player)) continue;
      // Keeps the better place of the day's two championships, where 0 means none yet. Fifth at
      // noon and twelfth in the evening stays 5; with no earlier place, `0 || 12` gives 12.
      own(player).place = Math.min(own(player).place || i + 1, i + 1);
      // Index 0 is the winner. Bots and residents were skipped above, so if one of them wins,
      // nobody gets the title.
      if (!i) giveTitle(player, CHAMPION);
    }
    // `championsOf` reads what `crown` stored, so the new best three must be in the state by now,
    // or the former ones would be sent.
    for (const player of hereWith(world, cup)) player.send('16.48', championsOf(cup, world));
    const [best] = cup.state(world).best;
    // Undefined if nobody was crowned or the winner has no person behind it, and then no notice
    // goes out.
    const champion = best && personOf(world, best.id);
    if (champion) announceAtHome(champion, Notice.champion);
  },
  prizes(world) {
    const bands = prizesOf('guanjunprize_cp_utf8');
    // Goes through everybody and not just those online, since prizes arrive by mail.
    for (const player of everybody(world)) {
      const { place } = own(player);
      if (!place) continue;
      // Cleared before the mail is sent, so that one place is never paid twice and the next day
      // starts without one.
      own(player).place = 0;
      // The first band that reaches the place wins, so rows must be sorted by rising `index`. With
      // bands up to 1, 3 and 10, place 2 falls into the second; places beyond the last band get
      // the last one's goods.
      const { rwd: goods } = bands.find(({ index }) => place <= index) ?? bands.at(-1)!;
      const text = `冠军赛你打到了第${place}名，奖励在信里。\n这封信跑得比我快。\n龟相`;
      sendMail(player, { title: '冠军赛奖励', text, goods });
    }
  },
});

function opens(world: World) {
  // A notice needs a player to go with it, so the first one is used. In a world without players
  // nothing is announced.
  const [anybody] = everybody(world);
  if (anybody) announce(anybody, Notice.opens);
}

// ---- messages -----------------------------------------------------------------------------------

function fightOf(cup: Cup, world: World, match: Match): Given<pbClFightSingle> {
  const { id: fightid, stage: period, round, group, place: groupindex, winner, right } = match;
  // A match without an opponent has no `right`. It stays undefined here, and the message then has
  // no enemy fields at all.
  const [leftSide, rightSide] = [match.left, right].map((each) => each && cup.seen(world, each));
  // The client's pairs are named for items, but hold a hero's id and level here. An empty place is
  // sent as 0 and 0, which keeps the nine positions aligned.
  const cards = (heroes: readonly (readonly [number, number])[] = []) =>
    heroes.map(([itemid, itemcount]) => ({ itemid, itemcount }));
  return {
    fightid,
    period,
    round,
    group,
    groupindex,
    winside: winner ?? UNDECIDED,
    roundnum: roundsOf(world, match),
    odds: cup.oddsOf(match),
    ...(leftSide && {
      attackername: leftSide.name,
      attackerlevel: leftSide.level,
      attackersex: leftSide.sex,
      attackerHeadId: leftSide.head,
      attackerBodyId: leftSide.body,
      attackerheadframe: leftSide.frame,
      attackerfightscore: leftSide.power,
      attackBotId: leftSide.isBot ? Number(leftSide.id) : 0,
      attackerzhenfatype: leftSide.array,
      attackerzhenxing: leftSide.shape,
      attackercard: cards(leftSide.heroes),
    }),
    ...(rightSide && {
      enemyname: rightSide.name,
      enemylevel: rightSide.level,
      enemysex: rightSide.sex,
      enemyHeadId: rightSide.head,
      enemyBodyId: rightSide.body,
      enemyheadframe: rightSide.frame,
      enemyfightscore: rightSide.power,
      enemyBotId: rightSide.isBot ? Number(rightSide.id) : 0,
      enemyzhenfatype: rightSide.array,
      enemyzhenxing: rightSide.shape,
      enemycard: cards(rightSide.heroes),
    }),
  };
}

/**
 * Points are counted from the cup's current matches unless given. The last champions need theirs
 * passed in, because a new championship replaces those matches.
 */
function rowOf(
  cup: Cup,
  world: World,
  id: Entrant,
  championpoint = cup.pointsOf(world, id),
): Given<pbClChartSingle> {
  const { name, level: lev, sex, head: headId, body: bodyId, frame, power } = cup.seen(world, id);
  return {
    name,
    lev,
    sex,
    headId,
    bodyId,
    headframeid: frame,
    fightscore: power,
    championpoint,
    ...(isBot(id) ? { botid: id } : { onlyid: id }),
  };
}

/**
 * `bestSince` is the start of the championship that these three won, which differs from `began`
 * once the next one is running.
 */
const championsOf = (cup: Cup, world: World) => ({
  starttime: cup.state(world).bestSince,
  topthree: cup.state(world).best.map(({ id, points }) => rowOf(cup, world, id, points)),
});

/** The player's bet on the match that takes bets, or on the last one that did. */
function betOf(player: Player, cup: Cup): Given<pbClBetTotalSingle> | undefined {
  const { world } = player;
  const match = cup.betMatch(world);
  // If the player made no bet, `betOn` fills in side 0 and stake 0, so the match is still shown.
  return match && betOn(player, cup, match, cup.bets.betOn(player, match.id));
}
/**
 * Describes one bet together with its match, for both the current bet and the list of former ones.
 */
function betOn(
  player: Player,
  cup: Cup,
  match: Match,
  bet: Partial<Bet> = {},
): Given<pbClBetTotalSingle> {
  const { world } = player;
  const { side = 0, stake = 0, won } = bet;
  const { sides } = cup.bets.now(world);
  // Compares the objects and not their ids, so a match stored with a former bet doesn't pass as
  // the current one. The pots in `sides` belong to the current match alone; others get null and
  // count as collected.
  const isCurrent = match === cup.betMatch(world);
  return {
    betinfo: {
      period: match.stage,
      round: match.round,
      betonside: side,
      betnum: stake,
      close: won !== undefined,
      gotcoin: !isCurrent || !cup.bets.canTakeCoins(player),
    },
    fightinfo: fightOf(cup, world, match),
    popularity: isCurrent ? { itemid: sides[0], itemcount: sides[1] } : null,
  };
}

/**
 * The client must know that the championship is running before it receives the phase. The last
 * champions come first, so that no window opens for them.
 */
function tellAll(player: Player) {
  const cup = cupFor(player);
  const { world } = player;
  if (cup.state(world).best.length) player.send('16.48', championsOf(cup, world));
  tellWorship(player, 0, 0);
  const shown = shownMatch(cup, world);
  tellPhase(player, cup, shown);
  // While the championship is running, `tellPhase` has already sent the matches. Otherwise it
  // stops early, and they are sent here.
  if (!season.isRunning(world)) tellMatches(player, cup, shown);
  tellBets(player, Bets.last);
  player.send('16.81', { barrages: commentsFor(player, LOCAL) });
}

function tellPhase(player: Player, cup: Cup, shown: Shown) {
  const { world } = player;
  const { name, ends } = season.now(world);
  const open = season.isRunning(world);
  // `isIn` looks for a match in the current stage, so players who dropped out in an earlier stage
  // are no longer shown as taking part.
  const isjoin = open && cup.isIn(player);
  // In the past while it is running, so that the client shows no countdown.
  const nextopentime = open ? cup.state(world).began : season.opens(world);
  player.send('16.54', { open, isjoin, nextopentime });
  // With the championship closed there is no round or phase to describe.
  if (!open) return;
  tellMatches(player, cup, shown);
  const { stage = 0, round = 0 } = cup.matches.present(world)[0] ?? {};
  player.send('16.49', {
    clperiod: stage,
    roundindex: round,
    isjoin,
    roundperiod: PHASES[name]!,
    nextroundperiodtime: ends,
  });
  tellBets(player, Bets.changed);
}

/**
 * The match that takes bets, or the last one that did. Built once for all players, because
 * collecting the heroes' equipment takes long.
 */
function shownMatch(cup: Cup, world: World) {
  const match = cup.betMatch(world);
  if (!match) return undefined;
  const sides = () => [match.left, match.right!].map((id) => lineUpShown(world, id));
  // Line-ups are collected only while bets are open, and are null afterwards. A bot's side is an
  // empty object, not null, so the check in `tellMatches` still lets it through.
  const [leftside = null, rightside = null] = cup.bets.now(world).isOpen ? sides() : [];
  return { versusInfo: fightOf(cup, world, match), leftside, rightside };
}
type Shown = ReturnType<typeof shownMatch>;

function tellMatches(player: Player, cup: Cup, shown: Shown) {
  const match = cup.matchOf(player);
  if (match) {
    const versusInfo = fightOf(cup, player.world, match);
    // While the championship is running, the same match goes out twice, as the player's own and as
    // the last one. Afterwards only the latter is sent.
    if (season.isRunning(player.world))
      player.send('16.53', { noticetype: Versus.own, versusInfo });
    player.send('16.53', { noticetype: Versus.last, versusInfo });
  }
  if (!shown) return;
  const { versusInfo, leftside, rightside } = shown;
  player.send('16.53', { noticetype: Versus.bets, versusInfo });
  // Null means that bets are closed, and then nobody needs the line-ups.
  if (!leftside) return;
  player.send('16.62', { battletmpid: versusInfo.fightid!, leftside, rightside });
}

function tellBets(player: Player, updatetype: number) {
  const cup = cupFor(player);
  const betinfo = betOf(player, cup);
  player.send('16.58', {
    updatetype,
    curbetcoin: cup.bets.coins(player),
    betinfo: betinfo ?? null,
  });
  tellPots(player, cup);
}
function tellPots(player: Player, cup: Cup) {
  const { match: fightid, sides } = cup.bets.now(player.world);
  // The id is falsy as long as no match has been opened for bets, so there are no pots to show.
  if (fightid) player.send('16.45', { fightid, attackersideval: sides[0], enemysideval: sides[1] });
}

/**
 * Serves as answer, refusal and update alike, depending on `errcode`. Own worships are bits by
 * place: after the first and third champion they are 1 + 4 = 5. The votes are listed by the same
 * places.
 */
function tellWorship(player: Player, errcode: number, nindex: number) {
  const { best } = cupFor(player).state(player.world);
  player.send('16.47', {
    errcode,
    nindex,
    selfmobaiInfo: own(player).worshipped,
    allmobaiInfo: best.map(({ votes }, itemid) => ({ itemid, itemcount: votes })),
  });
}

// ---- requests -----------------------------------------------------------------------------------

function replay(player: Player, fightid: number) {
  const { world } = player;
  // `refuse` throws, so the lines below can rely on a match, then on a winner, and then on a
  // recording.
  const match = cupFor(player).matchWith(world, fightid) ?? refuse(ReplayCode.missing);
  if (match.winner === undefined) refuse(ReplayCode.open);
  // Only the first fight of a match can be replayed. Without a kept number, 0 is looked up.
  const fight = keptFight(world, match.fights[0]?.kept ?? 0) ?? refuse(ReplayCode.missing);
  return { fightid, fightrecord: replayOf(fight) };
}

export const feature: Feature = {
  opensWith: FunctionID.FID_Guanjunsai,
  phases: { championship: season.next },
  tick(world) {
    // Must come first, since this step may start or end the championship that the next line asks
    // about.
    season.goOn(world);
    if (!season.isRunning(world)) return;
    for (const cup of cups) {
      comment(world, cup, LOCAL);
      // Pots change only while bets are taken, so they are sent on each tick of that phase and not
      // in others.
      if (season.now(world).name !== 'bets') continue;
      for (const player of hereWith(world, cup)) tellPots(player, cup);
    }
  },
  newDay(player) {
    // The day's best place isn't reset here, because `prizes` still needs it and clears it itself.
    own(player).worshipped = 0;
    tellWorship(player, 0, 0);
  },

  requests: {
    '16.46'(player) {
      const cup = cupFor(player);
      // Leaves out matches that are still open and those without an opponent, where nothing was
      // fought.
      const fought = cup.matches
        .matchesOf(player.world, player.id)
        .filter(({ winner, right }) => winner !== undefined && right !== undefined);
      player.send('16.46', { infos: fought.map((match) => fightOf(cup, player.world, match)) });
      return undefined;
    },
    '16.47': Object.assign(
      (player: Player, { nindex }: { nindex: number }) => {
        const { world } = player;
        const cup = cupFor(player);
        // Throws if the worship isn't allowed, and `refused` below then reports the code. Past
        // this line the place surely has a champion, which the assertion further down relies on.
        cup.worship(player, nindex, own(player), WorshipCode);
        tellWorship(player, 1, nindex);
        const champion = personOf(world, cup.state(world).best[nindex]!.id);
        // The champion's own view changes too, as the number of votes has grown.
        if (champion) tellWorship(champion, 0, 0);
        return undefined;
      },
      {
        answerCode: '16.47' as const,
        // Sends a refusal in the same message as a success, with the place that was asked for.
        refused: (player: Player, { nindex }: { nindex: number }, code: number) =>
          tellWorship(player, code, nindex),
      },
    ),
    '16.50'(player) {
      const cup = cupFor(player);
      const standing = cup.matches.standing(player.world);
      // Without points passed on, `rowOf` counts them for each row from the current matches.
      const infos = bestAndOwn(standing, player.id, LISTED, (id) => rowOf(cup, player.world, id));
      player.send('16.50', { infos });
      return undefined;
    },
    '16.51'(player, { period }) {
      const cup = cupFor(player);
      const played = cup.matches.all(player.world).filter(({ stage }) => stage === period);
      player.send('16.51', {
        period,
        infos: played.map((match) => fightOf(cup, player.world, match)),
      });
      return undefined;
    },
    '16.52': answeredBy('16.52', 'errcode', (player, { fightid }) => replay(player, fightid)),
    '16.55'(player) {
      cupFor(player).bets.takeCoins(player, Coins);
      return 0;
    },
    '16.56': answeredBy('16.56', 'errcode', (player, { betside, betnum }) => {
      const cup = cupFor(player);
      // Refuses a bet on the player's own defeat before any coins move. The coins are read
      // afterwards, so the answer already reflects the stake.
      cup.bet(player, betside, betnum);
      tellBets(player, Bets.changed);
      return { betside, betnum, curbetcoin: cup.bets.coins(player) };
    }),
    '16.57'(player) {
      const cup = cupFor(player);
      const betinfos = cup.bets.allBy(player).flatMap((bet) => {
        // A match stored with the bet goes first, because the id would be looked up among the
        // current championship's matches. Bets whose match can't be found are dropped from the
        // list.
        const match = bet.past ?? cup.matchWith(player.world, bet.match);
        return match ? betOn(player, cup, match, bet) : [];
      });
      player.send('16.57', { curbetcoin: cup.bets.coins(player), betinfos });
      return undefined;
    },
  },
};
