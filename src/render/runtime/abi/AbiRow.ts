/**
 * Base of attribute rows, with the name in the child "labName" and the value in "labAttr".
 * Subclasses differ in their data and in the position of the value.
 */

import { Box, type Label } from '#engine';
import { AttrKind } from '#enmu/AttrKind';

/**
 * An attribute, with the field names of lists (`type`, `value`) or of pairs (`first`, `second`).
 */
export interface ShownAttr {
  type?: number;
  value?: number;
  first?: number;
  second?: number;
  /** Shows only the value. */
  noName?: boolean;
}

/**
 * Minimum vertical distance from the name at which the value counts as being on its own line, in
 * px.
 */
const LINE = 10;
const SPACE = 10;

export class AbiRow extends Box {
  protected override showData(attr: ShownAttr | null) {
    if (!attr) return;
    const type = attr.type ?? attr.first!;
    this.write('labName', attr.noName ? '' : AttrKind.GetAttrName(type));
    this.write('labAttr', AttrKind.GetAttrShowStr(type, attr.value ?? attr.second!));
  }

  protected lab(name: string): Label | undefined {
    return this.getChildByName<Label>(name);
  }

  /** Sets the text of a label if the scene has it. */
  protected write(name: string, text: string): Label | undefined {
    const label = this.lab(name);
    if (label) label.text = text;
    return label;
  }

  /** Whether the value is beside the name, not below. */
  protected get isOneLine(): boolean {
    return this.lab('labAttr')!.y - this.lab('labName')!.y < LINE;
  }

  /** Places the value after the name if both are on one line. */
  protected joinValue() {
    if (this.isOneLine) this.lab('labAttr')!.x = endOf(this.lab('labName')!) + SPACE;
  }
}

/** Right edge of a label's text. */
export function endOf(label: Label): number {
  return label.x + label.textWidth;
}

/** "攻击:", or with `twoWord` only the first two characters. */
export function titleOf(type: number, twoWord?: boolean): string {
  const name = AttrKind.GetAttrName(type);
  return `${twoWord ? [...name].slice(0, 2).join('') : name}:`;
}
