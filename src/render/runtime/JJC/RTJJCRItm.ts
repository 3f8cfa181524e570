/**
 * Somebody whom one may challenge in the arena, on his stone: the weakest stands in the warm light. The list's row says how
 * he looks, and has in `fight` what 挑战 does and in `look` what a tap on him does.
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
  /** What the next fight costs: 免费3, or a ticket. */
  price: string;
  fight: Handler;
  look: Handler;
}

const TALL = 200;
const WIDE = 170;

export class RTJJCRItm extends Box {
  created() {
    for (const button of ['gold', 'jade'])
      this.getChildByName(button)!.on('click', this, this.run, ['fight']);
    this.getChildByName('stone')!.on('click', this, this.run, ['look']);
    const model = this.getChildByName('model')!;
    // Figures take no taps themselves.
    model.hitArea = { x: -WIDE / 2, y: -TALL, width: WIDE, height: TALL };
    model.on('click', this, this.run, ['look']);
  }

  protected override showData(one: Challenged | null) {
    if (!one) return;
    const { name, body, points, might, isFirst, price } = one;
    const model = this.getChildByName<Node>('model')!;
    model.destroyChildren();
    model.addChild(FeatureUtils.getFigure(FeatureUtils.getCosModelID(body, true), TALL));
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
