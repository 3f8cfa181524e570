/** The limited rollback with a full refund, in the player's first weeks. */

import { LimitHuiTuiDef } from '#enmu/hddef';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import type { OperResult } from '#logic/cusCmd/adapters';
import { GlobalData } from '#logic/data/GlobalData';
import { freeTimes, lastDay } from '#logic/entity/rollback';
import { type Views, view } from '#views';
import { StageMgr } from '../../StageMgr';
import { TipMsg } from '../../tips/TipMsg';
import { RollbackPage } from './RollbackPage';

const IS_OVER = 15;

export class MgrCommonHeroHuiTui extends RollbackPage<Views['xianshizi1']> {
  protected readonly page = 0;
  protected readonly type = LimitHuiTuiDef.LHTD_LIMIT;
  protected readonly rules = 210015;

  constructor() {
    super(view('xianshizi1'));
  }
  protected override takes(): Takes {
    return {
      ...super.takes(),
      '2.12': ({ rollbackfreecountxs }) => {
        this.freecount = rollbackfreecountxs;
        this.update();
      },
    };
  }
  protected succeeded({ nParam5 }: OperResult) {
    this.freecount = nParam5;
  }

  /** Whether the limited rollback is still available. Afterwards, only the normal one remains. */
  get isThere(): boolean {
    return GlobalData.data.CreateRole < lastDay();
  }
  override CanOpen() {
    if (!this.isThere) TipMsg.StrErr('3.130', IS_OVER);
    return this.isThere && super.CanOpen();
  }
  /** If it ends while the page is open, the normal rollback replaces it. */
  override drawLocks() {
    if (!this.isOpen || this.isThere) return;
    TipMsg.StrErr('3.130', IS_OVER);
    StageMgr.GetMe().closeOffers();
    GlobalRef.s_CardRecovery.TurnOn();
  }

  protected get times(): string {
    const free = Math.max(0, freeTimes(this.type) - this.freecount);
    return `来仙城第${lastDay()}天结束 · 免费 ${free}/${freeTimes(this.type)}`;
  }
}
