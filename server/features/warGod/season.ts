/**
 * The war god's season: four weeks, in which three groups of cities, divided by age, select their
 * last 32 and fight until one is left in each. The bracket has two halves, the list of heaven and
 * that of earth, whose winners meet in the final.
 */

import { regularOn } from '#balance';
import { TypeOfFight } from '#enmu/battle';
import { FunctionID } from '#enmu/FunctionID';
import { teamOfRival } from '#logic/entity/rivalTeams';
import { endOfStage, groupOn, ROUND, roundsIn, STAGES, Stage } from '#logic/entity/warGod';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import type {
  Given,
  pbSyncWGFPeriodInfo,
  pbWGFChampionPlayer,
  pbWGFFightInfo,
  pbWGFFightPlayerInfo,
  pbWGFSyncPlayerData,
  pbWGFSyncSeasonChampion,
} from '#netData';
import { pairsOf } from '#utils/pairs';
import { DAY } from '#utils/seconds';
import { nextTime } from '../../calendar';
import { withNamesNow } from '../../core/accounts';
import { answeredBy, type Feature, ofWorld, type Player, refuse, type World } from '../../feature';
import { isOpen, PLATFORM, serverDay } from '../../player/role';
import { type Phase, seasonOf, sendPrizes } from '../../season';
import { type Entrant, isAgainst, isBot, type Match, personOf, winnerOf } from '../../tournament';
import { botsAcross } from '../championship/bots';
import { type Cup, cupOf, numberOf } from '../championship/cup';
import { announce } from '../notices';
import { BetCode, betsBy, matchesWithBets, payBets, placeBet, RULES } from './bets';
import { makeWarGod, warGodOf } from './god';

/**
 * The instance in which the matches of all three cups are fought.
 */
const INSTANCE = 33001;
const CROWNED = 2672;
/**
 * Sent as the winner's side while a match is open; 0 and 1 are the two sides.
 */
const UNDECIDED = 2;
/**
 * Every line-up is sent with this many seats, the empty ones as zeros.
 */
const SEATS = 9;
/** Number of seasons in the hall of fame. */
const MAX_SEASONS = 12;
/** Range of match ids for each group. */
export const IDS_PER_GROUP = 10_000;
/** Duration of a round's fights at the end of its day, in seconds. */
const FIGHTS = 1800;

/** Parts of a round in "31.105". */
const Part = { none: 0, bets: 1, fights: 2 } as const;

// ---- groups ----------------------------------------------------------------------------------

/** Age in days of the cities from which the bots of each group come. */
const DAYS = [15, 60, 150];
/**
 * The group is also the index into cups and DAYS and the leading part of the match ids sent to
 * clients, so the order must not change.
 */
const GROUPS = [0, 1, 2] as const;
/** The only group in which people take part. */
const ownGroup = (world: World) => groupOn(serverDay(world));

/**
 * Every city holds all three cups itself. People enter only that of the city's own group, and its
 * levels follow the city's real age. The others take the fixed ages in DAYS. The first stage is
 * the selection with three rounds, the second the bracket of 32 with five.
 */
export const cups = GROUPS.map((group) =>
  cupOf({
    name: `warGodSeason${group}`,
    stages: [{ rounds: 3 }, { best: 32, rounds: 5 }],
    wins: 2,
    insid: INSTANCE,
    keepAs: TypeOfFight.TF_WARGOD,
    minEntrants: 64,
    opensWith: FunctionID.FID_WGOD,
    ...RULES,
    matchesWithBets: (world) => matchesWithBets(world, seasonOn(world), group),
    isForAll: (world) => state(world).group === group,
    levelOn: (world) => regularOn(state(world).group === group ? serverDay(world) : DAYS[group]!),
    bots: botsAcross,
  }),
);

const state = ofWorld('warGodSeasons', {
  /** The city's own group, which stays the same through a season. */
  group: 0,
  /** The season of the matches, which stay until the next selection; 0 in older saves. */
  drawn: 0,
  /** The newest season comes last. */
  champions: [] as { ver: number; infos: Given<pbWGFChampionPlayer>[] }[],
});

// ---- schedule --------------------------------------------------------------------------------

