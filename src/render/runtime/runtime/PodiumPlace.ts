/** One of the three who stand on the stones: his figure, his name and what he reached. Nobody there yet: 虚位以待. */

import { Box, type Node } from '#engine';
import { FeatureUtils } from '#logic/entity/FeatureUtils';

export interface Honoured {
  name: string;
  value: string | number;
  /** How he looks, as in the table of looks; without it his stone stands alone. */
  look?: number;
}

const NOBODY = '虚位以待';
/** On a stone of full size. */
const TALL = 300;

export class PodiumPlace extends Box {
  protected override showData(one: Honoured | null | undefined) {
    const model = this.getChildByName<Node>('model')!;
    model.destroyChildren();
    if (one?.look) {
      model.addChild(FeatureUtils.getFigure(FeatureUtils.getCosModelID(one.look, true), TALL));
    }
    this.fillChildren({ name: one?.name ?? NOBODY, value: one?.value ?? '' });
  }
}
