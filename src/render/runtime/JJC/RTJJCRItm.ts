/**
 * An opponent in the arena, on a stone; the weakest stands in warm light. In the row, `fight`
 * handles 挑战 and `look` taps on the opponent.
 */

import { Box, type Handler, type Node } from '#engine';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { StrUtils } from '#utils/StrUtils';

export interface Challenged {
  name: string;
  body: number;
  points: string;
  might: number;
  isFirst: boolean;
  /** Price of the next fight: 免费3, or a ticket. */
  price: string;
  fight: Handler;
  look: Handler;
}

const FIGURE_HEIGHT = 200;
const FIGURE_WIDTH = 170;

export class RTJJCRItm extends Box {
  created() {
    for (const button of ['gold', 'jade'])
      this.getChildByName(button)!.on('click', this, this.run, ['fight']);
    this.getChildByName('stone')!.on('click', this, this.run, ['look']);
    const model = this.getChildByName('model')!;
    // Figures don't receive taps themselves.
    model.hitArea = {
      x: -FIGURE_WIDTH / 2,
      y: -FIGURE_HEIGHT,
      width: FIGURE_WIDTH,
      height: FIGURE_HEIGHT,
    };
    model.on('click', this, this.run, ['look']);
  }

  protected override showData(one: Challenged | null) {
    if (!one) return;
    const { name, body, points, might, isFirst, price } = one;
    const model = this.getChildByName<Node>('model')!;
    model.destroyChildren();
    model.addChild(FeatureUtils.getLookFigure(body, FIGURE_HEIGHT));
    this.fillChildren({
      stone: `ui/arena/stone${isFirst ? '_first' : ''}.png`,
      points,
      name,
      might: `战力 ${StrUtils.ToPower(might)}`,
      gold: { visible: isFirst },
      jade: { visible: !isFirst },
      tag: { dataSource: { word: price } },
    });
  }

  private run(act: 'fight' | 'look') {
    (this.dataSource as Challenged | null)?.[act].run();
  }
}
