/**
 * Event summons have the odds of premium ones, except for the event's hero, who is more likely and
 * guaranteed after a number of summons. All summons count towards the goals, whichever hero the
 * player wants.
 */

import { ActPanelType as Kind } from '#enmu/hddef';
import { counterOf, heroOf, offerOf } from '#logic/entity/eventSummons';
import { COUNTS, HUNDRED, PREMIUM, type SummonKind } from '#logic/entity/summons';
import { multiplied } from '#utils/pairs';
import { Deed, did } from '../deeds';
import { type Player, refuse } from '../feature';
import { take } from '../goods';
import { keepsRuns } from '../player/runs';
import { rule } from './activities/rules';
import { type Run, runs } from './activities/timetable';
import { DrawCode, draws } from './draws';
import {
  addDrawn,
  drawOne,
  type EventCount,
  itemOf,
  needRoomFor,
  poolOf,
  summons,
} from './summons';

/** Goals that identify summoning events. */
const GOALS: readonly number[] = [Kind.JRZXMB, Kind.AC_NewCard_DianJiang, Kind.AC_DianJiang1];
/** Chance of the event's hero, in percent. */
const SHARE = 1;

/**
 * More than one event can run at once, so callers look for theirs by offer or counter.
 */
const running = ({ world }: Player) =>
  runs(world).filter(({ activity }) => GOALS.includes(activity.subType));

// Keeps one record per counter of the running events. Its time of beginning goes with it.
keepsRuns<EventCount>((player) => summons(player).events, {
  now: (player) =>
    new Map(running(player).map(({ activity, begin }) => [counterOf(activity.mainID), begin])),
  begins(_player, _id, last) {
    // A new run takes over the total and the summons since the last hero, so progress towards the
    // guaranteed hero isn't lost. The total at the start is kept as before, and the free summons
    // begin again at 0.
    const { ever = 0, sinceHero = 0 } = last ?? {};
    return { ever, before: ever, sinceHero, freeUsed: 0 };
  },
  goesOn: true,
});

rule(GOALS, {
  count: (player, { mainID }) => summons(player).events[counterOf(mainID)]?.ever ?? 0,
  hasMore(player, { activity: { mainID } }) {
    // The kinds of an offer share one counter of free summons, so a free one is left if any kind
    // allows more than were used.
    const { freeUsed = 0 } = summons(player).events[counterOf(mainID)] ?? {};
    return offerOf(mainID).kinds.some(({ freeCnt }) => freeUsed < freeCnt);
  },
});

/**
 * Draws the heroes one after another and updates sinceHero in the state as it goes, so the
 * guarantee can fall in the middle of a series.
 */
function heroesFor(player: Player, kind: SummonKind, state: EventCount, count: number): number[] {
  const own = itemOf(heroOf(kind));
  const others = poolOf(player, PREMIUM);
  const all = others.reduce((sum, { oppo }) => sum + oppo, 0);
  // The hero's weight is added to the others, hence the division by 99: if they sum up to 9900, it
  // gets 100, which is 1 percent of 10000.
  const pool = [{ id: own, oppo: Math.round((all * SHARE) / (100 - SHARE)) }, ...others];
  return Array.from({ length: count }, () => {
    // If reCount is 50, the 50th summon after 49 without the hero is due. A lucky draw before that
    // starts the count again.
    const isDue = state.sinceHero + 1 >= kind.reCount;
    const id = isDue ? own : drawOne(pool).id;
    state.sinceHero = id === own ? 0 : state.sinceHero + 1;
    return id;
  });
}

draws(['events'], (player, { counttype, autosacrifice }, kind) => {
  const brings = ({ activity }: Run) =>
    offerOf(activity.mainID).kinds.some(({ type }) => type === kind.type);
  // The event is found by the kind of summon, since the request names no event.
  const run = running(player).find(brings) ?? refuse(DrawCode.NOT_OPEN);
  const count = COUNTS[counttype] ?? refuse(DrawCode.TOO_MANY);
  if (counttype === HUNDRED) refuse(DrawCode.TOO_MANY);
  needRoomFor(player, count, autosacrifice);
  const state = summons(player).events[counterOf(run.activity.mainID)]!;
  // Free summons apply to single ones only; a series is paid in full even if free ones are left.
  if (count === 1 && state.freeUsed < kind.freeCnt) state.freeUsed++;
  else take(player, multiplied(kind.itemCost, count), DrawCode.ITEMS);
  // Called once the price is settled, because drawing already changes the state.
  const goods = addDrawn(player, heroesFor(player, kind, state, count), autosacrifice);
  state.ever += count;
  did(player, Deed.SUMMON, count);
  return { count, goods };
});
