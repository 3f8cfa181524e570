/** A chapter of achievements with its points and progress. */

import { Box } from '#engine';

export class AchTypeBox extends Box {
  protected override showData(data: { point: number; nlog: number; tlog: number } | null) {
    if (!data) return;
    const { point, nlog, tlog } = data;
    this.fillChildren({
      tag: { visible: point > 0 },
      points: point || '',
      ring: { value: nlog / tlog },
      count: `${nlog}/${tlog}`,
    });
  }
}
