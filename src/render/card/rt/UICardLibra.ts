/**
 * A group of heroes in the codex, with its title and the number of heroes that the player has had.
 */

import { Box } from '#engine';
import type { RTDelayShowList } from '../../runtime/runtime/RTDelayShowList';
import type { CodexGroup } from '../codex/codexGroups';

const ROW_HEIGHT = 150;
/** Delay between cells in ms. */
const CELL_DELAY = 50;

export class UICardLibra extends Box {
  private get list() {
    return this.getChildByName<RTDelayShowList>('cards')!;
  }

  /** Distance in px from the first row to the row of a hero. */
  offsetOf(at: number): number {
    return Math.floor(at / this.list.repeatX) * (ROW_HEIGHT + this.list.spaceY);
  }

  protected override showData(group: CodexGroup | null) {
    if (!group) return;
    const { title, cards, actNum } = group;
    this.fillChildren({ title, num: `${actNum}/${cards.length}` });
    const { list } = this;
    const rows = Math.ceil(cards.length / list.repeatX);
    list.itemDelayTime = CELL_DELAY;
    list.height = ROW_HEIGHT * rows + list.spaceY * Math.max(0, rows - 1);
    list.array = [...cards];
    this.height = list.y + list.height;
  }
}
