/** Slots for material: the candidates for each, and the player's choice. */

import { GlobalData } from '#logic/data/GlobalData';
import type { EntityCard } from '#logic/entity/EntityCard';
import { EntityCardMgr } from '#logic/entity/EntityCardMgr';
import { leastInvested } from '#logic/entity/invested';
import { isSameByCamp, type StandIn, standInsFor } from '#logic/entity/starRules';
import { CmnTable } from '#logic/tables/CmnTable';
import { type Chosen, isStandIn, type Material, type StandInItem } from '../IStarUp';

/** Accepts heroes of a template, or of a camp and star if there is none. */
export interface Slot {
  index: number;
  template?: number;
  camp?: number;
  star?: number;
  count: number;
  /** Id of the hero to upgrade. */
  hero: number;
}

const SEPARATOR = '_';

export class Slots {
  private readonly filled = new Map<number, { slot: Slot; chosen: readonly Material[] }>();

  clear() {
    this.filled.clear();
  }

  chosenFor({ index }: Slot): readonly Material[] {
    return this.filled.get(index)?.chosen ?? [];
  }
  fill(slot: Slot, chosen: readonly Material[]) {
    this.filled.set(slot.index, { slot, chosen });
  }

  get counts(): Record<number, number> {
    return Object.fromEntries([...this.filled].map(([at, { chosen }]) => [at, chosen.length]));
  }
  get selection(): Chosen[] {
    const slots = [...this.filled.values()].sort((one, other) => one.slot.index - other.slot.index);
    return slots.flatMap(({ slot, chosen }) =>
      chosen.map((material) => ({
        kind: slot.template ? ('CARD' as const) : ('CAMP' as const),
        index: slot.index,
        material,
      })),
    );
  }

  /**
   * Removes material that no longer exists or is needed elsewhere. Returns whether there was any.
   */
  removeUnavailable(): boolean {
    let isAnyGone = false;
    for (const entry of this.filled.values()) {
      const left = entry.chosen.filter(isThere);
      isAnyGone ||= left.length < entry.chosen.length;
      entry.chosen = left;
    }
    return isAnyGone;
  }

  /**
   * Returns all candidates that aren't used in another slot: stand-ins first, then heroes by value,
   * lowest first.
   */
  offer(slot: Slot): Material[] {
    const others = this.selection.filter(({ index }) => index !== slot.index);
    const taken = new Set(others.map(({ material }) => keyOf(material)));
    const isFree = (material: Material) => !taken.has(keyOf(material));
    return [
      ...standInsIn(slot).flatMap((pieces) => pieces.filter(isFree).slice(0, slot.count)),
      ...heroesFor(slot).filter(isFree),
    ];
  }
}

export function keyOf(material: Material): string | number {
  return isStandIn(material) ? material.starid : material.OnlyID;
}

function isThere(material: Material): boolean {
  if (!isStandIn(material)) return material.isOwn && !material.DisMiss();
  const { starid, baseInfo } = material;
  return Number(starid.split(SEPARATOR)[1]) < GlobalData.data.GetBag.GetItemCnt(baseInfo.id);
}

function heroesFor({ template, camp = 0, star = 0, hero }: Slot): EntityCard[] {
  const all = EntityCardMgr.getMe();
  const fitting = template
    ? all.GetCardByID(template)
    : all.Cards.filter((one) => isSameByCamp(one.Camp, camp, one.Star, star));
  return byValue(fitting.filter(({ OId }) => OId !== hero));
}

/** Sorts by investment, then by quality, lowest first. Heroes that can't be used up come last. */
function byValue(heroes: readonly EntityCard[]): EntityCard[] {
  const byGift = [...heroes].sort(
    (a, b) =>
      a.strength - b.strength || a.FakeCamp - b.FakeCamp || a.Sign - b.Sign || a.Lev - b.Lev,
  );
  const isNeeded = new Set(heroes.filter((hero) => hero.DisMiss()));
  return leastInvested(byGift, false).sort(
    (one, other) => Number(isNeeded.has(one)) - Number(isNeeded.has(other)),
  );
}

/** Stand-ins by kind. Each piece of a stack is a separate item here. */
function standInsIn({ template, camp = 0, star = 0 }: Slot): StandInItem[][] {
  if (template) return [];
  return standInsFor({ camp, star }).map(piecesOf);
}

function piecesOf({ id, camp, star }: StandIn): StandInItem[] {
  const baseInfo = CmnTable.GetItemLB(id)!;
  const count = GlobalData.data.GetBag.GetItemCnt(id);
  return Array.from({ length: count }, (_, at) => ({
    starid: id + SEPARATOR + at,
    star,
    camp,
    baseInfo,
  }));
}
