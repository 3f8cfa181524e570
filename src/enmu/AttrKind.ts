/**
 * Attributes: their kinds, and arithmetic for lists of them. A list has one entry per kind; rates
 * are in ten-thousandths, so 1500 is 15%.
 */

import { resPath } from '#logic/loader/resTypes';
import { GetLB } from '#logic/tables/CmnTable';
import { LT } from '#utils/StrUtils';

const UNIT = 10000;

export interface Attr {
  type: number;
  value: number;
  /** Set if it only applies to one job. */
  job?: number;

  // Display options for lists.
  noName?: boolean;
  layout?: boolean;
  showBaseName?: boolean;
  twoWord?: boolean;
  deli?: string;
  order?: number;
  nor?: number;
  QHval?: number;
}

/** An attribute in the format of messages, with display options. */
interface ServerAttr extends Omit<Attr, 'type' | 'value'> {
  attrtype: number;
  attrvalue: number;
}

export class AttrKind {
  static readonly ATAT_HP = 1;
  static readonly ATAT_Attack = 2;
  static readonly ATAT_Def = 3;
  static readonly ATAT_Speed = 4;

  // Rates that raise the four above: growth rates, followed by all others.
  static readonly ATAT_HpGrow = 5;
  static readonly ATAT_AttGrow = 6;
  static readonly ATAT_DefGrow = 7;
  static readonly ATAT_SpdGrow = 8;
  static readonly ATAT_HpPer = 9;
  static readonly ATAT_AttPer = 10;
  static readonly ATAT_DefPer = 11;
  static readonly ATAT_SpdPer = 12;

  static readonly ATAT_XiXue = 13;
  static readonly ATAT_WLXiXue = 14;
  static readonly ATAT_FSXiXue = 15;
  static readonly ATAT_ChuanTou = 16;
  static readonly ATAT_DefChuanTou = 17;
  static readonly ATAT_MinZhong = 18;
  static readonly ATAT_ShanBi = 19;
  static readonly ATAT_BigHit = 20;
  static readonly ATAT_DefBitHit = 21;
  static readonly ATAT_BigHitAdd = 22;
  static readonly ATAT_BigHitDec = 23;
  static readonly ATAT_Control = 24;
  static readonly ATAT_DefControl = 25;
  static readonly ATAT_BlockRate = 26;
  static readonly ATAT_BlockThrough = 27;
  static readonly ATAT_DefBlock = 28;
  static readonly ATAT_BlockReduce = 29;
  static readonly ATAT_DamageAdd = 30;
  static readonly ATAT_DamageDec = 31;
  static readonly ATAT_AddHeal = 32;
  static readonly ATAT_DecHeal = 33;
  static readonly ATAT_PhyDamAdd = 34;
  static readonly ATAT_PhyDamDec = 35;
  static readonly ATAT_FaDamAdd = 36;
  static readonly ATAT_FaDamDec = 37;
  static readonly ATAT_JZDamAdd = 38;
  static readonly ATAT_ToMagicDamUp = 39;
  static readonly ATAT_ToTankDamUp = 40;
  static readonly ATAT_ToSubDamUp = 41;
  static readonly ATAT_DamDecFromWar = 42;
  static readonly ATAT_DamDecFromFa = 43;
  static readonly ATAT_DamDecFromTank = 44;
  static readonly ATAT_DamDecFromSub = 45;
  static readonly ATAT_AddPvpDam = 46;
  static readonly ATAT_DecPvpDam = 47;
  static readonly ATAT_AddPveDam = 48;
  static readonly ATAT_DecPveDam = 49;

  /** Speed per level, in ten-thousandths. */
  static readonly ATAT_LevSpdRate = 54;
  static readonly ATAT_FINAL_DEC_DMG = 55;

  static readonly ATAT_XS_Att = 56;
  static readonly ATAT_XS_Def = 57;
  static readonly ATAT_XS_Inten = 58;
  static readonly ATAT_XS_Dikang = 59;
  static readonly ATAT_XS_AttRate = 60;
  static readonly ATAT_XS_DefRate = 61;
  static readonly ATAT_XS_AttGrow = 62;
  static readonly ATAT_XS_DefGrow = 63;
  static readonly ATAT_Max = 69;

  // Rates that raise only bonuses of growth systems, not the hero's base attributes.
  static readonly ATAT_INSIDE_HP_PERCENT = 70;
  static readonly ATAT_INSIDE_ATT_PERCENT = 71;
  static readonly ATAT_INSIDE_DEF_PERCENT = 72;
  static readonly ATAT_INSIDE_SPEED_PERCENT = 73;

