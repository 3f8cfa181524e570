/** Summoning rates by type and star count, and their display. */

import type { Box, List } from '#engine';
import type { Row } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';
import type { Views } from '#views';

/** A hero or item with its rate, for a `ChanceGrid`. */
export interface ChanceOf {
  dwBaseId: number;
  tpl: Row<'zhjiangliyulan_cp'>;
  /** Whether it is the season's featured hero. */
  isFeatured?: boolean;
  /** Whether the rate is in 1/100,000 instead of 1/10,000. */
  summon?: boolean;
  /** Fixed number of decimals; by default as many as needed. */
  decimals?: number;
}

const STARS = [5, 4, 3, 2, 1] as const;
const COLUMNS = 4;
const CELL = 156;
const WIDTH = 442;

type Sections = Pick<
  Views['CardProbTips'],
  'pShow' | `${'boxStar' | 'listStar' | 'labDesc'}${(typeof STARS)[number]}`
>;

/** Fills a section for each star count. */
export function drawSections(view: Sections, rows: readonly Row<'zhjiangliyulan_cp'>[]) {
  const sorted = [...rows].sort((one, other) => one.order - other.order);
  for (const star of STARS) {
    const [section, list, label] = [
      view[`boxStar${star}`],
      view[`listStar${star}`],
      view[`labDesc${star}`],
    ];
    const ofStar = sorted.filter((row) => row.star === star);
    section.visible = ofStar.length > 0;
    if (!section.visible) continue;
    label.innerHTML = StrUtils.FmtHtm(ofStar[0]!.desc, '#7a5140', 22);
    label.x = 90 + (WIDTH - label.textWidth) / 2;
    const chances = ofStar.map((tpl): ChanceOf => ({ dwBaseId: tpl.id, tpl, summon: true }));
    fillSection(section, list, chances);
  }
  view.pShow.refresh();
  view.pShow.scrollTo(0, 0);
}

/** Fits a section's height to its list. */
export function fillSection(section: Box, list: List, shown: readonly { dwBaseId: number }[]) {
  const rows = Math.ceil(shown.length / COLUMNS);
  list.height = Math.max(0, CELL * rows + list.spaceY * (rows - 1));
  list.array = [...shown];
  section.height = list.height + list.y;
}
