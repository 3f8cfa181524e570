/** A recommended team with its explanation, which can be unfolded. */

import type { HTMLDivElement } from '#engine';
import { CardUtils } from '#logic/entity/CardUtils';
import type { Row } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';
import { FoldBox } from '../../helper/FoldBox';

type LineUp = Row<'tuijianformation_cp'>;

const PLAIN = '#494949';
const SIZE = 24;
const BELOW = 20;

export class CardRecommBox extends FoldBox {
  private lineUp: LineUp | null = null;

  private get words() {
    return this.rest.getChildByName<HTMLDivElement>('desc')!;
  }
  /**
   * Follows the text that `draw` put in last, so it is smaller while only the first line is there
   * and has to be read again after each change of the text.
   */
  protected get fullHeight() {
    return this.rest.y + this.words.height + BELOW;
  }

  GetIsFullStyle(): boolean {
    return !this.extend;
  }
  SetDefaultStyle() {
    this.extend = true;
  }
  SetOppositeStyle() {
    this.extend = !this.extend;
  }

  protected override showData(lineUp: LineUp | null) {
    // Has to be stored before `extend` is set: `draw` takes the description from here and relies
    // on it not being null.
    this.lineUp = lineUp;
    if (!lineUp) return;
    // `card` holds hero ids separated by `|`: two ids joined that way give two heroes, in the same
    // order.
    const heroes = StrUtils.GetNumArr(lineUp.card, '|').map((id) => CardUtils.genCard(id));
    this.title.dataSource = { name: lineUp.name, heroes: { array: heroes } };
    this.SetDefaultStyle();
  }

  /** Shows only the first line while folded. */
  protected override draw(isFolded: boolean) {
    const { desc } = this.lineUp!;
    // `firstLine` cuts at the two characters `/n`, not at a real line break. A text without them
    // is shown whole even while folded.
    this.words.innerHTML = StrUtils.FmtHtm(isFolded ? firstLine(desc) : desc, PLAIN, SIZE);
    super.draw(isFolded);
    // The first line sits inside `rest`, so `rest` has to be visible in the folded state too.
    this.rest.visible = true;
  }
}

/** Descriptions start with the team's bonus. */
const firstLine = (text: string) => text.split('/n')[0]!;