  /** Hidden attribute that only adds combat power. */
  static readonly ATAT_ExtScore = 999;
  static readonly ATAT_SKILL = 9999;

  /** The base attributes, which lists begin with. */
  static readonly s_BaseAttrKinds = [1, 2, 3, 4] as const;
  /** Attributes that grow with the level once a hero has star tasks. */
  static readonly s_xianshuKinds: readonly number[] = [56, 57];
  /** The attribute raised by each inner rate. */
  static readonly atatPercMap: Readonly<Record<number, number>> = { 70: 1, 71: 2, 72: 3, 73: 4 };

  // Names and texts

  static GetAttrName(kind: number): string {
    const unnamed = kind === AttrKind.ATAT_ExtScore ? 100420 : 100421;
    return rowOf(kind)?.name ?? LT(unnamed);
  }

  /** Formats a value for display: "12.5%" for rates. Any text after the number is kept. */
  static GetAttrShowStr(kind: number, value: number | string): string {
    if (!AttrKind.PrecentShow(kind)) return String(value);
    return String(value).replace(/^-?[\d.]+/, (rate) => percent(Number(rate)));
  }

  /** Whether the attribute is a rate. */
  static PrecentShow(kind: number): boolean {
    return rowOf(kind)?.precent === 1;
  }

  static GetAttrLabelIcon(kind: number): string {
    return resPath('uiAtlasClip', 'hero', `img_attr_${kind}.png`);
  }

  /** Returns icon, name and value of each attribute, for lists. */
  static rowsOf(list: readonly Attr[]) {
    return list.map(({ type, value }) => ({
      icon: AttrKind.GetAttrLabelIcon(type),
      name: AttrKind.GetAttrName(type),
      value: `+${AttrKind.GetAttrShowStr(type, value)}`,
    }));
  }
  /** Formats a list as "攻击+12, 生命+100". */
  static getAttrsStr(list: readonly Attr[], separator = ', '): string {
    const texts = list.map(({ type, value }) => AttrKind.GetAttrShowStr(type, value));
    return list.map(({ type }, i) => `${AttrKind.GetAttrName(type)}+${texts[i]}`).join(separator);
  }
  /** Like `getAttrsStr`, but with unformatted values. */
  static getAttrsStrDirect(list: readonly Attr[], separator = ', '): string {
    return list.map(({ type, value }) => `${AttrKind.GetAttrName(type)}+${value}`).join(separator);
  }

  // Reading table cells

  /** Parses "1_100|2_30" and adds the given display options to each entry. */
  static GetStrToPair(text: string, outer = '|', inner = '_', options?: Partial<Attr>): Attr[] {
    const list = partsOf(text, outer, inner).map(([type, value]) => ({
      type,
      value,
    }));
    return options ? list.map((entry) => ({ ...options, ...entry })) : list;
  }
  static GetAttrStrToArray(text: string, outer = '|', inner = '_'): Attr[] {
    return AttrKind.GetStrToPair(text, outer, inner);
  }
  /** Parses attributes for single jobs: "1_2_30" is 30 attack for warriors. */
  static GetAttrStrToArray1(text: string): Attr[] {
    const parts = partsOf(text).filter((part) => part.length > 2);
    return parts.map(([job, type, value]) => ({ job, type, value }));
  }
  /** Returns a map from the first to the second number of each pair, or vice versa. */
  static GetAttrStrToObj(
    text: string,
    outer = '|',
    inner = '_',
    bySecond = false,
  ): Record<number, number> {
    const pairs = partsOf(text, outer, inner);
    return Object.fromEntries(pairs.map(([a, b]) => (bySecond ? [b, a] : [a, b])));
  }

  // Adding and scaling

  /** Indexes entries by kind; of duplicates, the last one wins. */
  static AttrArrayToDic<T extends Attr>(list: readonly T[]): Record<number, T> {
    return Object.fromEntries(list.map((entry) => [entry.type, entry]));
  }

  /** Adds a list to `target` and returns `target`; `source` isn't changed. */
  static AddAttrsByArray(target: Attr[], source: readonly Attr[]): Attr[] {
    // A linear search is faster than building a map, as lists are short.
    for (const entry of source) {
      const same = target.findLast(({ type }) => type === entry.type);
      if (same) same.value += entry.value;
      else target.push(copy(entry));
    }
    return target;
  }

