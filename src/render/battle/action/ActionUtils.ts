/**
 * What happens in one step of a round. An action says it all at once, when it begins: each of its parts takes the delay
 * after which it begins, and returns the ms until it is over, from which the next one goes on. See README.md.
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

  /** Plays it, and says with `DoEnd` when it is over. */
  protected abstract RunDetail(): void;

  Go() {
    this.RunDetail();
  }

  /** The place of the fighter who acts. */
  GetOper(): RTFightStage | undefined {
    return this.field.GetStage(this.actionObj.tmpid);
  }
  /** The places of those on whom it acts. */
  get targets(): readonly RTFightStage[] {
    return [];
  }
  /** All others lie in the dark meanwhile. */
  get isVeiled(): boolean {
    return false;
  }
  get isBeforeRound(): boolean {
    const { BattleSkillActDefine_NPreRound } = BattleSkillActDefine;
    return this.actionObj.actiontype === BattleSkillActDefine_NPreRound;
  }

  protected DoEnd(delay: number) {
    this.TimeRun(delay, this.end);
  }
  protected end() {
    this.field.rounds.actionEnds(this);
  }

  /** Calls one of the action's methods after so many ms of the fight. */
  protected TimeRun<Args extends unknown[]>(
    delay: number,
    method: (...args: Args) => unknown,
    ...args: Args
  ) {
    this.field.RunTimer(delay, this, method as never, args);
  }
}
