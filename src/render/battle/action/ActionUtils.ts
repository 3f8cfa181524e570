/**
 * One step of a round. An action schedules everything when it starts: each part takes its delay and
 * returns its end time in ms, at which the next part starts. See README.md.
 */

import { BattleSkillActDefine } from '#enmu/battle';
import type { FProcMgr } from '../FProcMgr';
import type { FightAction } from '../fightRecord';
import type { RTFightStage } from '../runtime/RTFightStage';

export abstract class ActionUtils {
  constructor(
    protected readonly field: FProcMgr,
    readonly actionObj: FightAction,
  ) {}

  /** Plays the action. Must call `DoEnd` exactly once. */
  protected abstract RunDetail(): void;

  Go() {
    this.RunDetail();
  }

  /** The acting fighter's place. */
  GetOper(): RTFightStage | undefined {
    return this.field.GetStage(this.actionObj.tmpid);
  }
  /** Places of the targets. */
  get targets(): readonly RTFightStage[] {
    return [];
  }
  /** Whether everything but the participants is darkened. */
  get isVeiled(): boolean {
    return false;
  }
  get isBeforeRound(): boolean {
    const { BattleSkillActDefine_NPreRound } = BattleSkillActDefine;
    return this.actionObj.actiontype === BattleSkillActDefine_NPreRound;
  }

  /**
   * Applies what the record says about the actor after everything else. Returns the end time in
   * ms.
   */
  protected changeSelf(delay: number): number {
    const { selfstatuschange, xsenergyfinal } = this.actionObj;
    const actor = this.GetOper();
    if (!actor) return delay;
    const after = this.field.statuses.ProcBuf(actor, selfstatuschange?.changeInfo ?? [], delay);
    this.field.RunTimer(after, actor, actor.setEnergy, [xsenergyfinal]);
    return after;
  }

  protected DoEnd(delay: number) {
    this.TimeRun(delay, this.end);
  }
  protected end() {
    this.field.rounds.actionEnds(this);
  }

  /** Calls one of the action's methods after a delay in ms of fight time. */
  protected TimeRun<Args extends unknown[]>(
    delay: number,
    method: (...args: Args) => unknown,
    ...args: Args
  ) {
    this.field.RunTimer(delay, this, method as never, args);
  }
}
