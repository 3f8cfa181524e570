/**
 * The war god's altar: each job has a stone. Offerings raise its level, which strengthens the
 * heroes of that job.
 */

import { CardJobDefine } from '#enmu/card';
import { FunctionID } from '#enmu/FunctionID';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { Resource } from '#enmu/item';
import {
  blessing,
  blessingAttrs,
  OfferingAct,
  offeringsFor,
  type Progress,
  redrawsLeft,
  risen,
} from '#logic/entity/warGod';
import type { pbGodFightQuery } from '#netData';
import { answeredBy, byKind, type Feature, ofPlayer, type Player, refuse } from '../../feature';
import { countOf, give, needKnownDay, take } from '../../goods';
import { templateOf } from '../../player/heroes';
import { hasPrivilege, privilegesAdd } from '../../player/privileges';

/**
 * Codes for thecode in the reply "2.102". An act that isn't refused answers with 0.
 */
const ResultCode = {
  noDraws: 4,
  noIngots: 5,
  given: 6,
  highest: 7,
  poor: 8,
  nothingGiven: 9,
  other: 10,
  noPrivilege: 12,
} as const;

/**
 * The goods that players get for offerings, one for each point of progress.
 */
const POINTS = 53;
const VERSION = 1;

/**
 * Levels and stones have one entry per job and are read with the job's number as the index, so the
 * jobs must be numbered from 0 without gaps.
 */
const { AllJob: JOBS } = CardJobDefine;

/** Stored apart from the day's offerings, because line-ups are recomputed whenever it changes. */
const blessings = ofPlayer(
  'blessings',
  { levels: JOBS.map(() => 0) },
  (player, _now, before) => before && tell(player),
);

interface Stone {
  /**
   * Progress within the current level. The level itself is kept in blessings, and risen needs
   * both.
   */
  step: number;
  /** Indexes of the offerings made since the last draw. */
  given: number[];
  /**
   * Free and paid draws made today. Both return to 0 with the new day.
   */
  free: number;
  paid: number;
}
const stones = ofPlayer(
  'altarStones',
  { all: JOBS.map((): Stone => ({ step: 0, given: [], free: 0, paid: 0 })) },
  tell,
);

/**
 * Joins the two stores into one message. The offerings given become a list of flags: with three
 * offerings and given [0, 2], the client receives [1, 0, 1].
 */
function tell(player: Player) {
  const { levels } = blessings(player);
  const infos = stones(player).all.map(({ step, given, free, paid }, job) => ({
    job,
    lev: levels[job]!,
    step,
    buyedtime: offeringsFor(job).map((_, at) => Number(given.includes(at))),
    ...usedIn({ free, paid }),
  }));
  player.send('2.100', { infos, ver: VERSION });
}
/**
 * The second number includes the free draws: one free and two paid draws are sent as 1 and 3.
 */
const usedIn = ({ free, paid }: Pick<Stone, 'free' | 'paid'>) => ({
  usedfreetime: free,
  dayusedtotal: free + paid,
});

const drawsOf = (player: Player, stone: Stone) =>
  redrawsLeft(usedIn(stone), (kind) => privilegesAdd(player, kind));

/**
 * The job comes from the client, so one without a stone is refused here, before levels are read
 * with it.
 */
const stoneOf = (player: Player, job: number) =>
  stones(player).all[job] ?? refuse(ResultCode.other);

/**
 * Level and step lie in different stores and must be written together, or the stone would show
 * progress that belongs to another level. Callers have to check the highest level and take the
 * price first, since nothing here does.
 */
function raise(player: Player, job: number, progress: number) {
  const stone = stoneOf(player, job);
  const { levels } = blessings(player);
  const now = risen(job, { lev: levels[job]!, step: stone.step }, progress);
  stone.step = now.step;
  levels[job] = now.lev;
  give(player, [[POINTS, progress]]);
}

/**
 * All checks come before the price is taken, and the offering is noted only after it has been
 * paid. A refused request thus leaves the stone unchanged.
 */
function offer(player: Player, { job, parm1: index }: pbGodFightQuery) {
  const stone = stoneOf(player, job);
  const { price, progress } = offeringsFor(job)[index] ?? refuse(ResultCode.other);
  if (stone.given.includes(index)) refuse(ResultCode.given);
  // There is no blessing for a level beyond the highest, so a missing next one means that the
  // stone can't rise any more.
  if (!blessing(job, blessings(player).levels[job]! + 1)) refuse(ResultCode.highest);
  take(player, [price], price[0] === Resource.INGOTS ? ResultCode.noIngots : ResultCode.poor);
  stone.given.push(index);
  raise(player, job, progress);
}

/**
 * Free draws are used up before paid ones. A free draw is possible even if nothing has been given,
 * while a paid one is refused then, because it would cost ingots and change nothing.
 */
function redraw(player: Player, { job }: pbGodFightQuery) {
  const stone = stoneOf(player, job);
  if (!blessing(job, blessings(player).levels[job]! + 1)) refuse(ResultCode.highest);
  needKnownDay(player);
  const { free, paid } = drawsOf(player, stone);
  if (free) stone.free++;
  else {
    if (!stone.given.length) refuse(ResultCode.nothingGiven);
    if (!paid) refuse(ResultCode.noDraws);
    take(
      player,
      [[Resource.INGOTS, GlobalID.getVal(GameValue.offeringsPrice)]],
      ResultCode.noIngots,
    );
    stone.paid++;
  }
  // Makes every offering available again. The progress made with the old ones stays in step and
  // level.
  stone.given = [];
}

