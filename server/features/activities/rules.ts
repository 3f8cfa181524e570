/**
 * What activities of each type require. Without a rule, a reward is free, once. A new type
 * registers its rule in a file of its own:
 *
 *   rule([Kind.STAGES], { count: stagesWon });
 */

import { type Activity, type Reward, rewardsOf } from '#logic/entity/activities';
import { type Terms, termsOf } from '#logic/entity/activityTerms';
import type { Player } from '../../feature';
import type { Run } from './timetable';

interface Rule {
  /** What a reward requires, unless client and server share it in `activityTerms.ts`. */
  terms?(reward: Reward, activity: Activity): Terms;
  /** Lifetime total of what is counted. Only its increase since the activity began matters. */
  count?(player: Player, reward: Reward): number;
  /**
   * For features that give rewards with their own requests instead of "28.12": whether any can be
   * collected.
   */
  waits?(player: Player, run: Run): boolean;
  /** Of several activities, one of which suits each player: whether it is this one. */
  suits?(player: Player, run: Run): boolean;
  /** Whether the activity has a dot for something besides its rewards. */
  hasMore?(player: Player, run: Run): boolean;
  /** Further effects of a claim. May refuse. */
  brings?(player: Player, reward: Reward): void;
  /** Further effects of a payment for one of its packs, perhaps after its end. */
  paid?(player: Player, activity: Activity): void;
  /** Error code of "28.12" for an unreached goal, if the usual one is too vague. */
  lacking?: number;
  /** Items that are only useful in this activity. Leftovers are removed when it ends. */
  tokens?: readonly number[];
}

const rules = new Map<number, Rule>();

export function rule(kinds: readonly number[], added: Rule) {
  for (const kind of kinds) {
    if (rules.has(kind)) throw new Error(`two rules for activities of kind ${kind}`);
    rules.set(kind, added);
  }
}

export const ruleOf = ({ subType }: Activity): Rule => rules.get(subType) ?? {};

export function termsFor(activity: Activity, reward: Reward): Terms {
  return ruleOf(activity).terms?.(reward, activity) ?? termsOf(activity, reward);
}

/** Current totals of an activity, by the numbers of its rewards. */
export function totalsOf(player: Player, activity: Activity): Record<number, number> {
  const { count } = ruleOf(activity);
  const rewards = count ? rewardsOf(activity.mainID) : [];
  return Object.fromEntries(rewards.map((one) => [one.subID, count!(player, one)]));
}
