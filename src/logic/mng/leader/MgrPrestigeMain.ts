/**
 * The road of prestige. The leader stands before the next rock; tapping it makes him run there and
 * claim its reward.
 */

import { classOf } from '#classes';
import { handler, mainTimer, Tween } from '#engine';
import { FunctionID } from '#enmu/FunctionID';
import type { Takes } from '#frame/Notice';
import type { Messages } from '#netData';
import { MgrCmn } from '#render/MgrCmn';
import type { RoleBase } from '#render/role/RoleBase';
import { RTNav } from '#render/runtime/runtime/RTNav';
import { TipMsg } from '#render/tips/TipMsg';
import { LT } from '#utils/StrUtils';
import { type Taps, type Views, view } from '#views';
import { GlobalRef } from '../../cmn/GlobalRef';
import { GlobalData } from '../../data/GlobalData';
import { CardUtils } from '../../entity/CardUtils';
import { FeatureUtils } from '../../entity/FeatureUtils';
import { type PrestigeRow, prestigeAttrs, prestigeLevels } from '../../entity/prestige';

/** Height of a stage, and position within it where the path crosses the middle of the road. */
const STAGE = 353;
const CROSSING = 326;
const MIDDLE = 378;
/** Position of the leader on the screen. */
const EYE = 608;
const HEIGHT = 246;
const RUN_MS = 500;
const RISE = 160;
/** Timeout for the server's answer, in ms. */
const ANSWER_TIMEOUT_MS = 5000;
const RISE_MS = 1000;

/** Distance from the middle of the road to a rock. */
const TO_ROCK = { x: 110, y: -160 };

const RULES = 201109;
const NOT_NEXT = 201119;
const TOO_HIGH = 201122;
const STRONGER = 201124;
const IS_HIGHEST = 100528;

const SCROLL = 701067;
const OF_PRESTIGE = 1;
/** Gap between the price of the next level and the button for more. */
const GAP = 53;

/** The road continues above the last rock and below the first one. */
const WAY = { lev: 0 } as PrestigeRow;
const AWAY = { lev: Number.NEGATIVE_INFINITY } as PrestigeRow;

export class MgrPrestigeMain extends MgrCmn<Views['shengwangzhu']> {
  override readonly opensWith = FunctionID.FID_ShengWang;
  private figure: RoleBase | undefined;
  /** The leader is claiming a reward, and the answer is pending. */
  private isGone = false;

  constructor() {
    super(view('shengwangzhu'));
  }

  override MgrInit() {
    RTNav.AddNav('TabLeader', 1, this, 'boxContent', GlobalRef.s_leadertab);
  }
  protected override takes(): Takes {
    return { '2.186': this.sync, '2.187': this.answered };
  }
  override InitLay() {
    const lay = this.uiView!;
    for (const part of [lay.boxmodel, lay.imgGot]) lay.listStages.content.addChild(part).zOrder = 1;
  }
  override Opened() {
    this.dress();
    this.draw();
    this.place();
  }
  override Closed() {
    this.stop();
  }

  private get levels() {
    return prestigeLevels();
  }

  // ---- road -------------------------------------------------------------------------------------

  private draw() {
    const { lablev, NowVal, Limit, boxlimit, btnget, listStages } = this.uiView!;
    const { Lev, Val } = GlobalRef.s_shengwang;
    const next = this.levels.find(({ lev }) => lev > Lev);
    lablev.text = `${Lev}`;
    NowVal.text = `${Val}`;
    Limit.text = next ? `${next.cost}` : LT(IS_HIGHEST);
    boxlimit.visible = btnget.visible = !!next;
    Limit.x = next ? 220 : 134;
    btnget.x = Limit.x + Limit.textWidth + GAP - btnget.width / 2;
    listStages.array = [WAY, ...[...this.levels].reverse(), AWAY];
  }

  /** Updates the leader's figure. */
  private dress() {
    const { boxmodel } = this.uiView!;
    const leader = CardUtils.getCard(GlobalData.data.LeaderID);
    this.figure?.destroy();
    this.figure = leader && (boxmodel.addChild(FeatureUtils.getFigure(leader, HEIGHT)) as RoleBase);
  }

  /** Where the leader stands after the last claimed reward. */
  private get home() {
    const stage = this.levels.length - GlobalRef.s_shengwang.GotLev;
    return { x: MIDDLE, y: stage * STAGE + CROSSING };
  }
  private get scroll() {
    return this.home.y - EYE;
  }

