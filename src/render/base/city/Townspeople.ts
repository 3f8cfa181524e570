/** Other players walking in the city. */

import { mainTimer } from '#engine';
import { ModelDefine } from '#enmu/role/ModelDefine';
import type { pbMaincityPlayerInfo } from '#netData';
import type { Views } from '#views';
import type { RoleBase } from '../../role/RoleBase';
import { isOwnName, shownName } from './names';

const PLACES = 5;
/** Delay between their first walks in ms. */
const APART = 1000;
/** Minimum distance between two visible names in pixels, and the check interval in ms. */
const NAME_ROOM = 120;
const LOOK_MS = 400;

export class Townspeople {
  constructor(private readonly view: Views['zhujiemian1']) {}

  /** Keeps those already there. */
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
    mainTimer.loop(LOOK_MS, this, this.partNames);
  }

  /** Hides overlapping names, but never the player's own. */
  private partNames() {
    const { view } = this;
    if (!view.displayed) return;
    const taken = [view.selfModel.x];
    for (let place = 0; place < PLACES; place++) {
      const stroller = view[`boxmodel${place}` as 'boxmodel0'];
      if (!stroller.isHere) continue;
      stroller.isNamed = taken.every((x) => Math.abs(x - stroller.x) > NAME_ROOM);
      taken.push(stroller.x);
    }
  }
}