  /** The same for attributes from messages. */
  static AddAttrsByArray1(target: Attr[], source: readonly ServerAttr[]): Attr[] {
    const entries = source.map(({ attrtype, attrvalue, ...options }) => ({
      ...options,
      type: attrtype,
      value: attrvalue,
    }));
    return AttrKind.AddAttrsByArray(target, entries);
  }

  /** The same for attributes from a table cell. */
  static AddMoreAttrs(
    target: Attr[],
    text: string,
    outer = '|',
    inner = '_',
    options?: Partial<Attr>,
  ): Attr[] {
    return AttrKind.AddAttrsByArray(target, AttrKind.GetStrToPair(text, outer, inner, options));
  }

  static AddObjAttr(
    sums: Record<string | number, number> | undefined,
    key: string | number,
    amount: number,
  ) {
    if (sums) sums[key] = (sums[key] ?? 0) + amount;
  }

  /** Returns a copy with all values multiplied. */
  static GetScaledAttrArray(list: readonly Attr[], factor: number): Attr[] {
    return list.map((entry) => ({ ...copy(entry), value: entry.value * factor }));
  }

  /** Raises each attribute by the rate of the same kind. */
  static AddPercentTo(list: readonly Attr[], rates: readonly Attr[]) {
    const byKind = AttrKind.AttrArrayToDic(rates);
    for (const entry of list) raise(entry, byKind[entry.type]?.value ?? 0);
  }

  /** Reduces each attribute to the share given by `rates`, and removes those without one. */
  static getPercentTo(list: Attr[], rates: readonly Attr[]) {
    const byKind = AttrKind.AttrArrayToDic(rates);
    const shares = list.filter(({ type }) => byKind[type]);
    for (const entry of shares) entry.value *= byKind[entry.type]!.value / UNIT;
    list.splice(0, list.length, ...shares);
  }

  /** Adds missing entries, except for the four base kinds. */
  static AddPercentAttrs(list: Attr[], others: readonly Attr[]) {
    const known = AttrKind.AttrArrayToDic(list);
    list.push(...others.filter(({ type }) => type > AttrKind.ATAT_Speed && !known[type]));
  }

  /** Multiplies each attribute by its factor; factors without an attribute are added as values. */
  static MultiplyAttrArray(list: Attr[], factors: readonly Attr[]) {
    const known = AttrKind.AttrArrayToDic(list);
    for (const factor of factors) {
      const entry = known[factor.type];
      if (entry) entry.value *= factor.value;
      else if (!AttrKind.s_xianshuKinds.includes(factor.type)) list.push(copy(factor));
    }
  }

  /** Sets attributes that grow with the level to 0 if their growth is 0. */
  static setNoAttrZero(list: readonly Attr[], growth: readonly Attr[]) {
    const byKind = AttrKind.AttrArrayToDic(growth);
    for (const entry of list) {
      const isStill = byKind[entry.type]?.value === 0;
      if (isStill && AttrKind.s_xianshuKinds.includes(entry.type)) entry.value = 0;
    }
  }

  /** Replaces the four base attributes with those of another list. */
  static copyBaseAttr(source: readonly Attr[], list: Attr[]) {
    const byKind = AttrKind.AttrArrayToDic(source);
    const isBase = ({ type }: Attr) => type <= AttrKind.ATAT_Speed;
    const copied = list.flatMap((entry) => (isBase(entry) ? (byKind[entry.type] ?? []) : entry));
    list.splice(0, list.length, ...copied);
  }

  // From growth and rates to final values

  /**
   * Returns the base attributes, raised by the growth rates of another list: kind 5 raises kind 1,
   * and so on.
   */
  static MultiplyAttrWithNewArray(base: readonly Attr[], rates: readonly Attr[]): Attr[] {
    const byKind = AttrKind.AttrArrayToDic(rates);
    return Object.values(AttrKind.AttrArrayToDic(base)).map((entry) =>
      raise(copy(entry), byKind[growthOf[entry.type]!]?.value ?? 0),
    );
  }

  /** Applies the inner rates of a list to its own attributes. */
  static addFinalMultiplyAttr(list: readonly Attr[]) {
    const byKind = AttrKind.AttrArrayToDic(list);
    for (const { type, value } of list) {
      const raised = byKind[AttrKind.atatPercMap[type]!];
      if (raised) raise(raised, value);
    }
  }

