/** The player's progress in all passes, as sent by the server. */

import { GameValue, GlobalID } from '#enmu/GlobalID';
import { heroPasses, Pass } from '#enmu/Pass';
import type { Takes } from '#frame/Notice';
import type {
  pbNormalResources,
  pbWarHornfo,
  stQueryGetHeroHornTaskPrize,
  stSyncHeroHornTaskData,
  stThreeVal,
  stZixuanZhanling,
} from '#netData';
import { player, serverNow } from '#utils/player';
import { DAY } from '#utils/seconds';
import { Entries } from '../data/Entries';
import { GlobalData } from '../data/GlobalData';
import { ValueChangeType as Amount } from '../data/ValueChangeType';
import {
  canClaim,
  goesByDays,
  type Level,
  levelsOf,
  type PassTask,
  pointAmounts,
  roundPoints,
  tasksOf,
} from './passTerms';

/** Resources under which the server may send points that are stored as amounts. */
const AMOUNTS_AS_RESOURCES: Record<number, number> = {
  34: Amount.VCT_HERO_HORN,
  35: Amount.VCT_HERO_HORN2,
  36: Amount.VCT_HORN_LIMITED2,
  41: Amount.VCT_ZIXUAN,
  69: Amount.VCT_SF_ZL,
};

/** Result code of "13.64". */
const CLAIMED = 5;

/** A task with the player's progress. */
export interface TaskState extends PassTask {
  done: number;
  isTaken: boolean;
}

class Passes {
  private readonly records = new Entries<pbWarHornfo>('type');
  /** Progress of tasks by number, whichever pass they belong to. */
  private readonly tasks = new Entries<stThreeVal>('val1');
  private weekday = 1;

  takes(): Takes {
    return {
      '13.39': ({ info }) => this.records.update(info),
      '13.40': this.pointsCame,
      '13.63': this.tasksCame,
      '13.64': this.taskClaimed,
      '13.65': this.choiceLocked,
    };
  }
  private pointsCame({ infos }: pbNormalResources) {
    for (const { resid, value } of infos) {
      const amount = AMOUNTS_AS_RESOURCES[resid];
      if (amount) GlobalData.data.CoinRes.sv(amount, value);
    }
  }
  private tasksCame({ day, ver, tasks }: stSyncHeroHornTaskData) {
    this.weekday = day;
    this.tasks.update(tasks, ver);
  }
  private taskClaimed({ index, nRet }: stQueryGetHeroHornTaskPrize) {
    const task = this.tasks.get(index);
    if (task && nRet === CLAIMED) this.tasks.update([{ ...task, val3: 1 }]);
  }
  private choiceLocked({ type, errcode }: stZixuanZhanling) {
    const record = this.records.get(Pass.CHOICE);
    if (record && !errcode) this.records.update([{ ...record, step: type, lock: true }]);
  }

  /** Undefined while the pass is inactive. */
  record(pass: number): pbWarHornfo | undefined {
    const record = this.records.get(pass);
    return record && record.nresettime * 1000 > serverNow() ? record : undefined;
  }
  isUnlocked(pass: number): boolean {
    return !!this.record(pass)?.npay;
  }
  /** Remaining time of the round in ms. */
  timeLeft(pass: number): number {
    const ends = this.record(pass)?.nresettime ?? 0;
    return Math.max(0, ends * 1000 - serverNow());
  }

  /** Points of the round; for skin passes, its current day. */
  points(pass: number): number {
    if (goesByDays(pass)) {
      // At midnight itself, the next day has begun.
      const left = Math.max(0, this.timeLeft(pass) / 1000 - 1);
      return Math.ceil(GlobalID.getVal(GameValue.skinPassDays) - left / DAY);
    }
    const amount = pointAmounts[pass];
    const { record } = player;
    if (amount) return record?.CoinRes.GetValue(amount) ?? 0;
    const counted = record?.coinCotainer[roundPoints[pass]!];
    if (counted !== undefined || pass !== Pass.ORNAMENTS) return counted ?? 0;
    // Servers that don't count these separately go by what the player owns.
    return record?.CoinRes.GetValue(Amount.VCT_LINGSHIJF) ?? 0;
  }

  /** The levels of the round. Until the player chooses one of several sets, it is the first. */
  levels(pass: number): Level[] {
    return levelsOf(pass, this.record(pass)?.step || 1);
  }
  /** Levels with claimable rewards. */
  ready(pass: number): Level[] {
    const record = this.record(pass);
    const points = this.points(pass);
    return record ? this.levels(pass).filter((level) => canClaim(level, record, points)) : [];
  }
  /** Whether the last level is reached, so that further points are worthless. */
  isComplete(pass: number): boolean {
    return this.points(pass) >= (this.levels(pass).at(-1)?.con ?? 0);
  }

  /** The active hero pass. */
  get ofHeroes(): number | undefined {
    return heroPasses.find((pass) => this.record(pass));
  }

  tasksOf(pass: number): TaskState[] {
    return tasksOf(pass, this.weekday).map((task) => {
      const state = this.tasks.get(task.id);
      return { ...task, done: state?.val2 ?? 0, isTaken: !!state?.val3 };
    });
  }
  /** Whether a completed task has unclaimed points. */
  hasTask(pass: number): boolean {
    const isDone = ({ done, goal, isTaken }: TaskState) => done >= goal && !isTaken;
    return !!this.record(pass) && this.tasksOf(pass).some(isDone);
  }
}

export const passes = new Passes();
