/**
 * Shows the war's phase on the battlefield: banners before the fight and for defeated guilds, and
 * countdowns.
 */

import { handler, type Node } from '#engine';
import { ClanBattleStat as Phase, ClanBattlePlayerStat as State } from '#enmu/clan';
import { GameValue, GlobalID } from '#enmu/GlobalID';
import { TimerCountType } from '#enmu/type';
import { LHelp } from '#utils/LHelp';
import { SECOND } from '#utils/ms';
import { serverNow } from '#utils/player';
import { LT } from '#utils/StrUtils';
import { HOUR } from '#utils/seconds';
import { TimerOfSvr } from '#utils/TimerOfSvr';
import { EffUtils } from '../../eff/EffUtils';
import type { MgrClanFight } from './MgrClanFight';

const Text = {
  isProtected: 200976,
  fight: 200977,
  over: 200994,
  notThere: 200995,
  drawn: 200996,
  out: 200997,
  beatenBy: 200998,
} as const;

const BANNER = 11139;
/** Positions of the sign: below a banner, or beside the small map, where it covers no island's name. */
const SIGN = { low: { centerX: 0, y: 664 }, high: { centerX: -94, y: 112 } };

export class WarPhase {
  /** Whether the protection phase is running. */
  private isProtected = false;
  /**
   * Two timers, of which at most one runs after `drawTimes`: this one before the fight, the other
   * for the protection phase and then the war's end.
   */
  private readonly untilStart = countdown();
  private readonly untilEnd = countdown();

  constructor(private readonly battle: MgrClanFight) {
    this.untilStart.ListenFun = handler(this, this.showStart);
    this.untilEnd.ListenFun = handler(this, this.showEnd);
  }

  /**
   * Undefined while the battlefield is closed. The timers' callbacks check this, whereas the
   * drawing methods rely on an open view.
   */
  private get lay() {
    return this.battle.isOpen ? this.battle.uiView : undefined;
  }
  private get war() {
    return this.battle.war;
  }

  /** Whether the fight is announced but hasn't started. */
  get isBefore(): boolean {
    const { phase } = this.war;
    return phase >= Phase.ClanBattleStat_SignBegin && phase <= Phase.ClanBattleStat_Formation;
  }
  /** Whether the player's guild has lost its harbour. */
  get isOut(): boolean {
    return this.war.me?.thestat === State.KnockOut;
  }

  /**
   * Needs an open view and a loaded `war.main`; WarScreen.drawUI checks both before it calls this.
   */
  draw() {
    this.drawBanners();
    this.drawTimes();
  }
  closed() {
    this.untilStart.EndRun();
    this.untilEnd.EndRun();
  }

  private drawBanners() {
    const { claninfo, playerinfo } = this.war.main!;
    const lay = this.lay!;
    const { isBefore, isOut } = this;
    const beatenBy = claninfo?.occupyclanname ?? '';
    lay.imgFightState.visible = isBefore || !claninfo || !playerinfo || isOut;
    const isDrawn = isBefore && !!claninfo?.area;
    // A defeat outranks the other texts. The drawn text needs a guild with an area and a fight
    // that hasn't begun.
    lay.labFightState.text = LT(isOut ? Text.out : isDrawn ? Text.drawn : Text.notThere);
    showBanner(lay.startTimeBox, lay.startBg, isBefore);
    // The banner names the victor, so without a name only the sign is shown.
    showBanner(lay.boxFail, lay.failBg, isOut && !!beatenBy);
    lay.labFailBy.text = LT(Text.beatenBy, [beatenBy]);
    // Read after both calls of `showBanner`, which set the visibility that decides the sign's
    // place.
    const hasBanner = lay.startTimeBox.visible || lay.boxFail.visible;
    Object.assign(lay.imgFightState, hasBanner ? SIGN.low : SIGN.high);
  }

  private drawTimes() {
    const lay = this.lay!;
    // Both timers and the protection start from nothing, so repeated drawing can't leave an
    // outdated countdown running.
    this.protect(false);
    this.closed();
    lay.endTimeLeft.visible = lay.labEndTime.visible = !this.isBefore;
    if (this.isBefore) this.countTo(GameValue.warBegins, this.untilStart);
    else this.countToEnd();
  }
  /** Counts down to an hour of the war's day. */
  private countTo(hour: number, timer: TimerOfSvr): boolean {
    // The setting is divided by HOUR to get an hour of the day: with 3600 seconds to the hour,
    // 72000 becomes 20. Once that time has passed, no timer starts and the caller gets false.
    const left = TimerOfSvr.CalLeftSecs(this.battle.getWhichDay(), GlobalID.getVal(hour) / HOUR);
    if (left > 0) timer.StartRun(left);
    return left > 0;
  }
  private countToEnd() {
    const { endTimeLeft, labEndTime } = this.lay!;
    const { war } = this;
    // The end comes in seconds and the clock in milliseconds. A missing end counts as 0, which
    // gives a negative rest and thus no protection.
    const safe = (war.main?.baseinfo?.protectendtime ?? 0) * SECOND - serverNow();
    const isSafe = !war.isOver && safe > 0;
    this.protect(isSafe);
    endTimeLeft.text = LT(war.isOver ? Text.over : isSafe ? Text.isProtected : Text.fight);
    if (isSafe) this.untilEnd.StartRun(safe);
    // While protection runs, `countTo` isn't reached, so it can't take over the timer just
    // started. Otherwise the label is only shown if the war's end is still ahead.
    labEndTime.visible = isSafe || (!war.isOver && this.countTo(GameValue.warEnds, this.untilEnd));
  }
  private protect(isProtected: boolean) {
    // The map's animation is only switched when the state changes, not at every redraw.
    if (isProtected !== this.isProtected) this.lay?.boxMap.showSavedAni(isProtected);
    this.isProtected = isProtected;
  }
  private showStart(ms: number, text: string) {
    if (!this.lay) return;
    this.lay.startTime.text = text;
    // The start is announced by the server.
    if (ms <= 0) this.lay.startTimeBox.visible = false;
  }
  private showEnd(ms: number, text: string) {
    if (!this.lay) return;
    this.lay.labEndTime.text = text;
    // When protection runs out, the same timer goes on to count to the war's end. At the war's end
    // `isProtected` is false, so nothing starts again.
    if (ms <= 0 && this.isProtected) this.countToEnd();
  }
}

const countdown = () => new TimerOfSvr(TimerCountType.CTT_Down, true, LHelp.s_TFmt1);

/** Shows a banner with an ink animation. */
function showBanner(box: Node, ground: Node, isShown: boolean) {
  // A banner already in the wanted state is left alone, so that redrawing doesn't replay its
  // animation.
  if (isShown === box.visible) return;
  box.visible = isShown;
  ground.removeChildren();
  if (!isShown) return;
  const ink = EffUtils.playSkEffect(ground, BANNER, 'texiao');
  // The effect has to outlive its first animation, because it changes to the second when that one
  // stops.
  ink._stopDestroy = false;
  ink.once('stopped', ink, ink.Change, ['texiao2', true]);
}
