/** Claims and purchases in activities. */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { Resource } from '#enmu/item';
import { rewardsOf } from '#logic/entity/activities';
import { chosenGoods, isFree, type Pack } from '#logic/entity/packs';
import { GetLB } from '#logic/tables/CmnTable';
import { isResource } from '#logic/tables/isResource';
import { multiplied, pairsOf } from '#utils/pairs';
import { role } from '../../core/accounts';
import { answeredBy, type Feature, type Player, refuse, type World } from '../../feature';
import { reward as bring, take } from '../../goods';
import { refund, vipLevel } from '../../player/recharge';
import {
  detailOf,
  progress,
  progressIn,
  rewardsFor,
  tellAll,
  tellChanges,
  tellGroup,
} from './progress';
import { correctProgress, resetDaily } from './renewal';
import { ClaimCode } from './results';
import { ruleOf, termsFor } from './rules';
import { nextWeek, type Run, runOfKind, runs } from './timetable';
import { exchangedLate } from './tokens';

/** Error codes of "28.16". */
const PackCode = { OVER: 1, VIP: 2, NONE: 3, SOLD_OUT: 4, NOT_FREE: 6 } as const;
/** Error codes of "28.22". */
const NO_SUCH = 2;
const ENDED = 4;

/**
 * Undefined both for ids that don't exist and for activities that aren't running now. Callers that
 * need the difference look in the table.
 */
const runOf = (world: World, id: number) =>
  runs(world).find(({ activity }) => activity.mainID === id);

/**
 * Picks the refusal code for a price that can't be paid: ingots and copper have their own, other
 * resources share one, and anything else counts as an item.
 */
function shortOf(id: number): number {
  if (id === Resource.INGOTS) return ClaimCode.INGOTS;
  if (id === Resource.COPPER) return ClaimCode.COPPER;
  return isResource(id) ? ClaimCode.RESOURCE : ClaimCode.ITEMS;
}

/**
 * All checks on the reward come before the first change. Then the price is taken, the claim
 * recorded and the goods given, in this order, so that a claim that can't be paid leaves no
 * record.
 */
function claim(player: Player, run: Run, subid: number, times: number) {
  const { activity } = run;
  // Features that handle these rewards themselves have their own requests.
  if (ruleOf(activity).waits) refuse(ClaimCode.WRONG);
  const reward = rewardsFor(player, activity).find(({ subID }) => subID === subid);
  // `times` comes from the client. Fractions, negative numbers and values too large to be exact
  // are refused before they multiply a price or a reward.
  if (!reward?.rwd0 || !Number.isSafeInteger(times) || times < 1) refuse(ClaimCode.WRONG);
  if (activity.openLev > role(player).level) refuse(ClaimCode.LEVEL);
  const { terms, had, limit, isDue, isReached } = progressIn(player, run, reward);
  if (terms.goods) refuse(ClaimCode.NOT_FREE);
  if (!isDue) refuse(ClaimCode.LATER);
  if (!isReached) refuse(ruleOf(activity).lacking ?? ClaimCode.NOT_REACHED);
  // With a limit of 5 and 4 had, asking for 2 gives 6 and is refused as sold out. Nothing is
  // granted in part.
  if (had + times > limit) refuse(limit > 1 ? ClaimCode.SOLD_OUT : ClaimCode.HAD);
  const { price } = terms;
  if (price) take(player, multiplied([price], times), shortOf(price.id));
  progress(player).parts[activity.mainID]!.had[subid] = had + times;
  ruleOf(activity).brings?.(player, reward);
  bring(player, multiplied(reward.rwd0, times));
}

/**
 * A pack without an activity is never over.
 */
const isOver = ({ world }: Player, { mainID }: Pack) => !!mainID && !runOf(world, mainID);
/**
 * A pack never bought counts as 0, so one with a limit of 0 is sold out from the start.
 */
const isSoldOut = (player: Player, { id, limitCnt }: Pack) =>
  (progress(player).packs[id] ?? 0) >= limitCnt;

/**
 * Checks neither limit nor price, so callers must do that first. A pack whose activity is over
 * still delivers, but its goods pass through `exchangedLate`.
 */
function deliver(player: Player, pack: Pack, choice: number) {
  const { packs } = progress(player);
  packs[pack.id] = (packs[pack.id] ?? 0) + 1;
  const goods = [...pairsOf(pack.rwd), ...chosenGoods(pack, choice)];
  bring(player, isOver(player, pack) ? exchangedLate(player, goods) : goods);
  const activity = GetLB('hdmain_cp_utf8').find(pack.mainID);
  if (activity) ruleOf(activity).paid?.(player, activity);
}

