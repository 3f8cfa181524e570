/** Dismantles gems. */

import { classOf } from '#classes';
import { FunctionID } from '#enmu/FunctionID';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { EntityGem } from '#logic/entity/EntityGem';
import { refundOfGems } from '#logic/entity/sale';
import type { OnlyId } from '#logic/net/onlyId';
import type { Pair } from '#utils/pairs';
import { lineUp, wornBy } from '../../forge/readiness';
import { TakeApart } from '../TakeApart';
import { gemsWantedBy } from './readiness';

/** "Select all" includes gems below this level. */
const PRECIOUS = 3;

export class RecastPanel extends TakeApart<EntityGem> {
  override readonly opensWith = FunctionID.FID_SysGem;
  protected readonly most = 15;
  readonly longPress = { tip: 1501 };
  protected readonly nothingPlain = '没有可以一键选择的晶核';

  constructor() {
    super('chongzhu');
  }

  /**
   * The same three messages change the gem bag in MgrGemOp, so the list has to be drawn again
   * after them.
   */
  protected override takes(): Takes {
    const redraw = () => this.isOpen && this.draw();
    return { '3.76': redraw, '3.126': redraw, '3.90': redraw };
  }
  protected get things(): EntityGem[] {
    // Refinement outweighs level: a level 1 gem refined once is worth 101 and comes after an
    // unrefined one of level 5, worth 5. Equal worth is ordered by dwBaseId, which keeps gems of a
    // kind together.
    const worth = (gem: EntityGem) => gem.ExpandLev * 100 + gem.lev;
    return GlobalRef.s_GemMgr
      .GetGemBag()
      .sort((a, b) => worth(a) - worth(b) || a.dwBaseId - b.dwBaseId);
  }
  /**
   * A gem of level 2 qualifies, one of level 3 or with any refinement does not.
   */
  protected isPlain({ lev, ExpandLev }: EntityGem): boolean {
    return lev < PRECIOUS && !ExpandLev;
  }
  protected override get wanted(): ReadonlySet<OnlyId> {
    // The inner flatMap drops slots that hold no equipment.
    const pieces = lineUp().flatMap(({ OId }) => wornBy(OId).flatMap((piece) => piece ?? []));
    return gemsWantedBy(pieces);
  }
  protected refundOf(gems: readonly EntityGem[]): Pair[] {
    return refundOfGems(gems);
  }
  protected takeApart(stoneIds: OnlyId[]) {
    this.send2svr('3.93', { stoneIds });
  }
  openTip(gem: EntityGem) {
    // LayGemTip imports this panel, so it is fetched by name here; importing it directly would
    // close a circle.
    classOf('LayGemTip').getMe().open(gem, false, true);
  }
}
