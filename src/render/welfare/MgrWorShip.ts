/** Worship: a well-known player stands on the city gate and can be greeted for a reward. */

import { handler } from '#engine';
import { ButtonIdDefine } from '#enmu/ButtonIdDefine';
import { FunctionID } from '#enmu/FunctionID';
import { RedEm } from '#enmu/RedEm';
import { TimerCountType } from '#enmu/type';
import type { Takes } from '#frame/Notice';
import { GlobalRef } from '#logic/cmn/GlobalRef';
import { GlobalData } from '#logic/data/GlobalData';
import { FeatureUtils } from '#logic/entity/FeatureUtils';
import { thingsOf } from '#logic/entity/ItemTool';
import { CmnTable } from '#logic/tables/CmnTable';
import type { pbWorshipSync } from '#netData';
import { EconomySrv } from '#utils/EconomySrv';
import { playerName } from '#utils/playerName';
import { LT } from '#utils/StrUtils';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { type Taps, type Views, view } from '#views';
import { RedDotBinder } from '../base/RedDotBinder';
import { LayWorShipRet } from '../battle/LayWorShipRet';
import { LayGotEasy } from '../item/LayGotEasy';
import { MgrCmn } from '../MgrCmn';
import { HIDES_VIP } from '../people/LayObserv';
import { showInMiddle } from '../runtime/showInMiddle';
import { noteLook, wasSeenToday } from '../windows/worshipDay';

/** How long a purchase locks the button, in ms, unless it is delivered or cancelled earlier. */
const LOCK_MS = 30_000;
const LINE = 200913;
const SOLD_OUT = 101971;
const AGAIN_IN = 201183;
const HEIGHT = 330;
const keyOfLook = () => `${GlobalData.data.Only64ID}worship`;

/**
 * The server's sync carries the famous player, the number of greetings made today and any rewards
 * just earned. A greeting is a purchase: greet starts the payment, remembers the current count and
 * locks the button. The lock ends when a sync brings a different count, when the payment is
 * closed, or when the timer runs out.
 */
export class MgrWorShip extends MgrCmn<Views['mobai']> {
  override readonly opensWith = FunctionID.FID_MoBai;
  override leavesOthers = true;

  private state: pbWorshipSync | undefined;
  /** Number of greetings when the pending payment began; undefined once it is delivered. */
  private paying: number | undefined;
  private readonly lock = new TimerOfSvr(TimerCountType.CTT_Down, true, '[s]秒');

  constructor() {
    super(view('mobai'));
  }

  override get takesMoney() {
    return true;
  }

  override MgrInit() {
    GlobalRef.s_HDEntry.setIconState(ButtonIdDefine.BID_MoBai, true, this, RedEm.RedEm_WorShip);
  }
  protected override takes(): Takes {
    return {
      '2.189': this.sync,
      '28.29': () => {
        // The dot is drawn again because the last look may no longer be from today.
        this.dayEnds();
        this.drawDot();
      },
      UIE_ConInited: this.drawDot,
      UIE_PaymentClosed: this.calledOff,
    };
  }
  private sync(state: pbWorshipSync) {
    this.state = state;
    const { awards, expchange, daytimes } = state;
    const items = thingsOf(awards);
    // Gained experience needs the window that shows the level change; items alone get the simple
    // one. Without items neither opens, as when a sync only answers the query sent on opening.
    if (items.length && expchange?.addexp) {
      const { oldlevel, oldexp, addexp } = expchange;
      LayWorShipRet.getMe().GoOpen(oldlevel, oldexp, addexp, items);
    } else if (items.length) LayGotEasy.getMe().OpenLay(items);
    // A payment begun at count 1 stays locked while syncs still say 1, and is released when one
    // says 2. If nothing is being paid, paying is undefined and unlocking changes nothing of note.
    if (this.paying !== daytimes) this.unlock();
    if (this.isOpen) this.draw();
  }
  /** Reminds the player until they have looked today. */
  private drawDot() {
    RedDotBinder.STip(this, RedEm.RedEm_WorShip, !wasSeenToday(keyOfLook()));
  }
  /**
   * Serves both a closed payment and an expired lock. The redraw is needed to enable the button
   * again.
   */
  private calledOff() {
    this.unlock();
    if (this.isOpen) this.draw();
  }

