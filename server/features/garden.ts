/** The garden: six beds in which seeds of five qualities grow, even while the player is offline. */

import { FunctionID } from '#enmu/FunctionID';
import { Resource } from '#enmu/item';
import { CaiYuanOpDef as Act } from '#enmu/type';
import {
  cropRow,
  priceOfQuality,
  priceOfRipeness,
  seedRow,
  TOP_QUALITY,
  TOP_SOIL,
} from '#logic/entity/garden';
import { CmnTable, GetLB } from '#logic/tables/CmnTable';
import type { Given, pbFarmQuery, pbFarmQueryRet } from '#netData';
import { type Pair, pairsOf, summed } from '#utils/pairs';
import { role } from '../core/accounts';
import { Deed, did } from '../deeds';
import { answeredBy, type Feature, ofPlayer, type Player, refuse } from '../feature';
import { reward, take } from '../goods';
import { chance } from '../luck';
import { vipLevel } from '../player/recharge';
import { isOpen } from '../player/role';
import { hasGardenCard } from './gardenCard';

/**
 * Beds live in the player's `garden` state, and requests reach them through `acts`, keyed by the
 * query type. Sowing fixes the time at which a crop ends, and ripeness is then worked out by
 * comparing that time with the world's clock, so nothing has to run while a crop grows. `harvest`
 * empties a bed and lets `sowNext` fill it with the seed chosen in advance. `update` runs at login
 * and on ticks to open beds and to notice ripe crops. A new day clears today's counts and
 * qualities before waiting seeds are tried again.
 */
const ResultCode = {
  done: 0,
  noSeed: 1,
  isBest: 2,
  lacksItems: 3,
  lacksCopper: 4,
  failed: 5,
  notOpen: 6,
  wrongSoil: 7,
  grows: 8,
  otherQuality: 9,
  notRipe: 12,
  isRipe: 14,
  harvestFirst: 15,
  lacksIngots: 16,
  bestSoil: 17,
  seedNeedsCard: 18,
  needsCard: 19,
  unknown: 20,
  noneLeft: 21,
  uselessToRaise: 22,
} as const;

/** Type of beds that the player's level unlocks. Others need a VIP level. */
const BY_LEVEL = 1;
/** Seconds until the very first crop is ripe, so that everybody sees one ripen. */
const FIRST_CROP_SECONDS = 60;

interface Bed {
  /**
   * Together with seed and quality this selects the crop row, both for the growing time and for
   * the harvest.
   */
  soil: number;
  /** The seed sown last, and whether it is still there. */
  seed: number;
  quality: number;
  /**
   * Seed and quality stay in place after a harvest, so this flag alone tells whether something
   * grows here.
   */
  isSown: boolean;
  /**
   * World time at which the crop is ripe. It is 0 in an empty bed, which lies in the past, so it
   * means nothing without `isSown`.
   */
  endsAt: number;
  /** Seed to sow after the next harvest; 0 for none. */
  next: number;
}

export const garden = ofPlayer(
  'garden',
  {
    beds: {} as Record<number, Bed>,
    /**
     * Today's quality of each seed, and that of seeds chosen for after a harvest, by bed and seed.
     */
    qualities: {} as Record<number, number>,
    nextQualities: {} as Record<string, number>,
    planted: {} as Record<number, number>,
    /** Number of ripe crops. Its change sends the state. */
    ripe: 0,
    hasSown: false,
  },
  (player, { beds, qualities, nextQualities, planted }) => {
    player.send('2.77', {
      fields: Object.entries(beds).map(([plot, bed]) => {
        // Ripeness depends on the clock, so it is worked out anew for each message and not stored
        // in the bed.
        const isHere = isRipe(player, bed);
        return {
          fieldindex: Number(plot),
          fieldlandindex: bed.soil,
          timeend: bed.endsAt,
          lastseed: bed.seed,
          lastseedqua: bed.quality,
          prepireseed: bed.next,
          prepireseedqua: bed.next && (nextQualities[keyOf(Number(plot), bed.next)] ?? 1),
          growupseed: isHere ? bed.seed : 0,
          growupseedqua: isHere ? bed.quality : 0,
        };
      }),
      seeds: Object.entries(qualities).map(([seed, seedqua]) => ({
        seedindex: Number(seed),
        seedqua,
      })),
      preseeds: Object.entries(nextQualities).map(([key, seedqua]) => {
        // Undoes `keyOf`: "3_12" becomes bed 3 and seed 12.
        const [landindex, seedindex] = key.split('_').map(Number) as [number, number];
        return { landindex, seedindex, seedqua };
      }),
      planttimes: Object.entries(planted).map(([seed, itemcount]) => ({
        itemid: Number(seed),
        itemcount,
      })),
    });
  },
);

