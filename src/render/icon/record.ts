/** What icon cells show: anything that carries an item's row. */

import type { Row } from '#logic/tables/CmnTable';
import type { pbGemBaseData } from '#netData';

export interface IconRecord {
  dwBaseId?: number;
  dwCount?: number;
  /** The row of the item; `ItemUtils.GetItemData` fills in this and the further rows. */
  templateInfo?: ItemRow | undefined;
  fragTpl?: Row<'suipian_cp'> | undefined;
  fateTpl?: Row<'fate_base_cp'> | undefined;
  gemTpl?: Row<'gemattr_cp'> | undefined;
  tpl?: unknown;
  equipInfo?: unknown;
  gems?: readonly Partial<pbGemBaseData>[];
  /** Enlarged level of a gem. */
  ExpandLev?: number;
  /** Enhance level. */
  swlev?: number;
  /** When it is gone, in seconds. */
  endtime?: number;
  /** Set on a hero that is shown like an item. */
  cardInfo?: unknown;
  camp?: number;
  /** Picture of a record without a row. */
  resID?: string;
  /** Lets the cell pop in, once. */
  aniPlay?: boolean;
  /** A gem that is compared with another one. */
  left1?: unknown;
  right1?: unknown;
}

export type ItemRow = Row<'wuping_cp_utf8'> & { useHeroQuaBg?: number };
