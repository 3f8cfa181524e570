/** The tasks of the climb of the first days, in the order in which "13.41" tells of them. For client and server. */

import { GetLB } from '../tables/CmnTable';
import { type Activity, type Reward, rewardsOf } from './activities';

/** The days that hook onto the climb. */
export const climbDays = (climb: number): Activity[] =>
  GetLB('hdmain_cp_utf8').where({ hook: climb });

/** All days' tasks; what is given or sold there is none. */
export const climbTasks = (climb: number): Reward[] =>
  climbDays(climb)
    .flatMap(({ mainID }) => rewardsOf(mainID))
    .filter(({ param2, param3 }) => param2 && !param3);