/** Delivers a reward sold for money, even if its activity has ended meanwhile. */
function deliverDay(player: Player, goods: number) {
  // Several activities can sell under the same goods id. Rows are kept only if the reward as it
  // now stands for this player is still sold under that id.
  const sold = GetLB('huodongzi_cp')
    .where({ param2: goods })
    .flatMap(({ mainID, subID }) => {
      const activity = GetLB('hdmain_cp_utf8').find(mainID);
      const reward = activity && rewardsFor(player, activity).find((one) => one.subID === subID);
      return reward && termsFor(activity, reward).goods === goods ? reward : [];
    });
  const { parts } = progress(player);
  const running = sold.filter(({ mainID }) => parts[mainID]);
  const left = running.find(({ mainID, subID }) => !parts[mainID]!.had[subID]);
  if (left) parts[left.mainID]!.had[left.subID] = 1;
  // An unclaimed reward in an activity the player has progress in comes first. If all of those are
  // claimed, the money is refunded. If there is no such activity, the first match is delivered
  // without a record.
  const reward = left ?? (running.length ? undefined : sold[0]);
  if (reward) bring(player, reward.rwd0);
  else if (sold.length) refund(player, goods);
}

export const feature: Feature = {
  atLogin: {
    '2.12': ({ world }) => ({ djopen: !!runOfKind(world, Kind.AC_DianJin, Group.AD_LIMIT) }),
  },
  login(player) {
    resetDaily(player);
    correctProgress(player);
  },
  newDay: resetDaily,
  served(player) {
    // Comes before `tellChanges`, so that the changes are worked out on the progress of the
    // current day.
    resetDaily(player);
    tellChanges(player);
  },
  tick(world) {
    // The list is compared as text, which also notices an array that was changed in place. An
    // empty list gives '', the same as a world not yet recorded, so nothing is sent for it.
    const shut = String(world.switches.shut);
    if ((toldShut.get(world) ?? '') === shut) return;
    toldShut.set(world, shut);
    for (const player of world.online) tellAll(player);
  },
  phases: { events: nextWeek },

  requests: {
    '28.11'(player, { mainid }) {
      tellGroup(player, mainid);
    },
    '28.21'(player, { mainid, subid }) {
      // `subid` is the activity here, while in '28.12' below that is `mainid`.
      const run = runOf(player.world, subid);
      const thecode = GetLB('hdmain_cp_utf8').find(subid) ? ENDED : NO_SUCH;
      player.send('28.22', run ? detailOf(player, run) : { thecode, mainid, subid });
    },
    '28.12': answeredBy(
      '28.12',
      (code, { mainid, subid }) => ({ mainid, subid, code, lackrestype: priceOf(mainid, subid) }),
      (player, { mainid, subid, num }) => {
        const run = runOf(player.world, mainid) ?? refuse(ClaimCode.OVER);
        // A missing number or 0 means one. A negative one passes through and is refused in
        // `claim`.
        claim(player, run, subid, num || 1);
        return { mainid, subid };
      },
    ),
    '28.16'(player, { recharindex, chooseval }) {
      // These checks are the only guard for free packs, since `deliver` makes none.
      const pack = GetLB('rmbgifts_cp').find(recharindex) ?? refuse(PackCode.NONE);
      if (!isFree(pack)) refuse(PackCode.NOT_FREE);
      if (isOver(player, pack)) refuse(PackCode.OVER);
      if (pack.vip > vipLevel(player)) refuse(PackCode.VIP);
      if (isSoldOut(player, pack)) refuse(PackCode.SOLD_OUT);
      deliver(player, pack, chooseval);
      return 0;
    },
  },

  /** Undefined for packs without an activity: other features decide on those. */
  offers(player, goods) {
    const pack = GetLB('rmbgifts_cp').find(goods);
    if (!pack?.mainID) return undefined;
    return !isOver(player, pack) && !isSoldOut(player, pack);
  },
  // The money has already been received, so nothing is refused here: a sold-out pack is refunded,
  // and one whose activity is over is still delivered. An `extra` that isn't a number becomes
  // choice 0.
  paid(player, goods, extra) {
    const pack = GetLB('rmbgifts_cp').find(goods);
    if (!pack) deliverDay(player, goods);
    else if (isSoldOut(player, pack)) refund(player, goods);
    else deliver(player, pack, Number(extra) || 0);
  },
};
/**
 * The list each world last told its players. Keyed weakly, so an entry doesn't keep a discarded
 * world in memory.
 */
const toldShut = new WeakMap<World, string>();

/** The resource a reward costs, so that the client can say what is lacking. */
function priceOf(id: number, subid: number): number {
  // Uses the tables alone, without player or run, so it also works for refused claims. An unknown
  // activity, an unknown reward or one without a price gives 0.
  const activity = GetLB('hdmain_cp_utf8').find(id);
  const reward = rewardsOf(id).find(({ subID }) => subID === subid);
  return (activity && reward && termsFor(activity, reward).price?.id) ?? 0;
}
