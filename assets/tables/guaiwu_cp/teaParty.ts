/** The host who won't let the three ladies leave his tea party. */

import { foeRow } from '#balance';

export default [foeRow(1_900_001, { name: '留客翁', kind: 'lone', level: 18, force: 0.85 })];
