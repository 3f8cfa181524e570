/** The next stage: its button, and the reasons why it may have to wait. */

import { handler } from '#engine';
import { CampaignAct } from '#enmu/cmn/CampaignAct';
import { TimerCountType } from '#enmu/type';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { campaign } from '#logic/entity/Campaign';
import { resPath } from '#logic/loader/resTypes';
import { serverNow } from '#utils/player';
import { LT } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { EffUtils } from '../../eff/EffUtils';
import { LayGuideTalk } from '../../guide/LayGuideTalk';
import { RequestLock } from '../../RequestLock';
import { TipMsg } from '../../tips/TipMsg';
import type { MgrGuaJi } from '../MgrGuaJi';
import { talkBefore } from './roadTalk';

const FIGHTS_ON = '11004';
const READY = '11210';

/**
 * Draws on the panel of `combat`, whose view can be missing: the drawing methods then do nothing,
 * while the countdown goes on.
 */
export class Challenge {
  /** Time in ms until the stage can be challenged; -1 when all stages are cleared. */
  m_Tick = 0;
  /** Pending request for the fight. */
  readonly requestLock = new RequestLock();
  private readonly timer: TimerOfSvr;

  constructor(private readonly combat: MgrGuaJi) {
    this.timer = new TimerOfSvr(TimerCountType.CTT_Down, true);
    this.timer.ListenFun = handler(this, this.tick);
  }

  /**
   * Restarts the wait from the progress, which must have arrived. With an `elitetick` of 1000 s
   * and a server time of 940,000 ms, 60,000 ms remain.
   */
  begin() {
    this.m_Tick = campaign.isFinished ? -1 : 0;
    const wait = campaign.info!.elitetick * 1000 - serverNow();
    // Comes before the check, so that an old countdown also stops when no new one is needed.
    this.timer.EndRun();
    if (wait > 0 && !campaign.isFinished) {
      this.timer.showmod = LT(101302);
      this.timer.StartRun(wait);
    }
  }

  private tick(left: number, text: string) {
    // Set before the view is checked, so the time stays right while the panel is closed. It also
    // has to be 0 before `draw`, which refuses to draw during a countdown.
    this.m_Tick = left;
    const { view } = this.combat;
    if (!view) return;
    if (!left) return this.draw();
    view.btnChlg.disabled = true;
    view.imgChlg.visible = false;
    view.btnChlg.label = text;
  }

  draw() {
    const { view } = this.combat;
    const { stage } = campaign;
    // A positive time means that the countdown owns the button. The -1 of a finished campaign
    // passes.
    if (!view || !stage || this.m_Tick > 0) return;
    const isReady = !campaign.isFinished && GlobalData.MyLev() >= stage.bossChlgLev;
    const reason = campaign.isFinished ? LT(100468) : stage.bossChlgLev + LT(100446);
    const skin = isReady ? 'sbtn_tiaozhan.png' : 'sbtn_tiaozhan2.png';
    // Stays enabled even if the level is too low, so that a tap can still explain why.
    view.btnChlg.disabled = false;
    view.btnChlg.skin = resPath('uiAtlasClip', 'zhandou', skin);
    view.btnChlg.label = isReady ? '' : reason;
    view.imgChlg.visible = view.anibox.visible = isReady;
    view.labStageName.alpha = isReady ? 1 : 0.5;
    view.labStageName.text = LT(201111, [stage.id]);
    // `draw` runs repeatedly, but the looping effect must be added once.
    if (!view.anibox.children.length) EffUtils.playSkEffect(view.anibox, READY, 'texiao', true);
  }

  /** Burning swords mark a fight that continues in the background. */
  drawMarker() {
    const { view } = this.combat;
    if (!view) return;
    const isFighting = GlobalRef.s_FightFieldMgr.combating;
    view.fightingAni.visible = isFighting;
    view.fightBtnText.text = LT(100266) + (isFighting ? LT(200924) : '');
    if (isFighting && !view.fightingAni.children.length) {
      EffUtils.playSkEffect(view.fightingAni, FIGHTS_ON, 'texiao', true);
    }
  }

  // ---- fight ------------------------------------------------------------------------------------

  click() {
    if (!GlobalRef.s_FightFieldMgr.OpenByFighting()) this.request();
  }

  /**
   * Not a mere query: it shows a message if the level is too low. It checks neither the countdown
   * nor whether the campaign is finished.
   */
  canFight(): boolean {
    const { stage } = campaign;
    if (!stage) return false;
    if (GlobalData.MyLev() >= stage.bossChlgLev) return true;
    TipMsg.messageLocal(201140, [stage.id, stage.bossChlgLev]);
    return false;
  }

  /** Requests the fight. Returns true if it was requested, or will start after a dialogue. */
  request(): boolean {
    const talk = LayGuideTalk.getMe();
    const isTalkDue = talk.isComing || talk.isOpen || GlobalRef.s_Fight5.awaitsHero();
    // `canFight` comes last because of its message, which shouldn't appear while a request or a
    // dialogue is pending.
    if (this.requestLock.isLocked || isTalkDue || !this.canFight()) return false;
    if (campaign.isFinished) {
      TipMsg.messageLocal(100468);
      return false;
    }
    // Nothing has been sent or locked at this point, as the dialogue comes first.
    if (talkBefore(campaign.stage!)) return true;
    this.requestLock.acquire();
    // Set before sending, so that the answer finds it and opens the field.
    GlobalRef.s_FightFieldMgr.OpenWhenGetMsg = true;
    this.combat.send2svr('7.14', { opttype: CampaignAct.CHALLENGE, param: 0 });
    return true;
  }
}
