/** A range of the server list: "1-10服". */

import { Box, type Button } from '#engine';
import type { ServerEntry } from '#enmu/startor/LoginDefine';

export interface Section {
  name: string;
  servers: ServerEntry[];
}

export class SrvSecItem extends Box {
  /**
   * A null section leaves the previous label in place.
   */
  protected override showData(section: Section | null) {
    if (section) this.button.label = section.name;
  }

  /**
   * Called from markCell of SrvSecList, so the highlight follows the list's selection.
   */
  mark(isChosen: boolean) {
    this.button.selected = isChosen;
  }

  private get button(): Button {
    return this.getChildByName<Button>('btnSec')!;
  }
}
