/**
 * The base of rows that show an attribute: its name in the child "labName", its value in "labAttr". The kinds of rows
 * differ in what they are given and in where they put the value.
 */

import { Box, type Label } from '#engine';
import { AttrKind } from '#enmu/AttrKind';

/** An attribute, under the names that lists and pairs have for it. */
export interface ShownAttr {
  type?: number;
  value?: number;
  first?: number;
  second?: number;
  /** Only the value is shown. */
  noName?: boolean;
}

/** A value that is this much lower than the name stands below it. */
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

  /** Writes into a label, if the scene has it. */
  protected write(name: string, text: string): Label | undefined {
    const label = this.lab(name);
    if (label) label.text = text;
    return label;
  }

  /** Whether the value stands beside the name, not below it. */
  protected get isOneLine(): boolean {
    return this.lab('labAttr')!.y - this.lab('labName')!.y < LINE;
  }

  /** Moves the value behind the name, if it stands beside it. */
  protected joinValue() {
    if (this.isOneLine) this.lab('labAttr')!.x = endOf(this.lab('labName')!) + SPACE;
  }
}

/** Where the text of a label ends. */
export function endOf(label: Label): number {
  return label.x + label.textWidth;
}

/** "攻击:", or with `twoWord` only the first two characters. */
export function titleOf(type: number, twoWord?: boolean): string {
  const name = AttrKind.GetAttrName(type);
  return `${twoWord ? [...name].slice(0, 2).join('') : name}:`;
}
