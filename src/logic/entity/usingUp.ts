/** Asks the player before a request goes out that uses up what he has put something into. */

import { classOf } from '#classes';
import { handler } from '#engine';
import { type UsedUp, usedUpBy } from '#enmu/cmn/usingUp';
import { cStr } from '#utils/RichTextUtils';
import { LT } from '#utils/StrUtils';
import { GlobalRef } from '../cmn/GlobalRef';
import { GlobalData } from '../data/GlobalData';
import { CardUtils } from './CardUtils';
import { cubeBag } from './cubeBag';
import { lostWith, type Raised } from './invested';

const QUESTION = 210030;

/** What the player still has of all that a request names. */
function thingsIn({ heroes, pieces, amulets, fates, cubes }: UsedUp): Raised[] {
  const found = [
    heroes?.map((id) => CardUtils.getCard(id)),
    pieces?.map((id) => GlobalData.data.GetBag.items.get(id)),
    amulets?.map((id) => GlobalRef.s_BookMgr.find(id)?.data),
    fates?.map((id) => GlobalRef.s_MingGe.Bag.get(id)),
    cubes?.map((id) => cubeBag.byId.get(id)?.info),
  ];
  return found.flat().filter((thing) => thing !== undefined);
}

// All requests go this way, so that no window has to think of it.
GlobalRef.connect({
  agree(code, body, send) {
    const lost = thingsIn(usedUpBy(code, body) ?? {}).flatMap((thing) => lostWith(thing) ?? []);
    if (!lost.length) send();
    else {
      const question = LT(QUESTION, [lost.join('、')]);
      classOf('TipBox').STip(cStr(question, '#151515', 24), handler(null, send));
    }
  },
});
