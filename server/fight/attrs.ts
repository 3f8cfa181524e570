/** The attributes of fighters: lists by number, in which rates are shares of 1. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { CmnTable } from '#logic/tables/CmnTable';

/** By number; what a fighter hasn't got is 0. */
export type Attrs = number[];

const COUNT = 64;
/** Tables and heroes have rates in ten-thousandths. */
const UNIT = 10000;

/** Rates are worked into what they raise. */
export function attrsOf(list: readonly Attr[]): Attrs {
  const attrs: Attrs = Array(COUNT).fill(0);
  for (const { type, value } of list) {
    if (type < COUNT) attrs[type]! += AttrKind.PrecentShow(type) ? value / UNIT : value;
  }
  return attrs;
}

/** How skills call some of them; a number below 0 means that less of it is more. */
const otherNames: Record<string, number> = {
  伤害: AttrKind.ATAT_DamageAdd,
  受到的伤害: -AttrKind.ATAT_DamageDec,
  受到的物理伤害: -AttrKind.ATAT_PhyDamDec,
  受到的法术伤害: -AttrKind.ATAT_FaDamDec,
  治疗: AttrKind.ATAT_AddHeal,
  治疗效果: AttrKind.ATAT_AddHeal,
  受到的治疗: -AttrKind.ATAT_DecHeal,
};

/** The number of an attribute by its name, and whether a rise is one. */
export function attrNamed(name: string): [number: number, sign: number] | undefined {
  const number =
    otherNames[name] ??
    CmnTable.GetLBList('shuxingleixing_cp').find((row) => row.name === name)?.enum;
  return number ? [Math.abs(number), Math.sign(number)] : undefined;
}
