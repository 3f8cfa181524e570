/** The steps of the camp bonus for some camps, below each other. */

import { Box, type Label, type List, type Node } from '#engine';
import { LT } from '#utils/StrUtils';
import type { ShownStep } from './campSteps';

const ROW = 99;
const BETWEEN = 19;
/** What the heading needs. */
const HEAD = 54;
const OWN_CAMPS = 101972;
const OTHER_CAMPS = 101973;

export class CampFmtCell extends Box {
  protected override showData(steps: readonly ShownStep[] | null) {
    if (!steps?.length) return;
    const { row } = steps[0]!;
    const list = this.getChildByName<List>('listFmts')!;
    const title = this.getChildByName<Label>('labCamp')!;
    // The first camps follow right after the mixed ones.
    const isTitled = row.camp !== 1;
    title.text = LT(row.group === 1 ? OWN_CAMPS : OTHER_CAMPS);
    title.visible = this.getChildByName<Node>('cutline')!.visible = isTitled;
    list.y = isTitled ? HEAD : 0;
    list.array = [...steps];
    list.height = steps.length * (ROW + BETWEEN) - BETWEEN;
    this.height = list.y + list.height;
  }
}
