/** Where the campaign's monsters stand. */

import { stages } from '../guaiwu_cp/campaign';

export default stages.map(({ 副本id, groups }) => ({
  副本id,
  显示怪物: groups
    .flatMap(({ row, places }) => places.map((place) => `${row.怪物ID}_${place}`))
    .join('|'),
}));