  // ---- window -----------------------------------------------------------------------------------

  override InitLay() {
    this.lock.ListenFun = handler(this, this.countDown);
  }
  override Opened() {
    this.send2svr('2.189');
    // The look must be noted before drawDot, or the dot would stay on. The draw below shows the
    // state of the last sync, if there is one, until the answer arrives.
    noteLook(keyOfLook());
    this.drawDot();
    this.draw();
  }

  private get greetings() {
    return CmnTable.GetLBList('mobai_cp');
  }
  /** Today's next greeting; undefined until the server has answered, or if none is left. */
  private get next() {
    // With two greetings made, the row with index 3 is next, so the indexes in the table must run
    // from 1 without gaps.
    return this.greetings.find(({ index }) => this.state && index === this.state.daytimes + 1);
  }
  private draw() {
    const { boxModel, labName, labLev, labdesc, listItem, btnGet, lableft } = this.uiView!;
    const { imgTitle, imgIcon, imgVip } = this.uiView!;
    const { simpleinfo: famous, headframeinfos: frames = [] } = this.state?.disinfo ?? {};
    // Without a famous player the view is left as it is. Past this point the state is known to
    // exist, which the non-null assertion further down relies on.
    if (!famous) return;
    const { headId, headframeid: frameId, userconfig, viplev } = famous;
    // Zero if the player's current frame isn't among the frames sent.
    const frameEnd = frames.find(({ itemid }) => itemid === frameId)?.itemcount ?? 0;
    imgIcon.dataSource = { headId, frameId, frameEnd };
    // The player can hide the VIP level by a flag in userconfig; the badge then has no image.
    imgVip.skin = userconfig & HIDES_VIP ? '' : `ui/baseImg/v${viplev}.png`;
    // The old figure is destroyed first, as each draw adds a new one and they would pile up
    // otherwise.
    boxModel.destroyChildren();
    const look = FeatureUtils.getCosModelID(famous.bodyId, true);
    boxModel.addChild(FeatureUtils.getFigure(look, HEIGHT));
    labName.text = playerName(famous.myname);
    labLev.text = `Lv.${famous.lev}`;
    imgTitle.dataSource = famous.titleid;

    const { next } = this;
    const left = this.greetings.length - this.state!.daytimes;
    lableft.text = next ? `今天还能膜拜${left}次` : '今天都打过招呼了';
    // When no greeting is left, the rewards of the first one are shown so that the list isn't
    // empty. This needs at least one row in the table.
    showInMiddle(listItem, thingsOf((next ?? this.greetings[0]!).rwds));
    const price = EconomySrv.priceOf(next?.rechargeid ?? 0);
    labdesc.text = next ? LT(LINE, [price]) : '';
    btnGet.label = next ? price : LT(SOLD_OUT);
    // Disabled both when nothing is left and while a payment is pending, so the same greeting
    // can't be bought twice in a row by mistake.
    btnGet.disabled = !next || this.paying !== undefined;
  }

  protected override taps(): Taps<'mobai'> {
    return { btnGet: this.greet };
  }
  private greet() {
    const { next } = this;
    // If the purchase can't be started, nothing is locked and the player can try again at once.
    if (!next || !EconomySrv.rechargeGoods(next.rechargeid)) return;
    // A next greeting exists only if there is a state, so the assertion holds here.
    this.paying = this.state!.daytimes;
    this.lock.StartRun(LOCK_MS);
    this.draw();
  }
  private countDown(left: number, text: string) {
    this.uiView!.labTime.text = LT(AGAIN_IN, [text]);
    // This comes after the text is set, because unlocking clears the label; the other way round,
    // the last countdown text would remain.
    if (left <= 0) this.calledOff();
  }
  private unlock() {
    this.paying = undefined;
    this.lock.EndRun();
    // A sync can arrive before the window was ever opened, when there is no view yet.
    if (this.uiView) this.uiView.labTime.text = '';
  }
}
