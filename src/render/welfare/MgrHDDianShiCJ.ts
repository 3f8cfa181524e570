/**
 * The golden touch, which turns stones into as much copper as some hours of hunting. Where the host
 * has videos, watching one is worth a touch.
 */

import { handler } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import { ActivityDefine, ActPanelType } from '#enmu/hddef';
import { RedEm } from '#enmu/RedEm';
import { TimerCountType } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { Entries } from '#logic/data/Entries';
import { GlobalData } from '#logic/data/GlobalData';
import { campaign } from '#logic/entity/Campaign';
import { TOUCH_PRIVILEGE, touchesADay } from '#logic/entity/goldTouch';
import { periodsIn, yieldOf } from '#logic/entity/hunting';
import { isHeld, privileges } from '#logic/entity/privileges';
import { PlatformInterface } from '#logic/plat/PlatformInterface';
import { CmnTable, GetLB, type Row } from '#logic/tables/CmnTable';
import type { MidasData, MidasDatas } from '#netData';
import { LHelp } from '#utils/LHelp';
import { serverSeconds } from '#utils/player';
import { LT, StrUtils } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type ListRow, type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { MgrCmn } from '../MgrCmn';
import { RequestLock } from '../RequestLock';
import { PanelIntro } from '../tips/PanelIntro';
import { TipMsg } from '../tips/TipMsg';

/**
 * Shows the touches from the table with their copper, price and remaining count, and sends a
 * request when one is tapped. The server reports the touches used by type, and what is left is
 * worked out afresh from that, the VIP level, the privilege and the feast. Messages that can
 * change one of these lead to refresh, which sets the two red dots even while the window is closed
 * and redraws it if it is open. Videos take a separate path through their own manager, which keeps
 * their counts.
 */
const RULES = 270101;
const FREE = 100248;
const HOUR = 3600;
const NO_VIDEO_LEFT = 101478;
/** Type and platform position of the video. */
const VIDEO = 1;
/** Privilege pack with additional touches. */
const PRIVILEGE = 300;

export class MgrHDDianShiCJ extends MgrCmn<Views['fulidianshichengjin']> {
  override readonly opensWith = FunctionID.FID_DuoJin;
  override leavesOthers = true;

  /**
   * Keyed by the type of a touch, while requests name it by its id. A type without an entry counts
   * as unused.
   */
  private readonly used = new Entries<MidasData>('type');
  private readonly requestLock = new RequestLock();
  private readonly clock = new TimerOfSvr(TimerCountType.CTT_Down, true, LHelp.s_TFmt1);

  constructor() {
    super(view('fulidianshichengjin'));
  }

  protected override takes(): Takes {
    return {
      '28.29': this.dayBegins,
      '28.42': this.OnSync,
      '28.197': this.refresh,
      UIE_ConInited: this.refresh,
      UIE_UpdateCanPay: this.refresh,
      UIE_VipLevChange: this.refresh,
      spchange: this.refresh,
    };
  }
  private OnSync({ data }: MidasDatas) {
    this.used.update(data);
    this.refresh();
  }
  private dayBegins() {
    // The counts must be cleared before refresh, or the dots would still be worked out from
    // yesterday's touches.
    this.used.clear();
    this.dayEnds();
    this.refresh();
  }
  private refresh() {
    const [first] = this.touches;
    // Only the first touch of the table decides this dot, so touches left further down don't set
    // it. With an empty table there is no first touch, and the value passed is undefined.
    RedDotBinder.STip(this, RedEm.RedEm_Jinbi1, first && this.leftOf(first) > 0);
    RedDotBinder.STip(this, RedEm.RedEm_ADdianjin, this.canWatch);
    if (this.isOpen) this.draw();
  }

  // ---- rewards ----------------------------------------------------------------------------------

