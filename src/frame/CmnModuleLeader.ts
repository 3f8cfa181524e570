/**
 * Represents a module in the framework: subscribes to notices and publishes others, the only way in
 * which leaders communicate.
 */

import { CmnModule } from './CmnModule';
import type { CmnModuleContext } from './CmnModuleContext';
import type { AnyNotice } from './Notice';

export class CmnModuleLeader extends CmnModule {
  /** Among leaders with the same totem, the one with the highest level takes precedence. */
  constructor(
    context: CmnModuleContext,
    readonly m_Lev = 0,
  ) {
    super(context);
  }

  getLevel() {
    return this.m_Lev;
  }

  /** Called once, after the leader was added to its totem. */
  InitLeader() {}

  /** Names of the notices to which this leader subscribes. */
  GetLNoticeList(): readonly string[] {
    return [];
  }

  IsInLeaderNotice(name: string): boolean {
    return this.GetLNoticeList().includes(name);
  }

  /** Called for each notice to which the leader subscribes. */
  Exec(_notice: AnyNotice) {}

  /** Called in every frame. */
  update() {}

  /** Publishes a notice; delivery is in order. */
  send(name: string, body?: unknown, type = '') {
    this.framework.post(name, body, type);
  }
}
