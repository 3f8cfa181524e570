/** A place on the podium, with figure, name and score. A free one has a silhouette and 虚位以待. */

import { Box, type Label, type Node } from '#engine';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { fitText } from '../fitText';
import { STAND_INS, silhouette } from '../silhouette';

export interface Honoured {
  name: string;
  value: string | number;
  /** Id in the table of looks; without it only the stone is shown. */
  look?: number;
}

const NOBODY = '虚位以待';
/** Height of a figure on a stone of full size, in px. */
const FIGURE_HEIGHT = 300;
/** Room for a name between its neighbours. */
const NAME = 226;

export class PodiumPlace extends Box {
  protected override showData(person: Honoured | null | undefined) {
    const model = this.getChildByName<Node>('model')!;
    model.destroyChildren();
    if (person?.look) {
      model.addChild(FeatureUtils.getLookFigure(person.look, FIGURE_HEIGHT));
    } else if (!person) {
      // Places beside each other are numbered from 0 by the end of their names.
      const place = Number(this.name.at(-1)) || 0;
      model.addChild(silhouette(STAND_INS[place % STAND_INS.length]!, FIGURE_HEIGHT));
    }
    fitText(this.getChildByName<Label>('name')!, person?.name ?? NOBODY, NAME);
    this.fillChildren({ value: person?.value ?? '' });
  }
}
