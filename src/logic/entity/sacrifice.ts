/** Refund for sacrificing heroes of few stars. */

import { type Pair, pairsOf, summed } from '#utils/pairs';
import { GetLB } from '../tables/CmnTable';
import { getCardTask } from './heroAttrs';

/** Heroes with this many stars can't be sacrificed. */
export const PRECIOUS = 5;

interface Leaving {
  template: number;
  star: number;
  /** Bit mask of completed star tasks. */
  tasks: number;
}

/** Goods and resources, merged by id. */
export function refundOf(heroes: readonly Leaving[]): Pair[] {
  const texts = heroes.flatMap(({ template, star, tasks }) => {
    const row = GetLB('heroxianji_cp').where({ star })[0];
    const done = getCardTask(template, tasks).map((id) => GetLB('gradestartask_cp').getDetail(id));
    return [row?.cost1, row?.cost2, ...done.flatMap((task) => [task?.rwd1, task?.rwd2])];
  });
  return summed(texts.flatMap((text) => pairsOf(text ?? ''))).filter(([id]) => id);
}
