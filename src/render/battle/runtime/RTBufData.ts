/** Description and remaining duration of a status. */

import { Box, type Node } from '#engine';
import type { StatusEntry } from '#logic/data/RecordCret';
import { resPath } from '#logic/loader/resTypes';
import { LT, StrUtils } from '#utils/StrUtils';

const WHOLE_FIGHT = 999;
const GAP = 10;

export class RTBufData extends Box {
  protected override showData(status: StatusEntry | null) {
    if (!status) return;
    const { icon, name, desc2, lastRound } = status.templateInfo!;
    // Such statuses get a fixed text instead of a countdown.
    const isLasting = lastRound === WHOLE_FIGHT;
    this.fillChildren({
      imgIcon: resPath('icon', icon),
      labName: `[${name}]*${status.statusplies || 1}`,
      labDesc: StrUtils.FmtHtm(desc2),
      labRestRound: isLasting ? LT(100544) : LT(100219, [status.dwRestRound]),
    });
    const text = this.getChildByName<Node>('labDesc')!;
    const line = this.getChildByName<Node>('line')!;
    // Measured after the texts are filled in, because the description sets the height. A text at
    // 20 that is 100 high gives 130; short ones give at least 94, from the minimum of 84.
    line.y = this.height = Math.max(text.y + text.height, 84) + GAP;
  }
}