const keyOf = (plot: number, seed: number) => `${plot}_${seed}`;
const isRipe = ({ world }: Player, { isSown, endsAt }: Bed) => isSown && endsAt <= world.now;

const bedOf = (player: Player, plot: number): Bed =>
  garden(player).beds[plot] ?? refuse(ResultCode.notOpen);
const rowOf = (seed: number, quality = 1) => seedRow(seed, quality) ?? refuse(ResultCode.noSeed);
/**
 * Quality 1 is never stored by default, so clearing the record on a new day puts every seed back
 * to 1.
 */
const qualityOf = (player: Player, seed: number) => garden(player).qualities[seed] ?? 1;
const nextQualityOf = (player: Player, plot: number, seed: number) =>
  garden(player).nextQualities[keyOf(plot, seed)] ?? 1;

/** Opens unlocked beds and counts ripe crops. Changes of both are sent automatically. */
function update(player: Player) {
  if (!isOpen(player, FunctionID.FID_Nongchang)) return;
  const own = garden(player);
  for (const { index, id: soil, type, con } of CmnTable.GetLBList('farm_open_cp')) {
    const reached = type === BY_LEVEL ? role(player).level : vipLevel(player);
    // A bed that exists is skipped before its condition counts, so it stays open, with its soil
    // and crop, even if the VIP level should fall.
    if (own.beds[index] || reached < con) continue;
    own.beds[index] = { soil, seed: 0, quality: 0, isSown: false, endsAt: 0, next: 0 };
  }
  const ripe = Object.values(own.beds).filter((bed) => isRipe(player, bed)).length;
  // Time alone changes no field of a bed. Without this write, a crop that ripens while the player
  // is idle would leave the state as it was and nothing would be sent.
  if (own.ripe !== ripe) own.ripe = ripe;
}

// ---- sowing and harvesting ----------------------------------------------------------------------

const leftToday = (player: Player, seed: number) =>
  Math.max(0, rowOf(seed).count - (garden(player).planted[seed] ?? 0));

/** Error code if a seed can't be sown in a bed now, otherwise 0. */
function sowingError(player: Player, { soil }: Bed, seed: number): number {
  const { reqQua, pre } = rowOf(seed);
  // The order decides which code the player sees: unsuitable soil comes before a lacking card, and
  // both before today's limit.
  if (reqQua > soil) return ResultCode.wrongSoil;
  if (pre && !hasGardenCard(player)) return ResultCode.seedNeedsCard;
  return leftToday(player, seed) ? ResultCode.done : ResultCode.noneLeft;
}

/**
 * All refusals come before the first write, so a seed that can't be sown neither touches the bed
 * nor uses up one of today's sowings.
 */
function sow(player: Player, plot: number, seed: number, quality: number) {
  const bed = bedOf(player, plot);
  if (bed.isSown) refuse(isRipe(player, bed) ? ResultCode.harvestFirst : ResultCode.grows);
  const reason = sowingError(player, bed, seed);
  if (reason) refuse(reason);
  const own = garden(player);
  // Looked up before the bed changes, because a combination without a row has no growing time and
  // must be refused.
  const { cd } = cropRow(bed.soil, seed, quality) ?? refuse(ResultCode.noSeed);
  // The first crop ever takes 60 seconds whatever its `cd`. `hasSown` is never reset, so this
  // happens once per player.
  const endsAt = player.world.now + (own.hasSown ? cd : FIRST_CROP_SECONDS);
  Object.assign(bed, { seed, quality, endsAt, isSown: true });
  own.planted[seed] = (own.planted[seed] ?? 0) + 1;
  own.hasSown = true;
}

/**
 * Sows the seed that was chosen for a free bed. If today's limit is reached, it waits until
 * tomorrow.
 */
function sowNext(player: Player, plot: number) {
  const bed = bedOf(player, plot);
  const { next } = bed;
  // Returns quietly where `sow` would refuse, since a harvest or a new day must go on when one bed
  // can't be sown. `next` is kept in that case, so the seed is tried again at a later harvest or
  // on a new day.
  if (!next || bed.isSown || !hasGardenCard(player) || sowingError(player, bed, next)) return;
  sow(player, plot, next, nextQualityOf(player, plot, next));
  bed.next = 0;
  // The raised quality is spent with this sowing. Choosing the same seed for this bed again starts
  // from quality 1.
  delete garden(player).nextQualities[keyOf(plot, next)];
}

