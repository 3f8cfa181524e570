/** Name, picture and attributes of cubes, for all windows and cells. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import type { CubeEntry } from '#logic/entity/cubeBag';
import type { pbSingleCube } from '#netData';
import { nameLook } from '../../tips/itemName';

/** The cube's name in the colour of its quality, optionally with its level. */
export function nameOf({ orderinfo, info }: CubeEntry, withLevel = false) {
  const { title = '', name = '', pinzhi = 0 } = orderinfo ?? {};
  const level = withLevel && info.lev ? ` +${info.lev}` : '';
  return { text: `${title}·${name}${level}`, ...nameLook(pinzhi) };
}

export const largeOf = ({ info, orderinfo }: CubeEntry): string =>
  `ui/cubes/${info.cubeidx}_${orderinfo?.order ?? 1}.png`;

export const levelText = ({ lev }: Partial<pbSingleCube>): string => (lev ? `+${lev}` : '');

export function attrsOf({ orderinfo, qhinfo }: Pick<CubeEntry, 'orderinfo' | 'qhinfo'>): Attr[] {
  return AttrKind.AddAttrsByArray([], [...(qhinfo?.attr ?? []), ...(orderinfo?.attr ?? [])]);
}

/** Rows that compare present and future attributes. Without a next level, both are the same. */
export function risingRows(now: readonly Attr[], next: readonly Attr[] | undefined) {
  const all = AttrKind.AddAttrsByArray(
    now.map(({ type, value }) => ({ type, value })),
    (next ?? []).map(({ type }) => ({ type, value: 0 })),
  );
  return all.map(({ type, value }, i) => {
    const nextValue = next ? (next.find((attr) => attr.type === type)?.value ?? 0) : value;
    return {
      imgdi: { visible: i % 2 === 0 },
      icon: AttrKind.GetAttrLabelIcon(type),
      labName: `${AttrKind.GetAttrName(type)}：`,
      labAttr: AttrKind.GetAttrShowStr(type, value),
      jiaqiangLab: AttrKind.GetAttrShowStr(type, nextValue),
    };
  });
}
