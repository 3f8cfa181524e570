/** The odds of summons, as the table has them: by kind and by star, and what a panel shows of them. */

import type { Box, List } from '#engine';
import type { Row } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';
import type { Views } from '#views';

/** Somebody or something with its share, for a `ChanceGrid`. */
export interface ChanceOf {
  dwBaseId: number;
  tpl: Row<'zhjiangliyulan_cp'>;
  /** The season is his. */
  isFeatured?: boolean;
  /** Shares are in hundred-thousandths, not in ten-thousandths. */
  summon?: boolean;
  /** Shows the share with so many decimals, in place of as many as it needs. */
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

/** Fills a section for each star. */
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

/** A section is as high as its list needs. */
export function fillSection(section: Box, list: List, shown: readonly { dwBaseId: number }[]) {
  const rows = Math.ceil(shown.length / COLUMNS);
  list.height = Math.max(0, CELL * rows + list.spaceY * (rows - 1));
  list.array = [...shown];
  section.height = list.height + list.y;
}