interface Step {
  /**
   * The stage as clients number it, starting with 1. It isn't the stage of a match, which is 0 for
   * the selection and 1 for the bracket; periodOf translates.
   */
  stage: number;
  /** Number within the stage, starting with 1; 0 if nobody fights. */
  round: number;
  /**
   * Bets are open only in the part named after them, and matches are fought step by step in the
   * part that follows.
   */
  part: 'rest' | 'wait' | 'bets' | 'fights';
  /**
   * In seconds. The first rest is an exception: restEnds decides when it is over.
   */
  length: number;
}
/**
 * Flattens stages and rounds into one list. A stage without rounds becomes a single step; every
 * round becomes two, the bets and then 1800 seconds of fights, which together last exactly one
 * ROUND.
 */
const steps = Array.from({ length: STAGES }, (_, at) => at + 1).flatMap((stage): Step[] => {
  const length = endOfStage(stage) - endOfStage(stage - 1);
  const count = roundsIn(stage);
  if (!count) return [{ stage, round: 0, part: stage === Stage.REST ? 'rest' : 'wait', length }];
  return Array.from({ length: count }, (_, at) => at + 1).flatMap((round): Step[] => [
    { stage, round, part: 'bets', length: ROUND - FIGHTS },
    { stage, round, part: 'fights', length: FIGHTS },
  ]);
});
/** All rounds are fought in the evening, so the first rest ends then. */
const BEGINS = 20;
/**
 * A city can begin at any hour, so the first rest is adjusted to the evening. If it lasts three
 * days and begins at 10:00, it ends at the third 20:00 from then: the next one, plus three days,
 * minus one. The later steps have fixed lengths and keep that hour.
 */
const restEnds = (began: number) => nextTime(began, [BEGINS]) + endOfStage(Stage.REST) - DAY;

/**
 * The round of a phase is its index in steps, not the round of a tournament. Handlers have to look
 * up the step to learn the stage and the round in it.
 */
const season = seasonOf(
  'warGodSeason',
  steps.map(
    ({ part: name, length }, round): Phase<Step['part']> => ({
      name,
      round,
      ends: round ? length : restEnds,
    }),
  ),
  {
    // The group is only renewed in the first stage after the rest. A city that grows past an age
    // limit later in the season thus stays in the cup it entered.
    wait(world, { round }) {
      finish(world);
      if (steps[round]!.stage === Stage.REST + 1) state(world).group = ownGroup(world);
      tellCourse(world);
    },
    // The last round must be finished before the next is drawn, as its winners are the ones who go
    // on. Messages come last, so that they already show the new matches.
    bets(world, { round: at, began }) {
      finish(world);
      const { stage, round } = steps[at]!;
      const isFirst = stage === Stage.SELECTION && round === 1;
      for (const cup of cups) cup.draw(world, { round: isFirst ? 0 : 1, began });
      // From now on betsOf reads this season's bets. Until this point it still had to show those
      // on the matches just replaced.
      state(world).drawn = seasonOn(world);
      tellCourse(world);
      for (const player of participants(world)) {
        tellMatches(player);
        // The new draw changes which bets can be read, so the client's old list is replaced.
        if (isFirst) player.send('31.110', betsOf(player));
      }
    },
    fights: tellCourse,
    // The final must be decided before anyone can be crowned. Crowning adds an entry to the hall
    // and thereby raises seasonOn, so the course is sent afterwards with the new number.
    rest(world, { isOver }) {
      finish(world);
      crown(world, isOver);
      tellCourse(world);
    },
  },
);
/** Number of the current season. The hall of fame ends with the previous one. */
export const seasonOn = (world: World) => (state(world).champions.at(-1)?.ver ?? 0) + 1;
/**
 * Finds the step through the index that the phases carry as their round.
 */
const stepNow = (world: World) => steps[season.now(world).round]!;

/** When the current season began. */
function beginOf(world: World): number {
  // Counts back from the end of the current step by the lengths of all steps up to it. The first
  // rest may really have been shorter or longer than its length, so this is the start that fits
  // the schedule, not necessarily the moment when the city began.
  const { ends, round } = season.now(world);
  return ends - steps.slice(0, round + 1).reduce((sum, { length }) => sum + length, 0);
}

/**
 * Those who are online and have unlocked the war god; others get the state when they log in.
 */
const participants = (world: World) =>
  world.online.filter((player) => isOpen(player, FunctionID.FID_WGOD));

