/**
 * The ladder across all cities: winners take the place of opponents ahead of them, and places bring
 * prizes each midnight.
 */

import type { AnswerTo } from '#enmu/cmn/messages';
import { FunctionID } from '#enmu/FunctionID';
import { GlobalID } from '#enmu/GlobalID';
import { challenges, LadderAsk, WORSHIPS } from '#logic/entity/ladder';
import type { OnlyId } from '#logic/net/onlyId';
import { CmnTable } from '#logic/tables/CmnTable';
import type { Given, pbHeroInfo, pbQueryTianti, pbTiantiTimeUpdate } from '#netData';
import { pairsOf } from '#utils/pairs';
import { nextDay } from '../../calendar';
import {
  answeredBy,
  byKind,
  type Feature,
  type Handler,
  ofWorld,
  type Player,
  refuse,
  type World,
} from '../../feature';
import { countOf, reward } from '../../goods';
import { introduced } from '../../people';
import { seasonOf, sendPrizes } from '../../season';
import { placeOf as placeInArena } from '../arena/places';
import { attackPlayer, challenge, hasNews, quickChallenge, reportsOf, tries } from './fights';
import {
  drawTargets,
  isBot,
  joinLadder,
  ladder,
  ladderOf,
  placeOf,
  seen,
  shownPlace,
  targetOf,
} from './places';
import { share } from './sharing';

/**
 * Refuses the page and new opponents while the arena place isn't good enough. Buying tries reports
 * the same condition with its own code, closed.
 */
const NO_ARENA = 2;
const BuyCode = { soldOut: 1, tooExpensive: 2, closed: 3 } as const;
const WorshipCode = { noneLeft: 1, gone: 2, ownself: 3 } as const;
/**
 * Sets the answer to a quick challenge apart from that to a chosen fight, as both use message
 * 31.23.
 */
const QUICK_DONE = 11;

/** Id of the global value with the arena place that players must have reached. */
const ARENA_PLACE = 178;
/**
 * Id of the goods that ladder fights pay out, 6 for a win and 2 for a loss.
 */
const POINTS = 14;
const WORSHIP_GIFT = '14_3';
const LISTED = 50;
/**
 * Only these leading places are shown in the palace, and only they can be worshipped.
 */
const PALACE_PLACES = 3;

/**
 * Votes belong to the id and not to the place, so they are kept when someone drops out of the
 * palace and count on after a return.
 */
const honours = ofWorld('ladderHonours', { votes: {} as Record<OnlyId, number> });

const day = seasonOf('ladder', [{ name: 'day', ends: nextDay }], {
  // After a long downtime, players get a single letter.
  day(world, { isOver }) {
    if (!isOver) sendDailyPrizes(world);
  },
});

/**
 * Bots stay in the list as undefined, so that players behind them keep their true place. Ranks in
 * the table start at 0 and places at 1: a band with rank 9 reaches up to place 10. The first
 * matching band wins, which needs ascending ranks, and places beyond the last band still get its
 * prize.
 */
function sendDailyPrizes(world: World) {
  const bands = CmnTable.GetLBList('kuafu_tiantiprize_cp');
  sendPrizes(
    ladderOf(world).map((id) => (isBot(id) ? undefined : world.player(id))),
    (place) => pairsOf((bands.find(({ rank }) => place <= rank + 1) ?? bands.at(-1)!).rwd),
    (place) => ({
      title: '天梯排名奖励',
      text: `昨天你在天梯第${place}名。\n云有点湿，上楼别跑。\n鹤仙`,
    }),
  );
}

// ---- messages --------------------------------------------------------------------------------

function countsOf(player: Player): Given<pbTiantiTimeUpdate> {
  // Bought tries raise the maximum instead of lowering the number used: with 2 bought,
  // fightmaxtime is 2 above the free tries.
  const { tried, worshipped, best } = ladder(player);
  return {
    votetime: worshipped,
    votemaxtime: WORSHIPS,
    fighttime: tried.used,
    fightmaxtime: challenges.free + tried.bought,
    fightbuytime: tried.bought,
    fightbuymaxtime: challenges.prices!.length,
    point: countOf(player, POINTS),
    gradetoprank: best,
  };
}

const palaceOf = (world: World): Given<pbHeroInfo>[] =>
  ladderOf(world)
    .slice(0, PALACE_PLACES)
    .map((id, therank) => {
      const { name, bodyid, headid, headframeid, lev } = seen(world, id);
      // Bots have no player object to introduce, so their display is put together from what the
      // ladder shows of them.
      const display = isBot(id)
        ? { onlyId: id, myname: name, bodyId: bodyid, headId: headid, headframeid, lev }
        : introduced(world.player(id)!);
      return { therank, display, votes: honours(world).votes[id] ?? 0 };
    });

/**
 * Whether the player may climb. The best arena place ever counts, because arena seasons start over.
 */
function mayClimb(player: Player): boolean {
  // A place of 0 means none, and lower is better. With 50 stored, a place of 300 in a new season
  // changes nothing, while 20 is stored. The call therefore also updates the player, not just
  // answers.
  const own = ladder(player);
  const place = placeInArena(player);
  if (place && (!own.arena || place < own.arena)) own.arena = place;
  return own.arena > 0 && own.arena <= GlobalID.getVal(ARENA_PLACE);
}

