/** The season's featured hero above the summoning altar, with a countdown. */

import { handler } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { TimerCountType } from '#enmu/type';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { smallHead } from '#logic/loader/resTypes';
import { GetLB } from '#logic/tables/CmnTable';
import type { pbTLChouKaDataSync } from '#netData';
import { LT } from '#utils/StrUtils';
import { DAY } from '#utils/seconds';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import type { Views } from '#views';

const { FID_RKZhaoHuan, FID_LimitSummon } = FunctionID;

export class LimitedHero {
  private readonly countdown = new TimerOfSvr(TimerCountType.CTT_Down, true, LT(101882));

  constructor(private readonly view: Views['zhujiemian1']) {}

  created() {
    // Must be set before `draw` starts the countdown, so that `tick` receives its updates.
    this.countdown.ListenFun = handler(this, this.tick);
  }

  /** Keeps the current display without a season, or with one missing in the tables. */
  draw(season: pbTLChouKaDataSync | undefined) {
    // Without a season, `filter`, `row` and `hero` are all falsy, so picture and countdown stay
    // untouched. The visibility at the end is still updated, which makes a call without a season
    // useful after a feature unlocks.
    const { limitBox, imgPort, imgBorder } = this.view;
    const { s_FOpen } = GlobalRef;
    const filter = season && { periods: season.seasonid, nor: season.confver };
    const row = filter && GetLB('xianshizhaomu_cp').where(filter)[0];
    const hero = row && GetLB('cards_cp').getDetail(row.cardid);
    if (hero) {
      imgPort.skin = smallHead(hero.icon);
      FeatureUtils.setCosPortBorder(imgBorder, 0);
      // Start and server time are in seconds and `row.time` in days, while the timer is given
      // milliseconds. A season of 7 days that began 2 days ago starts the countdown at 5 days.
      const end = season.begintime + DAY * row.time;
      this.countdown.StartRun((end - GlobalData.data.SvrSecs) * 1000);
    }
    const isOpen = s_FOpen.FunOK(FID_RKZhaoHuan) && s_FOpen.FunOK(FID_LimitSummon);
    // The skin doubles as a sign that a hero was drawn before; until then the box stays hidden
    // even if both features are open.
    limitBox.visible = isOpen && !!imgPort.skin;
  }

  /**
   * At zero or below, both the label and its background disappear, but the hero stays.
   */
  private tick(left: number) {
    const { imgTimeLeft, labtime } = this.view;
    imgTimeLeft.visible = left > 0;
    labtime.text = left > 0 ? TimerOfSvr.ShowLeftStrBySec(left) : '';
  }
}
