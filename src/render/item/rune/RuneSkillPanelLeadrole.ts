/** List of all amulet skills at each level. */

import { handler } from '#engine';
import { EntitySkill } from '#logic/entity/EntitySkill';
import { CmnTable } from '#logic/tables/CmnTable';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../../MgrCmn';
import { StageMgr } from '../../StageMgr';
import { BindLSTip } from '../../scrollHints';
import { skillIn } from './RecastWindow';

/**
 * Shows the rows of `leadroleequipskill_cp` for the level of the selected tab, just for reading.
 * It uses the same view as `ManagerRuneSkill`, but hides the count and the selection marks, and
 * its button only closes the window. Each change of tab runs `draw`.
 */
export class RuneSkillPanelLeadrole extends MgrCmn<Views['fuwenjineng']> {
  override leavesOthers = true;

  constructor() {
    super(view('fuwenjineng'), false);
  }

  override InitLay() {
    const { tabSkill, btnSure, listSkill, imgArrow, labTip } = this.uiView!;
    StageMgr.GetMe().SetLayCfg(this.uiView!, { maxZOrder: true });
    labTip.visible = false;
    btnSure.label = '知道了';
    // Set before the first tab is selected, so that this selection can already reach `draw`.
    tabSkill.selectHandler = handler(this, this.draw);
    tabSkill.selectedIndex = 0;
    BindLSTip(listSkill, imgArrow);
  }
  protected override taps(): Taps<'fuwenjineng'> {
    return { btnSure: this.TurnOff };
  }

  private draw() {
    const { listSkill, tabSkill } = this.uiView!;
    const level = tabSkill.selectedIndex + 1;
    // Sorted by `order`, then by `skillId` for equal ones. `filter` returns a new array, so
    // sorting leaves the table's own list alone.
    const rows = CmnTable.GetLBList('leadroleequipskill_cp')
      .filter(({ skillLev }) => skillLev === level)
      .sort((a, b) => a.order - b.order || a.skillId - b.skillId);
    listSkill.array = rows.map(({ skillId }) => ({
      ...skillIn(new EntitySkill(skillId, level).readTbl()),
      select: { visible: false },
    }));
    listSkill.scrollTo(0);
  }
}