/** Decides all matches of the last round that are still open. */
function finish(world: World) {
  // A cup is settled only if it reports that finishing has decided something, so results aren't
  // sent again for a round that was already complete.
  for (const cup of cups) if (cup.finish(world)) settle(cup, world);
}
/**
 * Pays the bets on decided matches and then sends the results. It runs after single fights as well
 * as at the end of a round, so it has to cope with matches that are still open.
 */
function settle(cup: Cup, world: World) {
  const group = cups.indexOf(cup);
  payBets(world, (bet) => {
    // Bets on other groups and on open matches give undefined, which leaves them without a result
    // for now. A later call can settle them.
    const match = bet.group === group ? cup.matchWith(world, bet.match) : undefined;
    return match?.winner === undefined
      ? undefined
      : { winner: match.winner, odds: cup.oddsOf(match) };
  });
  const matches = cup.matches.present(world).map((one) => infoOf(world, group, one));
  // The matches present belong to one round, so the first can speak for all in period and
  // roundindex. Without matches there is nothing to send.
  const [first] = matches;
  if (!first) return;
  const results = matches.map(({ fightid, sectioninfos, playerinfos }) => ({
    fightid,
    playerinfos,
    resultinfos: sectioninfos,
  }));
  const { period, roundindex } = first;
  // The bets follow the results, so that the client also learns which of them have been decided.
  for (const player of participants(world)) {
    player.send('31.109', { belongtype: group, period, roundindex, results });
    player.send('31.110', betsOf(player));
  }
}

// ---- champions -------------------------------------------------------------------------------

/** The last stage has five rounds, with 16, 8, 4, 2 matches and the final. */
const ROUNDS = 5;
/**
 * Rounds count from 0, so these are 3 and 4. The two matches of round 3 decide the lists of heaven
 * and earth, and their winners meet in round 4.
 */
const [LISTS, FINAL] = [ROUNDS - 2, ROUNDS - 1];

/**
 * Fills the hall from all three cups, but makes a war god and pays places only from the city's
 * own.
 */
function crown(world: World, isOver: boolean) {
  const infos = cups.flatMap((cup, group) => {
    const last = cup.matches.all(world).filter(({ stage }) => stage === 1);
    // Undefined if there was no final. Then nobody is marked as supreme, because entries without a
    // winner are dropped below.
    const supreme = last.filter(({ round }) => round === FINAL).map(winnerOf)[0];
    // The position among these two matches becomes the number of the list, 0 for heaven and 1 for
    // earth, so they must come in the order of the bracket.
    return last
      .filter(({ round }) => round === LISTS)
      .flatMap((match, list) => {
        const id = winnerOf(match);
        return id === undefined ? [] : [championOf(cup, world, group, list, id, id === supreme)];
      });
  });
  keepChampions(world, infos);
  const own = cups[state(world).group]!;
  const standing = own.matches.standing(world);
  const [best] = standing;
  // The best may not be a person. In that case the throne isn't touched and the old war god stays.
  const god = best === undefined ? undefined : personOf(world, best);
  if (god) {
    makeWarGod(god);
    // If the phase is already over, the throne still changes, but the announcement is left out.
    if (!isOver) announce(god, CROWNED, { nParam: [state(world).group] });
  }
  payPlaces(world, standing);
}

function payPlaces(world: World, standing: readonly Entrant[]) {
  const bands = CmnTable.GetLBList('godfightprize_cp_utf8');
  // Each row holds the last place of its band, and the rows must be in ascending order. With bands
  // ending at 1, 2 and 4, place 3 gets the third. Places beyond the last band get its prize too.
  const bandOf = (at: number) => bands.find(({ place }) => at <= place) ?? bands.at(-1)!;
  sendPrizes(
    standing.map((id) => personOf(world, id)),
    (place) => pairsOf(bandOf(place).rwd),
    (place) => ({
      title: '武神坛奖励',
      text: `这一届，你打到了第${place}名。\n你的名字，我记住了。\n斗魁`,
    }),
  );
}

/**
 * Stores how the winner looks at this moment, so that the hall can still show him after the cup
 * has been drawn anew. Only the name is brought up to date when the hall is sent.
 */
