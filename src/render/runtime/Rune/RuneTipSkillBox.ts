/** A skill in a tip. Long descriptions are folded to two lines and unfold by an arrow. */

import { Box, cutMarkup, type HTMLDivElement, type Node } from '#engine';
import { QualityDefine } from '#enmu/item/QualityDefine';
import type { EntitySkill } from '#logic/entity/EntitySkill';
import { resPath } from '#logic/loader/resTypes';
import { cStr } from '#utils/RichTextUtils';
import { StrUtils } from '#utils/StrUtils';
import type { TipsCmn } from '../../tips/TipsCmn';
import { endOfTwoLines } from '../brief';

const LINE_H = 22;
/** Space for the ellipsis and the arrow at the end of the last line, in px. */
const END = 96;
const LOWEST = 84;
const ARROW = 14;
const SIZE = 23;

export class RuneTipSkillBox extends Box {
  /** Popup that is laid out again when the height changes. */
  bindTip: TipsCmn<any, any> | undefined;
  private isFolded = true;

  created() {
    this.getChildByName('btnFold')!.on('click', this, this.toggle);
  }

  /** Whether the description is folded, despite the name. */
  get expended(): boolean {
    return this.isFolded;
  }
  set expended(isFolded: boolean) {
    this.isFolded = isFolded;
    this.layOut();
    this.bindTip?.Resize();
  }
  get realH(): number {
    return this.height;
  }

  protected override showData(skill: EntitySkill | null) {
    const row = skill?.baseInfo;
    this.visible = !!row;
    if (!row) return;
    this.fillChildren({
      icon: resPath('icon', row.resID),
      name: { text: row.name, color: QualityDefine.GetColorBigIn(row.quality) },
    });
    this.isFolded = true;
    this.layOut();
  }

  private toggle() {
    this.expended = !this.isFolded;
  }

  private layOut() {
    const row = (this.dataSource as EntitySkill | null)?.baseInfo;
    if (!row) return;
    const html = this.getChildByName<HTMLDivElement>('htmlDesc')!;
    const arrow = this.getChildByName<Node>('btnFold')!;
    const full = StrUtils.FmtHtm(row.effDesc, '#5c3b38', SIZE);
    html.innerHTML = full;
    const cut = endOfTwoLines(html, END);
    arrow.visible = cut > 0;
    if (cut && this.isFolded) {
      html.innerHTML = cutMarkup(full, cut) + cStr('...&nbsp;&nbsp;', '#c5c5c5', LINE_H);
    }
    arrow.rotation = this.isFolded ? 0 : 180;
    this.height = Math.max(html.y + html.height, LOWEST);
    arrow.y = html.y + html.height - ARROW;
  }
}
