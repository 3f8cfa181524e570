/** A group of heroes in the codex: its title, how many of them the player has had, and their cells. */

import { Box } from '#engine';
import type { EntityCard } from '#logic/entity/EntityCard';
import type { RTDelayShowList } from '../../runtime/runtime/RTDelayShowList';

interface Group {
  title: string;
  cards: readonly EntityCard[];
  actNum: number;
}

const ROW = 135;
/** Time from one cell to the next, in ms. */
const PACE = 50;

export class UICardLibra extends Box {
  protected override showData(group: Group | null) {
    if (!group) return;
    const { title, cards, actNum } = group;
    this.fillChildren({ title, num: `${actNum}/${cards.length}` });
    const list = this.getChildByName<RTDelayShowList>('cards')!;
    const rows = Math.ceil(cards.length / list.repeatX);
    list.itemDelayTime = PACE;
    list.height = ROW * rows + list.spaceY * Math.max(0, rows - 1);
    list.array = [...cards];
    this.height = list.y + list.height;
  }
}
