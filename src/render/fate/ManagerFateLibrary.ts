/** The catalogue of all fates, each at its maximum level. */

import { handler } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { CmnTable } from '#logic/tables/CmnTable';
import { type Views, view } from '#views';
import { MgrCmn } from '../MgrCmn';
import { BindLSTip } from '../scrollHints';
import { cellOf, entryOf, type FateEntry } from './entry';
import { TipMingGe } from './TipMingGe';

const MAX_LEVEL = 10;

export class ManagerFateLibrary extends MgrCmn<Views['yunshitujian']> {
  override leavesOthers = true;

  private entries: FateEntry[] = [];

  constructor() {
    super(view('yunshitujian'));
  }

  override InitLay() {
    const { FateList, imgTipDown } = this.uiView!;
    FateList.selectHandler = handler(this, this.tapped);
    BindLSTip(FateList, imgTipDown);
  }

  /**
   * Rebuilt at each opening, because fusion may have been unlocked since; until then fused fates
   * are left out. Filters read the row of level 1, so a fate appears once, and one without that
   * row is skipped. Experience items are shown at level 1, others at 10. Higher quality comes
   * first, then the higher id.
   */
  override BeforeTurnOn() {
    const { FateList } = this.uiView!;
    const hasFusion = GlobalRef.s_FOpen.FunOK(FunctionID.FID_Yunshironghe);
    this.entries = CmnTable.GetLBList('fate_base_cp')
      .flatMap((levels) => levels[1] ?? [])
      .filter(({ isLibra, isRonghe }) => isLibra && (hasFusion || !isRonghe))
      .map(({ fateID: baseId, isExpProp }) => entryOf({ baseId, level: isExpProp ? 1 : MAX_LEVEL }))
      .sort((a, b) => b.item.quality - a.item.quality || b.item.id - a.item.id);
    // The list has to keep the order of `entries`, since `tapped` finds the fate by its index.
    FateList.array = this.entries.map(cellOf);
    FateList.scrollTo(0);
  }

  private tapped(index: number) {
    if (index < 0) return;
    // Lets the same cell be selected again; the check above ignores an index of -1.
    this.uiView!.FateList.selectedIndex = -1;
    const data = this.entries[index]!;
    TipMingGe.getMe().open({ data: { ...data, isItem: !!data.tpl?.isExpProp } });
  }
}
