/** Attributes as text: "攻击 120". */

import { type Attr, AttrKind } from '#enmu/AttrKind';

/**
 * Gives one text per attribute, in the order of the input: the name, a space and the value. The
 * type also decides how the value is written. An empty list gives an empty array.
 */
export function attrWords(attrs: readonly Attr[]): string[] {
  return attrs.map(
    ({ type, value }) => `${AttrKind.GetAttrName(type)} ${AttrKind.GetAttrShowStr(type, value)}`,
  );
}

/** Rows with current and next values. */
export function risingAttrs(now: readonly Attr[], then: readonly Attr[]) {
  return now.map(({ type, value }) => {
    const risen = then.find((attr) => attr.type === type)?.value ?? value;
    return {
      name: AttrKind.GetAttrName(type),
      now: AttrKind.GetAttrShowStr(type, value),
      next: risen > value ? AttrKind.GetAttrShowStr(type, risen) : '',
      arrow: { visible: risen > value },
    };
  });
}
