/** Recasts attributes and skill of a plain amulet together. */

import { GlobalRef } from '#logic/cmn/GlobalRef';
import { Recast } from '#logic/entity/amulets';
import { type Views, view } from '#views';
import { RecastWindow } from './RecastWindow';

/**
 * Supplies `RecastWindow` with both attributes and skills on each side, so one roll renews them
 * together and one save accepts them together. The waiting result comes from the `tmp` fields of
 * the amulet's data.
 */
export class MgrBookChongZhu extends RecastWindow<Views['fuwen2']> {
  constructor() {
    super(view('fuwen2'));
  }

  protected get sides() {
    const { attrs, skills, tmpattrs, tmpskills } = this.book.data;
    return [
      { attrs, skills },
      { attrs: tmpattrs, skills: tmpskills },
    ] as const;
  }
  protected get costs() {
    return [this.row.itemCost, this.row.srcCost] as const;
  }

  /** Shows the progress towards a guaranteed better skill. */
  protected override draw() {
    super.draw();
    const { superCnt, quality } = this.row;
    const { boxSuper, proVal, labPro, labTip } = this.uiView!;
    const count = GlobalRef.s_BookMgr.GetCntByQua(quality);
    boxSuper.visible = superCnt > 0;
    // With 6 recasts of 10, the bar stands at 0.6, the label reads 6/10 and the tip names the
    // remaining 4.
    proVal.value = count / superCnt;
    labPro.text = `${count}/${superCnt}`;
    labTip.text = `再重铸${superCnt - count}次，必得更好的技能`;
  }

  protected rollQuery() {
    return { optype: Recast.all };
  }
  protected keep() {
    this.ask({ optype: Recast.keepAll });
  }
}
