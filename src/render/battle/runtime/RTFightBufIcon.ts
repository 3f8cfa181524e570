/** Icon of a status, with the number of its stacks. */

import { Box } from '#engine';
import { resPath } from '#logic/loader/resTypes';

export class RTFightBufIcon extends Box {
  protected override showData(status: { icon: string; statusplies: number } | null) {
    if (!status) return;
    const { icon, statusplies } = status;
    this.fillChildren({
      icon: resPath('icon', icon),
      num: { text: statusplies, visible: statusplies > 1 },
    });
  }
}
