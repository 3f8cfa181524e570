/**
 * What kinds of activities ask for. Without a rule a reward is free, once. Who builds a kind adds its rule in a file of
 * his own:
 *
 *   rule([Kind.STAGES], { count: stagesWon });
 */

import { type Activity, type Reward, rewardsOf } from '#logic/entity/activities';
import { type Terms, termsOf } from '#logic/entity/activityTerms';
import type { Player } from '../../feature';
import type { Run } from './timetable';

interface Rule {
  /** What a reward asks for, where client and server don't share it in `activityTerms.ts`. */
  terms?(reward: Reward, activity: Activity): Terms;
  /** What the player has ever done of what is counted; of that counts what has come since the activity began. */
  count?(player: Player, reward: Reward): number;
  /** Whether something can be taken there, where a feature gives it by requests of its own and not by "28.12". */
  waits?(player: Player, run: Run): boolean;
  /** What a claim brings beside its goods; it may refuse. */
  brings?(player: Player, reward: Reward): void;
  /** The code of "28.12" for a goal that isn't reached, if the usual one says too little. */
  lacking?: number;
  /** Things that are worth something only there: what is left of them is gone with it. */
  tokens?: readonly number[];
}

const rules = new Map<number, Rule>();

export function rule(kinds: readonly number[], one: Rule) {
  for (const kind of kinds) {
    if (rules.has(kind)) throw new Error(`two rules for activities of kind ${kind}`);
    rules.set(kind, one);
  }
}

export const ruleOf = ({ subType }: Activity): Rule => rules.get(subType) ?? {};

export function termsFor(activity: Activity, reward: Reward): Terms {
  return ruleOf(activity).terms?.(reward, activity) ?? termsOf(activity, reward);
}

/** All that is counted for an activity, by the numbers of its rewards. */
export function countsOf(player: Player, activity: Activity): Record<number, number> {
  const { count } = ruleOf(activity);
  const rewards = count ? rewardsOf(activity.mainID) : [];
  return Object.fromEntries(rewards.map((one) => [one.subID, count!(player, one)]));
}
