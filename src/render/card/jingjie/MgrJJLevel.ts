/** Raises the player's realm by a level. */

import { AttrKind } from '#enmu/AttrKind';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GetLB } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { MgrCmn } from '../../MgrCmn';

/**
 * Holds no state of its own: each drawing reads the level from GlobalRef.m_jingJie and the values
 * from the table jingjielv_cp.
 */
export class MgrJJLevel extends MgrCmn<Views['jingjieLevel']> {
  override leavesOthers = true;

  constructor() {
    super(view('jingjieLevel'));
  }

  openLay() {
    this.TurnOn();
  }
  /**
   * A new level arrives with cardrefresh, and a changed bag can affect the price shown, so both
   * lead to a new drawing.
   */
  protected override takes(): Takes {
    return { cardrefresh: this.refresh, itemCmdUpdateBagItem: this.refresh };
  }
  protected override taps(): Taps<'jingjieLevel'> {
    return { btnUp: this.raise };
  }
  override BeforeTurnOn() {
    this.draw();
  }
  /**
   * Only sends the request. The labels change when the server's data arrive and MgrJingJie passes
   * on cardrefresh.
   */
  private raise() {
    GlobalRef.m_jingJie.jjLvUp();
  }
  /**
   * The notices can arrive while the window is closed, and draw() relies on uiView.
   */
  private refresh() {
    if (this.isOpen) this.draw();
  }

  /**
   * Compares the row of the present level with that of the next. At the highest level there is no
   * next row, so the button, arrow and price give way to tipMax.
   */
  private draw() {
    const lay = this.uiView!;
    const realm = GlobalRef.m_jingJie;
    const rows = GetLB('jingjielv_cp');
    const now = rows.find(realm.level);
    const next = rows.find(realm.level + 1);
    lay.lvLabel.text = StrUtils.ToLev(realm.level);
    lay.toLv.text = StrUtils.ToLev(realm.level + 1);
    lay.toLv.visible = lay.lvToImg.visible = lay.btnUp.visible = !!next;
    lay.tipMax.visible = !next;
    // Attributes of the two rows are paired by position, so both rows must list them in the same
    // order. A level without a row gives an empty list.
    lay.listSx.array = (now?.attrP ?? []).map(({ attrtype: kind, attrvalue }, i) => {
      const later = next?.attrP[i];
      return {
        itemDi: { visible: i % 2 === 0 },
        sxIcon: AttrKind.GetAttrLabelIcon(kind),
        attrName: `${AttrKind.GetAttrName(kind)}：`,
        attrV: `${attrvalue}`,
        arrow: { visible: !!later },
        nextV: `${later?.attrvalue ?? ''}`,
      };
    });
    // Of several costs, the last one is shown.
    const price = realm.getNextJJXH()?.at(-1);
    lay.boxCost.showPrice(next && price?.first, price?.second, '#151515');
  }
}
