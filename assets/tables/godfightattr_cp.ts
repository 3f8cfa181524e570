/**
 * What the levels at the war god's altar give to the heroes of a job. Each job has levels of its
 * own.
 */

import { attrs, grow } from '#balance';
import { JOBS, WORTH_OF_PROGRESS } from './godfightjisi_cp';

const growth = { open: 55, share: 0.1, parts: 1, levels: 30, all: true };
/** How his fire is called, the longer it burns. */
const FIRES = ['初燃', '旺火', '明炉', '长明', '不灭'];

/** A job's heroes are a quarter of all. */
const costOf = (level: number) => grow(growth, level).cost / JOBS.length;

export default JOBS.flatMap((job) =>
  Array.from({ length: growth.levels + 1 }, (_, level) => ({
    主键: job * 100 + level,
    等级: level,
    // The first level is soon reached, so that one feels what it does.
    升级所需进度: level ? Math.round(costOf(level + 1) / WORTH_OF_PROGRESS) : 2,
    职业: job,
    属性: level ? attrs(grow(growth, level).points) : '',
    名称: FIRES[Math.max(0, Math.ceil((level * FIRES.length) / growth.levels) - 1)]!,
  })),
);
