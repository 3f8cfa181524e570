/** Packs of the spring festival, with several free gifts beside them. */

import type { ShownPack } from '#logic/entity/packs';
import { PackAct } from '../allAct/PackAct';

/** Who has had so many of the free gifts sees first what is sold. */
const MANY = 2;

export class MgrXinChunShop extends PackAct {
  static override readonly page = '66.180';

  protected override get shown(): ShownPack[] {
    const sinks = (pack: ShownPack) => Number('free' in pack && pack.data.time >= MANY);
    return super.shown.sort((one, other) => sinks(one) - sinks(other));
  }
}
