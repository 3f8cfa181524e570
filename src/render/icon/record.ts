/** Data of icon cells: an item, or any other record with an item's table row. */

import type { EntityItem } from '#logic/entity/EntityItem';
import type { Row } from '#logic/tables/CmnTable';

export interface IconRecord extends Partial<EntityItem> {
  /** An amulet with its level. */
  isRune?: boolean;
  lev?: number;
  /** Bonus level of a gem. */
  ExpandLev?: number;
  /** Set if a hero is shown like an item. */
  cardInfo?: unknown;
  camp?: number;
  /** Picture of a record without a table row. */
  resID?: string;
  /** Plays the pop-in animation once. */
  aniPlay?: boolean;
  /** Set while two pieces of equipment are compared side by side. */
  left1?: unknown;
  right1?: unknown;
}

export type ItemRow = Row<'wuping_cp_utf8'> & { useHeroQuaBg?: number };
