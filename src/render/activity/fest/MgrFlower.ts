/** The contest of flowers across cities: what the player has given and been given, and how long it lasts. */

import { RankEm } from '#enmu/rank';
import { TimerCountType } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { CmnTable } from '#logic/tables/CmnTable';
import type { stQueryRank_Ret } from '#netData';
import { serverNow } from '#utils/player';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { MgrCmn } from '../../MgrCmn';

export class MgrFlower extends MgrCmn {
  /** Among the contests across cities. */
  readonly actType = 1;
  /** Flowers that he has given, and the charm that others' have brought him. */
  myRose = 0;
  myGlam = 0;
  /** Which of its rounds runs. */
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

  /** Counts down to its end for whoever shows it, until he closes. */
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
