/**
 * Whom a hero meets who rises beyond ten stars: the demon in his heart, and two sparks of thunder.
 */

import { foeRow } from '#balance';

const LEVELS = [80, 100, 120, 140, 160];
const FORCE = 0.6;

export default LEVELS.flatMap((level, i) => [
  foeRow(2_900_101 + i * 10, { name: '心魔', kind: 'boss', level, force: FORCE }),
  foeRow(2_900_102 + i * 10, { name: '雷灵', kind: 'mage', level, force: FORCE }),
]);
