/** Asks the player to confirm before a request consumes something they have invested in. */

import { classOf } from '#classes';
import { handler } from '#engine';
import { type UsedUp, usedUpBy } from '#enmu/cmn/usingUp';
import type { RequestCode } from '#frame/Notice';
import { cStr } from '#utils/RichTextUtils';
import { GlobalRef } from '../cmn/GlobalRef';
import { GlobalData } from '../data/GlobalData';
import { CardUtils } from './CardUtils';
import { cubeBag } from './cubeBag';
import { lostWith, type Raised } from './invested';

/** Looks up what a request would consume; what the player no longer has is skipped. */
function thingsIn({ heroes, pieces, amulets, fates, cubes, ornaments }: UsedUp): Raised[] {
  const found = [
    heroes?.map((id) => CardUtils.getCard(id)),
    pieces?.map((id) => GlobalData.data.GetBag.items.get(id)),
    amulets?.map((id) => GlobalRef.s_BookMgr.find(id)),
    fates?.map((id) => GlobalRef.s_MingGe.Bag.get(id)),
    cubes?.map((id) => cubeBag.byId.get(id)?.info),
    ornaments?.map((id) => GlobalRef.s_Bag.Data.find(({ onlyid }) => onlyid === id)),
  ];
  return found.flat().filter((thing) => thing !== undefined);
}

export class LossQuestion {
  /** Calls `send` immediately if nothing would be lost. */
  static askFirst(code: RequestCode, body: object | undefined, send: () => void) {
    const used = usedUpBy(code, body) ?? {};
    const lost = thingsIn(used).flatMap((thing) => lostWith(thing, used.savesLevels) || []);
    if (!lost.length) return send();
    const question = `${lost.join('、')}将被消耗，培养的成果无法取回，是否继续？`;
    classOf('TipBox').STip(cStr(question, '#151515', 24), handler(null, send));
  }
}