  private place() {
    const { boxmodel, listStages } = this.uiView!;
    this.stop();
    boxmodel.pos(this.home.x, this.home.y);
    listStages.scrollBar.value = this.scroll;
    this.rest();
  }

  private stop() {
    const { boxmodel, listStages } = this.uiView!;
    Tween.clearAll(boxmodel);
    Tween.clearAll(listStages.scrollBar);
    mainTimer.clear(this, this.goHome);
    this.isGone = false;
  }

  /** Lets the leader stand and face the next rock. */
  private rest() {
    const next = GlobalRef.s_shengwang.GotLev + 1;
    this.figure?.changeDir(next % 2 ? 0 : 1);
    this.figure?.toStand();
    this.uiView!.imgRing.visible = true;
  }

  private run(to: { x: number; y: number }, done: () => void) {
    const { boxmodel, imgRing } = this.uiView!;
    imgRing.visible = false;
    this.figure?.changeDir(to.x < boxmodel.x ? 1 : 0);
    this.figure?.MoveAPlay(true, 'run');
    Tween.clearAll(boxmodel);
    Tween.to(boxmodel, to, RUN_MS, { done: handler(this, done) });
  }

  // ---- claiming rewards -------------------------------------------------------------------------

  claim({ lev }: PrestigeRow) {
    const { Lev, GotLev } = GlobalRef.s_shengwang;
    if (lev <= GotLev || this.isGone) return;
    if (lev > Lev) return TipMsg.messageLocal(TOO_HIGH);
    if (lev > GotLev + 1) return TipMsg.messageLocal(NOT_NEXT);
    this.isGone = true;
    const side = lev % 2 ? 1 : -1;
    const { x, y } = this.home;
    this.run({ x: x + side * TO_ROCK.x, y: y + TO_ROCK.y }, this.ask);
  }
  private ask() {
    this.figure?.toStand();
    this.send2svr('2.187', { level: GlobalRef.s_shengwang.GotLev + 1 });
    mainTimer.once(ANSWER_TIMEOUT_MS, this, this.goHome);
  }

  /** If the request is refused, the leader returns to his place. */
  private answered({ code }: Messages['2.187']) {
    if (code && this.isOpen && this.isGone) this.goHome();
  }

  private sync({ isgotsync, oldlevel, newlevel }: Messages['2.186']) {
    if (this.isOpen) {
      this.draw();
      if (isgotsync) this.celebrate();
      // After a reconnect there is no answer to the pending request.
      else this.place();
    }
    if (newlevel) classOf('LayPrestigeLevChange').getMe().OpenLay(oldlevel, newlevel);
  }

  private celebrate() {
    const taken = this.levels.find(({ lev }) => lev === GlobalRef.s_shengwang.GotLev);
    if (taken && !taken.rwd) this.flyUp(taken);
    if (taken?.showattr) TipMsg.messageLocal(STRONGER);
    this.goHome();
    Tween.to(this.uiView!.listStages.scrollBar, { value: this.scroll }, RUN_MS);
  }

  /** Animates rewards that aren't items, as those are shown in the bag. */
  private flyUp({ unlockcard }: PrestigeRow) {
    const { boxmodel, imgGot } = this.uiView!;
    imgGot.skin = `ui/shengwang/${unlockcard ? 'badge' : 'img_attr1'}.png`;
    Tween.clearAll(imgGot);
    imgGot.pos(boxmodel.x, boxmodel.y - HEIGHT);
    imgGot.alpha = 1;
    Tween.to(imgGot, { y: imgGot.y - RISE, alpha: 0 }, RISE_MS);
  }

  private goHome() {
    mainTimer.clear(this, this.goHome);
    this.run(this.home, this.arrived);
  }
  private arrived() {
    this.isGone = false;
    this.rest();
  }

  // ---- buttons ----------------------------------------------------------------------------------

  protected override taps(): Taps<'shengwangzhu'> {
    return {
      btnview: () => GlobalRef.s_shengwang.TurnOn(),
      btnrule: () => classOf('PanelIntro').getMe().showDesc(RULES),
      btnget: () => classOf('GetWayTip').getMe().openID(SCROLL),
      btnattr: () => {
        const attrs = prestigeAttrs(GlobalRef.s_shengwang.GotLev);
        classOf('AttrDetailtip').getMe().showMe(attrs, OF_PRESTIGE);
      },
    };
  }
}
