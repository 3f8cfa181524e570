/** The steps of the camp bonus for a group of camps, as a column. */

import { Box, type Label, type List, type Node } from '#engine';
import { LT } from '#utils/StrUtils';
import type { ShownStep } from './campSteps';

const ROW_HEIGHT = 99;
const ROW_GAP = 19;
/** Height of the heading in px. */
const HEAD_HEIGHT = 54;
const OWN_CAMPS = 101972;
const OTHER_CAMPS = 101973;

export class CampFmtCell extends Box {
  protected override showData(steps: readonly ShownStep[] | null) {
    if (!steps?.length) return;
    const { row } = steps[0]!;
    const list = this.getChildByName<List>('listFmts')!;
    const title = this.getChildByName<Label>('labCamp')!;
    // The group of the first camps directly follows the mixed ones, without a heading.
    const isTitled = row.camp !== 1;
    title.text = LT(row.group === 1 ? OWN_CAMPS : OTHER_CAMPS);
    title.visible = this.getChildByName<Node>('cutline')!.visible = isTitled;
    list.y = isTitled ? HEAD_HEIGHT : 0;
    list.array = [...steps];
    list.height = steps.length * (ROW_HEIGHT + ROW_GAP) - ROW_GAP;
    this.height = list.y + list.height;
  }
}
