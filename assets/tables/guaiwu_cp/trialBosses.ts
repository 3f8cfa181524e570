/** The bosses beside the campaign's road, one for every ten stages. */

import { foeRow, stageLevel } from '#balance';
import { ROAD_BOSSES } from '../../balance/chapters';

export default ROAD_BOSSES.map(({ boss }, i) =>
  foeRow(1_500_001 + i, {
    name: boss,
    kind: 'lone',
    level: stageLevel(10 * (i + 1)),
    force: Math.min(1, i ? 0.68 + 0.1 * i : 0.51),
  }),
);