// ---- offering everything ---------------------------------------------------------------------

interface Plan {
  /**
   * Free draws that the plan uses; it never includes paid ones.
   */
  draws: number;
  /**
   * What will have been given since the plan's last draw, including earlier offerings if it
   * doesn't draw at all.
   */
  given: number[];
  /**
   * Sums over all rounds of the plan, with the coin's id as the key.
   */
  costs: { [coin: number]: number };
  progress: number;
  end: Progress;
}

/**
 * Plans all offerings that the player can pay for, and repeats them as long as new ones are free.
 */
function planFor(player: Player, job: number): Plan {
  const stone = stoneOf(player, job);
  const { free } = drawsOf(player, stone);
  const start = { lev: blessings(player).levels[job]!, step: stone.step };
  // The list is copied, because the plan is also made for a mere preview and must not mark
  // offerings on the real stone.
  const plan: Plan = { draws: 0, given: [...stone.given], costs: {}, progress: 0, end: start };
  while (true) {
    for (const [i, { price, progress }] of offeringsFor(job).entries()) {
      const [coin, count] = price;
      // Adds the price to what the plan already spends in this coin. With 100 coins and offerings
      // for 60 and 50, the second would need 110 and is skipped, though a cheaper one after it may
      // still fit.
      const cost = (plan.costs[coin] ?? 0) + count;
      const isHighest = !blessing(job, plan.end.lev + 1);
      if (isHighest || plan.given.includes(i) || cost > countOf(player, coin)) continue;
      plan.costs[coin] = cost;
      plan.given.push(i);
      plan.progress += progress;
      // Counts from the start with the whole progress, since plan.progress is already a sum;
      // starting from the last end would count earlier offerings twice.
      plan.end = risen(job, start, plan.progress);
    }
    const isWhole = plan.given.length === offeringsFor(job).length;
    // Draws again only after a complete set. With two free draws and enough coins, the plan gives
    // three sets at most. Each further pass uses one of the free draws, so the loop ends.
    if (!isWhole || plan.draws === free || !blessing(job, plan.end.lev + 1)) return plan;
    plan.draws++;
    plan.given = [];
  }
}

/**
 * Both the preview and the real offering go through here, so they follow the same rules. The plan
 * is made anew for each, because goods or draws may have changed in between.
 */
function checkedPlan(player: Player, job: number): Plan {
  if (!hasPrivilege(player, GlobalID.getVal(GameValue.altarPrivilege))) {
    refuse(ResultCode.noPrivilege);
  }
  if (!blessing(job, blessings(player).levels[job]! + 1)) refuse(ResultCode.highest);
  const plan = planFor(player, job);
  // No progress means that no remaining offering can be paid for, or that all have been given and
  // no free draw is left.
  if (!plan.progress) refuse(ResultCode.poor);
  return plan;
}

function tellPlan(player: Player, { job }: pbGodFightQuery) {
  const { draws, costs, progress, end } = checkedPlan(player, job);
  player.send('2.113', {
    job,
    costfreetime: draws,
    gotitemid: POINTS,
    gotitemcount: progress,
    costgold: costs[Resource.COPPER] ?? 0,
    costyb: costs[Resource.INGOTS] ?? 0,
    finalstep: end.step,
    finallev: end.lev,
  });
}

function offerAll(player: Player, { job }: pbGodFightQuery) {
  const { draws, given, costs, progress } = checkedPlan(player, job);
  // Object keys are strings, so the ids of the coins have to become numbers again.
  const prices = Object.entries(costs).map(([coin, count]) => [Number(coin), count] as const);
  // Takes the whole sum at once and before the stone changes, so a refusal here leaves no
  // half-finished plan.
  take(player, prices, ResultCode.poor);
  const stone = stoneOf(player, job);
  stone.free += draws;
  // Replaces the list instead of adding to it: after a draw the old indexes no longer count, and
  // without one the plan's list already contains them.
  stone.given = given;
  raise(player, job, progress);
}

type Act = (player: Player, query: pbGodFightQuery) => void;

const answered = (act: Act) =>
  answeredBy(
    '2.102',
    (thecode, { querytype: optype, job }: pbGodFightQuery) => ({ thecode, optype, job }),
    (player, query) => {
      act(player, query);
      return { thecode: 0, optype: query.querytype, job: query.job };
    },
  );

export const feature: Feature = {
  opensWith: FunctionID.FID_WGOD,
  newDay(player) {
    // Step and level survive the day. The literal is evaluated for each stone, so no two stones
    // share one list.
    for (const stone of stones(player).all) Object.assign(stone, { given: [], free: 0, paid: 0 });
  },
  // The hero's job selects the stone. A job without a level counts as level 0.
  grown(player, hero) {
    const { job } = templateOf(hero);
    return { gains: blessingAttrs(job, blessings(player).levels[job] ?? 0) };
  },
  shows: (player) => ({ godfightlevs: blessings(player).levels }),

  requests: {
    '2.101': byKind('querytype', {
      [OfferingAct.offer]: answered(offer),
      [OfferingAct.redraw]: answered(redraw),
      [OfferingAct.priceOfAll]: answered(tellPlan),
      [OfferingAct.offerAll]: answered(offerAll),
    }),
  },
};
