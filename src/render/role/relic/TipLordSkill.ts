/** Details of a lord's skill. The player can learn it here, or select it to be cast first. */

import { GlobalData } from '#logic/data/GlobalData';
import type { EntityLeadrole } from '#logic/entity/EntityLeadrole';
import type { LordSkill } from '#logic/entity/lords';
import { resPath } from '#logic/loader/resTypes';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import { CommonColor } from '#utils/CommonColor';
import { cStr } from '#utils/RichTextUtils';
import { StrUtils } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { TipsCmn } from '../../tips/TipsCmn';
import { knows, priceOf } from './lordWork';

/**
 * Fills the tip from a skill's table row and from the lord's state, then shows the buttons for
 * learning or for selecting. Both requests go out as '3.52' with the same skill and differ only in
 * `opttype`. `drawCost` adds the price and the skill that must come first.
 */
const LEARN = 1;
const SELECT = 3;
/** Text colours on a light background. */
const ENOUGH = '#5c3b38';
const SHORT = '#c45050';

export interface ShownSkill {
  tpl: Row<'jineng_cp'>;
  data: { ins: EntityLeadrole; data: LordSkill; isact: boolean };
  /** Hides the buttons for learned skills. */
  hidebtn: boolean;
}

/**
 * `find` gives the rows of a skill by level; an unknown id or level gives undefined, so callers
 * must handle that.
 */
export const skillRow = (id: number, level: number) => GetLB('jineng_cp').find(id)?.[level];

export class TipLordSkill extends TipsCmn<Views['kejitips'], ShownSkill> {
  constructor() {
    super(view('kejitips'));
  }

  override Draw() {
    const lay = this.uiView!;
    const { tpl, data, hidebtn } = this.m_Data!;
    const { ins, isact } = data;
    lay.imgIcon.skin = resPath('icon', tpl.resID);
    lay.labName.text = tpl.name;
    lay.labPassive.text = tpl.typeName;
    lay.htmlDesc.innerHTML = StrUtils.FmtHtm(tpl.effDesc, CommonColor.CC_Brown_L1, 26);
    // Needs the text to be set first, because the height of the box follows from it.
    lay.boxDesc.height = lay.htmlDesc.y + lay.htmlDesc.height + 10;
    // Exactly one of the two buttons below is switched on: `btnEquiped` for the skill already
    // selected, `btnChange` for others.
    const isFirst = ins.SelSkill === tpl.id;
    lay.boxBtn1.visible = !isact;
    lay.boxBtn.visible = isact && !hidebtn;
    lay.btnChange.visible = !isFirst;
    lay.btnEquiped.visible = isFirst;
    this.drawCost();
  }

  private drawCost() {
    const { boxCost, Labterm, Labtip, icon, htmlcost } = this.uiView!;
    const { ins, data: node, isact } = this.m_Data!.data;
    const price = priceOf(node.cost);
    // Learned skills and base skills show no price.
    boxCost.visible = !isact && !node.baseskill;
    Labterm.visible = Labtip.visible = !!node.beforeskill;
    Labtip.text = skillRow(node.beforeskill, node.beforeskilllev)?.name ?? '';
    Labtip.color = knows(ins, node.beforeskill, node.beforeskilllev) ? ENOUGH : SHORT;
    // Comes after the labels, so the required skill is shown even when there is no price.
    if (!price) return;
    const have = GlobalData.data.GetBag.GetItemCnt(price.id);
    icon.itemID = price.id;
    // With 3 owned of 5 needed it reads `3/5` in the `SHORT` colour; from 5 on it has the `ENOUGH`
    // colour.
    htmlcost.innerHTML = cStr(`${have}/${price.count}`, have < price.count ? SHORT : ENOUGH, 25);
  }

  protected override taps(): Taps<'kejitips'> {
    // The ids are read when `taps` runs, so `m_Data` must be set by then. A skill's `type` is sent
    // as the lord's index.
    const { type: lordindex, skillid: param1, skilllev: param2 } = this.m_Data!.data.data;
    const ask = (opttype: number) => this.send2svr('3.52', { opttype, lordindex, param1, param2 });
    return {
      btnAct1: () => ask(LEARN),
      btnChange: () => ask(SELECT),
    };
  }
}