  private get touches(): Row<'hd_dianjin_cp'>[] {
    return CmnTable.GetLBList('hd_dianjin_cp');
  }
  private get vip() {
    return GetLB('vipbase_cp').find(GlobalData.VipLev);
  }
  private leftOf(touch: Row<'hd_dianjin_cp'>): number {
    // The time is read on each call, so a privilege that has run out stops counting at the next
    // refresh without a message of its own.
    const now = serverSeconds();
    const isPrivileged = isHeld(privileges.held, TOUCH_PRIVILEGE, now);
    const isFeast = GlobalData.data.ActPGoldOpen;
    const all = touchesADay(touch, { vip: this.vip, isPrivileged, isFeast });
    // The allowance can shrink during the day, for example when the feast ends. With 5 touches
    // used and 3 allowed, the difference of -2 becomes 0, so the button is disabled and no
    // negative count is shown.
    return Math.max(0, all - (this.used.get(touch.type)?.times ?? 0));
  }
  private copperOf({ times }: Row<'hd_dianjin_cp'>): number {
    // The yield depends on the current stage, boss and VIP level, so the same touch is worth more
    // or less as these change; the figure shown is that of the last draw.
    const { stage, boss } = campaign;
    return yieldOf('goldEff', { stage, boss, vip: this.vip }, periodsIn(times));
  }

  // ---- window -----------------------------------------------------------------------------------

  override InitLay() {
    const { labTime, imgTipAD } = this.uiView!;
    RedDotBinder.DBind(imgTipAD, RedEm.RedEm_ADdianjin);
    // The label is captured once, so the handler relies on the view keeping the same labTime.
    this.clock.ListenFun = handler(this, (_left: number, text: string) => {
      labTime.text = text;
    });
  }
  override Opened() {
    this.clock.runToMidnight();
    // Changes that arrive while the window is closed update the dots but not the view, so opening
    // has to draw.
    this.draw();
  }
  override Closed() {
    this.clock.EndRun();
  }
  private draw() {
    const { listTouch, btnGo, btnAD, boxPriv } = this.uiView!;
    boxPriv.offer(PRIVILEGE);
    listTouch.array = this.touches.map((touch) => this.shown(touch));
    btnGo.visible = GlobalData.data.ActPGoldOpen;
    btnAD.visible = this.canWatch;
  }
  private shown(touch: Row<'hd_dianjin_cp'>): ListRow<'fulidianshichengjin', 'listTouch'> {
    const left = this.leftOf(touch);
    // Only the first cost counts. A touch without one is free: it shows no ingots, has the free
    // label and gets a tip while some are left.
    const [price] = touch.cost;
    return {
      hours: `挂机${touch.times / HOUR}小时`,
      copper: StrUtils.ShowCoinStr(this.copperOf(touch)),
      left: left ? `今天还有${left}次` : '今天点完了',
      ingots: { visible: !!price },
      btnTouch: {
        label: price ? `${price.value}` : LT(FREE),
        disabled: !left,
        isFree: !price,
        clickHandler: handler(this, this.touch, [touch]),
      },
      tip: { visible: !price && left > 0 },
    };
  }

  protected override taps(): Taps<'fulidianshichengjin'> {
    return {
      btnIntro: () => PanelIntro.getMe().showDesc(RULES),
      btnAD: this.watch,
      btnGo: () => GlobalRef.s_HD_Limit.OpenType(ActivityDefine.AD_LIMIT, ActPanelType.AC_DianJin),
    };
  }
  private get canWatch(): boolean {
    const { dayGold, goldTime } = GlobalRef.s_adMgr;
    // The limit itself is excluded: with dayGold at 3, a goldTime of 2 still allows a video and 3
    // doesn't. A host that can't show videos never offers one.
    return PlatformInterface.getMe().CanShowAD && dayGold > goldTime;
  }
  /** The manager of videos claims the touch. */
  private watch() {
    const { s_adMgr: videos } = GlobalRef;
    // Checked again on the tap, because the button keeps the visibility of the last draw and the
    // count may have changed since.
    if (!this.canWatch) {
      TipMsg.messageLocal(NO_VIDEO_LEFT);
      return;
    }
    // The type is set before the video starts, as the callback showAD belongs to the same manager
    // and gets no type from here.
    videos.adtype = VIDEO;
    PlatformInterface.getMe().ShowPlatAD(VIDEO, '点石成金', handler(videos, videos.showAD));
  }
  private touch({ id }: Row<'hd_dianjin_cp'>) {
    // If the lock isn't acquired, the tap is dropped without a message, so quick taps don't each
    // spend a touch.
    if (this.requestLock.acquire()) this.send2svr('28.41', { index: id });
  }
}
