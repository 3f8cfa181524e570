/** A module's voice: it takes the notices that it names and raises others; leaders meet in no other way. */

import { CmnModule } from './CmnModule';
import type { CmnModuleContext } from './CmnModuleContext';
import type { AnyNotice } from './Notice';

export class CmnModuleLeader extends CmnModule {
  /** Among leaders of one totem the highest level is found first and served first. */
  constructor(
    context: CmnModuleContext,
    readonly m_Lev = 0,
  ) {
    super(context);
  }

  getLevel() {
    return this.m_Lev;
  }

  /** Called once, when the leader stands in its totem. */
  InitLeader() {}

  /** Names of the notices that this leader takes. */
  GetLNoticeList(): readonly string[] {
    return [];
  }

  IsInLeaderNotice(name: string): boolean {
    return this.GetLNoticeList().includes(name);
  }

  /** Called for every notice that the leader takes. */
  Exec(_notice: AnyNotice) {}

  /** Called every frame. */
  update() {}

  /** Raises a notice; it is delivered after those that were raised before it. */
  send(name: string, body?: unknown, type = '') {
    this.framework.post(name, body, type);
  }
}
