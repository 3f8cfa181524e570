/** What icon cells show: an item, or anything else that carries an item's row. */

import type { EntityItem } from '#logic/entity/EntityItem';
import type { Row } from '#logic/tables/CmnTable';

export interface IconRecord extends Partial<EntityItem> {
  /** An amulet, with its level. */
  isRune?: boolean;
  lev?: number;
  /** Enlarged level of a gem. */
  ExpandLev?: number;
  /** Set on a hero that is shown like an item. */
  cardInfo?: unknown;
  camp?: number;
  /** Picture of a record without a row. */
  resID?: string;
  /** Lets the cell pop in, once. */
  aniPlay?: boolean;
  /** Sides on which two pieces of equipment are compared. */
  left1?: unknown;
  right1?: unknown;
}

export type ItemRow = Row<'wuping_cp_utf8'> & { useHeroQuaBg?: number };
