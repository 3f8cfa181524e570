/** Attributes of fighters, as lists by type in which rates are shares of 1. */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { CmnTable } from '#logic/tables/CmnTable';

/** By type; attributes that a fighter doesn't have are 0. */
export type Attrs = number[];

const COUNT = 64;
/** Unit of rates in tables and messages: ten-thousandths. */
const UNIT = 10000;

/** Converts a list of attributes from tables or messages. */
export function attrsOf(list: readonly Attr[]): Attrs {
  const attrs: Attrs = Array(COUNT).fill(0);
  for (const { type, value } of list) {
    if (type < COUNT) attrs[type]! += AttrKind.PrecentShow(type) ? value / UNIT : value;
  }
  return attrs;
}

/**
 * Names in the texts of skills that differ from those in the table. A negative type means that a
 * gain reduces the attribute.
 */
const otherNames: Record<string, number> = {
  伤害: AttrKind.ATAT_DamageAdd,
  受到的伤害: -AttrKind.ATAT_DamageDec,
  受到的物理伤害: -AttrKind.ATAT_PhyDamDec,
  受到的法术伤害: -AttrKind.ATAT_FaDamDec,
  治疗: AttrKind.ATAT_AddHeal,
  治疗效果: AttrKind.ATAT_AddHeal,
  受到的治疗: -AttrKind.ATAT_DecHeal,
};

/** Returns the type of an attribute by its name, and -1 as the sign if a gain reduces it. */
export function attrNamed(name: string): [number: number, sign: number] | undefined {
  const number =
    otherNames[name] ??
    CmnTable.GetLBList('shuxingleixing_cp').find((row) => row.name === name)?.enum;
  return number ? [Math.abs(number), Math.sign(number)] : undefined;
}
