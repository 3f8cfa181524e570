/** Videos with rewards: daily limits, usage, and the claim after watching. */

import { Label } from '#engine';
import { CampaignAct } from '#enmu/cmn/CampaignAct';
import { GlobalID } from '#enmu/GlobalID';
import type { Takes } from '#frame/Notice';
import { RenderMgr } from '#logic/cmn/RenderMgr';
import type { pbVideoPrizeSync } from '#netData';
import { MgrCmn } from '../MgrCmn';

/** Request types of "28.195". */
const VIEW = 0;
const CLAIM = 1;
/** The video that doubles idle earnings. Lower types are claimed by their number. */
const IDLE = 4;

export class MgrAd extends MgrCmn {
  /** Daily limits for idle earnings, gold touch and summons, and the row for random boxes. */
  dayHunt = 0;
  dayGold = 0;
  daySummon = 0;
  dayRandBox = '';
  /** Type of the current video: 1 gold touch, 4 idle earnings. */
  adtype = 0;

  private _adInfo: pbVideoPrizeSync | undefined;
  private countdown: Label | undefined;

  protected override takes(): Takes {
    return {
      LogonCmd_ShowEnd: this.readLimits,
      '28.197': this.counted,
      '28.29': () => this.commit(VIEW),
    };
  }

  private counted(info: pbVideoPrizeSync) {
    this._adInfo = info;
  }
  private readLimits() {
    this.dayHunt = GlobalID.getVal(891);
    this.dayGold = GlobalID.getVal(892);
    this.daySummon = GlobalID.getVal(893);
    this.dayRandBox = GlobalID.getStrVal(894);
  }

  // ---- how many he has watched today ------------------------------------------------------------

  get huntTime(): number {
    return this._adInfo?.nHangUpCount ?? 0;
  }
  get goldTime(): number {
    return this._adInfo?.nDscjCount ?? 0;
  }
  get randBoxTime(): number {
    return this._adInfo?.nBoxCount ?? 0;
  }
  get shopTime(): number {
    return this._adInfo?.nShopCount ?? 0;
  }

  // ---- after a video ----------------------------------------------------------------------------

  /** Called when the video was watched to the end. */
  showAD() {
    const { adtype } = this;
    if (adtype === IDLE)
      this.send2svr('7.14', { useggtime: true, opttype: CampaignAct.CLAIM, param: 0 });
    else if (adtype > 0 && adtype < IDLE) this.commit(CLAIM, adtype);
  }

  commit(opttype: number, index = 0) {
    this.send2svr('28.195', { opttype, index });
  }

  /** Updates the remaining time of the video, and claims the reward at the end. */
  checkADLoop(secondsLeft: number, text: string) {
    if (secondsLeft <= 0) {
      this.showAD();
      this.countdown?.destroy();
      this.countdown = undefined;
      return;
    }
    this.countdown ??= this.addCountdown();
    this.countdown.text = text;
  }
  private addCountdown(): Label {
    const label = RenderMgr.m_Warning.addChild(new Label());
    return Object.assign(label, { color: '#fff5e3', stroke: 4, right: 24, top: 24 });
  }
}
