/** A step of the camp bonus: the required camps as petals, and the bonus. */

import { Box, type HTMLDivElement, type Image, type Label } from '#engine';
import { LT, StrUtils } from '#utils/StrUtils';
import type { FmtIcon } from '../../runtime/runtime/FmtIcon';
import type { ShownStep } from './campSteps';

const PETALS = 5;
const NOT_REACHED = 100016;
const TIMES = 101981;
const GREEN = '#08ee54';
const DIM = 'a6a4b8';

/** Colours of the steps for a single camp. Steps for several camps show all colours. */
const colourOf: Record<number, number> = { 1: 1, 3: 4 };

export class FmtCell extends Box {
  protected override showData(step: ShownStep | null) {
    if (!step) return;
    const { row, count } = step;
    const part = <Part>(name: string) => this.getChildByName(name) as Part;
    const camps = Array.from({ length: Math.min(PETALS, row.reqNum) }, (_, at) => ({
      camp: colourOf[row.camp] ?? at + 1,
    }));
    part<FmtIcon>('boxFmtIcon').loadFmt(camps);
    const isReached = count > 0;
    part<Image>('on').visible = isReached;
    const desc = isReached ? row.desc : row.desc.replace(/[0-9a-f]{6}/gi, DIM);
    part<HTMLDivElement>('labDesc').innerHTML = StrUtils.FmtHtm(
      desc,
      isReached ? '#fff3d6' : `#${DIM}`,
      25,
    );
    const label = part<Label>('labcount');
    label.text = isReached ? LT(TIMES, [count]) : LT(NOT_REACHED);
    label.color = isReached ? GREEN : `#${DIM}`;
  }
}
