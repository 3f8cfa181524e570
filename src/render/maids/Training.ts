/** Trips and favourite presents of the lords' companions. */

import { classOf } from '#classes';
import { mainTimer } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import type { Takes } from '#frame/Notice';
import type { Listener } from '#frame/NoticeDispatcher';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import type { EntityLeadrole } from '#logic/entity/EntityLeadrole';
import { EntityLeadroleMgr } from '#logic/entity/EntityLeadroleMgr';
import { isAwake, LORDS, lordAt } from '#logic/entity/lords';
import { friendOf, type Maid } from '#logic/entity/maids';
import type { Messages } from '#netData';
import { DAY } from '#utils/seconds';
import { RedDotBinder } from '../base/RedDotBinder';
import { LayGotItm } from '../item/LayGotItm';
import type { MgrCmn } from '../MgrCmn';
import { TipMsg } from '../tips/TipMsg';

const TRAIN = 0;
/** Delay in ms between the companion's return and the display of her rewards. */
const REWARD_DELAY_MS = 1200;

export class Training implements Listener {
  /** The shown companion. */
  private friend: Maid | undefined;

  /** The lord of the last request. */
  private asked = 0;

  constructor(private readonly visit: MgrCmn) {}

  takes(): Takes {
    return {
      '3.153': this.answered,
      '3.27': this.checkRD,
      '2.135': this.checkRD,
      // After a reconnect, a pending request may never be answered.
      '2.12': this.showRewards,
      UIE_ConInited: this.checkRD,
      UIE_MainPLev: this.checkRD,
    };
  }

  chosen(friend: Maid) {
    this.friend = friend;
  }
  private get lord(): EntityLeadrole | undefined {
    return EntityLeadroleMgr.getMe().findEntity(this.friend?.relic ?? 0);
  }

  // ---- red dots ---------------------------------------------------------------------------------

  get isOpen(): boolean {
    const isFirstAwake = EntityLeadroleMgr.getMe().isAwake(LORDS[0]!);
    return isFirstAwake && GlobalRef.s_FOpen.FunOK(FunctionID.FID_Xiulian);
  }

  /**
   * Shows a red dot if a freed companion can go on a trip. Otherwise checks again when the first
   * one returns.
   */
  checkRD() {
    const now = GlobalData.data.SvrSecs;
    const lords = EntityLeadroleMgr.getMe();
    const withFriends = lords.awake.filter(friendOf).map((id) => lords.getData(id));
    const waits = withFriends.map(({ cooldowntime }) => Math.max(0, cooldowntime - now));
    const isThere = this.isOpen && GlobalRef.m_LordLev.HasPass;
    const wait = isThere ? Math.min(DAY, ...waits) : DAY;
    for (const dot of [RedEm.RedEM_LordDev, RedEm.RedEM_TongQueTai]) {
      RedDotBinder.STip(Training, dot, !wait);
    }
    mainTimer.clear(this, this.checkRD);
    if (wait) mainTimer.once(wait * 1000 + 1000, this, this.checkRD);
  }

  // ---- windows ----------------------------------------------------------------------------------

  openWays() {
    if (!GlobalRef.s_FOpen.LayCanOpen(FunctionID.FID_Xiulian) || !this.isAwake()) return;
    classOf('TipMaidXiuLian').getMe().open({ relic: this.lord!, tpl: this.friend! });
  }
  openFavourites() {
    if (!this.isAwake()) return;
    classOf('LordMaidGift').getMe().open({ relic: this.lord!, tpl: this.friend! });
  }
  /** Whether the companion's lord is awake. If not, tells the player. */
  private isAwake(): boolean {
    if (isAwake(this.lord)) return true;
    const { relic = 0, name = '' } = this.friend ?? {};
    TipMsg.message(`先激活${lordAt(relic)?.name ?? ''}，再约${name}出游`);
    return false;
  }
  /** Called when the page closes. */
  leave() {
    mainTimer.clear(this, this.showRewards);
    this.showRewards();
    classOf('TipMaidXiuLian').getMe().TurnOff();
    classOf('LordMaidGift').getMe().TurnOff();
  }

  // ---- requests ---------------------------------------------------------------------------------

  SendOp(querytype: number, parm1 = 0, parm2 = 0, parm3 = 0) {
    if (!this.visit.isOpen) return;
    this.asked = parm1;
    if (querytype !== TRAIN) return this.visit.send2svr('3.152', { querytype, parm1 });
    // Hold back the rewards until the companion returns.
    LayGotItm.getMe().asyncWait();
    this.visit.send2svr('3.152', { querytype, parm1, parm2, parm3 });
  }

  private answered({ code, ...result }: Messages['3.153']) {
    TipMsg.StrErr('3.153', code);
    if (code) return;
    const lord = EntityLeadroleMgr.getMe().findEntity(this.asked);
    if (lord) lord.cooldowntime = result.CoolDownTime;
    if (lord) lord.CDClearTime = result.CoolDownDayClearTime;
    this.checkRD();
    if (result.querytype !== TRAIN) return;
    classOf('TipMaidXiuLian').getMe().TurnOff();
    if (result.items.length) LayGotItm.getMe().OpenLay(result.items);
    mainTimer.once(REWARD_DELAY_MS, this, this.showRewards);
  }
  private showRewards() {
    LayGotItm.getMe().asyncWait(false);
  }
}