function championOf(
  cup: Cup,
  world: World,
  group: number,
  list: number,
  id: Entrant,
  isSupreme: boolean,
): Given<pbWGFChampionPlayer> {
  const { name, head: headid, body: bodyid, frame: headframe, level, power } = cup.seen(world, id);
  return {
    belongtype: group,
    belonggroup: list,
    issupreme: Number(isSupreme),
    name,
    headid,
    bodyid,
    headframe,
    level,
    scoreval: power,
  };
}
function keepChampions(world: World, infos: Given<pbWGFChampionPlayer>[]) {
  const { champions } = state(world);
  // Continues from the newest entry instead of counting entries. The list stops growing at twelve,
  // but the numbers must go on, because seasonOn and the bets depend on them.
  const ver = (champions.at(-1)?.ver ?? 0) + 1;
  state(world).champions = [...champions, { ver, infos }].slice(-MAX_SEASONS);
  tellChampions(world);
}
/** Also sent when players have changed their names. */
export function tellChampions(world: World) {
  // The message is built for each player, since it contains his id.
  for (const player of participants(world)) player.send('31.116', championsFor(player));
}
/** Until the first season has ended, the hall shows the strongest resident, who is the war god. */
function beginHall(world: World) {
  // This is called with every tick and ends here as soon as the hall has an entry. A city without
  // residents gets no entry and tries again with the next tick.
  if (state(world).champions.length) return;
  state(world).group = ownGroup(world);
  const { group } = state(world);
  const god = warGodOf(world);
  if (!god) return;
  // Writes the strongest resident down as war god. Otherwise warGodOf would choose anew whenever
  // someone else became stronger.
  makeWarGod(god);
  // This entry takes number 1, so the matches that follow belong to season 2.
  keepChampions(world, [championOf(cups[group]!, world, group, 0, god.id, true)]);
}

// ---- messages --------------------------------------------------------------------------------

function courseOf(world: World): Given<pbSyncWGFPeriodInfo> {
  // Describes the current step for all three groups. They share one schedule, so their entries
  // differ only in the group.
  const { stage, round: roundindex, part } = stepNow(world);
  const { began, ends } = season.now(world);
  const subperiod = part === 'bets' || part === 'fights' ? Part[part] : Part.none;
  // The fights are a phase of their own, whose beginning is not that of the round. Their end is
  // the round's end, so the start lies one ROUND before it. During the bets, phase and round begin
  // together.
  const roundstarttime = part === 'fights' ? ends - ROUND : began;
  return {
    seasonstarttime: beginOf(world),
    seasonver: seasonOn(world),
    period: stage,
    fieldinfos: GROUPS.map((belongtype) => ({
      belongtype,
      roundindex,
      subperiod,
      roundstarttime: roundindex ? roundstarttime : 0,
    })),
  };
}
function tellCourse(world: World) {
  for (const player of participants(world)) player.send('31.105', courseOf(world));
}
const championsFor = ({ id, world }: Player): Given<pbWGFSyncSeasonChampion> => ({
  playeronlyid: id,
  seasonver: seasonOn(world) - 1,
  championinfo: state(world).champions.map(({ ver: seasonver, infos }) => ({
    seasonver,
    championinfos: withNamesNow(world, 'name', infos),
  })),
});

/** The stage of a match as clients number it. */
const periodOf = ({ stage, round }: Match) =>
  stage ? Math.min(Stage.FINAL, Stage.FIRST_OF_LAST + 2 * round) : Stage.SELECTION;
/**
 * Clients count from 1. In the selection, rounds 0 to 2 become 1 to 3. In the bracket, rounds 0 to
 * 3 each become 1 and the final becomes 2, because it shares the last stage with the round before
 * it.
 */
const roundOf = ({ stage, round }: Match) => (stage ? Math.max(1, round - LISTS + 1) : round + 1);

/** 0 for the list of heaven, the upper half of the bracket, and 1 for that of earth. */
function listOf({ stage, round, place }: Match): number {
  // The selection has no lists, and the final belongs to both, so these count as 0.
  if (!stage || round === FINAL) return 0;
  const count = 2 ** (FINAL - round);
  // Places are numbered through all rounds of the bracket: 0 to 15, 16 to 23, 24 to 27, 28 and 29.
  // In round 1 there are 8 matches, starting at 16. Place 21 is the sixth of them, and 5 >= 4 puts
  // it into the list of earth; place 18 belongs to heaven.
  const first = 2 ** ROUNDS - 2 * count;
  return Number(place - first >= count / 2);
}

/**
 * The entrant id of a bot is its id in this table, which must contain it.
 */
