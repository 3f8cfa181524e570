/** What `LayHeroChoose` and those who use up heroes tell each other. */

import type { EntityCard } from '#logic/entity/EntityCard';
import type { Row } from '#logic/tables/CmnTable';

/** An item that stands in for one hero. */
export interface StandInItem {
  /** Tells it from others of its kind. */
  starid: string;
  star: number;
  camp: number;
  baseInfo: Row<'wuping_cp_utf8'>;
}

export type Material = EntityCard | StandInItem;

/** Heroes of a template, or any of a camp and star. */
export type SlotKind = 'CARD' | 'CAMP';

export interface Chosen {
  kind: SlotKind;
  /** The slot that it fills. */
  index: number;
  material: Material;
}

/** Whoever lets the player choose material. */
export interface IStarUp {
  /** How many were chosen for each slot, and whom, in the order of the slots. */
  UpdateHeroInfo(counts: Readonly<Record<number, number>>, selection: readonly Chosen[]): void;
}

export function isStandIn(material: Material): material is StandInItem {
  return 'starid' in material;
}
