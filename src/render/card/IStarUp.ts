/** Types shared by `LayHeroChoose` and the features that use up heroes. */

import type { EntityCard } from '#logic/entity/EntityCard';
import type { Row } from '#logic/tables/CmnTable';

/** An item that stands in for one hero. */
export interface StandInItem {
  /** Unique key among the items of a stack. */
  starid: string;
  star: number;
  camp: number;
  baseInfo: Row<'wuping_cp_utf8'>;
}

export type Material = EntityCard | StandInItem;

/** Accepts heroes of one template, or any of a camp and star. */
export type SlotKind = 'CARD' | 'CAMP';

export interface Chosen {
  kind: SlotKind;
  /** Index of the slot. */
  index: number;
  material: Material;
}

/** Implemented by features that let the player choose material. */
export interface IStarUp {
  /**
   * Receives the number of selected heroes per slot, and the selection in the order of the slots.
   */
  UpdateHeroInfo(counts: Readonly<Record<number, number>>, selection: readonly Chosen[]): void;
}

export function isStandIn(material: Material): material is StandInItem {
  return 'starid' in material;
}

const heroesIn = (selection: readonly Chosen[]): EntityCard[] =>
  selection.flatMap(({ material }) => (isStandIn(material) ? [] : [material]));

/** The fields of "3.56", the request for a star, that list the material. */
export function starRequest(selection: readonly Chosen[]) {
  const idsOf = (wanted: SlotKind) =>
    heroesIn(selection.filter(({ kind }) => kind === wanted)).map(({ OnlyID }) => OnlyID);
  const items = selection.flatMap(({ material }) =>
    isStandIn(material) ? material.baseInfo.id : [],
  );
  return { Parm1OnlyId: idsOf('CARD'), Parm2OnlyId: idsOf('CAMP'), Parm2Item: items };
}
