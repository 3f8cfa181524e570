/** A group of heroes in the codex: its title, how many of them the player has had, and their cells. */

import { Box } from '#engine';
import type { RTDelayShowList } from '../../runtime/runtime/RTDelayShowList';
import type { CodexGroup } from '../codex/codexGroups';

const ROW = 150;
/** Time from one cell to the next, in ms. */
const PACE = 50;

export class UICardLibra extends Box {
  private get list() {
    return this.getChildByName<RTDelayShowList>('cards')!;
  }

  /** How far below the first row of heroes the one at a place stands. */
  wayTo(at: number): number {
    return Math.floor(at / this.list.repeatX) * (ROW + this.list.spaceY);
  }

  protected override showData(group: CodexGroup | null) {
    if (!group) return;
    const { title, cards, actNum } = group;
    this.fillChildren({ title, num: `${actNum}/${cards.length}` });
    const { list } = this;
    const rows = Math.ceil(cards.length / list.repeatX);
    list.itemDelayTime = PACE;
    list.height = ROW * rows + list.spaceY * Math.max(0, rows - 1);
    list.array = [...cards];
    this.height = list.y + list.height;
  }
}
