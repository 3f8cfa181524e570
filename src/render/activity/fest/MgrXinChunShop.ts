/** Packs of the spring festival, with a free gift that can be claimed several times. */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import type { ShownPack } from '#logic/entity/packs';
import { PackAct } from '../allAct/PackAct';

/** A free gift moves below the packs after this many claims. */
const CLAIMS_BEFORE_PACKS = 2;

export class MgrXinChunShop extends PackAct {
  static override readonly page = { group: Group.AD_XinChunAc, kind: Kind.hd_XinChunShop };

  protected override get shown(): ShownPack[] {
    const isBelow = (pack: ShownPack) =>
      Number('free' in pack && pack.data.time >= CLAIMS_BEFORE_PACKS);
    return super.shown.sort((one, other) => isBelow(one) - isBelow(other));
  }
}
