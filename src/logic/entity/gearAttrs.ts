/**
 * Attributes from a hero's gear: equipment with gems and suits, treasure and artifact, ornaments,
 * cubes. Used by client and server alike.
 */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import { GlobalID } from '#enmu/GlobalID';
import type { pbGemBaseData, pbLSEquip, pbSingleCube } from '#netData';
import { CmnTable, GetLB, type Row } from '../tables/CmnTable';
import { gemSuit, partnerSlot } from './gems';

/** A piece of equipment with its table rows. */
export interface Piece {
  equipInfo: Row<'zhuangbei_cp'> | undefined;
  baseInfo: Row<'wuping_cp_utf8'> | undefined;
  /** Bonus of its enhancement level. */
  szTpl: Row<'baseinten_cp'> | undefined;
  /** Progress of a soul piece. */
  nparm: number;
  /** Level of a treasure or artifact. */
  gemstoneID?: number;
  /** Only the first one counts. */
  gems?: readonly Partial<pbGemBaseData>[];
}

/** Some pieces have different effects by job and camp. */
export type Wearer = Pick<Row<'cards_cp'>, 'job' | 'camp'>;

const TANK = 0;
const SUPPORT = 3;
const SLOTS = 4;
/** Slots beyond these four. */
const TREASURE = 4;
const ARTIFACT = 5;
/** Subtype of soul pieces: they grow, have a bonus for each job, and fit every suit. */
const SOUL = 6;
/** Id of the global value with the bonus of fully grown soul pieces, by grade. */
const SOUL_GAINS = 756;
const UNIT = 10000;
/** Type of treasures bound to a camp. */
const BOUND = 1;
const HALF = 0.5;

// ---- equipment ----------------------------------------------------------------------------------

/** Excludes gems, which are summed separately. */
export function equipmentAttrs(worn: readonly Piece[], wearer: Wearer | undefined): Attr[] {
  return [
    ...worn.flatMap((piece) => pieceAttrs(piece, wearer)),
    ...suitAttrs(worn, wearer?.job),
    ...masterAttrs(worn),
  ];
}

/** Bonus for enhancing all four pieces to a certain level. */
function masterAttrs(worn: readonly Piece[]): Attr[] {
  const levelOf = (slot: number) =>
    worn.find(({ equipInfo }) => equipInfo?.index === slot)?.szTpl?.lev ?? 0;
  const level = Math.min(...Array.from({ length: SLOTS }, (_, slot) => levelOf(slot)));
  if (!level) return [];
  const reached = CmnTable.GetLBList('qianghuadashi_cp').filter(({ needLev }) => needLev <= level);
  const [best] = reached.sort((a, b) => b.needLev - a.needLev);
  return AttrKind.GetStrToPair(best?.attr ?? '');
}

function isSoul({ baseInfo }: Piece): boolean {
  return baseInfo?.subType === SOUL;
}

/** Bonus of a soul piece for the souls cast into it, as a fraction. */
export function castGain({ grade, topLimit }: Row<'zhuangbei_cp'>, cast: number): number {
  const gains = AttrKind.GetAttrStrToObj(GlobalID.getStrVal(SOUL_GAINS));
  return topLimit ? (cast / topLimit) * ((gains[grade] ?? 0) / UNIT) : 0;
}

/** Attributes of a piece and its level, without gem and suit. */
export function pieceAttrs(piece: Piece, wearer: Wearer | undefined): Attr[] {
  const { szTpl, equipInfo, gemstoneID: level = 0 } = piece;
  const strengthening = (szTpl?.attr ?? []).map(({ id, cnt }) => ({ type: id, value: cnt }));
  if (!equipInfo) return strengthening;
  if (equipInfo.index === ARTIFACT) return artifactAttrs(equipInfo.id, level);
  const own = equipInfo.attrArr.map(({ type, value }) => ({ type, value }));
  if (equipInfo.index === TREASURE) {
    const all = [...strengthening, ...own, ...treasureAttrs(equipInfo.id, level)];
    return isForOthers(equipInfo.id, wearer) ? AttrKind.GetScaledAttrArray(all, HALF) : all;
  }
  if (!isSoul(piece)) return [...strengthening, ...own];
  const ofJob = AttrKind.GetAttrStrToArray1(equipInfo.classtype).find(
    ({ job }) => job === wearer?.job,
  );
  return [
    ...strengthening,
    ...AttrKind.GetScaledAttrArray(own, 1 + castGain(equipInfo, piece.nparm)),
    ...(ofJob ? [{ type: ofJob.type, value: ofJob.value }] : []),
  ];
}

export function artifactStep(id: number, lev: number): Row<'xianqiinten_cp'> | undefined {
  return GetLB('xianqiinten_cp').where({ id, lev })[0];
}
function artifactAttrs(id: number, level: number): Attr[] {
  return (artifactStep(id, level)?.attr ?? []).map(({ type, value }) => ({ type, value }));
}

