/** Selection of a fate fusion. */

import { handler } from '#engine';
import { AttrKind } from '#enmu/AttrKind';
import { attrsOf } from '#logic/entity/fates';
import { CmnTable } from '#logic/tables/CmnTable';
import { LT } from '#utils/StrUtils';
import { type Views, view } from '#views';
import { cellOf, entryOf } from '../fate/entry';
import { BindLSTip } from '../scrollHints';
import { TipsCmn } from '../tips/TipsCmn';
import { type Fusion, fusions, GROWN, isPossible } from './fusions';

/**
 * Text id of the label in front of the score.
 */
const POWER = 100495;

export class LayFusions extends TipsCmn<Views['yunshi4'], (fusion: Fusion) => void> {
  constructor() {
    super(view('yunshi4'));
  }

  override InitLay() {
    const { listEquip, imgArrow } = this.uiView!;
    listEquip.selectHandler = handler(this, this.choose);
    BindLSTip(listEquip, imgArrow);
  }

  override Draw() {
    // The cells follow the order of fusions(), because choose uses the index of a cell to find its
    // fusion again.
    this.uiView!.listEquip.array = fusions().map((fusion) => {
      // The result is previewed at level GROWN, so attributes and score describe that level and
      // not a new fate.
      const entry = entryOf({ baseId: fusion.fuseID, level: GROWN });
      const attrs = attrsOf(entry.tpl!);
      const nameOf = (id: number) => CmnTable.GetItemLB(id)!.name;
      const cell = cellOf(entry);
      return {
        fate: { dataSource: cell },
        name: cell.name,
        parts: `${nameOf(fusion.fateID_1)} + ${nameOf(fusion.fateID_2)}`,
        attrs: AttrKind.getAttrsStr(AttrKind.GetRoundAttr(attrs), '  '),
        power: LT(POWER) + Math.round(AttrKind.GetFightScoreByAttrArray(attrs)),
        use: { visible: isPossible(fusion) },
      };
    });
  }

  private choose(index: number) {
    // A negative index means that nothing is selected, as after the reset below, which lets the
    // same entry be chosen again later.
    if (index < 0) return;
    this.uiView!.listEquip.selectedIndex = -1;
    this.TurnOff();
    // The data of this window is the callback of whoever opened it. It runs after closing, so it
    // can open or redraw something else.
    this.m_Data!(fusions()[index]!);
  }
}
