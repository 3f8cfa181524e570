/** The bosses beside the campaign's road, one for every ten stages. */

import { BOSSES, foeRow, stageLevel } from '#balance';

const COUNT = 40;

export default Array.from({ length: COUNT }, (_, i) =>
  foeRow(1_500_001 + i, {
    name: BOSSES[i % BOSSES.length]!,
    kind: 'lone',
    level: stageLevel(10 * (i + 1)),
    force: Math.min(1, i ? 0.68 + 0.1 * i : 0.51),
  }),
);
