/** Each boss beside the campaign's road stands alone. */

import bosses from '../guaiwu_cp/trialBosses';

export default bosses.map(({ 怪物ID }, i) => ({ 副本id: 5001 + i, 显示怪物: `${怪物ID}_3` }));
