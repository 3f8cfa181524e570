/** The bonus of a level: a description and attributes, grey until the level is reached. */

import { Box, type HTMLDivElement, handler, type Label, type List } from '#engine';
import { type Attr, AttrKind } from '#enmu/AttrKind';
import { CommonColor } from '#utils/CommonColor';
import { StrUtils } from '#utils/StrUtils';
import { outlined } from './HTMLBox';

interface Gain {
  tpl: { desc: string; lev: number; attr2: string };
  /** Current level. */
  count: number;
}

/** Gap between the description and the attributes, and between two attributes, in px. */
const GAP = 10;
const SPACE = 30;

export class RTDisColBox extends Box {
  private isReached = false;

  protected override showData(data: Gain | null) {
    if (!data) return;
    const { tpl, count } = data;
    this.isReached = count >= tpl.lev;
    const desc = outlined(this.getChildByName<HTMLDivElement>('desc')!);
    const html = StrUtils.FmtHtm(tpl.desc);
    desc.innerHTML = this.isReached ? html : html.replace(/#\w{6}/g, CommonColor.CC_Anhui);

    const attrs = this.getChildByName<List>('attrs')!;
    attrs.x = desc.x + desc.textWidth + GAP;
    attrs.spaceX = SPACE;
    attrs.renderHandler = handler(this, this.renderAttr, [attrs]);
    attrs.array = AttrKind.GetStrToPair(tpl.attr2);
  }

  private renderAttr(list: List, cell: Box, index: number) {
    const { type, value } = list.array[index] as Attr;
    const name = cell.getChildByName<Label>('labName')!;
    const attr = cell.getChildByName<Label>('labAttr')!;
    name.text = AttrKind.GetAttrName(type);
    attr.text = AttrKind.GetAttrShowStr(type, value);
    name.color = attr.color = this.isReached ? CommonColor.CC_YB : CommonColor.CC_Anhui;
    // Each cell is as wide as its texts and follows the previous one.
    cell.width = attr.x + attr.textWidth;
    const before = list.getCell(index - 1);
    cell.x = before ? before.x + before.width + SPACE : 0;
  }
}
