/** Other players who walk about in the city. */

import { ModelDefine } from '#enmu/role/ModelDefine';
import type { pbMaincityPlayerInfo } from '#netData';
import type { Views } from '#views';
import type { RoleBase } from '../../role/RoleBase';
import { isOwnName, shownName } from './names';

const PLACES = 5;
/** They set out one after the other, so many ms apart. */
const APART = 1000;

export class Townspeople {
  constructor(private readonly view: Views['zhujiemian1']) {}

  /** Whoever is there already stays. */
  show({ info }: pbMaincityPlayerInfo) {
    const others = info.filter(({ name }) => !isOwnName(name)).slice(0, PLACES);
    for (const [place, { cardId, titleid, name }] of others.entries()) {
      const stroller = this.view[`boxmodel${place}` as 'boxmodel0'];
      if (!stroller.isHere) {
        const figure = ModelDefine.GetUIModel(cardId);
        if (!figure) continue;
        stroller.dress(figure as RoleBase, shownName(name));
        if (titleid) stroller.wear(titleid);
      }
      stroller.stroll(place * APART);
    }
  }
}
