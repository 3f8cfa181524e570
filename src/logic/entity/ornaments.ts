/** What comes back when ornaments are taken apart. */

import type { pbLSEquip } from '#netData';
import { GetLB } from '../tables/CmnTable';
import { IdCount } from '../tables/IdCount';

// Kinds of steps in the table of strengthening.
const STRENGTHENING = 1;
const TEMPERING = 2;

type Ornament = Pick<pbLSEquip, 'baseid'> & Partial<pbLSEquip>;

/** Of what was done to them, and then of themselves; each item once, with all its counts together. */
export function refundOf(ornaments: readonly Ornament[]): IdCount[] {
  const sums = new Map<number, IdCount>();
  for (const { baseid, MaxIntenLv, cuilianlv } of ornaments) {
    const texts = [
      backOf(STRENGTHENING, MaxIntenLv),
      backOf(TEMPERING, cuilianlv),
      GetLB('lingshi_cp').getDetail(baseid, null, false, false)?.resolve ?? '',
    ];
    for (const pair of texts.flatMap((text) => IdCount.parseToArray(text))) {
      const same = sums.get(pair.id);
      if (same) same.cnt += pair.cnt;
      else sums.set(pair.id, pair);
    }
  }
  return [...sums.values()];
}

function backOf(type: number, level = 0): string {
  const steps = level
    ? GetLB('lingshiqh_cp').getDetail(0, { type, intenlev: level }, true)
    : undefined;
  return steps?.list[0]?.qhback ?? '';
}