function teamOfBot(id: number) {
  const { card, body } = GetLB('tiantibots_cp_utf8').getDetail(id)!;
  return teamOfRival(card, body);
}

function sideOf(
  cup: Cup,
  world: World,
  id: Entrant,
  fightside: number,
): Given<pbWGFFightPlayerInfo> {
  const {
    name: playername,
    level,
    power,
    head: headid,
    frame,
    shape,
    heroes,
  } = cup.seen(world, id);
  // A bot's team comes from the table and fights at the bot's own level. For people, the position
  // in heroes is the seat, and each hero has a level.
  const cards = isBot(id)
    ? teamOfBot(Number(id)).map(({ id: card, place }) => ({ card, place, lev: level }))
    : heroes.map(([card, lev], place) => ({ card, place, lev }));
  // Bots are sent with 0 as both player and platform.
  return {
    fightside,
    playername,
    level,
    headid,
    headframeid: frame,
    fightscore: power,
    zhenfatype: shape,
    playeronlyid: isBot(id) ? 0 : id,
    platformid: isBot(id) ? 0 : PLATFORM,
    cardinfos: Array.from({ length: SEATS }, (_, place) => {
      // Searches by seat, as cards may skip some. An empty seat has to be sent as well, or the
      // following ones would move up.
      const there = cards.find((one) => one.place === place);
      return { itemid: there?.card ?? 0, itemcount: there?.lev ?? 0 };
    }),
  };
}

/**
 * Builds the form in which a match goes to clients, both before and after it is fought: until
 * then, sectioninfos is simply empty. Ids combine group and match, so match 37 of group 2 becomes
 * 20037. A missing opponent is left out, while the other keeps his side.
 */
function infoOf(world: World, group: number, match: Match) {
  const cup = cups[group]!;
  const { id, left, right, place, fights } = match;
  return {
    fightid: group * IDS_PER_GROUP + id,
    belongtype: group,
    belonggroup: listOf(match),
    period: periodOf(match),
    roundindex: roundOf(match),
    belongElimiGroup: match.group,
    belongElimiFightPos: place,
    odds: cup.oddsOf(match),
    sectioninfos: fights.map((fight, at) => ({
      sectionid: at + 1,
      winside: fight.winner,
      fightrecord: numberOf(world, fight),
    })),
    playerinfos: [left, right].flatMap((one, side) =>
      one === undefined ? [] : sideOf(cup, world, one, side),
    ),
  } satisfies Given<pbWGFFightInfo>;
}

/** During the selection, players only receive their own match. */
function tellMatches(player: Player) {
  const { world } = player;
  const { stage: period, round: roundindex } = stepNow(world);
  // Nothing is drawn to be fought during rests and waits, so no matches are sent then.
  if (!roundindex) return;
  for (const [belongtype, cup] of cups.entries()) {
    const isOwn = ({ left, right }: Match) => left === player.id || right === player.id;
    const present = cup.matches.present(world);
    // Everybody may see the whole bracket, as these are the matches that can be bet on. The
    // message is sent for each group, even with an empty list.
    const shown = period === Stage.SELECTION ? present.filter(isOwn) : present;
    player.send('31.107', {
      belongtype,
      period,
      roundindex,
      isinit: true,
      versusInfos: shown.map((match) => infoOf(world, belongtype, match)),
    });
  }
}

/** The player's bets, which can be read until the matches of the next season are drawn. */
function betsOf(player: Player): Given<pbWGFSyncPlayerData> {
  const { world } = player;
  // Right after the crowning, seasonOn is already the next season while the old matches still
  // stand. drawn keeps pointing to theirs. Bets whose match no longer exists are left out, so both
  // lists below stay in the same order.
  const all = betsBy(player, state(world).drawn || seasonOn(world)).flatMap((bet) => {
    const cup = cups[bet.group]!;
    const match = cup.matchWith(world, bet.match);
    return match ? [{ cup, group: bet.group, bet, match }] : [];
  });
  return {
    betinfos: all.map(({ group, bet, match }) => betInfo(group, match, bet.side, bet.stake)),
    simpleinfos: all.map(({ cup, group, match }) => {
      // A bet is only accepted on a match with two sides, so right exists here.
      const [left, right] = [match.left, match.right!].map((id) => cup.seen(world, id));
      return {
        fightid: group * IDS_PER_GROUP + match.id,
        winside: match.winner ?? UNDECIDED,
        attackerheadid: left!.head,
        attackerheadframeid: left!.frame,
        attackername: left!.name,
        enemyheadid: right!.head,
        enemyheadframeid: right!.frame,
        enemyname: right!.name,
        recordid: match.fights.flatMap(({ kept }) => kept ?? []),
        odds: cup.oddsOf(match),
      };
    }),
  };
}
/**
 * Used for the list of bets and for the answer to a new one, so that both look alike to the
 * client.
 */
