/** Shows the remaining time of all draws, with links to those that are running. */

import { ActivityDefine as Group, ActPanelType as Kind } from '#enmu/hddef';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CmnTable } from '#logic/tables/CmnTable';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrActBase } from './MgrActBase';

/** Names of their icons above the hunt. */
const DRAWS = [
  ...(['btnFree', 'btnThousand', 'btnFate', 'btnOptionFanPai'] as const),
  ...(['btnShake', 'btnLuckyBox', 'btnLegentSummon'] as const),
];

/**
 * Each redraw asks the shared activity icons which draws are wanted, and binds a dot to each
 * button. The buttons' taps come from the same icons, so the page keeps no state or links of its
 * own.
 */
export class DrawTime extends MgrActBase<Views['drawTime']> {
  static override readonly page = { group: Group.AD_ActCount, kind: Kind.AC_Duoduo };

  constructor() {
    super(view('drawTime'));
  }

  override DrawUI() {
    const lay = this.uiView!;
    const icons = CmnTable.GetLBList('zhujiemianicon_cp');
    for (const draw of DRAWS) {
      // The button's name in the view must equal the icon's name in the table, as a missing entry
      // would throw here.
      const { id } = icons.find(({ name }) => name === draw)!;
      lay[draw].visible = GlobalRef.s_ActIcons.isWanted(id);
      RedDotBinder.DBind(lay[draw].getChildByName('dot')!, GlobalRef.s_ActIcons.dotOf(id));
    }
    // Reads back the visibility set in the loop above, so it has to come after it.
    lay.none.visible = DRAWS.every((draw) => !lay[draw].visible);
  }

  protected override taps(): Taps<'drawTime'> {
    return GlobalRef.s_ActIcons.links;
  }
}