function screenOf(player: Player) {
  const { world } = player;
  if (!mayClimb(player)) refuse(NO_ARENA);
  // Opponents are drawn only if there are none, so reopening the page doesn't replace the offer.
  if (!ladder(player).targets.length) drawTargets(player);
  player.send('31.25', reportsOf(player));
  // Read after the steps above, since they may have changed the arena place and the targets.
  const { targets, arena: topracerank, best: topttrank } = ladder(player);
  return {
    timeupdate: countsOf(player),
    myrank: placeOf(player),
    heros: palaceOf(world),
    simpleranks: ladderOf(world)
      .slice(0, LISTED)
      .map((id) => shownPlace(world, id)),
    leftsecs: nextDay(world.now) - world.now,
    targets: targets.map((id) => targetOf(world, id)),
    topracerank,
    topttrank,
  };
}

const targetsOf = (player: Player) => ({
  targets: ladder(player).targets.map((id) => targetOf(player.world, id)),
});

// ---- requests --------------------------------------------------------------------------------

/** Sends what a fight changes: the ladder page doesn't request it when it reopens. */
function sendChanges(player: Player) {
  // The fight has already drawn new opponents, so these replace the ones the client still shows.
  // Building the reports also clears the mark for news.
  player.send('31.26', targetsOf(player));
  player.send('31.25', reportsOf(player));
}

function worship(player: Player, { parm3: id }: pbQueryTianti) {
  const own = ladder(player);
  if (id === player.id) refuse(WorshipCode.ownself);
  if (own.worshipped >= WORSHIPS) refuse(WorshipCode.noneLeft);
  // Bots are looked up by number because includes compares strictly, without converting types.
  if (
    !ladderOf(player.world)
      .slice(0, PALACE_PLACES)
      .includes(isBot(id) ? Number(id) : id)
  ) {
    refuse(WorshipCode.gone);
  }
  // Counted only after all checks, so a refusal doesn't cost one of the day's worships.
  own.worshipped++;
  const { votes } = honours(player.world);
  votes[id] = (votes[id] ?? 0) + 1;
  reward(player, WORSHIP_GIFT);
  // The vote is added before this, so the palace sent to the worshipped player includes it. For an
  // id without a player nothing is sent.
  player.world.player(id)?.send('31.36', { heros: palaceOf(player.world) });
  return { targetonlyid: id, votetime: votes[id] };
}

const handlers: Record<number, Handler<pbQueryTianti, AnswerTo<'31.20'>>> = {
  [LadderAsk.screen]: answeredBy('31.21', 'thecode', screenOf),
  [LadderAsk.fight]: answeredBy('31.23', 'thecode', (player, query) => {
    // The fight must come first: the changes sent next are read from the ladder as it stands
    // afterwards.
    const answer = challenge(player, query);
    sendChanges(player);
    return answer;
  }),
  [LadderAsk.quick]: answeredBy('31.23', 'thecode', (player) => {
    const answer = quickChallenge(player);
    sendChanges(player);
    return { ...answer, thecode: QUICK_DONE };
  }),
  // Has no answer of its own; the new opponents go out as 31.26, and refusals aren't tied to an
  // answer here.
  [LadderAsk.targets](player) {
    if (!mayClimb(player)) refuse(NO_ARENA);
    drawTargets(player);
    player.send('31.26', targetsOf(player));
    return undefined;
  },
  [LadderAsk.buy]: answeredBy('31.30', 'thecode', (player) => {
    if (!mayClimb(player)) refuse(BuyCode.closed);
    tries(player).buy({ none: BuyCode.soldOut, poor: BuyCode.tooExpensive });
    return { thecode: 0 };
  }),
  [LadderAsk.worship]: answeredBy('31.31', 'thecode', worship),
};

export const feature: Feature = {
  opensWith: FunctionID.FID_KuafuLadder,
  tick: day.goOn,
  closesDay: day.goOn,
  phases: { ladder: day.next },

  atLogin: {
    '31.22': countsOf,
    '31.32': (player) => ({
      racerank: ladder(player).arena,
      tiantirank: ladder(player).best,
      playeronlyid: player.id,
    }),
  },
  // The result is ignored: the call is made to record a better arena place. The news of attacks is
  // repeated at logins until the reports have been sent.
  login(player) {
    mayClimb(player);
    if (hasNews(player)) player.send('31.29', { onlyid: player.id, newrank: placeOf(player) });
  },
  changed(player, names) {
    if (names.includes('ladder')) player.resend('31.22');
  },
  ages: joinLadder,
  // Renews what is limited per day. The best place, the arena place and the votes received remain.
  newDay(player) {
    tries(player).renew();
    ladder(player).worshipped = 0;
  },
  // Stores the best possible arena place, so testers can climb without arena fights.
  newTester(player) {
    ladder(player).arena = 1;
  },
  lives: attackPlayer,

  requests: {
    '31.20': byKind('querytype', handlers),
    '31.33': answeredBy('31.34', 'thecode', share),
  },
};
