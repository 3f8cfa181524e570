/** Sort orders of the bag. */

import type { EntityItem } from '#logic/entity/EntityItem';
import { GetLB } from '#logic/tables/CmnTable';

interface Ornament {
  dwBaseId: number;
  swhislev: number;
}

type GemLike = EntityItem & { ExpandLev?: number };

export function byItem({ baseInfo: a }: EntityItem, { baseInfo: b }: EntityItem): number {
  return a!.order - b!.order || b!.quality - a!.quality || a!.id - b!.id;
}

/** By quality, then by level. */
export function byEquipment(a: EntityItem, b: EntityItem): number {
  return b.baseInfo!.quality - a.baseInfo!.quality || b.swlev - a.swlev || b.dwBaseId - a.dwBaseId;
}

export function byGem(a: GemLike, b: GemLike): number {
  if (!a.gemTpl || !b.gemTpl) return Number(!!b.gemTpl) - Number(!!a.gemTpl);
  const expanded = (b.ExpandLev ?? 0) - (a.ExpandLev ?? 0);
  return b.gemTpl.lev - a.gemTpl.lev || expanded || b.gemTpl.id - a.gemTpl.id;
}

export function byOrnament(a: Ornament, b: Ornament): number {
  const star = ({ dwBaseId }: Ornament) => GetLB('lingshi_cp').getDetail(dwBaseId)?.star ?? 0;
  return b.swhislev - a.swhislev || star(b) - star(a) || b.dwBaseId - a.dwBaseId;
}

/** Fragments that are sufficient for a hero come first. */
export function byFragment(a: EntityItem, b: EntityItem): number {
  const ready = Number(heroesOf(b) > 0) - Number(heroesOf(a) > 0);
  return ready || b.baseInfo!.quality - a.baseInfo!.quality || b.dwBaseId - a.dwBaseId;
}

/** Number of heroes that can be composed from a stack of fragments. */
export function heroesOf({ dwCount, fragTpl }: EntityItem): number {
  return fragTpl?.reqNum && fragTpl.products ? Math.floor(dwCount / fragTpl.reqNum) : 0;
}
