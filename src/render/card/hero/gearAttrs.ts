/** What all that a hero wears gives him together, for the pages that show it: his equipment, and his ornaments and cubes. */

import { built } from '#classes';
import { type Attr, AttrKind } from '#enmu/AttrKind';
import { GlobalID } from '#enmu/GlobalID';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import type { CardLingShi } from '#logic/entity/CardLingShi';
import { CardUtils } from '#logic/entity/CardUtils';
import type { EntityItem } from '#logic/entity/EntityItem';
import { GetLB } from '#logic/tables/CmnTable';
import { TplEquipSuit } from '#logic/tables/declared/items';
import { isDeputy } from '../store/heroOrder';

const { AddAttrsByArray: add } = AttrKind;

const SLOTS = [0, 1, 2, 3];
/** Sub-type of soul pieces: they grow, have something for each job, and go with every suit. */
const SOUL = 6;
/** How much more they give when they are full grown, by grade, in the table of global values. */
const SOUL_GAINS = 756;
const UNIT = 10000;

// ---- equipment -------------------------------------------------------------------------------------

export function equipmentAttrs(id: number): Attr[] {
  const worn = SLOTS.flatMap((slot) => CardUtils.getEquip(id, slot) ?? []).filter(isValid);
  const total = worn.flatMap((piece) => attrsOf(piece, CardUtils.getCard(id)?.job));
  return add([], [...total, ...suitAttrs(worn, id)]);
}

function isValid({ endtime }: EntityItem): boolean {
  return !endtime || endtime > GlobalData.data.SvrSecs;
}

function isSoul({ baseInfo }: EntityItem): boolean {
  return baseInfo?.subType === SOUL;
}

function attrsOf(piece: EntityItem, job: number | undefined): Attr[] {
  const { szTpl, equipInfo } = piece;
  const strengthening = (szTpl?.attr ?? []).map(({ id, cnt }) => ({ type: id, value: cnt }));
  if (!equipInfo) return strengthening;
  const own = equipInfo.attrArr.map(({ type, value }) => ({ type, value }));
  if (!isSoul(piece)) return [...strengthening, ...own];
  const gains = AttrKind.GetAttrStrToObj(GlobalID.getStrVal(SOUL_GAINS));
  const growth = (piece.nparm / equipInfo.topLimit) * ((gains[equipInfo.grade] ?? 0) / UNIT);
  const ofJob = AttrKind.GetAttrStrToArray1(equipInfo.classtype).find((attr) => attr.job === job);
  return [
    ...strengthening,
    ...AttrKind.GetScaledAttrArray(own, 1 + (growth || 0)),
    ...(ofJob ? [{ type: ofJob.type, value: ofJob.value }] : []),
  ];
}

/** Soul pieces count for the suit of which most is worn; four of them make the lowest suit complete. */
function suitAttrs(worn: readonly EntityItem[], hero: number): Attr[] {
  const stepsOf = (suit: number) => TplEquipSuit.getList(suit, hero);
  const souls = worn.filter(isSoul).length;
  const suits = worn.flatMap(({ equipInfo }) => equipInfo?.suitID || []).sort((a, b) => a - b);
  if (souls === SLOTS.length) return stepsOf(suits[0] ?? 0)[0]?.attrs ?? [];

  const counts = new Map<number, number>();
  for (const piece of worn) {
    const suit = piece.equipInfo?.suitID;
    if (suit && !isSoul(piece)) counts.set(suit, (counts.get(suit) ?? 0) + 1);
  }
  const levelOf = ([suit]: [number, number]) => stepsOf(suit)[0]?.suitLev ?? 0;
  const [most] = [...counts].sort((a, b) => b[1] - a[1] || levelOf(b) - levelOf(a) || a[0] - b[0]);
  return [...counts].flatMap(([suit, count]) => {
    const progress = suit === most![0] ? count + souls : count;
    return stepsOf(suit).flatMap(({ process, attrs }) => (process <= progress ? attrs : []));
  });
}

// ---- ornaments and cubes ---------------------------------------------------------------------------

const TEMPERING = 2;
const CUBES = [0, 1];

export function ornamentAttrs(id: number): Attr[] {
  const hero = CardUtils.getCard(id);
  if (!hero) return [];
  const serves = isDeputy(hero) && built(GlobalRef.s_FJGrid)?.RET_src(id) !== -1;
  const ornaments = hero.lsitms.flatMap((one) => [
    ...(serves ? [deputyScore(one)] : []),
    ...ornamentAttr(one),
  ]);
  const cubes = CUBES.flatMap((slot) => {
    const { cubeidx = 0, orderlv = 0, lev = 0 } = hero.cube[slot] ?? {};
    if (!cubeidx) return [];
    return [
      ...(GetLB('mofangbase_cp').getDetail(cubeidx)?.[orderlv]?.attr ?? []),
      ...(GetLB('mofangqianghua_cp').getDetail(cubeidx)?.[lev]?.attr ?? []),
    ];
  });
  return add([], [...ornaments, ...cubes]);
}

function deputyScore({ baseid }: CardLingShi): Attr {
  const value = GetLB('lingshi_cp').getDetail(baseid)?.fjscore || 0;
  return { type: AttrKind.ATAT_ExtScore, value };
}

/** Once an ornament is strengthened, only those of its further attributes count that this raises. */
function ornamentAttr({ attrs, MaxIntenLv, cllev }: CardLingShi): Attr[] {
  const base = attrs?.baseattr;
  const tempering = cllev ? stepAttrs({ type: TEMPERING, intenlev: cllev }) : [];
  const gains = MaxIntenLv ? stepAttrs({ intenlev: MaxIntenLv }) : [];
  const further = (attrs?.exattrs ?? []).flatMap(({ attrtype: type, attrvalue: value }) => {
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
  const [row] = GetLB('lingshiqh_cp').getDetail(0, step, true).list;
  return AttrKind.GetStrToPair(row?.qhattr ?? '');
}
