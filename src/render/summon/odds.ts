/** The odds of summons, as the table has them: by kind and by star, and what a panel shows of them. */

import type { Box, List } from '#engine';
import { GetLB, type Row } from '#logic/tables/CmnTable';
import { StrUtils } from '#utils/StrUtils';
import type { Views } from '#views';

/** Somebody or something with its share, for a `ChanceGrid`. */
export interface ChanceOf {
  dwBaseId: number;
  tpl: Row<'zhjiangliyulan_cp'>;
  /** Shares are in hundred-thousandths, not in ten-thousandths. */
  summon?: boolean;
}

const STARS = [5, 4, 3, 2, 1] as const;
const COLUMNS = 4;
const CELL = 156;
const WIDTH = 442;

export function oddsOf(kind: number): ChanceOf[] {
  const rows = GetLB('zhjiangliyulan_cp').where({ type: kind });
  const sorted = [...rows].sort((one, other) => one.order - other.order);
  return sorted.map((tpl) => ({ dwBaseId: tpl.id, tpl, summon: true }));
}

type Sections = Pick<
  Views['CardProbTips'],
  'pShow' | `${'boxStar' | 'listStar' | 'labDesc'}${(typeof STARS)[number]}`
>;

/** Fills a section for each star, with those whom `isShown` lets through. */
export function drawSections(
  view: Sections,
  all: readonly ChanceOf[],
  isShown: (chance: ChanceOf) => boolean = () => true,
) {
  for (const star of STARS) {
    const [section, list, label] = [
      view[`boxStar${star}`],
      view[`listStar${star}`],
      view[`labDesc${star}`],
    ];
    const ofStar = all.filter(({ tpl }) => tpl.star === star);
    const shown = ofStar.filter(isShown);
    section.visible = ofStar.length > 0;
    if (!section.visible) continue;
    label.innerHTML = StrUtils.FmtHtm(ofStar[0]!.tpl.desc, '#7a5140', 22);
    label.x = 90 + (WIDTH - label.textWidth) / 2;
    fillSection(section, list, shown);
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
