/**
 * Resets progress and purchases when a run or a day begins, and pays for what was left unclaimed.
 */

import { GetLB } from '#logic/tables/CmnTable';
import { multiplied } from '#utils/pairs';
import { role } from '../../core/accounts';
import type { Player } from '../../feature';
import { server } from '../../player/role';
import { keepsRuns } from '../../player/runs';
import { allRewards, isGift, type Part, progress } from './progress';
import { ruleOf, totalsOf } from './rules';
import { runs } from './timetable';
import { dropTokens, exchangedAt } from './tokens';

keepsRuns<Part>((player) => progress(player).parts, {
  /** Days of the climb share its name. */
  name(id) {
    const activity = GetLB('hdmain_cp_utf8').find(id);
    return GetLB('hdmain_cp_utf8').find(activity?.hook ?? 0)?.name ?? activity?.name ?? '';
  },
  now: ({ world }) => new Map(runs(world).map(({ activity, begin }) => [activity.mainID, begin])),
  begins(player, id) {
    const activity = GetLB('hdmain_cp_utf8').getDetail(id)!;
    const { packs } = progress(player);
    for (const pack of GetLB('rmbgifts_cp').where({ mainID: id })) delete packs[pack.id];
    return { had: {}, since: totalsOf(player, activity) };
  },
  clears(player, id) {
    const activity = GetLB('hdmain_cp_utf8').find(id);
    // On their first day, players keep the tokens they start with.
    if (activity && progress(player).day) dropTokens(player, activity);
  },
  /** Rewards without a goal are gifts for visiting, which expire. */
  unclaimed(player, id) {
    const activity = GetLB('hdmain_cp_utf8').find(id);
    if (!activity || activity.reset || activity.openLev > role(player).level) return [];
    const { waits, brings } = ruleOf(activity);
    // Features that handle rewards themselves also mail the unclaimed ones.
    if (waits || brings) return [];
    const all = allRewards(player, { activity, day: activity.stayTime });
    const reached = all.filter((one) => isGift(one) && !!one.terms.goal);
    return [
      ...reached.map(({ reward, limit, had }) => multiplied(reward.rwd0, limit - had)),
      exchangedAt(player, id),
    ];
  },
});

/** Resets activities and packs that restart daily. */
export function resetDaily(player: Player) {
  const { world } = player;
  const state = progress(player);
  const isNewDay = state.day !== world.today;
  Object.assign(state, { day: world.today, opened: server(world).opened });
  if (!isNewDay) return;
  for (const { activity } of runs(world)) {
    const part = state.parts[activity.mainID];
    if (part && activity.reset) Object.assign(part, { had: {}, since: totalsOf(player, activity) });
  }
  for (const id of Object.keys(state.packs).map(Number)) {
    if (GetLB('rmbgifts_cp').find(id)?.reset ?? true) delete state.packs[id];
  }
}

/**
 * After an update a reward may have another goal. If less of it was done than its run began with,
 * it counts from now on. A claim of a goal that isn't reached was that of another reward.
 */
export function correctProgress(player: Player) {
  for (const { activity } of runs(player.world)) {
    const part = progress(player).parts[activity.mainID];
    if (!part) continue;
    for (const [id, total] of Object.entries(totalsOf(player, activity))) {
      const reward = Number(id);
      if (part.since[reward]! > total) part.since[reward] = total;
    }
  }
  // Some goals count the claims of others.
  while (forgetClaims(player));
}

/** Forgets impossible claims. Returns false if there were none. */
function forgetClaims(player: Player): boolean {
  const wrong = runs(player.world).flatMap((run) =>
    allRewards(player, run).filter(
      ({ had, terms, isReached }) => had && !isReached && !terms.price && !terms.goods,
    ),
  );
  const { parts } = progress(player);
  for (const { reward } of wrong) delete parts[reward.mainID]!.had[reward.subID];
  return wrong.length > 0;
}
