/** Upgrades a gem with others of its kind. */

import { AttrKind } from '#enmu/AttrKind';
import { FunctionID } from '#enmu/FunctionID';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import type { EntityGem } from '#logic/entity/EntityGem';
import { gemAttrs } from '#logic/entity/gearAttrs';
import {
  canFeed,
  costOf,
  type GemGroup,
  type GemRow,
  gemRowOf,
  pickGems,
  worthOf,
} from '#logic/entity/gems';
import { CmnTable } from '#logic/tables/CmnTable';
import { LT, StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { TipMsg } from '../../tips/TipMsg';
import { TipsCmn } from '../../tips/TipsCmn';

/**
 * Text that follows the name of the lacking item.
 */
const SHORT = 100830;
/** Material that is checked before sending the request. */
const SPIRIT_SHARD = 206087;
/** Layout of the material, which scrolls if there is more than fits. */
const STEP = 141;
/**
 * Taken off once, as the last cell has no gap after it: two groups are 2 * 141 - 17 = 265 wide.
 */
const GAP = 17;
/**
 * Cells in view at most. From four groups on the width stays at 3.5 * 141 - 17 = 476.5, and the
 * half cell hints that there is more.
 */
const MOST = 3.5;

export class TipGemTuPo extends TipsCmn<Views['baoshitupo'], EntityGem> {
  override readonly opensWith = FunctionID.FID_SysGem;
  constructor() {
    super(view('baoshitupo'));
  }

  protected override takes(): Takes {
    const redraw = () => this.isOpen && this.Draw();
    return { '28.43': redraw, '3.76': redraw, '3.126': redraw };
  }
  protected override taps(): Taps<'baoshitupo'> {
    return { btnUp: this.QueryTuPo };
  }

  /**
   * A gem that can't go higher is shown alone in the centre, without preview, material or price.
   * All parts are set in both cases, because the same view is drawn again for other gems.
   */
  override Draw() {
    const gem = this.m_Data!;
    const row = gemRowOf(gem.dwBaseId)!;
    const { box1, box2, boxItem, imgTo, tiplab, btnUp } = this.uiView!;
    this.drawStep(1, gem);
    if (row.canUp) this.drawStep(2, gem.as({ gemitemid: row.upId }));
    // NaN takes the centring off, so that the x set next can place the box.
    box1.centerX = row.canUp ? Number.NaN : 0;
    if (row.canUp) box1.x = 48;
    box2.visible = boxItem.visible = imgTo.visible = !!row.canUp;
    tiplab.visible = btnUp.disabled = !row.canUp;
    this.SetCostStyle(row);
    if (row.canUp) this.drawMaterial(gem, row);
  }

  /**
   * The view names its parts by column, 1 for the gem as it is and 2 for the upgraded one.
   */
  private drawStep(column: 1 | 2, gem: EntityGem) {
    const lay = this.uiView!;
    lay[`box${column}`].dataSource = { gem };
    lay[`labLev${column}`].text = StrUtils.ToLev(gem.tpl.lev);
    const lines = gemAttrs({ gems: [gem] }).map(
      ({ type, value }) =>
        `${AttrKind.GetAttrName(type)}+${AttrKind.GetAttrShowStr(type, Math.round(value))}`,
    );
    lay[`attr${column}`].text = lines.join('\n');
  }

  /**
   * A gem in the bag would otherwise be found as its own material. The result of the selection
   * isn't needed here, since missing gems are already marked red in the groups.
   */
  private drawMaterial(gem: EntityGem, row: GemRow) {
    const { listBag } = this.uiView!;
    const fitting = GlobalRef.s_GemMgr
      .GetGemBag()
      .filter((one) => one.gemonlyid !== gem.gemonlyid && canFeed(one, row));
    const groups: GemGroup[] = [];
    this.getSelectItemsByScore(groups, fitting, row.needCount, row.type);
    listBag.width = Math.min(groups.length, MOST) * STEP - GAP;
    listBag.array = groups;
  }

  /** Selects the material. Missing gems are appended as gems of level 1. */
  getSelectItemsByScore(
    groups: GemGroup[],
    gems: EntityGem[],
    needed: number,
    type: number,
  ): boolean {
    if (pickGems(groups, gems, needed)) return true;
    // pickGems has left in the groups what it could find, and its worth is measured in the same
    // unit as the need.
    const worth = groups.reduce((sum, { lev, count }) => sum + worthOf(lev) * count, 0);
    const first = CmnTable.GetLBList('gemattr_cp').find(
      (one) => one.type === type && one.lev === 1,
    );
    if (!first) return false;
    let last = groups.at(-1);
    // The shortfall joins the group of level 1 if the list ends with one; otherwise a new group is
    // appended for it.
    if (last?.lev !== 1) {
      last = { count: 0, isRed: true, lev: 1, info: first, icon: first.icon };
      groups.push(last);
    }
    last.isRed = true;
    // If the picked gems are worth 4 of a needed 6, the count grows by 2.
    last.count += needed - worth;
    return false;
  }

  /**
   * Shows the first cost of upSrcCost; at the highest level showPrice gets no arguments.
   */
  private SetCostStyle({ upSrcCost, canUp }: GemRow) {
    const { boxCost } = this.uiView!;
    const [cost] = canUp ? costOf(upSrcCost) : [];
    boxCost.showPrice(...(cost ?? []));
  }

  /**
   * Only a lack of SPIRIT_SHARD stops the request here; with any other shortage it is still sent.
   * A gem on a hero is addressed by wearer and piece, any other by its own id. The popup closes in
   * each case, even after the message.
   */
  private QueryTuPo() {
    const gem = this.m_Data!;
    const [cost] = costOf(gemRowOf(gem.dwBaseId)!.upItemCost);
    const lacks = cost && GlobalData.data.GetBag.GetItemCnt(cost[0]) < cost[1];
    if (lacks && cost[0] === SPIRIT_SHARD) {
      TipMsg.message(CmnTable.GetItemLB(SPIRIT_SHARD)!.name + LT(SHORT));
    } else {
      const { cardonlyid = 0, itemOnlyId = 0 } = GlobalRef.s_GemMgr.GetAttachGem(gem);
      const { gemonlyid } = gem;
      if (cardonlyid) this.send2svr('3.91', { cardonlyId: cardonlyid, itemOnlyId });
      else this.send2svr('3.91', { gemonlyid, itemOnlyId });
    }
    this.TurnOff();
  }
}
