/**
 * Rules of fates, the stars that heroes are born under, shared by client and server: their
 * attributes, and where they can be worn. They gain levels by devouring others; some levels need a
 * breakthrough that costs goods.
 */

import { type Attr, AttrKind } from '#enmu/AttrKind';
import type { stItemForFate } from '#netData';
import { StrUtils } from '#utils/StrUtils';
import { GetLB, type Row } from '../tables/CmnTable';

export type FateRow = Row<'fate_base_cp'>;
type Fate = Pick<stItemForFate, 'baseId' | 'level' | 'expVal'>;

/** Result codes of wearing, taking off and devouring, sent with "3.69". */
export const FateCode = {
  DONE: 0,
  NOT_OPEN: 1,
  NO_SUCH_FATE: 2,
  NOTHING_CHOSEN: 3,
  FULLY_GROWN: 5,
  BAG_IS_FULL: 6,
  NOT_WORN: 10,
  EATS_ITSELF: 11,
  NO_SUCH_HERO: 15,
  WRONG_PLACE: 16,
  TOO_FEW_STARS: 17,
  SAME_TYPE: 18,
  CLASH: 19,
  TOO_EXPENSIVE: 20,
} as const;

/** Id of the value with the capacity of the fate bag. */
export const FATE_ROOM = 72;

/** Whether this client has the rows of a fate. Newer servers may send others. */
export const isKnown = ({ baseId }: Pick<Fate, 'baseId'>): boolean =>
  !!GetLB('wuping_cp_utf8').find(baseId) && !!GetLB('fate_base_cp').find(baseId);

// ---- levels -------------------------------------------------------------------------------------

const levelsOf = (id: number): readonly (FateRow | undefined)[] =>
  GetLB('fate_base_cp').find(id) ?? [];

/** Undefined if the fate has no such level. */
export const fateRow = (id: number, level = 1): FateRow | undefined => levelsOf(id)[level];

const nextOf = ({ baseId, level }: Fate) => fateRow(baseId, level + 1);
const isBreakthrough = ({ costItm }: FateRow) => !StrUtils.isEmpty(costItm);

export const isFullyGrown = (fate: Fate) => !nextOf(fate);

/** The next level if only its breakthrough is missing. */
export function dueBreakthrough(fate: Fate): FateRow | undefined {
  const next = nextOf(fate);
  return next && isBreakthrough(next) && fate.expVal >= next.upExp ? next : undefined;
}

/** Whether devouring it would lose a breakthrough or a fusion. Experience is never lost. */
export function isRefined({ baseId, level }: Pick<Fate, 'baseId' | 'level'>): boolean {
  const reached = levelsOf(baseId).slice(0, level + 1);
  return reached.some((row) => !!row && (!!row.isRonghe || isBreakthrough(row)));
}

/** The level that a fate reaches by its experience alone. */
export function grownLevel({ baseId, level, expVal }: Fate): number {
  const next = fateRow(baseId, level + 1);
  if (!next || isBreakthrough(next) || expVal < next.upExp) return level;
  return grownLevel({ baseId, level: level + 1, expVal });
}

/** Experience gained by devouring a fate, including all that it has devoured. */
export const foodIn = ({ baseId, level, expVal }: Fate) =>
  (fateRow(baseId, level)?.exp ?? 0) + expVal;

/** Initial level of a fused fate, from the experience of its two parts; 0 for none. */
export function fusedLevel(id: number, exp: number): number {
  return exp ? (levelsOf(id).findLast((row) => row && row.upExp <= exp)?.level ?? 0) : 0;
}

// ---- bonuses ------------------------------------------------------------------------------------

export function fateAttrs(worn: readonly Pick<Fate, 'baseId' | 'level'>[]): Attr[] {
  const rows = worn.flatMap(({ baseId, level }) => fateRow(baseId, level) ?? []);
  return AttrKind.AddAttrsByArray([], rows.flatMap(attrsOf));
}

/** Attributes of a level, with the power of its special effects. */
export const attrsOf = ({ attr, exCP }: FateRow): Attr[] => [
  ...attr.map(({ first: type, second: value }) => ({ type, value })),
  ...(exCP ? [{ type: AttrKind.ATAT_ExtScore, value: exCP }] : []),
];

// ---- slots --------------------------------------------------------------------------------------

export interface FatePlace {
  /** Slot from 0 to 6, as in records of worn fates. */
  place: number;
  /** Stars that the hero needs. */
  star: number;
  /** Only for fairy arts. */
  isFairy: boolean;
}

const PLAIN = 0;
const FAIRY = 4;
const FAIRY_PLACES = 2;

/** The seven slots of a hero. */
export function fatePlaces(): FatePlace[] {
  const rowsOf = (type: number) =>
    [...GetLB('opengrids_cp').where({ type })].sort((a, b) => a.id - b.id);
  const rows = [...rowsOf(PLAIN), ...rowsOf(FAIRY).slice(0, FAIRY_PLACES)];
  return rows
    .map(({ gid: place, star, type }) => ({ place, star, isFairy: type === FAIRY }))
    .sort((a, b) => a.place - b.place);
}

interface Wearer {
  star: number;
  fates: readonly Pick<stItemForFate, 'baseId' | 'cellIndex'>[];
}

/** Checks whether a hero can wear a fate in a slot, replacing the current one. */
export function tryFate(fate: FateRow, place: FatePlace | undefined, hero: Wearer): number {
  if (!place || fate.isExpProp || !!fate.isFairy !== place.isFairy) return FateCode.WRONG_PLACE;
  if (hero.star < place.star) return FateCode.TOO_FEW_STARS;
  const others = hero.fates
    .filter(({ cellIndex }) => cellIndex !== place.place)
    .flatMap(({ baseId }) => fateRow(baseId) ?? []);
  if (others.some(({ type }) => type === fate.type)) return FateCode.SAME_TYPE;
  if (others.some((other) => clash(fate, other) || clash(other, fate))) return FateCode.CLASH;
  return FateCode.DONE;
}

const clash = ({ ctys }: FateRow, { fateID }: FateRow) =>
  StrUtils.GetNumArr(ctys, '|').includes(fateID);