  /**
   * Returns a copy with all rates applied, ordered by kind and without zeros. Speed per level only
   * counts if a level is given. With `isRemoving = false`, the rates stay in the list for display.
   */
  static GetPercentAbiIntoFinal(list: readonly Attr[], isRemoving = true, level = 0): Attr[] {
    const byKind = AttrKind.AttrArrayToDic(list.map(copy));
    for (const { type, value } of Object.values(byKind)) {
      const isLevelSpeed = type === AttrKind.ATAT_LevSpdRate;
      if (!(type in raisedBy) || (isLevelSpeed && !level)) continue;
      const raised = byKind[raisedBy[type]!];
      if (raised?.value && isLevelSpeed) raised.value += (level * Math.max(value, 0)) / UNIT;
      else if (raised) raise(raised, value);
      if (isRemoving) delete byKind[type];
    }
    return Object.values(byKind).filter(({ value }) => value);
  }

  // Lists and combat power

  /** Prepares a list for display: rounded, without hidden kinds, attack first. */
  static GetRoundAttr(list: readonly Attr[]): Attr[] {
    const distance = ({ type }: Attr) => Math.abs(type - AttrKind.ATAT_Attack);
    return AttrKind.GetRoundAttrNotSort(list).sort(
      (a, b) => distance(a) - distance(b) || a.type - b.type,
    );
  }
  static GetRoundAttrNotSort(list: readonly Attr[]): Attr[] {
    const shown = list.filter(
      ({ type }) => type !== AttrKind.ATAT_ExtScore && rowOf(type)?.display,
    );
    return shown.map(({ type, value, noName }) => ({ type, value: Math.round(value), noName }));
  }

  /** Returns the combat power of an attribute. */
  static GetFightScoreByType(kind: number, value: number): number {
    const weight = rowOf(kind)?.zhanli;
    if (weight) return value * parseFloat(weight);
    return kind === AttrKind.ATAT_ExtScore ? value : 0;
  }
  static GetFightScoreByAttrArray(list: readonly Attr[]): number {
    return list.reduce(
      (sum, { type, value }) => sum + AttrKind.GetFightScoreByType(type, value),
      0,
    );
  }

  // Attributes for single jobs have their own numbers.

  static AttrTypeToJobAttr(kind: number, job: number): number {
    return 10000 + 1000 * job + kind;
  }
  static AttrTypeFromJobAttrType(jobKind: number): number {
    return jobKind % 1000;
  }

  /** Returns the slot of a piece of equipment. */
  static GetSameEquipIndex(item: { equipInfo: { index: number } }): number {
    return item.equipInfo.index;
  }
}

/** Growth rate by attribute. */
const growthOf: Record<number, number> = { 1: 5, 2: 6, 3: 7, 4: 8, 56: 62, 57: 63 };

/** Attribute raised by each rate. */
const raisedBy: Record<number, number> = {
  5: 1,
  6: 2,
  7: 3,
  8: 4,
  9: 1,
  10: 2,
  11: 3,
  12: 4,
  54: 4,
  60: 56,
  61: 57,
  62: 56,
  63: 57,
};

function rowOf(kind: number) {
  return GetLB('shuxingleixing_cp').find(kind);
}

/** Formats a rate with one decimal, or two if needed. */
function percent(rate: number): string {
  return `${(rate / 100).toFixed(rate % 10 ? 2 : 1)}%`;
}

/**
 * Entries from tables inherit `type` and `value` from their class. Other properties are rare, so a
 * slower spread is avoided.
 */
function copy(entry: Attr): Attr {
  const copied: Attr = { type: entry.type, value: entry.value };
  for (const option in entry) {
    if (!(option in copied)) Object.assign(copied, { [option]: entry[option as keyof Attr] });
  }
  return copied;
}

function raise(entry: Attr, rate: number): Attr {
  entry.value *= 1 + rate / UNIT;
  return entry;
}

/** Cache of parsed cells, as few different ones are parsed very often. */
const read = new Map<string, readonly (readonly number[])[]>();

/** Splits a text into groups of at least two numbers; "0" means empty. */
function partsOf(text: string, outer = '|', inner = '_'): readonly (readonly number[])[] {
  const key = outer + inner + text;
  let parts = read.get(key);
  if (!parts) {
    const pieces = text.split(outer).map((piece) => piece.split(inner).map(Number));
    parts = pieces.filter((numbers) => numbers.length > 1);
    read.set(key, parts);
  }
  return parts;
}
