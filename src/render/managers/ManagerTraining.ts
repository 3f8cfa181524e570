/**
 * The mine, which lists all daily dungeons. Each registers itself:
 * `registerSysMan(feature, manager, redDot)`.
 */

import { handler, type Node } from '#engine';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { CmnTable, type Row } from '#logic/tables/CmnTable';
import { type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { StageMgr } from '../StageMgr';
import { BindLSTip } from '../scrollHints';

/** Model of the host, and its height in px. */
const HOST = 104050;
const HEIGHT = 270;

interface Dungeon {
  manager: MgrCmn;
  redDot: number;
}

export class ManagerTraining extends MgrCmn<Views['fuben']> {
  /** Dungeons by their function id. */
  private readonly dungeons = new Map<number, Dungeon>();
  /** Red dot of the mine in the city. */
  private house: Node | undefined;

  constructor() {
    super(view('fuben'));
  }

  /** Registers a dungeon. Closing it leads back to the mine. */
  registerSysMan(feature: number, manager: MgrCmn, redDot: number) {
    StageMgr.GetMe().leadsTo(this, manager);
    this.dungeons.set(feature, { manager, redDot });
    if (this.house) RedDotBinder.DBind(this.house, redDot);
  }
  /** Shows the red dots of all dungeons on the mine's marker in the city. */
  lightHouse(marker: Node) {
    this.house = marker;
    for (const { redDot } of this.dungeons.values()) RedDotBinder.DBind(marker, redDot);
  }
  getRedEm(feature: number): number {
    return this.dungeons.get(feature)?.redDot ?? 0;
  }

  protected override takes(): Takes {
    return { UIE_MainPLev: this.UpdateList };
  }

  override InitLay() {
    const { Model, listSys, imgArrow } = this.uiView!;
    Model.addChild(FeatureUtils.getFigure(HOST, HEIGHT));
    listSys.selectHandler = handler(this, this.sysSelected);
    BindLSTip(listSys, imgArrow);
    listSys.scrollBar.on('change', this, this.showCave);
  }
  /**
   * Hides the bottom of the mine while the list scrolls, as it would shine through the last row.
   */
  private showCave() {
    const { imgCave, listSys } = this.uiView!;
    imgCave.visible = !listSys.scrollBar.max;
  }
  override BeforeTurnOn() {
    this.UpdateList();
  }

  /** Locked dungeons show their requirements. */
  UpdateList() {
    if (!this.uiView) return;
    const rows = CmnTable.GetLBList('clientshowlilian_cp').filter(({ sysID }) =>
      this.dungeons.has(sysID),
    );
    this.uiView.listSys.array = rows.sort((a, b) => a.rank - b.rank);
    this.uiView.listSys.selectedIndex = -1;
  }

  private sysSelected(at: number) {
    const row: Row<'clientshowlilian_cp'> | undefined = this.uiView!.listSys.array[at];
    this.uiView!.listSys.selectedIndex = -1;
    if (row && GlobalRef.s_FOpen.LayCanOpen(row.sysID))
      this.dungeons.get(row.sysID)!.manager.TurnOn();
  }
}
