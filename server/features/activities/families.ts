/** Rules shared by several activities. */

import { deedTasks, exchanges, rechargeSums } from '#logic/entity/activityTerms';
import { timesDone } from '../../deeds';
import { rechargedBy } from '../../player/recharge';
import { ClaimCode } from './results';
import { rule } from './rules';

rule(rechargeSums, { count: rechargedBy, lacking: ClaimCode.RECHARGE });

/** Pearls of the beach, treats of the feasts, and pearls of the ring of lamps. */
rule(exchanges, { tokens: [206401, 206402, 206411] });

/** Tasks that count a deed: `param2` is its number in `Deed`. */
rule(deedTasks, { count: (player, { param2 }) => timesDone(player, param2) });
