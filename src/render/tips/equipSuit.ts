/** Set bonuses of equipment: number of matching pieces, and the resulting attributes. */

import { AttrKind } from '#enmu/AttrKind';
import { CardJobDefine } from '#enmu/card';
import { resPath } from '#logic/loader/resTypes';
import type { Row } from '#logic/tables/CmnTable';
import { LT } from '#utils/StrUtils';

export interface SuitPiece {
  suitID: number;
  grade: number;
  /** Soul pieces match every grade. */
  isSoul: boolean;
}

/** Four soul pieces form a set of their own. */
const ALL_SOULS = 4;

/**
 * Number of matching pieces for the set of `shown`, which is among `worn`. Only one grade counts:
 * the one with the most pieces, or the highest of several.
 */
export function suitProgress(shown: SuitPiece, worn: readonly SuitPiece[]): number {
  const souls = worn.filter(({ isSoul }) => isSoul).length;
  if (souls === ALL_SOULS) {
    const lowest = Math.min(...worn.map(({ grade }) => grade));
    return shown.grade === lowest ? ALL_SOULS : 0;
  }
  const counts = new Map<number, number>();
  for (const { grade, isSoul } of worn) {
    if (!isSoul) counts.set(grade, (counts.get(grade) ?? 0) + 1);
  }
  const [first] = [...counts].sort((a, b) => b[1] - a[1] || b[0] - a[0]);
  // Without two pieces of the same grade, count each set by itself.
  if (shown.isSoul || !first || counts.size > 3) {
    return worn.filter(({ suitID }) => suitID === shown.suitID).length;
  }
  const [grade, count] = first;
  return shown.grade === grade ? count + souls : 0;
}

type Step = Row<'taozhuang_cp'>;

/** Set bonuses depend on the job. */
const FAMILIES = [
  { attrs: 'attrsZhanFa', jobs: 200747 },
  { attrs: 'attrsTanFu', jobs: 200748 },
] as const;
/** Jobs per group, in the order of the tabs. */
const JOBS = 3;

const LIT = '#d0620b';
const UNLIT = '#494949';

/** Text lines of the set bonuses, with the active ones highlighted. */
export function suitLines(steps: readonly Step[], progress: number, job: number) {
  const place = CardJobDefine.cardListOrder.indexOf(job as never);
  const own = Math.floor(place / JOBS);
  const lines = FAMILIES.flatMap(({ attrs, jobs }, family) =>
    steps.flatMap((step) =>
      step[attrs].map(({ type, value }, index) => {
        const isLit = family === own && step.process <= progress;
        const color = isLit ? LIT : UNLIT;
        const dot = `img_shuxingtiao${isLit ? 2 : 1}.png`;
        return {
          order: family + 10 * step.process,
          labName: { text: step.desc + LT(jobs), color, visible: !index },
          labAttr: { text: `${AttrKind.GetAttrName(type)}：`, color },
          labAttr1: { text: AttrKind.GetAttrShowStr(type, value), color },
          dot: { skin: resPath('uiBaseImg', dot), visible: !index },
        };
      }),
    ),
  );
  return lines.sort((a, b) => a.order - b.order);
}
