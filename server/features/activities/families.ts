/** Rules that several activities share. */

import { rechargeSums } from '#logic/entity/activityTerms';
import { rechargedBy } from '../../player/recharge';
import { ClaimError } from './errors';
import { rule } from './rules';

rule(rechargeSums, { count: rechargedBy, lacking: ClaimError.RECHARGE });
