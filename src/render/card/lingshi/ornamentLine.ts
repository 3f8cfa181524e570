/** Data for the scenes' `OrnamentLine`, which shows an attribute of an ornament. */

import { AttrKind } from '#enmu/AttrKind';
import { Kind, topOf } from '#logic/entity/ornaments';
import type { stBaseAttrInfo } from '#netData';
import { LT } from '#utils/StrUtils';

const UNKNOWN = 200399;
const TOP = 102043;

/** Attribute types by value, the least valuable first. */
const worths = [
  [32, 65, 67],
  [17, 18, 21, 23, 24, 25, 27],
  [1, 2, 3, 5, 6, 58, 59],
  [16, 20, 26, 30, 31],
];

const RISES = { skin: 'ui/baseImg/img_jt15.png', color: '#4f7a14' };
const FALLS = { skin: 'ui/baseImg/img_jt16.png', color: '#b93434' };

/**
 * The gem picture for an attribute's value. Base attributes have a red gem, and some types none.
 */
export function worthOf(type: number, kind = Kind.further): string {
  if (kind === Kind.base) return 'ui/baseImg/stone.png';
  const worth = worths.findIndex((types) => types.includes(type)) + 1;
  return worth ? `ui/lingshi/worth${worth}.png` : '';
}

/** A placeholder for an attribute that the ornament doesn't have yet. */
const unknownLine = () => ({
  worth: '',
  name: { text: `${LT(UNKNOWN)} ?`, color: '#8a6a50' },
  value: '',
  way: '',
  gain: '',
  top: '',
  full: { visible: false },
});

/** An attribute with its value, its maximum for this many stars, and its change. */
export function ornamentLine(
  { attrtype: type, attrvalue: value }: stBaseAttrInfo,
  stars: number,
  kind = Kind.further,
  gain = 0,
): Record<keyof ReturnType<typeof unknownLine>, unknown> {
  const top = topOf(stars, kind, type);
  const isFull = value >= top;
  const look = gain > 0 ? RISES : FALLS;
  return {
    worth: worthOf(type, kind),
    name: { text: AttrKind.GetAttrName(type), color: '#5c3b38' },
    value: AttrKind.GetAttrShowStr(type, value),
    way: gain ? look.skin : '',
    gain: { text: gain ? AttrKind.GetAttrShowStr(type, Math.abs(gain)) : '', color: look.color },
    top: isFull ? '' : `${LT(TOP)} ${AttrKind.GetAttrShowStr(type, top)}]`,
    full: { visible: isFull },
  };
}

/** Returns four lines for the extra attributes, with placeholders for missing ones. */
export function fourLines<Line>(
  attrs: readonly stBaseAttrInfo[],
  make: (attr: stBaseAttrInfo, at: number) => Line,
) {
  return [0, 1, 2, 3].map((at) => (attrs[at]?.attrtype ? make(attrs[at], at) : unknownLine()));
}
