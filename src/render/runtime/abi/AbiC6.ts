/** An attribute that may be limited to one job; highlighted if it applies. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { CardJobDefine } from '#enmu/card';
import { resPath } from '#logic/loader/resTypes';
import { AbiRow, titleOf } from './AbiRow';

interface JobAttr extends Partial<Attr> {
  property: number;
  value: number;
  /** The attribute applies to the current hero. */
  isshow?: boolean;
  /** Suffix of the value. */
  markAttr?: { text?: string; color?: string };
}

export class AbiC6 extends AbiRow {
  protected override showData(attr: JobAttr | null) {
    if (!attr) return;
    // `type` falls back to `property` and matters only for a marked value.
    const { property, value, twoWord, job, isshow, markAttr, type = property } = attr;
    const isMarked = !!markAttr?.text && !!markAttr.color;
    const color = isshow ? '#d0620b' : '#494949';
    // Compared with undefined because a job numbered 0 would also be a job. The tag holds the
    // first character of its name.
    const tag = job === undefined ? '' : `[${CardJobDefine.nameOf(job)[0]}]`;
    // Adding the suffix turns the number into a string: 12 with "%" is formatted as "12%".
    const text = isMarked
      ? AttrKind.GetAttrShowStr(type, value + markAttr.text!)
      : AttrKind.GetAttrShowStr(property, value);
    this.fillChildren({
      labName: { text: titleOf(property, twoWord), color },
      labAttr: { text, color },
      labType: { text: tag, color },
      markAttr: { text: '', visible: isMarked },
      tipimg: resPath('uiBaseImg', isshow ? 'img_shuxingtiao2.png' : 'img_shuxingtiao1.png'),
    });
    // Has to follow `fillChildren`, since the value's position depends on the width of the new
    // title.
    this.joinValue();
  }
}
