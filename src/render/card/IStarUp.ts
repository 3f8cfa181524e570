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

const heroesIn = (selection: readonly Chosen[]): EntityCard[] =>
  selection.flatMap(({ material }) => (isStandIn(material) ? [] : [material]));

/** How "3.56", which raises a hero's star, names what was chosen for it. */
export function starRequest(selection: readonly Chosen[]) {
  const idsOf = (wanted: SlotKind) =>
    heroesIn(selection.filter(({ kind }) => kind === wanted)).map(({ OnlyID }) => OnlyID);
  const items = selection.flatMap(({ material }) =>
    isStandIn(material) ? material.baseInfo.id : [],
  );
  return { Parm1OnlyId: idsOf('CARD'), Parm2OnlyId: idsOf('CAMP'), Parm2Item: items };
}
