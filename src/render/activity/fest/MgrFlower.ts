/** Flower contest across cities: the player's counts and the remaining time. */

import { RankEm } from '#enmu/rank';
import { TimerCountType } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { CmnTable } from '#logic/tables/CmnTable';
import type { stQueryRank_Ret } from '#netData';
import { serverNow } from '#utils/player';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { MgrCmn } from '../../MgrCmn';

export class MgrFlower extends MgrCmn {
  /** Its type among the contests across cities. */
  readonly actType = 1;
  /** Flowers given by the player, and charm received from other players' flowers. */
  myRose = 0;
  myGlam = 0;
  /** Number of the current round. */
  version = 0;

  private readonly clock = new TimerOfSvr(TimerCountType.CTT_Down, true);

  protected override takes(): Takes {
    return { '16.2': this.ranksCame, UIE_MainPlayerAttChange: this.timeCame };
  }
  private ranksCame({ _type, myflowervalue, mymeilivalue }: stQueryRank_Ret) {
    if (_type !== RankEm.RankEm_XianHua && _type !== RankEm.RankEm_Meili) return;
    this.myRose = myflowervalue;
    this.myGlam = mymeilivalue;
  }

  /** Counts down to the end of the contest and reports to `show`, until `rest` is called. */
  RenderUI(show = this.clock.ListenFun) {
    const { actType, version } = this;
    const row = CmnTable.GetLBList('kuafuhuodong_cp').find(
      (one) => one.id === actType && one.version === version,
    );
    if (!row) return;
    this.clock.ListenFun = show;
    this.clock.StartRun(Math.max(0, TimerOfSvr.ChinaMoment(row.end) - serverNow()));
  }
  rest() {
    this.clock.EndRun();
  }
  private timeCame() {
    if (this.clock.IsWorking) this.RenderUI();
  }
}