function harvest(player: Player, plots: readonly number[]) {
  if (!plots.length) refuse(ResultCode.notRipe);
  const goods: Pair[] = [];
  for (const plot of plots) {
    const bed = bedOf(player, plot);
    if (!isRipe(player, bed)) refuse(ResultCode.notRipe);
    // Must be read before `sowNext`, which overwrites the seed and quality of the bed.
    const { rwd, preRwd } = cropRow(bed.soil, bed.seed, bed.quality)!;
    // The extra `preRwd` depends on holding the card at harvest, not at sowing.
    goods.push(...pairsOf(rwd ?? []), ...pairsOf((hasGardenCard(player) && preRwd) || []));
    // The bed has to be free before `sowNext` runs, which does nothing for a bed that is still
    // sown.
    Object.assign(bed, { isSown: false, endsAt: 0 });
    sowNext(player, plot);
  }
  did(player, Deed.HARVEST, plots.length);
  reward(player, summed(goods));
}

// ---- qualities ----------------------------------------------------------------------------------

/** Makes one attempt to raise the quality. The price is lost either way. */
function tryToRaise(player: Player, seed: number, quality: number): boolean {
  // Rate and costs come from the row of the current quality, the one being left.
  const { rate, itemCost, srcCost } = rowOf(seed, quality);
  if (quality >= TOP_QUALITY) refuse(ResultCode.isBest);
  take(player, itemCost ?? [], ResultCode.lacksItems);
  take(player, srcCost ?? [], ResultCode.lacksCopper);
  // The price is taken before the roll. With a `rate` of 30, a roll of 0.25 succeeds (25 < 30) and
  // one of 0.4 fails.
  return chance() * 100 < rate;
}

/** Raises a seed to the desired quality, for the average price of all attempts that takes. */
function raiseTo(player: Player, seed: number, from: number, to: number) {
  // Called only for its refusal, in case the seed has no row of the desired quality.
  rowOf(seed, to);
  // Quality can't be lowered, but asking for the present one passes.
  if (to < from) refuse(ResultCode.otherQuality);
  take(player, priceOfQuality(seed, from, to), ResultCode.lacksCopper);
}

const needCard = (player: Player) => hasGardenCard(player) || refuse(ResultCode.needsCard);

// ---- requests -----------------------------------------------------------------------------------

type Answer = Given<pbFarmQueryRet> | undefined;

/**
 * Each act returns only the fields that it adds to the reply. An act that returns nothing still
 * answers with `done`, which the request handler fills in.
 */