const betInfo = (group: number, match: Match, betside: number, betnum: number) => ({
  fightid: group * IDS_PER_GROUP + match.id,
  period: periodOf(match),
  round: roundOf(match),
  betnum,
  betside,
  formula: match.winner !== undefined,
});

// ---- requests --------------------------------------------------------------------------------

export const feature: Feature = {
  opensWith: FunctionID.FID_WGOD,
  phases: { warGodSeason: season.next },
  // The hall comes first, as it sets the group and the season's number, which the phases use. The
  // phase is read only after goOn, which may just have begun another.
  tick(world) {
    beginHall(world);
    season.goOn(world);
    if (season.now(world).name !== 'fights') return;
    for (const cup of cups) if (cup.goOn(world)) settle(cup, world);
  },
  login: tellMatches,
  atLogin: {
    '31.105': ({ world }) => courseOf(world),
    '31.110': betsOf,
    '31.116': championsFor,
  },

  requests: {
    '31.108': answeredBy(
      '31.108',
      (errcode, query) => ({ ...query, errcode }),
      (player, { fightid, betnum, winside }) => {
        // Takes the id apart again: 20037 gives group 2 and match 37. The id comes from the
        // client, so a group or match that doesn't exist is refused.
        const group = Math.floor(fightid / IDS_PER_GROUP);
        const cup = cups[group] ?? refuse(BetCode.missing);
        const match =
          cup.matchWith(player.world, fightid % IDS_PER_GROUP) ?? refuse(BetCode.missing);
        const { part, stage, round } = stepNow(player.world);
        // The match must belong to the very round whose bets are open. Matches of earlier rounds
        // can still be found by their id, but their results may be known.
        const isOpen = part === 'bets' && periodOf(match) === stage && roundOf(match) === round;
        // There are no bets on the selection, nor on a match without an opponent, whose winner is
        // clear.
        if (!isOpen || stage < Stage.FIRST_OF_LAST || match.right === undefined)
          refuse(BetCode.closed);
        // Players may bet on their own matches, but not on the side that would profit from their
        // losing on purpose.
        if (isAgainst(player.id, match, winside)) refuse(BetCode.onOwnDefeat);
        // The round is stored as one number made of stage and round, for example 62 for round 2 of
        // stage 6. This stays unique as long as a stage has fewer than ten rounds.
        const bet = {
          group,
          match: match.id,
          side: winside,
          stake: betnum,
          round: stage * 10 + round,
        };
        // The answer is built only after the bet has been placed, so a refusal there isn't
        // reported as success.
        placeBet(player, seasonOn(player.world), bet);
        const newbetinfo = betInfo(group, match, winside, betnum);
        return { fightid, betnum, winside, errcode: 0, newbetinfo };
      },
    ),
    '31.111'(player) {
      const { world, id } = player;
      // Goes through all cups and keeps only decided matches; open ones are not part of a player's
      // history.
      const fightinfos = cups.flatMap((cup, group) =>
        cup.matches
          .matchesOf(world, id)
          .filter(({ winner }) => winner !== undefined)
          .map((match) => infoOf(world, group, match)),
      );
      player.send('31.111', { playerOnlyId: id, fightinfos });
      return undefined;
    },
    '31.112'(player, { belongtype, period }) {
      const { world } = player;
      const cup = cups[belongtype] ?? refuse(0);
      // Unlike "31.107", this reads all rounds that are still stored, so clients can look back at
      // earlier stages. Filtering by period gives both the lists' deciding matches and the final
      // for the last stage.
      const fightinfos = cup.matches
        .all(world)
        .filter((match) => periodOf(match) === period)
        .map((match) => infoOf(world, belongtype, match));
      player.send('31.112', { belongtype, period, fightinfos });
      return undefined;
    },
  },
};
