/** Tasks of the climb in the first days, in the order of "13.41"; shared by client and server. */

import { GetLB } from '../tables/CmnTable';
import { type Activity, type Reward, rewardsOf } from './activities';

/** The days that belong to a climb. */
export const climbDays = (climb: number): Activity[] =>
  GetLB('hdmain_cp_utf8').where({ hook: climb });

/** The tasks of all days, without gifts and goods for sale. */
export const climbTasks = (climb: number): Reward[] =>
  climbDays(climb)
    .flatMap(({ mainID }) => rewardsOf(mainID))
    .filter(({ param2, param3 }) => param2 && !param3);
