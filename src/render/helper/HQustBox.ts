/** A question that unfolds to show its answer. */

import type { HTMLDivElement } from '#engine';
import type { Row } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';
import { FoldBox } from './FoldBox';

const PLAIN = '#494949';
const SIZE = 24;
const BELOW = 20;

export class HQustBox extends FoldBox {
  private get answer() {
    return this.rest.getChildByName<HTMLDivElement>('ans')!;
  }
  protected get fullHeight() {
    // Read at each unfolding, as the height depends on the text. With the part at 60, the answer
    // at 10 and 48 high, the row becomes 60 + 10 + 48 + 20 = 138.
    return this.rest.y + this.answer.y + this.answer.height + BELOW;
  }

  protected override showData(question: Row<'woyaobianqiang_cp'> | null) {
    if (!question) return;
    this.title.dataSource = { desc: question.desc };
    this.answer.innerHTML = StrUtils.FmtHtm(question.ans, PLAIN, SIZE);
    // True means folded. The setter also draws the row, so it comes after the texts.
    this.extend = true;
  }
  protected override draw(isFolded: boolean) {
    super.draw(isFolded);
    this.title.dataSource = { sign: `ui/helper/question${isFolded ? '' : '_open'}.png` };
  }
}