function treasureAttrs(id: number, level: number): Attr[] {
  const step = GetLB('lingbaoqiqnghua_cp').find(id)?.[level];
  return step ? [step.attrs, step.qhAttr].flatMap((text) => AttrKind.GetStrToPair(text)) : [];
}

/** Whether a camp-bound treasure is worn by a hero of another camp, which halves its attributes. */
function isForOthers(treasure: number, wearer: Wearer | undefined): boolean {
  const row = GetLB('lingbaobase_cp').find(treasure);
  return row?.type === BOUND && !!wearer && row.camp !== wearer.camp;
}

export function gemAttrs({ gems = [] }: Pick<Piece, 'gems'>): Attr[] {
  const { gemitemid, ExpandLev } = gems[0] ?? {};
  const gem = gemitemid && GetLB('gemattr_cp').find(gemitemid);
  if (!gem) return [];
  const attrs = (gem.attr ?? []).map(({ type, value }) => ({ type, value }));
  const expanded = ExpandLev && GetLB('gemexpand_cp').find(gem.type);
  if (expanded) AttrKind.AddPercentTo(attrs, expanded[ExpandLev]?.attr ?? []);
  return attrs;
}

/** Set bonuses of the gems in a hero's equipment. */
export function gemSuitAttrs(worn: readonly Piece[]): Attr[] {
  return worn.flatMap(({ equipInfo, gems = [] }) => {
    const slot = equipInfo?.index ?? 0;
    const partner = partnerSlot(gems[0], slot);
    // Both gems have the same bonus, which counts once.
    if (partner < slot) return [];
    const other = worn.find((piece) => piece.equipInfo?.index === partner);
    const attrs = gemSuit(gems[0], other?.gems?.[0])?.attr ?? [];
    return attrs.map(({ type, value }) => ({ type, value }));
  });
}

/**
 * Soul pieces count towards the suit with the most pieces; four of them complete the lowest one.
 */
function suitAttrs(worn: readonly Piece[], job: number | undefined): Attr[] {
  const stepsOf = (suitID: number) => GetLB('taozhuang_cp').where({ suitID });
  const given = ({ attrsTanFu, attrsZhanFa }: Row<'taozhuang_cp'>) =>
    job === TANK || job === SUPPORT ? attrsTanFu : attrsZhanFa;
  const souls = worn.filter(isSoul).length;
  const suits = worn.flatMap(({ equipInfo }) => equipInfo?.suitID || []).sort((a, b) => a - b);
  if (souls === SLOTS)
    return stepsOf(suits[0] ?? 0)
      .slice(0, 1)
      .flatMap(given);

  const counts = new Map<number, number>();
  for (const piece of worn) {
    const suit = piece.equipInfo?.suitID;
    if (suit && !isSoul(piece)) counts.set(suit, (counts.get(suit) ?? 0) + 1);
  }
  const levelOf = ([suit]: [number, number]) => stepsOf(suit)[0]?.suitLev ?? 0;
  const [most] = [...counts].sort((a, b) => b[1] - a[1] || levelOf(b) - levelOf(a) || a[0] - b[0]);
  return [...counts].flatMap(([suit, count]) => {
    const progress = suit === most[0] ? count + souls : count;
    return stepsOf(suit).flatMap((step) => (step.process <= progress ? given(step) : []));
  });
}

// ---- ornaments and cubes ------------------------------------------------------------------------

const TEMPERING = 2;
const MAX_CUBES = 2;

/**
 * Once an ornament is enhanced, only those of its extra attributes count that the enhancement
 * raises.
 */
export function ornamentAttrs({ attr, MaxIntenLv, cuilianlv }: Partial<pbLSEquip>): Attr[] {
  const base = attr?.baseattr;
  const tempering = cuilianlv ? stepAttrs({ type: TEMPERING, intenlev: cuilianlv }) : [];
  const gains = MaxIntenLv ? stepAttrs({ intenlev: MaxIntenLv }) : [];
  const further = (attr?.exattrs ?? []).flatMap(({ attrtype: type, attrvalue: value }) => {
    if (!type) return [];
    if (!MaxIntenLv) return { type, value };
    return gains.flatMap((gain) => (gain.type === type ? { type, value: value + gain.value } : []));
  });
  return [
    ...(base ? [{ type: base.attrtype, value: base.attrvalue }] : []),
    ...further,
    ...tempering.filter(({ type }) => type === base?.attrtype),
  ];
}

function stepAttrs(step: { type?: number; intenlev: number }): Attr[] {
  const [row] = GetLB('lingshiqh_cp').where(step);
  return AttrKind.GetStrToPair(row?.qhattr ?? '');
}

export function cubeAttrs(cubes: readonly Partial<pbSingleCube>[]): Attr[] {
  return cubes.slice(0, MAX_CUBES).flatMap(({ cubeidx, orderlv = 0, lev = 0 }) => {
    if (!cubeidx) return [];
    return [
      ...(GetLB('mofangbase_cp').find(cubeidx)?.[orderlv]?.attr ?? []),
      ...(GetLB('mofangqianghua_cp').find(cubeidx)?.[lev]?.attr ?? []),
    ];
  });
}
