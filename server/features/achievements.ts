/**
 * Achievements: each can be claimed once and gives goods and points. Points unlock further gifts.
 */

import { FunctionID } from '#enmu/FunctionID';
import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import { isReached, progressOf } from '../achievements';
import { type Feature, ofPlayer, once, type Player, refuse } from '../feature';
import { give, reward } from '../goods';
import { isOpen } from '../player/role';
import { insights } from './insightBook';

/** The `tasktype` (任务类型) of achievements claimed here; others belong to lords. */
const CLAIMED = 1;
const RECENT = 10;

const DONE = 0;
const NOT_REACHED = 2;
const NO_ACHIEVEMENT = 8;
/** Error codes of gifts for points. */
const ResultCode = { tooFewPoints: 1, taken: 2, other: 3 } as const;

type Achievement = Row<'chengjiu_cp'>;

export const achievements = ofPlayer(
  'achievements',
  {
    /** Ids of claimed achievements, latest last. */
    submitted: [] as number[],
    /** Ids of those reached before, which stay so when their heroes or gems are used up. */
    reached: [] as number[],
    /** Progress by counter, see `countedBy`. */
    progress: {} as Record<string, number>,
  },
  (player, { submitted, reached, progress }) => {
    const done = new Set([...submitted, ...reached]);
    player.send('9.45', {
      pointVal: pointsOf(player),
      infos: rows().map((row) => ({
        nIndex: row.index,
        nVal: Math.max(progress[countedBy(row)] ?? 0, done.has(row.index) ? row.cnt4Cpl : 0),
        nLog: submitted.includes(row.index) ? 1 : 0,
      })),
      recentdone: submitted.slice(-RECENT).reverse(),
    });
  },
);

const rows = () => CmnTable.GetLBList('chengjiu_cp');
const rowOf = (id: number) => GetLB('chengjiu_cp').find(id);
const countedBy = ({ type, moreval }: Achievement) => (moreval ? `${type}_${moreval}` : `${type}`);

const pointsOf = (player: Player) =>
  achievements(player).submitted.reduce((sum, id) => sum + (rowOf(id)?.achpoint || 0), 0);

/** Whether the player has reached an achievement, now or at any time before. */
export const everReached = (player: Player, id: number): boolean =>
  achievements(player).reached.includes(id) || isReached(player, id);

/** Recalculates the progress of all achievements. Returns those that were just reached. */
function count(player: Player): Achievement[] {
  const own = achievements(player);
  const done = new Set([...own.submitted, ...own.reached]);
  const progress: Record<string, number> = {};
  for (const row of rows()) {
    progress[countedBy(row)] ??= progressOf(player, row.type, row.moreval);
  }
  const fresh = rows().filter(
    (row) => progress[countedBy(row)]! >= row.cnt4Cpl && !done.has(row.index),
  );
  own.progress = progress;
  own.reached.push(...fresh.map(({ index }) => index));
  return fresh;
}

/** Notifies the player of achievements that were just reached. */
function countAndNotify(player: Player) {
  const fresh = count(player).filter(({ ispush }) => ispush);
  if (!fresh.length || !isOpen(player, FunctionID.FID_ShanHeSheJiTu)) return;
  player.send('9.41', { doneindex: fresh.map(({ index }) => index) });
}

export const feature: Feature = {
  login: count,
  served: countAndNotify,

  requests: {
    '9.44': (player, { nIndex }) => {
      const { submitted } = achievements(player);
      const row = rowOf(nIndex) ?? refuse(NO_ACHIEVEMENT);
      if (row.tasktype !== CLAIMED || submitted.includes(nIndex)) refuse(NO_ACHIEVEMENT);
      const isShut = pointsOf(player) < (row.pointlock || 0);
      if (isShut || !everReached(player, nIndex)) refuse(NOT_REACHED);
      submitted.push(nIndex);
      give(player, row.rwd);
      return DONE;
    },

    '9.43'(player, { getpoint }) {
      const { gifts } = insights(player);
      const row = GetLB('chengjiujiangli_cp').find(getpoint);
      if (!row) return refuse(ResultCode.other);
      once(gifts, getpoint, ResultCode.taken);
      if (pointsOf(player) < getpoint) refuse(ResultCode.tooFewPoints);
      reward(player, row.rwd);
      return { code: DONE, parm1: getpoint };
    },
  },
};