const acts: Record<number, (player: Player, query: pbFarmQuery) => Answer> = {
  [Act.COP_UpSeeds](player, { parm1: seed }) {
    const quality = qualityOf(player, seed);
    // Today's quality is lost on a new day, so raising a seed that can't be sown any more today
    // would waste the price.
    if (!leftToday(player, seed)) refuse(ResultCode.uselessToRaise);
    const isRaised = tryToRaise(player, seed, quality);
    if (isRaised) garden(player).qualities[seed] = quality + 1;
    return {
      thecode: isRaised ? ResultCode.done : ResultCode.failed,
      parm1: seed,
      parm2: quality + Number(isRaised),
    };
  },
  [Act.COP_SowSeeds](player, { parm1: seed, parm2: quality, parm3: plot }) {
    // The client names the quality it shows. If that is out of date, sowing is refused instead of
    // using another one.
    if (quality !== qualityOf(player, seed)) refuse(ResultCode.otherQuality);
    sow(player, plot, seed, quality);
    return { parm1: plot };
  },
  [Act.COP_ReqRwd](player, { parm1: plot }) {
    harvest(player, [plot]);
  },
  [Act.COP_ResetCD](player, { parm1: plot }) {
    const bed = bedOf(player, plot);
    const { now } = player.world;
    // An empty bed is refused with the same code as a ripe one, as neither has time left to buy
    // off.
    if (!bed.isSown || bed.endsAt <= now) refuse(ResultCode.isRipe);
    take(player, [[Resource.INGOTS, priceOfRipeness(bed.endsAt - now)]], ResultCode.lacksIngots);
    // `isRipe` compares with `<=`, so the crop counts as ripe at this very moment.
    bed.endsAt = now;
  },
  [Act.COP_GradeLands](player, { parm1: plot }) {
    const bed = bedOf(player, plot);
    if (bed.soil >= TOP_SOIL) refuse(ResultCode.bestSoil);
    // A growing crop doesn't prevent the upgrade. `harvest` looks up its row with the soil of that
    // time, so the crop then pays by the new soil, while `endsAt` stays as it was.
    if (isRipe(player, bed)) refuse(ResultCode.harvestFirst);
    // The cost stands in the row of the present soil, so it must be taken before `soil` goes up.
    take(player, GetLB('farm_tudi_cp').getDetail(bed.soil)!.cost ?? [], ResultCode.lacksCopper);
    bed.soil++;
    return { parm1: plot };
  },
  [Act.COP_GradePreSeeds](player, { parm1: plot, parm2: seed }) {
    needCard(player);
    // Only checks that the bed is open, before anything is paid for it.
    bedOf(player, plot);
    const quality = nextQualityOf(player, plot, seed);
    const isRaised = tryToRaise(player, seed, quality);
    if (isRaised) garden(player).nextQualities[keyOf(plot, seed)] = quality + 1;
    return {
      thecode: isRaised ? ResultCode.done : ResultCode.failed,
      parm1: plot,
      parm2: seed,
      parm3: quality + Number(isRaised),
    };
  },
  [Act.COP_DoPreSeed](player, { parm1: plot, parm2: seed, parm3: quality }) {
    needCard(player);
    const bed = bedOf(player, plot);
    // Just the soil is checked here. Today's limit is no reason to refuse, because `sowNext`
    // leaves the seed waiting.
    if (rowOf(seed).reqQua > bed.soil) refuse(ResultCode.wrongSoil);
    if (quality !== nextQualityOf(player, plot, seed)) refuse(ResultCode.otherQuality);
    bed.next = seed;
    // A free bed has no harvest to wait for.
    sowNext(player, plot);
  },
  [Act.COP_CancelPreSeed](player, { parm1: plot }) {
    // The raised quality for this bed and seed is kept, so choosing the seed again continues from
    // there.
    bedOf(player, plot).next = 0;
  },
  [Act.COP_ReqGetAll](player, { parm4: plots }) {
    harvest(player, plots);
  },
  [Act.COP_UpAll](player, { parm5: wishes }) {
    needCard(player);
    if (!wishes.length) refuse(ResultCode.noSeed);
    for (const { val1: seed, val2: quality, val3: plot } of wishes) {
      // Only the seed now chosen for the bed can be raised this way.
      if (bedOf(player, plot).next !== seed) refuse(ResultCode.noSeed);
      raiseTo(player, seed, nextQualityOf(player, plot, seed), quality);
      garden(player).nextQualities[keyOf(plot, seed)] = quality;
    }
  },
  [Act.COP_PlatAll](player, { parm6: wishes }) {
    if (!wishes.length) refuse(ResultCode.noSeed);
    for (const { val1: seed, val2: quality, val3: plot } of wishes) {
      raiseTo(player, seed, qualityOf(player, seed), quality);
      // Stored before the next wish is handled, so a seed is paid for once. If it stands at 2 and
      // two wishes ask for 4, the first pays from 2 to 4 and the second starts at 4. A second wish
      // for 3 would be refused.
      garden(player).qualities[seed] = quality;
      sow(player, plot, seed, quality);
    }
  },
};

export const feature: Feature = {
  opensWith: FunctionID.FID_Nongchang,

  login(player) {
    for (const bed of Object.values(garden(player).beds)) {
      // A bed whose soil, seed and quality match no crop row gets a `cd` of 0.
      const { cd = 0 } = cropRow(bed.soil, bed.seed, bed.quality) ?? {};
      bed.endsAt = player.world.endsWithin(bed.endsAt, cd);
    }
    // Comes after the end times were adjusted, since the number of ripe crops is derived from
    // them.
    update(player);
  },
  tick(world) {
    for (const player of world.inTurn) update(player);
  },
  newDay(player) {
    const own = garden(player);
    // Must come before the sowing below: `sowNext` checks today's limit, and yesterday's count
    // would keep the waiting seeds out. `nextQualities` is left alone, as it belongs to harvests
    // still to come.
    Object.assign(own, { planted: {}, qualities: {} });
    for (const plot of Object.keys(own.beds)) sowNext(player, Number(plot));
  },

  requests: {
    '2.78': answeredBy(
      '2.79',
      (thecode, { querytype }) => ({ thecode, querytype }),
      (player, query) => {
        const { querytype } = query;
        const act = acts[querytype] ?? refuse(ResultCode.unknown);
        // The act's own fields are spread last, so a failed attempt to raise a seed can replace
        // `done`.
        return { thecode: ResultCode.done, querytype, ...act(player, query) };
      },
    ),
  },
};
